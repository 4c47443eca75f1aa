/*
 * Runs one goblin from its edge to the opposite one, with a stop to shoot if it was picked for
 * that. Init starts move_cr, which ends in a splash at the far side; a death on the way cuts it
 * short.
 */
namespace Game;

/// <summary>A galosh that hops from puddle to puddle across the roof. Some stop once to spit.</summary>
public sealed class BatLevelGoblin : AbstractCollidableObject
{
    private const float FarRight = 15469.86f, FarLeft = -5156.62f;
    public const float EdgeX = 640;

    public BasicProjectile projectile = null!;
    public Effect splash = null!;

    public void Init(LevelProperties.Bat.Goblins properties, bool onLeft, bool isShooter)
    {
        transform.SetScale(x: onLeft ? -1 : 1);
        GiveHealth(properties.HP, Die, survivesZero: true);
        EndWithBoss(Die);
        StartRoutine(move_cr(properties, onLeft, isShooter));
    }

    private IEnumerator<Wait> move_cr(LevelProperties.Bat.Goblins properties, bool onLeft, bool isShooter)
    {
        var end = transform.Position2D with { X = onLeft ? EdgeX : -EdgeX };
        // MoveTowards stops at the end, so if the run before the shot would cover the whole 1280,
        // stop equals end and the goblin runs through without spitting.
        var stop = transform.Position2D.MoveTowards(end, properties.runSpeed * properties.timeBeforeShoot);
        if (isShooter && stop != end)
        {
            yield return MoveTo(stop, properties.runSpeed);
            animator!.Play("Gargle");
            yield return WaitFor(properties.initalShotDelay);
            animator.Play("Spit");

            // Aimed at a point far beyond the other side, it sinks very slightly.
            var angle = MathUtils.DirectionToAngle(new(onLeft ? FarRight : FarLeft, transform.Position.Y));
            projectile.Create(transform.Position2D, angle, properties.bulletSpeed).EndWithBoss();
            yield return WaitFor(properties.shooterHold);
            animator.Play("Run");
        }
        yield return MoveTo(end, properties.runSpeed);
        splash.Create(end with { Y = Level.Current!.Ground });
        SceneObject.Destroy();
    }

    private void Die()
    {
        // The run must stop first, or the body would slide on and splash at the far side. It stays
        // in the scene for the Death clip, but no longer collides.
        StopAllRoutines();
        SetSolidWithChildren(false);
        animator!.Play("Death");
    }
}
