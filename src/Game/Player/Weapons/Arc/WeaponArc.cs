/*
 * Fires lobbed shots that stick to the ground they hit. WeaponArc builds the templates, picks each
 * launch and keeps a list of the basic bombs that have landed; a bomb reports its own landing
 * through Plant, which kills the oldest once there are too many. A basic bomb gains damage and
 * size as its lifetime passes. An EX bulb is given no weapon, stays out of that list, and starts a
 * timer on landing that ends in Die.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelWeaponArc;

namespace Game;

/// <summary>The Seed Bomb: lobbed high, it lies where it lands and grows. The EX shot is a bulb that blooms late.</summary>
public sealed class WeaponArc : AbstractLevelWeapon
{
    private static readonly AnimatorScript Bomb = Planted("Seed bomb", "sprout", Sway("sprout", 14));
    private static readonly AnimatorScript Bulb = Planted("Bulb", "bud", Shiver("shot"), Breathe("bud", 0.25, times: 3));

    // Oldest first
    private readonly List<WeaponArcProjectile> projectilesOnGround = [];

    protected override bool rapidFire => Tuning.Basic.rapidFire;

    protected override float rapidFireRate => Tuning.Basic.fireRate;

    public static WeaponArc Template()
    {
        var bloom = WeaponShots.Blast(new WeaponArcProjectileExplosion(), "Arc/Art/bloom.svg", 150);
        return WeaponShots.Pod(new WeaponArc
        {
            basicTemplate = WeaponShots.Make(new WeaponArcProjectile(), "Arc/Art/seed-bomb.svg", Bomb, 13),
            exTemplate = WeaponShots.Make(new WeaponArcProjectile { exExplosion = bloom }, "Arc/Art/bulb.svg", Bulb, 24),
        });
    }

    /// <summary>One more lies on the ground; if that is one too many, the oldest goes.</summary>
    public void Plant(WeaponArcProjectile mine)
    {
        // Bombs that have ended by other means are dropped first, so they don't count against the
        // limit. One killed below stays in the list until the next landing clears it here.
        projectilesOnGround.RemoveAll(static old => !old.IsAlive || old.dead);
        projectilesOnGround.Add(mine);
        // New bombs go at the end, so index 0 is the oldest. With a limit of 3, the fourth to land
        // kills the first.
        if (projectilesOnGround.Count > Tuning.Basic.maxNumMines)
            projectilesOnGround[0].Die();
    }

    protected override AbstractProjectile? fireBasic()
    {
        PlayHere("player_weapon_arc");
        if (base.fireBasic() is not WeaponArcProjectile bomb)
            return null;
        // Level and upward diagonal aims are raised by their extra angle, mirrored for the left:
        // an extra 20 on a level shot gives 20 to the right and 180 - 20 = 160 to the left. Other
        // aims, such as straight up, are launched unchanged with the level shot's speed and
        // gravity.
        var (angle, speed, gravity) = bomb.Aim switch
        {
            0 => (Tuning.Basic.straightShotAngle, Tuning.Basic.launchSpeed, Tuning.Basic.gravity),
            180 => (180 - Tuning.Basic.straightShotAngle, Tuning.Basic.launchSpeed, Tuning.Basic.gravity),
            45 => (45 + Tuning.Basic.diagShotAngle, Tuning.Basic.diagLaunchSpeed, Tuning.Basic.diagGravity),
            135 => (135 - Tuning.Basic.diagShotAngle, Tuning.Basic.diagLaunchSpeed, Tuning.Basic.diagGravity),
            var aim => (aim, Tuning.Basic.launchSpeed, Tuning.Basic.gravity),
        };
        bomb.Launch(angle, speed, gravity);
        (bomb.weapon, bomb.Damage) = (this, Tuning.Basic.baseDamage);
        return bomb;
    }

    protected override AbstractProjectile? fireEx()
    {
        AudioManager.Play(Sfx.Player_Weapon_Peashot_Ex);
        if (base.fireEx() is not WeaponArcProjectile bulb)
            return null;
        bulb.Launch(bulb.Aim, Tuning.Basic.launchSpeed, Tuning.Basic.gravity);
        bulb.Damage = Tuning.Ex.damage;
        return bulb;
    }

    private static AnimatorScript Planted(string name, string shoot, params Act[] waiting)
    {
        // The flight script is extended with a landing that runs once into an endless wait. No
        // transition leads to "Land": HitGround plays it by name.
        var script = WeaponShots.Flying(name, 0.6, Spin("shot"), Scale(shoot, 0.6));
        script.Add("Land", Once(0.3, Land("shot", 0.4), Pop(shoot, 4)), On("end", "Wait"));
        script.Add("Wait", Loop(0.8, waiting));
        return script;
    }
}

public sealed class WeaponArcProjectile : AbstractLobbedProjectile
{
    // The last step of a fall ends in the floor.
    private const float DeepestFall = 60, Perch = 12;

    private bool isOnGround;

    /// <summary>
    /// Set by fireBasic alone, so it is null on a bulb.
    /// </summary>
    public WeaponArc? weapon { get; set; }

    protected override string ExplosionSound => "player_weapon_arc_ex_explosion";

    protected override void EachStep()
    {
        base.EachStep();
        if (dead)
            return;
        if (!isOnGround)
            UpdateInAir();
        // A bulb neither grows nor is removed for leaving the view; its end comes from the timer
        // started in HitGround.
        if (isEx)
            return;
        UpdateDamageState();
        if (!this.IsInView(150, 1000))
            SceneObject.Destroy();
    }

    protected override void HitGround(SceneObject hit)
    {
        // Only the first contact counts, or a bomb would be planted twice and a bulb would start a
        // second timer.
        if (isOnGround)
            return;
        isOnGround = true;
        // A bomb that has sunk less than 60 below the collider's top is lifted to 12 above it:
        // with the floor at 0, one at -20 goes to 12, but one at -80 stays where it is.
        if (hit.Get<Collider>()?.Bounds.MaxY is { } floor && floor - transform.Position2D.Y < DeepestFall)
            transform.SetPosition(y: floor + Perch);
        // As a child of what it hit, it is carried along when that moves.
        transform.SetParent(hit.Transform);
        animator!.Play("Land");
        if (isEx)
            StartRoutine(timedExplode_cr());
        else
            weapon?.Plant(this);
    }

    private void UpdateDamageState()
    {
        (Damage, var size) =
            lifetime < Tuning.Basic.timeStateTwo ? (Tuning.Basic.baseDamage, 1)
            : lifetime < Tuning.Basic.timeStateThree ? (Tuning.Basic.damageStateTwo, 1.5f)
            : (Tuning.Basic.damageStateThree, 2.5f);

        // It is no larger for lying on something large.
        var under = transform.Parent?.WorldScale ?? Vector3.One;
        // Dividing by the parent's scale keeps the size in the world: size 1.5 on a parent scaled
        // by 2 gives a local 0.75.
        transform.SetScale(size / under.X, size / under.Y);
    }

    private IEnumerator<Wait> timedExplode_cr()
    {
        yield return BrimbleTime.WaitForSeconds(this, Tuning.Ex.explodeDelay);
        Die();
    }
}
