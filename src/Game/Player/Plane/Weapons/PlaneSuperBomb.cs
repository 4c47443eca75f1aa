/*
 * Runs the super bomb, with the animation script and the coroutines handing over to each other.
 * The end of Intro calls EndIntroAnimation, which frees the game and starts countdown_cr. That
 * waits until the time is up or earlyExplosion is set, then triggers Explode. From there the timed
 * events of the script switch the collider on and off, start the laugh and the growth, bring the
 * player back and finally call Die.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.PlaneSuperBomb;

namespace Game;

/// <summary>The dart rolls itself into a firework. It is steered until the fuse is burnt or something touches it.</summary>
public sealed class PlaneSuperBomb : AbstractPlaneSuper
{
    private const string Ticking = "player_plane_bomb_ticktock_loop";
    private const float Reach = 270;
    private const float Growth = 1.15f, GrowthBeat = 1 / 24f;

    /// <summary>
    /// In Explode the collider is on from 0 to 0.7 seconds, and the player comes back just as it
    /// goes off. The drawing lasts until 0.95, when Die removes the object, so a change of length
    /// has to keep these events in order.
    /// </summary>
    private static readonly AnimatorScript Script = new("Grand finale", triggers: "Explode")
    {
        {
            "Intro",
            Once(1,
                WindUp(0.25, Scale("body", 1.35), Squash("craft", 0.25), Swap("eyes", "blink"), Swap("mouth", "grit")),
                Pose(0.45, Scale("body", 1.5), Turn("craft", 360), Stretch("craft", 0.5), Swap("eyes", "squint"), Swap("mouth", "grit")),
                Lunge(0.55, Scale("body", 2), Turn("craft", 372), PlanePuppet.Rocket, PlanePuppet.Cheering),
                Hold(0.85),
                Settle(1, Turn("craft", 360), PlanePuppet.Rocket, Swap("eyes", "squint"), Swap("mouth", "grin")),
                During(0.5, 1, Shiver("spark", 3)),
                During(0, 0.3, Pop("rays")), During(0.8, 1, Vanish("rays")), Spin("rays", 0.2), Hide("boom")).Briskly(),
            AtEnd<PlaneSuperBomb>(bomb => bomb.EndIntroAnimation()),
            On("end", "Countdown")
        },
        { "Countdown", Loop(1, Hide("all")), On("Explode", "Explode") },
        {
            "Explode",
            Once(0.95,
                Cut(0, Swap("boom", "flash"), Scale("boom", 0.7)),
                Pose(0.08, Swap("boom", "flash"), Scale("boom", 1.3)),
                Cut(0.1, Swap("boom", "bloom"), Scale("boom", 0.7)),
                Lunge(0.2, Swap("boom", "bloom"), Turn("boom", 6)),
                Pose(0.48, Swap("boom", "bloom"), Scale("boom", 1.06), Turn("boom", 16)),
                Cut(0.5, Swap("boom", "sparks"), Turn("boom", 16)),
                Pose(0.95, Swap("boom", "sparks"), Scale("boom", 1.15), Turn("boom", 26)),
                Hide("body rays")).Briskly(),
            At<Collider>(0, blast => blast.Enabled = true),
            At<PlaneSuperBomb>(0.4f, bomb => bomb.PlaneSuperBombLaughAudio()),
            At<PlaneSuperBomb>(0.6f, bomb => bomb.StartBoomScale()),
            At<Collider>(0.7f, blast => blast.Enabled = false),
            At<PlaneSuperBomb>(0.7f, bomb => bomb.PlayerReappear()),
            AtEnd<PlaneSuperBomb>(bomb => bomb.Die())
        },
    };

    public SceneObject boom = null!;
    public SceneObject boomZV = null!;

    /// <summary>
    /// Set by damage or by being stoned, and not cleared again, so a single hit ends the countdown.
    /// </summary>
    private bool earlyExplosion;

    private SceneObject OwnBoom => player.id == PlayerId.PlayerTwo ? boomZV : boom;

    public static PlaneSuperBomb Template()
    {
        var (brimble, tolvar) = PlanePuppet.Both(SpriteLayer.Effects, order: 20);
        // The collider and both fireworks use this one point, so the area that hurts stays in the
        // middle of the drawing.
        var center = PlanePlayerColliderManager.Center;
        var (boom, boomZV) = (Firework("brimble"), Firework("tolvar"));
        return new SceneObject("Grand finale", tag: nameof(Tags.PlayerProjectile), layer: (int)Layers.Projectile)
        {
            new PlaneSuperBomb { brimble = brimble, tolvar = tolvar, boom = boom, boomZV = boomZV },
            new CircleCollider { Radius = Reach, Offset = center, IsTrigger = true, Enabled = false },
            new Animator(Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            boom,
            boomZV,
        }.Get<PlaneSuperBomb>()!;

        // The partner stays in front of it.
        SceneObject Firework(string hero)
        {
            var firework = Prop.On(SpriteLayer.Player, $"{PlaneShots.Art}firework-{hero}.svg", center.X, center.Y, order: -5);
            firework.Active = false;
            return firework;
        }
    }

    public void EndIntroAnimation()
    {
        StartCountdown();
        AudioManager.PlayLoop(Ticking);
        StartRoutine(countdown_cr());
    }

    public void PlayerReappear() => ShowPlayer();

    public void StartBoomScale() => StartRoutine(grow_cr());

    public void PlaneSuperBombLaughAudio() => PlayHere("player_plane_bomb_laugh");

    public void Die() => SceneObject.Destroy();

    protected override void StartSuper()
    {
        base.StartSuper();
        player.damageReceiver.OnDamageTaken += OnDamageTaken;
        player.stats.OnStoned += OnStoned;
        // Template leaves both fireworks inactive, so only the one of this player is ever shown.
        OwnBoom.Active = true;
    }

    /// <summary>
    /// The loop is stopped here because countdown_cr, which does it otherwise, ends with the
    /// object. Withdrawn during the opening, the bomb has not begun to tick: the base class calls
    /// StartCountdown, not EndIntroAnimation.
    /// </summary>
    protected override void Withdraw()
    {
        AudioManager.Stop(Ticking);
        base.Withdraw();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (!player.IsAlive)
            return;
        player.damageReceiver.OnDamageTaken -= OnDamageTaken;
        player.stats.OnStoned -= OnStoned;
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info) => earlyExplosion = true;

    private void OnStoned() => earlyExplosion = true;

    /// <summary>
    /// Makes the damageDealer first, so it is there long before Explode switches the collider on.
    /// </summary>
    private IEnumerator<Wait> countdown_cr()
    {
        damageDealer = new(
            Tuning.damage, Tuning.damageRate, DamageDealer.DamageSource.Super, damagesPlayer: false, damagesEnemy: true, damagesOther: true)
        {
            DamageMultiplier = PlayerManager.DamageMultiplier, PlayerId = player.id,
        };
        new MeterScoreTracker(MeterScoreTracker.Type.Super).Add(damageDealer);
        // The flag is looked at once a frame, and before the first wait too, so a hit taken
        // earlier skips the countdown.
        for (var t = 0f; t < Tuning.countdownTime && !earlyExplosion; t += BrimbleTime.Delta)
            yield return Wait.Frame;

        // Hidden in a pause, the player would be shown again by its end.
        yield return BrimbleTime.WaitForUnpause(this);
        AudioManager.Stop(Ticking);
        // From here on the base Withdraw returns at once, so the blast runs to its end even if the
        // player leaves.
        Fire();
        player.PauseAll();
        // The player has flown on since StartSuper set the position, so the blast is moved to
        // where it is now.
        transform.Position = player.transform.Position;
        animator!.SetTrigger("Explode");
        AudioManager.Play("player_plane_bomb_explosion");
    }

    /// <summary>
    /// Has no end of its own and runs until Die. Size grows in jumps, by 1.15 for each full 1/24
    /// second: after 0.1 seconds two beats have passed, which gives 1.15 * 1.15, about 1.32.
    /// </summary>
    private IEnumerator<Wait> grow_cr()
    {
        for (var t = 0f; ; t += BrimbleTime.Delta)
        {
            var size = MathF.Pow(Growth, MathF.Floor(t / GrowthBeat));
            OwnBoom.Transform.SetScale(size, size);
            yield return Wait.Frame;
        }
    }
}
