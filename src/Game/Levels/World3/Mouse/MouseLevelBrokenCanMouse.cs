/*
 * Drives the cart that replaces the tin. StartPattern takes over the tin's place and starts two
 * routines side by side: main_cr for the lift and the weapons, move_cr for the wheels. HandOver
 * ends main_cr through GiveUp and lets move_cr park the cart at X 0; only then does death_cr call
 * the cat in, whose BeEaten removes cart and platform. A second class keeps players from standing
 * inside the cart.
 */
using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>The bottom of the tin, a lift and a blowlamp with two nozzles: he sweeps the shelf and the floor by turns.</summary>
public sealed class MouseLevelBrokenCanMouse : MouseLevelVehicle
{
    private const int CART_LAYER = 0, SCISSOR_LAYER = 1, CANNON_LAYER = 2, FLAME_LAYER = 4;

    public MouseLevelFlame leftFlame = null!, rightFlame = null!;
    public Transform leftBulletRoot = null!, rightBulletRoot = null!, platform = null!;
    public BasicProjectile bulletTemplate = null!;
    public MouseLevelSawBladeManager sawBlades = null!;
    public MouseLevelCat cat = null!;
    public MouseLevelCatPeeking catPeeking = null!;

    /// <summary>Of the next leg: -1 is left.</summary>
    private float direction = -1;

    /// <summary>
    /// overrideMove asks move_cr for a last leg to X 0, and parked reports that it has been driven.
    /// peeking stays true until StopPeeking has been called, so that call is made once.
    /// </summary>
    private bool flameOn, peeking = true, overrideMove, parked;
    private Routine? main;

    public enum State { Init, Down, Up, Dying }

    public State state { get; private set; }

    private MouseLevelFlame[] Flames => [leftFlame, rightFlame];

    protected override bool ComesLater => true;

    /// <summary>It takes the tin's place.</summary>
    public void StartPattern(Transform can)
    {
        (transform.Position, transform.LocalScale) = (can.Position, can.LocalScale);
        IsThere = true;
        Array.ForEach(Flames, static flame => flame.Hide());
        platform.Position = transform.Position;
        platform.SceneObject.Active = true;
        animator!.SetTrigger("Continue");
        // The phase of the cat can begin while the tin is still finishing an attack. HandOver has
        // then already set Dying, and the cart must come in without its weapons.
        if (state != State.Dying)
        {
            state = State.Down;
            main = StartRoutine(main_cr(properties.CurrentState.brokenCanFlame));
        }
        // Needed for a dying cart too: only move_cr sets parked, and without it death_cr would
        // wait forever and the cat would not come.
        StartRoutine(move_cr(properties.CurrentState.brokenCanMove));
        direction = -Side;
    }

    /// <summary>He gives up, and ends just where the cat wants him.</summary>
    public void HandOver()
    {
        PlayHere("level_mouse_scream_voice");
        // Ends main_cr before the lift is sent down, or its next round could raise the lift again
        // while death_cr waits for Idle_Down.
        GiveUp();
        animator!.SetTrigger("Down");
        StartRoutine(death_cr());
    }

    public void BeEaten()
    {
        Burst(new(-60, 40));
        Burst(new(60, 60));
        platform.SceneObject.Destroy();
        SceneObject.Destroy();
    }

    protected override void EachFrame()
    {
        // The platform is moved by hand to stay under the players' feet, which is also why BeEaten
        // destroys it with a call of its own.
        platform.Position = transform.Position;
        if (!peeking || properties is null || properties.HealthShare >= MouseLevelCatPeeking.Peek2Threshold)
            return;
        peeking = false;
        catPeeking.StopPeeking();
    }

    protected override void OnBossDeath()
    {
        HurtsOnTouch = false;
        // After HandOver the triggers, the blades and the flames have been dealt with, so they are
        // not set off a second time.
        if (state != State.Dying)
        {
            GiveUp();
            animator!.SetBool("CrazyScissor", true);
        }
        Succumb();
    }

    private void GiveUp()
    {
        state = State.Dying;
        main?.StopNested();
        animator!.SetTrigger("Die");
        sawBlades.Leave();
        // A Flame trigger that the animator has not used yet would light the lamp after his
        // surrender. The flame layer is then forced: to End when the flames were burning, else
        // straight to Idle.
        animator.ResetTrigger("Flame");
        animator.Play(flameOn ? "End" : "Idle", FLAME_LAYER);
        if (!flameOn)
            AudioManager.Play("level_mouse_scream_death_voice");
        Array.ForEach(Flames, static flame => flame.GoOut());
    }

    private IEnumerator<Wait> main_cr(BrokenCanFlame lamp)
    {
        var pattern = PatternCursor.AtFirst(lamp.attackString);
        while (true)
        {
            // StartPattern leaves the state at Down, so the first round goes up, the second down,
            // and so on.
            state = state == State.Down ? State.Up : State.Down;
            animator!.SetTrigger(state == State.Up ? "Up" : "Down");
            yield return WaitForEndOf(state == State.Up ? "Going_Up" : "Going_Down", SCISSOR_LAYER);
            animator.SetTrigger("Continue");
            yield return WaitFor(lamp.delayBeforeShot);

            // A BF step puts a pair of shots before the flames; with other steps the round goes
            // straight on to them.
            if (pattern.Next().Text == "BF")
            {
                animator.SetTrigger("Shoot");
                // The two angles swap with Side, so the shots part in opposite directions
                // whichever way the cart faces.
                bulletTemplate.Create(leftBulletRoot.Position2D, Side > 0 ? 180 : 0, lamp.shotSpeed).SetParryable(true);
                bulletTemplate.Create(rightBulletRoot.Position2D, Side > 0 ? 0 : 180, lamp.shotSpeed).SetParryable(true);
                yield return WaitForEndOf("Fire", CANNON_LAYER);
                yield return WaitFor(lamp.delayAfterShot);
            }

            Array.ForEach(Flames, static flame => flame.Grow());
            animator.SetTrigger("Flame");
            yield return WaitFor(lamp.chargeTime);

            animator.SetTrigger("FlameContinue");
            PlayHere("level_mouse_flamethrower");
            Array.ForEach(Flames, static flame => flame.SetColliderEnabled(true));
            flameOn = true;
            yield return WaitFor(lamp.loopTime);

            Array.ForEach(Flames, static flame => flame.GoOut());
            flameOn = false;
            animator.SetTrigger("FlameContinue");
            yield return WaitForEndOf("End", FLAME_LAYER);
        }
    }

    private IEnumerator<Wait> move_cr(BrokenCanMove move)
    {
        var start = transform.Position.X;
        animator!.Play("Move", CART_LAYER);
        while (!parked)
        {
            // Read before the leg, so a request made on the way lets this leg end first. Legs are
            // measured from the starting point and not from the last stop: from 0, draws of 300
            // and 200 lead to -300 and then 200, or mirrored.
            var isLast = overrideMove;
            yield return Drive(isLast ? 0 : start + direction * move.maxXPositionRange.RandomFloat(), move.speed);
            yield return WaitFor(move.stopTime);
            (direction, parked) = (-direction, isLast);
        }
        animator.Play("Idle", CART_LAYER);
    }

    private IEnumerator<Wait> death_cr()
    {
        overrideMove = true;
        yield return WaitUntil(() => parked);
        yield return WaitForState("Idle_Down", SCISSOR_LAYER);
        cat.StartIntro();
    }
}

/// <summary>The cart's bumpers shove aside whoever is in their way.</summary>
public sealed class MouseLevelCartPlatformPusher : AbstractCollidableObject
{
    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        var cart = Get<Collider>()!.Bounds;
        // Whoever has his feet at or above the top edge is riding, not blocking, and is left
        // alone.
        if (hit.Get<AbstractPlayerController>() is not { } player || player.bottom >= cart.MaxY)
            return;
        // Moves the player by the overlap and no more. With a cart from 100 to 300, a player
        // centred at 110 whose right edge is at 130 goes 30 to the left.
        player.transform.AddPosition(
            player.center.X < cart.Center.X ? -MathF.Max(0, player.right - cart.MinX) : MathF.Max(0, cart.MaxX - player.left));
    }
}
