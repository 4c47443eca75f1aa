using static Game.MountainScene;

namespace Game;

/// <summary>A survey sheet for a sky, ranges torn from sugar paper, and cloud wherever one could fall.</summary>
internal static class MountainScenery
{
    private const string Crags = Art + "crags.svg", Wayside = Art + "wayside.svg";

    /// <summary>What is too far away to move during the ride, and the light on it, on the lift's crags and on landmarks.</summary>
    public static SceneObject Distance(
        MountainPlatformingLevelElevatorHandler lift, (float Left, float Right) span, params SceneObject[] landmarks)
    {
        var sky = Scenery.Layer(Art + "sky.svg", -2, distance: 1);
        var zenith = new SceneObject("Zenith", y: 160) { Prop.Still(SpriteLayer.Background, Art + "zenith.svg", -1, paper: false) };
        zenith.Transform.SetScale(x: 22, y: 7.5f);
        var sun = Cast.Acting(Prop.On(SpriteLayer.Background, Art + "compass.svg"), MountainPropsPuppet.Sky);
        var land = new SceneObject("Land")
        {
            Scenery.Tiles([Art + "range-1.svg", Art + "range-2.svg"], 1, span, y: -50, distance: 0.88f),
            Scenery.Tiles([Art + "cloud-sea.svg"], 2, span, y: -110, distance: 0.78f),
        };
        var daylight = new MountainDaylight
        {
            sky = sky.Get<Renderer>()!, zenith = zenith.Get<Renderer>()!, sun = sun.Get<Renderer>()!, car = Car(lift), end = span.Right,
            land = [.. AddCrags(lift, span).Append(land).Concat(landmarks)
                .SelectMany(static layer => layer.GetAllInChildren<Renderer>(true))],
        };
        return new("Distance")
        {
            daylight, sky, new SceneObject("Overhead") { Scenery.Far(1), zenith, sun }, land, landmarks,
            StageScenery.Adrift(Wayside, "flake", 32, count: 14, (-40, 480), wind: 40),
            Scenery.Vignette(),
        };
    }

    /// <summary>Left in the range by surveyors larger than any. Each belongs to one third of the way.</summary>
    /// <param name="place">Where it is seen when the camera passes.</param>
    public static SceneObject Landmark(string piece, Vector2 place)
    {
        var parallax = Parallax(plane: 9, order: 3, rise: 0);
        parallax.basePos = new(place.X * (1 - parallax.Speed), place.Y);
        return new(piece) { parallax, new SpriteRenderer { Sprite = new(Art + "landmarks.svg", piece, pivot: new(0.5f, 0)) } };
    }

    /// <summary>Snowy ones leave with the upper landing, wooded ones come with the lower.</summary>
    public static List<SceneObject> AddCrags(MountainPlatformingLevelElevatorHandler lift, (float Left, float Right) span)
    {
        var (car, layers) = (Car(lift), new List<SceneObject>());
        Fill(lift.topBackground, "crag-1 crag-2 crag-3 crag-4", from: 0, to: car, raised: 0);
        Fill(lift.bottomBackground, "alp-1 alp-2 alp-3", from: car, to: span.Right, raised: 1);
        return layers;

        void Fill(Transform holder, string crags, float from, float to, float raised)
        {
            Add(crags, plane: 9, order: 4, every: 560, feet: (-360, -290), rise: 0.75f);
            Add("cloud-1 cloud-2", plane: 3, order: 30, every: 250, feet: (-445, -405), rise: 1);

            void Add(string pieces, int plane, int order, float every, (float Low, float High) feet, float rise)
            {
                const float Beyond = 1000;
                var parallax = Parallax(plane, order, rise);
                var kept = 1 - parallax.Speed;
                var layer = Scenery.Scatter(Crags, pieces, order, (from * kept - Beyond, to * kept + Beyond), every, feet);
                layer.Add(parallax);

                // The lower ones wait as the camera will see them from the car.
                layer.Transform.LocalPosition = new(new Vector2(car * parallax.Speed, -Course.Floor * rise) * raised, 0);
                parallax.Enabled = raised == 0;
                holder.SceneObject.Add(layer);
                layers.Add(layer);
            }
        }
    }

    /// <summary>Something that stands by the path.</summary>
    public static SceneObject Piece(string name) => Prop.On(SpriteLayer.Background, Wayside, order: 38, only: name);

    /// <summary>Placed by its foot, like the scattered crags, so that both share one picture.</summary>
    public static SceneObject Passing(string piece, Vector2 place, SpriteLayer layer, int order) => new(piece, place.X, place.Y)
    {
        new SpriteRenderer { Sprite = new(Crags, piece, pivot: new(0.5f, 0)), SortingLayer = layer.ToString(), Order = order },
    };

    /// <summary>In the order that <see cref="Scenery"/> keeps, whatever its plane.</summary>
    private static PlatformingLevelParallax Parallax(int plane, int order, float rise) =>
        new() { _layer = plane, _sortingOrderOffset = order + 100 * (plane + 1), overrideYSpeed = rise };

    private static float Car(MountainPlatformingLevelElevatorHandler lift) =>
        lift.transform.Position.X - MountainPlatformingLevelElevatorHandler.CameraShort;
}
