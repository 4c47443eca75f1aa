namespace Game;

/// <summary>One of the three glasses. It has its own health, and its end hurries the others.</summary>
public abstract class VizePalaceBoozeLevelBossBase : LevelProperties.VizePalaceBooze.Entity
{
    private const int Glasses = 3;
    private const float BurstTime = 1.5f;

    private static int DEATH_COUNTER;

    /// <summary>Seconds by which every wait for an attack is shorter.</summary>
    public static float ATTACK_DELAY { get; private set; }

    /// <summary>Folded flat, it neither hurts nor shields those behind it.</summary>
    public void HandleDead() => SetSolidWithChildren(false);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (DEATH_COUNTER, ATTACK_DELAY) = (0, 0);
    }

    protected void Fill(float health) => GiveHealth(health, StartDying, survivesZero: true);

    protected Routine WaitForTurn(float delay) => WaitFor(delay - ATTACK_DELAY);

    protected override void OnLevelIntro() => StartRoutine(attack_cr());

    protected override void OnBossDeath() => HandleDead();

    protected abstract IEnumerator<Wait> attack_cr();

    private void StartDying()
    {
        Succumb("OnDeath");
        if (++DEATH_COUNTER >= Glasses)
        {
            properties.DealDamageToNextNamedState();
            return;
        }
        ATTACK_DELAY += properties.CurrentState.main.delaySubstractAmount;
        TakesHits = false;

        // Only once: at the knockout there is nothing left of it to burst.
        var bursts = Get<LevelBossDeathExploder>()!;
        bursts.StartExplosion();
        DoAfter(BurstTime, bursts.Destroy);
    }
}
