/*
 * Plays out the end of a won stage in one coroutine, on an object that Win adds to the world. The
 * game is held while the banner is in its paused state; then time runs again, and players, shots
 * and enemies are told that it is over. The results load once the exit reports that the walk is
 * complete.
 */
namespace Game;

/// <summary>Applause, the walk into the wings, and on to the results.</summary>
public sealed class PlatformingLevelEnd : AbstractSceneComponent
{
    private const string NAME = "PLATFORMING_LEVEL_END_CONTROLER";
    private const float WIN_FADE_TIME = 3;

    private bool winReadyToExit;

    public static void Win()
    {
        var end = new PlatformingLevelEnd();
        World.Add(new SceneObject(NAME) { end });
        end.StartRoutine(end.win_cr());
    }

    private IEnumerator<Wait> win_cr()
    {
        // Listens before the first wait, so that a completion reported at any time after it is
        // remembered.
        PlatformingLevelExit.OnWinCompleteEvent += () => winReadyToExit = true;
        PauseManager.Hold(this);
        var banner = PlatformingLevelWinAnimation.Create();
        AudioManager.Play("platforming_announcer_bravo");
        while (banner.CurrentState == PlatformingLevelWinAnimation.State.Paused)
            yield return Wait.Frame;

        PauseManager.LetGo(this);
        BrimbleTime.SetAll(1);
        LevelPlayerController.TellAllOfWin();
        foreach (var projectile in World.FindAll<AbstractProjectile>())
            projectile.OnLevelEnd();
        foreach (var enemy in World.FindAll<AbstractPlatformingLevelEnemy>())
            enemy.OnLevelEnd();
        // Lets at least one frame pass, even if the walk is already complete.
        do
            yield return Wait.Frame;
        while (!winReadyToExit);

        SceneLoader.properties.transitionStart = SceneLoader.Transition.Fade;
        SceneLoader.properties.transitionStartTime = WIN_FADE_TIME;
        SceneLoader.LoadScene(Scenes.scene_win, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade, SceneLoader.Icon.None);
    }
}
