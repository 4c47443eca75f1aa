namespace Game;

/// <summary>Tells a player to plug the controller in again, or to go on with another.</summary>
public sealed class ControllerDisconnectedPrompt : InterruptingPrompt
{
    // The press that brought the controller back does nothing else.
    private const int FRAMES_UNTIL_DISMISSED = 2;

    private static ControllerDisconnectedPrompt? instance;

    public static ControllerDisconnectedPrompt? Instance => instance.IsAlive ? instance : null;

    public PlayerId currentPlayer { get; private set; }

    public bool allowedToShow { get; set; }

    public void Show(PlayerId player)
    {
        currentPlayer = player;
        PlayerManager.OnDisconnectPromptDisplayed(player);
        Show();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        instance = Instance ?? this;
    }

    /// <summary>Requests that are still waiting when it hides end with it, so it is dismissed once.</summary>
    protected override void EachFrame()
    {
        if (!PlayerManager.IsControllerDisconnected(currentPlayer))
            FrameDelayedCallback(Dismiss, FRAMES_UNTIL_DISMISSED);
    }
}
