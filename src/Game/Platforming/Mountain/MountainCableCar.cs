using static Game.MountainScene;
using static Game.PlatformingLevelEditorPlatform;
using Lift = Game.MountainPlatformingLevelElevatorHandler;

namespace Game;

/// <summary>The set of the ride: a car between two landings, of which only one is ever there, and what goes by meanwhile.</summary>
internal static class MountainCableCar
{
    /// <summary>A landing is so long that the ground beyond it is never seen from the car.</summary>
    private const float Landing = 700, HalfCar = 500, Way = 3000;

    /// <summary>From where the lower landing comes to rest to where it waits.</summary>
    public static readonly Vector2 Below = Lift.Downhill * Way;

    /// <summary>The handler's object is the car, but for the camera's sake it stands beside the middle.</summary>
    public static Lift Lay(Course course)
    {
        course.Gap(2 * (Landing + HalfCar));
        var (middle, planks) = (course.At(Landing + HalfCar), new Strip(Art + "landing.svg", column: 140));
        var landings = course.Always(new SceneObject("Landings"), middle);
        landings.Add(Station(new(-HalfCar - Landing / 2, 0)));
        landings.Add(Station(new Vector2(HalfCar + Landing / 2, 0) + Below));
        course.Always(Solid(2 * HalfCar, 60), middle);
        course.Put(Dragons(), Landing + HalfCar);

        var lift = new Lift
        {
            speed = 500, time = 15, scrollingObject = landings, pointA = Mark(-Below),
            triggerPoint = Mark(new(-300, 0)), triggerPoint2 = Mark(new(-420, 0)),
            invisibleWall = course.Always(Gate(-1), middle - new Vector2(HalfCar, 0)),
            frontGate = course.Always(Gate(1), middle + new Vector2(HalfCar, 0)),
            mudmanSpawner = course.Put(Mudmen(), Landing + HalfCar),
            topBackground = new SceneObject("Above", -middle.X, -middle.Y).Transform,
            bottomBackground = course.Always(new SceneObject("Below"), Below).Transform,
            backgroundSprite = Row("crags", [("crag-2", -572), ("crag-4", 90)], 1500, 8, isBackground: true),
            midgroundSprites = [Row("cable", [("cable", 154)], 400, 34), Row("birds", [("choughs", 579)], 1900, 12)],
            cloudSprite = Row("clouds", [("wisp-1", -297), ("wisp-2", 360), ("wisp-1", 53)], 1500, 14, isClouds: true),
            foregroundSprite = Row("near", [("wisp-2", -980)], 1100, 0, layer: SpriteLayer.Foreground),
        };
        landings.Add(lift.topBackground.SceneObject);
        var car = Prop.On(SpriteLayer.Background, Art + "car.svg", x: -Lift.CameraShort, order: 55);
        return course.Always(Cast.Figure(lift, car, MountainPropsPuppet.Car), middle + new Vector2(Lift.CameraShort, 0));

        Transform Mark(Vector2 place) => course.Always(new SceneObject("Mark"), middle + place).Transform;

        SceneObject Station(Vector2 place)
        {
            var station = Solid(Landing, 1000, planks.Lay(Landing));
            station.Transform.LocalPosition = new(place, 0);
            return station;
        }

        // Each piece comes once in a period, its foot so high above the line through the middle of the view.
        ScrollingBackgroundElevator Row(
            string name, (string Piece, float Up)[] pieces, float period, int order,
            bool isBackground = false, bool isClouds = false, SpriteLayer layer = SpriteLayer.Background)
        {
            const float Sight = 1400;
            var round = period + (isBackground ? 0 : ScrollingBackgroundElevator.LeadIn);
            var row = new ScrollingBackgroundElevator
            {
                isBackground = isBackground, isClouds = isClouds,
                firstSprite = Cast.Spot(0, 0), lastSprite = Cast.Spot(-Lift.Downhill.X * round, -Lift.Downhill.Y * round),
            };
            var holder = new SceneObject(name) { row, row.firstSprite.SceneObject, row.lastSprite.SceneObject };

            // The first of those in front would hang still before the landing, and hide whoever waits there.
            for (var i = layer == SpriteLayer.Foreground ? 1 : 0; i * period / pieces.Length < round + 2 * Sight; i++)
            {
                var (piece, up) = pieces[i % pieces.Length];
                var place = Lift.Downhill * (i * period / pieces.Length - Sight) + new Vector2(0, up);
                holder.Add(MountainScenery.Passing(piece, place, layer, order));
            }
            course.Always(holder, middle + new Vector2(0, -Course.Floor));
            return row;
        }
    }

    /// <summary>Higher than any jump, and without a body, so that shots pass.</summary>
    private static SceneObject Gate(int side) => new("Gate", tag: nameof(Tags.Wall), layer: (int)Layers.Bounds_Walls)
    {
        new BoxCollider { Size = new(200, 2000), Offset = new(side * 100, 900), IsTrigger = true },
    };

    private static MountainPlatformingLevelDragonSpawner Dragons() => Among(new MountainPlatformingLevelDragonSpawner
    {
        isElevator = true, spawnString = "1,3,2,3,1,2", spawnDelay = 2.7f,
        dragonSideTemplate = MountainCast.Dragon(atTheSide: true), dragonMiddleTemplate = MountainCast.Dragon(atTheSide: false),
        spawnPoints = [Cast.Spot(-470, 400), Cast.Spot(0, 440), Cast.Spot(470, 400)],
    }, static spawner => spawner.spawnPoints);

    private static MountainPlatformingLevelMudmanSpawner Mudmen() => Among(new MountainPlatformingLevelMudmanSpawner
    {
        bigMudman = MountainCast.Mudman(isBig: true), smallMudman = MountainCast.Mudman(isBig: false),
        mudmanSizeString = "S,B,S,S,B", mudmanBigSpawnString = "1,4,2,4", mudmanSmallSpawnString = "1-4,3,1-2,2,3-4",
        initialDelayRange = new(1.8f, 2.2f), spawnDelayRange = new(2.4f, 3),
        spawnPoints = [Cast.Spot(-430, 0), Cast.Spot(-310, 0), Cast.Spot(310, 0), Cast.Spot(430, 0)],
    }, static spawner => spawner.spawnPoints);

    private static T Among<T>(T spawner, Func<T, Transform[]> points)
        where T : Component
    {
        Cast.ObjectOf(spawner);
        return spawner.With(points(spawner));
    }
}
