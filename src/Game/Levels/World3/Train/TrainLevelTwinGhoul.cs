/*
 * Plays one of the twins: he waits unseen, attacks on request and dies. AnimateIn makes him Ready,
 * Attack runs attack_cr through warning, stretch and return and ends in Ready again, and Die sets
 * Dead. His manager goes by that state to give out turns. During the stretch a lightning copy
 * hangs from lightningRoot; once told to end, it plays its own close and destroys itself.
 */
namespace Game;

/// <summary>One of two telegraph clerks. His head travels out on its concertina and back, with the current hanging from it.</summary>
public sealed class TrainLevelTwinGhoul : AbstractTrainLevelBoss
{
    private const string AttackLoop = "train_twin_ghoul_attack_loop";
    private const float DrawnNeck = 360;

    public Transform head = null!, neck = null!, lightningRoot = null!;
    public TrainLevelTwinGhoulLightning lightningTemplate = null!;

    private TrainLevelTwinGhoulLightning? currentLightning;

    public enum State { Init, Ready, Attacking, Dead }

    public State state { get; private set; }

    public override void LevelInit(LevelProperties.Train properties)
    {
        base.LevelInit(properties);
        Live(tuning.twinGhouls.health, Die);
    }

    public void AnimateIn()
    {
        IsThere = true;
        animator!.Play("Intro");
        state = State.Ready;
    }

    public void Attack()
    {
        // Set here and not in the routine, so that a caller who looks right after the call already
        // sees Attacking.
        state = State.Attacking;
        StartRoutine(attack_cr());
    }

    public void DeathAnimComplete()
    {
        Log.Info("Ghoul Dead");
        SceneObject.Destroy();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsThere = false;
        // Puts head and neck into the drawn-in pose before he is first seen.
        Stretch(0);
    }

    // On Easy the fight is won while the last of them is still falling.
    protected override void OnBossDeath() { }

    private IEnumerator<Wait> attack_cr()
    {
        var ghouls = tuning.twinGhouls;
        yield return Wait.Frame;
        // Clears a Continue left over from the last attack, which would cut the warning short.
        animator!.ResetTrigger("Continue");
        animator.SetTrigger("OnAttack");
        yield return WaitForState("Attack_Charge");
        PlayHere("train_twin_ghoul_attack_start");
        yield return WaitFor(ghouls.warningTime);

        animator.SetTrigger("Continue");
        yield return WaitForState("Attack_Loop");
        PlayLoopHere(AttackLoop);
        StartLightning();
        // Out and back take moveTime each, so an undisturbed lightning lasts twice that before it
        // is told to end.
        yield return TweenValue(0, ghouls.moveDistance, ghouls.moveTime, EaseUtils.EaseType.easeInOutSine, Stretch);
        yield return TweenValue(ghouls.moveDistance, 0, ghouls.moveTime, EaseUtils.EaseType.easeInOutSine, Stretch);

        EndLightning();
        StopLoop(AttackLoop);
        AudioManager.Play("train_twin_ghoul_attack_end");
        yield return Wait.Frame;
        animator.SetTrigger("Continue");
        state = State.Ready;
    }

    private void Stretch(float distance)
    {
        head.SetLocalPosition(distance, 0);
        // The vector from neck to head. Adding the parent's position brings the head into the
        // space of the neck's own local position; this holds if that parent and the neck are
        // siblings and the parent is neither turned nor scaled.
        var way = (head.Parent!.LocalPosition + head.LocalPosition - neck.LocalPosition).AsVector2();
        neck.SetLocalEulerAngles(z: MathUtils.DirectionToAngle(way));
        // The neck is 360 long at scale 1, so a way of 540 gives 1.5.
        neck.SetScale(way.Length() / DrawnNeck, 1);
    }

    private void StartLightning()
    {
        currentLightning = lightningTemplate.CopyAt(lightningRoot.Position2D);
        currentLightning.transform.SetParent(lightningRoot);
        currentLightning.transform.ResetLocalTransforms();
    }

    private void EndLightning()
    {
        // There may be none, as the twin can die between attacks. Clearing the field keeps End
        // from being called twice on one lightning.
        currentLightning?.End();
        currentLightning = null;
    }

    private void Die()
    {
        animator!.Play("Struck");
        Succumb();
        PlayHere("train_twin_ghoul_die");
        state = State.Dead;
        // The Struck pose and any lightning stay for 0.3 seconds before he falls.
        DoAfter(0.3f, () =>
        {
            EndLightning();
            animator.Play("Die");
        });
    }
}

public sealed class TrainLevelTwinGhoulLightning : AbstractCollidableObject
{
    private const int DUST_LAYER = 2;

    public void End()
    {
        // Ends start_cr, which could otherwise start the dust after the close has begun.
        StopAllRoutines();
        StartRoutine(end_cr());
    }

    protected override void WhenStarted() => StartRoutine(start_cr());

    private IEnumerator<Wait> start_cr()
    {
        animator!.SetTrigger("OnStart");
        yield return WaitForState("Loop");
        animator.SetBool("isFX", true);
        animator.SetTrigger("OnDustStart");
    }

    private IEnumerator<Wait> end_cr()
    {
        animator!.SetTrigger("OnEnd");
        animator.SetBool("isFX", false);
        // Waits twice, since the dust has a layer of its own: destroying the object after the
        // first wait would cut the dust off.
        yield return WaitForState("Init");
        animator.SetTrigger("OnDustEnd");
        yield return WaitForState("Init", DUST_LAYER);
        SceneObject.Destroy();
    }
}
