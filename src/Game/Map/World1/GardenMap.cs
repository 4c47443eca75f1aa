using static Stage.Clip;

namespace Game;

/// <summary>The first spread: the garden behind the theatre, with a brook running down beside the fold.</summary>
public sealed class GardenMap() : MapScene(Scenes.scene_map_world_1)
{
    private static readonly Act[] Rustle = [Sway("crown", 1.6), Breathe("crown", 0.012, times: 2)], Nod = [Sway("all", 3, times: 2)];

    protected override Dictionary<string, Noise> Sounds => GardenVoices.All;

    protected override SceneObject[] Walk() =>
    [
        // Out of the workshop's door, and along the lane to the shop
        House("workshop", -1130, -90, Smoke, Sway("brush", 4)),
        Plant("fence", [], (-1350, -70), (-905, -60)),
        Plant("sunflower", Nod, (-1385, -110), (-1330, -125), (-935, -110), (-880, -100)),
        Shop(-690, -170),
        Person(Dialogues.Apple_W1, "traveller", MapNPCAppletraveller.Script, -850, 150, new MapNPCAppletraveller()),
        Stand("signpost", -590, 110, Sway("arm", 3)),

        // Behind the house a ladder leads up to the orchard, where something glints
        Ladder("ladder", -900, -400, height: 110),
        Plant("apple", Rustle, (-1090, -600), (-975, -625), (-800, -600), (-1210, -625), (-1335, -545)),
        Person(Dialogues.Angel_W1, "angel", MapNPCCoinMoneyman.Script, -1365, -290, new MapNPCCoinMoneyman()),
        HiddenCoin(-1383, -592),

        // North of the lane the wood begins
        Course(Levels.Platforming_Level_1_1, "herbarium", -400, -400, Sway("leaf-1 leaf-2 leaf-3", 4)),
        Person(Dialogues.Axeman_W1, "axeman", MapNPCAxeman.Script, -450, -150,
            new MapNPCAxeman { positionAfterWorld1 = Spot(1040, 10) }),
        Plant("fir", Rustle, (-620, -520), (-545, -480), (-460, -545), (-330, -550), (-250, -500), (-660, -440), (-215, -330)),

        // South of it: the allotment, and the jelly's clearing
        Boss(Levels.Veggies, -1130, 400, awning: "#dd7a34"),
        Plant("beans", Nod, (-1350, 300), (-1280, 290), (-1380, 390), (-1310, 385)),
        Stand("watering-can", -690, 262, Play("drop-1 drop-2 drop-3", Drip), Sway("can", 1.5)),
        Stand("scarecrow", -905, 610, Sway("hat", 6), Sway("body", 2)),
        Boss(Levels.Slime, -520, 470, awning: "#8d68b4"),
        Plant("oak", Rustle, (-790, 470), (-330, 370), (-735, 690), (-285, 680), (-1400, 110)),
        Plant("toadstool", [], (-655, 540), (-630, 575), (-380, 590), (-520, 705), (-560, -300), (-255, -240)),

        // Either of the two raises the bridge to the other page
        Bridge("bridge", -130, 40, openedBy: [Levels.Veggies, Levels.Slime]),
        Zone(new MapZoomOut(), -130, 40, 760, 760),
        Ripples((-120, -420), (-95, -220), (-140, -90), (-120, 200), (-85, 400), (-120, 600), (-150, 760)),

        // Their own theatre stands locked beside the lane, until they have won it back
        Changing("theatre", "shut chains", "stage jelly drape-left drape-right halos bulbs-1 bulbs-2", Levels.Devil, 425, -45,
            Sway("padlock", 7, times: 2), Sway("bunting", 1, times: 2), Sway("drape-left drape-right", 1.5), Bob("jelly", 6, times: 5),
            Play("bulbs-1", Twinkle), Play("bulbs-2", Twinkle)),

        // The old cupboard under the firs, and the airfield
        Mausoleum(Super.level_super_beam, 220, -330),
        Plant("fir", Rustle, (70, -440), (150, -510), (285, -530), (375, -450), (470, -540), (780, -530)),
        FlyingLesson("airfield", 600, -250, Sway("sock", 7, times: 3), Bob("dart", 5, times: 2), Spin("seed", 4)),
        Person(Dialogues.Canteen_W1, CanteenPuppet.Art, CanteenPuppet.Script, 780, -90),

        // Who can fly may cross to Aunt Zephyr's fields
        Bridge("blueprint", 900, -330, openedBy: Levels.ShmupTutorial),
        Boss(Levels.FlyingBlimp, 1160, -400, awning: "#6f9fc4"),
        Stand("windmill", 1365, -470, Spin("sails", 0.5)),
        Plant("haystack", [], (1030, -510), (1370, -290)),
        Ripples((900, -500), (1010, -170), (1300, -150)),

        // Down by the pond the lamplighters wait
        Boss(Levels.Frogs, 370, 300, awning: "#4f8359"),
        Plant("lantern", [Sway("lamp", 6)], (215, 400), (590, 420)),
        Plant("reeds", Nod, (215, 690), (640, 560), (590, 690), (-35, 300), (-190, -200), (-205, 520)),
        Person(Dialogues.Fisher_W1, "fisher", MapNPCFishgirl.Script, 120, 545, new MapNPCFishgirl()),
        Ripples((300, 560), (470, 520), (420, 650)),

        // Beat them, and the brambles in the hedge lie down
        Obstacle("brambles", 950, 255, openedBy: Levels.Frogs),
        Plant("hedge", [], [.. Line((758, 784), (758, 320), 9), (790, 262), .. Line((1105, 262), (1405, 262), 4)]),
        Boss(Levels.Flower, 950, 610, awning: "#b59ad6"),
        Plant("foxglove", Nod, (838, 560), (1085, 520), (1110, 730), (845, 730), (1050, 745)),
        Course(Levels.Platforming_Level_1_2, "great-oak", 1270, 640, Rustle),

        // The lane ends at the turnstile
        Gate(Scenes.scene_map_world_2, 1290, 60),
        Plant("oak", Rustle, (120, -90), (700, 150)),
        Plant("bush", Rustle, (-250, -70), (930, -70), (60, 200), (-300, 170)),

        Hang("cloud", -760, -660, Sway("all", 1.2)),
        Hang("cloud", 620, -690, Sway("all", 1.2)),
        Plant("butterfly", [Play("wings", Flutter)], (-980, -20), (1010, 440), (-420, 260), (700, -60)),
    ];

    private static void Drip(ref Stance drop, Beat beat)
    {
        var share = (3 * beat.Share + beat.Turn) % 1;
        drop.Move += new Vector2(-22 * share, -78 * share * share);
        drop.Scale *= MathF.Min(1, 5 * MathF.Min(share, 1 - share));
    }

    private static void Twinkle(ref Stance bulbs, Beat beat) => bulbs.Scale *= beat.Wave(4, beat.Turn) > 0 ? 1 : 0;

    private static void Flutter(ref Stance wings, Beat beat)
    {
        wings.Move += new Vector2(45 * beat.Wave(1), 14 * beat.Wave(2));
        wings.Scale.X *= beat.Drawing / 2 % 2 == 0 ? 1 : 0.35f;
    }
}
