namespace Game.Tests;

public sealed class FlyingBirdHints() : Hints(Scenes.scene_level_flying_bird)
{
    // The chick is harmless only for the moment of its turn.
    public override bool Hurts(Collider collider) => collider.Get<FlyingBirdLevelSmallBird>() is not null || base.Hurts(collider);
}
