namespace Game.Tests;

/// <summary>A room of the palace: it has no Easy, and ends on the board.</summary>
public abstract class RoomHints(Scenes scene) : Hints(scene)
{
    public override Level.Mode[] Modes => [Level.Mode.Normal, Level.Mode.Hard];

    public override Scenes? SceneAfter => Scenes.scene_level_vize_palace_main;
}
