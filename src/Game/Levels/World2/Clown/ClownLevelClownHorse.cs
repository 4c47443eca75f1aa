/*
 * Runs the merry-go-round stage. StartCarouselHorse starts a loop that draws a kind of ride, and
 * horse_cr plays it: down the pole, a number of attacks at listed heights, and up again. The shoes
 * are copies that fly by themselves once Wave or Drop is called. StartDeath breaks off the ride
 * for horse_death_cr, which ends with the Fall trigger; clown_fall_cr then parts horse and rider
 * and starts the swing stage.
 */
using static Game.EaseUtils;
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>
/// He slides down a merry-go-round's pole on either side. The horse's paint tells what it will spit: sea-green for horseshoes in waves,
/// vermilion for those that rain.
/// </summary>
public sealed class ClownLevelClownHorse : Entity
{
    public const float AboveY = 860;

    /// <summary>Any lower, as Easy would have it, and hooves and horseshoes find whoever only stands there.</summary>
    private const float LowestY = 195;

    private const float RearTime = 0.7f, DeathY = 250, DeathGlide = 3;

    private static readonly MinMax SpitFxDelay = new(0.125f, 0.21f);

    public ClownLevelClownSwing clownSwing = null!;
    public ClownLevelHorseshoe regularHorseshoe = null!, pinkHorseshoe = null!;
    public Transform projectileRoot = null!;
    public Effect spitFx = null!;

    /// <summary>The horse alone, for when it has thrown him.</summary>
    public ClownLevelRunawayHorse clownHorseBody = null!;

    private PatternCursor wavePinks = null!, volleys = null!;
    /// <summary>
    /// One counter for both lists of heights. If the first ride is a wave ride with two attacks, a
    /// drop ride after it takes the third entry of its own list, if there are that many.
    /// </summary>
    private int positionIndex;
    private bool isBeaten;

    public enum HorseType { Wave, Drop }

    private Horse Tuning => properties.CurrentState.horse;

    protected override bool ComesLater => true;

    public void StartCarouselHorse()
    {
        IsThere = true;
        (wavePinks, volleys) = (PatternCursor.ThroughAll(Tuning.WavePinkString), PatternCursor.ThroughAll(Tuning.DropBulletPositionString));
        wavePinks.Index = 0;
        StartRoutine(isBeaten ? horse_death_cr() : select_horse_cr());
    }

    public void StartDeath()
    {
        // Remembered for StartCarouselHorse, which goes straight to the death if the defeat came
        // before his entrance.
        isBeaten = true;
        if (!IsThere)
            return;
        StopAllRoutines();
        StartRoutine(horse_death_cr());
    }

    /// <summary>Pairs and single ones in turn, each a little later than the last, in any order.</summary>
    internal static float[] HoverTimes(int count, Horse horse)
    {
        // With a DropBulletDelay of 1, a DropBulletTwoDelay of 0.5 and a DropBulletOneDelay of
        // 0.25, four shoes get 1.5, 1.5, 1.75 and 2, dealt out at random. The last is single
        // again, since a pair needs two still waiting. A count of 0 gives an empty array.
        var (times, waiting, delay) = (new float[count], Enumerable.Range(0, count).ToList(), horse.DropBulletDelay);
        for (var pair = false; waiting.Count > 0;)
        {
            pair = !pair && waiting.Count > 1;
            delay += pair ? horse.DropBulletTwoDelay : horse.DropBulletOneDelay;
            for (var i = pair ? 2 : 1; i > 0; i--)
            {
                var next = waiting[Chance.Int(0, waiting.Count)];
                waiting.Remove(next);
                times[next] = delay;
            }
        }
        return times;
    }

    internal IEnumerator<Wait> clown_fall_cr()
    {
        var horse = clownHorseBody.CopyAt(transform.Position2D);
        horse.Bolt(transform.LocalScale.X, animator!.GetBool("IsWave"));
        AudioManager.FadeSFXVolume("clown_horse_death", 0, 1);
        PlayHere("clown_horse_death_end");
        ClownScene.PutBehindTrack(Get<Renderer>()!);
        yield return FlyInArc(ClownScene.Tumble(up: 0), ClownScene.OutOfSight);
        // The swing must wait for the horse too, which may still be on its way up when he has
        // fallen out of sight.
        yield return WaitUntil(() => !horse.IsAlive);
        clownSwing.StartSwing();
        SceneObject.Destroy();
    }

    // On Easy this is his last ride.
    protected override void OnBossDeath()
    {
        Succumb("Dead");
        DoAfter(0.2f, () => TweenPositionY(transform.Position.Y, DeathY, 1, EaseType.easeInOutSine));
    }

    private IEnumerator<Wait> select_horse_cr()
    {
        var kinds = PatternCursor.AtRandom(Tuning.HorseString);
        var (waves, drops) = (PatternCursor.AtFirst(Tuning.WavePosString), PatternCursor.AtFirst(Tuning.DropHorsePositionString));
        // Goes on until StopAllRoutines. A ride finishes before the next is drawn, and a letter
        // other than W gives a drop ride.
        while (true)
            yield return StartRoutine(kinds.Next().Letter == 'W' ? horse_cr(HorseType.Wave, waves) : horse_cr(HorseType.Drop, drops));
    }

    private IEnumerator<Wait> horse_cr(HorseType type, PatternCursor heights)
    {
        // Read once, so a ride keeps its tuning to the end even if the phase changes meanwhile.
        var (horse, isWave, side) = (Tuning, type == HorseType.Wave, Rand.PosOrNeg());
        var start = new Vector2(side * (ClownScene.Edge - horse.HorseXPosOffset), AboveY);
        animator!.SetBool("IsWave", isWave);
        transform.Position2D = start;
        transform.SetScale(x: side);
        var attacks = isWave ? horse.WaveATKRepeat : horse.DropATKRepeat;
        for (var i = 0; i < attacks; i++)
        {
            heights.Index = positionIndex;
            // A larger number is lower down, until LowestY holds it at 195.
            var place = start with { Y = MathF.Max(ClownScene.Top - heights.Next().Number, LowestY) };
            positionIndex = heights.Index;
            // For the first attack he rears on the way down, for later ones during the rest
            // before. From 860 to 260 at a speed of 600 takes 1 second, so the rearing starts
            // after 0.3.
            if (i == 0)
                RearBefore((AboveY - place.Y) / horse.HorseSpeed);
            yield return MoveTo(place, horse.HorseSpeed);

            PlayHere("clown_horse_head_spit");
            // Set before spit_fx_cr starts, whose loop would otherwise end at its first look.
            // Clearing it later is what stops the effect.
            animator.SetBool("Spit", true);
            StartRoutine(spit_fx_cr());
            yield return StartRoutine(isWave ? wave_cr(horse) : drop_cr(horse));
            animator.SetBool("Spit", false);

            var rest = isWave ? horse.WaveATKDelay : horse.DropATKDelay;
            if (i + 1 < attacks)
                RearBefore(rest);
            yield return WaitFor(rest);
        }
        yield return WaitFor(isWave ? horse.WaveHesitate : horse.DropHesitate);
        yield return MoveTo(start, horse.HorseSpeed);
    }

    private void RearBefore(float seconds) => DoAfter(seconds - RearTime, () => animator!.Play("Rear", 0));

    private IEnumerator<Wait> wave_cr(Horse horse)
    {
        // One sign for the whole volley, so its shoes swing the same way.
        var rate = horse.WaveBulletWaveSpeed * Rand.PosOrNeg();
        for (var i = 0; i < horse.WaveBulletCount; i++)
        {
            (wavePinks.Next().Letter == 'P' ? pinkHorseshoe : regularHorseshoe).CopyAt(projectileRoot.Position2D).Wave(horse, rate);
            yield return WaitFor(horse.WaveBulletDelay);
        }
    }

    // Spaced so that all reach their places together.
    private IEnumerator<Wait> drop_cr(Horse horse)
    {
        var distances = Array.ConvertAll(volleys.Next().Group, static step => step.Number);
        var hoverTimes = HoverTimes(distances.Length, horse);
        for (var i = 0; i < distances.Length; i++)
        {
            // Needs the distances in rising order. A larger one means a shorter way back from the
            // far side: with 100 and 300 at a speed of 1000, the second leaves 0.2 seconds later
            // and has 200 less to fly. The hover times therefore count from one shared moment.
            if (i > 0)
                yield return WaitFor((distances[i] - distances[i - 1]) / horse.DropBulletInitalSpeed);
            regularHorseshoe.CopyAt(projectileRoot.Position2D).Drop(horse, distances[i], hoverTimes[i]);
        }
    }

    private IEnumerator<Wait> spit_fx_cr()
    {
        while (animator!.GetBool("Spit"))
        {
            spitFx.Create(projectileRoot.Position);
            yield return WaitFor(SpitFxDelay);
        }
    }

    /// <summary>
    /// Takes 8.75 seconds up to the Fall trigger: 1 + 3 + 0.75 + 3 + 1.
    /// </summary>
    private IEnumerator<Wait> horse_death_cr()
    {
        var bursts = Get<LevelBossDeathExploder>()!;
        SetSolidWithChildren(false);
        bursts.StartExplosion();
        animator!.SetTrigger("Dead");
        PlayLoopHere("clown_horse_death");
        yield return WaitFor(1);
        yield return TweenPositionY(transform.Position.Y, AboveY, DeathGlide, EaseType.easeInOutSine);
        // Moved to the middle between the two glides, while he is up at AboveY, so that he comes
        // down there.
        transform.SetPosition(x: 0);
        yield return WaitFor(0.75f);
        yield return TweenPositionY(AboveY, DeathY, DeathGlide, EaseType.easeInOutSine);
        bursts.StopExplosions();
        yield return WaitFor(1);
        animator.SetTrigger("Fall");
    }
}

/// <summary>Rid of its rider, it goes home up the pole.</summary>
public sealed class ClownLevelRunawayHorse : AbstractPausableComponent
{
    private const float Seconds = 1.5f;

    public void Bolt(float side, bool isWave)
    {
        transform.SetScale(x: side);
        animator!.SetBool("IsWave", isWave);
        animator.Play(isWave ? "Green" : "Vermilion", 1);

        // Made while all others act, it would be seen once before it does.
        animator.Update(0);
        TweenPositionY(transform.Position.Y, ClownLevelClownHorse.AboveY, Seconds, EaseType.easeInSine);
        // Timed to the end of the glide. clown_fall_cr waits for this before it starts the swing.
        DoAfter(Seconds, () => SceneObject.Destroy());
    }
}
