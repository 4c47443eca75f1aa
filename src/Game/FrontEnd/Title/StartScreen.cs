/*
 * Leads from the dark to the title and on to the slot selection. loop_cr lifts the fader, plays
 * the sign, then calls BeginShow and InvitePlayer; a press before that goes to Skip, which reaches
 * the same end at once. After InvitePlayer, a joining player sets shouldLoadSlotSelect, and
 * EachFrame loads the next scene. On either path BeginShow and InvitePlayer must each run once.
 */
namespace Game;

/// <summary>The lights go up, the maker's sign is shown, and then the name of the game waits for whoever presses a button.</summary>
public sealed class StartScreen : AbstractSceneComponent
{
    private const float DarkTime = 1;
    private const float LightsTime = 1;
    private const float SplashFadeTime = 0.4f;

    public SpriteRenderer fader = null!;
    public Animator ferrowSplash = null!;

    /// <summary>They enter with the music, and cheer when somebody comes.</summary>
    public Animator[] cast = [];

    /// <summary>It leaves the sign and finds them.</summary>
    public SceneObject limelight = null!;

    private BrimbleInput.AnyPlayerInput input = null!;
    private bool shouldLoadSlotSelect;

    public enum State { Animating, Ferrow_Splash, Title }

    public State state { get; private set; }

    protected override void WhenCreated()
    {
        Brimble.Init();
        BrimbleTime.Reset();
        PauseManager.Reset();
        PlayerData.inGame = false;
        PlayerManager.ResetPlayers();
        input = new();
    }

    protected override void WhenStarted()
    {
        AudioNoiseHandler.Instance?.OpticalSound();
        StartScreenAudio.Create();
        SettingsData.ApplySettingsOnStartup();
        FrameDelayedCallback(StartFrontendSnapshot, 1);
        StartRoutine(loop_cr());
    }

    protected override void EachFrame()
    {
        // Whoever has seen the sign before need not see it again. Nobody has sat down yet, so a gamepad is nobody's.
        if (state == State.Animating && (input.GetAnyButtonDown() || BrimbleInput.CheckForUnconnectedControllerPress() is not null))
            Skip();
        // The wish is kept while another scene is loading, so a player who joins just then is not
        // forgotten.
        if (!shouldLoadSlotSelect || SceneLoader.CurrentlyLoading)
            return;
        AudioManager.Play("ui_playerconfirm");
        AudioManager.Play("level_select");
        SceneLoader.LoadScene(Scenes.scene_slot_select, SceneLoader.Transition.Iris, SceneLoader.Transition.Fade, SceneLoader.Icon.None);
        // Otherwise the next frame could ask for the scene again.
        Enabled = false;
    }

    /// <summary>
    /// This does no harm if the screen goes before InvitePlayer has subscribed.
    /// </summary>
    protected override void WhenDestroyed() => PlayerManager.OnPlayerJoinedEvent -= onPlayerJoined;

    private static void StartFrontendSnapshot() => AudioManager.HandleSnapshot(nameof(AudioManager.Snapshots.FrontEnd), 0.15f);

    private IEnumerator<Wait> loop_cr()
    {
        yield return Wait.Seconds(DarkTime);
        AudioManager.Play("ferrow_logo_sting");
        // LightsTime is as long as FerrowLogo.StingLead, so the sting has its run-up before "Logo"
        // starts; change them together.
        yield return StartRoutine(tweenRenderer_cr(LightsTime, fader));
        ferrowSplash.Play("Logo");
        yield return ferrowSplash.WaitForAnimationToEnd(this, "Logo");
        BeginShow();
        yield return StartRoutine(tweenRenderer_cr(SplashFadeTime, [.. ferrowSplash.GetAllInChildren<Renderer>()]));
        InvitePlayer();
    }

    private static IEnumerator<Wait> tweenRenderer_cr(float time, params Renderer[] renderers)
    {
        yield return Wait.Frame;
        for (var t = 0f; t < time; t += Clock.Delta)
        {
            SetAlpha(1 - t / time);
            yield return Wait.Frame;
        }
        // The loop ends before it reaches zero: with 0.4 seconds and frames of 0.1, its last alpha
        // is about 0.25.
        SetAlpha(0);
        yield return Wait.Frame;

        void SetAlpha(float alpha)
        {
            foreach (var renderer in renderers)
                renderer.Color = renderer.Color with { A = alpha };
        }
    }

    private void Skip()
    {
        // If loop_cr ran on, it would call InvitePlayer a second time and onPlayerJoined would be
        // subscribed twice.
        StopAllRoutines();
        AudioManager.Stop("ferrow_logo_sting");
        fader.Enabled = ferrowSplash.SceneObject.Active = false;
        // It has begun when the sign starts to fade.
        if (!limelight.Active)
            BeginShow();
        InvitePlayer();
    }

    private void BeginShow()
    {
        AudioManager.SnapshotReset(nameof(Scenes.scene_title), 0.3f);
        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: true);
        SettingsData.Data.hasBootedUpGame = true;
        // This also marks that the show has begun: Skip reads it so as not to start the music and
        // the cast again. It must therefore be inactive at first.
        limelight.Active = true;
        Tell("Enter");
    }

    private void InvitePlayer()
    {
        // Leaving Animating also bars the way to Skip.
        state = State.Title;
        // Subscribed before joining is allowed, so that the first player to come is not missed.
        PlayerManager.OnPlayerJoinedEvent += onPlayerJoined;
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerOne, canJoin: true, promptBeforeJoin: false);
    }

    private void onPlayerJoined(PlayerId player)
    {
        shouldLoadSlotSelect = true;
        Tell("Cheer");
    }

    private void Tell(string trigger) => Array.ForEach(cast, actor => actor.SetTrigger(trigger));
}
