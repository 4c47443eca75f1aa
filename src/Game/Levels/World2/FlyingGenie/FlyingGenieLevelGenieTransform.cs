/*
 * Runs the marionette and giant fights on one body that stays hidden until StartMarionette. That
 * starts the scan bullets and phase2_intro_cr, which ends the scan, sets the state to Marionette
 * and starts Drift along with either shooting or bombs. EndMarionette stops those routines and
 * starts genie_intro_cr, which brings in the giant and goes on to the pyramids in attack_cr.
 * IntroHands leads separately to gem_stone_cr, which supplies the pattern that OnRing takes its
 * colours from. The routines steer each other through state, isScanning and isShooting.
 */
using System.Numerics;
using static Game.EaseUtils;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>The genie's second body: first the clerk that he works on strings, then, on Normal and Hard, himself writ large.</summary>
public sealed class FlyingGenieLevelGenieTransform : Entity
{
    // Marionette
    private const float RiseSpeed = 1300, CarpetFadeTime = 2, HangingY = 30, HatFromY = 820;
    /// <summary>
    /// Seconds between two side shots, and degrees to either side of angle 0.
    /// </summary>
    private const float SideShotDelay = 0.12f, SideShotAngle = 100;

    // Giant
    private const float PullSpeed = 700, PulledY = 960, GiantFromX = 750;
    /// <summary>
    /// 500 units in 1.25 seconds each way, with 2.42 seconds between: the hands are out for 4.92
    /// seconds.
    /// </summary>
    private const float HandsDrop = 500, HandsTime = 1.25f, HandsHold = 2.42f;
    private const int PyramidCount = 3;
    private const float PyramidFadeTime = 2.5f;

    public Vector2 giantRoot, pyramidPivotPoint;
    public Transform marionetteShootRoot = null!, gemStone = null!, hands = null!;

    /// <summary>Bookmark and bottle, which he leaves behind.</summary>
    public Renderer bottomLayer = null!;

    public BasicProjectile shotBullet = null!, pinkBullet = null!, shootBullet = null!;
    public FlyingGenieLevelBomb regularBomb = null!, diagonalBomb = null!, plusSizedBomb = null!;
    public FlyingGenieLevelProjectile scanBullet = null!, scanBulletPink = null!;
    public FlyingGenieLevelSpawner spawnerTemplate = null!;
    public FlyingGenieLevelRing ringTemplate = null!, pinkRingTemplate = null!;
    public FlyingGenieLevelPyramid pyramidTemplate = null!;
    public Effect deathPuffEffect = null!;

    private List<FlyingGenieLevelMeditateFX> meditations = [];
    private FlyingGenieLevelSpawner? spawner;
    private PatternCursor pinkString = new();
    /// <summary>
    /// isScanning keeps the scan going until phase2_intro_cr clears it; isShooting, set by
    /// shoot_cr, turns Drift round.
    /// </summary>
    private bool isScanning, isShooting;

    public enum State { Intro, Idle, Marionette, Giant, Dead }

    public State state { get; private set; }

    private LevelProperties.FlyingGenie.State tuning => properties.CurrentState;

    public void StartMarionette(Vector2 spawnPos, List<FlyingGenieLevelMeditateFX> meditations)
    {
        (transform.Position2D, this.meditations) = (spawnPos, meditations);
        IsThere = bottomLayer.Enabled = isScanning = true;
        animator!.Play("Genie_Head_Roll");
        PlayHere("genie_return");
        StartRoutine(scan_bullets_cr(tuning.scan));
        StartRoutine(phase2_intro_cr());
    }

    public void EndMarionette()
    {
        PlayHere("genie_puppet_exit");
        // There is a spawner only once SpawnTurban has run.
        spawner?.isDead = true;
        // Must come before genie_intro_cr is started, or that would be stopped as well. The state
        // set next also holds Drift still, which moves him only in Marionette.
        StopAllRoutines();
        state = State.Giant;
        StartRoutine(genie_intro_cr());
    }

    /// <summary>
    /// Rings that have already gone are left out. Before StartMarionette the list is empty and
    /// nothing happens.
    /// </summary>
    public void EndFX() => meditations.FindAll(static ring => ring.IsAlive).ForEach(static ring => ring.EndEffect());

    public IEnumerator<Wait> MoveUp()
    {
        // Not waited for: the layer fades while he rises.
        FadeTo(0, CarpetFadeTime, bottomLayer);
        yield return MoveTo(transform.Position2D.Set(y: FlyingGenieLevel.Edge.Y), RiseSpeed);
        animator!.Play("Marionette_Intro");
        // Passes no time, but applies the state just played before he is put at HangingY, so the
        // old pose is not seen there.
        animator.Update(0);
        transform.SetPosition(y: HangingY);
    }

    public void SpawnTurban()
    {
        spawner = spawnerTemplate.CopyAt(new(transform.Position.X, HatFromY));
        spawner.Init(PlayerTarget.Next(), tuning.bullets);
    }

    public IEnumerator<Wait> IntroHands()
    {
        // Lowered before they are shown, so they do not appear for a moment at another height.
        hands.SetLocalPosition(y: -HandsDrop);
        hands.SceneObject.Active = true;
        yield return TweenValue(-HandsDrop, 0, HandsTime, EaseType.linear, y => hands.SetLocalPosition(y: y));
        yield return WaitFor(HandsHold);
        yield return TweenValue(0, -HandsDrop, HandsTime, EaseType.linear, y => hands.SetLocalPosition(y: y));
        hands.SceneObject.Active = false;
        // The gem attack begins only when the hands have gone down again.
        StartRoutine(gem_stone_cr(tuning.gemStone));
    }

    public void OnRing()
    {
        var template = pinkString.Next().Letter == 'P' ? pinkRingTemplate : ringTemplate;
        var angle = gemStone.Position2D.AngleTo(PlayerTarget.NextCenter());
        template.CopyAt(gemStone.Position2D).Lead(template, angle, tuning.gemStone.bulletSpeed);
    }

    public void SpawnPuff() => deathPuffEffect.Create(gemStone.Position);

    protected override void WhenCreated()
    {
        base.WhenCreated();
        IsThere = bottomLayer.Enabled = hands.SceneObject.Active = false;
    }

    protected override void OnBossDeath()
    {
        // The choice of animation depends on the old state, so this must come before state becomes
        // Dead.
        Succumb(state == State.Giant ? "Death" : "MarionetteDeath");
        state = State.Dead;
        hands.SceneObject.Active = HurtsOnTouch = false;
    }

    private IEnumerator<Wait> phase2_intro_cr()
    {
        yield return WaitFor(tuning.scan.scanDuration);
        // Lets the scan finish without cutting it off: scan_bullets_cr still goes on to the end of
        // its list.
        isScanning = false;
        animator!.SetTrigger("Continue");
        yield return WaitForEndOf("Marionette_Intro");
        state = State.Marionette;
        // Measured from where he stands now: from 400 he walks towards -400 at rest, and back
        // towards 400 while shooting.
        Drift(transform.Position.X, tuning.bullets);
        StartRoutine(tuning.scan.usingBulletATK ? shoot_cr(tuning.bullets) : bombs_cr(tuning.bomb));
    }

    private IEnumerator<Wait> scan_bullets_cr(Scan scan)
    {
        var (places, place) = (PatternCursor.AtFirst(scan.appearCoordinates), Vector2.Zero);
        var (delays, kinds) = (PatternCursor.AtRandom(scan.bulletAppearDelay), PatternCursor.AtRandom(scan.bulletPinkString));
        // Ends only at the start of the list. If the scan is over at Index 4 of 6, entries 4 and 5
        // still come, and then Index is back at 0. That is why places starts AtFirst.
        while (isScanning || places.Index > 0)
        {
            place = FlyingGenieLevel.Place(places.Next(), place);
            // A letter other than R or P makes no bullet, but its place and delay are still used
            // up.
            Pick(kinds, scanBullet, scanBulletPink)?.CopyAt(place).Init(scan, PlayerTarget.Next());
            yield return WaitFor(delays.Next().Number);
            // At least one frame passes between two places, even where the delay is 0.
            yield return Wait.Frame;
        }
    }

    private static T? Pick<T>(PatternCursor kinds, T plain, T pink)
        where T : class => kinds.Next().Letter switch { 'R' => plain, 'P' => pink, _ => null };

    /// <summary>He walks up to the players while he rests, and backs away while he shoots.</summary>
    private void Drift(float startX, Bullets bullets) => EveryStep(seconds =>
    {
        var (goal, speed) = isShooting ? (startX, bullets.marionetteReturnSpeed) : (-startX, bullets.marionetteMoveSpeed);
        if (state == State.Marionette)
            transform.MoveTowards(transform.Position2D.Set(x: goal), speed * seconds);
    });

    private IEnumerator<Wait> shoot_cr(Bullets bullets)
    {
        var kinds = new PatternCursor(bullets.pinkString);
        for (var salvo = Chance.Int(0, bullets.shotCount.Length); ; salvo = (salvo + 1) % bullets.shotCount.Length)
        {
            yield return WaitFor(bullets.hesitateRange);
            animator!.SetBool("IsAttacking", isShooting = true);
            yield return WaitForEndOf("Marionette_Attack_Start");
            AudioManager.Play("genie_voice_laugh_reverb");
            // One target for the whole salvo, while the angle to it is worked out again for each
            // shot.
            var target = PlayerTarget.Next();
            foreach (var burst in new PatternCursor(bullets.shotCount[salvo]).Steps)
            {
                for (var i = 0; i < burst.Int; i++)
                {
                    Shoot(Pick(kinds, shotBullet, pinkBullet), target, bullets.shotSpeed);
                    yield return StartRoutine(WaitWhileShooting(bullets.shotDelay, bullets.shotSpeed));
                }
                // Comes on top of the wait after the burst's last shot, so bursts are two
                // shotDelays apart. Bursts of 3 and 2 make 5 shots and 7 waits.
                yield return StartRoutine(WaitWhileShooting(bullets.shotDelay, bullets.shotSpeed));
            }
            animator.SetBool("IsAttacking", isShooting = false);
        }
    }

    private void Shoot(BasicProjectile? shot, PlayerTarget target, float speed)
    {
        // A gap in the pattern: no shot, spark or sound, though shoot_cr still waits its
        // shotDelay.
        if (shot is null)
            return;

        // Never backwards.
        var way = target.Position - marionetteShootRoot.Position2D;
        // A target to the right counts as straight above or below: a way of (50, -100) becomes (0,
        // -100).
        shot.Create(marionetteShootRoot.Position2D, MathUtils.DirectionToAngle(way.Set(x: MathF.Min(0, way.X))), speed);
        animator!.Play("Marionette_Spark");
        PlayHere("genie_puppet_shoot");
    }

    /// <summary>Between two shots his pen spatters a fence, down and up in turn.</summary>
    private IEnumerator<Wait> WaitWhileShooting(float time, float shootSpeed)
    {
        // Set anew on each call, so the first side shot goes out at -100 and the next at 100.
        var side = -1;
        for (float elapsed = 0, since = 0; elapsed <= time; elapsed += LocalDeltaTime, since += LocalDeltaTime)
        {
            // since is put back to 0 and loses what it ran over, so the real gap is a whole number
            // of frames: at 60 a second 8 frames, or 0.133 seconds. A wait of 0.5 seconds then
            // gives 3 side shots.
            if (since >= SideShotDelay)
            {
                shootBullet.Create(marionetteShootRoot.Position2D, side * SideShotAngle, shootSpeed);
                (side, since) = (-side, 0);
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> bombs_cr(Bomb bomb)
    {
        // place and template outlive a wave, because an item with some other letter keeps the
        // template before it, which is regularBomb at the start.
        var (waves, place, template) = (bomb.bombPlacementString, Vector2.Zero, regularBomb);
        for (var wave = Chance.Int(0, waves.Length); ; wave = (wave + 1) % waves.Length)
        {
            // Marionette lets Drift move him while the bombs are out; Idle, set after the blast,
            // holds him still for the rest. isShooting stays false in this attack, so he only
            // heads for -startX.
            state = State.Marionette;
            var bombs = new List<FlyingGenieLevelBomb>();
            foreach (var item in new PatternCursor(waves[wave]).Steps)
            {
                template = item.Letter switch { 'R' => regularBomb, 'D' => diagonalBomb, 'P' => plusSizedBomb, _ => template };
                place = FlyingGenieLevel.Place(item, place);
                bombs.Add(template.CopyAt(transform.Position2D).Init(place, bomb));
            }
            // Nothing goes off until the slowest bomb is ready; after bombDelay they explode
            // together. An empty wave passes this at once.
            yield return WaitUntil(() => bombs.TrueForAll(static laid => laid.readyToDetonate));
            yield return WaitFor(bomb.bombDelay);
            bombs.ForEach(static laid => laid.Explode());
            state = State.Idle;
            yield return WaitFor(bomb.hesitate);
        }
    }

    private IEnumerator<Wait> genie_intro_cr()
    {
        var bursts = Get<LevelBossDeathExploder>()!;
        animator!.SetTrigger("MarionetteDeath");
        bursts.StartExplosion();
        yield return WaitFor(1);
        yield return MoveTo(transform.Position2D.Set(y: PulledY), PullSpeed);
        bursts.StopExplosions();
        yield return WaitFor(0.7f);

        animator.Play("Giant_Intro");
        animator.Update(0);
        transform.Position2D = new(GiantFromX, 0);
        // A speed equal to the distance makes the way last one second wherever giantRoot is: 300
        // units at 300 a second.
        yield return MoveTo(giantRoot, Vector2.Distance(transform.Position2D, giantRoot));
        StartRoutine(attack_cr(tuning.pyramids));
    }

    private IEnumerator<Wait> attack_cr(Pyramids group)
    {
        var isClockWise = Rand.Bool();
        // Thirds of a turn: the angles are 0, 120 and 240 degrees, and all three get the same
        // direction.
        var pyramids = Enumerable.Range(0, PyramidCount)
            .Select(i => pyramidTemplate.CopyAt(pyramidPivotPoint).Init(group, MathF.Tau * i / PyramidCount, isClockWise, PyramidFadeTime))
            .ToList();
        var (delays, attacks) = (PatternCursor.AtRandom(group.attackDelayString), PatternCursor.AtRandom(group.pyramidAttackString));
        // The same time that Init was given, so no beam starts before it has passed.
        yield return WaitFor(PyramidFadeTime);
        while (true)
        {
            yield return WaitFor(delays.Next().Number);
            // Numbers count from 1, so 1 is the pyramid at index 0, and a number without a pyramid
            // starts nothing. The beams of a group start together, and only the last number's beam
            // is waited for; if that number has none, one frame passes instead.
            Routine? last = null;
            foreach (var number in attacks.Next().Group)
                last = pyramids.ElementAtOrDefault(number.Int - 1) is { } pyramid ? StartRoutine(pyramid.beam_cr(group)) : null;
            yield return last ?? Wait.Frame;
        }
    }

    private IEnumerator<Wait> gem_stone_cr(GemStone group)
    {
        var delays = PatternCursor.AtRandom(group.attackDelayString);
        // Set before the first warning, because OnRing takes a letter from it for each ring.
        pinkString = PatternCursor.AtRandom(group.pinkString);
        while (true)
        {
            animator!.SetTrigger("OnGiantWarning");
            yield return WaitFor(group.warningDuration);
            animator.SetTrigger("OnGiantAttack");
            yield return WaitForEndOf("Giant_Attack");
            yield return WaitFor(delays.Next().Number);
        }
    }
}
