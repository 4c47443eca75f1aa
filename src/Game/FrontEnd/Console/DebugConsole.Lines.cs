/*
 * Takes a typed line apart, runs the command it names and writes the answer to the log. The first
 * word picks the command; the others become bool, int, float or string and must agree in number
 * and type with the command's defaults before it runs. All output ends in Print, which lengthens
 * the text, resizes the log and scrolls to its end. Print goes through Instance, so it builds the
 * console if there is none.
 */
using System.Globalization;

namespace Game;

/// <content>What is typed, and what is answered.</content>
public sealed partial class DebugConsole
{
    private const string LINE = "--------------", HELP_COMMAND = "help", LOVE_COMMAND = "love";
    /// <summary>
    /// Three lines, the number for which the template sizes the log.
    /// </summary>
    private const string START_TEXT = $"DEBUG CONSOLE\n{LINE}\n<color=#FFFFFF88>type 'help' to view available commands</color>";
    private const string Heart = "\n,d88b.d88b,\n88888888888\n`Y8888888Y'\n  `Y888Y'\t\n    `Y'\t  ";

    private static readonly Color Red = new(1, 0, 0), Cyan = new(0, 1, 1);

    public static void Break() => Print("");

    public static void Line() => Print(LINE);

    public static void Print(string text)
    {
        var console = Instance;
        var log = (RectTransform)console.body.Transform;
        console.body.Value += $"\n{text}";
        // The view scrolls over this height: the three opening lines and one more make 4 * 16 + 5
        // = 69.
        log.SizeDelta = log.SizeDelta with { Y = LineHeight * console.Lines + 5 };
        // Zero is the bottom, where the newest line stands.
        console.scrollRect.Position = 0;
    }

    public static void PrintColored(string text, Color color) => Print(ColorString(text, color));

    public static void PrintLog(string text) => PrintColored(text, Color.White.WithAlpha(0.5f));

    public static void PrintError(string text) => PrintColored(text, Red);

    public static void Run(string line)
    {
        if (line == "")
            return;
        Print($"\n> {line}");
        // Split keeps empty words, so a doubled space counts as an argument of its own.
        var words = line.Split(' ');
        var command = Array.Find(DebugConsoleData.commands, command => command.command == words[0]);
        // The built-in help goes before the table and the heart after it: a table command named
        // "help" would never be reached here, one named "love" would win.
        if (words[0] == HELP_COMMAND)
            PrintHelp();
        else if (command is not null)
            Run(command, [.. words[1..].Select(Parse)]);
        else if (words[0] == LOVE_COMMAND)
            PrintColored(Heart, Red);
        else
            PrintError("Invalid Command");
    }

    /// <summary>
    /// Types are compared strictly and in order: "player.multiplayer true" passes, while
    /// "player.multiplayer 1" is refused, since 1 is read as an int. Past this check the casts in
    /// the commands hold.
    /// </summary>
    private static void Run(DebugConsoleData.Command command, object[] given)
    {
        var expected = command.Defaults;
        if (given.Length != expected.Length)
            PrintError($"ArgumentsOutOfRangeException: {given.Length} argument(s) supplied to command, {expected.Length} Expected");
        else if (!given.Select(TypeOf).SequenceEqual(expected.Select(TypeOf)))
            PrintError("InvalidTypeException: Invalid argument type(s) supplied to command. Expected: "
                + string.Concat(expected.Select(static value => $"{TypeOf(value)} ")));
        else
        {
            command.run(given);
            // Comes below whatever the command itself printed, and says only that the arguments
            // fitted and the command returned.
            PrintLog("Valid command");
            if (command.closeConsole)
                Hide();
        }
    }

    /// <summary>
    /// The narrowest reading goes first, since a whole number would pass as a float too: "5" is an
    /// int, "5.5" a float, "true" a bool. The invariant culture keeps the decimal point a dot on
    /// every machine.
    /// </summary>
    private static object Parse(string word) =>
        bool.TryParse(word, out var truth) ? truth
        : int.TryParse(word, CultureInfo.InvariantCulture, out var whole) ? whole
        : float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : word;

    private static string TypeOf(object value) => value switch { bool => "bool", int => "int", float => "float", _ => "string" };

    private static string ColorString(string text, Color color)
    {
        return $"<color=#{Hex(color.R)}{Hex(color.G)}{Hex(color.B)}{Hex(color.A)}>{text}</color>";

        // Cuts off rather than rounds: an alpha of 0.5 gives 127, written 7F. The clamp keeps it
        // at two digits.
        static string Hex(float share) => $"{(int)(Math.Clamp(share, 0, 1) * 255):X2}";
    }

    private static void PrintHelp()
    {
        Break();
        Array.ForEach(
            [
                "HELP", LINE, "When using the Debug Console, consider the following:",
                "1. To run a command, use the following format: command arg1 arg2 arg3", "2. String arguments must contain NO spaces",
                "3. Use the Up and Down arrows to quickly scroll the log window", LINE,
            ],
            PrintLog);
        foreach (var command in DebugConsoleData.commands)
        {
            if (command != DebugConsoleData.commands[0])
                Break();
            // The type shown is that of the default, so the help agrees with what Run demands.
            var arguments = command.arguments.Select(static argument => $"{ColorString(TypeOf(argument.Default), Cyan)} {argument.Name}");
            Print($"{command.command}\t{string.Join(", ", arguments)}");
            PrintLog(command.help);
        }
        PrintLog(LINE);
    }
}
