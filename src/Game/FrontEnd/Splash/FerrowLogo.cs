/*
 * Builds the puppet of the maker's sign and the script that moves it. "Cut" takes four quarters
 * out of the sheet and leads to "Wait", where the sheet swells and shakes. "Logo" is started from
 * outside with Play, unfolds the dolls, pops up the letters and leads to "Rest". The clips share
 * the poses Folded, Ready and Bursting, so that one begins where the other ends. The helpers below
 * the script build its gestures, acts and cues.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The maker's sign: scissors cut a doll from folded paper, and the paper unfolds.</summary>
public static class FerrowLogo
{
    /// <summary>The sting gathers itself for so long before the paper unfolds.</summary>
    public const float StingLead = 1;

    /// <summary>
    /// CutAway hides these pair by pair; the later clips hide them all at once, as they do not go
    /// through the cuts themselves.
    /// </summary>
    private const string Quarters = "edge-1 edge-2 edge-3 edge-4 quarter-1 quarter-2 quarter-3 quarter-4";

    private static readonly Gesture Folded = Pose(Show("sheet"), Hide("chain letters"));
    /// <summary>
    /// A larger opening means smaller turns: at 14 the blades turn by 52 and -52 and the handles by
    /// 6 and -6.
    /// </summary>
    private static readonly Gesture Ready = Scissors(520, 10, open: 14);
    /// <summary>
    /// "Wait" ends and "Logo" begins with this, so a change shows in both. The width is negative
    /// because TurnOver has left the sheet mirrored.
    /// </summary>
    private static readonly Gesture Bursting = Pose(Scissors(590, 10, open: 24), Scale("sheet", -1.16, 1.16));

    private static readonly AnimatorScript Script = new("Ferrow")
    {
        {
            "Cut",
            Once(2,
                Folded,
                Pose(0, Scissors(480, 90, open: 26)),
                Lunge(0.3, Scissors(410, 60, open: 1)),
                Pose(0.5, Scissors(480, -50, open: 26)),
                Lunge(0.7, Scissors(410, -60, open: 1)),
                Pose(0.95, Scissors(540, 0, open: 20)),
                Pose(1.15, Scissors(480, 90, open: 26)),
                Lunge(1.3, Scissors(410, 60, open: 1)),
                Pose(1.5, Scissors(480, -50, open: 26)),
                Lunge(1.7, Scissors(410, -60, open: 1)),
                Settle(2, Ready),
                CutAway(1, 0.3), CutAway(2, 0.7), During(0.85, 1.1, Play("sheet", TurnOver)), CutAway(3, 1.3), CutAway(4, 1.7)),
            Snip(0.3f), Snip(0.7f), Snip(1.3f), Snip(1.7f),
            On("end", "Wait")
        },
        {
            // The doll has more in it than one sees, and it wants out.
            "Wait",
            Once(StingLead,
                Folded, Hide(Quarters),
                Pose(0, Ready, Scale("sheet", -1, 1)),
                Pose(StingLead, Bursting),
                Play("sheet", static (ref sheet, beat) => sheet.Turn += (4 + 10 * beat.Share) * beat.Wave(8)))
        },
        {
            "Logo",
            Once(2.8,
                During(0, 0.4, Folded, Hide(Quarters)),
                Pose(0, Bursting),
                WindUp(0.15, Scissors(600, 10, open: 30), Scale("sheet", -1.3, 0.8)),
                Settle(0.4, Scale("sheet", -0.385, 0.385), Move("sheet", 0, 93)),
                Settle(1.68, Scale("sheet", 0)),
                Lunge(1.75,
                    Turn("blade-left", 16), Turn("handle-left", 8), Turn("blade-right", -16), Turn("handle-right", -8),
                    Squash("chain letters", 0.1)),
                Settle(1.95),
                During(0.42, 0.62, Unfold("1 2", -98), Unfold("4 5", 98)),
                During(0.64, 0.84, Unfold("1", -80), Unfold("5", 80)),
                PopUp(1), PopUp(2), PopUp(3), PopUp(4), PopUp(5), PopUp(6)),
            On("end", "Rest")
        },
        { "Rest", Loop(1) },
    };

    /// <summary>
    /// The sounds travel with the puppet: the snip is played by a cue in "Cut", the sting by
    /// whichever screen starts "Logo".
    /// </summary>
    public static SceneObject Template() => new("Ferrow", y: -62, scale: 1.1f)
    {
        new Puppet("FrontEnd/Splash/Art/ferrow.svg"),
        new Animator(Script),
        new AudioManagerComponent(FerrowSounds.All),
    };

    /// <summary>From the right, each blade so many degrees off the cut.</summary>
    private static Gesture Scissors(double x, double y, double open) => Pose(
        Move("scissors", x, y - 100), Turn("scissors", -90),
        Turn("blade-left", 66 - open), Turn("blade-right", open - 66), Turn("handle-left", 20 - open), Turn("handle-right", open - 20));

    /// <summary>
    /// The 2 is the length of "Cut", so a quarter that is cut out stays away until the clip ends.
    /// </summary>
    private static Act CutAway(int quarter, double at) => During(at, 2,
        Hide($"edge-{quarter} quarter-{quarter}"), During(0, 0.5, Show($"scrap-{quarter}"), Play($"scrap-{quarter}", Fall)));

    /// <summary>
    /// The times given in "Cut" are those of the lunges and of CutAway; move one and the others
    /// must follow, or sound and cut part.
    /// </summary>
    private static Cue Snip(float at) => At<Animator>(at, static _ => AudioManager.Play("ferrow_snip"));

    /// <summary>These dolls come out from behind the one in the middle, a little too far and back.</summary>
    private static Act Unfold(string dolls, float x) => Play(
        string.Join(' ', dolls.Split(' ').Select(static doll => $"ink-{doll} doll-{doll}")),
        (ref doll, beat) => doll.Move.X -= x * (1 - beat.Share) * (1 - beat.Share) * (1 - 3.5f * beat.Share));

    /// <summary>
    /// Letter 1 pops up from 0.90 to 1.15 and letter 6 from 1.30 to 1.55, in step with the letters
    /// of the sting, which sound StingLead later by its own clock.
    /// </summary>
    private static Act PopUp(int letter) => During(0.82 + 0.08 * letter, 1.07 + 0.08 * letter, Pop($"letter-{letter}"));

    /// <summary>
    /// The cosine goes from 1 through 0 to -1: the sheet narrows to an edge halfway and ends up
    /// mirrored.
    /// </summary>
    private static void TurnOver(ref Stance sheet, Beat beat) => sheet.Scale.X *= MathF.Cos(MathF.PI * beat.Share);

    private static void Fall(ref Stance scrap, Beat beat)
    {
        // The scrap hops up a little before the square takes over: halfway it is 95 down, and at
        // the end 440 down and 60 to the side.
        scrap.Move += new Vector2(60 * beat.Share, 60 * beat.Share - 500 * beat.Share * beat.Share);
        scrap.Turn -= 120 * beat.Share;
    }
}
