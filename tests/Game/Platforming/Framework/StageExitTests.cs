/*
 * Checks what players may still do once the exit line is crossed and the walk off has begun. The
 * tests add the exit while the play runs, at a place chosen from where the players stand, then
 * wait until the walk is on and the pause is no longer held. The exit distance sets how long the
 * walk lasts: 3000 leaves time to act on the way.
 */
namespace Game.Tests;

public sealed class StageExitTests : CourseTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APauseLetsNobodyJoinPastTheExitLine(bool isPast)
    {
        Begin(static course => course.Ground(4000));
        if (isPast)
        {
            // Ten behind the player, so that he counts as past it at once.
            World.Add(new SceneObject("Exit", One.transform.Position.X - 10) { new PlatformingLevelExit { _exitDistance = 3000 } });
            Await(static () => PlatformingLevel.Current!.IsWalkingOff && !PauseManager.IsHeld);
        }
        var menu = World.Find<LevelPauseGUI>()!;
        // One tap opens the menu and the next closes it; the short play in between keeps the two
        // taps apart.
        foreach (var state in new[] { AbstractPauseGUI.State.Paused, AbstractPauseGUI.State.Unpaused })
        {
            One.input.actions.Tap(BrimbleButton.Pause);
            Await(() => menu.state == state, 1);
            play.Play(0.1f);
        }

        // A newly plugged pad asks to join; before the line the prompt shows and may interrupt,
        // past it neither.
        Input.PlugIn().Press(KeyCode.PadSouth);
        play.Play(0.1f);
        Assert.Equal(!isPast, PlayerManager.ShouldShowJoinPrompt);
        Assert.Equal(!isPast, InterruptingPrompt.CanInterrupt());
    }

    [Fact]
    public void WhoeverCrossedItMayLeaveOnTheWay()
    {
        Begin(static course => course.Ground(4000), players: 2);
        var two = PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;
        // Player two stands 100 beyond the line and player one 200 before it, so only two has
        // crossed.
        two.transform.SetPosition(x: One.transform.Position.X + 300);
        World.Add(new SceneObject("Exit", One.transform.Position.X + 200) { new PlatformingLevelExit { _exitDistance = 3000 } });
        Await(static () => PlatformingLevel.Current!.IsWalkingOff && !PauseManager.IsHeld);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        // Half a second is too short for the 3000 walk, so it is the leaving that ends the level.
        Await(static () => Level.Current is { Ending: true }, 0.5f);
    }

    [Fact]
    public void WhoeverIsRevivedOnTheWayWalksOffToo()
    {
        Begin(static course => course.Ground(4000), players: 2);
        var two = PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;
        Heckler.Kill(play, PlayerId.PlayerOne);
        World.Add(new SceneObject("Exit", two.transform.Position.X - 10) { new PlatformingLevelExit { _exitDistance = 600 } });
        Await(static () => PlatformingLevel.Current!.IsWalkingOff && !PauseManager.IsHeld);
        // Stands in for the partner's parry of the fallen player, who then has to finish the walk
        // alone once two has left.
        World.Find<PlayerDeathEffect>()!.parrySwitch.DispatchEvent();
        Await(() => One.SceneObject.Active);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        Await(static () => Level.Current is { Ending: true }, 3);
    }
}
