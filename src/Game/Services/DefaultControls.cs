/*
 * Holds the keyboard and gamepad maps and decides which keyboard maps each of the two players may
 * use. Apply hands the maps to Input, then DealKeyboard switches them on and off by name, for the
 * whole keyboard or for two halves. Door is in player two's list and DealKeyboard leaves it alone.
 * In a pair of keys the negative end comes first, as in (Left, Right) and (Down, Up), which is how
 * BrimbleInput asks for them by pull.
 */
using static Game.BrimbleButton;
using static Stage.KeyCode;

namespace Game;

/// <summary>
/// The controls until players change them. The first key of each is the one that prompts name.
/// </summary>
public static class DefaultControls
{
    // Thumb, Shift finger and moving hand stay put; the other hand rests on X and C beside the arrows, or on J and K beside WASD.
    private static readonly ControlMap WholeKeyboard = new("Whole keyboard")
    {
        { MoveHorizontal, (Left, Right), (A, D) },
        { MoveVertical, (Down, Up), (S, W) },
        { Jump, Space },
        { Shoot, C, J },
        { Dash, X, K },
        { Super, Z, L },
        { SwitchWeapon, Tab, I },
        { BrimbleButton.Lock, LeftShift },

        { MenuHorizontal, (Left, Right), (A, D) },
        { MenuVertical, (Down, Up), (S, W) },
        { MenuUp, Up, W },
        { MenuDown, Down, S },
        { MenuLeft, Left, A },
        { MenuRight, Right, D },
        { Accept, Enter, Space, KeypadEnter },
        { Cancel, Escape, Backspace },
        { Pause, Escape, P },
        { EquipMenu, Tab, I },
        { PreviousPage, Q, PageUp },
        { NextPage, E, PageDown },
    };

    /// <summary>
    /// Shares no key with RightHalf, and has to keep it so: both are on at once when two play at
    /// one keyboard, and a shared key would act for both players.
    /// </summary>
    private static readonly ControlMap LeftHalf = new("Left half", enabled: false)
    {
        { MoveHorizontal, (A, D) },
        { MoveVertical, (S, W) },
        { Jump, Space },
        { Shoot, F },
        { Dash, G },
        { Super, R },
        { SwitchWeapon, T },
        { BrimbleButton.Lock, LeftShift },

        { MenuHorizontal, (A, D) },
        { MenuVertical, (S, W) },
        { MenuUp, W },
        { MenuDown, S },
        { MenuLeft, A },
        { MenuRight, D },
        { Accept, Space },
        { Cancel, Escape },
        { Pause, Escape },
        { EquipMenu, Tab },
        { PreviousPage, Q },
        { NextPage, E },
    };

    /// <summary>
    /// Jump, Shoot, Dash and Lock lie on Slash, Period, Comma and M, the same four keys as Door.
    /// The whole keyboard uses none of them.
    /// </summary>
    private static readonly ControlMap RightHalf = new("Right half", enabled: false)
    {
        { MoveHorizontal, (Left, Right) },
        { MoveVertical, (Down, Up) },
        { Jump, Slash },
        { Shoot, Period },
        { Dash, Comma },
        { Super, L },
        { SwitchWeapon, K },
        { BrimbleButton.Lock, M },

        { MenuHorizontal, (Left, Right) },
        { MenuVertical, (Down, Up) },
        { MenuUp, Up },
        { MenuDown, Down },
        { MenuLeft, Left },
        { MenuRight, Right },
        { Accept, Enter, Slash },
        { Cancel, Backspace, Period },
        { Pause, P },
        { EquipMenu, RightShift },
        { PreviousPage, O },
        { NextPage, LeftBracket },
    };

    // Knocking: keys that player one has no use for, by which player two joins.
    private static readonly ControlMap Door = new("Door") { { BrimbleButton.None, Slash, Period, Comma, M } };

    /// <summary>
    /// BrimbleInput.InputSymbolForButton has a fixed table that matches these buttons, such as
    /// XBOX_Y for Dash on PadNorth. Move an action here and its symbol there stays as it was.
    /// </summary>
    private static readonly ControlMap Gamepad = new("Gamepad")
    {
        { MoveHorizontal, (LeftStickLeft, LeftStickRight), (PadLeft, PadRight) },
        { MoveVertical, (LeftStickDown, LeftStickUp), (PadDown, PadUp) },
        { Jump, PadSouth },
        { Shoot, PadWest },
        { Dash, PadNorth, RightTrigger },
        { Super, PadEast },
        { SwitchWeapon, PadLeftShoulder },
        { BrimbleButton.Lock, PadRightShoulder, LeftTrigger },

        { MenuHorizontal, (LeftStickLeft, LeftStickRight), (PadLeft, PadRight) },
        { MenuVertical, (LeftStickDown, LeftStickUp), (PadDown, PadUp) },
        { MenuUp, PadUp, LeftStickUp },
        { MenuDown, PadDown, LeftStickDown },
        { MenuLeft, PadLeft, LeftStickLeft },
        { MenuRight, PadRight, LeftStickRight },
        { Accept, PadSouth },
        { Cancel, PadEast },
        { Pause, PadStart },
        { EquipMenu, PadNorth, PadBack },
        { PreviousPage, PadLeftShoulder },
        { NextPage, PadRightShoulder },
    };

    public static void Apply()
    {
        Input.Configure<BrimbleButton>(Gamepad, [WholeKeyboard, LeftHalf], [WholeKeyboard, RightHalf, Door]);
        // Has to follow Configure: the whole keyboard is in both lists and isn't marked as
        // disabled, so until this deal one key could act for both players.
        DealKeyboard(playerTwoIsAtTheKeyboard: false);
    }

    /// <summary>Whoever is alone at the keyboard has all of it; two without gamepads take a half each.</summary>
    public static void DealKeyboard(bool playerTwoIsAtTheKeyboard)
    {
        // Having no joystick counts as sitting at the keyboard. It is read only now, so the
        // keyboard must be dealt again when player one gains or loses a joystick.
        var playerOneIsToo = Input.Players[0].Joysticks.IsEmpty;
        Input.Players[0].EnableMap(WholeKeyboard.Name, !playerTwoIsAtTheKeyboard);
        Input.Players[0].EnableMap(LeftHalf.Name, playerTwoIsAtTheKeyboard && playerOneIsToo);
        // With player two at the keyboard and player one on a gamepad, player two gets all of it
        // and player one none. If player one has no gamepad either, this stays off and the halves
        // go on.
        Input.Players[1].EnableMap(WholeKeyboard.Name, playerTwoIsAtTheKeyboard && !playerOneIsToo);
        Input.Players[1].EnableMap(RightHalf.Name, playerTwoIsAtTheKeyboard && playerOneIsToo);
    }
}
