/*
 * Init sets it above one side and sends it down to the upper edge of its path; from then on each
 * Arrive picks the next corner from numZigZags. Shot or not, it goes off by the top.
 */
namespace Game;

/// <summary>It sews a zigzag across the sky, and takes the peas that were meant for the caterpillar.</summary>
public sealed class RetroArcadeCaterpillarSpider : RetroArcadeCrawler
{
    private LevelProperties.RetroArcade.Caterpillar p = null!;
    private int direction;
    private int numZigZags;

    protected override float Speed => p.spiderSpeed;

    public void Init(int direction, LevelProperties.RetroArcade.Caterpillar p)
    {
        (this.direction, this.p) = (direction, p);
        Arm(1);
        targetPos = new(-direction * TURNAROUND_X, p.spiderPathY.max);
        transform.Position2D = targetPos with { Y = OFFSCREEN_Y };
        PlayHere("arcade_spider_enter");
    }

    public override void Die()
    {
        base.Die();
        Leave(OFFSCREEN_Y);
    }

    protected override void Arrive()
    {
        // With 4 zigzags and direction 1 the corners are at x -320, -160, 0, 160 and 320, low and
        // high by turns. The next arrival sends it up, and the one after destroys it.
        if (numZigZags <= p.spiderNumZigZags)
            targetPos = new(
                direction * float.Lerp(-TURNAROUND_X, TURNAROUND_X, (float)numZigZags / p.spiderNumZigZags),
                numZigZags % 2 == 0 ? p.spiderPathY.min : p.spiderPathY.max);
        else if (targetPos.Y != OFFSCREEN_Y)
            targetPos = targetPos with { Y = OFFSCREEN_Y };
        else
            SceneObject.Destroy();
        numZigZags++;
    }
}
