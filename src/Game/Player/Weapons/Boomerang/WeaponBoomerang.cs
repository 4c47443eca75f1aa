/*
 * Fires the two returning shots and gives each its path. Template builds both, and each shot is
 * made by the base class, then handed its speed and its forward and sideways distances through
 * Throw, after which the projectile steers itself. Basic shots step through a fixed list of
 * distances from a random start, so successive throws differ, while the EX shot has one path and a
 * cap on its total damage.
 */
using System.Globalization;
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelWeaponBoomerang;

namespace Game;

/// <summary>The Maple Key: it spins out and comes back behind the player. The whirligig goes to and fro until it is caught.</summary>
public sealed class WeaponBoomerang : AbstractLevelWeapon
{
    private const string Sound = "player_weapon_boomerang", SoundOfSecond = "player_weapon_boomerang_p2";

    // Forward and sideways
    private static readonly (float, float)[] distances =
        [.. Numbers(Tuning.Basic.xDistanceString).Zip(Numbers(Tuning.Basic.yDistanceString))];

    private static readonly AnimatorScript Key = Banking("Maple key", 0.29, "shot");
    private static readonly AnimatorScript Whirligig = Banking("Whirligig", 0.5, "shot trail");

    private int distanceIndex;

    protected override bool rapidFire => true;

    protected override float rapidFireRate => Tuning.Basic.fireRate;

    public static WeaponBoomerang Template()
    {
        const string Drawing = "Boomerang/Art/whirligig.svg";
        // The same two objects go into the field, through which the projectile moves them, and
        // into its scene object.
        SceneObject[] trails = [WeaponShots.Trail(Drawing), WeaponShots.Trail(Drawing, 0.6f)];
        var whirligig = new WeaponBoomerangProjectile { trails = trails, hitFXTemplate = Effects.Hit() };
        WeaponShots.Make(whirligig, Drawing, Whirligig, 50, pierces: true).SceneObject.Add(trails);
        var key = WeaponShots.Make(new WeaponBoomerangProjectile(), "Boomerang/Art/maple-key.svg", Key, 20);
        key.CollisionDeath.Other = false;
        return WeaponShots.Pod(
            new WeaponBoomerang { basicTemplate = key, basicFiringHitboxTemplate = WeaponShots.Hitbox(), exTemplate = whirligig });
    }

    public override void Initialize(LevelPlayerWeaponManager weaponManager, Weapon id)
    {
        base.Initialize(weaponManager, id);
        distanceIndex = Chance.Int(0, distances.Length);
    }

    public override void BeginBasic()
    {
        BeginBasicCheckAttenuation(Sound, SoundOfSecond);
        base.BeginBasic();
    }

    public override void EndBasic()
    {
        base.EndBasic();
        EndBasicCheckAttenuation(Sound, SoundOfSecond);
    }

    protected override AbstractProjectile? fireBasic()
    {
        BasicSoundOneShot(Sound, SoundOfSecond);
        if (base.fireBasic() is not WeaponBoomerangProjectile key)
            return null;
        // The index moves on before it is used and wraps at the end, so with four pairs index 3 is
        // followed by 0. The remainder also keeps the random start within the list.
        distanceIndex = (distanceIndex + 1) % distances.Length;
        var (forward, lateral) = distances[distanceIndex];
        key.Throw(player, Tuning.Basic.speed, forward, lateral);
        key.Damage = Tuning.Basic.damage;
        return key;
    }

    protected override AbstractProjectile? fireEx()
    {
        if (base.fireEx() is not WeaponBoomerangProjectile whirligig)
            return null;
        whirligig.Throw(player, Tuning.Ex.speed, Tuning.Ex.xDistance, Tuning.Ex.yDistance);
        (whirligig.Damage, whirligig.DamageRate) = (Tuning.Ex.damage, Tuning.Ex.damageRate + Tuning.Ex.hitFreezeTime);
        // The cap is scaled by the same multiplier for all players' damage, and is read when a hit
        // lands.
        whirligig.maxDamage = Tuning.Ex.maxDamage * PlayerManager.DamageMultiplier;
        whirligig.CountAsEx();
        return whirligig;
    }

    /// <summary>It flips over as it goes into its bend, and whistles on with the wind at its tips.</summary>
    private static AnimatorScript Banking(string name, double seconds, string parts) =>
        new(name, "OnDeath Trans", "Parry", "Variant MaxVariants")
        {
            { "Fly", Loop(seconds, Spin(parts)).Briskly(), On("Trans", "Bank") },
            { "Bank", Once(0.17, Spin(parts), Pose(0.08, Scale("shot", 1, 0.35)), Pose(0.17)).Briskly(), On("end", "Return") },
            { "Return", Loop(seconds, Spin(parts), Show("wind")).Briskly() },
            { "Burst", WeaponShots.Burst(), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
            { "any", On("OnDeath", "Burst") },
        };

    /// <summary>
    /// The invariant culture keeps the point as decimal mark whatever the machine's language.
    /// </summary>
    private static IEnumerable<float> Numbers(string list) =>
        list.Split(',').Select(static number => float.Parse(number, CultureInfo.InvariantCulture));
}
