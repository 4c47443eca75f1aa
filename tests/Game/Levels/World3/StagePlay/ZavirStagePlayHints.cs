namespace Game.Tests;

public class ZavirStagePlayHints() : Hints(Scenes.scene_level_zavir_stage_play)
{
    /// <summary>Her shadow shows where she will come down.</summary>
    public override IEnumerable<Rect> Announced() => InState<ZavirStagePlayLevelZavir>("Teleport_Loop")
        .Select(static zavir => new Rect(zavir.transform.Position.X - 80, -220, zavir.transform.Position.X + 80, 360));
}
