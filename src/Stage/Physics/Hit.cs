using System.Numerics;

namespace Stage;

/// <summary>What a cast met first, or no collider at all. A cast that began inside reports its own start.</summary>
public readonly record struct Hit(Collider? Collider, Vector2 Point, float Distance);
