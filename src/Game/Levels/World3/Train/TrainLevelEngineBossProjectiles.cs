/*
 * Moves two shots of the engine fight, each by a routine of its own on a copy of a template. The
 * dropper goes up and down under gravity until it is level with a player, then slides sideways
 * without end. The coal follows the Arc handed to Create, leaving trail effects, and dies below a
 * fixed height. Both get their flight values in Create, before the motion begins.
 */
namespace Game;

/// <summary>A red-hot carrot from the chimney. It falls to a player's height and goes for that player from there.</summary>
public sealed class TrainLevelEngineBossDropperProjectile : AbstractProjectile
{
    private const float ScaleTime = 0.4f, StartScale = 0.5f;

    public Effect dustFX = null!;
    public Collider verticalCollider = null!, horizontalCollider = null!;

    /// <summary>
    /// xSpeed is a magnitude: the side is chosen after the fall, so a negative one would slide away
    /// from the player.
    /// </summary>
    public TrainLevelEngineBossDropperProjectile Create(Vector2 position, float upSpeed, float xSpeed, float gravity)
    {
        var dropper = this.CopyAt(position);
        dropper.StartRoutine(dropper.go_cr(new(xSpeed, upSpeed), gravity));
        return dropper;
    }

    private IEnumerator<Wait> go_cr(Vector2 velocity, float gravity)
    {
        var target = new PlayerTarget();
        // Ends at once if the start is not above the player. The size grows from 0.5 to 1 in 0.4
        // seconds: at 0.2 seconds it is 0.75.
        for (var t = 0f; transform.Position.Y > target.Center.Y; t += BrimbleTime.Delta)
        {
            var size = float.Lerp(StartScale, 1, MathF.Min(1, t / ScaleTime));
            transform.SetScale(size, size);
            transform.AddPosition(y: velocity.Y * BrimbleTime.Delta);
            velocity.Y -= gravity * BrimbleTime.Delta;
            yield return Wait.Frame;
        }

        // Chosen once, so the carrot does not turn round after a player who gets past it. Equal X
        // counts as left.
        var direction = target.Center.X > transform.Position.X ? 1 : -1;
        transform.SetScale(-direction, 1);
        animator!.SetTrigger("Horizontal");
        PlayHere("train_engine_boss_dropper_slide");
        dustFX.Create(transform.Position, new(direction, 1, 1));
        (verticalCollider.Enabled, horizontalCollider.Enabled) = (false, true);
        while (true)
        {
            transform.AddPosition(x: velocity.X * direction * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
    }
}

/// <summary>A live coal out of the open door.</summary>
public sealed class TrainLevelEngineBossFireProjectile : AbstractProjectile
{
    private const float GROUND_Y = -300, TrailDelay = 0.1f;

    private static readonly Vector2 TrailOffset = new(0, 10);

    public Effect trailTemplate = null!;

    private Arc arc = null!;

    /// <summary>
    /// WhenStarted already reads arc, so it must be set before that runs. The coal keeps the
    /// caller's Arc itself: two coals given the same one would both step it.
    /// </summary>
    public void Create(Vector2 position, Arc arc) => this.CopyAt(position).arc = arc;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        animator!.SetFloat("Direction", arc.velocity.X > 0 ? -1 : 1);
        animator.Play("Idle", 0, Chance.Value);
        transform.Angle = Chance.Int(0, 360);
        EveryTick(1 / TrailDelay, _ => trailTemplate.Create(transform.Position2D + TrailOffset));
        StartRoutine(fly_cr());
    }

    private IEnumerator<Wait> fly_cr()
    {
        while (transform.Position.Y >= GROUND_Y)
        {
            transform.Position2D += arc.Step(BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        Die();
    }
}
