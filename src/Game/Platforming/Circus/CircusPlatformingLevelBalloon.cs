namespace Game;

/// <summary>Bobs across the picture, full of tacks. Only a shot pops it: a pink one takes any number of parries.</summary>
public sealed class CircusPlatformingLevelBalloon : AbstractPlatformingLevelEnemy
{
    public BasicProjectile projectile = null!;
    public float bulletSpeed = 380;

    private string spreadCount = "";
    private int way;
    private bool isPopped;

    private static CircusEnemies.BalloonRow Row => CircusEnemies.Balloon;

    /// <param name="rotation">180 flies to the left.</param>
    /// <param name="spreadCount">The angles of its tacks.</param>
    public void Init(float rotation, string spreadCount, char color)
    {
        (way, this.spreadCount) = (rotation == 180 ? -1 : 1, spreadCount);
        transform.Face(right: way > 0);
        SetParryable(color == 'P');
        animator!.Play(color switch { 'P' => "PinkIdle", 'G' => "GirlIdle", _ => "BoyIdle" });
        StartRoutine(idle_audio_delayer_cr(color is 'P' or 'G' ? "circus_balloon_girl_idle" : "circus_balloon_boy_idle", 2, 4));
        StartRoutine(movement_cr());
    }

    public void Burst()
    {
        IsSolid = false;
        foreach (var angle in new PatternCursor(spreadCount).Steps)
            projectile.Create(transform.Position2D, angle.Number, bulletSpeed);
    }

    protected override void Die()
    {
        if (Health > 0 || isPopped)
            return;
        (isPopped, IdleSounds) = (true, false);
        PlayHere("circus_balloon_hit");
        animator!.SetTrigger("Death");
    }

    private IEnumerator<Wait> movement_cr()
    {
        // Out of sight it flies on, and may be met again, until it leaves the fairground.
        for (var angle = 0f; transform.Position.X > Level.Current!.Left - 2 * SCREEN_PADDING && transform.Position.X < Level.Current.Right;)
        {
            angle += Row.flyingFishSinVelocity * BrimbleTime.Delta;
            var velocity = new Vector2(way * Row.flyingFishVelocity, MathF.Sin(angle) * BrimbleStatics.FPS * Row.flyingFishSinSize);
            transform.Position2D += velocity * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
        SceneObject.Destroy();
    }
}

/// <summary>Lets balloons go at the sides of the view.</summary>
public sealed class CircusPlatformingLevelBalloonSpawner : PlatformingLevelEnemySpawner
{
    public CircusPlatformingLevelBalloon balloonTemplate = null!;
    public string spawnDelayString = "2";

    /// <summary>Heights, from the middle of the view.</summary>
    public string spawnPositionString = "0";

    /// <summary>The edge at which they enter.</summary>
    public string spawnSideString = "R";
    public string spreadCount = "45,135,225,315", pinkString = "B,G,P";

    private PatternCursor delays = null!, heights = null!, sides = null!, colors = null!;
    private float rotation = 180;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        (delays, heights) = (PatternCursor.AtRandom(spawnDelayString), PatternCursor.AtRandom(spawnPositionString));
        (sides, colors) = (PatternCursor.AtRandom(spawnSideString), PatternCursor.AtRandom(pinkString));
    }

    protected override void Spawn()
    {
        SpawnAgainIn(delays.Next().Number);
        rotation = sides.Next().Letter switch { 'L' => 0, 'R' => 180, _ => rotation };
        balloonTemplate.CopyAt(Entrance(onTheRight: rotation != 0, heights.Next().Number))
            .Init(rotation, spreadCount, colors.Next().Letter);
    }
}
