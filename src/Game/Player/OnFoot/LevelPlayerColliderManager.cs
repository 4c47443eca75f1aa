/*
 * Fits the player's trigger box to the pose and moves the player between the layers for those who
 * can and can't be hurt. Each step reads the motor, derives one state from it, and the state's
 * setter writes the matching box to the shared collider. Offsets are counted from the feet and
 * mirrored when gravity is reversed.
 */
namespace Game;

/// <summary>The body of a player on foot, as large as its pose.</summary>
public class LevelPlayerColliderManager : AbstractLevelPlayerComponent
{
    public ColliderPropertiesGroup colliders = new();

    private State _state;

    public enum State
    {
        Default,
        Air,
        Ducking,
        Dashing,
    }

    public ColliderProperties @default => colliders.@default;

    /// <summary>The upright body: the motor looks around with it in every pose.</summary>
    public float DefaultWidth => @default.size.X;

    public float DefaultHeight => @default.size.Y;

    public Vector2 DefaultCenter => AboveFeet(@default.center);

    public float Width => Current.size.X;

    public float Height => Current.size.Y;

    /// <summary>
    /// Read from the live collider, so it follows the pose, unlike DefaultCenter.
    /// </summary>
    public Vector2 Center => AboveFeet(player.collider.Offset);

    public State state
    {
        get => _state;
        set
        {
            // Default is also the initial state, so its box is not written until the player comes
            // back from another pose. The collider must therefore start out with the default
            // measures.
            if (_state == value)
                return;
            _state = value;
            Current.SetCollider(player.collider);
        }
    }

    private ColliderProperties Current => _state switch
    {
        State.Air => colliders.air,
        State.Ducking or State.Dashing => colliders.ducking,
        _ => colliders.@default,
    };

    protected override void EachStep()
    {
        Expose(player.CanTakeDamage);
        var motor = player.motor;
        // The order ranks the poses: a dash in the air counts as Dashing, and ducking matters only
        // on the ground.
        state = motor.Dashing ? State.Dashing : !motor.Grounded ? State.Air : motor.Ducking ? State.Ducking : State.Default;
    }

    protected virtual void Expose(bool canBeHurt) => SceneObject.Layer = (int)(canBeHurt ? Layers.Player : Layers.PlayerHurt);

    /// <summary>
    /// With the feet at y = 0, an offset of 62 gives 62, and -62 when the multiplier is -1.
    /// </summary>
    private Vector2 AboveFeet(Vector2 offset) =>
        new(transform.Position.X + offset.X, transform.Position.Y + offset.Y * player.motor.GravityReversalMultiplier);

    /// <summary>A box, its middle counted from the feet.</summary>
    public sealed record ColliderProperties(Vector2 center, Vector2 size)
    {
        public void SetCollider(BoxCollider box) => (box.Offset, box.Size, box.IsTrigger) = (center, size, true);
    }

    public sealed class ColliderPropertiesGroup
    {
        /// <summary>
        /// Upright the box spans 9.5 to 114.5 above the feet, in the air 25 to 75, and ducking 9.5
        /// to 44.5. Ducking thus lowers the top and keeps the bottom.
        /// </summary>
        public ColliderProperties @default = new(new(0, 62), new(50, 105));
        public ColliderProperties air = new(new(0, 50), new(50, 50));
        public ColliderProperties ducking = new(new(0, 27), new(50, 35));
    }
}
