using System.Buffers;
using System.Numerics;

namespace Stage;

/// <content>From the clips that its animator plays to a stance for each part.</content>
public sealed partial class Puppet
{
    // A new state is reached over two frames in between: hardly seen, but without them poses pop.
    private const float ShortestWay = 3 * Clock.Delta;

    // What the clips ask of the puppet that performs at the moment.
    private static Stance[] asked = [];

    private Animator? animator;
    private int lastDrawing;
    private float lastEntry;
    private bool isFresh = true;

    protected internal override void WhenEnabled()
    {
        var count = cutout.Parts.Count;
        if (joints.Length < count)
        {
            // Sparks and shots come and go all the time.
            GiveBackJoints();
            joints = ArrayPool<Joint>.Shared.Rent(count);
        }
        Array.Clear(joints);
        animator = Transform.FindAbove<Animator>();
        animator?.Puppets.Add(this);
        Forget();
    }

    protected internal override void WhenDisabled()
    {
        if (animator.IsAlive)
            animator.Puppets.Remove(this);
        animator = null;
    }

    internal override void Vanish()
    {
        base.Vanish();
        GiveBackJoints();
        ListPool<PartCollider>.Return(ref colliders);
    }

    /// <summary>The next pose comes at once, from no other.</summary>
    internal void Forget()
    {
        foreach (ref var joint in joints.AsSpan())
            joint.Shown = Stance.Rest;
        isFresh = true;
    }

    /// <param name="clock">The animator's own time, which stands while it is paused.</param>
    internal void Perform(AnimatorTrack[] tracks, float clock)
    {
        var drawing = 0;
        foreach (var track in tracks)
            drawing = HashCode.Combine(drawing, track.Visits, track.Drawing, track.Weight > 0);
        if (!isFresh && drawing == lastDrawing && clock - lastEntry > ShortestWay)
            return;
        lastDrawing = drawing;

        // Whose state each part is in, and how far each track's clip has taken its parts there.
        Span<int> entries = stackalloc int[cutout.Parts.Count];
        Span<float> arrivals = stackalloc float[tracks.Length];
        Ask(tracks, entries, arrivals);
        for (var part = 0; part < entries.Length; part++)
            Lead(part, entries[part], arrivals[entries[part] % tracks.Length], clock);
        isFresh = false;
        Compose();
        foreach (var pin in animator!.Pins)
            pin.Follow(this);
    }

    /// <summary>Higher layers own what their clips speak of, the lowest one all the rest.</summary>
    private void Ask(AnimatorTrack[] tracks, Span<int> entries, Span<float> arrivals)
    {
        if (asked.Length < entries.Length)
            asked = new Stance[entries.Length];
        Array.Fill(asked, Stance.Rest);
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
            var (round, drawn) = track.Drawing;
            role.Play(round, drawn, asked);
            arrivals[i] = role.Arrival(drawn);
        }
    }

    /// <summary>From where a new state found the part to what is asked of it now.</summary>
    private void Lead(int part, int entry, float arrival, float clock)
    {
        ref var joint = ref joints[part];
        if (isFresh)
            (joint.Entry, joint.Since, joint.Found) = (entry, float.MinValue, Stance.Rest);
        else if (joint.Entry != entry)
        {
            (joint.Entry, joint.Since, joint.Found) = (entry, clock, joint.Shown);
            lastEntry = clock;
        }
        var onTheWay = (clock - joint.Since + Clock.Delta) / ShortestWay;
        var share = onTheWay < 1 ? MathF.Min(onTheWay, arrival) : arrival;
        joint.Shown = share == 0 ? joint.Found : share == 1 ? asked[part] : Stance.Between(joint.Found, asked[part], share);
    }

    /// <summary>One that appeared after the animators had their turn must not be seen at rest.</summary>
    private void CatchUp()
    {
        if (!isFresh || joints.Length == 0)
            return;
        if (animator is not null)
            animator.Direct(this);
        else
            Compose();
        isFresh = false;
    }

    private void GiveBackJoints()
    {
        if (joints.Length > 0)
            ArrayPool<Joint>.Shared.Return(joints);
        joints = [];
    }

    /// <summary>How a part is doing.</summary>
    private struct Joint
    {
        public Stance Shown;

        /// <summary>As the state that has the part now found it, and when.</summary>
        public Stance Found;
        public float Since;

        /// <summary>Which state that is.</summary>
        public int Entry;

        public Matrix3x2 Place;
        public bool IsVisible;
        public bool IsAway;
    }
}
