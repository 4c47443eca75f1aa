/*
 * Runs the star sign that she takes on after a dash, from one big cloud to the next.
 * constellation_cr notes the current phase, picks the routine that fits both sign and phase, and
 * waits for it. The sign's routine attacks in a loop while isLooping finds that phase unchanged.
 * Her flight goes on underneath through pivotPoint, moving and movementSpeed, so a sign must leave
 * them fit for use. Charge and FireArrowsStars are called from outside these routines.
 */
using States = Game.LevelProperties.FlyingBlimp.States;

namespace Game;

/// <content>The three star signs. Each lasts as long as the phase in which it began.</content>
public sealed partial class FlyingBlimpLevelBlimpLady
{
    public FlyingBlimpLevelArrowProjectile sagittariusStarTemplate = null!;
    public BasicProjectile sagittariusArrowTemplate = null!;
    public Transform arrowRoot = null!;
    public Effect arrowEffect = null!;
    public FlyingBlimpLevelGeminiShoot geminiObjectTemplate = null!;
    public FlyingBlimpLevelSpawnRadius objectSpawnRoot = null!;

    private States phaseOfSign;

    private bool isLooping => tuning.stateName == phaseOfSign;

    /// <summary>The bull's clip leads it so far away from its place on the loop.</summary>
    public void Charge(float x) => transform.SetPosition(x: OnLoop.X + x);

    public void FireArrowsStars()
    {
        var archer = tuning.sagittarius;
        // Half of spread.max is taken off to swing the fan about 180, which is dead left: with a
        // max of 90, a turn of 0 gives 135, 45 gives 180 and 90 gives 225.
        var spread = archer.homingSpreadAngle;
        foreach (var turn in MathUtils.Fan(spread.min, spread.max, 3))
            sagittariusStarTemplate.Create(arrowRoot.Position2D, 180 + turn - spread.max / 2, archer);
        arrowEffect.Create(arrowRoot.Position);
        sagittariusArrowTemplate.Create(arrowRoot.Position2D, 180, archer.arrowInitialSpeed);
    }

    private IEnumerator<Wait> constellation_cr()
    {
        // Kept before the choice, because isLooping compares the later phases with it.
        phaseOfSign = tuning.stateName;
        var sign = (constellation, phaseOfSign) switch
        {
            (constellationPossibility.Taurus, States.Taurus) => taurus_cr(),
            (constellationPossibility.Sagittarius, States.Sagittarius or States.SagOrGem) => sagittarius_cr(),
            (constellationPossibility.Gemini, States.Gemini or States.SagOrGem) => gemini_cr(),
            _ => null,
        };
        // With no match, say a Taurus dash after the phase has moved on, she skips the sign and
        // goes straight to the closing cloud.
        if (sign is not null)
        {
            (pivotPoint, moving) = (transform.Position2D, true);
            yield return StartRoutine(sign);
        }
        // Taurus and Sagittarius changed the speed. transitionToSummon is false by now, so the
        // next SelectConstellation runs appear_cr.
        movementSpeed = originalSpeed;
        constellationHandler.Clear();
        animator!.Play("Big_Cloud");
    }

    /// <summary>Cut short when the phase ends.</summary>
    private IEnumerator<Wait> interval_cr(float waitLoopTime)
    {
        for (var t = 0f; t < waitLoopTime && isLooping; t += BrimbleTime.Delta)
            yield return Wait.Frame;
    }

    private IEnumerator<Wait> taurus_cr()
    {
        (state, movementSpeed) = (State.Taurus, tuning.taurus.movementSpeed);
        float waitLoopTime = tuning.taurus.attackDelayRange;
        animator!.Play("Taurus_Idle");
        // The phase is tested between charges, so one under way is finished, and moving is true
        // again when the loop is left.
        while (isLooping)
        {
            yield return StartRoutine(interval_cr(waitLoopTime));
            // FlyLoop now holds the angle still, which gives Charge a fixed point to measure from.
            moving = false;
            animator.SetTrigger("TaurusATK");
            yield return WaitForEndOf("Taurus_Attack");
            moving = true;
        }
    }

    private IEnumerator<Wait> sagittarius_cr()
    {
        var archer = tuning.sagittarius;
        (state, movementSpeed) = (State.Sagittarius, archer.movementSpeed);
        float waitLoopTime = archer.attackDelayRange;
        animator!.Play("Sagittarius_Appear");
        while (isLooping)
        {
            animator.SetTrigger("SagittariusATK");
            yield return WaitForState("Sagittarius_Attack_Loop");
            PlayHere("level_flying_blimp_sagittarius_anticipation");
            yield return WaitFor(archer.arrowWarning);
            animator.SetTrigger("Continue");
            AudioManager.Stop("level_flying_blimp_sagittarius_anticipation");
            yield return StartRoutine(interval_cr(waitLoopTime));
        }
    }

    private IEnumerator<Wait> gemini_cr()
    {
        var twins = tuning.gemini;
        state = State.Gemini;
        float waitLoopTime = twins.spawnerDelay;
        animator!.Play("Gemini");
        animator.Play("Sphere_Idle");
        while (isLooping)
        {
            yield return StartRoutine(interval_cr(waitLoopTime));
            yield return WaitForEndOf("Gemini");
            PlayHere("level_flying_blimp_gemini_attack");
            animator.Play("Gemini_Attack");
            // spawnerSpeed is used as a wait, not as a speed.
            yield return WaitFor(twins.spawnerSpeed);

            var geminiObject = geminiObjectTemplate.CopyAt(objectSpawnRoot.RandomPoint());
            geminiObject.Init(tuning.gemini);
            // One pincushion at a time: the next round waits until this one is gone or the phase
            // is over.
            yield return WaitUntil(() => !geminiObject.IsAlive || !isLooping);
            if (isLooping)
                animator.Play("Sphere_Reappear");
        }
    }
}
