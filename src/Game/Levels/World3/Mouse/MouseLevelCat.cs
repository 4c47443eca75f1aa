/*
 * Runs the last phase. The cart's death_cr calls StartIntro once the mouse is parked; during the
 * intro the wall breaks, the mouse is eaten and the tail begins to swing, and then state turns
 * Idle, for which the level waits. The level next starts claw or ghost attacks one at a time, each
 * ending with a return to Idle. The ghosts, once risen, attack on their own in manageGhostMice_cr,
 * also while the claws strike.
 */
using static Game.EaseUtils;
using static Game.LevelProperties.Mouse;

namespace Game;

/// <summary>The draught stopper comes through the back of the case, eats the clockmaker, and plays with what is left.</summary>
public sealed class MouseLevelCat : Entity
{
    private const int TAIL_LAYER = 1, HEAD_LAYER = 2;
    private const float IntroDelay = 1.5f, ClawEndTime = 0.417f, TailRest = 0.75f, GhostGap = 0.1f;

    // Towards the side that the paw drives the players to.
    private const float HeadTilt = 12;
    private static readonly Vector2 HeadMove = new(90, -30);

    public MouseLevelBrokenCanMouse mouse = null!;
    public Animator wallAnimator = null!;
    public SceneObject foreground = null!, alternateForeground = null!;
    public SceneObject[] toDestroyOnWallBreakStart = [];
    public Transform head = null!;
    public MouseLevelCatPaw leftPaw = null!, rightPaw = null!;
    public MouseLevelFallingObject[] fallingObjectTemplates = [];
    public MouseLevelGhostMouse[] twoGhostMice = [], fourGhostMice = [];

    /// <summary>
    /// The index is kept between claw attacks, so that each one takes the next string of falling
    /// objects.
    /// </summary>
    private int fallingObjectsIndex, blinks, maxBlinks = 8;
    private bool alreadyManagingGhostMice;

    public enum State { Init, Idle, Claw, GhostMouse, Dying }

    public State state { get; private set; }

    private MouseLevelGhostMouse[] Ghosts => properties.CurrentState.ghostMouse.fourMice ? fourGhostMice : twoGhostMice;

    protected override bool ComesLater => true;

    public override void LevelInit(LevelProperties.Mouse properties)
    {
        base.LevelInit(properties);
        // A random starting point in the list. It is moved on and wrapped before use, so it stays
        // in range even if a later phase has a shorter list; the list must not be empty.
        fallingObjectsIndex = Chance.Int(0, properties.CurrentState.claw.fallingObjectStrings.Length);
    }

    public void StartIntro() => StartRoutine(intro_cr());

    public void StartClaw(bool left)
    {
        state = State.Claw;
        StartRoutine(claw_cr(properties.CurrentState.claw, left));
    }

    public void StartGhostMouse()
    {
        state = State.GhostMouse;
        StartRoutine(jailHead_cr(properties.CurrentState.ghostMouse));
    }

    internal void StartWallBreak()
    {
        // Both wall methods send the same trigger, so they must be called in this order for the
        // wall to go through its stages.
        wallAnimator.SetTrigger("OnContinue");
        Array.ForEach(toDestroyOnWallBreakStart, static thing => thing.Destroy());
    }

    internal void EndWallBreak()
    {
        wallAnimator.SetTrigger("OnContinue");
        foreground.Destroy();
        alternateForeground.Active = true;
        // From here the cat itself is in the fight, in front of the broken wall.
        IsThere = true;
    }

    internal void EatMouse()
    {
        mouse.BeEaten();
        StartRoutine(tail_cr());
    }

    internal void BlinkMaybe()
    {
        // The first blink falls on the eighth call. That call also draws the next limit, and the
        // one after it clears Blinking again, so a blink lasts from one call to the next.
        var isDue = ++blinks >= maxBlinks;
        if (isDue)
            (blinks, maxBlinks) = (0, Chance.Int(8, 16));
        animator!.SetBool("Blinking", isDue);
    }

    internal void SpawnGhostMice() => StartRoutine(spawnGhostMice_cr());

    protected override void OnBossDeath()
    {
        state = State.Dying;
        leftPaw.SceneObject.Destroy();
        rightPaw.SceneObject.Destroy();
        // A claw attack may have left the head shifted and tilted, which would spoil the death
        // clip.
        head.ResetLocalTransforms();
        head.SceneObject.Get<Renderer>()!.PutOn(SpriteLayer.Enemies);
        Array.ForEach(Ghosts, static ghost => ghost.Die());
        Succumb("Die");
    }

    private IEnumerator<Wait> intro_cr()
    {
        yield return WaitFor(IntroDelay);
        animator!.SetTrigger("StartIntro");
        yield return WaitForEndOf("Intro", HEAD_LAYER);
        state = State.Idle;
    }

    private IEnumerator<Wait> tail_cr()
    {
        for (var left = true; ; left = !left)
        {
            // Swings for as long as the cat's routines run, with a random rest of up to 0.75
            // seconds before each swing. The first one must end on the left, since that is the
            // state waited for.
            yield return WaitFor(Chance.Float(0, TailRest));
            animator!.SetTrigger("SwitchTailDirection");
            yield return WaitForState(left ? "Idle_Left" : "Idle_Right", TAIL_LAYER);
        }
    }

    private IEnumerator<Wait> claw_cr(Claw claw, bool left)
    {
        var (paw, way) = left ? (leftPaw, 1) : (rightPaw, -1);
        // Speed times StrikeTime is the length of the stroke, and dividing by leaveSpeed gives the
        // time to draw the paw back. A stroke of 600 at 300 takes 2 seconds; with a hold of 0.5
        // and the closing clip of 0.417 the head has 2.917 to return.
        var returnTime = claw.moveSpeed * MouseLevelCatPaw.StrikeTime / claw.leaveSpeed + claw.holdGroundTime + ClawEndTime;
        animator!.SetTrigger(left ? "StartClawLeft" : "StartClawRight");
        yield return WaitForState(left ? "Claw_Left_Start" : "Claw_Right_Start", HEAD_LAYER);
        paw.Threaten();
        yield return WaitFor(claw.attackDelay);

        paw.Attack(claw);
        StartRoutine(spawnFallingObjects_cr(claw, paw));
        yield return TurnHead(0, way, EaseType.easeOutQuad, claw.holdGroundTime * 2 + MouseLevelCatPaw.StrikeTime);
        // Not waited for: the head turns back while the routine goes on, and Continue is sent
        // 0.417 seconds before it is straight, so that the closing clip covers the rest.
        TurnHead(way, 0, EaseType.easeInOutSine, returnTime);
        yield return WaitFor(returnTime - ClawEndTime);

        animator.SetTrigger("Continue");
        yield return WaitForEndOf(left ? "Claw_Left_End" : "Claw_Right_End", HEAD_LAYER);
        yield return WaitFor(claw.hesitateAfterAttack);
        state = State.Idle;
    }

    /// <summary>1 is all the way to the right.</summary>
    private Routine TurnHead(float from, float to, EaseType ease, float time) => TweenInTicks(24, time, ease, share =>
    {
        var turn = float.Lerp(from, to, share);
        // The head sinks on both sides, hence the absolute value. Half a turn to the left gives
        // (-45, -15) and a tilt of -6.
        head.SetLocalPosition(HeadMove.X * turn, HeadMove.Y * MathF.Abs(turn));
        head.SetLocalEulerAngles(z: HeadTilt * turn);
    });

    private IEnumerator<Wait> spawnFallingObjects_cr(Claw claw, MouseLevelCatPaw paw)
    {
        // Nothing falls until the paw has struck.
        yield return paw.animator!.WaitForAnimationToStart(this, "Attack_Hit");
        fallingObjectsIndex = (fallingObjectsIndex + 1) % claw.fallingObjectStrings.Length;
        var delay = 0f;
        foreach (var step in new PatternCursor(claw.fallingObjectStrings[fallingObjectsIndex]).Steps)
        {
            if (step.Letter != 'D')
            {
                yield return WaitFor(delay);
                Array.ForEach(step.Group, place => fallingObjectTemplates.GetRandom().Create(place.Number, claw));
            }
            // A D step sets the pause before the next drop in place of objectSpawnDelay; it does
            // not add to it. With no D in front, the first drop comes at once. All places in one
            // step fall together.
            delay = step.Letter == 'D' ? step.Number : claw.objectSpawnDelay;
        }
    }

    private IEnumerator<Wait> jailHead_cr(GhostMouse ghosts)
    {
        // With no ghost left to raise, the attack ends at once and the level can go on to another.
        if (Array.Exists(Ghosts, static ghost => ghost.state == MouseLevelGhostMouse.State.Unspawned))
        {
            animator!.SetTrigger("StartGhostMouse");
            yield return WaitForState("Jail_Loop", HEAD_LAYER);
            yield return WaitFor(ghosts.jailDuration);
            animator.SetTrigger("Continue");
            yield return WaitForEndOf("Jail_End", HEAD_LAYER);
            yield return WaitFor(ghosts.hesitateAfterAttack);
        }
        state = State.Idle;
    }

    private IEnumerator<Wait> spawnGhostMice_cr()
    {
        var ghosts = Shuffled();
        foreach (var ghost in ghosts.Where(static ghost => ghost.state == MouseLevelGhostMouse.State.Unspawned))
        {
            ghost.Spawn(properties);
            yield return WaitFor(GhostGap);
        }
        // The last in the shuffled order gets time to finish rising before the attacks begin. If
        // it was already up, there is no wait.
        yield return WaitUntil(() => ghosts[^1].state != MouseLevelGhostMouse.State.Intro);
        // A manager that is still at work draws up its round afresh each time and so takes in the
        // newcomers; a second one would make two ghosts attack at once.
        if (!alreadyManagingGhostMice)
            StartRoutine(manageGhostMice_cr(properties.CurrentState.ghostMouse));
    }

    private IEnumerator<Wait> manageGhostMice_cr(GhostMouse tuning)
    {
        alreadyManagingGhostMice = true;
        // Counts shots across rounds: a draw of 3 makes the third ball pink, and then a new count
        // is drawn. The range has to give at least 1, since a count that starts at 0 never meets
        // zero again.
        var untilPink = tuning.pinkBallRange.RandomInt();
        while (Array.Exists(Ghosts, static ghost => ghost.IsAbout))
        {
            // The state is checked when a ghost's turn comes, not when the round begins, so one
            // that fell in the meantime is passed over.
            foreach (var ghost in Shuffled().Where(static ghost => ghost.state == MouseLevelGhostMouse.State.Idle))
            {
                var pink = --untilPink == 0;
                if (pink)
                    untilPink = tuning.pinkBallRange.RandomInt();
                ghost.Attack(pink);
                yield return WaitUntil(() => ghost.state != MouseLevelGhostMouse.State.Attack);
                yield return WaitFor(tuning.attackDelayRange);
            }
            // Keeps the loop from spinning within a single frame while ghosts are about but none
            // is Idle.
            yield return Wait.Frame;
        }
        // Lets the next rising start a new manager once all the ghosts are gone.
        alreadyManagingGhostMice = false;
    }

    // A copy, so that a rising does not mix up a round of attacks.
    private MouseLevelGhostMouse[] Shuffled()
    {
        MouseLevelGhostMouse[] ghosts = [.. Ghosts];
        ghosts.Shuffle();
        return ghosts;
    }
}
