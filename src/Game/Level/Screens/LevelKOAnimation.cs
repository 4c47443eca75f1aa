namespace Game;

/// <summary>The banner that ends a won fight.</summary>
public sealed class LevelKOAnimation : AbstractSceneComponent
{
    public static LevelKOAnimation Create(bool isMausoleum) =>
        Level.Current!.LevelResources.levelKO.InstantiateTemplate<LevelKOAnimation>()!;

    public IEnumerator<Wait> anim_cr()
    {
        yield return Wait.Seconds(1);
    }
}
