/*
 * Cycles a boxed jack through four sides and throws hats at players. In each round pop_up_cr takes
 * a side from the pattern, places the jack there, gives it away with the eye, then sets off the
 * head animation and waits. The current side also decides which lid HideSprite and SlideSprite
 * handle and which hat ShootProjectile makes. Die merely sets justDied, which blocks the throw
 * until the next round clears it. A hat is held still, aims once and is let go.
 */
namespace Game;

/// <summary>
/// A box with a party hat on each of its four sides. Its jack comes out under one, and flings it. Hits only spoil his throw.
/// </summary>
public sealed class FunhousePlatformingLevelJackinBox : PlatformingLevelShootingEnemy
{
    private const float Glance = 0.3f;
    private const float SlideWay = 100, SlideTime = 1;
    private const string EyeSpin = "funhouse_jackbox_eye_spin_loop";

    public FunhousePlatformingLevelJackinBoxProjectile projectile = null!;

    /// <summary>Drawn coming out to the left.</summary>
    public SceneObject jack = null!;
    public Transform jackRoot = null!;

    /// <summary>The hats, in the order of <see cref="Side"/>. Each stands where the jack comes out.</summary>
    public Transform[] lids = [];
    public float offset = 50;

    /// <summary>Until its first throw it also fires as its row says. No course sets this yet.</summary>
    public bool shootTime;

    private Side side = Side.Up;
    private Vector2[] roots = [];

    public enum Side
    {
        /// <summary>
        /// Starts at one: ninety times the value is the outward angle (Up 90, Left 180, Down 270,
        /// Right 360), and lids and roots are indexed by the value less one.
        /// </summary>
        Up = 1,
        Left,
        Down,
        Right,
    }

    private static FunhouseEnemies.BoxRow Row => FunhouseEnemies.JackinBox;

    private bool justDied
    {
        get;
        set => animator!.SetBool("Dazed", field = value);
    }

    private float DieTime => justDied ? Row.jackinDeathAppearDelay : Row.jackinAppearDelay;
    private float Outwards => 90 * (int)side;
    private Transform Lid => lids[(int)side - 1];
    private Vector2 Root => roots[(int)side - 1];

    public override void Shoot()
    {
        if (shootTime)
            base.Shoot();
    }

    public void ShootProjectile()
    {
        if (justDied)
            return;
        projectile.Create(jackRoot.Position2D, Row.ProjectileSpeed, Row.jackinShootDelay, side);
        PlayHere("funhouse_jackbox_shoot");
    }

    public void HideSprite() => Lid.SceneObject.Get<Renderer>()!.Enabled = false;

    /// <summary>
    /// Lid and Root are read at the call, so a slide keeps to its own hat even if side changes
    /// before it ends.
    /// </summary>
    public void SlideSprite() => StartRoutine(slide_in(Lid, Root - MathUtils.AngleToDirection(Outwards) * SlideWay, Root));

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Taken before any lid slides, for slide_in moves the lids and needs their resting places
        // to return to.
        roots = Array.ConvertAll(lids, static lid => lid.Position2D);
        jack.Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
        PlayLoopHere(EyeSpin);
        StartRoutine(pop_up_cr());
    }

    /// <summary>
    /// Does not call base.Die, so the box stays in play, dazed until pop_up_cr clears the flag.
    /// </summary>
    protected override void Die() => justDied = true;

    private IEnumerator<Wait> pop_up_cr()
    {
        var sides = PatternCursor.AtRandom(Row.jackinDirectionString);
        yield return WaitUntilInView(offset);
        OnStart();
        while (true)
        {
            yield return WaitUntilInView(offset);
            justDied = false;
            // An unknown letter repeats the last side.
            side = sides.Next().Letter switch { 'U' => Side.Up, 'L' => Side.Left, 'D' => Side.Down, 'R' => Side.Right, _ => side };
            (jack.Transform.Position2D, jack.Transform.Angle) = (Root, Outwards + 180);
            jack.Get<Renderer>()!.Order = side == Side.Left ? 5 : -5;

            // The eye gives him away.
            animator!.SetInt("Direction", (int)side);
            animator.SetTrigger("OnDirection");
            // The enum name is part of the state name, as in Eye_Left, so renaming a side breaks
            // this wait.
            yield return WaitForState("Eye_" + side, FunhouseBoxPuppet.EyeLayer);
            yield return WaitFor(Glance);

            animator.SetTrigger("OnHead");
            StopLoop(EyeSpin);
            yield return WaitForEndOf("Jack_Head", FunhouseBoxPuppet.JackLayer);
            // A jack dazed by now leaves shootTime as it was; otherwise the ordinary fire stops.
            shootTime &= justDied;
            // The delay is chosen here, so a hit during the wait does not change its length.
            yield return WaitFor(DieTime);
        }
    }

    private IEnumerator<Wait> slide_in(Transform lid, Vector2 start, Vector2 end)
    {
        lid.Position2D = start;
        lid.SceneObject.Get<Renderer>()!.Enabled = true;
        yield return TweenValue(0, 1, SlideTime, EaseUtils.EaseType.easeInOutBounce, t => lid.Position2D = Vector2.Lerp(start, end, t));
        PlayIfNear("funhouse_jackbox_shoot_launch");
    }
}

/// <summary>A party hat that tumbles on the spot, points at a player, and flies.</summary>
public sealed class FunhousePlatformingLevelJackinBoxProjectile : BasicProjectile
{
    private const float TurnTime = 0.1f;

    public void Create(Vector2 position, float speed, float delay, FunhousePlatformingLevelJackinBox.Side side)
    {
        var hat = (FunhousePlatformingLevelJackinBoxProjectile)Create(position, 0, speed);
        // Held still until animation_cr has waited, turned it and set move again.
        hat.move = false;
        hat.animator!.Play(FunhouseBoxPuppet.HatStarts[(int)side - 1]);
        hat.StartRoutine(hat.animation_cr(PlayerTarget.Next(), delay));
    }

    private IEnumerator<Wait> animation_cr(PlayerTarget player, float delay)
    {
        yield return WaitForState("Projectile");
        yield return WaitFor(delay);
        animator!.SetTrigger("Move");
        yield return WaitForEndOf("Projectile_Move_Start");
        // The angle is measured once, here: the player picked at the throw is not followed
        // afterwards.
        yield return TweenValue(0, transform.Position2D.AngleTo(player.Center), TurnTime, EaseUtils.EaseType.linear, Point);
        move = true;

        void Point(float angle) => transform.Angle = angle;
    }
}
