namespace Game.Tests;

public sealed class AirshipCrabHints() : Hints(Scenes.scene_level_airship_crab)
{
    public override UnderstudyBody BodyOf(AbstractPlayerController player) =>
        new BodyOnFoot((LevelPlayerController)player) { StandsItsGround = true };

    public override bool Tempts(Component pink) => true;

    // Gems and barnacles start from the rack, and nothing can be dodged there.
    public override IEnumerable<Rect> Announced() => [new(140, AirshipDeck.Ground, 640, 360)];

    public override Func<float, Vector2>? PathOf(Collider collider)
    {
        if (collider.Get<AirshipCrabLevelGems>() is not { } gem)
            return null;
        var (level, radius) = (Level.Current!, collider.Bounds.Size / 2);
        var (least, most) = (new Vector2(level.Left, level.Ground) + radius, new Vector2(level.Right, level.Ceiling) - radius);
        return seconds =>
        {
            // What would lie beyond a wall is mirrored in it.
            var straight = gem.transform.Position2D + gem.Velocity * seconds;
            return 2 * Vector2.Clamp(straight, least, most) - straight;
        };
    }

    // It lets them come to its own half of the deck.
    public override Errand? Now(AbstractPlayerController player) =>
        World.FindAll<AirshipCrabLevelGems>().Where(static gem => gem.moving && gem.transform.Position.X < 0)
            .MinBy(gem => MathF.Abs(gem.transform.Position.X - player.center.X)) is { } nearest ? Errand.Parry(nearest) : null;
}
