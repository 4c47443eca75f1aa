using static Stage.Clip;
using Tuning = Game.WeaponProperties.PlaneWeaponLaser;

namespace Game;

/// <summary>Rays of sun, twice as strong as seeds; only a level can hand them over. Their EX shot is a sunrise.</summary>
public sealed class PlaneWeaponLaser : AbstractPlaneStreamWeapon
{
    private static readonly AnimatorScript Ray = PlaneShots.Script("sunbeam", 0.17, Breathe("shot", 0.12));

    protected override bool rapidFire => Tuning.Basic.rapidFire;

    protected override float rapidFireRate => Tuning.Basic.rapidFireRate;

    public static PlaneWeaponLaser Template() => new SceneObject("Laser")
    {
        new PlaneWeaponLaser
        {
            // Wide enough that nothing slips between two of its long steps.
            basicTemplate = PlaneShots.Make(new BasicProjectile(), Ray, 26),
            shrunkTemplate = PlaneShots.Make(new BasicProjectile(), Ray, 22, size: 0.6f),
            exTemplate = PlaneShots.Make(new BasicProjectile(), Ray, 22, size: 0.9f),
            basicEffectTemplate = PlaneShots.Muzzle(),
        },
    }.Get<PlaneWeaponLaser>()!;

    protected override void fireBasic()
    {
        FireStream(Tuning.Basic.speed, Tuning.Basic.damage);
        PlayHere("player_plane_weapon_laser_fire");
    }

    protected override void fireEx()
    {
        var tracker = new MeterScoreTracker(MeterScoreTracker.Type.Ex);
        StartRoutine(waves_cr<BasicProjectile>(Tuning.Ex.counts, Tuning.Ex.angles, fan =>
        {
            foreach (var shot in fan)
            {
                (shot.Speed, shot.Damage) = (Tuning.Ex.speed, Tuning.Ex.damage);
                tracker.Add(shot);
            }
        }));
    }
}
