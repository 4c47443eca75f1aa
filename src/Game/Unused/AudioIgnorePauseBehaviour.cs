namespace Game;

/// <summary>Lets its object's own sound go on under the pause menu. No scene has one yet.</summary>
public sealed class AudioIgnorePauseBehaviour : AbstractSceneComponent
{
    public AudioSource? audio { get; private set; }

    protected override void WhenCreated()
    {
        audio = Get<AudioSource>();
        audio?.IgnoresPause = true;
    }
}
