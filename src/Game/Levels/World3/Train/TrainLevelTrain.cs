/*
 * Carries the fight from one boss to the next by sliding the whole train to the left. Each death
 * handler starts a routine that waits, slides to the next fixed X and wakes the boss there; the
 * last one also drives the engine car's rage, then starts the engine boss and switches the train
 * off. The cars play their animations and effects when told to.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The whole train. Whenever somebody on it is beaten, the hand car gains on it.</summary>
public sealed class TrainLevelTrain : LevelProperties.Train.Entity
{
    /// <summary>
    /// Places for the train itself, not for the bosses on it. They fall from 455 to -6016 in the
    /// order of the fight.
    /// </summary>
    internal const float START_X = 455, SKELETON_X = -960, GHOUL_X = -2358, ENGINE_MID_X = -4816, ENGINE_X = -6016;

    private const float TRAIN_MOVE_TIME = 2.5f;

    public TrainLevelSkeleton skeleton = null!;
    public TrainLevelPassengerCar[] skeletonCars = [];
    public TrainLevelTwinGhoulsManager ghouls = null!;
    public TrainLevelEngineCar engineCar = null!;
    public TrainLevelEngineBoss engineBoss = null!;

    public enum State { PaleSpecter, Skeleton, TwinGhouls, Engine }

    public State state { get; private set; }

    public void OnPaleSpectreDeath() => StartRoutine(paleSpectreDeath_cr());

    public void OnSkeletonDeath() => StartRoutine(skeletonDeath_cr());

    public void OnTwinsDeath() => StartRoutine(twinsDeath_cr());

    protected override void WhenCreated()
    {
        base.WhenCreated();
        transform.SetPosition(x: START_X);
    }

    /// <summary>
    /// Starts from wherever the train is and takes 2.5 seconds for any distance: 1415 units to the
    /// skeleton, 2458 from the twins to the engine's first mark.
    /// </summary>
    private Routine SlideTo(float x, EaseType ease) => TweenPositionX(transform.Position.X, x, TRAIN_MOVE_TIME, ease);

    private IEnumerator<Wait> paleSpectreDeath_cr()
    {
        // Set before the slide, so state already names the next fight while the train is moving.
        state = State.Skeleton;
        yield return WaitFor(1);
        yield return SlideTo(SKELETON_X, EaseType.easeInOutSine);
        yield return WaitFor(1);
        // The second car throws its roof to the right, the others to the left.
        for (var i = 0; i < skeletonCars.Length; i++)
            skeletonCars[i].Explode(i == 1 ? 1 : 0);
        AudioManager.Play(Sfx.Level_Train_Top_Explode);
        skeleton.StartSkeleton();
    }

    private IEnumerator<Wait> skeletonDeath_cr()
    {
        state = State.TwinGhouls;
        // Comes before the slide, because Setup changes a car and the cannons, which should not be
        // seen changing.
        ghouls.Setup();
        yield return WaitFor(1);
        yield return SlideTo(GHOUL_X, EaseType.easeInOutSine);
        yield return WaitFor(1);
        ghouls.StartGhouls();
    }

    private IEnumerator<Wait> twinsDeath_cr()
    {
        yield return WaitFor(2);
        yield return SlideTo(ENGINE_MID_X, EaseType.easeInSine);
        engineCar.PlayRage();
        // The first slide gathers speed up to the point where the rage starts; this one goes at an
        // even 1200 / 2.5 = 480 units a second.
        yield return SlideTo(ENGINE_X, EaseType.linear);
        engineCar.End();
        yield return WaitFor(2);
        engineBoss.StartBoss();
        // Comes last, since the routine belongs to the object it switches off.
        SceneObject.Active = false;
    }
}

/// <summary>The engine while it is still on its wheels, and sees itself overtaken.</summary>
public sealed class TrainLevelEngineCar : AbstractPausableComponent
{
    public Transform steamRoot = null!;
    public Effect steamEffect = null!;

    public void PlayRage()
    {
        PlayHere("train_engine_car_rage_loop");
        animator!.Play("Rage");
    }

    public void End() => animator!.Play("Idle");

    public void SteamEffect() => steamEffect.Create(steamRoot.Position);
}

public sealed class TrainLevelPassengerCar : AbstractPausableComponent
{
    public Effect[] explosionEffects = [];

    /// <param name="i">With 0 and 1 the roof flies off, to the left or the right; with 2 it quietly sinks in.</param>
    public void Explode(int i)
    {
        // Number first, then trigger, so the animator has the number when it reacts.
        animator!.SetInt("State", i);
        animator.SetTrigger("OnDamaged");
        if (i is 0 or 1)
            explosionEffects[i].Create(transform.Position);
    }
}

/// <summary>A shadow on a window, who stirs now and then.</summary>
public sealed class TrainLevelPassenger : AbstractPausableComponent
{
    protected override void WhenStarted() => Every(new MinMax(3, 8), () => animator!.SetTrigger("Continue"));
}
