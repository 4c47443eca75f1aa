/*
 * Fades a spinning shot in, sends it straight towards where the player was when the fade ended,
 * and lets it fire from its roots. Init picks a random starting angle, gives health unless
 * isInvincible is set, and starts go_cr. That routine finishes both fades first, then starts
 * shoot_cr and the motion, which run side by side from there on.
 */
namespace Game;

/// <summary>A three-cornered hat. It fades in on a player, spins after them, and loses buttons from its corners.</summary>
public sealed class BeeLevelQueenTriangle : AbstractProjectile
{
    public bool isInvincible;

    /// <summary>Each points the way of its buttons.</summary>
    public Transform[] roots = [];

    public BasicDamagableProjectile childTemplate = null!;
    public BasicProjectile childTemplateInvincible = null!;

    protected override float DestroyLifetime => 100;

    public void Init(PlayerTarget target, LevelProperties.Bee.Triangle tuning)
    {
        transform.Angle = Chance.Int(0, 360);
        if (!isInvincible)
            GiveHealth(tuning.health, Die);
        PlayHere("bee_queen_triangle_spawn");
        PlayLoopHere("bee_queen_triangle_loop");
        StartRoutine(go_cr(target, tuning));
    }

    private IEnumerator<Wait> go_cr(PlayerTarget target, LevelProperties.Bee.Triangle tuning)
    {
        var (look, collider) = (Get<Renderer>()!, Get<Collider>()!);
        // It can't be touched while it fades in; the collider comes back only after both halves of
        // introTime.
        collider.Enabled = false;
        yield return Fade(new(0, 0, 0, 0), Color.Black);
        yield return Fade(Color.Black, Color.White);
        collider.Enabled = true;
        StartRoutine(shoot_cr(tuning));

        var forward = MathUtils.AngleToDirection(transform.Position2D.AngleTo(target.Center));
        var (direction, pace) = (MathUtils.PlusOrMinus(), 0f);
        // Not awaited, so go_cr ends here while the steps go on. The pace grows from 0 to 1 within
        // a second and holds back flight and spin alike.
        EveryStep(seconds =>
        {
            pace = MathF.Min(1, pace + seconds);
            transform.Position2D += forward * tuning.speed * pace * seconds;
            transform.Angle += tuning.rotationSpeed * direction * pace * seconds;
        });

        Routine Fade(Color from, Color to) =>
            TweenValue(0, 1, tuning.introTime / 2, EaseUtils.EaseType.linear, share => look.Color = Color.Lerp(from, to, share));
    }

    private IEnumerator<Wait> shoot_cr(LevelProperties.Bee.Triangle tuning)
    {
        Log.Info("Start Shooting");
        // Each round fires one button from each root. With a childCount of 3 and a childDelay of
        // 1.4, the rounds come at 0, 1.4 and 2.8 seconds, and Idle follows at 4.2.
        for (var i = 0; i < tuning.childCount; i++)
        {
            PlayHere("bee_queen_triangle_shoot");
            foreach (var root in roots)
            {
                var button = tuning.damageable
                    ? childTemplate.Create(root.Position2D, root.Angle, tuning.childSpeed, tuning.childHealth)
                    : childTemplateInvincible.Create(root.Position2D, root.Angle, tuning.childSpeed);
                button.SetParryable(true);
            }
            animator!.Play("Attack");
            yield return WaitFor(tuning.childDelay);
        }
        animator!.Play("Idle");
    }
}
