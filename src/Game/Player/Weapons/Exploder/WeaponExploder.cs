/*
 * Fires shots that do no damage by touch and leave it all to the explosion they make when they
 * die. Launch sets path, damage and radius and turns the shot's own damage off; WhenDead then
 * creates the burst, scaled to the radius, and removes the shot. A basic shot raises its damage,
 * radius and size in three stages as it flies, whereas an EX shot keeps its launch values and adds
 * one piece of shrapnel going backwards.
 */
using static Stage.Clip;
using Tuning = Game.WeaponProperties.LevelWeaponExploder;

namespace Game;

/// <summary>The Puffball: it swells on its way and hurts only by bursting. The giant one also spits a spore back.</summary>
public sealed class WeaponExploder : AbstractLevelWeapon
{
    // Smaller than the first burst, or it would burst before that reaches anything.
    private const float PuffballRadius = 10;
    private const float SporeDamage = 4, DrawnBurstRadius = 200;

    private static readonly AnimatorScript Wobble = WeaponShots.Flying("Puffball", 0.5, Sway("shot", 16), Breathe("shot", 0.1, times: 2));
    private static readonly AnimatorScript Spore = WeaponShots.Flying("Spore", 0.4, Spin("shot"));

    protected override bool rapidFire => true;

    protected override float rapidFireRate => Tuning.Basic.fireRate;

    public static WeaponExploder Template()
    {
        // The template is made for a radius of 15 and its drawing is scaled by 15 / 200 = 0.075 to
        // match. WhenDead scales the whole burst from there.
        const float Radius = WeaponExploderProjectile.BASE_RADIUS;
        var burst = WeaponShots.Blast(
            new WeaponArcProjectileExplosion { randomRotation = true }, "Exploder/Art/spores.svg", Radius, Radius / DrawnBurstRadius);
        // Both kinds share one burst template; only the giant has shrapnel, and WhenDead relies on
        // its being null here.
        var small = new WeaponExploderProjectile { explosionTemplate = burst };
        var giant = new WeaponExploderProjectile
        {
            explosionTemplate = burst,
            shrapnelTemplate = WeaponShots.Make(new BasicProjectile { Damage = SporeDamage }, "Exploder/Art/spore.svg", Spore, 14),
        };
        return WeaponShots.Pod(new WeaponExploder
        {
            basicTemplate = WeaponShots.Make(small, "Exploder/Art/puffball.svg", Wobble, PuffballRadius),
            exTemplate = WeaponShots.Make(giant, "Exploder/Art/giant-puffball.svg", Wobble, 30),
        });
    }

    protected override AbstractProjectile? fireBasic()
    {
        BasicSoundOneShot("player_weapon_exploder", "player_weapon_exploder_p2");
        var puffball = base.fireBasic() as WeaponExploderProjectile;
        // Nothing is launched when the base class returns no shot, and that null is passed on.
        puffball?.Launch(Tuning.Basic.speed, Tuning.Basic.baseDamage, Tuning.Basic.baseExplosionRadius);
        return puffball;
    }

    protected override AbstractProjectile? fireEx()
    {
        var puffball = base.fireEx() as WeaponExploderProjectile;
        puffball?.Launch(Tuning.Ex.speed, Tuning.Ex.damage, Tuning.Ex.explodeRadius);
        return puffball;
    }
}

public sealed class WeaponExploderProjectile : BasicSineProjectile
{
    /// <summary>Of the burst at its template's size.</summary>
    public const float BASE_RADIUS = 15;

    public WeaponArcProjectileExplosion explosionTemplate = null!;
    public BasicProjectile? shrapnelTemplate;

    /// <summary>
    /// In world units, set by Launch and, for basic shots, replaced in each step. WhenDead turns it
    /// into a scale.
    /// </summary>
    private float explodeRadius;

    private bool isEx => DamageSource == DamageDealer.DamageSource.Ex;

    public void Launch(float speed, float damage, float radius)
    {
        Init(this.Aim, speed, Tuning.Basic.sinSpeed, Tuning.Basic.sinSize);
        direction = transform.Position2D + MathUtils.AngleToDirection(this.Aim) * speed;
        (Damage, explodeRadius) = (damage, radius);
        // The shot still collides and dies on contact, but the damage it carries is dealt by the
        // burst alone.
        DamagesType.SetAll(false);
    }

    protected override void WhenDead()
    {
        // The scale is the wanted radius over the template's: a radius of 45 gives 45 / 15 = 3. An
        // EX burst gets a meter tracker of its own kind, a basic one gets none.
        var burst = explosionTemplate.Create(this, isEx ? new(MeterScoreTracker.Type.Ex) : null, explodeRadius / BASE_RADIUS);

        // Its hits are the shot's, and so fill the meter as those would.
        burst.DamageDealer.OnDealDamage += OnDealDamage;
        // Sent opposite to the aim: a shot fired at 0 sends it off at 180. It takes over the
        // player's id, so it belongs to the same player.
        shrapnelTemplate?.Create(transform.Position2D, this.Aim + 180, Tuning.Ex.shrapnelSpeed).PlayerId = PlayerId;
        AudioManager.Play(isEx ? "player_weapon_exploder_ex_burst" : "player_weapon_exploder_burst");
        // The burst is an object of its own, so the shot can go at once without a death animation.
        SceneObject.Destroy();
    }

    protected override void EachStep()
    {
        base.EachStep();
        // An EX shot keeps the damage and radius from Launch; the stages below would overwrite
        // them with basic values.
        if (isEx)
            return;
        (Damage, explodeRadius, var size) =
            lifetime < Tuning.Basic.timeStateTwo ? (Tuning.Basic.baseDamage, Tuning.Basic.baseExplosionRadius, 1)
            : lifetime < Tuning.Basic.timeStateThree ? (Tuning.Basic.damageStateTwo, Tuning.Basic.explosionRadiusStateTwo, 1.5f)
            : (Tuning.Basic.damageStateThree, Tuning.Basic.explosionRadiusStateThree, 2.5f);
        // Only the size of the vertical scale changes and its sign is kept, so a shot flipped to
        // -1 becomes -1.5 in the second stage and stays flipped.
        transform.SetScale(size, MathF.CopySign(size, transform.LocalScale.Y));
    }
}
