/*
 * Fires a fan of five short-ranged pips, or an EX head that breaks up into a ring of piercing
 * seeds. fireBasic makes the four outer pips from Fan and then the middle one, passing each
 * through Throw for speed, damage and range. fireEx makes the head and calls its Init, which
 * creates the seeds and destroys the head at once. A pip that has flown its distance drops, while
 * other deaths burst.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelWeaponSpreadshot;

namespace Game;

/// <summary>The Handful: five pips that don't get far, and a dandelion that flies apart.</summary>
public sealed class WeaponSpread : AbstractLevelWeapon
{
    private const string FireLoop = "player_weapon_spread_loop", FireLoopOfSecond = "player_weapon_spread_loop_p2";

    // The pips beside the middle one
    private static readonly (float Angle, float SpeedShare, float Shorter, bool Large)[] Fan =
        [(15, 0.5f, 20, false), (-15, 0.5f, 20, false), (30, 0.75f, 40, true), (-30, 0.75f, 40, true)];

    /// <summary>
    /// Large starts out true, so the middle pip, which is never told otherwise, keeps full size.
    /// OnDistanceDie stands before OnDeath and clears it, so a pip at the end of its range drops
    /// even if both triggers are set. Both endings call OnDieAnimationComplete.
    /// </summary>
    private static readonly AnimatorScript Pip = new("Pip", "OnDeath OnDistanceDie", bools: "Parry Large=true", ints: "Variant MaxVariants")
    {
        { "Fly", Loop(0.2, Sway("shot", 10)), On("!Large", "Small") },
        { "Small", Loop(0.2, Scale("shot", 0.75), Sway("shot", 14)) },
        { "Burst", WeaponShots.Burst(), AtEnd<AbstractProjectile>(static pip => pip.OnDieAnimationComplete()) },
        { "Drop", Once(0.15, Spin("shot", 0.6), Vanish("shot")), AtEnd<AbstractProjectile>(static pip => pip.OnDieAnimationComplete()) },
        { "any", On("OnDistanceDie", "Drop", clears: "OnDeath"), On("OnDeath", "Burst") },
    };

    private static readonly AnimatorScript Dandelion =
        WeaponShots.Flying("Dandelion", 0.5, Sway("shot", 9), Breathe("fluff", 0.12, times: 2));

    protected override bool rapidFire => true;

    protected override float rapidFireRate => Tuning.Basic.rapidFireRate;

    public static WeaponSpread Template()
    {
        // Piercing means collisions don't end the seed, so it can go through several enemies.
        var seed = WeaponShots.Make(
            new BasicProjectile { DamageRate = 0.25f }, "Spread/Art/dandelion.svg", Dandelion, 30, pierces: true);
        var fluff = Effects.Make(new Effect(), "Player/Weapons/Spread/Art/fluff.svg", "fluff", "fluff-1 fluff-2 fluff-3", 0.35);
        seed.SceneObject.Add(new EffectSpawner { effectTemplate = PlayerEffects.Behind(fluff), offset = new(-50, 0), delay = 0.15f });
        // Has neither drawing nor collider, as it only carries the seed template until Init has
        // run.
        var head = new PlayerLevelSpreadEx { childTemplate = seed };
        return WeaponShots.Pod(new WeaponSpread
        {
            basicTemplate = WeaponShots.Make(new PlayerLevelSpreadBasicProjectile(), "Spread/Art/pip.svg", Pip, 11),
            basicFiringHitboxTemplate = WeaponShots.Hitbox(),
            exTemplate = new SceneObject("Dandelion", tag: nameof(Tags.PlayerProjectile)) { head }.Get<PlayerLevelSpreadEx>(),
        });
    }

    public override void BeginBasic()
    {
        base.BeginBasic();
        BasicSoundLoop(FireLoop, FireLoopOfSecond);
    }

    public override void EndBasic()
    {
        base.EndBasic();
        StopLoopSound(FireLoop, FireLoopOfSecond);
    }

    protected override AbstractProjectile? fireBasic()
    {
        // These four use fireBasicNoEffect and only the middle pip goes through base.fireBasic, so
        // one volley doesn't set off five effects. The angle is added to the aim the pip already
        // has.
        foreach (var (angle, speedShare, shorter, large) in Fan)
        {
            var pip = Throw(fireBasicNoEffect(), speedShare, shorter);
            pip?.transform.AddEulerAngles(z: angle);
            pip?.animator!.SetBool("Large", large);
        }
        return Throw(base.fireBasic(), 1, 0);
    }

    protected override AbstractProjectile? fireEx()
    {
        AudioManager.Play("player_weapon_exploder_fire");
        var head = base.fireEx() as PlayerLevelSpreadEx;
        head?.Init(Tuning.Ex.speed, Tuning.Ex.damage, Tuning.Ex.childCount, Tuning.Ex.radius);
        return head;
    }

    private static BasicProjectile? Throw(AbstractProjectile? shot, float speedShare, float shorter)
    {
        if (shot is not BasicProjectile pip)
            return null;
        (pip.Speed, pip.Damage) = (Tuning.Basic.speed * speedShare, Tuning.Basic.damage);
        // The outermost pips, for example, fly at 0.75 of the speed and end 40 units before the
        // middle one.
        pip.DestroyDistance = Tuning.Basic.distance - shorter;
        return pip;
    }
}

public sealed class PlayerLevelSpreadBasicProjectile : BasicProjectile
{
    public override void Die()
    {
        base.Die();
        this.TurnAnyWay();
        transform.SetScale(Rand.PosOrNeg(), Rand.PosOrNeg());
    }

    protected override void OnDieDistance()
    {
        // A pip that is already dying keeps the ending it has. Otherwise Die comes first and the
        // trigger then picks the drop.
        if (dead)
            return;
        Die();
        animator!.SetTrigger("OnDistanceDie");
    }
}

/// <summary>The head of the dandelion, which lasts only until its seeds are out.</summary>
public sealed class PlayerLevelSpreadEx : AbstractProjectile
{
    public BasicProjectile childTemplate = null!;

    public void Init(float speed, float damage, int childCount, float radius)
    {
        var tracker = new MeterScoreTracker(MeterScoreTracker.Type.Ex);
        for (var i = 0; i < childCount; i++)
        {
            // The ring starts at 0 degrees whatever the aim. The division is between whole
            // numbers, so a count that divides 360 gives an even ring: 8 seeds stand 45 degrees
            // apart.
            var child = childTemplate.Create(transform.Position2D, 360 / childCount * i, Vector2.One, speed);
            (child.Damage, child.PlayerId, child.DamageSource) = (damage, PlayerId, DamageSource);
            // Moves each seed out along its own heading, so they start on a circle and not all in
            // one point.
            child.transform.MoveForward2D(radius);
            tracker.Add(child);
        }
        SceneObject.Destroy();
    }
}
