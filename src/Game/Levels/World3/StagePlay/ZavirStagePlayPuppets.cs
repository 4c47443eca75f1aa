/*
 * Animates Madame Zavir in her three forms: the Actress who fights on the boards, the small Bride
 * upstage and the Goddess of the last acts. Each script is a set of named states that pair a clip
 * with cues, and the cues move on by parameter or at the clip's end, play sounds, or call back
 * into the actor at a set second. Gameplay hangs on those callbacks: a heart is thrown, she turns
 * round or her teleport starts when the clip reaches that moment. So retiming a clip means
 * retiming its cues. Shared poses stand at the top, and small helpers build arms, vanishing and
 * hovering.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Madame Zavir, on the boards and above them. She plays everything to the gallery.</summary>
internal static class ZavirStagePlayPuppets
{
    /// <summary>
    /// Names of drawing parts, parted by spaces. They are also set into longer lists, as in
    /// $"{Curls} veil", so they must stay plain lists without a space at either end.
    /// </summary>
    private const string Curls = "curl-1 curl-2", Wings = "wing-1 wing-2", Legs = "leg-1 leg-2";

    /// <summary>
    /// Static fields are set from top to bottom, so these poses must stay above the scripts that
    /// use them; below, the scripts would be built from poses not yet made. Arms turns the first
    /// arm the opposite way, so equal numbers give a mirror image: Tada's 95 turns arm-1 by -95 and
    /// arm-2 by 95.
    /// </summary>
    private static readonly Gesture Fanning = Pose(Show("fan"), Arms(5, 112, -5, -95)),
        Tada = Pose(Arms(95, 20, 95, 20), Turn("head", -8), Face("blink", "laugh")),
        Curtsy = Pose(Move("upper", 0, -26), Move("gown", 0, -26), Squash("gown", 0.12), Turn("upper", 12), Arms(30, 15, 30, 15)),
        Swoon = Pose(Turn("upper", -20), Turn("head", -16), Arms(135, 85, 10, 30), Face("weep", "sing")),
        Kick = Pose(
            Turn("doll", -32), Turn("leg-1", -16), Move("leg-1", -4, -10), Turn("leg-2", 55), Turn("upper", 14), Scale("gown", 0.9, 0.9),
            Arms(100, 20, 70, 30), Turn("veil", 50), Face("angry", "laugh")),
        Tucked = Pose(Show("fan"), Move(Legs, 0, 36), Turn("upper", 28), Arms(60, 0, 60, 0), Face("blink", "laugh")),
        Sheltered = Pose(Show("parasol"), Arms(50, 30, 128, 40), Face("angry", "laugh")),
        Aloft = Pose(Arms(88, 22, 88, 22), Turn("wing-1", -14), Turn("wing-2", 14), Scale("halo", 1.2), Face("angry", "sing")),
        Drooping = Pose(Turn("wing-1", 34), Turn("wing-2", -34), Turn("doll", -9), Turn("head", -18), Arms(135, 85, -10, 0));

    /// <summary>
    /// The first string holds triggers, the second a flag that also works negated. OnTeleport is
    /// needed twice, to leave Idle and then to leave Teleport_Start, whose teleport_cr call at 0.9
    /// seconds falls at the end of Vanishing. UmbrellaAttack must still be set when Umbrella_Spin
    /// begins, or the spin ends at once. No cue leads into DiveKick_Transition,
    /// JumpRoll_Transition, Land or Land_and_Turn, so her code plays them by name. Land_and_Turn
    /// mirrors her at 0.29 seconds, when the doll is squeezed to a tenth of its width and the flip
    /// can't be seen.
    /// </summary>
    public static readonly AnimatorScript Actress = new(
        "Madame Zavir", "Continue Jump OnKissAttack OnTeleport OnPhase2 OnIntro OnDeath", "UmbrellaAttack")
    {
        { "Intro", Loop(1, Curtsy, Turn("head", 14), Face("blink", "smile"), Breathe("upper"), Sway("veil", 4)), On("Continue", "Bow") },
        { "Bow", Once(1, Lunge(0.2, Tada), Hold(0.7), Settle(1, Fanning)), On("end", "Idle") },
        {
            "Idle",
            Loop(1.2, Fanning, Blink("eyes"), Sway("fan", 16, times: 4), Sway("gown upper head", 3), Sway($"{Curls} veil", 7)),
            On("Jump", "Jump_TakeOff"), On("OnKissAttack", "Kiss"), On("OnTeleport", "Teleport_Start"),
            On("UmbrellaAttack", "Umbrella_Spin_Start"), On("OnPhase2", "Exit")
        },
        {
            "Jump_TakeOff",
            Once(0.42, WindUp(0.25, Curtsy, Arms(-50, 0, 25, 0), Face("angry", "pout")), Hold(0.42)),
            SoundAt(0, "zavir_vox_attack_mmm_yoh"), On("end", "Jump_Up")
        },
        { "Jump_Up", Once(0.2, Lunge(0.08, Stretch("doll", 0.12), Scale("gown", 0.8, 1), Arms(125, 30, 125, 30), Face("blink", "sing"))) },
        { "DiveKick_Transition", Once(0.12, Lunge(0.1, Kick)), SoundAt(0, "zavir_vox_attack_quick"), On("end", "DiveKick") },
        { "DiveKick", Loop(0.25, Kick, Sway($"veil {Curls}", 14), Shiver("gown", 2)) },
        {
            "JumpRoll_Transition",
            Once(0.25, Lunge(0.12, Show("fan"), Arms(120, 10, 20, 0), Turn("doll", -14), Face("angry", "smile"))),
            On("end", "JumpRoll_Roll")
        },
        { "JumpRoll_Roll", Once(0.5, Tucked, Spin("doll", -2)).Briskly(), On("end", "Fall") },
        { "Fall", Loop(0.3, Scale("gown", 1.1, 0.8), Arms(90, 30, 90, 30), Turn("veil", 70), Face("wide", "smile"), Sway(Legs, 10)) },
        { "Land", Once(0.4, Lunge(0.1, Curtsy, Face("blink", "smile")), Settle(0.4, Fanning)), Lands, On("end", "Idle") },
        {
            "Land_and_Turn",
            Once(0.5, Lunge(0.1, Curtsy, Face("wide", "pout")), Pose(0.29, Scale("doll", 0.1, 1)), Settle(0.5, Fanning)).Briskly(),
            Lands, At<ZavirStagePlayLevelZavir>(0.29f, static zavir => zavir.Mirror()), On("end", "Idle")
        },
        {
            "Kiss",
            Once(1.3,
                WindUp(0.4, Turn("upper", -12), Arms(42, 150, 20, 0), Face("blink", "kiss")), Hold(0.6),
                Lunge(0.72, Turn("upper", 16), Turn("leg-2", 60), Arms(72, 0, 50, 20), Face("open", "kiss")), Hold(1),
                Settle(1.3, Fanning)),
            SoundAt(0.2f, "zavir_zavir_kiss"), At<ZavirStagePlayLevelZavir>(0.72f, static zavir => zavir.SpawnHeart()),
            SoundAt(0.95f, "zavir_vox_laugh_small"), On("end", "Idle")
        },
        {
            "Teleport_Start",
            Vanishing(), SoundAt(0, "zavir_vox_laugh_big"), SoundAt(0.4f, "zavir_zavir_teleport_out"),
            At<ZavirStagePlayLevelZavir>(0.9f, static zavir => zavir.teleport_cr()), On("OnTeleport", "Teleport_Loop")
        },
        { "Teleport_Loop", Loop(0.2, Sheltered, Scale("gown", 1, 0.85), Turn("veil", 70), Sway("shade", 6), Sway(Legs, 8)) },
        {
            "Umbrella_Spin_Start",
            Once(0.6, WindUp(0.25, Curtsy, Face("angry", "smile")), Lunge(0.4, Sheltered), During(0.25, 0.6, Pop("shade"))),
            SoundAt(0.2f, "zavir_zavir_umbrella_intro"), On("end", "Umbrella_Spin")
        },
        {
            "Umbrella_Spin",
            Loop(0.34, Sheltered, Sway("shade", 14), Breathe("shade", 0.12, times: 2), Sway("gown", 7), Sway(Curls, 16)).Briskly(),
            On("!UmbrellaAttack", "Umbrella_Spin_End")
        },
        { "Umbrella_Spin_End", Once(0.6, Pose(0.3, Sheltered, Scale("shade", 0.15, 1.2)), Settle(0.6, Fanning)), On("end", "Idle") },
        { "Exit", Vanishing(), SoundAt(0, "zavir_vox_frustrated"), SoundAt(0.4f, "zavir_zavir_teleport_out"), On("end", "Teleport_GONE") },
        {
            "Teleport_GONE",
            Loop(1, Hide("all")), At<ZavirStagePlayLevelZavir>(0, static zavir => zavir.IsThere = false),
            At<Animator>(0, static animator => animator.Play("Wife")), On("OnIntro", "Intro_Ph2")
        },
        {
            "Intro_Ph2",
            Once(1.3, Cut(0, Tada, Turn("doll", -10), Turn("leg-2", 50)), Hold(0.7), Lunge(0.85, Tada), Settle(1.3, Fanning)),
            SoundAt(0, "zavir_zavir_intro_phase2"), On("end", "Idle")
        },
        {
            "Death_Ph2_Start",
            Once(1.6,
                Lunge(0.1, Arms(90, 0, 90, 0), Move("hat", 0, 26), Face("wide", "sing")), Hold(0.5),
                Pose(0.9, Turn("upper", 22), Arms(-30, -110, -20, -110), Face("weep", "pout")), Lunge(1.3, Swoon), Shiver("upper", 2)),
            SoundAt(0.6f, "zavir_vox_pain_growl"), On("end", "Death_Ph2")
        },
        {
            "Death_Ph2",
            Loop(1, Swoon, Turn("doll", -20), Sway("doll", 5), Sway($"{Legs} veil", 14)),
            SoundAt(0, "zavir_vox_operatic_death")
        },
        { "any", On("OnDeath", "Death_Ph2_Start") },
        new AnimatorLayer("Costume") { { "Bride" }, { "Wife", Loop(1, Swap("hem bodice hat train sleeve-1 sleeve-2", "wife")) } },
    };

    /// <summary>Her small double upstage, as every penny theatre has one for the distance.</summary>
    public static readonly AnimatorScript Bride = new("Bride upstage")
    {
        { "Off", Loop(1, Hide("all")) },
        { "Wave", Loop(0.5, Scale("doll", -1, 1), Hide(Legs), Arms(0, 0, 110, 20), Face("blink", "laugh"), Sway("fore-2 veil", 22)) },
        { "Cry", Loop(0.4, Swoon, Shiver("upper", 2), Sway("veil", 8)) },
    };

    /// <summary>
    /// No cue leads into Phase3_Attack_Start or Phase4_Idle, so her code has to play them by name.
    /// OnPh3Attack must be set before Phase3_Attack begins, since that state leaves as soon as the
    /// flag is clear; Phase3_Death clears it, so a dead storm goddess doesn't keep asking to
    /// attack. Both deaths can interrupt whichever state is playing, and neither leads on by
    /// itself. The Costume layer runs beside the poses: Star swaps costume, hat and prop and hides
    /// the cloud, while the same body goes on moving.
    /// </summary>
    public static readonly AnimatorScript Goddess = new("Goddess", "OnPh3Death OnPh4Death", "OnPh3Attack")
    {
        { "Phase3_Idle", Loop(2, Arms(28, 40, 22, 55), Blink("eyes"), Hovering(), Sway("fore-1 fore-2 head", 6)) },
        {
            "Phase3_Attack_Start",
            Once(0.45, WindUp(0.2, Arms(-10, -90, -10, -90), Squash("doll", 0.05), Face("blink", "pout")), Lunge(0.35, Aloft)),
            SoundAt(0, "zavir_angel_idle"), On("end", "Phase3_Attack")
        },
        {
            "Phase3_Attack",
            Loop(0.5, Aloft, Hovering(), Sway("fore-1 fore-2", 16, times: 2), Breathe("mouth", 0.12, times: 2)),
            On("!OnPh3Attack", "Phase3_Attack_End")
        },
        {
            "Phase3_Attack_End",
            Once(0.8, Pose(0.4, Aloft), Settle(0.8, Arms(28, 40, 22, 55), Face("open", "laugh"))),
            On("end", "Phase3_Idle")
        },
        {
            "Phase3_Death",
            Loop(0.6, Drooping, Move("hat", 12, 14), Turn("cloud", 12), Face("weep", "sing"), Shiver("doll", 3), Sway(Legs, 12)),
            At<Animator>(0, static animator => animator.SetBool("OnPh3Attack", false)), SoundAt(0, "zavir_angel_death")
        },
        {
            "Phase4_Idle",
            Loop(2.4,
                Pose(0.5, Arms(85, 30, 85, 30), Turn("head", -8), Face("blink", "laugh")), Hold(0.9),
                Pose(1.4, Arms(40, 20, 42, 150), Turn("head", 8), Face("blink", "kiss")),
                Lunge(1.7, Arms(50, 20, 75, 0), Face("open", "kiss")), Settle(2.4, Arms(60, 30, 60, 30), Face("open", "laugh")),
                Hovering(3), Sway(Legs, 16, times: 3))
        },
        { "Phase4_Death", Loop(1.4, Drooping, Move("halo", 20, -30), Face("weep", "sing"), Sway("flown", 2), Sway(Legs, 8)) },
        { "any", On("OnPh3Death", "Phase3_Death"), On("OnPh4Death", "Phase4_Death") },
        new AnimatorLayer("Costume") { { "Storm" }, { "Star", Loop(1, Swap("costume hat prop", "star"), Hide("cloud")) } },
    };

    /// <summary>
    /// A property and not a field, so each landing state gets a cue made for it, and its place
    /// below the scripts doesn't matter to them.
    /// </summary>
    private static Cue Lands => SoundAt(0, "zavir_zavir_land");

    /// <summary>By how many degrees each arm and forearm is raised, the left of the picture first.</summary>
    private static Gesture Arms(double arm1, double fore1, double arm2, double fore2) =>
        Pose(Turn("arm-1", -arm1), Turn("fore-1", -fore1), Turn("arm-2", arm2), Turn("fore-2", fore2));

    /// <summary>Being paper, she has only to turn edge on.</summary>
    private static Clip Vanishing() => Once(0.9,
        Lunge(0.25, Tada), Hold(0.4), Pose(0.52, Tada, Scale("doll", 0.1, 1)), Pose(0.64, Tada, Scale("doll", -0.8, 1.05)),
        Pose(0.8, Tada, Scale("doll", 0.05, 1.2)), Cut(0.85, Hide("all"))).Briskly();

    /// <summary>
    /// Narrows the wings as if they were beating towards us. The factor is 1 at the start of a
    /// beat, 1 - 0.07 * 2 = 0.86 halfway and 1 again at the end, so a loop closes without a jump as
    /// long as beats is a whole number. Phase4_Idle asks for 3 beats in 2.4 seconds, or 0.8 seconds
    /// each. Multiplying keeps whatever scale the part already has.
    /// </summary>
    private static Act Hovering(int beats = 1) => Play(Wings, (ref part, beat) =>
        part.Scale *= new Vector2(1 - 0.07f * (1 - MathF.Cos(beat.Share * beats * MathF.Tau)), 1));
}
