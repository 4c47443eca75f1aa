namespace Game;

/// <summary>What somebody on a map says. Once the theatre plays again, they have a word about that first.</summary>
/// <param name="news">The key of that word.</param>
/// <param name="speaker">Who says it, where several share the dialogue.</param>
internal abstract class NeighbourLines(Dialogues id, string news, string speaker = "") : DialogueTree(id)
{
    protected static PlayerData Slot => PlayerData.Data;

    protected static bool IsTheatreOpen => Slot.CheckLevelCompleted(Levels.Devil);

    public sealed override IEnumerable<DialogueLine> Lines() => IsTheatreOpen ? Talk().Prepend(Say(news, speaker)) : Talk();

    protected abstract IEnumerable<DialogueLine> Talk();
}
