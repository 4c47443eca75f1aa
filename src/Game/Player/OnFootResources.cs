/*
 * Builds the shared templates for levels on foot the first time All is read, and keeps them for
 * later reads. The Lazy runs its function once, so every reader gets the same LevelResources and a
 * change to a template shows everywhere. On gives a component a scene object to live on and
 * returns the component.
 */
namespace Game;

/// <summary>The templates of every level on foot, made once for the run.</summary>
internal static class OnFootResources
{
    private static readonly Lazy<LevelResources> all = new(static () =>
    {
        var resources = new LevelResources
        {
            levelPlayer = PlayerTemplate.OnFoot(),
            joinEffect = PlayerJoinEffect.Template(),
            levelBossDeathExplosion = Effects.Explosion(1.6f),
            levelAudio = On("Level audio", new LevelAudio(), new AudioManagerComponent(LevelSounds.All, PlayerSounds.All)),
            levelGUI = LevelGUI.Template(),
            levelHUD = LevelHUD.Template(),
            levelIntro = IntroPuppet.Template(),
            levelKO = KnockoutPuppet.Template(),
            levelUIInteractionDialogue = LevelUIInteractionDialogue.Template(),
        };
        return On("Level resources", resources);
    });

    public static LevelResources All => all.Value;

    /// <summary>An object of its own for a component.</summary>
    private static T On<T>(string name, T component, params Component[] others)
        where T : Component
    {
        var holder = new SceneObject(name) { component };
        // Further components join the same object, as the AudioManagerComponent does beside
        // LevelAudio.
        foreach (var other in others)
            holder.Add(other);
        return component;
    }
}
