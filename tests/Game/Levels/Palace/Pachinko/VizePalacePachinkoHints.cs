namespace Game.Tests;

public sealed class VizePalacePachinkoHints() : RoomHints(Scenes.scene_level_vize_palace_pachinko)
{
    private const float TurningX = 705, Wall = 610, Floor = -250, Berth = 150;

    /// <summary>Seconds from the first strain until the beam burns, and until it is out.</summary>
    private const float Lit = 1.35f, Out = 2.4f;

    private float? refuge;

    private static VizePalacePachinkoLevelPachinko Board => World.Find<VizePalacePachinkoLevelPachinko>()!;

    public override UnderstudyBody BodyOf(AbstractPlayerController player) =>
        new BodyOnFoot((LevelPlayerController)player) { StandsItsGround = true };

    /// <summary>He comes back from the wings at once.</summary>
    public override Func<float, Vector2>? PathOf(Collider collider)
    {
        if (collider.SceneObject != Board.SceneObject && collider.SceneObject != Board.beam.SceneObject)
            return null;
        var (x, velocity, y) = (Board.transform.Position.X, Board.direction * Board.Speed, collider.Transform.Position.Y);
        return seconds => new(Folded(x + velocity * seconds), y);
    }

    /// <summary>With his beam he is a wall: when he strains, it makes for the nearer side of the stretch that he will burn.</summary>
    public override Errand? Now(AbstractPlayerController player)
    {
        if (!InState<VizePalacePachinkoLevelPachinko>("Attack_Warning_Start", "Attack_Warning", "Attack").Any())
        {
            refuge = null;
            return null;
        }
        if (refuge is null)
        {
            var path = PathOf(Board.Get<Collider>()!)!;
            var burnt = Enumerable.Range(0, 11).Select(step => path(float.Lerp(Lit, Out, step / 10f)).X).ToList();
            refuge = new[] { burnt.Min() - Berth, burnt.Max() + Berth }
                .Where(static x => MathF.Abs(x) < Wall).MinBy(x => MathF.Abs(x - player.transform.Position.X));
        }
        return Errand.Stand(refuge.Value, Floor);
    }

    private static float Folded(float x) => MathF.Abs(x) > TurningX ? MathF.CopySign(2 * TurningX, x) - x : x;
}
