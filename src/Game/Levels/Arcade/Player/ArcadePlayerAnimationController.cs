/*
 * Feeds the motor's state to the stitched hero's animator, whose script picks the poses from these
 * flags. ShowMoves sets the flags for landing and dashing, then gives the arm a kick if a shot was
 * fired.
 */
namespace Game;

/// <summary>A few stitches can't show much: no charms, one pose for a hit, and an arm that jerks.</summary>
public sealed class ArcadePlayerAnimationController : LevelPlayerAnimationController
{
    private const float JUMP_END_ANIMATION_TIME = 0.15f;
    private const float DASH_END_ANIMATION_TIME = 0.15f, DASH_END_AIR_ANIMATION_TIME = 13 / 120f;

    protected override Charm charm => Charm.None;

    protected override float FlashDelay => 0.5f;

    protected override bool IsShowingHit => animator!.IsIn("Hit");

    public override void PlayIntro()
    {
        animator!.SetBool("Intro", true);
        Play(IsBrimble ? "Intro_Brimble" : "Intro_Tolvar");
        AudioManager.Play(IsBrimble ? "player_intro_brimble" : "player_intro_tolvar");
    }

    public override void OnParryPause() { }

    protected override void ShowHit() => Play("Hit");

    protected override bool IsExHeard(string direction) => direction == "Forward";

    protected override void ShowMoves(LevelPlayerMotor motor, bool hasFired)
    {
        // A hero who is parrying is kept out of the landing pose, however near the ground.
        animator!.SetBool("NearLanding", motor.GetTimeUntilLand() <= JUMP_END_ANIMATION_TIME && !motor.Parrying);
        animator.SetBool("Dashing", motor.Dashing);
        animator.SetBool(
            "NearDashEnd", motor.GetTimeUntilDashEnd() < (motor.Grounded ? DASH_END_ANIMATION_TIME : DASH_END_AIR_ANIMATION_TIME));
        // The arm moves only over the standing and running poses; a shot fired in any other leaves
        // it alone.
        if (!hasFired || !(animator.IsIn("Idle") || animator.IsIn("Run")))
            return;
        // The variant is set before the trigger, since the arm's transitions test the two
        // together.
        animator.SetInt("ArmVariant", Rand.Bool() ? 1 : 0);
        animator.SetTrigger("OnFire");
    }
}
