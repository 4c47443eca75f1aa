/*
 * Runs a hovering tray that can be ridden, sinks under its rider, answers with a shot from below,
 * and comes back after it is shot down. WhenStarted parks it overhead and, after a random delay,
 * activate_cr flies it in and starts two routines: one that moves it, and check_platform_cr, which
 * swaps that movement whenever a rider gets on or off. KillPlatform ends them all and hands over
 * to die_cr, which waits and starts activate_cr again. While it hovers or sinks, heights are
 * offsets from startPos, which is taken once.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Its tray is there to be stood on. It harms nobody, and only the dragonfly can harm it.</summary>
public sealed class TreePlatformingLevelMosquito : AbstractCollidableObject
{
    // Hovering
    private const float TIME = 1.5f;
    private const EaseType FLOAT_EASE = EaseType.easeInOutSine;

    // Under a rider
    private const float FALL_TIME = 0.13f, FALL_BOUNCE_TIME = 0.12f;
    private const EaseType FALL_EASE = EaseType.easeOutSine, FALL_BOUNCE_EASE = EaseType.easeInOutSine;
    private const float ShotFromBelow = 500;

    // Coming and going
    private const float LatestArrival = 3, EntryHeight = 1200, Gravity = 2250, ExplosionSize = 0.85f;

    private const string Hum = "level_platform_mosquito_loop", Struggle = "level_platform_mosquito_struggle_loop";

    public LevelPlatform platform = null!;
    public float YPositionUp;
    public float returnTime = 1.5f, reappearDelay = 1;

    /// <summary>Comes up from below for whoever steps on.</summary>
    public BasicProjectile? projectile;
    public float projectileSpeed, projectileShootUpTime;
    public PlatformingLevelGenericExplosion? explosion;

    private Vector2 startPos;
    private Routine? movement;
    private bool projectileShooting, isStruggling;
    private readonly LoopWhileNear wings = new();

    /// <summary>The first letter is its tray, the second its hat.</summary>
    public enum Type
    {
        AA, AB, AC, BA, BB, BC, CA, CB, CC,
    }

    /// <summary>It is in its place.</summary>
    public bool isActive { get; private set; }

    /// <summary>
    /// With YPositionUp at 0 it hovers between 0 and -30; a rider presses it to -35, and it springs
    /// back to rest at -30.
    /// </summary>
    private float YPositionDown => YPositionUp - 30;
    private float YFall => YPositionUp - 35;
    private bool IsRidden => platform.transform.Children.Count > 0;

    public void KillPlatform()
    {
        explosion?.Create(transform.Position, new(ExplosionSize));
        Serve(false);
        SetStruggling(false);
        PlayHere("level_platform_mosquito_death");
        isActive = false;
        // This must come before die_cr starts, or that would be stopped too. It may also cut off
        // shoot_up_cr before the flag projectileShooting is cleared, so die_cr clears it.
        StopAllRoutines();
        StartRoutine(die_cr());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        SceneObject.Add(wings);
        startPos = transform.Position2D;
        transform.SetPosition(y: EntryHeight);
        Serve(false);
        DoAfter(Chance.Float(0, LatestArrival), () => StartRoutine(activate_cr()));
    }

    protected override void EachFrame() => wings.key = !isActive ? null : isStruggling ? Struggle : Hum;

    protected override void OnCollisionEnemyProjectile(SceneObject hit, CollisionPhase phase)
    {
        // The contact that killed it still has its end to tell.
        if (IsSolid && hit.Get<TreePlatformingLevelDragonflyProjectile>() is not null)
            KillPlatform();
    }

    private void Serve(bool serves)
    {
        // Riders are children of the platform, so they are let go before it is switched off, or
        // they would go with it.
        platform.LetRidersGo();
        platform.SceneObject.Active = IsSolid = serves;
    }

    private void SetStruggling(bool struggles) => animator!.SetBool("Struggling", isStruggling = struggles);

    private void Move(IEnumerator<Wait> way)
    {
        // Two movements at once would both set the height, so the old one ends first.
        movement?.StopNested();
        movement = StartRoutine(way);
    }

    private Routine GoTo(float start, float end, float time, EaseType ease) =>
        TweenValue(start, end, time, ease, offset => transform.SetPosition(y: startPos.Y + offset));

    private IEnumerator<Wait> activate_cr()
    {
        animator!.Play("Hover", 0, Chance.Value);
        transform.Position2D = startPos with { Y = EntryHeight };
        // It carries riders and can be shot while it still flies in; isActive, and with it the
        // hum, waits for the arrival.
        Serve(true);
        yield return StartRoutine(this.SwoopTo(startPos, returnTime));
        isActive = true;
        Move(bob_cr(YPositionUp, YPositionDown));
        StartRoutine(check_platform_cr());
    }

    private IEnumerator<Wait> check_platform_cr()
    {
        while (true)
        {
            yield return WaitUntil(() => IsRidden);
            Move(fall_cr());
            SetStruggling(true);
            PlayHere("level_platform_mosquito_step_on");
            // Stepping off and on again during the wait brings no second shot, and staying on
            // brings only one. Stepping off does not call the shot back.
            if (!projectileShooting)
                StartRoutine(shoot_up_cr());

            yield return WaitUntil(() => !IsRidden);
            Move(bob_cr(YPositionDown, YPositionUp));
            SetStruggling(false);
        }
    }

    private IEnumerator<Wait> bob_cr(float from, float to)
    {
        for (; ; (from, to) = (to, from))
            yield return GoTo(from, to, TIME, FLOAT_EASE);
    }

    private IEnumerator<Wait> fall_cr()
    {
        var offset = transform.Position.Y - startPos.Y;
        // The time shrinks with the way left. With YFall at -35, a fall from 0 takes the full 0.13
        // s, one from -30 only 0.13 * (1 - 30/35), about 0.02 s. YFall must not be 0.
        yield return GoTo(offset, YFall, FALL_TIME * (1 - offset / YFall), FALL_EASE);
        yield return GoTo(YFall, YPositionDown, FALL_BOUNCE_TIME, FALL_BOUNCE_EASE);
    }

    private IEnumerator<Wait> shoot_up_cr()
    {
        projectileShooting = true;
        yield return WaitFor(projectileShootUpTime);
        projectile?.Create(transform.Position2D - new Vector2(0, ShotFromBelow), 90, projectileSpeed);
        projectileShooting = false;
    }

    private IEnumerator<Wait> die_cr()
    {
        animator!.Play("Death");
        yield return StartRoutine(this.Plummet(Gravity));
        yield return WaitFor(reappearDelay);
        projectileShooting = false;
        StartRoutine(activate_cr());
    }
}
