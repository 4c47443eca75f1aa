/*
 * Assembles the house from drawings, animation scripts and doors, and hands it to OnFoot together
 * with the level, the sounds and the music. Objects makes the host, the rehearsal door and the
 * curtain first, because HouseLevel keeps references to them and later switches or plays them by
 * state name. The remaining methods each build one piece of the room, and Acting joins a
 * background drawing to its script. The music waits for HouseLevel to start it.
 */
using static Game.LevelUIInteractionDialogue;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The workshop behind the stage.</summary>
public sealed class HouseScene() : LevelScene(Levels.House)
{
    private const string Art = "Levels/Hubs/House/Art/", Music = "Levels/Hubs/House/Music/";
    /// <summary>
    /// The door, its dialogue and the curtain share CurtainX, so they move together when it
    /// changes.
    /// </summary>
    private const float Floor = -200, CurtainX = -300;

    /// <summary>
    /// The drawn-back pose, at 22% of full width. Opening ends in it and Open holds it, so there is
    /// no jump between the two.
    /// </summary>
    private static readonly Gesture Drawn = Scale("left right", 0.22, 1);

    protected override IEnumerable<SceneObject> Objects()
    {
        // The same instances go to the level and into the scene. Calling a builder again below
        // would show an object that the level does not control.
        var (host, rehearsal, curtain) = (Zeduv(), RehearsalDoor(), Curtain());
        var level = new HouseLevel
        {
            bounds = { left = RoomWall, right = RoomWall },
            hostDialoguePoint = host,
            tutorialObject = rehearsal,
            curtain = curtain.Get<Animator>()!,
            spawns = new() { playerOne = new(-50, Floor), playerTwo = new(-150, Floor), playerOneSingle = new(-110, Floor) },
        };
        return OnFoot(level, HouseSounds.All, tune: null, Workshop(), rehearsal, curtain, Exit(), host, SpeechBubble.Template(), Records());
    }

    /// <summary>
    /// He stands at x = 330, and the dialogue places the players at 70 and -30, that is 260 and 360
    /// to his left, the way he faces.
    /// </summary>
    internal static HouseZeduvOvavev Zeduv() => Cast.Figure(
        new HouseZeduvOvavev
        {
            dialogueInteraction = Dialogues.Zeduvovavev_W1,
            interactionPoint = new(-90, 0),
            interactionDistance = 190,
            hasTarget = false,
            dialogueOffset = new(300, 140),
            speechBubblePosition = new(-80, 280),
            playerOneDialoguePosition = new(70, Floor),
            playerTwoDialoguePosition = new(-30, Floor),
            fizz = Effects.Smoke(1.3f, Color.Hex("#c6ec6e")),
        },
        HouseZeduvPuppet.Drawing,
        HouseZeduvPuppet.Script).At(330, Floor);

    internal static SceneObject Workshop() => new("Workshop")
    {
        Scenery.Layer(Art + "workshop.svg", 0),
        Acting("spares.svg", 1, 0, 0, new("Spares")
        {
            { "Draught", Loop(6, Sway("sun cloud fish moon", 4), Sway("lamp", 1), Breathe("horn", 0.04, times: 9)) },
        }),
        new SceneObject("Lamplight")
        {
            Prop.Still(SpriteLayer.Background, Art + "light.svg", 5, paper: false),
        },
        Enumerable.Range(0, 3).Select(Note),
        Scenery.Vignette(),
    };

    private static SceneObject Exit() => new("Exit", -560, Floor)
    {
        new LevelDoor
        {
            destination = Scenes.scene_map_world_1, label = "HouseExit", tail = TailPosition.Left, dialogueOffset = new(-470, 30),
        },
    };

    /// <summary>
    /// The doorway drawing belongs to this object, so when HouseLevel switches it off on a first
    /// visit, the door and its picture go together. The curtain is an object of its own and stays
    /// in view.
    /// </summary>
    private static SceneObject RehearsalDoor() => new("Rehearsal", CurtainX, Floor)
    {
        new HouseLevelTutorial
        {
            destination = Scenes.scene_level_tutorial,
            label = "HouseTutorial",
            dialogueOffset = new(CurtainX, 120),
            puff = Effects.Smoke(1.8f),
        },
        Prop.On(SpriteLayer.Background, Art + "doorway.svg", y: 6, order: 2),
    };

    /// <summary>
    /// HouseLevel plays these states by name. Opening holds still until 0.9, as long as the whole
    /// Bottle_Pop clip that the same message starts, then swells to 1.06 of its width at 1.05 and
    /// snaps back to the drawn pose by 1.35. Its end leads to Open without another call.
    /// </summary>
    private static SceneObject Curtain() => Acting("curtain.svg", 3, CurtainX, Floor + 6, new("Curtain")
    {
        { "Shut", Loop(4, Sway("left right", 0.6)) },
        { "Opening", Once(1.6, Hold(0.9), WindUp(1.05, Scale("left right", 1.06, 1)), Lunge(1.35, Drawn), Hold(1.6)), On("end", "Open") },
        { "Open", Loop(4, Drawn, Sway("left right", 0.6)) },
    });

    /// <summary>
    /// One of three notes that float from the same spot. The waits are 0.1, 0.97 and 1.84 for i =
    /// 0, 1 and 2; steps of 0.87 are about a third of the 2.6 a note lasts, so the three stay
    /// evenly spread. Each clip rolls the next Type at 1, well before its end, where the exits test
    /// it.
    /// </summary>
    private static SceneObject Note(int i)
    {
        var script = new AnimatorScript("Note", ints: "Type");
        // Shared by Rest and each note state, so any shape can follow any other, itself included.
        var exits = Enumerable.Range(0, 4).Select(type => On($"end, Type = {type}", $"Note_{type}")).ToArray();
        script.Add("Rest", Once(0.1 + 0.87 * i, Hide("note")), exits);
        // Counts by the exits, so each exit has its state; the drawing needs a matching note-0 to
        // note-3. Higher types drift farther left: -20 for type 0, -62 for type 3.
        for (var type = 0; type < exits.Length; type++)
            script.Add($"Note_{type}",
                Once(2.6,
                    Swap("note", $"note-{type}"), Drift("note", -20 - 14 * type, 120), Sway("note", 16, times: 2),
                    During(0, 0.3, Pop("note")), During(1.9, 2.6, Vanish("note"))),
                [At<Animator>(1, static note => note.SetInt("Type", Chance.Int(0, 4))), .. exits]);
        return Acting("note.svg", 4, 458, 36, script);
    }

    private static SceneObject Acting(string drawing, int order, float x, float y, AnimatorScript script) =>
        Cast.Acting(Prop.On(SpriteLayer.Background, Art + drawing, x, y, order: order), script);

    /// <summary>The level picks one of them.</summary>
    private static SceneObject Records() => new("Records")
    {
        new AudioManagerComponent
        {
            channel = AudioManager.Channel.Level,
            autoplayBGM = false,
            bgmSources = [new(new Sound(Music + "house.ogg"))],
            bgmPlaylist = [new("house_piano", new Sound(Music + "house_piano.ogg")) { activatedManually = true }],
        },
    };
}
