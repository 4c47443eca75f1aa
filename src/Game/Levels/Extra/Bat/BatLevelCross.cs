namespace Game;

/// <summary>The cross of a weather vane, thrown at one player: it comes back from whatever edge it meets, and is aimed anew.</summary>
public sealed class BatLevelCross : AbstractCollidableObject
{
    public Effect spark = null!;

    public void Init(LevelProperties.Bat.CrossToss properties, int maxCount)
    {
        EndWithBoss();
        StartRoutine(move_cr(properties.projectileSpeed, maxCount));
    }

    private IEnumerator<Wait> move_cr(float speed, int maxCount)
    {
        var (startPos, target) = (transform.Position2D, PlayerTarget.Next());
        for (var throws = 0; throws < maxCount; throws++)
        {
            PlayHere("bat_cross_throw");

            // It bites in up to its hub, or a flat throw would turn back short of the feet.
            var (flight, goBack) = (new BatBilliards(transform, radius: 0, target.Position.AngleTo(startPos)), false);
            yield return EveryStep(seconds => goBack = flight.Bounces(speed * seconds), until: () => goBack);
            PlayHere("bat_cross_clang");
            spark.Create(transform.Position);
            yield return MoveTo(startPos, speed);
        }
        spark.Create(transform.Position);
        SceneObject.Destroy();
    }
}
