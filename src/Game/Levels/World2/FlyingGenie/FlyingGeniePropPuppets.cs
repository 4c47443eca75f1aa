/*
 * Defines the animation states of the genie fight's props: which clip runs in each state and what
 * leads out of it. Level code drives them through triggers, numbers and Play with a state's name,
 * and some clips call back into level code at a set time, as the hat's does with Attack. State and
 * trigger names are plain strings shared with that code, so a rename has to be made on both sides.
 * Clip lengths matter too, as some routines wait for the end of a named state.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the things from the genie's desk act.</summary>
internal static class FlyingGeniePropPuppets
{
    private const string Variants = "Variant MaxVariants";

    // The ruled lines are drawn short.
    private static readonly Gesture Ruled = Pose(Scale("line-x guide-x", 12, 1), Scale("line-y guide-y", 1, 7.5));

    /// <summary>
    /// The sword's routine sets Spin, and Attack 0.55 s later. Attack has no way out but OnDeath,
    /// so the streak lasts as long as the flight.
    /// </summary>
    public static readonly AnimatorScript Sword = Mortal(new("Paper knife", "OnDeath Spin Attack", "Parry", Variants)
    {
        { "Drawn", Once(0.3, Pop("knife", 0.5)).Briskly(), On("Spin", "Spin") },
        { "Spin", Loop(0.22, Show("whirl"), Spin("all", -1)).Briskly(), On("Attack", "Attack") },
        { "Attack", Loop(0.2, Show("streak"), Shiver("streak", 2)).Briskly() },
    });

    public static readonly AnimatorScript DangerSword = new("Big paper knife")
    {
        { "Off", Loop(1, Hide("knife")) },
        { "Attack", Loop(0.2, Show("streak plumb"), Scale("plumb", 9, 1), Shiver("streak", 2)).Briskly() },
    };

    /// <summary>
    /// At the default outOfChestSpeed of 2.5 the climb takes 1 / 2.5 = 0.4 s, as long as Rise. The
    /// pieces are launched only when Split has run its 0.45 s, so that length adds to the wait
    /// before they part.
    /// </summary>
    public static readonly AnimatorScript Sphinx = Mortal(new("Bookends", "OnDeath Split", "Parry", Variants)
    {
        { "Rise", Once(0.4, Pop("all", 0.5)), On("end", "Fly") },
        { "Fly", Loop(0.8, Sway("all", 5), Bob("head-left head-right", 3, times: 2)), On("Split", "Split") },
        {
            "Split", Once(0.45, WindUp(0.35, Scale("all", 0.78, 1.12)), Lunge(0.45), Shiver("left right", 3)).Briskly(),
            AtEnd<FlyingGenieLevelSphinx>(sphinx => sphinx.Split())
        },
    });

    public static readonly AnimatorScript Bookend = Flight("Bookend", Loop(0.4, Sway("all", 6), Bob("head-left head-right", 4)));

    public static readonly AnimatorScript Cat = Flight("Kitten", Loop(0.4, Sway("tail", 22), Breathe("cat", 0.06)));

    public static readonly AnimatorScript Skull = Flight("Blot", Loop(0.3, Breathe("blot", 0.07), Sway("spatter", 8)));

    public static readonly AnimatorScript Wheel = Flight("Tracing wheel", Loop(0.5, Spin("all")));

    public static readonly AnimatorScript Pillar = new("Pillar")
    {
        { "Base_A", Loop(1, Swap("base", "a")) },
        { "Base_B", Loop(1, Swap("base", "b")) },
    };

    public static readonly AnimatorScript Head = Turning(Mortal(new("Head", "OnDeath", "Parry GoClockwise", Variants)
    {
        { "Leer", Loop(0.9, Face("sly", "grin"), Sway("head", 6), Blink("eyes")), On("end", "Jeer") },
        { "Jeer", Loop(0.6, Face("cross", "laugh"), Bob("head", 5, times: 3)), On("end", "Leer") },
    }));

    /// <summary>
    /// Open_Start pushes the slide 760 off, Open hides it, and Close begins with a cut to the same
    /// 760, so the two numbers have to agree. Closed holds until EndCasket, and only from Shut can
    /// StartCasket open the case again.
    /// </summary>
    public static readonly AnimatorScript Casket = new("Pencil case", "StartCasket OnClose EndCasket")
    {
        { "Shut", Loop(1), On("StartCasket", "Open_Start") },
        {
            "Open_Start",
            Once(1.2,
                During(0, 0.4, Land("case", 0.06)), Hold(0.3),
                WindUp(0.55, Move("slide", 0, -14)), Pose(1.2, Move("slide", 0, 760))).Briskly(),
            SoundAt(0, "genie_sarcophagus_open"), On("end", "Open")
        },
        { "Open", Loop(1.2, Hide("slide"), Bob("pencil-1", 10), Bob("pencil-2", 10, late: 0.25)), On("OnClose", "Close") },
        {
            "Close", Once(1.3, Cut(0, Move("slide", 0, 760)), Hold(0.6), Lunge(1.1), Settle(1.3)).Briskly(),
            On("end", "Closed")
        },
        { "Closed", Loop(0.5, Sway("case", 0.6)), On("EndCasket", "Shut") },
    };

    /// <summary>
    /// The shot leaves at 0.58, late in the lunge that ends at 0.62, with the voice just ahead at
    /// 0.55. Death is reached from any state and loops, and nothing here removes the paste.
    /// </summary>
    public static readonly AnimatorScript Goop = new("Paste", "OnStartGoop OnAttack OnDeath")
    {
        { "Off", Loop(1, Hide("paste")), On("OnStartGoop", "Intro") },
        {
            "Intro", Once(0.9, Face("wide", "spit"), During(0, 0.5, Pop("paste")), During(0.5, 0.9, Land("paste", 0.2))),
            SoundAt(0, "genie_goop_voice_enter"), On("end", "Idle")
        },
        { "Idle", Loop(0.9, Breathe("paste", 0.05), Sway("brush", 9), Bob("drips", -9), Blink("eyes")), On("OnAttack", "Attack") },
        {
            "Attack",
            Once(0.95,
                WindUp(0.5, Face("blink", "full"), Scale("paste", 0.85, 1.2), Move("paste", 22), Turn("brush", -20)),
                Lunge(0.62, Face("wide", "spit"), Scale("paste", 1.2, 0.86), Move("paste", -14), Turn("brush", 24)),
                Settle(0.95)).Briskly(),
            SoundAt(0, "genie_goop_attack_pre"), SoundAt(0.55f, "gene_goop_voice_attack"),
            At<FlyingGenieLevelGoop>(0.58f, goop => goop.ShootProjectiles()), On("end", "Idle")
        },
        { "Death", Loop(0.25, Face("out", "spit"), Squash("paste", 0.2), Turn("brush", -50), Shiver("paste", 5)) },
        { "any", On("OnDeath", "Death") },
    };

    /// <summary>
    /// OnTop turns the spin round once; nothing leads back to Lower.
    /// </summary>
    public static readonly AnimatorScript Helix = Mortal(new("Inverted comma", "OnDeath", "Parry OnTop", Variants)
    {
        { "Lower", Loop(0.6, Spin("all")).Briskly(), On("OnTop", "Upper") },
        { "Upper", Loop(0.6, Spin("all", -1)).Briskly() },
    });

    public static readonly AnimatorScript Classic = Flight("Classic", Loop(0.6, Sway("mummy", 6), Sway("tape", 16, times: 2)));

    public static readonly AnimatorScript Chomper =
        Flight("Chomper", Loop(0.33, Sway("jaw-top", -13), Sway("jaw-bottom", 13), Sway("tape", 16)));

    /// <summary>
    /// Goes once through Reach and Grabby, 1.5 s in all, and then points until it dies. ChangeSpeed
    /// is called as Grabby begins, 1.2 s in.
    /// </summary>
    public static readonly AnimatorScript Grabby = Mortal(new("Grabby", "OnDeath", "Parry", Variants)
    {
        { "Reach", Once(1.2, Swing("mummy", 6, times: 3), Sway("tape", 16, times: 4)), On("end", "Grabby") },
        { "Grabby", Once(0.3, Breathe("mummy", 0.1)), At<FlyingGenieLevelMummy>(0, mummy => mummy.ChangeSpeed()), On("end", "Point") },
        { "Point", Loop(0.4, Swing("mummy", 6), Sway("tape", 16)) },
    });

    /// <summary>
    /// The drift starts only when the smoke has popped up; Drift then loops until DriftOff's
    /// routine ends the effect.
    /// </summary>
    public static readonly AnimatorScript Puff = new("Puff", ints: "Effect Count=1")
    {
        { "Start", Once(0.5, Pop("all")), AtEnd<FlyingGenieLevelPuff>(puff => puff.DriftOff()), On("end", "Drift") },
        { "Drift", Loop(2, Breathe("all", 0.05)) },
    };

    /// <summary>
    /// No rule leads from the warning to Bullet: the projectile plays it by name once
    /// bulletWarningDuration is over.
    /// </summary>
    public static readonly AnimatorScript ScanBullet = Mortal(new("Scan blot", "OnDeath", "Parry", Variants)
    {
        { "Bullet_Warning", Loop(0.3, Scale("all", 0.5), Shiver("all")) },
        { "Bullet", Loop(0.4, Breathe("all", 0.06)) },
    });

    /// <summary>
    /// Each Attack gives one burst, fired at 0.4 within the lunge. The hat then waits in Primed for
    /// the next Attack or for End, which the spawner sets on its last shot. End is cleared on the
    /// way out of Fly, or one left over would cut a new volley short. The spawner's delays of 0.6 s
    /// and more outlast the 0.55 s clip, so the next Attack finds the hat in Primed.
    /// </summary>
    public static readonly AnimatorScript Hat = Mortal(new("Hat", "OnDeath Attack End", "Parry", Variants)
    {
        { "Fly", Loop(0.7, Sway("hat", 8), Sway("drip", 18), Blink("hat-eyes")), On("Attack", "Volley", clears: "End") },
        {
            "Volley",
            Once(0.55,
                Swap("hat-eyes", "blink"), WindUp(0.35, Scale("hat", 1.25)), Lunge(0.45, Squash("hat", 0.25)), Settle(0.55)).Briskly(),
            SoundAt(0, "genie_hat_squirt"), At<FlyingGenieLevelSpawner>(0.4f, hat => hat.Attack()), On("end", "Primed")
        },
        { "Primed", Loop(0.2, Shiver("hat")), On("Attack", "Volley"), On("End", "Fly") },
    });

    /// <summary>
    /// Variant 0 stays in Bullet_1, while 1 and 2 move on; MaxVariants is 3 to match.
    /// </summary>
    public static readonly AnimatorScript Squirt = Mortal(new("Squirt", "OnDeath", "Parry", Variants + "=3")
    {
        { "Bullet_1", Loop(0.4, Breathe("all", 0.08)), On("Variant = 1", "Bullet_2"), On("Variant = 2", "Bullet_3") },
        { "Bullet_2", Loop(0.4, Sway("all", 12)) },
        { "Bullet_3", Loop(0.3, Shiver("all", 1)) },
    });

    /// <summary>
    /// A new ring begins Wet. Off is the leader's glint and Dry the look of a ring that has lost
    /// its collision, and the ring's code plays both by name.
    /// </summary>
    public static readonly AnimatorScript Ring = Mortal(new("Ring", "OnDeath", "Parry", Variants)
    {
        { "Wet", Once(0.2, Land("mark", 0.2)).Briskly() },
        { "Dry", Loop(1, Swap("mark", "dry")) },
        { "Off", Loop(0.4, Swap("mark", "glint"), Spin("mark", 0.5)).Briskly() },
    });

    /// <summary>
    /// beam_cr waits for the ends of Open_Start and Shoot_Start, so their names and lengths set its
    /// timing: on Normal 0.4 + 1 of warning + 0.25 + 0.85 of beam = 2.5 s. Ruled has to stay
    /// declared above, since static fields are set in the order of the text. Fall is played by name
    /// when the boss ends.
    /// </summary>
    public static readonly AnimatorScript Pyramid = new("Set square", "OnStartAttack OnShoot OnEnd")
    {
        { "Idle", Loop(1.5, Sway("square", 7)), On("OnStartAttack", "Open_Start") },
        { "Open_Start", Once(0.4, Swap("eye", "open"), Spin("square")).Briskly(), On("end", "Open") },
        { "Open", Loop(0.25, Ruled, Swap("eye", "open"), Show("guide-x guide-y"), Shiver("square")), On("OnShoot", "Shoot_Start") },
        {
            "Shoot_Start", Once(0.25, Ruled, Swap("eye", "ablaze"), Show("guide-x guide-y"), WindUp(0.25, Scale("square", 0.8))).Briskly(),
            On("end", "Shoot")
        },
        {
            "Shoot", Loop(0.17, Ruled, Swap("eye", "ablaze"), Show("line-x line-y"), Shiver("square", 3)).Briskly(),
            SoundOnEntry("genie_pyramid_rule"), On("OnEnd", "Idle")
        },
        { "Fall", Once(0.5, Spin("square"), Vanish("square")), GoneAtEnd() },
    };

    public static AnimatorScript Gem()
    {
        // Variation starts at -1, which no cut has, so the gem stays in Rough until it is given
        // one.
        var script = new AnimatorScript("Stopper", "OnDeath", "Parry", Variants + " Variation=-1");
        var cuts = Enumerable.Range(0, FlyingGenieLevelGem.VariationsTotal).ToList();
        script.Add("Rough", [.. cuts.Select(static cut => On($"Variation = {cut}", $"Cut_{cut}"))]);
        cuts.ForEach(cut => script.Add($"Cut_{cut}", Loop(0.9, Swap("gem", $"cut-{cut}"), Spin("gem", -1)).Briskly()));
        return Mortal(script);
    }

    public static AnimatorScript Block()
    {
        var script = new AnimatorScript("Block", "OnDeath", "Parry GoClockwise", Variants + " PickBlock");
        // Range takes a start and a count: 1, 2, 3, 4, 5. PickBlock = 3 then leads from Blank to
        // Sort_3.
        var sorts = Enumerable.Range(1, 5).ToList();
        script.Add("Blank", [.. sorts.Select(static sort => On($"PickBlock = {sort}", $"Sort_{sort}"))]);
        sorts.ForEach(sort => script.Add($"Sort_{sort}", Loop(1, Swap("sign", $"sort-{sort}"), Breathe("sign", 0.04))));
        return Turning(Mortal(script));
    }

    /// <summary>
    /// Adds a second layer, so the screws turn whatever the main states do. The script passed in
    /// needs GoClockwise, and its puppet the parts screw-1 and screw-2.
    /// </summary>
    private static AnimatorScript Turning(AnimatorScript row)
    {
        row.Add(new AnimatorLayer("Screws")
        {
            { "Left", Loop(1.5, Spin("screw-1 screw-2", -1)), On("GoClockwise", "Right") },
            { "Right", Loop(1.5, Spin("screw-1 screw-2")) },
        });
        return row;
    }

    private static AnimatorScript Flight(string name, Clip fly) => Shots.Flight(name, fly.Briskly());

    /// <summary>Gives a shot with states of its own the usual end.</summary>
    private static AnimatorScript Mortal(AnimatorScript shot)
    {
        // The projectile hears of its end only after the 0.15 s vanish, so the puppet has to
        // belong to an AbstractProjectile.
        shot.Add("Burst", Once(0.15, Vanish("all")).Briskly(), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()));
        // Any state can be cut off this way, so a script passed in must declare OnDeath.
        shot.Add("any", On("OnDeath", "Burst"));
        return shot;
    }
}
