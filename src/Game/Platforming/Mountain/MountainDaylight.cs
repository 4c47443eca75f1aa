using Lift = Game.MountainPlatformingLevelElevatorHandler;

namespace Game;

/// <summary>The crossing takes a day: as the players get on, the sun goes its way and the paper behind the path is dyed.</summary>
public sealed class MountainDaylight : AbstractPausableComponent
{
    // Of the hours below
    private const float Boarding = 3, Arrival = 4;
    private const float HoursPerSecondOfRide = 0.08f, MostHoursPerSecond = 0.5f;

    // In its drawing
    private static readonly Vector2 MiddleOfSun = new(330, 200);

    private static readonly Hour[] Hours =
    [
        new(Sky: new(1, 0.93f, 0.84f), Zenith: new(0.36f, 0.44f, 0.68f, 0.45f), Land: new(0.97f, 0.93f, 0.92f), Sun: new(-400, 110)),
        new(Sky: Color.White, Zenith: new(0.33f, 0.62f, 0.84f, 0.55f), Land: Color.White, Sun: new(-230, 225)),

        // The weather turns when the peak gets up.
        new(Sky: new(0.8f, 0.85f, 0.88f), Zenith: new(0.25f, 0.31f, 0.42f, 0.8f), Land: new(0.74f, 0.79f, 0.86f), Sun: new(-40, 270)),
        new(Sky: new(0.88f, 0.9f, 0.88f), Zenith: new(0.3f, 0.38f, 0.5f, 0.7f), Land: new(0.82f, 0.85f, 0.89f), Sun: new(130, 250)),
        new(Sky: new(1, 0.9f, 0.68f), Zenith: new(0.45f, 0.5f, 0.74f, 0.6f), Land: new(0.98f, 0.94f, 0.82f), Sun: new(320, 170)),
        new(Sky: new(1, 0.76f, 0.46f), Zenith: new(0.25f, 0.24f, 0.5f, 0.85f), Land: new(0.76f, 0.77f, 0.86f), Sun: new(390, 90)),
        new(Sky: new(1, 0.66f, 0.4f), Zenith: new(0.17f, 0.17f, 0.4f, 0.92f), Land: new(0.62f, 0.66f, 0.82f), Sun: new(430, 20)),
    ];

    public Renderer sky = null!, zenith = null!, sun = null!;
    public Renderer[] land = [];

    /// <summary>Where the camera stands during the ride, and where the stage ends.</summary>
    public float car, end;

    private float hour;

    protected override void WhenStarted() => Show();

    protected override void EachFrameLate()
    {
        // The landing is reached a little before the camera moves on.
        const float Slack = 50;
        var x = BrimbleLevelCamera.Current!.transform.Position.X;
        var (due, pace) = Lift.elevatorIsMoving ? (Arrival, HoursPerSecondOfRide)
            : x < car + Slack ? (Boarding * x / car, MostHoursPerSecond)
            : (float.Lerp(Arrival, Hours.Length - 1, (x - car) / (end - car)), MostHoursPerSecond);
        if (due <= hour)
            return;
        hour = MathUtils.MoveTowards(hour, due, pace * BrimbleTime.Delta);
        Show();
    }

    private void Show()
    {
        var last = Math.Min((int)hour, Hours.Length - 2);
        var (from, to, share) = (Hours[last], Hours[last + 1], MathF.Min(1, hour - last));
        (sky.Color, zenith.Color) = (Color.Lerp(from.Sky, to.Sky, share), Color.Lerp(from.Zenith, to.Zenith, share));
        sun.Color = Color.Lerp(Color.White, sky.Color, 0.7f);
        sun.Transform.LocalPosition = new(Vector2.Lerp(from.Sun, to.Sun, share) - MiddleOfSun, 0);
        var dye = Color.Lerp(from.Land, to.Land, share);
        foreach (var piece in land)
            piece.Color = dye;
    }

    private readonly record struct Hour(Color Sky, Color Zenith, Color Land, Vector2 Sun);
}
