namespace Game;

/// <summary>The music of the title. It plays on while the players choose a slot, and leaves with them.</summary>
public sealed class StartScreenAudio : AbstractSceneComponent
{
    public const string PATH = "Audio/TitleScreenAudio";

    static StartScreenAudio() => Resources.Add(PATH, Template);

    public static StartScreenAudio? Instance { get => field.IsAlive ? field : null; private set; }

    /// <returns>Whether there was none yet.</returns>
    public static bool Create()
    {
        if (Instance is not null)
            return false;
        Resources.Load<SceneObject>(PATH)!.Copy().Name = nameof(StartScreenAudio);
        return true;
    }

    protected override void WhenCreated()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
    }

    private static SceneObject Template() => new(nameof(StartScreenAudio))
    {
        new StartScreenAudio(),
        new AudioManagerComponent
        {
            autoplayBGM = false,
            autoplayBGMPlaylist = false,
            bgmPlaylist = [new("title", Tune()) { activatedManually = true }, new("title again", Tune())],
        },
    };

    private static Sound Tune() => new("FrontEnd/Title/Music/title.ogg");
}
