/*
 * Fires a weak or a strong shot depending on how long the charge was held, and an EX burst that
 * stands still. StartCharging puts a bubble at the muzzle, EachStep carries it along and counts
 * the time, and fireBasic reads the result and clears it. The state is the pair chargeEffect and
 * timeCharged, which DropCharge resets together; it is also called on the player's death and at
 * the level's end. The strong shot keeps its state in the animator's FullCharge flag, which picks
 * both its look and its burst.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelWeaponCharge;

namespace Game;

/// <summary>The Held Breath: a puff for each press, a gale for a long one. The EX shot is a sneeze right in front of the player.</summary>
public sealed class WeaponCharge : AbstractLevelWeapon
{
    private const float GaleRadius = 32;

    /// <summary>
    /// FullCharge moves the flying shot to "Gale". At death the entry that asks for both conditions
    /// stands before the plain one, so a gale gets the larger burst.
    /// </summary>
    private static readonly AnimatorScript Breath = new("Breath", "OnDeath", bools: "Parry FullCharge", ints: "Variant MaxVariants")
    {
        { "Fly", Loop(0.17, WeaponShots.Flicker("shot", 0.17)), On("FullCharge", "Gale") },
        { "Gale", Loop(0.17, [Hide("shot"), Show("gale"), .. WeaponShots.Flicker("gale", 0.17)]) },
        { "Burst", WeaponShots.Burst(), AtEnd<AbstractProjectile>(static puff => puff.OnDieAnimationComplete()) },
        { "Gale_Burst", WeaponShots.Burst(Scale("burst", 2.4)), AtEnd<AbstractProjectile>(static gale => gale.OnDieAnimationComplete()) },
        { "any", On("OnDeath, FullCharge", "Gale_Burst"), On("OnDeath", "Burst") },
    };

    /// <summary>
    /// The bubble grows for just as long as a full charge takes. Meanwhile the draught shrinks from
    /// 1.2 to 0.6 of its size three times over: halfway through, 0.5 * 3 % 1 = 0.5, which gives 1.2
    /// - 0.3 = 0.9. EachStep sets IsFull to move on to "Full".
    /// </summary>
    private static readonly AnimatorScript Swelling = new("Held breath", "IsFull")
    {
        {
            "Swell",
            Once(Tuning.Basic.timeStateThree,
                Cut(0, Scale("bubble", 0.25)), Pose(Tuning.Basic.timeStateThree, Scale("bubble", 0.85)), Spin("whirl", 2),
                Play("draught", static (ref draught, beat) => draught.Scale *= 1.2f - beat.Share * 3 % 1 * 0.6f)),
            On("IsFull", "Full")
        },
        { "Full", Loop(0.25, Hide("draught"), Show("strain"), Spin("strain", 0.25), Spin("whirl"), Breathe("bubble", 0.12)) },
    };

    /// <summary>
    /// The shot lives as long as this clip: after 0.4 seconds its end calls OnDieAnimationComplete,
    /// with no separate burst state.
    /// </summary>
    private static readonly AnimatorScript Sneeze = new("Sneeze", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        {
            "Blow",
            Once(0.4,
                Cut(0, Swap("blast", "blast-1")), Cut(0.06, Swap("blast", "blast-2")), Cut(0.24, Swap("blast", "blast-3")),
                Cut(0.32, Swap("blast", "blast-4")), Land("blast", 0.15)),
            AtEnd<AbstractProjectile>(static sneeze => sneeze.OnDieAnimationComplete())
        },
    };

    public SceneObject chargeEffectTemplate = null!;
    public Effect fullChargeFx = null!;

    private SceneObject? chargeEffect;
    private float timeCharged;
    /// <summary>
    /// Lets the ready sound play on the first fully charged step and not on those that follow.
    /// Firing a gale sets it again.
    /// </summary>
    private bool AllowChargeSound = true;

    /// <summary>
    /// The time must exceed the threshold, and without a bubble there is no charge at all.
    /// </summary>
    private bool fullyCharged => chargeEffect is not null && timeCharged > Tuning.Basic.timeStateThree;

    /// <summary>
    /// Depends on the charge at the moment of reading, so it must be read before DropCharge.
    /// </summary>
    private (string First, string Second) Sounds => fullyCharged
        ? ("player_weapon_charge_full_fireball", "player_weapon_charge_full_fireball_p2")
        : ("player_weapon_charge_fire_small", "player_weapon_charge_fire_small_p2");

    protected override bool rapidFire => false;

    protected override float rapidFireRate => Tuning.Basic.fireRate;

    protected override bool isChargeWeapon => true;

    public static WeaponCharge Template()
    {
        // It pierces, so hitting one enemy doesn't end it before the clip is over.
        var sneeze = WeaponShots.Make(new WeaponChargeExBurst(), "Charge/Art/sneeze.svg", Sneeze, Tuning.Ex.radius / 2, pierces: true);
        return WeaponShots.Pod(new WeaponCharge
        {
            basicTemplate = WeaponShots.Make(new WeaponChargeProjectile(), "Charge/Art/breath.svg", Breath, 14),
            basicFiringHitboxTemplate = WeaponShots.Hitbox(),
            exTemplate = PlayerEffects.Behind(sneeze),
            fullChargeFx = PlayerEffects.Blast(),
            chargeEffectTemplate = new("Held breath")
            {
                new Puppet("Player/Weapons/Charge/Art/bubble.svg") { SortingLayer = nameof(SpriteLayer.Player), Order = 5 },
                new Animator(Swelling),
                new AnimationHelper(),
            },
        });
    }

    public override void Initialize(LevelPlayerWeaponManager weaponManager, Weapon id)
    {
        base.Initialize(weaponManager, id);
        player.stats.OnPlayerDeathEvent += _ => DropCharge();
    }

    public override void BeginBasic()
    {
        BeginBasicCheckAttenuation(Sounds.First, Sounds.Second);
        base.BeginBasic();
    }

    public override void EndBasic()
    {
        EndBasicCheckAttenuation(Sounds.First, Sounds.Second);
        base.EndBasic();
    }

    public override void OnLevelEnd()
    {
        DropCharge();
        base.OnLevelEnd();
    }

    protected override void StartCharging()
    {
        BasicSoundOneShot("player_weapon_charge_start", "player_weapon_charge_start_p2");
        // Clears any earlier bubble and sets the time back to zero before the new one is made.
        DropCharge();
        chargeEffect = chargeEffectTemplate.Copy();
        chargeEffect.DressFor(player.id);
        chargeEffect.Transform.SetParent(player.transform);
        chargeEffect.Transform.Position = new(weaponManager.GetBulletPosition(), 0);
    }

    protected override void EachStep()
    {
        if (chargeEffect is null)
            return;
        // The muzzle shifts as the player turns and aims, so being a child of the player isn't
        // enough and the place is set anew each step.
        chargeEffect.Transform.Position = new(weaponManager.GetBulletPosition(), 0);
        timeCharged += BrimbleTime.FixedDelta;
        if (!fullyCharged)
            return;
        if (AllowChargeSound)
            AudioManager.Play("player_weapon_charge_ready");
        AllowChargeSound = false;
        chargeEffect.Get<Animator>()!.SetTrigger("IsFull");
    }

    protected override AbstractProjectile? fireBasic()
    {
        // The charge is still intact here. A full one takes the path without the usual muzzle
        // effect, because it gets fullChargeFx further down.
        if ((fullyCharged ? fireBasicNoEffect() : base.fireBasic()) is not WeaponChargeProjectile shot)
            return null;
        (shot.Speed, shot.Damage) = (Tuning.Basic.speed, Tuning.Basic.baseDamage);
        // A gale replaces the values just set and widens the collider from 14 to 32. Setting
        // fullyCharged on the shot also switches its animation.
        if (fullyCharged)
        {
            (shot.Speed, shot.Damage, shot.fullyCharged) = (Tuning.Basic.speedStateTwo, Tuning.Basic.damageStateThree, true);
            shot.Get<CircleCollider>()!.Radius = GaleRadius;

            // From a crouch it skims the floor.
            if (player.motor.Ducking)
                shot.CollisionDeath.Ground = shot.CollisionDeath.Walls = shot.CollisionDeath.Other = false;
            fullChargeFx.Create(shot.transform.Position).SceneObject.DressFor(player.id);
            AllowChargeSound = true;
        }
        // The sound is chosen by the charge, so DropCharge has to come after it.
        BasicSoundOneShot(Sounds.First, Sounds.Second);
        DropCharge();
        return shot;
    }

    protected override AbstractProjectile? fireEx()
    {
        if (base.fireEx() is not { } sneeze)
            return null;
        AudioManager.Play("player_weapon_charge_ex");
        // It is moved 125 along its aim before it is stood upright, since the move needs the
        // direction that it was fired in.
        sneeze.transform.MoveForward2D(WeaponChargeExBurst.Offset);
        sneeze.StandUpright();
        // Mirrored at random so that repeated bursts look different.
        sneeze.transform.SetScale(x: Rand.PosOrNeg());
        sneeze.Damage = Tuning.Ex.damage;
        sneeze.CountAsEx();
        return sneeze;
    }

    private void DropCharge()
    {
        chargeEffect?.Destroy();
        (chargeEffect, timeCharged) = (null, 0);
    }
}

public sealed class WeaponChargeProjectile : BasicProjectile
{
    // A gale bursts well within what it has hit.
    private const float Lunge = 75;

    /// <summary>
    /// Kept in the animator rather than in a field, so the script's transitions and Die read the
    /// same value.
    /// </summary>
    public bool fullyCharged
    {
        get => animator!.GetBool("FullCharge");
        set => animator!.SetBool("FullCharge", value);
    }

    public override void Die()
    {
        if (fullyCharged)
        {
            // The step forward comes before the turn, which would otherwise change its direction.
            transform.MoveForward2D(Lunge);
            PlayHere("player_weapon_charge_full_impact");
        }
        this.TurnAnyWay();
        base.Die();
    }
}

public sealed class WeaponChargeExBurst : AbstractProjectile
{
    public const float Offset = 125;

    // It never moves, so the contacts that it is born into are the only ones it will have.
    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase)
    {
        if (phase != CollisionPhase.Exit)
            damageDealer?.DealDamage(hit);
    }
}
