using static Stage.Clip;

namespace Game;

/// <summary>
/// A spread of the pop-up book. A map's folder has <c>Art/page.svg</c>, all that lies flat, and a drawing for each thing that stands up;
/// its class lists them as a walker meets them. Places are written as in the page's drawing: in pixels from the middle of the fold,
/// y downwards. Walkers may go where shapes of the page have "data-open", unless later ones have "data-shut"; in a thing that stands,
/// whose feet are its drawing's 0, 0, "data-shut" marks the ground that it takes up.
/// </summary>
public abstract partial class MapScene(Scenes map) : Scene(map.ToString())
{
    // Pixels: between the points of a wall, and of the squares that the page is cut into
    private const float WallStep = 24, TileSize = 640;
    private const int PointsInWall = 16, AboveRipples = 2;
    private const double LifeTime = 4;

    /// <summary>For whatever has a chimney.</summary>
    protected static readonly Act Smoke = Play("smoke-1 smoke-2 smoke-3", Rise);

    private int Number => map - Scenes.scene_map_world_1 + 1;

    private string Folder => $"Map/World{Number}";

    /// <summary>Its people's voices, and whatever else is heard only here.</summary>
    protected virtual Dictionary<string, Noise> Sounds => [];

    /// <summary>All that is on the page. A first visit begins at the first entrance.</summary>
    protected abstract SceneObject[] Walk();

    protected sealed override IEnumerable<SceneObject> Objects()
    {
        var page = Drawing.Load(Art("page")).ViewBox;
        var bounds = new BrimbleBounds(page.Left * Map.Unit, page.Right * Map.Unit, -page.Top * Map.Unit, -page.Bottom * Map.Unit);
        var things = new SceneObject("Things") { Walk() };
        var tune = $"{Folder}/Music/world_{Number}";
        yield return BrimbleMapCamera.Template();
        yield return Page();
        yield return things;
        yield return SpeechBubble.Template(Map.Unit);
        yield return new("Sounds")
        {
            new AudioManagerComponent(MapSounds.All, LevelSounds.All, Sounds)
            {
                autoplayBGM = false,
                bgmSources = [new(new Sound($"{tune}.ogg"))],
                bgmPlaylist = [new("piano", new Sound($"{tune}_piano.ogg")) { activatedManually = true }],
            },
        };

        // Last, so that it starts when the obstacles have.
        yield return new("Map")
        {
            new Map
            {
                MapResources = new(),
                cameraProperties = { bounds = bounds },
                firstNode = things.GetInChildren<AbstractMapEntrance>()!,
            },
        };
    }

    /// <summary>Puts anything at a place of the page, such as a person.</summary>
    protected static SceneObject At(float x, float y, SceneObject thing)
    {
        thing.Transform.LocalPosition = new Vector3(x, -y, -y) * Map.Unit;
        return thing;
    }

    /// <summary>Something that stands up.</summary>
    /// <param name="life">What its parts do, round and round in some four seconds.</param>
    protected SceneObject Stand(string drawing, float x, float y, params Act[] life) => At(x, y, Figure(Art(drawing), Living(life), x + y));

    /// <summary>Many of a kind, none quite like the next.</summary>
    protected SceneObject Plant(string drawing, Act[] life, params (float X, float Y)[] places)
    {
        var script = Living(life);
        return new(drawing)
        {
            places.Select(place =>
            {
                var plant = At(place.X, place.Y, Figure(Art(drawing), script, place.X + place.Y));
                var size = 0.88f + 0.24f * Lot(place.X * 3 + place.Y);
                plant.Transform.SetScale(Lot(place.X - place.Y) < 0.5f ? -size : size, size);
                return plant;
            }),
        };
    }

    /// <summary>Places in a row, for hedges and fences.</summary>
    protected static IEnumerable<(float X, float Y)> Line((float X, float Y) from, (float X, float Y) to, int count) =>
        Enumerable.Range(0, count).Select(i => (float.Lerp(from.X, to.X, i / (count - 1f)), float.Lerp(from.Y, to.Y, i / (count - 1f))));

    /// <summary>Something that hangs over the page on a thread, and so passes faster than the ground.</summary>
    protected SceneObject Hang(string drawing, float x, float y, params Act[] life)
    {
        const float nearness = -0.2f;
        var thing = At(x, y, Figure(Art(drawing), Living(life), x + y, SpriteLayer.Foreground));
        thing.Add(new MapParallaxLayer { percentage = nearness, _cameraStartPosition = thing.Transform.Position2D * nearness });
        return thing;
    }

    protected static SceneObject Ripples(params (float X, float Y)[] places) =>
        new("Ripples") { places.Select(static place => At(place.X, place.Y, MapWaterWave.Template())) };

    /// <summary>A patch around a place, in which walkers meet a <see cref="MapZone"/>: a view, planks, a secret passage.</summary>
    protected static SceneObject Zone(MapZone zone, float x, float y, float width, float height) =>
        At(x, y, new(zone.GetType().Name, layer: MapZone.Layer)
        {
            zone, new BoxCollider { Size = new Vector2(width, height) * Map.Unit, IsTrigger = true },
        });

    /// <summary>Its foot is at the lower edge of what is shut, and it is as high as that.</summary>
    protected SceneObject Ladder(string drawing, float x, float y, float height) =>
        At(x, y, new("Ladder") { new MapLadder { height = height * Map.Unit }, Look(Art(drawing), SpriteLayer.Background) });

    protected SceneObject HiddenCoin(float x, float y) => At(x, y, MapCoin.Template(map));

    private static void Rise(ref Stance puff, Beat beat)
    {
        var share = (beat.Share + beat.Turn) % 1;
        puff.Move += new Vector2(22 * share + 5 * beat.Wave(2, beat.Turn), 80 * share);
        puff.Scale *= MathF.Sin(MathF.PI * share) * 1.3f;
    }

    private static AnimatorScript? Living(Act[] life) => life is [] ? null : new("Life") { { "Idle", Loop(LifeTime, life) } };

    /// <summary>From 0 to 1, and the same at every visit.</summary>
    private static float Lot(float seed) => MathF.Abs(seed * 0.618f) % 1;

    private static SceneObject Look(string path, SpriteLayer layer = SpriteLayer.Map, string only = "all", string without = "") =>
        new(only, scale: Map.Unit)
        {
            new Puppet(path, only, without) { SortingLayer = $"{layer}", Order = layer == SpriteLayer.Map ? 0 : AboveRipples },
        };

    private static IEnumerable<SceneObject> Footprint(string path) => Drawing.Load(path).Outlines("data-shut", without: null, WallStep / 2)
        .Select(static outline => new SceneObject("Footprint", scale: Map.Unit) { new PolygonCollider { Points = outline } });

    private static SceneObject Figure(string path, AnimatorScript? script, float seed, SpriteLayer layer = SpriteLayer.Map)
    {
        var figure = new SceneObject(Path.GetFileNameWithoutExtension(path)) { Look(path, layer), Footprint(path) };
        if (script is null)
            return figure;
        figure.Add(new Animator(script));
        figure.Add(new AnimationHelper { Speed = 0.8f + 0.4f * Lot(seed) });
        return figure;
    }

    /// <summary>A drawing of this map by its name, or any other by its path.</summary>
    private string Art(string drawing) => drawing.Contains('/') ? drawing : $"{Folder}/Art/{drawing}.svg";

    /// <summary>In squares and short walls, so that only what is near is drawn and asked.</summary>
    private SceneObject Page() => new("Page", scale: Map.Unit)
    {
        Sprite.Tiles(Art("page"), TileSize).Select(static tile => new SceneObject("Paper")
        {
            new SpriteRenderer { Sprite = tile, SortingLayer = nameof(SpriteLayer.Background) },
        }),
        Drawing.Load(Art("page")).Outlines("data-open", without: "data-shut", WallStep).SelectMany(static outline =>
            outline.Index().Chunk(PointsInWall).Select(wall => new SceneObject("Wall")
            {
                new EdgeCollider { Points = [.. wall.Select(static point => point.Item), outline[(wall[^1].Index + 1) % outline.Length]] },
            })),
    };
}
