/*
 * Runs the boss: once the intro is over, LevelInit starts three routines that share no timing, for
 * her flight, her pinwheels and her babies. Each is handed its group of numbers once, at that
 * moment. Beside them the knob reports parries to OnKnobParry, which deals damage and switches the
 * knob off for a while. The public fields must be set before LevelInit runs.
 */
using System.Numerics;

namespace Game;

/// <summary>Does three things at once, each at its own pace: she flits, lets pinwheels out of her window, and sends her babies.</summary>
public sealed class AirshipStorkLevelStork : LevelProperties.AirshipStork.Entity
{
    public const float PostX = 420;

    private const float IntroTime = 5;

    /// <summary>Seconds for which the cradle rocks before a baby leaves it.</summary>
    private const float CradleWarning = 0.9f;

    public Transform projectileRoot = null!;
    public AirshipLevelKnob knobSwitch = null!;
    public AirshipStorkLevelProjectile projectile = null!, projectilePink = null!;
    public AirshipStorkLevelBaby babyTemplate = null!;
    public Animator cradle = null!;

    private LevelProperties.AirshipStork.State tuning => properties.CurrentState;

    public override void LevelInit(LevelProperties.AirshipStork properties)
    {
        base.LevelInit(properties);
        transform.SetPosition(y: tuning.main.headHeight);
        knobSwitch.OnActivate += OnKnobParry;
        AirshipDeck.Float();
        DoAfter(IntroTime, () =>
        {
            StartRoutine(move_cr(tuning.main));
            StartRoutine(spiral_shot_cr(tuning.spiralShot));
            StartRoutine(babies_cr(tuning.babies));
        });
    }

    protected override void OnLevelIntro() => animator!.Play("Intro", 0);

    protected override void OnBossDeath()
    {
        knobSwitch.enabled = false;
        animator!.Play("Death", 0);
        PlayHere("airship_stork_death");
        Succumb();
    }

    private void OnKnobParry()
    {
        knobSwitch.enabled = false;
        properties.DealDamage(tuning.main.parryDamage);
        // A parry that kills must end here, or Hurt would play over Death and the timer would
        // switch the knob on again.
        if (properties.IsDead)
            return;
        animator!.Play("Hurt", 0);
        DoAfter(tuning.main.pinkDurationOff, () => knobSwitch.enabled = true);
    }

    private IEnumerator<Wait> move_cr(LevelProperties.AirshipStork.Main main)
    {
        var (times, post) = (PatternCursor.AtFirst(main.leftMovementTime), new Vector2(PostX, main.headHeight));
        while (times.Count > 0)
        {
            // The first time, .5 s at 180 a second, takes her 90 to the left, from 420 to 330. As
            // the return skips an entry, the list .5,.4,.6,.7 only ever yields .5 and .6.
            yield return MoveTo(post - new Vector2(main.movementSpeed * times.Next().Number, 0), main.movementSpeed);

            // The way back uses up a time too.
            times.Next();
            yield return MoveTo(post, main.movementSpeed);
        }
    }

    private IEnumerator<Wait> spiral_shot_cr(LevelProperties.AirshipStork.SpiralShot shots)
    {
        var kinds = PatternCursor.AtRandom(shots.pinkString);
        var (delays, directions) = (PatternCursor.AtRandom(shots.shotDelayString), PatternCursor.AtRandom(shots.spiralDirection));
        while (delays.Count > 0)
        {
            var template = kinds.Next().Letter switch { 'R' => projectile, 'P' => projectilePink, _ => null };
            template?.Create(projectileRoot.Position2D, 0, shots.movementSpeed, shots.spiralRate, (int)directions.Current.Number);
            // This step stands apart from Create, whose arguments are not evaluated when template
            // is null: the directions move on with every beat, thrown or not.
            directions.Next();
            animator!.SetTrigger("OnShot");
            yield return WaitFor(delays.Next().Number);
        }
    }

    private IEnumerator<Wait> babies_cr(LevelProperties.AirshipStork.Babies babies)
    {
        var delays = PatternCursor.AtRandom(babies.babyDelayString);
        while (delays.Count > 0)
        {
            // The warning is taken out of the delay, not added: a delay of 3 is 2.1 s of rest and
            // 0.9 s of rocking.
            yield return WaitFor(delays.Next().Number - CradleWarning);
            cradle.Play("Rock");
            yield return WaitFor(CradleWarning);
            babyTemplate.CopyAt(new(Level.Current!.Right, Level.Current.Ground)).Init(babies);
        }
    }
}
