/*
 * Hides the quartet's bass until a player comes near, then sends him home once he has been talked
 * to. The talk's last line sends Found, which only marks him as reunited; the end of the talk
 * saves that and starts the farewell. After it, NowFour on all the singers moves him into the row
 * and removes this component.
 */
namespace Game;

/// <summary>The quartet's bass, a song sheet who was taken for a napkin. He pops up when somebody comes by.</summary>
public sealed class MapNPCLostBarbershop : AbstractMapInteractiveEntity
{
    public const string Found = "LostBarberFound";

    public MapNPCBarbershop[] mapNPCBarbershops = [];

    private bool isUp, reunited;

    public MapNPCLostBarbershop() => interactionDistance = 2;

    protected override MapUIInteractionDialogue? Show(PlayerInput input)
    {
        // He leaps out and whistles only once, however often he is approached. The null return
        // means that this entity adds no prompt; his talk has its own interaction.
        if (!isUp)
        {
            AudioManager.Play("find_barbershop_member");
            animator!.Play("Show");
        }

        isUp = true;
        return null;
    }

    protected override void WhenStarted()
    {
        animator!.Play("Hidden");
        Dialogue.OnMessageEvent += OnDialogueMessageEvent;
        Dialogue.OnEnded += OnDialogueEnded;
    }

    /// <summary>
    /// The component is destroyed in the middle of play, by NowFour, so its handlers must be taken
    /// off the dialogue events or they would be called after its end.
    /// </summary>
    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dialogue.OnMessageEvent -= OnDialogueMessageEvent;
        Dialogue.OnEnded -= OnDialogueEnded;
    }

    private void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != Found)
            return;
        Get<MapDialogueInteraction>()?.Destroy();
        reunited = true;
    }

    private void OnDialogueEnded()
    {
        if (!reunited)
            return;
        // Cleared at once, so that the end of a later talk does not start the farewell again.
        reunited = false;
        // Saved before the farewell plays, so that leaving the map halfway through still counts as
        // a reunion.
        Dialogue.Set(MapNPCBarbershop.Variable, 1);
        PlayerData.SaveCurrentFile();
        StartRoutine(found_cr());
    }

    private IEnumerator<Wait> found_cr()
    {
        // NowFour moves him, so it has to wait until he has ducked out of sight.
        yield return PlayThrough(QuartetPuppet.Gone);
        AudioManager.Play("world_map_level_bubble_disappear");
        foreach (var singer in mapNPCBarbershops)
            singer.NowFour();
    }
}

internal sealed class LostBarberLines() : NeighbourLines(Dialogues.LostBarber_W2, "LostBarberHome")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        yield return Say("LostBarber1");
        yield return Say(Dialogue.WasHeard(Dialogues.Quartet_W2) ? "LostBarber2" : "LostBarberUnsought");
        yield return Say("LostBarber3");
        Send(MapNPCLostBarbershop.Found);
    }
}
