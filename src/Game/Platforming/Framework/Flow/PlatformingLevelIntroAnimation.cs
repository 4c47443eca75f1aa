/*
 * Shows a stage's opening banner and tells its creator when play may begin. Create makes it from
 * the level's template and keeps the callback; it waits hidden until Play starts the "Intro"
 * state. That state brings in the sign and the letters, calls StartLevel as they begin to run off,
 * and destroys the object at its end.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Opens a stage: a signpost is stuck in the boards, and the letters run off the way it points.</summary>
public sealed class PlatformingLevelIntroAnimation : AbstractLevelHUDComponent
{
    /// <summary>
    /// The run-off gets what lies between them, 1.75 - 1.2 = 0.55, and play begins at its start.
    /// </summary>
    private const double Length = 1.75, RunOff = 1.2;

    private static readonly PaperWord Word = new("Off you go!");

    /// <summary>
    /// One script serves every banner, so its notes are handed the banner they act on.
    /// </summary>
    private static readonly AnimatorScript Script = new("Stage intro")
    {
        { "Wait", Loop(1, Hide("all"), Move("all", 0, 2000)) },
        {
            "Intro",
            Once(Length,
                During(0, 0.3, Pop("signpost", 3)),
                Sway("pennant-1 pennant-2 pennant-3 pennant-4 pennant-5", 9, times: 4),
                Word.JumpIn(0.12, 0.035),
                During(RunOff, Length, Clip.Play("signpost", Dash), Clip.Play(Word.Letters, Dash))).Briskly(),
            At<PlatformingLevelIntroAnimation>((float)RunOff, static intro => intro.StartLevel()),
            AtEnd<PlatformingLevelIntroAnimation>(static intro => intro.SceneObject.Destroy())
        },
    };

    private Action? callback;

    protected override bool _parentToHudCanvas => true;

    /// <summary>It stays out of sight at first.</summary>
    public static PlatformingLevelIntroAnimation Create(Action? callback)
    {
        var banner = Level.Current!.LevelResources.platformingIntro!.InstantiateTemplate<PlatformingLevelIntroAnimation>()!;
        banner.callback = callback;
        return banner;
    }

    public void Play() => animator!.Play("Intro");

    internal static PlatformingLevelIntroAnimation Template() => new SceneObject("Stage intro", y: 110, scale: 0.62f)
    {
        new PlatformingLevelIntroAnimation(),
        new Animator(Script),
        new Puppet(StageScene.SharedArt + "signpost.svg"),
        new SceneObject("Word", x: -40) { new Puppet(Word.Drawing) },
    }.Get<PlatformingLevelIntroAnimation>()!;

    /// <summary>
    /// Adds to the part's place, so its other moves still count. EaseInBack first draws it slightly
    /// to the left, then sends it 2400 to the right.
    /// </summary>
    private static void Dash(ref Stance part, Beat beat) => part.Move.X += EaseUtils.EaseInBack(0, 2400, beat.Share);

    private void StartLevel() => callback?.Invoke();
}
