namespace Game;

/// <summary>Somebody on a map who can be spoken to. The walkers stand still until the camera is back with them.</summary>
public class MapDialogueInteraction : AbstractMapInteractiveEntity
{
    private const float PanTime = 0.75f, ClearOfTheHat = 0.3f;

    // Of the way to the side, which a post may cut short
    private const float FarEnough = 0.8f;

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

        MapPlayerController[] hidden = [.. Walkers.Where(IsHidden).OrderBy(static walker => walker.Position.X)];
        foreach (var walker in Walkers.Except(hidden))
            walker.Disable();
        foreach (var walker in hidden)
            StepOut(walker, isOnTheLeft: hidden.Length == 2 ? walker == hidden[0] : walker.Position.X < Position.X);

        // On the bubble, because a speaker may be gone before the last line is.
        bubble.StartRoutine(CutScene_cr(dialogueInteraction, Position + panCameraToPosition));
    }

    private bool IsHidden(MapPlayerController walker) => PlayerWithinDistance((int)walker.id)
        && walker.Position.Y > Position.Y && Math.Abs(walker.Position.X - Position.X) < hides;

    /// <summary>Two take a side each; where one is blocked, the other will do.</summary>
    private void StepOut(MapPlayerController walker, bool isOnTheLeft)
    {
        var side = isOnTheLeft ? -hides : hides;
        var isOpen = MapRoute.IsOpen(walker.Position, new(Position.X + FarEnough * side, walker.Position.Y));
        walker.StepOut(Position.X + (isOpen ? side : -side));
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
