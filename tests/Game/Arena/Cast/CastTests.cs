/*
 * Plays out what the figures built by Cast do in a running arena with two players: who is hurt or
 * hit, how parries are shared, and how health, pooling, sounds and attacks end. Tests build a
 * template, copy it into the world, run frames or wait for a condition, and compare counters that
 * event handlers raise. Ghost, Mine and Actor are the smallest classes that can stand in such
 * templates, and Enemy, Hit and BothParry hold the steps that several tests need.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class CastTests() : ArenaTest(players: 2)
{
    private const string Drawing = "Effects/Art/shot.svg";

    /// <summary>
    /// Lies in the line of fire of player one, so that holding F reaches whatever stands here.
    /// </summary>
    private static readonly Vector2 Ahead = new(-200, Ground + 70);

    [Theory]
    [InlineData("boss part", true)]
    [InlineData("enemy", true)]
    [InlineData("shootable shot", true)]
    [InlineData("hazard", false)]
    [InlineData("shot", false)]
    public void AllHurtAndSomeAreHit(string kind, bool isHit)
    {
        Component template = kind switch
        {
            "boss part" => Cast.BossPart(new Actor(), Drawing, null, 60),
            "enemy" => Cast.Enemy(new Actor(), Drawing, null, 60),
            "hazard" => Cast.Hazard(new Actor(), Drawing, null, 60),
            "shot" => Cast.Shot(new Mine(), Drawing, null, 60),
            _ => Cast.Shot(new Mine(), Drawing, null, 60).Shootable(),
        };
        // Hits are counted by a handler on the copy, not the template, as the copy is what stands
        // in the arena.
        var (actor, hits) = (template.SceneObject.Copy(new(Ahead, 0)), 0);
        // A kind without a DamageReceiver skips the subscription, and its count stays at zero.
        actor.Get<DamageReceiver>()?.OnDamageTaken += _ => hits++;
        Hold("F", 40);
        Assert.Equal(isHit, hits > 0);

        var health = One.stats.Health;
        actor.Transform.Position2D = new(One.center.X, Ground);
        // Waits for exactly two points lost, so touching must go on hurting after the first blow.
        Until(() => One.stats.Health == health - 2, 400);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatHangsOnATargetShieldsItUnlessItLetsShotsPass(bool passes)
    {
        // The beam hangs 200 to the left of a boss that stands 200 right of Ahead. It thus lies at
        // Ahead itself, between the player's shots and the boss.
        var beam = Cast.Hazard(new BasicDamageDealingObject(), Drawing, null, 60).At(-200, 0);
        var boss = Cast.Enemy(new Actor(), Drawing, null, 60).With(passes ? beam.LetsShotsPass() : beam)
            .CopyAt(Ahead + new Vector2(200, 0));
        var (hits, health) = (0, One.stats.Health);
        boss.Get<DamageReceiver>()!.OnDamageTaken += _ => hits++;
        Hold("F", 60);
        Assert.Equal(passes, hits > 0);

        // Shifting the boss by the same 200 puts the beam onto the player: letting shots pass must
        // not make it harmless.
        boss.transform.Position2D = new(One.center.X + 200, Ground);
        Until(() => One.stats.Health < health, 5);
    }

    [Theory]
    [InlineData("shot")]
    [InlineData("entity")]
    [InlineData("switch")]
    public void RaysTellWhatCanBeParriedToWhoeverSeesNoPink(string kind)
    {
        // The cast in the last arm gives the three kinds a common type, which the search for rays
        // below needs.
        var thing = kind switch
        {
            "shot" => Cast.Shot(new Mine(), Drawing, null, 30).Pink().CopyAt(Ahead),
            "entity" => Cast.Enemy(new Actor(), Drawing, null, 30).Pink().CopyAt(Ahead),
            _ => (AbstractCollidableObject)Cast.Figure(new ParrySwitch(), Drawing, null, 30).CopyAt(Ahead),
        };
        Frames(2);
        var rays = thing.GetInChildren<ParryRays>()!;
        Assert.Equal(1, rays.Strength);

        (thing as AbstractProjectile)?.SetParryable(false);
        (thing as AbstractLevelEntity)?.SetParryable(false);
        (thing as ParrySwitch)?.IsOffered = false;
        Frames(1);
        Assert.Equal(0, rays.Strength);
    }

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 0)]
    public void TwoParriesAtOnceFireASwitchOnceUnlessItIsTakenAway(bool asTheMenuOpens, bool isTakenAway, int times)
    {
        var (knob, struck, fired) = (Cast.Switch(new ParrySwitch(), Drawing, null, 30).CopyAt(new(0, 300)), 0, 0);
        // This runs before OnActivate, so withdrawing the switch here must still stop it from
        // firing: struck is 1 and fired 0.
        knob.OnPrePauseActivate += () => (struck, knob.IsOffered) = (struck + 1, !isTakenAway);
        knob.OnActivate += () => fired++;
        BothParry(knob, asTheMenuOpens);
        Assert.Equal((1, times), (struck, fired));
    }

    [Fact]
    public void OneParrySetsOffEverySwitchItTouches()
    {
        var (rewards, fired) = (0, 0);
        foreach (var x in (int[])[0, 10])
        {
            // The two switches are 10 apart, close enough for one parry to touch both.
            var knob = Cast.Switch(new ParrySwitch(), Drawing, null, 30).CopyAt(One.center.AsVector2() + new Vector2(75 + x, 60));
            knob.OnPrePauseActivate += () => rewards++;
            knob.OnActivate += () => fired++;
        }
        // The first tap jumps, and the second, six frames later in the air, parries.
        foreach (var frames in (int[])[6, 60])
        {
            One.input.actions.Tap(BrimbleButton.Jump);
            Frames(frames);
        }
        // The event before the pause comes once for the whole parry, while both switches fire.
        Assert.Equal((1, 2), (rewards, fired));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoParriesAtOnceEndAShotOnce(bool asTheMenuOpens)
    {
        var shot = Cast.Shot(new Ghost(), Drawing, null, 30).Pink().CopyAt(new(0, 300));
        BothParry(shot, asTheMenuOpens);
        Assert.Equal(1, shot.parries);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    public void OwnHealthHasOneDeathAndTakesFollowersAlong(bool survivesZero, int deadlyHit)
    {
        var (actor, follower) = (Enemy(), Place(new Actor()));
        // Hits of 5 bring 10 health to 0 at the second, which kills unless zero is survived; then
        // the third, at -5, does. The hits after that must not raise the count of deaths again.
        actor.Live(10, survivesZero);
        follower.EndWith(actor);
        for (var hit = 1; hit <= 4; hit++)
        {
            Hit(actor, 5);
            Frames(1);
            Assert.Equal(hit < deadlyHit ? (0, true) : (1, false), (actor.deaths, follower.IsAlive));
        }
    }

    [Fact]
    public void WhoIsNotThereIsHarmless()
    {
        var (actor, health) = (Enemy(), One.stats.Health);
        actor.IsThere = false;
        // Put right onto the player, where it would hurt at once if it were there.
        actor.transform.Position = One.center;
        Frames(5);
        Assert.Equal((health, false), (One.stats.Health, actor.Get<Renderer>()!.Enabled));
        actor.IsThere = true;
        Until(() => One.stats.Health < health, 5);
    }

    [Fact]
    public void PinkOutlastsAFlashAndSparesPassengers()
    {
        var passenger = Cast.Hazard(new BasicDamageDealingObject(), Drawing, null, 10);
        var shot = Cast.Shot(new Mine(), Drawing, null, 20).Shootable().With(passenger).Create(Ahead);
        shot.SetParryable(true);
        Hit(shot, 1);
        // Long enough for the flash of the hit to pass, which has to give way to pink and not to
        // the normal material.
        Frames(30);
        // The shot's own puppet comes first and the passenger's second.
        Assert.Equal([Material.Pink, Material.Normal], shot.GetAllInChildren<Puppet>().Select(static look => look.Material));
    }

    [Fact]
    public void PooledShotServesAgainLikeNew()
    {
        var template = Cast.Shot(new BasicProjectile { pooled = true, Gravity = 50 }, Drawing, null, 10, DiesOn.Player);
        var shots = new HashSet<BasicProjectile>();
        for (var round = 0; round < 2; round++)
        {
            // Either player may be the one struck, so their health is taken together.
            var health = One.stats.Health + Two.stats.Health;
            var shot = template.Create(Ahead, 180, 900);
            shots.Add(shot);
            Frames(2);
            // In the second round this shows that the death and the pink of the first have been
            // wiped off.
            Assert.Equal((false, Material.Normal), (shot.dead, shot.Get<Renderer>()!.Material));
            shot.SetParryable(true);
            Until(() => !shot.SceneObject.Active);
            Assert.Equal(health - 1, One.stats.Health + Two.stats.Health);
            Frames(200);
        }
        // The set holds one shot after two rounds only if the pool handed out the same object
        // again.
        Assert.Single(shots);
    }

    [Fact]
    public void TargetIsPickedAgainWhenThePlayerIsGone()
    {
        var target = new PlayerTarget(Two);
        Assert.Same(Two, target.Player);
        // The target was made for player two, so its centre can only come from picking again.
        Two.SceneObject.Destroy();
        Frames(1);
        Assert.Equal(One.center.AsVector2(), target.Center);
    }

    [Fact]
    public void LoopSoundsUntilItsLastOwnerIsGone()
    {
        var (first, second, stops) = (Place(new Actor()), Place(new Actor()), 0);
        World.Add(new SceneObject("Sounds") { new AudioManagerComponent(new Dictionary<string, Noise> { { "hum", Noise.Pop(200) } }) });
        // The event is static: the handler is taken off below, or it would go on counting in later
        // tests.
        AudioManager.OnStopEvent += Count;
        first.Hum();
        second.Hum();
        first.SceneObject.Destroy();
        Frames(1);
        // Noted while the second owner still hums; a stop here would cut its sound short.
        var early = stops;
        second.SceneObject.Destroy();
        Frames(1);
        AudioManager.OnStopEvent -= Count;
        Assert.Equal((0, 1), (early, stops));

        void Count(string key) => stops += key == "hum" ? 1 : 0;
    }

    /// <summary>Both come just before the attack's next round, which would hum and turn to the blow.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AttackGoesNoFurtherOnceItsBossIsBeatenOrTheLevelLost(bool isLost)
    {
        var boss = Cast.BossPart(new Actor(), Drawing, new AnimatorScript("Boss", "Die")
        {
            { "Attack", Clip.Loop(0.5), Cues.LoopAt(0, "hum"), StateNote.On("Die", "Beaten"), StateNote.On("end", "Blow") },
            { "Blow" },
            { "Beaten" },
        }, 40).CopyAt(Ahead);
        Frames(isLost ? 5 : 28);
        var hums = 0;
        // Subscribed only now, so that the hum of the round under way does not count.
        AudioManager.OnPlayLoopEvent += Count;
        if (isLost)
        {
            // Starts the bursts that must no longer shake the camera once the level is lost.
            boss.Get<LevelBossDeathExploder>()!.StartExplosion();
            One.Kill();
            Two.Kill();
            Until(static () => Level.Current!.Ending, 20);
        }
        else
            boss.Fall();
        Frames(60);
        AudioManager.OnPlayLoopEvent -= Count;
        Assert.Equal((0, isLost ? "Attack" : "Beaten"), (hums, boss.animator!.StateName()));

        // Nor do the bursts of a beaten phase shake the death screen.
        var view = Camera.Main!.Transform.Position;
        Frames(20);
        Assert.Equal(view, Camera.Main.Transform.Position);

        void Count(string key) => hums++;
    }

    [Fact]
    public void TicksKeepTimeAndThrowsLandOnTheirPointThroughAPause()
    {
        var (actor, ticks) = (Place(new Actor()), 0);
        actor.Tick(24, () => ticks++);
        var flight = actor.Throw(new(300, -100));
        Frames(30);
        PauseManager.Pause();
        Frames(100);
        PauseManager.Unpause();
        Frames(90);
        Assert.True(flight.HasEnded);
        // The 30 and 90 frames outside the pause make two seconds, or 48 ticks at 24 a second, the
        // last of which may still be due. Counting the pause would give far more.
        Assert.InRange(ticks, 47, 48);
        Assert.InRange(Vector2.Distance(new(300, -100), actor.transform.Position2D), 0, 6);
    }

    private static Actor Enemy() => Cast.Enemy(new Actor(), Drawing, null, 40).SceneObject.Copy(new(Ahead, 0)).Get<Actor>()!;

    /// <summary>
    /// Goes straight to the receiver, so the damage depends on no weapon, aim or flight.
    /// </summary>
    private static void Hit(Component target, float damage) =>
        target.Get<DamageReceiver>()!.TakeDamage(new(damage, DamageDealer.Direction.Neutral, default, DamageDealer.DamageSource.Ex));

    private static void BothParry(Component pink, bool asTheMenuOpens = false)
    {
        // Both stand on one spot and tap in the same frames, so that their parries reach the
        // target together.
        Two.transform.Position = One.transform.Position;
        foreach (var frames in (int[])[6, 2])
        {
            One.input.actions.Tap(BrimbleButton.Jump);
            Two.input.actions.Tap(BrimbleButton.Jump);
            Frames(frames);
        }
        // Proves that both parries are open before the target comes within reach; otherwise the
        // test could pass with a single one.
        Assert.Equal(2, World.FindAll<AbstractParryEffect>().Count);
        pink.Transform.Position = One.center + new Vector3(75, 0, 0);
        if (asTheMenuOpens)
        {
            // Opens and closes the menu while the parries are under way, so that they are settled
            // across a pause.
            World.Find<LevelPauseGUI>()!.Pause();
            Frames(10);
            World.Find<LevelPauseGUI>()!.Unpause();
        }
        Frames(40);
    }

    private sealed class Ghost : AbstractProjectile
    {
        public int parries;

        public override void OnParry(AbstractPlayerController player)
        {
            // Counts before dying, so a second parry of the same shot would show as 2.
            parries++;
            Die();
        }
    }

    private sealed class Mine : AbstractProjectile;

    /// <summary>
    /// Passes inherited calls on through public methods, and counts its deaths, so that tests can
    /// drive it from outside.
    /// </summary>
    private sealed class Actor : AbstractLevelEntity
    {
        public int deaths;

        public void Live(float hp, bool survivesZero) => GiveHealth(hp, () => deaths++, survivesZero);

        public void Hum() => PlayLoopHere("hum");

        public void Fall() => Succumb("Die");

        public void Tick(float perSecond, Action tick) => EveryTick(perSecond, _ => tick());

        public Routine Throw(Vector2 goal) => FlyInArc(Arc.Between(transform.Position2D, goal, 200, 2000), goal.Y);
    }
}
