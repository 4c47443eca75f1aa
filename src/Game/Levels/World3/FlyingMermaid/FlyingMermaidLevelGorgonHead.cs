/*
 * Runs the gorgon's head in the coral passage, and the skull bubbles that it blows. StartIntro
 * waits until the body's pieces sink, then sets the passage moving and starts two endless
 * routines, one for the head's height and one for the columns of dots. The attacks run beside
 * these: attack_cr plays the clip and keeps the state, while the shots are made by SpawnBubble and
 * SpawnHeadBlast. The attack methods don't check the state, so the caller has to wait for Idle.
 */
using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>The head goes on without the rest, up and down through the coral. Its snakes blow bubbles and its eyes send waves.</summary>
public sealed class FlyingMermaidLevelGorgonHead : LevelProperties.FlyingMermaid.Entity
{
    private const float xPosition = 470, headBackMoveTime = 1.5f;
    private const int Floor = 300;

    // Columns of urchins
    private const float ColumnX = 690, ColumnDrop = 20;
    /// <summary>
    /// Values for the animator's PillarType, by a dot's place in its column. The top one has two
    /// looks.
    /// </summary>
    private const float PillarTopA = 0, PillarTopB = 0.25f, PillarBottom = 0.5f, PillarPlain = 0.75f, PillarSingle = 1;

    public BasicProjectile yellowDot = null!, heatBlastTemplate = null!;
    public FlyingMermaidLevelSkullBubble bubbleTemplate = null!;
    public Transform snakeRoot = null!, eyebeamRoot = null!;
    public FlyingMermaidLevelBackgroundChange coral = null!;

    public enum State { Intro, Idle, HeadBlast, Bubble, Both, Dead }

    public State state { get; private set; }

    private LevelProperties.FlyingMermaid.State Tuning => properties.CurrentState;

    protected override bool ComesLater => true;

    /// <param name="parts">It waits to see them go down.</param>
    public void StartIntro(Vector2 position, FlyingMermaidLevelGorgonBodyPart[] parts)
    {
        (transform.Position2D, IsThere) = (position, true);
        Level.Current!.SetBounds(bottom: Floor);
        // The boss may have died as the body fell apart. IsThere is already set above, without
        // which OnBossDeath would return at once.
        if (properties.IsDead)
            OnBossDeath();
        else
            StartRoutine(check_parts_cr(parts));
    }

    public void StartBubble() => StartRoutine(attack_cr(State.Bubble, "OnSnakeATK", "Snake_Attack", Tuning.bubbles.attackDelayRange));

    public void StartHeadBlast() =>
        StartRoutine(attack_cr(State.HeadBlast, "OnEyewave", "Eyewave_Attack", Tuning.headBlast.attackDelayRange));

    public void StartHeadBubble() =>
        StartRoutine(attack_cr(State.Both, "OnBoth", "Snake_Eyewave", Tuning.coral.bubbleEyewaveSpawnDelayRange));

    public void SpawnBubble() =>
        bubbleTemplate.Create(snakeRoot.Position2D, transform.Position2D.AngleTo(new PlayerTarget().Position), Tuning.bubbles);

    /// <summary>
    /// Angle 0 with a negative speed sends the wave to the left without turning its picture.
    /// </summary>
    public void SpawnHeadBlast() => heatBlastTemplate.Create(eyebeamRoot.Position2D, 0, -Tuning.headBlast.movementSpeed);

    protected override void OnBossDeath()
    {
        // The check for Dead keeps a second call from playing the death again.
        if (!IsThere || state == State.Dead)
            return;
        state = State.Dead;
        animator!.Play("Death");
        Succumb();
    }

    private IEnumerator<Wait> check_parts_cr(FlyingMermaidLevelGorgonBodyPart[] parts)
    {
        yield return WaitUntil(() => Array.TrueForAll(parts, static part => part.IsSinking));
        // Has to come before move_head_cr, which divides by the passage's speed, and that is 0
        // until Begin sets it.
        coral.Begin(Tuning.coral.coralMoveSpeed);
        animator!.SetTrigger("Continue");
        state = State.Idle;
        TweenPositionX(transform.Position.X, xPosition, headBackMoveTime, EaseType.linear);
        StartRoutine(move_head_cr());
        StartRoutine(spawn_yellow_dots_cr());
    }

    /// <summary>It is at the height of each mark of the passage just as that goes by.</summary>
    private IEnumerator<Wait> move_head_cr()
    {
        while (true)
        {
            var from = transform.Position2D;
            // The nearest mark still to the right, so that the one just reached isn't taken again.
            // There must be one, since MinBy throws if nothing is left.
            var mark = coral.points.Select(static point => point.Position2D)
                .Where(point => point.X > from.X).MinBy(static point => point.X);
            // The mark comes nearer at the passage's speed, so distance over speed is the time
            // until it arrives: 600 units at 300 take 2 s.
            yield return TweenPositionY(from.Y, mark.Y, (mark.X - from.X) / coral.speed, EaseType.easeInOutSine);
        }
    }

    private IEnumerator<Wait> spawn_yellow_dots_cr()
    {
        var p = Tuning.coral;
        // Starts at a random row, then takes them in order and wraps round.
        for (var row = Chance.Int(0, p.yellowDotPosString.Length); ; row = (row + 1) % p.yellowDotPosString.Length)
        {
            yield return WaitFor(p.yellowSpawnDelayRange);
            // Sorted from the bottom up, because the looks below go by index: a column of three
            // gets 0.5, 0.75 and then 0 or 0.25, a lone dot 1.
            float[] heights = [.. new PatternCursor(p.yellowDotPosString[row]).Steps.Select(static step => step.Number).Order()];
            foreach (var (i, height) in heights.Index())
            {
                // Heights are counted from 20 below where the head is now. The dots move at the
                // coral's speed, so they seem to belong to it.
                var dot = yellowDot.Create(new(ColumnX, transform.Position.Y - ColumnDrop + height), 0, -p.coralMoveSpeed);
                dot.animator!.SetFloat("PillarType",
                    heights.Length == 1 ? PillarSingle
                    : i == 0 ? PillarBottom
                    : i < heights.Length - 1 ? PillarPlain
                    : Rand.Bool() ? PillarTopA : PillarTopB);
                // Each dot starts at a random point of its clip, so that the column doesn't move
                // in unison.
                dot.animator.Play("Pillar", 0, Chance.Value);
                dot.Get<Renderer>()!.Order = i;
            }
        }
    }

    private IEnumerator<Wait> attack_cr(State attack, string trigger, string clip, MinMax rest)
    {
        state = attack;
        animator!.SetTrigger(trigger);
        yield return WaitForEndOf(clip);
        yield return WaitFor(rest);
        state = State.Idle;
    }
}

/// <summary>A chart's mark for a wreck, in a bubble. It weaves towards a player, and goes down once it has touched one.</summary>
public sealed class FlyingMermaidLevelSkullBubble : BasicSineProjectile
{
    private const float GRAVITY = 25 * BrimbleStatics.FPS, Bottom = -660;
    private const float bubblesOffset = 15, BubbleDelay = 0.2f;

    public Effect smallBubblesTemplate = null!;

    /// <summary>
    /// Kept from Create, as the speed at which the bubble starts to go down.
    /// </summary>
    private float swimSpeed;
    private bool isDead;

    public void Create(Vector2 position, float rotation, LevelProperties.FlyingMermaid.Bubbles p) =>
        ((FlyingMermaidLevelSkullBubble)Create(position, rotation, p.movementSpeed, p.waveSpeed, p.waveAmount)).swimSpeed = p.movementSpeed;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // 1 / 0.2 makes five small bubbles a second, each up to 15 off the middle both ways.
        EveryTick(1 / BubbleDelay, _ => smallBubblesTemplate.Create(transform.Position2D + new Vector2(Scatter(), Scatter())));

        static float Scatter() => Chance.Float(-bubblesOffset, bubblesOffset);
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionPlayer(hit, phase);
        // Further touches must not start the fall over again.
        if (isDead || dead)
            return;
        isDead = true;
        // Has to come before dying_cr is started, or it would stop that too.
        StopAllRoutines();
        StartRoutine(dying_cr());
    }

    private IEnumerator<Wait> dying_cr()
    {
        yield return FlyInArc(new(new(0, -swimSpeed), GRAVITY), Bottom);
        Die();
    }
}
