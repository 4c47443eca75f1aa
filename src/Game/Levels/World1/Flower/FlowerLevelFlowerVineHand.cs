namespace Game;

/// <summary>Her hand, come up through the floor: it lurks under a pot, and then snatches at whoever stands on it.</summary>
public sealed class FlowerLevelFlowerVineHand : AbstractCollidableObject
{
    public float[] platformXPositions = [];

    private LevelProperties.Flower.VineHands tuning = null!;

    /// <summary>On the template.</summary>
    /// <param name="position">Counted from 1.</param>
    public void OnVineHandSpawn(LevelProperties.Flower.VineHands tuning, int position)
    {
        if (position >= 1 && position <= platformXPositions.Length)
            transform.SetPosition(x: platformXPositions[position - 1]);
        else
            Log.Info($"Spawn position: {position} does not exist!");
        var hand = this.CopyAt(transform.Position2D);
        hand.tuning = tuning;
        hand.EndWithBoss(() => hand.animator!.Play("Retract"));
    }

    public void OnHold(bool isFirst)
    {
        animator!.SetBool("OnHold", true);
        DoAfter(isFirst ? tuning.firstPositionHold : tuning.secondPositionHold, () => animator.SetBool("OnHold", false));
    }
}
