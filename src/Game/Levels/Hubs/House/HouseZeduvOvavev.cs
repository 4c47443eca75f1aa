/*
 * Turns dialogue events into the host's gestures and voice. While a dialogue runs, IsTalking keeps
 * his animator in the talking states, whose rounds call back LoopAnimation to vary them. The
 * messages from HouseLines bring out the flask and then pop it, and the clip calls Spray at the
 * right moment. Each line's metadata picks a mood sound and, for two moods, a gesture as well.
 */
namespace Game;

/// <summary>The old mole. He talks with his hands, and every line has its own noise.</summary>
public sealed class HouseZeduvOvavev : DialogueInteractionPoint
{
    /// <summary>
    /// Measured from his own position: at (330, -200) the fizz starts at (100, -10).
    /// </summary>
    private static readonly Vector3 FlaskMouth = new(-230, 190, 0);

    public Effect fizz = null!;

    // Each mood has two takes, heard in turn.
    private readonly HashSet<string> secondTakes = [];
    private string? lastDialogueSFXName;
    /// <summary>
    /// Rounds left before the next change. With 3, the ends of the rounds count 2, 1, 0, and the
    /// third one sets Continue and draws a new number.
    /// </summary>
    private int nbLoopsAnimator;

    /// <summary>At the end of each round of a gesture: after a few he finds another.</summary>
    public void LoopAnimation()
    {
        if (--nbLoopsAnimator > 0)
            return;
        animator!.SetTrigger("Continue");
        nbLoopsAnimator = Chance.Int(2, 7);
    }

    /// <summary>The cork is out, and the heroes get it all.</summary>
    public void Spray()
    {
        fizz.Create(transform.Position + FlaskMouth);
        foreach (var player in World.FindAll<LevelPlayerController>())
            fizz.Create(player.center);
    }

    protected override void WhenStarted()
    {
        Dialogue.OnStarted += StartTalking;
        Dialogue.OnTextPhase += OnDialogueTextSound;
        Dialogue.OnMessageEvent += OnDialogueMessageEvent;
        Dialogue.OnEnded += StopTalking;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dialogue.OnStarted -= StartTalking;
        Dialogue.OnTextPhase -= OnDialogueTextSound;
        Dialogue.OnMessageEvent -= OnDialogueMessageEvent;
        Dialogue.OnEnded -= StopTalking;
    }

    private void StartTalking()
    {
        animator!.SetBool("IsTalking", true);
        nbLoopsAnimator = Chance.Int(2, 7);
    }

    private void StopTalking() => animator!.SetBool("IsTalking", false);

    /// <summary>
    /// Continue serves twice: in the talking states it changes the gesture, and in Bottle_Loop it
    /// pops the cork.
    /// </summary>
    private void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message == HouseLines.Bottle)
            animator!.SetTrigger("Bottle");
        else if (message == HouseLines.FirstWeapon)
            animator!.SetTrigger("Continue");
    }

    private void OnDialogueTextSound(DialogueLine line)
    {
        // Comes before the mood test, so that a line without a mood also cuts off the voice of the
        // last one.
        if (lastDialogueSFXName is not null)
            AudioManager.Stop(lastDialogueSFXName);
        if (line.Metadata is not (HouseLines.Excited or HouseLines.Laugh or HouseLines.Mutter or HouseLines.Story))
            return;
        // Remove tells whether the mood was in the set and clears it at once, so the takes
        // alternate: the first laugh plays "host_laugh", the second "host_laugh2", the third
        // "host_laugh" again.
        var isSecond = secondTakes.Remove(line.Metadata);
        if (!isSecond)
            secondTakes.Add(line.Metadata);
        lastDialogueSFXName = $"host_{line.Metadata}{(isSecond ? "2" : "")}";
        AudioManager.Play(lastDialogueSFXName);
        // The script declares triggers for these two moods; the others are heard but have no
        // gesture of their own.
        if (line.Metadata is HouseLines.Excited or HouseLines.Laugh)
            animator!.SetTrigger(line.Metadata);
    }
}
