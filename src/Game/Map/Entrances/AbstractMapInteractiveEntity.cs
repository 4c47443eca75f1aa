/*
 * Watches both players each frame and offers them a prompt while they can use this thing. Check
 * compares IsAble with what is already showed and opens or closes prompts on a change; a press of
 * Accept then goes to Activate(player), which closes that player's prompt and calls the
 * parameterless Activate for subclasses to fill. The arrays dialogues and showed are both indexed
 * by player, 0 and 1, and must be changed together with care, for their disagreement has a meaning
 * after use.
 */
namespace Game;

/// <summary>Whatever is used by walking up to it and pressing a button: entrances, ladders, people.</summary>
public abstract class AbstractMapInteractiveEntity : MapSprite
{
    // The press that ended the scene before must not begin another
    private const float LockTime = 1;

    public Interactor interactor = Interactor.Either;
    public Vector2 interactionPoint;
    public float interactionDistance = 1;
    public AbstractUIInteractionDialogue.Properties dialogueProperties = new();

    /// <summary>Of the prompt, from the feet of its player.</summary>
    public Vector2 dialogueOffset = new(0, 1.3f);
    public PositionProperties returnPositions = new();
    public bool playerCanWalkBehind = true;

    /// <summary>
    /// An entry is null while that player has no prompt. After use it is null although showed stays
    /// true, and this keeps Check from opening the prompt again until the player has left and come
    /// back.
    /// </summary>
    private readonly MapUIInteractionDialogue?[] dialogues = new MapUIInteractionDialogue?[2];
    private readonly bool[] showed = new bool[2];
    /// <summary>
    /// Holds back prompts as well as presses, until unlock_cr clears it.
    /// </summary>
    private bool lockInput = true;

    public event Action? OnActivateEvent;

    public enum Interactor { Brimble, Tolvar, Either, Both }

    public enum State
    {
        Inactive,
        Ready,

        /// <summary>Used; it waits until its players come anew.</summary>
        Activated,
    }

    public State state { get; protected set; }

    public MapPlayerController? playerActivating { get; private set; }

    protected override bool ChangesDepth => playerCanWalkBehind;

    /// <summary>Here the players will stand when they come back to this map.</summary>
    public void StoreReturnPositions()
    {
        var data = PlayerData.Data.CurrentMapData;
        data.playerOnePosition = new(Position + (PlayerManager.Multiplayer ? returnPositions.playerOne : returnPositions.singlePlayer), 0);
        data.playerTwoPosition = new(Position + returnPositions.playerTwo, 0);
    }

    /// <summary>
    /// An empty player slot counts as out of reach; a distance of exactly interactionDistance
    /// counts as within.
    /// </summary>
    public bool PlayerWithinDistance(int i) => Map.Current!.players[i] is { } player && CanReach(player)
        && Vector2.Distance(Position + interactionPoint, player.Position) <= interactionDistance;

    public bool AbleToActivate() => IsAble(0) || IsAble(1);

    protected virtual bool CanReach(MapPlayerController player) => player.state == MapPlayerController.State.Walking;

    /// <summary>Shows a prompt to who has come, and takes it from who has gone.</summary>
    protected virtual void Check()
    {
        for (var i = 0; i < showed.Length; i++)
        {
            if (showed[i] == IsAble(i))
                continue;
            // Reached just when the two differ, so the flip brings showed in line with IsAble.
            // When it turns true, the player is known to exist, which the lookup below relies on.
            showed[i] = !showed[i];
            if (!showed[i])
                Hide(dialogues[i]);
            dialogues[i] = showed[i] ? Show(Map.Current!.players[i]!.input) : null;
        }
    }

    /// <summary>Offers itself again to who has just used it, or to the partner he left behind.</summary>
    protected virtual void ReCheck()
    {
        // Forgetting that the prompt was showed makes Check see a new arrival, if the player is
        // still able to use it.
        if (playerActivating is { } player && dialogues[(int)player.id] is null)
            showed[(int)player.id] = false;
        Check();
        // Needed for a partner whose prompt never closed: if player one climbs away and player two
        // stays, Check finds no change for two, and the state would remain Activated and ignore
        // the press.
        if (Array.Exists(dialogues, static prompt => prompt is not null))
            state = State.Ready;
    }

    protected virtual void Activate(MapPlayerController player)
    {
        // Show may return null in a subclass, so a player can count as showed and still have
        // nothing to press.
        if (dialogues[(int)player.id] is not { } prompt)
            return;
        // Player and state are set before the event and the hook run, so both can read them.
        prompt.Close();
        (dialogues[(int)player.id], playerActivating, state) = (null, player, State.Activated);
        OnActivateEvent?.Invoke();
        Activate();
    }

    protected virtual void Activate() { }

    protected virtual MapUIInteractionDialogue? Show(PlayerInput input)
    {
        AudioManager.Play("world_map_level_bubble_appear");
        state = State.Ready;
        return MapUIInteractionDialogue.Create(dialogueProperties, input, dialogueOffset);
    }

    protected virtual void Hide(MapUIInteractionDialogue? dialogue)
    {
        if (!dialogue.IsAlive)
            return;
        AudioManager.Play("world_map_level_bubble_disappear");
        dialogue.Close();
        state = State.Inactive;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        StartRoutine(unlock_cr());
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (lockInput || InterruptingPrompt.IsInterrupting())
            return;
        Check();
        // Prompts are still kept up to date above; it is just the press that is ignored here.
        if (state == State.Activated || AbstractMapSceneStartUI.IsAnyOpen || MapEventNotification.Current is { showing: true })
            return;

        var players = Map.Current!.players;
        // A true showed[i] means that the player exists, and for Both that the partner was in
        // reach too. One of them must press in this frame while the other may simply hold the
        // button. If both press at once, player 0 is taken and the loop ends.
        for (var i = 0; i < players.Length; i++)
            if (showed[i] && players[i]!.input.actions.GetButtonDown(BrimbleButton.Accept)
                && (interactor != Interactor.Both || players[1 - i]!.input.actions.GetButton(BrimbleButton.Accept)))
            {
                Activate(players[i]!);
                return;
            }
    }

    private bool IsAble(int i) => Map.Current!.CurrentState == Map.State.Ready && PlayerWithinDistance(i) && interactor switch
    {
        Interactor.Brimble => i == 0,
        Interactor.Tolvar => i == 1,
        Interactor.Both => PlayerWithinDistance(1 - i),
        _ => true,
    };

    private IEnumerator<Wait> unlock_cr()
    {
        yield return Wait.Seconds(LockTime);
        lockInput = false;
    }

    /// <summary>From where it stands.</summary>
    public sealed class PositionProperties
    {
        public Vector2 singlePlayer = new(0, -0.6f);
        public Vector2 playerOne = new(-0.4f, -0.6f);
        public Vector2 playerTwo = new(0.4f, -0.6f);
    }
}

/// <summary>A door that does not open. No map has one yet.</summary>
public sealed class MapLockedEntity : AbstractMapInteractiveEntity;
