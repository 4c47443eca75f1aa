namespace Game;

/// <summary>Sticks where it is, and lobs wax seals.</summary>
public sealed class HarbourPlatformingLevelBarnacle : PlatformingLevelShootingEnemy
{
    public void AttackSFX() => PlayHere("harbour_barnacle_attack");
}

/// <summary>No two spin alike.</summary>
public sealed class HarbourPlatformingLevelBarnacleShot : BasicProjectile
{
    // Its lob may leave the top of the view.
    protected override bool DestroyedAfterLeavingScreen => false;

    public override BasicProjectile Create(Vector2 position, float rotation, float speed)
    {
        var shot = base.Create(position, rotation, speed);
        shot.animator!.SetFloat("Speed", Rand.PosOrNeg());
        shot.Get<AnimationHelper>()!.Speed = Chance.Float(0.9f, 1.1f);
        return shot;
    }
}
