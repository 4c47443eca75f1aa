using System.Collections.Immutable;

namespace Game;

/// <summary>Shakes the controllers of a player who is hurt.</summary>
public sealed class Vibrator : AbstractSceneComponent
{
    // Each player has their own, or one who is hurt would leave the other's controller shaking.
    private readonly Routine?[] vibrating = new Routine?[2];

    public static Vibrator? Current { get => field.IsAlive ? field : null; private set; }

    /// <param name="amount">From 0 to 1, for both motors.</param>
    /// <param name="time">In seconds; none means until the next call.</param>
    /// <param name="player">Whose controllers.</param>
    public static void Vibrate(float amount, float time, PlayerId player)
    {
        if (!Current.IsAlive)
            return;
        StopVibrating(player);
        if (amount > 0)
            Current.vibrating[PlayerManager.IndexOf(player)] =
                Current.StartRoutine(vibrate_cr(amount, time, PlayerManager.GetPlayerInput(player).Joysticks));
    }

    public static void StopVibrating(PlayerId player)
    {
        if (!Current.IsAlive)
            return;
        Current.vibrating[PlayerManager.IndexOf(player)]?.Stop();
        Shake(PlayerManager.GetPlayerInput(player).Joysticks, 0);
    }

    protected override void WhenCreated() => Current = this;

    private static IEnumerator<Wait> vibrate_cr(float amount, float time, ImmutableArray<Joystick> joysticks)
    {
        Shake(joysticks, amount);
        if (time <= 0)
            yield break;
        yield return Wait.Seconds(time);
        Shake(joysticks, 0);
    }

    private static void Shake(ImmutableArray<Joystick> joysticks, float amount)
    {
        foreach (var joystick in joysticks)
            joystick.Vibration = amount;
    }
}
