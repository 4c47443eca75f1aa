/*
 * Reads and changes a transform's position, rotation and scale by single coordinates. The setters
 * pass the current vector through With, which replaces only the coordinates that are given, while
 * the Add methods sum a vector whose missing coordinates are 0. Movement on the stage goes through
 * Position2D or along the transform's own axes. Names with Local work on the values relative to
 * the parent, and scale has only a local form.
 */
namespace Game;

/// <summary>Placing objects by some of their coordinates: what is not given stays as it is.</summary>
public static class TransformExtensions
{
    extension(Transform transform)
    {
        /// <summary>Its place on the stage; its depth stays.</summary>
        public Vector2 Position2D
        {
            get => transform.Position.AsVector2();
            set => transform.Position = new(value, transform.Position.Z);
        }

        /// <summary>The way its x axis points, in degrees.</summary>
        public float Angle
        {
            get => transform.EulerAngles.Z;
            // The x and y angles are carried over, unlike in LookAt2D, which sets them to 0.
            set => transform.EulerAngles = transform.EulerAngles with { Z = value };
        }

        /// <returns>Whether it is there now.</returns>
        public bool MoveTowards(Vector2 goal, float step)
        {
            // The vector's MoveTowards returns the goal itself once the distance is no more than
            // the step, so the exact comparison below can be relied on: 3 away with a step of 5
            // gives the goal and true, 10 away gives a point 5 nearer and false.
            var next = transform.Position2D.MoveTowards(goal, step);
            transform.Position2D = next;
            return next == goal;
        }

        /// <summary>Drawings face left. Its size stays.</summary>
        public void Face(bool right) => transform.SetScale(x: MathF.Abs(transform.LocalScale.X) * (right ? -1 : 1));

        public void SetPosition(float? x = null, float? y = null, float? z = null) =>
            transform.Position = With(transform.Position, x, y, z);

        public void SetLocalPosition(float? x = null, float? y = null, float? z = null) =>
            transform.LocalPosition = With(transform.LocalPosition, x, y, z);

        public void SetEulerAngles(float? x = null, float? y = null, float? z = null) =>
            transform.EulerAngles = With(transform.EulerAngles, x, y, z);

        public void SetLocalEulerAngles(float? x = null, float? y = null, float? z = null) =>
            transform.LocalEulerAngles = With(transform.LocalEulerAngles, x, y, z);

        public void SetScale(float? x = null, float? y = null, float? z = null) =>
            transform.LocalScale = With(transform.LocalScale, x, y, z);

        public void AddPosition(float x = 0, float y = 0, float z = 0) => transform.Position += new Vector3(x, y, z);
        public void AddLocalPosition(float x = 0, float y = 0, float z = 0) => transform.LocalPosition += new Vector3(x, y, z);
        public void AddEulerAngles(float x = 0, float y = 0, float z = 0) => transform.EulerAngles += new Vector3(x, y, z);
        public void AddLocalEulerAngles(float x = 0, float y = 0, float z = 0) => transform.LocalEulerAngles += new Vector3(x, y, z);
        // Adds to the scale and does not multiply it: 2 with 0.5 added becomes 2.5, not 3.
        public void AddScale(float x = 0, float y = 0, float z = 0) => transform.LocalScale += new Vector3(x, y, z);

        /// <summary>The way it faces: pictures look along their x axis.</summary>
        public void MoveForward2D(float amount) => transform.Position += transform.Right * amount;
        public void AddPositionForward2D(float forward) => transform.MoveForward2D(forward);

        /// <summary>Into the depth of the stage.</summary>
        public void MoveForward(float amount) => transform.Position += transform.Forward * amount;

        public void LookAt2D(Vector3 target)
        {
            // The difference in depth is dropped on the next line, so only the direction across
            // the stage decides the angle.
            var way = target - transform.Position;
            transform.EulerAngles = new(0, 0, MathUtils.DirectionToAngle(way.AsVector2()));
        }

        public void LookAt2D(Transform target) => transform.LookAt2D(target.Position);

        public void ResetPosition() => transform.Position = Vector3.Zero;
        public void ResetLocalPosition() => transform.LocalPosition = Vector3.Zero;
        public void ResetRotation() => transform.EulerAngles = Vector3.Zero;
        public void ResetLocalRotation() => transform.LocalEulerAngles = Vector3.Zero;
        public void ResetScale() => transform.LocalScale = Vector3.One;

        // Position and rotation are reset in the world, but the scale is the local one, so a
        // scaled parent still shows in the size.
        public void ResetTransforms()
        {
            transform.ResetPosition();
            transform.ResetRotation();
            transform.ResetScale();
        }

        public void ResetLocalTransforms()
        {
            transform.ResetLocalPosition();
            transform.ResetLocalRotation();
            transform.ResetScale();
        }

        /// <summary>The children of this moment, for loops that take some away.</summary>
        public Transform[] GetChildTransforms() => [.. transform.Children];
    }

    /// <summary>
    /// Null means keep and 0 is a real value: (1, 2, 3) with only y given as 0 becomes (1, 0, 3).
    /// </summary>
    private static Vector3 With(Vector3 v, float? x, float? y, float? z) => new(x ?? v.X, y ?? v.Y, z ?? v.Z);
}
