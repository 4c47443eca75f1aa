/*
 * Runs the fight with the Devil and the passage from his stage to the cellar. Each change of state
 * stops the attack loop; the first one also starts the descent, and the mask is then told which
 * phase to play. During the descent two routines work side by side: phase_1_end_trans moves the
 * scenery and wakes the mask, while tumble_cr carries the players and then hands over to ZoomOut.
 * Their timing rests on the shared constants, so a change to one shifts the other.
 */
using Pattern = Game.LevelProperties.Devil.Pattern;
using States = Game.LevelProperties.Devil.States;

namespace Game;

/// <summary>
/// The last fight. On his own stage the Devil plays every part himself: ram, spider, dragon, and conjurer with a toasting fork. Beaten
/// there, he burns the house down and opens the trap, and below it he is one huge mask. On Easy the stage is all.
/// </summary>
public sealed class DevilLevel() : BossLevel<LevelProperties.Devil>(Levels.Devil, LevelProperties.Devil.GetMode)
{
    public const float CellarZoom = 0.811f;

    // The way down
    private const float SlideTime = 3.3f, TumbleFrom = 0.75f, EndCameraTime = 2, Phase2FadeInTime = 2;

    public DevilLevelSittingDevil sittingDevil = null!;
    public DevilLevelGiantHead giantHead = null!;
    public DevilLevelHole hole = null!;
    public DevilLevelEffectSpawner[] smokeSpawners = [];
    public ParallaxLayer[] parallax = [];
    public SceneObject groundHandler = null!, pit = null!, phase2Background = null!, phase3Platforms = null!;

    /// <summary>Stage, shaft and mask, one above the other. They go up so that the players seem to go down.</summary>
    public Transform phase1Scroll = null!;
    public Renderer[] phase1Foreground = [];
    public Vector2 Phase2P1spawn, Phase2P2spawn;

    /// <summary>
    /// Set at the first change of state and never cleared, so the descent runs once.
    /// </summary>
    private bool hasLeftStage;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, DevilScene.Art + "portrait.svg", "DevilQuoteMain"),
        new(States.GiantHead, DevilScene.Art + "portrait-mask.svg", "DevilQuotePhaseTwo"),
        new(States.Hands, DevilScene.Art + "portrait-cracked.svg", "DevilQuotePhaseThree"),
    ];

    /// <summary>
    /// Filtered afresh at each use, so a player who is gone by then is left out.
    /// </summary>
    private IEnumerable<LevelPlayerController> Heroes => players.OfType<LevelPlayerController>().Where(static hero => hero.IsAlive);

    protected override void OnLevelStart()
    {
        // A change of state may come before the start signal; the stage attacks must not begin
        // then, since the descent is already under way.
        if (hasLeftStage)
            return;
        StartAttacks(properties, Attack);
        sittingDevil.StartDemons();
    }

    // The way down is never broken off, whatever phase a blow brings on meanwhile: the mask waits for its own entrance.
    protected override void OnStateChanged()
    {
        var phase = properties.CurrentState.stateName;
        Log.Info($"State Changed: {phase}");
        StopAttacks();
        // Any phase can be the first to get here. If a heavy blow leads straight to Hands, the
        // descent starts and StartHands is called as well, but the mask holds that back until its
        // intro is over.
        if (!hasLeftStage)
        {
            hasLeftStage = true;
            sittingDevil.StartTransform();
            StartRoutine(phase_1_end_trans());
        }

        // Only this phase takes its attacks from the pattern list. In the later ones the loop
        // stays stopped and the mask's own routines do the work.
        if (phase == States.GiantHead)
            StartAttacks(properties, Attack);
        else if (phase == States.Hands)
            giantHead.StartHands();
        else
            giantHead.StartTears();
    }

    /// <summary>
    /// Each attack is paired with the idle test of the figure that performs it. A pattern without
    /// an entry here yields null.
    /// </summary>
    private Routine? Attack(Pattern pattern) => pattern switch
    {
        Pattern.Clap => WhenIdle(DevilIsIdle, sittingDevil.StartClap),
        Pattern.Head => WhenIdle(DevilIsIdle, sittingDevil.StartHead),
        Pattern.Pitchfork => WhenIdle(DevilIsIdle, sittingDevil.StartPitchfork),
        Pattern.BombEye => WhenIdle(HeadIsIdle, giantHead.StartBombEye),
        Pattern.SkullEye => WhenIdle(HeadIsIdle, giantHead.StartSkullEye),
        _ => null,
    };

    private bool DevilIsIdle() => sittingDevil.state == DevilLevelSittingDevil.State.Idle;

    private bool HeadIsIdle() => giantHead.state == DevilLevelGiantHead.State.Idle;

    private IEnumerator<Wait> phase_1_end_trans()
    {
        foreach (var pot in smokeSpawners)
            pot.KillSmoke();
        yield return WaitUntil(() => hole.PHASE_1_COMPLETE);

        var view = BrimbleLevelCamera.Current!;
        // Keeps the camera's depth and puts x and y at zero, so every slide below changes the
        // height alone.
        var cameraStart = Vector3.Zero with { Z = view.transform.Position.Z };
        groundHandler.Active = false;
        foreach (var layer in parallax)
            layer.SwitchedOn = false;
        sittingDevil.RemoveFire();
        AudioManager.Play("devil_trap_fall");
        yield return StartRoutine(view.slide_camera_cr(cameraStart with { Y = 50 }, 1));

        // Kept in a variable because tumble_cr cuts it short: 0.75 seconds of waiting and 1.25 of
        // falling make 2, so the slide of 3.3 seconds never gets to 600.
        var rise = StartRoutine(view.slide_camera_cr(cameraStart with { Y = 600 }, SlideTime));
        StartRoutine(tumble_cr(rise, cameraStart));
        FadeTo(0, 0.5f, phase1Foreground);
        // Runs its full 3.3 seconds, though the camera is on its way back after 2. The mask wakes
        // only when the scenery has come to rest.
        yield return TweenValue(
            phase1Scroll.Position.Y, 0, SlideTime, EaseUtils.EaseType.easeInOutSine, y => phase1Scroll.SetPosition(y: y));

        // The scroll is switched off at the end of this routine, and the mask would vanish with it
        // if it were still its child.
        giantHead.transform.SetParent(null);
        giantHead.StartIntroTransform();
        // The search must include inactive objects, as the background is still off. It is made
        // transparent before it is switched on, or it would show at full strength ahead of its
        // fade.
        var cellar = phase2Background.GetInChildren<SpriteRenderer>(inactiveToo: true)!;
        cellar.SetOpacity(0);
        phase2Background.Active = true;
        FadeTo(1, Phase2FadeInTime, cellar);
        AudioManager.FadeBGMVolume(0, 0.5f, fadeOut: true);
        AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: false);
        AudioManager.Play("transition_sting");
        yield return WaitFor(EndCameraTime);

        sittingDevil.SceneObject.Destroy();
        phase1Scroll.SceneObject.Active = false;
    }

    /// <summary>In the shaft the view catches up with those who fall, and loses them again before they land.</summary>
    private IEnumerator<Wait> tumble_cr(Routine rise, Vector3 cameraStart)
    {
        yield return WaitFor(TumbleFrom);
        for (var t = 0f; t < EndCameraTime - TumbleFrom; t += BrimbleTime.Delta)
        {
            // The root of the sine gives a quick rise, a long stay and a quick drop: 560 below the
            // camera at the start, 110 below after 0.625 seconds, and back towards 560 at 1.25.
            // The loop ends before the sine could turn negative.
            var behind = float.Lerp(-560, -110, MathF.Sqrt(MathF.Sin(MathF.PI * t / (EndCameraTime - TumbleFrom))));
            // While time stands still nobody is moved.
            foreach (var hero in Heroes.Where(static hero => !hero.IsDead && BrimbleTime.Delta > 0))
                hero.transform.SetPosition(y: BrimbleLevelCamera.Current!.transform.Position.Y + behind);
            yield return Wait.Frame;
        }

        // ZoomOut starts a slide of its own, and two at once would pull the camera both ways.
        rise.Stop();
        ZoomOut(cameraStart, EndCameraTime);
    }

    private void ZoomOut(Vector3 cameraStart, float endCameraTime)
    {
        var view = BrimbleLevelCamera.Current!;
        AudioManager.FadeBGMVolume(0, 1, fadeOut: true);
        SetBounds(left: 932, right: 932, top: 460, bottom: 306);
        StartRoutine(view.change_zoom_cr(CellarZoom, 10));
        StartRoutine(view.slide_camera_cr(cameraStart, endCameraTime));
        phase3Platforms.Active = true;
        // The dead are moved too, so that they are not left behind in the shaft; only the living
        // get the intro below.
        foreach (var hero in Heroes)
        {
            hero.transform.SetScale(x: 1);
            hero.transform.Position2D = hero.id == PlayerId.PlayerOne ? Phase2P1spawn : Phase2P2spawn;
        }

        // The spread makes a fixed list, so those whose input is taken away are the same ones
        // considered for getting it back.
        StartRoutine(disable_input_cr([.. Heroes.Where(static hero => !hero.IsDead)]));
        pit.Active = true;
    }

    private IEnumerator<Wait> disable_input_cr(LevelPlayerController[] living)
    {
        foreach (var hero in living)
        {
            hero.PlayIntro();
            hero.DisableInput();
        }

        // Gives the animators time to enter the scared pose. Tested at once, the wait below could
        // end before the pose had begun.
        yield return WaitFor(0.1f);
        yield return WaitUntil(() => !living.Any(IsScared));
        // Somebody may have gone during the wait. IsScared likewise ignores the gone and the dead,
        // so they can't hold up the other player.
        foreach (var hero in living.Where(static hero => hero.IsAlive))
        {
            // Otherwise a button pressed during the pose would take effect the moment control
            // returns.
            hero.motor.ClearBufferedInput();
            hero.motor.EnableInput();
            hero.weaponManager.EnableInput();
        }

        static bool IsScared(LevelPlayerController hero) =>
            hero.IsAlive && !hero.IsDead && hero.animationController.animator!.IsIn("Intro_Scared");
    }
}
