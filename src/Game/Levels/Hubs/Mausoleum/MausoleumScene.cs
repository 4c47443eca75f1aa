/*
 * Builds the objects of the level and hands them to OnFoot, with MausoleumLevel holding references
 * to the ones it steers. Rooms, lamps and queens are made three times over, once for each name in
 * Worlds, and start inactive. The moths go another way: they reach the level only through its
 * ghost fields and are not in the list of objects. Moth, Regular and Big dress them, and Harmless
 * gives them their common traits at the end. Names of drawings and sounds are put together from
 * the world or the kind of moth.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The inside of three cupboards, of which the level shows one. The lamp stands in the very middle, an easy jump high.</summary>
public sealed class MausoleumScene() : LevelScene(Levels.Mausoleum)
{
    /// <summary>
    /// Folder of the drawings; the names of worlds and moths are joined to it to make whole paths.
    /// </summary>
    public const string Art = "Levels/Hubs/Mausoleum/Art/";

    private const string Music = "Levels/Hubs/Mausoleum/Music/";
    /// <summary>
    /// Floor is where players and speakers stand. Aside and Above are the distances from the middle
    /// of the room to the level's positions.
    /// </summary>
    private const float Floor = -200, Aside = 720, Above = 400;

    /// <summary>
    /// The order counts: Each keeps it, so one index finds the room, lamp and queen of the same
    /// world. The words are also parts of drawing names, so "fair" needs room-fair, hung-fair,
    /// lamp-fair and queen-fair.
    /// </summary>
    private static readonly string[] Worlds = ["garden", "fair", "harbour"];
    private static readonly Color WingDust = Color.Hex("#efe2cf");

    protected override IEnumerable<SceneObject> Objects()
    {
        // The objects are kept in arrays because they are used twice: the level gets their
        // animators, and OnFoot gets the objects themselves.
        var (rooms, lamps, queens) = (Each(Cupboard), Each(Lamp), Each(Queen));
        // Made once and kept, because the level and the big moth must refer to the same regular
        // moth.
        var (regular, sign) = (Regular(), HelpSign());
        var dialogue = new MausoleumDialogueInteraction
        {
            speechBubblePosition = new(330, 130), playerOneDialoguePosition = new(140, Floor), playerTwoDialoguePosition = new(60, Floor),
        };
        // The positions run row by row from the top, left to right, and leave out the middle,
        // where the lamp is. That makes 3 x 3 - 1 = 8: indices 0 to 2 are at height 400, 3 and 4
        // are (-720, 0) and (720, 0), and 5 to 7 are at -400.
        var level = new MausoleumLevel
        {
            WorldBackgrounds = rooms,
            urnsAnimator = [.. lamps.Select(static lamp => lamp.Get<Animator>()!)],
            queenCharacterAnimators = [.. queens.Select(static queen => queen.Get<Animator>()!)],
            regularGhost = regular,
            circleGhost = Moth(new MausoleumLevelCircleGhost(), "circle", 0.2, 50, Turn("moth", 55), Sway("head", 12, times: 2)),
            delayGhost = Moth(new MausoleumLevelDelayGhost(), "delay", 0.4, 50),
            sineGhost = Moth(new MausoleumLevelSineGhost { pencils = [Pencil("pencil"), Pencil("stump")] }, "sine", 0.25, 50,
                Sway("moth", 12), Sway("pencil", 24, times: 2)),
            bigGhost = Big(regular),
            positions = [.. from y in new[] { Above, 0, -Above } from x in new[] { -Aside, 0, Aside } where x != 0 || y != 0
                            select new Vector2(x, y)],
            helpSign = sign,
            dialogue = dialogue,
            spawns = new() { playerOne = new(-160, Floor), playerTwo = new(160, Floor), playerOneSingle = new(-160, Floor) },
        };

        // The banner's own word here is cut with the scene, and not at the last slap.
        _ = new Puppet(KnockoutPuppet.Victory);
        // No tune is passed because Tunes brings the music with a component of its own.
        return OnFoot(level, MausoleumSounds.All, tune: null,
            [new MausoleumLevelUrn(), .. rooms, .. lamps, .. queens, sign, dialogue, SpeechBubble.Template(), Scenery.Vignette(), Tunes()]);
    }

    private static SceneObject[] Each(Func<string, SceneObject> make)
    {
        // Switched off only after all three are built; what is to be seen must be activated later.
        var all = Array.ConvertAll(Worlds, world => make(world));
        Array.ForEach(all, static one => one.Active = false);
        return all;
    }

    private static SceneObject Cupboard(string world) => new("Cupboard")
    {
        Scenery.Layer($"{Art}room-{world}.svg", 0),
        Scenery.Living($"{Art}hung-{world}.svg", new("Hung") { { "Draught", Loop(6, Sway("one two three four", 3)) } }, 1),
        new SceneObject("Lamplight", scale: 4)
        {
            Prop.Still(SpriteLayer.Background, Art + "light.svg", 2, paper: false),
        },
    };

    /// <summary>
    /// Order 5 draws it over the lamplight, which has order 2 on the same layer.
    /// </summary>
    private static SceneObject Lamp(string world) =>
        Cast.Acting(Prop.On(SpriteLayer.Background, $"{Art}lamp-{world}.svg", order: 5), MausoleumLampPuppet.Script);

    private static SceneObject Queen(string world) =>
        Cast.Acting(Prop.On(SpriteLayer.Enemies, $"{Art}queen-{world}.svg"), MausoleumQueenPuppet.Script);

    private static MausoleumLevelRegularGhost Regular()
    {
        // Two drawings for one moth. The plain one is its figure, the toothy one is added beside
        // it, and looks holds both in that order.
        SceneObject plain = Look("moth-regular"), toothy = Look("moth-toothy");
        var script = MausoleumMothPuppet.Script("regular", 0.25, "mausoleum_regular_ghost_come");
        var moth = Harmless(Cast.Shot(new MausoleumLevelRegularGhost { looks = [plain, toothy] }, plain, script, 50).With(toothy));
        // Both are off once the moth is put together, so neither drawing shows until one from
        // looks is activated.
        plain.Active = toothy.Active = false;
        return moth;
    }

    private static MausoleumLevelBigGhost Big(MausoleumLevelRegularGhost little)
    {
        // Behind it, so that they are never nearer to the lamp than their coat was
        FlyingBlimpLevelSpawnRadius upper = Root(60), lower = Root(-60);
        // Keeps the very moth that the level has as regularGhost, and two roots at (-110, 60) and
        // (-110, -60), which become its children below.
        var big = new MausoleumLevelBigGhost { regGhost = little, smallRoot1 = upper, smallRoot2 = lower };
        return Moth(big, "big", 0.4, 72, Bob("stowaway", 7, times: 2)).With(upper, lower);

        static FlyingBlimpLevelSpawnRadius Root(float y) =>
            new SceneObject("Root", -110, y) { new FlyingBlimpLevelSpawnRadius { radius = 25 } }.Get<FlyingBlimpLevelSpawnRadius>()!;
    }

    /// <summary>
    /// One word ties three things together: "circle" picks moth-circle.svg, the script's name and
    /// the sound mausoleum_circle_ghost_come. A new kind needs a drawing and an entry in
    /// MausoleumSounds to match.
    /// </summary>
    private static T Moth<T>(T moth, string kind, double beat, float radius, params Act[] habits)
        where T : MausoleumLevelGhostBase => Harmless(
        Cast.Shot(moth, Look($"moth-{kind}"), MausoleumMothPuppet.Script(kind, beat, $"mausoleum_{kind}_ghost_come", habits), radius));

    /// <summary>
    /// Returns the type it was given, so that the result still fits the level's field for that kind
    /// of moth.
    /// </summary>
    private static T Harmless<T>(T moth)
        where T : MausoleumLevelGhostBase
    {
        (moth.Damage, moth.HurtsOnTouch, moth.dust) = (0, false, Effects.Debris(1.3f, WingDust));
        return moth.Pink();
    }

    private static SceneObject Look(string drawing) => Prop.On(SpriteLayer.Projectiles, $"{Art}{drawing}.svg");

    /// <summary>
    /// Takes a single shape out of the common drawing, and lets it drift sideways at a speed
    /// between 0 and 600.
    /// </summary>
    private static SpriteDeathParts Pencil(string shape) => Cast.Figure(
        new SpriteDeathParts { VelocityXMin = 0, VelocityXMax = 600, GRAVITY = -50 },
        Prop.On(SpriteLayer.Effects, Art + "pencils.svg", only: shape),
        new("Pencil") { { "Fall", Loop(0.6, Spin("all")).Briskly() } });

    private static MausoleumLevelHelpSign HelpSign()
    {
        // The times are points on one loop of 1.4, not lengths. The hand strikes between 0.6 and
        // 0.75, and the bang shows from 0.72 to 1, so it begins just before the blow ends.
        var slap = new AnimatorScript("Sign")
        {
            {
                "Slap",
                Loop(1.4,
                    WindUp(0.6, Move("moth", 44), Turn("hand", -40)),
                    Lunge(0.75, Move("moth", 44), Turn("hand", 35)),
                    Pose(1.1, Move("moth", -20, -8), Turn("moth", 150), Turn("hand", 20)),
                    Settle(1.4),
                    During(0.72, 1, Show("bang")))
            },
        };
        // The words have a canvas of their own at order 11, one above the board's 10, or the board
        // would cover them.
        return Cast.Figure(new MausoleumLevelHelpSign(), Prop.On(SpriteLayer.Background, Art + "sign.svg", order: 10), slap)
            .With(new SceneObject("Words", new RectTransform(0, -50))
            {
                new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.Background), Order = 11 },
                LocalizationHelper.Label("MausoleumHelp", 0, 14, 27),
                LocalizationHelper.Label("MausoleumHelpHint", 0, -16, 19),
            })
            .At(-385, 255);
    }

    private static SceneObject Tunes() => new("Tunes")
    {
        new AudioManagerComponent
        {
            // The second tune is filed under the name "queen" and marked for activation by hand,
            // apart from the level's main music.
            channel = AudioManager.Channel.Level,
            bgmSources = [new(new Sound(Music + "mausoleum.ogg"))],
            bgmPlaylist = [new("queen", new Sound(Music + "queen.ogg")) { activatedManually = true }],
        },
    };
}
