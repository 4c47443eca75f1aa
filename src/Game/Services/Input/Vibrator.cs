namespace Game;

/// <summary>Shakes the controllers of a player who is hurt.</summary>
public sealed class Vibrator : AbstractSceneComponent
{
    public static Vibrator? Current { get => field.IsAlive ? field : null; private set; }

    /// <param name="amount">From 0 to 1, for both motors.</param>
    /// <param name="time">In seconds; none means until the next call.</param>
    /// <param name="player">Whose controllers.</param>
    public static void Vibrate(float amount, float time, PlayerId player)
    {
        if (!Current.IsAlive)
            return;
        foreach (var joystick in PlayerManager.GetPlayerInput(player).Joysticks)
            joystick.Shake(amount, time);
    }

    public static void StopVibrating(PlayerId player) => Vibrate(0, 0, player);

    protected override void WhenCreated() => Current = this;
}
