namespace Game;

/// <summary>The scene of a level: the level itself, its camera, sounds and tune, around what is its own.</summary>
public abstract class LevelScene(Levels id) : Scene(LevelProperties.GetLevelScene(id))
{
    /// <summary>A bound at the edge of the picture, where all of a player can still be seen.</summary>
    protected const int RoomWall = 605;

    /// <param name="tune">The path of its music, if it has any.</param>
    /// <param name="objects">Scenery and actors, in the order in which they come to life.</param>
    protected static IEnumerable<SceneObject> OnFoot(
        Level level, IEnumerable<KeyValuePair<string, Noise>> sounds, string? tune, params IEnumerable<Mortal> objects) =>
        Set(level, LevelResources.OnFoot(), sounds, tune, objects);

    /// <summary>The same for aeroplanes, which have the whole picture to fly in.</summary>
    protected static IEnumerable<SceneObject> InTheAir(
        Level level, IEnumerable<KeyValuePair<string, Noise>> sounds, string? tune, params IEnumerable<Mortal> objects)
    {
        (level.playerMode, level.bounds.bottom) = (PlayerMode.Plane, level.bounds.top);
        return Set(level, LevelResources.InTheAir(), sounds, tune, objects);
    }

    /// <summary>The same for a level that brings players of its own.</summary>
    protected static IEnumerable<SceneObject> Set(
        Level level, LevelResources resources, IEnumerable<KeyValuePair<string, Noise>> sounds, string? tune, IEnumerable<Mortal> objects)
    {
        level.LevelResources = resources;

        // One object on its own arrives as the list of its components.
        if (objects is SceneObject only)
            objects = [only];

        // The sounds come before the actors, who may ask for one as they are created.
        return
        [
            new("Level") { level },
            BrimbleLevelCamera.Template(),
            new("Sounds")
            {
                new AudioManagerComponent(sounds)
                {
                    channel = AudioManager.Channel.Level,
                    bgmSources = tune is null ? [] : [new(new Sound(tune))],
                },
            },
            .. objects.Select(Cast.ObjectOf),
        ];
    }
}
