/*
 * Checks which lines the neighbours speak for a given state of the game. HearOut runs a dialogue
 * without a map and collects its line names, while the last test walks up to the person with Hear.
 * The state comes from Dialogue.Variables, a comma list of index=value pairs, and from won levels
 * and gifts.
 */
namespace Game.Tests;

/// <summary>What people say to whoever comes too early, too late, or at last.</summary>
public sealed class NeighboursTests : MapTest
{
    [Theory]
    [InlineData(Dialogues.Gingerbread_W2, "7=1",
        "Gingerbread1 GingerbreadUnasked GingerbreadFound2", "GingerbreadFound1 GingerbreadFound2")]
    [InlineData(Dialogues.Scholar_W2, "11=3", "Scholar1 ScholarSeen1 ScholarSeen2", "ScholarSeen1 ScholarSeen2")]
    [InlineData(Dialogues.Juggler_W2, "8=1", "Juggler1 Juggler2 JugglerFour1 JugglerFour2", "JugglerFour1 JugglerFour2")]
    [InlineData(Dialogues.Fisher_W1, "12=1", "Fisher1 FisherAfter1 FisherAfter2", "FisherAfter1 FisherAfter2")]
    [InlineData(Dialogues.Professional_W3, "20=1",
        "Professional1 Professional2 ProfessionalFive ProfessionalHow", "ProfessionalFive ProfessionalHow")]
    public void NobodyThanksForAnErrandThatTheyNeverGave(Dialogues person, string done, string toStrangers, string toFriends)
    {
        // The errand counts as done before the first word is spoken, so the person has to greet a
        // stranger who never heard the request.
        Dialogue.Variables = done;
        Assert.Equal(toStrangers, string.Join(' ', HearOut(person)));
        // Puts the errand back to done, whatever the talk made of it, and keeps the last entry of
        // the list, which tells that they have met.
        Dialogue.Variables = $"{done},{Dialogue.Variables.Split(',')[^1]}";
        PlayerData.SaveCurrentFile();
        Folder.Restart();
        Assert.Equal(toFriends, string.Join(' ', HearOut(person)));
    }

    [Fact]
    public void EverybodyHasAWordAboutTheTheatreOnceItIsWonBack()
    {
        Dialogues[] people = [.. Dialogue.Trees.OfType<NeighbourLines>().SelectMany(static tree => tree.Ids)];
        // Checked before the win, as the next assertion would otherwise prove nothing about its
        // effect.
        Assert.DoesNotContain(people, static person => HearOut(person)[0].EndsWith("Home", StringComparison.Ordinal));
        Complete(Levels.Devil);
        Assert.All(people, static person => Assert.EndsWith("Home", HearOut(person)[0], StringComparison.Ordinal));
        Assert.Distinct(people.Select(static person => HearOut(person)[0]));

        Visit();
        var theatre = World.Find<MapLevelDependentLook>()!;
        Assert.Equal((false, true), (theatre.before.Active, theatre.after.Active));
        // Both sides are sorted, since only the set of people matters; a missing or doubled figure
        // still fails.
        Assert.Equal(
            World.FindAll<MapDialogueInteraction>().Select(static person => person.dialogueInteraction).Order(),
            people.Where(static person => $"{person}".EndsWith("_W1", StringComparison.Ordinal)).Order());
    }

    [Fact]
    public void TheFisherAsksForTheCupboardOfHerOwnGarden()
    {
        Complete(Levels.Slime, Levels.Mausoleum);
        // This is not the super that goes with her FisherAfter lines in GardenPeopleTests, so she
        // must go on asking.
        PlayerData.Data.Gift(PlayerId.PlayerOne, Super.level_super_invincible);
        Dialogue.Set(MapNPCFishgirl.Variable, 1);
        Visit();
        Assert.Contains("Fisher3", Hear(Dialogues.Fisher_W1));
    }

    private static List<string> HearOut(Dialogues person)
    {
        // A talk can change the variables, so hearing a person twice may give different lines.
        List<string> lines = [];
        for (Dialogue.Start(person); Dialogue.Line is { } line; Dialogue.Continue())
            lines.Add(line.Text);
        return lines;
    }
}
