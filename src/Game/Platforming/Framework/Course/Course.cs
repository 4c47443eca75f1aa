using Edge = Game.StripRenderer.Edge;

namespace Game;

/// <summary>
/// A stage, written as a walk from left to right. Each section first lays its ground, then places things on it: <c>x</c> counts from the
/// section's start, <c>up</c> from the ground at that x (over a gap, from the edge before it).
/// </summary>
/// <param name="ground">What the ground looks like, until <see cref="Turf"/> changes it.</param>
/// <param name="ledge">What platforms look like unless told.</param>
public sealed class Course(Strip ground, Strip? ledge = null)
{
    /// <summary>Where the walk begins: the left edge of the first view, on the usual floor.</summary>
    public const float Start = -640, Floor = -200;

    /// <summary>Below the line of the pit, or who is thrown up from there would hit an underside.</summary>
    private const float Depth = 1000;

    /// <summary>Higher than any jump, so that nobody passes over a trigger.</summary>
    private static readonly Vector2 Gate = new(200, 4000);

    // The walk into the wings
    private const float RunOut = 1300, Wings = 900, ExitBeyondView = 100;

    private readonly List<SceneObject> objects = [];
    private readonly List<Vector2> profile = [new(Start, Floor)];
    private readonly List<Vector3> views = [Vector3.Zero];
    private StageSection section = new();

    // The piece that the next one touches, and how much higher that will lie.
    private StripRenderer? last;
    private float step;

    /// <summary>The camera never goes back. Off for a stage that scrolls by itself anywhere.</summary>
    public bool IsOneWay { get; init; } = true;

    /// <summary>What gaps fade into, so that the scenery behind them is not taken for a floor. None over water.</summary>
    public Color? Gloom { get; init; }

    /// <summary>Where the ground laid so far ends, in the world.</summary>
    public Vector2 End => profile[^1];

    /// <summary>For <see cref="Scenery"/>, once the exit is laid.</summary>
    public (float Left, float Right) Span => (Start, End.X);

    internal IEnumerable<SceneObject> Objects => objects;
    internal VectorPath CameraPath => new([.. views.OrderBy(static view => view.X)]);

    /// <summary>Its actors rest until the camera comes near. The camera passes its start with the floor at the usual height.</summary>
    public Course Section(string name)
    {
        section = new() { from = End.X, to = End.X, Course = this };
        objects.Add(new(name) { section });
        return End.X > 0 ? View(0) : this;
    }

    // The ground

    public Course Ground(float length) => Slope(length, 0);

    /// <param name="rise">At most half its length, up or down.</param>
    public Course Slope(float length, float rise)
    {
        var look = ground.Lay(length, rise, seed: (int)End.X);
        if (last is not null)
            (last.right, look.left, look.Order) = step switch
            {
                > 0 => (Edge.Tucked, Edge.End, last.Order + 1),
                < 0 => (Edge.End, Edge.Tucked, last.Order - 1),
                _ => (Edge.Joined, Edge.Joined, last.Order),
            };
        else if (End.X == Start)
            look.left = Edge.Tucked;
        (last, step) = (look, 0);
        Always(PlatformingLevelEditorPlatform.Slope(length, rise, Depth, look), End + new Vector2(length / 2, 0));
        return Advance(length, rise);
    }

    /// <summary>The next ground lies so much higher, or lower.</summary>
    public Course Step(float rise)
    {
        step += rise;
        return Advance(0, rise);
    }

    public Course Gap(float length, float rise = 0)
    {
        last = null;
        if (Gloom is { } color)
            Always(StageScenery.Abyss(length, color), End + new Vector2(length / 2, MathF.Min(0, rise)));
        return Advance(length, 0).Advance(0, rise);
    }

    /// <summary>Another look for the ground from here on.</summary>
    public Course Turf(Strip look)
    {
        ground = look;
        return this;
    }

    /// <summary>The last words of a course: a section of flat ground, with the line that wins.</summary>
    /// <param name="sign">Stands at the line.</param>
    public Course Exit(Mortal? sign = null)
    {
        Section("Exit").Ground(RunOut + Wings).View(RunOut - ExitBeyondView);
        Always(new PlatformingLevelExit(), At(RunOut));
        return sign is null ? this : Decor(sign, RunOut);
    }

    /// <summary>The camera passes here, so much higher than it usually is above the ground.</summary>
    public Course View(float x, float up = 0)
    {
        var view = new Vector3(At(x, up - Floor), 0);
        views.RemoveAll(known => known.X == view.X);
        views.Add(view);
        return this;
    }

    /// <summary>A place of this section in the world.</summary>
    public Vector2 At(float x, float up = 0) => Above(section.from + x, up);

    /// <summary>So high above the ground at an x of the world.</summary>
    public Vector2 Above(float x, float up)
    {
        var before = Math.Max(0, profile.FindLastIndex(point => point.X <= x));
        if (before == profile.Count - 1 || x < Start)
            return new(x, profile[before].Y + up);
        var (from, to) = (profile[before], profile[before + 1]);
        return new(x, float.Lerp(from.Y, to.Y, (x - from.X) / (to.X - from.X)) + up);
    }

    // What stands on it

    /// <summary>Solid on all sides, with its picture stretched to fit.</summary>
    /// <param name="x">Its middle.</param>
    /// <param name="up">Its top.</param>
    public SceneObject Block(float x, float up, float width, float height, Strip? look = null) =>
        Always(PlatformingLevelEditorPlatform.Solid(width, height, (look ?? ground).Lay(width, seed: (int)x, depth: height)), At(x, up));

    /// <summary>Ground that hangs, level, so high above the ground at its start.</summary>
    public SceneObject Ceiling(float from, float to, float up, Strip? look = null)
    {
        var picture = (look ?? ground).Lay(to - from, seed: (int)from);
        picture.hangs = true;
        var roof = PlatformingLevelEditorPlatform.Solid(to - from, Depth, picture, hangs: true);
        return Always(roof, At(from, up) + new Vector2((to - from) / 2, 0));
    }

    /// <summary>One-way, with the middle of its top there.</summary>
    public LevelPlatform Platform(float x, float up, float width, Strip? look = null) => Platform(new LevelPlatform(), x, up, width, look);

    public T Platform<T>(T platform, float x, float up, float width, Strip? look = null)
        where T : LevelPlatform =>
        Put(PlatformingLevelEditorPlatform.Platform(platform, width, (look ?? ledge)?.Lay(width, seed: (int)x)), x, up);

    /// <param name="name">Saves know the coin by it: never to be changed.</param>
    public void Coin(string name, float x, float up) => Always(LevelCoin.At(name, 0, 0), At(x, up));

    /// <summary>An actor, a spawner or any object. It rests with its section, and is not even created before.</summary>
    public T Put<T>(T thing, float x, float up = 0)
        where T : Mortal
    {
        var placed = Cast.ObjectOf(Always(thing, At(x, up)));
        if (placed.Active)
            section.Rest(placed);
        return thing;
    }

    /// <summary>Nobody walks through it for as long as it stands.</summary>
    /// <param name="height">For one whose own would still be within a jump.</param>
    public T Bar<T>(T enemy, float height = 0)
        where T : Component
    {
        Always(new StageBarrier { owner = enemy, height = height }.Built(), enemy.Transform.Position2D);
        return enemy;
    }

    /// <summary>At work from when a player reaches one x until one reaches the other.</summary>
    public T Between<T>(T spawner, float from, float to, float up = 0)
        where T : PlatformingLevelEnemySpawner
    {
        (spawner.startTrigger, spawner.stopTrigger) = (Beyond(0), Beyond(to - from));
        return Put(spawner, from, up);
    }

    /// <summary>A trigger that nobody gets past, beginning so far from its owner.</summary>
    public static TriggerProperties Beyond(float x) => new(new(x + Gate.X / 2, 0), Gate);

    /// <summary>Something that is only looked at. It never rests.</summary>
    public Course Decor(Mortal thing, float x, float up = 0)
    {
        Always(thing, At(x, up));
        return this;
    }

    /// <summary>A place on the ground for an actor to go by.</summary>
    public Transform Mark(float x) => Always(new SceneObject("Mark"), At(x)).Transform;

    /// <summary>At a place in the world, and awake from start to end.</summary>
    public T Always<T>(T thing, Vector2 place)
        where T : Mortal
    {
        var placed = Cast.ObjectOf(thing);
        placed.Transform.SetLocalPosition(place.X, place.Y);
        objects.Add(placed);
        return thing;
    }

    private Course Advance(float length, float rise)
    {
        profile.Add(End + new Vector2(length, rise));
        section.to = End.X;
        return this;
    }
}
