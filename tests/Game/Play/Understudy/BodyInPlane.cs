/*
 * Steers an aeroplane by trying out a fixed set of short stick movements and following the one
 * that promises most. Think weighs the candidates by simulating each with Weigh and keeps the
 * winner in plan; Move then plays one frame of it and counts it down, so an unchanged plan resumes
 * where it stopped. Move also measures, through Feel, how the aeroplane answered the last step,
 * and the place, lead and wind found there feed the next simulation. Move must therefore run once
 * a frame, since the step it remembers is a single frame's.
 */
namespace Game.Tests;

/// <summary>Flies eight ways, shrinks where it gets tight, parries, and lines up with its target from the left.</summary>
public sealed class BodyInPlane(AbstractPlayerController me) : UnderstudyBody
{
    // How it flies: the stick moves a point, and the aeroplane follows that.
    private const float Speed = 520, ShrunkSpeed = 720, Diagonal = 0.75f, CatchUp = 0.25f;
    private const int FramesBetweenParries = 40, FramesBetweenShrinks = 18;

    // Larger than it is, by what may pass between two frames that it foresees.
    private static readonly Vector2 Size = new(110, 90), ShrunkSize = new(80, 55);

    /// <summary>
    /// Weights in units of distance. WeakShots is charged for a shrinking plan, or, while already
    /// small and in a tight spot, for one that doesn't shrink.
    /// </summary>
    private const float Patience = 10, Resolve = 10, WeakShots = 70, Homesickness = 0.06f;

    /// <summary>
    /// The two plans with 0 frames stay put. The others hold one of eight directions for a while
    /// and then let go, so short and long evasions compete.
    /// </summary>
    private static readonly Plan[] Plans =
    [
        new(0, 0, 0, false), new(0, 0, 0, true),
        .. from x in new[] { 0, 1, -1 }
           from y in new[] { 0, 1, -1 }
           where x != 0 || y != 0
           from shrinks in new[] { false, true }
           from frames in shrinks ? new[] { 9, 26 } : [3, 9, 20, 44]
           select new Plan(x, y, frames, shrinks),
    ];

    // Where all of those hurt, it looks closely for a gap above and below.
    private static readonly Plan[] Squeezes =
    [
        .. from y in new[] { 1, -1 }
           from frames in Enumerable.Range(1, 40)
           select new Plan(0, y, frames, true),
    ];

    private Plan plan;
    /// <summary>
    /// In order: the position at the last Move, the point that the aeroplane follows, the stick's
    /// last step, and the smoothed drift per frame.
    /// </summary>
    private Vector2 place = me.transform.Position.AsVector2(), lead, steered, wind;
    private int sinceParry = FramesBetweenParries;
    private int untilShrink;
    private bool isSafe, isShrunk;

    private readonly record struct Plan(int X, int Y, int Frames, bool Shrinks)
    {
        /// <summary>
        /// The way for one frame. On a diagonal each axis gets three quarters of the speed: 520
        /// becomes 390 both ways.
        /// </summary>
        public Vector2 Step => new Vector2(X, Y) * ((Shrinks ? ShrunkSpeed : Speed) * (X != 0 && Y != 0 ? Diagonal : 1) * Clock.Delta);
    }

    public override bool IsStanding => true;

    /// <summary>Where it can get to.</summary>
    public static Rect Sky =>
        Level.Current is { } level ? new(level.Left + 70, level.Ground + 35, level.Right - 30, level.Ceiling - 65) : default;

    public override void Think(Eyes eyes, Goal goal)
    {
        Mind(eyes, Rect.Around(me.center.AsVector2(), new(1200)));
        var (worth, room) = Weigh(plan, eyes, goal);
        // The plan under way starts with a bonus, so a rival must be clearly better and the choice
        // doesn't flicker between near equals.
        worth += Resolve;
        Consider(Plans);
        // The squeezes must beat the worth already reached; if none does, the earlier choice
        // stands.
        if (room <= 0)
            Consider(Squeezes);
        isSafe = room > Enough / 2;

        void Consider(Plan[] candidates)
        {
            foreach (var candidate in candidates)
                if (Weigh(candidate, eyes, goal) is var outcome && outcome.Worth > worth)
                    (plan, worth, room) = (candidate, outcome.Worth, outcome.Room);
        }
    }

    public override Grip Move(Eyes eyes, Goal goal)
    {
        Feel();
        var parries = ++sinceParry > FramesBetweenParries
            && PinkInReach(goal, me.center.AsVector2(), 2 * Eyes.Stride, ParryReach + 15) is not null;
        // A parry takes precedence: Dash is withheld in the same frame, which also ends a shrink
        // and starts its pause.
        if (parries)
            sinceParry = 0;
        var isInLine = goal.Target is { } target && Miss(me.center.AsVector2(), Vector2.UnitX, target) < 30;
        var shrinks = (plan.Shrinks || goal.Errand is { IsDucking: true }) && untilShrink <= 0;
        var grip = new Grip { Jump = parries, Dash = shrinks && !parries, HasLeisure = isSafe && isInLine && !shrinks };
        (untilShrink, isShrunk) = (isShrunk && !grip.Dash ? FramesBetweenShrinks : untilShrink - 1, grip.Dash);
        // Kept for the next Feel, which subtracts it from the movement seen. It must be taken
        // before the plan is counted down.
        steered = plan.Frames > 0 ? plan.Step : default;
        if (plan.Frames > 0)
            (grip.X, grip.Y, plan) = (plan.X, plan.Y, plan with { Frames = plan.Frames - 1 });
        return grip;
    }

    /// <summary>Whatever moves it besides the stick is wind.</summary>
    private void Feel()
    {
        var now = me.transform.Position.AsVector2();
        // Undoes the following: the aeroplane covers a quarter of the way to the point in a frame,
        // so a move of 5 means that the point was 20 ahead of the old place.
        var ahead = place + (now - place) / CatchUp;
        var push = ahead - lead - steered;
        // Near the border the point is held back, and a jump beyond a normal frame's step is no
        // drift, so neither counts. The rest blends in by a tenth a frame.
        if (Sky.Grown(-10).Contains(ahead) && push.Length() < Speed * Clock.Delta)
            wind = Vector2.Lerp(wind, push, 0.1f);
        (place, lead) = (now, Vector2.Distance(ahead, now) < Speed ? ahead : now);
    }

    private (float Worth, float Room) Weigh(Plan candidate, Eyes eyes, Goal goal)
    {
        var (outlook, sky, offset) = (new Outlook(), Sky, me.collider.Offset);
        var (plane, point) = (me.transform.Position.AsVector2(), lead);
        for (var frame = 0; frame < Eyes.FramesAhead; frame++)
        {
            point = Vector2.Clamp(point + wind + (frame < candidate.Frames ? candidate.Step : default), sky.Min, sky.Max);
            var next = Vector2.Lerp(plane, point, CatchUp);
            // A solid stops it only from outside. If it already overlaps one it may move on, or it
            // could never get out.
            plane = IsBlocked(eyes, next + offset, frame) && !IsBlocked(eyes, plane + offset, frame) ? plane : next;
            if (frame % Eyes.Stride == 0)
                continue;

            var center = plane + offset;
            // A parry is foreseen only once the pause since the last will be over, and at most one
            // for each plan.
            if (outlook.Parried is null && !candidate.Shrinks && sinceParry + frame > FramesBetweenParries
                && PinkInReach(goal, center, frame + 1, ParryReach + 10) is { } pink)
            {
                (outlook.Parried, outlook.Gain) = (pink, outlook.Gain + Temptation / 2);
                if (pink == goal.Pink)
                    outlook.Arrive(frame);
            }
            // The small outline counts only from the frame in which shrinking is possible again;
            // until then the full one is at risk.
            Risk(ref outlook, Rect.Around(center, candidate.Shrinks && frame >= untilShrink ? ShrunkSize : Size), frame + 1);
        }

        if (goal.Place is { } there)
            outlook.Gain -= outlook.HasArrived ? 0
                : Vector2.Distance(goal.Errand!.Deed == Errand.Deeds.Stand ? plane : plane + offset, there);
        else
            outlook.Gain += (candidate.Frames <= 0 ? Patience : 0)
                - Homesickness * Vector2.Distance(plane, new(sky.MinX + sky.Width / 5, sky.Center.Y - Apart(me)));
        if (goal.Target is { } target && Miss(plane + offset, Vector2.UnitX, target) is var miss and > 0)
            outlook.Gain -= (Appetite(goal) + (goal.Place is null ? 0.2f : 0)) * (miss + 30);

        // Once small it stays so while it is tight, for it can't shrink again at once.
        outlook.Gain -= candidate.Shrinks != (isShrunk && outlook.Room < Enough / 2) ? WeakShots : 0;
        return (outlook.Worth(goal), outlook.Room);
    }

    /// <summary>
    /// Uses half the full height, 45, around the center, even when small. The frame matters because
    /// solids move.
    /// </summary>
    private static bool IsBlocked(Eyes eyes, Vector2 center, int frame)
    {
        foreach (var solid in eyes.Solids)
            if (Eyes.Distance(solid.At(frame), center) < Size.Y / 2)
                return true;
        return false;
    }
}
