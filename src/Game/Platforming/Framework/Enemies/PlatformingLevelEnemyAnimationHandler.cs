namespace Game;

/// <summary>Shows one of the looks on its object and below: "A" the first, "B" the second. A second letter goes to the animator.</summary>
public sealed class PlatformingLevelEnemyAnimationHandler : AbstractPausableComponent
{
    public int numOfTypes;
    public int secondaryTypes;

    private int index1, index2;

    public void SelectAnimation(string type1)
    {
        index1 = Letter(0) ?? index1;
        var looks = GetAllInChildren<Renderer>(inactiveToo: true);
        for (var i = 0; i < looks.Count; i++)
            looks[i].Enabled = i == index1;
        if (secondaryTypes > 0)
            animator!.SetInt("type", index2 = Letter(1) + 1 ?? index2);

        int? Letter(int place) => place < type1.Length && type1[place] - 'A' is >= 0 and var index && index < numOfTypes ? index : null;
    }
}
