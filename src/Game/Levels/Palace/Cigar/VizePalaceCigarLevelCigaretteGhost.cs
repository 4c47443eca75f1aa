namespace Game;

/// <summary>What is left of a cigarette: it rises through the grate, puffing, and out of the picture.</summary>
public sealed class VizePalaceCigarLevelCigaretteGhost : AbstractProjectile
{
    private const float Heaven = 560, PuffDelay = 0.1f;

    public Transform root = null!;
    public Effect fx = null!;

    public void InitGhost(LevelProperties.VizePalaceCigar.CigaretteGhost tuning)
    {
        AudioManager.Play("vize_palace_cigar_ghost");
        StartRoutine(spawn_fx_cr());
        StartRoutine(move_cr(tuning.verticalSpeed));
    }

    private IEnumerator<Wait> move_cr(float speed)
    {
        yield return FlyOn(new(0, speed), until: () => transform.Position.Y >= Heaven);
        Die();
    }

    private IEnumerator<Wait> spawn_fx_cr()
    {
        var isLong = Rand.Bool();
        while (true)
        {
            var length = isLong ? Chance.Float(0.4f, 0.6f) : Chance.Float(0.2f, 0.3f);
            yield return WaitFor(length);

            // A puff for each frame of the length, so a burst lasts some seconds.
            for (var t = 0f; t < length; t += BrimbleTime.Delta)
            {
                fx.Create(root.Position);
                yield return WaitFor(PuffDelay);
                yield return Wait.Frame;
            }
            yield return WaitFor(Chance.Float(0.25f, 0.45f));
        }
    }
}
