/*
 * Moves the hand car between three stops and lets falling things turn its valves. A valve's
 * OnActivate leads to OnLeft or OnRight, these to GoTo, and move_cr eases the car to the new stop.
 * The valves vanish for the trip and FadeIn brings them back; move_cr does not do so itself.
 * AbstractTrainLevelValveTurner is the base for projectiles that set off a valve by touching it.
 */
namespace Game;

/// <summary>The hand car. It has three stops, and a turn of either valve takes it one further that way.</summary>
public sealed class TrainLevelPlatform : LevelPlatform
{
    internal const float DISTANCE = 390, Width = 420;

    private const float MoveTime = 1.5f;

    public ParrySwitch leftSwitch = null!, rightSwitch = null!;
    public Transform[] sparkRoots = [];
    public Effect sparkEffectTemplate = null!;

    private float leftPos;
    private Routine? moving;

    /// <summary>
    /// The order gives the place: GoTo multiplies DISTANCE by the number, so the stops lie at 0,
    /// 390 and 780 from the left one.
    /// </summary>
    public enum CartPosition { Left, Middle, Right }

    /// <summary>
    /// Changes as soon as a valve is turned, before the car gets there, so a second turn counts
    /// from the stop it is heading for.
    /// </summary>
    public CartPosition position { get; private set; }

    private AnimationHelper animHelper => Get<AnimationHelper>()!;

    /// <summary>
    /// From Right to Middle, from Middle to Left. At Left it stays, though the car still goes
    /// through the whole move.
    /// </summary>
    public void OnLeft() => GoTo(position == CartPosition.Right ? CartPosition.Middle : CartPosition.Left);

    public void OnRight() => GoTo(position == CartPosition.Left ? CartPosition.Middle : CartPosition.Right);

    public void FadeIn()
    {
        ShowValves(true);
        animator!.SetTrigger("OnContinue");
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // The car must stand at its left stop when it is created, since the other stops are
        // measured from here.
        leftPos = transform.Position.X;
        leftSwitch.OnActivate += OnLeft;
        rightSwitch.OnActivate += OnRight;
        StartRoutine(spark_cr());
    }

    private void GoTo(CartPosition stop)
    {
        PlayHere("train_hand_car_valves_spin");
        position = stop;

        // Both valves may be turned in one moment.
        moving?.StopNested();
        moving = StartRoutine(move_cr(leftPos + DISTANCE * (int)stop));
    }

    private void ShowValves(bool ready)
    {
        leftSwitch.SceneObject.Active = rightSwitch.SceneObject.Active = ready;
        animator!.SetBool("Spinning", !ready);
        animator.SetBool("Effect", ready);
        animHelper.Speed = 1;
    }

    private IEnumerator<Wait> move_cr(float x)
    {
        ShowValves(false);
        animator!.SetTrigger("OnSlap");
        var start = transform.Position.X;
        yield return Wait.Frame;
        for (var t = (float)BrimbleTime.Delta; t < MoveTime; t += BrimbleTime.Delta)
        {
            // Eased out: at half of the 1.5 seconds the car has done 87.5% of its way, about 341
            // of 390 units, and from then on the animation runs at half speed.
            transform.SetPosition(x: EaseUtils.Ease(EaseUtils.EaseType.easeOutCubic, start, x, t / MoveTime));
            if (t > MoveTime / 2)
                animHelper.Speed = 0.5f;
            yield return Wait.Frame;
        }
        transform.SetPosition(x: x);
    }

    private IEnumerator<Wait> spark_cr()
    {
        while (true)
        {
            // ShowValves switches both valves together, so the left one stands for both.
            yield return WaitUntil(() => leftSwitch.SceneObject.Active);
            yield return WaitFor(Chance.Float(0.5f, 1));
            sparkEffectTemplate.Create(sparkRoots.GetRandom().Position);
            yield return WaitFor(1 / 3f);
        }
    }
}

/// <summary>Something pink that falls. If it lands on a valve it turns it, as a parry would.</summary>
public abstract class AbstractTrainLevelValveTurner : AbstractProjectile
{
    private const float DEATH_Y = -325;

    protected override void EachFrame()
    {
        base.EachFrame();
        if (transform.Position.Y < DEATH_Y)
            Die();
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        // A dead one must not turn a second valve, and a lasting touch must not count twice.
        if (phase != CollisionPhase.Enter || dead)
            return;
        // The valve must hang directly below the hand car; a switch elsewhere is ignored.
        if (hit.Get<ParrySwitch>() is { } valve && valve.transform.Parent?.SceneObject.Get<TrainLevelPlatform>() is not null)
        {
            valve.ActivateFromOtherSource();
            Die();
        }
        else if (hit.Get<TrainLevelPlatform>() is not null)
            Die();
    }
}
