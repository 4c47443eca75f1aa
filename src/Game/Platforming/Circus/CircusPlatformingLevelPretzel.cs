namespace Game;

/// <summary>A contortionist who can no longer get out of her knot. She hops from post to post until there is none left.</summary>
public sealed class CircusPlatformingLevelPretzel : AbstractPlatformingLevelEnemy
{
    internal const float HopSeconds = 0.85f;
    private const float HopHeight = 270;

    private Vector2[] path = [];
    private int nextPoint;
    private bool goingLeft;
    private Routine? hop;

    public void Init(Vector2[] points, int start, bool left)
    {
        (path, nextPoint, goingLeft) = (points, start, left);
        transform.Face(right: !left);
    }

    public void Jump()
    {
        nextPoint += goingLeft ? -1 : 1;
        if (nextPoint < 0 || nextPoint >= path.Length)
        {
            Die();
            return;
        }
        PlayIfNear("circus_pretzel_jump");
        var (from, to) = (transform.Position2D, path[nextPoint]);
        hop = TweenValue(0, 1, HopSeconds, EaseUtils.EaseType.linear, share =>
            transform.Position2D = Vector2.Lerp(from, to, share) + new Vector2(0, 4 * HopHeight * share * (1 - share)));
    }

    public void Land()
    {
        if (Dead)
            return;
        hop?.Stop();
        transform.Position2D = path[nextPoint];
        animator!.SetTrigger("Salt");
    }

    protected override void Die()
    {
        AudioManager.Stop("circus_pretzel_jump");
        base.Die();
    }
}

/// <summary>Starts each pretzel on the nearest landing point that is out of sight.</summary>
public sealed class CircusPlatformingLevelPretzelSpawner : PlatformingLevelEnemySpawner
{
    private const float OutOfSight = 100;

    public CircusPlatformingLevelPretzel pretzelTemplate = null!;

    /// <summary>"R" hops to the right, all else to the left.</summary>
    public string sideString = "L";

    /// <summary>In the world, from left to right.</summary>
    public Vector2[] path = [];

    private PatternCursor sides = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        sides = PatternCursor.AtRandom(sideString);
        if (path.Length == 0)
            SceneObject.Destroy();
    }

    protected override void Spawn()
    {
        var (view, goesLeft) = (Lookout.View, sides.Next().Letter != 'R');
        var start = goesLeft
            ? Math.Min(path.Length - 1, path.Count(point => point.X <= view.MaxX + OutOfSight))
            : Math.Max(0, path.Count(point => point.X < view.MinX - OutOfSight) - 1);
        pretzelTemplate.CopyAt(path[start]).Init(path, start, goesLeft);
    }
}
