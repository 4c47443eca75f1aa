namespace Game;

/// <summary>Somebody on a map who can be spoken to. The walkers stand still until the camera is back with them.</summary>
public class MapDialogueInteraction : AbstractMapInteractiveEntity
{
    private const float PanTime = 0.75f, ClearOfTheHat = 0.3f;

    public Dialogues dialogueInteraction;

    /// <summary>From here to the tip of the bubble's tail, and to where the camera looks meanwhile.</summary>
    public Vector2 speechBubblePosition = new(0, 1.2f), panCameraToPosition = new(0, 1);

    /// <summary>To either side. Whoever comes from behind the speaker steps out so far, to be seen in the talk.</summary>
    public float hides = 0.65f;

    public int maxLines = -1;
    public bool tailOnTheLeft;

    private readonly MapUIInteractionDialogue?[] prompts = new MapUIInteractionDialogue?[2];

    private static IEnumerable<MapPlayerController> Walkers => Map.Current!.players.OfType<MapPlayerController>();

    protected override MapUIInteractionDialogue? Show(PlayerInput input)
    {
        var prompt = prompts[(int)input.playerId] = base.Show(input);
        prompt?.Lowest = Position.Y + speechBubblePosition.Y + ClearOfTheHat;
        return prompt;
    }

    /// <summary>Not before the prompt is open: whoever hammers through the last lines would begin again.</summary>
    protected override void Activate(MapPlayerController player)
    {
        if (prompts[(int)player.id] is not { IsAlive: true, transform.LocalScale.X: 1 } || SpeechBubble.IsUp)
            return;
        base.Activate(player);
        var bubble = SpeechBubble.Instance!;
        (bubble.basePosition, bubble.maxLines, bubble.tailOnTheLeft) = (Position + speechBubblePosition, maxLines, tailOnTheLeft);

        foreach (var walker in Walkers)
            if (walker.Position.Y > Position.Y && Math.Abs(walker.Position.X - Position.X) < hides)
                walker.StepOut(Position.X + (walker.Position.X < Position.X ? -hides : hides));
            else
                walker.Disable();

        // On the bubble, because a speaker may be gone before the last line is.
        bubble.StartRoutine(CutScene_cr(dialogueInteraction, Position + panCameraToPosition));
    }

    private static IEnumerator<Wait> CutScene_cr(Dialogues dialogue, Vector2 panPosition)
    {
        var (map, camera) = (Map.Current!, BrimbleMapCamera.Current!);
        map.CurrentState = Map.State.Event;
        camera.SetActiveCollider(false);
        var pan = camera.MoveToPosition(camera.WithinPage(panPosition), PanTime, zoom: 1);
        MapUIVignetteDialogue.Current!.FadeIn();
        yield return Wait.Frame;

        Dialogue.OnEnded += Close;
        Dialogue.Start(dialogue);
        try
        {
            while (Dialogue.IsRunning)
                yield return Wait.Frame;
        }
        finally
        {
            Dialogue.OnEnded -= Close;
        }

        // What the last line set going, a song for one, may hold the map a while longer.
        do
            yield return Wait.Frame;
        while (map.CurrentState == Map.State.Event || camera.IsCameraFarFromPlayer());
        camera.SetActiveCollider(true);
        foreach (var walker in Walkers)
            walker.Enable();

        void Close()
        {
            pan.Stop();
            MapUIVignetteDialogue.Current!.FadeOut();
            map.CurrentState = Map.State.Ready;
        }
    }
}
