/*
 * Builds the state machines that animate the train's props and passengers, the hand car and what
 * the bosses throw. A script lists named states, each with a clip that loops or runs once, and the
 * cues that lead out of it: a trigger, a compared number or the end of the clip. Some cues call
 * into the level's classes at a set second, so a shot or a dropped skull is timed here. A state
 * that no cue leads to has to be the starting one or be played by name from elsewhere, so state
 * and trigger names can't be changed here alone.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the rolling stock acts, and all that is thrown from it.</summary>
internal static class TrainPropPuppets
{
    private const string Wheels = "wheel-1 wheel-2 wheel-3 wheel-4", Valves = "valve-1 valve-2", CartWheels = "wheel-1 wheel-2";

    /// <summary>
    /// Has to stand above the scripts that use it: static fields are set in the order they are
    /// written, and Van or Car would otherwise be built with null.
    /// </summary>
    private static readonly Act Rolling = Spin(Wheels);

    /// <summary>
    /// The two groups of stars pulse 9 and 7 times in one 13-second turn, about every 1.4 and 1.9
    /// seconds. As 9 and 7 share no factor, the groups fall back into step only when the loop
    /// starts again.
    /// </summary>
    public static readonly AnimatorScript Moon = new("Moon")
    {
        { "Tick", Loop(13, Spin("long-hand"), Breathe("star-1 star-3 star-5", 0.4, times: 9), Breathe("star-2 star-4", 0.4, times: 7)) },
    };

    public static readonly AnimatorScript Van = new("Van") { { "Roll", Loop(0.5, Rolling, Sway("lamp", 10)).Briskly() } };

    /// <summary>
    /// State, set together with OnDamaged, picks how the roof goes: 0 throws it left, 1 throws it
    /// right, and 2 goes straight to Open with nothing thrown. Open has no cue out, so the roof
    /// stays off.
    /// </summary>
    public static readonly AnimatorScript Car = new("Car", "OnDamaged", ints: "State")
    {
        {
            "Idle", Loop(0.5, Rolling).Briskly(),
            On("OnDamaged, State = 0", "Left"), On("OnDamaged, State = 1", "Right"), On("OnDamaged, State = 2", "Open")
        },
        { "Left", Unroofed(-1), On("end", "Open") },
        { "Right", Unroofed(1), On("end", "Open") },
        { "Open", Loop(0.5, Rolling, Hide("roof"), Show("tatters")).Briskly() },
    };

    public static readonly AnimatorScript Passenger = new("Passenger", "Continue")
    {
        { "Idle", Loop(0.75, Sway(Several("head", 5), 3)), On("Continue", "Stir") },
        {
            "Stir",
            Once(1.6, Pose(0.3, Turn(Several("head", 5), -24)), Hold(0.8), Lunge(1, Move(Several("head", 5), 0, 12)), Settle(1.6)),
            On("end", "Idle")
        },
    };

    // Its animator runs at half speed for the second half of a move, which so ends just before this clip does.
    public static readonly AnimatorScript HandCar = new("Hand car", "OnSlap OnContinue", bools: "Spinning Effect=true")
    {
        { "Idle", Loop(0.8, Spin(CartWheels, 2), Sway("beam", 12), Sway("pennant", 9, times: 3)).Briskly() },
        {
            "Move", Once(1.2, Spin(CartWheels, 5), Sway("beam", 18, times: 4), Sway("pennant", 14, times: 6)).Briskly(),
            At<TrainLevelPlatform>(1.15f, static car => car.FadeIn()), On("OnContinue", "Idle")
        },
        { "any", On("OnSlap", "Move", clears: "OnContinue") },
        new AnimatorLayer("Valves")
        {
            { "Ready", Loop(1, Hide(Valves)), On("Spinning", "Spin") },
            { "Spin", Loop(0.4, Spin(Valves)).Briskly(), On("Effect", "Ready") },
        },
    };

    public static readonly AnimatorScript Valve = new("Valve")
    {
        { "Back", Once(0.2, Land("all", 0.25)), On("end", "Ready") },
        { "Ready", Loop(1, Sway("wheel", 14)) },
    };

    public static readonly AnimatorScript Tail = new("Tail") { { "Wag", Loop(0.4, Breathe("all", 0.08), Sway("all", 8)) } };

    /// <summary>
    /// No cue joins these three states, so Flee and Die have to be started by name. Die hands over
    /// to OnDeathAnimComplete when its clip ends; cutting the clip short would skip that call.
    /// </summary>
    public static readonly AnimatorScript Pumpkin = new("Pumpkin")
    {
        { "Fly", Loop(0.4, Sway("wing", 26), Sway("far-wing", -26), Bob("body", 4)) },
        { "Flee", Loop(0.2, Sway("wing", 34), Sway("far-wing", -34), Stretch("body", 0.1), Swap("face", "glee")).Briskly() },
        {
            "Die", Once(0.4, Hide("body"), Show("burst"), Drift("burst", 0, 0, 0.8), During(0.2, 0.4, Vanish("burst"))).Briskly(),
            AtEnd<TrainLevelPumpkin>(static pumpkin => pumpkin.OnDeathAnimComplete())
        },
    };

    public static readonly AnimatorScript Cannons = Tubes();

    public static readonly AnimatorScript Eye = Shots.Bursting("Eye", Loop(0.9, Spin("shot", -1)).Briskly());

    public static readonly AnimatorScript Skull = Shots.Bursting("Skull", Loop(0.4, Sway("shot", 16)));

    /// <summary>
    /// Takes the usual bursting shot and adds Fall, in which the string is hidden because the brick
    /// has been let go.
    /// </summary>
    public static readonly AnimatorScript Brick = With(
        Shots.Bursting("Brick", Loop(0.8, Sway("shot", 5))), "Fall", Loop(0.3, Hide("string"), Sway("shot", 14)));

    /// <summary>
    /// The skull is dropped at 0.12 seconds, just as the body begins to vanish, so the one seems to
    /// come out of the other. Keep the two times equal. OnDeath works from any state, even while
    /// the ghost is still rising.
    /// </summary>
    public static readonly AnimatorScript Ghost = new("Ghost", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Rise", Loop(0.2, Stretch("body", 0.5), Swap("eyes", "blink")) },
        { "Attack", Loop(0.6, Sway("body", 8), Sway("tail", 14, times: 2), Sway("arm far-arm", 22)) },
        {
            "Die", Once(0.35, Swap("eyes", "blink"), Lunge(0.1, Squash("body", 0.3)), During(0.12, 0.35, Vanish("body"))).Briskly(),
            At<TrainLevelGhostCannonGhost>(0.12f, static ghost => ghost.DropSkull()), GoneAtEnd()
        },
        { "any", On("OnDeath", "Die") },
    };

    public static readonly AnimatorScript Carrot = new("Carrot", "OnDeath Horizontal", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "Tumble", Loop(0.5, Spin("shot")).Briskly(), On("Horizontal", "Slide") },
        { "Slide", Loop(0.17, Breathe("leaves", 0.25), Shiver("shot", 1)).Briskly() },
        { "Burst", Once(0.15, Vanish("shot")), GoneAtEnd() },
        { "any", On("OnDeath", "Burst") },
    };

    /// <summary>
    /// Spins one way until Direction falls below 0, then the other way. A Direction of exactly 0
    /// stays in Idle.
    /// </summary>
    public static readonly AnimatorScript Coal = new("Coal", "OnDeath", bools: "Parry", ints: "Variant MaxVariants", floats: "Direction")
    {
        { "Idle", Loop(0.6, Spin("shot", -1)).Briskly(), On("Direction < 0", "Clockwise") },
        { "Clockwise", Loop(0.6, Spin("shot")).Briskly() },
        { "Burst", Once(0.25, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7), Vanish("burst")).Briskly(), GoneAtEnd() },
        { "any", On("OnDeath", "Burst") },
    };

    /// <summary>
    /// The side is -1 or 1 and also sets the way the roof turns. The 200 taken off pulls both
    /// throws to the left: side -1 ends at -460 and side 1 at only 60.
    /// </summary>
    private static Clip Unroofed(int side) =>
        Once(1, Spin(Wheels, 2), Show("tatters"), Drift("roof", side * 260 - 200, 680), Spin("roof", side * 0.3)).Briskly();

    /// <summary>
    /// Adds to the script it is given and returns that same one, which lets a field be built in a
    /// single expression.
    /// </summary>
    private static AnimatorScript With(AnimatorScript script, string state, Clip clip)
    {
        script.Add(state, clip);
        return script;
    }

    private static AnimatorScript Tubes()
    {
        var tubes = Several("tube", 3);
        // Cannons count from 0 but the drawn tubes from 1, so Cannon = 0 leads to Shoot_0, which
        // moves tube-1.
        var shots = Enumerable.Range(0, 3).Select(static i => On($"OnShoot, Cannon = {i}", $"Shoot_{i}"));
        var script = new AnimatorScript("Cannons", "OnShoot", ints: "Cannon")
        {
            { "Stowed", Loop(1, Hide(tubes)) },
            { "Idle", Loop(0.75, Sway(tubes, 3)), [.. shots] },
        };
        for (var i = 0; i < 3; i++)
        {
            var tube = $"tube-{i + 1}";
            // ShootAnim is called at 0.55 seconds, inside the lunge that runs from 0.5 to 0.58, so
            // the shot leaves as the tube springs open.
            script.Add($"Shoot_{i}",
                Once(0.9, WindUp(0.5, Squash(tube, 0.45)), Lunge(0.58, Stretch(tube, 0.3)), Settle(0.9), During(0.1, 0.5, Shiver(tube))),
                SoundAt(0, "train_cannon_charge"), At<TrainLevelGhostCannons>(0.55f, static cannons => cannons.ShootAnim()),
                On("end", "Idle"));
        }
        return script;
    }
}
