/*
 * Guides test players through the harbour stage. Route yields errands section by section, with
 * places counted from the section entered last, and looks up an enemy where the walk depends on
 * its state. Now returns null until the octopus is moving; during the crossing it chooses between
 * a near coin, a parry that sends a knot at the ice, and standing on the octopus's head. Announced
 * marks where a lobster is about to strike.
 */
namespace Game.Tests;

public sealed class HarbourHints() : CourseHints(Scenes.scene_level_platforming_3_1F)
{
    public override bool IdlePlayerLoses => true;

    /// <summary>
    /// The area lies ahead of the lobster by the sign of its scale: from a lobster at 0 it covers X
    /// -50 to 490 at scale 1 and -490 to 50 at scale -1, between 120 and 380 above it.
    /// </summary>
    public override IEnumerable<Rect> Announced() => InState<HarbourPlatformingLevelLobster>("Warning", "Warning_Loop", "Attack")
        .Select(static lobster =>
            Rect.Around(lobster.transform.Position2D + new Vector2(220 * lobster.transform.LocalScale.X, 250), new(540, 260)));

    /// <summary>On the crossing there is nothing to do but break the ice, and jump for the coin.</summary>
    public override Errand? Now(AbstractPlayerController player)
    {
        if (World.Find<HarbourPlatformingLevelOctopus>() is not { isMoving: true } octopus)
            return null;
        var x = octopus.transform.Position.X;
        if (World.FindAll<LevelCoin>().Find(coin => MathF.Abs(coin.transform.Position.X - x) < 220) is { } near)
            return Errand.Touch(near);
        var isIceAhead = World.Find<HarbourPlatformingLevelIceberg>()?.transform.Position.X < x + 1050;
        // A parry is chosen just while the gem is on, the ferry is up and no knot is in flight;
        // otherwise he waits on the head.
        return isIceAhead && !octopus.tuckedDown && octopus.pinkGem.Enabled && World.Find<HarbourPlatformingLevelOctoProjectile>() is null
            ? Errand.Parry(octopus.anchor)
            : Errand.Stand(World.Find<HarbourPlatformingLevelOctopusHead>()!);
    }

    public override IEnumerable<Errand> Route()
    {
        yield return Enter("High pier", 400);
        yield return Stand(1200);
        yield return Stand(2190, 190);
        yield return Coin("high pier");
        yield return Stand(2850);

        yield return Enter("Steps");
        yield return Stand(800);
        yield return Stand(1220);
        yield return Stand(1700);
        yield return Stand(2450);
        yield return Stand(2760, 340);
        yield return Coin("steps");
        yield return Stand(2900);

        yield return Enter("Buoys", 250);
        yield return Parry(590, 130);
        yield return Stand(1000);
        yield return Stand(1420);
        yield return Stand(2300);
        yield return Parry(3060, 230);
        yield return Coin("buoys");
        yield return Stand(3900);

        yield return Enter("Trunks", -80);
        yield return Stand(520, 250);
        yield return Coin("trunks");
        yield return Stand(1440, 240);
        yield return Stand(2200, 250);
        yield return Stand(2850);

        yield return Enter("Gangways");
        var lobster = Nearest<HarbourPlatformingLevelLobster>(1200);
        // Waits short of the lobster until it is gone or in a state where it can be passed,
        // following the one found above throughout.
        yield return Stand(480, 200).Until(() => !lobster.IsAlive || lobster.animator!.StateName() is "Recover" or "Beaten");
        yield return Stand(880, 200);
        yield return Stand(1580, 200);
        yield return Stand(2050, 200);

        yield return Enter("Ferry");
        var octopus = Nearest<HarbourPlatformingLevelOctopus>(940);
        yield return Stand(900, 130);
        yield return Errand.Parry(octopus.anchor).Until(() => Lookout.View.Center.X > At(7000).X);
        yield return Stand(7600);

        yield return Enter("Exit");
        yield return Leave();
    }
}
