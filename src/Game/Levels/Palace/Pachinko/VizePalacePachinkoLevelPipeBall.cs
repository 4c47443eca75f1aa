/*
 * Carries one ball from its pipe until it is below the ground. InitBall must be called first: it
 * supplies the settings and starts Move, which drops the ball while onGround is false and rolls it
 * sideways while it is true. Collisions switch between the two through Land and Fall. On a new peg
 * or seesaw, bounce_cr holds the ball still for the hop, and on a seesaw it then takes over the
 * speed until LeavePlatform clears tilted.
 */
using System.Numerics;

namespace Game;

/// <summary>Falls straight down, hops once on whatever it meets, and rolls off it.</summary>
public sealed class VizePalacePachinkoLevelPipeBall : AbstractProjectile
{
    private const float GoneBelowGround = 20, RunUp = 0.5f;

    private LevelProperties.VizePalacePachinko.Balls properties = null!;
    private PatternCursor directions = null!;
    private SceneObject? current, lastBounce;
    private Animator? tilted;
    private float speed;
    private bool onGround, bouncing;

    public void InitBall(LevelProperties.VizePalacePachinko.Balls balls)
    {
        (properties, speed) = (balls, balls.movementSpeed);
        directions = PatternCursor.AtRandom(balls.directionString);
        EveryStep(Move);
    }

    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase)
    {
        // Only leaving what it lies on makes it fall, not a parry or a beam that goes by.
        if (phase == CollisionPhase.Exit && hit == current)
            Fall();
        else if (phase == CollisionPhase.Enter && !onGround && !dead
            && (hit.Get<LevelPlatform>() is not null || hit.Get<VizePalacePachinkoLevelPeg>() is not null))
            Land(hit);
    }

    protected override void OnParryDie()
    {
        // Levels a plank the ball was riding before the base class ends the ball, so that the
        // seesaw is not left tilted.
        LeavePlatform();
        base.OnParryDie();
    }

    private void Move(float seconds)
    {
        // The position is local, so a ball parented to a tilted plank rolls along its slope.
        if (!bouncing)
            transform.LocalPosition += (onGround ? Vector3.UnitX : -Vector3.UnitY) * speed * seconds;
        if (transform.Position.Y < Level.Current!.Ground - GoneBelowGround)
            Remove();
    }

    private void Land(SceneObject on)
    {
        ChangeDirection();
        if (current is null)
        {
            // The first landing reads a second letter over the first, which gives a P some
            // direction to keep: L and then P rolls to the left.
            directions.Next();
            ChangeDirection();
        }
        (current, onGround) = (on, true);
        // Touching the same peg or seesaw again sets the ball rolling without a second hop.
        if (on != lastBounce)
            StartRoutine(bounce_cr(lastBounce = on));
    }

    /// <summary>
    /// Falling uses speed as a downward rate, so the negative value of a leftward roll has to be
    /// reset or the ball would rise.
    /// </summary>
    private void Fall()
    {
        (onGround, speed) = (false, properties.movementSpeed);
        LeavePlatform();
    }

    private void ChangeDirection() => speed = directions.Current.Letter switch
    {
        'R' => properties.movementSpeed,
        'L' => -properties.movementSpeed,
        _ => speed,
    };

    private IEnumerator<Wait> bounce_cr(SceneObject on)
    {
        bouncing = true;
        animator!.SetTrigger("Bounce");
        yield return WaitForEndOf("Bounce", layer: 1);
        bouncing = false;
        // Pegs have no animator: there the routine ends, and the ball rolls off at the speed its
        // letter gave.
        if (!onGround || on.Get<Animator>() is not { } platform)
            yield break;

        // The plank tilts and takes the ball with it. Players stand on the platform itself, which stays level.
        var isRight = transform.Position.X > on.Transform.Position.X;
        (tilted = platform).SetTrigger(isRight ? "Right" : "Left");
        transform.SetParent(platform.GetInChildren<Puppet>()!.Transform);
        for (var t = 0f; tilted is not null; t += BrimbleTime.Delta)
        {
            // The side of the seesaw it lies on now sets the speed, not the letter. To the right
            // it builds up, to half after 0.25 seconds and to full after 0.5; to the left it is
            // full at once.
            speed = properties.movementSpeed * (isRight ? MathF.Min(1, t / RunUp) : -1);
            yield return Wait.Frame;
        }
    }

    private void LeavePlatform()
    {
        if (tilted is null)
            return;
        tilted.SetTrigger("Back");
        tilted = null;
        transform.SetParent(null);
        transform.ResetRotation();
    }
}

/// <summary>Only balls feel it.</summary>
public sealed class VizePalacePachinkoLevelPeg : AbstractCollidableObject;
