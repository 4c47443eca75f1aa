namespace Game;

/// <summary>The hiss and crackle of the film, which goes on through every scene and every pause.</summary>
public sealed class AudioNoiseHandler : AbstractSceneComponent
{
    public const string PATH = "Audio/AudioNoiseHandler";

    private static readonly Noise Film = Noise.Crackle(7);
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "optical_start", Noise.Ratchet(.5f, 800, 1).Then(Noise.Crackle(.6f, 1).Softer(4), -.1f).Softer(10) },
    };

    static AudioNoiseHandler() => Resources.Add(PATH, Template);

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

    /// <summary>Of it the game's core makes the first one.</summary>
    public static SceneObject Template() => new("NoiseHandler")
    {
        new AudioSource
        {
            Clip = Film.Takes("film")[0], Volume = Film.Volume, Loop = true, HasPlace = false,
            Group = AudioManagerMixer.GetGroups().noiseConstant,
        },
        // The same dust, slower and nearer, for those who want an old record.
        new AudioSource
        {
            Clip = Film.Takes("film")[0], Volume = Film.Volume * 0.35f, Pitch = 0.6f, Loop = true, HasPlace = false,
            Group = AudioManagerMixer.GetGroups().noise1920s,
        },
        new AudioManagerComponent(Sounds),
        new AudioNoiseHandler(),
    };

    public void OpticalSound() => AudioManager.Play("optical_start");

    protected override void WhenCreated()
    {
        noiseHandler = this;
        SceneObject.KeepAcrossScenes();
        foreach (var audio in GetAll<AudioSource>())
        {
            audio.IgnoresPause = true;
            audio.Play();
        }
    }
}
