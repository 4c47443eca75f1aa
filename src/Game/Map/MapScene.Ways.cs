using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>Entrances, which are entered from below and need open ground there, and what bars the way to them.</summary>
public abstract partial class MapScene
{
    private const string Shared = "Map/Entrances/Art";
    private const float Reach = 1.05f, FlagAside = 112;

    private static readonly AnimatorScript Guest = new("Guest")
    {
        { "Wait", Loop(2.2, Bob("all", 4, times: 2), Sway("all", 4)) },
    };

    private static readonly AnimatorScript Tab = new("Tab")
    {
        { "Rest" },
        {
            "Pull",
            Once(0.85,
                Cut(0, Scale("open", 1, 0)),
                WindUp(0.25, Stretch("shut", 0.12), Scale("open", 1, 0)),
                Lunge(0.55, Scale("shut", 1, 0), Move("tab", 0, -22)),
                Hold(0.7),
                Settle(0.85, Scale("shut", 1, 0))).Briskly(),
            On("end", "Rest")
        },
    };

    /// <summary>A booth from which the boss looks out: the part of the map's <c>guests.svg</c> that has the level's name.</summary>
    /// <param name="awning">The colour of its stripes.</param>
    protected SceneObject Boss(Levels level, float x, float y, string awning)
    {
        const string booth = $"{Shared}/booth.svg";
        SceneObject guest = Look(Art("guests"), only: $"{level}"), stripes = Look(booth, only: "stripes");
        guest.Transform.LocalPosition = new(0, 0.62f, 0.002f);
        guest.Add(new Animator(Guest));
        guest.Add(new AnimationHelper { Speed = 0.8f + 0.4f * Lot(x) });
        stripes.Get<Puppet>()!.Color = Color.Hex(awning);
        stripes.Transform.SetLocalPosition(z: -0.002f);
        var back = Look(booth, only: "back");
        back.Transform.SetLocalPosition(z: 0.004f);
        var place = new SceneObject($"{level}") { back, guest, Look(booth, only: "front"), stripes, Footprint(booth) };
        return Flagged(level, x, y, Entrance(new MapLevelLoader { level = level, askDifficulty = true }, At(x, y, place)));
    }

    /// <summary>A boss who has a house of his own.</summary>
    protected SceneObject Boss(Levels level, string drawing, float x, float y, params Act[] life) =>
        Flagged(level, x, y, Entrance(new MapLevelLoader { level = level, askDifficulty = true }, Stand(drawing, x, y, life)));

    /// <summary>A stage to run through.</summary>
    protected SceneObject Course(Levels level, string drawing, float x, float y, params Act[] life) =>
        Flagged(level, x, y, Entrance(new MapLevelLoader { level = level }, Stand(drawing, x, y, life)));

    protected SceneObject House(string drawing, float x, float y, params Act[] life) =>
        Entrance(new MapTutorialLoader(), Stand(drawing, x, y, life));

    protected SceneObject FlyingLesson(string drawing, float x, float y, params Act[] life) =>
        Entrance(new MapLevelLoader { level = Levels.ShmupTutorial }, Stand(drawing, x, y, life));

    protected SceneObject Shop(float x, float y) =>
        Entrance(new MapShopLoader(), Stand($"{Shared}/shop.svg", x, y, Sway("head", 4), Sway("eyes", 8, times: 2), Sway("sign", 5)));

    protected SceneObject Gate(Scenes nextWorld, float x, float y) =>
        Entrance(new MapVizeGateSceneLoader { nextWorld = nextWorld }, Stand($"{Shared}/gate.svg", x, y, Sway("pennant", 6, times: 2)));

    /// <summary>To another map, on or back.</summary>
    protected SceneObject WayTo(Scenes otherMap, string drawing, float x, float y, params Act[] life) =>
        Entrance(new MapSceneLoader { scene = otherMap }, Stand(drawing, x, y, life));

    protected SceneObject Palace(string drawing, float x, float y, params Act[] life) => Flagged(Levels.VizePalaceMain, x, y, Entrance(
        new MapVizePalaceSceneLoader { scene = Scenes.scene_cutscene_zozodire, askDifficulty = true }, Stand(drawing, x, y, life)));

    protected static SceneObject Mausoleum(Super gift, float x, float y)
    {
        const string cupboard = $"{Shared}/cupboard.svg";
        SceneObject dark = Look(cupboard, without: "lit"), lit = Look(cupboard, without: "moths");
        return Entrance(new MapLevelLoader { level = Levels.Mausoleum }, At(x, y, new("Mausoleum")
        {
            new MapLevelMausoleumEntity
            {
                _levels = [Levels.Mausoleum], superUnlock = gift, ToDisable = dark, ToEnable = lit,
                poofTemplate = Effects.Smoke(2.2f), _cameraPosition = new(0, 1),
            },
            new Animator(Living([Dizzy("moths", 7, times: 3), Breathe("lit", 0.04, times: 3)])!),
            new AnimationHelper(),
            dark,
            lit,
            Footprint(cupboard),
        }));
    }

    /// <summary>Something that looks different once a level is won: each look has parts of its own in the drawing.</summary>
    protected SceneObject Changing(string drawing, string before, string after, Levels level, float x, float y, params Act[] life)
    {
        SceneObject old = Look(Art(drawing), without: after), young = Look(Art(drawing), without: before);
        return At(x, y, new(drawing)
        {
            new MapLevelDependentLook { level = level, before = old, after = young },
            new Animator(Living(life)!),
            new AnimationHelper(),
            old,
            young,
            Footprint(Art(drawing)),
        });
    }

    /// <summary>
    /// Bars a way until one of the levels is won. Its drawing has three parts: "shut" stands and holds the footprint, "open" lies flat
    /// afterwards, and "tab" is pulled.
    /// </summary>
    protected SceneObject Obstacle(string drawing, float x, float y, params Levels[] openedBy)
    {
        var obstacle = openedBy.Length > 1 ? new SharedMapGate() : new MapLevelDependentObstacle();
        (obstacle._levels, obstacle.panCamera, obstacle._cameraPosition) = (openedBy, true, new(0, -0.3f));
        obstacle.poofTemplate = Effects.Dust(2);
        obstacle.ToDisable = new("Shut") { Look(Art(drawing), only: "shut"), Footprint(Art(drawing)) };
        obstacle.ToEnable = Look(Art(drawing), SpriteLayer.Background, only: "open");
        var tab = Look(Art(drawing), SpriteLayer.Background, only: "tab");
        tab.Transform.SetLocalPosition(z: 0.01f);
        return At(x, y, new(drawing) { obstacle, new Animator(Tab), new AnimationHelper(), tab, obstacle.ToEnable, obstacle.ToDisable });
    }

    /// <summary>An obstacle that leaves planks to walk on. The page has to be open beneath it.</summary>
    protected SceneObject Bridge(string drawing, float x, float y, params Levels[] openedBy)
    {
        var bridge = Obstacle(drawing, x, y, openedBy);
        var deck = Drawing.Load(Art(drawing)).Find("open")!.Bounds();
        bridge.Add(Zone(new MapSpritePlaySound(), deck.MidX, deck.MidY, deck.Width, deck.Height));
        if (openedBy is [Levels.ShmupTutorial])
            bridge.Add(new MapShmupTutorialBridgeActivator { blueprintObstacle = bridge.Get<MapLevelDependentObstacle>()! });
        return bridge;
    }

    private static SceneObject Entrance(AbstractMapEntrance entrance, SceneObject place)
    {
        (entrance.interactionPoint, entrance.interactionDistance) = (new(0, -0.1f), Reach);
        place.Add(entrance);
        return place;
    }

    private static SceneObject Flagged(Levels level, float x, float y, SceneObject entrance)
    {
        var flag = At(x - FlagAside, y + 8, MapFlagpole.Template(level));
        flag.Transform.SetScale(x: -Map.Unit);

        // Asked for now, the picture for its card is cut with the scene and not when the card opens.
        _ = Localization.Translate($"{level}Selection").image;
        return new($"{level}") { entrance, flag };
    }
}
