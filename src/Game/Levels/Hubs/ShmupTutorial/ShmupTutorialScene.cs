/*
 * Builds six lessons that share one place on the screen and follow one another. Objects chains
 * them through next, and the level begins the first; a passed lesson then begins its follower
 * after its own slate has gone up. Hoops, targets and lanterns are hung on their lesson, so they
 * appear along with it. The exit sign stands outside the chain and is there from the start.
 */
namespace Game;

/// <summary>
/// Squared paper on two rollers, and the stagehands cranking. Lessons, slate and tune are the <see cref="TutorialScene"/>'s.
/// </summary>
public sealed class ShmupTutorialScene() : LevelScene(Levels.ShmupTutorial)
{
    private const string Art = "Levels/Hubs/ShmupTutorial/Art/";
    private const float SlateHeight = 225;

    protected override IEnumerable<SceneObject> Objects()
    {
        // The order here is the order of teaching. Nothing scores the last lesson, so its slate
        // stays up until the players leave.
        TutorialLesson[] lessons = [Fly(), Shoot(), Shrink(), Parry(), Ex(), Lesson("PlaneLeave", "Accept")];
        // Six lessons make five links. The last one keeps a null next, which ends the chain.
        for (var i = 1; i < lessons.Length; i++)
            lessons[i - 1].next = lessons[i];
        // Only the first is handed over; the others wait, inactive, for the one before them.
        var level = new ShmupTutorialLevel { firstLesson = lessons[0] };
        return InTheAir(level, TutorialSounds.All, TutorialScene.Tune, [Sky(), Exit(), .. lessons]);
    }

    private static TutorialLesson Fly()
    {
        // The count must equal the number of hoops, because a hoop scores once and then is gone.
        var lesson = Lesson("PlaneFly", "Left Up Down Right", times: 3);
        // Places are given as seen on the screen. Hang takes the slate's height off, since props
        // are placed relative to their lesson: 30 becomes 30 - 225 = -195.
        Vector2[] places = [new(-200, 30), new(90, -170), new(380, 70)];
        return Hang(lesson, places.Select(at => ShmupTutorialHoop.For(lesson, at.X, at.Y)));
    }

    private static TutorialLesson Shoot()
    {
        // One score for each of the three targets, which count only their first shot.
        var lesson = Lesson("PlaneShoot", "Shoot", times: 3);
        Vector2[] places = [new(440, 190), new(560, 80), new(490, -30)];
        return Hang(lesson, places.Select(at => TutorialLevelTarget.For(lesson, at.X, at.Y)));
    }

    private static TutorialLesson Shrink()
    {
        // The same count as for flying, but the small hoops ignore a plane that has not shrunk.
        var lesson = Lesson("PlaneShrink", "Dash", times: 3);
        Vector2[] places = [new(-340, -130), new(-40, -20), new(260, -130)];
        return Hang(lesson, places.Select(at => ShmupTutorialHoop.For(lesson, at.X, at.Y, isSmall: true)));
    }

    /// <summary>The lanterns stay, and earn cards for as long as anybody likes.</summary>
    private static TutorialLesson Parry()
    {
        // No count is given here because Ring sets it to the number of lanterns, three.
        var lesson = Lesson("PlaneParry", "Jump");
        return Hang(lesson, TutorialLevelParryNext.Ring(lesson, new(-330, 40), new(-40, -110), new(300, 10)));
    }

    /// <summary>
    /// Has no props. The lesson itself asks the players in each frame, and the first busy weapon
    /// passes it.
    /// </summary>
    private static TutorialLesson Ex() =>
        Lesson("PlaneEx", "Super").When(static player => player is PlanePlayerController { WeaponBusy: true });

    private static TutorialLesson Lesson(string name, string keys, int times = 1)
    {
        // Starts inactive, or all six slates would hang in the same place at once. Begin switches
        // it on.
        var lesson = TutorialSlate.Lesson(name, keys, 0, SlateHeight, 480);
        (lesson.times, lesson.SceneObject.Active) = (times, false);
        return lesson;
    }

    /// <summary>They come with the lesson, where they stand in the picture.</summary>
    private static TutorialLesson Hang(TutorialLesson lesson, IEnumerable<Component> props) =>
        lesson.With(props.Select(static prop => prop.At(prop.Transform.LocalPosition.X, prop.Transform.LocalPosition.Y - SlateHeight)));

    private static ShmupTutorialExitSign Exit() => Cast.Figure(
        new ShmupTutorialExitSign
        {
            destination = Scenes.scene_map_world_1, label = "HouseExit", interactionDistance = 130, dialogueOffset = new(480, -100),
        },
        Art + "sign.svg",
        new("Sign") { { "Stand", Clip.Loop(2, Clip.Sway("sign", 1.5), Clip.Sway("arrow", 3)) } },
        layer: SpriteLayer.Default).At(520, -222);

    private static SceneObject Sky() => new("Sky")
    {
        TutorialScene.Paper(),
        Rolling(new(TutorialScene.Art + "squares.svg", paper: false), 1, 0, speed: 60),
        Rolling(new(Art + "clouds.svg", paper: false), 2, 0, speed: 60),
        Rolling(new(Art + "tops.svg"), 3, -300, speed: 220),
        Scenery.Tiles([TutorialScene.Art + "border.svg"], 30, (-640, 640), 334),
    };

    /// <summary>
    /// A higher speed makes a strip seem nearer: the tops run at 220 before the clouds and squares
    /// at 60.
    /// </summary>
    private static SceneObject Rolling(Sprite strip, int order, float y, float speed) => new(strip.Name, y: y)
    {
        new SpriteRenderer { Sprite = strip, SortingLayer = nameof(SpriteLayer.Background), Order = order },
        new ScrollingSprite { speed = speed, count = 2, offset = 1 },
    };
}
