/*
 * Drops the spider head at a given x, splats it on the floor and draws it up again, with a shadow
 * that widens as it nears. Attack starts the one routine that does all this, and the public state
 * reads Attacking until that routine has run to its end. Shadow, solidity and puppet go on and off
 * together through Show.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>His head on eight stockinged legs, let down from the flies. A shadow on the boards shows where.</summary>
public sealed class DevilLevelSpiderHead : AbstractPausableComponent
{
    public State state;
    public float moveDistanceY;
    public Transform shadow = null!;

    public enum State { Idle, Attacking }

    public void Attack(float xPos, float downSpeed, float upSpeed)
    {
        state = State.Attacking;
        transform.SetPosition(x: xPos);
        shadow.SetPosition(x: xPos);
        StartRoutine(attack_cr(downSpeed, upSpeed));
    }

    public void Withdraw()
    {
        StopAllRoutines();
        Show(false);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Show(false);
    }

    private IEnumerator<Wait> attack_cr(float downSpeed, float upSpeed)
    {
        // Each time is distance over speed, so the distance loses its sign: a moveDistanceY of
        // -600 at speed 1200 takes 0.5 seconds.
        var (top, way) = (transform.Position.Y, MathF.Abs(moveDistanceY));
        Show(true);
        animator!.SetBool("IsFalling", true);
        PlayHere("devil_spider_fall");
        yield return TweenPositionY(top, top + moveDistanceY, way / downSpeed, EaseType.easeOutSine, Shade);
        PlayHere("devil_spider_head_hit_floor");
        animator.SetBool("IsFalling", false);
        yield return WaitForEndOf("Fall_Splat");
        yield return TweenPositionY(top + moveDistanceY, top, way / upSpeed, EaseType.easeInSine, share => Shade(1 - share));
        Show(false);
        state = State.Idle;
    }

    /// <summary>
    /// Grows from 1.8 by 1.6 at the top to 3.4 by 2.6 on the floor; the climb passes 1 - share to
    /// run it backwards.
    /// </summary>
    private void Shade(float nearness) => shadow.SetScale(1.8f + 1.6f * nearness, 1.6f + nearness);

    private void Show(bool isOut) => shadow.SceneObject.Active = IsSolid = GetInChildren<Puppet>()!.Enabled = isOut;
}
