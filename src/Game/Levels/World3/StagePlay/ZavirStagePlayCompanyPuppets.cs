/*
 * Holds the animation scripts of the wedding company, the window's tenants and the audience, with
 * the gestures and clip builders they share. A state moves on at its end or on a named signal, and
 * notes under "any" apply whatever state is playing. States that no note leads to, such as OhNo,
 * Tuck_Down or Cry, are there to be played by name from code. The builders at the end take a
 * length, an angle or a side, so that similar states keep one rhythm and differ only in those
 * numbers.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The supporting cast and the audience. Whoever is only printed, not inked, stays out of the fight.</summary>
internal static class ZavirStagePlayCompanyPuppets
{
    private const string Arms = "arm-1 arm-2";

    /// <summary>
    /// Static fields are filled from top to bottom, so these must stay above the scripts that use
    /// them. Folded presses the tenant to 3 hundredths of its height, which is how one sinks behind
    /// the sill and comes up again.
    /// </summary>
    private static readonly Gesture Cheering = Pose(Raised(130), Scale("tuft", 1, 1.4), Face("blink", "sing")),
        Aghast = Pose(Raised(150), Scale("tuft", 1, 2), Face("wide", "sing")),
        Cowering = Pose(Raised(115), Scale("man", 1.1, 0.72), Move("head", 0, -10), Scale("tuft", 1, 0.5), Face("wide", "sing")),
        Folded = Scale("tenant", 1, 0.03);

    /// <summary>
    /// Married and Dead cut in from any state, and Tada then waits for Drive. Death runs for 0.25
    /// and falls into Flat, which has no exit and so keeps the squashed pose.
    /// </summary>
    public static readonly AnimatorScript Fiance = new("Fiance", "Continue Married Drive Dead")
    {
        { "Idle", Loop(1.2, Breathe("body"), Blink("eyes")), On("Continue", "Move") },
        { "Move", Loop(0.6, Sway("leg-1 leg-2", 18), Sway("man", 3), Sway(Arms, 12), Blink("eyes")) },
        { "OhNo", Once(0.5, Aghast, Shiver("body", 2)), On("end", "Move") },
        { "Yay", Once(0.9, Cheering, Bob("body", 18, times: 3)), On("end", "Move") },
        { "Tada_Start", Once(1, WindUp(0.4, Squash("man", 0.15)), Lunge(0.6, Cheering)), On("end", "Tada") },
        { "Tada", Loop(0.5, Cheering, Sway(Arms, 14)), On("Drive", "Drive") },
        { "Drive", Loop(0.4, Cheering, Hide("stand"), Move("man", 10, 26), Sway("tuft", 14), Sway(Arms, 20)) },
        { "Death", Once(0.25, Aghast, Turn("head", -20), Shiver("man", 3)), On("end", "Flat") },
        { "Flat", Once(0.15, Lunge(0.12, Aghast, Scale("man", 1.35, 0.3))) },
        { "any", On("Married", "Tada_Start"), On("Dead", "Death") },
    };

    /// <summary>
    /// Tuck_Down ends in Cower_Left whichever way the priest should look; if isLookingRight is
    /// already set, that state passes straight on to Cower_Right. Stand_Up cuts to the cowering
    /// pose at 0 so that he rises from where he crouched. Tuck_Down_Disappear flattens him by 0.55
    /// and only then hides him.
    /// </summary>
    public static readonly AnimatorScript Priest = new("Priest", "CarAppeared Continue", "isLookingRight")
    {
        { "Idle", Loop(1.5, Breathe("body"), Face("blink", "smile")), On("Continue", "Look_Around") },
        {
            "Look_Around",
            Once(1.8, Pose(0.3, Turn("head", 14), Face("wide", "smile")), Hold(0.7), Pose(1, Turn("head", -14)), Hold(1.5), Settle(1.8)),
            On("end", "Idle")
        },
        { "Tuck_Down", Once(0.5, WindUp(0.15, Aghast), Lunge(0.35, Cowering), Hold(0.5)), On("end", "Cower_Left") },
        { "Cower_Left", Cower(1), On("isLookingRight", "Cower_Right") },
        { "Cower_Right", Cower(-1), On("!isLookingRight", "Cower_Left") },
        {
            "Stand_Up",
            Once(0.7, Cut(0, Cowering), Lunge(0.35, Stretch("body", 0.1), Scale("tuft", 1, 1.5)), Settle(0.7)), On("end", "Idle")
        },
        { "Bless", Loop(0.8, Raised(110), Face("blink", "sing"), Sway(Arms, 16)) },
        { "Tuck_Down_Disappear", Once(0.6, Lunge(0.15, Aghast), Pose(0.55, Scale("man", 1, 0.03)), Cut(0.6, Hide("all"))) },
        { "any", On("CarAppeared", "Bless") },
    };

    /// <summary>
    /// In Off the stricter test stands first, because a plain Peek would match with isDiag set as
    /// well, and the diagonal peek would lose its turn.
    /// </summary>
    public static readonly AnimatorScript Peeker = new("In the wings", "Peek", "isDiag")
    {
        { "Off", Loop(1, Hide("all")), On("Peek, isDiag", "Peek_Diagonal"), On("Peek", "Peek") },
        { "Peek", Peeking(2.5, Face("wide", "smile")), On("end", "Off") },
        { "Peek_Diagonal", Peeking(2.5, Pose(Move("man", 55, 0), Turn("man", 28))), On("end", "Off") },
        { "Cry", Peeking(3, Pose(Raised(155), Face("blink", "sing"))), On("end", "Off") },
        { "Shake", Peeking(3, Aghast), On("end", "Off") },
    };

    /// <summary>
    /// The ring sounds at 0.2, while the arm is still drawing back; the throw itself lands at 0.65,
    /// just before the return to Idle at 0.7.
    /// </summary>
    public static readonly AnimatorScript Ghost = new("Fiance's ghost", "OnDeath")
    {
        { "Idle", Loop(1.4, Bob("man", 8), Sway(Arms, 10), Blink("eyes")) },
        {
            "Puppet_Attack_Start",
            Once(0.7,
                WindUp(0.45, Turn("body", 14), Turn("arm-2", 160), Face("wide", "sing")),
                Lunge(0.65, Turn("body", -12), Turn("arm-2", 60))),
            SoundAt(0.2f, "zavir_fiance_ring"), On("end", "Idle")
        },
        { "Dead", Loop(1.6, Turn("body", -35), Turn("head", -25), Face("blink", "sing"), Sway("man", 4)) },
        { "any", On("OnDeath", "Dead") },
    };

    /// <summary>
    /// The tenant's looks are on a layer of their own, so Dead can play for whoever is at the
    /// window without changing who that is. Girl needs no clip, being the drawing as it stands,
    /// while Boy and Nun swap it. The nun's clip has no note for its end, so she stays until
    /// another state is played or Dead comes.
    /// </summary>
    public static readonly AnimatorScript Window = new("Window", "Dead")
    {
        { "Off", Loop(1, Hide("all")) },
        { "Window_Baby_Girl", Tantrum(), [Cast("Girl"), SoundAt(0.2f, "zavir_baby_girl"), .. Throws] },
        { "Window_Baby_Boy", Tantrum(), [Cast("Boy"), SoundAt(0.2f, "zavir_baby_boy"), .. Throws] },
        {
            "Window_Nun",
            Once(1, Hide("milk"), Show("rule"), Cut(0, Folded), Lunge(0.2), WindUp(0.6, Turn("arm", -40)), Lunge(0.7, Turn("arm", 70))),
            Cast("Nun"), SoundAt(0.1f, "zavir_nun_tut")
        },
        {
            "Dead",
            Once(1.6, Face("weep", "bawl"), Hide("milk"), Hold(1.45), Pose(1.6, Folded), Shiver("tenant", 2), Sway("arm", 25, times: 5)),
            SoundAt(0, "zavir_baby_bawl"), On("end", "Off")
        },
        { "any", On("Dead", "Dead") },
        new AnimatorLayer("Tenant") { { "Girl" }, { "Boy", Loop(1, Swap("who", "boy")) }, { "Nun", Loop(1, Swap("who", "nun")) } },
    };

    /// <summary>
    /// isRidden is a lasting flag and not a passing signal: it leads into Strain when set and back
    /// to Flutter when cleared.
    /// </summary>
    public static readonly AnimatorScript Cupid = new("Cupid", "", "isRidden")
    {
        { "Flutter", Loop(0.8, Sway("wing-1 wing-2", 16, times: 2), Sway("leg-1 leg-2", 16), Bob("cherub", 3)), On("isRidden", "Strain") },
        {
            "Strain",
            Loop(0.6, Sway("seat", 4), Sway("wing-1 wing-2", 30, times: 3), Sway("leg-1 leg-2", 30, times: 2), Shiver("cherub", 1),
                Face("wide", "puff")),
            SoundAt(0, "zavir_bg_cupid_strain"), On("!isRidden", "Flutter")
        },
        { "Roll_Up", Once(3.5, Pose(3.5, Move("all", 0, 250)), Sway("wing-1 wing-2", 16, times: 9)) },
    };

    public static readonly AnimatorScript Car = new("Swan")
    {
        { "Roll", Loop(0.5, Spin("wheel-1 wheel-2"), Bob("coach", 3, times: 2), Sway("cans", 7, times: 2)) },
    };

    /// <summary>
    /// ZavirStagePlayApplauseHandler picks A or B by these names for each hand. The two lengths
    /// differ so that neighbours do not clap in step.
    /// </summary>
    public static readonly AnimatorScript Hands = new("Hands") { { "A", Clapping(0.34) }, { "B", Clapping(0.42) } };

    /// <summary>
    /// ZavirStagePlayApplauseHandler plays Rose_1_A or Rose_2_A by name and waits for it to end, so
    /// the toss's 0.7 is also the wait before the rose flies. Down hides the bloom from its start,
    /// just as the separate rose sets off above the arm.
    /// </summary>
    public static readonly AnimatorScript RoseArm = new("Admirer")
    {
        { "Off", Loop(1, Hide("all")) },
        { "Rose_1_A", Tossing(24), On("end", "Down") },
        { "Rose_2_A", Tossing(-24), On("end", "Down") },
        { "Down", Once(0.3, Hide("bloom"), Pose(0.3, Move("arm", 0, -130))), SoundAt(0, "zavir_rose_toss"), On("end", "Off") },
    };

    /// <summary>
    /// Belongs to Tantrum and follows its times: the bottle leaves at 1.3, when the arm has swung
    /// through and the milk vanishes from the hand, and LeftWindow comes at 2.1, shortly before the
    /// clip ends at 2.2.
    /// </summary>
    private static StateNote[] Throws =>
    [
        At<ZavirStagePlayLevelWindow>(1.3f, static window => window.ShootBottle()),
        At<ZavirStagePlayLevelWindow>(2.1f, static window => window.LeftWindow()), On("end", "Off"),
    ];

    /// <summary>
    /// Plays a state of the Tenant layer as the clip begins, so the name must be one of those
    /// listed there.
    /// </summary>
    private static Cue Cast(string tenant) => At<Animator>(0, animator => animator.Play(tenant));

    /// <summary>
    /// The arms turn in opposite directions, so 130 gives -130 and 130 and the pose stays even on
    /// both sides.
    /// </summary>
    private static Gesture Raised(double degrees) => Pose(Turn("arm-1", -degrees), Turn("arm-2", degrees));

    /// <summary>
    /// Slides in from 120 to the side by 0.5, holds the pose, and slides out in the last 0.4. With
    /// 2.5 seconds the hold lasts until 2.1; a length under 0.9 would put the end of the hold
    /// before the arrival.
    /// </summary>
    private static Clip Peeking(double seconds, Gesture pose) => Once(seconds,
        Cut(0, Move("man", 120, 0)), Settle(0.5, pose), Hold(seconds - 0.4), Pose(seconds, Move("man", 120, 0)), Sway("head", 8, times: 3));

    private static Clip Tantrum() => Once(2.2,
        Cut(0, Folded), Lunge(0.2), WindUp(0.9, Turn("arm", -35), Face("weep", "bawl")), Hold(1.2), Lunge(1.3, Turn("arm", 130)),
        Settle(1.9), Pose(2.2, Folded), During(1.3, 2.2, Hide("milk")), During(0.3, 1.2, Sway("tenant", 5, times: 3)));

    /// <summary>
    /// For 0.34 the hands turn together by 0.17, spring back by 0.306 and rest for the remainder.
    /// </summary>
    private static Clip Clapping(double seconds) =>
        Loop(seconds, Pose(seconds / 2, Turn("hand-1", 15), Turn("hand-2", -15)), Lunge(seconds * 0.9)).Briskly();

    /// <summary>
    /// The arm comes up from 130 below by 0.25, leans back until 0.55 and flings by 0.68. The sign
    /// of the angle chooses the side it leans to.
    /// </summary>
    private static Clip Tossing(double degrees) => Once(0.7,
        Cut(0, Move("arm", 0, -130)), Pose(0.25), WindUp(0.55, Turn("arm", degrees), Move("arm", 0, -25)), Lunge(0.68, Move("arm", 0, 10)));

    /// <summary>
    /// Takes 1 or -1 for the side, which mirrors the turn of the head and the lean and leaves the
    /// crouch as it is.
    /// </summary>
    private static Clip Cower(int side) => Loop(0.5, Cowering, Turn("head", 14 * side), Lean("man", 6 * side), Shiver("body", 1));
}
