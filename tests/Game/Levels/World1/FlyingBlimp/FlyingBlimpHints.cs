/*
 * Marks the strips threatened by the lady's dash or charge and by a warning UFO, and makes UFOs
 * worth nothing as targets.
 */
namespace Game.Tests;

public sealed class FlyingBlimpHints() : Hints(Scenes.scene_level_flying_blimp)
{
    public override IEnumerable<Rect> Announced()
    {
        // At (200, 50) she yields (-640, -100, 200, 160); at x 0 or less, nothing.
        foreach (var aunt in InState<FlyingBlimpLevelBlimpLady>("Dash_Hold", "Dash_Deflate", "Taurus_Attack"))
            if (aunt.transform.Position is var at && at.X > 0)
                yield return new(-640, at.Y - 150, at.X, at.Y + 110);
        foreach (var lampshade in InState<FlyingBlimpLevelUFO>("Warning"))
            yield return new(lampshade.transform.Position.X - 130, -360, lampshade.transform.Position.X - 50, 360);
    }

    public override int Worth(DamageReceiver target) => target.Get<FlyingBlimpLevelUFO>() is null ? base.Worth(target) : 0;
}
