/*
 * Lights formations of flames around a point above the middle of the stage and paces their
 * attacks. Init must come first, since it sets up the pattern and the starting angles that Conjure
 * and its routines draw on. Conjure takes the next number of the pattern and runs the matching
 * routine, which copies flames from templates, starts them, gives them their turns where they need
 * them and ends with a rest. The flames move by routines of their own, so stopping the routines
 * here ends the pacing but not the flames already lit.
 */
namespace Game;

/// <summary>What the toasting fork conjures: flames on a circle, whose number tells what they are going to do.</summary>
public sealed class DevilLevelPitchfork : AbstractPausableComponent
{
    private const float WheelRadius = 100;

    public DevilLevelPitchforkWheelProjectile wheelProjectileTemplate = null!;
    public DevilLevelPitchforkOrbitingProjectile orbitingProjectileTemplate = null!;
    public DevilLevelPitchforkJumpingProjectile jumpingProjectileTemplate = null!;
    public DevilLevelPitchforkBouncingProjectile bouncingProjectileTemplate = null!;
    public DevilLevelPitchforkSpinnerProjectile spinnerProjectileTemplate = null!;
    public DevilLevelPitchforkRingProjectile ringProjectileTemplate = null!;

    private DevilLevelSittingDevil parent = null!;
    private LevelProperties.Devil.State tuning = null!;
    private PatternCursor pitchforkPattern = null!;
    private DevilLevelPitchforkProjectileSpawner wheels = null!, jumpers = null!, bouncers = null!, orbiters = null!, rings = null!;

    private Vector2 Center => new(0, tuning.pitchfork.spawnCenterY);

    private float Dormant => tuning.pitchfork.dormantDuration;

    public void Init(DevilLevelSittingDevil parent, LevelProperties.Devil.State tuning)
    {
        (this.parent, this.tuning) = (parent, tuning);
        pitchforkPattern = PatternCursor.AtRandom(tuning.pitchfork.patternString);
        wheels = new(2, tuning.pitchforkTwoFlameWheel.angleOffset);
        jumpers = new(3, tuning.pitchforkThreeFlameJumper.angleOffset);
        bouncers = new(4, tuning.pitchforkFourFlameBouncer.angleOffset);
        // Four angles for the formation numbered five, because its hub is the fifth flame and sits
        // at the centre.
        orbiters = new(4, tuning.pitchforkFiveFlameSpinner.angleOffset);
        rings = new(6, tuning.pitchforkSixFlameRing.angleOffset);
    }

    /// <summary>The next formation. The routine ends when he may go on; flames may be about for longer.</summary>
    public Routine Conjure()
    {
        PlayHere("devil_trident_head");
        PlayHere("devil_generic_projectile_start");
        // The last arm takes 6 and any other number that has no arm of its own.
        return StartRoutine(pitchforkPattern.Next().Int switch
        {
            2 => pitchforkTwoFlameWheel_cr(),
            3 => pitchforkThreeFlameJumper_cr(),
            4 => pitchforkFourFlameBouncer_cr(),
            5 => pitchforkFiveFlameSpinner_cr(),
            _ => pitchforkSixFlameRing_cr(),
        });
    }

    private Vector2 getPitchforkFiringPos(float angle) => Center + MathUtils.AngleToDirection(angle) * tuning.pitchfork.spawnRadius;

    private T Light<T>(T template, Vector2 place)
        where T : DevilLevelPitchforkFlame
    {
        var flame = template.CopyAt(place);
        // Ties the flame to the devil, so that it dies along with his other followers when he ends
        // them. A flame made without Light would miss this.
        flame.EndWith(parent, flame.Die);
        return flame;
    }

    /// <summary>
    /// The stop sound comes at the start of the rest, not at its end, and the caller has to yield
    /// the returned routine for the pause to count.
    /// </summary>
    private Routine Rest(float seconds)
    {
        PlayHere("devil_generic_projectile_stop");
        return WaitFor(seconds);
    }

    private IEnumerator<Wait> pitchforkTwoFlameWheel_cr()
    {
        var p = tuning.pitchforkTwoFlameWheel;
        var flames = new List<DevilLevelPitchforkWheelProjectile>();
        // A coin decides which of the two wheels goes first. The flag flips in the loop, so one
        // gets the first delay and the other the second.
        var isEarly = Rand.Bool();
        foreach (var angle in wheels.getSpawnAngles())
        {
            var wheel = Light(wheelProjectileTemplate, getPitchforkFiringPos(angle));
            wheel.Init(isEarly ? p.initialtAttackDelay : p.secondAttackDelay, p.movementSpeed);
            // Each wheel gets a companion circling it. Its place here does not matter, as its own
            // routine puts it on the circle before anything else.
            Light(orbitingProjectileTemplate, default).Init(wheel, 90, p.rotationSpeed * Rand.PosOrNeg(), WheelRadius, waitTime: 0);
            flames.Add(wheel);
            isEarly = !isEarly;
        }

        // Turning back is enough to go on; the way home is not waited for. IsOut is asked first
        // because a wheel may be gone before it has turned.
        yield return WaitUntil(() => flames.TrueForAll(static wheel => wheel.IsOut || wheel.IsReturning));
        yield return Rest(p.hesitate);
    }

    private IEnumerator<Wait> pitchforkThreeFlameJumper_cr()
    {
        var p = tuning.pitchforkThreeFlameJumper;
        var flames = jumpers.getSpawnAngles().ConvertAll(angle => Light(jumpingProjectileTemplate, getPitchforkFiringPos(angle)));
        flames.ForEach(flame => flame.Init(p));
        // Shuffled once, before the loop, so the order is random but stays the same in each round.
        flames.Shuffle();
        // Each flame is called exactly numJumps times, which is what it counts down itself. With 2
        // jumps and 3 flames there are 6 turns, such as B, A, C, B, A, C. A flame that is out
        // still uses up its turn, so the rhythm holds.
        for (var jump = 0; jump < p.numJumps * flames.Count; jump++)
        {
            yield return WaitFor(jump == 0 ? p.initialAttackDelay : p.jumpDelay);
            flames[jump % flames.Count].Jump();
        }

        yield return Rest(p.hesitate);
    }

    private IEnumerator<Wait> pitchforkFourFlameBouncer_cr()
    {
        var p = tuning.pitchforkFourFlameBouncer;
        float delay = p.initialAttackDelay;
        var flames = bouncers.getSpawnAngles().ConvertAll(angle =>
        {
            var flame = Light(bouncingProjectileTemplate, getPitchforkFiringPos(angle));
            // The flame leaves along the same angle it was placed at, straight away from the
            // centre.
            flame.Init(delay, MathUtils.AngleToDirection(angle) * p.speed, p.numBounces, Dormant);
            return flame;
        });
        flames[Chance.Int(0, flames.Count)].SetParryable(true);
        // Waits for the bounces to be spent, not for the flames to leave; they may still be flying
        // during the rest.
        yield return WaitUntil(() => flames.TrueForAll(static flame => flame.IsOut || flame.BouncesRemaining <= 0));
        yield return Rest(p.hesitate);
    }

    private IEnumerator<Wait> pitchforkFiveFlameSpinner_cr()
    {
        var p = tuning.pitchforkFiveFlameSpinner;
        var spinner = Light(spinnerProjectileTemplate, Center);
        spinner.Init(p, Dormant);
        // Drawn once for all the orbiters, so they keep their spacing; a draw for each would let
        // them run into one another.
        var rotation = p.rotationSpeed * Rand.PosOrNeg();
        foreach (var angle in orbiters.getSpawnAngles())
            Light(orbitingProjectileTemplate, default).Init(spinner, angle, rotation, tuning.pitchfork.spawnRadius, Dormant);
        // This rest starts at the lighting, while the hub's attackDuration starts only after the
        // dormant time. With 1 second dormant, 6 of attack and 2 of hesitation, the hub stops
        // homing at 7 and the devil may go on at 8.
        yield return Rest(p.attackDuration + p.hesitate);
    }

    private IEnumerator<Wait> pitchforkSixFlameRing_cr()
    {
        var p = tuning.pitchforkSixFlameRing;
        var flames = rings.getSpawnAngles().ConvertAll(angle => Light(ringProjectileTemplate, getPitchforkFiringPos(angle)));
        flames.ForEach(flame => flame.Init(p.speed, Dormant));
        flames[Chance.Int(0, flames.Count)].SetParryable(true);
        // The first flame keeps its place and the rest are turned round: 0, 1, 2, 3, 4, 5 becomes
        // 0, 5, 4, 3, 2, 1. The attacks then go round the circle the other way.
        if (Rand.Bool())
            flames.Reverse(1, flames.Count - 1);
        foreach (var flame in flames)
        {
            yield return WaitFor(flame == flames[0] ? p.initialAttackDelay : p.attackDelay);
            // May come while the flame is still dormant; it keeps the aim from this moment and
            // flies once it has caught.
            flame.Attack();
        }

        yield return Rest(p.hesitate);
    }
}

/// <summary>The angles of one kind of formation, turned a little otherwise each time.</summary>
internal sealed class DevilLevelPitchforkProjectileSpawner(int numProjectiles, string angleOffset)
{
    /// <summary>
    /// Kept between formations, so each call moves on to the next offset in the string.
    /// </summary>
    private readonly PatternCursor angleOffsets = PatternCursor.AtRandom(angleOffset);

    /// <summary>
    /// An offset of 10 makes the ring start at 100 degrees rather than at 90.
    /// </summary>
    public List<float> getSpawnAngles() => [.. MathUtils.Ring(numProjectiles, 90 + angleOffsets.Next().Number)];
}
