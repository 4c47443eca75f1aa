using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>
/// The theatre's small fry: one thing and a clothes peg. Their drawings have the parts body, head, hand-left and hand-right, eyes (open,
/// blink, happy) and mouth (smile, wide, oh).
/// </summary>
internal static class PegPuppet
{
    public const int SpeechLayer = 1;
    public const string Hands = "hand-left hand-right";

    private const float Round = 1.6f;

    public static readonly Gesture Glad = Pose(Swap("eyes", "happy"), Swap("mouth", "wide"));

    /// <summary>What all of them do all the time.</summary>
    public static readonly Act[] Alive = [Breathe("body", 0.025), Sway("head", 2.5), Blink("eyes"), Bob(Hands, 2, late: 0.2)];

    /// <summary>The states "Idle" and "Quirk", and speech over whatever else is played. More states can be added to it.</summary>
    /// <param name="idle">What this one does beside breathing, in rounds of a second and a half.</param>
    /// <param name="quirk">Played once, every few rounds.</param>
    /// <param name="exits">From both to states of its own.</param>
    public static AnimatorScript Script(
        string name, Act[] idle, Clip quirk, string triggers = "", string bools = "", params StateNote[] exits) =>
        new(name, $"blink {triggers}".Trim(), bools)
        {
            {
                "Idle", Loop(Round, [.. Alive, .. idle]),
                [At<MapNPCRandomTrigger>(Round - 0.05f, static timer => timer.Looped()), .. exits, On("blink", "Quirk")]
            },
            { "Quirk", quirk, [.. exits, On("end", "Idle")] },
            Speech(),
        };

    public static AnimatorLayer Speech() => new("Speech")
    {
        { "Silent" },
        {
            "Talk",
            Once(1,
                Lunge(0.1, Swap("mouth", "wide"), Stretch("head", 0.1), Turn("head", 6)),
                Pose(0.22, Swap("mouth", "smile"), Squash("head", 0.05)),
                Pose(0.36, Swap("mouth", "oh"), Stretch("head", 0.06), Turn("head", -5)),
                Pose(0.5, Swap("mouth", "smile"), Squash("head", 0.04)),
                Pose(0.64, Swap("mouth", "wide"), Stretch("head", 0.08), Turn("head", 4)),
                Pose(0.8, Swap("mouth", "oh"), Turn("head", -2)),
                Settle(1, Swap("mouth", "smile"))),
            On("end", "Silent")
        },
    };
}
