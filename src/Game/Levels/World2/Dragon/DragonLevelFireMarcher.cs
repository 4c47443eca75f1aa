/*
 * Moves a marcher along the tongue and, if it can jump, throws it at a player. Create copies a
 * template under the given root and starts move_cr, which sets the local position each frame. A
 * caller asks CanJump and then calls StartJump, after which jump_cr raises the slowing flag,
 * move_cr brakes and ends, and jump_cr takes over the position. Whichever routine finishes the
 * journey destroys the object.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>One of the procession on his tongue. Lanterns only march; a squib may stop, crouch and go off at a player.</summary>
public sealed class DragonLevelFireMarcher : BasicDamageDealingObject
{
    // The lie of the tongue.
    private const float sinOffset = 70, sinPeriod = 450, sinHeight = 5;
    private const float linearOffset = -23, linearOffsetDistance = 300;

    private const float squeezeDistance = 45, SlowingTime = 0.25f, Gone = -400;
    private const int Aims = 100;

    public bool canJump;

    private LevelProperties.Dragon.FireMarchers properties = null!;
    private bool wantsToJump, slowing;

    /// <summary>The throw that passes nearest to a point so far to the side and up. Speed and angle grow together.</summary>
    public static Vector2 Aim(Vector2 way, LevelProperties.Dragon.FireMarchers tuning)
    {
        // Tries 100 throws, with angle and speed both taken at the same fraction from 0 to 0.99.
        // Each is judged by its height when it has covered the sideways distance. For a way of
        // (300, 100), a velocity of (600, 800) and gravity 1000, the time is 0.5, the height 400 -
        // 125 = 275 and the error 175. The angles must give a positive X velocity, since time is
        // divided by it.
        var (best, leastError) = (Vector2.Zero, float.PositiveInfinity);
        for (var i = 0f; i < Aims; i++)
        {
            var velocity = MathUtils.AngleToDirection(tuning.jumpAngle.GetFloatAt(i / Aims)) * tuning.jumpSpeed.GetFloatAt(i / Aims);
            var time = MathF.Abs(way.X) / velocity.X;
            var error = MathF.Abs(way.Y - (velocity.Y * time - tuning.gravity / 2 * time * time));
            if (error < leastError)
                (best, leastError) = (velocity, error);
        }
        // The search used the distance without its sign, so a target to the left gets its
        // direction back here.
        return best with { X = way.X < 0 ? -best.X : best.X };
    }

    public DragonLevelFireMarcher Create(Transform root, LevelProperties.Dragon.FireMarchers tuning)
    {
        var marcher = this.CopyAt(root.Position2D);
        marcher.transform.SetParent(root);
        marcher.properties = tuning;
        // Jumpers begin their idle at a random point, so they don't step in unison.
        if (canJump)
            marcher.animator!.Play("Idle", 0, Chance.Value);
        marcher.StartRoutine(marcher.move_cr());
        return marcher;
    }

    /// <summary>Whether it will be on the right stretch of the tongue when it has finished its stride.</summary>
    public bool CanJump()
    {
        // Works out where the current stride will end. At speed 100, with a stride of 0.8 seconds
        // a quarter done, that is 100 * 0.8 * 0.75 = 60 further on. The remainder by 1 drops the
        // loops already completed.
        var stride = animator!.GetState();
        var x = transform.LocalPosition.X + properties.moveSpeed * stride.Seconds * (1 - stride.NormalisedTime % 1);
        return canJump && !wantsToJump && x > properties.jumpX.min && x < properties.jumpX.max;
    }

    public void StartJump(AbstractPlayerController? target)
    {
        // Not reset afterwards, so CanJump refuses this marcher from now on.
        wantsToJump = true;
        StartRoutine(jump_cr(new(target)));
    }

    private static float Wave(float x) => sinHeight * MathF.Sin((x + sinOffset) * MathF.Tau / sinPeriod);

    private IEnumerator<Wait> move_cr()
    {
        for (var slowed = 0f; transform.Position.X < Level.Current!.Right + 100; slowed += slowing ? BrimbleTime.Delta : 0)
        {
            // Leaves without destroying the marcher, because jump_cr now owns its position and its
            // end.
            if (slowed > SlowingTime)
                yield break;
            var before = transform.LocalPosition.X;
            var x = before + Ease(EaseType.easeInOutSine, properties.moveSpeed, 0, slowed / SlowingTime) * BrimbleTime.Delta;
            // Widens from nothing to full size over the first 45 units; at 15 it has a third of
            // its width.
            transform.SetScale(x: MathF.Min(1, x / squeezeDistance));
            // Subtracting Wave(0) makes the path start at the root's height. The sag grows evenly
            // to -23 at 300 units and then stays there.
            transform.SetLocalPosition(x, Wave(before) - Wave(0) + linearOffset * MathF.Min(1, x / linearOffsetDistance));
            yield return Wait.Frame;
        }
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> jump_cr(PlayerTarget target)
    {
        animator!.SetTrigger("StartJump");
        yield return WaitForState("Crouch_Start");
        // Braking waits for the crouch, so the marcher first finishes the stride that CanJump
        // reckoned with.
        slowing = true;
        yield return WaitForState("Crouch_Loop");
        // The aim is fixed here, before crouchTime, which leaves the player that long to move
        // away.
        var velocity = Aim(target.Center - transform.Position2D, properties);
        transform.SetScale(x: velocity.X < 0 ? -1 : 1);
        yield return WaitFor(properties.crouchTime);
        animator.SetTrigger("Continue");
        yield return WaitForState("Jump_Start");
        var (start, t) = (transform.Position2D, 0f);
        yield return EveryStep(
            seconds =>
            {
                t += seconds;
                // Reckoned from the start and the total time with the same formula as in Aim, so
                // the flight follows the chosen throw.
                transform.Position2D = start + velocity * t - Vector2.UnitY * (properties.gravity / 2 * t * t);
                transform.Angle = MathUtils.DirectionToAngle(velocity - Vector2.UnitY * (properties.gravity * t)) - 90;
            },
            until: () => transform.Position.Y <= Gone);
        SceneObject.Destroy();
    }
}
