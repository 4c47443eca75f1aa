using static Game.EaseUtils;

namespace Game;

/// <summary>The flower's hanging pots and the rabbit's flying cards: it bobs, and gives under whoever lands on it.</summary>
public sealed class FlowerLevelPlatform : LevelPlatform
{
    private const float TIME = 3, FALL_TIME = 0.13f, FALL_BOUNCE_TIME = 0.12f;
    private const EaseType FLOAT_EASE = EaseType.easeInOutSine, FALL_EASE = EaseType.easeOutSine, FALL_BOUNCE_EASE = EaseType.easeInOutSine;

    /// <summary>Keep it well away from 30: the time to sink is divided by what is left.</summary>
    public float YPositionUp;

    /// <summary>Which way it goes first.</summary>
    public State state;

    public enum State { Up, Down }

    private float YPositionDown => YPositionUp - 30;

    private float YFall => YPositionUp - 35;

    public override void AddChild(Transform player)
    {
        base.AddChild(player);
        Begin(fall_cr());
    }

    public override void OnPlayerExit(Transform player)
    {
        base.OnPlayerExit(player);
        Begin(bob_cr(YPositionDown, YPositionUp));
    }

    protected override void WhenStarted() =>
        Begin(state == State.Down ? bob_cr(YPositionUp, YPositionDown) : bob_cr(YPositionDown, YPositionUp));

    private void Begin(IEnumerator<Wait> motion)
    {
        StopAllRoutines();
        StartRoutine(motion);
    }

    private IEnumerator<Wait> bob_cr(float from, float to)
    {
        for (; ; (from, to) = (to, from))
            yield return TweenPositionY(from, to, TIME, FLOAT_EASE);
    }

    private IEnumerator<Wait> fall_cr()
    {
        var y = transform.Position.Y;
        yield return TweenPositionY(y, YFall, (1 - y / YPositionDown) * FALL_TIME, FALL_EASE);
        yield return TweenPositionY(YFall, YPositionDown, FALL_BOUNCE_TIME, FALL_BOUNCE_EASE);
    }
}
