using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Her parasol floats down on its point and spins after the players like a top.</summary>
public sealed class ZavirStagePlayLevelUmbrella : AbstractPausableComponent
{
    private const float RestHeight = 100, FallSpeed = 200, SwayAngle = 12, SwayTime = 0.2f;

    public GroundHomingMovement Homing => Get<GroundHomingMovement>()!;

    public void Init(Umbrella umbrella) => StartRoutine(drop_cr(umbrella));

    private IEnumerator<Wait> drop_cr(Umbrella umbrella)
    {
        PlayLoopHere("zavir_umbrella_fall");
        var time = 0f;
        yield return EveryStep(Float, () => transform.Position.Y <= Level.Current!.Ground + RestHeight);
        Get<LevelCharacterShadow>()!.Destroy();
        (Homing.maxSpeed, Homing.acceleration) = (umbrella.homingMaxSpeed, umbrella.homingAcceleration);
        Homing.bounceRatio = umbrella.homingBounceRatio;
        Homing.EnableHoming = Homing.enableRadishRot = true;
        StopLoop("zavir_umbrella_fall");
        PlayLoopHere("zavir_umbrella_spin_loop");
        animator!.SetTrigger("Land");
        for (var moveDir = GroundHomingMovement.Direction.Left; ; moveDir = Homing.MoveDirection)
        {
            yield return WaitUntil(() => Homing.MoveDirection != moveDir);
            PlayHere("zavir_umbrella_change_direction");
        }

        void Float(float seconds)
        {
            transform.AddPosition(0, -FallSpeed * seconds);
            transform.Angle = MathF.Sin((time += seconds) / SwayTime) * SwayAngle;
        }
    }
}
