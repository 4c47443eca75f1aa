/*
 * Flies a miniboss round a track of straight lines and lets small copies rise from him as he
 * turns. Serve notes his starting height as the lower track, then runs the flight and, if tuned
 * so, the spawning side by side. The flight decides where he goes; the spawner only watches the
 * animator, so the two share no fields.
 */
namespace Game;

/// <summary>The errand boy, a cornet who flies by his twist. He keeps to table or awning, and changes at ends and centre.</summary>
public sealed class BaronessLevelCandyCorn : BaronessLevelMiniBossBase
{
    private const float LeftEnd = -590, WallGap = 50, TopTrack = 235, CentreWidth = 10, Exit = 560;

    public BaronessLevelCandyCornMini miniCandyTemplate = null!;

    private float bottomPoint;
    /// <summary>
    /// Null until the first decision; after that it carries the place in the pattern from one drawn
    /// list to the next.
    /// </summary>
    private int? firstIndex;
    private bool isTop;

    protected override bool SurvivesZero => false;

    private LevelProperties.Baroness.CandyCorn properties => tuning.candyCorn;

    private float X => transform.Position.X;

    protected override void Serve()
    {
        bottomPoint = transform.Position.Y;
        StartRoutine(run_cr());
        if (properties.spawnMinis)
            StartRoutine(spawnMinis_cr());
    }

    protected override IEnumerator<Wait> death_cr()
    {
        yield return WaitFor(0.5f);
        var speed = properties.deathMoveSpeed;
        yield return EveryStep(
            seconds =>
            {
                transform.AddPosition(y: speed * seconds);
                // Added once a step and not scaled by the seconds, so the tuned figure is a gain
                // per step.
                speed += properties.deathAcceleration;
            },
            until: () => transform.Position.Y >= Exit);
    }

    private IEnumerator<Wait> run_cr()
    {
        for (var movingLeft = true; ; movingLeft = !movingLeft)
        {
            transform.Face(right: !movingLeft);
            // He stops five short of the centre on the side he comes from: with a centre of 0, at
            // 5 going left and at -5 going right.
            yield return MoveAlongX(properties.centerPosition + (movingLeft ? CentreWidth : -CentreWidth) / 2);
            if (ChangesAtCentre())
                yield return MoveAlongY();
            yield return MoveAlongX(movingLeft ? LeftEnd : Level.Current!.Right - WallGap);
            yield return MoveAlongY();
        }
    }

    private Routine MoveAlongX(float x) => MoveTo(new(x, transform.Position.Y), properties.movementSpeed);

    /// <summary>
    /// The track flips as the goal is worked out, so one call means one change of height and isTop
    /// already names the track he is heading for.
    /// </summary>
    private Routine MoveAlongY() => MoveTo(new(X, (isTop = !isTop) ? TopTrack : bottomPoint), properties.movementSpeed);

    /// <summary>The list is drawn anew each time, but the place in it runs on.</summary>
    private bool ChangesAtCentre()
    {
        var list = PatternCursor.AtRandom(properties.changeLevelString);
        // A null index compares as false, so the first list is taken as it comes. Later the lists
        // may differ in length, and drawing goes on until the kept index fits.
        while (firstIndex >= list.Count)
            list = PatternCursor.AtRandom(properties.changeLevelString);
        list.Index = firstIndex ?? list.Index;
        var changes = list.Next().Letter == 'Y';
        firstIndex = list.Index;
        return changes;
    }

    private IEnumerator<Wait> spawnMinis_cr()
    {
        while (true)
        {
            // Checked again after each delay, so a delay shorter than the turn gives more than one
            // mini in the same turn.
            yield return WaitUntil(() => animator!.IsIn("Turn_A") || animator.IsIn("Turn_B"));
            miniCandyTemplate.CopyAt(transform.Position2D).Init(properties);
            yield return WaitFor(properties.miniCornSpawnDelay);
        }
    }
}

/// <summary>Shaken off in a pirouette, it floats straight up.</summary>
public sealed class BaronessLevelCandyCornMini : AbstractProjectile
{
    private const float Top = 722;

    public void Init(LevelProperties.Baroness.CandyCorn properties)
    {
        transform.SetScale(x: Rand.PosOrNeg());
        GiveHealth(properties.miniCornHP, Die, survivesZero: true);
        StartRoutine(rise_cr(properties.miniCornMovementSpeed));
    }

    private IEnumerator<Wait> rise_cr(float speed)
    {
        yield return MoveTo(new(transform.Position.X, Top), speed);
        Remove();
    }
}
