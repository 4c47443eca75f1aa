/*
 * Throws a pink barnacle in an arc that ends on the deck, on a player or on the clam. A parry
 * replaces its velocity, switches its gravity and sets parried, which the clam looks for when it
 * touches her. All endings go through Break, whose broken flag keeps the other handlers from
 * acting on a barnacle that is already gone.
 */
using System.Numerics;

namespace Game;

/// <summary>Breaks on the deck, unless a parry sends it up again and away from the player, harmless for a while.</summary>
public sealed class AirshipClamLevelBarnacleParryable : ParrySwitch
{
    private const float HarmlessTime = 2;

    public Effect shards = null!;

    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy();
    private LevelProperties.AirshipClam.Barnacles properties = null!;
    private Vector2 velocity;
    private Routine? harmless;

    public bool parried { get; private set; }

    public bool broken { get; private set; }

    public void InitBarnacle(int direction, LevelProperties.AirshipClam.Barnacles properties)
    {
        this.properties = properties;
        velocity = new(properties.initialArcMovementX * direction, properties.initialArcMovementY);
        transform.SetScale(properties.barnacleScale, properties.barnacleScale);
        // A barnacle still in the air when the boss dies breaks with her.
        EndWithBoss(Break);
        EveryStep(seconds =>
        {
            transform.Position2D += velocity * seconds;
            velocity.Y += parried ? properties.parryGravity : properties.initialGravity;
        });
    }

    public void Break()
    {
        if (broken)
            return;
        // Set before anything else, so that several contacts in one step give one burst of shards
        // and one sound.
        broken = true;
        shards.Create(transform.Position);
        AudioManager.Play("airship_clam_break");
        SceneObject.Destroy();
    }

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        // It may have touched the deck in the step of the parry.
        if (broken)
            return;
        parried = true;
        // It flies to the side of the player it is on; directly overhead counts as left.
        velocity = new(properties.parryArcMovementX * (transform.Position.X > player.center.X ? 1 : -1), properties.parryArcMovementY);
        base.OnParryPostPause(player);
        damageDealer.SetDamageFlags(false, false, false);
        // Parries can follow each other closely. After parries at 0 and 1.5 seconds, the first
        // timer would make it harmful at 2 instead of 3.5.
        harmless?.Stop();
        harmless = DoAfter(HarmlessTime, () => damageDealer.SetDamageFlags(true, false, false));
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        // While harmless it passes through players without breaking, so it can still reach the
        // clam.
        if (broken || !damageDealer.HurtsPlayers || phase == CollisionPhase.Exit)
            return;
        damageDealer.DealDamage(hit);
        Break();
    }

    /// <summary>
    /// Only the sideways movement stops; it goes on rising or falling along the wall.
    /// </summary>
    protected override void OnCollisionWalls(SceneObject hit, CollisionPhase phase) => velocity.X = 0;

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase) => Break();
}
