namespace Game.Tests;

public sealed class FrogsHints() : Hints(Scenes.scene_level_frogs)
{
    /// <summary>Trays drop beside the machine, and come too fast there to be read.</summary>
    private static readonly Rect UnderTheHatch = new(50, -240, 400, 360);

    /// <summary>So near to Puddock there is no time to answer a flame.</summary>
    private static readonly Rect BeforeHim = new(-100, -240, 300, 360), BeforeHimAfterRoll = new(-450, -240, -50, 360);

    public override Errand? Now(AbstractPlayerController player) =>
        World.Find<FrogsLevelMorphed>() is { IsHandleDown: true } machine ? Errand.Parry(machine.handle) : null;

    /// <summary>Whoever lets fireflies live has soon to dodge them and the flames at once.</summary>
    public override int Worth(DamageReceiver target) => target.Get<FrogsLevelTallFirefly>() is null ? base.Worth(target) : 3;

    public override IEnumerable<Rect> Announced() =>
    [
        .. InState<FrogsLevelMorphed>("Attack", "Attack_Loop").Select(static _ => UnderTheHatch),
        .. World.FindAll<FrogsLevelShort>().Where(static frog => frog.state == FrogsLevelShort.State.Rage)
            .Select(static frog => frog.transform.Position.X > 0 ? BeforeHim : BeforeHimAfterRoll),
        .. World.FindAll<FrogsLevelBisonBullet>().Where(static tray => tray.flame.IsIn("Small")).Select(Flare),
    ];

    /// <summary>A small marsh light shows on which side of its tray the big one will burn.</summary>
    private static Rect Flare(FrogsLevelBisonBullet tray)
    {
        var x = tray.transform.Position.X;
        return tray.flame.GetBool("Down") ? new(x - 300, -240, x + 50, -100) : new(x - 300, -30, x + 50, 360);
    }
}
