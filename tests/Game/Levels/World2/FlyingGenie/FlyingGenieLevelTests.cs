/*
 * Forces the genie fight through its phases and checks what each brings. Most tests open a
 * Performance with Begin, trim the boss's attacks or call HurtDownTo, and let PlayUntil run until
 * the expected object or state turns up. The hiding test needs hints of its own and therefore
 * builds its performance itself, and the test of Place needs no running level at all.
 * FlyingGenieRoadTests, at the end, reaches the same fight from the map.
 */
using System.Numerics;
using static Game.FlyingGenieLevelGenie;
using Tuning = Game.LevelProperties.FlyingGenie;

namespace Game.Tests;

/// <summary>The fight with a player who only dodges, so that its phases change when the test says so.</summary>
[PlaysLong]
public sealed class FlyingGenieLevelTests
{
    private static FlyingGenieLevel Fight => World.Find<FlyingGenieLevel>()!;

    /// <summary>
    /// Pairs each treasure with each mode, so a new enum value is tested without touching this
    /// list.
    /// </summary>
    public static IEnumerable<object[]> Lots =>
        from lot in Enum.GetValues<Treasure>() from mode in Enum.GetValues<Level.Mode>() select new object[] { lot, mode };

    [Theory]
    [MemberData(nameof(Lots))]
    public void EveryTreasureHasItsPinkOneAndGivesWayToThePillars(Treasure lot, Level.Mode mode)
    {
        using var play = Begin(mode);
        // With the other treasures removed, the genie has only this one to choose.
        Fight.genie.treasureAttacks.RemoveAll(treasure => treasure != lot);
        var kind = lot switch
        {
            Treasure.Swords => typeof(FlyingGenieLevelSword),
            Treasure.Gems => typeof(FlyingGenieLevelGem),
            _ => typeof(FlyingGenieLevelMiniCat),
        };
        var (seen, skulls) = (new HashSet<bool>(), new HashSet<BasicProjectile>());
        // The condition never holds, so all 40 seconds are played and the sets gather what appears
        // on the way. Being sets, they count a shot once however many frames it lives.
        play.PlayUntil(seconds: 40, happens: () =>
        {
            seen.UnionWith(World.FindAll<AbstractProjectile>().Where(kind.IsInstanceOfType).Select(static shot => shot.CanParry));
            skulls.UnionWith(World.FindAll<BasicProjectile>().Where(static shot => shot.DamagesType.Player));
            return false;
        });
        // False sorts before true, so this demands that both ordinary and pink pieces were seen.
        Assert.Equal([false, true], seen.Order());
        Assert.Equal(Fight.properties.CurrentState.skull.skullCount, skulls.Count);

        HurtDownTo(0.7f);
        Assert.True(play.PlayUntil(static () => World.Find<FlyingGenieLevelGenieHead>() is not null, 15), play.Report);
        Assert.Equal("FlyingGenieQuoteDisappear", Fight.BossQuote);
        Assert.Empty(play.Complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABlowThatSkipsPhasesStillLeadsToTheGiant(bool amongThePillars)
    {
        // The blow to 0.2 falls either on a fresh genie or on one already in Disappear. Both ways
        // must lead on to a ring, with no phase in between left waiting.
        using var play = Begin();
        if (amongThePillars)
        {
            HurtDownTo(0.8f);
            Assert.True(play.PlayUntil(static () => Fight.genie.state == State.Disappear, 15));
        }
        HurtDownTo(0.2f);
        Assert.True(play.PlayUntil(static () => World.Find<FlyingGenieLevelRing>() is not null, 70), play.Report);
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void WheelsStayBetweenTheirPillarsAndThenThePencilCaseComes()
    {
        using var play = Begin(Level.Mode.Hard);
        HurtDownTo(0.8f);
        var wheels = new HashSet<FlyingGenieLevelBouncer>();
        Assert.True(play.PlayUntil(seconds: 50, happens: () =>
        {
            // These checks run on each frame, not just at the end: a wheel must stay within 330 of
            // the middle and more than 90 away from pillars that are on.
            foreach (var wheel in World.FindAll<FlyingGenieLevelBouncer>())
            {
                wheels.Add(wheel);
                Assert.InRange(wheel.transform.Position.Y, -330, 330);
                Assert.All(
                    World.FindAll<FlyingGenieLevelObelisk>().Where(static pillar => pillar.isOn),
                    pillar => Assert.True(MathF.Abs(pillar.transform.Position.X - wheel.transform.Position.X) > 90));
            }
            return Fight.genie.goop.IsThere;
        }));
        // The set holds wheels from the whole phase, including those gone by now.
        Assert.Equal(7, wheels.Count);
        Assert.Equal("FlyingGenieQuoteCoffin", Fight.BossQuote);
    }

    [Fact]
    public void AMummyOnTheMiddleLineFliesStraight()
    {
        using var play = Begin();
        // From x = 700 at a speed of -400, one second brings it to 300. The 15 units of tolerance
        // allow for the length of a frame.
        var mummy = Fight.genie.mummyClassic.CopyAt(new(700, 0));
        mummy.Init(-400, 0, Fight.properties.CurrentState.coffin, 0);
        play.Play(1);
        Assert.InRange(Vector2.Distance(new(300, 0), mummy.transform.Position2D), 0, 15);
    }

    [Fact]
    public void TheBigKnifeGivesWarningAndFallsOnWhoeverHidesAtTheRightEdge()
    {
        using var play = new Performance(new(Scenes.scene_level_flying_genie) { Hints = static () => new FlyingGenieHintsForHiding() });
        play.PlayUntil(static () => Level.Current is { Started: true });
        // Without treasures nothing else should hit the player, so the first hit is put down to
        // the knife.
        Fight.genie.treasureAttacks.Clear();
        Assert.True(play.PlayUntil(() => play.Hits.Count > 0, 15), play.Report);
        var knife = World.Find<FlyingGenieLevelDangerSword>()!.animator!;
        Assert.True(knife.IsIn("Attack"));
        // The product is the number of seconds into the Attack clip. A hit before half a second
        // would come without warning.
        Assert.InRange(knife.GetState().Seconds * knife.GetState().NormalisedTime, 0.5f, 1);
    }

    [Fact]
    public void BombsGoOffTogetherOnceAllHaveArrived()
    {
        using var play = Begin();
        var usual = Fight.properties.CurrentState;
        // Gives the transformed genie a single phase, copied from the current one but with
        // usingBulletATK off, so that the bombs come. This has to happen before StartPhase2 sets
        // him going.
        Fight.genieTransformed.LevelInit(new Tuning(100, default, [usual with { scan = usual.scan with { usingBulletATK = false } }]));
        Fight.genie.StartPhase2();
        Assert.True(play.PlayUntil(static () => World.FindAll<FlyingGenieLevelBomb>().Any(IsBursting), 20));
        // Counted in the very frame in which the first burst is seen: all three must be ready and
        // bursting together.
        Assert.Equal(3, World.FindAll<FlyingGenieLevelBomb>().Count(static bomb => bomb.readyToDetonate && IsBursting(bomb)));
        play.Play(1.5f);
        Assert.Null(World.Find<FlyingGenieLevelBomb>());
        Assert.Empty(play.Complaints);

        static bool IsBursting(FlyingGenieLevelBomb bomb) => bomb.explosionBeams.SceneObject.Active;
    }

    /// <summary>
    /// X counts from -640 to the right and y from 360 downwards: "650-50" gives -640 + 650 = 10 and
    /// 360 - 50 = 310. Of four numbers the result matches the last pair, a prefix such as "R:"
    /// doesn't count, and a lone number leaves y at the fallback of 7.
    /// </summary>
    [Theory]
    [InlineData("650-50", 10, 310)]
    [InlineData("350-650-350-50", -290, 310)]
    [InlineData("R:200-400", -440, -40)]
    [InlineData("100", -540, 7)]
    public void PlacesCountFromTheTopLeftCorner(string text, float x, float y) =>
        Assert.Equal(new(x, y), FlyingGenieLevel.Place(new(text), new(7, 7)));

    /// <summary>
    /// Waits for the start of the level, as Fight and its tuning are used right after this returns.
    /// </summary>
    private static Performance Begin(Level.Mode mode = Level.Mode.Normal)
    {
        var play = new Performance(
            new(Scenes.scene_level_flying_genie) { Mode = mode, Hints = static () => new FlyingGenieHintsForDodging() });
        play.PlayUntil(static () => Level.Current is { Started: true });
        return play;
    }

    /// <summary>
    /// Works on the remaining health, so a second call deals only the difference: from 0.8 to 0.2
    /// it takes 60 percent of the total.
    /// </summary>
    private static void HurtDownTo(float share) =>
        Fight.properties.DealDamage(Fight.properties.CurrentHealth - share * Fight.properties.TotalHealth);

    /// <summary>
    /// Keeps the announced areas and the errands through the pillars, and only gives up shooting,
    /// so the player survives while the boss's health is left to the test.
    /// </summary>
    private class FlyingGenieHintsForDodging : FlyingGenieHints
    {
        public override bool HoldsFire => true;

        public override int Worth(DamageReceiver target) => 0;
    }

    /// <summary>
    /// Ignores warnings and harmful colliders alike, so nothing draws the player out of the top
    /// right corner before the knife falls.
    /// </summary>
    private sealed class FlyingGenieHintsForHiding : FlyingGenieHintsForDodging
    {
        public override IEnumerable<Rect> Announced() => [];

        public override bool Hurts(Collider collider) => false;

        public override Errand? Now(AbstractPlayerController player) => Errand.Stand(600, 290);
    }
}

public sealed class FlyingGenieRoadTests : MapTest
{
    [Fact]
    public void HisBoothOnTheMapLeadsToHim()
    {
        Complete(Levels.Baroness);
        Visit(Scenes.scene_map_world_2);
        Rambler.Enter(Rambler.EntranceOf(Levels.FlyingGenie));
        // Entering the booth is not enough: this waits until the fight has really begun.
        Until(static () => Level.Current is FlyingGenieLevel { Started: true });
        AssertNoComplaints();
    }
}
