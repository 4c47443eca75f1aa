/*
 * Leads from the first sum of a won fight to the way out. WhenCreated shows the right winners,
 * hands the score to the tickers and the grade display through SetUp, and starts two routines side
 * by side. main_cr lets one ticker after another count and waits for its FinishedCounting, then
 * shows the grade and the prompt, and leaves. Meanwhile rotate_bg_cr turns the sun, faster once
 * the grade display reports a Celebration.
 */
namespace Game;

/// <summary>After a won fight: the sums line by line, then the grade, and back to the map.</summary>
public sealed class WinScreen : AbstractSceneComponent
{
    public const float GoldOutline = 2.2f;

    // Turns of the sun behind it all, in drawings of a film
    private const float BOB_FRAME_TIME = 1 / 24f;
    private const float BG_NORMAL_SPEED = 50;
    private const float BG_FAST_SPEED = 150;

    private const int MostHits = 3, AllCoins = 5;

    public static readonly Color Gold = ColorUtils.HexToColor("FCC93D"), GoldRim = Color.Hex("#7a4514");

    public float introDelay = 10;
    public float talliesDelay = 0.5f;
    public float gradeDelay = 0.7f;
    public float advanceDelay = 10;

    public WinScreenTicker timeTicker = null!;
    public WinScreenTicker hitsTicker = null!;
    public WinScreenTicker parriesTicker = null!;
    public WinScreenTicker superMeterTicker = null!;
    public WinScreenTicker difficultyTicker = null!;
    public LocalizationHelper spiritStockLabelLocalizationHelper = null!;
    public WinScreenGradeDisplay gradeDisplay = null!;
    public SceneObject continuePrompt = null!;
    public SceneObject tryRegular = null!;
    public Transform Background = null!;
    public SceneObject OnePlayerBrimble = null!;
    public SceneObject TwoPlayerBrimbleTolvar = null!;
    public Animator title = null!;

    private BrimbleInput.AnyPlayerInput input = null!;

    protected override void WhenCreated()
    {
        Brimble.Init();
        OnePlayerBrimble.Active = !PlayerManager.Multiplayer;
        TwoPlayerBrimbleTolvar.Active = PlayerManager.Multiplayer;
        title.SetBool("pickedA", Rand.Bool());
        continuePrompt.Active = false;
        input = new();
        // Started by itself, the scene has no fight behind it.
        SetUp(Level.ScoringData ?? new());
        // Started after SetUp, so that no ticker is told to count before it has its target.
        StartRoutine(main_cr());
        StartRoutine(rotate_bg_cr());
    }

    private static bool ShouldTryRegular(LevelScoringData score) =>
        score.difficulty == Level.Mode.Easy && Level.PreviousDifficulty == Level.Mode.Easy && Level.PreviousLevelType == Level.Type.Battle
        && !Level.IsVizePalace && !Level.IsVizePalaceMain && Level.PreviousLevel != Levels.Devil;

    private void SetUp(LevelScoringData score)
    {
        var scoring = Brimble.Current!.ScoringProperties;
        var (parries, cards) = ((int)scoring.parriesForHighestGrade, (int)scoring.superMeterUsageForHighestGrade);
        tryRegular.Active = ShouldTryRegular(score);
        Set(timeTicker, (int)score.time, (int)score.goalTime);
        // Counts the hits avoided, not those taken: one hit gives 2/3, and three or more give 0/3.
        Set(hitsTicker, Math.Max(0, MostHits - score.numTimesHit), MostHits);
        // Capped because the ticker turns gold only when value and maximum are equal: if 3 are
        // wanted, 5 parries read 3/3.
        Set(parriesTicker, Math.Min(score.numParries, parries), parries);
        if (score.useCoinsInsteadOfSuperMeter)
        {
            Set(superMeterTicker, score.coinsCollected, AllCoins);
            spiritStockLabelLocalizationHelper.ApplyTranslation(Localization.Find("ResultsMenuCoins"));
        }
        else
            Set(superMeterTicker, Math.Min(score.superMeterUsed, cards), cards);
        // No maximum is set, since stars_cr works from the difficulty's number alone.
        difficultyTicker.TargetValue = (int)score.difficulty;
        (gradeDisplay.Grade, gradeDisplay.Difficulty) = (Level.Grade, score.difficulty);
    }

    private static void Set(WinScreenTicker ticker, int value, int best) => (ticker.TargetValue, ticker.MaxValue) = (value, best);

    private IEnumerator<Wait> main_cr()
    {
        yield return Wait.Seconds(introDelay);
        // Each ticker's own routine is idle until StartCounting, so the order of this array alone
        // decides which line counts when.
        foreach (var ticker in new[] { timeTicker, hitsTicker, parriesTicker, superMeterTicker, difficultyTicker })
        {
            ticker.StartCounting();
            while (!ticker.FinishedCounting)
                yield return Wait.Frame;
            // A line that ends at 0 is followed by the next one without a pause.
            if (ticker.TargetValue != 0)
                yield return Wait.Seconds(talliesDelay);
        }
        InterruptingPrompt.SetCanInterrupt(true);
        yield return StartRoutine(pause_cr(gradeDelay));
        gradeDisplay.Show();
        while (!gradeDisplay.FinishedGrading)
            yield return Wait.Frame;
        continuePrompt.Active = true;
        // If nobody presses anything, the scene moves on by itself once this time is up.
        yield return StartRoutine(pause_cr(advanceDelay));
        // A load still under way has to end before Leave asks for another.
        while (SceneLoader.CurrentlyLoading)
            yield return Wait.Frame;
        Leave();
    }

    /// <summary>Any button ends it. While a controller is missing, it lasts.</summary>
    private IEnumerator<Wait> pause_cr(float seconds)
    {
        var t = 0f;
        do
        {
            // A frame passes before the buttons are read, so a press already used in this frame to
            // skip a tally or the grades does not end the pause as well.
            yield return Wait.Frame;
            // Only the time stands still during an interruption; a button press ends the loop even
            // then.
            if (!InterruptingPrompt.IsInterrupting())
                t += Clock.Delta;
        }
        while (t < seconds && !input.GetAnyButtonDown());
    }

    private static void Leave()
    {
        if (Level.PreviousLevel == Levels.Devil)
            Cutscene.Load(
                Scenes.scene_title, Scenes.scene_cutscene_outro,
                SceneLoader.Transition.Iris, SceneLoader.Transition.Fade, SceneLoader.Icon.Hourglass);
        else
            SceneLoader.LoadLastMap();
    }

    private IEnumerator<Wait> rotate_bg_cr()
    {
        var (speed, due, rush) = (BG_NORMAL_SPEED, 0f, 0f);
        while (true)
        {
            // The sun moves only when more than 1/24 s has gathered, so it turns in steps and not
            // in every frame. What is left in due carries over.
            for (due += BrimbleTime.Delta; due > BOB_FRAME_TIME; due -= BOB_FRAME_TIME)
            {
                Background.AddEulerAngles(z: speed * BrimbleTime.Delta);
                yield return Wait.Frame;
            }
            if (gradeDisplay.Celebration && speed < BG_FAST_SPEED)
            {
                // Full speed comes at a rush of half a second: at 0.25 the factor is 0.5 and the
                // speed 100. At 150 the condition fails and the speed stays.
                rush += BrimbleTime.Delta;
                speed = float.Lerp(BG_NORMAL_SPEED, BG_FAST_SPEED, Math.Min(1, 2 * rush));
            }
            yield return Wait.Frame;
        }
    }
}
