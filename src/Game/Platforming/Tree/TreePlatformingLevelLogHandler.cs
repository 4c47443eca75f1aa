/*
 * Builds a tower by dropping its logs one on another, then lets them spit in turn and takes them
 * away as the common health falls. Hits arrive at the tower's own DamageReceiver, so its box must
 * be fitted again whenever the number of logs changes. The list is shared by the drop, the
 * shooting and the damage, which can overlap. It loses logs from the top end, so the indices of
 * those below stay good.
 */
namespace Game;

/// <summary>A tower of logs with one health for all. It loses them from the top.</summary>
public sealed class TreePlatformingLevelLogHandler : AbstractPausableComponent
{
    private const float DropTime = 0.4f, DropHeight = 300;

    public float maxHP;
    public bool facingRight;

    /// <summary>Its children, from the bottom up. The tower stands at the middle of the first.</summary>
    public List<TreePlatformingLevelLog> logs = [];
    public Effect effect = null!;

    private float HP, amountToKillLog;
    private bool stands;

    public enum LogTypes
    {
        A, B, C, D, E, F,
    }

    protected override void WhenStarted()
    {
        (HP, amountToKillLog) = (maxHP, maxHP / logs.Count);
        Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
        foreach (var log in logs)
        {
            log.transform.SetPosition(y: Level.Current!.Ceiling + DropHeight);
            log.SetDirection(facingRight);
        }
        StartRoutine(drop_logs_cr());
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // Before the tower is complete hits still cost health, but no log is told of them.
        if (stands)
            logs.MinBy(log => MathF.Abs(log.transform.Position.Y - info.origin.Y))?.Suffer(info);
        HP -= info.damage;
        // With 300 health and three logs a share is 100: the top log goes at the first hit, the
        // next below 200, and the last at zero. A hit breaks at most one log, even if it passes
        // two of these marks.
        if (HP >= amountToKillLog * logs.Count)
            return;
        if (HP > 0)
        {
            KillLog();
            return;
        }
        logs.FirstOrDefault()?.KillLog();
        logs.Clear();
        SceneObject.Destroy();
    }

    private void KillLog()
    {
        // The bottom log is kept here until health runs out, and FitHitArea relies on there being
        // one.
        if (logs.Count > 1)
        {
            logs[^1].KillLog();
            logs.RemoveAt(logs.Count - 1);
        }
        FitHitArea();
    }

    private void FitHitArea()
    {
        var area = Get<BoxCollider>()!;
        // Three logs give index 1, the middle one; four also give 1, the lower of the middle two.
        // The height takes the first log's size for them all.
        area.Offset = new(0, logs[(logs.Count - 1) / 2].transform.LocalPosition.Y);
        area.Size = logs[0].Size * new Vector2(1, logs.Count);
    }

    private IEnumerator<Wait> drop_logs_cr()
    {
        for (var i = 0; i < logs.Count; i++)
        {
            var log = logs[i];
            var start = Lookout.View.MaxY + DropHeight;
            // Half of both heights lies between two centres: logs of 100 and 60 rest 80 apart. The
            // log below has already landed, so its position is final.
            var end = i == 0 ? transform.Position.Y : logs[i - 1].transform.Position.Y + (logs[i - 1].Size.Y + log.Size.Y) / 2;
            for (var t = 0f; t < DropTime && log.IsAlive;)
            {
                t += BrimbleTime.FixedDelta;
                // Time is added before the move and the share is capped at 1, so the last step
                // ends exactly on the spot.
                log.transform.SetPosition(y: float.Lerp(start, end, MathF.Min(t / DropTime, 1)));
                yield return Wait.Step;
            }
            if (log.IsAlive)
                effect.Create(log.transform.Position2D - new Vector2(0, log.Size.Y / 2));
            yield return Wait.Step;
        }
        FitHitArea();
        stands = true;
        if (logs.Exists(static log => log.canShoot))
            StartRoutine(shoot_cr());
    }

    private IEnumerator<Wait> shoot_cr()
    {
        for (var last = logs[0]; ;)
        {
            // The log that spat last sets the pause. If it has been broken meanwhile, the top
            // log's delay is used.
            yield return WaitFor((last.IsAlive ? last : logs[^1]).shootDelay);
            // Logs aren't added later, so once no shooter is left the routine can end for good.
            if (logs.FindAll(static log => log.canShoot) is not [_, ..] shooters)
                yield break;
            last = shooters[Chance.Int(0, shooters.Count)];
            last.OnShoot();
            yield return Wait.Frame;
        }
    }
}
