/*
 * Runs a loop of patrol and attack in main_cr. Patrol walks the mole to and fro and sets
 * IsAttacking when it passes a grounded player; that ends the patrol, and the mole warns, sinks,
 * comes up in front, sinks again and returns behind the hedge. The saucer starts it with Init and
 * ends it with OnWaveEnd, which halts the loop at whatever point it has reached.
 */
namespace Game;

/// <summary>It walks behind the hedge. Where it passes somebody who stands on the floor, it digs through and comes up in front.</summary>
public sealed class RetroArcadeUFOMole : RetroArcadeEnemy
{
    private const float BACKGROUND_Y = -66, UNDERGROUND_Y = -167, POPUP_Y = -114;
    private const float TURNAROUND_X = 200, MAX_ATTACK_X = 150;
    /// <summary>
    /// The hedge has order 100, so 90 lies behind it and 200 in front.
    /// </summary>
    private const int BACKGROUND_SORT_ORDER = 90, ATTACK_SORT_ORDER = 200;

    /// <summary>
    /// Whether each player was left of the mole when last looked at; null means not known yet.
    /// </summary>
    private readonly bool?[] wasLeft = new bool?[2];
    private LevelProperties.RetroArcade.UFO p = null!;
    private int direction;

    /// <summary>From its warning until it is back behind the hedge.</summary>
    public bool IsAttacking { get; private set; }

    public RetroArcadeUFOMole Init(LevelProperties.RetroArcade.UFO p)
    {
        (this.p, direction) = (p, Rand.PosOrNeg());
        Arm(p.hp);
        transform.Position2D = new(Chance.Float(-TURNAROUND_X, TURNAROUND_X), UNDERGROUND_Y);
        StartRoutine(main_cr());
        return this;
    }

    public void OnWaveEnd()
    {
        StopAllRoutines();
        Leave(UNDERGROUND_Y, p.moleAttackSpeed);
    }

    private IEnumerator<Wait> main_cr()
    {
        while (true)
        {
            ComeUp(inFront: false);
            IsAttacking = false;
            yield return MoveToY(BACKGROUND_Y, p.moleAttackSpeed);
            // Forgets the sides from before the attack, or a player who crossed over meanwhile
            // would count as passed at once.
            Array.Clear(wasLeft);
            yield return EveryStep(Patrol, until: () => IsAttacking);

            animator!.Play("WindUp");
            yield return WaitFor(p.moleWarningDelay);
            yield return MoveToY(UNDERGROUND_Y, p.moleAttackSpeed);
            ComeUp(inFront: true);
            animator.Play("Shoot");
            yield return MoveToY(POPUP_Y, p.moleAttackSpeed);
            yield return MoveToY(UNDERGROUND_Y, p.moleAttackSpeed);
        }
    }

    private void ComeUp(bool inFront) =>
        (Get<Renderer>()!.Order, IsSolid) = (inFront ? ATTACK_SORT_ORDER : BACKGROUND_SORT_ORDER, inFront);

    private void Patrol(float seconds)
    {
        transform.AddPosition(x: direction * p.moleSpeed * seconds);
        var x = transform.Position.X;
        // Tests the side it is walking towards: at x = -201 with direction -1 the product is 201,
        // so it turns, and then the product is negative.
        if (x * direction > TURNAROUND_X)
            direction = -direction;
        for (var i = 0; i < wasLeft.Length; i++)
        {
            if (PlayerManager.GetPlayer(PlayerManager.ids[i]) is not ArcadePlayerController { IsDead: false } player)
                continue;
            var isLeft = player.center.X < x;
            // A change of side is a pass: wasLeft true and isLeft false compare as true == true.
            // Null equals neither, so a first look cannot trigger. The |= keeps a pass of the
            // first player when the second has none.
            IsAttacking |= wasLeft[i] == !isLeft && MathF.Abs(x) < MAX_ATTACK_X && player.motor.Grounded;
            wasLeft[i] = isLeft;
        }
    }
}
