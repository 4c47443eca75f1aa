namespace Game.Tests;

/// <summary>One thing that the test player is to do on purpose. It finds the jumps for it by itself, and dodges on the way.</summary>
public sealed record Errand
{
    private Errand(Deeds deed, Vector2 spot = default, Component? thing = null) => (Deed, Spot, Thing) = (deed, spot, thing);

    public enum Deeds
    {
        Stand,
        Touch,
        Parry,
        Shoot,
        Press,
    }

    public Deeds Deed { get; }

    public Component? Thing { get; }

    public BrimbleButton Button { get; private init; }

    public bool IsDucking { get; private init; }

    public Func<bool>? Condition { get; private init; }

    public Vector2 Place => !Thing.IsAlive ? Spot
        : Thing.Get<Collider>() is not { } collider ? Thing.Transform.Position.AsVector2()
        : Deed == Deeds.Stand ? new(collider.Bounds.Center.X, collider.Bounds.MaxY)
        : collider.Bounds.Center;

    private Vector2 Spot { get; }

    /// <summary>With the feet on the floor there.</summary>
    public static Errand Stand(float x, float y) => new(Deeds.Stand, new(x, y));

    /// <summary>On its top, wherever it travels.</summary>
    public static Errand Stand(Component platform) => new(Deeds.Stand, thing: platform);

    /// <summary>With the middle of the body, on foot in a jump if need be.</summary>
    public static Errand Touch(float x, float y) => new(Deeds.Touch, new(x, y));

    /// <summary>Done too when it is gone, like a coin.</summary>
    public static Errand Touch(Component thing) => new(Deeds.Touch, thing: thing);

    public static Errand Parry(Component pink) => new(Deeds.Parry, thing: pink);

    /// <summary>Whatever is pink nearest to there.</summary>
    public static Errand Parry(float x, float y) => new(Deeds.Parry, new(x, y));

    /// <summary>Until it can't be hit any more, whatever the hints say of its worth.</summary>
    public static Errand Shoot(Component target) => new(Deeds.Shoot, thing: target);

    /// <summary>One tap; again and again if there is something to wait for.</summary>
    public static Errand Press(BrimbleButton button) => new(Deeds.Press) { Button = button };

    /// <summary>It keeps at it until then, and no longer.</summary>
    public Errand Until(Func<bool> condition) => this with { Condition = condition };

    /// <summary>An aeroplane shrinks.</summary>
    public Errand Ducking() => this with { IsDucking = true };

    public override string ToString() =>
        Deed == Deeds.Press ? $"Press {Button}" : $"{Deed} {Thing?.Name ?? "at"} ({Place.X:0}, {Place.Y:0})";
}
