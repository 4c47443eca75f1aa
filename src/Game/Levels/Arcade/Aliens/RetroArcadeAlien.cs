namespace Game;

/// <summary>A moth, a button or a thimble. It keeps in step even when it is dead.</summary>
public sealed class RetroArcadeAlien : RetroArcadeShooter
{
    private RetroArcadeAlienManager manager = null!;

    public int ColumnIndex { get; private set; }

    public RetroArcadeAlien Init(RetroArcadeAlienManager manager, int column, LevelProperties.RetroArcade.Aliens p)
    {
        (this.manager, ColumnIndex) = (manager, column);
        Arm(p.hp, p.pointsGained, p.pointsBonus);
        return this;
    }

    public void Shoot(float speed) => Fire(Down, speed);

    public override void Die()
    {
        base.Die();
        manager.OnAlienDie(this);
    }

    protected override void EachStep()
    {
        if (!movingY)
            transform.AddPosition(x: manager.direction * manager.moveSpeed * BrimbleTime.FixedDelta);
    }
}
