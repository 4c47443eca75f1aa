using static Game.EaseUtils;

namespace Game;

/// <summary>A matchbox out of the penny machine, with the reels' sign on it. It slides left; the matches hurt, the lid can be ridden.</summary>
public abstract class AbstractFrogsLevelSlotBullet : AbstractPausableComponent
{
    private const float EndX = -1280;

    private float speed;

    protected virtual float Y => Level.Current!.Ground + 50;

    protected virtual float Y_Time => 0.45f;

    protected virtual EaseType Y_Ease => EaseType.easeOutBounce;

    public AbstractFrogsLevelSlotBullet Create(Transform root, float speed)
    {
        var tray = this.CopyAt(root.Position2D);
        tray.speed = speed;
        return tray;
    }

    protected override void WhenStarted() => TweenPositionY(transform.Position.Y, Y, Y_Time, Y_Ease);

    protected override void EachStep()
    {
        transform.AddPosition(-speed * BrimbleTime.FixedDelta);
        if (transform.Position.X < EndX)
            SceneObject.Destroy();
    }
}

/// <summary>Bare, but they come thick and fast.</summary>
public sealed class FrogsLevelSnakeBullet : AbstractFrogsLevelSlotBullet;

/// <summary>Keeps a lantern bouncing.</summary>
public sealed class FrogsLevelTigerBullet : AbstractFrogsLevelSlotBullet
{
    private const float BULLET_TIME = 0.5f, BULLET_HEIGHT = 500;

    public Transform bullet = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(bullet_cr(bullet.LocalPosition.Y));
    }

    private IEnumerator<Wait> bullet_cr(float rest)
    {
        while (true)
        {
            PlayHere("level_frogs_ball_platform_ball_launch");
            for (var t = 0f; t < 2 * BULLET_TIME; t += LocalDeltaTime)
            {
                bullet.SetLocalPosition(y: rest + BULLET_HEIGHT * MathF.Sin(MathF.PI / 2 * t / BULLET_TIME));
                yield return Wait.Frame;
            }
        }
    }
}

/// <summary>Floats overhead with a marsh light above or below, which flares up as it nears a player.</summary>
public sealed class FrogsLevelBisonBullet : AbstractFrogsLevelSlotBullet
{
    private const float KindleTime = 0.1f, FlameDrop = 115;

    public Animator flame = null!;

    protected override float Y => -60;

    protected override float Y_Time => 2;

    protected override EaseType Y_Ease => EaseType.easeOutElastic;

    public void Create(Transform root, float speed, bool up, float bigX)
    {
        var tray = (FrogsLevelBisonBullet)Create(root, speed);
        tray.StartRoutine(tray.bison_cr(up, bigX));
    }

    private IEnumerator<Wait> bison_cr(bool up, float bigX)
    {
        if (!up)
        {
            flame.Transform.Angle = 180;
            flame.Transform.AddLocalPosition(y: -FlameDrop);
            flame.SetBool("Down", true);
        }
        DoAfter(KindleTime, () => flame.SetTrigger("Small"));
        yield return WaitUntil(() => PlayerManager.Living.Any(player => transform.Position.X - player.center.X <= bigX));
        PlayHere("level_frogs_flame_platform_fire_burst");
        PlayLoopHere("level_frogs_flame_platform_fire_loop");
        flame.SetTrigger("Big");
    }
}

/// <summary>Carries a tall pink flame: its heart hurts, and a parry gets one over it.</summary>
public sealed class FrogsLevelOniBullet : AbstractFrogsLevelSlotBullet
{
    public Transform parryBox = null!, hurtBox = null!;

    public void Create(Transform root, float speed, LevelProperties.Frogs.Demon demon)
    {
        var tray = (FrogsLevelOniBullet)Create(root, speed);
        tray.parryBox.SetScale(y: demon.demonParryHeight);
        tray.hurtBox.SetScale(y: demon.demonFlameHeight);
    }
}

/// <summary>It can be parried again and again, so it pays little.</summary>
public sealed class FrogsLevelParryableFlame : ParrySwitch
{
    protected override bool PaysALittle => true;
}
