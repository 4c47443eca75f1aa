/*
 * Leads a player through the forest stage, section by section, from the meadow to the exit. Route
 * hands out its errands lazily, so an enemy or platform is looked up only when its turn comes. The
 * x values start afresh after each Enter, and a second number gives a height.
 */
namespace Game.Tests;

public sealed class ForestHints() : CourseHints(Scenes.scene_level_platforming_1_1F)
{
    public override bool IdlePlayerLoses => true;

    public override IEnumerable<Errand> Route()
    {
        yield return Enter("Meadow", 400);
        yield return Stand(1000);
        yield return Stand(2150, 170);
        // Back to the left and higher up, since the coin is reached from above the place before.
        yield return Stand(1840, 380);
        yield return Coin("meadow");

        yield return Enter("Toadstools");
        yield return Stand(950);
        yield return Stand(1250);
        // The parry comes between the ground at 1250 and the stand at height 350; the order is the
        // way up.
        yield return Parry(1380, 250);
        yield return Stand(1560, 350);
        yield return Coin("toadstools");

        yield return Enter("Pods");
        yield return Stand(900);
        yield return Stand(1540);
        yield return Stand(2040);
        yield return Stand(2500);

        yield return Enter("Poppies");
        yield return Stand(660, 190);
        yield return Stand(1090, 260);
        yield return Coin("poppies");
        yield return Stand(2040);
        yield return Errand.Stand(Nearest<PlatformingLevelMovingPlatform>(2240));

        yield return Enter("Windfall");
        yield return Stand(1100);
        yield return Stand(1950);
        yield return Parry(2070, 220);
        yield return Stand(2300, 300);
        yield return Coin("windfall");

        yield return Enter("Mill");
        yield return Stand(400);
        // A peaceful run passes the acorn maker without this errand.
        if (!IsPeaceful)
            yield return Errand.Shoot(Nearest<ForestPlatformingLevelAcornMaker>(1000));
        yield return Stand(620, 180);
        yield return Stand(1200, 340);
        yield return Stand(1680, 190);
        yield return Coin("last page");

        yield return Enter("Last page");
        yield return Stand(1120);

        yield return Enter("Exit");
        yield return Leave();
    }
}
