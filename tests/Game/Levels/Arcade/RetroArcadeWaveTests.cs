/*
 * Plays the waves of the arcade level one at a time and checks their tuning, scores, shots and
 * endings. The first test needs no running level: it drives the tuning alone from full health to
 * death. The others call Empty, which loads the level and stops its routines, then start a single
 * wave through its manager and hurt things with Hit. Arcade and Hero are looked up in static state
 * at every use, so they hold good only once Empty has brought the level up.
 */
using States = Game.LevelProperties.RetroArcade.States;

namespace Game.Tests;

public sealed class RetroArcadeWaveTests
{
    private static RetroArcadeLevel Arcade => (RetroArcadeLevel)Level.Current!;

    private static ArcadePlayerController Hero => (ArcadePlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    /// <summary>
    /// The strings list the health left after each of twelve blows, then a value for each of the
    /// three rounds. A round is four states long, so on Normal the states 0, 4 and 8 give the alien
    /// columns "3 6 9".
    /// </summary>
    [Theory]
    [InlineData(Level.Mode.Easy, "91 82 74 62 57 49 40 32 24 15 7 0", "6 6 6", "6 6 6", "3 3 3")]
    [InlineData(Level.Mode.Normal, "91 83 75 67 59 51 43 34 25 16 7 0", "3 6 9", "6 9 12", "1 1 1")]
    [InlineData(Level.Mode.Hard, "91 82 74 62 57 49 40 32 24 15 7 0", "9 9 9", "12 12 12", "3 3 3")]
    public void EachClearedWaveLeadsToTheNextWithItsRoundsValues(Level.Mode mode, string health, string columns, string wool, string shifts)
    {
        var tuning = LevelProperties.RetroArcade.GetMode(mode);
        var (states, left) = (new List<LevelProperties.RetroArcade.State>(), new List<float>());
        while (!tuning.IsDead)
        {
            // The state is noted before the blow and the health after it, so both lists have one
            // entry per wave and the last health is 0.
            states.Add(tuning.CurrentState);
            tuning.DealDamageToNextNamedState();
            left.Add(tuning.CurrentHealth);
        }
        Assert.Equal(health, string.Join(' ', left));
        Assert.Equal(columns, Rounds(0, static state => state.aliens.numColumns));
        Assert.Equal(wool, Rounds(1, static state => state.caterpillar.bodyParts.Length));
        Assert.Equal(shifts, Rounds(2, static state => state.robots.robotWaves.Length));

        // Picks every fourth state from the given one on: first = 1 takes the states 1, 5 and 9,
        // the caterpillar of each round.
        string Rounds(int first, Func<LevelProperties.RetroArcade.State, int> value) =>
            string.Join(' ', states.Where((_, i) => i % 4 == first).Select(value));
    }

    [Fact]
    public void ThreeOfAColourInARowPayTheBonus()
    {
        using var play = Empty();
        Arcade.alienManager.StartAliens();
        var aliens = World.FindAll<RetroArcadeAlien>().ToLookup(static alien => alien.type);
        var (a, b) = (aliens[RetroArcadeEnemy.Type.A].ToArray(), aliens[RetroArcadeEnemy.Type.B].ToArray());
        // A blow of 1 leaves the alien alive, so it takes the next blow, of 4, to bring it down.
        Hit(a[0], 1);
        Assert.False(a[0].IsDead);

        // The query is lazy: the blows fall while Assert.Equal walks it, so walking it twice would
        // strike again. After both hits on a[0] the total is 50, the next three blows add 25 each,
        // and the third B in a row adds 125, which is 25 and a bonus of 100. The two A's before
        // them earn none.
        var scores = new[] { a[0], a[1], b[0], b[1], b[2] }.Select(static alien =>
        {
            Hit(alien);
            return RetroArcadeLevel.TOTAL_POINTS;
        });
        Assert.Equal([50, 75, 100, 125, 250], scores);
    }

    [Fact]
    public void TheScoreIsLoggedOnlyWhenItChanges()
    {
        using var play = Empty();
        // Listening starts before the wave does, so a score line written at the start or repeated
        // during the second of play would fail the test too.
        using var log = new LogListener();
        Arcade.alienManager.StartAliens();
        Hit(World.Find<RetroArcadeAlien>()!);
        play.Play(1);
        Assert.Equal(["Information: CURRENT SCORE: 25"], log.Lines.Where(static line => line.Contains("SCORE")));
    }

    [Fact]
    public void AColumnThatThePatternLeavesOutStillShoots()
    {
        using var play = Empty(Level.Mode.Hard);
        // Column 7 is missing from this list, and filling the whole array makes it the pattern
        // whichever entry is taken. ColumnIndex counts from 0, so the aliens spared below, at
        // index 6, are that column.
        Array.Fill(Arcade.properties.CurrentState.aliens.shotColumnPattern, "2,8,5,1,6,9,3,5,4");
        Arcade.alienManager.StartAliens();
        World.FindAll<RetroArcadeAlien>().FindAll(static alien => alien.ColumnIndex != 6).ForEach(static alien => Hit(alien));
        Assert.True(play.PlayUntil(static () => World.Find<BasicProjectile>() is not null, 2.4f));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(400, false)]
    public void OnlyTheCornerIsClearOfTheCaterpillar(float x, bool isHit)
    {
        using var play = Empty();
        Hero.transform.SetPosition(x: x);
        Arcade.caterpillarManager.StartCaterpillar();
        // Without a template the parts have nothing to shoot, so a hit within the 18 seconds must
        // come from the caterpillar's passing.
        World.FindAll<RetroArcadeCaterpillarBodyPart>().ForEach(static part => part.projectileTemplate = null);
        play.Play(18);
        Assert.Equal(isHit, play.Hits.Count > 0);
    }

    [Theory]
    [InlineData(Level.Mode.Easy, true)]
    [InlineData(Level.Mode.Normal, false)]
    public void TheMoleComesUpWhereItPassedAHeroUnlessItHasNoSpeed(Level.Mode mode, bool attacks)
    {
        using var play = Empty(mode);
        Arcade.ufo.StartUFO();
        var mole = World.Find<RetroArcadeUFOMole>()!;
        // On Easy the mole's collider must come on within 8 seconds, close to the middle. On
        // Normal it stays off for all that time, and the mole need only be within 200 of the
        // middle.
        Assert.Equal(attacks, play.PlayUntil(() => mole.Get<Collider>()!.Enabled, 8));
        Assert.InRange(mole.transform.Position.X, attacks ? -10 : -200, attacks ? 10 : 200);

        // The end of the saucer's pilot must take the mole and the saucer along within a second,
        // whether or not the mole is attacking.
        Hit(World.Find<RetroArcadeUFOAlien>()!, 100);
        Assert.True(play.PlayUntil(() => !mole.IsAlive && !Arcade.ufo.IsAlive, 1));
    }

    [Fact]
    public void AHitOnAPatchIsAnsweredAndCostsTheQueenNothing()
    {
        using var play = Empty();
        Arcade.qShip.StartQShip();
        play.Play(1);
        Hit(World.Find<RetroArcadeQShipOrbitingTile>()!);
        // The answer is a fan of three, 60 degrees apart around 270. Sorting the aims keeps the
        // order of their making out of the test.
        Assert.Equal([210, 270, 330], World.FindAll<BasicProjectile>().Select(static pin => pin.Aim).Order());
        Assert.Equal(60, Arcade.qShip.hp);
    }

    [Fact]
    public void AParriedCarFiresOnceAndTheFourthToadEndsTheWave()
    {
        using var play = Empty();
        Arcade.toadManager.StartToad();
        // The toads are listed once, at the start, so those that die can still be asked about
        // later.
        var toads = World.FindAll<RetroArcadeToad>();
        Assert.True(play.PlayUntil(static () => World.Find<ParrySwitch>() is { } knob && MathF.Abs(knob.transform.Position.X) < 252, 4));
        World.Find<ParrySwitch>()!.OnParryPostPause(Hero);
        Assert.False(World.Find<ParrySwitch>()!.Get<Collider>()!.Enabled);
        Assert.True(play.PlayUntil(() => toads.Exists(static toad => toad.IsDead), 1));

        // The wave was started by hand while the level stood in Main, so its end leads on to
        // Caterpillar. Checking before each blow shows that no earlier toad ends it.
        foreach (var toad in toads.FindAll(static toad => !toad.IsDead))
        {
            Assert.Equal(States.Main, Arcade.properties.CurrentState.stateName);
            Hit(toad, 13);
        }
        Assert.Equal(States.Caterpillar, Arcade.properties.CurrentState.stateName);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void PiecesOfRocketsBringTheWormDown()
    {
        using var play = Empty();
        Arcade.worm.StartWorm();
        play.Play(5);
        Assert.Equal(-25, Arcade.worm.tongue.transform.Position.Y, 1f);
        // Health stays at 100 until the wave is won, so its fall ends the loop. A hundred rounds
        // of 0.3 seconds allow about 30 seconds for it.
        for (var i = 0; i < 100 && Arcade.properties.CurrentHealth == 100; i++)
        {
            World.FindAll<RetroArcadeWormRocket>().ForEach(static rocket => Hit(rocket));
            play.Play(0.3f);
        }
        Assert.True(play.PlayUntil(static () => !Arcade.worm.IsAlive, 5));
        Assert.Equal(States.Caterpillar, Arcade.properties.CurrentState.stateName);
        Assert.Empty(play.Complaints);
    }

    /// <summary>The machine is on, but its first wave never comes.</summary>
    internal static Performance Empty(Level.Mode mode = Level.Mode.Normal, int players = 1, Charm charm = Charm.None)
    {
        var play = new Performance(new(Scenes.scene_level_retro_arcade) { Mode = mode, Players = players, Charm = charm, IsIdle = true });
        Assert.True(play.PlayUntil(static () => Level.Current is { Started: true }, 30));
        // Stopping the routines only after the level has started leaves it fully set up, in its
        // first state, with nothing left to call the waves.
        Arcade.StopAllRoutines();
        return play;
    }

    /// <summary>
    /// The target must carry a DamageReceiver itself. The default of 4 is enough to bring down a
    /// fresh alien.
    /// </summary>
    private static void Hit(Component target, float damage = 4) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
}
