/*
 * Walks the tutorial from left to right, doing each lesson where it stands and leaving by the door
 * at the end. Route is an iterator, so boxes, targets and the coin are looked up when the player
 * gets to them. Lesson and ParryTheRing are public because the plane tutorial's hints use them as
 * well.
 */
namespace Game.Tests;

/// <summary>Does what the slates say.</summary>
public sealed class TutorialHints() : Hints(Scenes.scene_level_tutorial)
{
    private const float Floor = -230;

    public override bool IdlePlayerLoses => false;

    public override bool HoldsFire => true;

    public override float Seconds => 200;

    /// <summary>By way of the house.</summary>
    public override Scenes? SceneAfter => Scenes.scene_map_world_1;

    /// <summary>
    /// Includes inactive slates, so a lesson can be asked about before it appears. Single throws if
    /// the name is missing or used twice.
    /// </summary>
    public static TutorialLesson Lesson(string name) =>
        World.FindAll<TutorialLesson>(inactiveToo: true).Single(lesson => lesson.Name == name);

    public static IEnumerable<Errand> ParryTheRing(TutorialLesson lesson)
    {
        // Starts from the one lantern marked as first and follows the nextSphere links until the
        // lesson is passed.
        var lantern = World.FindAll<TutorialLevelParryNext>().Single(static lantern => lantern.startAsParry);
        for (; !lesson.IsPassed; lantern = lantern.nextSphere)
        {
            // Taken anew for each lantern, so every errand is measured against its own start: with
            // 3 parries left, it ends when the count reaches 2.
            var left = lesson.times;
            yield return Errand.Parry(lantern).Until(() => lesson.times < left);
        }
    }

    public override IEnumerable<Errand> Route()
    {
        // Heights are counted from Floor, so Floor + 330 is y 100.
        yield return Errand.Stand(240, Floor + 100);
        yield return Errand.Stand(560, Floor);
        yield return Errand.Stand(860, Floor + 230);
        yield return Errand.Stand(1450, Floor + 330);
        yield return Errand.Stand(1720, Floor + 330);
        yield return Errand.Stand(1720, Floor);
        yield return Errand.Stand(2300, Floor);
        yield return Errand.Shoot(NextBox());
        yield return Errand.Stand(3200, Floor);
        foreach (var target in World.FindAll<TutorialLevelTarget>())
            yield return Errand.Shoot(target).Until(() => !target.Get<Collider>()!.Enabled);
        yield return Errand.Stand(3900, Floor);
        foreach (var parry in ParryTheRing(Lesson("Parry")))
            yield return parry;
        yield return Errand.Stand(5220, Floor);
        yield return Errand.Press(BrimbleButton.Super).Until(static () => Lesson("Ex").IsPassed);
        yield return Errand.Stand(5850, Floor);
        yield return Errand.Parry(World.Find<TutorialPlayerDeathEffect>()!.parrySwitch).Until(static () => Lesson("Revive").IsPassed);
        yield return Errand.Stand(6380, -30);
        // The coin is optional: when none is found, the route goes straight on to the door.
        if (World.Find<LevelCoin>() is { } coin)
            yield return Errand.Touch(coin);
        yield return Errand.Stand(6740, Floor);
        yield return Errand.Press(BrimbleButton.Accept).Until(static () => BrimbleTime.GetLayerSpeed(BrimbleTime.Layer.Player) == 0);
    }

    private static TutorialLevelDamagableBox NextBox() =>
        World.FindAll<TutorialLevelDamagableBox>().MinBy(static box => box.transform.Position.X)!;
}
