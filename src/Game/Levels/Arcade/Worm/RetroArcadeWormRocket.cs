/*
 * Flies a rocket over the arena in three legs: down into view, across at constant height, and up
 * again. Being shot doesn't interrupt the flight; each hit only fires a broken piece downwards,
 * which becomes solid after a short delay.
 */
namespace Game;

/// <summary>No hit brings it down, but each knocks a piece off.</summary>
public sealed class RetroArcadeWormRocket : RetroArcadeShooter
{
    private const float SPAWN_X = 330, OFFSCREEN_Y = 330, BASE_Y = 270;

    private LevelProperties.RetroArcade.Worm p = null!;

    public void Init(int direction, LevelProperties.RetroArcade.Worm p)
    {
        this.p = p;
        // With direction 1 it enters above -330 and leaves above 330.
        transform.Position2D = new(-direction * SPAWN_X, OFFSCREEN_Y);
        transform.SetScale(x: direction);
        StartRoutine(main_cr(direction));
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info) => Fire(Down, p.rocketBrokenPieceSpeed);

    private IEnumerator<Wait> main_cr(int direction)
    {
        yield return MoveToY(BASE_Y);
        yield return MoveTo(new(direction * SPAWN_X, BASE_Y), p.rocketSpeed);
        Leave(OFFSCREEN_Y);
    }
}

/// <summary>It touches nothing until it is clear of its rocket.</summary>
public sealed class RetroArcadeWormRocketBrokenPiece : BasicProjectile
{
    private const float HarmlessTime = 0.25f;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsSolid = false;
        // Solid from the start, the piece could collide with the rocket it has just left.
        DoAfter(HarmlessTime, () => IsSolid = true);
    }
}
