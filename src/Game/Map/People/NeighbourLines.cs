namespace Game;

/// <summary>What somebody on a map says. Once the theatre plays again, they have a word about that first.</summary>
/// <param name="news">The key of that word.</param>
/// <param name="smallTalk">What it takes the place of: the keys of lines that tell nothing else.</param>
internal abstract class NeighbourLines(Dialogues id, string news, params string[] smallTalk) : DialogueTree(id)
{
    protected static PlayerData Slot => PlayerData.Data;

    protected static bool IsTheatreOpen => Slot.CheckLevelCompleted(Levels.Devil);

    /// <summary>Who tells the news, where several share the dialogue.</summary>
    protected virtual string Reporter => "";

    public sealed override IEnumerable<DialogueLine> Lines() =>
        IsTheatreOpen ? Talk().Where(line => !smallTalk.Contains(line.Text)).Prepend(Say(news, Reporter)) : Talk();

    protected abstract IEnumerable<DialogueLine> Talk();
}
