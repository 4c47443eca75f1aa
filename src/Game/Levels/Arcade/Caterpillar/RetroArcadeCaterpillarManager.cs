/*
 * StartCaterpillar lines up the parts, which then crawl by themselves and read moveSpeed from
 * here, faster for each ball lost. The head calls OnReachBottom at each landing, which lets out
 * one spider until spiderCount is reached, and the balls call OnBodyPartDie.
 */
namespace Game;

/// <summary>Balls of wool in a row behind a head. They must all be shot; the head goes with the last.</summary>
public sealed class RetroArcadeCaterpillarManager : LevelProperties.RetroArcade.Entity
{
    /// <summary>The head first.</summary>
    public RetroArcadeCaterpillarBodyPart[] bodyPartTemplates = [];
    public RetroArcadeCaterpillarSpider spiderTemplate = null!;

    private LevelProperties.RetroArcade.Caterpillar p = null!;
    private RetroArcadeCaterpillarBodyPart[] bodyParts = [];
    private int numDied;
    private int numSpidersSpawned;

    public float moveSpeed => 2 * RetroArcadeCrawler.TURNAROUND_X / (p.moveTime - p.moveTimeDecrease * numDied);

    public void StartCaterpillar()
    {
        p = properties.CurrentState.caterpillar;
        (numDied, numSpidersSpawned) = (0, 0);
        var direction = Rand.PosOrNeg();
        // The 0 put in front picks the head's template, so kinds 1 and 2 give a head and two
        // balls, and bodyParts[0] is the head.
        bodyParts = [.. p.bodyParts.Prepend(0).Select((kind, i) => bodyPartTemplates[kind].CopyAt(default).Init(i, direction, this, p))];
        AudioManager.Play("arcade_caterpillar_enter");
    }

    public void OnReachBottom()
    {
        if (numSpidersSpawned++ < p.spiderCount)
            spiderTemplate.CopyAt(default).Init(Rand.PosOrNeg(), p);
    }

    public void OnBodyPartDie()
    {
        const float Rise = 420;
        // p.bodyParts leaves out the head, so this counts the balls alone.
        if (++numDied < p.bodyParts.Length)
            return;
        bodyParts[0].Die();
        foreach (var part in bodyParts)
            part.Leave(part.transform.Position.Y + Rise);
        properties.DealDamageToNextNamedState();
    }
}
