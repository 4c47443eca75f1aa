/*
 * Brings a creature up from under the water and takes it down again when it is beaten. A subclass
 * waits for Surface and then makes itself solid; at the end it calls GoUnder, which stops its
 * routines before it starts the sinking.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>From the margin of a chart. It comes up harmless, and beaten it goes down harmless.</summary>
public abstract class FlyingMermaidLevelSeaMonster : AbstractCollidableObject
{
    public const float spawnY = -480;

    private const float SwimY = -255, riseTime = 0.6f;
    private const float deathStayTime = 0.9f, deathMoveTime = 0.9f;

    protected Routine Surface()
    {
        SetSolidWithChildren(false);
        return TweenPositionY(spawnY, SwimY, riseTime, EaseType.linear);
    }

    protected void GoUnder()
    {
        StopAllRoutines();
        SetSolidWithChildren(false);
        animator!.SetTrigger("OnDeath");
        StartRoutine(die_cr());
    }

    private IEnumerator<Wait> die_cr()
    {
        // With 0.9 seconds of rest and 0.9 of sinking, it is destroyed about 1.8 seconds after
        // GoUnder.
        yield return WaitFor(deathStayTime);
        yield return TweenPositionY(transform.Position.Y, spawnY, deathMoveTime, EaseType.linear);
        SceneObject.Destroy();
    }
}
