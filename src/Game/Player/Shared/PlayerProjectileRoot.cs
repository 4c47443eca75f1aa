namespace Game;

/// <summary>Where shots leave a player. They keep their size, whatever becomes of the player's.</summary>
public sealed class PlayerProjectileRoot : AbstractSceneComponent
{
    public Vector2 Position => transform.Position2D;

    public float Rotation => transform.EulerAngles.Z;

    public Vector3 Scale { get; } = Vector3.One;
}
