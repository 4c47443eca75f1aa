/*
 * Sets up a running flying level for the tests derived from it and gives them input, target and
 * shot helpers. The constructor seats the players before placing the level and returns once the
 * level has started, so a test can act at once. Resources are loaded once and shared through a
 * static field, while the charm is player data that Dispose resets. Helpers that advance frames
 * also move on everything else in the world.
 */
namespace Game.Tests;

/// <summary>An empty sky, and in it aeroplanes that may act and have a weapon cooled down.</summary>
public abstract class SkyTest : StageTest
{
    private static LevelResources? inTheAir;

    protected SkyTest(int players = 1)
    {
        Playbill.Post();
        PlayerManager.Seat(players);
        World.Add(BrimbleLevelCamera.Template());
        Place(new PeacefulLevel(Levels.FlyingTest)
        {
            LevelResources = inTheAir ??= LevelResources.InTheAir(),
            playerMode = PlayerMode.Plane,
            bounds = new(640, 640, 360, 360),
            player1PlaneSpawnPos = new(-200, 0, 0),
        });
        Until(() => Level.Current!.Started);
    }

    /// <summary>
    /// Looked up at each use, so after a player is replaced it yields the new one.
    /// </summary>
    protected static PlanePlayerController One => (PlanePlayerController)PlayerManager.GetPlayer(PlayerId.PlayerOne)!;

    protected static PlanePlayerController Two => (PlanePlayerController)PlayerManager.GetPlayer(PlayerId.PlayerTwo)!;

    protected static bool IsFrozen => PauseManager.state == PauseManager.State.Paused;

    public override void Dispose()
    {
        // The loadout is reached through static data and would carry a charm over into the next
        // test.
        Wear(Charm.None);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Wear(Charm charm) => PlayerData.Data.Loadouts.GetPlayerLoadout(PlayerId.PlayerOne)!.charm = charm;

    /// <summary>
    /// The button stays down until Release; a test that needs a single press uses Tap.
    /// </summary>
    protected static void Press(BrimbleButton button, PlanePlayerController? who = null) => (who ?? One).input.actions.Press((int)button);

    protected static void Release(BrimbleButton button, PlanePlayerController? who = null) =>
        (who ?? One).input.actions.Release((int)button);

    protected static void Tap(BrimbleButton button, PlanePlayerController? who = null)
    {
        Press(button, who);
        Frames(1);
        Release(button, who);
        Frames(1);
    }

    protected static void Stick(float x, float y)
    {
        One.input.actions.SetAxis(nameof(BrimbleButton.MoveHorizontal), x);
        One.input.actions.SetAxis(nameof(BrimbleButton.MoveVertical), y);
    }

    /// <returns>Every hit that it takes.</returns>
    protected static List<float> Target(float x, float y, float radius = 60)
    {
        // The list returned is live and keeps filling as later frames bring hits.
        var (hits, receiver) = (new List<float>(), new DamageReceiver());
        World.Add(new SceneObject("Target", x, y)
        {
            receiver, new Body { Kinematic = true }, new CircleCollider { Radius = radius, IsTrigger = true },
        });
        receiver.OnDamageTaken += info => hits.Add(info.damage);
        return hits;
    }

    /// <summary>The kinds of shot that leave in the next second.</summary>
    protected static string[] Fired()
    {
        var old = World.FindAll<AbstractProjectile>().ToHashSet();
        var names = new HashSet<string>();
        for (var i = 0; i < BrimbleStatics.FPS; i++)
        {
            Frames(1);
            // Add returns true only for a shot not yet in the set, so one that flies for 30 frames
            // is noted once and those already in the air are left out. The result holds kinds, not
            // numbers: ten equal shots give one name.
            names.UnionWith(World.FindAll<AbstractProjectile>().Where(old.Add).Select(static shot => shot.Name.Replace("(Clone)", "")));
        }
        return [.. names];
    }
}
