/*
 * Guides the test player through the genie fight from what stands in the world at the moment of
 * the call. Announced lists areas to leave, and Now sends the player to an opening in the leftmost
 * pillar still of concern, using RowsOf to learn what fills it.
 */
namespace Game.Tests;

public class FlyingGenieHints() : Hints(Scenes.scene_level_flying_genie)
{
    /// <summary>
    /// Heights of a pillar's five places. RowsOf rounds to whole numbers so that Except can match
    /// them exactly.
    /// </summary>
    private static readonly int[] Rows = [270, 135, 0, -135, -270];

    public override IEnumerable<Rect> Announced()
    {
        yield return new(560, -360, 700, 360);
        // A pyramid threatens its whole row and column. While it opens, this counts only after 0.7
        // seconds of the clip: length times normalised time gives the seconds played.
        foreach (var pyramid in InState<FlyingGenieLevelPyramid>("Open", "Shoot_Start"))
            if (pyramid.transform.Position is var at && pyramid.animator!.GetState() is var clip
                && (clip.Seconds * clip.NormalisedTime > 0.7f || pyramid.animator.IsIn("Shoot_Start")))
            {
                yield return new(-640, at.Y - 30, 640, at.Y + 30);
                yield return new(at.X - 30, -360, at.X + 30, 360);
            }
        foreach (var ring in World.FindAll<FlyingGenieLevelRing>().Where(static ring => ring.isMain))
            for (var ahead = 0; ahead <= 160; ahead += 80)
                yield return Rect.Around(ring.transform.Position2D + MathUtils.AngleToDirection(ring.transform.Angle) * ahead, new(70));
    }

    public override int Worth(DamageReceiver target) => target.Get<FlyingGenieLevelGenieHead>() is null ? base.Worth(target) : 2;

    // It takes the pillars one by one and goes to meet each: at the left edge there is no time left to open the next.
    public override Errand? Now(AbstractPlayerController player)
    {
        var me = player.center.AsVector2();
        // A pillar stays of concern until it is 120 behind the player, so he doesn't turn to the
        // next one while still inside it.
        var pillar = World.FindAll<FlyingGenieLevelObelisk>()
            .Where(pillar => pillar.isOn && pillar.transform.Position.X < 700 && pillar.transform.Position.X > me.X - 120)
            .MinBy(static pillar => pillar.transform.Position.X);
        if (pillar is null)
            return null;
        var (blocks, heads) = (RowsOf<FlyingGenieLevelObeliskBlock>(pillar), RowsOf<FlyingGenieLevelGenieHead>(pillar));
        var holes = Rows.Except(blocks).Except(heads).ToList();
        // A free place is preferred; a closed pillar is opened at its nearest head. One of the two
        // lists must have an entry, since MinBy throws on an empty list of numbers.
        var row = (holes.Count > 0 ? holes : heads).MinBy(y => MathF.Abs(y - me.Y));
        var isInLine = holes.Count > 0 && MathF.Abs(row - me.Y) < 40;
        // With the pillar at 0 the player waits at -300 until he is within 40 of the hole's
        // height, then goes through to -100, the furthest right he is ever sent.
        return Errand.Touch(MathF.Min(-100, pillar.transform.Position.X + (isInLine ? 400 : -300)), row);
    }

    /// <summary>
    /// Pieces with a disabled collider are left out, so their places count as holes.
    /// </summary>
    private static List<int> RowsOf<T>(FlyingGenieLevelObelisk pillar)
        where T : AbstractProjectile =>
    [
        .. World.FindAll<T>().Where(piece => piece.transform.Parent == pillar.transform && piece.Get<Collider>()!.Enabled)
            .Select(static piece => (int)MathF.Round(piece.transform.Position.Y)),
    ];
}
