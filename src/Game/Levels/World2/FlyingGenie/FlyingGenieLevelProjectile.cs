using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A blot of the scan: it wells up where it is, and then gathers speed towards a player.</summary>
public sealed class FlyingGenieLevelProjectile : AbstractProjectile
{
    public void Init(Scan properties, PlayerTarget player) => StartRoutine(move_cr(properties, player));

    private IEnumerator<Wait> move_cr(Scan properties, PlayerTarget player)
    {
        yield return WaitFor(properties.bulletWarningDuration);
        animator!.Play("Bullet");
        transform.Angle = transform.Position2D.AngleTo(player.Position);
        var speed = properties.bulletSpeedMin;
        EveryStep(seconds =>
        {
            if (speed < properties.bulletSpeedMax)
                speed += properties.bulletAcceleration * seconds;
            transform.MoveForward2D(speed * seconds);
        });
    }
}
