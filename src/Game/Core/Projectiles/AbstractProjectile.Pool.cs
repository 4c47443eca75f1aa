namespace Game;

/// <summary>Shots that come by the hundred serve again.</summary>
public abstract partial class AbstractProjectile
{
    /// <summary>Set on a template, <see cref="Create()"/> takes a copy that has served before, renews it and starts it again.</summary>
    public bool pooled;

    private bool hasServed;
    private bool startsAgain;

    /// <summary>Takes it off the stage, without a death.</summary>
    public void Remove()
    {
        if (pooled && hasServed)
            Pool.GiveBack(SceneObject);
        else
            SceneObject.Destroy();
    }

    /// <summary>Makes it like a new copy. What a subclass changes in flight and does not set at its start, it resets here.</summary>
    protected virtual void Renew(AbstractProjectile template)
    {
        (dead, wentTheDistance, hasBeenRendered, lifetime, distance) = (false, false, false, 0, 0);
        (Enabled, StoneTime, HurtsOnTouch) = (template.Enabled, template.StoneTime, template.HurtsOnTouch);
        startsAgain |= damageDealer is not null;
        (damageDealer, tracker, OnDie, OnDealDamageEvent) = (null, null, null, null);
        foreach (var (own, fresh) in GetAllInChildren<Collider>(inactiveToo: true).Zip(template.GetAllInChildren<Collider>(true)))
            own.Enabled = fresh.Enabled;
        foreach (var (own, fresh) in GetAllInChildren<Renderer>(inactiveToo: true).Zip(template.GetAllInChildren<Renderer>(true)))
            (own.Enabled, own.Color) = (fresh.Enabled, fresh.Color);
        if (_canParry || template._canParry)
            SetParryable(template._canParry);
        RandomizeVariant();
    }

    private AbstractProjectile TakeFromPool()
    {
        var copy = Pool.Take(SceneObject, transform.Position, transform.EulerAngles).Get<AbstractProjectile>()!;
        if (copy.hasServed)
            copy.Renew(this);
        copy.hasServed = true;
        return copy;
    }

    // As with a new copy, whoever made it has set its fields by then.
    private void StartIfRenewed()
    {
        if (!startsAgain)
            return;
        startsAgain = false;
        WhenStarted();
    }
}
