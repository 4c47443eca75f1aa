/*
 * Builds the animation table for the genie's first form, from the corked bottle to the stare that
 * hands over to the second. Idle is the hub: OnTreasure leads through the opening chest to
 * Chest_Idle and back, and OnDisappear leads into the bottle and on to Genie_Meditate. Clips also
 * drive the fight by calling methods on FlyingGenieLevelGenie at set moments, so changing a time
 * changes play as well as looks. Folded and Raised are shared with FlyingGenieTransformPuppet.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the genie acts: a salesman with a tray, and every gesture a flourish.</summary>
internal static class FlyingGeniePuppet
{
    internal static readonly Gesture Folded = Pose(Move("hand-front", 70, 10), Turn("hand-front", -95), Move("hand-back", -30, -70));
    /// <summary>
    /// Stare ends on this pose, and Genie_Head_Roll in the second form's table holds it, so the
    /// arms stay put when the double takes over from the genie.
    /// </summary>
    internal static readonly Gesture Raised = Pose(Move("hand-front", -5, 130), Turn("hand-front", -50), Move("hand-back", 10, 130));

    /// <summary>
    /// Genie_Disappear cuts to this at 0.9, just after shrinking the genie to 0.02 at 0.85, so he
    /// is hidden when there is almost nothing left to see.
    /// </summary>
    private static readonly Gesture Bottled = Pose(Hide("genie"), Show("cork"));
    private static readonly Gesture Open = Pose(Turn("lid", -62), Show("hoard"));
    /// <summary>
    /// Must stay below Open: static fields are set in textual order, so Open would still be unset
    /// otherwise. Script reads these poses too and so comes after them.
    /// </summary>
    private static readonly Gesture Offering = Pose(Open, Turn("upper", 4), Move("hand-front", -20, -10));
    private static readonly Gesture Away = Move("all", 620, 120);

    /// <summary>
    /// OnSkull is heard only in Chest_Idle and the attack returns there, so the chest stays open
    /// between skulls; each is spawned at 0.8, just before the lunge lands at 0.85. OnTreasure has
    /// to hold for the whole treasure attack, because Chest_Idle leaves once it no longer does.
    /// Genie_Meditate has no exit of its own and relies on the ToPhase2 rule under "any". Stare
    /// calls StartPhase2 only at its end, so its length delays the second phase.
    /// </summary>
    public static readonly AnimatorScript Script = new("Genie", "Continue OnSkull ToPhase2", "OnTreasure OnDisappear")
    {
        { "Intro", Loop(0.4, Bottled, Sway("bottle", 5), Bob("cork", 9, times: 2), Sway("tassel", 12)), On("Continue", "Intro_Rise") },
        {
            "Intro_Rise",
            Once(1.2,
                Face("blink", "oh"), Folded, During(0, 0.5, Show("cork"), Drift("cork", 90, 640)),
                Cut(0, Scale("genie", 0.05)),
                Pose(0.4, Scale("genie", 0.3, 0.9), Turn("genie", -8)),
                Pose(0.7, Scale("genie", 0.6, 1.15), Turn("genie", 7)),
                Lunge(1, Squash("genie", 0.12)),
                Settle(1.2)).Briskly(),
            At<FlyingGenieLevelGenie>(0.1f, genie => genie.SpawnPuff()), SoundAt(0.4f, "genie_voice_intro_intake"),
            On("end", "Intro_End")
        },
        {
            "Intro_End",
            Once(0.9, Face("sly", "laugh"), Cut(0, Folded), Lunge(0.25, Raised, Turn("head", -10)), Hold(0.6), Settle(0.9), Laughing(4)),
            SoundAt(0.1f, "genie_voice_laugh"), On("end", "Idle")
        },
        { "Idle", Loop(1.6, [Blink("eyes"), .. Afloat()]), On("OnTreasure", "Chest_Intro"), On("OnDisappear", "Genie_Disappear") },
        {
            "Chest_Intro",
            Once(1.1,
                Pose(0.3, Face("sly", "grin"), Turn("upper", 14), Move("hand-front", 0, -70)),
                WindUp(0.55, Face("cross", "oh"), Turn("upper", 17), Move("hand-front", 0, -80), Squash("chest", 0.15)),
                Lunge(0.75, Face("wide", "laugh"), Open, Raised, Turn("upper", -6), Stretch("chest", 0.12)),
                Settle(1.1, Face("sly", "grin"), Offering)),
            SoundAt(0, "genie_voice_lure"), SoundAt(0.6f, "genie_chest_attack_open"), On("end", "Chest_Idle")
        },
        {
            "Chest_Idle",
            Loop(1.4,
            [
                Offering, Swap("eyes", "sly"), Blink("eyes"), Dizzy("hand-front", 14), Sway("lid", 4, times: 2), Bob("hoard", 5, times: 4),
                .. Afloat(),
            ]),
            On("!OnTreasure", "Chest_Outro"), On("OnSkull", "Chest_Skull_Attack")
        },
        {
            "Chest_Skull_Attack",
            Once(1.3,
                Open,
                Pose(0.25, Face("cross", "grin"), Turn("upper", 14), Move("hand-front", 0, -75)),
                WindUp(0.7, Face("cross", "oh"), Turn("upper", -12), Move("hand-front", 30, 40), Show("blot")),
                Lunge(0.85, Face("wide", "laugh"), Turn("upper", 12), Move("hand-front", -50, 10)),
                Settle(1.3, Turn("upper", 4))).Briskly(),
            SoundAt(0, "genie_skull_release"), SoundAt(0.6f, "genie_voice_effort"),
            At<FlyingGenieLevelGenie>(0.8f, genie => genie.SpawnSkull()), On("end", "Chest_Idle")
        },
        {
            "Chest_Outro",
            Once(0.8,
                Face("cross", "woe"), WindUp(0.25, Open, Raised),
                Lunge(0.4, Turn("upper", 14), Move("hand-front", 0, -80), Squash("chest", 0.2)), Settle(0.8)),
            SoundAt(0.35f, "genie_chest_shut"), On("end", "Idle")
        },
        {
            "Genie_Disappear",
            Once(1.6,
                Face("blink", "oh"),
                WindUp(0.4, Folded, Stretch("genie", 0.12)),
                Pose(0.65, Folded, Scale("genie", 0.4, 0.8)),
                Pose(0.85, Folded, Scale("genie", 0.02)),
                Cut(0.9, Bottled),
                WindUp(1.1, Bottled, Move("all", -25), Squash("bottle", 0.2)),
                Pose(1.6, Bottled, Away)).Briskly(),
            SoundAt(0, "genie_voice_meditate"), On("end", "Genie_Meditate")
        },
        { "Genie_Meditate", Loop(1, Hide("genie carpet")) },
        {
            "To_Phase_2", Once(1, Hide("chest"), Face("cross", "woe"), Folded, Cut(0, Move("all", 480, 60)), Settle(1), Sway("tassel", 20)),
            On("end", "Sulk")
        },
        { "Sulk", Loop(1, [Hide("chest"), Face("cross", "woe"), Folded, .. Afloat()]) },

        {
            "Stare", Once(0.7, Hide("chest"), Face("dizzy", "grin"), Cut(0, Folded), Lunge(0.4, Raised)),
            At<FlyingGenieLevelGenie>(0.2f, genie => genie.CreateMeditateFX()), AtEnd<FlyingGenieLevelGenie>(genie => genie.StartPhase2())
        },
        { "any", On("ToPhase2", "Stare") },
    };

    private static Act Laughing(int times) => Bob("head", 7, times);

    /// <summary>
    /// Sets no length, so the drift takes its pace from the loop it is spread into: 1.6 in Idle,
    /// 1.4 in Chest_Idle, 1 in Sulk. The late values make head and curl trail the body.
    /// </summary>
    private static Act[] Afloat() =>
    [
        Sway("genie", 2), Sway("upper head", 3, late: 0.2), Breathe("upper", 0.025), Sway("curl", 10, late: 0.4),
        Sway("hand-back", 14), Sway("tassel", 12, times: 2), Sway("carpet", 0.8),
    ];
}
