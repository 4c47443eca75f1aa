/*
 * Has the test room played in all modes, with no end expected.
 */
namespace Game.Tests;

public sealed class VizePalaceTestHints() : RoomHints(Scenes.scene_level_vize_palace_test)
{
    public override Level.Mode[] Modes => Enum.GetValues<Level.Mode>();

    public override bool HasEnd => false;
}
