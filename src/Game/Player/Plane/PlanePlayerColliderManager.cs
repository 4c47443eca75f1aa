namespace Game;

/// <summary>The aeroplane's hit box: large or small, and not there at all while it can't be hurt.</summary>
public sealed class PlanePlayerColliderManager : AbstractPlanePlayerComponent
{
    public static readonly Vector2 Center = new(-10, 20), DefaultSize = new(75, 75), ShrunkSize = new(45, 45);

    public enum State
    {
        Default,
        Shrunk,
    }

    public State state { get; private set; }

    protected override void EachFrame()
    {
        player.collider.Enabled = player.CanTakeDamage;
        var wanted = player.Shrunk ? State.Shrunk : State.Default;
        if (state != wanted)
            (state, player.collider.Size) = (wanted, player.Shrunk ? ShrunkSize : DefaultSize);
    }
}
