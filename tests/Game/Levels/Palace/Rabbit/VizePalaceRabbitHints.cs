namespace Game.Tests;

public sealed class VizePalaceRabbitHints() : RoomHints(Scenes.scene_level_vize_palace_rabbit)
{
    /// <summary>A ring that has begun to close will end in its middle.</summary>
    public override IEnumerable<Rect> Announced() => World.FindAll<VizePalaceRabbitLevelRing>()
        .Where(static ring => ring.transform.Children.Any(static orb => orb.LocalPosition.Length() < 264))
        .Select(static ring => Rect.Around(ring.transform.Position2D, new(170, 170)));
}
