namespace Game;

/// <summary>A servant: it steps out of the dark of the gate, has health of its own, and the castle waits until it is gone.</summary>
public abstract class BaronessLevelMiniBossBase : AbstractLevelEntity
{
    private const float BackstageTime = 3;
    private const int StageOrder = 260;

    public BaronessLevelCastle.BossPossibility bossId { get; private set; }

    public bool isDying { get; private set; }

    protected LevelProperties.Baroness.State tuning { get; private set; } = null!;

    protected virtual float fadeTime => 0.5f;

    protected virtual bool SurvivesZero => true;

    public void Init(BaronessLevelCastle.BossPossibility id, LevelProperties.Baroness.State tuning, float health)
    {
        (bossId, this.tuning) = (id, tuning);
        GiveHealth(health, OnBeaten, SurvivesZero);

        // On a component of their own, so that an early death leaves no one half black.
        damageReceiver.StartRoutine(BaronessGate.step_out_cr(this, fadeTime));
        DoAfter(BackstageTime, () =>
        {
            GetInChildren<Renderer>()!.PutOn(SpriteLayer.Enemies, StageOrder);
        });
        Serve();
    }

    protected abstract void Serve();

    /// <summary>Its way off the stage. It is removed when this ends.</summary>
    protected abstract IEnumerator<Wait> death_cr();

    protected virtual void OnBeaten()
    {
        StopAllRoutines();
        StartDeath();
    }

    protected void StartDeath()
    {
        isDying = true;
        TakesHits = false;
        SetSolidWithChildren(false);
        Get<LevelBossDeathExploder>()!.StartExplosion();
        animator!.SetTrigger("Death");
        StartRoutine(die_cr());
    }

    /// <summary>Like <c>EveryStep</c>, but a super art's hit holds it.</summary>
    protected Routine Travel(Action<float> step, Func<bool>? until = null) =>
        EveryStep(seconds => step(seconds * hitPauseCoefficient), until);

    private IEnumerator<Wait> die_cr()
    {
        yield return StartRoutine(death_cr());
        SceneObject.Destroy();
    }
}
