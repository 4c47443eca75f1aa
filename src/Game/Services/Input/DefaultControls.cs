/*
 * Lays down the starting keys of both players and settles who has which part of the keyboard.
 * Apply hands the maps to Input, with one gamepad map for all and a list of keyboard maps for each
 * player, and then deals the keyboard as if nobody had claimed it. DealKeyboard finds the maps by
 * name and can be called again whenever the claims change. In a map, a pair of keys makes an axis
 * with the negative way first, and single keys are alternatives for one button.
 */
using Button = Game.BrimbleButton;
using Key = Stage.KeyCode;

namespace Game;

/// <summary>The controls until players change them. The first key of each is the one that prompts name.</summary>
public static class DefaultControls
{
    /// <summary>
    /// Only actions of play are here. Those of the menus, and Pause, are left out, though they
    /// share many keys with these.
    /// </summary>
    private static readonly Button[] Choosable =
    [
        Button.MoveHorizontal, Button.MoveVertical, Button.Jump, Button.Shoot, Button.Dash, Button.Super, Button.SwitchWeapon, Button.Lock,
    ];

    // For both ways to sit: the left hand acts beside the arrows or moves on WASD, and its thumb jumps and its little finger aims.
    private static readonly ControlMap WholeKeyboard = new("Whole keyboard")
    {
        { Button.MoveHorizontal, (Key.Left, Key.Right), (Key.A, Key.D) },
        { Button.MoveVertical, (Key.Down, Key.Up), (Key.S, Key.W) },
        { Button.Jump, Key.Space },
        { Button.Shoot, Key.C, Key.J },
        { Button.Dash, Key.X, Key.K },
        { Button.Super, Key.Z, Key.L },
        { Button.SwitchWeapon, Key.Tab, Key.I },
        { Button.Lock, Key.LeftShift },

        { Button.MenuHorizontal, (Key.Left, Key.Right), (Key.A, Key.D) },
        { Button.MenuVertical, (Key.Down, Key.Up), (Key.S, Key.W) },
        { Button.MenuUp, Key.Up, Key.W },
        { Button.MenuDown, Key.Down, Key.S },
        { Button.MenuLeft, Key.Left, Key.A },
        { Button.MenuRight, Key.Right, Key.D },
        { Button.Accept, Key.Enter, Key.Space, Key.KeypadEnter },
        { Button.Cancel, Key.Escape, Key.Backspace },
        { Button.Pause, Key.Escape, Key.P },
        { Button.EquipMenu, Key.Tab, Key.I },
        { Button.PreviousPage, Key.Q, Key.PageUp },
        { Button.NextPage, Key.E, Key.PageDown },
    };

    /// <summary>
    /// It has no key in common with RightHalf, which must stay so because both are enabled
    /// together. Within the map a key may serve play and menus alike: Space is Jump and Accept,
    /// Escape is Cancel and Pause.
    /// </summary>
    private static readonly ControlMap LeftHalf = new("Left half", enabled: false)
    {
        { Button.MoveHorizontal, (Key.A, Key.D) },
        { Button.MoveVertical, (Key.S, Key.W) },
        { Button.Jump, Key.Space },
        { Button.Shoot, Key.F },
        { Button.Dash, Key.G },
        { Button.Super, Key.R },
        { Button.SwitchWeapon, Key.T },
        { Button.Lock, Key.LeftShift },

        { Button.MenuHorizontal, (Key.A, Key.D) },
        { Button.MenuVertical, (Key.S, Key.W) },
        { Button.MenuUp, Key.W },
        { Button.MenuDown, Key.S },
        { Button.MenuLeft, Key.A },
        { Button.MenuRight, Key.D },
        { Button.Accept, Key.Space },
        { Button.Cancel, Key.Escape },
        { Button.Pause, Key.Escape },
        { Button.EquipMenu, Key.Tab },
        { Button.PreviousPage, Key.Q },
        { Button.NextPage, Key.E },
    };

    /// <summary>
    /// Player two's share when both sit at the keyboard. Its Jump, Lock, Shoot and Dash are the
    /// four keys of Door, so whoever joined by knocking already has a hand in place. A key added
    /// here must be missing from LeftHalf.
    /// </summary>
    private static readonly ControlMap RightHalf = new("Right half", enabled: false)
    {
        { Button.MoveHorizontal, (Key.Left, Key.Right) },
        { Button.MoveVertical, (Key.Down, Key.Up) },
        { Button.Jump, Key.Slash },
        { Button.Shoot, Key.Period },
        { Button.Dash, Key.Comma },
        { Button.Super, Key.L },
        { Button.SwitchWeapon, Key.K },
        { Button.Lock, Key.M },

        { Button.MenuHorizontal, (Key.Left, Key.Right) },
        { Button.MenuVertical, (Key.Down, Key.Up) },
        { Button.MenuUp, Key.Up },
        { Button.MenuDown, Key.Down },
        { Button.MenuLeft, Key.Left },
        { Button.MenuRight, Key.Right },
        { Button.Accept, Key.Enter, Key.Slash },
        { Button.Cancel, Key.Backspace, Key.Period },
        { Button.Pause, Key.P },
        { Button.EquipMenu, Key.RightShift },
        { Button.PreviousPage, Key.I },
        { Button.NextPage, Key.O },
    };

    // Knocking: keys that player one has no use for, by which player two joins.
    private static readonly ControlMap Door = new("Door") { { Button.None, Key.Slash, Key.M, Key.Period, Key.Comma } };

    /// <summary>
    /// DealKeyboard never touches this map. The order of keys differs on purpose of the prompts:
    /// moving names the stick first, while MenuUp and its like name the directional pad first. Some
    /// buttons have two meanings, as PadEast is Super in play and Cancel in menus.
    /// </summary>
    private static readonly ControlMap Gamepad = new("Gamepad")
    {
        { Button.MoveHorizontal, (Key.LeftStickLeft, Key.LeftStickRight), (Key.PadLeft, Key.PadRight) },
        { Button.MoveVertical, (Key.LeftStickDown, Key.LeftStickUp), (Key.PadDown, Key.PadUp) },
        { Button.Jump, Key.PadSouth },
        { Button.Shoot, Key.PadWest },
        { Button.Dash, Key.PadNorth, Key.RightTrigger },
        { Button.Super, Key.PadEast },
        { Button.SwitchWeapon, Key.PadLeftShoulder },
        { Button.Lock, Key.PadRightShoulder, Key.LeftTrigger },

        { Button.MenuHorizontal, (Key.LeftStickLeft, Key.LeftStickRight), (Key.PadLeft, Key.PadRight) },
        { Button.MenuVertical, (Key.LeftStickDown, Key.LeftStickUp), (Key.PadDown, Key.PadUp) },
        { Button.MenuUp, Key.PadUp, Key.LeftStickUp },
        { Button.MenuDown, Key.PadDown, Key.LeftStickDown },
        { Button.MenuLeft, Key.PadLeft, Key.LeftStickLeft },
        { Button.MenuRight, Key.PadRight, Key.LeftStickRight },
        { Button.Accept, Key.PadSouth },
        { Button.Cancel, Key.PadEast },
        { Button.Pause, Key.PadStart },
        { Button.EquipMenu, Key.PadNorth, Key.PadBack },
        { Button.PreviousPage, Key.PadLeftShoulder },
        { Button.NextPage, Key.PadRightShoulder },
    };

    public static void Apply()
    {
        // Input takes the actions as plain numbers, so the enum values are cast.
        Input.ChoosableActions = [.. Choosable.Select(static button => (int)button)];
        // The first list is player one's and the second player two's. WholeKeyboard is in both, so
        // that either can have it when alone at the keys.
        Input.Configure<BrimbleButton>(Gamepad, [WholeKeyboard, LeftHalf], [WholeKeyboard, RightHalf, Door]);
        // This must follow Configure, which gives the players the maps to switch. It leaves
        // WholeKeyboard with player one only; enabled for both, one key would act for two.
        DealKeyboard(false, false);
    }

    /// <summary>Whoever is alone at the keyboard has all of it; two without gamepads take a half each.</summary>
    public static void DealKeyboard(bool playerOneIsThere, bool playerTwoIsThere)
    {
        // All four switches are set on each call, so nothing lingers from an earlier deal. Nobody
        // there or only player one: he has the whole. Only player two: she has the whole and
        // player one no keyboard map. Both: a half each. Player one thus keeps the keys until
        // player two claims them, and no key ever belongs to both through these maps.
        Input.Players[0].EnableMap(WholeKeyboard.Name, !playerTwoIsThere);
        Input.Players[0].EnableMap(LeftHalf.Name, playerTwoIsThere && playerOneIsThere);
        Input.Players[1].EnableMap(WholeKeyboard.Name, playerTwoIsThere && !playerOneIsThere);
        Input.Players[1].EnableMap(RightHalf.Name, playerTwoIsThere && playerOneIsThere);
    }
}
