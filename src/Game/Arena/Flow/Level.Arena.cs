/*
 * Holds the measures of a fight's room and builds its walls. Bounds keeps four distances and a
 * dictionary of the walls that belong to them; CreateColliders fills it, one SetupCollider call
 * for each side. Changing a distance does not move a wall until SetColliderPositions runs, which
 * SetBounds does for its caller. Spawns and Camera only carry settings.
 */
namespace Game;

/// <summary>The room that a fight has: four walls around the origin, the places where players start, the camera's settings.</summary>
public partial class Level
{
    /// <summary>Depth of the walls.</summary>
    public const float BOUND_COLLIDER_SIZE = 400;

    private const float WallLength = 10000;

    /// <summary>
    /// Parent of the walls. CreateColliders must set it before SetupCollider is called, and leaves
    /// it alone for planes.
    /// </summary>
    private SceneObject? collidersRoot;

    /// <summary>How far the walls stand from the origin, each to its side.</summary>
    public sealed class Bounds(int left = 0, int right = 0, int top = 0, int bottom = 0)
    {
        /// <summary>
        /// Distances outwards, not coordinates: a left of 640 puts the wall's face at x = -640.
        /// </summary>
        public int left = left, right = right, top = top, bottom = bottom;
        public bool leftEnabled = true, rightEnabled = true, topEnabled = true, bottomEnabled = true;

        public enum Side
        {
            Left,
            Right,
            Top,
            Bottom,
        }

        /// <summary>
        /// Filled by SetupCollider. While it is empty, SetColliderPositions has nothing to move.
        /// </summary>
        public Dictionary<Side, BoxCollider> colliders { get; private init; } = [];

        public int Width => left + right;

        public int Height => top + bottom;

        /// <summary>
        /// Off the origin when opposite sides differ: left 600 and right 800 give an X of 100.
        /// Dividing by 2f keeps a half that whole numbers would lose.
        /// </summary>
        public Vector2 Center => new((right - left) / 2f, (top - bottom) / 2f);

        public int GetValue(Side side) => side switch
        {
            Side.Left => left,
            Side.Right => right,
            Side.Top => top,
            _ => bottom,
        };

        /// <summary>
        /// The discard lets a switch expression serve as a statement. Only the number changes, so
        /// call SetColliderPositions afterwards to bring the wall along.
        /// </summary>
        public void SetValue(Side side, int value) => _ = side switch
        {
            Side.Left => left = value,
            Side.Right => right = value,
            Side.Top => top = value,
            _ => bottom = value,
        };

        public bool GetEnabled(Side side) => side switch
        {
            Side.Left => leftEnabled,
            Side.Right => rightEnabled,
            Side.Top => topEnabled,
            _ => bottomEnabled,
        };

        /// <summary>
        /// Changes the flag alone. SetupCollider reads it to decide whether a new wall begins
        /// active.
        /// </summary>
        public void SetEnabled(Side side, bool enabled) => _ = side switch
        {
            Side.Left => leftEnabled = enabled,
            Side.Right => rightEnabled = enabled,
            Side.Top => topEnabled = enabled,
            _ => bottomEnabled = enabled,
        };

        /// <summary>Numbers of its own, the same walls.</summary>
        public Bounds Copy() => new(left, right, top, bottom)
        {
            leftEnabled = leftEnabled,
            rightEnabled = rightEnabled,
            topEnabled = topEnabled,
            bottomEnabled = bottomEnabled,
            colliders = colliders,
        };

        /// <summary>The walls' inner faces lie on the bounds.</summary>
        public void SetColliderPositions()
        {
            // A wall is placed by its centre, so it stands back by half its depth: with right at
            // 800 the centre is at 1000 and the inner face at 800.
            const float Retreat = BOUND_COLLIDER_SIZE / 2;
            // Copies share this dictionary, so the walls stand where the Bounds that last ran this
            // method put them. Destroyed walls stay listed and are passed over.
            foreach (var (side, wall) in colliders)
                if (wall.IsAlive)
                    wall.Transform.Position = side switch
                    {
                        Side.Left => new(-left - Retreat, Center.Y, 0),
                        Side.Right => new(right + Retreat, Center.Y, 0),
                        Side.Top => new(Center.X, top + Retreat, 0),
                        _ => new Vector3(Center.X, -bottom - Retreat, 0),
                    };
        }
    }

    /// <summary>Where players on foot begin.</summary>
    public sealed class Spawns
    {
        public Vector2 playerOne = new(-460, 0);
        public Vector2 playerTwo = new(-580, 0);
        public Vector2 playerOneSingle = new(-520, 0);

        /// <summary>
        /// An unknown index does not throw: it is logged, and the player gets the origin.
        /// </summary>
        public Vector2 this[int index]
        {
            get
            {
                switch (index)
                {
                    case 0:
                        return playerOne;
                    case 1:
                        return playerTwo;
                    case 2:
                        return playerOneSingle;
                    default:
                        Log.Error($"Spawn index '{index}' not in range");
                        return default;
                }
            }
        }
    }

    /// <summary>How the camera follows, and how far it may go.</summary>
    public sealed class Camera(BrimbleLevelCamera.Mode mode, int left, int right, int top, int bottom)
    {
        public BrimbleLevelCamera.Mode mode = mode;
        public float zoom = 1;
        public bool moveX;
        public bool moveY;
        public bool stabilizeY;
        public float stabilizePaddingTop = 50;
        public float stabilizePaddingBottom = 100;

        /// <summary>Walls at the edges of the picture that travel with it.</summary>
        public bool colliders;

        /// <summary>
        /// An object apart from the arena's bounds, so Level.SetBounds does not change how far the
        /// camera may go.
        /// </summary>
        public Bounds bounds = new(left, right, top, bottom);
        public VectorPath? path;
        public bool pathMovesOnlyForward;
    }

    /// <summary>
    /// This and the next three turn distances into coordinates: a bottom of 360 gives a ground at
    /// -360, a top of 360 a ceiling at 360.
    /// </summary>
    public int Ground => -bounds.bottom;

    public int Ceiling => bounds.top;

    public int Left => -bounds.left;

    public int Right => bounds.right;

    public int Width => bounds.Width;

    public int Height => bounds.Height;

    /// <summary>Opens or closes parts of the arena in play; what is not given stays.</summary>
    public void SetBounds(int? left = null, int? right = null, int? top = null, int? bottom = null)
    {
        (bounds.left, bounds.right) = (left ?? bounds.left, right ?? bounds.right);
        (bounds.top, bounds.bottom) = (top ?? bounds.top, bottom ?? bounds.bottom);
        // Done once, after all four numbers are set, because walls are also centred along their
        // length: a new left moves the left wall and shifts the ground and the ceiling too.
        bounds.SetColliderPositions();
    }

    /// <summary>Aeroplanes are held by the picture's edge instead.</summary>
    protected void CreateColliders()
    {
        // No walls are made, so a later SetBounds changes only the numbers.
        if (playerMode == PlayerMode.Plane)
            return;
        collidersRoot = new SceneObject("Colliders");
        SceneObject.Add(collidersRoot);
        foreach (var side in Enum.GetValues<Bounds.Side>())
            SetupCollider(side);
    }

    protected Transform SetupCollider(Bounds.Side side)
    {
        var (name, tag, layer, angle) = side switch
        {
            Bounds.Side.Left => ("Level_Wall_Left", Tags.Wall, Layers.Bounds_Walls, 90),
            Bounds.Side.Right => ("Level_Wall_Right", Tags.Wall, Layers.Bounds_Walls, -90),
            Bounds.Side.Top => ("Level_Ceiling", Tags.Ceiling, Layers.Bounds_Ceiling, 0),
            _ => ("Level_Ground", Tags.Ground, Layers.Bounds_Ground, 180),
        };
        // Measured as if lying flat, long in X and deep in Y; the angle of the wall's object
        // stands the left and right ones upright.
        var collider = new BoxCollider { Size = new(WallLength, BOUND_COLLIDER_SIZE), IsTrigger = true };
        // A disabled side gets its wall as well, inactive but kept in position, so it can be
        // switched on later.
        var wall = new SceneObject(name, angle: angle, tag: tag.ToString(), layer: (int)layer, active: bounds.GetEnabled(side))
        {
            collider,
            new Body { Kinematic = true },
        };
        collidersRoot!.Add(wall);
        // Must come before the positioning, which only knows walls in the dictionary. A second
        // call for the same side replaces the entry, and the earlier wall is no longer moved.
        bounds.colliders[side] = collider;
        bounds.SetColliderPositions();
        return wall.Transform;
    }
}
