namespace Game;

/// <summary>The scene of a run-and-shoot stage: a <see cref="Course"/>, with level, camera, pit and banners made to fit it.</summary>
public abstract class StageScene(Levels id) : LevelScene(id)
{
    internal const string SharedArt = "Platforming/Framework/Art/";

    /// <summary>Nothing that is in play comes so far above or below the camera's way.</summary>
    private const int Headroom = 2000;

    private readonly Levels id = id;

    /// <param name="course">Walked to its <see cref="Course.Exit"/>.</param>
    /// <param name="scenery">And whatever else is there from start to end.</param>
    protected IEnumerable<SceneObject> OnCourse(
        PlatformingLevel level, Course course, IEnumerable<KeyValuePair<string, Noise>> sounds, string? tune, params Mortal[] scenery)
    {
        var (path, (left, right)) = (course.CameraPath, course.Span);
        var (top, bottom) = ((int)path.Points.Max(static point => point.Y), (int)path.Points.Min(static point => point.Y));
        (level._currentLevel, level.type) = (id, Level.Type.Platforming);
        level.bounds = new((int)-left, (int)right, top + Headroom, Headroom - bottom) { topEnabled = false, bottomEnabled = false };
        level.spawns = new()
        {
            playerOne = new(-340, Course.Floor), playerTwo = new(-460, Course.Floor), playerOneSingle = new(-400, Course.Floor),
        };
        level.camera = new(BrimbleLevelCamera.Mode.Path, 0, 0, 0, 0)
        {
            bounds = level.bounds.Copy(), path = path, moveX = true, colliders = true, pathMovesOnlyForward = course.IsOneWay,
        };
        var objects = OnFoot(level, [.. StageSounds.All, .. sounds], tune, [.. scenery, new LevelPit(), .. course.Objects]);
        level.LevelResources.platformingIntro = PlatformingLevelIntroAnimation.Template();
        level.LevelResources.platformingWin = PlatformingLevelWinAnimation.Template();
        return objects;
    }
}
