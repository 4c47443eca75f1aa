/*
 * Shares looping sounds between objects through one static list with an entry per owner, key and
 * place. Play adds an entry and starts the loop if needed; Stop drops the entry and either hands
 * the sound to another owner or silences it.
 */
namespace Game;

/// <summary>The sounds that an object keeps going. A key sounds once however many loop it, and until the last of them lets go.</summary>
internal sealed class SoundLoops : Component
{
    private static readonly List<(SoundLoops Owner, string Key, Transform Place)> Sounding = [];

    public static SoundLoops Of(SceneObject owner) => owner.Get<SoundLoops>() ?? owner.Add<SoundLoops>();

    public void Play(string key, Transform place)
    {
        if (!SceneObject.ActiveInHierarchy)
            return;
        Sounding.RemoveAll(loop => !loop.Owner.IsAlive || (loop.Owner == this && loop.Key == key));
        if (!Sounding.Exists(loop => loop.Key == key) || !AudioManager.CheckIfPlaying(key))
            AudioManager.PlayLoop(key);
        Sounding.Add((this, key, place));
        AudioManager.FollowObject(key, place);
    }

    public void Stop(string key)
    {
        if (Sounding.RemoveAll(loop => loop.Owner == this && loop.Key == key) == 0)
            return;
        // With no match FindLast gives a default tuple, whose Place is null, so the sound stops.
        if (Sounding.FindLast(loop => loop.Key == key && loop.Owner.IsAlive).Place is { } other)
            AudioManager.FollowObject(key, other);
        else
            AudioManager.Stop(key);
    }

    public void StopAll()
    {
        // FindAll copies, because Stop removes entries during the loop.
        foreach (var loop in Sounding.FindAll(loop => loop.Owner == this))
            Stop(loop.Key);
    }

    protected override void WhenDisabled() => StopAll();
}
