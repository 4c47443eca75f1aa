/*
 * Describes how one cyclops drawing moves in three roles: Peeking follows the players with its
 * eye, Wading walks behind the scenery and throws rocks, Chasing runs and falls. Each script is a
 * set of states with a clip, cues and exits; game code sets the named parameters, and in Wading
 * the cues call back into the Giant at set times. The gestures, clips and cues on top are shared
 * between states, so changing one alters several. They must stay above the scripts, since static
 * fields are set in the order they are written.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Giant = Game.MountainPlatformingLevelCyclopsBG;

namespace Game;

/// <summary>A peak with a forest for a beard and the surveyor's flag still in its summit. It plays three parts.</summary>
internal static class MountainCyclopsPuppet
{
    /// <summary>
    /// Angry has to come before Laden, which is built from it. Sunk lowers everything by 860 and
    /// serves both as the hidden start of Wading and as the end of the fall.
    /// </summary>
    private static readonly Gesture Angry = Pose(Swap("mouth", "roar"), Move("brow", -4, -12), Turn("brow", 10)),
        Startled = Pose(Swap("mouth", "oh"), Move("brow", 0, 22), Scale("pupil", 0.55)),
        Sunk = Move("all", 0, -860),
        Low = Pose(Move("hand-front hand-back", 0, -90), Turn("head", 8)),
        Laden = Pose(Show("boulder"), Move("hand-front", -10, 400), Move("hand-back", 10, 400), Move("head", 0, -40), Angry);

    private static readonly Act Flag = Sway("flag", 10, times: 2);

    /// <summary>
    /// Recovering begins with the hands at 470 and the angry face, just where the throw in Attack
    /// ends, so there is no jump between the two.
    /// </summary>
    private static readonly Clip Setting = Once(0.17, Breathe("body", 0.03)),
        Turning = Once(0.4, Pose(0.2, Scale("head", 0.7, 1), Scale("body", 0.85, 1), Swap("eye", "blink")), Settle(0.4)),
        Recovering = Once(0.4, Cut(0, Move("hand-front hand-back", 0, 470), Angry), Settle(0.4));

    /// <summary>
    /// Turns falls at 0.2, halfway through Turning, when head and body are squeezed narrowest; at
    /// another time the change of side would show.
    /// </summary>
    private static readonly Cue Walks = At<Giant>(0, static giant => giant.StartWalking()),
        Stands = At<Giant>(0, static giant => giant.StopWalking()),
        Turns = At<Giant>(0.2f, static giant => giant.OnTurn());

    /// <summary>
    /// Shared by Idle and Walk. OnAttack has no exit in the other states.
    /// </summary>
    private static readonly Exit Dives = On("OnAttack", "Attack_Start");

    /// <summary>
    /// There is no direct way between Left and Right. When SideOn goes from 0 to 2, Left leaves for
    /// Middle because it is no longer 0, and Middle goes on to Right. With 1 it rests in Middle.
    /// </summary>
    public static readonly AnimatorScript Peeking = new("Peek", ints: "SideOn")
    {
        { "Left", Watching(-24, 4), On("SideOn != 0", "Middle") },
        { "Middle", Watching(6, 0), On("SideOn = 0", "Left"), On("SideOn = 2", "Right") },
        { "Right", Watching(36, -4), On("SideOn != 2", "Middle") },
    };

    /// <summary>
    /// Goes from Hidden through Intro to Idle, and isIdle then decides between standing and
    /// walking. Attack_Start has no exit at its end: the giant stays down until Continue is set.
    /// After Attack the exit with isIdle stands first, since the plain one would fit as well. Open
    /// has no exit either, so a blink has to be started from code.
    /// </summary>
    public static readonly AnimatorScript Wading = new("Giant", "StartCyclops OnAttack OnTurn Continue", bools: "isIdle")
    {
        { "Hidden", Loop(1, Sunk), On("StartCyclops", "Intro") },
        {
            "Intro",
            Once(1, Cut(0, Sunk, Startled), Lunge(0.45, Startled, Move("hand-front hand-back", 0, 160)), Hold(0.7), Pose(1, Angry)),
            SoundAt(0, "castle_giant_startle"),
            On("end", "Idle")
        },
        {
            "Idle",
            Loop(0.9, Breathe("body", 0.02), Bob("head", 5), Bob("hand-front hand-back", 10), Flag),
            At<Giant>(0.4f, static giant => giant.BlinkMaybe()),
            Dives, On("OnTurn", "Turn"), On("!isIdle", "Idle_To_Walk")
        },
        { "Idle_To_Walk", Setting, On("end", "Walk") },
        {
            "Walk",
            Loop(1, Bob("body", 22, times: 2), Lean("body", 4), Swing("hand-front hand-back", -50), Sway("head", 3), Flag),
            Walks, Dives, On("OnTurn", "Turn_To_Walk"), On("isIdle", "Walk_To_Idle")
        },
        { "Walk_To_Idle", Setting, Stands, On("end", "Idle") },
        { "Turn", Turning, Turns, On("end", "Idle") },
        { "Turn_To_Walk", Turning, Stands, Turns, On("end", "Walk") },
        {
            "Attack_Start",
            Once(0.3, Pose(0.3, Low, Angry)),
            Stands, At<Giant>(0, static giant => giant.SlideDown()), On("Continue", "Attack")
        },
        {
            "Attack",
            Once(0.85,
                Cut(0, Laden), Hold(0.4), WindUp(0.7, Laden, Squash("body", 0.1)),
                Lunge(0.85, Move("hand-front hand-back", 0, 470), Stretch("body", 0.05), Angry)),
            At<Giant>(0, static giant => giant.SlideUp()),
            SoundAt(0, "castle_giant_rock_throw_appear"),
            At<Giant>(0.72f, static giant => giant.DropRocks()),
            SoundAt(0.7f, "castle_giant_rock_throw"),
            On("end, isIdle", "Attack_To_Idle"),
            On("end", "Attack_To_Walk")
        },
        { "Attack_To_Idle", Recovering, On("end", "Idle") },
        { "Attack_To_Walk", Recovering, On("end", "Walk") },
        new AnimatorLayer("Eye") { { "Open", Loop(1) }, { "Blink", Once(0.15, Swap("eye", "blink")), On("end", "Open") } },
    };

    /// <summary>
    /// Waiting has no exit, so code must start Run itself. The body bobs twice in the 1.5 seconds
    /// of the loop, and the footsteps at 0.02 and 0.75 keep time with it; change the length and the
    /// sounds together. The fall is out of sight by 2, before Gone hides the drawing.
    /// </summary>
    public static readonly AnimatorScript Chasing = new("Cyclops", "OnFall")
    {
        { "Waiting", Loop(1) },
        {
            "Run",
            Loop(1.5,
                Angry, Lean("body", 6), Move("head", -20, -8), Move("hand-back", 30, 90), Move("hand-front", 20, 50),
                Bob("body", 26, times: 2), Swing("hand-front hand-back", -44), Sway("head", 4),
                Bob("beard", -8, times: 4), Flag, Blink("eye")),
            SoundAt(0.02f, "castle_giant_rock_chase_footstep"), ShakeAt(0.02f, 10, 0.5f),
            SoundAt(0.75f, "castle_giant_rock_chase_footstep"),
            On("OnFall", "Fall")
        },
        {
            "Fall",
            Once(2.2,
                Lunge(0.25, Startled, Turn("body", 16), Move("hand-front hand-back", -90, 300), Move("summit", -10, 50)),
                Pose(0.9, Startled, Turn("body", 9), Move("hand-front hand-back", 20, 380)),
                Hold(1.1),
                Lunge(2, Sunk, Swap("eye", "blink"), Swap("mouth", "oh"), Turn("body", 34), Move("hand-front hand-back", 0, 420)),
                Hold(2.2),
                During(0.25, 1.6, Swing("hand-front hand-back", 60, times: 4))),
            SoundAt(0, "castle_giant_rock_chase_death"), ShakeAt(0, 10, 0.5f), ShakeAt(2, 10, 0.5f),
            On("end", "Gone")
        },
        { "Gone", Loop(1, Hide("all")) },
    };

    /// <summary>
    /// The pupil looks 30 to either side of its middle at 6, which gives -24 and 36, while the head
    /// tilts by 4 the other way.
    /// </summary>
    private static Clip Watching(double beside, double tilt) => Loop(2.2,
        Move("pupil", beside, -10), Turn("head", tilt), Move("hand-front hand-back", 0, 110),
        Bob("brow", 8), Bob("head", 6), Flag, Blink("eye"));
}
