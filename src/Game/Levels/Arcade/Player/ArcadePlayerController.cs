/*
 * Stitched puts together the whole player object: controller, input, motor, collider, weapons and
 * both heroes' figures. The small classes below it adapt the ordinary player's parts to the
 * machine, by scaling the motor, switching the collider and making the parry strike nothing.
 */
namespace Game;

/// <summary>A hero as the machine stitches it: the player on foot, smaller and slower, with one gun that points up.</summary>
public sealed class ArcadePlayerController : LevelPlayerController
{
    /// <summary>
    /// The weapon takes its art folder from here too, and the death effect is made from the same
    /// figure.
    /// </summary>
    internal static readonly PlayerFigure Figure = new("Levels/Arcade/Player/Art", "body foot-back foot-front", new(0, 40));

    /// <summary>The machine plays on until the curtain falls; only nothing in it hurts any more.</summary>
    public override void OnLevelWin()
    {
        UnpauseAll();
        damageReceiver.OnWin();
    }

    internal static ArcadePlayerController Stitched()
    {
        var (brimble, tolvar) = (Figure.Show("brimble", 0), Figure.Show("tolvar", 0));
        // Both are handed to the components that use them and also listed among the object's
        // children, so that they move with the player.
        var (runDust, exRoot) = (new SceneObject("Run dust", -14), new SceneObject("Muzzle", 4, 115));
        var shapes = new LevelPlayerColliderManager.ColliderPropertiesGroup
        {
            @default = new(new(0, 40), new(33, 70)),
            air = new(new(0, 33), new(33, 33)),
            ducking = new(new(0, 18), new(33, 23)),
        };
        var body = new BoxCollider();
        // One box serves all three shapes. It gets the standing one here, so that it has a size
        // before any move changes it.
        shapes.@default.SetCollider(body);
        return new SceneObject("Player")
        {
            new ArcadePlayerController { deathEffect = PlayerDeathEffect.Template(Figure, RetroArcadeCast.Unravelling(1.6f)) },
            new PlayerInput(),
            new PlayerStatsManager(),
            new PlayerCameraController(),
            new PlayerDamageReceiver { type = DamageReceiver.Type.Player },
            new Body { Kinematic = true },
            body,
            new ArcadePlayerMotor(),
            new ArcadePlayerColliderManager { colliders = shapes },
            new LevelPlayerParryController { effect = PlayerEffects.Parry(new ArcadePlayerParryEffect(), reach: 52) },
            new ArcadePlayerWeaponManager
            {
                weaponTemplates = new() { [Weapon.arcade_weapon_peashot] = ArcadeWeaponPeashot.Template() },
                exRoot = exRoot,
                exChargeEffect = PlayerEffects.Charge(),
            },
            new ArcadePlayerAnimationController
            {
                brimble = brimble, tolvar = tolvar, runDustRoot = runDust, runEffect = Effects.Dust(0.3f),
            },
            new Animator(ArcadePlayerPuppet.Script),
            new AnimationHelper(),
            brimble,
            tolvar,
            runDust,
            exRoot,
        }.Get<ArcadePlayerController>()!;
    }
}

/// <summary>
/// Runs on the ordinary movement with a set of properties of its own.
/// </summary>
public sealed class ArcadePlayerMotor : LevelPlayerMotor
{
    private const float speedScale = 0.75f;

    /// <summary>
    /// Scaled first and then changed by name, so the switches below are set outright whatever
    /// OnFoot holds. The set is made once and shared by both players.
    /// </summary>
    private static readonly Properties Small = Properties.OnFoot.Scaled(speedScale) with
    {
        ducksAndLocks = false, jumpsLate = false, knockUpStuns = false, parriesByCharm = false, countsHangTime = false,
        buffersUntilLanding = true,
    };

    public override Properties properties => Small;
}

public sealed class ArcadePlayerColliderManager : LevelPlayerColliderManager
{
    /// <summary>
    /// The collider itself goes off while the player can't be hurt, so whatever else relies on
    /// touching it stops as well.
    /// </summary>
    protected override void Expose(bool canBeHurt) => player.collider.Enabled = canBeHurt;
}

/// <summary>Whatever the charm, it strikes nobody.</summary>
public sealed class ArcadePlayerParryEffect : LevelPlayerParryEffect
{
    protected override bool Strikes(SceneObject hit) => false;
}
