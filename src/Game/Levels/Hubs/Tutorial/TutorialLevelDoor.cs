namespace Game;

/// <summary>The rehearsal counts, and its coin is paid, at the press: closing the game behind the door loses nothing.</summary>
public sealed class TutorialLevelDoor : LevelDoor
{
    protected override void OnTaken()
    {
        LevelCoin.OnLevelComplete();
        PlayerData.Data.IsTutorialCompleted = true;
        PlayerData.SaveCurrentFile();
        AudioManager.Play("tutorial_door");
    }
}
