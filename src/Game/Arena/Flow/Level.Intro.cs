/*
 * Runs the opening as a coroutine, one for each level type, chosen in WhenStarted. Each waits for
 * the scene transition, raises the intro events through EndTransitionIn and finishes in
 * StartFight, which starts the living players and then the level. The battle and platforming
 * versions give OnReadyAnimComplete to an animation and can poll readyComplete, so that the fight
 * waits for the animation's callback.
 */
namespace Game;

/// <summary>From the opening of the curtain to the first blow.</summary>
public partial class Level
{
    private const float IRIS_NO_INTRO_DELAY = 0.4f;

    /// <summary>
    /// Nothing here sets it back to false, so it serves one opening for each level object.
    /// </summary>
    private bool readyComplete;

    protected virtual IEnumerator<Wait> startBattle_cr()
    {
        var introAnimation = LevelIntroAnimation.Create(OnReadyAnimComplete);
        yield return Wait.Seconds(SceneLoader.EndTransitionDelay + IRIS_NO_INTRO_DELAY);
        if (!IsVizePalaceMain)
        {
            AudioManager.Play(Sfx.Level_Announcer_Ready);
            AudioManager.Play("level_bell_intro");
            introAnimation.Announce();
        }
        yield return Wait.Seconds(0.25f);
        yield return StartRoutine(playersIntro_cr());
        EndTransitionIn();
        yield return Wait.Seconds(LevelIntroTime);
        // The palace's main level never plays the intro animation, so it must not wait for the
        // callback either; a fixed pause replaces both.
        if (IsVizePalaceMain)
            yield return BrimbleTime.WaitForSeconds(this, 1.5f);
        else
        {
            introAnimation.Play();
            while (!readyComplete)
                yield return Wait.Frame;
            AudioManager.Play(Sfx.Level_Announcer_Begin);
        }
        StartFight();
    }

    /// <summary>Tutorials and houses: nobody announces anything.</summary>
    protected virtual IEnumerator<Wait> startNonBattle_cr()
    {
        // This leaves 0.4 - 0.25 = 0.15 s beyond the transition's delay. Planes then add 0.5 s and
        // the players' intro before the events, and 1.25 s after them.
        yield return Wait.Seconds(SceneLoader.EndTransitionDelay + IRIS_NO_INTRO_DELAY - 0.25f);
        if (playerMode == PlayerMode.Plane)
        {
            yield return Wait.Seconds(0.5f);
            yield return StartRoutine(playersIntro_cr());
        }
        EndTransitionIn();
        if (playerMode == PlayerMode.Plane)
            yield return Wait.Seconds(1.25f);
        StartFight();
    }

    protected virtual IEnumerator<Wait> startPlatforming_cr()
    {
        var introAnimation = PlatformingLevelIntroAnimation.Create(OnReadyAnimComplete);
        yield return Wait.Seconds(SceneLoader.EndTransitionDelay + IRIS_NO_INTRO_DELAY);
        EndTransitionIn();
        introAnimation.Play();
        AudioManager.Play("level_announcer_begin");
        // Only the callback ends this loop; an animation that never calls it would keep the fight
        // from starting.
        while (!readyComplete)
            yield return Wait.Frame;
        StartFight();
    }

    private IEnumerator<Wait> playersIntro_cr()
    {
        players[0]?.PlayIntro();
        if (players[1] is { } second)
        {
            yield return BrimbleTime.WaitForSeconds(this, 0.7f);
            // Tested again because the second player may have gone during the 0.7 s wait, while
            // the local variable still refers to him.
            if (second.IsAlive)
                second.PlayIntro();
        }
        yield return Wait.Seconds(0.25f);
    }

    private void OnReadyAnimComplete() => readyComplete = true;

    private void EndTransitionIn()
    {
        OnTransitionInComplete();
        OnTransitionInCompleteEvent?.Invoke();
        OnIntroEvent?.Invoke();
        // Dropped after its one call, which releases the subscribers.
        OnIntroEvent = null;
    }

    private void StartFight()
    {
        // The second slot is null when one plays, and the IsAlive test is the only guard before
        // LevelStart.
        foreach (var player in players)
            if (player.IsAlive)
                player.LevelStart();
        Started = true;
        _OnLevelStart();
    }
}
