namespace Game.Tests;

public sealed class VizePalaceCigarHints() : RoomHints(Scenes.scene_level_vize_palace_cigar)
{
    public override IEnumerable<Rect> Announced() => InState<VizePalaceCigarLevelCigar>("Teleport_Warning", "Teleport_End")
        .Select(static don => new Rect(don.transform.Position.X - 70, -200, don.transform.Position.X + 70, 190));
}
