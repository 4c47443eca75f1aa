/*
 * Init starts drop_cr, which lowers the parasol with a sway, then hands its movement to the
 * GroundHomingMovement on the same object. From then on the routine only listens for changes of
 * direction to play a sound. RunOff is registered for the end of the boss, and EachFrameLate keeps
 * the shadow on the ground.
 */
using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Her parasol floats down on its point and spins after the players like a top.</summary>
public sealed class ZavirStagePlayLevelUmbrella : AbstractPausableComponent
{
    private const float RestHeight = 100, FallSpeed = 200, SwayAngle = 12, SwayTime = 0.2f;

    /// <summary>Under its point, once it has landed.</summary>
    public Transform shadow = null!;

    public GroundHomingMovement Homing => Get<GroundHomingMovement>()!;

    public void Init(Umbrella umbrella)
    {
        StartRoutine(drop_cr(umbrella));
        EndWithBoss(RunOff);
    }

    // However it leans, the shadow lies flat.
    protected override void EachFrameLate()
    {
        // Done late in the frame, after the parasol's own movement and lean, which would otherwise
        // carry the shadow along.
        shadow.Position2D = transform.Position2D with { Y = Level.Current!.Ground };
        shadow.SetEulerAngles(0, 0, 0);
    }

    /// <summary>It turns after nobody any more, and spins on into the wings.</summary>
    private void RunOff()
    {
        (Homing.EnableHoming, Homing.bounceEnabled, Homing.destroyOffScreen) = (false, false, true);
        // A speed of exactly 0 counts as left.
        Homing.MoveDirection = Homing.velocityX > 0 ? GroundHomingMovement.Direction.Right : GroundHomingMovement.Direction.Left;
    }

    private IEnumerator<Wait> drop_cr(Umbrella umbrella)
    {
        PlayLoopHere("zavir_umbrella_fall");
        var time = 0f;
        yield return EveryStep(Float, () => transform.Position.Y <= Level.Current!.Ground + RestHeight);
        // The shadow used during the fall gives way to the one that EachFrameLate places.
        Get<LevelCharacterShadow>()!.Destroy();
        shadow.SceneObject.Active = true;
        (Homing.maxSpeed, Homing.acceleration) = (umbrella.homingMaxSpeed, umbrella.homingAcceleration);
        Homing.bounceRatio = umbrella.homingBounceRatio;
        Homing.enableRadishRot = true;
        // If the level is already ending, homing must stay off, or landing would undo what RunOff
        // has set.
        Homing.EnableHoming = !Level.Current!.Ending;
        StopLoop("zavir_umbrella_fall");
        PlayLoopHere("zavir_umbrella_spin_loop");
        animator!.SetTrigger("Land");
        // Left is taken as the direction before the first, so a parasol that sets off to the right
        // plays the sound at once.
        for (var moveDir = GroundHomingMovement.Direction.Left; ; moveDir = Homing.MoveDirection)
        {
            yield return WaitUntil(() => Homing.MoveDirection != moveDir);
            PlayHere("zavir_umbrella_change_direction");
        }

        void Float(float seconds)
        {
            transform.AddPosition(0, -FallSpeed * seconds);
            // One full sway takes 2π times SwayTime, about 1.26 seconds, and leans 12 degrees to
            // each side.
            transform.Angle = MathF.Sin((time += seconds) / SwayTime) * SwayAngle;
        }
    }
}
