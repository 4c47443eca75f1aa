/*
 * Drives falling toast, fused eye bombs and their blast, spiralling skulls and falling tears. Each
 * moving thing is set going by one call, Drop or Init, which hands the tuning to a movement that
 * runs until the thing is gone. Drop is called on the template and makes the copy itself, while
 * Init works on a projectile already standing in its place, because the movement starts from
 * wherever the transform is. A bomb creates its explosion at its last position, and the explosion
 * then times itself.
 */
namespace Game;

/// <summary>A slice of toast, well alight, that falls on one of the lifts.</summary>
public sealed class DevilLevelFireball : AbstractProjectile
{
    private const float SPAWN_Y = 500, DrawnSize = 200, Crust = 30;

    public Effect poofEffect = null!, crumbs = null!;

    public void Drop(DevilLevelPlatform platform, LevelProperties.Devil.Fireballs properties)
    {
        var toast = this.CopyAt(new(platform.transform.Position.X, SPAWN_Y));
        // Only the width follows the tuned size: 100 against a drawn 200 gives a scale of 0.5.
        toast.transform.SetScale(x: properties.size / DrawnSize);
        // The routine is started on the copy, so the template stays put and can be dropped again.
        toast.StartRoutine(toast.fall_cr(platform, new(new(0, -properties.fallSpeed), properties.fallAcceleration)));
    }

    protected override void WhenDead()
    {
        poofEffect.Create(transform.Position);
        crumbs.Create(transform.Position);
    }

    private IEnumerator<Wait> fall_cr(DevilLevelPlatform platform, Arc fall)
    {
        PlayHere("devil_fireball_fall");
        // The lift's height is read anew at each check, so a moving lift is met where it then is.
        // With the lift at -200, the toast stops once its middle is at -170 or lower.
        yield return EveryStep(
            step => transform.Position2D += fall.Step(step), until: () => transform.Position.Y - Crust <= platform.transform.Position.Y);
        PlayHere("devil_fireball_land");
        Die();
    }
}

/// <summary>One of the mask's eyes, with a fuse. It wanders about harmlessly, and at the last shows how far it is going to reach.</summary>
public sealed class DevilLevelBomb : AbstractProjectile
{
    private const float Slide = 300, SlideTime = 0.5f, Warning = 1, ShadowFadeTime = 1;

    public DevilLevelBombExplosion explosionTemplate = null!;

    /// <summary>On the mask, until it floats free of it.</summary>
    public Renderer shadowSprite = null!;

    public void Init(LevelProperties.Devil.BombEye properties, bool onLeft)
    {
        HurtsOnTouch = false;
        StartRoutine(move_cr(properties, onLeft));
    }

    private IEnumerator<Wait> move_cr(LevelProperties.Devil.BombEye p, bool onLeft)
    {
        PlayHere("p3_bomb_appear");
        yield return TweenPositionX(
            transform.Position.X, transform.Position.X + (onLeft ? Slide : -Slide), SlideTime, EaseUtils.EaseType.linear);
        FadeTo(0, ShadowFadeTime, shadowSprite);
        // Counted, like the fuse below, from the end of the slide: with an explodeDelay of 3 the
        // warning plays after 2 seconds and the bomb goes off just past 3.
        DoAfter(p.explodeDelay - Warning, () => animator!.Play("Warning"));

        // Taken only after the slide. Both sines are 0 at time 0, so the wobble sets out from here
        // without a jump.
        var (endPos, t) = (transform.Position2D, 0f);
        var wobble = new Vector2(p.xSinHeight * Rand.PosOrNeg(), p.ySinHeight * Rand.PosOrNeg());
        yield return EveryStep(
            step =>
            {
                t += step;
                transform.Position2D = endPos + wobble * new Vector2(MathF.Sin(t * p.xSinSpeed), MathF.Sin(t * p.ySinSpeed));
            },
            until: () => t > p.explodeDelay);
        explosionTemplate.Create(transform.Position);
        Die();
    }
}

public sealed class DevilLevelBombExplosion : Effect
{
    public float loopTime;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(timer_cr());
    }

    private IEnumerator<Wait> timer_cr()
    {
        PlayHere("bat_bomb_explo");
        yield return WaitForEndOf("Intro");
        // The blast is held for loopTime after its intro, and only then is the animator let on.
        yield return WaitFor(loopTime);
        animator!.SetTrigger("Continue");
    }
}

/// <summary>Out of the mask's star: a little way at a player, then round and round and ever wider.</summary>
public sealed class DevilLevelSkull : AbstractProjectile
{
    /// <summary>
    /// Much wider at the sides than above and below, so a skull whose circle swings out sideways
    /// can still come round again.
    /// </summary>
    private static readonly Vector2 Margin = new(1000, 100);

    public void Init(LevelProperties.Devil.SkullEye properties) => StartRoutine(main_cr(properties));

    private IEnumerator<Wait> main_cr(LevelProperties.Devil.SkullEye p)
    {
        yield return WaitForEndOf("Start");
        var rotation = transform.Position2D.AngleTo(PlayerManager.GetNext()?.transform.Position2D ?? PlayerManager.Center);
        // Speed times duration gives the distance: 400 for 0.5 seconds is 200 units along the
        // heading.
        yield return MoveTo(
            transform.Position2D + MathUtils.AngleToDirection(rotation) * p.initialMoveSpeed * p.initialMoveDuration, p.initialMoveSpeed);

        var (origin, rotationSpeed, t) = (transform.Position2D, p.swirlRotationSpeed * Rand.PosOrNeg(), 0f);
        yield return EveryStep(
            step =>
            {
                t += step;
                // The radius grows from 0 with the same t that turns the angle, so the spiral
                // begins at origin and on the heading of the first move.
                transform.Position2D = origin + MathUtils.AngleToDirection(rotation + rotationSpeed * t) * p.swirlMoveOutwardSpeed * t;
            },
            until: () => !BrimbleLevelCamera.Current!.ContainsPoint(transform.Position2D, Margin));
        SceneObject.Destroy();
    }
}

public sealed class DevilLevelTear : AbstractProjectile
{
    public const int Shapes = 6;

    protected override bool DestroyedAfterLeavingScreen => true;

    public void Init(float speed)
    {
        // The upper bound is left out of the draw, so the 1 added gives Drop_1 to Drop_6.
        animator!.Play($"Drop_{Chance.Int(0, Shapes) + 1}");
        PlayHere("devil_tear_drop");
        FlyOn(new(0, -speed));
    }
}
