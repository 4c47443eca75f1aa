/*
 * Drives the cat's paw across the picture and the debris it knocks from the ceiling. Attack runs
 * one coroutine that turns elapsed blow time into a place, so the paw keeps step with its
 * animation, then tweens it home. Debris works from a template: Create copies it, and the copy
 * runs its own fall, smash and sound.
 */
using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>It pats its way to the right in three blows and is dragged back. The right paw is a mirror image.</summary>
public sealed class MouseLevelCatPaw : AbstractCollidableObject
{
    /// <summary>
    /// At a moveSpeed of 1500 the 0.584 seconds of StrikeTime carry the paw 876 units, from -790 to
    /// 86.
    /// </summary>
    public const float RestX = -790, FirstBlow = 0.25f, LaterBlow = 0.167f, StrikeTime = FirstBlow + 2 * LaterBlow;

    public enum State { Idle, Attack }

    public State state { get; private set; }

    /// <summary>It shows its claws at the edge of the picture.</summary>
    public void Threaten() => animator!.Play("Ready");

    public void Attack(Claw properties)
    {
        // A call during a strike is dropped, since a second routine would fight the first over the
        // paw's place.
        if (state == State.Idle)
            StartRoutine(attack_cr(properties));
    }

    private IEnumerator<Wait> attack_cr(Claw claw)
    {
        state = State.Attack;
        var elapsed = 0f;
        foreach (var blow in (float[])[FirstBlow, LaterBlow, LaterBlow])
        {
            animator!.SetTrigger("Attack");
            yield return WaitUntil(() => animator.IsIn("Attack_First") || animator.IsIn("Attack_Next"));
            while (!animator.IsIn("Attack_Hit"))
            {
                // The cap at 1 holds the paw at the end of this blow if the hit state comes late.
                Advance(elapsed + MathF.Min(1, animator.GetState().NormalisedTime) * blow);
                yield return Wait.EndOfFrame;
            }
            // Lands on the exact sum of the blows, whatever frame the hit state began in: -415,
            // -164.5 and 86 at speed 1500.
            Advance(elapsed += blow);
            ShakeCamera(15, 1);
            yield return WaitFor(claw.holdGroundTime);
        }
        animator!.SetTrigger("Leave");
        DoAfter(1, static () => AudioManager.Play("level_mouse_cat_claw_end"));
        var x = transform.LocalPosition.X;
        yield return TweenLocalPositionX(x, RestX, (x - RestX) / claw.leaveSpeed, EaseUtils.EaseType.easeInSine);
        state = State.Idle;

        void Advance(float seconds) => transform.SetLocalPosition(x: RestX + seconds * claw.moveSpeed);
    }
}

/// <summary>A piece of the clock's case, shaken loose by the paw.</summary>
public sealed class MouseLevelFallingObject : AbstractProjectile
{
    private const float FirstX = -600, AboveCeiling = 50;

    public Effect explosionSmall = null!;

    public void Create(float xPos, Claw properties)
    {
        // Offsets count from -600, so "50" falls at -550 and "1250" at 650.
        var piece = this.CopyAt(new(FirstX + xPos, Level.Current!.Ceiling + AboveCeiling));
        piece.animator!.SetInt("Pick", Chance.Int(0, 3));
        piece.StartRoutine(piece.move_cr(properties));
    }

    private IEnumerator<Wait> move_cr(Claw claw)
    {
        yield return FlyInArc(new(new(0, -claw.objectStartingFallSpeed), claw.objectGravity), Level.Current!.Ground);
        explosionSmall.Create(transform.Position);
        animator!.SetTrigger("Death");
        PlayHere("level_mouse_debris_smash");
    }
}
