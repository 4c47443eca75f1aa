/*
 * Assembles the scene object of a player on foot: input, stats, body, motor, weapons, animation
 * and the pictures of both heroes. Parts that a component has to reach are created first, then
 * handed to it and also added as children, so both refer to the same object. The weapon and super
 * tables decide what can be used on foot, apart from the catalogue that holds prices and icons.
 */
namespace Game;

/// <summary>The player on foot and what belongs to it, as they are put together.</summary>
public partial class LevelPlayerController
{
    /// <summary>
    /// Returns the controller rather than the scene object, found among the components just added.
    /// A new weapon or super for use on foot needs an entry in the tables below as well as in
    /// WeaponProperties, since neither place reads the other.
    /// </summary>
    internal static LevelPlayerController Template()
    {
        // Both heroes are built into every player. The animation controller's LevelInit later
        // activates the one that fits the player's id, switches the other off and takes its
        // renderer from the active one.
        var brimble = Prop.On(SpriteLayer.Player, "Player/OnFoot/Art/brimble.svg");
        var tolvar = Prop.On(SpriteLayer.Player, "Player/OnFoot/Art/tolvar.svg");
        // The animation controller reads this object's position for each puff of run dust. As a
        // child it moves and turns with the player.
        var runDust = new SceneObject("Run dust", -20);
        // Given to the weapon manager as exRoot and added as a child below, so that it follows the
        // player.
        var exRoot = PlayerPuppet.Muzzle();
        // The box collider repeats the default measures of LevelPlayerColliderManager, 50 by 105
        // around (0, 62). Change both together, because the manager writes nothing until the pose
        // first changes.
        return new SceneObject("Player")
        {
            new LevelPlayerController { deathEffect = PlayerDeathEffect.Template() },
            new PlayerInput(),
            new PlayerStatsManager(),
            new PlayerCameraController(),
            new PlayerDamageReceiver { type = DamageReceiver.Type.Player },
            new Body { Kinematic = true },
            new BoxCollider { Size = new(50, 105), Offset = new(0, 62), IsTrigger = true },
            new LevelPlayerMotor(),
            new LevelPlayerColliderManager(),
            new LevelPlayerShadow { shadowSprites = LevelCharacterShadow.Ovals() },
            new LevelPlayerParryController { effect = PlayerEffects.Parry(new LevelPlayerParryEffect(), reach: 70) },
            new LevelPlayerWeaponManager
            {
                weaponTemplates = new()
                {
                    [Weapon.level_weapon_peashot] = WeaponPeashot.Template(),
                    [Weapon.level_weapon_spreadshot] = WeaponSpread.Template(),
                    [Weapon.level_weapon_arc] = WeaponArc.Template(),
                    [Weapon.level_weapon_homing] = WeaponHoming.Template(),
                    [Weapon.level_weapon_exploder] = WeaponExploder.Template(),
                    [Weapon.level_weapon_charge] = WeaponCharge.Template(),
                    [Weapon.level_weapon_boomerang] = WeaponBoomerang.Template(),
                    [Weapon.level_weapon_bouncer] = WeaponBouncer.Template(),
                    [Weapon.level_weapon_wide_shot] = WeaponWideShot.Template(),
                },
                superTemplates = new()
                {
                    [Super.level_super_beam] = PlayerSuperBeam.Template(),
                    [Super.level_super_ghost] = PlayerSuperGhost.Template(),
                    [Super.level_super_invincible] = PlayerSuperInvincible.Template(),
                },
                exRoot = exRoot,
                exDustEffect = PlayerEffects.Blast(),
                exChargeEffect = PlayerEffects.Charge(),
            },
            new LevelPlayerAnimationController
            {
                brimble = brimble,
                tolvar = tolvar,
                runDustRoot = runDust,
                dashEffect = PlayerEffects.Dash(),
                groundedEffect = PlayerEffects.Landing(),
                hitEffect = PlayerEffects.Hit(),
                runEffect = PlayerEffects.Step(),
                smokeDashEffect = Effects.Smoke(1.6f),
            },
            new Animator(PlayerPuppet.Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            runDust,
            exRoot,
        }.Get<LevelPlayerController>()!;
    }
}
