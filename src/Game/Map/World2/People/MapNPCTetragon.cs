/*
 * Fades a mirror figure in when a player comes near and out when all have left, and records that
 * it was seen. That record is the scholar's dialogue variable, so ScholarLines changes its talk
 * after the first sighting. Show and Hide both go through Fade, which owns the one running tween.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A reflection with four corners and nobody to reflect. It is seen only from near by.</summary>
public sealed class MapNPCTetragon : AbstractMapInteractiveEntity
{
    public const int dialogueScholarVariableID = 11, Seen = 3;

    private const float Opacity = 0.65f, FadeTime = 0.5f;

    internal static readonly AnimatorScript Script = PegPuppet.Script("Tetragon",
        [Bob("body", 6), Breathe("ripple", 0.15)],
        Once(1.8, Pose(0.5, Scale("body", -1, 1), Swap("mouth", "oh")), Hold(1.2), Settle(1.8)));

    private Renderer figure = null!;
    private Routine? fade;

    public MapNPCTetragon() => interactionDistance = 1.9f;

    protected override void WhenStarted()
    {
        figure = GetInChildren<Renderer>()!;
        // Only the alpha is taken away: the figure is present from the start and unseen until the
        // first Show.
        figure.Color = Color.White with { A = 0 };
    }

    protected override MapUIInteractionDialogue? Show(PlayerInput input)
    {
        // Guarded so that the file is written at the first sighting and not at every approach.
        if (Dialogue.Get(dialogueScholarVariableID) != Seen)
        {
            Dialogue.Set(dialogueScholarVariableID, Seen);
            PlayerData.SaveCurrentFile();
        }

        Fade(Opacity);
        return null;
    }

    /// <summary>Not while it speaks, nor while the other player is still near.</summary>
    protected override void Hide(MapUIInteractionDialogue? dialogue)
    {
        // The map must be Ready and the first player Walking, which keeps the figure visible
        // during talk. The list pattern wants exactly two entries but lets the second be null, as
        // when one person plays.
        if (Map.Current is { CurrentState: Map.State.Ready, players: [{ state: MapPlayerController.State.Walking }, _] }
            && !AbleToActivate())
            Fade(0);
    }

    private void Fade(float end)
    {
        // The old tween must stop, or two would write the colour in turn. The new one starts from
        // the present alpha, so turning back at 0.3 gives no jump.
        fade?.Stop();
        fade = TweenValue(figure.Color.A, end, FadeTime, EaseUtils.EaseType.easeInOutCubic,
            alpha => figure.Color = Color.White with { A = alpha });
    }
}

internal sealed class TetragonLines() : NeighbourLines(Dialogues.Tetragon_W2, "TetragonHome", "Tetragon1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        yield return Say("Tetragon1");
        yield return Say("Tetragon2");
        yield return Say("Tetragon3");
        Send("TetragonGift");
    }
}
