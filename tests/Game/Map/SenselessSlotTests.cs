/*
 * Loads slots full of wrong values and checks that the game can still be played. The first test
 * scrambles a finished slot by the seed, restarts, and then walks, talks, opens the menu and
 * fights; the second sets the dialogue variables far too high and checks that gifts still arrive.
 * Variables writes the dialogue state, and Values finds the fields that may be scrambled.
 */
using System.Text.Json.Nodes;
using static Game.BrimbleButton;

namespace Game.Tests;

/// <summary>A slot in which values have been changed at random, as a failing disk or a curious child leaves it.</summary>
[PlaysLong]
public sealed class SenselessSlotTests : MapTest
{
    private static readonly string[] Nonsense = ["-1", "0", "3", "7", "-9.5", "6.1", "2147483647", "1e30", "true", "false", "null"];

    /// <summary>
    /// Seeds 24 to 39 cover the four maps with one and two players, each pairing twice.
    /// </summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(24, 16)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void PutsThePlayersOnOpenGroundWhereEverybodyStillTalks(int seed)
    {
        // Seed 29 gives the second map, as 29 % 4 is 1, and two players, as 29 / 4 is 7 and 7 % 2
        // is 1. The same seed always makes the same slot.
        var (dice, map, players) = (new Random(seed), Scenes.scene_map_world_1 + seed % 4, 1 + seed / 4 % 2);
        Visit(map, players);
        Complete(Enum.GetValues<Levels>());
        var slot = JsonNode.Parse(Json.Write(PlayerData.Data))!;
        // ToArray is needed because replacing a value changes the tree that is being walked. About
        // one value in four is hit; currentMap is spared, so that the seed's map is the one
        // loaded.
        foreach (var value in Values(slot).ToArray().Where(value => value.GetPropertyName() != "currentMap" && dice.Next(4) == 0))
            value.ReplaceWith(JsonNode.Parse(Nonsense[dice.Next(Nonsense.Length)]));
        // Written after the scrambling, so the text stays readable and only its numbers, 0 to 6,
        // are senseless.
        slot["dialogueState"] = Variables(() => dice.Next(7));
        Folder.Store(0, slot.ToJsonString());
        Folder.Restart();

        Visit(PlayerData.Data.CurrentMap, players);
        // Reaching the first node proves that the players weren't put inside a wall or on an
        // island.
        Rambler.WalkTo(Rambler.Doorstep(Map.Current!.firstNode));
        // Each person is checked when their turn comes, from where the walker then stands.
        foreach (var person in World.FindAll<MapDialogueInteraction>().Where(static one => Rambler.CanReach(Rambler.Doorstep(one))))
            Rambler.TalkTo(person);
        // The menu is left open; GetReady cancels out of it.
        EquipMenuTests.Press(PlayerId.PlayerOne, EquipMenu, MenuLeft, Accept, MenuRight);
        Rambler.GetReady();
        Assert.True(Purses is ( >= 0, >= 0), $"{Purses}");
        foreach (var fight in new[] { Levels.Slime, Levels.FlyingBlimp })
        {
            SceneLoader.LoadLevel(fight, SceneLoader.Transition.Iris);
            Until(() => Level.Current is { Started: true } level && level.CurrentLevel == fight && !SceneLoader.CurrentlyLoading, 900);
            // Fires, switches and fires again, so that both weapons of the mended loadout are
            // used.
            EquipMenuTests.Press(PlayerId.PlayerOne, Shoot, SwitchWeapon, Shoot);
        }

        Assert.DoesNotContain(Logged, static line => Performance.IsComplaint(line, "is kept as"));
    }

    [Fact]
    public void NobodyKeepsAGiftBackForBelievingItGiven()
    {
        Complete(Enum.GetValues<Levels>());
        foreach (var level in Enum.GetValues<Levels>())
            PlayerData.Data.GetLevelData(level).grade = LevelScoringData.Grade.P;
        // 999 is past the values the talks set themselves, so what was given has to be known from
        // elsewhere.
        Dialogue.Variables = Variables(static () => 999);

        Visit();
        Hear(Dialogues.Apple_W1);
        Visit(Scenes.scene_map_world_2);
        Array.ForEach([Dialogues.Juggler_W2, Dialogues.Tetragon_W2, Dialogues.Gingerbread_W2], static person => Hear(person));
        Visit(Scenes.scene_map_world_3);
        Array.ForEach([Dialogues.Professional_W3, Dialogues.Pacifist_W3], static person => Hear(person));
        Assert.Equal(((5, 5), true, true), (Purses, PlayerData.Data.unlocked2Strip, PlayerData.Data.unlockedBlackAndWhite));
    }

    /// <summary>
    /// The function is called for each of the 24 entries, so a random one gives each its own
    /// number.
    /// </summary>
    private static string Variables(Func<int> value) => string.Join(',', Enumerable.Range(0, 24).Select(index => $"{index}={value()}"));

    /// <summary>Those with a name.</summary>
    private static IEnumerable<JsonNode> Values(JsonNode? node) => node switch
    {
        JsonObject record => record.SelectMany(static field => Values(field.Value)),
        JsonArray list => list.OfType<JsonObject>().SelectMany(Values),
        _ => node is null ? [] : [node],
    };
}
