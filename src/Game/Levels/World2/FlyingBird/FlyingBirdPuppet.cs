/*
 * Describes how the postmaster and the heart are drawn in each state, and when the drawing calls
 * back into the game. An entry is a state with its clip, cues at fixed seconds and the states that
 * may follow. The cues carry gameplay: the egg, the lasers and the steps of the death happen at
 * the second where the drawing shows them, so moving a key means moving its cue. Static fields are
 * set in the order written, so the shared gestures must stand above Script, which uses them.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Bird = Game.FlyingBirdLevelBird;

namespace Game;

/// <summary>How the postmaster acts. The same head sticks out of the letter box and lies on the stretcher's pillow.</summary>
internal static class FlyingBirdPuppet
{
    /// <summary>
    /// Names both wings, so that one gesture moves them together.
    /// </summary>
    private const string Wings = "wing far-wing";

    /// <summary>
    /// Each stretcher state begins with this, since form, dressing and perch are given clip by
    /// clip; a new stretcher state has to include it too.
    /// </summary>
    private static readonly Gesture Abed = Pose(Swap("form", "stretcher"), Swap("hat", "dressing"), Move("perch", 355, -70));
    /// <summary>
    /// BeakUp is repeated through the whole garbage sequence, so the head stays raised from one
    /// clip to the next.
    /// </summary>
    private static readonly Gesture Cheeks = Show("cheek"), BeakUp = Turn("head", -68);
    /// <summary>
    /// From the burst on, each key of Death repeats this, so the housing stays hidden while the
    /// bare bird flies off.
    /// </summary>
    private static readonly Gesture Unboxed = Pose(Eyes("dizzy"), Gape(30), Hide("housing"), Show("bare"));
    /// <summary>
    /// Blowing is built from Cheeks and so has to come after it.
    /// </summary>
    private static readonly Gesture Blowing = Pose(Show("horn"), Cheeks), Opened = Swap("flap", "lifted");

    /// <summary>
    /// Times are seconds from the start of a clip. Spit ends its lunge at 0.55, just when FireEgg
    /// is called, and Lasers does the same at 1.05. Garbage_Start and Garbage both fall into
    /// Garbage_Hold, which stays until OnGarbage goes false and then passes through Garbage_End to
    /// Revived, where the nurses' height is reset. Feathers and Regurgitate loop with no way out of
    /// their own, so code has to play their end states. Death counts from Bird.Throes:
    /// OnDeathExploded runs at that second, with the housing's burst, and OnDeathComplete at the
    /// clip's end, a second later.
    /// </summary>
    public static readonly AnimatorScript Script = new("Postmaster", bools: "OnGarbage")
    {
        {
            "Closed_For_Lunch",
            Loop(1.6, [
                Eyes("blink"), Turn("head", 13), Turn("hat", 14), Move("hat", -12, -16), Breathe("head", 0.04), Sway("jaw", 4), .. Flap(2)])
        },
        {
            "Intro",
            Once(1.4, [
                Lunge(0.15, Eyes("wide"), Turn("head", -12), Move("hat", 10, 60), Stretch("head", 0.15)),
                WindUp(0.5, Eyes("cross"), Move("head", 22), Turn("head", -10)),
                Lunge(0.65, Eyes("cross"), Move("head", -26), Gape(34)),
                Hold(1.1),
                Settle(1.4),
                .. Flap(3)]),
            SoundAt(0, "level_flying_bird_intro_a"), SoundAt(0.55f, "level_flying_bird_intro_b"), On("end", "Idle")
        },
        { "Idle", Loop(1.5, [Sway("head", 3), Bob("hat", 4, times: 3), Blink("eyes"), .. Flap(3)]) },
        {
            "Spit",
            Once(1, [
                WindUp(0.45, Eyes("wide"), Cheeks, Move("head", 34, 8), Turn("head", -14), Squash("head", 0.14), Squash("box", 0.04)),
                Lunge(0.55, Eyes("cross"), Gape(42), Move("head", -26), Turn("head", -10), Move("hat", 14, 26)),
                Hold(0.7),
                Settle(1),
                .. Flap(2)]),
            SoundAt(0, "level_flying_bird_spit_throaty"), SoundAt(0.52f, "level_flying_bird_spit"), At<Bird>(0.55f, bird => bird.FireEgg()),
            On("end", "Idle")
        },
        {
            "Lasers",
            Once(1.7, [
                Cut(0, Show("horn"), Scale("horn", 0.1)),
                Lunge(0.25, Show("horn"), Eyes("cross")),
                WindUp(0.95, Blowing, Eyes("blink"), Scale("cheek", 1.45), Move("head", 24), Scale("horn", 0.85, 1.05)),
                Lunge(1.05, Blowing, Eyes("wide"), Scale("horn", 1.1, 1.2), Move("hat", 12, 44)),
                Hold(1.35),
                Pose(1.6, Show("horn"), Scale("horn", 0.1)),
                Settle(1.7),
                During(0.3, 1, Show("crackle"), Shiver("crackle", 5)),
                .. Flap(3)]),
            SoundAt(0, "level_flyingbird_bird_lasers"), At<Bird>(1.05f, bird => bird.FireLasers()), On("end", "Idle")
        },
        {
            "Whistle",
            Once(1.8, [
                WindUp(0.4, Eyes("cross"), Show("whistle"), Cheeks, Move("head", 24), Squash("head", 0.15)),
                Lunge(0.55,
                    Eyes("wide"), Show("whistle steam"), Cheeks, Scale("cheek", 1.5), Turn("head", -20), Move("hat", 10, 70),
                    Turn("roof", -7), Move("roof", 0, 22)),
                Hold(1.5),
                Settle(1.8, Eyes("cross")),
                During(0.5, 1.5, Shiver("box head", 4), Breathe("steam", 0.2, times: 5)),
                .. Flap(6)]),
            ShakeAt(0.55f, 8, 0.9f), On("end", "Idle")
        },
        {
            "Feathers_Start",
            Once(1,
                WindUp(0.85, Eyes("cross"), Cheeks, Move("head", 36), Squash("box", 0.08), Turn(Wings, 38), Scale(Wings, 1.2)),
                Lunge(1, Eyes("wide"), Gape(30), Turn(Wings, -30)),
                Show("bristles"), Pop("bristles"), Shiver("box", 3)),
            On("end", "Feathers")
        },
        {
            "Feathers",
            Loop(0.5, [
                Eyes("cross"), Gape(28), Show("bristles"), Spin("bristles", 0.25), Sway("head", 9, times: 2), Sway("jaw", 8, times: 3),
                Bob("hat roof", 16, times: 2), Shiver("box", 3), .. Flap(3)]).Briskly()
        },
        {
            "Feathers_End",
            Loop(0.5,
                Eyes("weary"), Gape(18), Show("tongue"), Turn("head", 16), Move("head", 0, -12), Turn("hat", -14), Turn(Wings, -38),
                Breathe("head", 0.06), Sway("jaw", 6), Sway(Wings, 7), Sway("legs", 4))
        },
        {
            "Feathers_Hesitate_End", Once(0.5, [Lunge(0.2, Eyes("wide"), Turn("head", -10), Move("hat", 0, 20)), Settle(0.5), .. Flap(1)]),
            On("end", "Idle")
        },
        {
            "Death",
            Once(Bird.Throes + 1,
                Lunge(0.15, Eyes("wide"), Gape(40), Turn("head", -18), Move("hat", 10, 40)),
                Pose(Bird.Throes - 0.1, Eyes("dizzy"), Gape(30), Scale("box", 1.12), Move("roof", 0, 40), Turn("roof", -9)),
                Cut(Bird.Throes, Unboxed),
                WindUp(Bird.Throes + 0.3, Unboxed, Move("form perch", 0, 50), Move("roof", 60, 200), Turn(Wings, 40)),
                Pose(Bird.Throes + 1, Unboxed, Move("form perch", -60, -850), Turn("head", -50),
                    Move("roof", 500, 1400), Turn("roof", -80)),
                During(0, Bird.Throes, Shiver("box head", 4), Sway(Wings, 30, times: 5))).Briskly(),
            At<Bird>(Bird.Throes, bird => bird.OnDeathExploded()), SoundAt(Bird.Throes, "level_flyingbird_box_burst"),
            AtEnd<Bird>(bird => bird.OnDeathComplete())
        },

        // The stretcher
        {
            "Revived",
            Loop(1.4, Abed, Eyes("weary"), Show("thermometer"), Breathe("belly", 0.04), Sway("head", 4), Sway("plaster limp", 5)),
            At<Bird>(0, bird => bird.nurses.NursesReset())
        },
        {
            "Garbage_Start",
            Once(0.9,
                Abed,
                Lunge(0.2, Eyes("wide"), Cheeks, Stretch("belly", 0.2)),
                WindUp(0.9, Eyes("wide"), Cheeks, Scale("cheek", 1.5), BeakUp, Turn("plaster", -16)),
                Shiver("belly head", 3)),
            At<Bird>(0, bird => bird.nurses.NursesGarbageHeight()), On("end", "Garbage_Hold")
        },
        {
            "Garbage",
            Once(0.25,
                Abed,
                WindUp(0.17, Eyes("blink"), Cheeks, Scale("cheek", 1.4), BeakUp, Move("head", 0, -16), Squash("belly", 0.2)),
                Lunge(0.25, Eyes("wide"), BeakUp, Gape(44), Move("head", 0, 18))),
            On("end", "Garbage_Hold")
        },
        { "Garbage_Hold", Loop(0.3, Abed, Eyes("wide"), BeakUp, Gape(38), Shiver("head", 2)), On("!OnGarbage", "Garbage_End") },
        {
            "Garbage_End", Once(0.6, Abed, Pose(0.25, Eyes("dizzy"), BeakUp, Gape(30)), Settle(0.6, Eyes("weary"))),
            On("end", "Revived")
        },
        {
            "Regurgitate_Start",
            Once(1,
                Abed,
                WindUp(0.85, Eyes("wide"), Gape(20), Turn("head", -25), Scale("seal", 1.6), Squash("belly", 0.15)),
                Lunge(1, Eyes("wide"), Gape(36), Turn("head", -45), Scale("seal", 1.3), Stretch("belly", 0.15)),
                Breathe("seal", 0.25, times: 4)),
            At<Bird>(0, bird => bird.nurses.NursesHeartHeight()), On("end", "Regurgitate")
        },
        {
            "Regurgitate",
            Loop(0.6, Abed, Opened, Eyes("dizzy"), Turn("head", -45), Gape(24), Show("tongue"), Sway("flap", 3), Shiver("plaster", 2))
        },
        {
            "Regurgitate_End", Once(0.6, Abed, Lunge(0.15, Eyes("wide"), Squash("belly", 0.25)), Settle(0.6, Eyes("weary"))),
            On("end", "Revived")
        },
        {
            "Stretcher_Death",
            Loop(0.8,
                Abed, Eyes("dizzy"), Turn("head", -38), Gape(32), Show("tongue postmark"), Turn("plaster", -24), Sway("head limp", 7),
                Shiver("plaster", 3))
        },
    };

    /// <summary>
    /// Beat goes to Attack when asked, and SpawnFX runs as the wind-up ends.
    /// FlyingBirdLevelHeart.WindUp has to stay below 0.2, where the lunge ends, for the keys to
    /// keep their order. The "any" entry lets Death break in on whichever state is running, and
    /// Broken has no way back.
    /// </summary>
    public static readonly AnimatorScript Heart = new("Heart", "Attack Death")
    {
        { "Beat", Loop(0.4, Breathe("heart", 0.09), Sway("ribbons", 12)).Briskly(), On("Attack", "Attack") },
        {
            "Attack",
            Once(0.5,
                WindUp(FlyingBirdLevelHeart.WindUp, Scale("heart", 0.75, 1.2), Move("heart", 14)),
                Lunge(0.2, Swap("mouth", "spit"), Scale("heart", 1.2, 0.88), Move("heart", -10)),
                Settle(0.5, Swap("mouth", "spit"))),
            At<FlyingBirdLevelHeart>(FlyingBirdLevelHeart.WindUp, heart => heart.SpawnFX()), On("end", "Beat")
        },
        { "Broken", Loop(0.5, Show("crack"), Swap("mouth", "spit"), Sway("heart", 14)) },
        { "any", On("Death", "Broken") },
    };

    /// <summary>
    /// The eyes change by a swap of drawings, so one mood takes the place of another.
    /// </summary>
    private static Gesture Eyes(string mood) => Swap("eyes", mood);

    /// <summary>
    /// Splits the angle between the two halves of the beak, in opposite directions: 40 gives the
    /// jaw 30 and the bill -14.
    /// </summary>
    private static Gesture Gape(double degrees) => Pose(Turn("jaw", degrees * 0.75), Turn("bill", -degrees * 0.35), Show("gullet"));

    /// <summary>
    /// The count is per clip, so the same 3 makes two beats a second in Idle's 1.5 seconds and six
    /// in the 0.5 of Feathers. Callers spread these acts in beside their own keys.
    /// </summary>
    private static Act[] Flap(int times) => [Sway(Wings, 24, times), Sway("tail legs", 6, times), Sway("mail", 5, times)];
}
