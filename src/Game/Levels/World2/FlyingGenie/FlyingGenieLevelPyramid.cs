using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A set square with an eye. It circles the sky, and when its number is called it rules a cross through it.</summary>
public sealed class FlyingGenieLevelPyramid : AbstractCollidableObject
{
    /// <summary>It circles the place where it stands, and is harmless while it fades in.</summary>
    /// <param name="angle">In radians, from the top.</param>
    public FlyingGenieLevelPyramid Init(Pyramids properties, float angle, bool isClockwise, float fadeTime)
    {
        var pivotPoint = transform.Position2D;
        PathMovement(0);
        EveryStep(PathMovement);
        HurtsOnTouch = false;
        FadeTo(0, 0);
        FadeTo(1, fadeTime);
        DoAfter(fadeTime, () => HurtsOnTouch = true);
        EndWithBoss(() => animator!.Play("Fall"));
        return this;

        void PathMovement(float seconds)
        {
            var (sin, cos) = MathF.SinCos(angle += properties.speedRotation * seconds);
            transform.Position2D = pivotPoint + new Vector2(isClockwise ? sin : -sin, cos) * properties.pyramidLoopSize;
        }
    }

    public IEnumerator<Wait> beam_cr(Pyramids properties)
    {
        PlayHere("genie_pyramid_attack");
        animator!.SetTrigger("OnStartAttack");
        yield return WaitForEndOf("Open_Start");
        yield return WaitFor(properties.warningDuration);
        animator.SetTrigger("OnShoot");
        yield return WaitForEndOf("Shoot_Start");
        yield return WaitFor(properties.beamDuration);
        animator.SetTrigger("OnEnd");
    }
}
