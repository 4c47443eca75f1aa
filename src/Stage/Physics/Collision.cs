namespace Stage;

/// <summary>A contact of two colliders that are no triggers.</summary>
public readonly record struct Collision(Collider Other);
