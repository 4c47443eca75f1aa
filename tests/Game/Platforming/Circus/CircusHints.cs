/*
 * Leads a player through the circus stage as a sequence of errands. Route is an iterator, so each
 * lookup and each change of lift happens only once the errands before it have been handed over.
 * Beside the route, Now asks the current lift whether something must come first, and null lets the
 * route go on. A lift stays in force until the next one replaces it, so its own conditions have to
 * fall silent once the player is through.
 */
namespace Game.Tests;

public sealed class CircusHints() : CourseHints(Scenes.scene_level_platforming_2_2F)
{
    /// <summary>Its eyes know nothing of being thrown: whoever is too low for the route's next place is sent to get a lift first.</summary>
    private Func<AbstractPlayerController, Errand?>? lift;

    /// <summary>
    /// Balloons and bells are no temptation by themselves; a bell is parried here through lift,
    /// when the route needs the height.
    /// </summary>
    public override bool Tempts(Component pink) =>
        pink is not (CircusPlatformingLevelBalloon or CircusPlatformingLevelBell) && base.Tempts(pink);

    /// <summary>
    /// Worth 0 for whatever carries a ball runner; other targets keep the base's value.
    /// </summary>
    public override int Worth(DamageReceiver target) => target.Get<CircusPlatformingLevelBallRunner>() is null ? base.Worth(target) : 0;

    public override Errand? Now(AbstractPlayerController player) => lift?.Invoke(player);

    public override IEnumerable<Errand> Route()
    {
        yield return Enter("Entrance", 400);
        yield return Stand(1250);
        yield return Stand(1600);
        var ledge = Coin("entrance");
        // Set before the coin is handed out, so that the trampoline is on offer during that
        // errand; once the coin is gone the condition fails and the lift is silent.
        Bounce(1950, _ => ledge.Thing.IsAlive);
        yield return ledge;

        yield return Enter("Turnstiles");
        yield return Stand(400, 170);
        yield return Stand(950);
        // Worked out here, while this section is current, because the condition below is asked
        // again and again later.
        var pole = At(1700).X;
        Bounce(1425, player => player.center.X < pole);
        yield return Stand(1900);

        yield return Enter("Rings");
        yield return Stand(1020);
        yield return Stand(1590, 250);
        yield return Stand(2250);
        // Looked up before lift is set, which then holds on to these same three things. The bell
        // is asked for only while its collider is enabled and the coin is left, and only from a
        // place both left of and below the far point.
        var (coin, bell, far) = (Coin("bells"), Nearest<CircusPlatformingLevelBell>(2740), At(2900, 290));

        // From the far side there is a way over the tent's ledge.
        lift = player => coin.Thing.IsAlive && bell.Get<Collider>()!.Enabled
            && player.transform.Position.X < far.X && player.transform.Position.Y < far.Y ? Errand.Parry(bell) : null;
        yield return coin;

        yield return Enter("Conjuror");
        yield return Stand(650);
        if (!IsPeaceful && World.Find<CircusPlatformingLevelMagician>() is { } magician)
            yield return Stand(650).Until(() => !magician.IsAlive);

        yield return Enter("Booths");
        yield return Stand(300);
        if (!IsPeaceful)
            yield return Errand.Shoot(Nearest<CircusPlatformingLevelArcade>(700));
        yield return Stand(1000);
        yield return Stand(1480, 170);
        yield return Stand(2230, 200);
        yield return Coin("booths");

        yield return Enter("Planks");
        yield return Stand(640, 200);
        yield return Stand(370, 390);
        yield return Coin("planks");
        yield return Stand(660);
        yield return Stand(1490);
        yield return Stand(2560);
        // Without a cannon, or in a peaceful run, the errand is skipped; otherwise its own health
        // decides when it is done.
        if (!IsPeaceful && World.Find<CircusPlatformingLevelCannon>() is { } cannon)
            yield return Errand.Shoot(cannon).Until(() => cannon.ownHealth!.IsDead);

        yield return Enter("Posts");
        yield return Stand(915);
        yield return Stand(1515);
        yield return Stand(2200);

        yield return Enter("Refreshments");
        yield return Stand(750, 165);
        yield return Coin("refreshments");
        yield return Stand(1400);
        if (!IsPeaceful)
            yield return Errand.Shoot(Nearest<CircusPlatformingLevelHotdog>(2050));
        // A peaceful run leaves the hotdog at 2050 alone and bounces over it from the trampoline
        // near 1710; left of that mark the lift still applies.
        var stand = At(2050).X;
        Bounce(1710, player => IsPeaceful && player.center.X < stand);
        yield return Stand(2300);

        yield return Enter("Exit");
        yield return Leave();
    }

    /// <summary>
    /// Replaces the current lift with the trampoline nearest to x. It is offered while isNeeded
    /// holds, the player is lower than height 210 at x and the trampoline is in sight; whoever is
    /// already above that height is left to the route.
    /// </summary>
    private void Bounce(float x, Func<AbstractPlayerController, bool> isNeeded)
    {
        var (trampoline, low) = (Nearest<CircusPlatformingLevelTrampoline>(x), At(x, 210).Y);
        lift = player => isNeeded(player) && player.transform.Position.Y < low && Lookout.Sees(trampoline.transform.Position2D)
            ? Errand.Stand(trampoline)
            : null;
    }
}
