/*
 * Repeats on the ceiling what players do on the floor: parrying an hourglass, shooting, using
 * super arts and coming back from death. TurnOver puts player one up there, and the tests then
 * compare his height with Ceiling or his vertical scale with -1. Input goes through Keys, while
 * Dummy makes targets whose OnDamageTaken tells what has hit them. Begin must run before TurnOver
 * or a key press.
 */
namespace Game.Tests;

/// <summary>All that a player can do on the floor, done on the ceiling.</summary>
public sealed class UpsideDownTests : CorridorTest
{
    /// <summary>
    /// Picks the weapons by name, so an enum value beginning with level_ joins the theory without a
    /// change here.
    /// </summary>
    public static TheoryData<Weapon> Weapons =>
        [.. Enum.GetValues<Weapon>().Where(static weapon => weapon.ToString().StartsWith("level_", StringComparison.Ordinal))];

    private static InputPlayer Keys => One.input.actions;

    [Fact]
    public void AnHourglassTurnsOnlyWhoParriesItAndThenBack()
    {
        var glass = FunhouseCast.Hourglass();
        Begin(course => course.Put(glass, 300, FunhouseScene.Middle), Alone with { Players = 2 });

        foreach (var surface in (float[])[Ceiling, Floor])
        {
            Keys.Press(BrimbleButton.Jump);
            Await(() => Vector3.Distance(One.center, glass.transform.Position) < 70);
            Keys.Release(BrimbleButton.Jump);
            // The short wait lets the release register before the tap, which has to be a fresh
            // press to parry.
            play.Play(0.02f);
            Keys.Tap(BrimbleButton.Jump);
            play.Play(2.5f);

            // The first round must end on the ceiling with the glass in Up, the second on the
            // floor with it out of Up.
            Assert.Equal((surface, surface == Ceiling), (One.transform.Position.Y, glass.animator!.IsIn("Up")));
            Assert.Equal(Floor, PlayerManager.GetPlayer(PlayerId.PlayerTwo)!.transform.Position.Y);
        }
    }

    [Theory]
    [MemberData(nameof(Weapons))]
    public void ShotsAndExShotsHitWhatTheStickPointsAt(Weapon weapon)
    {
        var (ahead, below) = (Dummy(), Dummy());
        Begin(
            course =>
            {
                course.Put(ahead, 460, 430);
                course.Put(below, 240, 250);
            },
            Alone with { Weapon = weapon });
        TurnOver(One);

        // Seed bombs are always lobbed high, which from there is into the ceiling.
        (DamageReceiver, int)[] aims = weapon == Weapon.level_weapon_arc ? [(below, -1)] : [(ahead, 0), (below, -1)];
        foreach (var (target, stick) in aims)
        {
            var sources = new List<DamageDealer.DamageSource>();
            // Each round has its own list, so late hits on the first target are not counted for
            // the second.
            target.OnDamageTaken += hit => sources.Add(hit.damageSource);
            Keys.SetAxis(nameof(BrimbleButton.MoveVertical), stick);
            Keys.Press(BrimbleButton.Shoot);
            play.Play(1.2f);
            Keys.Release(BrimbleButton.Shoot);
            // Shots still in flight get time to land before the list is cleared, so what is
            // counted afterwards comes from the EX shot.
            play.Play(2);
            Assert.True(sources.Count > 0, $"No shot with the stick at {stick}");

            sources.Clear();
            One.stats.AddEx();
            Keys.Tap(BrimbleButton.Super);
            play.Play(3);
            Assert.True(sources.Count > 0, $"No EX shot with the stick at {stick}");
            Assert.Equal(Ceiling, One.transform.Position.Y, 0.1f);
            One.transform.SetPosition(x: -400);
        }
    }

    [Theory]
    [InlineData(Super.level_super_beam, true)]
    [InlineData(Super.level_super_ghost, true)]
    [InlineData(Super.level_super_invincible, false)]
    public void ASuperArtHangsWithItsPlayerAndGivesTheCeilingBack(Super art, bool hits)
    {
        var (target, isHit) = (Dummy(), false);
        Begin(course => course.Put(target, 600, 440), Alone with { Super = art });
        target.OnDamageTaken += _ => isHit = true;
        TurnOver(One);
        // Five calls fill the meter, so the tap gives a super art, where one call gives an EX
        // shot.
        for (var card = 0; card < 5; card++)
            One.stats.AddEx();

        Keys.Tap(BrimbleButton.Super);
        Await(static () => World.Find<AbstractPlayerSuper>() is not null);
        Assert.Equal(-1, World.Find<AbstractPlayerSuper>()!.transform.LocalScale.Y);
        play.Play(6);

        // The invincible art is the case without a hit: it must leave the dummy alone.
        Assert.Equal((hits, true, -1), (isHit, One.motor.Grounded, One.transform.LocalScale.Y));
        Assert.Equal(Ceiling, One.transform.Position.Y, 0.1f);
    }

    /// <summary>A bubble floats up into the ceiling, where a partner can still just reach it.</summary>
    [Theory]
    [InlineData(true, 240)]
    [InlineData(true, 350)]
    [InlineData(false, 350)]
    public void TheRescuedLandWhereTheyStoodUnhurt(bool isUp, float bubbleY)
    {
        Begin(casting: Alone with { Players = 2, IsMortal = true });
        if (isUp)
            TurnOver(One);
        var place = One.transform.Position2D;
        One.stats.SetHealth(1);
        Hurt(One, 1);

        Await(() => World.Find<PlayerDeathParrySwitch>() is not null && World.Find<PlayerDeathEffect>()!.transform.Position.Y > bubbleY);
        // Raising the event on the switch takes the place of the partner's parry, so player two
        // need not be steered to the bubble.
        World.Find<PlayerDeathParrySwitch>()!.DispatchEvent();
        Await(static () => One is { IsDead: false, SceneObject.Active: true });
        play.Play(2);

        Assert.Equal((1, isUp ? -1 : 1), (One.stats.Health, One.transform.LocalScale.Y));
        Assert.InRange(Vector2.Distance(place, One.transform.Position2D), 0, 30);
    }

    /// <summary>
    /// With a kinematic body and a trigger collider the target stays where it is put and blocks no
    /// one, yet shots meet it within 90 of its centre.
    /// </summary>
    private static DamageReceiver Dummy() => new SceneObject("Dummy")
    {
        new DamageReceiver(), new Body { Kinematic = true }, new CircleCollider { Radius = 90, IsTrigger = true },
    }.Get<DamageReceiver>()!;
}
