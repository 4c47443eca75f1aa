using System.Globalization;

namespace Game;

/// <summary>Measures a weapon: T opens a window of some seconds, and the log tells the damage done in it.</summary>
public sealed class TestLevelShootableTimer : AbstractCollidableObject
{
    public float maxTime = 3;

    /// <summary>A second target, for shots that can hit two.</summary>
    public DamageReceiver child = null!;

    private float damageTaken;
    private bool timerStarted;

    protected override void WhenStarted()
    {
        Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
        child.OnDamageTaken += OnDamageTaken;
    }

    protected override void EachFrame()
    {
        if (!timerStarted && Input.GetKeyDown(KeyCode.T))
            StartRoutine(timer_cr());
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        animator!.SetTrigger("OnHit");
        if (timerStarted)
            Tell(damageTaken + info.damage);
    }

    private void Tell(float sum)
    {
        damageTaken = sum;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Damage Taken: {sum}"));
    }

    private IEnumerator<Wait> timer_cr()
    {
        timerStarted = true;
        Log.Info("TIMER ON");
        Tell(0);
        yield return WaitFor(maxTime);
        Log.Info("TIMES UP");
        timerStarted = false;
    }
}
