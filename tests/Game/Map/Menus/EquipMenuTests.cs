/*
 * Drives the map's equip menu with key presses and checks the loadout it leaves behind. Unpack
 * visits the map and opens the menu, Press moves about in it, and IsOpen, Menu and Loadout ask the
 * game for the outcome. Where storing matters, a test unloads the data or restarts between the
 * change and the check.
 */
using static Game.BrimbleButton;
using static Game.PlayerId;
using static Game.Tests.Rambler;
using static Game.Weapon;

namespace Game.Tests;

public sealed class EquipMenuTests : MapTest
{
    private const Weapon Pea = level_weapon_peashot, Spread = level_weapon_spreadshot, Empty = Weapon.None;

    private static MapEquipUI Menu => MapEquipUI.Current!;

    private static bool IsOpen => Menu.CurrentState == MapEquipUI.State.Active;

    /// <summary>
    /// Has to be read anew each time, as the tests replace PlayerData.Data by unloading and
    /// restarting.
    /// </summary>
    private static PlayerData.PlayerLoadouts.PlayerLoadout Loadout => PlayerData.Data.Loadouts.playerOne;

    /// <summary>With time for the card to turn after each.</summary>
    internal static void Press(PlayerId player, params BrimbleButton[] buttons)
    {
        foreach (var button in buttons)
        {
            Tap(button, player);
            Frames(12);
        }
    }

    /// <summary>
    /// Taking what the other hand holds swaps the two: with Spread in the second hand, MenuRight
    /// and Accept put it in the first, and Pea moves to the second.
    /// </summary>
    [Theory]
    [InlineData(Empty, new[] { MenuRight, Accept }, Spread, Empty)]
    [InlineData(Empty, new[] { MenuDown, Accept }, Pea, Empty)] // Not owned
    [InlineData(Empty, new[] { NextPage, Accept }, Pea, Empty)] // The only weapon stays in the first hand.
    [InlineData(Empty, new[] { NextPage, MenuRight, Accept }, Pea, Spread)]
    [InlineData(Spread, new[] { MenuRight, Accept }, Spread, Pea)]
    [InlineData(Spread, new[] { NextPage, MenuLeft, MenuLeft, MenuUp, Accept }, Spread, Pea)]
    public void NoHandEndsUpWithWhatItMustNotHold(Weapon held, BrimbleButton[] buttons, Weapon first, Weapon second)
    {
        PlayerData.Data.Gift(PlayerOne, Spread);
        Loadout.secondaryWeapon = held;
        Unpack();
        // The last press is held back, so that the hint can be read while the cursor still rests
        // on the weapon.
        Press(PlayerOne, [Accept, .. buttons[..^1]]);
        // The hint is due only where the coming Accept changes something, so not on the weapon
        // that isn't owned.
        Assert.Equal((first, second) != (Pea, held), Menu.playerOne.backSelect.takeHint.Active);
        Press(PlayerOne, buttons[^1], EquipMenu, Cancel);
        Assert.Equal((first, second, false), (Loadout.primaryWeapon, Loadout.secondaryWeapon, IsOpen));
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        AssertNoComplaints();

        // As after a power cut
        PlayerData.Unload();
        Assert.Equal((first, second), (Loadout.primaryWeapon, Loadout.secondaryWeapon));
    }

    [Fact]
    public void TheFirstWhoIsDoneWaitsAndMayThinkAgain()
    {
        Unpack(players: 2);
        // These presses leave player one not waiting, so player two's Cancel alone can't close the
        // menu.
        Press(PlayerOne, Cancel, Cancel, Accept);
        Press(PlayerTwo, Cancel);
        Assert.Equal((true, false, true), (IsOpen, Menu.playerOne.ReadyAndWaiting, Menu.playerTwo.ReadyAndWaiting));
        Press(PlayerOne, Cancel);
        Assert.False(IsOpen);
    }

    [Fact]
    public void ClosingTheWindowKeepsWhatIsPacked()
    {
        PlayerData.Data.Gift(PlayerOne, Spread);
        Unpack();
        Press(PlayerOne, Accept, MenuRight, Accept);
        // The menu is still open, so the choice has to be stored without the usual closing.
        World.TellQuitting();
        Folder.Restart();
        Assert.Equal(Spread, Loadout.primaryWeapon);
    }

    [Fact]
    public void APartnerMayLeaveWhileTheCardTurns()
    {
        Unpack(players: 2);
        // Tap passes two frames only; Press would add twelve, and the partner would leave too
        // late.
        Tap(Cancel);
        PlayerManager.PlayerLeave(PlayerTwo);
        Frames(3);
        Press(PlayerOne, Cancel);
        Assert.False(IsOpen);
    }

    [Fact]
    public void ItStaysShutAtAnEntranceAndDuringATalk()
    {
        Visit();
        Open((AbstractMapEntrance)Map.Current!.firstNode);
        Press(PlayerOne, EquipMenu);
        Assert.False(IsOpen);
        Press(PlayerOne, Cancel);

        // Otherwise the Accept meant for the person could go to this entrance, where the player
        // still stands.
        Map.Current.firstNode.Enabled = false;
        var person = Place(new MapDialogueInteraction { dialogueInteraction = Dialogues.Zeduvovavev_W1 });
        // Doorstep turned round: the player already stands where one talks to this person.
        person.Position = Brimble.Position - person.returnPositions.singlePlayer;
        Frames(90);
        Tap(Accept);
        Until(static () => SpeechBubble.IsUp);
        // With the map forced back to Ready, the talk itself has to keep the menu shut.
        Map.Current.CurrentState = Map.State.Ready;
        Press(PlayerOne, EquipMenu);
        Assert.False(IsOpen);
    }

    [Fact]
    public void TheChecklistTellsWhatWasPlayedInTheWorldsThatWereReached()
    {
        Complete(Level.world1BossLevels);
        var slime = PlayerData.Data.GetLevelData(Levels.Slime);
        (slime.played, slime.bestTime, slime.grade, slime.difficultyBeaten) = (true, 83.7f, LevelScoringData.Grade.APlus, Level.Mode.Hard);
        Unpack();
        Press(PlayerOne, MenuRight, MenuRight, MenuRight, MenuRight, Accept);
        var list = Menu.playerOne.checkList;
        var (unknown, known) = (list.checklistItems[0], list.checklistItems[1]);
        Assert.Equal(("?????", "?", "?"), (unknown.descriptionText.Value, unknown.gradeText.Value, unknown.timeText.Value));
        // 83.7 seconds make 1:23, as the fraction is cut and not rounded. A win on Hard shows the
        // hard mark alone.
        Assert.Equal((Level.GetLevelName(Levels.Slime), "A+", "1:23", false, true),
            (known.descriptionText.Value, known.gradeText.Value, known.timeText.Value,
                known.checkMark.Enabled, known.checkMarkHard.Enabled));

        Press(PlayerOne, MenuRight, MenuRight, MenuRight);
        // Three steps would lead to the fourth tab if it were open. The rows serve the tabs in
        // turn, so the slime's mark has to go.
        Assert.Equal(1, Array.FindIndex(list.worldSelectionIcons, tab => tab.iconImage.Sprite == list.lightTab));
        Assert.False(known.checkMarkHard.Enabled);
    }

    /// <summary>
    /// An empty first hand takes over the second's weapon, and a duplicate is dropped. An unknown
    /// first weapon becomes Pea, while a fitting second one stays where it is. Only Spread is
    /// gifted, so the charge and the charm go.
    /// </summary>
    [Theory]
    [InlineData(Empty, Empty, Pea, Empty)]
    [InlineData(Empty, Spread, Spread, Empty)]
    [InlineData(Spread, Spread, Spread, Empty)]
    [InlineData(plane_weapon_peashot, level_weapon_charge, Pea, Empty)]
    [InlineData((Weapon)7, Spread, Pea, Spread)]
    [InlineData(Spread, Pea, Spread, Pea)]
    public void OfASenselessLoadoutWhatFitsIsKept(Weapon storedFirst, Weapon storedSecond, Weapon first, Weapon second)
    {
        PlayerData.Data.Gift(PlayerOne, Spread);
        (Loadout.primaryWeapon, Loadout.secondaryWeapon) = (storedFirst, storedSecond);
        (Loadout.super, Loadout.charm) = (Game.Super.plane_super_bomb, Charm.charm_health_up_2);
        PlayerData.SaveCurrentFile();
        Folder.Restart();
        Assert.Equal((first, second, Game.Super.None, Charm.None),
            (Loadout.primaryWeapon, Loadout.secondaryWeapon, Loadout.super, Loadout.charm));
    }

    private static void Unpack(int players = 1)
    {
        Visit(players: players);
        GetReady();
        Press(PlayerOne, EquipMenu);
        Assert.True(IsOpen);
    }
}
