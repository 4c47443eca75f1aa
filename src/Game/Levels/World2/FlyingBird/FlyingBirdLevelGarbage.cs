using System.Numerics;

namespace Game;

/// <summary>Something undeliverable that he has swallowed. It climbs, turns over at the top and comes down as fast.</summary>
public sealed class FlyingBirdLevelGarbage : BasicProjectile
{
    // The tuning's speeds are those of every other frame.
    private const float Pace = 0.5f;

    private const float TurnOver = 4, BehindHimFor = 1;

    // Degrees a second, either way round
    private const float BootSpin = 450, SlowSpin = 120, FastSpin = 240;

    public bool isBoot;

    private LevelProperties.FlyingBird.Garbage tuning = null!;
    private float spin, climb = 1;
    private bool falling;

    public void Throw(LevelProperties.FlyingBird.Garbage tuning, float speedX)
    {
        (this.tuning, Speed) = (tuning, speedX);
        spin = (isBoot ? BootSpin : Rand.Bool() ? SlowSpin : FastSpin) * Rand.PosOrNeg();
        transform.SetScale(tuning.shotSize, tuning.shotSize);
        DoAfter(BehindHimFor, () => GetInChildren<Renderer>()!.PutOn(SpriteLayer.Projectiles));
    }

    protected override void Move()
    {
        var seconds = BrimbleTime.FixedDelta * Pace;
        if (falling)
            climb = MathF.Max(-1, climb - TurnOver * seconds);
        transform.Position2D += new Vector2(-Speed, tuning.speedY * climb) * seconds;
        transform.Angle += spin * BrimbleTime.FixedDelta;
        falling |= transform.Position.Y >= tuning.maxHeight;
    }
}
