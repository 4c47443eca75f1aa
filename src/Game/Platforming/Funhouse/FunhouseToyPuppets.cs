/*
 * Holds the animation scripts for the funhouse's small enemies, effects and machinery, each built
 * once and kept in a static field. Game code drives them by setting the named triggers and flags.
 * Cues in the clips call back into the objects on stage, so an object's clean-up, sound or effects
 * can hang on a clip's timing. Tumbling, Running and CarScript make the clips that differ only by
 * direction, mouth or paint.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;
using Burst = Game.FunhousePlatformingLevelExplosionFX;

namespace Game;

/// <summary>The small prizes of the fair, and the machinery of the house.</summary>
internal static class FunhouseToyPuppets
{
    /// <summary>From one arrow on a belt to the next.</summary>
    public const float Tread = 60;
    /// <summary>
    /// The belt's loop is computed from this and Tread, so the arrows keep this speed when either
    /// changes.
    /// </summary>
    public const float BeltSpeed = 240;

    /// <summary>
    /// Each name is both a state of the car and a skin of its "shell". A new paint therefore needs
    /// a skin of that name in the drawing.
    /// </summary>
    public static readonly string[] Paints = ["red", "teal", "gold", "plum"];

    /// <summary>
    /// This must stay below Paints: static fields are initialised from top to bottom, and CarScript
    /// would otherwise loop over null and make the whole class fail to load.
    /// </summary>
    public static readonly AnimatorScript Car = CarScript();

    /// <summary>
    /// The sign starts to vanish at 1 and is gone at 1.2, just as the clip ends and GoneAtEnd takes
    /// effect.
    /// </summary>
    public static readonly AnimatorScript Honk = new("Honk", ints: "Effect Count=1")
    {
        {
            "A",
            Once(1.2, During(0, 0.2, Pop("sign")), Shiver("sign", 3), Breathe("sign", 0.08, times: 4), During(1, 1.2, Vanish("sign"))),
            GoneAtEnd()
        },
    };

    public static readonly AnimatorScript Duckling = new("Duckling")
    {
        { "Roll", Loop(0.5, Spin("wheel", -0.5), Sway("body", 7), Bob("body", 4, times: 2), Sway("wing", 18, times: 2), Blink("eye")) },
    };

    /// <summary>
    /// The trigger is watched in "Roll" alone, and "Death" has no way out. DoneAnimation is called
    /// only when the 0.7 of the death clip has run, so a longer clip also delays whatever the duck
    /// does there.
    /// </summary>
    public static readonly AnimatorScript Duck = new("Duck", "OnDeath")
    {
        {
            "Roll",
            Loop(0.8, Spin("wheel-front wheel-back", -0.5), Sway("body", 3), Sway("head", 8, late: 0.2), Sway("jaw", 12, 2), Blink("eye")),
            On("OnDeath", "Death")
        },
        {
            // Flat on her back, as every target in a gallery ends.
            "Death",
            Once(0.7,
                Swap("eye", "out"),
                Cut(0, Stretch("body", 0.15), Turn("jaw", 30), Turn("head", -25)),
                Hold(0.25),
                Lunge(0.55, Scale("body", 1.1, 0.1), Turn("jaw", 30))),
            AtEnd<FunhousePlatformingLevelDuck>(static duck => duck.DoneAnimation())
        },
    };

    /// <summary>
    /// "Launch" is a short bridge that plays the sound once before the endless "Spin". Both show
    /// the flame and the thrilled face, so that neither flickers at the join. The legs and the fuse
    /// are hidden only in "Spin".
    /// </summary>
    public static readonly AnimatorScript Rocket = new("Rocket", "OnShoot")
    {
        {
            "Run",
            Loop(0.33, Step("foot-front foot-back", -36, 14), Bob("body", 5, times: 2), Lean("body", 7), Sway("fuse", 16), Spin("spark")),
            On("OnShoot", "Launch")
        },
        {
            "Launch",
            Once(0.08, Stretch("body", 0.3), Show("flame"), Swap("face", "thrilled")),
            At<FunhousePlatformingLevelRocket>(0, static rocket => rocket.SoundRocketTransToSpin()),
            On("end", "Spin")
        },
        {
            "Spin",
            Loop(0.17,
                Hide("foot-front foot-back leg-front leg-back fuse"), Show("flame"), Swap("face", "thrilled"), Stretch("body", 0.1),
                Breathe("flame", 0.25), Play("face", static (ref face, beat) => face.Move.X += 7 * beat.Wave(1))).Briskly()
        },
    };

    /// <summary>
    /// The cues make the burst in steps: lines at 0, small explosions at 0.1 and 0.3, and smoke at
    /// 0.2 between them. They all have to come before 0.55, where the clip ends and GoneAtEnd takes
    /// effect.
    /// </summary>
    public static readonly AnimatorScript Firework = new("Firework", ints: "Effect Count=1")
    {
        {
            "A",
            Once(0.55, Pop("stars", 0), Drift("stars", 0, 0, 0.5), During(0.35, 0.55, Vanish("star-1 star-2 star-3 star-4 star-5 star-6")))
                .Briskly(),
            At<Burst>(0, static burst => burst.FirecrackerLines()),
            At<Burst>(0.1f, static burst => burst.MiniExplosion()),
            At<Burst>(0.2f, static burst => burst.SpawnSmoke()),
            At<Burst>(0.3f, static burst => burst.MiniExplosion()),
            GoneAtEnd()
        },
    };

    /// <summary>
    /// OnSwitch goes back and forth between A and B of one colour. No transition joins green to
    /// pink, so the colour is settled by the state that is played first.
    /// </summary>
    public static readonly AnimatorScript Jack = new("Jack", "OnSwitch")
    {
        { "Green_Idle_A", Tumbling(1, "grin"), On("OnSwitch", "Green_Idle_B") },
        { "Green_Idle_B", Tumbling(-1, "gnash"), On("OnSwitch", "Green_Idle_A") },
        { "Pink_Idle_A", Tumbling(1, "grin"), On("OnSwitch", "Pink_Idle_B") },
        { "Pink_Idle_B", Tumbling(-1, "gnash"), On("OnSwitch", "Pink_Idle_A") },
    };

    /// <summary>Its sand runs the way that the last to turn it falls.</summary>
    public static readonly AnimatorScript Hourglass = new("Hourglass", bools: "IsSpin IsUp")
    {
        { "Down", Running(1), On("IsSpin", "Spin") },
        { "Up", Running(-1), On("IsSpin", "Spin") },
        {
            "Spin",
            Loop(0.5, Spin("glass"), Scale("arrows", 1.2), Spin("arrows")).Briskly(),
            On("!IsSpin, IsUp", "Up"),
            On("!IsSpin", "Down")
        },
        new AnimatorLayer("Sound")
        {
            { "Quiet", On("IsSpin", "Turning") },
            { "Turning", Once(0.1), SoundAt(0, "funhouse_gravity_switch"), On("!IsSpin", "Quiet") },
        },
    };

    /// <summary>
    /// One loop lasts 60 / 240 = 0.25 and carries the treads left by one Tread. Each arrow ends
    /// where its neighbour began, which hides the jump back to the start.
    /// </summary>
    public static readonly AnimatorScript Belt = new("Belt")
    {
        {
            "Run",
            Loop(Tread / BeltSpeed,
                Play("treads", static (ref treads, beat) => treads.Move.X -= Tread * beat.Share),
                Spin("roller-left roller-right", -0.25)).Briskly()
        },
    };

    /// <summary>
    /// The divisor is 2.0 because way is an int: 1 / 2 would be 0 and the prongs would stand still.
    /// As written they get 0.5 or -0.5.
    /// </summary>
    private static Clip Tumbling(int way, string mouth) =>
        Loop(1, Spin("prongs", way / 2.0), Swap("mouth", mouth), Sway("face", 10)).Briskly();

    /// <summary>
    /// A way of -1 flips the sand by a negative vertical scale, while its width stays at 1.
    /// </summary>
    private static Clip Running(int way) =>
        Loop(2, Cut(0, Scale("sand", 1, way)), Sway("glass", 7), Spin("arrows", 0.5), Breathe("glass", 0.03, times: 2));

    /// <summary>
    /// Adds one looping state per paint, with no transitions, so a car keeps the paint whose state
    /// it was started in. The turns of the wheels and the counts of the bobs and sways are whole
    /// numbers, which lets the end of the loop meet its start. The toot sounds again on each pass,
    /// at 0.05, ahead of the squeezed bulb at 0.15.
    /// </summary>
    private static AnimatorScript CarScript()
    {
        var car = new AnimatorScript("Car");
        foreach (var paint in Paints)
            car.Add(
                paint,
                Loop(1.32,
                    Swap("shell", paint), Spin("wheel-front wheel-back", -4), Bob("body", 4, times: 8), Sway("body", 2, times: 4),
                    Sway("strip", 12, times: 4), Play("key", static (ref key, beat) => key.Scale.Y *= beat.Wave(4, -0.2f)),
                    Pose(0.15, Scale("bulb", 0.85, 0.5), Scale("flare", 1.15, 1.25)), Pose(0.45)).Briskly(),
                SoundAt(0.05f, "funhouse_car_toot"));
        return car;
    }
}
