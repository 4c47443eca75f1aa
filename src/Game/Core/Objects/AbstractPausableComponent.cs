namespace Game;

/// <summary>The base of whatever takes part in play: the pause switches it off and on again, the end of a level stops it.</summary>
public abstract partial class AbstractPausableComponent : AbstractSceneComponent
{
    /// <summary>Whether it was switched on before the pause.</summary>
    internal bool preEnabled { get; set; }

    /// <summary>As <c>Enabled</c>, but the end of a pause does not undo it.</summary>
    public bool SwitchedOn { set => Enabled = preEnabled = value; }

    protected SoundEmitter emitAudioFromObject => new(this);

    /// <summary>What the sounds of this component follow.</summary>
    public virtual Transform emitTransform => transform;

    public virtual void OnPause() { }

    public virtual void OnUnpause() { }

    public virtual void OnLevelEnd()
    {
        if (!this.IsAlive)
            return;
        StopAllRoutines();
        StopLoops();

        // The pause menu may still be closing.
        SwitchedOn = false;
    }

    public void EmitSound(string key) => AudioManager.FollowObject(key, emitTransform);

    /// <summary>Plays a sound that follows this object.</summary>
    protected void PlayHere(string key)
    {
        AudioManager.Play(key);
        emitAudioFromObject.Add(key);
    }

    /// <summary>Loops a sound that follows this object, until it is stopped, the object is hidden or gone, or the level is lost.</summary>
    protected void PlayLoopHere(string key) => SoundLoops.Of(SceneObject).Play(key, emitTransform);

    /// <summary>It sounds on while another object still loops it.</summary>
    protected void StopLoop(string key) => Get<SoundLoops>()?.Stop(key);

    protected void StopLoops() => Get<SoundLoops>()?.StopAll();

    /// <summary>For what moves on engine time and must stand still during a pause all the same.</summary>
    public IEnumerator<Wait> WaitForPause_CR()
    {
        while (PauseManager.state == PauseManager.State.Paused)
            yield return Wait.Frame;
    }

    protected override void WhenCreated()
    {
        PauseManager.AddChild(this);
        preEnabled = Enabled;
    }

    protected override void WhenDestroyed() => PauseManager.RemoveChild(this);
}

/// <summary>Ties a sound that was just played to the object that made it.</summary>
public readonly struct SoundEmitter(AbstractPausableComponent parent)
{
    public void Add(string key) => parent.EmitSound(key);
}
