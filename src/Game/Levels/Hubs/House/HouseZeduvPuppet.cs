/*
 * Describes the host's animation as states, each with a timed clip and the notes that lead out of
 * it. Idle gives way to two talking loops that take turns, and a mood breaks in with Excited or
 * Laugh, then returns to the first loop. The flask runs its own course through Bottle, Bottle_Loop
 * and Bottle_Pop. HouseZeduvOvavev sets the triggers and the IsTalking flag, while the clips call
 * back its LoopAnimation and Spray.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How Zeduv acts. He faces left, glue pot in the far hand and brush in the near one.</summary>
internal static class HouseZeduvPuppet
{
    public const string Drawing = "Levels/Hubs/House/Art/zeduv.svg";

    /// <summary>
    /// Trigger names parted by spaces, used both to declare them and to clear them. These are the
    /// metadata words, so the trigger "excitedburst" leads to the state "Excited".
    /// </summary>
    private const string Moods = $"{HouseLines.Excited} {HouseLines.Laugh}", Specs = "specs-nose specs-top";

    private static readonly Gesture Flask = Swap("hand-back", "flask");
    /// <summary>
    /// Bottle settles into this pose and Bottle_Loop holds it, so the raised arm does not drop
    /// between them. Flask is part of it, because the swap must be given again in each pose that
    /// shows the flask.
    /// </summary>
    private static readonly Gesture Aloft =
        Pose(Flask, Reach("hand-back", -158, 150), Turn("body", 3), Turn("head", -5), Move("brows", 0, 6));

    /// <summary>
    /// Must stay below Flask and Aloft: static fields are set in the order they are written, and
    /// this one reads both. The "any" entry clears Continue and the moods on the way into Bottle,
    /// or a leftover Continue would pop the cork as soon as Bottle_Loop began. For the same reason
    /// Bottle_Loop takes Chatter but not Talking, whose LoopAnimation would set Continue before the
    /// FirstWeapon message. Excited and Laugh leave at their end alone, so a gesture is played out
    /// even if the talk stops, and Talking_Loop_A then leads to Idle.
    /// </summary>
    public static readonly AnimatorScript Script = new("Zeduv", triggers: $"Bottle Continue {Moods}", bools: "IsTalking")
    {
        {
            // Dips the brush, stirs, and sniffs whether it is ready
            "Idle",
            Loop(3,
                Pose(0.5, Move("hand-front", -22, 8), Turn("hand-front", 62), Turn("head", 7)),
                Hold(1.7),
                Pose(2.1, Move("hand-front", -30, 22), Turn("hand-front", -8), Turn("head", 2), Move("brows", 0, 4)),
                Settle(3),
                During(0.5, 1.7, Dizzy("hand-front", 5, times: 3)),
                During(2.1, 2.6, Shiver("nose", 1.5)),
                Breathe("body", 0.02, times: 2), Blink("eyes"), Sway("tail", 8, times: 2), Sway("scarf", 4)),
            On("IsTalking", "Talking_Loop_A")
        },
        {
            // Conducts his own speech
            "Talking_Loop_A",
            Loop(0.9, [
                .. Chatter, Move("hand-front", -14, 14), Sway("hand-front", 20), Bob("hand-front", 10, times: 2), Sway("hand-back", 5)]),
            Talking(next: "Talking_Loop_B")
        },
        {
            // Leans in with a hand on his hip, to tell how it was in his day
            "Talking_Loop_B",
            Loop(0.9, [
                .. Chatter, Turn("body", 6), Turn("head", -5), Reach("hand-front", 52, 74), Turn("hand-front", 110),
                Move("hand-back", -20, 10), Sway("hand-back", 12), Move("specs-nose", -3, -1)]),
            Talking(next: "Talking_Loop_A")
        },
        {
            // All the spectacles jump.
            "Excited",
            Once(0.8,
                WindUp(0.12, Squash("body", 0.12), Swap("eyes", "blink")),
                Lunge(0.26,
                    Stretch("body", 0.1), Turn("head", -10), Swap("eyes", "huge"), Swap("mouth", "wide"), Move("brows", 0, 10),
                    Move(Specs, 0, 26), Turn(Specs, 14), Move("hand-front", 30, 10), Turn("hand-front", -50), Move("hand-back", -24, 20)),
                Pose(0.55, Turn("head", -4), Swap("eyes", "huge"), Swap("mouth", "oh"), Move("brows", 0, 6), Move(Specs, 0, 4)),
                Settle(0.8)),
            On("end", "Talking_Loop_A")
        },
        {
            "Laugh",
            Once(1.1,
                Lunge(0.15, Turn("body", -6), Turn("head", -16), Swap("eyes", "happy"), Swap("mouth", "wide"), Move("hand-front", 14, -20)),
                Hold(0.9),
                Settle(1.1, Swap("eyes", "happy")),
                Breathe("body", 0.04, times: 5), Bob(Specs, 5, times: 5), Sway("tail", 16, times: 4)),
            On("end", "Talking_Loop_A")
        },
        {
            // The pot goes behind his back, and something else comes out.
            "Bottle",
            Once(0.6,
                WindUp(0.2, Reach("hand-back", 10, 100), Turn("body", -5), Swap("eyes", "blink")),
                Cut(0.25, Flask, Reach("hand-back", 10, 50), Turn("body", -5)),
                Lunge(0.45, Aloft, Swap("eyes", "huge"), Swap("mouth", "wide")),
                Settle(0.6, Aloft)),
            SoundAt(0.1f, "sfx_potion_reveal"),
            On("end", "Bottle_Loop")
        },
        {
            "Bottle_Loop",
            Loop(0.9, [.. Chatter, Aloft, Sway("hand-back", 7, times: 2), Shiver("cork", 1)]),
            On("Continue", "Bottle_Pop"),
            On("!IsTalking", "Idle")
        },
        {
            "Bottle_Pop",
            Once(0.9,
                WindUp(0.12, Aloft, Squash("hand-back", 0.25), Swap("eyes", "blink")),
                Lunge(0.25, Aloft, Turn("hand-back", 65), Move("cork", 0, 150), Turn("body", -6), Move(Specs, 4, 16), Swap("mouth", "oh")),
                Pose(0.65, Aloft, Turn("hand-back", 85), Move("cork", 0, 400), Hide("cork"), Swap("eyes", "happy"), Swap("mouth", "wide")),
                Settle(0.9, Flask, Hide("cork"), Reach("hand-back", 10, 50))),
            At<HouseZeduvOvavev>(0.15f, static host => host.Spray()),
            On("end", "Talking_Loop_A", clears: Moods)
        },
        { "any", On("Bottle", "Bottle", clears: $"Continue {Moods}") },
    };

    /// <summary>
    /// The mouth changes every 0.15, from 0 to 0.75, which fills the 0.9 that all three users of it
    /// last. A longer loop would leave the mouth still for the rest of the round. The cuts at 0.3
    /// and 0.75 name no shape, so there the mouth is as drawn.
    /// </summary>
    private static Act[] Chatter =>
    [
        Cut(0, Swap("mouth", "oh")), Cut(0.15, Swap("mouth", "wide")), Cut(0.3), Cut(0.45, Swap("mouth", "wide")),
        Cut(0.6, Swap("mouth", "oh")), Cut(0.75),
        Sway("head", 3, times: 2), Bob("brows", 4, times: 2), Breathe("body", 0.02), Blink("eyes"), Sway("whiskers", 5, times: 3),
    ];

    /// <summary>
    /// The exits that both talking loops share; they differ in the state that Continue leads to,
    /// and each names the other. Going to Idle clears Continue and the moods, since a trigger set
    /// in the last round would otherwise wait and go off in the next dialogue.
    /// </summary>
    private static StateNote[] Talking(string next) =>
    [
        AtEnd<HouseZeduvOvavev>(static host => host.LoopAnimation()),
        On("!IsTalking", "Idle", clears: $"Continue {Moods}"),
        On(HouseLines.Excited, "Excited"),
        On(HouseLines.Laugh, "Laugh"),
        On("Continue", next),
    ];
}
