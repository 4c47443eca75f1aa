/*
 * Scripts how the sitting Devil moves: named gestures are combined into clips, and clips into the
 * states of an animator. Flags such as StartRam are set from outside, and the script answers with
 * a start, a middle and an end that leads back to Idle. In the other direction the clips call the
 * Devil's behaviour at fixed seconds, so their timing is also the timing of the fight. The layers
 * Morph, Cape, Fork and Gaze run beside the main states. Two smaller scripts serve the beaten
 * Devil and his doubles.
 */
using static Game.Cues;
using static Game.DevilPuppet;
using static Stage.Clip;
using static Stage.StateNote;
using Devil = Game.DevilLevelSittingDevil;

namespace Game;

/// <summary>
/// How the Devil acts in his booth: as in the story, with a dressing-up box. Whatever goes below his cuff is behind the playboard.
/// </summary>
internal static class DevilSittingPuppet
{
    /// <summary>
    /// The full length of Ram_Start, whose last pose ends on it. The pose before is held until 1.1
    /// seconds, so a smaller value than that would break the order of the keys.
    /// </summary>
    public const float RamTime = 1.5f;
    /// <summary>
    /// The drawing must hold pleat-1 to pleat-11, as Craning places each by its number. Each pleat
    /// stands 86 units further out than the last, so another count also changes how much of the way
    /// to the head they fill.
    /// </summary>
    private const int PleatCount = 11;

    private static readonly string Legs = Several("leg", 8), Pleats = Several("pleat", PleatCount);

    /// <summary>
    /// The depth at which he is out of sight. Waiting rests in it, Intro cuts to it at 0, and
    /// Death_Hole sinks to it before the body is hidden, so a change here keeps these joins free of
    /// jumps.
    /// </summary>
    private static readonly Gesture Below = Move("body", 0, -640);
    private static readonly Gesture Merry = Pose(Swap("eyes", "happy"), Swap("nose", "out"), Gape, Turn("head", -14));
    /// <summary>
    /// Touches only the two halves of the cape, so the Cape layer can play it while the main states
    /// move body and hands.
    /// </summary>
    private static readonly Gesture Spread = Pose(Turn("cape-left", -30), Turn("cape-right", 30));
    /// <summary>
    /// The change of costume hides in this pose. He squashes down with shut eyes, and the next key
    /// brings the fleece, the legs or the hood. The ends pass through it the other way: it names no
    /// costume, so he is himself again when he comes up.
    /// </summary>
    private static readonly Gesture Ducked = Pose(Squash("body", 0.3), Turn("head", 24), Swap("eyes", "blink"));
    /// <summary>
    /// A key pose does not inherit from the one before, so each key of the ram has to include this
    /// gesture. One without it would bring back the horns and the fork.
    /// </summary>
    private static readonly Gesture Ram = Pose(Show("fleece"), Hide("horns fork"), Cross);
    /// <summary>
    /// Sinks both hands below the playboard, while the two big arms of the scene come in from the
    /// wings. Ram_Start, Ram_Wait and Ram_Clap share it, so the hands stay down from 0.8 seconds
    /// until Ram_End.
    /// </summary>
    private static readonly Gesture Rummaging = Pose(Ram, Move("hand-front", -20, -330), Move("hand-back", 20, -370));
    private static readonly Gesture Spider = Pose(Show("legs ocelli"), Cross);
    /// <summary>
    /// The 620 matches the height to which Spider_Start sends the head and from which Spider_End
    /// brings it back. Change all three together, or the head jumps. In between, the scene's
    /// separate spider head does the attack.
    /// </summary>
    private static readonly Gesture Headless = Pose(Hide("neck"), Move("head", 0, 620));
    /// <summary>
    /// Names no direction: Facing adds it for the attack, and Morph_End comes back to the plain
    /// hood before he ducks out of it.
    /// </summary>
    private static readonly Gesture Hooded = Pose(Show("hood"), Hide("horns"), Swap("nose", "half"), Cross);
    /// <summary>
    /// Trident_Start ends in this pose and Trident keeps it beneath its swaying, so the fork stays
    /// up while the projectiles come.
    /// </summary>
    private static readonly Gesture Aloft = Pose(Turn("hand-back", -24), Move("hand-back", 30), Move("hand-front", -30, 130), Cross);

    /// <summary>
    /// Serves two endings. Death_Start opens with it and then rises again for the fall through the
    /// trap, while DeathEasy loops it and leads nowhere.
    /// </summary>
    private static readonly Gesture Limp = Pose(
        Dazed, Squash("body", 0.16), Lean("body", 10), Turn("head", 16), Turn("hand-back", -40), Move("hand-back", 0, -80),
        Move("hand-front", 0, -60));

    /// <summary>
    /// The first fitting transition wins: Idle asks for StartDragon with IsLeft before StartDragon
    /// alone, or left would never be chosen. A flag still set on the return to Idle starts its
    /// attack again; for the fork that is after 0.8 + 1.6 + 1.2 = 3.6 seconds, with the projectiles
    /// at 0.9. No transition leads into Ram_Clap, DeathEasy, Trident_Body or Trident_Attack, so
    /// they have to be played by name. The field must stay below the gestures, since static fields
    /// are set in textual order.
    /// </summary>
    public static readonly AnimatorScript Script = new(
        "Devil", "Continue OnPhase2 OnDragonAttack", "StartRam StartSpider StartDragon StartTrident IsLeft", "Gaze")
    {
        { "Waiting", Loop(1, Below), On("Continue", "Intro") },
        {
            "Intro",
            Once(3.2,
                Cut(0, Below), Pose(0.4, Move("body", 0, -370), Swap("eyes", "blink"), Move("hand-back", 0, -200)),
                Cut(0.6, Move("body", 0, -370), Move("hand-back", 0, -200)),
                Pose(0.8, Move("body", 0, -360), Move("brows", 0, 12), Move("hand-back", 0, -200)),
                WindUp(1.1, Move("body", 0, -430), Cross, Move("hand-back", 0, -200)),
                Lunge(1.35, Stretch("body", 0.08), Spread, Merry, Move("hand-front", -50, 120), Move("hand-back", 40, 30)), Hold(2.3),
                Pose(2.7, Lean("body", 12), Turn("head", 12), Move("hand-front", 110, -10), Swap("eyes", "blink")), Settle(3.2),
                During(1.4, 2.3, Sway("jaw", 8, times: 4), Bob("head", 10, times: 4), Sway("cape-left cape-right", 5, times: 3)),
                Tooting(1.2, 2.4, times: 2)),
            SoundAt(0.6f, "devil_intro_pupils"), SoundAt(1.3f, "devil_intro_laugh"), On("end", "Idle")
        },
        {
            "Idle",
            Loop(1.2, [.. Alive, Blink("eyes"), Sway("body", 3), Sway("head", 4, late: 0.15), Bob("head", 7, times: 2),
                Sway("hand-front", 16, times: 2), Bob("hand-front", 22, times: 2), Bob("hand-back", 10, times: 2, late: 0.25)]),
            On("StartRam", "Ram_Start"), On("StartSpider", "Spider_Start"), On("StartTrident", "Trident_Start"),
            On("StartDragon, IsLeft", "Morph_Start_Left"), On("StartDragon", "Morph_Start_Right"), On("OnPhase2", "Death_Start")
        },

        // The ram
        {
            "Ram_Start",
            Once(RamTime,
                WindUp(0.25, Ducked), Lunge(0.45, Ram, Gape, Turn("head", -18), Move("hand-front", -40, 150), Move("hand-back", 40, 110)),
                Hold(0.6), Lunge(0.8, Rummaging, Squash("body", 0.1)), Hold(1.1), WindUp(RamTime, Rummaging, Turn("head", -22), Gape),
                During(0.45, 0.7, Sway("jaw", 8, times: 3))),
            SoundAt(0.25f, "devil_ram_morph_start"), On("end", "Ram_Wait")
        },
        { "Ram_Wait", Loop(0.25, Rummaging, Turn("head", -22), Gape, Shiver("head", 3)) },
        {
            "Ram_Clap", Once(0.5, Lunge(0.2, Rummaging, Squash("body", 0.18), Turn("head", 26), Spread), Hold(0.5)),
            SoundAt(0, "devil_ram_slap"), On("!StartRam", "Ram_End")
        },
        {
            "Ram_End", Once(0.8, Pose(0.25, Ram, Merry), Pose(0.45, Ducked), Settle(0.8), During(0, 0.3, Shiver("head", 4))),
            SoundAt(0.3f, "devil_ram_morph_end"), On("end", "Idle")
        },

        // The spider
        {
            "Spider_Start",
            Once(1.3,
                WindUp(0.25, Ducked), Lunge(0.4, Spider, Gape), Hold(0.75), WindUp(0.95, Spider, Move("head", 0, -30)),
                Pose(1.3, Spider, Move("head", 0, 620), Stretch("body", 0.08)),
                During(0.25, 0.45, Pop("legs")), During(0.4, 1.3, Sway(Legs, 14, times: 4))),
            SoundAt(0.2f, "devil_spider_head_intro"), On("end", "Spider_Away")
        },
        {
            "Spider_Away",
            Loop(1.2, [.. Alive, Headless, Sway("body", 5), Move("hand-front", 110, 130), Turn("hand-front", -70),
                Bob("hand-front", 36, times: 4), Sway("hand-back", 12, times: 2)]),
            On("!StartSpider", "Spider_End")
        },
        {
            "Spider_End",
            Once(0.9, Cut(0, Spider, Move("head", 0, 620)), Pose(0.35, Spider), Lunge(0.45, Ducked),
                Settle(0.9)),
            SoundAt(0.3f, "devil_spider_morph_end"), On("end", "Idle")
        },

        // The dragon
        { "Morph_Start_Left", Morph(-1), SoundAt(0.2f, "devil_dragon_start"), On("end", "Morph_Left") },
        { "Morph_Start_Right", Morph(1), SoundAt(0.2f, "devil_dragon_start"), On("end", "Morph_Right") },
        { "Morph_Left", Straining(-1), On("!StartDragon", "Morph_End") },
        { "Morph_Right", Straining(1), On("!StartDragon", "Morph_End") },
        {
            "Morph_End",
            Once(0.9, Pose(0.3, Hooded), Lunge(0.42, Ducked), Settle(0.9), During(0, 0.25, Show("gullet")),
                During(0.4, 0.9, Dizzy("head", 5))),
            SoundAt(0.15f, "devil_dragon_morph_end"), On("end", "Idle")
        },

        // The toasting fork
        {
            "Trident_Start",
            Once(0.8, WindUp(0.4, Lean("body", -8), Turn("hand-back", -25), Move("hand-back", 0, -90), Cross), Lunge(0.6, Aloft, Gape),
                Hold(0.8)),
            SoundAt(0, "devil_trident_start"), At<Devil>(0.55f, static devil => devil.StartParts()), On("end", "Trident")
        },
        {
            "Trident",
            Once(1.6, Aloft, Gape, Turn("head", -12), Sway("jaw", 9, times: 6), Dizzy("hand-back", 12, times: 3),
                Dizzy("hand-front", 22, times: 3)),
            SoundAt(0, "devil_trident_attack"), At<Devil>(0.1f, static devil => devil.SpawnProjectiles()),
            At<Devil>(1.5f, static devil => devil.StopParts()), On("end", "Trident_End")
        },
        {
            "Trident_End", Once(1.2, Pose(0.25, Merry), Hold(0.9), Settle(1.2), During(0.2, 0.9, Bob("head", 10, times: 4)),
                Tooting(0, 1.2, times: 2)),
            SoundAt(0, "devil_trident_end"), On("end", "Idle")
        },

        // His exits
        {
            "Death_Start",
            Once(2.2,
                Lunge(0.15, Limp), Hold(0.7), WindUp(1, Ducked, Hide("toast")),
                Lunge(1.2, Aloft, Gape, Spread, Hide("toast"), Show("blaze"), Turn("head", -20)), Hold(1.9),
                Lunge(2.2, Cross, Gape, Hide("toast"), Show("blaze"), Squash("body", 0.15), Move("hand-back", 0, -110)),
                During(0.1, 0.7, Dizzy("head", 7)), During(1.2, 1.9, Shiver("body", 5), Sway("jaw", 9, times: 4))),
            SoundAt(0, "devil_phase_1_death_start"), On("end", "Death_Hole")
        },
        {
            "Death_Hole",
            Once(1.6, Pose(0.2, Merry, Hide("toast"), Move("hand-front", -20, 140)), Hold(0.7), WindUp(0.9, Merry, Stretch("body", 0.1),
                Hide("toast")), Pose(1.3, Below, Hide("toast")), Cut(1.35, Below, Hide("body")),
                During(0.2, 0.8, Sway("hand-front", 30, times: 3))),
            SoundAt(0, "devil_trap_open"), ShakeAt(0, 18, 0.6f), At<Devil>(1, static devil => devil.ShowGoSign())
        },
        { "DeathEasy", Loop(1, Limp, Dizzy("head", 6), Sway("body", 4), Sway("nose", 5, times: 2)) },

        new AnimatorLayer("Morph")
        {
            { "Off", On("OnDragonAttack", "Morph_Attack", clears: "Continue") },
            {
                "Morph_Attack", Once(2.3 + DevilLevelDragonHead.ReturnTime + 0.1, Sway("collar", 6, times: 12)),
                SoundAt(0, "devil_dragon_attack"), At<Devil>(1.7f, static devil => devil.DragonStop()),
                At<Devil>(2.3f, static devil => devil.DragonReverse()), AtEnd<Devil>(static devil => devil.ResetPosition()),
                On("end", "Off")
            },
        },
        new AnimatorLayer("Cape")
        {
            "Off",
            { "Trident_Body", Loop(0.4, Spread, Sway("cape-left cape-right", 6)), On("!StartTrident", "Off") },
        },
        new AnimatorLayer("Fork")
        {
            "Off",
            { "Trident_Attack", Loop(0.25, Show("blaze"), Breathe("blaze", 0.12), Shiver("toast", 2)), On("!StartTrident", "Off") },
        },

        // His head is flat, and is turned over to look the other way. The dragon goes by the stage's left and right.
        new AnimatorLayer("Gaze")
        {
            { "Left", On("Gaze > 0, !StartDragon", "Right") },
            { "Right", Loop(1, Scale("neck", -1, 1)), On("Gaze < 0", "Left"), On("StartDragon", "Left") },
        },
    };

    /// <summary>Beaten, on his plank behind the mask.</summary>
    public static readonly AnimatorScript Unmasked = new("Unmasked")
    {
        {
            "Surrender",
            Loop(0.8, Dazed, Lean("body", 5), Turn("head", 10), Dizzy("head", 5, 1), Move("hand-front", -20, 120),
                Sway("hand-front", 30, times: 2), Turn("hand-back", -30), Sway("cape-left cape-right", 6))
        },
    };

    /// <summary>
    /// Wall is a flag that keeps him raging until it is cleared, while Shoot plays once for 0.3
    /// seconds and returns by itself. If both are set in Idle, Wall wins because it is asked first.
    /// </summary>
    public static readonly AnimatorScript Double = new("Double", "Shoot", "Wall")
    {
        { "Idle", Coaxing, On("Wall", "Wall"), On("Shoot", "Shoot") },
        { "Wall", Raging, On("!Wall", "Idle") },
        { "Shoot", Once(0.3, Lunge(0.1, Cross, Gape), Settle(0.3)), On("end", "Idle") },
    };

    /// <summary>
    /// The head is drawn looking left, so side 1, the right, gets a scale of -1. The Gaze layer
    /// mirrors the neck for the same purpose, and goes back to Left during StartDragon so that the
    /// two do not cancel out.
    /// </summary>
    private static Gesture Facing(int side) => Pose(Hooded, Scale("head", -side, 1));

    /// <summary>
    /// Lays the pleats in an arch from the collar to the head. For side 1 the first is at 10 and 0,
    /// the fifth near the top at 354 and 129, and the eleventh at 870 and about -58, on the way
    /// down to the head at 1100 and -120. Multiplying only the x values and the lean by the side
    /// mirrors it.
    /// </summary>
    private static Gesture Craning(int side) => Pose(
    [
        Facing(side), Gape, Show("gullet"), Lean("body", -8 * side), Move("head", 1100 * side, -120),
        .. Enumerable.Range(0, PleatCount).Select(i => Move($"pleat-{i + 1}", (10 + 86 * i) * side, 130 * Math.Sin(i * 0.36))),
    ]);

    /// <summary>
    /// The head first draws back against its direction, then shoots out and reaches its full length
    /// at 1.05 seconds. It is held there until 2.1, where Straining takes over from the same
    /// Craning pose.
    /// </summary>
    private static Clip Morph(int side) => Once(2.1,
        WindUp(0.2, Ducked), Lunge(0.35, Facing(side), Gape),
        WindUp(0.7, Facing(side), Move("head", -90 * side, 50), Lean("body", 8 * side)),
        Pose(1.05, Craning(side)), Hold(2.1));

    /// <summary>
    /// Lasts until StartDragon is cleared. The ripple is added to the arch that Craning has set, so
    /// Craning must come first, and a plain assignment would flatten the neck. Meanwhile the Morph
    /// layer times the serpent: it stops at 1.7 seconds, turns back at 2.3, and is reset 0.1
    /// seconds after its ReturnTime is over.
    /// </summary>
    private static Clip Straining(int side) => Loop(0.9,
        Craning(side), Bob("hand-front hand-back", 30, times: 4),
        Play(Pleats, static (ref pleat, beat) => pleat.Move.Y += 40 * beat.Turn * beat.Wave(1, beat.Turn * 1.5f)));
}
