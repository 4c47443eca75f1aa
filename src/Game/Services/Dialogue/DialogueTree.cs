using System.Globalization;

namespace Game;

/// <summary>What the bubble shows until a button is pressed: a line, or answers to choose from. Both are keys of texts.</summary>
/// <param name="Metadata">For the speaker: in which voice, with which face.</param>
public sealed record DialogueLine(string Text, string Metadata, string[] Choices);

/// <summary>
/// One speaker's part, written beside that speaker as a plain iterator: it yields lines and choices, and between them tests and sets
/// the variables of <see cref="Dialogue"/>. A tree is found by itself. A slot may hold any number, so the last branch takes all others.
/// </summary>
public abstract class DialogueTree(params Dialogues[] ids)
{
    public IReadOnlyList<Dialogues> Ids => ids;

    /// <summary>Which of its dialogues is being played.</summary>
    public Dialogues Id { get; internal set; }

    /// <summary>To the last choice, counted from 0.</summary>
    public int Answer { get; internal set; }

    /// <summary>They have never been heard out: whoever gives thanks for an errand still has to say what it was.</summary>
    protected bool AreStrangers => !Dialogue.WasHeard(Id);

    public abstract IEnumerable<DialogueLine> Lines();

    protected static DialogueLine Say(string key, string metadata = "") => new(key, metadata, []);

    /// <summary>Up to eight. Cancel takes the marked one too, so the harmless one comes first.</summary>
    protected static DialogueLine Choose(params string[] keys) => new("", "", keys);

    protected static void Send(string message, string metadata = "") => Dialogue.Send(message, metadata);

    /// <summary>The next line can't be pressed away before this time is over.</summary>
    protected static void Linger(float seconds) => Send(Dialogue.WaitMessage, seconds.ToString(CultureInfo.InvariantCulture));
}
