/*
 * Runs the ducks of the shooting gallery and the spawner that sends them out against traffic. In
 * each wave the spawner starts one routine for ducks and one for cars on opposite lanes, waits for
 * both, pauses and swaps lanes. Ducks walk left by themselves until they leave the view or die,
 * and a car that touches one kills it. Templates and lane roots must be set before spawning
 * starts.
 */
namespace Game;

/// <summary>A target from the shooting gallery, out for a walk on its wheels. Cars run it over.</summary>
public sealed class FunhousePlatformingLevelDuck : AbstractPlatformingLevelEnemy
{
    public bool isBigDuck;

    private bool isHit;

    public float Width => Get<BoxCollider>()!.Size.X;

    /// <summary>
    /// Read both to start and to stop the loop, so isBigDuck must not change while the duck lives.
    /// </summary>
    private string Waddle => isBigDuck ? "funhouse_big_duck_idle" : "funhouse_small_duck_idle_loop";

    public FunhousePlatformingLevelDuck Spawn(Vector2 position, bool isTop)
    {
        var duck = this.CopyAt(position);
        duck.transform.SetScale(y: isTop ? -1 : 1);
        return duck;
    }

    /// <summary>
    /// Calls the base directly, past the override below, and so gives no death sound or animation.
    /// It ends a duck that has walked out of view, and is also the step that a big duck's death
    /// still needs.
    /// </summary>
    public void DoneAnimation() => base.Die();

    protected override void WhenStarted()
    {
        base.WhenStarted();
        PlayLoopHere(Waddle);
        if (!isBigDuck)
            Every(new MinMax(5, 15), () => PlayHere("funhouse_small_duck_idle_sweet"));
    }

    protected override void EachStep()
    {
        if (isHit)
            return;
        transform.AddPosition(x: -Properties.MoveSpeed * BrimbleTime.FixedDelta);
        if (transform.Position.X <= Lookout.View.MinX - Width)
            DoneAnimation();
    }

    protected override void OnCollision(SceneObject hit, CollisionPhase phase)
    {
        if (hit.Get<FunhousePlatformingLevelCar>() is not null)
            Die();
    }

    protected override void Die()
    {
        // A car can report its touch in several phases, and each one calls Die; without this check
        // the sound and the death would repeat.
        if (isHit)
            return;
        (isHit, HurtsOnTouch) = (true, false);
        StopLoop(Waddle);
        if (isBigDuck)
        {
            PlayHere("funhouse_big_duck_death");
            animator!.SetTrigger("OnDeath");
            // Returns without the base call, so that the death animation can be seen. The duck
            // stands still and harmless until DoneAnimation is called.
            return;
        }
        AudioManager.Play("funhouse_small_duck_death");
        base.Die();
    }
}

/// <summary>Sends ducks along one side of the corridor and cars along the other, and swaps the sides with each wave.</summary>
public sealed class FunhousePlatformingLevelDuckCarSpawner : PlatformingLevelEnemySpawner
{
    private const float HonkAboveLane = 100;

    public Transform topSpawnRoot = null!, bottomSpawnRoot = null!;

    public FunhousePlatformingLevelCar carTemplateNormal = null!;
    public Effect honkEffect = null!;
    public float carSpeed, carDelay, carSpacing;
    public int carCount = 1;

    public FunhousePlatformingLevelDuck bigDuckTemplate = null!, smallDuckTemplate = null!, smallDuckPinkTemplate = null!;
    public float duckDelay, duckSpacing;

    /// <summary>With the big one.</summary>
    public int duckCount;

    /// <summary>"P" is a plain duckling, "R" a rosy one, anything else a gap in the row.</summary>
    public string duckPinkString = "P";

    private PatternCursor ducklings = null!;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // The cursor lives on between waves, so the pattern continues where it stopped. With
        // "P,R,P,P,R" and three ducklings a wave, a start at the first letter gives P,R,P, then
        // P,R,P, then R,P,P.
        ducklings = PatternCursor.AtRandom(duckPinkString);
    }

    protected override void StartSpawning() => StartRoutine(start_spawning_cr());

    /// <summary>
    /// True while the last of a row is alive and still right of the middle of the view; the wave is
    /// over once it has crossed or died.
    /// </summary>
    private static bool IsComing(Component? last) => last.IsAlive && last.Transform.Position.X > Lookout.View.Center.X;

    private float Lane(bool isTop) => (isTop ? topSpawnRoot : bottomSpawnRoot).Position.Y;

    private IEnumerator<Wait> start_spawning_cr()
    {
        yield return WaitFor(initalSpawnDelay);
        for (var ducksTop = false; ; ducksTop = !ducksTop)
        {
            // Both routines start before either is awaited, so they run side by side and the wave
            // lasts as long as the slower one. The first wave has ducks below and cars above.
            var (ducks, cars) = (StartRoutine(spawn_ducks_cr(ducksTop)), StartRoutine(spawn_cars_cr(!ducksTop)));
            yield return ducks;
            yield return cars;
            yield return WaitFor(spawnDelay);
        }
    }

    private IEnumerator<Wait> spawn_ducks_cr(bool isTop)
    {
        yield return WaitFor(duckDelay);
        var place = new Vector2(Lookout.View.MaxX + bigDuckTemplate.Width + duckSpacing, Lane(isTop));
        bigDuckTemplate.Spawn(place, isTop);
        FunhousePlatformingLevelDuck? last = null;
        for (var i = 1; i < duckCount; i++)
        {
            // Moves on before the letter is read, so a gap in the pattern takes up as much room as
            // a duckling.
            place.X += smallDuckTemplate.Width + duckSpacing;
            last = (ducklings.Next().Letter switch { 'P' => smallDuckTemplate, 'R' => smallDuckPinkTemplate, _ => null })
                ?.Spawn(place, isTop);
        }
        yield return WaitUntil(() => !IsComing(last));
    }

    private IEnumerator<Wait> spawn_cars_cr(bool isTop)
    {
        // The sign hangs 100 from the lane towards the middle of the corridor: below the ceiling
        // lane, above the floor lane.
        FunhousePlatformingLevelCar.Honk(honkEffect, Lane(isTop) + (isTop ? -HonkAboveLane : HonkAboveLane), isTop);
        yield return WaitFor(carDelay);
        FunhousePlatformingLevelCar? last = null;
        for (var i = 0; i < carCount; i++)
            last = carTemplateNormal.CopyAt(new(Lookout.View.MaxX + carTemplateNormal.Width + carSpacing * i, Lane(isTop)))
                .Init(isTop, carSpeed, i);
        yield return WaitUntil(() => !IsComing(last));
    }
}
