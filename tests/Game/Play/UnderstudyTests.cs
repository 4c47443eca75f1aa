/*
 * Builds small courses out of plain colliders and lets the test player loose on them. Most tests
 * go through Walk, which plays until the route has run out and returns arrival, hits and report
 * for AssertUnhurt; the others call Begin and wait for a condition of their own. Course sets the
 * stage, on foot or in the air, and Signposts supplies the errands and says which targets count.
 * Courses and routes are passed as functions, so their objects are made only when the performance
 * asks for them.
 */
namespace Game.Tests;

/// <summary>The test player on small courses, each with one thing that some level asks of it.</summary>
[PlaysLong]
public sealed class UnderstudyTests
{
    /// <summary>
    /// Top of the ground unless a course names another. Block adds its height to it, so 230 puts
    /// the top at 30.
    /// </summary>
    private const float Floor = -200;

    private static LevelPlayerController Walker => PlayerManager.GetPlayer<LevelPlayerController>(PlayerId.PlayerOne)!;

    /// <summary>
    /// The pits are 280 and 550 wide, the block's top lies 230 above the floor, and the slope
    /// climbs 200 over 500 units. The last gap, 1100 wide, is far too long for the ferry's 180 to
    /// bridge standing still.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void GetsOverPitsAWallASlopeAndAFerry(int players) => AssertUnhurt(Walk(
        () =>
        [
            Ground(-700, 0), Ground(280, 700), Ground(1250, 2000), Block(1600, 1750, 230),
            Solid(Layers.Bounds_Ground, new PolygonCollider { Points = [new(2000, Floor), new(2500, Floor), new(2500, 0)] }),
            Ground(2500, 2800, 0), Platform(2950, 0, new LevelMovingPlatform { end = new(800, 0), time = 3 }), Ground(3900, 4400, 0),
        ],
        () => [Errand.Stand(4200, 0)], players));

    /// <summary>
    /// The upper goal hangs over x = -150, but the lowest step up from the right is at x = 600, so
    /// the climb first leads away from it. On the way down, two platforms at -150 lie between the
    /// player and the floor: the one at 500 and one at -50.
    /// </summary>
    [Fact]
    public void ClimbsPlatformsAwayFromItsGoalAndDropsThroughThem() => AssertUnhurt(Walk(
        () => [Ground(-700, 1500), Platform(600, 40), Platform(250, 280), Platform(-150, 500), Platform(-150, 150 + Floor)],
        () => [Errand.Touch(-150, 800), Errand.Stand(-150, 500), Errand.Stand(-150, Floor)]));

    [Theory]
    [InlineData(-250)]
    [InlineData(250)]
    public void AllowsForWind(float wind) => AssertUnhurt(Walk(
        () => [Ground(-700, 0), Ground(250, 400), Ground(650, 800), Ground(1050, 1600)],
        () =>
        {
            // The wind is set here and not in the course, because Walker needs a player who is
            // already seated. Walk calls this function only when its route is first asked for an
            // errand.
            Walker.motor.AddForce(new(value: wind));
            return [Errand.Stand(1300, Floor)];
        }));

    [Fact]
    public void ParriesOnlyTheSwitchesThatItIsToldTo()
    {
        var parried = new List<string>();
        AssertUnhurt(Walk(
            () => [Ground(-700, 200), Switch("Decoy", -200, -50), Switch("First", 500, 0), Switch("Second", 950, 50), Ground(1150, 1800)],
            () => [Errand.Parry(World.FindByName("First")!.Get<ParrySwitch>()!), Errand.Parry(950, 50), Errand.Stand(1500, Floor)]));
        // The exact list proves three things at once: the decoy was left alone, the order was kept
        // and neither switch went off twice. The first errand names its switch, the second gives
        // only a place.
        Assert.Equal(["First", "Second"], parried);

        SceneObject Switch(string name, float x, float y)
        {
            var pink = new ParrySwitch();
            pink.OnActivate += () => parried.Add(name);
            return new(name, x, y) { new CircleCollider { Radius = 30, IsTrigger = true }, new Body { Kinematic = true }, pink };
        }
    }

    /// <summary>
    /// The roofs' undersides are at 250, which is the height that the errand names, since with
    /// gravity reversed the feet point up. The gaps to cross are 300 and 500 wide.
    /// </summary>
    [Fact]
    public void WalksOnTheCeiling() => AssertUnhurt(Walk(
        () => [Ground(-700, 0), Roof(-700, 300), Roof(600, 900), Roof(1400, 1900)],
        () =>
        {
            Walker.motor.SetGravityReversed(true);
            return [Errand.Stand(1700, 250)];
        }));

    /// <summary>
    /// The first thorns stand on the floor and must be jumped. The beam, 800 long at 45 degrees,
    /// fills a box of about 580 each way that reaches down to roughly -40 above the goal at x =
    /// 1100. Whoever took that box for the danger would see far less room than there is.
    /// </summary>
    [Fact]
    public void SeesWhatHurtsWithoutATagAndWhereASlantedBeamIsNot() => AssertUnhurt(Walk(
        () => [Ground(-700, 2000), Thorns(0, Floor + 60, new(120, 120), 0), Thorns(900, 250, new(800, 20), 45)],
        () => [Errand.Stand(1100, Floor)]));

    [Theory]
    [InlineData(-520, 250, false)]
    [InlineData(300, 300, false)]
    [InlineData(500, 250, true)]
    public void ShootsWhatCountsWhereverItHangs(float x, float y, bool flies)
    {
        var (boss, decoy) = (new DamageReceiver(), new DamageReceiver());
        var damage = 0f;
        boss.OnDamageTaken += hit => damage += hit.damage;
        // With no errands given, shooting is all that is left to do. Only the boss adds to the
        // damage, so shots at the shunned decoy, to which Signposts gives a worth of 0, don't help
        // to pass.
        using var play = Begin(
            () => [Ground(-700, 700), Target(boss, x, y), Target(decoy, -300, Floor + 50)], () => [], flies: flies, shunned: decoy);
        Assert.True(play.PlayUntil(() => damage > 200, 15), play.Report);

        static SceneObject Target(DamageReceiver receiver, float x, float y) =>
            new("Target", x, y) { new CircleCollider { Radius = 30, IsTrigger = true }, new Body { Kinematic = true }, receiver };
    }

    /// <summary>
    /// The three distances change the moment at which the gates arrive, so that one lucky rhythm
    /// isn't enough.
    /// </summary>
    [Theory]
    [InlineData(900)]
    [InlineData(1010)]
    [InlineData(1230)]
    public void FliesThroughGapsAndParriesOnTheWay(float firstGate)
    {
        var (pink, isParried) = (new ParrySwitch(), false);
        pink.OnActivate += () => isParried = true;
        // Each gate is a pair of thorns 800 high, set 470 above and below its gap, which leaves an
        // opening of 140; for the third it is 435, which leaves 70. At speed 400 and 700 apart, a
        // gate comes every 1.75 seconds. The last starts at 3330 at most and needs about 9.3
        // seconds to x = -400, so the first errand, held until 11, outlasts them.
        using var play = Begin(
            () =>
            [
                .. new[] { 150, -200, 0, 220 }.SelectMany((gap, i) => new[] { -1, 1 }.Select(side =>
                    Thorns(firstGate + 700 * i, gap + side * (400 + (i == 2 ? 35 : 70)), new(60, 800), 0, speed: -400))),
                new("Pink", 300, -250) { new CircleCollider { Radius = 30, IsTrigger = true }, new Body { Kinematic = true }, pink },
            ],
            () => [Errand.Touch(-400, 0).Until(static () => Level.Current!.LevelTime > 11), Errand.Parry(pink)], flies: true);
        Assert.True(play.PlayUntil(() => isParried, 20), play.Report);
        Assert.Empty(play.Hits);
    }

    [Fact]
    public void TellsWhatAHangingLevelWaitsFor()
    {
        // Nothing here ever starts Attack, so the Dawdler's wait can't end, and the report has to
        // name both the state awaited and the one that is playing.
        var script = new AnimatorScript("Flower") { { "Idle" }, { "Attack" } };
        using var play = Begin(() => [Ground(-700, 700), new("Flower") { new Animator(script), new Dawdler() }], () => []);
        play.Play(3);
        Assert.Contains("Flower waits for the end of Attack; it is in Idle", play.Report, StringComparison.Ordinal);
    }

    [Fact]
    public void SoundsThatNobodyHoldsAreComplainedOf()
    {
        using var play = Begin(() => [Ground(-700, 700)], () => []);
        play.Play(2);
        AudioManager.Play(string.Concat("player_", "jumb"));
        // Single also fails if the quiet two seconds before brought a complaint of their own.
        Assert.Contains("player_jumb", Assert.Single(play.Complaints), StringComparison.Ordinal);
    }

    private static void AssertUnhurt((bool Arrived, int Hits, string Report) walk) =>
        Assert.True(walk is (true, 0, _), walk.Report);

    private static (bool, int, string) Walk(Func<SceneObject[]> course, Func<Errand[]> route, int players = 1)
    {
        var arrived = false;
        using var play = Begin(course, Route, players);
        // The order matters: the tuple is filled from left to right, so hits and report are read
        // after the play has run, and before it is disposed of.
        return (play.PlayUntil(() => arrived, 40), play.Hits.Count, play.Report);

        IEnumerable<Errand> Route()
        {
            foreach (var errand in route())
                yield return errand;
            // Reached only when the player asks for another errand after the last, which means
            // that the last one is done.
            arrived = true;
        }
    }

    private static Performance Begin(
        Func<SceneObject[]> course, Func<IEnumerable<Errand>> route, int players = 1, bool flies = false, DamageReceiver? shunned = null) =>
        new(new(Scenes.scene_level_test)
        {
            Players = players,
            Set = new Course(course, flies),
            Hints = () => new Signposts(route, shunned),
        });

    /// <summary>
    /// The object stays at the origin and the shape carries the position, so courses can be written
    /// in plain stage coordinates.
    /// </summary>
    private static SceneObject Solid(Layers layer, Collider shape)
    {
        shape.IsTrigger = true;
        return new("Solid", layer: (int)layer) { shape };
    }

    private static SceneObject Solid(Layers layer, Rect box) => Solid(layer, new BoxCollider { Offset = box.Center, Size = box.Size });

    private static SceneObject Ground(float left, float right, float top = Floor) =>
        Solid(Layers.Bounds_Ground, new Rect(left, top - 40, right, top));

    private static SceneObject Roof(float left, float right) => Solid(Layers.Bounds_Ceiling, new Rect(left, 250, right, 290));

    /// <summary>
    /// The wall ends 5 below the top, so that the edge on which the player lands belongs to the
    /// ground alone.
    /// </summary>
    private static SceneObject Block(float left, float right, float height) =>
        new("Block") { Ground(left, right, Floor + height), Solid(Layers.Bounds_Walls, new Rect(left, Floor, right, Floor + height - 5)) };

    /// <summary>
    /// The box hangs 10 below the object and is 20 high, which puts its upper side exactly at top.
    /// </summary>
    private static SceneObject Platform(float x, float top, LevelPlatform? platform = null) =>
        new("Platform", x, top) { new BoxCollider { Offset = new(0, -10), Size = new(180, 20), IsTrigger = true }, platform ?? new() };

    private static SceneObject Thorns(float x, float y, Vector2 size, float angle, float speed = 0) => new("Thorns", x, y, angle: angle)
    {
        new BoxCollider { Size = size, IsTrigger = true },
        new Body { Kinematic = true, Velocity = new(speed, 0) },
        new BasicDamageDealingObject(),
    };

    private sealed class Course(Func<SceneObject[]> things, bool flies) : LevelScene(Levels.Test)
    {
        protected override IEnumerable<SceneObject> Objects()
        {
            var level = new PeacefulLevel(Levels.Test);
            if (flies)
                return InTheAir(level, [], null, things());
            // The lower bound is switched off so that a pit is really open; who falls in meets the
            // LevelPit at -500, 300 below the floor.
            level.bounds = new(700, 5000, 1000, 200) { bottomEnabled = false, topEnabled = false };
            return OnFoot(level, [], null, [new SceneObject("Pit", 0, -500) { new LevelPit() }, .. things()]);
        }
    }

    private sealed class Signposts(Func<IEnumerable<Errand>> route, DamageReceiver? shunned) : Hints(Scenes.scene_level_test)
    {
        public override IEnumerable<Errand> Route() => route();

        public override int Worth(DamageReceiver target) => target == shunned ? 0 : 1;
    }

    private sealed class Dawdler : AbstractLevelEntity
    {
        protected override void WhenStarted() => animator!.WaitForAnimationToEnd(this, "Attack");
    }
}
