/*
 * Plays the beam super art in three clips: Start while the game is held, Blow while the beam does
 * damage, End while it fades. StartSuper launches super_cr, which leads through them: it waits for
 * Start, lets the game go with fire_cr, arms the collider, and after the set time triggers OnEnd
 * and gives the player back. The End clip then destroys the object by itself. If the level is lost
 * or the player leaves, Withdraw cuts all this short.
 */
using static Stage.Clip;
using static Stage.StateNote;
using Tuning = Game.WeaponProperties.LevelSuperBeam;

namespace Game;

/// <summary>The Curtain Raiser: a little curtain falls, rises on the hero with an enormous pod, and out comes everything.</summary>
public sealed class PlayerSuperBeam : AbstractPlayerSuper
{
    private const string Art = "Player/Supers/Art/";

    // The ribbon, from the mouth of the pod
    private const float Mouth = 138, Axis = 64, Height = 170, PieceLength = 320;
    private const int Pieces = 5;

    private static readonly Gesture Braced = Pose(
        Turn("body", 12), Squash("body", 0.1), Reach("hand-back", 26, 62), Reach("hand-front", 46, 36), Move("foot-back", -18),
        Move("foot-front", 14), Turn("foot-front", 24));

    private static readonly Gesture Unlit = Hide("ribbon flare");

    /// <summary>
    /// Start runs once into Blow, which repeats every 0.125 seconds until super_cr sets the trigger
    /// OnEnd. Renaming a state or the trigger here means changing super_cr too, since it uses both
    /// names as strings.
    /// </summary>
    private static readonly AnimatorScript Script = new("Curtain Raiser", "OnEnd")
    {
        {
            "Start",
            Once(0.9,
                Unlit,
                Cut(0, Hide("horn"), Scale("booth", 0.3, 0.1), Scale("drape-left drape-right", 0.2, 1), Swap("eyes", "wide")),
                Lunge(0.14, Hide("horn"), Scale("drape-left drape-right", 0.2, 1), PlayerPuppet.Arms(14, 24), Swap("mouth", "grin")),
                Lunge(0.28, Hide("horn"), Scale("horn", 0.5), Swap("eyes", "happy"), Swap("mouth", "grin")),
                Pose(0.5, Braced, Scale("horn", 0.6), Squash("drapes", -0.03)),
                Lunge(0.64, Braced, Scale("drapes", 1, 0.12), Move("booth", 0, 30), Swap("eyes", "squint"), Swap("mouth", "grin")),
                WindUp(0.9,
                    Braced, Scale("drapes", 1, 0.1), Move("booth", 0, 520), Scale("horn", 0.8, 1.3), Squash("body", 0.15),
                    Swap("eyes", "squint"), Swap("mouth", "grit")),
                During(0.28, 0.5, Shiver("drapes", 4))),
            On("end", "Blow")
        },
        {
            "Blow",
            Loop(0.125,
                Hide("booth"), Braced, Turn("head", 8), Move("cap", -6, 10), Turn("cap", 16), Turn("cap-tip", 44), Swap("eyes", "hurt"),
                Swap("mouth", "shout"), Shiver("horn", 3), Sway("cap-tip ear", 12),
                Cut(0, Swap("ribbon", "ribbon-1")), Cut(0.042, Swap("ribbon", "ribbon-2"), Swap("flare", "flare-2")),
                Cut(0.084, Swap("ribbon", "ribbon-3"), Scale("flare", 1.12))),
            On("OnEnd", "End")
        },
        {
            "End",
            Once(0.25, Hide("booth"), Pose(0.2, Scale("ribbon", 1, 0), Scale("flare", 0)), Vanish("horn")),
            AtEnd<PlayerSuperBeam>(static beam => beam.SceneObject.Destroy())
        },
    };

    public Effect hitTemplate = null!;

    /// <summary>With all that comes out of it.</summary>
    public SceneObject pod = null!;

    public static PlayerSuperBeam Template()
    {
        // The pieces of the ribbon stand 320 apart, at 168, 488 and so on up to 1448, and are
        // drawn behind the hero.
        var pod = new SceneObject("Pod")
        {
            Prop.On(SpriteLayer.Player, Art + "horn.svg", order: 9),
            Prop.On(SpriteLayer.Player, Art + "flare.svg", Mouth + 40, Axis, order: 8),
            Enumerable.Range(0, Pieces).Select(static i =>
                Prop.On(SpriteLayer.Player, Art + "ribbon.svg", Mouth + 30 + i * PieceLength, Axis, order: -20)),
        };
        var beam = Cast(
            new PlayerSuperBeam { hitTemplate = Effects.Hit(1.8f), pod = pod }, Script,
            Prop.On(SpriteLayer.Player, Art + "booth.svg", 10, order: 20), pod);
        const float Length = Mouth + Pieces * PieceLength;
        // Reaches from the player's own point to 138 + 5 * 320 = 1738, and 85 above and below the
        // axis. It stays disabled until Arm, so that nothing is hurt during the opening.
        beam.SceneObject.Add(
            new BoxCollider { Size = new(Length, Height), Offset = new(Length / 2, Axis), IsTrigger = true, Enabled = false });
        return beam;
    }

    protected override void StartSuper()
    {
        base.StartSuper();
        pod.DressFor(player.id);
        AudioManager.Play("player_super_beam_start");
        StartRoutine(super_cr());
    }

    protected override void Withdraw()
    {
        // Withdraw switches the object off, so super_cr may never come to the line that stops this
        // loop.
        AudioManager.Stop("player_superbeam_firing_loop");
        base.Withdraw();
    }

    /// <summary>
    /// The wait for the beam's end reads as "time left and level not ending, or paused". A knockout
    /// thus ends it early, but a pause holds it in any case, because EndSuper must not run during
    /// one.
    /// </summary>
    private IEnumerator<Wait> super_cr()
    {
        yield return animator!.WaitForAnimationToEnd(this, "Start");
        // Returns only when nothing pauses the game any more, and with the player switched off.
        // The damage must not begin before that.
        yield return StartRoutine(fire_cr());
        AudioManager.Play("player_superbeam_firing_loop");
        AudioManager.Play("player_superbeam_burst");
        Arm(Tuning.damage, Tuning.damageRate).OnDealDamage += ShowHit;

        // After a knockout the player is free at once, and so must be seen again.
        for (var t = 0f; t < Tuning.time && Level.Current is not { Ending: true } || BrimbleTime.IsPaused(); t += BrimbleTime.Delta)
            yield return Wait.Frame;
        animator!.SetTrigger("OnEnd");
        AudioManager.Play("player_super_beam_end_ground");
        AudioManager.Stop("player_superbeam_firing_loop");
        Disarm();
        // Before EndSuper, which brings the player back; otherwise the hero would be seen twice
        // while End still plays.
        hero.Active = false;
        EndSuper(changePitch: true);
    }

    private void ShowHit(float damage, DamageReceiver receiver, DamageDealer dealer)
    {
        if (receiver.Get<Collider>() is not { Bounds: var bounds } collider)
            return;
        // A circle gets half its width, since its edges lie away from the beam's line. With a
        // width of 100 the spark lands up to 25 from the centre, on other shapes up to 50.
        var width = collider is CircleCollider ? bounds.Width / 2 : bounds.Width;
        var y = transform.Position.Y + Axis * transform.LocalScale.Y;
        // The height comes from the beam and not from whoever was hit, so on a tall enemy the
        // sparks stay near the ribbon.
        var place = new Vector3(bounds.Center.X + Chance.Float(-width, width) / 2, y + Chance.Int(-100, 100), 0);
        hitTemplate.Create(place).SceneObject.DressFor(player.id);
    }
}
