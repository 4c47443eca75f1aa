namespace Game;

/// <summary>A conversation in a level: the players walk to their marks, listen, and have their buttons back when it is over.</summary>
public class DialogueInteractionPoint : SpeechInteractionPoint
{
    private const string PowerUpState = "Power_Up";

    // Somebody who stands behind a crate listens from there.
    private const float LongestWalk = 4;

    // Whoever hammers through the last lines does not begin again by mistake.
    private const float RestTime = 0.4f;

    // Over a tall speaker's head a fourth line would leave the picture.
    private const int MostLines = 3;

    public Dialogues dialogueInteraction;

    /// <summary>From here to the tip of the bubble's tail.</summary>
    public Vector2 speechBubblePosition;

    /// <summary>Where in the level they stand to listen, facing right; only x counts.</summary>
    public Vector2 playerOneDialoguePosition, playerTwoDialoguePosition;

    /// <summary>Gets its trigger when all stand, and must have reached the state before the first line.</summary>
    public Animator? animatorOnStart;
    public string animationTriggerOnStart = "", animationOnStartTextName = "";

    /// <summary>Gets its trigger after the last line; nobody moves until it is in the one state, or at the end of the other.</summary>
    public Animator? animatorOnEnd;
    public string animationTriggerOnEnd = "", animationOnGiveBackInput = "", animationOnGiveBackInputAtEnd = "";

    private readonly Dictionary<LevelPlayerController, Routine> walks = [];
    private readonly HashSet<LevelPlayerController> away = [];
    private Routine? cutsceneRoutine;

    /// <summary>From the walk to the marks until the last line is gone.</summary>
    public bool conversationIsActive { get; private set; }

    protected override bool IsBusy => cutsceneRoutine is { HasEnded: false };

    private static SpeechBubble speechBubble => SpeechBubble.Instance!;

    /// <summary>Not the dead, who would be waited for in vain.</summary>
    private static IEnumerable<LevelPlayerController> Listeners =>
        PlayerManager.ids.Select(PlayerManager.GetPlayer).OfType<LevelPlayerController>().Where(IsThere);

    private bool HasBowed => !animatorOnEnd.IsAlive
        || (animationOnGiveBackInput == "" && animationOnGiveBackInputAtEnd == "")
        || (animationOnGiveBackInput != "" && animatorOnEnd.IsIn(animationOnGiveBackInput))
        || (animationOnGiveBackInputAtEnd != "" && animatorOnEnd.IsIn(animationOnGiveBackInputAtEnd)
            && animatorOnEnd.GetState().NormalisedTime > 0.99f);

    /// <summary>The heroes feel what they were given. The conversation does not end before they have.</summary>
    public static void PowerUp()
    {
        foreach (var player in Listeners)
            player.animationController.Play(PowerUpState);
    }

    /// <summary>The speaker begins without being asked.</summary>
    public virtual void BeginDialogue() => Activate();

    protected override void Activate()
    {
        if (IsBusy || SpeechBubble.IsUp)
            return;
        speechBubble.basePosition = transform.Position.AsVector2() + speechBubblePosition;
        speechBubble.maxLines = MostLines;
        cutsceneRoutine = StartRoutine(CutScene_cr());
    }

    protected virtual IEnumerator<Wait> ReactivateInputsRoutine()
    {
        speechBubble.preventQuit = true;
        while (Listeners.Any(static player => player.animationController.animator!.IsIn(PowerUpState)))
            yield return Wait.Frame;
        speechBubble.preventQuit = false;
        while (!HasBowed || IsAnyoneWalking())
            yield return Wait.Frame;
        foreach (var player in walks.Keys.Where(static player => player.IsAlive))
        {
            player.motor.ClearBufferedInput();
            player.motor.EnableInput();
            player.weaponManager.EnableInput();
        }
    }

    private static bool IsThere(LevelPlayerController player) => player.IsAlive && player.SceneObject.Active;

    private IEnumerator<Wait> CutScene_cr()
    {
        conversationIsActive = true;
        walks.Clear();
        away.Clear();
        while (IsAnyoneWalking())
            yield return Wait.Frame;
        if (animatorOnStart.IsAlive)
        {
            animatorOnStart.SetTrigger(animationTriggerOnStart);
            yield return animatorOnStart.WaitForAnimationToStart(this, animationOnStartTextName);
        }

        speechBubble.preventQuit = true;
        Dialogue.Start(dialogueInteraction);
        while (Dialogue.IsRunning)
        {
            CallToMarks();
            yield return Wait.Frame;
        }

        if (animatorOnEnd.IsAlive && animationTriggerOnEnd != "")
            animatorOnEnd.SetTrigger(animationTriggerOnEnd);
        conversationIsActive = false;
        yield return StartRoutine(ReactivateInputsRoutine());
        yield return BrimbleTime.WaitForSeconds(this, RestTime);
    }

    private bool IsAnyoneWalking()
    {
        if (conversationIsActive)
            CallToMarks();
        return walks.Values.Any(static walk => !walk.HasEnded);
    }

    /// <summary>Also whoever joins, is revived or goes on as another in the middle of it.</summary>
    private void CallToMarks()
    {
        away.UnionWith(walks.Keys.Where(static player => !IsThere(player)));
        foreach (var player in Listeners.Where(player => !walks.ContainsKey(player) || away.Remove(player)))
            walks[player] = StartRoutine(
                move_cr(player, player.id == PlayerId.PlayerOne ? playerOneDialoguePosition.X : playerTwoDialoguePosition.X));
    }

    private static IEnumerator<Wait> move_cr(LevelPlayerController player, float x)
    {
        player.weaponManager.DisableInput();
        while (IsThere(player) && (player.motor.Dashing || player.motor.IsUsingSuperOrEx))
            yield return Wait.Frame;
        if (!IsThere(player))
            yield break;
        player.DisableInput();
        using var walk = player.motor.MoveToX_cr(x, endingLookDirection: 1);
        for (var t = 0f; t < LongestWalk && IsThere(player) && walk.MoveNext(); t += BrimbleTime.Delta)
            yield return walk.Current;
        player.motor.DisableInput();
        player.motor.LookDirection = default;
    }
}
