/*
 * Plays out one ring from its appearance to its burst. Surround places the orbs as children of the
 * ring and starts orbs_cr, which whirls round the target until LetGo clears isHeld, turns on until
 * the ring is upright, and then draws the orbs together. Whirl does the turning and following in
 * the first two phases; in the last the ring stays in place. Scatter cuts all this short when the
 * boss is finished.
 */
namespace Game;

/// <summary>Seven orbs and a gap. It whirls round a player until it is let go, comes to stand upright, and closes.</summary>
public sealed class VizePalaceRabbitLevelRing : AbstractPausableComponent
{
    private const int Slots = 8;
    private const float OrbAppearTime = 2, FirstAlpha = 0.2f;
    private const float UprightWithin = 5, BurstsAtShare = 0.1f;
    private const float ScatterSpeed = 2500, ScatterTime = 1;

    public VizePalaceRabbitLevelOrb orbTemplate = null!;
    public Effect explosionTemplate = null!;

    private readonly List<VizePalaceRabbitLevelOrb> orbs = [];
    private AbstractPlayerController? target;
    private bool isHeld = true;

    /// <summary>The slot, clockwise from the top, that lies as the digit does on a keypad.</summary>
    public static int GetSafeZone(int digit) => digit switch { 9 => 1, 6 => 2, 3 => 3, 2 => 4, 1 => 5, 4 => 6, 7 => 7, _ => 0 };

    public void Surround(AbstractPlayerController? player, int gapDigit, LevelProperties.VizePalaceRabbit.MagicWand p)
    {
        target = player;
        for (var slot = 0; slot < Slots; slot++)
        {
            // Leaving out one slot makes the gap.
            if (slot == GetSafeZone(gapDigit))
                continue;
            // Slot 0 is at 90 degrees, the top, and each further slot lies 45 degrees clockwise:
            // slot 2 comes to 0 degrees, on the right.
            var direction = MathUtils.AngleToDirection(90 - slot * 360f / Slots);
            var orb = orbTemplate.CopyAt(transform.Position2D + direction * p.circleDiameter / 2);
            orb.transform.SetParent(transform);
            orb.SetAsGold(slot % 2 == 1);
            orb.SetAlpha(FirstAlpha);
            orbs.Add(orb);
        }
        // The ring starts at a random angle, so the gap reaches its true place only when the ring
        // is upright.
        Whirl(Chance.Int(0, 350));
        EndWithBoss(Scatter);
        StartRoutine(orbs_cr(p));
    }

    /// <summary>Orbs that are not solid by now never will be.</summary>
    public void LetGo() => isHeld = false;

    private IEnumerator<Wait> orbs_cr(LevelProperties.VizePalaceRabbit.MagicWand p)
    {
        var alpha = FirstAlpha;
        // From 0.2 the alpha grows by a half each second, so the orbs become solid after about 1.6
        // seconds if the ring is held that long.
        yield return EveryStep(
            seconds =>
            {
                Whirl(-p.spinningSpeed * seconds);
                alpha += seconds / OrbAppearTime;
                foreach (var orb in orbs)
                    orb.SetAlpha(alpha);
            },
            until: () => !isHeld);
        // The remainder lies between -180 and 180, so 358 counts as -2 and passes. The window is
        // 10 degrees wide; a spin that covers more than that in one step could jump over it.
        yield return EveryStep(
            seconds => Whirl(-p.spinningSpeed * seconds),
            until: () => MathF.Abs(MathF.IEEERemainder(transform.Angle, 360)) <= UprightWithin);
        // Takes away the last few degrees, so that the gap lies exactly as its digit does on a
        // keypad.
        Whirl(-transform.Angle);

        // The radius shrinks from half the diameter to a tenth of it. It stops short of zero,
        // where the orbs would lose the direction that Normalize takes from their positions.
        for (var radius = p.circleDiameter / 2; radius >= p.circleDiameter * BurstsAtShare; radius -= p.bulletSpeed * BrimbleTime.Delta)
        {
            if (BrimbleTime.Delta > 0)
                foreach (var orb in orbs)
                    orb.transform.LocalPosition = Vector3.Normalize(orb.transform.LocalPosition) * radius;
            yield return Wait.Frame;
        }
        AudioManager.Play("projectile_explo");
        explosionTemplate.Create(transform.Position);
        SceneObject.Destroy();
    }

    private void Whirl(float degrees)
    {
        // If the target is dead or gone, the ring keeps turning at the last place it followed them
        // to.
        if (target.IsAlive && !target.IsDead)
            transform.Position2D = target.center.AsVector2();
        transform.Angle += degrees;
        // Turning the ring turns its children too, so each orb is set upright again.
        foreach (var orb in orbs)
            orb.transform.Angle = 0;
    }

    private void Scatter()
    {
        // Stops orbs_cr first, as it would otherwise go on placing the orbs and burst the ring.
        StopAllRoutines();
        foreach (var orb in orbs)
            orb.FlyOff(MathUtils.AngleToDirection(Chance.Int(0, 360)) * ScatterSpeed);
        DoAfter(ScatterTime, () => SceneObject.Destroy());
    }
}
