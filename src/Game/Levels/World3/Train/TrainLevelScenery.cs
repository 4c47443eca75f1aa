/*
 * Gives the ride its motion: track pieces jump as joints pass, and foreground sprites rush by from
 * right to left. The bumper works out its height afresh on each frame from elapsed time and its
 * own X, while the foreground runs one sprite at a time in an endless routine.
 */
namespace Game;

/// <summary>Jolts when a joint of the rails comes by.</summary>
public sealed class TrainLevelTrackBumper : AbstractPausableComponent
{
    private const float bumpSpeed = 6000, bumpHeight = 3, bumpDuration = 0.1f, bumpPeriod = 0.75f;

    private float startingY, t;

    protected override void WhenStarted() => startingY = transform.Position.Y;

    protected override void EachFrame()
    {
        t += BrimbleTime.Delta;
        // A joint runs left at 6000 units a second, one per 4500 units, and lifts the piece for
        // 600 of them. At X = 0 after 0.8 seconds, 4800 % 4500 = 300, so share is 0.5 and the
        // piece is at its full 3.
        var share = (transform.Position.X + t * bumpSpeed) % (bumpSpeed * bumpPeriod) / (bumpSpeed * bumpDuration);
        transform.SetPosition(y: startingY + (share < 1 ? MathF.Sin(share * MathF.PI) * bumpHeight : 0));
    }
}

/// <summary>Now and then a mast or a signal flits by in front of everything.</summary>
public sealed class TrainLevelForegroundDynamicizer : AbstractPausableComponent
{
    private const float X_OUT = -1280, X_IN = 1280, DELAY_MIN = 1, DELAY_MAX = 4, TIME = 1.3f;

    public SpriteRenderer[] sprites = [];

    protected override void WhenStarted() => StartRoutine(loop_cr());

    private IEnumerator<Wait> loop_cr()
    {
        // The sprites wait at the left end, where a passage also stops, so the flip below is made
        // out there.
        Array.ForEach(sprites, static sprite => sprite.Transform.SetLocalPosition(X_OUT, 0));
        while (true)
        {
            var passing = sprites.GetRandom().Transform;
            passing.SetScale(Rand.PosOrNeg(), 1);
            yield return TweenValue(X_IN, X_OUT, TIME, EaseUtils.EaseType.linear, x => passing.SetLocalPosition(x, 0));
            yield return WaitFor(Chance.Float(DELAY_MIN, DELAY_MAX));
        }
    }
}
