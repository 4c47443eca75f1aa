namespace Game.Tests;

/// <summary>The errands of a level's route, as far as anybody has come, and how far that is for each player.</summary>
public sealed class Route(Hints hints)
{
    private readonly List<Errand> errands = [];
    private IEnumerator<Errand>? rest;

    public int[] Done { get; } = new int[2];

    public Errand? this[int index]
    {
        get
        {
            rest ??= hints.Route().GetEnumerator();
            while (errands.Count <= index && rest.MoveNext())
                errands.Add(rest.Current);
            return errands.ElementAtOrDefault(index);
        }
    }
}

/// <summary>What one test player wants just now: the target that counts, something to parry on purpose, a place to be.</summary>
public sealed class Goal(AbstractPlayerController me, Eyes eyes, Hints hints, Route route)
{
    /// <summary>So near to its place an errand is done.</summary>
    public const float Near = 45;

    private const float LookSeconds = Eyes.FramesBetweenLooks * Clock.Delta;
    private const float SecondsUntilBored = 6, SecondsUntilLost = 12, SecondsUntilGivenUp = 30;
    private const float ParriedWithin = 130, Together = 120;

    private readonly Dictionary<DamageReceiver, float> wasted = [];
    private float damage, waited, nearest = float.MaxValue;
    private bool hasParried;

    public Errand? Errand { get; private set; }

    public Sighting? Target { get; private set; }

    /// <summary>To be parried on purpose.</summary>
    public Sighting? Pink { get; private set; }

    /// <summary>Where the errand leads, if anywhere.</summary>
    public Vector2? Place => Pink?.Box.Center
        ?? (Errand is null or { Deed: Errand.Deeds.Press } || (Errand.Deed == Errand.Deeds.Shoot && Target?.Box.Overlaps(View) == true)
            ? null
            : Errand.Place);

    /// <summary>Seconds since the boss was hurt.</summary>
    public float Hunger { get; private set; }

    /// <summary>Seconds since it came any nearer to its place.</summary>
    public float Stuck { get; private set; }

    /// <summary>Even one who does nothing is carried along.</summary>
    private bool IsPartnerAhead =>
        PlayerManager.GetPartner(me.id) is { IsDead: false } partner && partner.transform.Position.X > me.transform.Position.X;

    private static Rect View => Camera.Main!.Bounds.Grown(50);

    private ref int Done => ref route.Done[PlayerManager.IndexOf(me.id)];

    public void Think(bool isStanding)
    {
        KeepUpWithPartner();
        var urgent = hints.Now(me);
        if (urgent is null && Errand is { } errand && ReferenceEquals(errand, route[Done]))
        {
            waited += LookSeconds;
            var isHopeless = waited > SecondsUntilGivenUp && hints.IsLeftAlone && errand.Deed != Errand.Deeds.Shoot;
            if (IsDone(errand, isStanding) || IsLeftBehind(errand) || isHopeless)
                Turn(1);
            else if (Stuck > SecondsUntilLost && errand is { Condition: null } or { Deed: Errand.Deeds.Touch } && Done > 0)
                Turn(-1);
        }
        hasParried = false;
        Errand = urgent ?? route[Done];
        Pink = Errand is not { Deed: Errand.Deeds.Parry } parry ? null : eyes.Threats
            .Where(seen => seen.Pink is { } pink
                && (parry.Thing is null ? Eyes.Distance(seen.Box, parry.Place) < 400 : Is(pink, parry.Thing)))
            .MinBy(seen => Eyes.Distance(seen.Box, parry.Place));

        var distance = Place is { } place ? Vector2.Distance(place, me.center.AsVector2()) : 0;
        (nearest, Stuck) = distance < 2 * Near ? (float.MaxValue, 0) : distance < nearest - 10 ? (distance, 0)
            : (nearest, Stuck + LookSeconds);
        ChooseTarget();
    }

    /// <summary>The game stands still, as it does for a parry.</summary>
    public void NoticeFreeze() => hasParried |= Pink is not null && Eyes.Distance(Pink.Box, me.center.AsVector2()) < ParriedWithin;

    private static bool Is(Component seen, Component meant) =>
        seen.SceneObject == meant.SceneObject || seen.Transform.Parent == meant.Transform;

    private void Turn(int errands) => (Done, waited, nearest, Stuck) = (Done + errands, 0, float.MaxValue, 0);

    /// <summary>Who joins, or comes back to life, does so beside the other and goes on from there.</summary>
    private void KeepUpWithPartner()
    {
        var ahead = route.Done.Max();
        if (ahead > Done + 1 && PlayerManager.GetPartner(me.id) is { } partner && Vector3.Distance(partner.center, me.center) < Together)
            Turn(ahead - Done);
    }

    /// <summary>Where a camera that never goes back has already been, or one that a partner who is further on holds.</summary>
    private bool IsLeftBehind(Errand errand) =>
        errand is { Deed: not Errand.Deeds.Press }
        && (Level.Current!.camera.pathMovesOnlyForward
            || (Level.Current is PlatformingLevel && (route.Done.Max() > Done || IsPartnerAhead)))
        && errand.Place.X < BrimbleLevelCamera.Current!.LeftWall;

    private bool IsDone(Errand errand, bool isStanding) =>
        errand.Condition?.Invoke() ?? (errand.Thing is { IsAlive: false } or { SceneObject.ActiveInHierarchy: false } || errand.Deed switch
        {
            Errand.Deeds.Stand => isStanding && Vector2.Distance(me.transform.Position.AsVector2(), errand.Place) < Near,
            Errand.Deeds.Touch => Vector2.Distance(me.center.AsVector2(), errand.Place) < Near + 15,
            Errand.Deeds.Parry => hasParried,
            Errand.Deeds.Shoot => Target is null && Vector2.Distance(me.center.AsVector2(), errand.Place) < 1000,
            _ => true,
        });

    private void ChooseTarget()
    {
        var level = Level.Current!;
        var dealt = level.timeline?.damage ?? 0;
        Hunger = dealt != damage || Target is null ? 0 : Hunger + LookSeconds;
        if (Target?.Receiver is { } last)
            wasted[last] = dealt != damage ? 0 : wasted.GetValueOrDefault(last) + LookSeconds;
        damage = dealt;

        // What takes shot after shot while the boss loses nothing has to make way for the others.
        var center = me.center.AsVector2();
        Target = Errand is { Deed: Errand.Deeds.Shoot, Thing: { } meant }
            ? eyes.Targets.Find(seen => Is(seen.Collider!, meant) || Is(seen.Receiver!, meant))
            : hints.HoldsFire ? null : eyes.Targets
                .Where(seen => hints.Worth(seen.Receiver!) > 0 && seen.Box.Overlaps(View))
                .MaxBy(seen => hints.Worth(seen.Receiver!) - (int)(wasted.GetValueOrDefault(seen.Receiver!) / SecondsUntilBored)
                    - Eyes.Distance(seen.Box, center) / 5000);
    }
}
