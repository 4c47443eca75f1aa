namespace Game.Tests;

/// <summary>The stick and the buttons for one frame.</summary>
/// <param name="HasLeisure">It is safe and has its target in line: time for an EX shot.</param>
public record struct Grip(int X, int Y, bool Jump, bool Dash, bool Lock, bool HasLeisure);

/// <summary>How a test player gets about. It plays every plan through in its head, beside all that moves, and takes the best.</summary>
public abstract class UnderstudyBody
{
    // What it cares for, in units of distance to the nearest danger
    protected const float Enough = 120;
    protected const float Temptation = 200, Arrival = 500;
    private const float PainPerFrame = 20;

    protected const float ParryReach = 55;

    // Where no way round shows, it goes through in the end.
    private const float SecondsOfCaution = 2;

    // A full breath, and the cool-down before it.
    private const int FramesToCharge = 82;

    public Weapon Weapon { get; set; }

    /// <summary>With floor under its feet, if it needs any.</summary>
    public abstract bool IsStanding { get; }

    /// <summary>What may come near while it looks ahead.</summary>
    protected List<Sighting> Threats { get; } = [];

    protected float Range => Weapon switch
    {
        Weapon.level_weapon_spreadshot => 300,
        Weapon.level_weapon_arc or Weapon.level_weapon_bouncer or Weapon.level_weapon_boomerang or Weapon.level_weapon_wide_shot => 450,
        _ => 1100,
    };

    /// <summary>Chooses a plan, whenever the eyes have looked.</summary>
    public abstract void Think(Eyes eyes, Goal goal);

    /// <summary>One frame of that plan.</summary>
    public abstract Grip Move(Eyes eyes, Goal goal);

    public virtual bool PullsTrigger(int frame) => Weapon != Weapon.level_weapon_charge || frame % FramesToCharge > 1;

    /// <summary>Two who think alike would stand on one spot, and no boss would ever have to choose.</summary>
    protected static float Apart(AbstractPlayerController me) => !PlayerManager.Multiplayer ? 0 : me.id == PlayerId.PlayerOne ? -180 : 180;

    protected static float Caution(Goal goal) => MathF.Pow(0.25f, MathF.Max(0, goal.Stuck - SecondsOfCaution));

    /// <summary>The longer the boss goes unhurt, the more it does for a clear shot.</summary>
    protected static float Appetite(Goal goal) =>
        goal.Errand?.Deed == Errand.Deeds.Shoot ? 1 : goal.Place is null ? MathF.Min(0.05f + 0.3f * goal.Hunger, 2) : 0;

    protected void Mind(Eyes eyes, Rect reach)
    {
        Threats.Clear();
        foreach (var threat in eyes.Threats)
            if (threat.Sweep.Overlaps(reach))
                Threats.Add(threat);
    }

    /// <summary>By how much a shot from there would pass the target.</summary>
    protected float Miss(Vector2 muzzle, Vector2 direction, Sighting target)
    {
        const float FramesPerUnit = 0.03f;
        var box = target.At((int)(Eyes.Distance(target.Box, muzzle) * FramesPerUnit));
        var heart = Rect.Around(box.Center, box.Size * 0.7f);
        var nearest = Vector2.Clamp(muzzle, heart.Min, heart.Max);
        return MathF.Min(Pass(nearest), Pass(box.Center));

        float Pass(Vector2 point) =>
            Eyes.Distance(heart, muzzle + direction * Math.Clamp(Vector2.Dot(point - muzzle, direction), 0, Range));
    }

    /// <summary>The pink thing that a parry would meet then, of those that it wants.</summary>
    protected Sighting? PinkInReach(Goal goal, Vector2 center, int frame, float reach = ParryReach)
    {
        foreach (var threat in Threats)
            if ((threat.Tempts || threat == goal.Pink) && threat.DistanceAt(frame, Rect.Around(center, default)) < reach)
                return threat;
        return null;
    }

    /// <summary>Adds what one moment of a plan risks.</summary>
    protected void Risk(ref Outlook outlook, Rect body, int frame)
    {
        var around = body.Grown(Enough);
        foreach (var threat in Threats)
        {
            if (!threat.Hurts || threat == outlook.Parried || threat.At(frame) is var box && !box.Overlaps(around))
                continue;
            var distance = threat.DistanceAt(frame, body);
            if (distance <= 0)
            {
                outlook.Pain += threat.Collider is null ? PainPerFrame * 0.6f : PainPerFrame * (Eyes.FramesAhead - frame + Eyes.Stride);

                // Where every way hurts, one still leads out sooner.
                distance = -MathF.Max(0, MathF.Min(body.Center.X - box.MinX, box.MaxX - body.Center.X));
            }
            if (!threat.Tempts || distance <= 0)
                outlook.Room = MathF.Min(outlook.Room, distance);
        }
    }

    /// <summary>How a plan would turn out.</summary>
    protected struct Outlook()
    {
        public float Room = Enough, Pain, Gain;
        public Sighting? Parried;
        public bool HasArrived;

        public readonly float Worth(Goal goal) => (Room * (goal.Place is null ? 1 : 0.4f) - Pain) * Caution(goal) + Gain;

        public void Arrive(int frame)
        {
            if (!HasArrived)
                (HasArrived, Gain) = (true, Gain + Arrival - 4 * frame);
        }
    }
}
