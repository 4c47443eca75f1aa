/*
 * Turns the flower's attack states into rectangles for the player to keep out of, and gives plants
 * a fixed worth as targets. With no flower in the world the iterator ends without yielding any.
 */
namespace Game.Tests;

public sealed class FlowerHints() : Hints(Scenes.scene_level_flower)
{
    public override IEnumerable<Rect> Announced()
    {
        if (World.Find<FlowerLevelFlower>() is not { } lady)
            yield break;
        foreach (var note in new[] { lady.topBeam, lady.bottomBeam }.Where(static beam => beam.IsIn("Stave") || beam.IsIn("Swell")))
            yield return Rect.Around(new(-170, note.Transform.Position.Y), new(1000, 130));
        // The hand gives x alone; y stays 0.
        foreach (var hand in InState<FlowerLevelFlowerVineHand>("Grow", "Lurk", "Snatch"))
            yield return Rect.Around(new(hand.transform.Position.X, 0), new(200, 440));
        if (lady.mainVine.ActiveInHierarchy)
            yield return new(-700, -200, 500, -135);
    }

    // Whatever bites comes first.
    public override int Worth(DamageReceiver target) => target.Get<FlowerLevelPlant>() is null ? base.Worth(target) : 3;
}
