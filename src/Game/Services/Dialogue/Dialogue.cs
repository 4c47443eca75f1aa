using System.Globalization;

namespace Game;

/// <summary>
/// Plays one <see cref="DialogueTree"/> at a time and tells whoever listens, and keeps the numbers in which people remember the players.
/// </summary>
public static class Dialogue
{
    public const string WaitMessage = "Wait";

    // A variable for each dialogue, above those that its speakers use
    private const int FirstHeard = 100;

    private static readonly SortedDictionary<int, int> variables = [];

    private static DialogueTree? tree;
    private static IEnumerator<DialogueLine>? lines;

    public static event Action? OnStarted;

    public static event Action<DialogueLine>? OnTextPhase;

    /// <summary>The message and its metadata.</summary>
    public static event Action<string, string>? OnMessageEvent;

    /// <summary>After the last line, or when another dialogue cuts in.</summary>
    public static event Action? OnEnded;

    public static bool IsRunning => lines is not null;

    public static Dialogues? Playing => tree?.Id;

    /// <summary>What waits for a button.</summary>
    public static DialogueLine? Line { get; private set; }

    /// <summary>All variables as the slot keeps them: "0=2,14=1". What is left out or makes no sense is 0.</summary>
    public static string Variables
    {
        get => string.Join(',', variables.Select(static pair => FormattableString.Invariant($"{pair.Key}={pair.Value}")));
        set
        {
            variables.Clear();
            foreach (var entry in value.Split(','))
                if (entry.Split('=') is [var index, var number] && Count(index) is { } variable && Count(number) is { } stored)
                    Set(variable, stored);

            static int? Count(string text) =>
                ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
        }
    }

    internal static DialogueTree[] Trees => field ??=
    [
        .. typeof(Dialogue).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(DialogueTree)) && !type.IsAbstract)
            .Select(static type => (DialogueTree)Activator.CreateInstance(type)!),
    ];

    public static int Get(int variable) => variables.GetValueOrDefault(variable);

    /// <summary>It is stored with the next save.</summary>
    public static void Set(int variable, int value)
    {
        if (value == 0)
            variables.Remove(variable);
        else
            variables[variable] = value;
    }

    /// <summary>To the end, in this slot.</summary>
    public static bool WasHeard(Dialogues id) => Get(FirstHeard + (int)id) != 0;

    /// <summary>One that nobody wrote begins and ends at once, so that nobody waits for it.</summary>
    public static void Start(Dialogues id)
    {
        var written = Array.Find(Trees, tree => tree.Ids.Contains(id));
        if (written is null)
            Log.Error($"[Dialogue] {id} has no tree");
        written?.Id = id;
        Start(written);
    }

    /// <param name="choice">The answer, if the line asks for one.</param>
    public static void Continue(int choice = 0)
    {
        if (lines is not { } playing || Line is null)
            return;
        if (Line.Choices.Length > 0)
            tree!.Answer = Math.Clamp(choice, 0, Line.Choices.Length - 1);
        Advance(playing);
    }

    /// <summary>Ends it where it stands, without a word to anyone: its scene is going.</summary>
    public static void Forget() => (tree, lines, Line) = (null, null, null);

    internal static void Start(DialogueTree? next)
    {
        if (IsRunning)
            End();
        var playing = (next?.Lines() ?? []).GetEnumerator();
        (tree, lines) = (next, playing);
        OnStarted?.Invoke();
        Advance(playing);
    }

    internal static void Send(string message, string metadata) => OnMessageEvent?.Invoke(message, metadata);

    private static void Advance(IEnumerator<DialogueLine> playing)
    {
        Line = null;
        var goesOn = false;
        try
        {
            goesOn = playing.MoveNext();
        }
        finally
        {
            // Whoever heard a message may have begun another dialogue. And a fault must not keep the players standing for ever.
            if (lines == playing && goesOn)
            {
                Line = playing.Current;
                OnTextPhase?.Invoke(Line);
            }
            else if (lines == playing)
            {
                Set(FirstHeard + (int)tree!.Id, 1);
                End();
            }
        }
    }

    private static void End()
    {
        Forget();
        OnEnded?.Invoke();
    }
}
