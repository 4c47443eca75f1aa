/*
 * Buys in the shop with one or two players and checks purse, disk and the way out. Open fills
 * player one's purse, visits the shop and waits until the counter takes orders; Work then presses
 * buttons at one counter, each only when that counter is Selecting. Tests about hasty or repeated
 * presses use Tap instead, which doesn't wait for this. One and Two are looked up through
 * ShopScene.Current and so work only while the shop is open.
 */
using static Game.BrimbleButton;
using static Game.PlayerId;
using static Game.Tests.Rambler;
using State = Game.ShopScenePlayer.State;

namespace Game.Tests;

public sealed class ShopTests : MapTest
{
    private static ShopScenePlayer One => ShopScene.Current!.playerOne;

    private static ShopScenePlayer Two => ShopScene.Current!.playerTwo;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatIsBoughtIsPackedAndFoughtWith(int players)
    {
        // The first players of the list, so one or two go through the same steps.
        var party = PlayerManager.ids[..players];
        Array.ForEach(party, static player => PlayerData.Data.AddCurrency(player, 8));
        Visit(players: players);
        Enter(EntranceTo(Scenes.scene_shop));
        foreach (var counter in new[] { One, Two }[..players])
        {
            Work(counter, Accept, MenuRight, MenuRight, Accept, Cancel);
            // The first ware costs four coins and the one two steps to the right three, which
            // leaves one of eight.
            Assert.Equal(1, PlayerData.Data.GetCurrency(counter.player));
        }

        // The snail's advice leads straight to the trunks.
        Until(static () => MapEventNotification.Current is { showing: true, glyphCanvasGroup.Alpha: 1 }, frames: 900);
        Tap(EquipMenu);
        Until(static () => MapEquipUI.Current!.playerOne.CanRotate);
        foreach (var player in party)
            EquipMenuTests.Press(player, Accept, MenuRight, Accept, PreviousPage, Accept, Cancel, Cancel);

        Enter(EntranceOf(Levels.Slime));
        Until(static () => Level.Current!.Started, frames: 600);
        foreach (var player in party)
        {
            // Both purchases must count in the fight, not merely be owned.
            Assert.Equal(4, PlayerManager.GetPlayer(player)!.stats.Health);
            Assert.Equal(Weapon.level_weapon_spreadshot, PlayerManager.GetPlayer(player)!.stats.Loadout!.primaryWeapon);
        }

        AssertNoComplaints();
    }

    [Fact]
    public void FortyCoinsBuyTheLotAndEachPurchaseIsOnTheDiskAtOnce()
    {
        Open(coins: 40);
        // No step in the loop header: each round buys the ware in front, and the loop ends when
        // none is left.
        for (var coins = 40; One.CurrentItem is { } ware;)
        {
            // The achievement must not come before the last purchase, so it is looked for at the
            // start of each round.
            Assert.DoesNotContain("Information: BoughtAllItems", Logged);
            Work(One, Accept);
            coins -= WeaponProperties.GetValue(ware.item);
            // Read from the file itself and before any further wait, so a save that came later
            // would be noticed.
            var stored = Json.Read<PlayerData>(File.ReadAllText(Folder.Slot(0)))!;
            Assert.Equal((coins, true), (stored.GetCurrency(PlayerOne), stored.IsUnlocked(PlayerOne, ware.item)));
            Until(static () => One.state == State.Selecting);
        }

        // The prices add up to exactly forty.
        Assert.Equal((0, "SOLD OUT", false), (PlayerData.Data.GetCurrency(PlayerOne), One.displayNameText.Value, One.chalkCoin.Active));
        Assert.Contains("Information: BoughtAllItems", Logged);
        Assert.All([.. MapEquipUICardBackSelect.WEAPONS, .. MapEquipUICardBackSelect.CHARMS],
            static (Enum item) => Assert.True(PlayerData.Data.IsUnlocked(PlayerOne, item)));
        // With everything sold these presses must change nothing, and the counter must still be
        // Selecting for the Cancel that follows.
        Work(One, Accept, MenuLeft);
        Assert.Equal((false, true), (One.openKeys.Active, One.soldOutKeys.Active));
        Work(One, Cancel);
        Until(static () => Map.Current is not null, frames: 900);
        AssertNoComplaints();
    }

    [Fact]
    public void NothingIsPaidTwiceOrOnCredit()
    {
        Open(coins: 7);
        // Pressed without waiting for the counter, so many presses fall into the sale itself.
        // Seven coins pay for one ware of four, and the three left don't buy the next.
        for (var press = 0; press < 90; press++)
            Tap(Accept);
        Assert.Equal((3, 3), (PlayerData.Data.GetCurrency(PlayerOne), PlayerData.Data.NumWeapons(PlayerOne)));

        // After the restart purse and wares come from the disk; adding 0 coins leaves the 3, and
        // the sold ware is no longer in front.
        Folder.Restart();
        Open(coins: 0);
        Assert.Equal((3, Weapon.level_weapon_homing), (PlayerData.Data.GetCurrency(PlayerOne), One.CurrentItem!.item));
    }

    [Fact]
    public void TheShopStaysOpenUntilBothAreDone()
    {
        Open(coins: 0, players: 2);
        Work(One, Cancel);
        Until(static () => One.state == State.Exited);
        // Player one comes back in while the other is still there, so the shop has to stay open
        // when player two leaves.
        Tap(Accept);
        Work(Two, Cancel);
        Frames(240);
        Assert.Equal((State.Selecting, State.Exited), (One.state, Two.state));

        Tap(Cancel);
        // Now both are done, and it is too late for player two to come back.
        Tap(Accept, PlayerTwo);
        Assert.Equal(State.Exited, Two.state);
        Until(static () => Map.Current is not null, frames: 900);
        AssertNoComplaints();
    }

    [Fact]
    public void WhoeverLeavesTheGameShutsHisDrawer()
    {
        Open(coins: 0, players: 2);
        // His drawer closes without a Cancel, so player one's alone is enough to leave.
        PlayerManager.PlayerLeave(PlayerTwo);
        Until(static () => Two.state == State.Exited);
        Tap(Cancel);
        Until(static () => Map.Current is not null, frames: 900);
    }

    [Fact]
    public void BuyingAndLeavingInOneBreathOnlyBuys()
    {
        Open(coins: 4);
        // No frame is run between the two presses. The purchase wins: the four coins are gone and
        // the counter is open 300 frames later.
        Input.Keyboard.Tap(KeyCode.Escape);
        Tap(Accept);
        Frames(300);
        Assert.Equal((State.Selecting, 0), (One.state, PlayerData.Data.GetCurrency(PlayerOne)));
    }

    private static void Open(int coins, int players = 1)
    {
        PlayerData.Data.AddCurrency(PlayerOne, coins);
        Visit(Scenes.scene_shop, players);
        Until(static () => One.state == State.Selecting);
    }

    /// <summary>
    /// Waits before each button but not after the last, so callers wait for its outcome themselves.
    /// </summary>
    private static void Work(ShopScenePlayer counter, params BrimbleButton[] buttons)
    {
        foreach (var button in buttons)
        {
            Until(() => counter.state == State.Selecting);
            Tap(button, counter.player);
        }
    }
}
