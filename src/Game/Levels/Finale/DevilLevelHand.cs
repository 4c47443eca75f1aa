using static Game.EaseUtils;

namespace Game;

/// <summary>
/// A fat imp in an inkpot, and the hand that brings it. It rides up and down at its side and spits pen nibs; shot down, it is
/// brought again.
/// </summary>
public sealed class DevilLevelHand : AbstractCollidableObject
{
    private const float PostX = 547, Away = 860;

    public bool onLeft;
    public Transform bulletRoot = null!;
    public Renderer handSprite = null!;
    public DevilLevelHandProjectile bulletTemplate = null!, bulletPinkTemplate = null!;

    private LevelProperties.Devil.Hands properties = null!;
    private Vector2 startPos;
    private float hp;
    private int pinkStringIndex;
    private bool isInvincible = true, owesShot;

    /// <summary>Shot down, and waiting to be brought again.</summary>
    public bool despawned { get; private set; }

    public void StartPattern(LevelProperties.Devil.Hands properties)
    {
        this.properties = properties;
        pinkStringIndex = Chance.Int(0, properties.pinkString.Length);
        transform.Position2D = startPos = new(transform.Position.X, properties.yRange.max);
    }

    public void SpawnIn()
    {
        (despawned, hp) = (false, properties.HP);
        transform.Position2D = startPos;
        SceneObject.Active = true;

        // Hidden, it forgot what it was told.
        if (owesShot)
            Attack();
        StartRoutine(move_in_cr());
    }

    /// <summary>One that is not at its post shoots as soon as it is there.</summary>
    public void Attack()
    {
        owesShot = true;
        animator!.SetTrigger("OnAttack");
    }

    public void Fire()
    {
        var template = properties.pinkString[pinkStringIndex] == 'P' ? bulletPinkTemplate : bulletTemplate;
        template.Create(bulletRoot.Position2D, onLeft ? 0 : 180, new(1, onLeft ? 1 : -1), properties.bulletSpeed);
        pinkStringIndex = (pinkStringIndex + 1) % properties.pinkString.Length;
        owesShot = false;
    }

    /// <summary>For good: nobody brings it again.</summary>
    public void Dismiss()
    {
        if (SceneObject.Active)
            Die();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (!isInvincible && (hp -= info.damage) < 0)
            Die();
    }

    private void Die()
    {
        StopAllRoutines();
        isInvincible = true;
        StartRoutine(demon_move_down_cr());
    }

    private IEnumerator<Wait> move_in_cr()
    {
        handSprite.Transform.SetLocalPosition(y: 0);
        handSprite.Enabled = true;
        PlayHere("fat_bat_spawn");
        yield return TweenPositionX(startPos.X, onLeft ? -PostX : PostX, 1, EaseType.linear);
        isInvincible = false;
        animator!.SetTrigger("OnRelease");
        yield return WaitForEndOf("Hand_Release_Start");
        StartRoutine(move_cr());
        yield return TweenValue(transform.Position.Y, Away, 0.5f, EaseType.linear, y => handSprite.Transform.SetPosition(y: y));
        handSprite.Enabled = false;
    }

    private IEnumerator<Wait> move_cr()
    {
        while (true)
        {
            yield return MoveTo(transform.Position2D with { Y = properties.yRange.min }, properties.speed);
            yield return MoveTo(transform.Position2D with { Y = properties.yRange.max }, properties.speed);
        }
    }

    private IEnumerator<Wait> demon_move_down_cr()
    {
        handSprite.Enabled = false;
        animator!.SetTrigger("OnDeath");
        yield return TweenPositionY(transform.Position.Y, -Away, 1, EaseType.linear);
        despawned = true;
        SceneObject.Active = false;
    }
}

/// <summary>A pen nib. It quivers at the lips before it flies.</summary>
public sealed class DevilLevelHandProjectile : BasicProjectile
{
    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(start_cr());
    }

    private IEnumerator<Wait> start_cr()
    {
        move = false;
        yield return WaitForEndOf("Projectile");
        move = true;
    }
}
