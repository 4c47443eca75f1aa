namespace Game;

/// <summary>Honey from the floors above. It is harmless, and one drop may bring the next.</summary>
public sealed class BeeLevelHoneyDrip : AbstractPausableComponent
{
    internal const int Looks = 6;

    private const float START_Y = 415;
    private const int MAX = 5;

    private int i;

    public void Create(int number = 0)
    {
        var drop = this.CopyAt(BrimbleLevelCamera.Current!.transform.Position2D + new Vector2(Chance.Int(-540, 540), START_Y));
        drop.i = number;
        drop.animator!.SetInt("I", Chance.Int(0, Looks));
        AudioManager.Play("bee_honey_glug_sweet");
    }

    public void OnAnimationEnd()
    {
        if (i + 1 < MAX && Chance.Value < 0.5f)
            Create(i + 1);
        SceneObject.Destroy();
    }
}
