namespace Game;

/// <summary>
/// The game's clock: engine time, scaled by one speed for everything (1, or 0 while paused) and one for each layer, so that
/// players or enemies alone can be slowed or frozen.
/// </summary>
public static class BrimbleTime
{
    private static readonly float[] layers = [.. Enum.GetValues<Layer>().Select(static _ => 1f)];
    private static float globalSpeed = 1;

    public static event Action? OnChangedEvent;

    public enum Layer
    {
        Default,
        Player,
        Enemy,
        UI,
    }

    public static DeltaObject Delta => default;

    public static float GlobalDelta => Clock.Delta;

    /// <summary>Physics steps stand still with the pause but know no layers.</summary>
    public static float FixedDelta => Clock.Delta * globalSpeed;

    public static float GlobalSpeed
    {
        get => globalSpeed;
        set
        {
            globalSpeed = Math.Clamp(value, 0, 1);
            OnChangedEvent?.Invoke();
        }
    }

    public static float GetLayerSpeed(Layer layer) => layers[(int)layer];

    public static void SetLayerSpeed(Layer layer, float value)
    {
        layers[(int)layer] = value;
        OnChangedEvent?.Invoke();
    }

    public static void SetAll(float value)
    {
        GlobalSpeed = value;
        Array.Fill(layers, value);
        OnChangedEvent?.Invoke();
    }

    public static void Reset() => SetAll(1);

    public static bool IsPaused() => globalSpeed <= 0.00001f || PauseManager.state == PauseManager.State.Paused;

    /// <summary>Waits game time on the component's own routines, so stopping those ends the wait.</summary>
    public static Routine WaitForSeconds(Component component, float time, Layer layer = Layer.Default) =>
        component.StartRoutine(waitForSeconds_cr(time, layer));

    public static Routine WaitForUnpause(Component component) => component.StartRoutine(waitForUnpause_cr());

    private static IEnumerator<Wait> waitForSeconds_cr(float time, Layer layer)
    {
        var t = 0f;
        while (t < time)
        {
            t += Delta[layer];
            yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait> waitForUnpause_cr()
    {
        while (globalSpeed == 0)
            yield return Wait.Frame;
    }

    /// <summary>
    /// The frame's length in game time. As a plain number it is that of the default layer, as long as the global speed is 0 or 1:
    /// any other counts twice there.
    /// </summary>
    public readonly struct DeltaObject
    {
        public float this[Layer layer] => Clock.Delta * layers[(int)layer] * globalSpeed;

        public static implicit operator float(DeltaObject delta) => delta[Layer.Default] * globalSpeed;
    }
}
