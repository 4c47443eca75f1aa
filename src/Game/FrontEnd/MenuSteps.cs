namespace Game;

/// <summary>Where the players want to go in a menu: a step for each press, and on and on once it is clear that it is held.</summary>
public sealed class MenuSteps
{
    private const float _SELECTION_TIME = 0.15f, HoldTime = 0.35f;

    private static readonly (BrimbleButton Button, int Right, int Down)[] Ways =
        [(BrimbleButton.MenuUp, 0, -1), (BrimbleButton.MenuDown, 0, 1), (BrimbleButton.MenuRight, 1, 0), (BrimbleButton.MenuLeft, -1, 0)];

    private (BrimbleButton Button, int Right, int Down)? held;
    private float wait;

    /// <summary>Once a frame. What was pressed while nobody asked takes no step, however long it is held.</summary>
    public (int Right, int Down, bool IsRepeat) Read(BrimbleInput.AnyPlayerInput input)
    {
        foreach (var pressed in Ways)
            if (input.GetButtonDown(pressed.Button))
            {
                (held, wait) = (pressed, HoldTime);
                return (pressed.Right, pressed.Down, false);
            }
        if (held is { } before && !input.GetButton(before.Button))
            held = null;
        if (held is not { } way || (wait -= Clock.Delta) > 0)
            return default;
        wait = _SELECTION_TIME;
        return (way.Right, way.Down, true);
    }

    public void LetGo() => held = null;
}
