/*
 * Fires the homing bees and keeps the swarm that an EX shot leaves circling the player. fireBasic
 * launches one bee with a little scatter and has it pick a target at once. fireEx first sends off
 * the swarm still held in swirlingProjectiles and then fills that list anew; the same SendOff runs
 * when the player is replaced. EachStep keeps the ratio from which the fire rate is read.
 */
using Tuning = Game.WeaponProperties.LevelWeaponHoming;

namespace Game;

/// <summary>The Bee Line: bees that find their own way. The EX shot is a swarm that circles the player until the next one comes.</summary>
public sealed class WeaponHoming : AbstractLevelWeapon
{
    private const string FireLoop = "player_weapon_homing_loop", FireLoopOfSecond = "player_weapon_homing_loop_p2";
    private const float RuntSize = 0.8f;

    private static readonly AnimatorScript Buzz = WeaponShots.Flying("Bee", 1 / 12.0, WeaponShots.Flicker("wings", 1 / 12.0));

    private readonly List<WeaponHomingProjectile> swirlingProjectiles = [];
    /// <summary>
    /// Climbs from 0 to 1 over lockedShotAccelerationTime while the player stays locked, and drops
    /// straight back to 0 on release. The fire rate is read at 1 minus this, so halfway through the
    /// climb it is read at 0.5.
    /// </summary>
    private float fireRateLockRatio;

    protected override bool rapidFire => true;

    protected override float rapidFireRate => Tuning.Basic.fireRate.GetFloatAt(1 - fireRateLockRatio);

    public static WeaponHoming Template() => WeaponShots.Pod(new WeaponHoming
    {
        basicTemplate = Bee("Homing/Art/bee.svg", 12),
        basicFiringHitboxTemplate = WeaponShots.Hitbox(),
        exTemplate = Bee("Homing/Art/bumblebee.svg", 22),
    });

    /// <summary>Whoever goes on as this player has no swarm.</summary>
    public override void Initialize(LevelPlayerWeaponManager weaponManager, Weapon id)
    {
        base.Initialize(weaponManager, id);
        player.OnReplacedEvent += SendOff;
    }

    public override void BeginBasic()
    {
        base.BeginBasic();
        PlayHere("player_weapon_homing_fire_start");
        BasicSoundLoop(FireLoop, FireLoopOfSecond);
    }

    public override void EndBasic()
    {
        base.EndBasic();
        StopLoopSound(FireLoop, FireLoopOfSecond);
    }

    protected override void EachStep() => fireRateLockRatio =
        player.motor.Locked ? MathF.Min(1, fireRateLockRatio + BrimbleTime.FixedDelta / Tuning.Basic.lockedShotAccelerationTime) : 0;

    protected override AbstractProjectile? fireBasic()
    {
        if (base.fireBasic() is not WeaponHomingProjectile bee)
            return null;
        bee.Damage = Tuning.Basic.damage;
        // Aim comes from the transform's rotation, which Launch overwrites, so it is taken
        // beforehand. Launch also resets the scale and sets the heading and speed that FindTarget
        // uses, so scaling and search must follow it.
        bee.Launch(
            bee.Aim + Chance.Float(-1, 1) * Tuning.Basic.angleVariation,
            Tuning.Basic.speed + Chance.Float(-1, 1) * Tuning.Basic.speedVariation,
            Tuning.Basic.trailFrameDelay);
        var size = Chance.Int(0, 4) == 0 ? RuntSize : 1;
        bee.transform.SetScale(size * Rand.PosOrNeg(), size);
        bee.FindTarget();
        return bee;
    }

    protected override AbstractProjectile? fireEx()
    {
        SendOff();
        var tracker = new MeterScoreTracker(MeterScoreTracker.Type.Ex);
        // The first call that yields no bee ends the loop. One tracker is shared by the whole
        // swarm.
        for (var i = 0; i < Tuning.Ex.bulletCount && base.fireEx() is WeaponHomingProjectile bee; i++)
        {
            bee.Damage = Tuning.Ex.damage;
            bee.CollisionDeath.SetBounds(false);
            bee.StartSwirling(i, Tuning.Ex.bulletCount, Tuning.Ex.spread, player);
            swirlingProjectiles.Add(bee);
            tracker.Add(bee);
        }
        return swirlingProjectiles.FirstOrDefault();
    }

    /// <summary>The swarm looks for an enemy.</summary>
    private void SendOff()
    {
        // A bee may be gone before its swarm is sent off, so only living ones are told.
        foreach (var bee in swirlingProjectiles)
            if (bee.IsAlive)
                bee.StopSwirling();
        swirlingProjectiles.Clear();
    }

    private static WeaponHomingProjectile Bee(string drawing, float radius)
    {
        var bee = WeaponShots.Make(new WeaponHomingProjectile { trail = WeaponShots.Trail(drawing) }, drawing, Buzz, radius);
        bee.SceneObject.Add(bee.trail);
        return bee;
    }
}
