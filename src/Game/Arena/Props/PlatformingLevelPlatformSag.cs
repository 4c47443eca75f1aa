namespace Game;

/// <summary>Gives way under whoever lands on it, and springs back when somebody leaves.</summary>
public class PlatformingLevelPlatformSag : LevelPlatform
{
    protected const float FALL_TIME = 0.4f;
    protected const float RISE_TIME = 0.6f;
    protected const EaseUtils.EaseType FALL_BOUNCE_EASE = EaseUtils.EaseType.easeOutBounce;

    public float sagAmount = 30;

    private Routine? spring;

    /// <summary>Its height at rest.</summary>
    protected float localPosY { get; set; }

    public override void AddChild(Transform player)
    {
        base.AddChild(player);
        SpringTo(localPosY - sagAmount, FALL_TIME);
    }

    public override void OnPlayerExit(Transform player)
    {
        base.OnPlayerExit(player);
        SpringTo(localPosY, RISE_TIME);
    }

    protected override void WhenStarted() => localPosY = transform.LocalPosition.Y;

    private void SpringTo(float y, float time)
    {
        // A rise left running would outlast the next sink and snap the rider up.
        spring?.Stop();
        spring = TweenLocalPositionY(transform.LocalPosition.Y, y, time, FALL_BOUNCE_EASE);
    }
}
