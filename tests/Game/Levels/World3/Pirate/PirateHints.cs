/*
 * Steers the player in the pirate level. Attacks are recognised by the animator state or the state
 * field of objects in the scene, and are turned into fixed or moving rectangles to avoid, a place
 * to stand, or the path of a looping shot. The order in Now matters: the beam is asked about
 * first, so ducking wins over meeting a loop.
 */
namespace Game.Tests;

public sealed class PirateHints() : Hints(Scenes.scene_level_pirate)
{
    private static readonly Rect AboveADucker = new(-640, -160, 400, -10), BeforeTheCannon = new(60, -240, 400, -150),
        WhereFishLand = new(-160, -240, 70, -170);

    /// <summary>
    /// A shark is worth nothing as a target.
    /// </summary>
    public override int Worth(DamageReceiver target) => target.Get<PirateLevelShark>() is null ? base.Worth(target) : 0;

    public override Func<float, Vector2>? PathOf(Collider collider) =>
        collider.Get<PirateLevelBoatProjectile>() is { } loop ? loop.PlaceIn : null;

    // Under the beam it keeps low, also to get away from the keg. It goes to meet a loop, or it would back into the corner.
    public override Errand? Now(AbstractPlayerController player) =>
        InState<PirateLevelBoat>("Beam").Any() ? Errand.Stand(player.transform.Position.X, -240).Ducking()
        : World.FindAll<PirateLevelBoatProjectile>().Any(loop => loop.transform.Position.X > player.center.X) ? Errand.Stand(0, -240)
        : null;

    public override IEnumerable<Rect> Announced() =>
    [
        .. InState<PirateLevelBoat>("Beam_Hold", "Beam").Select(static _ => AboveADucker),
        .. InState<PirateLevelDogFish>("Jump").Select(static _ => WhereFishLand),
        .. InState<PirateLevelBoat>("Cannon").Select(static _ => BeforeTheCannon),
        .. World.FindAll<PirateLevelShark>().Where(static shark => shark.state <= PirateLevelShark.State.Attack)
            .Select(static shark => new Rect(-700, -240, shark.transform.Position.X - 130, 360)),
        .. World.FindAll<PirateLevelBarrel>().Where(static barrel => barrel.state == PirateLevelBarrel.State.Fall)
            .Select(static barrel => new Rect(barrel.transform.Position.X - 50, -240, barrel.transform.Position.X + 50, 360)),
    ];
}
