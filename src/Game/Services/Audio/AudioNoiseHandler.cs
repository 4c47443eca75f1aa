namespace Game;

/// <summary>The hiss and crackle of the film, which goes on through every scene and every pause.</summary>
public sealed class AudioNoiseHandler : AbstractSceneComponent
{
    public const string PATH = "Audio/AudioNoiseHandler";

    public static AudioNoiseHandler? noiseHandler { get; private set; }

    public static AudioNoiseHandler? Instance
    {
        get
        {
            if (!noiseHandler.IsAlive && Resources.Load<SceneObject>(PATH)?.Copy() is { } copy)
                copy.Name = "NoiseHandler";
            return noiseHandler;
        }
    }

    public void OpticalSound() => AudioManager.Play("optical_start");

    protected override void WhenCreated()
    {
        base.WhenCreated();
        noiseHandler = this;
        SceneObject.KeepAcrossScenes();
        if (Get<AudioSource>() is { } audio)
        {
            audio.IgnoresPause = true;
            audio.Play();
        }
    }
}
