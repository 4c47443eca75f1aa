namespace Game;

/// <summary>Sends a scene that can't stand by itself back to where the game begins. No scene has one yet.</summary>
public sealed class LoadFirstScene : AbstractSceneComponent
{
    protected override void WhenStarted() => Scene.Load(0);
}
