namespace Game.Tests;

/// <summary>Who plays what, and with which equipment.</summary>
public sealed record Casting(Scenes Scene)
{
    public Level.Mode Mode { get; init; } = Level.Mode.Normal;
    public int Players { get; init; } = 1;
    public int Seed { get; init; } = 1;

    public Weapon Weapon { get; init; } = Weapon.level_weapon_peashot;
    public Weapon SecondWeapon { get; init; } = Weapon.None;
    public Super Super { get; init; } = Super.None;
    public Charm Charm { get; init; } = Charm.None;

    /// <summary>Otherwise lost hearts come back, so that no level waits for a cleverer player.</summary>
    public bool IsMortal { get; init; }

    /// <summary>Nobody touches a button.</summary>
    public bool IsIdle { get; init; }

    /// <summary>Blows from nowhere take the boss down to this share of its health.</summary>
    public float From { get; init; } = 1;

    /// <summary>In place of the scene's own.</summary>
    public Func<Hints>? Hints { get; init; }
}
