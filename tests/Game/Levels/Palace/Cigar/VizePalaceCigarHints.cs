/*
 * Marks a strip 140 wide round the cigar's x while it is in "Teleport_Warning" or "Teleport_End".
 */
namespace Game.Tests;

public sealed class VizePalaceCigarHints() : RoomHints(Scenes.scene_level_vize_palace_cigar)
{
    public override IEnumerable<Rect> Announced() => InState<VizePalaceCigarLevelCigar>("Teleport_Warning", "Teleport_End")
        .Select(static bill => new Rect(bill.transform.Position.X - 70, -200, bill.transform.Position.X + 70, 190));
}
