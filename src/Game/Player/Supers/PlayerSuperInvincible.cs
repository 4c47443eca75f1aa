/*
 * Plays a short transformation, then leaves the player invincible and gold-coloured for a while.
 * StartSuper starts super_cr, which grants invincibility, waits and destroys the object, while the
 * animation runs beside it. At 0.96 seconds the script calls EndPlayerAnimation, which swaps the
 * enlarged hero for the real player and starts the gold look, sparkles and music change.
 * Protection and looks therefore run on separate clocks with separate durations, and a change to
 * one does not move the other.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelSuperInvincibility;

namespace Game;

/// <summary>The Star Turn: a limelight finds the hero, who grows with the applause and comes out of it in gold foil.</summary>
public sealed class PlayerSuperInvincible : AbstractPlayerSuper
{
    /// <summary>
    /// Height at which the shadow has shrunk to nothing.
    /// </summary>
    private const float maxShadowDistance = 500;
    private const float sparkleSpawnTime = 0.1f;
    private const int InFrontOfAll = 3000;

    // The gold wears off.
    private const int Blinks = 5;
    /// <summary>
    /// Length of half a blink: one blink is 0.125 seconds plain and 0.125 gold, so five take 1.25
    /// seconds.
    /// </summary>
    private const float BlinkTime = 0.125f;

    /// <summary>
    /// Only the brighter parts turn to gold. Brightness up to 0.19 keeps its own colour, so dark
    /// lines stay dark, and from 0.3 the gold covers fully. As the colours are premultiplied, alpha
    /// is divided out first and multiplied back last.
    /// </summary>
    private static readonly Material superMaterial = new(
        "GoldFoil",
        """
        uniform shader picture;
        half4 main(float2 at) {
            half4 c = picture.eval(at);
            half3 p = c.rgb / max(c.a, 0.004);
            half light = dot(p, half3(0.3, 0.55, 0.15));
            half3 gold = mix(half3(0.96, 0.62, 0.08), half3(1, 0.95, 0.56), smoothstep(0.35, 0.95, light));
            return half4(mix(p, gold, smoothstep(0.19, 0.3, light)) * c.a, c.a);
        }
        """);

    /// <summary>
    /// Must stay above Script, which uses it while static fields are initialised in order.
    /// </summary>
    private static readonly Gesture TaDaa = Pose(
        PlayerPuppet.Arms(26, 36), Move("foot-front", 12), Move("foot-back", -16, 14), Turn("foot-back", -40), Turn("body", -6),
        Move("cap", 0, 12), Turn("cap", 14), Show("tuft"), Swap("eyes", "happy"), Swap("mouth", "grin"));

    /// <summary>
    /// One state serves the whole show. The figure grows at 0.46, just after the gold arrives at
    /// 0.4; at 0.96 the player takes over, while the limelight goes on closing until 1.25, when the
    /// sprite order is reset.
    /// </summary>
    private static readonly AnimatorScript Script = new("Star Turn")
    {
        {
            "Start",
            Once(1.25,
                Cut(0, Scale("rosette", 0), Scale("cone", 0.1, 1), Turn("cone", 14), Swap("eyes", "wide")),
                Lunge(0.14, Scale("rosette", 0), Scale("cone", 0.7, 1), Look("face", 0, 7), Swap("eyes", "wide"), Swap("mouth", "oh")),
                WindUp(0.34, Scale("rosette", 0), Scale("cone", 0.6, 1), Squash("body", 0.3), Swap("eyes", "blink")),
                Lunge(0.46, TaDaa, Scale("all", 1.7), Scale("rosette cone", 0.75), Move("rosette", 0, -35), Move("cone", 0, -180)),
                Hold(0.82),
                Lunge(0.96, TaDaa, Scale("rosette", 0.6), Move("rosette", 0, -40), Turn("rosette", -72), Scale("cone", 0.6, 1)),
                Pose(1.25, Scale("rosette", 0), Move("rosette", 0, -40), Turn("rosette", -200), Scale("cone", 0, 1)),
                During(0.46, 0.82, Sway("hand-front hand-back", 25, times: 3), Sway("rosette", 6))),
            At<PlayerSuperInvincible>(0.4f, static turn => turn.BigBodyAppears()),
            At<PlayerSuperInvincible>(0.96f, static turn => turn.EndPlayerAnimation()),
            AtEnd<PlayerSuperInvincible>(static turn => turn.ResetSpriteOrder())
        },
    };

    public Effect sparkle = null!;
    public SceneObject shadow = null!;

    public static PlayerSuperInvincible Template()
    {
        var shadow = Prop.On(SpriteLayer.Player, "Player/Shared/Art/shadow.svg", order: -100);
        shadow.Active = false;
        var sparkle = Effects.Make(
            new Effect(), "Effects/Art/star.svg", "star", "star-3 star-1 star-3 star-2", 0.4, 0.8f,
            motions: [Drift("star", 0, 24), Vanish("star")]);
        return Cast(
            new PlayerSuperInvincible { sparkle = sparkle, shadow = shadow }, Script,
            Prop.On(SpriteLayer.Player, "Player/Supers/Art/limelight.svg", order: -20), shadow);
    }

    protected override void StartSuper()
    {
        base.StartSuper();
        AudioManager.Play("player_super_invincibility");
        // In the air the shadow is put where the player's own shadow lies, for BigBodyAppears to
        // measure the height from.
        if (!player.motor.Grounded)
            shadow.Transform.Position = player.Get<LevelPlayerShadow>()!.ShadowPosition;
        // Skipped when the level keeps no scoring data.
        Level.ScoringData?.superMeterUsed += 5;
        StartRoutine(super_cr());
    }

    protected override void OnAbandoned() => Withdraw();

    private void BigBodyAppears()
    {
        hero.Get<Puppet>()!.Material = superMaterial;
        // At a height of 250 the shadow has half its size, and from 500 on the size is held at 0
        // instead of turning negative. At height 0 it is not shown.
        var height = MathF.Abs(transform.Position.Y - shadow.Transform.Position.Y);
        shadow.Active = height > 0;
        shadow.Transform.LocalScale = new(MathF.Max(0, 1 - height / maxShadowDistance));
    }

    private IEnumerator<Wait> EndPlayerAnimation()
    {
        yield return StartRoutine(fire_cr());
        // The enlarged figure and its shadow go before the super ends, so they are not seen
        // together with the real player.
        hero.Active = shadow.Active = false;
        EndSuper(changePitch: false);
        // Holds the player in front of the closing limelight until ResetSpriteOrder runs at the
        // end of the animation.
        player.animationController.SetSpriteProperties(SpriteLayer.Effects, InFrontOfAll);
        StartRoutine(invincibility_fx_cr());
    }

    private void ResetSpriteOrder() => player.animationController.ResetSpriteProperties();

    /// <summary>
    /// Counts from the start of the super, so the animation uses up part of durationInvincible.
    /// Destroying the object comes last because this component also runs the effects.
    /// </summary>
    private IEnumerator<Wait> super_cr()
    {
        player.stats.SetInvincible(true);
        yield return BrimbleTime.WaitForSeconds(this, Tuning.durationInvincible);
        player.stats.SetInvincible(false);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> invincibility_fx_cr()
    {
        var (looks, sparkling) = (player.animationController, StartRoutine(sparkle_cr()));
        looks.SetMaterial(superMaterial);
        // The blinking is taken out of the total, so gold and blinks together last durationFX. A
        // durationFX of 10 would give 8.75 seconds of steady gold.
        yield return BrimbleTime.WaitForSeconds(this, Tuning.durationFX - 2 * Blinks * BlinkTime);
        AudioManager.ChangeBGMPitch(1.8f, 1.5f);
        for (var t = 0f; t < 2 * Blinks * BlinkTime; t += BrimbleTime.Delta)
        {
            // Each quarter second begins plain and ends gold: t = 0.3 leaves 0.05 and shows the
            // old material, t = 0.4 leaves 0.15 and shows gold.
            if (t % (2 * BlinkTime) < BlinkTime)
                looks.SetOldMaterial();
            else
                looks.SetMaterial(superMaterial);
            yield return Wait.Frame;
        }
        AudioManager.ChangeBGMPitch(1, 1.5f);
        // The last blink ends on gold, so the old material has to be put back here.
        looks.SetOldMaterial();
        sparkling.Stop();
    }

    /// <summary>
    /// Has no end of its own; invincibility_fx_cr keeps the handle and stops it.
    /// </summary>
    private IEnumerator<Wait> sparkle_cr()
    {
        while (true)
        {
            var body = player.colliderManager;
            // Stars fall up to one body width to either side and from half a height below the
            // position to one and a half above it: for a body 100 tall, from -50 to 150.
            // Multiplying by the player's scale turns the spread over with the player.
            var place = new Vector3(Chance.Float(-1, 1) * body.Width, Chance.Float(-0.5f, 1.5f) * body.Height, 0);
            sparkle.Create(player.transform.Position + place * player.transform.LocalScale);
            yield return BrimbleTime.WaitForSeconds(this, sparkleSpawnTime);
        }
    }
}
