/*
 * Runs the giant that chases the players and takes over the camera's scrolling. Once locked it
 * appears and runs, and when it is close enough behind the view it starts the autoscroll.
 * EachFrame then moves it and keeps it in reach until EndAutoscroll starts the fall, after which
 * it destroys itself. The two flags are separate because it runs before the scrolling starts and
 * after it ends.
 */
namespace Game;

/// <summary>The mountain itself, got up and in pursuit. It waits unseen until the players are well past.</summary>
public sealed class MountainPlatformingLevelCyclops : PlatformingLevelAutoscrollObject
{
    private const float MAX_AUTOSCROLL_DIST = 1300, MAX_CYCLOPS_DIST = 1600;

    // Behind the middle of the view
    private const float ScrollsFrom = 650, FallsFrom = 1300;

    public float autoScrollMultiplier = 1;

    private bool autoscrollMoving, cyclopsMoving;

    private static BrimbleLevelCamera Camera => BrimbleLevelCamera.Current!;

    /// <summary>
    /// Positive while the giant is to the left of the camera's middle.
    /// </summary>
    private float Behind => Camera.transform.Position.X - transform.Position.X;

    protected override void WhenStarted()
    {
        (checkToLock, lockDistance) = (true, -MAX_AUTOSCROLL_DIST);
        IsEnabled(false);
        StartRoutine(start_scrolling_cr());
        base.WhenStarted();
    }

    protected override void EachFrame()
    {
        if (cyclopsMoving)
            transform.AddPosition(x: autoScrollMultiplier * BrimbleLevelCamera.AUTOSCROLL_SPEED * BrimbleTime.Delta);
        if (autoscrollMoving)
            KeepUp();
        base.EachFrame();
    }

    protected override void StartAutoscroll()
    {
        base.StartAutoscroll();
        // The camera gets the same multiplier that EachFrame uses for the giant, so the two keep
        // pace.
        Camera.SetAutoscrollSpeedMultiplier(autoScrollMultiplier);
        Camera.OffsetCamera(true, false);
        autoscrollMoving = true;
    }

    protected override void EndAutoscroll()
    {
        // Only the keeping up stops here; cyclopsMoving stays set, so the giant can still close
        // the gap that fall_cr waits on.
        autoscrollMoving = false;
        StartRoutine(fall_cr());
    }

    private void IsEnabled(bool isOn)
    {
        GetInChildren<Renderer>()!.Enabled = isOn;
        IsSolid = isOn;
    }

    /// <summary>Players who are far ahead lead the camera, and it is never shaken off.</summary>
    private void KeepUp()
    {
        var isOutrun = PlayerManager.Center.X - transform.Position.X > MAX_AUTOSCROLL_DIST;
        // The gap is capped by moving the giant and not the camera: at 1750 behind it is put 150
        // forward, to 1600.
        if (Behind > MAX_CYCLOPS_DIST)
            transform.AddPosition(x: Behind - MAX_CYCLOPS_DIST);
        Camera.SetAutoScroll(!isOutrun);
    }

    private IEnumerator<Wait> start_scrolling_cr()
    {
        yield return WaitUntil(() => isLocked);
        // The assignment inside the call shows the giant, makes it solid and sets it running
        // together.
        IsEnabled(cyclopsMoving = true);
        animator!.Play("Run");
        AudioManager.Play("castle_giant_startle");
        PlatformingLevel.Current!.useAltQuote = true;
        yield return WaitUntil(() => Behind <= ScrollsFrom);
        StartAutoscroll();
    }

    private IEnumerator<Wait> fall_cr()
    {
        yield return WaitUntil(() => Behind <= FallsFrom);
        Camera.LockCamera(true);
        // It must stop running and hurting before the fall plays, as the object stays until half a
        // second after the camera is released.
        cyclopsMoving = HurtsOnTouch = false;
        GetInChildren<Renderer>()!.PutOn(SpriteLayer.Map);
        animator!.SetTrigger("OnFall");
        yield return WaitForEndOf("Fall");
        Camera.LockCamera(false);
        Camera.OffsetCamera(false, false);
        yield return WaitFor(0.5f);
        SceneObject.Destroy();
    }
}
