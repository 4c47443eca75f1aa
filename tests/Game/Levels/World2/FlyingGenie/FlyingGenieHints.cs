namespace Game.Tests;

public class FlyingGenieHints() : Hints(Scenes.scene_level_flying_genie)
{
    public override IEnumerable<Rect> Announced()
    {
        yield return new(560, -360, 700, 360);
        foreach (var pyramid in InState<FlyingGenieLevelPyramid>("Open", "Shoot_Start"))
            if (pyramid.transform.Position is var at && pyramid.animator!.GetState().Seconds is var seconds
                && (seconds > 0.7f || pyramid.animator.IsIn("Shoot_Start")))
            {
                yield return new(-640, at.Y - 30, 640, at.Y + 30);
                yield return new(at.X - 30, -360, at.X + 30, 360);
            }
        foreach (var ring in World.FindAll<FlyingGenieLevelRing>().Where(static ring => ring.isMain))
            for (var ahead = 0; ahead <= 160; ahead += 80)
                yield return Rect.Around(ring.transform.Position2D + MathUtils.AngleToDirection(ring.transform.Angle) * ahead, new(70));
    }

    public override int Worth(DamageReceiver target) => target.Get<FlyingGenieLevelGenieHead>() is null ? base.Worth(target) : 2;
}
