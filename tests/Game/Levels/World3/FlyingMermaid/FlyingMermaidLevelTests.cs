/*
 * Drives the mermaid fight to chosen moments and checks the passage between its phases, the
 * gorgon's petrifying look and the attacks of the sea creatures. Begin opens the level with hints
 * that never shoot and may pin the plane to one place, HurtDownTo moves the boss to a share of her
 * health, and PlayUntil waits for the outcome. Some tests call templates directly or change the
 * tuning to reach behaviour that the regular fight doesn't show.
 */
using System.Numerics;
using Gorgon = Game.FlyingMermaidLevelGorgon;
using Grapeshot = Game.FlyingMermaidLevelTurtleSpiralProjectile;
using Head = Game.FlyingMermaidLevelGorgonHead;
using Mermaid = Game.FlyingMermaidLevelMermaid;

namespace Game.Tests;

/// <summary>The fight with a player who only dodges, so that its phases change when the test says so.</summary>
public sealed class FlyingMermaidLevelTests
{
    private static FlyingMermaidLevel Fight => World.Find<FlyingMermaidLevel>()!;

    private static PlanePlayerController Plane => (PlanePlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    /// <summary>
    /// The three animations are moments at which the mermaid may be caught by the blow; the gorgon
    /// must arrive properly from each.
    /// </summary>
    [Theory]
    [InlineData("Intro_End")]
    [InlineData("Yell")]
    [InlineData("Tuckdown_Loop")]
    public void TheGorgonHasHerEntranceEvenIfHerPhaseIsSkipped(string struckIn)
    {
        using var play = Begin();
        Assert.True(play.PlayUntil(() => Fight.mermaid.animator!.IsIn(struckIn), 60));
        // Two blows with no frame between them: the gorgon's phase is already over before she has
        // appeared.
        HurtDownTo(0.5f);
        HurtDownTo(0.2f);

        Assert.True(play.PlayUntil(static () => Fight.gorgon.IsThere, 20));
        Assert.Equal(Mermaid.regularY, Fight.gorgon.transform.Position.Y);
        // The comparison relies on the order of the enum, in which the states after Idle mean that
        // the head has begun to act.
        Assert.True(play.PlayUntil(static () => Fight.gorgonHead.state > Head.State.Idle, 5));
        Assert.InRange(Fight.gorgonHead.transform.Position.X, 400, 500);
        Assert.Null(World.Find<Mermaid>());
        Assert.Null(World.Find<Gorgon>());
        Assert.Empty(play.Complaints);
    }

    /// <summary>
    /// One place lies in the look, one below it and one above it.
    /// </summary>
    [Theory]
    [InlineData(-300, 0, true)]
    [InlineData(100, -250, false)]
    [InlineData(50, 290, false)]
    public void HerLookTurnsToStoneOnlyWhomItFallsOn(float x, float y, bool isStoned)
    {
        using var play = Begin(stayAt: new(x, y));
        HurtDownTo(0.5f);
        Assert.True(play.PlayUntil(static () => Fight.gorgon.state == Gorgon.State.Zap, 20));
        var wasStoned = false;
        Assert.True(play.PlayUntil(seconds: 5, happens: () =>
        {
            // Being stone may wear off before the look ends, so it is remembered from any frame.
            wasStoned |= Plane.Stoned;
            return Fight.gorgon.animator!.IsIn("Zap_End");
        }));
        Assert.Equal(isStoned, wasStoned);
    }

    [Theory]
    [InlineData(-600, 0)]
    [InlineData(-600, -280)]
    [InlineData(-200, 60)]
    public void WhoeverHeedsTheBearingsGetsOutOfHerLookInTime(float x, float y)
    {
        // The plane is held in place only until the Zap begins; from then on it is free to follow
        // the announced areas.
        using var play = Begin(stayAt: new(x, y), heeds: true);
        HurtDownTo(0.5f);
        Assert.True(play.PlayUntil(static () => Fight.gorgon.state == Gorgon.State.Zap, 20));
        Assert.False(play.PlayUntil(static () => Plane.Stoned, 3));
    }

    [Fact]
    public void EelsCanSpitPinkAndBurstsCanTurnThoughNoDifficultyAsksForIt()
    {
        using var play = Begin();
        var tuning = Fight.properties.CurrentState;
        // Stops the level's own course, so that the shots counted below come from this test.
        Fight.StopAllRoutines();
        var center = new Vector2(300, 0);
        // A quarter turn per second at a speed of 200 should leave the grapeshot 200 out and
        // turned from right to straight up after one second, hence centre + (0, 200).
        Fight.mermaid.turtleTemplate.cannonBallTemplate.spreadshotTemplate.Create(center, 0, speed: 200, rotationSpeed: 0.25f);
        play.Play(1);
        Assert.InRange(Vector2.Distance(center + new Vector2(0, 200), World.Find<Grapeshot>()!.transform.Position2D), 0, 15);

        // The string is shorter than the volley and is repeated: four bullets with "R,P" come out
        // as R, P, R, P, two of them pink.
        Fight.gorgon.eels[0].StartPattern(tuning.eel with { numBullets = 4, bulletPinkString = "R,P" });
        Assert.True(play.PlayUntil(static () => World.FindAll<BasicProjectile>().Count >= 4, 15));
        Assert.Equal(2, World.FindAll<BasicProjectile>().Count(static spark => spark.CanParry));
    }

    [Theory]
    [InlineData(Level.Mode.Easy)]
    [InlineData(Level.Mode.Normal)]
    public void BeatenInTheMiddleOfALookSheLooksAway(Level.Mode mode)
    {
        using var play = Begin(mode);
        HurtDownTo(0.32f);
        var laser = Fight.gorgon.laser;
        Assert.True(play.PlayUntil(() => laser.animator!.IsIn("Lightning_Start"), 20));
        HurtDownTo(0);
        // An update of zero seconds lets the animator take up its new state without time passing,
        // so the look must be switched off by the blow itself.
        laser.animator!.Update(0);
        Assert.True(laser.animator.IsIn("Off"));
        Assert.True(Level.Won);
        // In Normal the defeat must also leave the head Dead, whereas in Easy it must not.
        Assert.Equal(mode == Level.Mode.Normal, Fight.gorgonHead.state == Head.State.Dead);
        play.Play(2);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void TheSunfishSpitsWheelsThoughSheNeverCatchesItByHerself()
    {
        using var play = Begin(Level.Mode.Hard);
        // Leaves the spinner as the only catch, since the test needs it to come up for certain.
        Fight.mermaid.fishPattern = [Mermaid.FishPossibility.Spinner];
        Assert.True(play.PlayUntil(static () => World.Find<FlyingMermaidLevelFishSpinner>()?.animator!.IsIn("Tails") == true, 40));
        Assert.True(play.PlayUntil(static () => World.Find<FlyingMermaidLevelFish>() is not null, 15));
        Assert.Empty(play.Complaints);
    }

    /// <summary>Mermaid and head aim at the players; the eels don't.</summary>
    [Fact]
    public void NoPlaceIsSafeFromTheEelsForEver()
    {
        using var play = Begin(Level.Mode.Easy);
        HurtDownTo(0.32f);
        Assert.True(play.PlayUntil(static () => Fight.gorgon.state == Gorgon.State.Idle, 20));
        // A grid of plane positions within the motor's borders, moved by the collider's centre
        // because the boxes below are cast from there.
        var refuges = (
            from x in MathUtils.Fan(-560, Fight.Right - PlanePlayerMotor.PADDING_RIGHT, 20)
            from y in MathUtils.Fan(Fight.Ground + PlanePlayerMotor.PADDING_BOTTOM, Fight.Ceiling - PlanePlayerMotor.PADDING_TOP, 12)
            select new Vector2(x, y) + PlanePlayerColliderManager.Center).ToList();
        var hits = new Hit[32];
        play.PlayUntil(seconds: 400, happens: () =>
        {
            // A cast of only 0.1 serves as an overlap test with a box of the plane's own size. The
            // buffer is reused, so only as many entries are read as this cast returned, 32 at
            // most. A place once hit is struck off for good.
            refuges.RemoveAll(place => hits
                .Take(Queries.BoxCastAll(place, PlanePlayerColliderManager.ShrunkSize, Vector2.UnitY, 0.1f, hits))
                .Any(hit => play.Hints.Hurts(hit.Collider!)));
            return refuges.Count == 0;
        });
        // The message names the places that were never reached.
        Assert.True(refuges.Count == 0, string.Join(' ', refuges));
    }

    /// <summary>
    /// The hints are made by a factory so that the place to stay and the willingness to heed
    /// warnings reach the player.
    /// </summary>
    private static Performance Begin(Level.Mode mode = Level.Mode.Normal, Vector2? stayAt = null, bool heeds = false)
    {
        var play = new Performance(
            new(Scenes.scene_level_flying_mermaid) { Mode = mode, Hints = () => new FlyingMermaidHintsForDodging(stayAt, heeds) });
        play.PlayUntil(static () => Level.Current is { Started: true });
        return play;
    }

    /// <summary>
    /// A share of 0 deals exactly the health that is left and so wins the fight.
    /// </summary>
    private static void HurtDownTo(float share) =>
        Fight.properties.DealDamage(Fight.properties.CurrentHealth - share * Fight.properties.TotalHealth);

    /// <summary>
    /// Warnings are borrowed from the real hints only if heeded. A plane that doesn't heed them
    /// stays at its place right through the look.
    /// </summary>
    private sealed class FlyingMermaidHintsForDodging(Vector2? stayAt, bool heeds) : Hints(Scenes.scene_level_flying_mermaid)
    {
        public override bool HoldsFire => true;

        public override int Worth(DamageReceiver target) => 0;

        public override IEnumerable<Rect> Announced() => heeds ? new FlyingMermaidHints().Announced() : [];

        public override Errand? Now(AbstractPlayerController player) =>
            stayAt is { } place && !(heeds && Fight.gorgon.state == Gorgon.State.Zap) ? Errand.Stand(place.X, place.Y) : null;
    }
}
