/*
 * Runs the end of a lost fight, from the falling title to the choice of where to go. In wakes the
 * hidden object and starts in_cr, which fades the title out, sets mixer and music sagging, fills
 * the timeline and brings the card. The state field keeps the order: EachFrame reads no button
 * until in_cr sets Ready, and Accept sets Exiting before Select leaves the scene. TimelineObjects
 * is no component, so its icon routines run on the GUI that is passed to Setup.
 */
namespace Game;

/// <summary>
/// Shown to those who lost: the curtain falls, and then a page torn from the review tells what the boss said and how far they got.
/// The menu on it works before the page has come to rest.
/// </summary>
public sealed partial class LevelGameOverGUI : AbstractSceneComponent
{
    // Long enough to read, and to let go of what was held down when the last heart went
    private const float FadeTime = 0.05f, TitleTime = 1, TitleFadeTime = 0.25f, Silence = 0.3f;
    private const float CardTime = 0.3f, CardTiltBefore = 30, CardTilt = 4;

    // Mixer and music sag slowly, and are back before the next fight.
    private const float SnapshotTime = 4, PitchTime = 6, LowPitch = 0.7f, RecoveryTime = 2;

    public CanvasGroup title = null!;
    public CanvasGroup cardCanvasGroup = null!;
    public CanvasGroup helpCanvasGroup = null!;
    public SpriteRenderer bossPortraitImage = null!;
    public LocalizationHelper bossQuoteLocalization = null!;
    public Text[] menuItems = [];
    public MenuPointer pointer = null!;
    public TimelineObjects timeline = null!;

    private State state;
    private BrimbleInput.AnyPlayerInput input = null!;
    private CanvasGroup canvasGroup = null!;
    private int selection;

    private enum State
    {
        Init,
        Ready,
        Exiting,
    }

    public static LevelGameOverGUI? Current { get => field.IsAlive ? field : null; private set; }

    /// <summary>
    /// Needs a current level, as the portrait is read without a null test. An absent or empty quote
    /// leaves the text as it was.
    /// </summary>
    public void In()
    {
        SceneObject.Active = true;
        bossPortraitImage.Sprite = Level.Current!.BossPortrait;
        if (Level.Current.BossQuote is { Length: > 0 } quote)
            bossQuoteLocalization.ApplyTranslation(Localization.Find(quote));
        LevelPauseGUI.NameRestart(menuItems[0]);
        StartRoutine(in_cr());
    }

    protected override void WhenCreated()
    {
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        Current = this;
        canvasGroup = Get<CanvasGroup>()!;
        input = new();
        cardCanvasGroup.Alpha = helpCanvasGroup.Alpha = 0;
        SceneObject.Active = false;
    }

    protected override void EachFrame()
    {
        if (state != State.Ready)
            return;
        if (input.GetButtonDown(BrimbleButton.Accept))
        {
            // Set before Select, so that a second press while the next scene loads can't choose
            // again.
            state = State.Exiting;
            Select();
            return;
        }
        // Down is read before up. With both pressed in one frame on the middle item, the selection
        // goes from 1 to 2 and back to 1.
        Move(BrimbleButton.MenuDown, 1);
        Move(BrimbleButton.MenuUp, -1);
    }

    private static void Retry()
    {
        if (Level.IsVizePalace || Level.IsVizePalaceMain)
            VizePalaceMainLevelGameInfo.CleanUpRetry();
        SceneLoader.ReloadLevel();
    }

    private static void QuitGame()
    {
        PlayerManager.ResetPlayers();
        SceneLoader.LoadScene(Scenes.scene_title, SceneLoader.Transition.Fade, SceneLoader.Transition.Iris);
    }

    private IEnumerator<Wait> in_cr()
    {
        AudioManager.Play("level_menu_card_up");
        yield return TweenValue(0, 1, FadeTime, EaseUtils.EaseType.linear, alpha => canvasGroup.Alpha = alpha);
        yield return Wait.Seconds(TitleTime);
        foreach (var bubble in World.FindAll<PlayerDeathEffect>())
            bubble.GameOverUnpause();
        foreach (var wreck in World.FindAll<PlanePlayerDeathPart>())
            wreck.GameOverUnpause();
        yield return TweenValue(1, 0, TitleFadeTime, EaseUtils.EaseType.linear, alpha => title.Alpha = alpha);
        yield return Wait.Seconds(Silence);

        AudioManager.Play("player_die_vinylscratch");
        AudioManager.HandleSnapshot(nameof(AudioManager.Snapshots.Death), SnapshotTime);
        AudioManager.ChangeBGMPitch(LowPitch, PitchTime);
        BrimbleLevelCamera.Current?.StartBlur();
        timeline.Setup(this, Level.Current?.timeline);
        pointer.PointAt(menuItems, selection, atOnce: true);
        // Not waited for, so Ready follows in the same frame. Up to here the waits add up to 0.05
        // + 1 + 0.25 + 0.3 = 1.6 seconds in which no press counts.
        TweenValue(0, 1, CardTime, EaseUtils.EaseType.easeOutCubic, SetCardValue);
        state = State.Ready;
    }

    /// <summary>The page straightens while it comes.</summary>
    private void SetCardValue(float value)
    {
        cardCanvasGroup.Alpha = helpCanvasGroup.Alpha = value;
        cardCanvasGroup.Transform.SetLocalEulerAngles(z: float.Lerp(CardTiltBefore, CardTilt, value));
    }

    private void Move(BrimbleButton button, int step)
    {
        // Clamped, not wrapped: on the last of three items a step down gives 2 again, and the
        // press is ignored.
        var next = Math.Clamp(selection + step, 0, menuItems.Length - 1);
        if (next == selection || !input.GetButtonDown(button))
            return;
        selection = next;
        pointer.PointAt(menuItems, selection);
    }

    private void Select()
    {
        pointer.Tap();
        AudioManager.Play("level_menu_card_down");
        // Starts the way back for the mixer and the pitch that in_cr lowered; without it the
        // sagging would go on into the next scene.
        AudioManager.SnapshotReset(SceneLoader.SceneName, RecoveryTime);
        AudioManager.ChangeBGMPitch(1, RecoveryTime);
        if (selection == 0)
            Retry();
        else if (selection == 1)
            SceneLoader.LoadLastMap();
        else
            QuitGame();
    }

    /// <summary>The tape on the page: a flag for each phase of the boss, and a head where each player fell.</summary>
    public sealed class TimelineObjects
    {
        private const float IconTime = 2, IconFadeSpeed = 4;
        private const int Hops = 5;
        private const float HopHeight = 14;
        private const float HeadWidth = 54;
        private const float NothingLeft = 0.01f;

        public SceneObject line = null!;
        public Renderer brimble = null!;
        public Renderer tolvar = null!;
        public Vector2 start;
        public Vector2 end;

        /// <summary>
        /// Without a fight the comparison with null is false, so no flags are set, and the heads
        /// end at the start of the tape.
        /// </summary>
        public void Setup(LevelGameOverGUI gui, Level.Timeline? fight)
        {
            for (var i = 0; i < fight?.events.Count; i++)
            {
                // The end of the fight is marked by the goal itself.
                if (fight.events[i].percentage < NothingLeft)
                    continue;
                var flag = line.Copy();
                flag.Name = $"Line {i}";
                flag.Transform.SetParent(brimble.Transform.Parent, Keep.Local);
                flag.Transform.SetAsFirstSibling();
                // Event percentages count what is left of the fight, so the lerp runs from the
                // end: 0.25 lands at 310 - 0.25 * 620 = 155. The heads count progress and run the
                // other way.
                flag.Transform.LocalPosition = new(Vector2.Lerp(end, start, fight.events[i].percentage), 0);
            }
            var (first, second) = (PlaceOf(fight?.brimble / fight?.health), PlaceOf(fight?.tolvar / fight?.health));
            tolvar.SceneObject.Active = PlayerManager.Multiplayer;
            if (PlayerManager.Multiplayer)
            {
                // On a tie Brimble counts as behind and Tolvar as ahead.
                if (first.X > second.X)
                    KeepApart(ref second.X, ref first.X);
                else
                    KeepApart(ref first.X, ref second.X);
                gui.StartRoutine(timelineIcon_cr(tolvar, second));
            }
            gui.StartRoutine(timelineIcon_cr(brimble, first));
        }

        /// <summary>Who fell together stand side by side, on the tape.</summary>
        private void KeepApart(ref float behind, ref float ahead)
        {
            // The one ahead is moved first, which leaves room on the tape for the other. Both at
            // -310 become -310 and -256; both at 310 become 256 and 310.
            ahead = MathF.Max(ahead, start.X + HeadWidth);
            behind = MathF.Min(behind, ahead - HeadWidth);
        }

        /// <summary>
        /// No progress counts as 0, and a share above 1 stops at the end of the tape.
        /// </summary>
        private Vector2 PlaceOf(float? progress) => Vector2.Lerp(start, end, Math.Clamp(progress ?? 0, 0, 1));

        /// <summary>It hops along the tape to where it ended.</summary>
        private IEnumerator<Wait> timelineIcon_cr(Renderer icon, Vector2 goal)
        {
            for (var t = 0f; t < IconTime; t += Clock.Delta)
            {
                var share = EaseUtils.EaseOutSine(0, 1, t / IconTime);
                // The absolute sine touches zero at each fifth of the way, giving five hops with a
                // peak of 14, the first at share 0.1. As share is eased, the later hops take
                // longer.
                var hop = HopHeight * MathF.Abs(MathF.Sin(share * Hops * MathF.PI));
                icon.Transform.LocalPosition = new(Vector2.Lerp(start, goal, share) + new Vector2(0, hop), 0);
                icon.Color = Color.White with { A = MathF.Min(1, t * IconFadeSpeed) };
                yield return Wait.Frame;
            }
            // The loop ends before share reaches 1, so the exact goal is set here.
            icon.Transform.LocalPosition = new(goal, 0);
        }
    }
}
