namespace Game.Tests;

/// <summary>Walks, ducks, jumps high and low, dashes, drops through platforms, parries, and aims eight ways.</summary>
public sealed class BodyOnFoot(LevelPlayerController me) : UnderstudyBody
{
    // How it moves; a fall is a share of the fastest, as in the motor.
    private const float WalkSpeed = LevelPlayerMotor.moveSpeed, DashSpeed = 1100, FallSpeed = 1620;
    private const float JumpFall = -0.755f, ParryFall = -1, Gravity = 3.6986f;
    private const int Tap = 2, Full = 10, DashFrames = 18, FramesToParry = 4, Never = -100;
    private const float Half = 25, SureHalf = 15, Height = 115, Middle = 55;
    private const float HighestStep = 20, DeepestStep = 30;

    // A plan is followed until the feet are down again, or a leap would never see its pit.
    private const int MostFrames = 110;

    private const float Patience = 25, Resolve = 15, Bother = 10, FearOfPits = 30000, FearOfCorners = 0.05f;

    private static readonly Plan[] Plans =
    [
        new(0), new(0, Jump: Tap), new(0, Jump: Full), new(0, Ducks: true), new(0, Drops: true),
        .. new[] { 1, -1 }.SelectMany(static way => (Plan[])
        [
            .. new[] { 3, 9, 18, 30, 54 }.SelectMany(frames => new[] { 0, Tap, Full }.Select(jump => new Plan(way, frames, jump))),
            new(way, 0, DashAt: 0), new(way, MostFrames, DashAt: 0), new(way, MostFrames, DashAt: 9),
            new(way, 36, Full, DashAt: 18), new(way, 66, Full, DashAt: 18), new(way, 66, Full, DashAt: 30),
        ]),
    ];

    private static readonly (int X, int Y)[] Aims = [(1, 0), (-1, 0), (0, 1), (1, 1), (-1, 1), (1, -1), (-1, -1), (0, -1)];

    private readonly Terrain terrain = new();
    private Plan plan = new(0);
    private int rising, dashing;
    private bool isJumpHeld, isSafe;

    /// <param name="Frames">For how long it goes that way.</param>
    /// <param name="Jump">For how many frames the button is held.</param>
    private readonly record struct Plan(int Way, int Frames = 0, int Jump = 0, int DashAt = Never, bool Ducks = false, bool Drops = false)
    {
        public bool NeedsFloor => Jump > 0 || Ducks || Drops;

        public bool IsStill => Frames <= 0 && DashAt < 0 && Jump == 0 && !Drops;
    }

    public override bool IsStanding => Motor.Grounded;

    private LevelPlayerMotor Motor => me.motor;

    private Vector2 Feet => terrain.Flip(me.transform.Position.AsVector2());

    public override void Think(Eyes eyes, Goal goal)
    {
        terrain.Survey(eyes, me.transform.Position.AsVector2(), (int)Motor.GravityReversalMultiplier);
        if (goal.Place is { } place)
            terrain.FindWaysTo(terrain.Flip(place), goal.Errand!.Deed == Errand.Deeds.Stand);
        Mind(eyes, Rect.Around(me.center.AsVector2(), new(1600, 1300)));

        var best = Motor.Grounded || !plan.NeedsFloor ? plan : new(0);
        var (worth, room) = Weigh(best, goal);
        worth += Resolve;
        foreach (var candidate in Plans)
            if ((Motor.Grounded || !candidate.NeedsFloor) && (candidate.DashAt == Never || Motor.CanDash)
                && Weigh(candidate, goal) is var outcome && outcome.Worth > worth)
                (best, worth, room) = (candidate, outcome.Worth, outcome.Room);
        (plan, isSafe) = (best, room > Enough / 2);
    }

    public override Grip Move(Eyes eyes, Goal goal)
    {
        dashing = Motor.Dashing ? dashing + 1 : 0;
        var grip = new Grip { X = plan.Frames > 0 || plan.DashAt == 0 ? plan.Way : 0, Dash = plan.DashAt == 0 };
        var takesOff = (plan.Jump > 0 || plan.Drops) && Motor.Grounded;
        var (center, heading) = (me.center.AsVector2(), terrain.Flip(Motor.velocityManager.Total) * Clock.Delta);
        var parries = !Motor.Grounded && Motor.CanParry && !Motor.Dashing
            && (PinkInReach(goal, center, 0) ?? PinkInReach(goal, center + heading * FramesToParry, FramesToParry)) is not null;
        if (takesOff || parries)
        {
            // A new press needs the button let go first.
            grip.Jump = !isJumpHeld;
            rising = grip.Jump && takesOff ? plan.Jump - 1 : 0;
        }
        else
            grip.Jump = rising-- > 0;

        if (plan.Ducks || plan.Drops || (plan.IsStill && goal.Errand is { IsDucking: true }))
            grip.Y = -terrain.Up;
        else if (!takesOff && !grip.Dash && goal.Target is { } target)
            Aim(ref grip, target);

        isJumpHeld = grip.Jump;
        if (!takesOff || grip.Jump)
            plan = plan with { Frames = plan.Frames - 1, Jump = 0, Drops = false, DashAt = plan.DashAt > 0 ? plan.DashAt - 1 : Never };
        return grip;
    }

    private static Vector2 Direction((int X, int Y) aim) => Vector2.Normalize(new(aim.X, aim.Y));

    /// <summary>On the spot it has all eight ways; on the move only those that keep it moving.</summary>
    private void Aim(ref Grip grip, Sighting target)
    {
        var (muzzle, stands) = (me.center.AsVector2(), grip.X == 0 && Motor.Grounded);
        var (best, least) = ((X: grip.X, Y: 0), float.MaxValue);
        foreach (var aim in Aims)
        {
            var isLevel = aim.Y == 0 && grip.X == 0 && aim.X == Motor.TrueLookDirection.x;
            if ((stands || isLevel || (aim.X == grip.X && aim.Y * terrain.Up >= 0)) && Miss(muzzle, Direction(aim), target) is var miss && miss < least)
                (best, least) = (aim, miss);
        }
        grip.Y = best.Y;
        if (stands)
            (grip.X, grip.Lock, grip.HasLeisure) = (best.X, true, isSafe && least < 30 && plan.IsStill);
    }

    private (float Worth, float Room) Weigh(Plan candidate, Goal goal)
    {
        var (level, outlook, feet) = (Level.Current!, new Outlook(), Feet);
        var floor = Motor.Grounded ? FloorAt(feet, Half + 1, 0, DeepestStep, null) : null;
        if (candidate.Drops && floor is not { CanDrop: true })
            return (float.MinValue, 0);

        var (groundWind, airWind, lifts) = Motor.velocityManager.SumForces();
        var (start, passed, fall) = (floor, candidate.Drops ? floor : null, Motor.Grounded ? 0 : Motor.velocityManager.y);
        var rise = candidate.Jump > 0 ? Math.Min(candidate.Jump + 1, Full) : Motor.JumpState == LevelPlayerMotor.JumpManager.State.Hold ? rising + 1 : 0;
        var (dashAt, dashWay) = Motor.Dashing ? (-dashing, Motor.DashDirection) : (candidate.DashAt, candidate.Way);
        var (canParry, bestMiss, seconds) = (Motor.CanParry || Motor.Grounded, float.MaxValue, 0f);
        if (candidate.Jump > 0 || candidate.Drops)
            floor = null;

        for (var frame = 0; frame < Eyes.FramesAhead || (floor is null && frame < MostFrames); frame++)
        {
            seconds = (frame + 1) * Clock.Delta;
            var dashes = frame >= dashAt && frame < dashAt + DashFrames;
            var speed = (dashes ? dashWay * DashSpeed : frame < candidate.Frames ? candidate.Way * WalkSpeed : 0)
                + (floor is not null ? floor.Speed.X + (lifts ? 0 : groundWind) : lifts ? 0 : airWind);
            feet.X = Math.Clamp(Walk(feet, speed * Clock.Delta, seconds), level.Left + Half, MathF.Max(level.Left + Half, level.Right - Half));

            if (floor is null)
            {
                fall = dashes ? 0 : MathF.Min(1, (frame < rise ? JumpFall : fall) + Gravity * Clock.Delta);
                feet.Y += ((lifts ? airWind : 0) - FallSpeed * MathF.Max(fall, -1)) * Clock.Delta;
                if (fall < 0 && HitsCeiling(feet))
                    (fall, rise) = (0, 0);
                if (fall >= 0 && (floor = FloorAt(feet, SureHalf, seconds, HighestStep / 2, passed)) is not null)
                    canParry = true;
            }
            else if ((floor = FloorAt(feet, floor == start ? Half + 1 : SureHalf, seconds, DeepestStep, null)) is null)
                fall = 0;
            feet.Y = floor?.HeightAt(feet.X, Half + 1, seconds) ?? feet.Y;
            if (feet.Y <= terrain.PitLine)
            {
                outlook.Pain += FearOfPits;
                break;
            }
            if (frame % Eyes.Stride == 0)
                continue;

            var center = terrain.Flip(feet + new Vector2(0, Middle));
            if (floor is null && canParry && !dashes && PinkInReach(goal, center, frame + 1) is { } pink && pink != outlook.Parried)
            {
                outlook.Gain += outlook.Parried is null && goal.Place is null ? Temptation : 0;
                (outlook.Parried, fall, rise) = (pink, ParryFall, 0);
                if (pink == goal.Pink)
                    outlook.Arrive(frame);
            }
            if (frame < Eyes.FramesAhead)
                Risk(ref outlook, terrain.Flip(Shape(feet, dashes || candidate.Ducks, floor is null)), frame + 1);
            if (goal.Errand is { Deed: Errand.Deeds.Touch } touch && Vector2.Distance(center, touch.Place) < Goal.Near)
                outlook.Arrive(frame);
            if (frame == 21 && goal.Target is { } prey)
                bestMiss = LeastMiss(center, prey, candidate.Ducks);
        }

        if (goal.Place is not null)
            outlook.Gain -= outlook.HasArrived ? 0 : terrain.WayFrom(floor, feet - (floor?.Speed ?? default) * seconds);
        else
            outlook.Gain += (candidate.IsStill ? Patience : 0) - (goal.Errand is null && level.type == Level.Type.Battle
                ? MathF.Abs(feet.X - (level.Left + level.Right) / 2f) * FearOfCorners
                : 0);
        if (goal.Target is { } target && LeastMiss(terrain.Flip(feet + new Vector2(0, Middle)), target, candidate.Ducks) is var miss)
            outlook.Gain -= Appetite(goal) * (miss + MathF.Min(miss, bestMiss) + (miss > 0 ? 40 : 0)) / 2;
        outlook.Gain -= Bother * ((candidate.NeedsFloor ? 1 : 0) + (candidate.DashAt == Never ? 0 : 2));
        return (outlook.Worth(goal), outlook.Room);
    }

    private static Rect Shape(Vector2 feet, bool isLow, bool isInAir) =>
        new(feet.X - Half, feet.Y + 8, feet.X + Half, feet.Y + (isLow ? 45 : isInAir ? 90 : Height));

    private float LeastMiss(Vector2 muzzle, Sighting target, bool ducks)
    {
        var least = float.MaxValue;
        foreach (var aim in Aims.AsSpan(0, ducks ? 2 : Aims.Length))
            least = MathF.Min(least, Miss(ducks ? muzzle - new Vector2(0, 25 * terrain.Up) : muzzle, Direction(aim), target));
        return least;
    }

    /// <summary>The highest that is at most a step above the feet, and so far below.</summary>
    private Ledge? FloorAt(Vector2 feet, float half, float seconds, float depth, Ledge? passed)
    {
        var (floor, highest) = ((Ledge?)null, feet.Y - depth);
        foreach (var ledge in terrain.Ledges)
            if (ledge != passed && ledge.HeightAt(feet.X, half, seconds) is { } height && height >= highest && height <= feet.Y + HighestStep)
                (floor, highest) = (ledge, height);
        return floor;
    }

    private float Walk(Vector2 feet, float step, float seconds)
    {
        var x = feet.X + step;
        foreach (var (box, speed) in terrain.Walls)
            if (box.Moved(speed * seconds) is var wall && wall.MaxY > feet.Y + 9 && wall.MinY < feet.Y + Height
                && x + Half > wall.MinX && x - Half < wall.MaxX)
                x = feet.X < wall.Center.X ? wall.MinX - Half : wall.MaxX + Half;
        return x;
    }

    private bool HitsCeiling(Vector2 feet)
    {
        foreach (var ceiling in terrain.Ceilings)
            if (feet.X + Half > ceiling.MinX && feet.X - Half < ceiling.MaxX && feet.Y + Height > ceiling.MinY && feet.Y + Middle < ceiling.MinY)
                return true;
        return false;
    }
}
