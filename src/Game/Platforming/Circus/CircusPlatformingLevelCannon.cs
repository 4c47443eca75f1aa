/*
 * Lets three elephants shoot in turn until their health is gone, then draws the hoist up out of
 * the picture. shoot_cr only asks for a shot, by giving the animation the number of a head; Shoot,
 * called from outside, makes the ball, moves on to the next head and sets the number back to 0.
 * Direction and first head are drawn once, at the start.
 */
namespace Game;

/// <summary>Three elephants on a hoist, who blow balls down the stage in turn. They are safe to touch, and no kill if beaten.</summary>
public sealed class CircusPlatformingLevelCannon : AbstractCollidableObject
{
    private const float SlideSpeed = 500, InTheFlies = 1220;

    public float health = 260;
    public Transform[] shootRoots = [];
    public CircusPlatformingLevelCannonProjectile projectile = null!;
    public float projectileSpeed = 480, projectileDelay = 1.15f;

    /// <summary>The x in the world from which on a player is shot at.</summary>
    public float startTrigger;
    public string pinkString = "G,O,P,O,G,O,G,P";

    private PatternCursor colors = null!;
    private int shootIndex;
    private bool goingBackwards;

    public void Shoot()
    {
        var ball = projectile.CopyAt(shootRoots[shootIndex].Position2D);
        (ball.Speed, ball.DestroyDistance) = (-projectileSpeed, 0);
        ball.SetColor(colors.Next().Letter);
        // Going backwards adds 2 instead of taking 1, which keeps the remainder from turning
        // negative: 0, 2, 1, 0.
        shootIndex = (shootIndex + (goingBackwards ? shootRoots.Length - 1 : 1)) % shootRoots.Length;
        animator!.SetInt("Cannon", 0);
    }

    protected override void WhenStarted()
    {
        (goingBackwards, shootIndex, colors) = (Rand.Bool(), Chance.Int(0, shootRoots.Length), PatternCursor.AtRandom(pinkString));
        GiveHealth(health, Die, survivesZero: true);
        StartRoutine(shoot_cr());
    }

    private IEnumerator<Wait> shoot_cr()
    {
        yield return WaitFor(0.2f);
        while (true)
        {
            yield return WaitUntil(() => Lookout.PlayerPast(startTrigger));
            // Heads count from 1 here, because 0 means that none is to shoot.
            animator!.SetInt("Cannon", shootIndex + 1);
            yield return WaitFor(projectileDelay);
        }
    }

    private void Die()
    {
        // Stopped first, so that no further shot is asked for while the hoist goes up.
        StopAllRoutines();
        StartRoutine(slide_off_cr());
    }

    private IEnumerator<Wait> slide_off_cr()
    {
        var exploder = Get<LevelBossDeathExploder>()!;
        exploder.StartExplosion();
        animator!.SetTrigger("Droop");
        // Only the height changes; from a height of 0 the way up takes 1220 / 500, about 2.4
        // seconds.
        yield return MoveTo(transform.Position2D with { Y = InTheFlies }, SlideSpeed);
        exploder.StopExplosions();
    }
}

public sealed class CircusPlatformingLevelCannonProjectile : BasicProjectile
{
    /// <summary>Pink, green and orange come in two patterns each.</summary>
    public void SetColor(char letter)
    {
        // A letter outside the three leaves the ball as its template was.
        if ("PGO".IndexOf(letter) is not (>= 0 and var color))
            return;
        SetParryable(letter == 'P');
        // Pink gets 0 or 1, green 2 or 3, orange 4 or 5, so the order of the letters in "PGO" is
        // tied to the animation's numbers.
        animator!.SetInt("Variation", 2 * color + Chance.Int(0, 2));
    }
}
