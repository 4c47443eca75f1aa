/*
 * Plays the blimp fight and forces its phases by dealing damage straight to the boss's properties.
 * Begin starts a performance whose hints hold fire, HurtDownTo lowers the health to a share of the
 * whole, and PlayUntil waits for the state that should follow. Aunt and Moon search the world at
 * each use, so they need a running performance, and one may be gone once the other has taken over.
 */
using System.Numerics;
using Lady = Game.FlyingBlimpLevelBlimpLady;
using Moon = Game.FlyingBlimpLevelMoonLady;

namespace Game.Tests;

/// <summary>The fight with a player who only dodges, so that its phases change when the test says so.</summary>
public sealed class FlyingBlimpLevelTests
{
    private static Lady Aunt => World.Find<Lady>()!;

    private static Moon Moon => World.Find<Moon>()!;

    [Theory]
    [InlineData(Level.Mode.Easy, 2200, "Taurus 85 Generic 62 Gemini 46 Generic 23")]
    [InlineData(Level.Mode.Normal, 2600, "Taurus 95 Generic 77 SagOrGem 64 Generic 46 Moon 34")]
    [InlineData(Level.Mode.Hard, 3000, "Gemini 95 Generic 80 Sagittarius 67 Generic 51 Moon 39")]
    public void EachDifficultyHasItsPhases(Level.Mode mode, float health, string phases)
    {
        var timeline = LevelProperties.FlyingBlimp.GetMode(mode).CreateTimeline();
        Assert.Equal(health, timeline.health);
        // A mark is the share of health left when a phase begins: on Normal, Moon 34 means 0.34 of
        // 2600, or 884.
        Assert.Equal(phases, string.Join(' ', timeline.events.Select(static mark => $"{mark.name} {mark.percentage * 100:0}")));
    }

    /// <summary>
    /// On Normal, 0.9 lies in Taurus (from 95 percent), 0.7 in Generic (77), 0.6 in SagOrGem (64)
    /// and 0.3 in Moon (34). A blow during the dash brings no charge, one during Taurus_Idle brings
    /// one before she reappears.
    /// </summary>
    [Theory]
    [InlineData("Dash", 0.7f, 0, "Shoot_Start Tornado_Start")]
    [InlineData("Dash", 0.6f, 0, "Dash_Start")]
    [InlineData("Taurus_Idle", 0.7f, 1, "Shoot_Start Tornado_Start")]
    [InlineData("Taurus_Idle", 0.3f, 1, "Morph_A")]
    public void WhenItsPhaseEndsASignGivesWayToTheAunt(string struckIn, float health, int charges, string next)
    {
        using var play = Begin();
        HurtDownTo(0.9f);
        Assert.True(play.PlayUntil(() => Aunt.animator!.IsIn(struckIn)));
        HurtDownTo(health);

        // One entry to begin with lets seen[^1] be read on the first poll. A state is added when
        // it differs from the last, so a charge lasting many frames counts once.
        var seen = new List<string> { "" };
        Assert.True(play.PlayUntil(seconds: 20, happens: () =>
        {
            if (seen[^1] != Aunt.animator!.StateName())
                seen.Add(Aunt.animator.StateName());
            return seen[^1] == "Appear";
        }));
        Assert.Equal(charges, seen.Count(static state => state == "Taurus_Attack"));
        Assert.True(play.PlayUntil(() => next.Split(' ').Contains((Aunt.IsThere ? Aunt.animator : Moon.animator)!.StateName()), 10));
        Assert.Empty(play.Complaints);
    }

    [Fact]
    public void EverySecondMothOfTheFirstPhaseCarriesAPinkButton()
    {
        using var play = Begin(Level.Mode.Easy);
        var moths = new List<FlyingBlimpLevelEnemy>();
        var pink = new List<bool>();
        play.PlayUntil(() =>
        {
            // ToList settles who is new before the loop adds to moths, and pink keeps their order
            // of appearance.
            foreach (var moth in World.FindAll<FlyingBlimpLevelEnemy>().Except(moths).ToList())
            {
                moths.Add(moth);
                pink.Add(moth.parryable);
            }
            return moths.Count == 4;
        });
        Assert.Equal([false, true, false, true], pink);
    }

    [Fact]
    public void TheMoonIsSafeWhileSheRisesAndStaysBeaten()
    {
        using var play = Begin();
        HurtDownTo(0.3f);
        Assert.True(play.PlayUntil(() => Moon.state == Moon.State.Morph));
        var health = play.Health;
        Hit(100);
        Assert.Equal(health, play.Health);
        Assert.False(Aunt.IsThere);

        Assert.True(play.PlayUntil(() => Moon.state == Moon.State.Idle));
        Assert.Equal(390, Level.Current!.Right);
        // More than Normal's whole 2600 health, so one hit beats her.
        Hit(10_000);
        play.PlayUntil(() => Moon.state != Moon.State.Death, seconds: 5);
        Assert.Equal(Moon.State.Death, Moon.state);
        Assert.Empty(World.FindAll<FlyingBlimpLevelUFO>());

        static void Hit(float damage) =>
            Moon.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
    }

    // Moths never shoot backwards, so behind their turning point only bodies can hurt.
    [Theory]
    [InlineData(Level.Mode.Easy, 1)]
    [InlineData(Level.Mode.Easy, 0.8f)]
    [InlineData(Level.Mode.Easy, 0.4f)]
    [InlineData(Level.Mode.Normal, 0.7f)]
    [InlineData(Level.Mode.Normal, 0.4f)]
    [InlineData(Level.Mode.Hard, 0.45f)]
    [InlineData(Level.Mode.Hard, 0.3f)]
    public void NotEvenAShrunkAeroplaneCanHideBehindHer(Level.Mode mode, float health)
    {
        using var play = Begin(mode);
        HurtDownTo(health);
        play.Play(12);
        var level = Level.Current!;
        // Candidate places for the plane's collider, from x 130 to the padded right edge; adding
        // Center turns a plane position into a collider position.
        var refuges = (
            from x in MathUtils.Fan(130, level.Right - PlanePlayerMotor.PADDING_RIGHT, 13)
            from y in MathUtils.Fan(level.Ground + PlanePlayerMotor.PADDING_BOTTOM, level.Ceiling - PlanePlayerMotor.PADDING_TOP, 63)
            select new Vector2(x, y) + PlanePlayerColliderManager.Center).ToList();
        var hits = new Hit[32];
        play.PlayUntil(seconds: 70, happens: () =>
        {
            // A place struck once is dropped for good, so the hurts may come at different times
            // within the 70 seconds. Take keeps to the entries this cast filled, as the array may
            // still hold older ones.
            refuges.RemoveAll(place => hits
                .Take(Queries.BoxCastAll(place, PlanePlayerColliderManager.ShrunkSize, Vector2.UnitY, 0.1f, hits))
                .Any(hit => play.Hints.Hurts(hit.Collider!)));
            return refuges.Count == 0;
        });
        Assert.True(refuges.Count == 0, string.Join(' ', refuges));
    }

    private static Performance Begin(Level.Mode mode = Level.Mode.Normal)
    {
        var play = new Performance(
            new(Scenes.scene_level_flying_blimp) { Mode = mode, Hints = static () => new FlyingBlimpHintsForDodging() });
        play.PlayUntil(static () => Level.Current is { Started: true });
        return play;
    }

    private static void HurtDownTo(float share)
    {
        // From full health on Normal, 0.9 deals 2600 - 2340 = 260, and 0.7 after that deals 2340 -
        // 1820 = 520. A share above the current one would make the damage negative.
        var boss = World.Find<FlyingBlimpLevel>()!.properties;
        boss.DealDamage(boss.CurrentHealth - share * boss.TotalHealth);
    }

    private sealed class FlyingBlimpHintsForDodging() : Hints(Scenes.scene_level_flying_blimp)
    {
        public override bool HoldsFire => true;

        public override int Worth(DamageReceiver target) => 0;
    }
}
