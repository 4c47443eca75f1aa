/*
 * Restricts the card room to Normal mode and reports no end.
 */
namespace Game.Tests;

public sealed class VizePalaceCardHints() : RoomHints(Scenes.scene_level_vize_palace_card)
{
    public override Level.Mode[] Modes => [Level.Mode.Normal];

    public override bool HasEnd => false;
}
