/*
 * Brings in the moon and runs her for the rest of the fight. StartIntro, called by the blimp lady,
 * shows her and starts intro_cr, which moves her into place, sets off the stars and then
 * alternates between resting and ufo_cr. nightfall_cr and the stars run beside that loop. state
 * also decides what hurts her: OnDamageTaken ignores blows during Morph and may refuse a last one.
 * Until StartIntro she is hidden, and a death is the blimp lady's to show.
 */
using System.Numerics;

namespace Game;

/// <summary>The aunt wound up into a moon. Stars fall from her without end, and lampshades fly out when she lifts her face off.</summary>
public sealed class FlyingBlimpLevelMoonLady : LevelProperties.FlyingBlimp.Entity
{
    private const string Pedal = "level_flying_blimp_moon_pedal", Gears = "level_flying_blimp_moon_gears";

    // She jerks to her place, a frame's way ten times a second.
    private const float HopsPerSecond = 10, Hop = 300f / BrimbleStatics.FPS;

    private const float DimTime = 15;
    private const int Width = 250;
    private const float StarsX = 640;

    public Vector2 transformSpawnPoint, transformMorphEndPoint;
    public Color dimColor;
    public FlyingBlimpLevelStars starTemplateA = null!, starTemplateB = null!, starTemplateC = null!, starTemplatePink = null!;
    public FlyingBlimpLevelUFO ufoTemplateA = null!, ufoTemplateB = null!;
    public Vector2 ufoStartPoint, ufoMidPoint, ufoStopPoint;
    public Effect smoke = null!;

    public enum State { Unspawned, Morph, Idle, Attack, Death }

    public State state { get; private set; }

    private LevelProperties.FlyingBlimp.State tuning => properties.CurrentState;

    public void StartIntro()
    {
        (state, IsThere) = (State.Morph, true);
        transform.Position2D = transformSpawnPoint;
        animator!.SetTrigger("To_A");
        StartRoutine(intro_cr());
    }

    public void SmokeEffect() => smoke.Create(transform.Position + new Vector3(0, 170 * Rand.PosOrNeg(), 0));

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsThere = HurtsOnTouch = false;
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // With invincibility on, the last blow counts only while she is Idle. At 10 health in an
        // attack, a blow of 10 is dropped whole, but one of 9 goes through.
        var refusesLastBlow = tuning.uFO.invincibility && state != State.Idle && info.damage >= properties.CurrentHealth;
        if (state != State.Morph && !refusesLastBlow)
            base.OnDamageTaken(info);
    }

    protected override void OnBossDeath()
    {
        // The blimp lady is still on stage and plays the death herself.
        if (state == State.Unspawned)
            return;
        state = State.Death;
        HurtsOnTouch = TakesHits = false;
        PlayHere("level_flying_blimp_death");
        Succumb("Death");
    }

    private IEnumerator<Wait> intro_cr()
    {
        var morph = tuning.morph;
        PlayHere("level_flying_blimp_transform_moon");
        PlayLoopHere(Pedal);
        StartRoutine(nightfall_cr());
        // MoveTowards does not overshoot, so the last hop lands exactly on the end point and the
        // comparison can end the loop.
        yield return EveryTick(
            HopsPerSecond,
            _ => transform.MoveTowards(transformMorphEndPoint, Hop),
            until: () => transform.Position2D == transformMorphEndPoint);
        yield return WaitFor(morph.crazyAHold);
        StopLoop(Pedal);
        animator!.SetTrigger("To_B");
        yield return WaitFor(morph.crazyBHold);
        animator.SetTrigger("End");
        RainStars(tuning.stars);
        yield return WaitForEndOf("Morph_End");

        // Her touch is harmless until the morph is done; the right bound then moves in by 250, to
        // keep the planes off her place.
        HurtsOnTouch = true;
        Level.Current!.SetBounds(right: Level.Current.Right - Width);
        while (true)
        {
            state = State.Idle;
            // Read afresh each round, so a new phase takes hold at the next rest or attack.
            yield return WaitFor(tuning.uFO.moonWaitForNextATK);
            yield return StartRoutine(ufo_cr(tuning.uFO));
        }
    }

    /// <summary>On whoever joins or comes back to life, too.</summary>
    private IEnumerator<Wait> nightfall_cr()
    {
        // time stops at 15 but the loop goes on; at 7.5 the tint is half way to dimColor.
        for (var time = 0f;; time = MathF.Min(time + BrimbleTime.Delta, DimTime))
        {
            foreach (PlanePlayerController plane in PlayerManager.OnStage)
                plane.animationController.SetColor(Color.Lerp(Color.White, dimColor, time / DimTime));
            yield return Wait.Frame;
        }
    }

    private void RainStars(LevelProperties.FlyingBlimp.Stars stars)
    {
        // Two cursors from random places, each moving on by one entry per star; a letter other
        // than A, B, C or P leaves a gap.
        var (heights, kinds) = (PatternCursor.AtRandom(stars.positionString), PatternCursor.AtRandom(stars.typeString));
        SendWaves(heights, stars.delay, height =>
        {
            var star = kinds.Next().Letter switch
            {
                'A' => starTemplateA, 'B' => starTemplateB, 'C' => starTemplateC, 'P' => starTemplatePink, _ => null,
            };
            // The number is a distance down from the top.
            star?.Create(new(StarsX, FlyingBlimpLevel.Top - height.Number), stars);
        });
    }

    private IEnumerator<Wait> ufo_cr(LevelProperties.FlyingBlimp.UFO attack)
    {
        state = State.Attack;
        var kinds = PatternCursor.AtRandom(attack.UFOString);
        PlayHere("level_flying_blimp_moon_anticipation");
        animator!.SetTrigger("To_ATK");
        yield return WaitFor(attack.moonATKAnticipation);
        PlayLoopHere(Gears);
        PlayHere("level_flying_blimp_moon_face_extend");
        animator.SetTrigger("Continue");
        yield return WaitForEndOf("Moon_Attack");

        // The clock starts once and is read only between lampshades: with a duration of 5 and a
        // delay of 2 they leave at about 0, 2 and 4, and she closes at 6.
        for (var dusk = WaitFor(attack.moonATKDuration); !dusk.HasEnded;)
        {
            var lampshade = kinds.Next().Letter switch { 'A' => ufoTemplateA, 'B' => ufoTemplateB, _ => null };
            lampshade?.CopyAt(ufoStartPoint).Init(ufoMidPoint, ufoStopPoint, attack);
            yield return WaitFor(attack.UFODelay);
        }
        animator.SetTrigger("End");
        StopLoop(Gears);
        PlayHere("level_flying_blimp_moon_gears_idle");
        yield return WaitForEndOf("Moon_Attack_To_Idle");
    }
}
