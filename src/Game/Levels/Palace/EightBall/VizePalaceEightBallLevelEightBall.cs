/*
 * Runs the boss by three coroutines. LevelInit starts intro_cr, which brings him in and then
 * starts two endless loops, one that shoots and one that sends pool balls. The loops do not wait
 * for each other, so a ball may drop in the middle of a shot. LoopCounter counts his rounds of
 * idling and decides when he rolls on.
 */
namespace Game;

/// <summary>Old Octavius. He is harmless to touch; he spits chalk and calls in pool balls, each by a clock of its own.</summary>
public sealed class VizePalaceEightBallLevelEightBall : LevelProperties.VizePalaceEightBall.Entity
{
    /// <summary>
    /// The attack states live on this layer, apart from the rolling body, so he can shoot while he
    /// moves. Calls that wait for or play them must name it.
    /// </summary>
    private const int FaceLayer = 1;
    private const float EdgeX = 640, TopY = 360;

    public Effect attackEffect = null!, projectileEffect = null!;
    public Transform root = null!;
    public BasicProjectile projectile = null!, pinkProjectile = null!;
    public VizePalaceEightBallLevelPoolBall ball = null!;

    private int currentLoops;

    /// <summary>
    /// Read afresh at each use, so a new state counts from the next delay or shot. Only shootString
    /// is read once, when the shooting starts.
    /// </summary>
    private LevelProperties.VizePalaceEightBall.General General => properties.CurrentState.general;

    public override void LevelInit(LevelProperties.VizePalaceEightBall properties)
    {
        base.LevelInit(properties);
        StartRoutine(intro_cr());
    }

    /// <summary>After so many rounds of idling he rolls on.</summary>
    public void LoopCounter()
    {
        // The old count is compared, so with an idleLoopAmount of 2 the first and second calls
        // return and the third sets the trigger.
        if (currentLoops++ < General.idleLoopAmount)
            return;
        animator!.SetTrigger("Continue");
        currentLoops = 0;
    }

    protected override void OnBossDeath()
    {
        // The face has its own layer and would go on with an attack, so it is put to rest
        // separately from the body.
        animator!.Play("Calm", FaceLayer);
        Succumb("OnDeath");
        PlayLoopHere("vize_palace_eight_ball_attack_death_loop");
        IsSolid = false;
    }

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(1.5f);
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf("Intro");
        PlayHere("vize_palace_eight_ball_intro");
        // Neither loop may start before he has reached his first idle state.
        yield return WaitForState("Right_Idle");
        StartRoutine(shoot_bullet_cr());
        StartRoutine(spawn_balls_cr());
    }

    private IEnumerator<Wait> shoot_bullet_cr()
    {
        var letters = PatternCursor.AtRandom(General.shootString);
        while (true)
        {
            // With a shootDelay of 3.3 and an attackDuration of 2, a round takes at least 5.3
            // seconds, and the animations waited for come on top.
            yield return WaitFor(General.shootDelay);
            animator!.SetTrigger("OnAttack");
            yield return WaitForEndOf("Attack_Start", FaceLayer);

            // The dust gathers in his mouth, wherever he rolls meanwhile.
            var dust = projectileEffect.Create(root.Position);
            dust.transform.SetParent(root);
            yield return dust.animator!.WaitForAnimationToEnd(this, "Projectile");
            Fire(letters.Next().Letter);
            yield return WaitFor(General.attackDuration);
            animator.SetTrigger("OnEnd");
            PlayHere("vize_palace_eight_ball_attack_end");
        }
    }

    private void Fire(char letter)
    {
        // Aimed only now, after the dust has played, so the shot goes to where the player is at
        // its release.
        var angle = transform.Position2D.AngleTo(PlayerTarget.NextCenter());
        PlayHere("vize_palace_eight_ball_eight_attack_fire");
        animator!.Play("Attack_Fire", FaceLayer);
        // Any other letter moves the mouth and makes the sound but sends nothing.
        if (letter is not ('R' or 'P'))
            return;
        attackEffect.Create(root.Position);
        (letter == 'P' ? pinkProjectile : projectile).Create(root.Position2D, angle, General.shootSpeed);
    }

    private IEnumerator<Wait> spawn_balls_cr()
    {
        var p = properties.CurrentState.poolBalls;
        var sides = PatternCursor.AtRandom(p.sideString);
        // Shuffled once and then repeated, so with five jumps each kind comes once in every five
        // balls. The list must not be empty, or order[0] throws.
        int[] order = [.. Enumerable.Range(0, p.jumps.Length).OrderBy(static _ => Chance.Value)];
        // Above the top edge by half the width of his own collider.
        var height = TopY + Get<Collider>()!.Bounds.Width / 2;
        var onLeft = false;
        for (var ballIndex = 0; ; ballIndex = (ballIndex + 1) % order.Length)
        {
            yield return WaitFor(p.spawnDelay);
            var side = sides.Next().Letter;
            // After a wrong letter the last side is used again, or the right if there has been
            // none.
            if (side is 'L' or 'R')
                onLeft = side == 'L';
            else
                Log.Error("sideString pattern is wrong");
            // One index picks both jump and colour, so a player can learn each jump by its colour.
            var kind = order[ballIndex];
            ball.Create(new(onLeft ? -EdgeX : EdgeX, height), p.jumps[kind], onLeft).SetVariation(kind);
        }
    }
}
