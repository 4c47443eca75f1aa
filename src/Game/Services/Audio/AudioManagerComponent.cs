namespace Game;

/// <summary>
/// Holds sounds by their keys and plays them when the game asks <see cref="AudioManager"/> for one. A scene, or a template, carries one or
/// more, with the sounds of all who appear in it: <c>new AudioManagerComponent(LevelSounds.All, PlayerSounds.All, SlimeSounds.All)</c>.
/// </summary>
public sealed partial class AudioManagerComponent : AbstractSceneComponent
{
    public AudioManager.Channel channel;
    public List<Source> bgmSources = [];
    public List<SoundGroup> sounds = [];
    public List<SoundGroup> bgmPlaylist = [];
    public bool autoplayBGM = true;
    public bool autoplayBGMPlaylist = true;

    private readonly Dictionary<string, SoundGroup> dict = [];

    public AudioManagerComponent()
    {
    }

    public AudioManagerComponent(params IEnumerable<KeyValuePair<string, Noise>>[] lists) =>
        sounds.AddRange(lists.SelectMany(static list => list).Select(static sound => new SoundGroup(sound.Key, sound.Value)));

    /// <summary>For the developer's console: writes down what is played, by key or by variation.</summary>
    public static bool ShowAudioPlaying { get; set; }
    public static bool ShowAudioVariations { get; set; }

    protected override void WhenCreated()
    {
        var groups = AudioManagerMixer.GetGroups();
        var (music, effects) = channel == AudioManager.Channel.Level ? (groups.levelBgm, groups.levelSfx) : (groups.bgm, groups.sfx);
        foreach (var source in bgmSources)
            source.Init(SceneObject, music);
        foreach (var group in sounds)
            Add(group, effects);
        foreach (var group in bgmPlaylist)
            Add(group, music);
        AddEvents();

        void Add(SoundGroup group, MixerGroup mixerGroup)
        {
            group.Init(SceneObject, mixerGroup);
            dict[group.key] = group;
        }
    }

    /// <summary>The scene that the game is started in has no loader to wait for.</summary>
    protected override void WhenStarted()
    {
        if (SceneLoader.CurrentlyLoading)
            return;
        if (autoplayBGM)
            StartBGM();
        if (autoplayBGMPlaylist)
            StartBGMPlaylist();
    }

    protected override void WhenDestroyed() => RemoveEvents();

    protected override void EachFrame()
    {
        foreach (var group in sounds)
            if (group.emissionTransform.IsAlive)
                group.FollowObject(group.emissionTransform.Position);
    }
}
