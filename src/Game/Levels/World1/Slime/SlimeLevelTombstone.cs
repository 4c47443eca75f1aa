/*
 * Lets the tombstone fall on the dead slime and then attack until it is beaten itself. The slime
 * calls StartIntro, intro_cr crushes it, and then three coroutines form a ring: move_cr slides
 * from edge to edge, approach_cr stops near a player, and smash_cr strikes and starts move_cr
 * again. They share way, the direction of the slide, and offsets, the place reached in the list of
 * aims. The ring has no exit of its own; only OnBossDeath ends it.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The slime's own tombstone: it drops on it, slides from edge to edge, and smashes down where a player is about to be.</summary>
public sealed class SlimeLevelTombstone : LevelProperties.Slime.Entity
{
    private const float startY = 550, onGroundY = -80;
    private const float fallTime = 0.2f;

    /// <summary>Below this the slime is under it.</summary>
    private const float crushSlimeY = 70;

    private const float maxX = 500;
    private const float CrushShake = 20, SmashShake = 30, ShakeTime = 0.7f;

    public SlimeLevelSlime bigSlime = null!;

    /// <summary>What its slide throws up.</summary>
    public SceneObject dirt = null!, dust = null!, dust2 = null!;

    public Effect dustTemplate = null!;
    public Effect smashDustFrontTemplate = null!, smashDustBackTemplate = null!;

    /// <summary>
    /// StartIntro picks a random place in the list once; each smash then takes the next entry, so
    /// the list's order holds from smash to smash.
    /// </summary>
    private PatternCursor offsets = new();
    private int way;

    public enum State { Init, Intro, Move, Smash }

    public State state { get; private set; }

    private LevelProperties.Slime.Tombstone tuning => properties.CurrentState.tombstone;

    public void StartIntro(float x)
    {
        (state, IsThere) = (State.Intro, true);
        transform.SetPosition(x: x);
        offsets = PatternCursor.AtRandom(tuning.attackOffsetString);
        StartRoutine(intro_cr());
    }

    public void DustDirection()
    {
        dirt.Transform.SetScale(x: way);
        dust.Transform.SetScale(x: -way);
        dust2.Transform.SetScale(x: way);
    }

    public void OnSmash()
    {
        ShakeCamera(SmashShake, ShakeTime);
        smashDustFrontTemplate.Create(transform.Position);
        smashDustBackTemplate.Create(transform.Position);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsThere = HurtsOnTouch = false;
    }

    /// <summary>Beaten while it falls, it lands first.</summary>
    protected override void OnBossDeath()
    {
        // intro_cr calls this again on landing if the fight is already won. It sets state to Move
        // first, for with Intro still set the call would end here.
        if (state is State.Init or State.Intro)
            return;
        HurtsOnTouch = false;
        Succumb("Death");
        AudioManager.Play("slime_tombstone_death");
    }

    private IEnumerator<Wait> intro_cr()
    {
        PlayHere("slime_tombstone_drop_onto_slime");
        // The fall is started but not yet waited for, so that the slime can be crushed on the way:
        // 480 of the 630 units down to height 70 take about 0.15 of the 0.2 seconds. The rest of
        // the fall is waited for below.
        var fall = TweenPositionY(startY, onGroundY, fallTime, EaseType.linear);
        yield return WaitUntil(() => transform.Position.Y <= crushSlimeY);
        bigSlime.Explode();
        ShakeCamera(CrushShake, ShakeTime);
        yield return fall;
        animator!.SetTrigger("Continue");
        dustTemplate.Create(transform.Position);
        state = State.Move;
        if (properties.IsDead)
            OnBossDeath();
        else
            StartRoutine(move_cr());
    }

    private IEnumerator<Wait> move_cr()
    {
        state = State.Move;
        var patience = WaitFor(tuning.attackDelay);
        way = Rand.PosOrNeg();
        for (var isFirst = true; ; isFirst = false)
        {
            // The delay is only looked at between slides, so a slide under way goes on to its
            // edge. From edge to edge at speed 950 that is 1000 / 950, about 1.05 seconds, by
            // which an attack may come late.
            var isLast = patience.HasEnded;
            animator!.SetTrigger(way > 0 ? "MoveRight" : "MoveLeft");
            yield return WaitForState(way > 0 ? "Move_Right" : "Move_Left");
            animator.Play(isFirst && !isLast ? "Dust_Start" : "Dust_Start_End");
            PlayHere("slime_tombstone_slide");
            if (isLast)
                break;
            animator.Play("Dirt");
            var x = transform.Position.X;
            yield return TweenPositionX(x, way * maxX, MathF.Abs(x - way * maxX) / tuning.moveSpeed, EaseType.easeInOutSine);
            way = -way;
        }
        yield return StartRoutine(approach_cr(offsets.Next().Number));
        animator.Play("Dust_End");
        animator.Play("Dirt_Off");
        StartRoutine(smash_cr());
    }

    /// <summary>Slides on until it is over the player, or beside by as much as the offset wants.</summary>
    private IEnumerator<Wait> approach_cr(float offset)
    {
        var target = new PlayerTarget();
        var (start, end) = (transform.Position.X, way * maxX);
        var time = MathF.Abs(start - end) / tuning.moveSpeed;
        var goal = end;
        // The goal starts as the far edge, so the loop is entered, and then follows the player at
        // each step until the stone reaches or passes it. The easing still spans the whole way to
        // the edge, which keeps the speed like that of any other slide.
        for (var t = 0f; t < time && way * (goal - transform.Position.X) >= 0;)
        {
            yield return Wait.Step;
            t += BrimbleTime.FixedDelta * hitPauseCoefficient;
            transform.SetPosition(x: Ease(EaseType.easeInOutSine, start, end, t / time));
            goal = target.Center.X + offset;
        }
        transform.SetPosition(x: Math.Clamp(goal, -maxX, maxX));
    }

    private IEnumerator<Wait> smash_cr()
    {
        state = State.Smash;
        animator!.SetTrigger("StartSmash");
        yield return WaitForState("Smash_Pre_Hold");
        PlayHere("slime_tombstone_splat");
        PlayHere("slime_tombstone_splat_start");
        AudioManager.Stop("slime_tombstone_slide");
        yield return WaitFor(tuning.anticipationHold);
        animator.SetTrigger("Continue");
        // Not held back until the smash is over: move_cr waits for its own animation before it
        // slides, but its attack delay counts from here.
        StartRoutine(move_cr());
    }
}
