namespace Game;

public static class Vector2Extensions
{
    public static Vector2 Set(this Vector2 v, float? x = null, float? y = null) => new(x ?? v.X, y ?? v.Y);
}
