using System.Numerics;

namespace Stage;

/// <content>From the clips that its animator plays to a stance for each part.</content>
public sealed partial class Puppet
{
    // A new state is reached over two frames in between: hardly seen, but without them poses pop.
    private const float ShortestWay = 3 * Clock.StepDelta;

    private Animator? animator;
    private Stance[] asked = [], shown = [], found = [];
    private (int Entry, float Since)[] owners = [];
    private int lastDrawing;
    private float lastEntry;
    private bool isFresh = true;

    protected internal override void WhenEnabled()
    {
        var count = cutout.Parts.Count;
        if (shown.Length != count)
        {
            (asked, shown, found) = (new Stance[count], new Stance[count], new Stance[count]);
            (owners, places) = (new (int, float)[count], new Matrix3x2[count]);
            (isVisible, isAway) = (new bool[count], new bool[count]);
        }
        animator = Transform.FindAbove<Animator>();
        animator?.Puppets.Add(this);
        Forget();
    }

    protected internal override void WhenDisabled()
    {
        animator?.Puppets.Remove(this);
        animator = null;
    }

    /// <summary>The next pose comes at once, from no other.</summary>
    internal void Forget()
    {
        Array.Fill(shown, Stance.Rest);
        isFresh = true;
    }

    /// <param name="clock">The animator's own time, which stands while it is paused.</param>
    internal void Perform(AnimatorTrack[] tracks, float clock)
    {
        var drawing = 0;
        foreach (var track in tracks)
            drawing = HashCode.Combine(drawing, track.Visits, track.Clip?.DrawingAt(track.Time), track.Weight > 0);
        if (!isFresh && drawing == lastDrawing && clock - lastEntry > ShortestWay)
            return;
        lastDrawing = drawing;

        // Higher layers own what their clips speak of, the lowest one all the rest.
        Span<float> arrivals = stackalloc float[tracks.Length];
        Array.Fill(asked, Stance.Rest);
        Span<int> entries = stackalloc int[asked.Length];
        entries.Clear();
        for (var i = 0; i < tracks.Length; i++)
        {
            arrivals[i] = 1;
            if (tracks[i] is not { Weight: > 0, Clip: { } clip } track)
                continue;
            var role = clip.RoleOf(cutout);
            if (i == 0)
                entries.Fill(track.Visits * tracks.Length);
            else
                foreach (var part in role.Parts)
                    (entries[part], asked[part]) = (track.Visits * tracks.Length + i, Stance.Rest);
            var (round, drawn) = clip.DrawingAt(track.Time);
            role.Play(round, drawn, asked);
            arrivals[i] = role.Arrival(drawn);
        }

        for (var part = 0; part < asked.Length; part++)
        {
            if (isFresh)
                (owners[part], found[part]) = ((entries[part], float.MinValue), Stance.Rest);
            else if (owners[part].Entry != entries[part])
            {
                (owners[part], found[part]) = ((entries[part], clock), shown[part]);
                lastEntry = clock;
            }
            var onTheWay = (clock - owners[part].Since + Clock.StepDelta) / ShortestWay;
            var arrival = arrivals[entries[part] % tracks.Length];
            var share = onTheWay < 1 ? MathF.Min(onTheWay, arrival) : arrival;
            shown[part] = share == 0 ? found[part] : share == 1 ? asked[part] : Stance.Between(found[part], asked[part], share);
        }
        isFresh = false;
        Compose();
        foreach (var pin in animator!.Pins)
            pin.Follow(this);
    }

    /// <summary>One that appeared after the animators had their turn must not be seen at rest.</summary>
    private void CatchUp()
    {
        if (!isFresh)
            return;
        if (animator is not null)
            animator.Direct(this);
        else
            Compose();
        isFresh = false;
    }
}
