namespace Game;

/// <summary>A part of a boss. All parts of one fight share its tuning, and so its health.</summary>
public abstract class AbstractLevelEntity<TProperties> : AbstractLevelEntity
{
    protected TProperties properties { get; private set; } = default!;

    /// <summary>The level hands it over when it starts.</summary>
    public virtual void LevelInit(TProperties properties) => this.properties = properties;
}

/// <summary>A boss, a part of one, or anything else in a level that may be parried.</summary>
public abstract class AbstractLevelEntity : AbstractCollidableObject
{
    private const float DIE_FLASH_TIME = 0.3f;
    private const float DIE_FLASH_DELAY = 0.2f;
    private const int DIE_FLASH_LOOPS = 4;

    public bool _canParry;

    public bool canParry => _canParry;

    public virtual void OnParry(AbstractPlayerController player) { }

    /// <summary>The knockout holds the game in the very moment of the last blow, and that blow is to be seen in the boss's face.</summary>
    protected void ReelAtOnce()
    {
        const float FirstPose = 0.1f;
        var speed = animator!.Speed;
        animator.Speed = 1;
        animator.Update(FirstPose);
        animator.Speed = speed;
    }

    /// <summary>Glides from one colour to another.</summary>
    protected IEnumerator<Wait> flash_cr(Color start, Color end, float time, Action? onComplete = null)
    {
        var renderer = Get<Renderer>()!;
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            renderer.Color = Color.Lerp(start, end, t / time);
            yield return Wait.Frame;
        }
        renderer.Color = end;
        onComplete?.Invoke();
    }

    protected IEnumerator<Wait> dieFlash_cr()
    {
        for (var i = 0; i < DIE_FLASH_LOOPS; i++)
        {
            yield return StartRoutine(flash_cr(new(1, 0, 0), Color.Black, DIE_FLASH_TIME));
            yield return BrimbleTime.WaitForSeconds(this, DIE_FLASH_DELAY);
        }
    }
}
