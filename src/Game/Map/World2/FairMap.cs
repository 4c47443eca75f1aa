using static Stage.Clip;

namespace Game;

/// <summary>The second spread: the fair at blue hour, on two sheets of wrapping paper. The right one has yet to be unwrapped.</summary>
public sealed class FairMap() : MapScene(Scenes.scene_map_world_2)
{
    private const string Cars = "car-1 car-2 car-3 car-4 car-5 car-6 car-7 car-8";
    private const double WheelTurn = 1 / 6.0;

    private static readonly Act Flutter = Sway("pennant", 9, times: 3), Twinkle = Play("bulbs-1 bulbs-2", Chase);
    private static readonly Act[] Nod = [Sway("all-of-it", 2.5)], Tug = [Sway("balloon-1 balloon-2 balloon-3", 6)];

    protected override Dictionary<string, Noise> Sounds => FairSounds.All;

    protected override SceneObject[] Walk() =>
    [
        // In through the hedge, and along the ribbon to the roundabout
        WayTo(Scenes.scene_map_world_1, "garden-arch", -1320, 40, Sway("flower", 7)),
        Shop(-1050, -60),
        Stand("carousel", -640, 140, Play("horse-1 horse-2 horse-3", Gallop), Twinkle, Flutter),
        Person(Dialogues.Juggler_W2, "juggler", MapNPCJuggler.Script, -270, 10, new MapNPCJuggler()),
        Stand("striker", -400, -110,
            WindUp(1, Squash("puck", 0.3)), Lunge(1.3, Move("puck", 0, 172)), Lunge(2), During(1.3, 2.2, Sway("bell", 16, times: 4))),
        Plant("balloons", Tug, (-1000, 290), (-1400, -150), (110, 390), (1150, 60)),

        // North of it, the Baroness keeps shop among her sweets
        Boss(Levels.Baroness, -1150, -400, awning: "#7fc4a4"),
        Person(Dialogues.Gingerbread_W2, "gingerbread", MapNPCCircusgirl.Script, -880, -380, new MapNPCCircusgirl()),
        Plant("lollipop", Nod, (-1390, -500), (-1010, -530), (-790, -540), (-1345, -310)),
        Plant("toffee", Nod, (-1295, -550), (-905, -565), (-1410, -380)),
        Plant("bonbon", [], (-1010, -440), (-1235, -225), (-790, -290)),

        // The hall of mirrors, and a machine that eats pennies
        Course(Levels.Platforming_Level_2_1, "funhouse", -550, -390,
            Spin("whirl-1", 3), Spin("whirl-2", -3), Breathe("guest", 0.06), Sway("guest", 3, times: 2)),
        Stand("penny-machine", -190, -350, Swing("sprite", 6, times: 2)),
        Person(Dialogues.Arcade_W2, "peanut", PeanutPuppet.Script, -285, -325),
        Stand("lights", -240, -520, Twinkle),

        // South of it: Mr Tumbledown, and the bandstand with a place to spare
        Boss(Levels.Clown, -860, 570, awning: "#4a4a63"),
        Stand("bandstand", -330, 575, Twinkle),
        Quartet(-330, 605, lostAt: (150, -440)),
        Stand("shy", -630, 745, Sway("row", 2), Sway("tin", 7, times: 2)),

        // His roll of tickets bridges the foil to where the kites fly
        Bridge("tickets", -1088, 640, openedBy: Levels.Clown),
        Boss(Levels.Dragon, -1290, 580, awning: "#d9533a"),
        Plant("kites", [Sway("kite-1 kite-2", 7)], (-1175, 490), (-1385, 440)),
        Ripples((-1330, 305), (-1100, 420), (-1088, 735)),

        // Either of the first two unties the bow
        Obstacle("bow", 0, 120, openedBy: [Levels.Baroness, Levels.Clown]),
        Parcels([.. Line((0, -575), (0, 30), 12), .. Line((0, 240), (0, 785), 11)]),

        // The big wheel. Somebody is lost among the canes behind it, and something glints behind the slide
        Stand("wheel", 420, -240, Spin("wheel", WheelTurn), Spin(Cars, -WheelTurn)),
        Stand("swingboat", 190, 20, Sway("boat", 24, times: 2)),
        Zone(new MapZoomOut(), 420, -120, 760, 760),
        Plant("cane", [], (85, -500), (140, -545), (215, -520), (75, -405), (222, -425), (285, -560)),
        Stand("helter-skelter", 700, -460, Flutter),
        HiddenCoin(648, -520),
        Mausoleum(Super.level_super_invincible, 680, -60),

        // Dunes of sandpaper
        Boss(Levels.FlyingGenie, 520, 560, awning: "#a8744c"),
        Person(Dialogues.Canteen_W2, CanteenPuppet.Art, CanteenPuppet.Script, 260, 300, new MapNPCCanteen()),
        Plant("quill-palm", [Sway("crown", 4)], (200, 600), (700, 520), (290, 730), (735, 720)),

        // Once his ink is blotted up, the post and the circus can be reached
        Obstacle("ink", 1000, -130, openedBy: Levels.FlyingGenie),
        Parcels([.. Line((830, -575), (830, -175), 8)]),
        Stand("canvas", 868, -122), Stand("canvas", 1132, -122), Stand("canvas", 1260, -122), Stand("canvas", 1388, -122),
        Boss(Levels.FlyingBird, 1010, -420, awning: "#4f76b0"),
        Plant("telegraph", [Sway("letter", 12, times: 2)], (910, -535), (1135, -535), (1400, -535)),
        Course(Levels.Platforming_Level_2_2, "big-top", 1285, -345, Flutter),

        // The ribbon ends at the turnstile
        Gate(Scenes.scene_map_world_3, 1290, 130),
        Stand("lights", 640, 320, Twinkle),

        // One tent of the row has no back, and behind it lies a mirror
        Person(Dialogues.Scholar_W2, "scholar", ScholarPuppet.Script, 880, 230),
        Stand("tent", 900, 452, Flutter), Stand("tent", 1160, 452, Flutter), Stand("tent", 1290, 454, Flutter),
        Stand("tent", 1405, 450, Flutter),
        Stand("loose-tent", 1030, 456, Flutter, Sway("flap", 10, times: 2)),
        Zone(new MapSecretAchievementUnlocker(), 1030, 470, 70, 20),
        Parcels([.. Line((850, 520), (850, 770), 6)]),
        Person(Dialogues.Tetragon_W2, "tetragon", MapNPCTetragon.Script, 1250, 630, new MapNPCTetragon()),

        Hang("stray-balloon", -720, -640, Bob("all", 14), Sway("all", 5)),
        Hang("stray-balloon", 900, -720, Bob("all", 14), Sway("all", 5)),
    ];

    /// <summary>A crooked wall of presents, three kinds in turn.</summary>
    private SceneObject Parcels((float X, float Y)[] places) => new("Parcels")
    {
        ((string[])["parcels", "hatbox", "present"]).Select((kind, turn) =>
            Plant(kind, [], [.. places.Select(static (at, i) => (at.X + i % 2 * 30 - 15, at.Y)).Where((_, i) => i % 3 == turn)])),
    };

    private SceneObject Quartet(float x, float y, (float X, float Y) lostAt)
    {
        const float apart = 74;
        string[] atHome = ["tenor", "lead", "baritone"];
        var lost = new MapNPCLostBarbershop();
        SceneObject[] singers =
        [
            .. atHome.Select((singer, i) =>
                Speaker(Dialogues.Quartet_W2, singer, QuartetPuppet.Script, x + (i - 1.5f) * apart, y, new MapNPCBarbershop())),
            Person(Dialogues.LostBarber_W2, "bass", QuartetPuppet.Script, lostAt.X, lostAt.Y,
                lost,
                new MapNPCBarbershop { fourPosition = Spot(x + 1.5f * apart, y) },
                new MapVoice { dialogue = Dialogues.Quartet_W2, speaker = "bass" }),
        ];

        // They sway in step.
        foreach (var singer in singers)
            singer.Get<AnimationHelper>()!.Speed = 1;
        lost.mapNPCBarbershops = [.. singers.Select(static singer => singer.Get<MapNPCBarbershop>()!)];

        var talk = Talk(new() { dialogueInteraction = Dialogues.Quartet_W2 }, x);
        // Beyond whoever stands at either end, where the row itself keeps people off
        (talk.interactionPoint, talk.interactionDistance) = (Vector2.Zero, 2.5f * apart * Map.Unit);
        (talk.hides, talk.speechBubblePosition) = (2 * apart * Map.Unit, new(0, 1.55f));
        var song = new MapNPCBarbershopSong { barbershopAnimators = [.. singers.Select(static singer => singer.Get<Animator>()!)] };
        var stage = At(x, y, new("Quartet") { talk, song, new BoxCollider { Size = new Vector2(4 * apart, 24) * Map.Unit } });
        return new("Singers") { singers, stage };
    }

    /// <summary>Each comes round the left edge, crosses the front, and turns away at the right.</summary>
    private static void Gallop(ref Stance horse, Beat beat)
    {
        var angle = MathF.PI * ((beat.Share + beat.Turn) % 1);
        horse.Move += new Vector2(-118 * MathF.Cos(angle), 8 * MathF.Sin(4 * angle) - 10 * MathF.Sin(angle));
        horse.Scale.X *= MathF.Sin(angle);
    }

    private static void Chase(ref Stance bulbs, Beat beat)
    {
        if (beat.Wave(3, beat.Turn) < -0.3f)
            bulbs.Scale *= 0;
    }
}
