namespace Stage;

/// <summary>
/// The screen on which players choose their keys. What it shows is up to the components around it; they ask for a key with
/// <see cref="Listen"/>.
/// </summary>
public sealed class ControlMapper : Component
{
    /// <summary>The actions on offer, by id. Menus had better keep their keys, or players could lock themselves out.</summary>
    public int[] actions = [];

    public bool showsPlayers;
    public bool showsKeyboard = true;
    public bool showsControllerGroup = true;

    private (InputPlayer Player, Controller Controller, Binding Binding)? awaited;

    public bool IsOpen { get; private set; }

    public bool IsListening => awaited is not null;

    public void Open() => IsOpen = true;

    public void Close()
    {
        Reset();
        IsOpen = false;
    }

    /// <summary>Nobody is asked for a key any more.</summary>
    public void Reset() => awaited = null;

    /// <summary>The next key pressed on the controller takes the binding's place; Escape leaves it as it is.</summary>
    public void Listen(InputPlayer player, Controller controller, Binding binding) => awaited = (player, controller, binding);

    protected internal override void EachFrame()
    {
        if (awaited is not var (player, controller, binding))
            return;
        var pressed = controller.PressedKey;
        if (pressed != KeyCode.None && pressed != KeyCode.Escape)
            player.Rebind(binding, pressed, actions);
        if (pressed != KeyCode.None || Input.GetKeyDown(KeyCode.Escape))
            Reset();
    }
}
