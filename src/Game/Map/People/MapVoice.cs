namespace Game;

/// <summary>Mumbles and nods at each of its lines. Where several share a dialogue, a line's metadata names who speaks.</summary>
public sealed class MapVoice : AbstractSceneComponent
{
    private const int Phrases = 3;

    public Dialogues dialogue;
    public string speaker = "";

    private int said;

    /// <summary>The sounds of a speaker, for its map's list: three things that it mumbles in turn.</summary>
    public static IEnumerable<KeyValuePair<string, Noise>> Of(
        string speaker, float pitch, float temper, string first, string second, string third) =>
        new[] { first, second, third }.Select((words, i) =>
            KeyValuePair.Create(Key(speaker, i), Noise.Mumble(words, pitch, 0.25f + 0.04f * words.Length, temper).Variety(1).Softer(6)));

    protected override void WhenStarted() => Dialogue.OnTextPhase += Speak;

    protected override void WhenDestroyed() => Dialogue.OnTextPhase -= Speak;

    private static string Key(string speaker, int phrase) => $"map_voice_{speaker}_{phrase % Phrases + 1}";

    private void Speak(DialogueLine line)
    {
        if (Dialogue.Playing != dialogue || line.Text == "" || (line.Metadata != "" && line.Metadata != speaker))
            return;
        AudioManager.Stop(Key(speaker, said));
        AudioManager.Play(Key(speaker, ++said));
        animator!.Play("Talk", PegPuppet.SpeechLayer);
    }
}
