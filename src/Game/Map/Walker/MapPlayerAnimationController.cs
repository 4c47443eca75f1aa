/*
 * Shows a walker's motion through animator parameters, and at each footfall of the walk clips
 * plays a sound and leaves dust. Every frame it takes the direction from the player and writes X,
 * Y and Speed, from which the script in MapPlayerPuppet picks a state; that script in turn calls
 * WalkStepLeft and WalkStepRight. Trigger contacts keep the current ground zone, which the step
 * methods ask for the sound. Init needs the player's id to be set already, as the id decides which
 * puppet is seen.
 */
namespace Game;

/// <summary>Turns a walker the way it goes, and gives its steps their sound and their dust.</summary>
public sealed class MapPlayerAnimationController : AbstractMapPlayerComponent
{
    public Puppet Brimble = null!;
    public Puppet Tolvar = null!;
    public MapPlayerDust dustEffect = null!;

    private MapSpritePlaySound? current;
    /// <summary>
    /// The last direction that wasn't zero. It is kept while idle, so that the walker goes on
    /// facing that way.
    /// </summary>
    private Vector2 axis;

    /// <summary>The hero who is seen.</summary>
    public Puppet renderer => player.id == PlayerId.PlayerTwo ? Tolvar : Brimble;

    public bool IsJumping => animator!.IsIn("Jump");

    private bool IsP1 => renderer == Brimble;

    public void Init(MapPlayerPose pose)
    {
        (Brimble.Enabled, Tolvar.Enabled) = (IsP1, !IsP1);
        // Jump repeats until CompleteJump sets its trigger, so whoever joins or has won keeps
        // hopping till then.
        if (pose != MapPlayerPose.Default)
            animator!.Play("Jump");
    }

    public void CompleteJump() => animator!.SetTrigger("OnJumpComplete");

    public void SetStationary()
    {
        // Zero X and Y match the Down facing, so a held walker turns to the front.
        axis = default;
        SetProperties(walks: false);
    }

    public void WalkStepLeft()
    {
        if (current is not null)
            current.PlaySoundLeft(IsP1);
        else
            AudioManager.Play(IsP1 ? "player_map_walk_one_p1" : "player_map_walk_one_p2");
        dustEffect.Create(player.Position, isLeft: true, renderer.Order);
    }

    public void WalkStepRight()
    {
        if (current is not null)
            current.PlaySoundRight(IsP1);
        else
            AudioManager.Play(IsP1 ? "player_map_walk_one_p1" : "player_map_walk_two_p2");
        dustEffect.Create(player.Position, isLeft: false, renderer.Order);
    }

    protected override void EachFrame()
    {
        if (player.StandsStill)
        {
            SetStationary();
            return;
        }

        // Back to the audience
        var direction = player.state == MapPlayerController.State.Walking ? Direction : new(0, MathF.Abs(Direction.Y));
        // On a ladder X was dropped and Y made positive, so (1, -1) became (0, 1) and climbing
        // down shows the back too. A zero direction leaves axis and mirroring alone.
        if (direction != default)
        {
            axis = direction;
            renderer.Transform.SetScale(x: axis.X < 0 ? -1 : 1);
        }

        SetProperties(walks: direction != default);
    }

    /// <summary>
    /// Where zones overlap the latest one entered counts, and a collider without a zone changes
    /// nothing.
    /// </summary>
    protected override void WhenTriggerBegins(Collider other) => current = other.Get<MapSpritePlaySound>() ?? current;

    protected override void WhenTriggerEnds(Collider other)
    {
        // Leaving an older zone after entering a newer one must not silence the newer.
        if (other.Get<MapSpritePlaySound>() == current)
            current = null;
    }

    private void SetProperties(bool walks)
    {
        animator!.SetInt("X", (int)axis.X);
        animator.SetInt("Y", (int)axis.Y);
        animator.SetInt("Speed", walks ? 1 : 0);
    }
}

/// <summary>A puff for every step.</summary>
public sealed class MapPlayerDust : Effect
{
    public MinMax scaleRange = new(0.7f, 1.1f);
    public MinMax opacityRange = new(0.6f, 0.9f);
    public Vector2 offset = new(0.06f, 0);

    public void Create(Vector2 position, bool isLeft, int sortingOrder)
    {
        // A left step at (2, 1) puts its dust at (1.94, 1), with a depth of 0.99 taken from Y.
        var place = new Vector3(position.X + (isLeft ? -offset.X : offset.X), position.Y + offset.Y, position.Y - 0.01f);
        var look = Create(place, new Vector3(new Vector2(Map.Unit * scaleRange.RandomFloat()), 1)).GetInChildren<Puppet>()!;
        (look.SortingLayer, look.Order) = (nameof(SpriteLayer.Map), sortingOrder);
        look.Color = look.Color with { A = look.Color.A * opacityRange.RandomFloat() };
    }
}
