using static Game.MountainScene;

namespace Game;

/// <summary>A survey sheet for a sky, ranges torn from sugar paper, and cloud wherever one could fall.</summary>
internal static class MountainScenery
{
    private const string Crags = Art + "crags.svg", Wayside = Art + "wayside.svg";

    /// <summary>What is too far away to move during the ride.</summary>
    public static SceneObject Distance((float Left, float Right) span) => new("Distance")
    {
        Scenery.Layer(Art + "sky.svg", -1, distance: 1),
        Scenery.Living(Art + "compass.svg", MountainPropsPuppet.Sky, 0, distance: 1),
        Scenery.Tiles([Art + "range-1.svg", Art + "range-2.svg"], 1, span, y: -50, distance: 0.88f),
        Scenery.Tiles([Art + "cloud-sea.svg"], 2, span, y: -110, distance: 0.78f),
        StageScenery.Adrift(Wayside, "flake", 32, count: 14, (-40, 480), wind: 40),
        Scenery.Vignette(),
    };

    /// <summary>Snowy ones leave with the upper landing, wooded ones come with the lower.</summary>
    public static void AddCrags(MountainPlatformingLevelElevatorHandler lift, (float Left, float Right) span)
    {
        var car = lift.transform.Position.X - MountainPlatformingLevelElevatorHandler.CameraShort;
        Fill(lift.topBackground, "crag-1 crag-2 crag-3 crag-4", from: 0, to: car, raised: 0);
        Fill(lift.bottomBackground, "alp-1 alp-2 alp-3", from: car, to: span.Right, raised: 1);

        void Fill(Transform holder, string crags, float from, float to, float raised)
        {
            Add(crags, plane: 9, order: 4, every: 560, feet: (-290, -220), rise: 0.75f);
            Add("cloud-1 cloud-2", plane: 3, order: 30, every: 250, feet: (-385, -345), rise: 1);

            void Add(string pieces, int plane, int order, float every, (float Low, float High) feet, float rise)
            {
                const float Beyond = 1000;
                var parallax = new PlatformingLevelParallax
                {
                    _layer = plane, _sortingOrderOffset = order + 100 * (plane + 1), overrideYSpeed = rise,
                };
                var kept = 1 - parallax.Speed;
                var layer = Scenery.Scatter(Crags, pieces, order, (from * kept - Beyond, to * kept + Beyond), every, feet);
                layer.Add(parallax);

                // The lower ones wait as the camera will see them from the car.
                layer.Transform.LocalPosition = new(new Vector2(car * parallax.Speed, -Course.Floor * rise) * raised, 0);
                parallax.Enabled = raised == 0;
                holder.SceneObject.Add(layer);
            }
        }
    }

    /// <summary>Something that stands by the path.</summary>
    public static SceneObject Piece(string name) => Prop.On(SpriteLayer.Background, Wayside, order: 38, only: name);

    public static SceneObject Passing(string piece, Vector2 place, SpriteLayer layer, int order) => new(piece, place.X, place.Y)
    {
        new SpriteRenderer { Sprite = new(Crags, piece, pivot: new(0.5f, 0.5f)), SortingLayer = layer.ToString(), Order = order },
    };
}
