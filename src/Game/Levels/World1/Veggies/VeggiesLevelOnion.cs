/*
 * Runs the onion's fight together with her clips, which call most of the public methods here.
 * LevelInitWithGroup must supply the tuning before WhenStarted, which otherwise destroys her. A
 * timer or the first hit turns her sad; then each bout calls ShedVeil, StartCrying, CryLoop and
 * StopCrying in that order. The bouts end in BashfulAnimComplete, which sends the radish, or in
 * Die, whose clip ends in OnDeathAnimComplete. Both ways set state to Complete.
 */
namespace Game;

/// <summary>
/// The tragedienne. She weeps in bouts, and her tears rain on both sides of her. Every bout costs her a veil; if she outlasts the last, she
/// sinks into the ground for shame and leaves the matter to her admirer, the radish.
/// </summary>
public sealed class VeggiesLevelOnion : LevelProperties.Veggies.Entity
{
    private const int FirstCryLoops = 8;
    private const float ExplosionTime = 2;

    private static readonly MinMax TearDelay = new(0.3f, 0.7f);

    public Transform leftRoot = null!, rightRoot = null!;
    public Transform radishRootLeft = null!, radishRootRight = null!;
    public VeggiesLevelOnionTearsStream tearStreamTemplate = null!;
    public VeggiesLevelOnionTearProjectile projectileTemplate = null!, pinkProjectileTemplate = null!;
    public VeggiesLevelOnionHomingHeart homingHeartTemplate = null!;

    /// <summary>From the inside out.</summary>
    public Renderer[] veils = [];

    public Effect veilEffect = null!;

    private LevelProperties.Veggies.Onion? tuning;
    private VeggiesLevelOnionTearsStream[] streams = [];
    private Routine[] tears = [];
    private int currentCryLoop, targetCryLoops = FirstCryLoops;

    public enum State { Idle, Crying, Complete }

    public enum Side { Left = -1, Right = 1 }

    public State state { get; private set; }

    public override void LevelInitWithGroup(AbstractLevelPropertyGroup propertyGroup)
    {
        tuning = (LevelProperties.Veggies.Onion)propertyGroup;
        Live(tuning.hp);
    }

    public void ShedVeil()
    {
        // The lowered count is also the index of the veil to hide. With 4 on, veils[3], the
        // outermost, goes first and veils[0] last, so the array and the animator's starting count
        // must agree.
        var left = animator!.GetInt("Veils") - 1;
        animator.SetInt("Veils", left);
        veils[left].Enabled = false;
        veilEffect.Create(leftRoot.Position, new(-1, 1, 1));
        veilEffect.Create(rightRoot.Position);
    }

    public void StartCrying()
    {
        PlayLoopHere("level_veggies_onion_crying");
        streams = [tearStreamTemplate.Create(rightRoot.Position2D, 1), tearStreamTemplate.Create(leftRoot.Position2D, -1)];
        // The pattern is drawn once, but each side gets its own cursor, so that a step taken on
        // one side does not advance the other.
        var pattern = tuning!.tearPatterns.GetRandom();
        tears = [StartRoutine(tears_cr(Side.Right, new(pattern))), StartRoutine(tears_cr(Side.Left, new(pattern)))];
    }

    public void CryLoop()
    {
        // Called once in each pass of the Cry clip, a third of a second long. The first bout's 8
        // passes last about 2.7 seconds; later ones use the number drawn in StopCrying.
        if (++currentCryLoop >= targetCryLoops)
            animator!.SetBool("ContinueCrying", false);
    }

    public void StopCrying()
    {
        // Die calls this too, perhaps when she is not crying. The arrays are then empty and there
        // is nothing to end. ContinueCrying goes back to true here, or the next Cry would break
        // off at once.
        StopLoop("level_veggies_onion_crying");
        (currentCryLoop, targetCryLoops) = (0, tuning!.cryLoops.RandomInt());
        animator!.SetBool("ContinueCrying", true);
        Array.ForEach(streams, static stream => stream.End());
        Array.ForEach(tears, static side => side.StopNested());
        (streams, tears) = ([], []);
    }

    public void BashfulAnimComplete()
    {
        // A player exactly level with her middle counts as on the left.
        var isOnLeft = PlayerTarget.NextCenter().X <= transform.Position.X;
        var root = isOnLeft ? radishRootLeft : radishRootRight;
        homingHeartTemplate.CreateRadish(root.Position2D, tuning!.heartMaxSpeed, tuning.heartAcceleration, tuning.heartHP, isOnLeft);
        (state, IsThere) = (State.Complete, false);
    }

    public void OnDeathAnimComplete()
    {
        state = State.Complete;
        SceneObject.Destroy();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (tuning is null)
            SceneObject.Destroy();
        else
            DoAfter(tuning.happyTime, TurnSad);
    }

    /// <summary>The first hit hurts only her feelings.</summary>
    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (state == State.Idle)
            TurnSad();
        else
            base.OnDamageTaken(info);
    }

    protected override void Die()
    {
        // The streams are objects of their own, which StopAllRoutines on her would not end, so
        // StopCrying is needed first.
        StopCrying();
        StopAllRoutines();
        IsSolid = false;
        animator!.Play("Sad_Die");
        Get<LevelBossDeathExploder>()!.ExplodeFor(ExplosionTime);
    }

    private void TurnSad()
    {
        state = State.Crying;
        animator!.SetTrigger("SadStart");
    }

    /// <summary>Both sides follow one pattern, but drift apart by their own delays.</summary>
    private IEnumerator<Wait> tears_cr(Side side, PatternCursor pattern)
    {
        yield return WaitFor(tuning!.tearAnticipate);
        var untilPink = tuning.pinkTearRange.RandomInt();
        while (true)
        {
            var step = pattern.Next();
            if (step.IsWait)
                yield return WaitFor(step.Number);
            // A step with the letter D drops nothing and goes on to the closing delay.
            foreach (var place in step.Letter == 'D' ? [] : step.Group)
            {
                if (!place.HasNumber)
                {
                    Log.Warning($"Onion Projectile string is wrongly formatted: {step}");
                    continue;
                }
                // With a tearCommaDelay of 0.2, a step of one tear takes 0.5 to 0.9 seconds.
                yield return WaitFor(TearDelay);
                // A draw of 4 gives three plain tears and then a pink one. Each side keeps its own
                // count.
                var isPink = --untilPink <= 0;
                if (isPink)
                    untilPink = tuning.pinkTearRange.RandomInt();
                (isPink ? pinkProjectileTemplate : projectileTemplate).Create(tuning.tearTime, (int)side * place.Number);
            }
            yield return WaitFor(tuning.tearCommaDelay);
        }
    }
}
