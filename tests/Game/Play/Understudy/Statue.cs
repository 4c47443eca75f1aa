/*
 * Holds a player at a fixed post instead of letting it play. Post.Hold picks the body: one on
 * foot, which may settle on a floor and ride a platform, or one in a plane, which is set to the
 * exact place. Neither plans anything in Think; Move does the holding and returns the input.
 */
namespace Game.Tests;

/// <summary>Where a player is held whatever comes, to find out whether a level leaves a place to hide.</summary>
public sealed record Post(Vector2 Place, bool Ducks)
{
    /// <summary>
    /// The invariant culture makes it read the same on every machine, such as "120,-35,duck".
    /// </summary>
    public override string ToString() => FormattableString.Invariant($"{Place.X:0},{Place.Y:0}{(Ducks ? ",duck" : "")}");

    public UnderstudyBody Hold(AbstractPlayerController player) =>
        player is LevelPlayerController walker ? new StatueOnFoot(walker, this) : new StatueInPlane(player, this);
}

/// <summary>Comes down on what is right beneath, or passes there, rides with it, and is put back when that leads too far away.</summary>
internal sealed class StatueOnFoot(LevelPlayerController me, Post post) : BodyOnFoot(me)
{
    private const float LongestRide = 300, DeepestFall = 30, DeepestFloor = 60;

    private Transform? carrier;
    /// <summary>
    /// Where the feet were, measured from the carrier's position, when it was first stood on.
    /// </summary>
    private Vector2 seat;
    /// <summary>
    /// The height of the first footing near the post; once set it stays.
    /// </summary>
    private float? floor;

    public override void Think(Eyes eyes, Goal goal) { }

    public override Grip Move(Eyes eyes, Goal goal)
    {
        var feet = Player.transform.Position.AsVector2();
        if (carrier is not { SceneObject.IsAlive: true } || MathF.Abs(carrier.Position.X + seat.X - post.Place.X) > LongestRide)
            carrier = null;
        if (IsStanding && MathF.Abs(feet.X - post.Place.X) < LongestRide && (floor is not null || feet.Y > post.Place.Y - DeepestFloor))
        {
            floor ??= feet.Y;
            if (Player.transform.Parent is { } platform && platform != carrier)
                (carrier, seat) = (platform, feet - platform.Position.AsVector2());
        }
        var place = carrier is null ? new(post.Place.X, floor ?? post.Place.Y) : carrier.Position.AsVector2() + seat;
        // Until a floor is known the feet may hang 60 below the post, afterwards only 30 below
        // their place.
        var isLow = feet.Y < place.Y - (floor is null ? DeepestFloor : DeepestFall);
        // The height is set only after falling too low; otherwise gravity and the platform decide
        // it.
        Player.transform.SetPosition(x: place.X, y: isLow ? place.Y : null);
        if (!post.Ducks)
            return base.Move(eyes, goal);
        var way = goal.Target is { } target ? MathF.Sign(target.Box.Center.X - feet.X) : 0;
        // Turns towards the target while ducking, and lets go of the direction once the player
        // faces it.
        return new() { X = way == Player.motor.TrueLookDirection.x ? 0 : way, Y = -1 };
    }
}

internal sealed class StatueInPlane(AbstractPlayerController me, Post post) : UnderstudyBody
{
    public override bool IsStanding => true;

    public override void Think(Eyes eyes, Goal goal) { }

    public override Grip Move(Eyes eyes, Goal goal)
    {
        me.transform.SetPosition(x: post.Place.X, y: post.Place.Y);
        // In a plane a post that ducks holds Dash instead of pressing down.
        return new() { Dash = post.Ducks };
    }
}
