/*
 * Runs one pass of a shark, from the warning to its own destruction. LevelInitWithGroup takes the
 * timings and starts shark_cr, which sends the fin across, waits and starts the attack animation.
 * The rest is driven by calls from outside: Rush switches on the box that does harm, then
 * OnBiteAnimComplete starts the retreat in exit_cr. Hits count only from that retreat on, when
 * shot_cr changes the shared state and so the speed.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>
/// The editor's shears. A fin goes by behind the pier, then the rest comes along it from the left; shots only hurry its retreat.
/// </summary>
public sealed class PirateLevelShark : LevelProperties.Pirate.Entity
{
    public const float START_X = -950, BiteX = -250;

    private const float SHOT_DELAY = 1, HitRate = 1, FinStart = 640, FinEnd = -740;
    private const int FlinchLayer = 1;

    public Transform fin = null!, shark = null!;
    public Effect splash = null!;

    private readonly DamageDealer damageDealer = new(1, HitRate);
    private LevelProperties.Pirate.Shark sharkProperties = null!;
    private BoxCollider box = null!;
    private Vector2 boxOnBody;
    private Routine? shotRoutine;

    public enum State { Init, Swim, Attack, Exit, Exit_Shot, Complete }

    public State state { get; private set; }

    /// <summary>
    /// Read anew at each step of the retreat, so a shot speeds it up at once. With 210 and 300, a
    /// flinch of one second gains 90 units.
    /// </summary>
    private float ExitSpeed => state == State.Exit ? sharkProperties.exitSpeed : sharkProperties.shotExitSpeed;

    public override void LevelInitWithGroup(AbstractLevelPropertyGroup propertyGroup)
    {
        sharkProperties = (LevelProperties.Pirate.Shark)propertyGroup;
        damageDealer.SetDirection(DamageDealer.Direction.Right, transform);
        box = Get<BoxCollider>()!;
        boxOnBody = box.Offset;
        box.Enabled = TakesHits = false;
        StartRoutine(shark_cr());
    }

    public void Splash() => splash.Create(new Vector2(Level.Current!.Left + 40, Level.Current.Ground));

    /// <summary>Until now it only threatened: somebody may have been standing where it looks in.</summary>
    public void Rush() => box.Enabled = true;

    public void OnBiteAnimComplete() => StartRoutine(exit_cr());

    protected override void EachFrame()
    {
        // The drawing moves within this object, so the box is shifted along with it; otherwise it
        // would stay at its resting offset.
        box.Offset = boxOnBody + shark.LocalPosition.AsVector2();
        damageDealer.Update();
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase) => damageDealer.DealDamage(hit);

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        // Another hit drops the wait still running, which would otherwise end the new flinch
        // early.
        shotRoutine?.StopNested();
        shotRoutine = StartRoutine(shot_cr());
    }

    private IEnumerator<Wait> shark_cr()
    {
        state = State.Swim;
        AudioManager.Play("level_pirate_shark_warning");
        yield return TweenValue(FinStart, FinEnd, sharkProperties.finTime, EaseType.linear, x => fin.SetPosition(x: x));
        yield return WaitFor(sharkProperties.attackDelay);
        state = State.Attack;
        animator!.Play("Attack");
        PlayHere("levels_pirate_shark_attack");
    }

    private IEnumerator<Wait> exit_cr()
    {
        (state, TakesHits) = (State.Exit, true);
        shark.SetLocalPosition(x: BiteX);
        animator!.Play("Exit");
        PlayLoopHere("level_pirate_shark_exit_normal_loop");
        yield return EveryStep(seconds => transform.AddPosition(x: -ExitSpeed * seconds), until: () => shark.Position.X < START_X);
        state = State.Complete;
        // A shot_cr still waiting would otherwise set the state back to Exit after Complete.
        StopAllRoutines();
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> shot_cr()
    {
        state = State.Exit_Shot;
        animator!.SetLayerWeight(FlinchLayer, 1);
        yield return WaitFor(SHOT_DELAY);
        animator.SetLayerWeight(FlinchLayer, 0);
        state = State.Exit;
    }
}
