using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A comma with ears. It follows a player for a while, and then loses interest.</summary>
public sealed class FlyingGenieLevelMiniCat : HomingProjectile
{
    protected override bool DestroyedAfterLeavingScreen => true;

    public FlyingGenieLevelMiniCat Create(Vector2 position, AbstractPlayerController? player, Sphinx properties)
    {
        var speed = properties.homingSpeed;
        var cat = (FlyingGenieLevelMiniCat)Create(position, 0, speed, speed, properties.homingRotation, DestroyLifetime, 0, player);
        cat.CollisionDeath.Player = properties.dieOnCollisionPlayer;
        cat.StartRoutine(cat.timer_cr(properties));
        return cat;
    }

    protected override void EachFrame()
    {
        base.EachFrame();

        // Ears up, whichever way it goes.
        transform.SetScale(y: velocity.X < 0 ? -1 : 1);
    }

    private IEnumerator<Wait> timer_cr(Sphinx properties)
    {
        yield return WaitFor(properties.miniHomingDurationRange);
        HomingEnabled = false;
        FlyOn(velocity);
    }
}
