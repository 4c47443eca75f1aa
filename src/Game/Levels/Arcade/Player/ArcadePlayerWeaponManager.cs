namespace Game;

/// <summary>The machine's own gun, whatever is in the trunk. It points up, and knows no super art.</summary>
public sealed class ArcadePlayerWeaponManager : LevelPlayerWeaponManager
{
    protected override Weapon primaryWeapon => Weapon.arcade_weapon_peashot;

    protected override float AimAngle => 90;

    protected override Vector2 ProjectilePosition => GetCurrentPose() == Pose.Jump ? new(0, 105) : new(4, 115);

    protected override bool WantsSuper => player.input.actions.GetButtonDown(BrimbleButton.Super);

    protected override bool SpendFullMeter() => true;
}
