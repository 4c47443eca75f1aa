/*
 * Flies a bomb to its place, holds it there, and bursts it on demand. Init must come first: it
 * sizes and hides the beams and starts the flight, at whose end readyToDetonate turns true.
 * Explode shows the beams and, after BeamTime, lets the bomb die, which hides them again.
 */
using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A blot that flies to its place, and at the marionette's word runs out in lines.</summary>
public sealed class FlyingGenieLevelBomb : AbstractProjectile
{
    private const float BeamTime = 1;

    public BombType bombType;
    public Transform explosionBeams = null!;

    public enum BombType { Regular, Diagonal, PlusSized }

    public bool readyToDetonate { get; private set; }

    public FlyingGenieLevelBomb Init(Vector2 targetPos, Bomb properties)
    {
        // The type has to be set before Init, as the size is read just once, here.
        var size = bombType switch
        {
            BombType.Regular => properties.bombRegularSize,
            BombType.Diagonal => properties.bombDiagonalSize,
            _ => properties.bombPlusSize,
        };
        explosionBeams.SetScale(size, size);
        explosionBeams.SceneObject.Active = false;
        StartRoutine(start_cr(targetPos, properties.bombSpeed));
        return this;
    }

    /// <summary>
    /// Does not look at readyToDetonate itself; that check is up to whoever calls it.
    /// </summary>
    public void Explode()
    {
        explosionBeams.SceneObject.Active = true;
        DoAfter(BeamTime, Die);
    }

    protected override void WhenDead() => explosionBeams.SceneObject.Active = false;

    private IEnumerator<Wait> start_cr(Vector2 targetPos, float speed)
    {
        yield return MoveTo(targetPos, speed);
        readyToDetonate = true;
    }
}
