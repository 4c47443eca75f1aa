/*
 * Sets up a level with seated players before each test and gives tests the means to steer and
 * measure them. The constructor seats the players, adds camera and arena, and then runs the stage
 * until the level has started and player one has landed, so a test body can act at once. Hold
 * drives the keyboard for a number of frames.
 */
namespace Game.Tests;

/// <summary>An empty arena, and in it players on foot who stand on the ground and may act.</summary>
public abstract class ArenaTest : StageTest
{
    /// <summary>
    /// Loaded once and shared by all arenas; a test that changed it would change it for later ones.
    /// </summary>
    private static LevelResources? onFoot;

    protected const float Ground = -200;

    protected ArenaTest(int players = 1)
    {
        Playbill.Post();
        PlayerManager.Seat(players);
        World.Add(BrimbleLevelCamera.Template());
        World.Add(NewArena());
        Until(() => Level.Current!.Started && One.motor.Grounded);
    }

    protected static LevelPlayerController One => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    protected static LevelPlayerController Two => (LevelPlayerController)PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;

    /// <summary>
    /// Height above the ground: 0 at y = -200, 50 at y = -150.
    /// </summary>
    protected static float Feet => One.transform.Position.Y - Ground;

    protected static SceneObject NewArena() => new("Level")
    {
        new Arena { LevelResources = onFoot ??= LevelResources.OnFoot(), type = Level.Type.Tutorial },
    };

    /// <summary>Holds keys for so many frames: "Right Space".</summary>
    protected static void Hold(string keys, int frames)
    {
        foreach (var key in keys.Split(' '))
            Input.Keyboard.Press(Enum.Parse<KeyCode>(key));
        Frames(frames);
        foreach (var key in keys.Split(' '))
            Input.Keyboard.Release(Enum.Parse<KeyCode>(key));
    }

    private sealed class Arena : Level
    {
        public override Levels CurrentLevel => Levels.Slime;

        public override Scenes CurrentScene => Scenes.scene_level_slime;

        public override Sprite? BossPortrait => null;

        public override string BossQuote => "";
    }
}
