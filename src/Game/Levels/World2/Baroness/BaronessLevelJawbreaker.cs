/*
 * Steers a miniboss after a player and strings cadets out behind him. Roll moves and turns him on
 * every step, while minis_cr lets out the cadets one by one and gives each the one before it as
 * leader, so they form a chain and only the first follows him directly. When he dies he stops them
 * from the tail forwards, and after his own animation leaves a ghost that drifts off the top.
 */
namespace Game;

/// <summary>The captain of the guard. He rolls after a player in wide curves, with his cadets in file behind him.</summary>
public sealed class BaronessLevelJawbreaker : BaronessLevelMiniBossBase
{
    private const float CadetDeathDelay = 0.8f;

    /// <summary>He rolls at the middle of somebody who stands. At one who ducks he would end up circling out of reach.</summary>
    private static readonly Vector2 Middle = new(0, 57);

    public BaronessLevelJawbreakerMini miniBlueTemplate = null!, miniRedTemplate = null!;
    public BaronessLevelJawbreakerGhost ghostTemplate = null!;

    private readonly List<BaronessLevelJawbreakerMini> cadets = [];
    private readonly PlayerTarget player = new();
    private float heading = 180;

    private LevelProperties.Baroness.Jawbreaker properties => tuning.jawbreaker;

    private bool PlayerIsLeft => player.Center.X < transform.Position.X;

    public void Turn() => transform.Face(right: !PlayerIsLeft);

    protected override void Serve()
    {
        Travel(Roll);
        // The first argument is a rate per second, hence the inverse: a duration of 4 seconds
        // gives 0.25.
        EveryTick(1 / properties.jawbreakerHomeDuration, _ => player.PickNext());
        StartRoutine(minis_cr());
    }

    protected override IEnumerator<Wait> death_cr()
    {
        // All of them halt now, but the last falls first: of three, the tail waits 0, the middle
        // 0.8 and the foremost 1.6 seconds.
        for (var i = 0; i < cadets.Count; i++)
            cadets[^(i + 1)].Stop(i * CadetDeathDelay);
        yield return WaitForEndOf("Death");
        ghostTemplate.CopyAt(transform.Position2D);
    }

    private void Roll(float seconds)
    {
        transform.Position2D += MathUtils.AngleToDirection(heading) * properties.jawbreakerHomingSpeed * seconds;
        var aim = transform.Position2D.AngleTo(player.Position + Middle);
        // He moves along the old heading and then turns only part of the way to the player, which
        // is what makes the curves wide; more rotation makes them tighter.
        heading = MathUtils.LerpAngle(heading, aim, properties.jawbreakerHomingRotation * seconds);
        // A positive scale means he looks left, so this is set while he looks away from the player
        // and clears once Turn has flipped him.
        animator!.SetBool("Turn", PlayerIsLeft != transform.LocalScale.X > 0);
    }

    private IEnumerator<Wait> minis_cr()
    {
        var (spawnPos, leader) = (transform.Position2D, transform);
        for (var i = 0; i < properties.jawbreakerMinis; i++)
        {
            // The time he needs to roll one space: 100 at a speed of 200 is half a second. The
            // cadets start where he was served, so this sets the distances in the file.
            yield return WaitFor(properties.jawbreakerMiniSpace / properties.jawbreakerHomingSpeed);
            var cadet = (i % 2 == 0 ? miniBlueTemplate : miniRedTemplate).CopyAt(spawnPos);
            cadet.Init(properties, leader);
            cadets.Add(cadet);
            leader = cadet.transform;
        }
    }
}

/// <summary>A cadet. He treads in the steps of the one before him, the faster the further he is behind. Nothing hurts him.</summary>
public sealed class BaronessLevelJawbreakerMini : AbstractLevelEntity
{
    private const float FadeTime = 2, NearSeconds = 0.25f;

    /// <summary>
    /// Places where the leader has been, oldest first; the cadet heads for the first of them.
    /// </summary>
    private readonly List<Vector2> bigPath = [];
    private Routine? march;
    private int steps;

    public void Init(LevelProperties.Baroness.Jawbreaker properties, Transform leader)
    {
        StartRoutine(BaronessGate.step_out_cr(this, FadeTime));
        march = EveryStep(seconds => Follow(properties, leader.Position2D, seconds));
    }

    /// <summary>He halts at once, and falls when his turn has come.</summary>
    public void Stop(float delay)
    {
        march!.Stop();
        StartRoutine(dying_cr(delay));
    }

    private void Follow(LevelProperties.Baroness.Jawbreaker properties, Vector2 leader, float seconds)
    {
        // Every second step is enough for the path, but an empty one is filled at once, because
        // the first point is read below.
        if (steps++ % 2 == 0 || bigPath.Count == 0)
            bigPath.Add(leader);
        var pathLength = 0f;
        for (var i = 1; i < bigPath.Count; i++)
            pathLength += Vector2.Distance(bigPath[i - 1], bigPath[i]);
        // With one space of path before him he goes at the captain's speed, with two at double. A
        // single point has no length, so he stands still until there is a second.
        transform.MoveTowards(bigPath[0], pathLength / properties.jawbreakerMiniSpace * properties.jawbreakerHomingSpeed * seconds);
        transform.SetScale(x: leader.X < transform.Position.X ? 1 : -1);
        // A point counts as reached within a quarter second's travel, so he rounds the corners of
        // the path.
        if (Vector2.Distance(transform.Position2D, bigPath[0]) < properties.jawbreakerHomingSpeed * NearSeconds)
            bigPath.RemoveAt(0);
    }

    private IEnumerator<Wait> dying_cr(float delay)
    {
        animator!.Play("Halt");
        yield return WaitFor(delay);
        // He stays solid through his wait and stops being so only when his turn comes.
        IsSolid = false;
        yield return WaitFor(1);
        animator.Play("Death");
    }
}

/// <summary>His empty wrapper floats away.</summary>
public sealed class BaronessLevelJawbreakerGhost : AbstractPausableComponent
{
    private const float DeathSpeed = 2.3f * BrimbleStatics.FPS, SinWaveStrength = 0.4f * BrimbleStatics.FPS, Exit = 540;

    private float time;

    protected override void WhenStarted() => EveryStep(seconds =>
    {
        var way = new Vector2(MathF.Sin(time += seconds) * SinWaveStrength, DeathSpeed);
        transform.Position2D += way * seconds;
        // Straight up is 90 degrees, which must leave the wrapper unturned.
        transform.Angle = MathUtils.DirectionToAngle(way) - 90;
        if (transform.Position.Y > Exit)
            SceneObject.Destroy();
    });
}
