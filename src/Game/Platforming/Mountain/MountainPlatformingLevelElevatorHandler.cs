using static Game.EaseUtils;

namespace Game;

/// <summary>The cable car. It and the camera stand still: the landings and the scenery travel, up and to the left.</summary>
public sealed class MountainPlatformingLevelElevatorHandler : AbstractPausableComponent
{
    /// <summary>The camera stops so far before it.</summary>
    public const float CameraShort = 500;

    /// <summary>The way that the car seems to go.</summary>
    public static readonly Vector2 Downhill = MathUtils.AngleToDirection(-45);

    public MountainPlatformingLevelMudmanSpawner mudmanSpawner = null!;
    public Transform topBackground = null!, bottomBackground = null!;
    public SceneObject scrollingObject = null!;
    public Transform triggerPoint = null!, triggerPoint2 = null!, pointA = null!;
    public ScrollingBackgroundElevator cloudSprite = null!, foregroundSprite = null!, backgroundSprite = null!;
    public ScrollingBackgroundElevator[] midgroundSprites = [];
    public float speed;

    /// <summary>Seconds for which the landings wait halfway.</summary>
    public float time;

    /// <summary>Its object is at its face. It shuts behind the players for good.</summary>
    public SceneObject invisibleWall = null!;

    /// <summary>Shut until there is a landing beyond it.</summary>
    public SceneObject frontGate = null!;

    public static bool elevatorIsMoving { get; private set; }

    private static BrimbleLevelCamera Camera => BrimbleLevelCamera.Current!;

    protected override void WhenStarted()
    {
        elevatorIsMoving = invisibleWall.Active = false;
        LetFollow(bottomBackground, false);
        StartRoutine(wait_cr());
    }

    private static void LetFollow(Transform background, bool follows)
    {
        foreach (var layer in background.SceneObject.GetAllInChildren<PlatformingLevelParallax>(inactiveToo: true))
        {
            layer.SwitchedOn = follows;
            if (follows)
                layer.UpdateBasePosition();
        }
    }

    private bool AreAllAboard() => Lookout.PlayerPast(triggerPoint.Position.X)
        && !PlayerManager.Living.Any(player => player.transform.Position.X <= triggerPoint2.Position.X);

    /// <summary>Who has stepped back out would be left in the air, on the wrong side.</summary>
    private void ShutTheGate()
    {
        const float ElbowRoom = 40;
        var inside = invisibleWall.Transform.Position.X + ElbowRoom;
        foreach (var player in PlayerManager.OnStage)
            if (player.transform.Position.X < inside)
                player.transform.SetPosition(x: inside);
        invisibleWall.Active = true;
    }

    private IEnumerator<Wait> wait_cr()
    {
        yield return WaitFor(1);
        yield return WaitUntil(AreAllAboard);
        Camera.SetAutoScroll(true);
        yield return WaitUntil(() => Camera.transform.Position.X >= transform.Position.X - CameraShort);
        Camera.SetAutoScroll(false);
        Camera.LockCamera(true);
        ShutTheGate();
        animator!.Play("Start");
        AudioManager.Play("castle_lift_start");
        ShakeCamera(10, 1);
        yield return WaitFor(0.9f);
        StartRoutine(move_cr());
    }

    private IEnumerator<Wait> move_cr()
    {
        var (landings, goal) = (scrollingObject.Transform, pointA.Position2D);
        var (middle, endTime) = ((landings.Position.Y + goal.Y) / 2, Vector2.Distance(landings.Position2D, goal) / speed);

        // Off
        elevatorIsMoving = true;
        Array.ForEach(midgroundSprites, element => element.SetUp(Downhill, speed));
        backgroundSprite.SetUp(Downhill, speed * 0.75f);
        foregroundSprite.SetUp(Downhill, speed * 1.25f);
        cloudSprite.SetUp(Downhill, speed * 1.25f);
        LetFollow(topBackground, false);
        bottomBackground.SetParent(landings);
        mudmanSpawner.SpawnMudmen();
        PlayLoopHere("castle_lift_loop");
        while (landings.Position.Y < middle)
        {
            landings.MoveTowards(goal, speed * BrimbleTime.FixedDelta);
            yield return Wait.Step;
        }
        yield return WaitFor(time);

        // Braking: it takes twice as long over the second half.
        foreach (var element in midgroundSprites.Concat([cloudSprite, foregroundSprite, backgroundSprite]))
            element.EaseoutSpeed(endTime);
        cloudSprite.ending = true;
        var halfway = landings.Position2D;
        yield return TweenValue(0, 1, endTime, EaseType.easeOutQuad, share => landings.Position2D = Vector2.Lerp(halfway, goal, share));

        // There
        StopLoop("castle_lift_loop");
        AudioManager.Play("castle_lift_end");
        ShakeCamera(10, 0.5f);
        animator!.Play("Arrive");
        LetFollow(bottomBackground, true);
        foreach (var element in midgroundSprites.Append(backgroundSprite))
            element.ending = true;
        elevatorIsMoving = frontGate.Active = false;
        yield return WaitFor(1);
        Camera.LockCamera(false);
    }
}
