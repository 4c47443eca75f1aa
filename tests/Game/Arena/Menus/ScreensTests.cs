/*
 * Works the screens around a fight as a player would: pause menu, death menu, health tickets, the
 * tape of progress and the prompts at doors. Most tests call StartFight, which seats the players,
 * loads the slime level and waits until it has started, then tap buttons through Press and read
 * the state of the screen. LoseTheFight kills player one and waits for the death screen. The
 * players, the scene and the pause state are static, so the order of these steps matters.
 */
namespace Game.Tests;

public sealed class ScreensTests : StageTest
{
    /// <summary>
    /// Field initializers run before the base constructor, so the folder is there before the stage
    /// is set up, and Dispose removes it only after the stage is gone.
    /// </summary>
    private readonly SaveFolder folder = new();

    public override void Dispose()
    {
        base.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void PauseMenuStepsOverWhatIsNotOfferedAndRoundAtTheEnds()
    {
        StartFight(players: 1);
        Press(BrimbleButton.Pause, frames: 20);
        Assert.Equal(PauseManager.State.Paused, PauseManager.state);

        var seen = new List<string>();
        for (var i = 0; i < 7; i++)
        {
            seen.Add(Chosen());
            Press(BrimbleButton.MenuDown, frames: 15);
        }
        // The seventh press down has moved on from Unpause to Restart, so one press up must come
        // back to Unpause.
        Press(BrimbleButton.MenuUp, frames: 15);
        seen.Add(Chosen());
        Assert.Equal("Unpause Restart Options ExitToMap ExitToTitle ExitToDesktop Unpause Unpause", string.Join(' ', seen));

        Press(BrimbleButton.Accept, frames: 20);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);

        static string Chosen()
        {
            var items = World.Find<LevelPauseGUI>()!.menuItems;
            // The chosen item is the one drawn largest. Its place in the list is read as a
            // MenuItems value, so both must keep the same order.
            return $"{(LevelPauseGUI.MenuItems)items.IndexOf(items.MaxBy(static item => item.Transform.LocalScale.X)!)}";
        }
    }

    [Fact]
    public void AFightWaitsForWhoeverIsBusyElsewhere()
    {
        StartFight(players: 1);
        World.TellFocus(true);
        // Gaining the focus without having lost it must not pause the fight.
        Frames(2);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);

        // A window that was minimised has no frame until it is back.
        World.TellFocus(false);
        World.TellFocus(true);
        Frames(20);
        Assert.Equal(AbstractPauseGUI.State.Paused, World.Find<LevelPauseGUI>()!.state);

        // A gamepad is heard without the focus.
        Press(BrimbleButton.Accept, frames: 60);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
    }

    [Theory]
    [InlineData(BrimbleButton.MenuUp, Scenes.scene_level_slime)]
    [InlineData(BrimbleButton.MenuDown, Scenes.scene_title)]
    public void DeathMenuGoesNoFurtherThanItsEnds(BrimbleButton button, Scenes next)
    {
        StartFight(players: 1);
        var lost = Level.Current;
        LoseTheFight();
        // Four presses run past the end, where the choice must stay: on the retry above, on the
        // title below.
        for (var i = 0; i < 4; i++)
            Press(button, frames: 2);
        Press(BrimbleButton.Accept, frames: 1);
        // A retry loads a scene of the same name, so only a different Level shows that it has been
        // loaded anew.
        Until(() => Scene.Active == next.ToString() && Level.Current != lost);
    }

    [Theory]
    [InlineData(40, 40, true)]
    [InlineData(200, 300, false)]
    public void ATicketFadesBeforeDangersThatItWouldHide(float width, float height, bool fades)
    {
        StartFight(players: 1);
        var (ticket, view) = (World.Find<LevelHUDPlayer>()!.Get<CanvasGroup>()!, BrimbleLevelCamera.Current!.Bounds);
        // Sits near the lower left corner of the view, where the ticket lies. A danger of 40 by 40
        // would vanish behind it, while one of 200 by 300 sticks out and needs no fading.
        var danger = new SceneObject("Danger", view.MinX + 80, view.MinY + 40)
        {
            new BoxCollider { Size = new(width, height), IsTrigger = true }, new BasicDamageDealingObject(),
        };
        World.Add(danger);
        Frames(30);
        Assert.Equal(fades, ticket.Alpha < 0.6f);

        danger.Destroy();
        Frames(30);
        Assert.Equal(1, ticket.Alpha);
    }

    [Theory]
    [InlineData(0, 5, PlayerId.PlayerTwo)]
    [InlineData(52, 50, PlayerId.PlayerOne)]
    [InlineData(98, 120, PlayerId.PlayerTwo)]
    public void WhoGotFurtherStandsFurtherOnTheTape(float brimble, float tolvar, PlayerId ahead)
    {
        StartFight(players: 2);
        var fight = new Level.Timeline { health = 100 };
        // Tuples sort by damage first, so whoever dealt less dies first.
        foreach (var (damage, player) in new[] { (brimble, PlayerId.PlayerOne), (tolvar, PlayerId.PlayerTwo) }.Order())
        {
            // Damage adds up over the fight, so only the difference is dealt: with 52 and 50,
            // player two dies at 50 and player one after 2 more.
            fight.DealDamage(damage - fight.damage);
            fight.OnPlayerDeath(player);
        }
        var gui = LevelGameOverGUI.Current!;
        gui.SceneObject.Active = true;
        gui.timeline.Setup(gui, fight);
        Frames(3 * BrimbleStatics.FPS);
        var (first, second) = (gui.timeline.brimble.Transform.LocalPosition.X, gui.timeline.tolvar.Transform.LocalPosition.X);
        Assert.Equal(ahead, first > second ? PlayerId.PlayerOne : PlayerId.PlayerTwo);
        // Holds for 120 damage against 100 health too: nobody runs off the tape.
        Assert.All([first, second], x => Assert.InRange(x, gui.timeline.start.X, gui.timeline.end.X));
        // Even a lead of 2 points has to be plain to see.
        Assert.True(MathF.Abs(first - second) > 50);
    }

    [Fact]
    public void TheTuneOfALostFightSags()
    {
        StartFight(players: 1);
        var tune = World.FindAll<AudioManagerComponent>().SelectMany(static player => player.bgmSources).Single();
        AudioManager.PlayBGM();
        LoseTheFight();
        // The pitch has hardly begun to fall when the death screen comes, so it sinks slowly and
        // does not jump.
        Assert.InRange(tune.audio!.Pitch, 0.95f, 1);
        Frames(6 * BrimbleStatics.FPS);
        Assert.Equal((true, 0.7f), (tune.isPlaying(), tune.audio.Pitch));
    }

    [Fact]
    public void AFightLostThroughThePauseMenuStaysLost()
    {
        StartFight(players: 2);
        // Only player one dies here. With two seated, the fight is lost when player two leaves
        // from the open menu.
        LoseTheFight();
        World.Find<LevelPauseGUI>()!.Pause();
        Frames(20);
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        World.Find<LevelPauseGUI>()!.Unpause();
        Until(static () => Level.Current!.Ending);
        Frames(30);
        Assert.Equal(PauseManager.State.Unpaused, PauseManager.state);
        // Closing the menu must not wake what the lost fight has put to rest.
        Assert.DoesNotContain(World.FindAll<AbstractPausableComponent>(), static part => part.Enabled);
    }

    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(2, true, 2)]
    [InlineData(2, false, 1)]
    public void EveryoneWhoPlaysHasACorner(int players, bool allowMultiplayer, int corners)
    {
        StartFight(players, allowMultiplayer);
        Assert.Equal(corners, World.FindAll<LevelHUDPlayer>().Count);
    }

    [Theory]
    [InlineData(AbstractLevelInteractiveEntity.Interactor.Either, "One Two", "Two", "PlayerTwo")]
    [InlineData(AbstractLevelInteractiveEntity.Interactor.Either, "Two", "One", "")]
    [InlineData(AbstractLevelInteractiveEntity.Interactor.Brimble, "One Two", "Two", "")]
    [InlineData(AbstractLevelInteractiveEntity.Interactor.Both, "One Two", "One", "")]
    [InlineData(AbstractLevelInteractiveEntity.Interactor.Both, "One Two", "One Two", "PlayerOne")]
    public void DoorsOpenForThoseWhoStandThere(
        AbstractLevelInteractiveEntity.Interactor interactor, string near, string pressing, string opener)
    {
        StartFight(players: 2);
        // So far that a jump does not lead away: it has the same key.
        var door = Place(new Door { interactor = interactor, interactionDistance = 200 });
        foreach (var player in Enum.GetValues<PlayerId>()[..2])
            PlayerManager.GetPlayer(player)!.transform.Position = new(near.Contains(Short(player)) ? 0 : 500, -200, 0);
        // Those near stand right at the door, and the others 500 away, beyond its reach of 200.
        door.transform.Position = new(0, -200, 0);
        Frames(2);
        // Each player within reach gets a prompt, even one whom the door would not open for.
        Assert.Equal(near.Split(' ').Length, World.FindAll<LevelUIInteractionDialogue>().Count);

        foreach (var player in Enum.GetValues<PlayerId>()[..2])
            if (pressing.Contains(Short(player)))
                PlayerManager.GetPlayerInput(player).Tap(BrimbleButton.Accept);
        Frames(30);
        // With nobody activating, the null turns into an empty string, which is what the rows
        // without an opener expect.
        Assert.Equal(opener, $"{door.playerActivating?.id}");
        // An opened door takes all its prompts away; one that stays shut keeps them.
        Assert.Equal(opener == "" ? near.Split(' ').Length : 0, World.FindAll<LevelUIInteractionDialogue>().Count);

        static string Short(PlayerId player) => player == PlayerId.PlayerOne ? "One" : "Two";
    }

    private static void StartFight(int players, bool allowMultiplayer = true)
    {
        Playbill.Post();
        PlayerManager.Seat(players);
        Scene.Load(nameof(Scenes.scene_level_slime));
        Frames(1);
        // The level exists only once the scene has had a frame, and this must be set before it has
        // started.
        Level.Current!.allowMultiplayer = allowMultiplayer;
        Until(static () => Level.Current.Started);
    }

    /// <summary>Until the death screen can be worked.</summary>
    private static void LoseTheFight()
    {
        PlayerManager.GetPlayer(PlayerId.PlayerOne)!.Kill();
        // Multiplied before dividing, so the 1.8 seconds are not cut to one by whole numbers.
        Frames(9 * BrimbleStatics.FPS / 5);
    }

    private static void Press(BrimbleButton button, int frames)
    {
        PlayerManager.GetPlayerInput(PlayerId.PlayerOne).Tap(button);
        Frames(frames);
    }

    private sealed class Door : AbstractLevelInteractiveEntity;
}
