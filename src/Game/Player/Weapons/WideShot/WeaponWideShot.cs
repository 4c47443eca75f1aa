/*
 * Fires three prongs per basic shot, in a fan whose width follows how long the player has been
 * locked. EachFrame moves closed between 0 and 1, maxAngle turns that into degrees, and fireBasic
 * spreads the prongs by it. Template builds the weapon with its projectiles and hitboxes, and
 * enabling it starts from a wide fan.
 */
using static Stage.Clip;
using Tuning = Game.WeaponProperties.LevelWeaponWideShot;

namespace Game;

/// <summary>The Garden Rake: three prongs that close up while the player stands to aim, and the whole rake thrown after them.</summary>
public sealed class WeaponWideShot : AbstractLevelWeapon
{
    private const int Prongs = 3;
    private const float ShorterByProng = 20;
    private const float RakeSpeed = 1250, RakeDamage = 26;

    private static readonly AnimatorScript Prong = WeaponShots.Flying("Prong", 0.17, Sway("shot", 5));

    private static readonly AnimatorScript Rake =
        WeaponShots.Flying("Rake", 0.33, Sway("shot", 4), Spin("leaf-1 leaf-2 leaf-3"), Swing("leaf-1 leaf-2 leaf-3", 8));

    private float timeLocked;

    /// <summary>From 0, wide open, to 1.</summary>
    private float closed;

    private float maxAngle => Tuning.Basic.angleRange.GetFloatAt(closed);

    protected override bool rapidFire => true;

    protected override float rapidFireRate => Tuning.Basic.rapidFireRate;

    public static WeaponWideShot Template() => WeaponShots.Pod(new WeaponWideShot
    {
        basicTemplate = WeaponShots.Make(new BasicProjectile(), "WideShot/Art/prong.svg", Prong, 11),
        basicFiringHitboxTemplate = WeaponShots.Hitbox(),
        exTemplate = WeaponShots.Make(
            new BasicProjectile { Speed = RakeSpeed, Damage = RakeDamage }, "WideShot/Art/rake.svg", Rake, 54, pierces: true),
        exFiringHitboxTemplate = WeaponShots.Hitbox(),
    });

    protected override AbstractProjectile? fireBasic()
    {
        BasicSoundOneShot("player_weapon_wide_shot", "player_weapon_wide_shot_p2");
        BasicProjectile? prong = null;
        for (var i = 0; i < Prongs; i++)
        {
            // A null from the base shot ends the volley, and null is then returned even if earlier
            // prongs are on their way.
            if ((prong = base.fireBasic() as BasicProjectile) is null)
                break;
            (prong.Speed, prong.Damage) = (Tuning.Basic.speed, Tuning.Basic.damage);
            // The prongs end 20, 40 and 60 short of the tuned distance.
            prong.DestroyDistance = Tuning.Basic.distance - ShorterByProng * (i + 1);
            // With maxAngle 30 the turns are -15, 0 and 15 degrees.
            prong.transform.AddEulerAngles(z: maxAngle * (i - 1) / 2);
        }
        return prong;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        timeLocked = closed = 0;
    }

    /// <summary>
    /// Both right-hand values use the old timeLocked, so closed trails it by a frame. The tuned
    /// "speeds" are divisors: 0.25 s locked with an opening value of 0.5 gives 0.5. An overshoot
    /// past either end lasts until the next frame, which sets both values to that end.
    /// </summary>
    protected override void EachFrame()
    {
        base.EachFrame();
        (closed, timeLocked) = player.motor.Locked
            ? closed < 1 ? (timeLocked / Tuning.Basic.openingAngleSpeed, timeLocked + BrimbleTime.Delta) : (1, 1)
            : closed > 0 ? (timeLocked / Tuning.Basic.closingAngleSpeed, timeLocked - BrimbleTime.Delta) : (0, 0);
    }
}
