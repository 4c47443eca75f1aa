/*
 * Guides test players through the funhouse stage, on the floor or on the ceiling as the route
 * demands. Route is a lazy list of errands, and isUp flips when it is advanced to a Turn. Now then
 * sees that a player's gravity differs from isUp and sends him to the nearest hourglass; once they
 * agree, it steps in just to back him off from a tongue. Announced marks the places about to be
 * struck and shares Tongues with that retreat.
 */
namespace Game.Tests;

public sealed class FunhouseHints() : CourseHints(Scenes.scene_level_platforming_2_1F)
{
    private const float Ceiling = 540;

    /// <summary>Which way up the route is. Whoever is not turns the nearest hourglass.</summary>
    private bool isUp;

    /// <summary>
    /// OfType also drops the null of a player who is not there.
    /// </summary>
    private static IEnumerable<LevelPlayerController> Living => PlayerManager.ids
        .Select(PlayerManager.GetPlayer<LevelPlayerController>).OfType<LevelPlayerController>().Where(static one => !one.IsDead);

    public override Errand? Now(AbstractPlayerController player) =>
        ((LevelPlayerController)player).motor.GravityReversed == isUp ? BackOff(player)
        : Errand.Parry(World.FindAll<PlatformingLevelReverseGravitySwitch>()
            .MinBy(glass => MathF.Abs(glass.transform.Position.X - player.center.X))!);

    /// <summary>
    /// A tuba's area is stretched by its rise, and the sign follows the vertical scale, so one
    /// hanging with scale -1 is stretched downwards.
    /// </summary>
    public override IEnumerable<Rect> Announced() => Tongues().Concat(Jesters()).Concat(
        from tuba in InState<FunhousePlatformingLevelTuba>("Tuba_Anti")
        let body = tuba.Get<Collider>()!.Bounds
        select body.Union(body.Moved(new(0, tuba.rise * tuba.transform.LocalScale.Y))));

    /// <summary>Who leaps at the kisses lands on the hourglass or the tongue.</summary>
    public override bool Tempts(Component pink) => pink is not FunhousePlatformingLevelLips && base.Tempts(pink);

    public override IEnumerable<Errand> Route()
    {
        yield return Into("Foyer", 800);
        yield return Turn(1000);
        yield return Pass(1500);
        yield return Pass(2200);
        yield return Turn(2330);

        yield return Into("Dodgems");
        yield return Turn(350);
        yield return Coin("foyer");
        yield return Pass(900);
        yield return Coin("dodgems");
        yield return Turn(1750);
        yield return Pass(2500);

        foreach (var errand in Card("Knave"))
            yield return errand;

        yield return Into("Belts");
        yield return Pass(800);
        yield return Pass(1750);
        yield return Pass(2300);
        yield return Coin("belts");

        yield return Into("Fireworks");
        yield return Pass(750);
        yield return Pass(1250);
        yield return Turn(1400);
        yield return Pass(1800);
        yield return Pass(2550);
        yield return Turn(2700);
        yield return Coin("fireworks");

        yield return Into("Bandstand");
        yield return Pass(900);
        // Seventh turn of the route: isUp starts false and flips each time, so it is true from
        // here to the exit.
        yield return Turn(1000);
        var (tuba, behindIt) = (Nearest<FunhousePlatformingLevelTuba>(2300), At(2400).X);
        if (!IsPeaceful)
            yield return Errand.Shoot(tuba).Until(() => tuba.Health <= 0 || Lookout.PlayerPast(behindIt));
        yield return Coin("bandstand");

        // The rest on the ceiling
        foreach (var errand in Card("Queen"))
            yield return errand;
        yield return Into("Exit");
        yield return Pass(800);
        yield return Pass(1500);
    }

    /// <summary>
    /// The area reaches 800 to the left of the throat and 100 above and below it: a throat at
    /// (1000, 300) gives X 200 to 1000 and Y 200 to 400.
    /// </summary>
    private static IEnumerable<Rect> Tongues() =>
        from wall in World.FindAll<FunhousePlatformingLevelWall>()
        where wall is { isTongue: true, IsDead: false }
        let state = wall.animator!.StateName()
        where state.EndsWith("_Start", StringComparison.Ordinal) || wall.tongue!.SceneObject.Get<Animator>()!.IsIn("Intro")
        let throat = state.StartsWith("Top", StringComparison.Ordinal) ? wall.topTransform : wall.bottomTransform
        select Rect.Around(throat.Position2D - new Vector2(400, 0), new(800, 200));

    /// <summary>
    /// Lerp with 2.4 goes beyond its second point: with the box at 0 and the jack at 100, the
    /// centre is 240.
    /// </summary>
    private static IEnumerable<Rect> Jesters() =>
        from box in World.FindAll<FunhousePlatformingLevelJackinBox>()
        where box.animator!.StateName(FunhouseBoxPuppet.EyeLayer) is "Eye_Up" or "Eye_Left" or "Eye_Down" or "Eye_Right"
        select Rect.Around(Vector2.Lerp(box.transform.Position2D, box.jack.Transform.Position2D, 2.4f), new(170));

    /// <summary>Between the lips there is no room to jump a tongue.</summary>
    private Errand? BackOff(AbstractPlayerController player) => IsPeaceful ? null
        : Tongues().Where(lick => lick.Center.Y > 0 == isUp && player.center.X > lick.MinX)
            .Select(static lick => Errand.Stand(lick.MinX - 60, lick.Center.Y)).FirstOrDefault();

    private IEnumerable<Errand> Card(string name)
    {
        yield return Into(name);
        yield return Pass(500);
        var wall = Nearest<FunhousePlatformingLevelWall>(1200);
        // Peaceful players just walk on, since a wall also falls without a shot.
        yield return (IsPeaceful ? Pass(1300) : Errand.Shoot(wall)).Until(() => wall.IsDead);
        yield return Pass(1400);
    }

    private Errand Into(string section, float x = 60)
    {
        // Entering comes first because Pass works out x from the section entered. What Enter
        // returns is dropped, as Pass picks floor or ceiling by isUp.
        Enter(section);
        return Pass(x);
    }

    /// <summary>Done for both when one is there, since the other may be the other way up by then.</summary>
    private Errand Pass(float x)
    {
        var line = At(x).X - Goal.Near;
        return Stand(x, isUp ? Ceiling : 0).Until(() => Lookout.PlayerPast(line));
    }

    private Errand Turn(float x)
    {
        isUp = !isUp;
        var turned = false;
        // The |= latches the result: once the living players have matched isUp together, the
        // errand stays done even if one of them is later the other way up.
        return Stand(x + 100, isUp ? Ceiling : 0).Until(() => turned |= Living.All(one => one.motor.GravityReversed == isUp));
    }
}
