/*
 * Plays a beet that throws babies in volleys until it dies. LevelInitWithGroup has to come first,
 * since it stores the tuning that OnInAnimComplete reads when it makes the beet solid, gives it
 * its health and starts the throwing loop. Death replaces that loop with a flash and the Dead
 * trigger. OnDeathAnimComplete then sets Complete, which the level's routine waits for, and
 * destroys the object.
 */
using Baby = Game.VeggiesLevelBeetBaby;

namespace Game;

/// <summary>Throws its babies at the top of the picture, where they burst into fans of drops.</summary>
public sealed class VeggiesLevelBeet : LevelProperties.Veggies.Entity
{
    public const float MAX_Y = 360;

    private const float POINTS_X_MIN = -150, POINTS_X_MAX = 640;
    private const int POINTS_COUNT = 8;
    private const float WindUpTime = 1;

    public Transform babyRoot = null!;
    public Baby babyTemplate = null!;

    private LevelProperties.Veggies.Beet tuning = null!;
    private int point, sinceSpecial, untilSpecial;

    public enum State { Start, Go, Complete }

    public State state { get; private set; }

    public override void LevelInitWithGroup(AbstractLevelPropertyGroup propertyGroup)
    {
        tuning = (LevelProperties.Veggies.Beet)propertyGroup;
        IsSolid = false;
    }

    public void OnInAnimComplete()
    {
        state = State.Go;
        IsSolid = true;
        Live(tuning.hp);
        StartRoutine(beet_cr());
    }

    public void OnDeathAnimComplete()
    {
        state = State.Complete;
        SceneObject.Destroy();
    }

    protected override void Die()
    {
        // Stopping comes first: it ends the throwing loop, and in the reverse order it would also
        // stop the death routine just started.
        StopAllRoutines();
        StartRoutine(die_cr());
    }

    private IEnumerator<Wait> beet_cr()
    {
        var groups = PatternCursor.AtFirst(tuning.babyPatterns).Steps;
        // Each step has to be a plain count of babies. A bad pattern is logged and the beet then
        // throws nothing, instead of failing in the middle of a volley.
        if (groups.Count == 0 || !groups.All(static group => group.Text.All(char.IsAsciiDigit)))
        {
            Log.Error("Veggies.Beet.babyPatterns is not formatted correctly!\nExpecting 4,5,6,5,4");
            yield break;
        }
        untilSpecial = tuning.alternateRate.RandomInt();
        while (true)
        {
            yield return WaitFor(tuning.idleTime);
            animator!.SetTrigger("Shoot_Start");
            yield return WaitFor(WindUpTime);
            point = 0;
            for (var group = 0; group < groups.Count; group++)
            {
                for (var baby = 0; baby < groups[group].Int; baby++)
                {
                    Throw(NextType());
                    yield return WaitFor(tuning.babyDelay);
                }
                // Sent after the last baby's own delay but before the group delay, so the closing
                // animation plays during that pause.
                if (group == groups.Count - 1)
                    animator.SetTrigger("Shoot_End");
                yield return WaitFor(tuning.babyGroupDelay);
            }
        }
    }

    private Baby.Type NextType()
    {
        // With untilSpecial at 3, the first three babies are regular and the fourth is special.
        // The count then restarts at 1, as the special one counts itself, so another 3 gives two
        // regular babies before the next special.
        if (sinceSpecial++ < untilSpecial)
            return Baby.Type.Regular;
        (sinceSpecial, untilSpecial) = (1, tuning.alternateRate.RandomInt());
        return Rand.Bool() ? Baby.Type.Pink : Baby.Type.Fat;
    }

    private void Throw(Baby.Type type)
    {
        // Any point but the last.
        point = (point + Chance.Int(1, POINTS_COUNT)) % POINTS_COUNT;
        // Spreads eight points evenly from -150 to 640, about 113 apart. From point 5 a step of 4
        // wraps to 1, which aims at x of about -37. Dividing by seven puts the last point exactly
        // on the right end.
        var goal = new Vector2(float.Lerp(POINTS_X_MIN, POINTS_X_MAX, point / (POINTS_COUNT - 1f)), MAX_Y);
        animator!.SetTrigger($"Shoot_{type}");
        var from = babyRoot.Position2D;
        babyTemplate.Create(type, tuning.babySpeedUp, tuning.babySpeedSpread, tuning.babySpreadAngle, from, from.AngleTo(goal));
    }

    private IEnumerator<Wait> die_cr()
    {
        IsSolid = false;
        animator!.SetTrigger("Idle");
        // Waits for the flash to finish before the Dead trigger; the beet is already not solid by
        // then.
        yield return StartRoutine(dieFlash_cr());
        animator.SetTrigger("Dead");
    }
}
