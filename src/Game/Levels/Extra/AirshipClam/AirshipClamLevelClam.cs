/*
 * Runs the clam, whose sway goes on in move_cr while attacks run as routines beside it. The level
 * starts an attack with a callback, which the attack calls when it is over. A parried pink
 * barnacle that touches her starts clamOut_cr, the burst of pearls during which she takes hits.
 * The animator's OnStringShot flag is shared state: it tells the throwing routine and the end of a
 * burst whether she is open.
 */
using System.Numerics;

namespace Game;

/// <summary>Swings on her cord and tosses barnacles to both sides. Struck by one, she gapes, shoots pearls and can be hurt.</summary>
public sealed class AirshipClamLevelClam : LevelProperties.AirshipClam.Entity
{
    /// <summary>Seconds for which the pearl swells before a shot, and which her shell takes to shut.</summary>
    public const float AimTime = 0.4f, ShutTime = 0.25f;

    private const float PivotHeight = 0.65f, SwayX = 300, SwayY = 50, BobsPerSway = 4;
    private const float AimAbove = 50;

    public BasicProjectile pearlTemplate = null!;
    public AirshipClamLevelBarnacle barnacleTemplate = null!;
    public AirshipClamLevelBarnacleParryable barnacleParryableTemplate = null!;

    /// <summary>Left and right; pearls come from the first.</summary>
    public Transform[] spawnPoints = [];

    private PatternCursor spitRests = null!, throwDelays = null!, throwKinds = null!, bursts = null!;
    private Action? callback;
    private Vector2 pivotPoint;
    /// <summary>
    /// Seconds of sway so far; it stands still during a spit, so she resumes from the same place.
    /// </summary>
    private float time;

    /// <summary>She holds still for a spit, and no barnacle opens her.</summary>
    private bool attacking;

    private LevelProperties.AirshipClam.State tuning => properties.CurrentState;

    public override void LevelInit(LevelProperties.AirshipClam properties)
    {
        base.LevelInit(properties);
        // She starts shut, and only a burst makes her vulnerable.
        TakesHits = false;
        spitRests = PatternCursor.AtRandom(tuning.spit.attackDelayString);
        throwDelays = PatternCursor.AtRandom(tuning.barnacles.attackDelayString);
        throwKinds = PatternCursor.AtRandom(tuning.barnacles.typeString);
        bursts = PatternCursor.AtRandom(tuning.clamOut.shotString);
        StartRoutine(move_cr(Level.Current!));
    }

    /// <summary>
    /// Gives her place that many seconds ahead, provided she isn't stopped by a spit; 0 means now.
    /// At a speed scale of 1.3 one sway takes about 4.8 seconds, with four bobs in it.
    /// </summary>
    public Vector2 PlaceIn(float seconds)
    {
        var swing = (time + seconds) * tuning.spit.movementSpeedScale;
        return pivotPoint + new Vector2(MathF.Sin(swing) * SwayX, MathF.Sin(swing * BobsPerSway) * SwayY);
    }

    public void OnSpitStart(Action callback) => Begin(spit_cr(tuning.spit), callback);

    public void OnBarnaclesStart(Action callback) => Begin(spawnBarnacles_cr(tuning.barnacles), callback);

    public void OnStringShot()
    {
        // A throw still waiting to be shown is dropped, or she would play it after shutting.
        animator!.SetBool("OnBarnacles", false);
        animator.SetBool("OnStringShot", true);
        PlayHere("airship_clam_struck");
        StartRoutine(clamOut_cr(tuning.clamOut));
    }

    protected override void OnLevelIntro() => animator!.Play("Intro");

    protected override void OnBossDeath()
    {
        animator!.Play("Death");
        PlayHere("airship_clam_death");
        Succumb();
    }

    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase)
    {
        // A pink barnacle that hasn't been parried, or has already broken, passes without effect.
        if (attacking || properties.IsDead || hit.Get<AirshipClamLevelBarnacleParryable>() is not { parried: true, broken: false } barnacle)
            return;
        // Broken first, so that the same barnacle can't strike her again.
        barnacle.Break();
        OnStringShot();
    }

    private void Begin(IEnumerator<Wait> attack, Action callback)
    {
        this.callback = callback;
        if (!properties.IsDead)
            StartRoutine(attack);
    }

    private IEnumerator<Wait> move_cr(Level level)
    {
        // The middle of the level, 65% of its height above the ground.
        pivotPoint = new(level.Left + level.Width / 2, level.Ground + level.Height * PivotHeight);
        for (; ; time += attacking ? 0 : BrimbleTime.Delta)
        {
            transform.Position2D = PlaceIn(0);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> spit_cr(LevelProperties.AirshipClam.Spit spit)
    {
        // She keeps swinging through this delay and stops only when it is over.
        yield return WaitFor(spit.initialShotDelay);
        attacking = true;
        animator!.SetTrigger("OnPearlShot");
        yield return WaitFor(spit.preShotDelay);
        Shoot(PlayerTarget.NextCenter(), spit.bulletSpeed);
        // The first trigger purses her shell and this second one lets the pearl out, so they must
        // stay paired.
        animator.SetTrigger("OnPearlShot");
        yield return animator.WaitForAnimationToEnd(this);
        attacking = false;
        // The rest is part of the attack: she swings again, but the level isn't told yet.
        yield return WaitFor(spitRests.Next().Number);
        callback?.Invoke();
    }

    private IEnumerator<Wait> spawnBarnacles_cr(LevelProperties.AirshipClam.Barnacles group)
    {
        // The duration is a budget that each throw's delay uses up. With 4 seconds and a delay of
        // 3.5 there are two throws, at 0 and 3.5; with 3.2 seconds there is one.
        var (parryable, budget) = (false, group.attackDuration.RandomFloat());
        while (budget > 0)
        {
            // Once pink, pink until the attack is over.
            parryable |= throwKinds.Next().Letter == 'P';
            Throw(spawnPoints[0].Position2D, -1);
            Throw(spawnPoints[1].Position2D, 1);
            // While she gapes the flag stays off, so barnacles still fly but no throw is queued
            // for when she shuts.
            animator!.SetBool("OnBarnacles", !animator.GetBool("OnStringShot"));
            PlayHere("airship_clam_throw");
            budget -= throwDelays.Current.Number;
            yield return WaitFor(throwDelays.Current.Number);
        }
        // Advanced only here, so that all throws of one attack keep the same delay.
        throwDelays.Next();
        callback?.Invoke();

        void Throw(Vector2 from, int direction)
        {
            if (parryable)
                barnacleParryableTemplate.CopyAt(from).InitBarnacle(direction, group);
            else
                barnacleTemplate.CopyAt(from).InitBarnacle(direction, group);
        }
    }

    private IEnumerator<Wait> clamOut_cr(LevelProperties.AirshipClam.ClamOut burst)
    {
        TakesHits = true;

        // All pearls of a burst are for one player.
        var (pearls, target) = (bursts.Current.Number, PlayerTarget.Next());
        for (var i = 0; i < pearls; i++)
        {
            // The aim is taken out of the delay, so the delay counts up to the shot itself: 0.5
            // becomes 0.1 of waiting and 0.4 of aiming. Delays shorter than AimTime would make
            // this negative.
            yield return WaitFor((i == 0 ? burst.preShotDelay : burst.bulletRepeatDelay) - AimTime);
            animator!.SetTrigger("OnAim");
            yield return WaitFor(AimTime);
            // The player is fixed for the burst, but the position is read anew for each pearl.
            Shoot(target.Center, burst.bulletSpeed);
        }
        yield return WaitFor(burst.bulletMainDelay);
        bursts.Next();
        animator!.SetBool("OnStringShot", false);
        // She can still be hurt while the shell closes.
        yield return WaitFor(ShutTime);

        // She may have been struck again meanwhile.
        TakesHits = animator.GetBool("OnStringShot");
        callback?.Invoke();
    }

    private void Shoot(Vector2 at, float speed)
    {
        // Aims 50 above the given point.
        pearlTemplate.Create(spawnPoints[0].Position2D, transform.Position2D.AngleTo(at + new Vector2(0, AimAbove)), speed);
        PlayHere("airship_clam_pearl");
    }
}
