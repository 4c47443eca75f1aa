namespace Game.Tests;

/// <summary>
/// A player of middling skill for any fight on foot. It looks ahead along everyone's way, compares what it could do now, and takes what
/// hurts least; meanwhile it shoots at the nearest enemy and parries what is pink. It sees what is on stage and plays with the buttons that
/// people use.
/// </summary>
/// <param name="announced">Where something is about to strike, as any player sees it coming.</param>
internal sealed class Understudy(PlayerId id, Func<IEnumerable<Rect>> announced)
{
    private const float LookAhead = 0.9f, Step = 1 / 30f;

    // How it moves, about
    private const float WalkSpeed = 490, DashSpeed = 1100, DashTime = 0.3f;
    private const float JumpSpeed = 1223, JumpHold = 0.16f, Gravity = 5992, FallSpeed = 1620;
    private const float ParryReach = 60;

    // What changes its speed faster did not fall: it took off, landed or bounced.
    private const float HardestPull = 10000;

    // What it cares for, in units of distance to the nearest danger
    private const float Enough = 120;
    private const float PainPerSecond = 1000;
    private const float Patience = 25, Resolve = 25;
    private const float Temptation = 300;
    private const float FearOfCorners = 0.05f;

    private static readonly Plan[] Plans =
    [
        new(0), new(1), new(-1),
        new(0, Jumps: true), new(1, Jumps: true), new(-1, Jumps: true),
        new(1, Dashes: true), new(-1, Dashes: true),
        new(0, Ducks: true),
    ];

    private readonly Dictionary<int, (Vector2 Place, Vector2 Speed, float Width)> seen = [];
    private Plan plan;
    private Vector2 place, speed;
    private bool isJumpHeld, hasDashed;

    private readonly record struct Plan(int Way, bool Jumps = false, bool Dashes = false, bool Ducks = false);

    private InputPlayer Hands => PlayerManager.GetPlayerInput(id);

    /// <summary>Once before each frame.</summary>
    public void Act()
    {
        if (PlayerManager.GetPlayer<LevelPlayerController>(id) is not { IsDead: false, levelStarted: true } me)
        {
            Press(new Plan(), shoots: false, jumps: false);
            return;
        }
        var now = me.transform.Position.AsVector2();
        (speed, place) = ((now - place) / Clock.Delta, now);
        hasDashed &= !me.motor.Grounded;

        var threats = Threats();
        plan = Plans.MaxBy(candidate => Worth(candidate, me, threats));
        var isInParryReach = !me.motor.Grounded
            && threats.Exists(threat => threat.IsPink && Distance(threat.Box, Body(place)) < ParryReach);

        // With nothing better to do it faces the enemy and spends what the meter has.
        var (way, isIdle) = (plan.Way, plan is { Way: 0, Jumps: false } && me.motor.Grounded);
        if (isIdle && Prey() is { } prey && MathF.Sign(prey.transform.Position.X - place.X) is var there
            && there != me.motor.TrueLookDirection.x)
            way = there;
        else if (isIdle && me.stats.CanUseEx)
            Hands.Tap(BrimbleButton.Super);
        Press(plan with { Way = way }, shoots: true, jumps: !isJumpHeld && (plan.Jumps || isInParryReach));
    }

    private static Rect Body(Vector2 feet, bool ducks = false) => new(feet.X - 25, feet.Y + 10, feet.X + 25, feet.Y + (ducks ? 45 : 110));

    private static float Distance(Rect a, Rect b)
    {
        var x = MathF.Max(0, MathF.Max(a.MinX - b.MaxX, b.MinX - a.MaxX));
        var y = MathF.Max(0, MathF.Max(a.MinY - b.MaxY, b.MinY - a.MaxY));
        return MathF.Sqrt(x * x + y * y);
    }

    /// <summary>Below 0 the deeper one stands in it: where every way hurts, one still leads out sooner.</summary>
    private static float Depth(Rect box, float x) => x < box.MinX || x > box.MaxX ? 0 : -MathF.Min(x - box.MinX, box.MaxX - x);

    private DamageReceiver? Prey() => World.FindAll<DamageReceiver>()
        .FindAll(static enemy => enemy is { type: DamageReceiver.Type.Enemy, Enabled: true }
            && enemy.GetAll<Collider>().Any(static collider => collider is { Enabled: true, Bounds.Width: > 0 }))
        .MinBy(enemy => MathF.Abs(enemy.transform.Position.X - place.X));

    private void Press(Plan plan, bool shoots, bool jumps)
    {
        Hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), plan.Way);
        Hands.SetAxis(nameof(BrimbleButton.MoveVertical), plan.Ducks ? -1 : 0);
        Hold(BrimbleButton.Shoot, shoots);
        Hold(BrimbleButton.Jump, isJumpHeld = jumps);
        if (!plan.Dashes)
            return;
        Hands.Tap(BrimbleButton.Dash);
        hasDashed = true;
    }

    private void Hold(BrimbleButton button, bool held)
    {
        if (held)
            Hands.Press(button);
        else
            Hands.Release(button);
    }

    private List<Threat> Threats()
    {
        var threats = announced().Select(static place => new Threat(place) { IsAnnounced = true }).ToList();
        foreach (var collider in World.FindAll<Collider>())
        {
            if (collider.SceneObject.Tag is not (nameof(Tags.Enemy) or nameof(Tags.EnemyProjectile))
                || collider is not { Enabled: true, Bounds.Width: > 0 })
                continue;
            var (box, now) = (collider.Bounds, collider.Transform.Position.AsVector2());
            var (before, speedBefore, width) = seen.GetValueOrDefault(collider.Id, (now, default, 0));
            var speed = (now - before) / Clock.Delta;
            var isFlying = speed.Y != 0 && speedBefore.Y != 0 && Vector2.Distance(speed, speedBefore) < HardestPull * Clock.Delta;

            // Soft bodies spread when they land.
            width = MathF.Max(width, box.Width);
            seen[collider.Id] = (now, speed, width);
            threats.Add(new(new(box.Center.X - width / 2, box.MinY, box.Center.X + width / 2, box.MaxY))
            {
                Speed = speed,
                Fall = isFlying ? (speed.Y - speedBefore.Y) / Clock.Delta : 0,
                IsPink = collider.Get<AbstractProjectile>() is { CanParry: true },
            });
        }
        return threats;
    }

    private float Worth(Plan candidate, LevelPlayerController me, List<Threat> threats)
    {
        var (motor, level) = (me.motor, Level.Current!);
        if (((candidate.Jumps || candidate.Ducks) && !motor.Grounded) || (candidate.Dashes && (motor.Dashing || hasDashed)))
            return float.MinValue;

        var feet = place;
        var rise = candidate.Jumps ? JumpSpeed : motor.Grounded ? 0 : speed.Y;
        var (room, pain, parries) = (Enough, 0f, false);
        for (var time = 0f; time < LookAhead; time += Step)
        {
            var isDashing = candidate.Dashes && time < DashTime;
            if (isDashing)
                rise = 0;
            else if (!candidate.Jumps || time > JumpHold)
                rise = MathF.Max(rise - Gravity * Step, -FallSpeed);
            feet.X = Math.Clamp(feet.X + candidate.Way * (isDashing ? DashSpeed : WalkSpeed) * Step, level.Left + 25, level.Right - 25);
            feet.Y = MathF.Max(level.Ground, feet.Y + rise * Step);
            foreach (var threat in threats)
            {
                var box = threat.At(time);
                var distance = Distance(box, Body(feet, candidate.Ducks));
                if (threat.IsPink && !isDashing)
                {
                    if (!parries && distance <= ParryReach / 2 && feet.Y > level.Ground)
                        (parries, rise) = (true, FallSpeed);
                    continue;
                }
                if (distance <= 0)
                    pain += threat.IsAnnounced ? Step / 3 : LookAhead - time + Step;
                room = MathF.Min(room, distance + Depth(box, feet.X));
            }
        }
        return room - pain * PainPerSecond
            + (parries ? Temptation : 0)
            + (candidate == plan ? Resolve : 0)
            + (candidate is { Way: 0, Jumps: false } ? Patience : 0)
            - MathF.Abs(feet.X) * FearOfCorners;
    }

    /// <summary>Something that hurts, and the way it will take.</summary>
    private readonly record struct Threat(Rect Box)
    {
        public Vector2 Speed { get; init; }

        /// <summary>Its acceleration downwards, below 0.</summary>
        public float Fall { get; init; }

        public bool IsPink { get; init; }

        /// <summary>It will hurt there soon, not yet.</summary>
        public bool IsAnnounced { get; init; }

        public Rect At(float time)
        {
            if (Fall < 0)
            {
                var height = Box.MinY - Level.Current!.Ground;
                time = MathF.Min(time, (Speed.Y + MathF.Sqrt(MathF.Max(0, Speed.Y * Speed.Y - 2 * Fall * height))) / -Fall);
            }
            return Box.Moved(new(Speed.X * time, Speed.Y * time + Fall * time * time / 2));
        }
    }
}
