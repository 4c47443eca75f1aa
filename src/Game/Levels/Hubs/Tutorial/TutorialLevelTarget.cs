/*
 * Counts the first projectile that hits the target and ignores the rest. For ties the target to
 * its lesson, and the hit turns the disc and raises OnShotEvent, which scores.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A paper target on a string. The first shot turns it round.</summary>
public sealed class TutorialLevelTarget : AbstractCollidableObject
{
    /// <summary>
    /// Spent keeps the rear side showing, so a target that has been hit can be told from a fresh
    /// one.
    /// </summary>
    private static readonly AnimatorScript Acting = new("Target")
    {
        { "Hang", Loop(3.4, Sway("string", 0.7), Sway("disc", 4)) },
        {
            "Shot",
            Once(0.7,
                Pose(0.08, Scale("disc", 0.1, 1.1)), Pose(0.18, Swap("disc", "rear")),
                Pose(0.28, Swap("disc", "rear"), Scale("disc", 0.1, 1)),
                Pose(0.4), Pose(0.52, Scale("disc", 0.1, 1)), Settle(0.7, Swap("disc", "rear")), Recoil("string", 0, 4)),
            StateNote.On("end", "Spent")
        },
        { "Spent", Loop(3.4, Swap("disc", "rear"), Sway("string", 0.7), Sway("disc", 4)) },
    };

    public event Action? OnShotEvent;

    public static TutorialLevelTarget For(TutorialLesson lesson, float x, float y)
    {
        var target = new TutorialLevelTarget();
        target.OnShotEvent += lesson.Score;
        return Cast.Figure(target, TutorialSlate.Behind("target.svg"), Acting, 44).Shootable().At(x, y);
    }

    protected override void OnCollisionPlayerProjectile(SceneObject hit, CollisionPhase phase)
    {
        // The collider doubles as the memory of a hit: once it is off, or if there is none,
        // nothing happens.
        if (Get<Collider>() is not { Enabled: true } face)
            return;
        // Goes off before the event is raised, so that a second shot arriving together with the
        // first cannot score again.
        face.Enabled = false;
        animator!.Play("Shot");
        PlayHere("tutorial_target");
        OnShotEvent?.Invoke();
    }
}
