/*
 * Runs a super in which the hero is replaced by a steerable ghost that deals damage, leaves a
 * heart and bows out. StartSuper starts super_cr, which waits for the Start animation, then arms
 * the ghost, sets it spinning and times its two stages by setting the Continue and Death triggers.
 * Meanwhile the animator script calls back into the class to change the material, release the
 * player and, when Bow ends, destroy the ghost. EachStep moves the ghost only while isSpinning is
 * set, so super_cr decides when steering counts. The heart is a separate entity, made between the
 * stages, that rises until it is parried or leaves the view.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelSuperGhost;

namespace Game;

/// <summary>
/// The Understudy: the hero swoons, and a second one of tracing paper rises and whirls wherever the stick points. It leaves a heart.
/// </summary>
public sealed class PlayerSuperGhost : AbstractPlayerSuper
{
    private const string Art = "Player/Supers/Art/";
    /// <summary>
    /// Size scales the whole puppet and Lift raises it; Middle is the height of the ghost's centre
    /// above its position, from which both the collider and the Heart point are measured.
    /// </summary>
    private const float Size = 1.7f, Lift = 50, Middle = 150;
    private const float ViewMargin = 200;

    // Degrees
    private const float Tilt = 4, TiltPerStep = 1.15f;

    /// <summary>
    /// Colours come premultiplied, so they are divided by alpha before the brightness is taken and
    /// multiplied by it again at the end; the 0.004 keeps clear pixels from dividing by zero.
    /// Brightness of 0.12 or less becomes the dark blue, 0.8 or more the near white.
    /// </summary>
    private static readonly Material TracingPaper = new(
        "TracingPaper",
        """
        uniform shader picture;
        half4 main(float2 at) {
            half4 c = picture.eval(at);
            half light = smoothstep(0.12, 0.8, dot(c.rgb / max(c.a, 0.004), half3(0.3, 0.55, 0.15)));
            return half4(mix(half3(0.2, 0.38, 0.58), half3(0.93, 0.99, 1), light) * c.a, c.a);
        }
        """);

    /// <summary>
    /// Static fields are initialised from top to bottom, so Spectre must stay above Risen, and both
    /// above Script, or the later ones would be built from null.
    /// </summary>
    private static readonly Gesture Spectre = Pose(
        Hide("foot-back foot-front leg-back leg-front trap"), Show("shroud"), PlayerPuppet.Arms(24, 18), Move("cap", 0, 5),
        Swap("eyes", "wide"), Swap("mouth", "oh"));

    private static readonly Gesture Risen = Pose(Spectre, Scale("all", Size), Move("all", 0, Lift));

    // A card on a thread shows one side, then the other.
    private static readonly Act Twirl = Play("all", static (ref card, beat) =>
        card.Scale.X *= MathF.CopySign(0.35f + 0.65f * MathF.Abs(beat.Wave(1, -0.25f)), beat.Wave(1, -0.25f)));

    /// <summary>
    /// Start leads to Drift when it ends; after that only the triggers from super_cr move it on,
    /// Continue to Whirl and Death to Bow. The figure first overshoots to 1.36 by 2.04 and then
    /// settles at 1.7 both ways. The callbacks are tied to times within Start, so changing a pose's
    /// time means moving its callback as well.
    /// </summary>
    private static readonly AnimatorScript Script = new("Understudy", "Continue Death")
    {
        {
            "Start",
            Once(1,
                Lunge(0.14, Stretch("body", 0.2), Reach("hand-front", 26, 92), Swap("hand-front", "palm"), Swap("eyes", "blink"),
                    Swap("mouth", "oh")),
                Pose(0.4, Turn("body", 34), Turn("head", 16), Reach("hand-front", -6, 96), Swap("hand-front", "palm"),
                    Move("hand-back", -16, 4), Move("foot-front", 14, 16), Turn("foot-front", 40), Swap("eyes", "blink"),
                    Swap("mouth", "frown")),
                WindUp(0.58, Squash("all", 0.6), Swap("eyes", "dizzy"), Swap("mouth", "oh")),
                Lunge(0.76, Spectre, Scale("all", Size * 0.8, Size * 1.2), Move("all", 0, Lift + 30)),
                Settle(1, Risen),
                During(0, 0.2, Pop("trap"))),
            At<PlayerSuperGhost>(0.58f, static ghost => ghost.Pale()),
            At<PlayerSuperGhost>(0.76f, static ghost => ghost.EndPlayerAnimation()),
            At<PlayerSuperGhost>(0.8f, static ghost => ghost.SoundSuperGhostVoice()),
            On("end", "Drift")
        },
        { "Drift", Whirl(0.5, Swap("mouth", "grin")), On("Continue", "Whirl") },
        { "Whirl", Whirl(0.29, Swap("eyes", "squint"), Swap("mouth", "shout")), On("Death", "Bow") },
        {
            "Bow",
            Once(0.7,
                Pose(0.25, Risen, Turn("body", -35), Swap("eyes", "happy"), Swap("mouth", "grin")),
                Hold(0.4),
                Lunge(0.7, Spectre, Scale("all", 0.02, Size * 1.3), Move("all", 0, Lift + 60))),
            AtEnd<PlayerSuperGhost>(static ghost => ghost.SceneObject.Destroy())
        },
    };

    public PlayerSuperGhostHeart heartTemplate = null!;

    /// <summary>Only for one who stands on the floor.</summary>
    public SceneObject trap = null!;

    public SceneObject shroud = null!;

    /// <summary>
    /// Set by super_cr for the two flying stages; EachStep does nothing while it is false.
    /// </summary>
    private bool isSpinning;
    private Vector2 velocity;
    private Vector2 lookDir;
    /// <summary>
    /// Seconds spent spinning, not seconds since the super began, so that it runs level with the
    /// waits in super_cr.
    /// </summary>
    private float t;
    private float tilt;

    /// <summary>
    /// Middle follows the vertical scale: at scale 1 the point lies 150 above the position, at -1
    /// it lies 150 below.
    /// </summary>
    private Vector2 Heart => transform.Position.AsVector2() + new Vector2(0, Middle * transform.LocalScale.Y);

    public static PlayerSuperGhost Template()
    {
        var trap = Prop.On(SpriteLayer.Player, Art + "trap.svg", order: -20);
        var shroud = Prop.On(SpriteLayer.Player, Art + "shroud.svg", order: 9);
        shroud.Get<Puppet>()!.Material = TracingPaper;
        var ghost = Cast(
            new PlayerSuperGhost { heartTemplate = PlayerSuperGhostHeart.Template(), trap = trap, shroud = shroud }, Script, trap, shroud);
        // The collider starts disabled, so it touches nobody during the swoon. Its centre lies at
        // 135, a little under the Heart point.
        ghost.SceneObject.Add(new CircleCollider { Radius = 115, Offset = new(0, Middle - 15), IsTrigger = true, Enabled = false });
        return ghost;
    }

    protected override void StartSuper()
    {
        base.StartSuper();
        AudioManager.Play("player_super_ghost");
        trap.Active = player.motor.Grounded;
        lookDir = player.motor.TrueLookDirection;
        StartRoutine(super_cr());
    }

    protected override void EachStep()
    {
        if (!isSpinning)
            return;
        var seconds = BrimbleTime.FixedDelta;
        t += seconds;
        // Speed climbs from 0 towards initialSpeed, then from initialSpeedTime on climbs from
        // initialSpeed towards maxSpeed. Each ramp is measured against accelerationTime, and the
        // switch falls together with the Continue trigger.
        var speed = t < Tuning.initialSpeedTime
            ? EaseUtils.Linear(0, Tuning.initialSpeed, t / Tuning.accelerationTime)
            : EaseUtils.Linear(Tuning.initialSpeed, Tuning.maxSpeed, (t - Tuning.initialSpeedTime) / Tuning.accelerationTime);
        // A centred stick is passed over, so the ghost keeps its last heading; a zero vector would
        // also turn into NaN when normalised below and spoil the position for good. The vertical
        // part is multiplied to suit reversed gravity.
        if (player.IsAlive && !player.IsDead && (Vector2)player.motor.LookDirection is var stick && stick != Vector2.Zero)
            lookDir = stick with { Y = stick.Y * player.motor.GravityReversalMultiplier };
        // Closes a share of the gap to the wanted velocity, so turns are curved. A share of 0.1
        // takes a tenth of what remains in each step; the cap at 1 stops a large multiplier from
        // overshooting.
        velocity = Vector2.Lerp(velocity, Vector2.Normalize(lookDir) * speed, MathF.Min(1, seconds * Tuning.turnaroundEaseMultiplier));
        transform.Position += new Vector3(velocity * seconds, 0);

        // The lean builds up by steps: from upright it goes 1.15, 2.3, 3.45 and is then held at 4
        // degrees.
        tilt = Math.Clamp(tilt + (lookDir.X < 1 ? -TiltPerStep : TiltPerStep), -Tilt, Tilt);
        transform.SetEulerAngles(z: tilt);
        // Without a camera the comparison is null against false, which does not hold, so the ghost
        // stays.
        if (BrimbleLevelCamera.Current?.ContainsPoint(Heart, new(ViewMargin)) == false)
            SceneObject.Destroy();
    }

    /// <summary>
    /// Shared by Drift and Whirl, whose shorter loop turns faster. Twirl multiplies the width it is
    /// given, so it must follow Risen, which sets the size; the face comes last because Risen
    /// already carries eyes and a mouth.
    /// </summary>
    private static Clip Whirl(double seconds, params Act[] face) =>
        Loop(seconds, [Risen, Twirl, Show("whirl"), Sway("cap-tip", 20), .. WeaponShots.Flicker("shroud", seconds), .. face]).Briskly();

    private void Pale() => hero.Get<Puppet>()!.Material = TracingPaper;

    private void SoundSuperGhostVoice() => PlayHere("player_super_ghost_voice");

    /// <summary>
    /// Started by the script at 0.76, while Start is still playing, so the player is let go before
    /// the ghost begins to fly.
    /// </summary>
    private IEnumerator<Wait> EndPlayerAnimation()
    {
        yield return StartRoutine(fire_cr());
        EndSuper(changePitch: true);

        // From now on it is only a shot, and hides neither the heroes nor what comes at them.
        (hero.Get<Puppet>()!.Order, shroud.Get<Puppet>()!.Order) = (-8, -9);
    }

    /// <summary>
    /// Times the whole flight. The ghost is armed just as long as it spins, and the object outlives
    /// this routine, since Bow destroys it at its end.
    /// </summary>
    private IEnumerator<Wait> super_cr()
    {
        yield return animator!.WaitForAnimationToEnd(this, "Start");
        AudioManager.Play("Player_Super_Beam");
        isSpinning = true;
        Arm(Tuning.damage, Tuning.damageRate);
        // The player may have turned during the animation, so the heading is read again; a dead
        // player leaves the one from StartSuper.
        if (player.IsAlive)
            lookDir = player.motor.TrueLookDirection;
        yield return BrimbleTime.WaitForSeconds(this, Tuning.initialSpeedTime);
        animator!.SetTrigger("Continue");
        heartTemplate.Create(Heart);
        yield return BrimbleTime.WaitForSeconds(this, Tuning.maxSpeedTime);
        isSpinning = false;
        Disarm();
        animator.SetTrigger("Death");
    }
}

/// <summary>Floats up, and is worth an EX shot to whoever parries it.</summary>
public sealed class PlayerSuperGhostHeart : AbstractLevelEntity
{
    /// <summary>
    /// Used twice: to keep a new heart inside the edges of the view, and to tell when a rising one
    /// has left it.
    /// </summary>
    private const float ViewMargin = 50;

    private static readonly AnimatorScript Script = new("Heart")
    {
        { "Appear", Once(0.25, Pop("heart")), On("end", "Beat") },
        { "Beat", Loop(0.8, Breathe("heart", 0.1, times: 2), Sway("heart", 9)) },
    };

    public Effect spark = null!;

    public static PlayerSuperGhostHeart Template() =>
        new SceneObject("Heart", tag: nameof(Tags.PlayerProjectile))
        {
            new PlayerSuperGhostHeart { _canParry = true, spark = Effects.ParrySpark() },
            new CircleCollider { Radius = 36, IsTrigger = true },
            new Puppet("Player/Supers/Art/heart.svg") { SortingLayer = nameof(SpriteLayer.Projectiles) },
            new Animator(Script),
            new AnimationHelper(),
        }.Get<PlayerSuperGhostHeart>()!;

    /// <summary>The ghost may be turning in the wings, where a heart would be lost at once.</summary>
    public void Create(Vector2 position)
    {
        // With a view from 0 to 1280 across, a ghost at 1400 leaves its heart at 1230. Without a
        // camera the position is taken as it is.
        if (BrimbleLevelCamera.Current?.Bounds.Grown(-ViewMargin) is { } view)
            position = Vector2.Clamp(position, view.Min, view.Max);
        // Create is called on the template, which stays unused itself; only the copy is placed in
        // the level.
        InstantiateTemplate<PlayerSuperGhostHeart>()!.transform.Position = new(position, 0);
    }

    /// <summary>
    /// The reward goes to the player who parries, who need not be the one who used the super. The
    /// heart is destroyed at once, so it pays only once.
    /// </summary>
    public override void OnParry(AbstractPlayerController player)
    {
        player.stats.AddEx();
        spark.Create(transform.Position);
        SceneObject.Destroy();
    }

    protected override void EachStep()
    {
        transform.AddPosition(y: Tuning.heartSpeed * BrimbleTime.FixedDelta);
        if (BrimbleLevelCamera.Current?.ContainsPoint(transform.Position.AsVector2(), new(ViewMargin)) == false)
            SceneObject.Destroy();
    }
}
