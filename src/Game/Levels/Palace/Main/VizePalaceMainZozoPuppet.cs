/*
 * Describes the host's poses and the states that lead through them. Gestures are the building
 * blocks, Script joins them into clips, and helpers that take a side, -1 for left and 1 for right,
 * build both attacks from one description. Game code sets the triggers and bools; in return the
 * clips call the host at set seconds to reveal the die, bring him forward and show the jaws.
 * Static fields are filled from top to bottom, so a gesture must stand above those that use it,
 * and Script below them all.
 */
using static Game.Cues;
using static Game.ZozoPuppet;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Zozo Dire behind his table, from the waist up. With him act the two packs that he pushes in from the wings.</summary>
internal static class VizePalaceMainZozoPuppet
{
    /// <summary>
    /// Two part names with a space between them, so that one act moves both hands.
    /// </summary>
    private const string Hands = "hand-front hand-back";

    /// <summary>
    /// Shared by Idle and Battle_Idle. Their loops last 3 s and 1.5 s, so the same acts run twice
    /// as fast in battle.
    /// </summary>
    private static readonly Act[] Restless =
        [Breathe("body", 0.015), Sway("head", 2), Sway(Peaks, 4, late: 0.15)];

    /// <summary>
    /// Once Battle_Start has settled, each battle clip gives hand-back a picture, either this one
    /// or a fist. A new clip that left it out would show the hand as it is drawn.
    /// </summary>
    private static readonly Gesture NoPencil = Swap("hand-back", "open");
    private static readonly Gesture Fists = Pose(Swap("hand-front", "fist"), Swap("hand-back", "fist"));
    private static readonly Gesture Scowl = Pose(Eyes("cross"), Turn("brow-left", -24), Turn("brow-right", 24));
    /// <summary>
    /// hand-front is the one on the left of the picture, so it opens towards minus x and hand-back
    /// towards plus x.
    /// </summary>
    private static readonly Gesture Spread = Pose(
        NoPencil, Move("hand-front", -60, 70), Move("hand-back", 50, 100), Turn("hand-front", -40), Turn("hand-back", 40));

    /// <summary>Cupped over the place where the die will be.</summary>
    private static readonly Gesture Cupped = Pose(Fists, Move("hand-front", 128, 14), Move("hand-back", -138, 46), Scale(Hands, 1.2));

    private static readonly Gesture Peer = Pose(Move("head", 0, -26), Scale("head", 1.08), Eyes("wide"), Move(Brows, 0, 8));

    /// <summary>All mouth: the rest of him sinks out of the picture.</summary>
    private static readonly Gesture Gaping = Pose(
        NoPencil, Swap("inside", "maw"), Move("flap-left", -70, 70), Move("flap-right", 70, 70), Move("jaw-left", -70, -70),
        Move("jaw-right", 70, -70), Eyes("cross"), Scale("head", 3.4), Move("body", 0, -280),
        Hide("arm-front hand-front"));

    /// <summary>His folds have come undone.</summary>
    private static readonly Gesture Unfolded = Pose(
        NoPencil, Swap("inside", "fangs"), Swap("eye-left", "wide"), Swap("eye-right", "blink"), Move("brow-left", 0, 12),
        Move("flap-left", -34, 6), Turn("flap-left", 28), Move("flap-right", 30, -12), Turn("flap-right", -44),
        Move("jaw-left", -34, -18), Turn("jaw-left", 26), Move("jaw-right", 36, -26), Turn("jaw-right", -36),
        Turn("peak-left", 40), Turn("peak-right", 24), Turn("clip", 34),
        Move("head", 0, -34), Move("hand-front", -50, -46), Move("hand-back", 40, -14), Move("body", 0, -22));

    /// <summary>
    /// Where two rules share an end, the one with a bool stands first and the plain one takes the
    /// rest: Eager leads to Curious if IsSafe, else to Gloat. Shuffle's 0.4 s and the attack's 1.1
    /// s put the first card 1.5 s after Battle_Idle hears IsAttacking. cards_cr waits for
    /// Attack_Left and Attack_Right, so it must follow if they are renamed. In Eat_Screen the jaws
    /// come on at 0.6 s and shut in 0.35 s, hence the shake at 0.95 s. Only OnDeath leads out of
    /// Eaten.
    /// </summary>
    public static readonly AnimatorScript Script = new(
        "Zozo", triggers: "OnReveal OnEager OnEat OnDeath", bools: "IsSafe IsBattling IsAttacking OnLeftAttack")
    {
        {
            // Up from under the table, with open arms
            "Intro",
            Once(2.6,
                Cut(0, Move("body", 0, -400), Eyes("happy"), NoPencil), Hold(0.6),
                Lunge(1.1, Spread, Flatter, Eyes("happy")),
                Pose(1.4, Spread), Pose(1.7, Spread, Flatter, Turn("head", 8)), Hold(2.1), Settle(2.6)),
            SoundAt(0.6f, "zozo_dire_intro"), On("end", "Idle")
        },
        {
            "Idle",
            Loop(3,
            [
                .. Restless, Blink("eye-left"), Blink("eye-right"), Sway("hand-front", 10, times: 3),
                Hold(1.2), Pose(1.5, Flatter, Move("brow-left", 0, 9), Turn("head", 5)), Hold(2.4), Settle(3),
            ]),
            On("IsBattling", "Battle_Start"), On("OnEager", "Eager"), On("OnReveal", "Vize_Reveal")
        },
        {
            // Shakes it in his fists, and there it is
            "Vize_Reveal",
            Once(1.3,
                Pose(0.2, Cupped, Eyes("happy")), Hold(0.6), During(0.2, 0.6, Shiver(Hands, 7)),
                Lunge(0.75, Spread, Flatter, Move(Brows, 0, 8)), Hold(1), Settle(1.3)),
            SoundAt(0.15f, "zozo_dire_reveal"), At<VizePalaceMainLevelZozoDire>(0.65f, static host => host.RevealVize()), On("end", "Idle")
        },
        { "Eager", Once(0.4, Lunge(0.2, Peer), Hold(0.4)), On("end, IsSafe", "Curious"), On("end", "Gloat") },
        {
            // Nothing in it for him
            "Curious",
            Once(0.6, Pose(0.2, Turn("head", -12), Move("brow-left", 0, 12), Crown(14), Move("hand-front", 0, 50)), Hold(0.6)),
            On("end", "Idle")
        },
        {
            "Gloat",
            Loop(0.34, Eyes("happy"), Point, Turn("head", 7), Bob("head", 8), Sway(Peaks, 12, late: 0.2), Pose(0.17, Flatter), Pose(0.34)),
            On("OnEat", "Eat_Start"), On("OnReveal", "Vize_Reveal")
        },
        {
            "Eat_Start",
            Once(0.45, WindUp(0.45, Spread, Scowl, Scale("head", 0.85), Move("head", 0, 14), Stretch("body", 0.05))),
            On("end", "Eat_Screen")
        },
        {
            "Eat_Screen",
            Once(1.2, Lunge(0.15, Spread, Swallow), Hold(0.35), Pose(0.8, Gaping), Hold(1.2)).Briskly(),
            // Any sooner, and his smock would hang over the table.
            At<VizePalaceMainLevelZozoDire>(0.5f, static host => host.ComeForward()),
            At<VizePalaceMainLevelZozoDire>(0.6f, static host => host.jaws.Active = true), ShakeAt(0.95f, 12, 0.3f), On("end", "Eaten")
        },
        { "Eaten", Loop(1, Gaping) },
        {
            // No more smiles
            "Battle_Start",
            Once(2,
                Pose(0.2, Peer), Hold(0.5), WindUp(0.9, Fists, Scowl, Squash("head", 0.15)), During(0.5, 0.9, Shiver("head", 4)),
                Lunge(1.05, Spread, Threaten, Scale("head", 1.1)), Hold(1.7), During(1.05, 1.7, Shiver("head", 3)),
                Settle(2, NoPencil, Scowl)),
            ShakeAt(1.05f, 8, 0.5f), On("end", "Battle_Idle")
        },
        {
            "Battle_Idle",
            Loop(1.5,
            [
                .. Restless, NoPencil, Sway(Hands, 12, times: 3),
                Pose(0.3, Scowl), Lunge(0.55, Threaten), Hold(1.1), Pose(1.5, Scowl),
            ]),
            On("IsAttacking", "Shuffle")
        },
        {
            "Shuffle",
            Once(0.4, Pose(0.15, Cupped, Scowl), Hold(0.4), Shiver(Hands, 6)),
            SoundAt(0, "zozo_dire_shuffle"), On("end, OnLeftAttack", "Attack_Left"), On("end", "Attack_Right")
        },
        { "Attack_Left", Reaching(-1), SoundAt(0.25f, "zozo_dire_pack"), On("end", "Deal_Left") },
        { "Attack_Right", Reaching(1), SoundAt(0.25f, "zozo_dire_pack"), On("end", "Deal_Right") },
        { "Deal_Left", Dealing(-1), LoopAt(0, "zozo_dire_attack"), On("!IsAttacking", "Deal_End") },
        { "Deal_Right", Dealing(1), LoopAt(0, "zozo_dire_attack"), On("!IsAttacking", "Deal_End") },
        { "Deal_End", Once(0.4, Settle(0.4, NoPencil, Scowl)), StopLoopAt(0, "zozo_dire_attack"), On("end", "Battle_Idle") },
        {
            "Death",
            Loop(1.2, Unfolded, Dizzy("head", 6, times: 1), Sway("flap-left flap-right jaw-left jaw-right", 7, times: 2), Sway(Hands, 16))
        },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>His arm goes all the way to the wing, and comes down on the pack there.</summary>
    private static Clip Reaching(int side) => Once(1.1,
        WindUp(0.25, NoPencil, Scowl, Turn("body", side * 7), Move(Hand(side), side * 40, 150)),
        Lunge(0.5, AtThePack(side), Threaten), Hold(1.1), During(0.5, 1.1, Shiver(Pack(side), 3)));

    /// <summary>
    /// One round lasts 0.3 s, as long as cardDelay, so he makes one move for each card. It starts
    /// and ends in the same pose, or the loop would jump. Each key repeats AtThePack, where
    /// Reaching left him, to keep arm and pack in place.
    /// </summary>
    private static Clip Dealing(int side) => Loop(0.3,
        Cut(0, AtThePack(side), Scowl), Pose(0.1, AtThePack(side), Threaten), Pose(0.3, AtThePack(side), Scowl),
        Swap("inside", "fangs"), Bob(Hand(side), 12), Land(Pack(side), 0.06), Sway(Peaks, 8));

    /// <summary>
    /// The sign of side mirrors the pose. For -1 the body turns by 12, the hand reaches to -379 and
    /// the pack moves by 210, in towards the middle; for 1 these are -12, 379 and -210. Reaching
    /// first turns the body the opposite way, by side * 7, as a wind-up.
    /// </summary>
    private static Gesture AtThePack(int side) => Pose(
        NoPencil, Turn("body", side * -12), Turn("head", side * 6), Reach(Hand(side), side * 379, 268), Scale(Hand(side), 1.3),
        Move(Pack(side), side * -210));

    /// <summary>
    /// Meant for -1 or 1. The callers also multiply distances by side, so a 0 would pick the right
    /// hand but leave it no way to go.
    /// </summary>
    private static string Hand(int side) => side < 0 ? "hand-front" : "hand-back";

    /// <summary>
    /// Has to agree with Hand about which side is which, since AtThePack moves a hand and a pack
    /// together.
    /// </summary>
    private static string Pack(int side) => side < 0 ? "pack-left" : "pack-right";
}
