/*
 * Puts together the object of a player's aeroplane: control, stats, body, flight, looks, parry,
 * weapons, sounds and both drawings. Template builds the object with its parts already handed to
 * each other, then returns the controller found on it. Effects and weapons go in as templates,
 * which the components copy or launch later.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The aeroplane and what belongs to it, as they are put together.</summary>
public sealed partial class PlanePlayerController
{
    // Well beyond the corners of the hit box, so that a pink shot is parried before it hurts.
    private const float ParryReach = 88;

    /// <summary>
    /// The puffs and the twinkles come out of this one drawing and differ in the frames they name.
    /// </summary>
    private const string Wake = "Player/Plane/Art/wake.svg";

    internal static PlanePlayerController Template()
    {
        // Both heroes are built in, whoever is to fly. Each drawing is used twice below, as a
        // field of the animation controller and as a child, and both must be the same object.
        var (brimble, tolvar) = PlanePuppet.Both(SpriteLayer.Player);
        // The weapon manager reads its position for the shots, while the Nose object carries it
        // along with the aeroplane.
        var nose = new PlayerProjectileRoot();
        Color stone = new(0.72f, 0.74f, 0.72f), moss = new(0.66f, 0.85f, 0.45f);
        // The collider must begin at DefaultSize: the collider manager begins in its Default state
        // and writes a size only when the state changes. Each name in PlanePuppet.Dart gives one
        // piece of wreck, four in all.
        return new SceneObject("Player")
        {
            new PlanePlayerController { deathEffect = PlayerDeathEffect.InTheAir() },
            new PlayerInput(),
            new PlayerStatsManager(),
            new PlayerCameraController(),
            new PlayerDamageReceiver { type = DamageReceiver.Type.Player },
            new Body { Kinematic = true },
            new BoxCollider { Size = PlanePlayerColliderManager.DefaultSize, Offset = PlanePlayerColliderManager.Center, IsTrigger = true },
            new PlanePlayerMotor(),
            new PlanePlayerAnimationController
            {
                brimble = brimble,
                tolvar = tolvar,
                breakoutTemplate = Effects.Debris(1.3f, stone),
                poofTemplate = Effects.Debris(0.6f, stone, temper: 1.5),
                greenTemplate = Effects.Smoke(1.7f, moss),
                hitSparkEffect = PlayerEffects.Hit(),
                hitDustEffect = PlayerEffects.Behind(Effects.Debris(1.4f)),
                smokeDashEffect = Effects.Smoke(1.6f),
                shrinkEffect = PlayerEffects.Behind(Twinkle(0.7f)),
                growEffect = PlayerEffects.Behind(Twinkle(1.2f)),
                puffTemplate = PlayerEffects.Behind(
                    Effects.Make(new PlaneLevelEffect { randomMirrorY = true }, Wake, "wake", "wake-1 wake-2 wake-3 wake-4", 0.4)),
                deathEffect = PlayerEffects.Behind(Effects.Make(
                    new PlaneLevelEffect(), "Effects/Art/explosion.svg", "explosion", Effects.Bursting,
                    0.4, 0.9f)),
                deathPieces = [.. PlanePuppet.Dart.Split(' ').Select(PlanePlayerDeathPart.Template)],
            },
            new PlanePlayerParryController { effect = PlayerEffects.Parry(new PlanePlayerParryEffect(), ParryReach) },
            new PlanePlayerWeaponManager
            {
                peashot = PlaneWeaponPeashot.Template(),
                laser = PlaneWeaponLaser.Template(),
                bomb = PlaneWeaponBomb.Template(),
                super = PlaneSuperBomb.Template(),
                bulletRoot = nose,
            },
            new PlanePlayerAudioController(),
            new PlanePlayerColliderManager(),
            new Animator(PlanePuppet.Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            new SceneObject("Nose", 62, 6) { nose },
        }.Get<PlanePlayerController>()!;

        // Shrinking uses it at 0.7 and growing at 1.2, with the same two frames.
        static Effect Twinkle(float size) =>
            Effects.Make(new Effect(), Wake, "wake", "twinkle-1 twinkle-2", 0.17, size, motions: Drift("wake", 0, 0, 0.3));
    }
}
