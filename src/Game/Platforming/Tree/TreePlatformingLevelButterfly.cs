/*
 * Moves the butterflies, which fly on a heading and sway across it, and supplies them from a
 * spawner. The spawner first lets out a swarm in waves and keeps its members in a list. A member
 * that gets too far from the view or is parried turns itself inactive, and that makes it free for
 * a crossing. Crossings take butterflies from the list and make no new ones, so their number stays
 * fixed after the swarm.
 */
namespace Game;

/// <summary>Two pencil shavings that have learnt to fly. It hurts nobody; a pink one is there to be parried.</summary>
public sealed class TreePlatformingLevelButterfly : AbstractPausableComponent
{
    private const float ROTATE_FRAME_TIME = 1f / 24;
    private const float OutOfSight = 2000;

    private static readonly string[] Flutters = ["P1", "P2", "P3", "P4"];

    /// <summary>Its colours; the last is pink.</summary>
    public SceneObject sprite1 = null!, sprite2 = null!, sprite3 = null!;

    /// <summary>How far it strays in a step.</summary>
    public MinMax sinMinMax = new(1, 15);

    private Vector2 direction, normalized;
    private float velocity, rotation, angle, sinTime, sineSize, frameTime, t;
    private int loopCounter, maxCounter;

    public bool isActive => SceneObject.Active;

    /// <summary>A calm crossing.</summary>
    public void Init(float velocity, float scale, int color)
    {
        transform.SetScale(x: scale);
        (this.velocity, rotation) = (velocity, 0);
        Setup(color);
    }

    /// <summary>Off with the swarm.</summary>
    public void Init(float rotation, float maxVelocity, int color, float flyTime)
    {
        this.rotation = rotation;
        Setup(color);
        StartRoutine(adjust_speed_cr(maxVelocity, flyTime));
    }

    public void Deactivate() => SceneObject.Active = false;

    /// <summary>After some beats of its wings it thinks of another way to beat them.</summary>
    public void Counter()
    {
        // With a maximum of 4, four calls return here and the fifth changes the flutter and draws
        // the next maximum. The new flutter may be the same as the old one.
        if (loopCounter++ < maxCounter)
            return;
        animator!.Play(Flutters.GetRandom());
        (loopCounter, maxCounter) = (0, Chance.Int(4, 6));
    }

    protected override void WhenStarted()
    {
        maxCounter = Chance.Int(4, 7);
        sprite3.Get<ParrySwitch>()?.OnActivate += Deactivate;
    }

    protected override void EachFrame()
    {
        // A crossing begins at most 1500 aside and 500 up or down, about 1581 from the middle.
        // This limit must stay above that, or butterflies would vanish as they set out.
        if (Vector2.Distance(Lookout.View.Center, transform.Position2D) > OutOfSight)
        {
            Deactivate();
            return;
        }

        // In jerks: the frames between two steps are lost.
        float seconds = BrimbleTime.Delta;
        // At 60 frames a second about two frames in five get past this line, and those move by
        // their own frame time alone. The real speed is then about two fifths of velocity.
        if (seconds == 0 || (frameTime += seconds) <= ROTATE_FRAME_TIME)
            return;
        frameTime -= ROTATE_FRAME_TIME;
        direction = MathUtils.AngleToDirection(rotation);
        // sinTime has two uses: it is the rate at which the sway's angle grows, and the time after
        // which the sway gets a new size.
        angle += sinTime * seconds;
        transform.Position2D += normalized * (MathF.Sin(angle) * sineSize) + direction * (velocity * seconds);
        if ((t += seconds) > sinTime)
            (sineSize, t) = (sinMinMax, 0);
    }

    private void Setup(int color)
    {
        (SceneObject.Active, sprite1.Active, sprite2.Active, sprite3.Active) = (true, color == 1, color == 2, color == 3);
        (sineSize, sinTime) = (sinMinMax, Chance.Float(1.5f, 2.8f));
        CalculateSin();
        animator!.Play(Flutters.GetRandom());
    }

    private void CalculateSin()
    {
        var line = direction - transform.Position2D;
        // A unit vector at right angles to line: (3, 4) gives (1, -0.75), which becomes (0.8,
        // -0.6). A level line has no such slope and would divide by zero, so it gets straight up.
        normalized = line.Y == 0 ? Vector2.UnitY : new Vector2(1, -line.X / line.Y).Normalized();
    }

    private IEnumerator<Wait> adjust_speed_cr(float most, float time)
    {
        for (; t < time; t += BrimbleTime.Delta)
        {
            // Speed grows in proportion to t: with most at 1500 and time at 0.6, it is 750 at t =
            // 0.3.
            velocity = most * t / time;
            yield return Wait.Frame;
        }
    }
}

/// <summary>Lets a swarm out at the start, and later sends its members across the view one by one.</summary>
public sealed class TreePlatformingLevelButterflySpawner : AbstractPausableComponent
{
    // The swarm
    private const int WAVE_MAX = 20, Waves = 3;
    private const float Heading = 55, Spread = 85, FlyTime = 0.6f;

    // Crossings begin so far from the middle of the view.
    private const float Aside = 1500, Band = 500;

    public TreePlatformingLevelButterfly butterflySmall = null!;
    public MinMax delay = new(1.5f, 3), velocity = new(100, 200);
    public float initalDelay = 6;

    private readonly List<TreePlatformingLevelButterfly> butterflies = [];

    protected override void WhenStarted()
    {
        StartRoutine(spawn_hoard_cr());
        StartRoutine(spawner_cr());
    }

    private TreePlatformingLevelButterfly LetOut(float rotation, MinMax speed)
    {
        var butterfly = butterflySmall.CopyAt(transform.Position2D);
        // The upper bound of Chance.Int is left out, so the swarm gets colour 1 or 2. Pink, which
        // is 3, can come up in the crossings, where the bound is 4.
        butterfly.Init(rotation, speed, Chance.Int(1, 3), FlyTime);
        return butterfly;
    }

    private IEnumerator<Wait> spawn_hoard_cr()
    {
        yield return WaitFor(0.1f);
        for (var wave = 0; wave < Waves; wave++)
        {
            // Fans a wave out evenly around the heading: the first flies at 55 - 42.5 = 12.5 and
            // the last at 97.5. The 1f keeps the division from being done in whole numbers.
            for (var i = 0; i < WAVE_MAX; i++)
                butterflies.Add(LetOut(Heading + Spread * (i / (WAVE_MAX - 1f) - 0.5f), new(1200, 1850)));
            yield return WaitFor(0.3f);
        }

        // One has overslept.
        yield return WaitFor(0.8f);
        // Not added to the list, so it is not used again for crossings.
        LetOut(Heading, new(800, 1000));
    }

    private IEnumerator<Wait> spawner_cr()
    {
        yield return WaitFor(initalDelay);
        while (true)
        {
            // Makes sure that First below finds something. While the list is empty this simply
            // goes on waiting.
            yield return WaitUntil(() => butterflies.Exists(static known => !known.isActive));
            var (butterfly, way) = (butterflies.First(static known => !known.isActive), Rand.PosOrNeg());
            // The place has to be set before Init, which works out the line of the sway from it.
            // With way at 1 it starts on the left and flies right; with -1 the side, speed and
            // scale are all turned round.
            butterfly.transform.Position2D = Lookout.View.Center + new Vector2(-way * Aside, Chance.Float(-Band, Band));
            butterfly.Init(way * (float)velocity, way, Chance.Int(1, 4));
            yield return WaitFor(delay);
        }
    }
}
