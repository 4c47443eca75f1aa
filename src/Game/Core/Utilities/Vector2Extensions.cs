namespace Game;

public static class Vector2Extensions
{
    extension(Vector2 v)
    {
        public Vector2 Set(float? x = null, float? y = null) => new(x ?? v.X, y ?? v.Y);

        /// <summary>Of length 1, or zero if it was: never NaN.</summary>
        public Vector2 Normalized() => v.Length() is > 1e-5f and var length ? v / length : Vector2.Zero;

        /// <summary>Zero if it is there already.</summary>
        public Vector2 DirectionTo(Vector2 goal) => (goal - v).Normalized();

        public float AngleTo(Vector2 goal) => MathUtils.DirectionToAngle(goal - v);

        /// <summary>A step nearer, and exactly on the goal where the step would pass it.</summary>
        public Vector2 MoveTowards(Vector2 goal, float step) =>
            Vector2.Distance(v, goal) is var way && way <= MathF.Max(0, step) ? goal : v + (goal - v) * (step / way);
    }
}
