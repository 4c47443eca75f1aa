/*
 * Plays the whole game in one pass through menus, maps and scenes, leaving the fights to Win,
 * which a subclass supplies. Walk sets the order: Begin, Garden, Fair, Harbour and Palace, then
 * both endings and a tour of the ways back. The stages share their helpers: Take notes a door and
 * enters it, Await waits for the scene, and BackOn compares the saved file with memory and notes
 * the doors on the map. The order is binding, as coin totals, shut doors and purses depend on the
 * steps before.
 */
using static Game.BrimbleButton;
using static Game.Levels;
using static Game.Scenes;
using static Game.Tests.Rambler;

namespace Game.Tests;

/// <summary>
/// One sitting from an empty slot to both endings, with the keys alone: a way that never opens, a coin out of reach or a scene that leaves
/// something behind for the next one ends the walk.
/// </summary>
public abstract class WholeRoad : MapTest
{
    /// <summary>
    /// Counted in frames, 60 to the second.
    /// </summary>
    protected const int Minute = 60 * 60;

    // Where one stands in the house and in the gate's booth
    private const float RehearsalDoor = -300, WayOut = -560, Zozo = 100, Turnstile = 555;

    /// <summary>
    /// Each pair holds a map and a door's destination, and being sets they keep a door once however
    /// often it is seen. Walk ends by asking that no door seen is left untried.
    /// </summary>
    private readonly HashSet<(Scenes Map, Scenes Door)> doors = [], doorsTried = [];

    protected static PlayerData Slot => PlayerData.Data;

    // All but the first weapon, which is a gift
    private static IEnumerable<Enum> Wares => MapEquipUICardBackSelect.WEAPONS.Skip(1).Concat(MapEquipUICardBackSelect.CHARMS);

    private static PlayerId[] Party => PlayerManager.Multiplayer ? PlayerManager.ids : [PlayerId.PlayerOne];

    /// <summary>From its curtain to the last blow; of the palace, from the board to the host's defeat.</summary>
    protected abstract void Win(Levels id);

    protected void Walk(int players)
    {
        SwitchOn();
        Begin();
        if (players == 2)
            CallTolvar();
        Garden();
        Fair();
        Harbour();
        Palace();

        // Giving in ends the story and changes nothing.
        AnswerTheDevil(MenuRight);
        SitThroughTheCredits("Bad");
        // The ticket is read after a restart, so it speaks from the saved file. The Devil is still
        // undefeated, and 4 percent are missing.
        Assert.Equal("Brimble A - 96%", Resume(players, scene_map_world_4));
        Assert.False(Slot.CheckLevelCompleted(Devil) || Slot.IsHardModeAvailable);

        AnswerTheDevil(MenuLeft);
        Win(Devil);
        ReadOnTo(scene_cutscene_outro);
        SitThroughTheCredits("Good");
        Assert.Equal("Brimble A - 100%", Resume(players, scene_map_world_4));
        Assert.Equal((100, LevelCoin.NUM_COINS, true), (Slot.GetCompletionPercentage(), Slot.NumCoinsCollected, Slot.IsHardModeAvailable));
        // This comes after the second restart, so it also shows that wares, Supers and the weapon
        // packed last were saved for each player.
        Assert.All(Party, static player => Assert.Equal(
            (11, 3, Weapon.level_weapon_charge),
            (Wares.Count(ware => Slot.IsUnlocked(player, ware)), Slot.NumSupers(player), Loadout(player).secondaryWeapon)));

        // Home again by the ways back, and on through gates that nobody keeps any more
        Array.ForEach([scene_map_world_3, scene_map_world_2, scene_map_world_1], GoTo);
        GoTo(scene_level_house_zeduv_ovavev);
        PressAt(WayOut);
        BackOn(scene_map_world_1);
        Array.ForEach([scene_map_world_2, scene_map_world_3], GoTo);
        // Fails for a door that was seen on some map but never entered, so a new entrance needs a
        // step in the walk.
        Assert.Empty(doors.Except(doorsTried));
        Assert.DoesNotContain(Logged, static line => Performance.IsComplaint(line));
    }

    private void Begin()
    {
        ReadOnTo(scene_cutscene_intro);
        ReadOnTo(scene_level_house_zeduv_ovavev);
        HearOut();
        PressAt(RehearsalDoor);
        Await(scene_level_tutorial);
        Rehearse();
        BackOn(scene_map_world_1, coins: 1);
    }

    private void Garden()
    {
        // Doors are checked while the wins that open them are still to come, so this cannot move
        // below the fights.
        AssertShut(Frogs, Mausoleum, ShmupTutorial);
        MeetPeople(Dialogues.Apple_W1, Dialogues.Axeman_W1, Dialogues.Angel_W1);
        PickUpTheHiddenCoin();
        Beat(Platforming_Level_1_1);
        BackOn(scene_map_world_1, coins: 10);
        GoShopping();
        Pack(Weapon.level_weapon_spreadshot);

        // The gate is content with Easy, but the palace won't be.
        Beat(Slime, Level.Mode.Easy);
        AssertShut(FlyingBlimp, Flower, Platforming_Level_1_2);
        MeetPeople(Dialogues.Canteen_W1, Dialogues.Fisher_W1);
        GoTo(scene_level_shmup_tutorial);
        Rehearse();
        BackOn(scene_map_world_1);
        Beat(Mausoleum);
        Pack(Game.Super.level_super_beam);
        Beat(Veggies, Frogs, FlyingBlimp, Platforming_Level_1_2);
        // Flower is kept for last because the gate must first turn the party away without that
        // win.
        PassTheGateAfter(Flower, scene_cutscene_world2);
        BackOn(scene_map_world_2, coins: 15);
    }

    private void Fair()
    {
        AssertShut(Dragon, FlyingGenie, Mausoleum);
        Beat(Platforming_Level_2_1, Baroness);
        AssertShut(Dragon, FlyingBird, Platforming_Level_2_2);
        MeetPeople(Dialogues.Arcade_W2, Dialogues.Canteen_W2, Dialogues.Scholar_W2, Dialogues.Tetragon_W2, Dialogues.Gingerbread_W2,
            Dialogues.LostBarber_W2, Dialogues.Quartet_W2);
        PickUpTheHiddenCoin();
        Beat(Mausoleum, Clown, Dragon, FlyingGenie, Platforming_Level_2_2);
        GoShopping();
        Pack(Weapon.level_weapon_homing, Game.Super.level_super_invincible);
        PassTheGateAfter(FlyingBird, scene_cutscene_world3);
        BackOn(scene_map_world_3, coins: 27);
        Assert.All(PlayerManager.ids, static player => Assert.True(Slot.IsUnlocked(player, Weapon.plane_weapon_bomb)));
    }

    private void Harbour()
    {
        AssertShut(Mouse, Robot, Mausoleum, FlyingMermaid, Platforming_Level_3_2);
        Beat(Platforming_Level_3_1, Bee, Pirate, Mausoleum, Platforming_Level_3_2);
        PickUpTheHiddenCoin();
        Pack(Weapon.level_weapon_boomerang, Game.Super.level_super_ghost);
        // From here each win opens the next way: Mouse, Robot and FlyingMermaid lead to
        // ZavirStagePlay, that to Train, and Train to the last map.
        AssertShut(ZavirStagePlay);
        Beat(Mouse, Robot, FlyingMermaid);
        AssertShut(Train);
        Beat(ZavirStagePlay);
        Assert.False(CanReach(Doorstep(EntranceTo(scene_map_world_4))));
        Beat(Train);
        MeetPeople(Dialogues.Composer_W3, Dialogues.Pacifist_W3, Dialogues.Professional_W3, Dialogues.Musician_W3, Dialogues.Pirate_W3);
        GoTo(scene_map_world_4);
    }

    private void Palace()
    {
        PickUpTheHiddenCoin();
        BackOn(scene_map_world_4, coins: 39);
        AssertShut(Devil);
        // Slime was beaten only on Easy, so the host is still counting; the win on Normal further
        // down turns his answer into ContractsAll.
        Assert.Equal("ContractsCounting", ShowTheContracts());
        BackOn(scene_map_world_4);

        // All the way back for the one that is missing, and past the shop
        GoTo(scene_map_world_3);
        GoShopping();
        Pack(Weapon.level_weapon_charge, Charm.charm_health_up_1);
        Array.ForEach([scene_map_world_2, scene_map_world_1], GoTo);
        Assert.Contains("AngelAll1", Hear(Dialogues.Angel_W1));
        Beat(Slime);
        Array.ForEach([scene_map_world_2, scene_map_world_3, scene_map_world_4], GoTo);

        Assert.Equal("ContractsAll", ShowTheContracts());
        // The contracts lead straight into the palace, so no door is taken here.
        Win(VizePalaceMain);
        BackOn(scene_map_world_4);

        // The host counts only once: now his door leads straight to the board.
        GoTo(scene_level_vize_palace_main);
        // With its new destination the door counts as another one in doors, so it has to be gone
        // through as well.
        Win(VizePalaceMain);
        BackOn(scene_map_world_4);

        // Whoever has crossed his marches has made four parries in one jump: the juggler's coin buys the last of the wares.
        Array.ForEach([scene_map_world_3, scene_map_world_2], GoTo);
        MeetPeople(Dialogues.Juggler_W2);
        GoShopping();
        // Purses must come out at exactly 0, so a change in prices or coins shows here.
        Assert.All(Party, static player => Assert.Equal(0, Slot.GetCurrency(player)));
        Array.ForEach([scene_map_world_3, scene_map_world_4], GoTo);
    }

    private static bool IsOn(Scenes scene) => Scene.Active == scene.ToString() && !SceneLoader.CurrentlyLoading;

    private static void SwitchOn()
    {
        Playbill.Post();
        Scene.Load(nameof(scene_title));
        // The condition does the work: each check taps Enter and gives the title 2 frames to
        // answer.
        Until(static () =>
        {
            Input.Keyboard.Tap(KeyCode.Enter);
            Frames(2);
            return Scene.Active == nameof(scene_slot_select);
        });
    }

    /// <summary>
    /// Maps and cutscenes without a level pass as soon as they are loaded; where there is a level,
    /// it must also have started.
    /// </summary>
    private static void Await(Scenes scene) => Until(() => IsOn(scene) && Level.Current is not { Started: false }, Minute);

    /// <summary>No press is left over for the scene that comes.</summary>
    private static void ReadOnTo(Scenes scene)
    {
        // Tapping stops as soon as the name changes, even if the scene is still loading.
        TapUntil(() => Scene.Active == scene.ToString(), $"{scene}");
        Await(scene);
    }

    private static void HearOut()
    {
        // The bubble has to come up first, or the next wait would end before a word was said.
        Until(static () => SpeechBubble.IsUp, Minute);
        TapUntil(static () => !SpeechBubble.IsUp, "the last line");
        Frames(200);
    }

    private static void Rehearse()
    {
        var troupe = new Troupe(Hints.For);
        Until(() =>
        {
            troupe.Act();
            return Map.Current is not null;
        }, 4 * Minute);
        // A key still held would steer the player on the map.
        troupe.LetGoOfTheKeys();
    }

    private static void AssertShut(params Levels[] levels) =>
        Assert.DoesNotContain(levels, static level => CanReach(Doorstep(EntranceOf(level))));

    private static void MeetPeople(params Dialogues[] people) => Assert.All(people, static person => Assert.NotEmpty(Hear(person)));

    private static void PickUpTheHiddenCoin()
    {
        WalkTo(World.Find<MapCoin>()!.Transform.Position2D);
        GetReady();
    }

    private static PlayerData.PlayerLoadouts.PlayerLoadout Loadout(PlayerId player) => Slot.Loadouts.GetPlayerLoadout(player);

    /// <summary>A weapon goes into the second hand.</summary>
    private static void Pack(params Enum[] items)
    {
        // The order is that of the menu's pages: a charm is in tray 2 and takes 1 + 2 page turns.
        Enum[][] trays = [MapEquipUICardBackSelect.WEAPONS, MapEquipUICardBackSelect.SUPERS, MapEquipUICardBackSelect.CHARMS];
        foreach (var item in items)
        {
            var tray = Array.FindIndex(trays, wares => wares.Contains(item));
            // The quotient is the row and the remainder the column, so the first item of a tray
            // gets 0 and 0 and needs no steps.
            var (row, column) = Math.DivRem(Array.IndexOf(trays[tray], item), MapEquipUICardBackSelect.Columns);
            EquipMenuTests.Press(PlayerId.PlayerOne, EquipMenu);
            foreach (var player in Party)
            {
                // Up once and left twice bring the cursor to the first cell, from which the steps
                // right and down are counted.
                EquipMenuTests.Press(player,
                [
                    Accept, .. Enumerable.Repeat(NextPage, 1 + tray), MenuUp, MenuLeft, MenuLeft,
                    .. Enumerable.Repeat(MenuRight, column), .. Enumerable.Repeat(MenuDown, row), Accept, Cancel, Cancel,
                ]);
                // Enums of different types are never equal, so a weapon cannot pass for a Super or
                // charm of the same number.
                Assert.Contains(item, (Enum[])[Loadout(player).secondaryWeapon, Loadout(player).super, Loadout(player).charm]);
            }
            GetReady();
        }
    }

    private static void SitThroughTheCredits(string ending)
    {
        ReadOnTo(scene_cutscene_credits);
        Until(() => Cutscene.Current!.book.Open?.Name == ending);
        // Nothing is pressed here; the credits have to run out by themselves.
        Until(static () => IsOn(scene_title), 4 * Minute);
    }

    /// <summary>After the game was closed.</summary>
    /// <returns>What the slot's ticket said.</returns>
    private string Resume(int players, Scenes map)
    {
        Folder.Restart();
        Performance.Forget();
        SwitchOn();
        TapUntil(static () => World.Find<SlotSelectScreen>()!.state == SlotSelectScreen.State.SlotSelect, "the tickets");
        var ticket = World.Find<SlotSelectScreen>()!.slots[0].getSlotText();
        BackOn(map);
        if (players == 2)
            CallTolvar();
        return ticket;
    }

    /// <summary>Whatever has been gained by now must outlast a power cut.</summary>
    private void BackOn(Scenes map, int? coins = null)
    {
        ReadOnTo(map);
        GetReady();
        // Done on each arrival, since a door's destination can change as the story goes on.
        doors.UnionWith(World.FindAll<AbstractMapEntrance>().Select(door => (map, door.Destination)));
        var stored = Json.Read<PlayerData>(File.ReadAllText(Folder.Slot(0)))!;
        Assert.Equal(Gains(Slot), Gains(stored));
        // Without a given total the file only has to agree with memory; a given one also pins the
        // number collected so far.
        Assert.Equal(coins ?? Slot.NumCoinsCollected, stored.NumCoinsCollected);

        static IEnumerable<object> Gains(PlayerData slot) => PlayerManager.ids.Select(player => (object)(slot.CurrentMap,
            slot.GetCompletionPercentage(), slot.GetCurrency(player), slot.NumWeapons(player), slot.NumCharms(player)));
    }

    private void GoTo(Scenes scene)
    {
        Take(EntranceTo(scene));
        Await(scene);
        if (Map.Current is not null)
            BackOn(scene);
    }

    private void Take(AbstractMapEntrance door, Level.Mode mode = Level.Mode.Normal)
    {
        // Noted before entering, as CurrentMap changes once the door leads to another map.
        doorsTried.Add((Slot.CurrentMap, door.Destination));
        Enter(door, mode);
    }

    private void Beat(params Levels[] levels) => Array.ForEach(levels, level => Beat(level, Level.Mode.Normal));

    private void Beat(Levels level, Level.Mode mode)
    {
        var map = Slot.CurrentMap;
        Take(EntranceOf(level), mode);
        Win(level);
        BackOn(map);
        Assert.True(EntranceOf(level).PlayerWithinDistance(0), $"{level} was left by another door");
    }

    /// <summary>Everybody buys from the left for as long as the purse allows.</summary>
    private void GoShopping()
    {
        var map = Slot.CurrentMap;
        GoTo(scene_shop);
        foreach (var counter in new[] { ShopScene.Current!.playerOne, ShopScene.Current.playerTwo }[..Party.Length])
        {
            Until(() => counter.state == ShopScenePlayer.State.Selecting);
            // Stops when no item is left or at the first one too dear, even if a cheaper one comes
            // after it. Each purchase has to be over before the next press.
            while (counter.CurrentItem is { } ware && WeaponProperties.GetValue(ware.item) <= Slot.GetCurrency(counter.player))
            {
                Tap(Accept, counter.player);
                Assert.True(Slot.IsUnlocked(counter.player, ware.item));
                Until(() => counter.state == ShopScenePlayer.State.Selecting);
            }

            Tap(Cancel, counter.player);
        }

        Await(map);
        Frames(90);
        BackOn(map);
    }

    private void PassTheGateAfter(Levels lastBoss, Scenes chapter)
    {
        var map = Slot.CurrentMap;
        // The first try must fail: after 120 frames the party is still in the booth and leaves by
        // the way out. Only after the last boss does the same path lead to the chapter.
        TryTheTurnstile();
        Frames(120);
        Assert.True(IsOn(scene_level_vize_gate));
        PressAt(WayOut);
        Await(map);
        BackOn(map);

        Beat(lastBoss);
        TryTheTurnstile();
        Await(chapter);

        void TryTheTurnstile()
        {
            GoTo(scene_level_vize_gate);
            PressAt(Zozo);
            HearOut();
            PressAt(Turnstile);
        }
    }

    /// <returns>The page with which the host answers.</returns>
    private string ShowTheContracts()
    {
        GoTo(scene_cutscene_zozodire);
        Until(static () => Cutscene.Current is PagedCutscene { arrowVisible: true });
        // Read while the page is still open; the taps below turn it.
        var page = Cutscene.Current!.book.Open!.Name;
        TapUntil(static () => SceneLoader.CurrentlyLoading, "the last page");
        return page;
    }

    private void AnswerTheDevil(BrimbleButton side)
    {
        GoTo(scene_cutscene_devil);
        // Tapping ends on the choice page, so that side alone decides: MenuLeft leads to the fight
        // and MenuRight to the bad ending.
        TapUntil(static () => Cutscene.Current!.book.Open?.Name == "DevilChoice", "the choice");
        Frames(90);
        Tap(side);
        TapUntil(static () => SceneLoader.CurrentlyLoading, "the last page");
    }
}
