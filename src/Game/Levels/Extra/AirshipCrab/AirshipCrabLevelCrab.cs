/*
 * Runs the crab boss with two routines that LevelInit starts side by side. One flicks barnacles in
 * volleys whatever he is doing; the other makes the gems, then alternates between sending them out
 * while he is closed and blowing bubbles while he is open. Become changes his state, his position
 * and his hit box together, so the box can take damage only while he is open. Tuning comes from
 * the current level state, so a new state counts from the next read on, not within a phase that
 * already holds its group.
 */
using System.Numerics;

namespace Game;

/// <summary>Flicks barnacles all the time. Closed, he sends out gems; open, he stands clear of his candle and blows bubbles.</summary>
public sealed class AirshipCrabLevelCrab : LevelProperties.AirshipCrab.Entity
{
    /// <summary>Seconds for which his claw shows the height of the next shot.</summary>
    public const float AimTime = 0.6f;

    /// <summary>
    /// Both routines take their own warning off this: 2.4 s and 0.6 s of aim before the first
    /// barnacle, 2.1 s and 0.9 s of rattling before the first gem.
    /// </summary>
    private const float IntroTime = 3;

    /// <summary>Seconds for which he shakes before he drops, and a gem before it flies.</summary>
    private const float Warning = 0.9f;

    private const int ClawLayer = 1;

    public Transform barncileRoot = null!, bubbleRoot = null!;
    public Collider crabHitBox = null!;
    public BasicProjectile barnicleProjectile = null!;
    public AirshipCrabLevelBubbles bubbleProjectile = null!;
    public AirshipCrabLevelGems gemProjectile = null!;

    /// <summary>
    /// Filled once by SpawnGems from the lowest hoop upwards, so those that attack are the lowest
    /// ones.
    /// </summary>
    private readonly List<AirshipCrabLevelGems> gems = [];
    private Vector2 closedPos, openPos;

    public enum State { Closed, Open }

    public State state { get; private set; }

    private LevelProperties.AirshipCrab.State tuning => properties.CurrentState;

    /// <summary>
    /// Each read builds a new list for the current state, so a phase that must wait for the same
    /// gems throughout has to keep its own copy.
    /// </summary>
    private List<AirshipCrabLevelGems> Attackers => [.. gems.Take((int)tuning.gems.gemATKAmount)];

    public override void LevelInit(LevelProperties.AirshipCrab properties)
    {
        base.LevelInit(properties);
        closedPos = transform.Position2D;
        openPos = closedPos + new Vector2(0, tuning.main.openCrabOffsetY);
        crabHitBox.Get<DamageReceiver>()!.OnDamageTaken += OnDamageTaken;
        // State is Closed by default, so this plays no clip; it only puts the hit box to sleep and
        // sets the position.
        Become(State.Closed);
        StartRoutine(barnacle_cr(tuning.barnicles));
        StartRoutine(crab_cr());
    }

    protected override void OnLevelIntro() => animator!.Play("Intro", 0);

    protected override void OnBossDeath()
    {
        animator!.Play("Death", 0);
        // The claw has a layer of its own and would finish its flick over the death clip if it
        // were not sent to rest as well.
        animator.Play("Rest", ClawLayer);
        PlayHere("airship_crab_death");
        Succumb();
    }

    /// <summary>
    /// The aim is part of the gap between shots: 0.6 s before and 0.6 s after make up a shotDelay
    /// of 1.2 s, which must therefore not be less than AimTime. From the last shot of a volley to
    /// the first of the next it takes 0.6 + 2.2 + 0.6 = 3.4 s. An amount of 0 ends the routine.
    /// </summary>
    private IEnumerator<Wait> barnacle_cr(LevelProperties.AirshipCrab.Barnicles volley)
    {
        yield return WaitFor(IntroTime - AimTime);
        while (volley.barnicleAmount > 0)
        {
            for (var i = 0; i < volley.barnicleAmount; i++)
            {
                animator!.Play($"Flick_{i}", ClawLayer);
                yield return WaitFor(AimTime);
                var from = barncileRoot.Position2D + new Vector2(volley.barnicleOffsetX, volley.barnicleOffsetY * i);
                barnicleProjectile.Create(from, 180, volley.bulletSpeed);
                yield return WaitFor(volley.shotDelay - AimTime);
            }
            yield return WaitFor(volley.hesitate);
        }
    }

    private IEnumerator<Wait> crab_cr()
    {
        SpawnGems(tuning.gems);
        yield return WaitFor(IntroTime - Warning);
        Attackers.ForEach(static gem => gem.Stir(true));
        yield return WaitFor(Warning);
        while (gems.Count > 0)
        {
            yield return StartRoutine(gems_cr());
            Become(State.Open);
            var bubbles = StartRoutine(bubbles_cr(tuning.bubbles));
            yield return WaitFor(tuning.bubbles.openTimer - Warning);
            animator!.Play("Totter", 0);
            Attackers.ForEach(static gem => gem.Stir(true));
            yield return WaitFor(Warning);
            bubbles.Stop();
            Become(State.Closed);
        }
    }

    /// <summary>
    /// Each copy must hang in its place before Init, which stores that position as the one to glide
    /// back to. Indexing by i relies on the list being empty at the start.
    /// </summary>
    private void SpawnGems(LevelProperties.AirshipCrab.Gems group)
    {
        var angles = PatternCursor.AtFirst(group.angleString);
        for (var i = 0; i < group.gemAmount; i++)
        {
            gems.Add(gemProjectile.CopyAt(barncileRoot.Position2D + new Vector2(group.gemOffsetX, group.gemOffsetY * i)));
            gems[i].Init(group.bulletSpeed, angles.Next().Number);
        }
    }

    /// <summary>Ends when all that attack have been parried, none too long after the one before.</summary>
    private IEnumerator<Wait> gems_cr()
    {
        var (group, attackers) = (tuning.gems, Attackers);
        var delays = PatternCursor.AtFirst(group.gemReleaseDelay);
        foreach (var gem in attackers)
        {
            gem.Release();
            yield return WaitFor(delays.Next().Number);
        }

        // Null means that no count is running: comparisons with it are false and adding to it
        // leaves it null. A parry sets it to 0, and so does each later one.
        float? held = null;
        while (!attackers.TrueForAll(static gem => gem.parried))
        {
            foreach (var gem in attackers)
            {
                if (gem.startTimer)
                    (gem.startTimer, held) = (false, 0);
                // With a hold of 3.8 s the parried gems start to rattle after 2.9 s and fly at 3.8
                // s. Those still out are not disturbed, since their flying clip ignores this flag.
                gem.Stir(held > group.gemHoldDuration - Warning);
            }
            if (held >= group.gemHoldDuration)
            {
                attackers.ForEach(static gem => gem.Release());
                PlayHere("airship_crab_gloat");
                held = null;
            }
            held += BrimbleTime.Delta;
            yield return Wait.Frame;
        }
        // The last parry may come while the others are already rattling.
        attackers.ForEach(static gem => gem.Stir(false));
    }

    /// <summary>
    /// Runs until crab_cr stops it. Both delays follow the last bubble of a group, so a count of 2
    /// blows at 0 s and 1 s, and the next group starts at about 3.8 s.
    /// </summary>
    private IEnumerator<Wait> bubbles_cr(LevelProperties.AirshipCrab.Bubbles group)
    {
        var counts = PatternCursor.AtFirst(group.bubbleCount);
        while (true)
        {
            for (var left = counts.Next().Number; left > 0; left--)
            {
                bubbleProjectile.CopyAt(bubbleRoot.Position2D).Init(group);
                PlayHere("airship_crab_bubble");
                animator!.SetTrigger("OnBubble");
                yield return WaitFor(group.bubbleRepeatDelay);
            }
            yield return WaitFor(group.bubbleMainDelay);
            yield return Wait.Frame;
        }
    }

    private void Become(State next)
    {
        // The clip makes up for the leap, and must begin in the same picture.
        if (next != state)
        {
            animator!.Play(next == State.Open ? "Rise" : "Drop", 0);
            animator.Update(0);
        }
        state = next;
        crabHitBox.SceneObject.Active = next == State.Open;
        transform.Position2D = next == State.Open ? openPos : closedPos;
    }
}
