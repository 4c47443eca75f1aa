namespace Game;

/// <summary>
/// What somebody on a map does beside talking. When the map opens they look at the slot and set the variable that their lines go by;
/// after that they hear the messages of every dialogue, and act on their own.
/// </summary>
public abstract class MapNPC : AbstractPausableComponent
{
    protected static PlayerData Slot => PlayerData.Data;

    /// <summary>Raises a variable and saves; it never lowers one, which would take back a "has been given".</summary>
    public static void Remember(int variable, int value = 1)
    {
        if (Dialogue.Get(variable) >= value)
            return;
        Dialogue.Set(variable, value);
        PlayerData.SaveCurrentFile();
    }

    /// <summary>
    /// For the step that says "has been given". The slot knows better than a variable, which would keep the gift back for ever.
    /// </summary>
    public static void Recall(int variable, int given, bool isGiven)
    {
        if (isGiven)
            Remember(variable, given);
        else if (Dialogue.Get(variable) >= given)
            Dialogue.Set(variable, 0);
    }

    protected virtual void OnDialogueMessageEvent(string message, string metadata) { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Dialogue.OnMessageEvent += OnDialogueMessageEvent;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dialogue.OnMessageEvent -= OnDialogueMessageEvent;
    }
}
