/*
 * Builds the object of the player on foot, with its components and child objects, and the effects
 * for joining and parrying. Each method makes the parts that others refer to first, then hangs
 * them all on a scene object, and returns the main component, through which the object can be
 * reached. What is both referred to and hung in the tree is kept in a variable, so that both mean
 * the same instance.
 */
namespace Game;

/// <summary>The player on foot and what belongs to it, as they are put together.</summary>
internal static class PlayerTemplate
{
    public static LevelPlayerController OnFoot()
    {
        var (brimble, tolvar) = (Hero("Player/brimble.svg", "Brimble"), Hero("Player/tolvar.svg", "Tolvar"));
        // Twenty behind the player's own point, so that the dust rises at the heels.
        var runDust = new SceneObject("Run dust", -20);
        var exRoot = PlayerPuppet.PodMouth();
        var controller = new LevelPlayerController { deathEffect = DeathBubble() };
        // The two drawings carry no animator; the one on this object moves them both. The box, 105
        // high around 62, reaches from 9.5 to 114.5 above the object's point.
        _ = new SceneObject("Player")
        {
            controller,
            new PlayerInput(),
            new PlayerStatsManager(),
            new PlayerCameraController(),
            new PlayerDamageReceiver { type = DamageReceiver.Type.Player },
            new Body { Kinematic = true },
            new BoxCollider { Size = new(50, 105), Offset = new(0, 62), IsTrigger = true },
            new LevelPlayerMotor(),
            new LevelPlayerColliderManager(),
            new LevelPlayerShadow { shadowSprites = [new("Player/shadow.svg")] },
            new LevelPlayerParryController { effect = Parry() },
            new LevelPlayerWeaponManager
            {
                weaponTemplates = new() { [Weapon.level_weapon_peashot] = WeaponPeashot.Template() },
                exRoot = exRoot,
                exDustEffect = Effects.Dust(),
                exChargeEffect = Effects.Hit(1.2f),
            },
            new LevelPlayerAnimationController
            {
                brimble = brimble,
                tolvar = tolvar,
                runDustRoot = runDust,
                dashEffect = Effects.Smoke(),
                groundedEffect = Effects.Dust(0.8f),
                hitEffect = Effects.Hit(1.4f),
                runEffect = Effects.Dust(0.45f),
                smokeDashEffect = Effects.Smoke(1.6f),
            },
            new Animator(PlayerPuppet.Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            runDust,
            exRoot,
        };
        return controller;

        static SceneObject Hero(string drawing, string name) => new(name) { new Puppet(drawing) { SortingLayer = nameof(SpriteLayer.Player) } };
    }

    public static PlayerJoinEffect Join()
    {
        // Both use the same star, yet they must be two objects: PlayerJoinEffect.Create switches
        // one on and the other off, depending on who joins.
        var (brimble, tolvar) = (Look("Brimble"), Look("Tolvar"));
        var join = new PlayerJoinEffect { brimble = brimble.Get<Renderer>()!, tolvar = tolvar.Get<Renderer>()! };
        _ = new SceneObject("Join") { join, brimble, tolvar };
        return join;

        static SceneObject Look(string name) => new(name) { new Puppet("Effects/star.svg") { SortingLayer = nameof(SpriteLayer.Effects) } };
    }

    private static PlayerDeathEffect DeathBubble()
    {
        var bubble = new PlayerDeathEffect();
        _ = new SceneObject("Bubble") { bubble };
        return bubble;
    }

    private static LevelPlayerParryEffect Parry()
    {
        // The picture needs an object of its own, because the parry hides it at the start and
        // shows it on a hit, while the collider has to work all along.
        var sprites = new SceneObject("Spark") { new Puppet("Effects/parry.svg") { SortingLayer = nameof(SpriteLayer.Effects) } };
        var parry = new LevelPlayerParryEffect { sprites = sprites, spark = Effects.ParrySpark() };
        // The circle must sit on the same object as the parry, which looks for its collider there
        // to switch it off when the window closes.
        _ = new SceneObject("Parry") { parry, new CircleCollider { Radius = 70, IsTrigger = true }, sprites };
        return parry;
    }
}
