namespace Game;

/// <summary>The base of nearly everything on stage: it lives by the game's clock, or by the engine's where menus must go on.</summary>
public abstract partial class AbstractSceneComponent : Component
{
    private Animator? _animator;
    private Body? _rigidbody2D;

    /// <summary>The object runs on engine time, outside the game's clock and its pause.</summary>
    protected bool ignoreGlobalTime { get; set; }

    protected BrimbleTime.Layer timeLayer { get; set; } = BrimbleTime.Layer.Default;

    public Transform transform => Transform;

    /// <summary>None for what is no piece of the interface.</summary>
    public RectTransform? rectTransform => Transform as RectTransform;

    public Animator? animator => _animator.IsAlive ? _animator : _animator = Get<Animator>();

    public Body? rigidbody2D => _rigidbody2D.IsAlive ? _rigidbody2D : _rigidbody2D = Get<Body>();

    public float LocalDeltaTime => ignoreGlobalTime ? Clock.Delta : BrimbleTime.Delta[timeLayer];

    /// <summary>Counts frames, so it goes on during a pause; none or fewer call back at once.</summary>
    public Routine FrameDelayedCallback(Action? callback, int frames) => StartRoutine(frameDelayedCallback_cr(callback, frames));

    /// <summary>A live copy of this component's whole object, used as a template.</summary>
    public virtual T? InstantiateTemplate<T>()
        where T : class
    {
        var copy = SceneObject.Copy();
        copy.Name = SceneObject.Name.Replace("(Clone)", "");
        return copy.Get<T>();
    }

    private static IEnumerator<Wait> frameDelayedCallback_cr(Action? callback, int frames)
    {
        for (var i = 0; i < frames; i++)
            yield return Wait.Frame;
        callback?.Invoke();
    }
}
