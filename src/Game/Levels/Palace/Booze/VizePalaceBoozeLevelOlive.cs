/*
 * Flies one olive of the martini's pool and lets it shoot. InitOlive runs once, when the copy is
 * made; ResetOlive runs at each launch, renews the health and starts attack_cr. That loop flies
 * until moveCount reaches its maximum and then triggers the attack clip, which calls Shoot, and
 * Shoot clears the count. OnDeath stops the loop and plays the death clip, whose end calls
 * Deactivate.
 */
using System.Numerics;

namespace Game;

/// <summary>
/// Flits from place to place under the ceiling, and after every few flights spits its pimento at player one, or at whoever is left.
/// </summary>
public sealed class VizePalaceBoozeLevelOlive : AbstractCollidableObject
{
    private const int WallMargin = 50;

    public BasicProjectile pimentoTemplate = null!;

    private LevelProperties.VizePalaceBooze.Martini tuning = null!;
    private PatternCursor yCoordinates = new(), xCoordinates = new();

    // The counts go on from one launch to the next.
    private int moveCount, moveCountMax, shotCount, shotCountMax;

    public void InitOlive(LevelProperties.VizePalaceBooze.Martini tuning, string heights, string offsets)
    {
        this.tuning = tuning;
        // One entry is drawn here and kept for good, while the coordinate cursors move on with
        // each flight.
        moveCountMax = PatternCursor.AtRandom(tuning.moveString).Current.Int;
        (yCoordinates, xCoordinates) = (PatternCursor.AtRandom(heights), PatternCursor.AtRandom(offsets));
        EndWithBoss(OnDeath);
    }

    /// <param name="shotsPerPink">Of so many shots the last is pink.</param>
    public void ResetOlive(int shotsPerPink)
    {
        IsSolid = true;
        shotCountMax = shotsPerPink;
        GiveHealth(tuning.oliveHP, OnDeath, survivesZero: true);
        StartRoutine(attack_cr());
    }

    public void Shoot()
    {
        // Without this reset attack_cr would go on attacking and not fly again. An olive shot down
        // before its clip gets here keeps the full count, and so spits first when it is next
        // launched.
        moveCount = 0;
        var (from, target) = (transform.Position2D, PlayerManager.GetFirst()?.center.AsVector2());
        var pimento = pimentoTemplate.Create(from, from.AngleTo(target ?? PlayerManager.Center), tuning.bulletSpeed);
        pimento.animator!.SetBool("Reverse", Rand.Bool());
        // The carried count may pass a smaller new maximum: 1 left over from a pair, then a
        // shotsPerPink of 1, makes 2, which is not below 1, so the shot is pink.
        if (++shotCount < shotCountMax)
            return;
        pimento.SetParryable(true);
        shotCount = 0;
    }

    public void Deactivate() => SceneObject.Active = false;

    private IEnumerator<Wait> attack_cr()
    {
        while (true)
            if (moveCount < moveCountMax)
            {
                moveCount++;
                yield return MoveTo(GetNextTarget(), tuning.oliveSpeed);
                yield return WaitFor(tuning.oliveStopDuration);
            }
            else
            {
                PlayHere("booze_olive_attack");
                animator!.SetTrigger("OnAttack");
                yield return WaitForEndOf("Attack");
                yield return WaitFor(tuning.oliveHesitateAfterShooting);
            }
    }

    /// <summary>
    /// An offset of 300 and a height of 400 give Left + 350 and Ground + 400.
    /// </summary>
    private Vector2 GetNextTarget() =>
        new(Level.Current!.Left + WallMargin + xCoordinates.Next().Int, Level.Current.Ground + yCoordinates.Next().Int);

    private void OnDeath()
    {
        // Lost health and the boss's end both lead here. IsSolid also marks an olive as not yet
        // dying, so a resting or dying one is left alone.
        if (!SceneObject.Active || !IsSolid)
            return;
        PlayHere("booze_olive_death");
        IsSolid = false;
        StopAllRoutines();
        animator!.SetTrigger("OnDeath");
    }
}
