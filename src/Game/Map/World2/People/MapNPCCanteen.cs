/*
 * Gives the flying bomb to whichever player lacks it, and lets the talk follow from that.
 * WhenStarted derives the dialogue variable from the unlocks, FairCanteenLines reads it, and its
 * closing message brings control back here to gift, equip and save.
 */
namespace Game;

/// <summary>At the fair the flying instructor hands out bombs.</summary>
public sealed class MapNPCCanteen : MapNPC
{
    public const int Variable = 13;
    public const string Bombs = "CanteenWeaponTwo";

    private static IEnumerable<PlayerId> Unarmed =>
        new[] { PlayerId.PlayerOne, PlayerId.PlayerTwo }.Where(static player => !Slot.IsUnlocked(player, Weapon.plane_weapon_bomb));

    /// <summary>
    /// The unlocks overrule what was saved: if even one of the two players lacks the bomb, the
    /// variable returns to 0 and the offer is made again.
    /// </summary>
    protected override void WhenStarted() => Dialogue.Set(Variable, Unarmed.Any() ? 0 : 1);

    protected override void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != Bombs)
            return;
        MapEventNotification.Current!.ShowTooltipEvent(TooltipEvent.Canteen);
        foreach (var player in Unarmed)
        {
            Slot.Gift(player, Weapon.plane_weapon_bomb);
            var loadout = Slot.Loadouts.GetPlayerLoadout(player);
            // This must come before the next line, which sets the flag it reads. An empty second
            // slot asks for the switch hint; a filled one leaves the hint as it was.
            loadout.MustNotifySwitchSHMUPWeapon |= !loadout.HasEquippedSecondarySHMUPWeapon;
            loadout.HasEquippedSecondarySHMUPWeapon = true;
        }

        Dialogue.Set(Variable, 1);
        PlayerData.SaveCurrentFile();
    }
}

internal sealed class FairCanteenLines() : NeighbourLines(Dialogues.Canteen_W2, "CanteenFairHome", "CanteenFair1", "CanteenArmed1")
{
    protected override IEnumerable<DialogueLine> Talk()
    {
        if (Dialogue.Get(MapNPCCanteen.Variable) != 0)
        {
            yield return Say("CanteenArmed1");
            yield return Say("CanteenArmed2");
            yield break;
        }

        yield return Say("CanteenFair1");
        yield return Say("CanteenFair2");
        Send(MapNPCCanteen.Bombs);
    }
}
