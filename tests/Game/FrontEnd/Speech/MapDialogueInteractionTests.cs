namespace Game.Tests;

public sealed class MapDialogueInteractionTests : MapTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WalkersListenAndWalkOn(int players)
    {
        var person = Meet(players);
        for (var talk = 0; talk < 2; talk++)
            Rambler.TalkTo(person);

        Rambler.WalkTo(Rambler.Doorstep(Rambler.EntranceOf(Levels.Slime)));
        AssertNoComplaints();
    }

    [Fact]
    public void WhoeverCallsFromBehindStepsOutToBeSeen()
    {
        var person = Meet(players: 1);
        Brimble.Position = person.Position + new Vector2(0.1f, 0.5f);
        Frames(90);
        Rambler.Tap(BrimbleButton.Accept);
        Until(static () => Brimble.StandsStill);
        Assert.InRange(Brimble.Position.X - person.Position.X, person.hides, person.hides + 0.1f);
        for (var press = 0; press < 100 && SpeechBubble.IsUp; press++)
            Rambler.Tap(BrimbleButton.Accept);
        Until(static () => !Brimble.StandsStill);
    }

    [Fact]
    public void TheSpeakerMayLeaveAndEscapeOpensNoPause()
    {
        var person = Meet(players: 1);
        Frames(90);
        Rambler.Tap(BrimbleButton.Accept);
        Until(static () => SpeechBubble.IsUp);
        Assert.Equal((Map.State.Event, true), (Map.Current!.CurrentState, Brimble.StandsStill));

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
        person.Position = Brimble.Position - person.returnPositions.singlePlayer;
        return person;
    }
}
