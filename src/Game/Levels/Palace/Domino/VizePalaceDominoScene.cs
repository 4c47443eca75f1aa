/*
 * Assembles the domino level: the boss on his swing, the belt, the saw at its left end, the hall
 * behind them, and the templates for his shots. Objects first wires the components to one another,
 * then hands their scene objects to OnFoot. The belt is made of two stretches, each one Length
 * wide, which follow one another and wrap after two Lengths, so the view stays covered. The rows
 * of dominoes in the hall scroll by the same component, only slower.
 */
namespace Game;

/// <summary>An arcade built of dominoes, with the clockwork that drives the belt.</summary>
public sealed class VizePalaceDominoScene() : LevelScene(Levels.VizePalaceDomino)
{
    /// <summary>
    /// Ends in a slash because file names are joined straight on to it.
    /// </summary>
    internal const string Art = "Levels/Palace/Domino/Art/";

    /// <summary>A pip heeds no bound for a second after a bounce, and must not get from ceiling to floor in that time.</summary>
    private const int Ground = -280;

    /// <summary>Of a stretch of the belt. Its right end lies half as much left of its origin, so that it wraps out of sight.</summary>
    private const float Length = 1404;

    /// <summary>
    /// Together with Length this gives each tile 1404 / 12 = 117 units.
    /// </summary>
    private const int TilesInStretch = 12;

    protected override IEnumerable<SceneObject> Objects()
    {
        // One instance goes both to the floor and into the Saw below. With a second one the floor
        // would hold teeth that are not in the scene.
        var saw = new ScrollingSprite { axis = ScrollingSprite.Axis.Y, count = 4 };
        // Origins at 1404 and 2808 lay the stretches from -702 to 702 and from 702 to 2106, edge
        // to edge.
        var floor = new VizePalaceDominoLevelFloor { _floors = [Belt(Length), Belt(2 * Length)], _teethSprite = saw };
        // Measured from the Swing object he is added to below, which stands at (460, 440), so he
        // hangs at (460, 50).
        var domino = Domino().At(0, -390);
        domino.floor = floor;
        // The bounds are distances from the centre, so the sign of Ground is turned: -(-280) =
        // 280.
        var level = new VizePalaceDominoLevel
        {
            domino = domino,
            bounds = new(640, 640, 360, -Ground),
            spawns = new() { playerOne = new(-130, 0), playerTwo = new(-250, 0), playerOneSingle = new(-180, 0) },
        };
        // The belts come in through Cast.ObjectOf because Belt returns components, not scene
        // objects.
        return OnFoot(
            level, VizePalaceDominoSounds.All, PalaceSet.Rag, Hall(), Saw(saw),
            new SceneObject("Floor") { floor, floor._floors.Select(Cast.ObjectOf) },
            new SceneObject("Swing", 460, 440) { new VizePalaceDominoLevelDominoSwing { domino = domino }, domino.SceneObject });
    }

    internal static VizePalaceDominoLevelDomino Domino()
    {
        // Kept in a variable because the ball turns this very picture, through toRotate, and
        // Cast.Shot builds the shot from it.
        var pip = Prop.On(SpriteLayer.Projectiles, Art + "pip.svg");
        var ball = new VizePalaceDominoLevelBouncyBall
        {
            hitEffectTemplate = Effects.Dust(1.2f), explosion = Effects.Hit(1.2f), toRotate = [pip.Transform],
        };
        var bird = new VizePalaceDominoLevelBoomerang { deathPoof = Effects.Smoke(1.3f, new(0.7f, 0.88f, 1)) };
        var domino = new VizePalaceDominoLevelDomino
        {
            bouncyBallTemplate = Cast.Shot(ball, pip, VizePalaceDominoPropPuppets.Pip, 26),
            boomerangTemplate = Cast.Shot(bird, Art + "bird.svg", VizePalaceDominoPropPuppets.Bird, 32).Shootable(),
            bouncySpawnpoint = Cast.Spot(-80, -112),
            birdSpawnpoint = Cast.Spot(-20, 195),
        };
        // The spawn points are hung on him, so that shots leave from the right place wherever the
        // swing has carried him.
        return Cast.BossPart(domino, Art + "domino.svg", VizePalaceDominoPuppet.Script, "glum merry", new() { radius = 110 })
            .Lamplit().With(domino.bouncySpawnpoint, domino.birdSpawnpoint);
    }

    /// <summary>
    /// Begins harmless: the collider is off, to match the Off state that hides the wax. The box is
    /// raised by 22, half its height, so it stands on the tile.
    /// </summary>
    internal static VizePalaceDominoLevelFloorTile LooseTile() => Cast.Hazard(
            new VizePalaceDominoLevelFloorTile { colours = Tiles() }, Art + "spike.svg", VizePalaceDominoPropPuppets.Tile,
            new BoxCollider { Size = new(34, 44), Offset = new(0, 22), Enabled = false })
        .With(new SceneObject("Tile") { Prop.Still(SpriteLayer.Background, Art + "tiles.svg", 22, "tile-1") });

    private static SceneObject Hall() => new("Hall")
    {
        PalaceSet.Wall(new(0.18f, 0.35f, 0.29f)),
        Scenery.Layer(Art + "arcade.svg", 0, distance: 0.4f),
        Scenery.Living(Art + "cogs.svg", VizePalaceDominoPropPuppets.Cogs, 1, distance: 0.3f),
        Row(Length),
        Row(2 * Length),
        PalaceSet.Fans(),
        new SceneObject("Bed", y: Ground) { Prop.Still(SpriteLayer.Background, Art + "belt.svg", 20) },
        Scenery.Vignette(),
    };

    /// <summary>Dominoes for ever about to fall, farther off than the belt and so slower.</summary>
    private static SceneObject Row(float x) => new("Row", x, Ground + 28)
    {
        new VizePalaceDominoLevelScrollingFloor { speed = 110 },
        new SceneObject("Dominoes", -Length) { Prop.Still(SpriteLayer.Background, Art + "row.svg", 5) },
    };

    private static Sprite[] Tiles() => [.. Enumerable.Range(1, 4).Select(static i => new Sprite(Art + "tiles.svg", $"tile-{i}"))];

    /// <summary>
    /// The two stretches must lie one Length apart, and resetPositionX, 2808 by default, must stay
    /// twice Length. Otherwise a gap or an overlap opens at the seam.
    /// </summary>
    private static VizePalaceDominoLevelScrollingFloor Belt(float x)
    {
        var belt = new VizePalaceDominoLevelScrollingFloor
        {
            dominoLevelRandomTiles = [.. Enumerable.Range(0, TilesInStretch).Select(Tile)],

            // At the start both are to the right of the players.
            dominoLevelRandomSpikes = [Spike(6), Spike(11)],
        };
        // The belt is put on its object first, because the tiles and spikes are then hung on that
        // object through the belt.
        new SceneObject("Belt", x, Ground).Add(belt);
        return belt.With([.. belt.dominoLevelRandomTiles, .. belt.dominoLevelRandomSpikes]);

        // The centre of a tile, left of the origin: index 0 gives 1404 * (0.5 / 12 - 1.5) =
        // -2047.5, and index 11 gives -760.5. When the origin reaches 0, the stretch ends at -702,
        // beyond the left edge of the level at -640.
        static float Place(int index) => Length * ((index + 0.5f) / TilesInStretch - 1.5f);

        static VizePalaceDominoLevelRandomTile Tile(int index)
        {
            var tile = new VizePalaceDominoLevelRandomTile { sprites = Tiles() };
            new SceneObject("Tile", Place(index)).Add(tile);
            return tile.With(Prop.Still(SpriteLayer.Background, Art + "tiles.svg", 21, "tile-1"));
        }

        // Stands on the centre of the tile with the same index and travels with it. Unlike that of
        // a loose tile, its collider is on from the start.
        static VizePalaceDominoLevelRandomSpike Spike(int index) => Cast.Hazard(
            new VizePalaceDominoLevelRandomSpike { states = ["One", "Two", "Three"] }, Art + "spike.svg", VizePalaceDominoPropPuppets.Spike,
            new BoxCollider { Size = new(34, 44), Offset = new(0, 22) }).At(Place(index), 0);
    }

    /// <summary>A wall to the pips, which end on it.</summary>
    private static SceneObject Saw(ScrollingSprite teeth) => new("Saw", -620, tag: nameof(Tags.Wall))
    {
        new BasicDamageDealingObject(),
        new BoxCollider { Size = new(200, 1400), Offset = new(-60, 0), IsTrigger = true },
        new Body { Kinematic = true },
        new SceneObject("Teeth") { Prop.Still(SpriteLayer.Enemies, Art + "teeth.svg", 10, paper: false), teeth },
    };
}
