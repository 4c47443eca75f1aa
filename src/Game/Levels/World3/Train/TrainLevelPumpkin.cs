/*
 * Flies a pumpkin across the screen with a brick attached, and lets go of the brick past a target
 * or at death. Create fills in the copy; WhenStarted attaches the brick and starts x_cr, which
 * calls Drop once the target is passed. Drop hands the brick its fall and starts y_cr, so the
 * pumpkin then climbs while x_cr still carries it sideways, and whichever border comes first ends
 * it. The brick bobs until dropped and turns a valve through its base class.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A lantern on wings, with the train's windows. It carries a brick to a valve and drops it there, or wherever it is shot.</summary>
public sealed class TrainLevelPumpkin : AbstractCollidableObject
{
    private const float GoneAbove = 720, GoneBeyond = 1000, Lift = 1.1f;

    public TrainLevelPumpkinProjectile brickTemplate = null!;

    private TrainLevelPumpkinProjectile? brick;
    private LevelProperties.Train.Pumpkins tuning = null!;
    private Transform target = null!;
    private int direction;

    /// <param name="direction">1 to the right, -1 to the left.</param>
    public void Create(Vector2 position, int direction, LevelProperties.Train.Pumpkins tuning, Transform target)
    {
        var pumpkin = this.CopyAt(position);
        pumpkin.transform.SetScale(-direction, 1);
        (pumpkin.direction, pumpkin.tuning, pumpkin.target) = (direction, tuning, target);
    }

    public void OnDeathAnimComplete() => SceneObject.Destroy();

    protected override void WhenStarted()
    {
        GiveHealth(tuning.health, Die);
        brick = brickTemplate.CopyAt(transform.Position2D);
        brick.transform.SetParent(transform);
        brick.transform.ResetLocalTransforms();
        StartRoutine(x_cr());
    }

    private void Drop()
    {
        // x_cr calls this on each frame past the target, and Die calls it too, so after the first
        // drop it must do nothing. brick is null by then, and IsAlive has to cope with that.
        if (!brick.IsAlive || brick.dead)
            return;
        brick.Drop(tuning.fallTime);
        brick = null;
        animator!.Play("Flee");
        StartRoutine(y_cr());
    }

    private void Die()
    {
        // The order matters. Drop may start y_cr, which a later StopAllRoutines would end, and it
        // plays Flee, which Die must then replace.
        StopAllRoutines();
        Drop();
        animator!.Play("Die");
        PlayHere("train_pumpkin_die");
    }

    private IEnumerator<Wait> x_cr()
    {
        while (transform.Position.X * direction < GoneBeyond)
        {
            transform.AddPosition(x: tuning.speed * direction * BrimbleTime.Delta);
            // direction turns the test round for a flight to the left: at X = 99 with the target
            // at 100, (99 - 100) * -1 = 1, so the brick goes.
            if ((transform.Position.X - target.Position.X) * direction > 0)
                Drop();
            yield return Wait.Frame;
        }
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> y_cr()
    {
        // speed grows by a tenth per frame, so after 60 frames it is about 304. While no time
        // passes it keeps its value.
        for (var speed = 1f; transform.Position.Y <= GoneAbove; speed *= BrimbleTime.Delta == 0 ? 1 : Lift)
        {
            transform.AddPosition(y: speed * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        SceneObject.Destroy();
    }
}

/// <summary>The brick.</summary>
public sealed class TrainLevelPumpkinProjectile : AbstractTrainLevelValveTurner
{
    private const float Sag = 20, SagTime = 0.4f, Bottom = -340;

    public void Drop(float fallTime)
    {
        // Leaves the pumpkin first, so that its movement no longer carries the brick along.
        // float_cr must stop as well, or it would fight the fall over Y.
        transform.SetParent(null);
        StopAllRoutines();
        animator!.Play("Fall");
        PlayHere("train_pumpkin_drop");
        // Bottom lies below the base class's limit of -325, so a brick that hits nothing dies
        // shortly before the tween ends.
        TweenPositionY(transform.Position.Y, Bottom, fallTime, EaseType.easeInSine);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // A brick dropped before it has started has no parent any more and must not bob.
        if (transform.Parent is not null)
            StartRoutine(float_cr());
    }

    private IEnumerator<Wait> float_cr()
    {
        while (true)
        {
            yield return TweenLocalPositionY(0, -Sag, SagTime, EaseType.easeInOutSine);
            yield return TweenLocalPositionY(-Sag, 0, SagTime, EaseType.easeInOutSine);
        }
    }
}
