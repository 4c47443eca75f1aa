/*
 * Lets the walkers on the map talk to somebody and checks where they stand, that they can walk on
 * afterwards, and that Escape doesn't pause the game. Meet puts a speaker next to Brimble; the
 * test with two players places both around a speaker of the map instead. The loops that press a
 * talk away stop after 100 presses.
 */
namespace Game.Tests;

public sealed class MapDialogueInteractionTests : MapTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WalkersListenAndWalkOn(int players)
    {
        var person = Meet(players);
        // The second round shows that a talk leaves the speaker ready for another.
        for (var talk = 0; talk < 2; talk++)
            Rambler.TalkTo(person);

        Rambler.WalkTo(Rambler.Doorstep(Rambler.EntranceOf(Levels.Slime)));
        AssertNoComplaints();
    }

    /// <summary>Two take a side each, or the one that is free. Who is too far away to be of the party stays there.</summary>
    [Theory]
    [InlineData(0.1f, 0.2f, 0.5f, false, -1, 1)]
    [InlineData(0.2f, 0.1f, 0.5f, false, 1, -1)]
    [InlineData(-0.1f, 0.1f, 1.3f, false, -1, 0)]
    [InlineData(-0.1f, 0.1f, 1.3f, true, 1, 0)]
    public void WhoeverCallsFromBehindStepsOutToBeSeen(float brimble, float tolvar, float tolvarsY, bool isBlocked, int first, int second)
    {
        // -1 and 1 are the speaker's left and right side, at the distance hides; 0 means the
        // partner stays where he was. At 0.1 and 0.2 Brimble is further left and goes left. At a
        // height of 1.3 the partner is out of reach.
        Visit(players: 2);
        Rambler.GetReady();
        var person = Rambler.Speaker(Dialogues.Apple_W1);
        var partner = Map.Current!.players[1]!;
        Brimble.Position = person.Position + new Vector2(brimble, 0.5f);
        partner.Position = person.Position + new Vector2(tolvar, tolvarsY);
        // The box fills the left side, so Brimble has to step out to the right although he starts
        // at -0.1.
        if (isBlocked)
            Place(new BoxCollider { Size = new(0.2f, 1) }).Transform.Position = new(person.Position + new Vector2(-0.5f, 0.5f), 0);
        Frames(90);
        Rambler.Tap(BrimbleButton.Accept);
        Until(() => Brimble.StandsStill && partner.StandsStill);
        Assert.Equal(first * person.hides, Brimble.Position.X - person.Position.X, 0.06f);
        Assert.Equal(second == 0 ? tolvar : second * person.hides, partner.Position.X - person.Position.X, 0.06f);
        for (var press = 0; press < 100 && SpeechBubble.IsUp; press++)
            Rambler.Tap(BrimbleButton.Accept);
        Rambler.GetReady();
    }

    [Fact]
    public void TheSpeakerMayLeaveAndEscapeOpensNoPause()
    {
        var person = Meet(players: 1);
        Frames(90);
        Rambler.Tap(BrimbleButton.Accept);
        Until(static () => SpeechBubble.IsUp);
        Assert.Equal((Map.State.Event, true), (Map.Current!.CurrentState, Brimble.StandsStill));

        // The bubble must still close and Brimble get free when the speaker is gone in mid-talk.
        person.Destroy();
        for (var press = 0; press < 100 && SpeechBubble.IsUp; press++)
            Rambler.Tap(BrimbleButton.Cancel);
        Until(static () => !Brimble.StandsStill);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
    }

    private static MapDialogueInteraction Meet(int players)
    {
        Visit(players: players);
        Map.Current!.firstNode.Enabled = false;
        Rambler.GetReady();
        var person = Place(new MapDialogueInteraction { dialogueInteraction = Dialogues.Zeduvovavev_W1 });
        // Worked out backwards, so that Brimble already stands where a single player is sent for
        // the talk.
        person.Position = Brimble.Position - person.returnPositions.singlePlayer;
        return person;
    }
}
