/*
 * Carries the end of a won mausoleum: the level calls BeginDialogue, Dialogue's events drive the
 * queen's voice and blessing, and once the speech is over the last map loads. The line tree below
 * picks the text and sends PowerUpGiven, which OnMessageEvent turns into her gesture, a sound and
 * the power-up.
 */
namespace Game;

/// <summary>The queen's thanks, and the way back to the map.</summary>
public sealed class MausoleumDialogueInteraction : DialogueInteractionPoint
{
    private const string Voice = "mausoleum_queen_ghost_speech";

    public Animator queenAnimator = null!;

    public override void BeginDialogue()
    {
        base.BeginDialogue();
        queenAnimator.SetBool("Talking", true);
    }

    /// <summary>Nobody speaks to a queen first.</summary>
    protected override void Check() { }

    protected override void WhenStarted()
    {
        Dialogue.OnTextPhase += Speak;
        Dialogue.OnMessageEvent += OnMessageEvent;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Without this Dialogue would go on calling a destroyed object.
        Dialogue.OnTextPhase -= Speak;
        Dialogue.OnMessageEvent -= OnMessageEvent;
    }

    protected override IEnumerator<Wait> ReactivateInputsRoutine()
    {
        // Waits for the base routine to finish first, so she keeps talking until then, and the map
        // loads half a second later.
        yield return StartRoutine(base.ReactivateInputsRoutine());
        queenAnimator.SetBool("Talking", false);
        yield return WaitFor(0.5f);
        SceneLoader.LoadLastMap();
    }

    private void Speak(DialogueLine line)
    {
        AudioManager.Stop(Voice);
        AudioManager.Play(Voice);
    }

    private void OnMessageEvent(string message, string metadata)
    {
        if (message != MausoleumLines.PowerUpGiven)
            return;
        queenAnimator.SetTrigger("Bless");
        PlayHere("player_power_up");
        PowerUp();
    }
}

/// <summary>Three sisters. Each has one gift, and for whoever comes again a word on how to use it.</summary>
internal sealed class MausoleumLines() : DialogueTree(Dialogues.Queen_R1, Dialogues.Queen_R2, Dialogues.Queen_W3)
{
    public const string PowerUpGiven = "PowerUpGiven";

    public override IEnumerable<DialogueLine> Lines()
    {
        var queen = Id switch { Dialogues.Queen_R1 => "QueenGarden", Dialogues.Queen_R2 => "QueenFair", _ => "QueenHarbour" };
        // The level's OnWin sets this when the gift is new. At the fair that gives QueenFair1 to
        // QueenFair3, the message and QueenFairAdvice; otherwise QueenFairAgain and
        // QueenFairAdvice.
        if (Level.SuperUnlocked)
        {
            yield return Say($"{queen}1");
            yield return Say($"{queen}2");
            yield return Say($"{queen}3");
            Send(PowerUpGiven);
            Linger(1.2f);
        }
        else
            yield return Say($"{queen}Again");
        yield return Say($"{queen}Advice");
    }
}
