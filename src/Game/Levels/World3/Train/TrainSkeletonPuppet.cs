/*
 * Animates the skeleton boss as two scripts, one for the head and one for a hand, which share a
 * single set of states made by Part. Game code starts In, Slap and Death by name; cues carry In on
 * to Idle, Slap to Held, Held to Out when the trigger is raised, and Out or Death back to Hidden.
 * The clips of head and hand differ, but both are timed around the same blow.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the sleeper acts. He unfolds from the roofs, so that nothing of him passes the players on the way.</summary>
internal static class TrainSkeletonPuppet
{
    /// <summary>How far beside its sleeve a hand hovers, and strikes.</summary>
    internal const float Aside = 112;

    /// <summary>
    /// The second at which the hand lands. The head's shout, the dust and the sound all read it, so
    /// they stay together when it changes.
    /// </summary>
    private const float Blow = 0.62f;

    /// <summary>
    /// Squeezed almost flat, to 0.03 of the height. Rising starts from this pose, and sinking and
    /// death end in it, so the step to or from Hidden doesn't show. This and the gestures below
    /// must stay above Head and Hand, which read them as they are built.
    /// </summary>
    private static readonly Gesture Folded = Scale("body", 0.6, 0.03);
    /// <summary>
    /// Part of each of the hand's own clips, since without it the hand would jump back over its
    /// sleeve.
    /// </summary>
    private static readonly Gesture Reaching = Pose(Move("hand", Aside), Move("elbow", -50, 30));
    private static readonly Gesture Down = Pose(Swap("hand", "flat"), Move("hand", 0, -262), Move("elbow", 20, -50));
    private static readonly Gesture Shouting = Pose(Swap("eyes", "angry"), Move("jaw", 0, -26), Turn("cap", 8));
    private static readonly string Fingers = Several("finger", 5);

    /// <summary>
    /// Gives no cues for the blow, so the dust and the sound come from the hands alone. Its slap
    /// lasts 1.2 seconds against the hand's 0.9, so a hand is already held down while the head
    /// still shouts.
    /// </summary>
    public static readonly AnimatorScript Head = Part(
        "Skeleton",
        rise: Once(0.9,
            Cut(0, Folded, Swap("eyes", "blink")), Lunge(0.3, Stretch("body", 0.08), Swap("eyes", "blink"), Move("jaw", 0, -36)),
            Pose(0.6, Turn("head", 9), Swap("eyes", "blink"), Move("jaw", 0, -30)), Settle(0.9)),
        idle: Loop(1.1, Sway("head", 6), Sway("cap bobble", 9), Bob("jaw", -7, times: 4), Blink("eyes"), Breathe("ribs", 0.04)),
        slap: Once(1.2,
            WindUp(Blow - 0.12, Swap("eyes", "angry"), Move("head", 0, 22), Turn("head", -10)),
            Lunge(Blow, Shouting, Move("head", 0, -16)), Pose(1.2, Shouting), During(Blow, 1.2, Shiver("head", 3))),
        held: Loop(0.5, Swap("eyes", "angry"), Bob("jaw", -16, times: 2), Sway("head", 3), Sway("cap bobble", 7)),
        death: Once(2,
            Swap("eyes", "beaten"), Lunge(0.15, Move("head", 0, 30), Move("jaw", 0, -40), Move("cap", 0, 30)),
            Pose(1.4, Move("head", -10, 30), Turn("head", 24), Move("jaw", 20, -60), Turn("jaw", -35), Move("cap", 20, 60)),
            Pose(2, Folded), Shiver("head ribs", 4)),
        sink: Once(0.55, Swap("eyes", "blink"), Pose(0.25, Stretch("body", 0.04), Move("jaw", 0, -30)), Pose(0.55, Folded)));

    public static readonly AnimatorScript Hand = Part(
        "Skeleton's hand",
        rise: Once(0.9, Reaching, Cut(0, Folded), Lunge(0.35, Stretch("body", 0.08)), Settle(0.9), Sway(Fingers, 14, times: 2)),
        idle: Loop(0.8, Reaching, Sway(Fingers, 10), Sway("hand", 5), Swing("elbow", 8)),
        slap: Once(0.9, Reaching,
            WindUp(0.3, Move("hand", 0, 56), Scale("hand", 1.15), Move("elbow", -40, 26)), Hold(Blow - 0.12), Lunge(Blow, Down), Hold(0.9),
            During(0.15, Blow - 0.12, Shiver("hand", 4))),
        held: Loop(0.4, Reaching, Down, Bob("tip-1 tip-3", 7), Bob("tip-2 tip-4", 7, late: 0.25), Shiver("elbow", 1)),
        death: Once(2, Reaching,
            Lunge(0.2, Move("hand", 0, 30)), Pose(1.4, Turn("hand", 70), Move("elbow", 30, -20)), Pose(2, Folded),
            Sway(Fingers, 24, times: 8), Shiver("hand", 4)),
        sink: Once(0.55, Reaching, Pose(0.25, Stretch("body", 0.04)), Pose(0.55, Folded)),
        At<TrainLevelSkeletonHand>(Blow, static hand => hand.PlaySlapFX()), SoundAt(Blow, "train_skeleton_hand_land"));

    /// <summary>
    /// Slap gets the extra cues first and its end cue last. "Out" names both a trigger and a state,
    /// and the trigger is heard only in Held: raised during Idle, it has no cue to follow.
    /// </summary>
    private static AnimatorScript Part(
        string name, Clip rise, Clip idle, Clip slap, Clip held, Clip death, Clip sink, params Cue[] atBlow) =>
        new(name, "Out")
        {
            { "Hidden", Loop(1, Hide("body")) },
            { "In", rise, On("end", "Idle") },
            { "Idle", idle },
            { "Slap", slap, [.. atBlow, On("end", "Held")] },
            { "Held", held, On("Out", "Out") },
            { "Out", sink, On("end", "Hidden") },
            { "Death", death, On("end", "Hidden") },
        };
}
