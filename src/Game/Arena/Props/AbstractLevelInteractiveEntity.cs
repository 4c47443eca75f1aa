namespace Game;

/// <summary>A door, a sign, a friend: whoever stands close is shown a button, and something happens when they press it.</summary>
public abstract class AbstractLevelInteractiveEntity : AbstractPausableComponent
{
    // Two players have two keys, and one card must not hide the other.
    private static readonly Vector2 SecondPrompt = new(0, 68);

    public Interactor interactor = Interactor.Either;

    /// <summary>From the object to where players must stand, and how close.</summary>
    public Vector2 interactionPoint;
    public float interactionDistance = 100;

    public AbstractUIInteractionDialogue.Properties dialogueProperties = new();
    public Vector2 dialogueOffset;

    /// <summary>The prompt follows its player.</summary>
    public bool hasTarget = true;

    // A prompt for each player in reach.
    private readonly Dictionary<PlayerId, LevelUIInteractionDialogue> dialogues = [];
    private bool lastInteractable;

    public event Action? OnActivateEvent;

    public enum Interactor
    {
        Brimble,
        Tolvar,
        Either,
        Both,
    }

    public enum State
    {
        Inactive,
        Ready,
        Activated,
    }

    public State state { get; protected set; }

    /// <summary>The last one.</summary>
    public AbstractPlayerController? playerActivating { get; private set; }

    /// <summary>Only while its prompt is up.</summary>
    public void Activate(AbstractPlayerController player)
    {
        if (dialogues.Count == 0)
            return;
        playerActivating = player;
        foreach (var id in PlayerManager.ids)
            ClosePrompt(id);
        state = State.Activated;
        OnActivateEvent?.Invoke();
        Activate();
    }

    protected virtual void Activate() { }

    protected virtual void Show(PlayerId playerId)
    {
        dialogueProperties.text = "";
        OpenPrompt(playerId, LevelUIInteractionDialogue.TailPosition.Bottom);
    }

    protected virtual void Hide(PlayerId playerId)
    {
        ClosePrompt(playerId);
        if (dialogues.Count == 0)
            state = State.Inactive;
    }

    protected void OpenPrompt(PlayerId playerId, LevelUIInteractionDialogue.TailPosition tail)
    {
        state = State.Ready;
        var player = PlayerManager.GetPlayer(playerId)!.input;
        var offset = !hasTarget && playerId == PlayerId.PlayerTwo ? dialogueOffset + SecondPrompt : dialogueOffset;
        dialogues[playerId] = LevelUIInteractionDialogue.Create(dialogueProperties, player, offset, 0, tail, hasTarget);
    }

    /// <summary>What was activated rests until everyone has left.</summary>
    protected virtual void Check()
    {
        var wasInteractable = lastInteractable;
        lastInteractable = AbleToActivate();
        foreach (var player in PlayerManager.ids)
        {
            var isWanted = lastInteractable && PlayerWithinDistance(player);
            if (isWanted == dialogues.ContainsKey(player))
                continue;
            if (!isWanted)
                Hide(player);
            else if (!wasInteractable || state == State.Ready)
                Show(player);
        }
    }

    /// <summary>Takes the prompts down. The next check finds everybody as if they had just come.</summary>
    protected void Rest()
    {
        lastInteractable = false;
        foreach (var player in PlayerManager.ids)
            if (dialogues.ContainsKey(player))
                Hide(player);
    }

    protected bool AbleToActivate()
    {
        var (one, two) = (PlayerWithinDistance(PlayerId.PlayerOne), PlayerWithinDistance(PlayerId.PlayerTwo));
        return interactor switch
        {
            Interactor.Brimble => one,
            Interactor.Tolvar => two,
            Interactor.Either => one || two,
            _ => one && two,
        };
    }

    protected bool PlayerWithinDistance(PlayerId id) =>
        PlayerManager.GetPlayer(id) is { } player
        && ((player.transform.Position - transform.Position).AsVector2() - interactionPoint).Length() <= interactionDistance;

    protected bool PlayerIsDashing(PlayerId id) => PlayerManager.GetPlayer(id) is LevelPlayerController { motor.Dashing: true };

    protected override void EachStep()
    {
        Check();
        if (state == State.Activated)
            return;
        if (interactor != Interactor.Tolvar && Presses(PlayerId.PlayerOne, PlayerId.PlayerTwo))
            Activate(PlayerManager.GetPlayer(PlayerId.PlayerOne)!);
        else if (interactor != Interactor.Brimble && Presses(PlayerId.PlayerTwo, PlayerId.PlayerOne))
            Activate(PlayerManager.GetPlayer(PlayerId.PlayerTwo)!);
    }

    /// <summary>What takes both must be held by one while the other presses.</summary>
    private bool Presses(PlayerId id, PlayerId other) =>
        Stands(id) && PlayerManager.GetPlayerInput(id).GetButtonDown(BrimbleButton.Accept)
        && (interactor != Interactor.Both || (Stands(other) && PlayerManager.GetPlayerInput(other).GetButton(BrimbleButton.Accept)));

    private bool Stands(PlayerId id) => PlayerWithinDistance(id) && !PlayerIsDashing(id);

    private void ClosePrompt(PlayerId id)
    {
        if (dialogues.Remove(id, out var dialogue) && dialogue.IsAlive)
            dialogue.Close();
    }
}
