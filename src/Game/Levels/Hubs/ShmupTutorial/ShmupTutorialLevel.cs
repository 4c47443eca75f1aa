namespace Game;

/// <summary>The rehearsal in the air: one lesson after another. The map takes note of it when the players are back.</summary>
public sealed class ShmupTutorialLevel() : PeacefulLevel(Levels.ShmupTutorial, LevelProperties.ShmupTutorial.GetMode)
{
    public TutorialLesson firstLesson = null!;

    protected override void OnLevelStart() => firstLesson.Begin();
}
