/*
 * Holds a walker's state and passes it between the map, the motor, the animation and the ladder
 * manager. Ladder calls set a state and raise an event; the motor answers with a hop and reports
 * back through LadderEnterComplete or LadderExitComplete. Stationary outranks that chain: a hop
 * that ends meanwhile leaves it standing, and only Enable releases it. A walker created with the
 * pose Joined or Won starts Stationary and hopping, and is freed after landing.
 */
namespace Game;

public enum MapPlayerPose { Default, Joined, Won }

/// <summary>A hero on the map.</summary>
public sealed class MapPlayerController : MapSprite
{
    public const string TAG = nameof(Tags.Player_Map);
    public const float Radius = 0.16f;

    /// <summary>
    /// In seconds. At the motor's 2.5 units a second this allows about 1.75 units, and it ends the
    /// step of a walker whom something blocks.
    /// </summary>
    private const float LongestStep = 0.7f;

    public PlayerInput input = null!;
    public MapPlayerMotor motor = null!;
    public MapPlayerAnimationController animationController = null!;
    public MapPlayerLadderManager ladderManager = null!;

    private bool joinedMidGame;

    /// <summary>
    /// Raised when the hop begins, with the point to land on. The motor starts the hop and the
    /// ladder manager takes hold of the ladder.
    /// </summary>
    public event Action<Vector2, MapPlayerLadderObject, MapLadder.Location>? LadderEnterEvent;
    public event Action<Vector2, MapLadder.Location>? LadderExitEvent;
    public event Action? LadderExitCompleteEvent;

    public enum State { Walking, LadderEnter, LadderExit, Ladder, Stationary }

    public PlayerId id { get; private set; }

    public State state { get; private set; }

    /// <summary>The way it goes by itself, whatever the stick says.</summary>
    public Vector2? Led { get; private set; }

    public Vector2 Velocity => motor.velocity;

    /// <summary>Held, by the map or by something of its own.</summary>
    public bool StandsStill => state == State.Stationary || !CanMove();

    public static MapPlayerController Create(PlayerId id, InitObject init)
    {
        var player = Map.Current!.MapResources.mapPlayer.InstantiateTemplate<MapPlayerController>()!;
        player.Init(id, init);
        return player;
    }

    public static bool CanMove() =>
        !AbstractMapSceneStartUI.IsAnyOpen && !SceneLoader.IsInIrisTransition && MapEventNotification.Current is not { showing: true };

    /// <summary>
    /// Clearing Led also ends a running StepOut. Whoever was stopped on a ladder goes back to
    /// climbing, since walking there would ignore the ladder's ends.
    /// </summary>
    public void Enable() => (Led, state) = (null, ladderManager.Current is null ? State.Walking : State.Ladder);

    public void Disable() => (Led, state) = (null, State.Stationary);

    /// <summary>Goes to that side, unless something is in the way, and stands still there.</summary>
    public void StepOut(float x) => StartRoutine(step_out_cr(x));

    public void OnLeave() => SceneObject.Destroy();

    /// <summary>Who joined meanwhile has landed already, and only waits.</summary>
    public void OnWinComplete()
    {
        if (animationController.IsJumping)
            animationController.CompleteJump();
        else
            Enable();
    }

    public void OnJumpAnimationComplete()
    {
        // Someone who joins while the map isn't Ready and the first of two players is held stays
        // held too, until Enable or OnWinComplete. The flag is cleared either way, so it counts
        // for one landing.
        var waits = joinedMidGame && Map.Current is { CurrentState: not Map.State.Ready, players: [{ state: State.Stationary }, _] };
        joinedMidGame = false;
        if (!waits)
            Enable();
    }

    public void JumpSFX() => PlayHere("complete_bounce");

    public void LadderEnter(Vector2 point, MapPlayerLadderObject ladder, MapLadder.Location location)
    {
        state = State.LadderEnter;
        LadderEnterEvent?.Invoke(point, ladder, location);
    }

    public void LadderEnterComplete() => GoOn(State.Ladder);

    public void LadderExit(Vector2 exit, MapLadder.Location location)
    {
        state = State.LadderExit;
        LadderExitEvent?.Invoke(exit, location);
    }

    public void LadderExitComplete()
    {
        // The event is raised even if the state stays Stationary: it gives up the ladder and turns
        // the collider on, so that a later Enable leads to Walking.
        GoOn(State.Walking);
        LadderExitCompleteEvent?.Invoke();
    }

    /// <summary>Wherever it was, also on a ladder.</summary>
    public void StandAt(Vector2 place)
    {
        // A hop still running would go on writing Position over the new place. Stopping it also
        // means that it never reports its end, so the ladder is let go by hand below.
        motor.StopAllRoutines();
        LadderExitComplete();
        Position = place;
    }

    private void Init(PlayerId id, InitObject init)
    {
        (this.id, SceneObject.Name, Position) = (id, id.ToString(), init.position);
        input.Init(id);
        animationController.Init(init.pose);
        state = init.pose == MapPlayerPose.Default ? State.Walking : State.Stationary;
        if (init.pose == MapPlayerPose.Joined)
            StartRoutine(joined_cr());
    }

    /// <summary>Unless a talk began meanwhile: its end lets go.</summary>
    private void GoOn(State next)
    {
        if (state != State.Stationary)
            state = next;
    }

    private IEnumerator<Wait> step_out_cr(float x)
    {
        // Going from 1 to 0.4 gives way -1, and (0.4 - 1) * -1 = 0.6 is what is left; past the
        // goal the product turns negative and the loop ends. If already there, way is 0 and the
        // walker is held at once.
        var way = Math.Sign(x - Position.X);
        Led = new(way, 0);
        for (var time = 0f; Led is not null && time < LongestStep && (x - Position.X) * way > 0; time += Clock.Delta)
            yield return Wait.Frame;
        // Led is null if Enable or Disable was called meanwhile, and then their state stands.
        if (Led is not null)
            Disable();
    }

    private IEnumerator<Wait> joined_cr()
    {
        yield return Wait.Frame;
        // Set before the jump is completed, because the landing reads it.
        joinedMidGame = true;
        animationController.CompleteJump();
    }

    public readonly record struct InitObject(Vector2 position, MapPlayerPose pose);
}

/// <summary>What a walker is made of.</summary>
public abstract class AbstractMapPlayerComponent : AbstractPausableComponent
{
    protected MapPlayerController player { get; private set; } = null!;

    protected PlayerInput input => player.input;

    /// <summary>-1, 0 or 1 each way.</summary>
    protected Vector2 Direction => player.Led ?? new(input.GetAxisInt(PlayerInput.Axis.X), input.GetAxisInt(PlayerInput.Axis.Y));

    protected override void WhenCreated()
    {
        base.WhenCreated();
        player = Get<MapPlayerController>()!;
    }
}
