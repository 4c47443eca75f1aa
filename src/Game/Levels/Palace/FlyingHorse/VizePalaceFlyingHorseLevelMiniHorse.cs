/*
 * Carries one runner from beyond the right edge to the finish line and times what its jockey does.
 * Init starts the run and, for types Two and Three, a second clock for the shot or the leap. Both
 * clocks ask IsRidden when they go off, since the jockey may have been shot by then.
 */
using static Game.VizePalaceFlyingHorseLevelHorse;
using MiniHorses = Game.LevelProperties.VizePalaceFlyingHorse.MiniHorses;

namespace Game;

/// <summary>A runner from the race game. It gives its jockey the cue to shoot or to leap, and runs on without him.</summary>
public sealed class VizePalaceFlyingHorseLevelMiniHorse : AbstractProjectile
{
    private const float FinishLine = -640, FoldTime = 0.2f;
    /// <summary>
    /// The scene draws a runner at order 10, the spring at 11 and the jockey at 12, so steps of
    /// three keep the lanes from mixing: lane 1 takes 13 to 15.
    /// </summary>
    private const int OrdersInALane = 3;

    public VizePalaceFlyingHorseLevelJockey jockey = null!;
    public BasicProjectile bullet = null!, pinkBullet = null!;

    public MiniHorseType type { get; private set; }

    public bool isPink { get; private set; }

    protected override float DestroyLifetime => 10;

    private bool IsRidden => jockey.IsAlive && jockey.transform.Parent == transform;

    public void Init(MiniHorses properties, MiniHorseType type, bool isPink, float threeProximity, int lane)
    {
        (this.type, this.isPink) = (type, isPink);
        // Horse 2 turns the runner bay, and other numbers leave it grey.
        animator!.SetInt("Horse", Chance.Int(1, 3));
        jockey.Init(properties.HP, caddy: type == MiniHorseType.Three ? 4 : Chance.Int(1, 4));
        GetAllInChildren<Renderer>().ForEach(renderer => renderer.Order += lane * OrdersInALane);

        var player = PlayerTarget.Next();
        if (type == MiniHorseType.Two)
            DoAfter(properties.miniTwoShotDelayRange, () => ShootBullet(player, properties.miniTwoBulletSpeed));
        else if (type == MiniHorseType.Three)
            StartRoutine(horse_three_cr(player, threeProximity, properties.miniThreeJockeySpeed));
        StartRoutine(move_cr(properties.miniSpeedRange));
    }

    /// <summary>It is folded flat, with whoever still sits on it.</summary>
    protected override void WhenDead()
    {
        // The jockey's leap_cr looks at this flag once his spring is wound, so one who is folded
        // with his horse before he has left it doesn't leap.
        if (IsRidden)
            jockey.HurtsOnTouch = false;
        TweenScale(new(1, 1), new(0.05f, 1), FoldTime, EaseUtils.EaseType.linear);
    }

    public void ShootBullet(PlayerTarget player, float speed)
    {
        if (IsRidden)
            (isPink ? pinkBullet : bullet).Create(transform.Position2D, transform.Position2D.AngleTo(player.Position), speed);
    }

    private IEnumerator<Wait> move_cr(float speed)
    {
        yield return MoveTo(new(FinishLine, transform.Position.Y), speed);
        Die();
    }

    private IEnumerator<Wait> horse_three_cr(PlayerTarget player, float proximity, float speed)
    {
        // With a proximity of 100 and a player at -380, the leap is ordered at x -280; a negative
        // value lets the runner pass the player first.
        yield return WaitUntil(() => transform.Position.X - player.Position.X <= proximity);
        if (IsRidden)
            jockey.Leap(speed);
    }
}
