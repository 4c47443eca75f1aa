namespace Game.Tests;

public sealed class VeggiesHints() : Hints(Scenes.scene_level_veggies)
{
    public override string? Phase => (Level.Current as VeggiesLevel)?.currentBoss.ToString();

    public override IEnumerable<Rect> Announced() => InState<VeggiesLevelOnion>("Rise").Select(static _ => new Rect(-230, -200, 230, 150));

    /// <summary>A pupil who is almost here goes before his master.</summary>
    public override int Worth(DamageReceiver target) =>
        target.Get<VeggiesLevelCarrotHomingProjectile>() is { transform.Position.Y: < 150 } ? 3 : base.Worth(target);
}
