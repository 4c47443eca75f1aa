/*
 * Hands the start of the fight to a callback: Create copies the level's intro template and stores
 * it, and Play runs it at once through StartLevel.
 */
namespace Game;

/// <summary>The banner that opens the fight.</summary>
public sealed class LevelIntroAnimation : AbstractSceneComponent
{
    private Action? callback;

    public static LevelIntroAnimation Create(Action? callback)
    {
        var animation = Level.Current!.LevelResources.levelIntro.InstantiateTemplate<LevelIntroAnimation>()!;
        animation.callback = callback;
        return animation;
    }

    public void Play() => StartLevel();

    public void StartLevel() => callback?.Invoke();
}
