/*
 * Moves a ball by a velocity that two routines share: move_cr applies it each frame, and
 * checkCollisions_cr flips one part of it when the ball is past a bound. InitBouncyBall must set
 * the velocity and start both. Touching a wall object that deals damage kills the ball, and
 * WhenDead shows the explosion.
 */
namespace Game;

/// <summary>A pip that zigzags between floor and ceiling until the saw gets it.</summary>
public sealed class VizePalaceDominoLevelBouncyBall : AbstractProjectile
{
    private const float RotationFactor = 180;
    private const int PinkVariation = 3;

    /// <summary>After a bounce it heeds no bound for so long, or it would turn again while still beyond it.</summary>
    private const float BounceRest = 1;

    public Effect hitEffectTemplate = null!, explosion = null!;
    public Transform[] toRotate = [];

    /// <summary>
    /// A velocity in units a second, in spite of its name; move_cr scales it by the frame time.
    /// </summary>
    private Vector2 deltaPosition;

    public enum Colour { blue, green, red, yellow, none }

    public void InitBouncyBall(float speed, Vector2 direction)
    {
        deltaPosition = direction * speed;
        StartRoutine(move_cr());
        StartRoutine(checkCollisions_cr());
    }

    /// <summary>
    /// Variation picks the look: a parryable ball has a fixed one, others draw theirs.
    /// </summary>
    public override void SetParryable(bool parryable)
    {
        base.SetParryable(parryable);
        animator!.SetInt("Variation", parryable ? PinkVariation : Chance.Int(1, PinkVariation));
    }

    protected override void WhenDead()
    {
        BounceSFX();
        explosion.Create(transform.Position);
        Remove();
    }

    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionWalls(hit, phase);
        if (hit.Get<BasicDamageDealingObject>() is not null)
            Die();
    }

    private IEnumerator<Wait> move_cr()
    {
        while (true)
        {
            transform.Position2D += deltaPosition * BrimbleTime.Delta;
            foreach (var spun in toRotate)
                spun.Angle += RotationFactor * BrimbleTime.Delta;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> checkCollisions_cr()
    {
        var level = Level.Current!;
        // A rest after one bounce holds up all four checks. A ball past the ceiling and the right
        // side at once turns down first, and turns back a second later if it is still beyond the
        // side.
        while (true)
        {
            if (transform.Position.Y > level.Ceiling)
                yield return Bounce(up: -1);
            if (transform.Position.Y < level.Ground)
                yield return Bounce(up: 1);
            if (transform.Position.X > level.Right)
                yield return TurnBack();
            if (transform.Position.X < level.Left)
                yield return TurnBack();
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Flips at once and hands back the rest, which the caller must yield. The sign of up turns
    /// only the hit effect over, not the ball.
    /// </summary>
    private Routine Bounce(int up)
    {
        deltaPosition.Y = -deltaPosition.Y;
        BounceSFX();
        animator!.SetTrigger("Bounce");
        hitEffectTemplate.Create(transform.Position, new(1, up, 1));
        return WaitFor(BounceRest);
    }

    private Routine TurnBack()
    {
        deltaPosition.X = -deltaPosition.X;
        return WaitFor(BounceRest);
    }

    private void BounceSFX() => PlayHere("vize_projectile_bounce");
}
