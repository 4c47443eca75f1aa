/*
 * Marks where the queen, her hats and the biplane's saw are about to strike, judged by animation
 * states, positions and colliders. The queen's follower is ruled out as a parry target.
 */
namespace Game.Tests;

public sealed class BeeHints() : Hints(Scenes.scene_level_bee)
{
    public override IEnumerable<Rect> Announced()
    {
        foreach (var queen in InState<BeeLevelQueen>("Warning", "Warning_Trans"))
            yield return Rect.Around(queen.transform.Position2D, new(220, 400));
        if (World.Find<BeeLevelQueen>() is { head: { Active: true, Transform.Position.Y: > -90 } })
            yield return new(-80, -170, 80, 400);
        // A disabled collider means that the hat is still fading in, so its surroundings should be
        // left before it can hurt.
        foreach (var hat in World.FindAll<BeeLevelQueenTriangle>().Where(static hat => !hat.Get<Collider>()!.Enabled))
            yield return Rect.Around(hat.transform.Position2D, new(240, 240));
        if (InState<BeeLevelAirplane>("Saw_Start", "Saw_Warning").Any())
            yield return new(-640, -170, 640, 20);
    }

    // It outlives its parry.
    public override bool Tempts(Component pink) => pink is not BeeLevelQueenFollower && base.Tempts(pink);
}
