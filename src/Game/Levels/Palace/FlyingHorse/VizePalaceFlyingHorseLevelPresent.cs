/*
 * Flies to a fixed target, swells for explosionTime, then fires a ring of bullets and dies. Init
 * must be called on each copy, since it sets the target and starts the routine.
 */
using System.Numerics;
using GiftBombs = Game.LevelProperties.VizePalaceFlyingHorse.GiftBombs;

namespace Game;

/// <summary>Flies to its place, strains at its ribbon, and bursts into horseshoes. One of them is lucky.</summary>
public sealed class VizePalaceFlyingHorseLevelPresent : AbstractProjectile
{
    public BasicProjectile bullet = null!;

    public Vector2 targetPos { get; private set; }

    public void Init(Vector2 target, GiftBombs properties)
    {
        targetPos = target;
        StartRoutine(move_cr(properties));
    }

    private IEnumerator<Wait> move_cr(GiftBombs properties)
    {
        yield return MoveTo(targetPos, properties.initialSpeed);
        animator!.Play("Swell");
        yield return WaitFor(properties.explosionTime);

        // Despite its name, spreadCount lists angles, and its length gives the number of bullets:
        // eight in Normal. One index among them is drawn for the pink.
        var angles = new PatternCursor(properties.spreadCount).Steps;
        var pink = Chance.Int(0, angles.Count);
        foreach (var (index, angle) in angles.Index())
        {
            PlayHere("projectile_explo");
            bullet.Create(transform.Position2D, angle.Number, properties.explosionSpeed).SetParryable(index == pink);
        }

        yield return Wait.Frame;
        Die();
    }
}
