using static Game.EaseUtils;

namespace Game;

/// <summary>A slanting row of pictures that goes by the cable car again and again.</summary>
public sealed class ScrollingBackgroundElevator : AbstractPausableComponent
{
    /// <summary>So much of its first round is not repeated, unless it is the background.</summary>
    public const float LeadIn = 800;

    public bool isClouds, isBackground;

    /// <summary>It travels until its own place is where the last one was.</summary>
    public Transform firstSprite = null!, lastSprite = null!;

    private float speed;

    /// <summary>It comes round no more: clouds drift on, all else stands.</summary>
    public bool ending { get; set; }

    public void SetUp(Vector2 direction, float speed)
    {
        this.speed = speed;
        var startPos = isBackground ? firstSprite.Position2D : transform.Position2D - direction * LeadIn;
        StartRoutine(move_cr(direction, startPos, lastSprite.Position2D));
    }

    public void EaseoutSpeed(float time) => TweenValue(speed, 0, time, EaseType.linear, eased => speed = eased);

    private IEnumerator<Wait> move_cr(Vector2 direction, Vector2 startPos, Vector2 endPos)
    {
        while (!ending || isClouds)
        {
            transform.Position2D -= direction * (speed * BrimbleTime.Delta);

            // What it went too far is kept, or the joint would show as a jolt.
            if (!ending && transform.Position.Y >= endPos.Y)
                transform.Position2D += startPos - endPos;
            yield return Wait.Frame;
        }
    }
}
