/*
 * Sends up starfish from below the view and lets them trail bubbles. The spawner copies its
 * template and must call Init at once, as that sets the pivot, the speeds and the loop that
 * EachFrame reckons with, and starts the bubbles. The pivot climbs steadily while the starfish
 * circles about it, until it is well above the view and dies. Bubbles live on their own after
 * that: they sway upwards for some seconds and pop.
 */
namespace Game;

/// <summary>Rises through the view in figures of eight, and leaves bubbles behind.</summary>
public sealed class HarbourPlatformingLevelStarfish : AbstractPlatformingLevelEnemy
{
    private const float AboveView = 200, BetweenBubbles = 1;
    private const string BubbleLooks = "ABCD";

    public HarbourPlatformingLevelStarfishBubble normalBubbles = null!, pinkBubbles = null!;

    private Vector2 pivotPoint;
    private float angle, figureEightSpeed, movementSpeed, loopSize;

    /// <param name="speedX">Round its loops, in radians a second.</param>
    /// <param name="type">"A" is pink.</param>
    public void Init(float speedX, float speedY, float loopSize, string type)
    {
        (pivotPoint, figureEightSpeed, movementSpeed, this.loopSize) = (transform.Position2D, speedX, speedY, loopSize);
        SetParryable(type == "A");
        Get<PlatformingLevelEnemyAnimationHandler>()!.SelectAnimation(type);
        Every(BetweenBubbles, () => Blow(canParry ? pinkBubbles : normalBubbles), atOnce: true);
    }

    protected override void EachFrame()
    {
        pivotPoint.Y += movementSpeed * BrimbleTime.FixedDelta;
        angle += figureEightSpeed * BrimbleTime.Delta;

        // Every other turn goes round the upper loop.
        var (sin, cos) = MathF.SinCos(angle);
        // Both loops meet at loopSize above the pivot, so the change at a full turn makes no jump:
        // with 100, the lower one is centred on the pivot and ends at +100, where the upper one,
        // centred at +200, begins. Angle 7 is in turn 1 and upper, 13 in turn 2 and lower. Speeds
        // must be positive, as a negative turn never leaves the remainder 1.
        var isUpper = (int)(angle / MathF.Tau) % 2 == 1;
        transform.Position2D = pivotPoint + loopSize * new Vector2(-sin, isUpper ? 2 - cos : cos);
        if (transform.Position.Y > Lookout.View.MaxY + AboveView)
            Die();
    }

    private void Blow(Effect bubbles)
    {
        var look = BubbleLooks[Chance.Int(0, BubbleLooks.Length)].ToString();
        bubbles.Create(transform.Position).Get<PlatformingLevelEnemyAnimationHandler>()!.SelectAnimation(look);
    }
}

public sealed class HarbourPlatformingLevelStarfishBubble : Effect
{
    protected override void WhenStarted() => StartRoutine(deathrotation_cr());

    private IEnumerator<Wait> deathrotation_cr()
    {
        var (sinWaveStrength, speed, phase) = (Chance.Float(0.4f, 0.9f), Chance.Float(50, 100), Chance.Float(0, MathF.Tau));
        for (var left = Chance.Float(4, 7); left > 0; left -= BrimbleTime.Delta)
        {
            // Times FPS and then Delta, so the strength is a distance per frame at the nominal
            // rate, whatever the real one. As left runs down, the sine moves on by one radian a
            // second.
            var sway = MathF.Sin(phase - left) * sinWaveStrength * BrimbleStatics.FPS;
            transform.AddPosition(sway * BrimbleTime.Delta, speed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        animator!.Play("Pop");
    }
}

/// <summary>Needs no trigger: it tries places along a band, and one that lies below the view gets a starfish.</summary>
public sealed class HarbourPlatformingLevelStarfishSpawner : AbstractPausableComponent
{
    public HarbourPlatformingLevelStarfish starfishTemplate = null!;
    public MinMax initialSpawnTime, spawnTime, speedYRange;
    public string speedXString = "", typeString = "";
    public float xRange, loopSize;

    protected override void WhenStarted() => StartRoutine(spawn_cr());

    private IEnumerator<Wait> spawn_cr()
    {
        var (speeds, types) = (PatternCursor.AtRandom(speedXString), PatternCursor.AtRandom(typeString));
        for (var delay = initialSpawnTime; ;)
        {
            yield return WaitFor(delay);
            var place = transform.Position2D + new Vector2(Chance.Float(-xRange, xRange), 0);
            if (Lookout.IsAbreast(place))
            {
                // The patterns move on only when a starfish is made, so a failed try uses up no
                // entry. Until the first success each try waits initialSpawnTime, and after it
                // spawnTime.
                starfishTemplate.CopyAt(place).Init(speeds.Next().Number, speedYRange, loopSize, types.Next().Text);
                delay = spawnTime;
            }
            yield return Wait.Frame;
        }
    }
}
