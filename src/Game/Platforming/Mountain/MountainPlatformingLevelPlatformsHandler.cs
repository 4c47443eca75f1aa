/*
 * Lowers a holder and its children by lowerAmount and brings them back to their places when the
 * parry switch is first activated. WhenStarted notes the places and subscribes MovePlatforms,
 * which starts moving_cr once; hasSwitched makes later parries do nothing.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Keeps platforms below the clouds until its bell is parried; then they rise, one after another.</summary>
public sealed class MountainPlatformingLevelPlatformsHandler : AbstractPausableComponent
{
    public Transform platformHolder = null!;
    public ParrySwitch parrySwitch = null!;
    public float platformMoveTime, platformAppearDelay;
    public float lowerAmount = 1000;

    private (Transform Platform, Vector2 Place)[] platforms = [];
    private bool hasSwitched;

    protected override void WhenStarted()
    {
        // The array is complete before the loop below moves anything, so each place is the raised
        // one, with the holder's own first.
        platforms = [.. platformHolder.Children.Prepend(platformHolder).Select(static platform => (platform, platform.Position2D))];
        foreach (var (platform, _) in platforms)
            platform.AddPosition(y: -lowerAmount);
        parrySwitch.OnActivate += MovePlatforms;
    }

    private void MovePlatforms()
    {
        if (!hasSwitched)
            StartRoutine(moving_cr());
        hasSwitched = true;
    }

    private IEnumerator<Wait> moving_cr()
    {
        AudioManager.Play("castle_platforms_rise");
        foreach (var (platform, place) in platforms)
        {
            var from = platform.Position2D;
            // Not waited for, so the rises can overlap: with a move time of 1 and a delay of 0.3,
            // the third platform starts at 0.6.
            TweenValue(0, 1, platformMoveTime, EaseType.easeInOutSine, share => platform.Position2D = Vector2.Lerp(from, place, share));
            yield return WaitFor(platformAppearDelay);
        }
    }
}
