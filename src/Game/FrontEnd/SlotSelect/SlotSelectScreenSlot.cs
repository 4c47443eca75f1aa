/*
 * Shows one save slot on its ticket. Init reads the slot's data into the texts and flags, and
 * SetSelected passes the flags to the animator, so Init has to come first and be repeated when the
 * save changes. Punch and CutUp only set triggers; the movements and their sounds are in
 * TicketPuppet.Script.
 */
namespace Game;

/// <summary>A save slot as a ticket: who has been how far with it.</summary>
public sealed class SlotSelectScreenSlot : AbstractSceneComponent
{
    /// <summary>
    /// Completion counts up to 200 percent, and the rounded value must be exactly this for the
    /// badge.
    /// </summary>
    private const int Everything = 200;

    private static readonly Color selectedTextColor = PaperWord.Ink, unselectedTextColor = Color.Hex("#5f4d33");

    public SceneObject emptyChild = null!;
    public SceneObject mainChild = null!;
    public Text slotText = null!;
    public Text worldMapText = null!;
    public Text emptyText = null!;

    private bool isExpert;
    private bool isComplete;

    /// <summary>Nobody has come as far as the first map with it.</summary>
    public bool IsEmpty { get; private set; } = true;

    public string getSlotText() => slotText.Value;

    public void Init(int slotNumber)
    {
        var data = PlayerData.GetDataForSlot(slotNumber);
        // Either sign is enough to make it a begun slot: a session on the first map, or the
        // finished tutorial.
        IsEmpty = !data.GetMapData(Scenes.scene_map_world_1).sessionStarted && !data.IsTutorialCompleted;
        // The text for an unreadable save is set smaller, 24 instead of 32. It is seen only if the
        // slot also counts as empty.
        var (size, key) = PlayerData.IsUnreadable(slotNumber) ? (24, "SlotSelectUnreadable") : (32, "SlotSelectNew");
        emptyText.Size = size;
        emptyText.Get<LocalizationHelper>()!.ApplyTranslation(Localization.Find(key));
        emptyChild.Active = IsEmpty;
        mainChild.Active = !IsEmpty;

        var percentage = (int)MathF.Round(data.GetCompletionPercentage());
        (isExpert, isComplete) = (data.IsHardModeAvailable, percentage == Everything);
        // Slots 0 to 2 become A to C, as in "Brimble B - 37%"; any other number throws.
        slotText.Value = $"Brimble {"ABC"[slotNumber]} - {percentage}%";
        worldMapText.Value = Localization.Translate(data.CurrentMap.ToString()).text;
    }

    public void SetSelected(bool selected)
    {
        animator!.SetBool("Selected", selected);
        // An empty ticket gets neither badge, whatever the flags say.
        animator.SetBool("Begun", !IsEmpty);
        animator.SetBool("Expert", !IsEmpty && isExpert);
        animator.SetBool("Complete", !IsEmpty && isComplete);
        slotText.Color = worldMapText.Color = emptyText.Color = selected ? selectedTextColor : unselectedTextColor;
    }

    /// <summary>The doorman has seen it.</summary>
    public void Punch()
    {
        // Brings it in front of the other tickets, so that they don't cover the pliers.
        transform.SetAsLastSibling();
        animator!.SetTrigger("Punch");
    }

    /// <summary>What is left of it falls, and a new ticket takes its place.</summary>
    public void CutUp()
    {
        // The copy falls while this ticket, which the screen still refers to, slides in anew.
        // Keep.Local leaves the copy at the same place under the same parent.
        var scrap = SceneObject.Copy();
        scrap.Transform.SetParent(transform.Parent, Keep.Local);
        scrap.Get<Animator>()!.SetTrigger("Fall");
        // As long as the "Fall" clip lasts.
        scrap.Destroy(1);
        animator!.SetTrigger("Renew");
    }
}
