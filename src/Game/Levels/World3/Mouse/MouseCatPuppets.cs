/*
 * Holds the animation scripts for four actors of the mouse level: the cat, the cat peeking in, her
 * paw, and the ghost mice. Game code sets the triggers and flags named at the head of each script,
 * and cues at set times call back into the cat or the ghost. Poses and clips that more than one
 * state needs are kept as gestures or as small methods, several of which take a side of -1 for
 * left and 1 for right. The gestures must stay above the scripts, because static fields are set in
 * the order written.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The cat is all stuffing: she flops and squashes, and her buttons do the looking.</summary>
internal static class MouseCatPuppets
{
    /// <summary>
    /// Part names separated by spaces, so that one clip moves the whole group.
    /// </summary>
    private const string Ears = "ear-1 ear-2", Whiskers = "whiskers-1 whiskers-2";
    /// <summary>
    /// How far from the middle the head appears when she peeks; the side gives it its sign.
    /// </summary>
    private const float WindowX = 330;

    /// <summary>
    /// Fields in one declaration are set from left to right, so EarsBack must come before Gaping,
    /// which includes it. Caged turns the ears the other way, and the jail states share it so that
    /// the cage stays in view from one to the next.
    /// </summary>
    private static readonly Gesture EarsBack = Pose(Turn("ear-1", 22), Turn("ear-2", -22)),
        Gaping = Pose(Face("wide", "gape"), Stretch("head", 0.06), EarsBack),
        Caged = Pose(Show("cage"), Face("wide", "gape"), Turn("ear-1", -25), Turn("ear-2", 25), Scale(Ears, 0.75)),
        Undone = Pose(Face("loose", "sad"), Show("stuffing"), Turn("ear-1", 45), Turn("ear-2", -50), Move("head", 0, -60)),
        Aloft = Pose(Turn("arm-1", -95), Face("cross", "oh"), Lean("ghost", -10));

    /// <summary>
    /// Body, tail and head are separate layers, so she breathes and swings her tail during a claw
    /// attack. In the intro the wall break ends at 0.9, as her small head starts to grow, and
    /// EatMouse runs at 2.3, after the second lunge lands at 2.25 and before the mouth has closed
    /// at 2.7. Idle offers a blink twice in each half second. Claw and jail states loop until
    /// Continue, so whoever starts an attack must also send that. Die can interrupt any head state
    /// and has no way out.
    /// </summary>
    public static readonly AnimatorScript Cat = new(
        "Cat", "StartIntro StartClawLeft StartClawRight StartGhostMouse Continue SwitchTailDirection Die", "Blinking", layer: "Body")
    {
        { "Idle", Loop(1.6, Breathe("body", 0.015)) },
        new AnimatorLayer("Tail")
        {
            { "Idle_Right", Loop(1, Turn("tail", -14), Sway("tail tip", 4)), On("SwitchTailDirection", "To_Left") },
            { "To_Left", Once(0.5, Pose(0.5, Turn("tail", 8), Turn("tip", 30))), On("end", "Idle_Left") },
            { "Idle_Left", Loop(1, Turn("tail", 8), Turn("tip", 30), Sway("tail tip", 4)), On("SwitchTailDirection", "To_Right") },
            { "To_Right", Once(0.5, Pose(0.5, Turn("tail", -14))), On("end", "Idle_Right") },
        },
        new AnimatorLayer("Head")
        {
            { "Away", On("StartIntro", "Intro") },
            {
                "Intro",
                Once(3.6,
                    Cut(0, Scale("head", 0.5)), Hold(0.9), Lunge(1.1, Gaping, Scale("head", 1.12)), Hold(1.5),
                    WindUp(2, Face("sly", "grin"), Move("head", 0, 50), Move("eyes", 0, -14)),
                    Lunge(2.25, Gaping, Move("head", 0, -180), Scale("head", 1.15)), Hold(2.35),
                    Pose(2.7, Face("blink", "full"), Squash("head", 0.1)), Hold(3.2), Settle(3.6),
                    During(2.6, 3.2, Breathe("head", 0.06, times: 3))),
                SoundAt(0, "level_mouse_cat_intro"), ShakeAt(0, 10, 0.6f), ShakeAt(0.9f, 22, 0.8f),
                At<MouseLevelCat>(0, static cat => cat.StartWallBreak()), At<MouseLevelCat>(0.9f, static cat => cat.EndWallBreak()),
                At<MouseLevelCat>(2.3f, static cat => cat.EatMouse()),
                On("end", "Idle")
            },
            {
                "Idle", Loop(0.5, Bob("head", 6), Sway(Whiskers, 4), Sway(Ears, 2)),
                At<MouseLevelCat>(0, static cat => cat.BlinkMaybe()), At<MouseLevelCat>(0.25f, static cat => cat.BlinkMaybe()),
                On("StartClawLeft", "Claw_Left_Start"), On("StartClawRight", "Claw_Right_Start"), On("StartGhostMouse", "Jail_Start"),
                On("Blinking", "Blink")
            },
            {
                "Blink", Once(0.2, Swap("eyes", "blink")), At<MouseLevelCat>(0, static cat => cat.BlinkMaybe()), On("end", "Idle")
            },
            { "Claw_Left_Start", Pounce(-1), On("end", "Claw_Left") },
            { "Claw_Left", Watch(1), On("Continue", "Claw_Left_End") },
            { "Claw_Left_End", Once(0.417, Settle(0.417)), On("end", "Idle") },
            { "Claw_Right_Start", Pounce(1), On("end", "Claw_Right") },
            { "Claw_Right", Watch(-1), On("Continue", "Claw_Right_End") },
            { "Claw_Right_End", Once(0.417, Settle(0.417)), On("end", "Idle") },
            {
                "Jail_Start",
                Once(0.9,
                    Cut(0, Show("cage"), Move("cage", 0, 470)), Pose(0.4, Show("cage"), Move("cage", 0, 380), Face("wide", "sad")),
                    Lunge(0.6, Caged, Squash("head", 0.1)), Settle(0.9, Caged)),
                SoundAt(0.3f, "level_mouse_cat_jail_start"), ShakeAt(0.6f, 6, 0.2f), On("end", "Jail_Rattle")
            },
            { "Jail_Rattle", Once(0.1, Caged), At<MouseLevelCat>(0, static cat => cat.SpawnGhostMice()), On("end", "Jail_Loop") },
            { "Jail_Loop", Loop(0.4, Caged, Sway("head", 4), Shiver("cage", 3), Sway(Whiskers, 10)), On("Continue", "Jail_End") },
            {
                "Jail_End",
                Once(0.8,
                    WindUp(0.25, Caged, Squash("head", 0.15)), Lunge(0.5, Gaping, Show("cage"), Move("cage", 0, 480)), Cut(0.55, Gaping),
                    Settle(0.8)),
                SoundAt(0.25f, "level_mouse_cat_jail_end"), On("end", "Idle")
            },
            { "Die", Loop(1.2, Undone, Dizzy("head", 4), Sway("button", 18, times: 2), Breathe("stuffing", 0.04, times: 2)) },
            { "any", On("Die", "Die") },
        },
    };

    /// <summary>
    /// The transition with IsRight stands before the plain one, which would match for both sides.
    /// Each peek returns to Away, where the head is hidden and she waits for the next trigger. Mood
    /// is a layer of its own, so the hungry face lies over whichever peek is playing; once IsPhase2
    /// has made her hungry, nothing leads back to Curious.
    /// </summary>
    public static readonly AnimatorScript Peeking = new("Peeking cat", "Peek", "IsRight IsPhase2")
    {
        { "Away", Loop(1, Hide("head")), On("Peek, IsRight", "Right"), On("Peek", "Left") },
        { "Left", Peek(-1), On("end", "Away") },
        { "Right", Peek(1), On("end", "Away") },
        new AnimatorLayer("Mood")
        {
            { "Curious", On("IsPhase2", "Hungry") },
            { "Hungry", Loop(1, Face("sly", "grin")) },
        },
    };

    /// <summary>
    /// The blows take their length from the paw's own constants, so the picture lands when the paw
    /// does. In Attack_Next the raise ends at 0.08, so LaterBlow must stay longer than that.
    /// Attack_Hit has no transition on its end: the paw stays down until Attack strikes again or
    /// Leave draws it back, and after Leave the next strike is a first blow again.
    /// </summary>
    public static readonly AnimatorScript Paw = new("Paw", "Attack Leave")
    {
        { "Idle", On("Attack", "Attack_First") },
        {
            "Ready", Once(1, Lunge(0.3, Move("paw", 175, 230), Turn("hand", 25)), During(0.3, 1, Shiver("hand", 3))),
            SoundAt(0, "level_mouse_cat_meow_voice"), On("Attack", "Attack_First")
        },
        { "Attack_First", Once(MouseLevelCatPaw.FirstBlow, Pose(MouseLevelCatPaw.FirstBlow)).Briskly(), On("end", "Attack_Hit") },
        {
            "Attack_Next",
            Once(MouseLevelCatPaw.LaterBlow, Pose(0.08, Move("paw", 0, 90), Turn("hand", 16)), Pose(MouseLevelCatPaw.LaterBlow)).Briskly(),
            On("end", "Attack_Hit")
        },
        {
            "Attack_Hit", Once(0.1, Squash("hand", 0.12)), SoundAt(0, "level_mouse_cat_paw_attack"),
            On("Attack", "Attack_Next"), On("Leave", "Leave")
        },
        { "Leave", Once(1.8, Shiver("hand", 2)), On("end", "Idle") },
    };

    /// <summary>
    /// Triggers can be left over from an earlier life, so Spawn clears the attacks and Continue,
    /// and Death clears Spawn; without this a new ghost could attack by itself or a dead one rise
    /// at once. The ringing states play once and then hold, as only Continue leads on. The shot
    /// leaves at 0.08, shortly before the arm reaches the end of its throw. Death ends in
    /// Unspawned, so the same ghost can be used again.
    /// </summary>
    public static readonly AnimatorScript Ghost = new("Ghost mouse", "Spawn AttackBlue AttackPink Continue Die")
    {
        { "Unspawned", Loop(1, Hide("ghost")), On("Spawn", "Intro", clears: "AttackBlue AttackPink Continue") },
        {
            "Intro", Once(MouseLevelGhostMouse.RiseTime, Face("open", "oh"), Pop("ghost", 1), Sway("wisp ghost", 14, times: 2)),
            SoundAt(0, "level_mouse_ghost_mouse_wail"), On("end", "Idle_A")
        },
        { "Idle_A", Hover(), On("AttackBlue", "Attack_Blue_Loop"), On("AttackPink", "Attack_Pink_Loop") },
        { "Attack_Blue_Loop", Ring("blue"), Laugh, On("Continue", "Attack_Blue") },
        { "Attack_Blue", Throw(), Swish, At<MouseLevelGhostMouse>(0.08f, static ghost => ghost.FireBlue()), On("end", "Idle_B") },
        { "Attack_Pink_Loop", Ring("brass"), Laugh, On("Continue", "Attack_Pink") },
        { "Attack_Pink", Throw(), Swish, At<MouseLevelGhostMouse>(0.08f, static ghost => ghost.FirePink()), On("end", "Idle_B") },
        { "Idle_B", Once(0.2, Sway("wisp", 8)), On("end", "Idle_A") },
        {
            "Death",
            Once(0.8, Face("blink", "oh"), Drift("ghost", 0, 90), Sway("ghost", 20, times: 3), During(0.3, 0.8, Vanish("ghost"))),
            SoundAt(0, "level_mouse_ghost_death_start"), SoundAt(0.6f, "level_mouse_ghost_death"), On("end", "Unspawned")
        },
        { "any", On("Die", "Death", clears: "Spawn") },
    };

    /// <summary>
    /// Shared by both ringing states, so that blue and pink attacks announce themselves alike.
    /// </summary>
    private static Cue Laugh => SoundAt(0, "level_mouse_ghost_mouse_laugh");

    /// <summary>
    /// Plays at the start of either throw, 0.08 seconds ahead of the shot.
    /// </summary>
    private static Cue Swish => SoundAt(0, "level_mouse_ghost_attack");

    /// <summary>
    /// She leans to one side and is ready at 0.35, then holds until 0.65 as a warning before the
    /// claw state begins. With a side of -1 the head goes to -70, turns by 12 and the eyes go to
    /// -14.
    /// </summary>
    private static Clip Pounce(int side) => Once(0.65,
        WindUp(0.35, Face("sly", "gape"), EarsBack, Move("head", 70 * side, 10), Turn("head", -12 * side), Move("eyes", 14 * side)),
        Hold(0.65));

    /// <summary>
    /// The claw states pass the side opposite to that of the pounce: after Pounce(-1) comes
    /// Watch(1), and her eyes go to 12, across to the other side.
    /// </summary>
    private static Clip Watch(int side) => Loop(0.4, Face("sly", "grin"), EarsBack, Move("eyes", 12 * side, -8), Sway(Whiskers, 7));

    /// <summary>
    /// For the right side she starts at (330, -330), below the window, is up by 0.6, slides out to
    /// 480 by 1.7, and is down again at 3 where she began. The matching ends let Away hide the head
    /// without a jump.
    /// </summary>
    private static Clip Peek(int side) => Once(3,
        Cut(0, Move("head", WindowX * side, -330)), Pose(0.6, Move("head", WindowX * side, 0)), Hold(1.3),
        Pose(1.7, Move("head", (WindowX + 150) * side, 0), Turn("head", 8 * side)), Hold(2.4), Pose(3, Move("head", WindowX * side, -330)));

    /// <summary>
    /// The wisp sways twice for each bob of the ghost, and both fit the 1.4 second loop.
    /// </summary>
    private static Clip Hover() => Loop(1.4, Blink("eyes"), Bob("ghost", 14), Sway("wisp", 14, times: 2), Sway("arm-1 arm-2 ears", 9));

    /// <summary>
    /// Swaps in the picture of the named bell, the visible difference between the blue and the pink
    /// attack. The arm is up by 0.2 and stays there.
    /// </summary>
    private static Clip Ring(string bell) =>
        Once(0.6, Show("bell"), Swap("bell", bell), WindUp(0.2, Aloft), Hold(0.6), Sway("bell", 18, times: 3));

    /// <summary>
    /// Swings the arm from the -95 of Aloft to 40 in a tenth of a second, then settles. Moving the
    /// lunge means moving the shots at 0.08 too.
    /// </summary>
    private static Clip Throw() => Once(0.45, Lunge(0.1, Turn("arm-1", 40), Lean("ghost", 16), Face("cross", "grin")), Settle(0.45));
}
