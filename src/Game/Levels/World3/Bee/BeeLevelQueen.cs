/*
 * Runs the queen's attacks, each a routine that places her, leads her animation by triggers and
 * sets state back to Idle, which the level waits for before the next. The three spells share
 * spell_cr and differ in their numbers and in what they cast. The chain has its own routine, with
 * the head animated on a second layer. The morph is her exit: she climbs, dives out of the
 * picture, starts the airplane and is destroyed.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The milliner herself. Between two attacks she is folded flat, and neither seen nor hit.</summary>
public sealed class BeeLevelQueen : LevelProperties.Bee.Entity
{
    /// <summary>
    /// Has to be passed whenever a state of the head is played or awaited, since the body runs its
    /// own states at the same time.
    /// </summary>
    internal const int HEAD_LAYER = 1;

    private const float SPELL_X = 290;
    /// <summary>
    /// She comes down whole from AboveTheStage to Hanging; then head and chain alone go on to
    /// HeadDown, and the way back is the reverse.
    /// </summary>
    private const float AboveTheStage = 550, Hanging = 300, HeadDown = -100, ChainTime = 0.6f;
    private const string ShakeLoop = "bee_queen_spell_shake_loop";

    public BeeLevelAirplane airplane = null!;
    public Transform bottomHoney = null!;
    public Effect puff = null!, dustEffect = null!, sparkEffect = null!;
    public Transform[] puffRoots = [];

    /// <summary>Shown only while she hangs from the ceiling.</summary>
    public SceneObject head = null!, body = null!, chain = null!;

    public BeeLevelQueenSpitProjectile spitTemplate = null!;
    public BeeLevelQueenBlackHole blackHoleTemplate = null!;
    public BeeLevelQueenTriangle triangleTemplate = null!, triangleInvincibleTemplate = null!;
    public BeeLevelQueenFollower followerTemplate = null!;
    public Transform spitRoot = null!, followerRoot = null!;
    public Transform[] blackHoleRoots = [];
    public float followerRadius = 200;

    /// <summary>
    /// Held for the whole attack, so that delay, count and spit keep to the same numbers even if
    /// the fight changes state meanwhile.
    /// </summary>
    private LevelProperties.Bee.Chain currentChain = null!;

    public enum State { Intro, Idle, BlackHole, Triangle, Follower, Chain, Death }

    public enum AttackAnimations { BlackHole, Triangle, Follower }

    public State state { get; private set; }

    private float Facing => transform.LocalScale.X;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        ShowChain(false);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        PlayHere("bee_queen_intro_vocal");
    }

    protected override void OnLevelIntro()
    {
        animator!.SetTrigger("Continue");
        state = State.Idle;
    }

    protected override void OnBossDeath()
    {
        state = State.Death;
        Get<LevelBossDeathExploder>()!.offset = head.Transform.LocalPosition.AsVector2();
        // The head is active only while the chain act is on, so it tells which death fits; state
        // can't, as it has just been overwritten.
        animator!.Play(head.Active ? "Head_Beaten" : "Death");
        Succumb();
    }

    // Spells

    public void StartBlackHole()
    {
        var spell = tuning.blackHole;
        // There are as many casts as places in the pattern, and each cast takes the next one. The
        // clamp lets numbers up to 2 through, so blackHoleRoots needs three entries.
        var places = PatternCursor.AtFirst(spell.patterns);
        state = State.BlackHole;
        StartRoutine(spell_cr(AttackAnimations.BlackHole, places.Count, spell.chargeTime, spell.attackTime, spell.hesitate, () =>
            blackHoleTemplate.CopyAt(blackHoleRoots[Math.Clamp(places.Next().Int, 0, 2)].Position2D).Init(spell)));
    }

    public void StartTriangle()
    {
        var spell = tuning.triangle;
        state = State.Triangle;
        StartRoutine(spell_cr(AttackAnimations.Triangle, spell.count, spell.chargeTime, spell.attackTime, spell.hesitate, () =>
        {
            // Taken at the moment of each cast, so every triangle opens where its target is then,
            // not where it was when the spell began.
            var target = new PlayerTarget();
            (spell.damageable ? triangleTemplate : triangleInvincibleTemplate).CopyAt(target.Center).Init(target, spell);
        }));
    }

    public void StartFollower()
    {
        var spell = tuning.follower;
        state = State.Follower;
        StartRoutine(spell_cr(AttackAnimations.Follower, spell.count, spell.chargeTime, spell.attackTime, spell.hesitate, () =>
        {
            var aside = new Vector2(Chance.Int(-1, 1), Chance.Int(-1, 1)).Normalized() * followerRadius * Chance.Value;
            followerTemplate.CopyAt(followerRoot.Position2D + aside).Init(PlayerTarget.Next(), spell);
        }));
    }

    public void MagicEffect()
    {
        foreach (var effect in (Effect[])[dustEffect, sparkEffect])
            effect.Create(transform.Position).transform.SetParent(transform);
    }

    /// <summary>
    /// Each cast uses two Continues, one after the charge to strike and one after the attack to
    /// move on. casts must be at least 1, for without a Continue nothing leads to Spell_End.
    /// </summary>
    private IEnumerator<Wait> spell_cr(AttackAnimations spell, int casts, float chargeTime, float attackTime, float hesitate, Action cast)
    {
        var side = MathUtils.PlusOrMinus();
        // One sign sets both place and facing: 1 puts her at 290 unmirrored, -1 at -290 mirrored.
        Place(side * SPELL_X, 0, side);
        yield return PlayThrough("Warning");

        // A Continue left over from before would let the first strike go ahead of its charge time.
        animator!.ResetTrigger("Continue");
        // The animator gets the enum's number, 0 for BlackHole, 1 for Triangle and 2 for Follower,
        // so the order of AttackAnimations must not change.
        animator.SetInt("Attack", (int)spell);
        yield return WaitForEndOf("Spell_Start");
        if (spell != AttackAnimations.Follower)
            PlayLoopHere(ShakeLoop);
        for (var i = 1; i <= casts; i++)
        {
            yield return WaitFor(chargeTime);
            animator.SetTrigger("Continue");
            yield return WaitForEndOf("Spell_Attack_Start");
            cast();
            yield return WaitFor(attackTime);
            // Set before Continue, so that the choice between another round and the end is made
            // when the trigger arrives. Three casts give true, true, false.
            animator.SetBool("Repeat", i < casts);
            animator.SetTrigger("Continue");
        }
        yield return WaitForEndOf("Spell_End");
        StopLoop(ShakeLoop);
        transform.SetPosition(x: 0);
        yield return WaitFor(hesitate);
        state = State.Idle;
    }

    private void Place(float x, float y, float facing = 1)
    {
        transform.Position2D = new(x, y);
        transform.SetScale(facing, 1);
    }

    // The chain

    public void StartChain() => StartRoutine(chain_cr());

    /// <summary>
    /// Reads currentChain, so chain_cr must have begun; Facing sends the spit the way she is
    /// turned, which ChainFlip reverses.
    /// </summary>
    public void FireChainProjectile()
    {
        PlayHere("bee_queen_chain_head_spit_attack");
        spitTemplate.CopyAt(spitRoot.Position2D).Init(Facing, currentChain);
    }

    public void ChainFlip() => transform.SetScale(-Facing, 1);

    private IEnumerator<Wait> chain_cr()
    {
        (state, currentChain) = (State.Chain, tuning.chain);
        Place(0, AboveTheStage);
        ShowChain(true);
        animator!.SetBool("Repeat", true);
        animator.Play("Chain_Idle");
        animator.Play("Head_Closed_Idle", HEAD_LAYER);
        yield return TweenPositionY(AboveTheStage, Hanging, ChainTime, EaseType.easeOutQuart);

        PlayHere("bee_queen_chain_ascend_vocal");
        PlayHere("bee_queen_chain_head_ascend");
        yield return StartRoutine(haul_cr(HeadDown));
        animator.Play("Spit_Start", HEAD_LAYER);
        yield return WaitFor(1);

        // With chainForever the loop has no end: she never climbs back, and state stays Chain.
        var forever = tuning.chain.chainForever;
        for (var i = 1; forever || i <= currentChain.count; i++)
        {
            PlayHere("bee_chain_head_spit_delay");
            yield return WaitFor(currentChain.delay);
            // False on the last round only, which lets the head go on to Spit_Attack_End, awaited
            // below. A count of 2 gives true, then false.
            animator.SetBool("Repeat", forever || i < currentChain.count);
            animator.SetTrigger("Continue");
        }
        yield return WaitForEndOf("Spit_Attack_End", HEAD_LAYER);

        PlayHere("bee_queen_chain_head_decend");
        yield return StartRoutine(haul_cr(Hanging));
        yield return TweenPositionY(Hanging, AboveTheStage, ChainTime, EaseType.easeInQuart);
        ShowChain(false);
        yield return WaitFor(currentChain.hesitate);
        state = State.Idle;
    }

    /// <summary>
    /// Starts from wherever the head is, so the same routine serves the way down and the way up.
    /// Head and chain get the same position, to stay joined, and the wait lasts as long as the
    /// shaking.
    /// </summary>
    private IEnumerator<Wait> haul_cr(float height)
    {
        const float Jolt = 0.7f;
        yield return TweenValue(head.Transform.Position.Y, height, ChainTime, EaseType.easeInQuart, y =>
            head.Transform.Position2D = chain.Transform.Position2D = new(0, y));
        ShakeCamera(20, Jolt);
        yield return WaitFor(Jolt);
    }

    private void ShowChain(bool shown) => head.Active = body.Active = chain.Active = shown;

    // Into the aeroplane

    public void StartMorph() => StartRoutine(morph_cr());

    public void SnapPosition()
    {
        Get<Renderer>()!.PutOn(SpriteLayer.Player, 100);
        transform.Position2D = new(0, 960);
    }

    public void MoveHoney()
    {
        StartRoutine(move_honey_cr());
        // Runs beside the sinking honey rather than after it, and lifts her by about 150 in three
        // seconds.
        StartRoutine(rise_cr(50, 3));
    }

    private IEnumerator<Wait> morph_cr()
    {
        yield return PlayThrough("Warning_Trans");
        PlayLoopHere("bee_queen_spell_antic");
        yield return TweenPosition(transform.Position2D, new(0, 230), 2.5f, EaseType.linear);
        StopLoop("bee_queen_spell_antic");

        // Neither her unfolding nor her dive could be dodged.
        HurtsOnTouch = false;
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf("Morph_Morph");
        yield return WaitFor(0.54f);
        // A quick rise of about 240, then a slower one of about 138, before the dive.
        yield return StartRoutine(rise_cr(800, 0.3f));
        yield return StartRoutine(rise_cr(300, 0.46f));
        // Not waited for, so the puffs go off during the dive: at 0.134 apart, its 0.67 seconds
        // have room for five.
        StartRoutine(spawn_puffs_cr());
        yield return TweenPosition(transform.Position2D, new(0, -960), 0.67f, EaseType.linear);
        // The intro runs as a routine of the airplane, so it goes on after she is destroyed.
        airplane.StartIntro();
        SceneObject.Destroy();
    }

    /// <summary>
    /// Moves by frame time, so the height gained is about speed times seconds, and up to one
    /// frame's step more.
    /// </summary>
    private IEnumerator<Wait> rise_cr(float speed, float seconds)
    {
        for (var t = 0f; t < seconds; t += BrimbleTime.Delta)
        {
            transform.AddPosition(y: speed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> spawn_puffs_cr()
    {
        foreach (var root in puffRoots)
        {
            puff.Create(root.Position);
            yield return WaitFor(0.134f);
        }
    }

    private IEnumerator<Wait> move_honey_cr()
    {
        // The camera starts to zoom only when the honey has reached -560.
        yield return TweenValue(bottomHoney.Position.Y, -560, 2.5f, EaseType.linear, y => bottomHoney.SetPosition(y: y));
        StartRoutine(BrimbleLevelCamera.Current!.change_zoom_cr(0.97f, 2));
    }
}
