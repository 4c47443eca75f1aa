/*
 * Carries one lampshade along three legs: to the middle point, to the stop point, then off to the
 * left at the same height. Init stores the properties and starts the flight. The beam runs as a
 * second routine beside the last leg, so the lampshade shines without stopping.
 */
using System.Numerics;

namespace Game;

/// <summary>A flying lampshade. It lets its ribbon of light down once: the square one on a player, the round one well before.</summary>
public sealed class FlyingBlimpLevelUFO : AbstractCollidableObject
{
    private const float OffStage = -690;
    private const int BeforeTheMoon = 3;

    public bool typeB;

    private LevelProperties.FlyingBlimp.UFO properties = null!;

    public void Init(Vector2 ufoMidPoint, Vector2 ufoStopPoint, LevelProperties.FlyingBlimp.UFO properties)
    {
        this.properties = properties;
        GiveHealth(properties.UFOHP, () => SceneObject.Destroy(), survivesZero: true);
        StartRoutine(move_cr(ufoMidPoint, ufoStopPoint));
    }

    private IEnumerator<Wait> move_cr(Vector2 ufoMidPoint, Vector2 ufoStopPoint)
    {
        yield return MoveTo(ufoMidPoint, properties.UFOSpeed);
        // The scene gives it order -2, behind the moon. From here on it is drawn in front of her.
        Get<Renderer>()!.Order = BeforeTheMoon;
        yield return MoveTo(ufoStopPoint, properties.UFOSpeed);
        StartRoutine(beam_cr(typeB ? properties.UFOProximityB : properties.UFOProximityA));
        yield return MoveTo(ufoStopPoint.Set(x: OffStage), properties.UFOSpeed);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> beam_cr(float proximity)
    {
        // Only the sideways gap counts: in Normal it must fall below 115 for type A and 385 for
        // type B.
        yield return WaitUntil(() => PlayerManager.Living.GapTo(transform.Position.X) < proximity);
        animator!.SetTrigger("StartBeam");
        yield return WaitFor(properties.UFOWarningBeamDuration);
        PlayHere("level_flying_blimp_moon_UFO_fire_laser");
        animator.SetTrigger("Continue");
        yield return WaitFor(properties.beamDuration);
        animator.SetTrigger("End");
    }
}
