/*
 * Runs the host's side of a conversation and supplies its lines. VizeGateLines picks a script from
 * the booth's id and its saved variable, and each line may carry the Threat mark. Speak answers
 * every text phase with the matching voice and pose, and FallSilent returns him to idle at the
 * end. Once LeaveAfterTalking has been called, the talk ends in his Exit clip, which calls
 * SetDisappearBool on its way.
 */
namespace Game;

/// <summary>The host of the palace, at his ticket booth. Each line either flatters or threatens.</summary>
public sealed class VizeGateLevelZozoDire : DialogueInteractionPoint
{
    private const string SweetVoice = "vizegate_zozodire_flatter", SourVoice = "vizegate_zozodire_threaten";

    public Effect tickets = null!;

    /// <summary>With nothing left to guard, he folds himself up after his last line.</summary>
    public void LeaveAfterTalking() => (animatorOnEnd, animationTriggerOnEnd, animationOnGiveBackInput) = (animator, "Exit", "Gone");

    public void SetDisappearBool()
    {
        tickets.Create(transform.Position + new Vector3(0, 260, 0));
        PlayerData.Data.CurrentMapData.hasZozoDireDisappeared = true;
        PlayerData.SaveCurrentFile();
    }

    protected override void WhenStarted()
    {
        Dialogue.OnTextPhase += Speak;
        Dialogue.OnEnded += FallSilent;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        Dialogue.OnTextPhase -= Speak;
        Dialogue.OnEnded -= FallSilent;
    }

    protected override IEnumerator<Wait> ReactivateInputsRoutine()
    {
        // The base routine must finish before his state is checked: he is switched off only if the
        // exit has reached Gone, and otherwise stays to be spoken to again.
        yield return StartRoutine(base.ReactivateInputsRoutine());
        SceneObject.Active = !animator!.IsIn("Gone");
    }

    private void Speak(DialogueLine line)
    {
        var threatens = line.Metadata == VizeGateLines.Threat;
        // Both voices are stopped first, so a quickly skipped line cannot go on under the next
        // one, whichever tone it had.
        AudioManager.Stop(SweetVoice);
        AudioManager.Stop(SourVoice);
        AudioManager.Play(threatens ? SourVoice : SweetVoice);
        animator!.Play(threatens ? "Threaten" : "Flatter");
    }

    private void FallSilent() => animator!.Play("Idle");
}

/// <summary>What he says at his two booths.</summary>
internal sealed class VizeGateLines() : DialogueTree(Dialogues.Zozodire_W1, Dialogues.Zozodire_W2)
{
    public const string Threat = "threat";

    // His variables, and what they may hold
    public const int Garden = 16, GardenAgain = 1, GardenOpen = 2;
    /// <summary>
    /// FairOpen and GardenAgain are both 1 without clashing, because each booth has its own
    /// variable.
    /// </summary>
    public const int Fair = 17, FairOpen = 1;

    /// <summary>
    /// The first matching arm wins. In the garden 2 gives the open lines, 1 the short reminder and
    /// anything else the introduction, so the hasVisitedDieHouse arm is reached only at the fair,
    /// and only while the way is shut.
    /// </summary>
    public override IEnumerable<DialogueLine> Lines() => (Id, Dialogue.Get(Id == Dialogues.Zozodire_W1 ? Garden : Fair)) switch
    {
        (Dialogues.Zozodire_W1, GardenOpen) => [Say("ZozoGardenOpen1"), Say("ZozoGardenOpen2", Threat), Say("ZozoGardenOpen3")],
        (Dialogues.Zozodire_W1, GardenAgain) => [Say("ZozoGardenAgain1"), Say("ZozoGardenAgain2", Threat)],
        (Dialogues.Zozodire_W1, _) => [Say("ZozoGarden1"), Say("ZozoGarden2"), Say("ZozoGarden3", Threat), Say("ZozoGarden4")],
        (_, FairOpen) => [Say("ZozoFairOpen1", Threat), Say("ZozoFairOpen2"), Say("ZozoFairOpen3", Threat)],
        _ when PlayerData.Data.CurrentMapData.hasVisitedDieHouse => [Say("ZozoFairAgain1"), Say("ZozoFairAgain2", Threat)],
        _ => [Say("ZozoFair1"), Say("ZozoFair2", Threat), Say("ZozoFair3")],
    };
}
