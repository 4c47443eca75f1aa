/*
 * Checks the people of the garden on the running map: what they say, what they pay and how their
 * prompts stand. Each test sets up wins, coins or gifts, visits the map and then talks through
 * Hear, which walks up to the person.
 */
namespace Game.Tests;

public sealed class GardenPeopleTests : MapTest
{
    [Fact]
    public void TheTravellerWavesUntilOneComesAndPaysThreeCoinsOnce()
    {
        Visit();
        var traveller = World.Find<MapNPCAppletraveller>()!;
        Rambler.WalkTo(traveller.Transform.Position2D + new Vector2(-1.2f, 1));
        Until(() => traveller.Get<Animator>()!.IsIn("Wave"));

        Hear(Dialogues.Apple_W1);
        Assert.Equal((3, 3), Purses);
        Assert.False(traveller.Get<Animator>()!.IsIn("Wave"));

        // Even if he has forgotten
        Dialogue.Set(MapNPCAppletraveller.Variable, 0);
        // The payment must be remembered outside the dialogue, or clearing the variable would earn
        // three more coins.
        Hear(Dialogues.Apple_W1);
        Assert.Equal((3, 3), Purses);
        Assert.Contains("TravellerPaid1", Hear(Dialogues.Apple_W1));
    }

    [Theory]
    [InlineData(Dialogues.Axeman_W1, "Axeman1", "AxemanAtGate1")]
    [InlineData(Dialogues.Fisher_W1, "Fisher1", "FisherAfter1")]
    public void PeopleKnowWhatHasBeenWon(Dialogues person, string before, string after)
    {
        Complete(Levels.Slime);
        Visit();
        Assert.Contains(before, Hear(person));

        Complete(Level.world1BossLevels);
        PlayerData.Data.Gift(PlayerId.PlayerOne, Super.level_super_beam);
        Visit();
        Assert.Contains(after, Hear(person));
    }

    [Fact]
    public void TheAngelKnowsOfTheLastCoinAtOnce()
    {
        // Takes the hidden coins of the other maps, so that only the garden's own is missing.
        foreach (var map in new[] { Scenes.scene_map_world_2, Scenes.scene_map_world_3, Scenes.scene_map_world_4 })
            PlayerData.Data.coinManager.SetCoinValue(MapCoin.HiddenOn(map), true, PlayerId.Any);
        Visit();
        Assert.Contains("AngelOneMissing", Hear(Dialogues.Angel_W1));

        // Walking over the coin picks it up. The map isn't visited again, so the angel has to
        // count afresh at each talk.
        Rambler.WalkTo(World.Find<MapCoin>()!.Transform.Position2D);
        Assert.Contains("AngelAll1", Hear(Dialogues.Angel_W1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoPromptsStandSideBySide(bool onOneSpot)
    {
        Visit(players: 2);
        if (onOneSpot)
            Map.Current!.players[1]!.Position = Brimble.Position;
        Frames(120);

        var prompts = World.FindAll<MapUIInteractionDialogue>();
        Assert.Equal(2, prompts.Count);
        var apart = MathF.Abs(prompts[0].Transform.Position.X - prompts[1].Transform.Position.X);
        // Two boxes just touch when their centres are half their joint width apart: widths of 100
        // and 60 need 80, times Map.Unit.
        Assert.True(apart >= prompts.Sum(static prompt => prompt.back.SizeDelta.X) / 2 * Map.Unit, $"{apart}");
    }
}
