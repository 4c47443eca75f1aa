namespace Game;

/// <summary>A spindle of wool, spun into a whirlwind. It crosses the sky and leans towards a player's height.</summary>
public sealed class FlyingBlimpLevelTornado : AbstractCollidableObject
{
    private const float OffStage = -1280;

    private LevelProperties.FlyingBlimp.Tornado properties = null!;
    private PlayerTarget player = null!;

    public void Init(LevelProperties.FlyingBlimp.Tornado properties)
    {
        (this.properties, player) = (properties, PlayerTarget.Next());
        EndWithBoss();
    }

    public void Move() => StartRoutine(move_cr());

    private IEnumerator<Wait> move_cr()
    {
        yield return EveryStep(until: () => transform.Position.X < OffStage, step: seconds =>
        {
            var climb = properties.homingSpeed * (player.Position.Y - transform.Position.Y);
            transform.AddPosition(-properties.moveSpeed * seconds, climb * seconds);
        });
        SceneObject.Destroy();
    }
}
