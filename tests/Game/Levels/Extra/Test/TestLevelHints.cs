namespace Game.Tests;

public sealed class TestLevelHints() : Hints(Scenes.scene_level_test)
{
    public override bool IdlePlayerLoses => false;

    // The last two are so short that one EX shot passes them.
    public override IEnumerable<string> PhasesOf(Level.Mode mode) => mode == Level.Mode.Normal ? ["Test"] : [];

    // It could be parried for ever.
    public override bool Tempts(Component pink) => false;
}
