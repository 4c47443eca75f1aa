/*
 * Checks special moments of the frogs fight: the lantern, who takes hits in which phase, the fan,
 * the trays and the machine's stream. Tests start a performance with Begin, skip ahead with HurtTo
 * and wait with PlayUntil. Pond, Machine and One read the current level or player at each use, so
 * they need a running performance. ClearTheAir removes shots that could disturb a measurement.
 */
using static Game.LevelProperties.Frogs;

namespace Game.Tests;

public sealed class FrogsFightTests : FairFightTests<FrogsHints>
{
    private static FrogsLevel Pond => (FrogsLevel)Level.Current!;

    private static FrogsLevelMorphed Machine => Pond.tall.morphed;

    private static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Fact]
    public void HornedLanternIsSeldomHitByChance() => Assert.InRange(Enumerable.Range(1, 10).Count(seed =>
    {
        // Each seed is one run up to the tall frog's morph; at most one of the ten may have set
        // off the trigger.
        using var play = Begin(Casting with { Mode = Level.Mode.Hard, Seed = seed });
        Assert.True(play.PlayUntil(() => Pond.tall.state == FrogsLevelTall.State.Morphing, 120), play.Report);
        return Pond.demonTrigger.isTriggered;
    }), 0, 1);

    [Fact]
    public void EachPhaseHasItsOwnTargets()
    {
        using var play = Begin(Casting with { IsIdle = true });
        Assert.Equal((false, true, false), Targets());
        HurtTo(0.7f);
        Assert.Equal((true, true, false), Targets());
        HurtTo(0.3f);
        Assert.Equal((false, false, false), Targets());

        // Without a parry the machine never opens.
        Assert.True(play.PlayUntil(() => Machine.IsHandleDown, 40));
        play.Play(10);
        Assert.Equal((false, false, false), Targets());
        // Does what a parry would, since the idle player makes none.
        Machine.handle.DispatchEvent();
        Assert.True(play.PlayUntil(() => Machine.TakesHits, 5));
        Assert.Equal((false, false, true), Targets());
        Assert.True(play.PlayUntil(() => !Machine.TakesHits, 11));

        static (bool, bool, bool) Targets() => (Feels(Pond.tall), Feels(Pond.small), Feels(Machine));

        static bool Feels(Component part)
        {
            // The three parts draw on one health pool, so a blow of 1 shows whether this part lets
            // damage through to it.
            var before = Pond.properties.CurrentHealth;
            part.Get<DamageReceiver>()!.TakeDamage(new(1, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Neutral));
            return Pond.properties.CurrentHealth < before;
        }
    }

    [Fact]
    public void BlowThatSkipsTheRollStillEndsInTheMachine()
    {
        using var play = Begin(Casting with { Mode = Level.Mode.Hard });
        play.Play(2);
        HurtTo(0.2f);
        // The blow passes over the roll's share, and the state must be Morph at once.
        Assert.Equal(States.Morph, Pond.properties.CurrentState.stateName);
        Finish(play);
    }

    [Fact]
    public void FanBlowsLatecomersTooAndEndsWithTheFight()
    {
        using var play = Begin(Casting with { IsIdle = true });
        HurtTo(0.7f);
        Assert.True(play.PlayUntil(() => Pond.tall.state == FrogsLevelTall.State.Fan, 40));
        Pond.small.SceneObject.Active = false;
        ClearTheAir();
        play.CallTolvar();
        Assert.True(play.PlayUntil(static () => PauseManager.state == PauseManager.State.Unpaused, 12));
        play.Play(3);
        // Fetched after the call, as the second seat is filled by then.
        var two = PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;
        Assert.All([Drift(One), Drift(two)], static speed => Assert.InRange(speed, -330, -270));
        Pond.properties.WinInstantly();
        play.Play(3);
        Assert.Equal(0, Drift(One), 1f);

        float Drift(AbstractPlayerController player)
        {
            // From x 100, ending at 25 after a quarter second gives -75 / 0.25 = -300, the middle
            // of the expected range; negative means blown to the left.
            const float X = 100, Seconds = 0.25f;
            player.transform.Position2D = new(X, Pond.Ground);
            play.Play(Seconds);
            return (player.transform.Position.X - X) / Seconds;
        }
    }

    [Fact]
    public void TraysCarryTheirRidersUnhurtAndLetThemGo()
    {
        using var play = Begin(Casting with { IsIdle = true });
        // Stops the level's own routines, so that once both frogs rest and the shots are cleared,
        // the tray made below can be ridden undisturbed.
        Pond.StopAllRoutines();
        Assert.True(play.PlayUntil(() => Pond.tall.Rests() && Pond.small.Rests(), 20));
        ClearTheAir();
        var tray = Machine.snakeBullet.Create(Machine.slotBulletRoot, 400);
        play.Play(1);
        var hits = play.Hits.Values.Sum();
        One.input.actions.Tap(BrimbleButton.Jump);
        Assert.True(play.PlayUntil(static () => !One.motor.Grounded, 0.2f));
        play.Play(0.15f);
        // Set above the tray in mid-jump, so that the fall lands the player on it.
        One.transform.Position2D = tray.transform.Position2D + new Vector2(-90, 60);
        play.Play(1);
        Assert.InRange(One.transform.Position.X - tray.transform.Position.X, -120, 120);
        Assert.Equal(hits, play.Hits.Values.Sum());
        Assert.True(play.PlayUntil(() => !tray.IsAlive, 4));
        Assert.True(One.IsAlive);
        Assert.InRange(One.transform.Position.X, Pond.Left, Pond.Right);
    }

    [Fact]
    public void ShootingTheHornedLanternBringsAStreamWithoutEnd()
    {
        using var play = Begin(Casting with { Hints = static () => new ImpHunter() });
        Assert.True(play.PlayUntil(() => Pond.demonTrigger.isTriggered, 60), play.Report);
        HurtTo(0.3f);
        Assert.True(play.PlayUntil(() => Machine.TakesHits, 60), play.Report);
        var kinds = new HashSet<Type>();
        // The condition collects tray types on each poll and must stay false for the whole 30
        // seconds, where an unprovoked machine closes within 11.
        Assert.False(play.PlayUntil(() =>
        {
            kinds.UnionWith(World.FindAll<AbstractFrogsLevelSlotBullet>().Select(static tray => tray.GetType()));
            return !Machine.TakesHits;
        }, 30));
        Assert.Equal(4, kinds.Count);
        Assert.Empty(play.Complaints);
    }

    private static void ClearTheAir() => World.FindAll<AbstractProjectile>().ForEach(static shot => shot.Die());

    private sealed class ImpHunter() : Hints(Scenes.scene_level_frogs)
    {
        public override bool HoldsFire => true;

        /// <summary>
        /// The trigger comes first; after that there is no errand until the handle is down.
        /// </summary>
        public override Errand? Now(AbstractPlayerController player) =>
            !Pond.demonTrigger.isTriggered ? Errand.Shoot(Pond.demonTrigger) : Machine.IsHandleDown ? Errand.Parry(Machine.handle) : null;
    }
}
