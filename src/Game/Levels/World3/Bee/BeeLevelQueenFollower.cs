/*
 * Steers a shot that gathers speed and homes in on a player for a limited time. Init sets the
 * parry flag, the health and the sound; go_cr then waits out the intro, turns on the touch damage
 * and hands each step to Fly until IsOutside holds. Running out of health and leaving the picture
 * both end in Die.
 */
namespace Game;

/// <summary>A pompom that unfolds, chases a player for a while and flies on. It can be parried again and again.</summary>
public sealed class BeeLevelQueenFollower : AbstractProjectile
{
    private const float RunUp = 2, Margin = 175;

    public override float ParryMeterMultiplier => 0.25f;

    protected override float DestroyLifetime => 300;

    private bool IsOutside => transform.Position2D is var at && Level.Current is { } level
        && (at.Y >= level.Ceiling + Margin || at.Y <= level.Ground - Margin || at.X <= level.Left - Margin || at.X >= level.Right + Margin);

    public void Init(PlayerTarget target, LevelProperties.Bee.Follower tuning)
    {
        HurtsOnTouch = false;
        SetParryable(tuning.parryable);
        this.Shootable().GiveHealth(tuning.health, Die);
        PlayLoopHere("bee_queen_follower_loop");
        StartRoutine(go_cr(target, tuning));
    }

    public override void OnParry(AbstractPlayerController player) { }

    private IEnumerator<Wait> go_cr(PlayerTarget target, LevelProperties.Bee.Follower tuning)
    {
        yield return WaitFor(tuning.introTime);
        animator!.SetTrigger("Continue");
        HurtsOnTouch = true;
        var (time, heading) = (0f, 0f);
        yield return EveryStep(Fly, () => IsOutside);
        Die();

        void Fly(float seconds)
        {
            time += seconds;
            transform.Position2D += MathUtils.AngleToDirection(heading) * tuning.homingSpeed * MathF.Min(1, time / RunUp) * seconds;
            // Steering stops at RunUp plus homingTime, for instance 2 + 2.6 = 4.6 seconds after
            // the unfolding on Normal. From then on the heading stays as it was, and the pompom
            // flies straight out.
            if (time < RunUp + tuning.homingTime)
                heading = MathUtils.LerpAngle(heading, transform.Position2D.AngleTo(target.Center), tuning.homingRotation * seconds);
        }
    }
}
