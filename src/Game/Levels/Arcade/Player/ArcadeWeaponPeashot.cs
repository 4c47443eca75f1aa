using static Stage.Clip;
using Tuning = Game.WeaponProperties.ArcadeWeaponPeashot.Basic;

namespace Game;

/// <summary>One pea for a press, and no second while the first is in the air.</summary>
public sealed class ArcadeWeaponPeashot : AbstractLevelWeapon
{
    private ArcadeWeaponBullet? flying;

    protected override bool rapidFire => Tuning.rapidFire;

    protected override float rapidFireRate => Tuning.rapidFireRate;

    internal static ArcadeWeaponPeashot Template()
    {
        var pea = new ArcadeWeaponBullet { Speed = Tuning.speed, Damage = Tuning.damage };
        var flight = Shots.Bursting("Pea", Loop(0.2, Breathe("shot", 0.1)));
        Cast.Figure(pea, ArcadePlayerController.Figure.Art + "/pea.svg", flight, 7, SpriteLayer.Projectiles);
        pea.SceneObject.Tag = nameof(Tags.PlayerProjectile);
        pea.DamagesType.PlayerProjectileDefault();
        pea.CollisionDeath.PlayerProjectileDefault();
        return new SceneObject("Popper") { new ArcadeWeaponPeashot { basicTemplate = pea } }.Get<ArcadeWeaponPeashot>()!;
    }

    protected override AbstractProjectile? fireBasic()
    {
        if (flying.IsAlive && !flying.dead)
            return null;
        PlayHere("arcade_pea");
        return flying = (ArcadeWeaponBullet?)base.fireBasic();
    }

    protected override AbstractProjectile? fireEx() => null;
}

/// <summary>Hits in a row earn a bonus, and the first miss pays it out. Both players work on the same one.</summary>
public sealed class ArcadeWeaponBullet : BasicProjectile
{
    internal static float POINTS_BONUS_ACCURACY { get; set; }

    internal static bool IN_COMBO { get; set; }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        // The end of the touch that it died of is no second hit.
        if (dead || hit.Tag is nameof(Tags.Player) or nameof(Tags.Parry))
            return;
        if (hit.Get<RetroArcadeEnemy>() is not null)
            (IN_COMBO, POINTS_BONUS_ACCURACY) = (true, POINTS_BONUS_ACCURACY + RetroArcadeLevel.ACCURACY_BONUS);
        else if (IN_COMBO)
        {
            Log.Info(FormattableString.Invariant($"{POINTS_BONUS_ACCURACY} ACCURACY BONUS"));
            RetroArcadeLevel.TOTAL_POINTS += POINTS_BONUS_ACCURACY;
            (IN_COMBO, POINTS_BONUS_ACCURACY) = (false, 0);
        }
    }
}
