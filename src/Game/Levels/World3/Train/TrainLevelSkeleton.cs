/*
 * Runs the skeleton fight, in which a head and two hands share three columns. StartSkeleton begins
 * loop_cr, which sends the parts in, lets them slap, pulls them out and then deals out new
 * columns. They act together, with the right hand's animation as the clock for all three. Damage
 * to the head is passed to this boss; Die ends the loop and runs die_cr, which reports the death
 * last.
 */
namespace Game;

/// <summary>The sleeper, woken: his head comes out of one car and a hand out of each of the others, to slap the noise.</summary>
public sealed class TrainLevelSkeleton : AbstractTrainLevelBoss
{
    public TrainLevelSkeletonHead head = null!;
    public TrainLevelSkeletonHand leftHand = null!, rightHand = null!;

    /// <summary>
    /// The numbers count: the parts' SetPosition turns 0, 1 and 2 into X = 470, 0 and -470.
    /// </summary>
    public enum Position { Right, Center, Left }

    public Position currentPosition { get; private set; } = Position.Center;

    private AbstractTrainLevelSkeletonPart[] Parts => [head, rightHand, leftHand];

    public override void LevelInit(LevelProperties.Train properties)
    {
        base.LevelInit(properties);
        Live(tuning.skeleton.health, Die);
    }

    public void StartSkeleton()
    {
        PlayHere("train_passenger_car_explode");
        StartRoutine(loop_cr());
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        // The head is the part wired to the boss's health; a hit on a hand is not passed on here.
        head.Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
    }

    private IEnumerator<Wait> loop_cr()
    {
        var skeleton = tuning.skeleton;
        while (true)
        {
            // The delay moves through its range as health goes: a share of 0.25 asks for the value
            // at 0.75. It is read once per round, so damage taken later counts from the next.
            var attackDelay = skeleton.attackDelay.GetFloatAt(1 - HealthShare);
            AudioManager.Play(Sfx.Level_Train_Skeleton_Up);
            Array.ForEach(Parts, static part => part.In());
            yield return rightHand.animator!.WaitForAnimationToEnd(this, "In", 0);
            yield return WaitFor(attackDelay);

            PlayHere("train_skeleton_hand_slap");
            Array.ForEach(Parts, static part => part.Slap());
            yield return WaitFor(skeleton.slapHoldTime);

            PlayHere("train_skeleton_hand_out");
            Array.ForEach(Parts, static part => part.Out());
            // Nothing waits for the Out animation, so appearDelay has to outlast it, or the parts
            // would jump to their new columns in sight.
            yield return WaitFor(skeleton.appearDelay);
            RandomizeLocations();
        }
    }

    private void RandomizeLocations()
    {
        // Adding 1 or 2 moves the head to another column: from Left, 2 + 1 = 3, and 3 % 3 gives
        // Right.
        currentPosition = (Position)(((int)currentPosition + Chance.Int(1, 3)) % 3);
        head.SetPosition(currentPosition);
        // A hand keeps its own side unless the head is there, and then takes the centre. With the
        // head at Left, the left hand is in the centre and the right hand at Right, so no column
        // is used twice.
        leftHand.SetPosition(currentPosition == Position.Left ? Position.Center : Position.Left);
        rightHand.SetPosition(currentPosition == Position.Right ? Position.Center : Position.Right);
    }

    private void Die()
    {
        // Must come before die_cr starts, or it would stop that as well.
        StopAllRoutines();
        StartRoutine(die_cr());
    }

    private IEnumerator<Wait> die_cr()
    {
        Array.ForEach(Parts, static part => part.Die());
        PlayHere("train_skeleton_hand_death");
        yield return rightHand.animator!.WaitForAnimationToEnd(this, "Death", 0);
        Array.ForEach(Parts, static part => part.EndDeath());
        yield return WaitFor(1);
        ReportDeath();
    }
}

public abstract class AbstractTrainLevelSkeletonPart : AbstractCollidableObject
{
    internal const float X = 470;

    private LevelBossDeathExploder exploder => Get<LevelBossDeathExploder>()!;

    public void SetPosition(TrainLevelSkeleton.Position column) => transform.SetPosition(x: X * (1 - (int)column));

    public virtual void In() => animator!.Play("In");

    public void Slap() => animator!.Play("Slap");

    public void Out() => animator!.SetTrigger("Out");

    public void Die()
    {
        exploder.StartExplosion();
        animator!.Play("Death");
    }

    public void EndDeath() => exploder.StopExplosions();
}

public sealed class TrainLevelSkeletonHead : AbstractTrainLevelSkeletonPart;

public sealed class TrainLevelSkeletonHand : AbstractTrainLevelSkeletonPart
{
    public Transform effectRoot = null!;
    public Effect effectTemplate = null!;

    // It reaches to either side of its car, or some place on the hand car would never be struck.
    public override void In()
    {
        transform.SetScale(Rand.PosOrNeg(), 1);
        base.In();
    }

    public void PlaySlapFX()
    {
        // Passes on the hand's scale, so the effect is mirrored along with it.
        effectTemplate.Create(effectRoot.Position, transform.LocalScale);
        ShakeCamera(20, 0.6f);
    }
}
