using static Game.EaseUtils;

namespace Game;

/// <summary>
/// A fish supper that barks: it jumps on the pier and slides along it in its wrapping. The fourth of a wave has its nose in a tin, and
/// can be hit only from behind, until any of its kind has been shot.
/// </summary>
public sealed class PirateLevelDogFish : AbstractProjectile
{
    private const float EndX = -1000, Heaven = 360;
    private const int TinLayer = 1;

    public Collider normalHitBox = null!, secretHitBox = null!;
    public Effect splashEffect = null!, deathEffect = null!;
    public Transform splashRoot = null!;

    private LevelProperties.Pirate properties = null!;
    private LevelProperties.Pirate.DogFish dogfish = null!;
    private float hp;
    private bool isSecret;

    public enum State { Init, Jump, Slide, Death }

    /// <summary>Word gets round: it lasts from fight to fight.</summary>
    public static bool dogKilled { get; set; }

    public State state { get; private set; }

    public void Init(LevelProperties.Pirate properties, bool isSecret)
    {
        (this.properties, this.isSecret, dogfish) = (properties, isSecret, properties.CurrentState.dogFish);
        (state, hp) = (State.Jump, dogfish.hp);
        normalHitBox.Enabled = secretHitBox.Enabled = false;
        RegisterCollisionChild(normalHitBox.SceneObject);
        normalHitBox.Get<DamageReceiver>()!.OnDamageTaken += info => Hurt(info.damage, fromBehind: false);
        secretHitBox.Get<DamageReceiver>()!.OnDamageTaken += info => Hurt(info.damage, fromBehind: true);
        animator!.SetLayerWeight(TinLayer, isSecret && !dogKilled ? 1 : 0);
        PlayHere("level_pirate_dogfish_jump");
        splashEffect.Create(splashRoot.Position);
    }

    /// <summary>It jumps from behind the pier, and is within reach only as it comes down.</summary>
    public void OnEnableCollider()
    {
        if (dead)
            return;
        (normalHitBox.Enabled, secretHitBox.Enabled) = (true, isSecret);
        var front = normalHitBox.Get<DamageReceiver>()!;
        front.SwitchedOn = !isSecret;
    }

    public void OnJumpAnimationComplete()
    {
        if (!dead)
            StartRoutine(slide_cr());
    }

    protected override void WhenDead()
    {
        state = State.Death;
        normalHitBox.Enabled = secretHitBox.Enabled = false;
        IsSolid = CanParry;
        deathEffect.Create(transform.Position);
        PlayHere("level_pirate_dogfish_death_flap");
        EveryStep(seconds =>
        {
            transform.AddPosition(y: properties.CurrentState.dogFish.deathSpeed * seconds);
            if (transform.Position.Y >= Heaven)
                Remove();
        });
    }

    private void Hurt(float damage, bool fromBehind)
    {
        if (dead || (hp -= damage) >= 0)
            return;
        AudioManager.Stop("level_pirate_dogfish_jump");
        PlayHere("level_pirate_dogfish_death_poof");
        dogKilled = true;
        SetParryable(fromBehind);
        Die();
    }

    private IEnumerator<Wait> slide_cr()
    {
        state = State.Slide;
        PlayHere("level_pirate_dogfish_slide");
        for (var slideTime = 0f; transform.Position.X >= EndX; slideTime += BrimbleTime.Delta)
        {
            var speed = EaseOutQuart(dogfish.startSpeed, dogfish.endSpeed, MathF.Min(1, slideTime / dogfish.speedFalloffTime));
            transform.AddPosition(x: -speed * BrimbleTime.Delta);
            if (isSecret && dogKilled)
            {
                isSecret = false;
                animator!.SetLayerWeight(TinLayer, 0);
                OnEnableCollider();
            }
            if (properties.IsDead)
                Die();
            yield return Wait.Frame;
        }
        Remove();
    }
}

/// <summary>Looks whether the coast is clear, before the dog fish come.</summary>
public sealed class PirateLevelDogFishScope : AbstractSceneComponent
{
    public void In() => animator!.Play("In");
}
