using static Game.EaseUtils;

namespace Game;

/// <summary>The changes of scene: a storm for the gorgon, and for her head an endless passage of coral, which does no harm.</summary>
public sealed class FlyingMermaidLevelBackgroundChange : AbstractPausableComponent
{
    /// <summary>Of a stretch of the passage.</summary>
    public const float size = 1500;

    /// <summary>Roof and bed wait so far out of sight.</summary>
    public const float Wings = 480;

    private const float StormTime = 2, ShiftTime = 1.6f;
    private const int WavesOrder = 100;

    private static readonly Color StormLight = Color.Hex("#8088b0");

    public Renderer storm = null!;

    /// <summary>What the storm darkens, with all that is directly below it.</summary>
    public SceneObject[] dimmed = [];
    public FlyingMermaidLevelCoralCluster[] copies = [];

    /// <summary>The two in front of the actors.</summary>
    public SceneObject[] waves = [];
    public ScrollingSpriteSpawner[] scrollingSpritesToEnd = [];
    public ScrollingSpriteSpawner farCoral = null!;

    public float speed { get; private set; }

    /// <summary>The middle of the passage, here and there.</summary>
    public IEnumerable<Transform> points => copies.SelectMany(static copy => copy.points);

    public void Begin(float speed)
    {
        this.speed = speed;
        foreach (var (i, wave) in waves.Index())
            wave.GetAllInChildren<Renderer>().ForEach(tile => tile.PutOn(SpriteLayer.Background, WavesOrder + i));
        foreach (var spawner in scrollingSpritesToEnd)
            spawner.HandlePausing(true);
        farCoral.StartLoop();
        TweenValue(Wings, 0, ShiftTime, EaseType.easeOutSine, away =>
        {
            farCoral.transform.SetLocalPosition(y: -away);
            foreach (var spawner in scrollingSpritesToEnd)
                spawner.transform.SetLocalPosition(y: away - Wings);
            foreach (var copy in copies)
            {
                copy.roof.SetLocalPosition(y: away);
                copy.bed.SetLocalPosition(y: -away);
            }
        });
    }

    protected override void WhenStarted() => StartRoutine(storm_cr());

    protected override void EachFrame()
    {
        if (!storm.Enabled)
            return;
        var light = Color.Lerp(Color.White, StormLight, storm.Color.A);
        foreach (var thing in dimmed)
        {
            thing.Get<Renderer>()?.Color = light;
            foreach (var child in thing.Transform.Children)
                child.SceneObject.Get<Renderer>()!.Color = light;
        }
    }

    protected override void EachStep()
    {
        foreach (var copy in copies)
            copy.Transform.AddPosition(x: (copy.Transform.Position.X <= -size ? copies.Length * size : 0) - speed * BrimbleTime.FixedDelta);
    }

    private IEnumerator<Wait> storm_cr()
    {
        storm.Enabled = false;
        yield return WaitUntil(static () => FlyingMermaidLevel.IsStormy);
        storm.Enabled = true;
        FadeTo(1, StormTime, storm);
    }
}

/// <summary>A stretch of the passage.</summary>
public sealed class FlyingMermaidLevelCoralCluster : Component
{
    public Transform roof = null!, bed = null!;
    public Transform[] points = [];
}
