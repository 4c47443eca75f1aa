/*
 * Reads the dragon's live animation states and positions to tell the test player which areas to
 * keep out of, and gives potions no worth as targets. Without a DragonLevel in the world it
 * announces nothing.
 */
namespace Game.Tests;

public sealed class DragonHints() : Hints(Scenes.scene_level_dragon)
{
    public override IEnumerable<Rect> Announced()
    {
        if (World.Find<DragonLevel>() is not { } level)
            yield break;
        if (level.tail.animator!.IsIn("Warning"))
            yield return Rect.Around(new(level.tail.transform.Position.X, 0), new(80, 620));
        var kite = level.leftSideDragon;
        if (kite.middleHead.IsIn("Fuse"))
            yield return Rect.Around(new(180, kite.middleHead.Transform.Position.Y), new(1100, 100));
        // This constructor takes left, bottom, right and top, whereas Rect.Around takes a centre
        // and an extent.
        if (kite.transform.Position.X > -900)
            yield return new(-700, -360, -300, 320);
    }

    // What is shot down only makes four more.
    public override int Worth(DamageReceiver target) => target.Get<DragonLevelPotion>() is null ? base.Worth(target) : 0;
}
