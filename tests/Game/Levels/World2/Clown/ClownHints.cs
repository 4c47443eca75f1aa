namespace Game.Tests;

public sealed class ClownHints() : Hints(Scenes.scene_level_clown)
{
    public override IEnumerable<Rect> Announced() =>
    [
        .. World.FindAll<ClownLevelHorseshoe>().Where(static shoe => shoe.IsHovering).Select(static shoe => Below(shoe, 35)),
        .. InState<ClownLevelClownSwing>("Face_Attack_Intro", "Face_Attack").Select(static _ => new Rect(-120, -230, 120, -140)),
    ];

    /// <summary>A penguin left alone never stops.</summary>
    public override int Worth(DamageReceiver target) => target.Get<ClownLevelEnemy>() is not null ? 2 : base.Worth(target);

    private static Rect Below(AbstractSceneComponent thing, float reach) =>
        new(thing.transform.Position.X - reach, -230, thing.transform.Position.X + reach, 260);
}
