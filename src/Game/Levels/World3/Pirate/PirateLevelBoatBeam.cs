/*
 * Hurts a standing player who touches the beam, at a rate held by its damage dealer, from the
 * moment PirateLevelBoat copies it in until the boat calls EndBeam.
 */
namespace Game;

/// <summary>A headline on pink paper, bawled across the pier: duck under it, or bounce on it.</summary>
public sealed class PirateLevelBoatBeam : ParrySwitch
{
    private const float HitRate = 0.1f;

    private readonly DamageDealer damageDealer = DamageDealer.NewEnemy(HitRate);

    public void EndBeam() => animator!.SetTrigger("OnEnd");

    protected override bool PaysALittle => true;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        damageDealer.SetDirection(DamageDealer.Direction.Left, transform);
        PlayHere("level_pirate_ship_beam_fire");
    }

    protected override void EachFrame() => damageDealer.Update();

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        // The pattern also fails when the thing hit has no LevelPlayerController, so such a hit
        // does nothing, nor does leaving the beam.
        if (phase != CollisionPhase.Exit && hit.Get<LevelPlayerController>() is { Ducking: false })
            damageDealer.DealDamage(hit);
    }
}
