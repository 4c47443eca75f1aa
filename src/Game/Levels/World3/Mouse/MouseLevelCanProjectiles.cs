/*
 * Holds what the tin fires: catapult shots whose letter picks their look, bombs that fly in an arc
 * until they near the ground, and homing candles. Each is made from a template by the tin's firing
 * methods.
 */
namespace Game;

/// <summary>Odds and ends from his drawer.</summary>
public sealed class MouseLevelCanCatapultProjectile : BasicProjectile
{
    private const string Variants = "bngpc";

    public MouseLevelCanCatapultProjectile CreateFromTemplate(Vector2 position, float rotation, float speed, char letter)
    {
        var shot = (MouseLevelCanCatapultProjectile)Create(position, rotation, speed);
        // The place in Variants is the number of the look: g gives 2. An unknown letter gives -1,
        // which becomes 0, the look of b.
        shot.SetInt(Integers.Variant, Math.Max(0, Variants.IndexOf(letter)));
        shot.SetParryable(letter == 'g');
        return shot;
    }

    /// <summary>
    /// Empty so that no random look replaces the one chosen by letter.
    /// </summary>
    protected override void RandomizeVariant() { }
}

/// <summary>A pocket watch with a fuse. On the floor it bursts into two sparks that run apart.</summary>
public sealed class MouseLevelCherryBombProjectile : AbstractProjectile
{
    private const float BurstHeight = 60, ChildProjectileScale = 0.6f, CloudScale = 0.52f;

    public Effect cloud = null!;
    public BasicProjectile childProjectile = null!;

    /// <summary>
    /// Null on the template and after the burst, which makes EachStep leave the bomb where it is.
    /// </summary>
    private Arc? flight;
    private float childSpeed;

    public void Create(Vector2 position, Vector2 velocity, float gravity, float childSpeed)
    {
        var bomb = this.CopyAt(position);
        (bomb.flight, bomb.childSpeed) = (new(velocity, gravity), childSpeed);
    }

    protected override void WhenDead() => SceneObject.Destroy();

    internal void SpawnChildren()
    {
        cloud.Create(transform.Position + new Vector3(20, 200, 0), new(CloudScale));
        // With the rotation at 0 the sign of the speed gives the direction, and the mirrored X
        // scale turns each spark to match.
        foreach (var way in (float[])[-1, 1])
            childProjectile.Create(transform.Position2D - new Vector2(0, 40), 0, new(-way * ChildProjectileScale), way * childSpeed);
    }

    protected override void EachStep()
    {
        base.EachStep();
        if (flight is null)
            return;
        // Tested before the step, so the bomb may end slightly below the line. With the ground at
        // -300 it flies on down to -240, then sets the trigger once.
        if (transform.Position.Y >= Level.Current!.Ground + BurstHeight)
        {
            transform.Position2D += flight.Step(BrimbleTime.FixedDelta);
            return;
        }
        flight = null;
        animator!.SetTrigger("OnExplode");
    }
}

public sealed class MouseLevelRomanCandleProjectile : HomingProjectile
{
    protected override void WhenDead() => SceneObject.Destroy();
}
