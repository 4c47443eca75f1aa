/*
 * Leads a player through a stage where much of the way goes over the platforms of flying
 * mosquitoes. Route hands out errands one at a time, measured from the section last entered; Ride
 * and Fell pick their mosquito or tower when the route gets to them. Announced tells separately of
 * the woodpeckers that are coming down.
 */
namespace Game.Tests;

public sealed class TreeHints() : CourseHints(Scenes.scene_level_platforming_1_2F)
{
    public override IEnumerable<Rect> Announced() => InState<TreePlatformingLevelWoodpecker>("Down", "Strike")
        .Select(static bird => Rect.Around(bird.transform.Position2D, new(90, 640)));

    public override IEnumerable<Errand> Route()
    {
        yield return Enter("Roots", 400);
        yield return Stand(1200);
        yield return Stand(1880);
        yield return Parry(2010, 250);
        yield return Stand(2230, 350);
        yield return Coin("roots");

        yield return Enter("Woodpeckers");
        yield return Stand(1050);
        yield return Stand(1550);
        yield return Stand(2400);

        yield return Enter("Hollow");
        yield return Stand(1000);
        yield return Stand(1600, 170);
        yield return Stand(1850, 320);
        yield return Coin("hollow");

        yield return Enter("Towers");
        yield return Stand(550);
        yield return Fell(1000, from: 550);
        yield return Stand(740, 170);
        yield return Stand(1500);
        yield return Fell(2150, from: 1740);
        yield return Stand(1760, 170);
        // The way to the coin doubles back: 1900 is the step up to 1630 and, afterwards, the step
        // down from it.
        yield return Stand(1900, 340);
        yield return Stand(1630, 450);
        yield return Coin("towers");
        yield return Stand(1900, 340);

        yield return Enter("Trays");
        yield return Ride(760);
        yield return Coin("waiters");
        yield return Stand(1250);
        yield return Ride(1550);
        yield return Ride(1880);
        yield return Ride(2210);
        yield return Ride(2540);

        yield return Enter("Crown");
        yield return Ride(610);
        yield return Ride(860);
        yield return Ride(1110).Until(static () => BrimbleLevelCamera.Current!.cameraLocked);
        // Six more rides follow beyond 1200, so six mosquitoes must be active there first. Asked
        // too early, Ride would settle for the nearest one on this side.
        yield return Ride(860).Until(() => World.FindAll<TreePlatformingLevelMosquito>().Count(IsBeyond) > 5);
        if (!IsPeaceful && World.Find<TreePlatformingLevelDragonfly>() is { } dragonfly)
            yield return Errand.Shoot(dragonfly);
        foreach (var x in (float[])[1360, 1610, 1880, 2150, 2420, 2680])
            yield return Ride(x);
        yield return Stand(3000);
        yield return Ride(3070);
        yield return Coin("crown");

        yield return Enter("Exit");
        yield return Leave();
    }

    /// <summary>From one spot: left to itself it would wander on, and the view would close the way to the coin.</summary>
    private Errand Fell(float x, float from)
    {
        // Looked up once, so that the condition goes on asking about this tower and not about the
        // next nearest after its fall.
        var tower = Nearest<TreePlatformingLevelLogHandler>(x);
        return Stand(from).Until(() => IsPeaceful || !tower.IsAlive);
    }

    /// <summary>
    /// The 1200 lies between the rides at 1110 and 1360, so those already used don't count.
    /// </summary>
    private bool IsBeyond(TreePlatformingLevelMosquito mosquito) => mosquito.isActive && mosquito.transform.Position.X > At(1200).X;

    /// <summary>
    /// Only the distance along the course decides, not the height, and the choice stays even if
    /// another mosquito comes nearer later.
    /// </summary>
    private Errand Ride(float x) =>
        Errand.Stand(World.FindAll<TreePlatformingLevelMosquito>().MinBy(one => MathF.Abs(one.transform.Position.X - At(x).X))!.platform);
}
