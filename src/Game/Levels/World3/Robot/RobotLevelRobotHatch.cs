/*
 * Sends out waves of shotbots while whole and single bombs once broken. The base class waits
 * primaryAttackDelay before each wave, but calls OnSecondaryAttack again as soon as it ends, so
 * that method has to contain its own rest.
 */
namespace Game;

/// <summary>Third piece, the pencil drawer. Broken open, it gives up the ink.</summary>
public sealed class RobotLevelRobotHatch : RobotLevelRobotBodyPart
{
    private const float CloseDelay = 0.4f, LoadTime = 0.4f;

    private static readonly Vector2 Inside = new(80, -20);

    public RobotLevelHatchShotbot primary = null!;
    public RobotLevelHatchBombBot secondary = null!;

    protected override (float, float, float) Prepare() =>
        (tuning.shotBot.hatchGateHealth, tuning.shotBot.initialSpawnDelay.RandomFloat(), tuning.shotBot.shotbotSpawnDelayMinus);

    protected override IEnumerator<Wait> OnPrimaryAttack()
    {
        var bots = tuning.shotBot;
        // Drawn before the wave, not after it, so that a part breaking meanwhile still shortens
        // the wait that follows.
        primaryAttackDelay = bots.shotbotWaveDelay.RandomFloat();
        acting.Play("Hatch_Open");
        yield return acting.WaitForAnimationToEnd(this, "Hatch_Open", RobotPuppet.Hatch);
        for (var i = 0; i < bots.shotbotCount; i++)
        {
            primary.CopyAt(transform.Position2D + Inside).InitShotbot(bots);
            yield return WaitFor(bots.shotbotDelay);
        }
        yield return WaitFor(CloseDelay);
        acting.SetTrigger("IsClosing");
        yield return acting.WaitForAnimationToEnd(this, "Hatch_Close", RobotPuppet.Hatch);
    }

    protected override Routine? Break()
    {
        PlayHere("robot_lower_chest_port_destroyed");
        acting.Play("Hatch_Off");
        DeathEffect();
        return null;
    }

    protected override IEnumerator<Wait> OnSecondaryAttack()
    {
        var bombs = tuning.bombBot;
        secondary.Launch(transform.Position2D, 180, bombs.bombInitialMovementDuration.RandomFloat(), bombs);
        // The cough starts 0.4 seconds ahead of the next bomb, not of this one: with a bombDelay
        // of 6.5 it plays at 6.1 and the loop launches again at 6.5.
        yield return WaitFor(bombs.bombDelay - LoadTime);
        acting.Play("Hatch_Cough");
        yield return WaitFor(LoadTime);
    }
}
