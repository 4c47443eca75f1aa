namespace Game;

/// <summary>It rides on the worm, and hurts only while it is all the way out.</summary>
public sealed class RetroArcadeWormTongue : AbstractCollidableObject
{
    private const float RETRACTED_Y_OFFSET = -250, EXTENDED_Y_OFFSET = 195, ExtendTime = 4.45f;

    /// <summary>The thread that it twirls on, which stays upright.</summary>
    public Transform tether = null!;

    public void Extend(float rotateSpeed) => StartRoutine(main_cr(rotateSpeed));

    public void Retract()
    {
        StopAllRoutines();
        Slide(EXTENDED_Y_OFFSET, RETRACTED_Y_OFFSET);
    }

    private IEnumerator<Wait> main_cr(float rotateSpeed)
    {
        yield return Slide(RETRACTED_Y_OFFSET, EXTENDED_Y_OFFSET);
        IsSolid = true;
        yield return EveryStep(seconds =>
        {
            transform.Angle -= rotateSpeed * seconds;
            tether.Angle = 0;
        });
    }

    private Routine Slide(float from, float to)
    {
        IsSolid = false;
        var t = 0f;
        return EveryStep(
            seconds => transform.SetLocalPosition(y: EaseUtils.Linear(from, to, (t += seconds) / ExtendTime)),
            until: () => t >= ExtendTime);
    }
}
