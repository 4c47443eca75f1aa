/*
 * Init turns an angle and a speed into a velocity, and move_cr flies the bolt down to the ground,
 * reverses its vertical speed and lets it die above the ceiling.
 */
namespace Game;

/// <summary>A tin bolt that bounces off the boards and back into the flies.</summary>
public sealed class ZavirStagePlayLevelLightning : AbstractProjectile
{
    private const float TipLength = 50, AboveCeiling = 100;

    internal static readonly string[] Looks = ["zigzag", "forked", "barbed"];

    public Effect sparks = null!;

    public void Init(float rotation, float speed, bool lightningLast) =>
        StartRoutine(move_cr(MathUtils.AngleToDirection(rotation) * speed, lightningLast));

    private IEnumerator<Wait> move_cr(Vector2 velocity, bool lightningLast)
    {
        var level = Level.Current!;
        animator!.PlayOneOf(Looks);
        PlayLoopHere("zavir_zavir_lightning_move_loop");
        AudioManager.Play("zavir_thunder");
        // The position is kept TipLength above the boards: with the ground at -300 the bolt turns
        // at about -250. Only this height ends the leg, so the rotation must point downwards.
        yield return FlyOn(velocity, until: () => transform.Position.Y <= level.Ground + TipLength);
        velocity.Y = -velocity.Y;
        AudioManager.Play("zavir_thunder_impact");
        sparks.Create(transform.Position2D with { Y = level.Ground });
        yield return FlyOn(velocity, until: () => transform.Position.Y >= level.Ceiling + AboveCeiling);
        if (lightningLast)
            AudioManager.Play("zavir_thunder_end");
        Die();
    }
}
