/*
 * Runs the fight as an endless cycle of spreading, crossing, closing and resting, where
 * chipAttack_cr waits for each stage before it begins the next. The stages keep time with the
 * animator: they set IsSpread and wait for its states, and its clips call back FlipSprite and
 * SpawnHat. LevelInit must come first, because it records the closed heights to which the stack
 * returns. The wobble runs beside the crossing for as long as currentlyFloating is set.
 */
using System.Numerics;

namespace Game;

/// <summary>The stack opens into a column, crosses the room group by group, and closes on the other side.</summary>
public sealed class VizePalaceChipsLevelChips : LevelProperties.VizePalaceChips.Entity
{
    // Opening
    private const float FRAME_TIME = 1 / 24f, SpreadTime = 1.5f, WobbleAngle = 5, WobblePeriod = 0.7f;

    // Crossing
    private const float WallMargin = 100, RestAfterCrossing = 1;

    // Closing
    private const float CloseDelay = 0.4f, RetractTime = 0.3f, RetractSquash = 10;

    // Beaten
    private const float ScatterSpeed = 2500, HeadFallSpeed = 800, HeadRest = 1.2f, HatFallSpeed = 30, HatFloor = -250, HatAside = 150;

    /// <summary>From the top, as the rows of the tuning count them. The first is the head.</summary>
    public ChipPieces[] chips = [];

    /// <summary>What turns round to face the room.</summary>
    public Transform mainLayer = null!;

    public Animator hat = null!;

    /// <summary>
    /// The first crossing leaves from where the scene put the stack, not from the wall margin, so
    /// the chips don't jump sideways as they set off.
    /// </summary>
    private float rightScreenXPosStart;
    private bool chipInFlight, currentlyFloating, firstTimeMoving = true;

    private LevelProperties.VizePalaceChips.Chips tuning => properties.CurrentState.chips;

    private Transform Head => chips[0].chipTransform;

    public override void LevelInit(LevelProperties.VizePalaceChips properties)
    {
        base.LevelInit(properties);
        rightScreenXPosStart = Head.Position.X;
        foreach (var chip in chips)
            chip.startY = chip.chipTransform.Position.Y;
    }

    public void StartAttacking() => StartRoutine(chipAttack_cr());

    /// <summary>The squashed stack springs back, and looks the way it came.</summary>
    public void FlipSprite()
    {
        // The clip calls this 0.85 seconds into Spread_Close, after close_cr has spent its 0.4 +
        // 0.3 seconds on the squash. Were it to come sooner, the squash would pull the chips off
        // their closed heights again.
        mainLayer.SetScale(x: -mainLayer.LocalScale.X);
        foreach (var chip in chips)
            chip.chipTransform.SetPosition(y: chip.startY);
    }

    public void SpawnHat()
    {
        // The hat comes down on the side towards the middle of the room, clear of the head.
        hat.Transform.Position2D = Head.Position2D + new Vector2(Head.Position.X > 0 ? -HatAside : HatAside, 0);
        hat.SceneObject.Active = true;
        hat.SetTrigger("Death_Start");
        StartRoutine(fall_cr(hat.Transform, HatFloor, HatFallSpeed, hat));
    }

    protected override void OnBossDeath()
    {
        Succumb("OnDeath");
        Head.SetLocalEulerAngles(z: 0);
        var height = Head.SceneObject.Get<BoxCollider>()!.Size.Y;
        // The head comes to rest above the ground by its collider's height over 1.2: for 120, that
        // is 100. Its landing triggers Death_Land, whose clip calls SpawnHat.
        StartRoutine(fall_cr(Head, Level.Current!.Ground + height / HeadRest, HeadFallSpeed, animator!));
        foreach (var chip in chips)
            chip.chipTransform.SceneObject.Get<Collider>()!.Enabled = false;
        foreach (var chip in chips[1..])
        {
            var way = MathUtils.AngleToDirection(-Chance.Int(0, 360));
            EveryStep(seconds => chip.chipTransform.Position2D += way * (ScatterSpeed * seconds));
        }
    }

    /// <summary>
    /// Serves both the head and the hat. The last step is clamped to the floor, and the trigger is
    /// sent even if the thing starts at or below it.
    /// </summary>
    private static IEnumerator<Wait> fall_cr(Transform thing, float floor, float speed, Animator told)
    {
        while (thing.Position.Y > floor)
        {
            thing.SetPosition(y: MathF.Max(floor, thing.Position.Y - speed * BrimbleTime.Delta));
            yield return Wait.Frame;
        }
        told.SetTrigger("Continue");
    }

    private IEnumerator<Wait> chipAttack_cr()
    {
        yield return WaitFor(tuning.initialAttackDelay);
        var rows = tuning.chipAttackString;
        // Starts at a random row and then goes through them in order, wrapping at the end; it
        // needs at least one row. The direction flips with each cycle, and the first goes left
        // because the stack stands on the right.
        for (var (row, dir) = (Chance.Int(0, rows.Length), -1); ; (row, dir) = ((row + 1) % rows.Length, -dir))
        {
            yield return StartRoutine(spread_cr());
            yield return StartRoutine(cross_cr(new PatternCursor(rows[row]).Steps, dir));
            yield return StartRoutine(close_cr());
            yield return WaitFor(tuning.attackCycleDelay);
        }
    }

    private IEnumerator<Wait> spread_cr()
    {
        // Despite its name this is the width of the swing: 5 degrees, with a random sign so that
        // neighbours may lean opposite ways.
        foreach (var chip in chips)
            chip.rotationSpeed = Rand.PosOrNeg() * WobbleAngle;
        animator!.SetBool("IsSpread", true);
        yield return WaitForState("Spread_Open");

        var (bottom, t) = (chips[^1].chipTransform.Position.Y, 0f);
        yield return EveryTick(1 / FRAME_TIME, seconds =>
        {
            t += seconds;
            // The lerp starts from the present height, so the growing share makes the chips speed
            // up, and a share of 1 lands them exactly. With eight chips the head has place 7 and
            // pitch 69, and ends 483 above the bottom chip, which stays put at place 0.
            Approach((chip, place) => bottom + chip.pitch * place, t / SpreadTime);
            Wobble(t);
        }, until: () => t >= SpreadTime);
        // Must be set before the routine starts, or its loop would end at once. Passing t on lets
        // the wobble continue without a jump.
        currentlyFloating = true;
        StartRoutine(rotate_chips_cr(t));
    }

    private IEnumerator<Wait> cross_cr(IReadOnlyList<PatternStep> groups, int dir)
    {
        for (var i = 0; i < groups.Count; i++)
        {
            var isLast = i == groups.Count - 1;
            PlayHere("chips_shoot");
            // Patterns count from 1, so step 1 is chips[0], the head. Chips of a group set off
            // together unless a wait stands between them.
            foreach (var step in groups[i].Group)
                if (step.IsWait)
                    yield return WaitFor(step.Number);
                else
                    StartRoutine(moveChip_cr(chips[step.Int - 1].chipTransform, dir, isLast));
            if (!isLast)
                yield return WaitFor(tuning.chipAttackDelay);
        }
        yield return WaitUntil(() => !chipInFlight);
        yield return WaitFor(RestAfterCrossing);
    }

    private IEnumerator<Wait> moveChip_cr(Transform chip, int dir, bool lastChipOfCycle)
    {
        chipInFlight = lastChipOfCycle;
        var (left, right) = (Level.Current!.Left + WallMargin, Level.Current.Right - WallMargin);
        // The start is fixed when the chip sets off. A crossing takes 1 / chipSpeedMultiplier
        // seconds whatever the distance, so 0.8 means 1.25 seconds, longer if the hit pause
        // coefficient falls below 1.
        var (from, to) = dir > 0 ? (left, right) : (firstTimeMoving ? rightScreenXPosStart : right, left);
        for (var share = 0f; share < 1; share += BrimbleTime.Delta * tuning.chipSpeedMultiplier * hitPauseCoefficient)
        {
            chip.SetPosition(x: float.Lerp(from, to, share));
            yield return Wait.Frame;
        }
        // The loop ends without drawing the full share, so this puts the chips exactly in line.
        chip.SetPosition(x: to);
        chipInFlight = false;
        firstTimeMoving &= !lastChipOfCycle;
    }

    private IEnumerator<Wait> close_cr()
    {
        animator!.SetBool("IsSpread", false);
        yield return WaitForState("Spread_Close");
        yield return WaitFor(CloseDelay);
        currentlyFloating = false;
        for (var t = 0f; t < RetractTime; t += BrimbleTime.Delta)
        {
            // Without this test the stack would go on sinking while time stands still, since
            // Approach moves from the present height even when the share is unchanged. The target
            // lies 10 lower per place, so 70 for the head.
            if (BrimbleTime.Delta > 0)
                Approach(static (chip, place) => chip.startY - RetractSquash * place, t / RetractTime);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> rotate_chips_cr(float t)
    {
        for (; currentlyFloating; t += BrimbleTime.Delta)
        {
            Wobble(t);
            yield return Wait.Frame;
        }
        Wobble(0);
    }

    private void Wobble(float t)
    {
        foreach (var chip in chips)
            chip.chipTransform.SetLocalEulerAngles(z: MathF.Sin(t / WobblePeriod) * chip.rotationSpeed);
    }

    /// <param name="height">Of a chip, by its place counted from the bottom.</param>
    /// <param name="share">Of the way that is left.</param>
    private void Approach(Func<ChipPieces, int, float> height, float share)
    {
        for (var place = 0; place < chips.Length; place++)
        {
            var chip = chips[^(place + 1)];
            chip.chipTransform.SetPosition(y: float.Lerp(chip.chipTransform.Position.Y, height(chip, place), MathF.Min(1, share)));
        }
    }

    /// <param name="pitch">In the open column it floats so much above the bottom one for each chip below it.</param>
    public sealed class ChipPieces(Transform chipTransform, float pitch)
    {
        public readonly Transform chipTransform = chipTransform;
        public readonly float pitch = pitch;
        /// <summary>
        /// LevelInit fills startY with the closed height, and spread_cr picks rotationSpeed anew in
        /// each cycle.
        /// </summary>
        public float startY, rotationSpeed;
    }
}
