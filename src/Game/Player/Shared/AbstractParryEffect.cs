namespace Game;

/// <summary>For the charm that lets a parry strike.</summary>
public interface IParryAttack
{
    /// <summary>Once for each stay in the air.</summary>
    bool AttackParryUsed { get; set; }

    bool HasHitEnemy { get; set; }
}

/// <summary>
/// The window of a parry: a box around the player that collects what it touches. The first thing that can be parried holds the game for a
/// moment, is parried and pays the player.
/// </summary>
public abstract class AbstractParryEffect : Effect
{
    public const string TAG = nameof(Tags.Parry);

    public const float PAUSE_TIME = 0.185f;
    public const float COLLIDER_LIFETIME = 0.2f;

    private const float AttackPauseShare = 0.75f;

    /// <summary>Its picture, unseen until something was parried.</summary>
    public SceneObject sprites = null!;

    public Effect spark = null!;

    public ParryAttackSpark? parryAttack;

    private readonly List<AbstractProjectile> projectiles = [];
    private readonly List<ParrySwitch> switches = [];
    private readonly List<AbstractLevelEntity> entities = [];
    private readonly List<Effect> sparks = [];
    private readonly Hit[] contactsBuffer = new Hit[10];
    private bool cancel;
    private bool isFreezing;

    /// <summary>The player was hit just now.</summary>
    protected abstract bool IsHit { get; }

    protected AbstractPlayerController player { get; private set; } = null!;

    protected bool didHitSomething { get; private set; }

    public AbstractParryEffect Create(AbstractPlayerController player)
    {
        var effect = (AbstractParryEffect)Create(player.center, player.transform.LocalScale);
        effect.SetPlayer(player);
        return effect;
    }

    public override void Initialize(Vector3 position, Vector3 scale, bool randomR)
    {
        base.Initialize(position, scale, randomR);
        animator?.Enabled = false;
        sprites.Active = false;
        SceneObject.Tag = TAG;
    }

    protected virtual void SetPlayer(AbstractPlayerController player)
    {
        this.player = player;
        player.OnReplacedEvent += OnReplaced;
        transform.SetParent(player.transform);
        StartRoutine(lifetime_cr());
    }

    protected virtual void OnHitCancel()
    {
        if (!this.IsAlive)
            return;
        Cancel();
        AudioManager.Stop("player_parry");
    }

    protected virtual void Cancel()
    {
        foreach (var shown in sparks)
            if (shown.IsAlive)
                shown.SceneObject.Destroy();
        cancel = true;
        CancelSwitch();
        StopAllRoutines();
        SceneObject.Destroy();
    }

    /// <summary>The window has closed.</summary>
    protected virtual void CancelSwitch() { }

    protected virtual void OnPaused() { }

    protected virtual void OnUnpaused() { }

    protected virtual void OnSuccess() { }

    protected virtual void OnEnd() { }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Enter || cancel)
            return;

        // The last move before a pause is found to touch only after it has begun.
        if (PauseManager.IsHeld)
            StartRoutine(touch_later_cr(hit));
        else
            Touch(hit);
    }

    /// <summary>It goes with a player who leaves, and must not take the end of the freeze with it.</summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        player?.OnReplacedEvent -= OnReplaced;
        if (isFreezing && !cancel)
            Thaw();
    }

    private void OnReplaced()
    {
        if (isFreezing)
            Thaw();
        Cancel();
    }

    private void Thaw()
    {
        isFreezing = false;
        PauseManager.Unpause();
    }

    private IEnumerator<Wait> touch_later_cr(SceneObject hit)
    {
        while (PauseManager.IsHeld)
            yield return Wait.Step;

        // The partner may have been waiting for the same shot.
        if (hit.IsAlive && hit.Get<AbstractProjectile>() is not { dead: true })
            Touch(hit);
    }

    private void Touch(SceneObject hit)
    {
        var isParry = false;
        if (hit.Get<AbstractProjectile>() is { CanParry: true } projectile)
        {
            projectiles.Add(projectile);
            sparks.Add(spark.Create(projectile.transform.Position));
            isParry = true;
        }

        // The freeze has switched off what this parry touches next; a partner's parry still finds nothing.
        if (hit.Get<ParrySwitch>() is { } touched && (isFreezing ? touched.preEnabled : touched.Enabled))
        {
            switches.Add(touched);
            isParry = true;
        }
        if (hit.Get<AbstractLevelEntity>() is { Enabled: true, canParry: true } entity)
        {
            entities.Add(entity);
            isParry = true;
        }
        if (didHitSomething)
            return;
        if (isParry)
            StartRoutine(hit_cr(hitEnemy: false));
        else if (Strikes(hit))
            StartRoutine(hit_cr(hitEnemy: true));
    }

    protected virtual bool Strikes(SceneObject hit)
    {
        if (player.stats.Loadout?.charm != Charm.charm_parry_attack || player.Get<IParryAttack>() is not { AttackParryUsed: false } attack
            || (hit.Get<DamageReceiver>() ?? hit.Get<DamageReceiverChild>()?.Receiver) is not { type: DamageReceiver.Type.Enemy })
            return false;
        attack.HasHitEnemy = true;
        new DamageDealer(WeaponProperties.CharmParryAttack.damage, 0, damagesPlayer: false, damagesEnemy: true, damagesOther: false)
            .DealDamage(hit);
        ShowParryAttackEffect(hit);
        return true;
    }

    /// <summary>Where the line from the enemy enters the box of the parry.</summary>
    private void ShowParryAttackEffect(SceneObject hit)
    {
        var from = hit.Transform.Position.AsVector2();
        var way = transform.Position.AsVector2() - from;
        var count = Queries.RayCastAll(from, way, way.Length(), contactsBuffer);
        if (count == 0 || parryAttack is null)
            return;
        var place = contactsBuffer[0].Point;
        foreach (var contact in contactsBuffer.AsSpan(0, count))
            if (contact.Collider!.SceneObject.Tag == TAG)
                place = contact.Point;
        var shown = (ParryAttackSpark)parryAttack.Create(new(place, 0));
        shown.IsBrimble = player.id == PlayerId.PlayerOne;
        shown.Play();
        sparks.Add(shown);
    }

    /// <summary>One that touched nothing stays unseen until the next move of its player ends it.</summary>
    private IEnumerator<Wait> lifetime_cr()
    {
        if (player.stats.Loadout?.charm == Charm.charm_parry_plus)
            yield break;
        yield return BrimbleTime.WaitForSeconds(this, COLLIDER_LIFETIME);
        Get<Collider>()!.Enabled = false;
        CancelSwitch();
    }

    private IEnumerator<Wait> hit_cr(bool hitEnemy)
    {
        didHitSomething = true;
        player.Get<IParryAttack>()?.AttackParryUsed = true;
        animator?.Enabled = true;
        sprites.Active = true;
        if (!hitEnemy)
            Reward();
        PauseManager.Pause();
        isFreezing = true;
        OnPaused();

        var length = hitEnemy ? PAUSE_TIME * AttackPauseShare : PAUSE_TIME;
        for (var t = 0f; t < length;)
        {
            if (IsHit)
                yield break;
            t += Clock.Delta;
            // What is pressed meanwhile counts afterwards: the partner's presses all the time, the player's own towards the end.
            PlayerManager.GetPartner(player.id)?.BufferInputs();
            if (length - t < AbstractPlayerController.INPUT_BUFFER_TIME)
                player.BufferInputs();
            yield return Wait.Step;
        }
        OnSuccess();
        Thaw();
        OnUnpaused();
        OnEnd();
        transform.SetParent(null);
        Get<Collider>()!.Enabled = false;
        if (!hitEnemy)
            foreach (var touched in switches)
                touched.FinishParry(player);
    }

    private void Reward()
    {
        foreach (var touched in switches)
            touched.OnParryPrePause(player);
        foreach (var entity in entities)
            entity.OnParry(player);
        foreach (var projectile in projectiles)
        {
            projectile.OnParry(player);
            player.stats.OnParry(projectile.ParryMeterMultiplier);
        }
    }
}

/// <summary>The mark that a striking parry leaves.</summary>
public sealed class ParryAttackSpark : Effect
{
    public bool IsBrimble
    {
        set => animator?.SetBool(nameof(IsBrimble), value);
    }
}
