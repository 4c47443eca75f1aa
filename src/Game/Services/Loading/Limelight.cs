namespace Game;

/// <summary>Whom the iris closes and opens on while nobody plays.</summary>
public sealed class Limelight : Component
{
    public static Limelight? Current { get => field.IsAlive ? field : null; private set; }

    protected override void WhenEnabled() => Current = this;
}
