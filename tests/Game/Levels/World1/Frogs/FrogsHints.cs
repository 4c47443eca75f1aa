namespace Game.Tests;

public sealed class FrogsHints() : Hints(Scenes.scene_level_frogs)
{
    /// <summary>Trays drop beside the machine, and come too fast there to be read.</summary>
    private static readonly Rect UnderTheHatch = new(50, -240, 400, 360);

    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<FrogsLevelMorphed>() is { IsHandleDown: true } machine ? Errand.Parry(machine.handle) : null;

    public override IEnumerable<Rect> Announced() => InState<FrogsLevelMorphed>("Attack", "Attack_Loop").Select(static _ => UnderTheHatch);
}
