/*
 * Runs the magpie fight from above: it turns the boss's current state and pattern into orders for
 * the bird, and sends in stamps and turrets on the side. Attacks are handed out by Attack, which
 * holds each order back until the bird's own state says he is ready. OnStateChanged steps in for
 * the whistle, the fall and the revival, and the last two stop the attacks first. The stamp and
 * turret routines run beside all this and look up the current state's tuning again on each lap, so
 * they follow a change of state by themselves.
 */
using System.Numerics;
using static Game.LevelProperties.FlyingBird;
using Bird = Game.FlyingBirdLevelBird;

namespace Game;

/// <summary>
/// Postmaster Magpie, stuck in his letter box. He spits eggs, sends telegrams and moults quills until the box bursts and his chick takes
/// over. On Normal and Hard two pigeons then carry him back in on a mailbag.
/// </summary>
public sealed class FlyingBirdLevel() : BossLevel<LevelProperties.FlyingBird>(Levels.FlyingBird, GetMode)
{
    private const string Art = FlyingBirdScene.Art;
    private const float TurretsX = 690;

    public Bird bird = null!;
    public FlyingBirdLevelSmallBird smallBird = null!;
    public Vector2 enemyRoot, turretRootTop, turretRootBottom;
    public FlyingBirdLevelEnemy formationBird = null!;
    public FlyingBirdLevelTurret turretBird = null!;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, Art + "portrait-magpie.svg", "FlyingBirdQuoteMain"),
        new(States.HouseDeath, Art + "portrait-chick.svg", "FlyingBirdQuoteHouseDeath"),
        new(States.BirdRevival, Art + "portrait-patient.svg", "FlyingBirdQuoteBirdRevival"),
    ];

    /// <summary>
    /// Only the height of the post is used for the place: a post at (400, 200) gives a turret at
    /// (690, 200), and the 400 goes to Init.
    /// </summary>
    public FlyingBirdLevelTurret CreateTurret(Vector2 post)
    {
        var turret = turretBird.CopyAt(post with { X = TurretsX });
        turret.Init(properties.CurrentState.turrets, post.X);
        return turret;
    }

    /// <summary>Through all the texts, from the first step of any of them.</summary>
    internal static PatternCursor InTurn(string[] texts)
    {
        var cursor = PatternCursor.ThroughAll(texts);
        cursor.Index = 0;
        return cursor;
    }

    protected override void OnLevelStart()
    {
        // The bird is not Idle until his intro is over, so the attacks started on the next line
        // wait for it.
        bird.IntroContinue();
        Attack();
        StartRoutine(enemies_cr());
        StartRoutine(turrets_cr());
    }

    protected override void OnStateChanged()
    {
        Log.Info($"State Changed: {properties.CurrentState.stateName}");
        switch (properties.CurrentState.stateName)
        {
            case States.Whistle:
                bird.StartWhistle();
                break;
            case States.HouseDeath:
                // Attacks stop before the fall, so that no order still waiting can start a pattern
                // on a dying bird. Nothing takes them up again until the revival is done.
                StopAttacks();
                bird.BirdFall();
                break;
            case States.BirdRevival:
                StopAttacks();
                StartRoutine(birdHouseRevival_cr());
                break;
        }
    }

    /// <summary>
    /// The box patterns wait for Idle and the stretcher patterns for Revived. The bird comes back
    /// to Idle only while in his box and to Revived only on the stretcher, so a pattern listed
    /// under the wrong boss state finds no moment to start.
    /// </summary>
    private void Attack() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Feathers => When(Bird.State.Idle, bird.StartFeathers),
        Pattern.Eggs => When(Bird.State.Idle, bird.StartEggs),
        Pattern.Lasers => When(Bird.State.Idle, bird.StartLasers),
        Pattern.Garbage => When(Bird.State.Revived, bird.StartGarbageOne),
        Pattern.Heart => When(Bird.State.Revived, bird.StartHeartAttack),
        _ => null,
    });

    private Routine When(Bird.State ready, Action order) => WhenIdle(() => bird.state == ready, order);

    private IEnumerator<Wait> birdHouseRevival_cr()
    {
        // Its object, because a pause switches its component off too.
        yield return WaitUntil(() => !smallBird.SceneObject.Active);
        // This sets Reviving before it returns, so the wait below cannot slip through on the state
        // he had before.
        bird.OnBossRevival();
        yield return WaitUntil(() => bird.state != Bird.State.Reviving);
        Attack();
    }

    private IEnumerator<Wait> enemies_cr()
    {
        // As two, a turn is passed: the first flight goes for whoever comes second.
        PlayerManager.GetNext();
        for (var (firstTime, side) = (true, 1); ; firstTime = false)
        {
            // The first flight after a spell without enemies counts as a first one again, and is
            // followed by the initial delay instead of the usual one.
            firstTime |= !properties.CurrentState.enemies.active;
            yield return WaitUntil(() => properties.CurrentState.enemies.active);
            // The row is read once per flight. A change of state in the middle of one leaves its
            // count, speed and delays as they were.
            var (row, target) = (properties.CurrentState.enemies, PlayerTarget.NextCenter());
            // Unaimed flights change sides: with a root at 200 they come at 200, -200, 200. An
            // aimed one takes the height its target has now and leaves the side for the next
            // unaimed one.
            var from = enemyRoot with { Y = row.aim ? target.Y : enemyRoot.Y * side };
            if (!row.aim)
                side = -side;
            for (var i = 1; i <= row.count; i++)
            {
                yield return WaitFor(row.delay);
                formationBird.Create(from, 0, -row.speed, row.health).SetParryable(i == row.count);
            }
            yield return WaitFor(firstTime ? row.initalGroupDelay : row.groupDelay);
        }
    }

    private IEnumerator<Wait> turrets_cr()
    {
        FlyingBirdLevelTurret? top = null, bottom = null;
        while (true)
        {
            yield return WaitUntil(() => properties.CurrentState.turrets.active);
            // Turrets are checked once per respawnDelay, not at the moment they fall: one lost
            // just after a check stays away for nearly the whole delay, one lost just before it is
            // replaced almost at once.
            top = top.IsAlive ? top : CreateTurret(turretRootTop);
            bottom = bottom.IsAlive ? bottom : CreateTurret(turretRootBottom);
            yield return WaitFor(properties.CurrentState.turrets.respawnDelay);
            // Keeps at least a frame between two laps, even with a respawnDelay of zero.
            yield return Wait.Frame;
        }
    }
}
