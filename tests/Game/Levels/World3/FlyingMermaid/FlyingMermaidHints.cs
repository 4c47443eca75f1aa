namespace Game.Tests;

public sealed class FlyingMermaidHints() : Hints(Scenes.scene_level_flying_mermaid)
{
    public override IEnumerable<Rect> Announced()
    {
        foreach (var diver in InState<FlyingMermaidLevelMermaid>("Tuckdown_Loop", "Fish_Idle"))
            yield return new(diver.transform.Position.X - 360, -360, 640, 360);
        foreach (var eel in InState<FlyingMermaidLevelEel>("Spawn", "Straighten"))
            yield return new(eel.transform.Position.X - 70, -360, eel.transform.Position.X + 50, 20);
    }
}
