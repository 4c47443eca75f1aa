/*
 * Lays out the third map as one list of placed objects, with bosses, courses, people, scenery and
 * the ways to the second and fourth maps. Progress is written into the list itself: each bridge or
 * obstacle names the level that opens it, and the order of the bosses follows from where these
 * stand. The acts kept in fields are movements shared by several objects, and Sounds supplies the
 * voices.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The third spread: a town of newsprint and brown card on a blueprint sea.</summary>
public sealed class HarbourMap() : MapScene(Scenes.scene_map_world_3)
{
    /// <summary>
    /// The boat bobs twice for each sway. The buoys and the whale borrow Afloat too, so their art
    /// must keep a part called "boat" for it to move.
    /// </summary>
    private static readonly Act[] Afloat = [Sway("boat", 6), Bob("boat", 3, times: 2)], Glow = [Breathe("glow", 0.1, times: 3)];
    /// <summary>
    /// The wings take opposite angles, 14 and -14, so that they rise and fall together as mirror
    /// images, four beats to each sway of the whole gull.
    /// </summary>
    private static readonly Act[] Soar = [Sway("all", 4), Sway("wing-left", 14, times: 4), Sway("wing-right", -14, times: 4)];
    /// <summary>
    /// The small movement of whoever stands at a boss's or a course's door. The station does
    /// without it and bobs its guest eight times instead.
    /// </summary>
    private static readonly Act Preen = Sway("guest", 3, times: 2);

    protected override Dictionary<string, Noise> Sounds => HarbourVoices.All;

    /// <summary>
    /// Coordinates grow to the right and towards the viewer, so a smaller second number lies
    /// further back: the hidden coin at 380 is behind the crates at 440. The bee opens the
    /// drawbridge, the pirate the pontoon, and the mouse the curtain before the theatre. The three
    /// barriers at 780 each need their own boss, so robot, mermaid and theatre must all be beaten
    /// to reach the train, whose trestle leads to the fourth map. Keep each opener on the near side
    /// of what it opens, or the road locks itself.
    /// </summary>
    protected override SceneObject[] Walk() =>
    [
        // The old town
        WayTo(Scenes.scene_map_world_2, "fair-arch", -1282, -110, Sway("balloon-1 balloon-2", 6)),
        Boss(Levels.Bee, "hat-shop", -1010, -330, Preen, Sway("hat", 3)),
        Shop(-640, -290),
        Plant("house-news", [Smoke], (-1385, -530), (-850, -535), (-490, -530), (120, -535)),
        Plant("house-card", [], (-1265, -520), (-615, -535), (-225, -535), (495, -530)),
        Plant("house-plan", [], (-1145, -535), (10, -530)),
        Plant("house-tin", [], (-735, -530), (245, -535)),
        Stand("washing", -1300, -395, Sway("wash-1 wash-2 wash-3", 7, times: 2)),
        Plant("lamp", Glow, (-1150, -80), (-860, -75), (-460, -95), (-235, -95), (260, -80), (660, 114), (900, 114), (930, -310)),

        // Music on the quay
        Stand("piano", -805, 120, Smoke),
        Person(Dialogues.Musician_W3, "musician", MapNPCMusic.Script, -690, 135, new MapNPCMusic()),
        Person(Dialogues.Pirate_W3, "bottle", BottleLines.Script, -1350, 150),
        Plant("barrel", [], (-1420, 130), (-1410, 200), (-1385, 610)),
        Plant("bollard", [], (-1220, 243), (-980, 243), (-620, 243), (-240, 243), (20, 243), (320, 243), (700, 303), (1120, 303)),

        // Two piers
        Course(Levels.Platforming_Level_3_1, "luggage", -1250, 578, Preen, Sway("label", 9, times: 2)),
        Boss(Levels.Pirate, "ship", -760, 562, Preen, Sway("hull", 1.5), Sway("pennant", 8, times: 3)),
        Zone(new MapSpritePlaySound(), -1220, 470, 360, 430),
        Zone(new MapSpritePlaySound(), -675, 470, 510, 430),
        Plant("boat", Afloat, (-350, -330), (-985, 745), (420, 385), (615, -130), (960, 20)),
        Plant("buoy", Afloat, (-985, 420), (-350, 380), (930, 385)),
        Ripples((-350, -480), (-350, -190), (-350, 150), (-1290, 330), (-1250, 740), (-620, 735), (-150, 740), (20, 500), (720, 375),
            (592, -420), (640, 10), (1110, -240), (940, -240), (1130, -530), (1350, -270), (1380, 375)),

        // The milliner lets down the bridge to the clockmakers' quarter
        Bridge("drawbridge", -350, -30, openedBy: Levels.Bee),
        Boss(Levels.Mouse, "clock", -120, -380, Preen, Spin("hand"), Sway("pendulum", 16, times: 4), Sway("key", 10, times: 4)),
        Mausoleum(Super.level_super_ghost, 125, -160),
        Boss(Levels.Robot, "automaton", 380, -380, Preen, Spin("cog"), Sway("arm", 7), Bob("moth", 8, times: 4)),
        Person(Dialogues.Professional_W3, "professional", MapNPCProfessional.Script, -60, 150, new MapNPCProfessional()),
        Stand("parasol", -165, 150, Sway("top", 2)),
        Stand("anchor", 130, 232),
        Stand("crane", 470, 240, Sway("load", 5), Spin("cog", 0.5)),

        // The captain's boats make a way to the lighthouse and the island; beside it, labels float out to a raft
        Bridge("pontoon", -350, 617, openedBy: Levels.Pirate),
        Zone(new MapSpritePlaySound(), -20, 617, 500, 125),
        Stand("crates", -95, 440),
        HiddenCoin(-84, 380),
        Stand("lighthouse", 175, 580, Play("beam", Sweep)),
        Boss(Levels.FlyingMermaid, "figurehead", 560, 610, Preen),
        Person(new MapNPCTurtle(), "turtle", MapNPCTurtle.Script, 840, 630),
        Course(Levels.Platforming_Level_3_2, "pass", 1210, 640, Swing("cloud", 14)),
        Stand("whale", 60, 775, [.. Afloat, Breathe("spout", 0.25, times: 2)]),

        // The dormouse has the key to the theatre's yard
        Person(Dialogues.Composer_W3, "composer", ComposerLines.Script, 985, 165),
        Obstacle("curtain", 1250, 134, openedBy: Levels.Mouse),
        Stand("hoarding", 1112, 132),
        Stand("hoarding", 1388, 132),
        Boss(Levels.ZavirStagePlay, "penny-theatre", 1250, -70, Preen),

        // Three barriers on the line to the station, and beyond it the way to the palace
        Obstacle("barrier-cog", 780, 70, openedBy: Levels.Robot),
        Obstacle("barrier-compass", 780, -60, openedBy: Levels.FlyingMermaid),
        Obstacle("barrier-mask", 780, -190, openedBy: Levels.ZavirStagePlay),
        Zone(new MapZoomOut(), 780, -60, 700, 700),
        Boss(Levels.Train, "station", 820, -470, Smoke, Spin("hand", -1), Bob("guest", 3, times: 8)),
        Bridge("trestle", 1130, -410, openedBy: Levels.Train),
        WayTo(Scenes.scene_map_world_4, "card-gate", 1325, -480, Bob("die", 8, times: 2), Sway("die", 8)),
        Stand("viaduct", 1015, -598, Play("train", static (ref train, beat) => train.Move.X += 730 * beat.Share)),

        Hang("gull", -1180, -690, Soar),
        Hang("gull", -380, -730, Soar),
        Hang("gull", 600, -700, Soar),
    ];

    /// <summary>
    /// The wave also goes below zero, so the beam narrows to nothing and comes out mirrored on the
    /// other side, which looks like a lamp turning. Only the width is touched; the height stays.
    /// </summary>
    private static void Sweep(ref Stance beam, Beat beat) => beam.Scale.X *= beat.Wave(1);
}
