/*
 * Checks the harbour's enemies on the real stage, reached by a peaceful walk and then watched with
 * the players idle. WalkUntil builds a new play and assigns it to the shared field, so it, or
 * Board, has to come first in a test. Board stops once the octopus and player one both have a
 * parent, which is how a ride is recognised. From there the tests mostly raise parries and shots
 * directly and follow heights, colliders and animator states over time.
 */
namespace Game.Tests;

/// <summary>The harbour's heights are its own, so the test player walks the real stage up to each scene and then lets go.</summary>
[PlaysLong]
public sealed class HarbourEnemyTests : CourseTest
{
    private static HarbourPlatformingLevelOctopus Octopus => World.Find<HarbourPlatformingLevelOctopus>()!;

    private static float Pace => BrimbleLevelCamera.Current!.autoScrollSpeedMultiplier;

    [Fact]
    public void UnbrokenIceDucksTheFerryAboveThePitAndHeStillArrives()
    {
        Board();

        // Their hits would jolt one who stands still off the parcel.
        World.Find<HarbourPlatformingLevelClam>()!.SceneObject.Destroy();
        World.FindAll<HarbourPlatformingLevelFishSpawner>().ForEach(static spawner => spawner.SceneObject.Destroy());
        World.FindAll<HarbourPlatformingLevelKrillSpawner>().ForEach(static spawner => spawner.SceneObject.Destroy());
        // The octopus is kept in a local because the property looks him up anew, and he has to be
        // asked about after he is gone.
        var (octopus, height) = (Octopus, Octopus.transform.Position.Y);

        Await(() => octopus.tuckedDown);
        Assert.Null(World.Find<HarbourPlatformingLevelIceberg>());
        // The walk may already have cost some falls, so the count is compared with itself and the
        // dive must add none.
        var pitHits = play.Hits.GetValueOrDefault("the pit");
        play.Play(2.5f);
        // The height is the ferry's from before the dive, so about 500 below it means that the
        // rider went down with him.
        Assert.InRange(height - One.transform.Position.Y, 460, 540);

        Await(() => !octopus.Started(), 40);
        Assert.Equal(pitHits, play.Hits.GetValueOrDefault("the pit"));
        Assert.InRange(octopus.transform.Position.Y - height, -70, 70);
        Await(() => !octopus.IsAlive, 11);
        Assert.True(One.IsAlive);
        Assert.False(BrimbleLevelCamera.Current!.cameraOffset);
    }

    [Fact]
    public void AKnotBreaksTheIceAndPutsTheGemOutForAMoment()
    {
        Board();
        Await(static () => World.Find<HarbourPlatformingLevelIceberg>()?.transform.Position.X < Lookout.View.MaxX);

        Octopus.anchor.DispatchEvent();
        play.Play(0.5f);
        Assert.False(Octopus.anchor.Get<Collider>()!.Enabled);

        play.Play(1.2f);
        Assert.Null(World.Find<HarbourPlatformingLevelIceberg>());
        Assert.Equal((false, true), (Octopus.tuckedDown, Octopus.anchor.Get<Collider>()!.Enabled));
    }

    [Fact]
    public void AParryUnderWaterSendsAKnotToo()
    {
        Board();
        Await(static () => Octopus.tuckedDown);
        play.Play(4.5f);
        Octopus.anchor.DispatchEvent();
        play.Play(0.3f);
        Assert.True(Octopus.tuckedDown);
        Assert.True(World.Find<HarbourPlatformingLevelOctoProjectile>()!.transform.Position.Y > Octopus.projectileRoot.Position.Y + 50);
    }

    [Fact]
    public void AKnotStillLeavesWhenTheIceComesWhileHeDrawsBreath()
    {
        Board();
        Await(static () => World.Find<HarbourPlatformingLevelIceberg>() is not null);
        Octopus.anchor.DispatchEvent();
        play.Play(0.1f);
        // Moving the ice onto him 0.1 seconds after the parry forces the collision before the knot
        // has left, without waiting for the ice to drift there.
        World.Find<HarbourPlatformingLevelIceberg>()!.transform.Position2D = Octopus.transform.Position2D;
        play.Play(0.3f);
        Assert.True(Octopus.tuckedDown);
        Assert.NotNull(World.Find<HarbourPlatformingLevelOctoProjectile>());
    }

    [Fact]
    public void ShotsHurryTheFerryForAWhile()
    {
        Board();
        play.Play(0.2f);
        // An object with the projectile tag is reported as entering, so no real shot has to be
        // aimed.
        Octopus.collisionChild.Tell(Octopus.collisionChild, new("Seed", tag: nameof(Tags.PlayerProjectile)), CollisionPhase.Enter);

        // Together with the next wait this brackets the hurry: still on after 1.9 seconds, over
        // after 3.1.
        play.Play(1.9f);
        Assert.Equal(1.2f, Pace);
        play.Play(1.2f);
        Assert.Equal(1, Pace);
    }

    [Fact]
    public void TheClamSpitsOnceAPopComesBackFromADeathAndLeavesBeforeTheLanding()
    {
        Board();
        var (clam, pearls) = (World.Find<HarbourPlatformingLevelClam>()!, new HashSet<Component>());
        var shell = clam.Get<Collider>()!;
        Await(() => shell.Enabled && clam.transform.Position.Y > HarbourScene.LowPier);
        Shoot(clam);
        play.Play(3.5f);
        Assert.False(shell.Enabled);

        for (var pop = 1; pop <= 2; pop++)
        {
            Await(() => shell.Enabled);
            var before = World.FindAll<HarbourPlatformingLevelPearl>();
            Await(() =>
            {
                // Pearls are gathered on each poll while the shell is open, since one may be gone
                // by the time it shuts. The set counts a pearl once, and the total must equal the
                // number of pops so far.
                pearls.UnionWith(World.FindAll<HarbourPlatformingLevelPearl>().Except(before));
                return !shell.Enabled;
            });
            Assert.Equal((pop, 100), (pearls.Count, (int)MathF.Round(clam.transform.Position.X - Lookout.View.MinX)));
        }
        Await(() => !clam.IsAlive, 30);
    }

    [Fact]
    public void TheLobsterGoesUnderWhenBeatenAndComesBackWholeTheOtherWay()
    {
        WalkUntil(static () => World.Find<HarbourPlatformingLevelLobster>()?.animator!.IsIn("Warning_Loop") == true);
        var lobster = World.Find<HarbourPlatformingLevelLobster>()!;
        var facing = lobster.transform.LocalScale.X;

        Shoot(lobster);
        play.Play(5);
        Assert.True(lobster.transform.Position.Y < HarbourScene.WaterLine && !lobster.HurtsOnTouch);

        Await(() => lobster.poppedUp);
        Assert.Equal((HarbourEnemies.Lobster.Health, -facing), (lobster.Health, lobster.transform.LocalScale.X));
        Await(() => lobster.animator!.IsIn("Attack"));
    }

    [Fact]
    public void CrabsShrugOffShotsAndTurnClawToClawAndAtTheEdges()
    {
        WalkUntil(static () => World.Find<HarbourPlatformingLevelCrab>() is not null);
        var crabs = World.FindAll<HarbourPlatformingLevelCrab>();
        crabs.ForEach(static crab => Shoot(crab));

        for (var round = 0; round < 2; round++)
        {
            Await(() => Apart() < 680);
            // The wait ends on whichever comes first, so crabs that come nearer than 650 instead
            // of turning fail the assert below. A gap that shrinks to 660 and then grows past 1700
            // passes, and the second round needs them to turn back at the far edges too.
            Await(() => Apart() is < 650 or > 1700);
            Assert.True(Apart() > 1700);
        }
        Assert.All(crabs, static crab => Assert.Equal(HarbourScene.LowPier, crab.transform.Position.Y, 1f));

        float Apart() => MathF.Abs(crabs[0].transform.Position.X - crabs[1].transform.Position.X);
    }

    [Fact]
    public void ATentacleSinksFromTheFirstLandingAndLetsItsRiderGo()
    {
        WalkUntil(static () => World.Find<HarbourPlatformingLevelTentaclePlatform>() is not null);
        var tentacle = World.Find<HarbourPlatformingLevelTentaclePlatform>()!;
        var (top, rider) = (tentacle.transform.Position.Y, new SceneObject("Rider"));
        World.Add(rider);

        tentacle.AddChild(rider.Transform);
        play.Play(1);
        // A second landing after one second must neither restart nor deepen the sinking: 200 down
        // at two seconds, and gone by 5.2 with the rider still alive.
        tentacle.AddChild(rider.Transform);
        play.Play(1);
        Assert.Equal(top - 200, tentacle.transform.Position.Y, 5f);

        play.Play(3.2f);
        Assert.Equal((false, true), (tentacle.IsAlive, rider.IsAlive));
    }

    private void Board() => WalkUntil(static () =>
        World.Find<HarbourPlatformingLevelOctopus>()?.transform.Parent is not null && One.transform.Parent is not null);

    private void WalkUntil(Func<bool> isThere)
    {
        play = new(new(Scenes.scene_level_platforming_3_1F) { Hints = static () => new HarbourHints { IsPeaceful = true } });
        Await(isThere, 150);
        // Idleness is switched on after the place is reached, as the hints need moving players to
        // get there.
        play.Troupe.IsIdle = true;
    }
}
