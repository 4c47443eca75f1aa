/*
 * Sets up the tiddlywinks fight. Once the level is created and started, two routines turn the
 * camera and the mat in the background; the start of the fight then hands control to the stack,
 * which runs its attacks by itself.
 */
using static Game.LevelProperties.VizePalaceChips;

namespace Game;

/// <summary>A stack of tiddlywinks, in a room that never quite stands still.</summary>
public sealed class VizePalaceChipsLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalaceChips>(VizePalaceLevels.VizePalaceChips, GetMode)
{
    private const float SwayPeriod = 1.5f;

    public Transform background = null!;
    public VizePalaceChipsLevelChips chips = null!;

    protected override Taunt[] Taunts { get; } = [new(VizePalaceChipsScene.Art + "portrait.svg", "VizePalaceChipsQuote")];

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(BrimbleLevelCamera.Current!.rotate_camera());
        StartRoutine(rotate_background_cr());
    }

    protected override void OnLevelStart() => chips.StartAttacking();

    private IEnumerator<Wait> rotate_background_cr()
    {
        // The bare sine is the angle, so the mat tilts by one degree at most, and a full sway
        // takes 2 pi times 1.5, about 9.4 seconds.
        for (var t = 0f; ; t += BrimbleTime.Delta)
        {
            background.SetLocalEulerAngles(z: MathF.Sin(t / SwayPeriod));
            yield return Wait.Frame;
        }
    }
}
