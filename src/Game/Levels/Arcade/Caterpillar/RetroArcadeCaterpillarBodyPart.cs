/*
 * Each part walks the whole course by itself, and the row holds together because all start evenly
 * spaced and take their speed from one manager. The crawler carries a part to targetPos and then
 * calls Arrive, which sets upright and level legs by turns. Only the head announces the floor, and
 * only the others report their deaths.
 */
namespace Game;

/// <summary>To and fro along the top, a little lower each time; then down to the floor, across it, and up again.</summary>
public sealed class RetroArcadeCaterpillarBodyPart : RetroArcadeCrawler
{
    private const float TOP_Y = 230, BOTTOM_Y = -120, SPACING = 50;

    public bool isHead;

    private LevelProperties.RetroArcade.Caterpillar p = null!;
    private RetroArcadeCaterpillarManager manager = null!;
    private int direction;
    private int timesDropped;
    private bool isLegUpright = true;

    /// <summary>From the plunge until the climb.</summary>
    public bool atBottom { get; private set; }

    /// <summary>The run that it is on ends with the plunge.</summary>
    private bool PlungesNext => timesDropped == p.dropCount;

    protected override float Speed => manager.moveSpeed;

    public RetroArcadeCaterpillarBodyPart Init(
        int index, int direction, RetroArcadeCaterpillarManager manager, LevelProperties.RetroArcade.Caterpillar p)
    {
        (this.direction, this.manager, this.p) = (direction, manager, p);
        Arm(p.hp, p.pointsGained, p.pointsBonus);
        targetPos = new(-direction * TURNAROUND_X, TOP_Y);
        // The head starts at 300, the next part at 350, the third at 400, all bound for the same
        // corner.
        transform.Position2D = targetPos with { Y = OFFSCREEN_Y + SPACING * index };
        return this;
    }

    public override void Die()
    {
        base.Die();
        // The manager kills the head itself once the rest are gone; a report from the head would
        // make it do so again without end.
        if (!isHead)
            manager.OnBodyPartDie();
    }

    protected override void Arrive()
    {
        isLegUpright = !isLegUpright;
        if (!isLegUpright)
        {
            targetPos = targetPos with { X = direction * TURNAROUND_X };
            transform.SetScale(x: direction);
            // An upright leg has just ended with atBottom set, so this is the landing on the
            // floor.
            if (atBottom && isHead)
                manager.OnReachBottom();
            return;
        }
        direction = -direction;
        if (atBottom)
            (targetPos, atBottom) = (targetPos with { Y = TOP_Y }, false);
        else if (PlungesNext)
        {
            (targetPos, atBottom, timesDropped) = (targetPos with { Y = BOTTOM_Y }, true, 0);
            if (isHead)
                PlayHere("arcade_caterpillar_plunge");
        }
        else
        {
            // With a dropCount of 2 the runs are at 230, 180 and 130, and the third ends in the
            // plunge.
            targetPos -= new Vector2(0, SPACING);
            timesDropped++;
            Shoot();
        }
    }

    private void Shoot()
    {
        if (projectileTemplate is not null)
            Fire(projectileRoot.Position2D.AngleTo(new PlayerTarget().Position), p.shotSpeed);
    }
}
