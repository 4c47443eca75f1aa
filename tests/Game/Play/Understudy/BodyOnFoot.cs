/*
 * Plays a walking figure by simulating many short plans and following the best. Think surveys the
 * terrain, weighs each permitted plan with Weigh and keeps the winner; Move turns its first frame
 * into a Grip and shifts it one frame on. Weigh lets a Ghost run through the plan, Begin copying
 * the present state of the motor into it and Step moving it frame by frame over ledges, walls and
 * ceilings. The simulation works in the terrain's flipped coordinates, where up is up under either
 * gravity, and flips back before it meets threats and targets. Think and Move share the plan and
 * the counters for a held jump and a running dash.
 */
namespace Game.Tests;

/// <summary>Walks, ducks, jumps high and low, dashes, drops through platforms, parries, and aims eight ways.</summary>
/// <param name="size">Of its body, against the usual one.</param>
public class BodyOnFoot(LevelPlayerController me, float size = 1) : UnderstudyBody
{
    // How it moves; a fall is a share of the fastest, as in the motor.
    private readonly float WalkSpeed = me.motor.properties.moveSpeed, DashSpeed = me.motor.properties.dashSpeed;
    /// <summary>
    /// Gained per second as a share of the fastest fall. With a fastest fall of 1620 it comes to
    /// about 5992 units per second squared, and full speed is reached from rest in about 0.27
    /// seconds.
    /// </summary>
    private readonly float FallSpeed = me.motor.properties.maxSpeedY, Gravity = 3.6986f * (me.motor.properties.maxSpeedY / 1620);
    private readonly bool parriesByItself = me.stats.Loadout?.charm == Charm.charm_parry_plus;
    private readonly float JumpFall = me.motor.properties.jumpPower, ParryFall = me.motor.properties.parryPower;
    private readonly float Half = 25 * size, Height = 115 * size, Middle = 55 * size;
    /// <summary>
    /// All in frames. Never lies so far back that a dash from there ends at -81, before frame 0, so
    /// DashesAt needs no special case.
    /// </summary>
    private const int Tap = 2, Full = 10, DashFrames = 19, FramesToParry = 4, TopOfJump = 21, Never = -100;
    private const float HighestStep = 20, DeepestStep = 30;

    // A plan is followed until the feet are down again, or a leap would never see its pit.
    private const int MostFrames = 110;

    /// <summary>
    /// Weights in units of distance. The fear of pits dwarfs the others, so that a gain in aim or
    /// way can't pay for a fall.
    /// </summary>
    private const float Patience = 25, Resolve = 15, Bother = 10, FearOfPits = 30000, FearOfCorners = 0.05f;
    private const float EnoughForTheBold = 80;

    /// <summary>
    /// Standing, dropping, jumping and ducking on the spot, then for both directions walks and
    /// leaps of several lengths, with dashes early, midway or late. Each plan costs a whole
    /// simulation whenever Think runs.
    /// </summary>
    private static readonly Plan[] Plans =
    [
        new(0), new(0, Drops: true), new(0, Jump: Tap), new(0, Jump: Full), new(0, Ducks: true),
        .. new[] { 1, -1 }.SelectMany(static way => (Plan[])
        [
            .. new[] { 3, 9, 18, 30, 54 }.SelectMany(frames => new[] { 0, Tap, Full }.Select(jump => new Plan(way, frames, jump))),
            new(way, 0, DashAt: 0), new(way, MostFrames, DashAt: 0), new(way, MostFrames, DashAt: 9),
            new(way, 36, Full, DashAt: 18), new(way, 66, Full, DashAt: 18), new(way, 66, Full, DashAt: 30),
            new(way, 30, Full, Waits: 9), new(way, 54, Full, Waits: 9), new(way, 54, Full, DashAt: 18, Waits: 18),
        ]),
    ];

    // Told to keep low, it also knows that a dash can begin and end in a crouch.
    private static readonly Plan[] LowPlans = [.. Plans, new(1, DashAt: 0, Ducks: true), new(-1, DashAt: 0, Ducks: true)];

    // Standing its ground, it also knows that a jump can wait.
    private static readonly Plan[] BoldPlans =
    [
        .. Plans,
        .. from at in new[] { 6, 12, 21, 30 }
           from jump in new[] { Tap, Full }
           from way in new[] { 0, 1, -1 }
           select new Plan(way, way == 0 ? 0 : at + (jump == Tap ? 24 : 36), jump, Waits: at, JumpAt: at),
    ];

    /// <summary>
    /// The two level aims must stay first: LeastMiss takes just those when ducking.
    /// </summary>
    private static readonly (int X, int Y)[] Aims = [(1, 0), (-1, 0), (0, 1), (1, 1), (-1, 1), (1, -1), (-1, -1), (0, -1)];

    private readonly Terrain terrain = new();
    private Plan plan = new(0);
    /// <summary>
    /// The forces on the body as the motor sums them; a lifting one acts on height instead of
    /// sideways.
    /// </summary>
    private (float Ground, float Air, bool IsLifting) wind;
    private (float Left, float Right) room;
    /// <summary>
    /// Frames for which the jump button is still to be held, and frames that the present dash has
    /// lasted.
    /// </summary>
    private int rising, dashing;
    private bool isJumpHeld, isSafe;

    /// <param name="Frames">For how long it goes that way.</param>
    /// <param name="Jump">For how many frames the button is held.</param>
    /// <param name="Waits">Of those frames, the first in which it only rises, to clear what stands right before it.</param>
    /// <param name="JumpAt">For how many frames it puts the jump off.</param>
    private readonly record struct Plan(
        int Way, int Frames = 0, int Jump = 0, int DashAt = Never, int Waits = 0, bool Ducks = false, bool Drops = false, int JumpAt = 0)
    {
        /// <summary>
        /// Whether the button is due in this very frame; a jump put off isn't yet.
        /// </summary>
        public bool TakesOff => (Jump > 0 && JumpAt == 0) || Drops;

        /// <summary>
        /// Such a plan can't start in the air. Once the jump is made, AFrameLater clears Jump, and
        /// the rest of the leap may go on.
        /// </summary>
        public bool NeedsFloor => Jump > 0 || Ducks || Drops;

        public bool IsStill => Frames <= 0 && DashAt < 0 && Jump == 0 && !Drops;

        /// <summary>
        /// Jump survives only while it is put off, since after the press the counter rising carries
        /// the hold. A jump put off by 6 is pressed in the seventh frame. A dash due now becomes
        /// Never, or it would be pressed again.
        /// </summary>
        public Plan AFrameLater => this with
        {
            Frames = Frames - 1,
            Waits = Waits - 1,
            Jump = JumpAt > 0 ? Jump : 0,
            JumpAt = Math.Max(0, JumpAt - 1),
            Drops = false,
            DashAt = DashAt > 0 ? DashAt - 1 : Never,
        };

        /// <summary>
        /// The direction is also given in the frame of the dash, so that a dash without any walking
        /// knows its way.
        /// </summary>
        public int WayAt(int frame) => (frame >= Waits && frame < Frames) || frame == DashAt ? Way : 0;
    }

    /// <summary>Itself, as it would be at some moment of a plan.</summary>
    private struct Ghost
    {
        public Vector2 Feet;
        /// <summary>
        /// Start stays the ledge on which the plan began; Floor is null while in the air.
        /// </summary>
        public Ledge? Start, Floor;
        /// <summary>
        /// Fall is a share of the fastest fall and rises when below 0. Foothold is how far beside a
        /// ledge the feet may come down; a negative one demands that much ground inside the edge.
        /// </summary>
        public float Fall, Foothold;
        /// <summary>
        /// Rise is the frame at which the jump's push ends. DashAt may be negative for a dash
        /// already under way.
        /// </summary>
        public int Rise, DashAt, DashWay;
        public bool CanParry;

        public readonly bool DashesAt(int frame) => frame >= DashAt && frame < DashAt + DashFrames;
    }

    /// <summary>It lets what rolls at it come near, and jumps then. Otherwise it runs away for as long as there is room.</summary>
    public bool StandsItsGround { get; init; }

    public override bool IsStanding => Motor.Grounded;

    protected LevelPlayerController Player => me;

    private LevelPlayerMotor Motor => me.motor;

    private Vector2 Feet => terrain.Flip(me.transform.Position.AsVector2());

    public override void Think(Eyes eyes, Goal goal)
    {
        // Comes first, because the ways, the flipped feet and the simulation all rest on this
        // survey.
        terrain.Survey(eyes, me.transform.Position.AsVector2(), (int)Motor.GravityReversalMultiplier);
        if (goal.Place is { } place)
            terrain.FindWaysTo(terrain.Flip(place), goal.Errand!.Deed == Errand.Deeds.Stand);
        Mind(eyes, Rect.Around(me.center.AsVector2(), new(1600, 1300)));
        wind = Motor.velocityManager.SumForces();
        // The maximum keeps the right bound from falling below the left one in a very narrow
        // level, where Math.Clamp would throw.
        room = (Level.Current!.Left + Half, MathF.Max(Level.Current.Left + Half, Level.Current.Right - Half));

        // In a chain of parries the one dash must be kept for the widest gap.
        var mayDash = Motor.CanDash && (goal.Pink is null || !Motor.Grounded || goal.Stuck > 1);
        // A plan that needs a floor is given up in the air for standing still, which can be
        // weighed anywhere.
        var best = Motor.Grounded || !plan.NeedsFloor ? plan : new(0);
        var (worth, clearance) = Weigh(best, goal);
        // The plan under way gets a head start, so that it is left only for something clearly
        // better.
        worth += Resolve;
        foreach (var candidate in goal.Errand is { IsDucking: true } ? LowPlans : StandsItsGround ? BoldPlans : Plans)
            if ((Motor.Grounded || !candidate.NeedsFloor) && (candidate.DashAt == Never || mayDash)
                && Weigh(candidate, goal) is var outcome && outcome.Worth > worth)
                (best, worth, clearance) = (candidate, outcome.Worth, outcome.Room);
        (plan, isSafe) = (best, clearance > Enough / 2);
    }

    public override Grip Move(Eyes eyes, Goal goal)
    {
        dashing = Motor.Dashing ? dashing + 1 : 0;
        var grip = new Grip { X = plan.WayAt(0), Dash = plan.DashAt == 0 };
        var takesOff = plan.TakesOff && Motor.Grounded;
        var (center, heading) = (me.center.AsVector2(), terrain.Flip(Motor.velocityManager.Total) * Clock.Delta);
        // Looks at the present spot first, then four frames ahead along the present movement.
        var parries = !Motor.Grounded && Motor.CanParry && !Motor.Dashing
            && (PinkInReach(goal, center, 0) ?? PinkInReach(goal, center + heading * FramesToParry, FramesToParry)) is not null;
        if (takesOff || parries)
        {
            // A new press needs the button let go first.
            grip.Jump = !isJumpHeld;
            // This frame is the first of the hold, so a full jump of 10 leaves 9. A parry needs no
            // hold, and a press that must wait for the release starts none.
            rising = grip.Jump && takesOff ? plan.Jump - 1 : 0;
        }
        else
            grip.Jump = rising-- > 0;

        if (plan.Ducks || plan.Drops || (plan.IsStill && goal.Errand is { IsDucking: true }))
            grip.Y = -terrain.Up;
        else if (!takesOff && !grip.Dash && goal.Target is { } target)
            Aim(ref grip, target);

        isJumpHeld = grip.Jump;
        // If the button was still down, this frame only lets go of it. The plan stays as it is,
        // and the take-off comes in the next frame.
        if (!takesOff || grip.Jump)
            plan = plan.AFrameLater;
        return grip;
    }

    private static Vector2 Direction((int X, int Y) aim) => Vector2.Normalize(new(aim.X, aim.Y));

    /// <summary>On the spot it has all eight ways; on the move only those that keep it moving.</summary>
    protected virtual void Aim(ref Grip grip, Sighting target)
    {
        // Standing means on the ground without a walking direction; only then may the aim set X
        // too.
        var (muzzle, stands) = (me.center.AsVector2(), grip.X == 0 && Motor.Grounded);
        var (best, least) = ((X: grip.X, Y: 0), float.MaxValue);
        foreach (var aim in Aims)
        {
            var isLevel = aim.Y == 0 && grip.X == 0 && aim.X == Motor.TrueLookDirection.x;
            // On the move the aim must keep the walking direction and not point down. In the air
            // without a direction this leaves straight up, and level the way it looks.
            var isPossible = stands || isLevel || (aim.X == grip.X && aim.Y * terrain.Up >= 0);
            if (isPossible && Miss(muzzle, Direction(aim), target) is var miss && miss < least)
                (best, least) = (aim, miss);
        }
        grip.Y = best.Y;
        // The direction now serves the aim, and Lock goes with it. Leisure needs a safe place, a
        // miss below 30 and a plan that stays put.
        if (stands)
            (grip.X, grip.Lock, grip.HasLeisure) = (best.X, true, isSafe && least < 30 && plan.IsStill);
    }

    private (float Worth, float Room) Weigh(Plan candidate, Goal goal)
    {
        var ghost = Begin(candidate);
        // What can't be done at all gets the lowest worth and no room, without a simulation.
        if ((candidate.Drops && ghost.Start is not { CanDrop: true }) || (candidate.Ducks && !Motor.properties.ducksAndLocks))
            return (float.MinValue, 0);

        var (outlook, missOnTheWay, frame) = (new Outlook(), float.MaxValue, 0);
        // With something pink as the goal, only the parry of it counts as arriving, so the place
        // isn't checked.
        var (touches, spot) = (goal.Errand?.Deed == Errand.Deeds.Touch, goal.Pink is null ? goal.Place : null);
        // Goes on past the usual outlook while the ghost is in the air, up to MostFrames, so that
        // a leap is judged by where it comes down.
        for (; frame < Eyes.FramesAhead || (ghost.Floor is null && frame < MostFrames); frame++)
        {
            Step(ref ghost, candidate, frame);
            if (ghost.Feet.Y <= terrain.PitLine)
            {
                // Whoever sends it to parry over a pit knows how it goes on.
                outlook.Pain += outlook.HasArrived && goal.Pink is not null ? Bother : FearOfPits;
                break;
            }
            if (frame % Eyes.Stride == 0)
                continue;

            var (center, dashes) = (CenterOf(ghost), ghost.DashesAt(frame));

            // Who lets things come so near must know that a parry is a second press, some frames after the first.
            var isStillJumping = StandsItsGround && candidate.Jump > 0 && frame < candidate.JumpAt + FramesToParry;
            // The same pink thing isn't parried twice in a row; another may follow, which makes
            // chains possible. A parry throws the ghost up anew and ends the push of the jump.
            if (ghost is { Floor: null, CanParry: true } && !dashes && !isStillJumping
                && PinkInReach(goal, center, frame + 1) is { } pink && pink != outlook.Parried)
            {
                outlook.Gain += outlook.Parried is null && goal.Place is null ? Temptation : 0;
                (outlook.Parried, ghost.Fall, ghost.Rise) = (pink, ParryFall, 0);
                if (pink == goal.Pink)
                    outlook.Arrive(frame);
            }
            // Beyond the usual outlook only the landing matters; threats aren't foreseen that far.
            if (frame < Eyes.FramesAhead)
                Risk(ref outlook, terrain.Flip(Shape(ghost.Feet, dashes || candidate.Ducks, ghost.Floor is null)), frame + 1);
            // Touching is measured from the center in any state, otherwise the feet must be on a
            // floor. The limit is narrower than Near, so a close call isn't taken for an arrival.
            if (spot is { } there && (touches || ghost.Floor is not null)
                && Vector2.Distance(touches ? center : terrain.Flip(ghost.Feet), there) < Goal.Near * 0.8f)
                outlook.Arrive(frame);
            if (frame == TopOfJump && goal.Target is { } prey)
                missOnTheWay = LeastMiss(center, prey, candidate.Ducks);
        }

        var level = Level.Current!;
        // The way left counts in full, or a twentieth after arriving. The feet are moved back by
        // what the ledge has travelled, for the ways were found with the ledges where they are
        // now: at speed 100, half a second takes back 50.
        if (goal.Place is not null)
            outlook.Gain -= (outlook.HasArrived ? 0.05f : 1)
                * terrain.WayFrom(ghost.Floor, ghost.Feet - (ghost.Floor?.Speed ?? default) * frame * Clock.Delta);
        else if (candidate.IsStill || candidate.JumpAt > 0)
            outlook.Gain += Patience;
        if (goal.Errand is null && level.type == Level.Type.Battle)
            outlook.Gain -= MathF.Abs(ghost.Feet.X - (level.Left + level.Right) / 2f - Apart(me)) * FearOfCorners;
        // Averages the miss at the end with the better of that and the one near the top of a jump,
        // plus 40 if the end misses. With 100 at the end and 20 on the way it is (100 + 20 + 40) /
        // 2 = 80, times the appetite.
        if (goal.Target is { } target && LeastMiss(CenterOf(ghost), target, candidate.Ducks) is var miss)
            outlook.Gain -= Appetite(goal) * (miss + MathF.Min(miss, missOnTheWay) + (miss > 0 ? 40 : 0)) / 2;
        // A jump costs 10 and a dash 20, but a dash costs 150 while something pink is the goal.
        outlook.Gain -= Bother * ((candidate.NeedsFloor ? 1 : 0) + (candidate.DashAt == Never ? 0 : goal.Pink is null ? 2 : 15));
        // Kept before the cap, since Think judges safety by the real distance. For one that stands
        // its ground, more than 80 earns nothing, so it has no reason to back away.
        var clearance = outlook.Room;
        if (StandsItsGround)
            outlook.Room = MathF.Min(clearance, EnoughForTheBold);
        return (outlook.Worth(goal), clearance);
    }

    private Ghost Begin(Plan candidate)
    {
        var floor = Motor.Grounded ? FloorAt(Feet, Half + 1, 0, DeepestStep, null) : null;
        var isRising = Motor.JumpState == LevelPlayerMotor.JumpManager.State.Hold;
        // A tap pushes for 3 frames and a full jump for 10, counted from JumpAt. A dash that has
        // lasted 5 frames starts at -6 and so ends after frame 12.
        return new()
        {
            Feet = Feet,
            Start = floor,
            Floor = candidate.TakesOff ? null : floor,
            Fall = Motor.Grounded ? 0 : Motor.velocityManager.y,
            Rise = candidate.Jump > 0 ? candidate.JumpAt + Math.Min(candidate.Jump + 1, Full) : isRising ? rising + 1 : 0,
            DashAt = Motor.Dashing ? -dashing - 1 : candidate.DashAt,
            DashWay = Motor.Dashing ? Motor.DashDirection : candidate.Way,
            CanParry = Motor.CanParry || Motor.Grounded || parriesByItself,

            // It takes off only for a sure landing; once in the air, a toe on the edge will do.
            Foothold = Motor.Grounded ? -10 : Half - 10,
        };
    }

    private void Step(ref Ghost ghost, Plan candidate, int frame)
    {
        var (seconds, dashes) = ((frame + 1) * Clock.Delta, ghost.DashesAt(frame));
        if (candidate.Jump > 0 && frame == candidate.JumpAt)
            ghost.Floor = null;
        // The first and last frames of a dash don't move it, which leaves 17 of 19.
        var own = !dashes ? candidate.WayAt(frame) * WalkSpeed
            : frame == ghost.DashAt || frame == ghost.DashAt + DashFrames - 1 ? 0
            : ghost.DashWay * DashSpeed;
        var carried = (ghost.Floor?.Speed.X ?? 0) + (wind.IsLifting ? 0 : ghost.Floor is null ? wind.Air : wind.Ground);
        // Walls are taken where they will be after this frame, and the result is kept within the
        // level.
        ghost.Feet.X = Math.Clamp(Walk(ghost.Feet, (own + carried) * Clock.Delta, seconds), room.Left, room.Right);

        if (ghost.Floor is null)
        {
            // The push holds the speed of the jump until Rise, then gravity takes over. A dash
            // suspends falling.
            ghost.Fall = dashes ? 0 : MathF.Min(1, (frame < ghost.Rise ? JumpFall : ghost.Fall) + Gravity * Clock.Delta);
            ghost.Feet.Y += ((wind.IsLifting ? wind.Air : 0) - FallSpeed * MathF.Max(ghost.Fall, -1)) * Clock.Delta;
            if (ghost.Fall < 0 && HitsCeiling(ghost.Feet))
                (ghost.Fall, ghost.Rise) = (0, 0);
            // It lands only when no longer rising, so it passes up through ledges. The ledge it
            // drops from is left out, or it would land there at once.
            if (ghost.Fall >= 0)
                ghost.Floor = FloorAt(ghost.Feet, ghost.Foothold, seconds, HighestStep / 2, candidate.Drops ? ghost.Start : null);
        }
        else
        {
            // Standing still where it began, it keeps its footing even at the very edge, so that
            // staying isn't foreseen as a fall. Having walked, it needs 11 units more.
            ghost.Floor = FloorAt(ghost.Feet, ghost.Floor == ghost.Start && own == 0 ? Half + 1 : Half - 10, seconds, DeepestStep, null);
            (ghost.Fall, ghost.CanParry) = (0, true);
        }
        // Sets the feet on the floor, which follows slopes and moving ledges; in the air the
        // height stays.
        ghost.Feet.Y = ghost.Floor?.HeightAt(ghost.Feet.X, Half + 1, seconds) ?? ghost.Feet.Y;
    }

    private Vector2 CenterOf(Ghost ghost) => terrain.Flip(ghost.Feet + new Vector2(0, Middle));

    /// <summary>
    /// Lowest while ducking or dashing, 45, then 90 in the air and 115 on the ground, each times
    /// the size.
    /// </summary>
    private Rect Shape(Vector2 feet, bool isLow, bool isInAir) =>
        new(feet.X - Half, feet.Y + 8 * size, feet.X + Half, feet.Y + (isLow ? 45 * size : isInAir ? 90 * size : Height));

    protected virtual float LeastMiss(Vector2 muzzle, Sighting target, bool ducks)
    {
        var least = float.MaxValue;
        // When ducking, only the level aims count, from a muzzle 25 lower.
        foreach (var aim in Aims.AsSpan(0, ducks ? 2 : Aims.Length))
            least = MathF.Min(least, Miss(ducks ? muzzle - new Vector2(0, 25 * terrain.Up) : muzzle, Direction(aim), target));
        return least;
    }

    /// <summary>The highest that is at most a step above the feet, and so far below.</summary>
    private Ledge? FloorAt(Vector2 feet, float half, float seconds, float depth, Ledge? passed)
    {
        // The lower limit rises to each ledge found, so the last one accepted is the highest
        // within reach.
        var (floor, highest) = ((Ledge?)null, feet.Y - depth);
        foreach (var ledge in terrain.Ledges)
            if (ledge != passed && ledge.HeightAt(feet.X, half, seconds) is { } height
                && height >= highest && height <= feet.Y + HighestStep)
                (floor, highest) = (ledge, height);
        return floor;
    }

    private float Walk(Vector2 feet, float step, float seconds)
    {
        // Walls that end within 9 units above the feet don't stop it. Others push it back to the
        // side on which the feet stood, each checked against the position already corrected.
        var x = feet.X + step;
        foreach (var (box, speed) in terrain.Walls)
            if (box.Moved(speed * seconds) is var wall && wall.MaxY > feet.Y + 9 && wall.MinY < feet.Y + Height
                && x + Half > wall.MinX && x - Half < wall.MaxX)
                x = feet.X < wall.Center.X ? wall.MinX - Half : wall.MaxX + Half;
        return x;
    }

    private bool HitsCeiling(Vector2 feet)
    {
        // Counts only an underside between the middle and the top of the body, so one already
        // below the middle doesn't stop the rise.
        foreach (var ceiling in terrain.Ceilings)
            if (feet.X + Half > ceiling.MinX && feet.X - Half < ceiling.MaxX
                && feet.Y + Height > ceiling.MinY && feet.Y + Middle < ceiling.MinY)
                return true;
        return false;
    }
}
