/*
 * Builds the booth's room and wires its objects to VizeGateLevel. Objects creates the level with
 * both backdrops, all the crosses and both doors, then hides whatever depends on the player's
 * progress. VizeGateLevel.WhenStarted later reveals the parts that suit the current map, so one
 * scene serves both worlds. The small builders below pair a drawing with its looping clips, and
 * the clip names are what the level's code plays.
 */
using static Game.Cues;
using static Game.LevelUIInteractionDialogue;
using static Stage.Clip;

namespace Game;

/// <summary>From left to right: the way back, the board, the booth with its host, the turnstile. Behind them, the world to come.</summary>
public sealed class VizeGateScene() : LevelScene(Levels.VizeGate)
{
    private const string Art = "Levels/Hubs/VizeGate/Art/", Tune = "Levels/Hubs/VizeGate/Music/gate.ogg";
    private const float Floor = -200, BackX = -560, TurnstileX = 555;

    // The middles of the five pictures on the board
    private static readonly Vector2[] Chalked = [new(-340, 105), new(-230, 105), new(-120, 105), new(-285, 10), new(-175, 10)];

    protected override IEnumerable<SceneObject> Objects()
    {
        // Built ahead of the level because the onward door needs its Animator, to play "Turn" when
        // taken.
        var turnstile = Turnstile();
        var level = new VizeGateLevel
        {
            bounds = { left = RoomWall, right = RoomWall },
            toPrevWorld = Door(new VizeGateLevelToPrevWorld { label = "VizeGateGarden", tail = TailPosition.Left }, BackX),
            toNextWorld = Door(
                new VizeGateLevelToNextWorld { label = "VizeGateFair", tail = TailPosition.Right, turnstile = turnstile.Get<Animator>()! },
                TurnstileX),
            zozoDire = Zozo(),
            world1Background = Backdrop("garden", Spin("wheel", 0.25), Sway("one two", 3, times: 3)),
            world2Background = Backdrop("fair", Sway("beam", 9), Sway("one two", 4, times: 3)),
            chalkboardCrosses = [.. Chalked.Select(Cross)],
            padlock = Cast.Acting(
                Prop.On(SpriteLayer.Background, Art + "padlock.svg", TurnstileX, Floor, order: 7),
                new("Padlock") { { "Hang", Loop(3, Sway("lock", 5)) } }),
            spawns = new() { playerOne = new(-340, Floor), playerTwo = new(-430, Floor), playerOneSingle = new(-400, Floor) },
        };
        // Everything here starts inactive and waits for the level to switch it on. The onward door
        // is among them, so it cannot be used before OpenWay; the padlock is not, so the way looks
        // shut by default.
        SceneObject[] hidden = [level.world1Background, level.world2Background, level.toNextWorld.SceneObject, .. level.chalkboardCrosses];
        Array.ForEach(hidden, static thing => thing.Active = false);
        // No tune is passed because Organ, last in the list, brings the music.
        return OnFoot(level, VizeGateSounds.All, tune: null,
        [
            .. hidden, Booth(), turnstile, level.padlock, level.toPrevWorld, level.zozoDire,
            SpeechBubble.Template(), Scenery.Vignette(), Organ(),
        ]);
    }

    /// <summary>
    /// His script must keep the states Idle, Flatter, Threaten, Exit and Gone, since
    /// VizeGateLevelZozoDire asks for them by name.
    /// </summary>
    internal static VizeGateLevelZozoDire Zozo() => Cast.Figure(
        new VizeGateLevelZozoDire
        {
            interactionPoint = new(-60, 0),
            interactionDistance = 170,
            hasTarget = false,
            dialogueOffset = new(40, 20),
            speechBubblePosition = new(-125, 335),
            playerOneDialoguePosition = new(-30, Floor),
            playerTwoDialoguePosition = new(-125, Floor),
            tickets = Effects.Debris(2.4f, Color.Hex("#f3c04b")),
        },
        Prop.On(SpriteLayer.Enemies, ZozoPuppet.Drawing, scale: 0.74f),
        VizeGateZozoPuppet.Script).At(195, Floor);

    private static T Door<T>(T door, float x)
        where T : LevelDoor
    {
        // Shifts x by 100 towards the middle of the room, whichever side the door is on: -560
        // gives -460, and 555 gives 455.
        door.dialogueOffset = new(x - 100 * MathF.Sign(x), 30);
        return new SceneObject("Exit", x, Floor) { door }.Get<T>()!;
    }

    /// <summary>
    /// The world's name picks the drawing, so it must match an .svg in the Art folder.
    /// </summary>
    private static SceneObject Backdrop(string world, params Act[] life) =>
        Scenery.Living($"{Art}{world}.svg", new("Backdrop") { { "Evening", Loop(12, life) } }, 0);

    /// <summary>
    /// The tilt comes from the index, so it looks uneven yet is the same on every visit: the five
    /// crosses get -6, 1, -4, 3 and -2 degrees.
    /// </summary>
    private static SceneObject Cross(Vector2 at, int i) =>
        Prop.On(SpriteLayer.Background, Art + "cross.svg", at.X, at.Y, angle: i * 7 % 12 - 6, order: 4);

    /// <summary>
    /// The bulbs are hidden for the first of the loop's two seconds, which makes them blink. Order
    /// 5 puts the booth above the crosses at 4 and below the turnstile at 6 and padlock at 7.
    /// </summary>
    private static SceneObject Booth() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "booth.svg", 330, Floor, order: 5),
        new("Booth") { { "Open", Loop(2, Sway("pennant", 7, times: 2), Sway("strip", 4), During(0, 1, Hide("bulbs"))) } });

    private static SceneObject Turnstile() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "turnstile.svg", TurnstileX, Floor, order: 6),
        new("Turnstile")
        {
            { "Still", Loop(4, Sway("arms", 1.5)) },
            {
                "Turn",
                Once(0.9, WindUp(0.1, Turn("arms", 8)), Lunge(0.7, Turn("arms", -180)), Hold(0.9)).Briskly(),
                SoundAt(0.05f, "vizegate_turnstile")
            },
        });

    /// <summary>The level starts it, and the playlist keeps it going.</summary>
    private static SceneObject Organ() => new("Organ")
    {
        new AudioManagerComponent
        {
            // Autoplay is off because VizeGateLevel starts the playlist itself once the transition
            // in is complete. Both entries play the same file.
            channel = AudioManager.Channel.Level,
            autoplayBGMPlaylist = false,
            bgmPlaylist = [new("gate", new Sound(Tune)) { activatedManually = true }, new("gate_again", new Sound(Tune))],
        },
    };
}
