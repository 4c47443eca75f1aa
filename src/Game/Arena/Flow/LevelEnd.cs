/*
 * Plays out the end of a level. Win puts a LevelEnd on a scene object of its own and runs win_cr
 * there, which waits for the knockout, calls back into the level for the explosions and the boss's
 * death, ends the projectiles and asks for the next scene. Lose needs no coroutine: it unpauses,
 * tells the pausable components that the level is over, stops the entities' animators and opens
 * the game-over screen.
 */
namespace Game;

/// <summary>Runs the end of a level, because the level itself has stopped by then.</summary>
public sealed class LevelEnd : AbstractSceneComponent
{
    private const string NAME = "LEVEL_END_CONTROLER";
    private const float WIN_FADE_TIME = 3;

    // After the knockout: the sting, the last explosions, the end of what still flies.
    private const float StingDelay = 1.4f;
    /// <summary>
    /// Added to the level's TimeForBossDeath. With the default of 2 s, projectiles are ended 2.3 s
    /// after the boss's death is told.
    /// </summary>
    private const float ProjectilesOutliveBoss = 0.3f;
    /// <summary>
    /// Counted from the request for the next scene, not from the start of the explosions.
    /// </summary>
    private const float ExplosionsOutliveFade = 2.5f;

    public static void Win(Level level)
    {
        var end = Create();
        end.StartRoutine(end.win_cr(level));
    }

    public static void Lose()
    {
        PauseManager.Unpause();
        foreach (var component in World.FindAll<AbstractPausableComponent>())
            component.OnLevelEnd();

        // Whoever was changing would begin the next phase behind the death screen. A stage's enemies have their deaths to play.
        foreach (var entity in World.FindAll<AbstractLevelEntity>())
            if (entity is not AbstractPlatformingLevelEnemy)
                entity.animator?.StaysPut = true;
        LevelGameOverGUI.Current?.In();
    }

    private static LevelEnd Create()
    {
        var end = new LevelEnd();
        World.Add(new SceneObject(NAME) { end });
        return end;
    }

    private IEnumerator<Wait> win_cr(Level level)
    {
        // Paired with LetGo on the same object after the knockout. An exit added between the two
        // would leave the hold in place.
        PauseManager.Hold(this);
        var knockout = LevelKOAnimation.Create(level.isMausoleum);
        if (level.isMausoleum)
            AudioManager.Play("level_announcer_victory");
        else
        {
            AudioManager.Play("level_announcer_knockout_bell");
            AudioManager.Play("level_announcer_knockout");
            // Not waited for, so the sting's delay runs beside the knockout and does not lengthen
            // the sequence.
            StartRoutine(sting_cr());
        }
        yield return StartRoutine(knockout.anim_cr());
        PauseManager.LetGo(this);
        level.OnStartExplosions();
        BrimbleTime.SetAll(1);
        if (!level.isMausoleum)
            LevelPlayerController.TellAllOfWin();
        level.TellBossDeath();

        yield return Wait.Seconds(level.TimeForBossDeath + ProjectilesOutliveBoss);
        foreach (var projectile in World.FindAll<AbstractProjectile>())
            projectile.OnLevelEnd();
        // Set ahead of both branches, because ReloadLevel is given no transition as an argument.
        SceneLoader.properties.transitionStart = SceneLoader.Transition.Fade;
        SceneLoader.properties.transitionStartTime = WIN_FADE_TIME;
        // An inner palace room reloads the level instead of showing the win screen. A mausoleum
        // takes neither branch, so no scene is loaded here.
        if (level.GoesToWinScreen)
            SceneLoader.LoadScene(Scenes.scene_win, SceneLoader.Transition.Fade, SceneLoader.Transition.Fade, SceneLoader.Icon.None);
        else if (!level.isMausoleum)
            SceneLoader.ReloadLevel();
        level.OnFalloffExplosions();
        yield return Wait.Seconds(ExplosionsOutliveFade);
        level.OnEndExplosions();
    }

    private IEnumerator<Wait> sting_cr()
    {
        yield return BrimbleTime.WaitForSeconds(this, StingDelay);
        AudioManager.Play("level_boss_defeat_sting");
    }
}
