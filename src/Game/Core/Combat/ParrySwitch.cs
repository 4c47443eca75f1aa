namespace Game;

/// <summary>Something that is activated and tells its listeners so.</summary>
public abstract class AbstractSwitch : AbstractCollidableObject
{
    public event Action? OnActivate;

    public void DispatchEvent()
    {
        Log.Info("DispatchEvent ! " + Name);
        OnActivate?.Invoke();
    }
}

/// <summary>Activated by a parry: it tells of it before and after the moment for which a parry holds the game.</summary>
public class ParrySwitch : AbstractSwitch
{
    public const string TAG = nameof(Tags.ParrySwitch);

    public Effect? parrySpark;

    public event Action? OnPrePauseActivate;

    /// <summary>Whether a parry finds it.</summary>
    public virtual bool IsOffered
    {
        get => IsSolid;
        set => IsSolid = value;
    }

    /// <summary>It pays a quarter of a card.</summary>
    protected virtual bool PaysALittle => false;

    public virtual void OnParryPrePause(AbstractPlayerController player)
    {
        parrySpark?.Create(transform.Position);
        FirePrePauseEvent();
        if (PaysALittle)
            player.stats.ParryOneQuarter();
    }

    /// <summary>
    /// The freeze is over. It switched this off too, so that a partner's parry in the same moment found nothing; and what was taken away
    /// meanwhile, by a knockout perhaps, no longer answers.
    /// </summary>
    public void FinishParry(AbstractPlayerController player)
    {
        if (this.IsAlive && IsOffered)
            OnParryPostPause(player);
    }

    public virtual void OnParryPostPause(AbstractPlayerController player) => DispatchEvent();

    public void FirePrePauseEvent() => OnPrePauseActivate?.Invoke();

    /// <summary>Hit by something other than a player.</summary>
    public void ActivateFromOtherSource()
    {
        parrySpark?.Create(transform.Position);
        AudioManager.Play("Player_Parry");
        DispatchEvent();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SceneObject.Tag = TAG;
        if (Get<Collider>() is null)
            Log.Warning("ParrySwitch must have Collider2D attached!", this);
        ParryRays.Surround(SceneObject);
    }
}
