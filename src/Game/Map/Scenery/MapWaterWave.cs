/*
 * Plays a ripple over and over, at uneven intervals. One routine, begun at the start, plays the
 * clip from a varying offset, waits for its end and then pauses. During the pause the script is
 * back in Calm, which hides the drawing.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A ripple that is pushed up through a slit in the water now and then.</summary>
public sealed class MapWaterWave : AbstractPausableComponent
{
    private static readonly AnimatorScript Script = new("Wave")
    {
        { "Calm", Loop(1, Hide("all")) },
        {
            "Wave",
            Once(2, Cut(0, Scale("all", 0.7, 0), Move("all", -12)), Settle(0.9), Pose(2, Scale("all", 0.8, 0), Move("all", 12))),
            On("end", "Calm")
        },
    };

    public MinMax offsetRange = new(0, 0.15f);
    public MinMax delayRange = new(0.2f, 2);

    internal static SceneObject Template() => new("Wave", scale: Map.Unit)
    {
        new MapWaterWave(),
        new Puppet("Map/Scenery/Art/wave.svg") { SortingLayer = nameof(SpriteLayer.Background), Order = 1 },
        new Animator(Script),
        new AnimationHelper(),
    };

    protected override void WhenStarted() => StartRoutine(wave_cr());

    private IEnumerator<Wait> wave_cr()
    {
        while (true)
        {
            animator!.Play("Wave", 0, offsetRange);
            // The pause counts from the end of the clip, so the next Play does not cut a ripple
            // short.
            yield return animator.WaitForAnimationToEnd(this, "Wave");
            yield return BrimbleTime.WaitForSeconds(this, delayRange);
        }
    }
}
