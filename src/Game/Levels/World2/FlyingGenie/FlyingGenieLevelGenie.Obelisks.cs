/*
 * Runs the genie's second act as a chain of routines. StartObelisk starts obelisk_cr, which sends
 * out the pillars and, once they have passed, starts coffin_cr; that drops the casket, lets
 * mummies_cr spawn until attackLooping is cleared, and brings him back to Idle. The state field
 * tells the level where he is, and the level clears attackLooping when the phase changes.
 * StartPhase2 ends his part and hands over to the transformed genie.
 */
using System.Numerics;
using static Game.EaseUtils;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <content>While he is away: the pillars, the pencil case, and his return.</content>
public sealed partial class FlyingGenieLevelGenie
{
    // Pillars
    private const int Pillars = 6;
    private const float LaughsAfter = 6, OutOfSight = -740, BouncerMargin = 150;
    private const float WallsAway = 460, HieroY = 340, BrickY = -320, WatermarkAlpha = 0.16f;

    // Casket
    private const float MUMMY_SPAWN_OFFSET = 200;
    private const float CasketY = -30, CasketDropSpeed = 800, CasketGoneX = 1140, CasketLeaveSpeed = 200;

    private const float FadeInTime = 0.3f;

    /// <summary>
    /// 700 beyond the right edge of the picture, and level with its top, from which the pillars
    /// hang.
    /// </summary>
    private static readonly Vector2 PillarStart = new(1340, 360);

    public FlyingGenieLevelObelisk obeliskTemplate = null!;
    public FlyingGenieLevelBouncer bouncerTemplate = null!;
    public ScrollingSprite hiero = null!, brick = null!;
    public Transform hieroBG = null!, brickBG = null!;

    /// <summary>His watermark in the sky.</summary>
    public Renderer sawMask = null!;

    public Animator casket = null!;
    public FlyingGenieLevelGoop goop = null!;
    public FlyingGenieLevelMummy mummyClassic = null!, mummyChomper = null!, mummyChaser = null!;
    public FlyingGenieLevelMeditateFX meditateEffect = null!;
    public FlyingGenieLevelGenieTransform genieTransformed = null!;

    /// <summary>
    /// Filled by CreateMeditateFX and passed on in StartPhase2; if the first has not run, the
    /// transformed genie gets an empty list.
    /// </summary>
    private readonly List<FlyingGenieLevelMeditateFX> meditations = [];

    /// <summary>
    /// The state changes at once, before the routine does anything, so that whatever waits for Idle
    /// no longer finds him idle.
    /// </summary>
    public void StartObelisk()
    {
        state = State.Disappear;
        animator!.SetBool("OnDisappear", true);
        StartRoutine(obelisk_cr());
        DoAfter(LaughsAfter, () => AudioManager.Play("genie_voice_laugh_reverb"));
    }

    /// <summary>What his heads in the pillars have to take.</summary>
    public void DoDamage(float damage) => properties.DealDamage(damage);

    public void CreateMeditateFX()
    {
        foreach (var player in World.FindAll<PlanePlayerController>())
            meditations.Add(meditateEffect.CopyAt(player.center.AsVector2()).Around(player));
    }

    public void StartPhase2()
    {
        // The hand-over has to come before Destroy, as it reads his position.
        genieTransformed.StartMarionette(transform.Position2D, meditations);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> obelisk_cr()
    {
        var obelisk = tuning.obelisk;
        var (heads, angles) = (PatternCursor.ThroughAll(obelisk.obeliskGeniePos), PatternCursor.ThroughAll(obelisk.bouncerAngleString));
        var obelisks = Enumerable.Range(0, Pillars).Select(_ => obeliskTemplate.CopyAt(PillarStart)).ToList();
        PlayLoopHere("genie_pillar_main_loop");
        PlayLoopHere("genie_pillar_destructable_loop");
        yield return WaitForState("Genie_Meditate");
        // He can't be touched from here until handle_fade_in_idle has brought him back.
        IsSolid = false;
        FadeTo(WatermarkAlpha, 1, sawMask);
        yield return MoveWalls(HieroY, BrickY, 1, EaseType.easeInBounce);

        for (var i = 0; i < obelisk.obeliskCount; i++)
        {
            // Six pillars serve any count: the seventh is pillar 0 again, sent from the right once
            // more. An angle is drawn for each pillar, even the first, which has no wheel, so
            // angles stay in step with pillars.
            var (pillar, angle) = (obelisks[i % Pillars], angles.Next().Number);
            pillar.ActivateObelisk(PillarStart, obelisk, this, [.. heads.Next().Group.Select(static head => head.Int)]);
            // A wheel needs a pillar on its left, and the first has none.
            if (obelisk.bounceShotOn && i > 0)
                SpawnBouncer(pillar, obelisks[(i - 1) % Pillars], angle);
            yield return Wait.Frame;
            yield return WaitFor(obelisk.obeliskAppearDelay);
            yield return Wait.Frame;
        }
        // Tests all six copies. The coffin starts as soon as they pass the left edge at -640,
        // while delete_obelisks_cr waits beside it until -740 to remove them.
        yield return WaitUntil(() => obelisks.TrueForAll(static pillar => pillar.IsPast(-FlyingGenieLevel.Edge.X)));

        StopLoops();
        FadeTo(0, 1, sawMask);
        StartRoutine(delete_obelisks_cr(obelisks));
        state = State.Coffin;
        StartRoutine(coffin_cr());
    }

    private void SpawnBouncer(FlyingGenieLevelObelisk current, FlyingGenieLevelObelisk last, float angle)
    {
        // Heights are drawn from -210 to 210, that is 360 less the margin of 150, which keeps the
        // wheel off the top and bottom at the start.
        var (right, left, reach) = (current.transform.Position.X, last.transform.Position.X, FlyingGenieLevel.Edge.Y - BouncerMargin);
        var bouncer = bouncerTemplate.CopyAt(new((left + right) / 2, Chance.Float(-reach, reach)));
        current.Carry(bouncer);
        // The gap and the wheel's bounds are measured from the pillar that carries it. The angle
        // is halved, so 90 in the data flies at 45 degrees.
        bouncer.Init(right - left, MathUtils.AngleToDirection(angle / 2) * tuning.obelisk.bouncerSpeed);
    }

    private IEnumerator<Wait> delete_obelisks_cr(List<FlyingGenieLevelObelisk> obelisks)
    {
        yield return WaitUntil(() => obelisks.TrueForAll(static pillar => pillar.IsPast(OutOfSight)));
        obelisks.ForEach(static pillar => pillar.SceneObject.Destroy());
        MoveWalls(WallsAway, -WallsAway, 2, EaseType.easeOutBounce);
    }

    /// <summary>Each frame takes the eased share of what is left of the way.</summary>
    private Routine MoveWalls(float top, float bottom, float seconds, EaseType ease) => TweenValue(0, 1, seconds, ease, share =>
    {
        // The callback moves the walls from where they now stand, so a call while time stands
        // still would push them on during a pause.
        if (BrimbleTime.Delta == 0)
            return;
        // With 100 to go, a share of 0.5 leaves 50, and 0.5 again leaves 25. A share of 1 lands
        // exactly, from wherever the wall is.
        hieroBG.SetPosition(y: float.Lerp(hieroBG.Position.Y, top, share));
        brickBG.SetPosition(y: float.Lerp(brickBG.Position.Y, bottom, share));
    });

    private IEnumerator<Wait> coffin_cr()
    {
        // The pillars may have cost him the whole phase.
        attackLooping = tuning.stateName == States.Disappear;
        var (coffin, box) = (tuning.coffin, casket.Transform);
        // Kept so that the casket can be put back after it has left to the right, ready to drop
        // again in a later round.
        var casketStartPos = box.Position;
        yield return WaitFor(1);
        PlayHere("genie_sarcophagus_enter");
        yield return Slide(box.Position2D.Set(y: CasketY), CasketDropSpeed);
        ShakeCamera(10, 0.4f);
        casket.SetTrigger("StartCasket");
        yield return casket.WaitForAnimationToEnd(this, "Open_Start");

        goop.ActivateGoop();
        yield return StartRoutine(mummies_cr(coffin, box.Position.X + MUMMY_SPAWN_OFFSET));
        goop.StartDeath();

        casket.SetTrigger("OnClose");
        PlayHere("genie_sarcophagus_exit");
        yield return casket.WaitForAnimationToEnd(this, "Close");
        yield return Slide(new(CasketGoneX, CasketY), CasketLeaveSpeed);
        box.Position = casketStartPos;
        casket.SetTrigger("EndCasket");
        StartRoutine(handle_fade_in_idle());
        yield return WaitFor(coffin.hesitate);
        state = State.Idle;

        // Stops on exact equality, so each step must be able to land on the goal and not overshoot
        // it.
        Routine Slide(Vector2 goal, float speed) =>
            EveryStep(seconds => box.MoveTowards(goal, speed * seconds), () => box.Position2D == goal);
    }

    private IEnumerator<Wait> mummies_cr(Coffin coffin, float x)
    {
        var heights = PatternCursor.ThroughAll(coffin.mummyAppearString);
        var (angles, kinds) = (PatternCursor.ThroughAll(coffin.mummyGenieDirection), PatternCursor.ThroughAll(coffin.mummyTypeString));
        // The flag is tested once per turn, so after it is cleared the current delay still runs
        // out before the casket closes. If the phase was already over when the casket came, no
        // mummy appears at all.
        for (var order = 0; attackLooping; order += 2)
        {
            var (place, angle) = (new Vector2(x, heights.Next().Number), angles.Next().Number);
            // An unknown letter gives a null template: nothing is spawned, but the height, the
            // angle and the delay are used up all the same.
            var (template, speed) = kinds.Next().Letter switch
            {
                'A' => (mummyClassic, coffin.mummyASpeed),
                'B' => (mummyChomper, coffin.mummyBSpeed),
                'C' => (mummyChaser, coffin.mummyCSpeed),
                _ => default,
            };
            template?.CopyAt(place).Init(-speed, -angle, coffin, order);
            yield return WaitFor(coffin.mummyGenieDelay);
        }
    }

    /// <summary>
    /// Runs beside the hesitation in coffin_cr, so a hesitate under 0.3 makes him Idle before he is
    /// solid.
    /// </summary>
    private IEnumerator<Wait> handle_fade_in_idle()
    {
        // Made invisible before the animation changes, so that the switch of pose is not seen.
        FadeTo(0, 0);
        animator!.Play("To_Phase_2");
        yield return FadeTo(1, FadeInTime);
        IsSolid = true;
    }
}
