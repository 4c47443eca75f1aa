/*
 * Scripts the acting of the stage props, imps, shots and scenery, one table of states for each
 * puppet. Conditions such as a trigger, a bool or "end" lead from state to state, and cues timed
 * within a state play sounds, shake the view or call the component that owns the puppet. States
 * that no condition leads to, such as Snap or Warning, have to be started by name from code, so
 * their names matter outside these tables. Ever, Entering and Shot build the scripts that share a
 * shape. Static fields are set from top to bottom, so shared gestures must stand above the scripts
 * that read them.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the Devil's costumes, imps, shots and scenery act.</summary>
internal static class DevilPropPuppets
{
    /// <summary>
    /// Several numbers the parts from 1, as in leg-1 to leg-8. The skull has to lead the coils,
    /// because Undulate keeps the front of this list low.
    /// </summary>
    private static readonly string Legs = Several("leg", 8), Coils = "skull " + Several("coil", 12);

    /// <summary>
    /// The arm's resting place, 150 down. Clap sinks and hides the arm by 0.25, before its cue
    /// calls MoveAway at 0.3, and Below then holds the same hidden pose, so the arm is out of sight
    /// when it is moved.
    /// </summary>
    private static readonly Gesture Sunk = Move("arm", 0, -150);
    /// <summary>
    /// Wound up to by 0.12 and then held: the Poised state waits for ArmsIn, and the Rush after it
    /// for OnAttack.
    /// </summary>
    private static readonly Gesture Poised = Pose(Turn("arm", 8), Turn("fist", 14));
    /// <summary>
    /// The flame's puppet holds both an ember and the full shot, so a burning state has to hide the
    /// ember, just as Dormant hides the shot.
    /// </summary>
    private static readonly Act[] Burning = [Hide("ember"), Breathe("tongue", 0.1, times: 2), Sway("tongue", 7)];
    /// <summary>
    /// Opposite signs make the two wings beat as mirror images. The demon's Attack repeats these
    /// swings with three beats in a clip of 1, which keeps the pace of Hover's loop of 0.33.
    /// </summary>
    private static readonly Act[] Flapping = [Sway("wing-1", 32), Sway("wing-2", -32)];

    // On the stage

    public static readonly AnimatorScript Arm = new("Arm", "ArmsIn OnAttack")
    {
        { "Below", Loop(1, Sunk, Hide("arm")) },
        { "Appear", Once(1.7, Cut(0, Sunk), Hold(0.55), Lunge(0.75), Hold(1.7), During(0.75, 1.7, Sway("fist", 7, times: 4))) },
        { "Poised", Once(0.3, WindUp(0.12, Poised), Hold(0.3), Show("glint"), Spin("glint", 0.25)).Briskly(), On("ArmsIn", "Rush") },
        { "Rush", Loop(0.2, Show("rush")), On("OnAttack", "Clap") },
        {
            "Clap",
            Once(0.6, Hold(0.1), Pose(0.2, Sunk), Cut(0.25, Sunk, Hide("arm")), During(0, 0.3, Show("clash"), Pop("clash"))).Briskly(),
            At<DevilLevelDevilArm>(0, static arm => arm.HandclapSFX()), At<DevilLevelDevilArm>(0.3f, static arm => arm.MoveAway()),
            On("end", "Below")
        },
    };

    /// <summary>
    /// DevilLevelSpiderHead sets IsFalling on the way down and clears it at the floor, then waits
    /// for Fall_Splat to end before it rises. That state's name and its length of 0.35 are
    /// therefore part of the attack's timing. Legs 1 to 4 and 5 to 8 spread to opposite sides in
    /// the fall.
    /// </summary>
    public static readonly AnimatorScript Spider = new("Spider", bools: "IsFalling")
    {
        { "Climb", Loop(0.3, Sway(Legs, 16)).Briskly(), On("IsFalling", "Fall") },
        {
            "Fall", Loop(0.4, Turn(Several("leg", 4), -22), Turn("leg-5 leg-6 leg-7 leg-8", 22), Sway(Legs, 6), Stretch("spider", 0.06)),
            On("!IsFalling", "Fall_Splat")
        },
        { "Fall_Splat", Once(0.35, Land("spider", 0.25), Sway("face", 8, times: 2)).Briskly(), ShakeAt(0, 8, 0.25f), On("end", "Climb") },
    };

    /// <summary>
    /// Both states undulate, so the body goes on waving while the head bites. The sound at 0.2
    /// falls within the lunge, between the wind-up's end at 0.15 and the strike's at 0.25.
    /// </summary>
    public static readonly AnimatorScript Serpent = new("Serpent")
    {
        { "Slither", Loop(0.9, Undulate(1), Sway("skull", 7)).Briskly() },
        {
            "Snap", Once(0.6, Undulate(1), WindUp(0.15, Turn("skull", 22)), Lunge(0.25, Turn("skull", -12)), Settle(0.6)).Briskly(),
            SoundAt(0.2f, "devil_dragon_snap"), On("end", "Slither")
        },
    };

    /// <summary>
    /// The comma asks for both: a trigger set in the middle of a peek waits until the clip has
    /// ended. With neither trigger set, the imp stays in its peek.
    /// </summary>
    private static readonly StateNote[] Peeked = [On("end, JumpOut", "JumpOut"), On("end, RunOut", "RunOut")];

    /// <summary>
    /// The three peeks end with the imp at 20, hand over through Peeked and differ only in how it
    /// looks out. JumpOut places the imp as it begins and then goes through RunOut, so StartMoving
    /// is called on either way out, and not before the jump has landed.
    /// </summary>
    public static readonly AnimatorScript Imp = new("Imp", "JumpOut RunOut")
    {
        {
            "Peek",
            Once(0.9, Cut(0, Move("imp", 60)), Pose(0.25, Turn("imp", 24)), Hold(0.5), Pose(0.65, Turn("imp", 34), Move("imp", -10)),
                Pose(0.9, Move("imp", 20)), Sway("tail", 20, times: 3)),
            Peeked
        },
        {
            "Peek_Low",
            Once(0.9, Cut(0, Move("imp", 90), Squash("imp", 0.4)), Pose(0.4, Move("imp", -22), Squash("imp", 0.4)), Hold(0.65),
                Pose(0.9, Move("imp", 20)), Step("foot-1 foot-2", -16, 6, times: 3), Sway("blot", 6, times: 2)),
            Peeked
        },
        {
            "Peek_Twice",
            Once(0.9, Cut(0, Move("imp", 70)), Lunge(0.17, Turn("imp", 20), Stretch("imp", 0.3)), Pose(0.38, Move("imp", 70)),
                Lunge(0.58, Turn("imp", 28), Move("imp", -8), Stretch("imp", 0.45)), Hold(0.75), Pose(0.9, Move("imp", 20))).Briskly(),
            Peeked
        },
        {
            "JumpOut",
            Once(0.45, Cut(0, Move("imp", 130)), Pose(0.22, Move("imp", 60, 90), Stretch("imp", 0.2)), Pose(0.45, Squash("imp", 0.2)))
                .Briskly(),
            At<DevilLevelDemon>(0, static imp => imp.PlaceForJump()), On("end", "RunOut")
        },
        { "RunOut", Once(0.1, Lean("imp", 14)), At<DevilLevelDemon>(0, static imp => imp.StartMoving()), On("end", "Run") },
        {
            "Run",
            Loop(0.33, Step("foot-1 foot-2", -44, 16), Bob("blot", 9, times: 2), Lean("blot", 12), Sway("tail", 18), Drift("drops", 26, 8))
                .Briskly(),
            SoundAt(0, "devil_imp_step")
        },
    };

    /// <summary>
    /// Waits as an ember until Continue, then catches and burns. Rush and the two bounces are
    /// started by name; a bounce falls back to Burn after 0.1, while Rush lasts until OnDeath or
    /// until code starts another state.
    /// </summary>
    public static readonly AnimatorScript Flame = Shot("Flame", "Continue",
        ("Dormant", Loop(0.5, Hide("shot"), Spin("ember", 0.1), Breathe("ember", 0.12, times: 2)), [On("Continue", "Catch")]),
        ("Catch", Once(0.2, Hide("ember"), Pop("shot")).Briskly(), [On("end", "Burn")]),
        ("Burn", Loop(0.4, Burning), []),
        ("Rush", Loop(0.4, Hide("ember"), Spin("tongue", 0.11), Breathe("shot", 0.08, times: 2)).Briskly(), []),
        ("BounceWall", Once(0.1, Hide("ember"), Stretch("shot", 0.45)), [On("end", "Burn")]),
        ("BounceGround", Once(0.1, Hide("ember"), Squash("shot", 0.45)), [On("end", "Burn")]));

    public static readonly AnimatorScript Fire = Ever(Loop(0.5, Flicker("tongues-1 tongues-2", 12, 22)));

    /// <summary>
    /// Starts 520 above its place and lands at 0.35. While it points, the two sets of bulbs take
    /// turns, each dark for one half of the 0.6 loop.
    /// </summary>
    public static readonly AnimatorScript Sign = new("Sign")
    {
        { "Drop", Once(0.5, Cut(0, Move("sign", 0, 520)), Lunge(0.35), Hold(0.5)), SoundAt(0.2f, "devil_sign"), On("end", "Point") },
        { "Point", Loop(0.6, Bob("sign", -26), During(0, 0.3, Hide("bulbs-1")), During(0.3, 0.6, Hide("bulbs-2"))) },
    };

    /// <summary>
    /// Six pairs of eyes blink in turn, 0.7 apart: the first from 0.7 to 0.87, the last from 4.2 to
    /// 4.37. A seventh would start at 4.9, past the loop's 4.8, so more eyes need a longer loop or
    /// a closer spacing.
    /// </summary>
    public static readonly AnimatorScript Audience = Ever(Loop(4.8,
    [
        Sway("chandelier-1 chandelier-2", 3, times: 2),
        .. Enumerable.Range(1, 6).Select(static i => During(i * 0.7, i * 0.7 + 0.17, Hide($"eyes-{i}"))),
    ]));

    // Below it

    public static readonly AnimatorScript Works = Entering(
        Pose(Move("wheel-1", -280), Move("wheel-2", 280), Move(Several("bag", 4), 0, 380)),
        Loop(4, Spin("wheel-1", 0.25), Spin("wheel-2", -0.25), Sway(Several("bag", 4), 4)));

    public static readonly AnimatorScript Coals = Entering(Move("row-1 row-2", 0, -110), Loop(0.8, Flicker("row-1 row-2", 10, 8)));

    /// <summary>
    /// Five looks for one lift, with no conditions between them, so a lift keeps the look that it
    /// was started with by name.
    /// </summary>
    public static readonly AnimatorScript Lift = new("Lift")
    {
        { "Platform_A", Loop(1, Swap("top", "a")) },
        { "Platform_B", Loop(1, Swap("top", "b")) },
        { "Platform_C", Loop(1, Swap("top", "c")) },
        { "Platform_D", Loop(1, Swap("top", "d")) },
        { "Platform_E", Loop(1, Swap("top", "e")) },
    };

    public static readonly AnimatorScript Toast =
        Shots.Bursting("Toast", Loop(0.4, Breathe("tongue", 0.1, times: 2), Sway("tongue", 5), Sway("slice", 10)).Briskly());

    /// <summary>
    /// Has no burst of its own: from Roll or Warning alike, OnDeath hides the shot and the puppet
    /// is done 0.05 later.
    /// </summary>
    public static readonly AnimatorScript Bomb = new("Bomb", "OnDeath", "Parry", "Variant MaxVariants")
    {
        { "Roll", Loop(0.6, Sway("shot", 16), Dizzy("pupil", 12), Breathe("fizz", 0.3, times: 3)) },
        {
            "Warning",
            Loop(0.25, Show("reach"), Spin("reach", 0.02), Breathe("shot", 0.14), Scale("pupil", 0.6), Scale("fizz", 1.6)).Briskly()
        },
        { "Gone", Once(0.05, Hide("shot")), GoneAtEnd() },
        { "any", On("OnDeath", "Gone") },
    };

    /// <summary>
    /// Loop holds until Continue is set, so the length of the blast is decided by whoever sets it;
    /// only then does End fade the core and scatter the scraps.
    /// </summary>
    public static readonly AnimatorScript Blast = new("Blast", "Continue", ints: "Effect Count=1")
    {
        { "Intro", Once(0.17, Pop("blast", 0.5)).Briskly(), ShakeAt(0, 16, 0.5f), On("end", "Loop") },
        { "Loop", Loop(0.17, Sway("rays", 5), Breathe("heart", 0.1), Spin("scraps", 0.04)).Briskly(), On("Continue", "End") },
        { "End", Once(0.25, Vanish("core heart rays"), Drift("scraps", 0, 0, 0.5)).Briskly(), GoneAtEnd() },
    };

    /// <summary>
    /// The chatter belongs to Fly, so the skull makes no such sound while it is still popping up in
    /// Start.
    /// </summary>
    public static readonly AnimatorScript Skull = Shot("Skull", "",
        ("Start", Once(0.5, Pop("shot", 3)).Briskly(), [On("end", "Fly")]),
        ("Fly", Loop(0.33, Spin("ruff", 0.125), Bob("jaw", -9, times: 2), Sway("shot", 8)).Briskly(), [LoopAt(0, "devil_skull_chatter")]));

    /// <summary>
    /// Makes one state per shape, counted from 1, so with three shapes there would be Drop_1 to
    /// Drop_3. The puppet needs a matching drawing, drop-1 and so on, for each.
    /// </summary>
    public static readonly AnimatorScript Tear = Shot("Tear", "",
    [
        .. Enumerable.Range(1, DevilLevelTear.Shapes).Select(static i =>
            ($"Drop_{i}", Loop(0.3, Swap("shot", $"drop-{i}"), Breathe("shot", 0.1)), Array.Empty<StateNote>())),
    ]);

    public static readonly AnimatorScript Nib = Shot("Nib", "",
        ("Projectile", Once(0.2, Pop("shot")).Briskly(), [On("end", "Fly")]),
        ("Fly", Loop(0.25, Breathe("shot", 0.1)), []));

    /// <summary>
    /// Stays in the hand until OnRelease and hovers until OnAttack. Fire is called at 0.6, midway
    /// through the lunge from 0.55 to 0.65, so the shot leaves with the thrust. Death passes into
    /// Fall, which has no way out of its own and tumbles on.
    /// </summary>
    public static readonly AnimatorScript Demon = new("Demon", "OnRelease OnAttack OnDeath")
    {
        { "Hand_Loop", Loop(0.6, Sway("well", 6), Sway("blot", 4)), On("OnRelease", "Hand_Release_Start") },
        {
            "Hand_Release_Start", Once(0.4, Lunge(0.25, Turn("thumb", -35), Turn("fingers", 30), Move("hand", 0, 24)), Hold(0.4)),
            SoundAt(0.1f, "p3_hand_release_start"), On("end", "Hover")
        },
        { "Hover", Loop(0.33, [.. Flapping, Bob("blot", 4), Sway("well", 2)]).Briskly(), On("OnAttack", "Attack") },
        {
            "Attack",
            Once(1, WindUp(0.55, Swap("mouth", "puff"), Turn("demon", 14), Scale("blot", 1.25)),
                Lunge(0.65, Turn("demon", -10), Move("blot", 14)), Settle(1), Sway("wing-1", 32, times: 3), Sway("wing-2", -32, times: 3)),
            SoundAt(0, "fat_bat_attack"), At<DevilLevelHand>(0.6f, static hand => hand.Fire()), On("end", "Hover")
        },
        { "Fall", Loop(0.8, Swap("mouth", "out"), Spin("demon")).Briskly() },
        { "Death", Once(0.1, Swap("mouth", "out")), SoundAt(0, "fat_bat_die"), On("end", "Fall") },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// DevilLevelSwooper waits for Spawn and Turn by name. OnTurn flips the bat at 0.12, when it is
    /// squeezed to 0.2 of its width, so the flip hardly shows. Only Hover looks for Spinning, so a
    /// turn has to finish before the spin can begin.
    /// </summary>
    public static readonly AnimatorScript Swooper = new("Swooper", bools: "Spinning")
    {
        { "Spawn", Once(0.35, Pop("bat")).Briskly(), SoundAt(0, "mini_devil_spawn"), On("end", "Hover") },
        { "Hover", Loop(0.33, [.. Flapping, Bob("bat", 6)]).Briskly(), On("Spinning", "Spin") },
        {
            "Turn", Once(0.25, Pose(0.12, Scale("bat", 0.2, 1.1)), Settle(0.25)).Briskly(),
            At<DevilLevelSwooper>(0.12f, static swooper => swooper.OnTurn()), On("end", "Hover")
        },
        { "Spin", Loop(0.3, Show("whirl"), Scale("wing-1 wing-2", 0.55), Spin("bat whirl", -1)).Briskly(), On("!Spinning", "Hover") },
    };

    /// <summary>The head keeps low; behind it the wave grows.</summary>
    private static Act Undulate(int times) => Play(Coils, (ref part, beat) =>
    {
        // Height is 14 where Turn is 0, the head, and reaches its full 84 once Turn is 0.25; the
        // rest of the body stays at that.
        var height = 14 + 70 * MathF.Min(1, beat.Turn * 4);
        // The 0.6 raises the middle of the wave, by 8.4 at the head and 50.4 along the full body.
        // The factor 1.7 sets how many waves lie along it.
        part.Move.Y += height * (0.6f + beat.Wave(times, beat.Turn * 1.7f));
        // Uses the same wave a quarter behind, so that each coil tilts with the slope and not with
        // the height. Keep its 1.7 equal to the one above, or tilt and rise drift apart along the
        // body.
        part.Turn -= height * 0.4f * beat.Wave(times, beat.Turn * 1.7f - 0.25f);
    });

    /// <summary>
    /// Turn gives each part a phase of its own, so two rows don't move in step, and the upward wave
    /// runs twice for each one sideways.
    /// </summary>
    private static Act Flicker(string parts, float x, float y) => Play(parts, (ref part, beat) =>
        part.Move += new Vector2(x * beat.Wave(1, beat.Turn), y * beat.Wave(2, beat.Turn * 0.7f)));

    private static AnimatorScript Ever(Clip clip) => new("Scenery") { { "Idle", clip } };

    /// <summary>
    /// Puts the parts offstage at once, keeps them there until 0.3 and has them home by 1.4. The
    /// gesture is the starting offset, not the goal: the coals start 110 low and rise.
    /// </summary>
    private static AnimatorScript Entering(Gesture offstage, Clip clip) => new("Scenery")
    {
        { "Enter", Once(1.4, Cut(0, offstage), Hold(0.3), Settle(1.4)).Briskly(), On("end", "Idle") },
        { "Idle", clip },
    };

    /// <summary>A shot with states of its own, that bursts from any of them.</summary>
    private static AnimatorScript Shot(string name, string triggers, params (string State, Clip Clip, StateNote[] Notes)[] states)
    {
        // Every shot gets OnDeath, which the "any" row below relies on; its own triggers, such as
        // the flame's Continue, follow after the space.
        var script = new AnimatorScript(name, "OnDeath " + triggers, "Parry", "Variant MaxVariants");
        foreach (var (state, clip, notes) in states)
            script.Add(state, clip, notes);
        // Hides the part named shot and shows the one named burst, so each puppet built here needs
        // both parts under those names.
        script.Add("Burst", Once(0.2, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.7), Vanish("all")).Briskly(), GoneAtEnd());
        // Covers all the states added above, so a new shot needs no death condition of its own.
        script.Add("any", On("OnDeath", "Burst"));
        return script;
    }
}
