/*
 * Proves that the body from BoardHints can cross a whole series of marches without a hit, while it
 * holds its fire so that the host lasts long enough.
 */
namespace Game.Tests;

public sealed class MarchTests
{
    [Theory]
    [InlineData(Level.Mode.Normal, 11)]
    [InlineData(Level.Mode.Hard, 13)]
    public void EveryMarchCanBeCrossedUnhurt(Level.Mode mode, int marches)
    {
        using var play = new Performance(new(Scenes.scene_level_vize_palace_main) { Mode = mode, Hints = static () => new Unarmed() });
        // The first pass only waits for a march to begin. With 11 marches there are 12 passes, and
        // the start of the twelfth march shows that the eleventh was crossed; waiting for a pause
        // first keeps one march from counting twice.
        for (var begun = 0; begun <= marches; begun++)
        {
            Assert.True(play.PlayUntil(static () => !IsDealing(), 30) && play.PlayUntil(IsDealing, 30), "The marches stopped");
            Assert.True(play.Hits.Count == 0, $"Hit in march {begun}");
        }

        static bool IsDealing() =>
            World.Find<VizePalaceMainLevelZozoDire>()?.animator is { } host && (host.IsIn("Deal_Left") || host.IsIn("Deal_Right"));
    }

    private sealed class Unarmed : BoardHints
    {
        public override bool HoldsFire => true;
    }
}
