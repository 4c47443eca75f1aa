/*
 * Holds the camera when the view nears this object, then lets it scroll by itself until the object
 * passes endPosition. With checkToLock set, a routine locks the camera; StartAutoscroll, left for
 * a subclass to call, unlocks it and starts the scroll. EachFrame then watches the position and
 * ends the scroll once.
 */
namespace Game;

/// <summary>Something big to ride or to flee: the camera stops for it, then scrolls by itself until it has passed its mark.</summary>
public class PlatformingLevelAutoscrollObject : AbstractCollidableObject
{
    public Transform endPosition = null!;
    public float lockDistance = 600;
    public bool checkToLock;

    public bool isMoving { get; protected set; }

    protected bool isLocked { get; set; }

    protected virtual IEnumerator<Wait> check_to_lock_cr()
    {
        yield return WaitFor(0.1f);
        yield return WaitUntil(() => Lookout.Reaches(transform.Position.X - lockDistance));
        BrimbleLevelCamera.Current!.LockCamera(isLocked = true);
    }

    protected virtual void StartAutoscroll()
    {
        BrimbleLevelCamera.Current!.LockCamera(isLocked = false);
        BrimbleLevelCamera.Current.SetAutoScroll(isMoving = true);
    }

    protected virtual void StartEndingAutoscroll()
    {
        BrimbleLevelCamera.Current!.SetAutoScroll(false);
        EndAutoscroll();
    }

    protected virtual void EndAutoscroll() { }

    protected override void WhenStarted()
    {
        if (checkToLock)
            StartRoutine(check_to_lock_cr());
    }

    protected override void EachFrame()
    {
        if (!isMoving || transform.Position.X <= endPosition.Position.X)
            return;
        StartEndingAutoscroll();
        // Cleared only after the ending has run, so an override of EndAutoscroll still sees
        // isMoving as true.
        isMoving = false;
    }
}
