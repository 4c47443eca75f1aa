/*
 * Shows the "Bravo!" banner on the HUD and reports its progress through CurrentState. Create
 * copies the template held in the level's resources, and the animator on that copy plays Script
 * once, for 2.1 seconds. Script itself moves the state on: to Unpaused at 1.2 seconds, while the
 * banner still plays, and to Complete at the end, just before the object is destroyed.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Closes a stage: "Bravo!" between two sprays of laurel, and flowers thrown from the stalls.</summary>
public sealed class PlatformingLevelWinAnimation : AbstractLevelHUDComponent
{
    private const double Length = 2.1;
    private const float HoldsTheGame = 1.2f;

    /// <summary>
    /// Must stay above Script, whose initialiser reads it: static fields are set in the order they
    /// are written.
    /// </summary>
    private static readonly PaperWord Word = new("Bravo!");

    private static readonly AnimatorScript Script = new("Bravo")
    {
        {
            "Bravo",
            Once(Length,
            [
                During(0, 0.35, Pop("laurel-left laurel-right", 3)),
                Sway("laurel-left laurel-right", 3, times: 3),
                Word.JumpIn(0.05, 0.05),
                .. Enumerable.Range(1, 6).Select(Thrown),
                During(Length - 0.25, Length, Vanish("laurel-left laurel-right"), Vanish(Word.Letters)),
            ]).Briskly(),
            At<PlatformingLevelWinAnimation>(HoldsTheGame, static banner => banner.CurrentState = State.Unpaused),
            AtEnd<PlatformingLevelWinAnimation>(static banner => banner.OnAnimComplete())
        },
    };

    public enum State
    {
        /// <summary>
        /// Kept first, as nothing sets it: a new banner is Paused by default.
        /// </summary>
        Paused,
        Unpaused,
        Complete,
    }

    public State CurrentState { get; private set; }

    protected override bool _parentToHudCanvas => true;

    public static PlatformingLevelWinAnimation Create() =>
        Level.Current!.LevelResources.platformingWin!.InstantiateTemplate<PlatformingLevelWinAnimation>()!;

    internal static PlatformingLevelWinAnimation Template() => new SceneObject("Bravo", y: 130, scale: 0.8f)
    {
        new PlatformingLevelWinAnimation(),
        new Animator(Script),
        new Puppet(StageScene.SharedArt + "bravo.svg"),
        new SceneObject("Word") { new Puppet(Word.Drawing) },
    }.Get<PlatformingLevelWinAnimation>()!;

    private static Act Thrown(int number) => Play($"flower-{number}", (ref flower, beat) =>
    {
        // Odd flowers get side 1, even ones -1, and each starts a little after the last. At Share
        // 1 flower 6 has 1.4 - 0.36 = 1.04, clamped to 1, so even the latest finishes its flight.
        var (side, flown) = (number % 2 * 2 - 1, Math.Clamp(1.4f * beat.Share - 0.06f * number, 0, 1));
        flower.Move += new Vector2(side * (760 - 70 * number - 380 * flown), (2600 + 190 * number) * flown * (1 - flown) - 780);
        flower.Turn += side * 500 * flown;
    });

    private void OnAnimComplete()
    {
        CurrentState = State.Complete;
        SceneObject.Destroy();
    }
}
