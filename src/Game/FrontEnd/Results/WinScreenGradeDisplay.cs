/*
 * Plays the last act of the sheet once WinScreen calls Show. grade_tally_up_cr flicks through the
 * letters, Stamp puts down the earned grade and rouses the heroes, and celebrate_cr raises a
 * banner where one is due. Grade and Difficulty must be set before that; WinScreen polls
 * FinishedGrading to go on and Celebration to speed up the sun.
 */
using Grades = Game.LevelScoringData.Grade;

namespace Game;

/// <summary>Runs through the grades up to the one that was earned, stamps it, and makes much of a record.</summary>
public sealed class WinScreenGradeDisplay : AbstractSceneComponent
{
    private const float COUNTER_TIME = 0.02f;
    private const float BannerDelay = 0.16f;
    private const float LabelFadeTime = 0.29f;

    // The stamp
    private const float StampShake = 30, StampShakeTime = 0.45f;

    public Puppet text = null!;
    public Animator circle = null!;
    public Text topGradeValue = null!;
    public Animator recordBanner = null!;
    public Animator gollyBanner = null!;

    /// <summary>They cheer as loudly as the grade is good.</summary>
    public Animator[] heroes = [];

    /// <summary>What a banner covers or makes pointless.</summary>
    public CanvasGroup[] fading = [];

    /// <summary>
    /// Indexed by the number of a Grade value, so the order must match that enum. The bare letters
    /// are needed as well, since First turns "A-" into "A" and the tally looks that up in drawings.
    /// </summary>
    internal static readonly string[] grades = ["D-", "D", "D+", "C-", "C", "C+", "B-", "B", "B+", "A-", "A", "A+", "S", "P"];

    private readonly Dictionary<string, Drawing> drawings = grades.ToDictionary(static grade => grade, Cut);

    private BrimbleInput.AnyPlayerInput input = null!;

    public Grades Grade { get; set; }

    public Level.Mode Difficulty { get; set; }

    /// <summary>A banner is up.</summary>
    public bool Celebration { get; private set; }

    public bool FinishedGrading { get; private set; }

    /// <summary>
    /// The top is S on Hard and A+ otherwise, so an A+ on Hard can only be a record.
    /// </summary>
    private bool IsBest => Grade == (Difficulty == Level.Mode.Hard ? Grades.S : Grades.APlus);

    public static string NameOf(Grades grade) => grades[(int)grade];

    /// <summary>As it is written on the sheet.</summary>
    public static Drawing Draw(string grade) =>
        new PaperWord(grade, onCards: false, grade == grades[^1] ? "#fcc93d" : "#b9413f").Drawing;

    public void Show() => StartRoutine(grade_tally_up_cr());

    protected override void WhenCreated() => input = new();

    protected override void WhenStarted()
    {
        if (Level.PreviouslyWon)
            topGradeValue.Value = $" {NameOf(Level.PreviousGrade)}";
    }

    private static string First(string grade) => grade[..1];

    /// <summary>The letters are cut before anybody waits for them.</summary>
    private static Drawing Cut(string grade)
    {
        var drawing = Draw(grade);
        _ = new Puppet(drawing);
        return drawing;
    }

    private IEnumerator<Wait> grade_tally_up_cr()
    {
        // Shows letters without their signs: a C+, number 5, runs D, D, C, C, C, and only Stamp
        // adds the plus. Number 0 goes straight to the stamp.
        for (var counter = 1; counter <= (int)Grade; counter++)
        {
            AudioManager.Play("win_score_tick");
            text.Show(drawings[First(grades[counter])]);
            var skipped = false;
            for (var t = 0f; t < COUNTER_TIME; t += BrimbleTime.Delta)
            {
                yield return Wait.Frame;
                skipped |= input.GetButtonDown(BrimbleButton.Accept);
            }
            if (skipped)
                break;
        }
        Stamp();
        // The best grade gets its banner even if it was reached before, while a record needs a
        // first win or a better grade than the previous one.
        if (IsBest)
            yield return StartRoutine(celebrate_cr(gollyBanner, "Golly"));
        else if (!Level.PreviouslyWon || Level.PreviousGrade < Grade)
            yield return StartRoutine(celebrate_cr(recordBanner, "Record"));
        FinishedGrading = true;
    }

    private void Stamp()
    {
        text.Show(drawings[NameOf(Grade)]);
        text.Get<Animator>()!.SetTrigger("MakeBig");
        circle.SetTrigger("Circle");
        AudioManager.Play("win_grade_chalk");
        BrimbleLevelCamera.Current?.Shake(StampShake, StampShakeTime);
        // Joy is 1 up to C+, 2 from B- to B+, and 3 from A- on.
        Array.ForEach(heroes, hero => hero.SetInt("Joy", Grade switch { < Grades.BMinus => 1, < Grades.AMinus => 2, _ => 3 }));
    }

    private IEnumerator<Wait> celebrate_cr(Animator banner, string animation)
    {
        // Not waited for, so the labels are still fading when the banner is triggered after 0.16
        // s.
        TweenValue(1, 0, LabelFadeTime, EaseUtils.EaseType.linear, alpha => Array.ForEach(fading, group => group.Alpha = alpha));
        yield return BrimbleTime.WaitForSeconds(this, BannerDelay);
        banner.SetTrigger("OnBanner");
        AudioManager.Play("win_banner");
        Celebration = true;
        // The name must be that of the banner's middle state, which ResultsScene.Banner builds
        // from its part with a capital letter.
        yield return banner.WaitForAnimationToEnd(this, animation);
    }
}
