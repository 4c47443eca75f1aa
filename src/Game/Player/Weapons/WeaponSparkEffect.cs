/*
 * Attaches a muzzle flash to a grounded player and lets go of it once the player leaves the ground
 * or flips. SetPlayer must come first; in the air it attaches nothing, so both per-frame checks
 * stay idle. Detach clears the player, which ends the watch.
 */
namespace Game;

/// <summary>The flash at the muzzle: it clings to a running player, and stays behind when the player jumps or turns.</summary>
public sealed class WeaponSparkEffect : Effect
{
    private const int FrontOfPlayer = 100;

    private LevelPlayerController? player;
    private float playerXScale;

    public void SetPlayer(LevelPlayerController player)
    {
        if (!player.motor.Grounded)
            return;
        (this.player, playerXScale) = (player, player.transform.LocalScale.X);
        transform.SetParent(player.transform, Keep.WorldWithLocalScale);
    }

    public void BringToFrontOfPlayer() => GetInChildren<Renderer>()?.Order = FrontOfPlayer;

    protected override void EachStep()
    {
        if (player is { motor.Grounded: false })
            Detach();
    }

    protected override void EachFrameLate()
    {
        if (player is null || player.transform.LocalScale.X == playerXScale)
            return;
        // The flip has mirrored the child too: local x 40 now lies at -40. Negating it first lets
        // Detach keep the right spot.
        transform.SetLocalPosition(x: -transform.LocalPosition.X);
        Detach();
    }

    private void Detach()
    {
        transform.SetParent(null, Keep.WorldWithLocalScale);
        player = null;
    }
}
