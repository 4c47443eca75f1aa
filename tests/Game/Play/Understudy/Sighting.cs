namespace Game.Tests;

/// <summary>Something on stage, and the way it seems to take.</summary>
public sealed class Sighting(Collider? collider, Rect box)
{
    // What changes its speed faster did not fall or steer: it took off, landed or bounced.
    private const float HardestPull = 10000;
    private const float Fastest = 4000;

    private Vector2 place = collider?.Transform.Position.AsVector2() ?? default;
    private Vector2 pull;
    private float turn;
    private Vector2[]? way;

    /// <summary>None for a blow that is only announced.</summary>
    public Collider? Collider => collider;

    public Rect Box { get; private set; } = box;

    /// <summary>Its shape; something large that lies slanted has many.</summary>
    public Rect[] Slices { get; set; } = [box];

    public Vector2 Speed { get; private set; }

    public bool Hurts { get; set; }

    public Component? Pink { get; set; }

    /// <summary>Pink, and worth a parry in passing.</summary>
    public bool Tempts { get; set; }

    public DamageReceiver? Receiver { get; set; }

    /// <summary>All that it passes over in the time that the eyes look ahead.</summary>
    public Rect Sweep { get; private set; } = box;

    /// <summary>How far it will have come by then.</summary>
    public Vector2 Shift(int frames) => way?[Math.Min(frames, Eyes.FramesAhead) / Eyes.Stride] ?? default;

    public Rect At(int frames) => Box.Moved(Shift(frames));

    public float DistanceAt(int frames, Rect body)
    {
        var there = body.Moved(-Shift(frames));
        var least = float.MaxValue;
        foreach (var slice in Slices)
            least = MathF.Min(least, Eyes.Distance(slice, there));
        return least;
    }

    /// <param name="seconds">Since the last look.</param>
    /// <param name="ground">Where a fall ends.</param>
    /// <param name="path">Its way, if that is known.</param>
    internal void Follow(float seconds, float ground, Func<float, Vector2>? path)
    {
        var now = collider!.Transform.Position.AsVector2();
        var (before, speed) = (Speed, (now - place) / seconds);
        (place, Box, Speed) = (now, collider.Bounds, speed.Length() < Fastest ? speed : default);

        (pull, turn) = (default, 0);
        if (before != default && Speed != default && Vector2.Distance(Speed, before) < HardestPull * seconds)
        {
            var isFalling = MathF.Abs(Speed.X - before.X) < 1;
            if (isFalling)
                pull = new(0, (Speed.Y - before.Y) / seconds);
            else if (MathF.Abs(Speed.Length() / before.Length() - 1) < 0.02f)
                turn = MathF.Atan2(before.X * Speed.Y - before.Y * Speed.X, Vector2.Dot(before, Speed)) / seconds;
        }
        Foresee(seconds, ground, path);
    }

    private void Foresee(float sinceLook, float ground, Func<float, Vector2>? path)
    {
        const float Step = Eyes.Stride * Clock.Delta;
        Sweep = Box;
        if (Speed == default)
        {
            way = null;
            return;
        }
        way ??= new Vector2[Eyes.FramesAhead / Eyes.Stride + 1];
        var (speed, bend) = (Speed + pull * (sinceLook / 2), Matrix3x2.CreateRotation(turn * Step));
        for (var i = 1; i < way.Length; i++)
        {
            var hasLanded = pull.Y < 0 && speed.Y < 0 && Box.MinY >= ground && Box.MinY + way[i - 1].Y <= ground;
            way[i] = path is not null ? path(i * Step) - place
                : hasLanded ? way[i - 1]
                : way[i - 1] + (speed + pull * (Step / 2)) * Step;
            speed = Vector2.Transform(speed, bend) + pull * Step;
            Sweep = Sweep.Union(Box.Moved(way[i]));
        }
    }
}
