/*
 * Flies through the plane's lessons in order: hoops, targets, hoops again while shrunk, the parry
 * ring, the super, and the way out. Between lessons WaitFor keeps the plane at one spot until the
 * next slate is active. Route is an iterator, so each search for hoops or targets runs only when
 * the errands before it are done. Lesson and ParryTheRing are borrowed from TutorialHints.
 */
using static Game.Tests.TutorialHints;

namespace Game.Tests;

/// <summary>Does what the slates say.</summary>
public sealed class ShmupTutorialHints() : Hints(Scenes.scene_level_shmup_tutorial)
{
    public override bool IdlePlayerLoses => false;

    public override bool HoldsFire => true;

    public override float Seconds => 120;

    public override Scenes? SceneAfter => Scenes.scene_map_world_1;

    public override IEnumerable<Errand> Route()
    {
        foreach (var hoop in World.FindAll<ShmupTutorialHoop>())
            yield return Errand.Touch(hoop).Until(() => !hoop.Enabled);
        yield return WaitFor("PlaneShoot");
        foreach (var target in World.FindAll<TutorialLevelTarget>())
            yield return Errand.Shoot(target).Until(() => !target.Get<Collider>()!.Enabled);
        yield return WaitFor("PlaneShrink");
        // Searches afresh instead of reusing the first list, whose hoops have been used up.
        foreach (var hoop in World.FindAll<ShmupTutorialHoop>())
            yield return Errand.Touch(hoop).Ducking().Until(() => !hoop.Enabled);
        yield return WaitFor("PlaneParry");
        foreach (var parry in ParryTheRing(Lesson("PlaneParry")))
            yield return parry;
        yield return WaitFor("PlaneEx");
        yield return Errand.Press(BrimbleButton.Super).Until(static () => Lesson("PlaneEx").IsPassed);
        yield return WaitFor("PlaneLeave");
        yield return Errand.Touch(520, -210);
        yield return Errand.Press(BrimbleButton.Accept).Until(static () => BrimbleTime.GetLayerSpeed(BrimbleTime.Layer.Player) == 0);
    }

    /// <summary>
    /// Works on a slate that is still inactive, because Lesson searches inactive objects too.
    /// </summary>
    private static Errand WaitFor(string lesson) => Errand.Touch(-400, 0).Until(() => Lesson(lesson).SceneObject.Active);
}
