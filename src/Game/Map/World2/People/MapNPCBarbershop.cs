/*
 * Keeps the singers and their talk in step with whether the quartet is whole, which one dialogue
 * variable records. WhenStarted reads it when the map is entered, while MapNPCLostBarbershop sets
 * it during play and then calls NowFour on every singer. QuartetLines chooses between trio and
 * quartet by the same variable.
 */
namespace Game;

/// <summary>One of the quartet.</summary>
public sealed class MapNPCBarbershop : MapNPC
{
    public const int Variable = 10;

    /// <summary>Only for the one who is not there yet.</summary>
    public Vector2? fourPosition;

    public static bool AreFour => Dialogue.Get(Variable) > 0;

    public void NowFour()
    {
        animator!.SetBool("four", true);
        if (fourPosition is { } place)
            transform.Position = new(place, place.Y);
        // The bass loses his own talk here and speaks from now on through the quartet's. The
        // singers at home have no MapNPCLostBarbershop, hence the null checks.
        Get<MapDialogueInteraction>()?.Destroy();
        Get<MapNPCLostBarbershop>()?.Destroy();
    }

    protected override void WhenStarted()
    {
        if (AreFour)
            NowFour();
    }
}

internal sealed class QuartetLines() : NeighbourLines(Dialogues.Quartet_W2, "QuartetHome", "Quartet1")
{
    protected override string Reporter => "tenor";

    protected override IEnumerable<DialogueLine> Talk()
    {
        if (!MapNPCBarbershop.AreFour)
        {
            yield return Say("Trio1", "lead");
            yield return Say("Trio2", "tenor");
            yield return Say("Trio3", "baritone");
            yield break;
        }

        yield return Say("Quartet1", "lead");
        yield return Say("Quartet2", "baritone");
        yield return Say("Quartet3", "bass");
        Send(MapNPCBarbershopSong.Sing);
    }
}
