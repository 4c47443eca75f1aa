namespace Game;

/// <summary>A seat of the ride. Those in front go to the right and carry players over the train; those behind come back.</summary>
public sealed class ClownLevelSwings : AbstractPausableComponent
{
    public const float Width = 170;

    /// <summary>Within a jump of the floor, and above the heads in the train.</summary>
    private const float LowestPoint = -30, HighPoint = 100, DistAmount = 450;

    private const float EnterSpeed = 150, RiseSpeed = 50;

    /// <summary>Degrees by which the rod leans towards the tower; its step grows with every frame.</summary>
    private const float StartLean = 40, EndLean = 10, LeanGrowth = 0.001f;

    public bool isBackSeat;
    public Transform rod = null!;

    /// <summary>Only those in front have one.</summary>
    public LevelPlatform? platform;

    private ClownLevelClownSwing tower = null!;
    private float lean, leanStep;
    private bool isStarting = true, hasDropped;

    private float Way => isBackSeat ? -1 : 1;

    private float Spacing => Width + tower.Tuning.swingSpacing;

    public void Init(ClownLevelClownSwing owner, int place)
    {
        (tower, lean) = (owner, StartLean - place);
        transform.SetPosition(Way * (Spacing * (place - 1) - ClownScene.Edge), ClownScene.Top);
        EveryStep(Ride);
        if (platform is not null && tower.Tuning.swingDropOn)
            StartRoutine(player_check_cr());
    }

    private void Ride(float seconds)
    {
        // Go round
        var along = Way * transform.Position.X + tower.MoveSpeed * seconds;
        var y = transform.Position.Y;
        if (along >= 5 * Spacing + (isBackSeat ? 0 : Width) - ClownScene.Edge)
        {
            platform?.LetRidersGo();
            (along, y, lean, leanStep) = (along - 6 * Spacing, HighPoint, StartLean, 0);
        }

        // Fly out
        var height = along is > DistAmount or < -1.5f * DistAmount ? HighPoint : LowestPoint;
        isStarting &= y != height;
        transform.SetPosition(Way * along, MathUtils.MoveTowards(y, height, (isStarting ? EnterSpeed : RiseSpeed) * seconds));
        lean = MathF.Max(EndLean, lean - (leanStep += LeanGrowth));
        rod.Angle = -Way * lean;
        platform?.Get<Collider>()!.Enabled = !hasDropped && along <= ClownScene.Edge + Width / 4;
    }

    private IEnumerator<Wait> player_check_cr()
    {
        var seat = Get<Renderer>()!;
        while (true)
        {
            yield return WaitUntil(() => platform!.GetInChildren<AbstractPlayerController>() is not null);
            seat.Color = new(1, 0, 0);
            yield return WaitFor(tower.Tuning.swingDropWarningDuration);
            (seat.Color, hasDropped) = (Color.Black, true);
            yield return WaitFor(tower.Tuning.swingfullDropDuration);
            (seat.Color, hasDropped) = (Color.White, false);
        }
    }
}
