/*
 * Lets both players climb between two heights of the map. When created, a ladder adds four end
 * points to itself, a bottom and a top for each player, which share one record of the rungs.
 * Activating an end puts a walking player on the ladder there, or lets a climbing one off at that
 * end's exit.
 */
namespace Game;

public sealed record MapPlayerLadderObject(Vector2 top, Vector2 bottom);

/// <summary>Leads up from where it stands. Each player has two ends of his own on it, so that both can climb at once.</summary>
public sealed class MapLadder : AbstractSceneComponent
{
    private const float INTERACTION_DISTANCE = 0.45f;
    private static readonly Vector2 INTERACTION_POINT_TOP = new(0, 0.1f), EXIT_TOP = new(0, 0.2f);

    public float height = 1;

    public enum Location { Top, Bottom }

    /// <summary>Where one steps off below.</summary>
    public Vector2 Foot => FootOf(Rungs);

    /// <summary>And above.</summary>
    public Vector2 Head => Rungs.top + EXIT_TOP;

    /// <summary>
    /// Worked out at the first read and kept, so height has to be set before WhenCreated reads it.
    /// At (3, 1) with height 2 the top is (3, 3), Foot is (3, 0.8) and Head is (3, 3.2).
    /// </summary>
    private MapPlayerLadderObject Rungs => field ??= new(transform.Position2D + new Vector2(0, height), transform.Position2D);

    public static Vector2 FootOf(MapPlayerLadderObject rungs) => rungs.bottom - EXIT_TOP;

    protected override void WhenCreated()
    {
        foreach (var climber in new[] { AbstractMapInteractiveEntity.Interactor.Brimble, AbstractMapInteractiveEntity.Interactor.Tolvar })
        {
            // The offset is negated here, so that the point lies below the bottom as the other
            // lies above the top.
            AddEnd(Location.Bottom, 0, -INTERACTION_POINT_TOP, Foot);
            AddEnd(Location.Top, height, INTERACTION_POINT_TOP, Head);

            void AddEnd(Location location, float y, Vector2 point, Vector2 exit) => SceneObject.Add(new SceneObject("Ladder Point", y: y)
            {
                new MapLadderEntity
                {
                    interactor = climber, interactionPoint = point, interactionDistance = INTERACTION_DISTANCE,
                    playerLadder = Rungs, exit = exit, location = location,
                },
            });
        }
    }
}

/// <summary>An end of a ladder: here one gets on, or off.</summary>
public sealed class MapLadderEntity : AbstractMapInteractiveEntity
{
    public MapPlayerLadderObject playerLadder = null!;
    public Vector2 exit;
    public MapLadder.Location location;

    /// <summary>
    /// Ladder has to count as well, or a climber could not get off at an end.
    /// </summary>
    protected override bool CanReach(MapPlayerController player) =>
        player.state is MapPlayerController.State.Walking or MapPlayerController.State.Ladder;

    protected override void Activate()
    {
        if (playerActivating!.state == MapPlayerController.State.Ladder)
            playerActivating.LadderExit(exit, location);
        else
            playerActivating.LadderEnter(Position, playerLadder, location);
    }
}
