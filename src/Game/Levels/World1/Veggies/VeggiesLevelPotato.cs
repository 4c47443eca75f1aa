/*
 * The routine potato_cr decides when to fire, and the Shoot clip does the firing. For each shot
 * the routine sets the trigger and waits until the clip has called Shoot, which raises didShoot.
 * Die ends the routine, and the death clip reports back through OnDeathAnimComplete.
 */
namespace Game;

/// <summary>The sergeant. He spits clods along the ground in rows, each row denser than the last and with a worm at its end.</summary>
public sealed class VeggiesLevelPotato : LevelProperties.Veggies.Entity
{
    private const float START_SHOOTING_TIME = 0.6f;

    public Transform gunRoot = null!;
    public VeggiesLevelSpit projectileTemplate = null!, wormTemplate = null!;
    public Effect spitEffect = null!;

    private LevelProperties.Veggies.Potato tuning = null!;
    private bool didShoot, isWormNext;

    public enum State { Incomplete, Complete }

    public State state { get; private set; }

    public override void LevelInitWithGroup(AbstractLevelPropertyGroup propertyGroup)
    {
        tuning = (LevelProperties.Veggies.Potato)propertyGroup;
        Live(tuning.hp);
        StartRoutine(potato_cr());
    }

    public void Shoot()
    {
        // Without this the routine would wait for ever and no further shot would come.
        didShoot = true;
        PlayHere(isWormNext ? "level_veggies_potato_spit_worm" : "levels_veggies_potato_spit");
        (isWormNext ? wormTemplate : projectileTemplate).Create(gunRoot.Position2D, gunRoot.Angle, tuning.bulletSpeed);
        spitEffect.Create(gunRoot.Position2D);
    }

    public void OnDeathAnimComplete()
    {
        state = State.Complete;
        SceneObject.Destroy();
    }

    protected override void Die()
    {
        StopAllRoutines();
        IsSolid = false;
        // A shot still asked for must not linger beside the Dead trigger.
        animator!.ResetTrigger("Shoot");
        animator.SetTrigger("Dead");
    }

    private IEnumerator<Wait> potato_cr()
    {
        while (true)
        {
            for (var series = 0; series < tuning.seriesCount; series++)
            {
                if (series > 0)
                    yield return WaitFor(tuning.seriesDelay + START_SHOOTING_TIME);
                // With 3 series the argument runs 1, 0.5, 0, so a range of 0.2 to 0.6 gives delays
                // of 0.6, 0.4 and 0.2. Max keeps a lone series from dividing by zero; it gets the
                // longest delay.
                var delay = tuning.bulletDelay.GetFloatAt(1 - series / MathF.Max(1, tuning.seriesCount - 1));
                for (var shot = 1; shot <= tuning.bulletCount; shot++)
                {
                    (didShoot, isWormNext) = (false, shot == tuning.bulletCount);
                    animator!.SetTrigger("Shoot");
                    yield return WaitUntil(() => didShoot);
                    yield return WaitFor(delay);
                }
            }
            yield return WaitFor(tuning.idleTime);
        }
    }
}
