namespace Game;

/// <summary>The health of whoever does not share the boss's. However many shots arrive together, there is one death.</summary>
public sealed class OwnHealth(float hp, Action die, bool survivesZero = false)
{
    /// <summary>With the damage, of every hit up to the deadly one.</summary>
    public event Action<float>? OnDamaged;

    public float Total { get; } = hp;

    public float Left { get; private set; } = hp;

    public bool IsDead { get; private set; }

    public void Hit(float damage)
    {
        if (IsDead)
            return;
        Left -= damage;
        OnDamaged?.Invoke(damage);
        if (survivesZero ? Left < 0 : Left <= 0)
            Kill();
    }

    /// <summary>For a death of something else than hits.</summary>
    public void Kill()
    {
        if (IsDead)
            return;
        IsDead = true;
        die();
    }
}
