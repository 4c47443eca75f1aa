/*
 * Warns of the area round a swelling present's target and of a box above a jockey in
 * "CloakedAttack", reaching further to his left than to his right.
 */
namespace Game.Tests;

public sealed class VizePalaceFlyingHorseHints() : RoomHints(Scenes.scene_level_vize_palace_flying_horse)
{
    public override IEnumerable<Rect> Announced() =>
        InState<VizePalaceFlyingHorseLevelPresent>("Swell").Select(static present => Rect.Around(present.targetPos, new(170)))
            .Concat(World.FindAll<VizePalaceFlyingHorseLevelJockey>()
                .Where(static jockey => jockey.animator!.StateName() == "CloakedAttack")
                .Select(static jockey => jockey.transform.Position)
                .Select(static at => new Rect(at.X - 100, at.Y, at.X + 20, at.Y + 250)));

    /// <summary>
    /// Jockeys count for nothing; the rest keep their base worth.
    /// </summary>
    public override int Worth(DamageReceiver target) => target.Get<VizePalaceFlyingHorseLevelJockey>() is null ? base.Worth(target) : 0;
}
