namespace Game;

/// <summary>Anything stitched that can be shot. Every hit scores; what is dead stays as a shadow until its wave takes it.</summary>
public abstract class RetroArcadeEnemy : LevelProperties.RetroArcade.Entity
{
    protected const float MOVE_Y_SPEED = 500;
    protected const float Down = -90;

    private const int KillsForBonus = 3;

    private static readonly Color Unpicked = new(0, 0, 0, 0.25f);

    public Type type = Type.None;
    public Effect? deathEffect;

    private Routine? moveRoutine;
    private float fullHp;

    /// <summary>Its colour: three of one in a row pay a bonus.</summary>
    public enum Type { A, B, C, None, IsBoss }

    public bool IsDead { get; private set; }

    public float hp { get; private set; }

    public bool movingY { get; private set; }

    public float PointsWorth { get; private set; }

    public float PointsBonus { get; private set; }

    internal static int COUNTER { get; set; }

    internal static Type LAST_TYPE { get; set; }

    public virtual void Die()
    {
        if (type != Type.IsBoss)
            CheckForColorBonus();
        Darken();
    }

    /// <summary>Eased, and in place of the move before. Without any speed it never gets there.</summary>
    public Routine MoveY(float moveAmount, float moveSpeed = MOVE_Y_SPEED)
    {
        moveRoutine?.Stop();
        movingY = true;
        return moveRoutine = StartRoutine(moveY_cr(moveAmount, moveAmount == 0 ? 0 : MathF.Abs(moveAmount) / moveSpeed));
    }

    public Routine MoveToY(float y, float moveSpeed = MOVE_Y_SPEED) => MoveY(y - transform.Position.Y, moveSpeed);

    /// <summary>To that height, behind the cabinet's front, and gone.</summary>
    public void Leave(float y, float moveSpeed = MOVE_Y_SPEED) => StartRoutine(moveOffscreen_cr(y, moveSpeed));

    /// <summary>From the first value at full health to the second at none, by the same factor for every hit.</summary>
    public float ByHealth(MinMax range) => range.min * MathF.Pow(range.max / range.min, 1 - hp / fullHp);

    /// <summary>Only its mark stays on the card. Two dozen of these may be about, so each part fades by itself.</summary>
    internal static void Unpick(Puppet look) => (look.Color, look.Shadow, look.FadesAsWhole) = (Unpicked, 0, false);

    /// <summary>It lives on at exactly no health.</summary>
    protected void Arm(float health, float pointsWorth = 0, float pointsBonus = 0) =>
        (hp, fullHp, PointsWorth, PointsBonus) = (health, health, pointsWorth, pointsBonus);

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        RetroArcadeLevel.TOTAL_POINTS += PointsWorth;
        hp -= info.damage;
        if (IsDead)
            return;
        if (hp < 0)
            Die();
        else
            animator!.Play("Hurt", 0);
    }

    /// <summary>With all that hangs on it.</summary>
    protected void Darken()
    {
        if (IsDead)
            return;
        IsDead = true;
        SetSolidWithChildren(false);
        deathEffect?.Create(transform.Position);
        AudioManager.Play(type == Type.IsBoss ? "arcade_ship_death" : "arcade_unpicked");
        GetAllInChildren<Puppet>().ForEach(Unpick);
    }

    private void CheckForColorBonus()
    {
        (COUNTER, LAST_TYPE) = (type == LAST_TYPE ? COUNTER + 1 : 1, type);
        if (COUNTER < KillsForBonus)
            return;
        (COUNTER, LAST_TYPE) = (0, Type.None);
        GiveBonus();
    }

    private void GiveBonus()
    {
        RetroArcadeLevel.TOTAL_POINTS += PointsBonus;
        AudioManager.Play("arcade_color_bonus");
    }

    private IEnumerator<Wait> moveY_cr(float amount, float time)
    {
        var start = transform.Position.Y;
        for (var t = 0f; t < time;)
        {
            yield return Wait.Step;
            t += BrimbleTime.FixedDelta;
            transform.SetPosition(y: EaseUtils.EaseInOutSine(start, start + amount, MathF.Min(1, t / time)));
        }
        movingY = false;
    }

    private IEnumerator<Wait> moveOffscreen_cr(float y, float speed)
    {
        yield return MoveToY(y, speed);
        SceneObject.Destroy();
    }
}

/// <summary>One that has something to throw, if its template gives it that.</summary>
public abstract class RetroArcadeShooter : RetroArcadeEnemy
{
    public BasicProjectile? projectileTemplate;
    public Transform projectileRoot = null!;

    protected BasicProjectile Fire(float angle, float speed)
    {
        animator!.Play("Shoot", 0);
        return projectileTemplate!.Create(projectileRoot.Position2D, angle, speed);
    }
}

/// <summary>One that comes from behind one side of the cabinet and goes behind the other, dead or alive.</summary>
public abstract class RetroArcadePasser : RetroArcadeEnemy
{
    private const float SPAWN_X = 400;

    private float velocity;

    /// <param name="direction">1 to the right, -1 to the left.</param>
    protected void Pass(int direction, float y, float speed)
    {
        velocity = direction * speed;
        transform.Position2D = new(-direction * SPAWN_X, y);
        transform.SetScale(x: direction);
    }

    protected override void EachStep()
    {
        transform.AddPosition(x: velocity * BrimbleTime.FixedDelta);
        if (transform.Position.X * MathF.Sign(velocity) > SPAWN_X)
            SceneObject.Destroy();
    }
}
