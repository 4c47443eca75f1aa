namespace Game;

/// <summary>A player's hands, as the figure on stage feels them.</summary>
public sealed class PlayerInput : AbstractSceneComponent
{
    private const float DEAD_ZONE = 0.375f;

    // Each of the eight directions gets an equal share of the stick's circle; a cramped diagonal gets less, and a duck is meant.
    private const float EVEN_DIAGONAL = 0.38268f;
    private const float CRAMPED_DIAGONAL = 0.5f;
    private const float DUCK = 0.705f;

    public enum Axis
    {
        X,
        Y,
    }

    private AbstractPlayerController? player;

    public PlayerId playerId { get; set; }

    public InputPlayer actions { get; set; } = Input.Players[0];

    public bool IsDead => player is { IsDead: true };

    public void Init(PlayerId playerId)
    {
        this.playerId = playerId;
        actions = PlayerManager.GetPlayerInput(playerId);
    }

    public float GetAxis(Axis axis) =>
        actions.GetAxis(axis == Axis.X ? nameof(BrimbleButton.MoveHorizontal) : nameof(BrimbleButton.MoveVertical));

    /// <summary>The stick as a direction: -1, 0 or 1.</summary>
    public int GetAxisInt(Axis axis, bool crampedDiagonal = false, bool duckMod = false)
    {
        var stick = new Vector2(GetAxis(Axis.X), GetAxis(Axis.Y));
        if (stick.Length() < DEAD_ZONE)
            return 0;
        var share = (axis == Axis.X ? stick.X : stick.Y) / stick.Length();
        var needed = crampedDiagonal ? CRAMPED_DIAGONAL : EVEN_DIAGONAL;
        if (share > needed)
            return 1;
        return share < -(duckMod ? DUCK : needed) ? -1 : 0;
    }

    /// <summary>The hands stay on the controls whatever else the figure stops.</summary>
    public override void StopAllRoutines() { }

    protected override void WhenCreated() => player = Get<AbstractPlayerController>();
}
