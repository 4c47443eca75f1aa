namespace Game.Tests;

/// <summary>Hints for a run-and-shoot stage: a route past its five coins to its exit, in the measures of its course.</summary>
public abstract class CourseHints(Scenes scene) : Hints(scene)
{
    private StageSection section = null!;

    /// <summary>Not a shot is fired. Where the way differs then, the route asks.</summary>
    public bool IsPeaceful { get; set; }

    public override Level.Mode[] Modes => [Level.Mode.Normal];
    public override bool IdlePlayerLoses => false;
    public override bool HoldsFire => IsPeaceful;

    /// <summary>To the start of a section; the errands after it are measured from there.</summary>
    protected Errand Enter(string name, float x = 60)
    {
        section = World.FindAll<StageSection>().Single(known => known.Name == name);
        return Stand(x);
    }

    /// <summary>It looks a view ahead, so one waypoint is at most some 1000 from the last.</summary>
    protected Errand Stand(float x, float up = 0) => Errand.Stand(At(x, up).X, At(x, up).Y);

    protected Errand Parry(float x, float up) => Errand.Parry(At(x, up).X, At(x, up).Y);

    protected Vector2 At(float x, float up = 0) => section.At(x, up);

    /// <summary>The one that is awake and nearest to there.</summary>
    protected T Nearest<T>(float x, float up = 0)
        where T : Component => World.FindAll<T>().MinBy(thing => Vector2.Distance(thing.Transform.Position2D, At(x, up)))!;

    protected static Errand Coin(string name) => World.FindAll<LevelCoin>().Find(coin => coin.Name == name) is { } coin
        ? Errand.Touch(coin).Until(() => !coin.IsAlive)
        : Errand.Touch(0, 0).Until(static () => true);

    /// <summary>After <c>Enter("Exit")</c>.</summary>
    protected Errand Leave() => Stand(1500);
}
