using System.Collections.Immutable;

namespace Game;

/// <summary>What a button looks like on screen, and who holds which controller.</summary>
public static partial class BrimbleInput
{
    /// <summary>Two frames of each animated glyph, as tags of the rich text.</summary>
    public static readonly ImmutableArray<Pair> pairs =
    [
        new(InputSymbols.XBOX_A, "<sprite=0>", "<sprite=1>"),
        new(InputSymbols.XBOX_B, "<sprite=2>", "<sprite=3>"),
        new(InputSymbols.XBOX_X, "<sprite=4>", "<sprite=5>"),
        new(InputSymbols.XBOX_Y, "<sprite=6>", "<sprite=7>"),
    ];

    // In this order, so that a side is left out only where a word follows that is no shoulder and no trigger.
    private static readonly ImmutableArray<(string Word, string Shortened)> shortenings =
    [
        (" SHOULDER", "B"), (" BUMPER", "B"), (" TRIGGER", "T"), ("LEFT", "L"), ("RIGHT", "R"), ("R ", ""), ("L ", ""), (" +", ""),
    ];

    public enum InputSymbols
    {
        XBOX_NONE,
        XBOX_A,
        XBOX_B,
        XBOX_X,
        XBOX_Y,
        XBOX_RB,
        XBOX_LB,
    }

    public static InputSymbols InputSymbolForButton(BrimbleButton button) => button switch
    {
        BrimbleButton.Jump or BrimbleButton.Accept => InputSymbols.XBOX_A,
        BrimbleButton.Super or BrimbleButton.Cancel => InputSymbols.XBOX_B,
        BrimbleButton.Shoot => InputSymbols.XBOX_X,
        BrimbleButton.Dash => InputSymbols.XBOX_Y,
        BrimbleButton.SwitchWeapon => InputSymbols.XBOX_LB,
        BrimbleButton.Lock => InputSymbols.XBOX_RB,
        _ => InputSymbols.XBOX_NONE,
    };

    /// <summary>The placeholder for a button's glyph in interface texts.</summary>
    public static string DialogueStringFromButton(BrimbleButton button) => $" {{{button}}} ";

    /// <summary>What to call the button that the player presses for it: "RB" for a right bumper. Empty if there is none.</summary>
    /// <param name="button">What it is for.</param>
    /// <param name="inputPlayerId">Whose it is.</param>
    /// <param name="pull">Of moving, the end that is meant; without one, all four ways are named together.</param>
    public static string InputDisplayForButton(BrimbleButton button, int inputPlayerId = 0, int pull = 0)
    {
        var player = Input.Players[inputPlayerId];
        if (player.Joysticks.IsEmpty && OnlineManager.Instance.Interface.SupportsMultipleUsers)
            return "";
        if (button is BrimbleButton.MoveHorizontal or BrimbleButton.MoveVertical && pull == 0)
            return AllWays(inputPlayerId);
        var name = player.GetKeyName((int)button, onJoysticksOnly: !player.Joysticks.IsEmpty, pull)?.ToUpperInvariant() ?? "";
        return name.Split(' ') switch
        {
            // The arrow to the left is not the L key, and a stick pushed to the left not the left stick.
            ["LEFT" or "RIGHT"] => name,
            ["." or ","] => SpeltOut(name).ToUpperInvariant(),
            [_, "STICK", "LEFT"] => "< STICK",
            [_, "STICK", "RIGHT"] => "STICK >",
            _ => shortenings.Aggregate(name, static (name, rule) => name.Replace(rule.Word, rule.Shortened)),
        };
    }

    /// <summary>On a small key nobody can tell the smallest signs apart.</summary>
    public static string SpeltOut(string keyName) => keyName switch
    {
        "." => Localization.Translate("RemapFullStop").text,
        "," => Localization.Translate("RemapComma").text,
        _ => keyName,
    };

    /// <summary>A controller that nobody has, and on which someone presses a button.</summary>
    public static Joystick? CheckForUnconnectedControllerPress()
    {
        foreach (var joystick in Input.Joysticks)
            if (joystick.GetAnyButtonDown() && !Input.IsOwned(joystick))
                return joystick;
        return null;
    }

    /// <summary>Gives a player without any joystick the first free one.</summary>
    public static bool AutoAssignController(int inputPlayerId)
    {
        var player = Input.Players[inputPlayerId];
        if (!player.Joysticks.IsEmpty || Input.Joysticks.FirstOrDefault(static joystick => !Input.IsOwned(joystick)) is not { } free)
            return false;
        player.AddJoystick(free.Id);
        return true;
    }

    private static string AllWays(int inputPlayerId)
    {
        string[] ways =
        [
            InputDisplayForButton(BrimbleButton.MoveVertical, inputPlayerId, 1),
            InputDisplayForButton(BrimbleButton.MoveHorizontal, inputPlayerId, -1),
            InputDisplayForButton(BrimbleButton.MoveVertical, inputPlayerId, -1),
            InputDisplayForButton(BrimbleButton.MoveHorizontal, inputPlayerId, 1),
        ];
        return ways is ["UP", "LEFT", "DOWN", "RIGHT"]
            ? Localization.Translate(Input.Players[inputPlayerId].Joysticks.IsEmpty ? "KeysArrows" : "KeysCross").text
            : ways.All(static way => way.Contains("STICK")) ? "STICK"
            : string.Join(' ', ways);
    }

    public readonly record struct Pair(InputSymbols symbol, string first, string second);
}
