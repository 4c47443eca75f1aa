namespace Game.Tests;

public sealed class VizePalacePachinkoHints() : RoomHints(Scenes.scene_level_vize_palace_pachinko)
{
    /// <summary>Above him and a little ahead, once the beam shows.</summary>
    public override IEnumerable<Rect> Announced() => InState<VizePalacePachinkoLevelPachinko>("Attack_Warning").Select(static machine =>
        Rect.Around(new(machine.transform.Position.X + machine.direction * machine.Speed * 0.5f, 180), new(machine.Speed * 0.6f, 360)));
}
