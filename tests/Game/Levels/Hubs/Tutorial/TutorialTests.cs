/*
 * Checks the tutorial as a whole and its obstacles, slates and practice friend one by one. The
 * first test lets the hints play it through; the others put the player or an object in place and
 * watch a single rule, with keys sent by hand where movement matters.
 */
namespace Game.Tests;

public sealed class TutorialTests : LevelTests<TutorialHints>
{
    private static AbstractPlayerController One => PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    [Fact]
    public void EverySlateIsTickedAndTheDoorSavesAtOnce()
    {
        using var play = Begin(Casting);
        // Stops as soon as someone uses the door, while the lessons are still in the scene to be
        // inspected.
        Assert.True(play.PlayUntil(static () => World.Find<TutorialLevelDoor>()!.playerActivating is not null), play.Report);

        Assert.All(World.FindAll<TutorialLesson>(), static lesson => Assert.True(lesson.IsPassed, lesson.Name));
        // Reloading the save shows that completion and the one coin were stored by then, before
        // the next scene.
        PlayerData.Unload();
        Assert.Equal((true, 1), (PlayerData.Data.IsTutorialCompleted, PlayerData.Data.GetCurrency(PlayerId.PlayerOne)));
    }

    /// <summary>Put down before each obstacle, a player who only runs and jumps, early or late, stays before it.</summary>
    [Theory]
    [InlineData(760, 0, 1360)]
    [InlineData(1600, 100, 1840)]
    [InlineData(2200, -230, 2610)]
    [InlineData(3200, -230, 3680)]
    [InlineData(4200, -230, 4680)]
    public void NoLessonCanBeRunPast(float x, float y, float obstacle)
    {
        using var play = Begin(HandsOff.In(Casting.Scene));
        Input.Keyboard.Press(KeyCode.Right);
        // Takes away the camera's right edge, so that only the obstacle can stop the player.
        World.Find<BrimbleLevelCamera>()!.DisableRightCollider();
        // Fifteen run-ups, from 0.1 to about 0.57 seconds, shift the moment of the jump by two
        // frames each. Right is held throughout.
        for (var runUp = 0; runUp < 30; runUp += 2)
        {
            One.transform.Position = new(x, y, 0);
            play.Play(0.1f + runUp / 60f);
            Input.Keyboard.Press(KeyCode.Space);
            play.Play(1.5f);
            Input.Keyboard.Release(KeyCode.Space);
            // The lower bound matters too: starting at 760, the player must end between 1280 and
            // 1360, so they did reach the obstacle.
            Assert.InRange(One.center.X, obstacle - 80, obstacle);
        }
    }

    [Fact]
    public void SlatesShowEachPlayersOwnKeys()
    {
        using var play = Begin(Casting with { IsIdle = true, Players = 2 });
        Assert.Equal("A D LEFT RIGHT", Keys("Walk"));
        Assert.Equal("S SPACE DOWN /", Keys("Drop"));

        // The slate has to drop the keys of a player who leaves while it is on show.
        PlayerManager.PlayerLeave(PlayerId.PlayerTwo);
        play.Play(0.1f);
        Assert.Equal("LEFT RIGHT", Keys("Walk"));

        static string Keys(string lesson) =>
            string.Join(' ', TutorialHints.Lesson(lesson).GetAllInChildren<BrimbleGlyph>().Select(static key => key.glyphText.Value));
    }

    [Fact]
    public void TheFriendToPractiseOnComesBackEveryTime()
    {
        using var play = Begin(HandsOff.In(Casting.Scene));
        var friend = World.Find<TutorialPlayerDeathEffect>()!;
        // The second round shows that the friend can be used again after coming back.
        for (var i = 0; i < 2; i++)
        {
            friend.parrySwitch.DispatchEvent();
            Assert.False(friend.parrySwitch.SceneObject.Active);
            Assert.True(play.PlayUntil(() => friend.parrySwitch.SceneObject.Active, 1));
            // Here running out of time is the success: for five seconds the friend must not rise
            // above 275.
            Assert.False(play.PlayUntil(() => friend.transform.LocalPosition.Y > 275, 5));
        }
    }
}
