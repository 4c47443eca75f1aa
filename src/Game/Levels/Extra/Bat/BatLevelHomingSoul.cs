/*
 * Drives a homing hazard through an endless round. Init starts haunt_cr, which steers it to a
 * player, halts it, warns, makes it solid for the attack, then lifts it away and picks the next
 * target. The animator triggers go out in step with this, and it is solid during the attack alone.
 */
namespace Game;

/// <summary>The wet sole of a lost boot. It follows a player, harmless; close by it holds its breath, and bursts into a splash.</summary>
public sealed class BatLevelHomingSoul : AbstractCollidableObject
{
    /// <summary>
    /// BatScene takes 8 off this for the hazard's radius, so it is 92 wide around when it halts
    /// within 100.
    /// </summary>
    public const float maxDist = 100;

    private float heading = 180;

    public void Init(LevelProperties.Bat.WolfSoul properties)
    {
        IsSolid = false;
        EndWithBoss();
        StartRoutine(haunt_cr(properties));
    }

    private IEnumerator<Wait> haunt_cr(LevelProperties.Bat.WolfSoul properties)
    {
        var (target, durations) = (PlayerTarget.Next(), PatternCursor.AtFirst(properties.floatUpDuration));
        while (true)
        {
            yield return EveryStep(Home, until: () => Vector2.Distance(transform.Position2D, target.Position) < maxDist);
            animator!.SetTrigger("Warning");
            yield return WaitFor(properties.floatWarningDuration);
            animator.SetTrigger("Attack");
            IsSolid = true;
            yield return WaitFor(properties.attackDuration);
            animator.SetTrigger("End");
            IsSolid = false;
            target.PickNext();
            // Multiplying by the speed makes the climb last the listed seconds: 3 at speed 100 is
            // 300 units.
            var rise = properties.floatSpeed * durations.Next().Number;
            yield return MoveTo(transform.Position2D + new Vector2(0, rise), properties.floatSpeed);
        }

        void Home(float seconds)
        {
            var way = MathUtils.AngleToDirection(heading);
            transform.Position2D += way * (properties.homingSpeed * seconds);
            transform.SetScale(x: way.X > 0 ? -1 : 1);
            heading = MathUtils.LerpAngle(heading, transform.Position2D.AngleTo(target.Center), properties.homingRotation * seconds);
        }
    }
}
