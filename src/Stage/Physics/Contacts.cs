using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Finds out in each physics step who touches whom, and tells both sides when it begins, lasts and ends.</summary>
internal static class Contacts
{
    private static readonly List<Collider> Present = [];
    private static readonly List<Contact> Found = [];
    private static readonly List<Contact> Ended = [];
    private static Candidate[] candidates = new Candidate[64];
    private static float[] lefts = new float[64];
    private static List<Contact> lasting = [];
    private static List<Contact> before = [];

    private enum Moment
    {
        Begins,
        Lasts,
        Ends,
    }

    /// <summary>Everything that can be touched.</summary>
    public static ReadOnlySpan<Collider> Colliders => CollectionsMarshal.AsSpan(Present);

    public static void Add(Collider collider) => Present.Add(collider);

    /// <summary>Whoever touched it hears so in the next step; it hears nothing more itself.</summary>
    public static void Remove(Collider collider)
    {
        Present.Remove(collider);
        foreach (ref var contact in CollectionsMarshal.AsSpan(lasting))
            if (contact.Elder == collider)
                contact.Break(ref contact.ElderKnows);
            else if (contact.Younger == collider)
                contact.Break(ref contact.YoungerKnows);
    }

    public static void Step()
    {
        Find();
        Compare();

        // Ends come first: from one belt to the next, the old one lets go before the new one pulls.
        foreach (ref var contact in CollectionsMarshal.AsSpan(Ended))
        {
            End(ref contact);
            if (contact.IsOpen && lasting.BinarySearch(contact) is < 0 and var place)
                lasting.Insert(~place, contact);
        }
        foreach (ref var contact in CollectionsMarshal.AsSpan(lasting))
        {
            // One of the two may have died of an earlier contact.
            if (contact.IsBroken || !IsHere(contact.Elder) || !IsHere(contact.Younger))
                continue;
            Tell(ref contact.ElderKnows, contact.Elder, contact.Younger);
            Tell(ref contact.YoungerKnows, contact.Younger, contact.Elder);
        }
    }

    /// <summary>Ends the contacts of what goes at the end of this frame, while the others can still see who it was.</summary>
    public static void EndDoomed()
    {
        foreach (ref var contact in CollectionsMarshal.AsSpan(lasting))
            if (IsDoomed(contact.Elder) || IsDoomed(contact.Younger))
                End(ref contact);
    }

    public static void Clear()
    {
        Present.Clear();
        lasting.Clear();
    }

    private static void Find()
    {
        Found.Clear();
        var count = ListCandidates();
        Array.Sort(lefts, candidates, 0, count);
        for (var i = 0; i < count; i++)
        {
            ref var one = ref candidates[i];
            for (var j = i + 1; j < count && lefts[j] <= one.Reach.MaxX; j++)
            {
                ref var other = ref candidates[j];
                if (one.Body != other.Body && one.Reach.Overlaps(other.Reach) && LayerMatrix.Meet(one.Layer, other.Layer)
                    && one.Collider.Touches(other.Collider))
                    Found.Add(one.Collider.Id < other.Collider.Id ? new(one.Collider, other.Collider) : new(other.Collider, one.Collider));
            }
        }
        Found.Sort();
    }

    private static int ListCandidates()
    {
        if (candidates.Length < Present.Count)
        {
            candidates = new Candidate[Present.Count * 2];
            lefts = new float[candidates.Length];
        }
        var count = 0;
        foreach (var collider in Present)
        {
            // Its object's start comes first.
            if (collider.Born == Clock.Frame || IsDoomed(collider))
                continue;
            lefts[count] = collider.Reach.MinX;
            candidates[count++] = new(collider, collider.Reach, collider.Body, collider.SceneObject.Layer);
        }
        return count;
    }

    /// <summary>
    /// Parts what was found into contacts that last, new ones among them, and contacts that ended. All lists have the same order.
    /// </summary>
    private static void Compare()
    {
        (before, lasting) = (lasting, before);
        lasting.Clear();
        Ended.Clear();
        var old = 0;
        foreach (var found in Found)
        {
            while (old < before.Count && before[old].CompareTo(found) < 0)
                Ended.Add(before[old++]);
            var isKnown = old < before.Count && before[old].CompareTo(found) == 0;
            if (isKnown && before[old].IsBroken)
            {
                Ended.Add(before[old++]);
                isKnown = false;
            }
            lasting.Add(isKnown ? before[old++] : found);
        }
        while (old < before.Count)
            Ended.Add(before[old++]);
    }

    private static void Tell(ref bool knows, Collider own, Collider other)
    {
        if (!IsHere(own))
            return;
        var moment = knows ? Moment.Lasts : Moment.Begins;
        knows = true;
        Tell(own, other, moment);
    }

    private static void End(ref Contact contact)
    {
        // Who dies only along with a parent may yet be saved, and hears of it then.
        var elderHears = contact.ElderKnows && IsHere(contact.Elder);
        var youngerHears = contact.YoungerKnows && IsHere(contact.Younger);
        if (elderHears)
            contact.Break(ref contact.ElderKnows);
        if (youngerHears)
            contact.Break(ref contact.YoungerKnows);
        if (elderHears)
            Tell(contact.Elder, contact.Younger, Moment.Ends);
        if (youngerHears && IsHere(contact.Younger))
            Tell(contact.Younger, contact.Elder, Moment.Ends);
    }

    private static void Tell(Collider own, Collider other, Moment moment)
    {
        var isTrigger = own.IsTrigger || other.IsTrigger;
        var listeners = own.SceneObject.Components;
        for (var i = 0; i < listeners.Count; i++)
        {
            // Switched off they hear of it too. Who came on in this very step has yet to start.
            var listener = listeners[i];
            Life.Start(listener);
            if (!own.SceneObject.ActiveInHierarchy || IsDoomed(own))
                return;
            try
            {
                switch (moment)
                {
                    case Moment.Begins when isTrigger: listener.WhenTriggerBegins(other); break;
                    case Moment.Lasts when isTrigger: listener.EachTriggerStep(other); break;
                    case Moment.Ends when isTrigger: listener.WhenTriggerEnds(other); break;
                    case Moment.Begins: listener.WhenCollisionBegins(new(other)); break;
                    case Moment.Lasts: listener.EachCollisionStep(new(other)); break;
                    case Moment.Ends: listener.WhenCollisionEnds(new(other)); break;
                }
            }
            catch (Exception fault)
            {
                Fault.Report(listener, "a contact", fault);
            }
        }
    }

    private static bool IsHere(Collider collider) => collider.IsOn && !IsDoomed(collider);

    private static bool IsDoomed(Collider collider)
    {
        if (!Life.IsAnyoneDoomed)
            return false;
        var isDoomed = collider.IsDoomed;
        for (var at = collider.Transform; at is not null && !isDoomed; at = at.Parent)
            isDoomed = at.SceneObject.IsDoomed;
        return isDoomed;
    }

    private readonly record struct Candidate(Collider Collider, Rect Reach, Body? Body, int Layer);

    private struct Contact(Collider elder, Collider younger) : IComparable<Contact>
    {
        private readonly long order = (long)elder.Id << 32 | (uint)younger.Id;

        public readonly Collider Elder = elder;
        public readonly Collider Younger = younger;

        // Who was told of the beginning also hears of the end.
        public bool ElderKnows;
        public bool YoungerKnows;

        /// <summary>One of the two went away, if only for a moment: when they touch again, it is a new contact.</summary>
        public bool IsBroken { get; private set; }

        /// <summary>Someone who knows of it could not be told of its end yet.</summary>
        public readonly bool IsOpen => ElderKnows && Elder.IsOn || YoungerKnows && Younger.IsOn;

        public void Break(ref bool knows) => (IsBroken, knows) = (true, false);

        public readonly int CompareTo(Contact other) => order.CompareTo(other.order);
    }
}
