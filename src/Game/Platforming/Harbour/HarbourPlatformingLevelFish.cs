namespace Game;

/// <summary>A luggage tag on the wing, across the view in a wavy line.</summary>
public sealed class HarbourPlatformingLevelFish : AbstractPlatformingLevelEnemy
{
    private const string Kinds = "ABCDE", WingBeat = "harbour_flying_fish_idle";
    private const char PinkKind = 'D';

    public Renderer blinkLayer = null!;

    private int way, beatsToBlink;
    private float phase;

    private static HarbourEnemies.FishRow Row => HarbourEnemies.Fish;

    /// <param name="type">Two letters: its paper, and its face.</param>
    public void Init(bool fliesRight, string type)
    {
        (way, beatsToBlink, blinkLayer.Enabled) = (fliesRight ? 1 : -1, Chance.Int(10, 20), false);
        transform.Face(right: fliesRight);
        animator!.SetInt("Type", Kinds.IndexOf(type[0]) + 1);
        animator.SetBool("Is1", type[1] == 'A');
        SetParryable(type[0] == PinkKind);
    }

    public void IncrementBlinkCounter()
    {
        PlayHere(WingBeat);
        blinkLayer.Enabled = beatsToBlink-- == 0;
        if (blinkLayer.Enabled)
            beatsToBlink = Chance.Int(5, 10);
    }

    protected override void EachFrame()
    {
        phase += Row.flyingFishSinVelocity * BrimbleTime.Delta;
        var velocity = new Vector2(way * Row.flyingFishVelocity, MathF.Sin(phase) * BrimbleStatics.FPS * Row.flyingFishSinSize);
        transform.Position2D += velocity * BrimbleTime.Delta;
        if (!IsInView(SCREEN_PADDING))
            Die();
    }

    protected override void Die()
    {
        base.Die();
        AudioManager.Stop(WingBeat);
    }
}

/// <summary>Its four lists are gone through side by side, each at its own length.</summary>
public sealed class HarbourPlatformingLevelFishSpawner : PlatformingLevelEnemySpawner
{
    public HarbourPlatformingLevelFish fishTemplate = null!;
    public string spawnDelayString = "", typeString = "";

    /// <summary>Above the middle of the view.</summary>
    public string spawnPositionString = "";

    /// <summary>"L" comes from the left, "R" from the right, and any other from where the last one came.</summary>
    public string spawnSideString = "";

    private PatternCursor delays = null!, heights = null!, sides = null!, types = null!;
    private bool fromLeft = true;

    protected override void StartSpawning()
    {
        (delays, heights) = (PatternCursor.AtRandom(spawnDelayString), PatternCursor.AtRandom(spawnPositionString));
        (sides, types) = (PatternCursor.AtRandom(spawnSideString), PatternCursor.AtRandom(typeString));
    }

    protected override void Spawn()
    {
        SpawnAgainIn(delays.Next().Number);
        fromLeft = sides.Next().Letter switch { 'L' => true, 'R' => false, _ => fromLeft };
        fishTemplate.CopyAt(Entrance(onTheRight: !fromLeft, heights.Next().Number)).Init(fliesRight: fromLeft, types.Next().Text);
    }
}
