namespace Game;

/// <summary>The root of every map: it sets the walkers down, and after a win shows them what has changed.</summary>
public sealed partial class Map : AbstractSceneComponent, ICoinKeeper
{
    /// <summary>A pixel of a drawing in the units of a map, where the screen is 12.8 by 7.2.</summary>
    public const float Unit = 0.01f;

    // Player two steps out beside player one, wherever there is room
    private const float JoinDistance = 0.7f, FirstJoinAngle = 150, JoinTurn = -36, JoinTries = 10;
    private const int JoinLayers = ~(1 << (int)Layers.Player | 1 << MapZone.Layer);

    // Any farther, and the edge of the picture might come between the two
    private const float FarthestApart = 4;

    public MapResources MapResources = null!;
    public Camera cameraProperties = new();

    /// <summary>Where a first visit begins.</summary>
    public AbstractMapInteractiveEntity firstNode = null!;

    private BrimbleMapCamera camera = null!;

    public enum State
    {
        Starting,
        Ready,

        /// <summary>Something is shown or said, and the camera has its own mind.</summary>
        Event,
    }

    public static Map? Current { get => field.IsAlive ? field : null; private set; }

    public State CurrentState { get; set; }

    /// <summary>The coins of the maps are booked on a level that has none of its own.</summary>
    public Levels CurrentLevel => Levels.House;

    public List<CoinPositionAndID> LevelCoinsIDs { get; } = [];

    /// <summary>By player; the second is missing while one plays alone.</summary>
    public MapPlayerController?[] players { get; } = new MapPlayerController?[2];

    /// <summary>Halfway between the walkers.</summary>
    public Vector2 PlayerCenter => (players[0]!.Position + (players[1] ?? players[0]!).Position) / 2;

    protected override void WhenCreated()
    {
        Current = this;
        Brimble.Init();
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
        PlayerManager.OnPlayerJoinedEvent += OnPlayerJoined;
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;
        PlayerManager.OnPlayerMovesUpEvent += OnPlayerMovesUp;
        PlayerData.inGame = true;
        PlayerData.Data.CurrentMap = Enum.Parse<Scenes>(Scene.Active);

        var ui = World.Find<MapUI>() ?? MapUI.Create();
        CreatePlayers();
        ui.Init();
        camera = World.Find<BrimbleMapCamera>()!;
        camera.Init(cameraProperties);
        BrimbleTime.SetAll(1);
        AudioManager.StopBGM();
    }

    protected override void WhenStarted()
    {
        RescueStrays();
        if (SceneLoader.CurrentlyLoading)
            SceneLoader.OnLoaderCompleteEvent += SelectMusic;
        else
            SelectMusic();
        StartRoutine(start_cr());
    }

    protected override void WhenDestroyed()
    {
        SceneLoader.OnLoaderCompleteEvent -= SelectMusic;
        PlayerManager.OnPlayerJoinedEvent -= OnPlayerJoined;
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;
        PlayerManager.OnPlayerMovesUpEvent -= OnPlayerMovesUp;
        PlayerManager.SetPlayerCanJoin(PlayerId.PlayerTwo, false, false);
    }

    internal static void SelectMusic()
    {
        if (PlayerData.Data.pianoAudioEnabled)
            AudioManager.PlayBGMPlaylistManually(loopPlayListAfter: false);
        else
            AudioManager.PlayBGM();
    }

    private static void SetRichPresence()
    {
        var store = OnlineManager.Instance.Interface;
        store.SetStat(PlayerId.Any, "WorldMap", SceneLoader.SceneName);
        store.SetRichPresence(PlayerId.Any, "Exploring", true);
    }

    /// <summary>Beside a ladder is none.</summary>
    private static Vector2 GroundUnder(MapPlayerController walker) =>
        walker.ladderManager.Current is { } ladder ? MapLadder.FootOf(ladder) : walker.Position;

    private static Vector2 Beside(Vector2 place)
    {
        for (var i = 0; i < JoinTries; i++)
        {
            var direction = MathUtils.AngleToDirection(FirstJoinAngle + JoinTurn * i);
            if (Queries.CircleCast(place, MapRoute.Radius, direction, JoinDistance, JoinLayers).Collider is null)
                return place + direction * JoinDistance;
        }

        return place + new Vector2(0.05f);
    }

    private void CreatePlayers()
    {
        var data = PlayerData.Data.CurrentMapData;
        if (!data.sessionStarted || !IsOnPage(data.playerOnePosition))
            firstNode.StoreReturnPositions();
        if (!IsOnPage(data.playerTwoPosition))
            data.playerTwoPosition = data.playerOnePosition;
        data.sessionStarted = true;
        PlayerData.SaveCurrentFile();

        var pose = Level.Won ? MapPlayerPose.Won : MapPlayerPose.Default;
        players[0] = MapPlayerController.Create(PlayerId.PlayerOne, new(data.playerOnePosition.AsVector2(), pose));
        if (PlayerManager.Multiplayer)
            players[1] = MapPlayerController.Create(PlayerId.PlayerTwo, new(data.playerTwoPosition.AsVector2(), pose));
    }

    /// <summary>The very middle is what a slot holds that was never told a place.</summary>
    private bool IsOnPage(Vector3 place) => place != default && cameraProperties.Page.Contains(place.AsVector2());

    /// <summary>A slot may name a place in the river, or behind a way that is shut. By now the obstacles know how they stand.</summary>
    private void RescueStrays()
    {
        var start = firstNode.Position + firstNode.returnPositions.singlePlayer;
        var one = players[0]!;
        if (MapRoute.Find(start, one.Position) is null)
        {
            firstNode.StoreReturnPositions();
            one.Position = PlayerData.Data.CurrentMapData.playerOnePosition.AsVector2();
        }

        if (players[1] is { } two
            && (Vector2.Distance(one.Position, two.Position) > FarthestApart || MapRoute.Find(one.Position, two.Position) is null))
        {
            camera.SetActiveCollider(false);
            two.Position = Beside(one.Position);
            camera.SetActiveCollider(true);
        }

        camera.Init(cameraProperties);
    }

    private void OnPlayerJoined(PlayerId player)
    {
        if (player != PlayerId.PlayerTwo || players[1] is not null)
            return;

        players[1] = MapPlayerController.Create(player, new(Beside(GroundUnder(players[0]!)), MapPlayerPose.Joined));
        LevelNewPlayerGUI.Current!.Init();
        SetRichPresence();
    }

    /// <summary>He goes on where he stood, and player one's card closes.</summary>
    private void OnPlayerMovesUp()
    {
        if (players is [{ } one, { } two])
            one.StandAt(GroundUnder(two));
        AbstractMapSceneStartUI.Open?.Out();
    }

    private void OnPlayerLeave(PlayerId player)
    {
        if (player != PlayerId.PlayerTwo)
            return;
        players[1]?.OnLeave();
        players[1] = null;
    }

    /// <summary>How the camera follows, and how far it may see.</summary>
    public sealed class Camera
    {
        public bool moveX = true;
        public bool moveY = true;
        public BrimbleBounds bounds = new(-6.4f, 6.4f, 3.6f, -3.6f);

        public Rect Page => new(bounds.left, bounds.bottom, bounds.right, bounds.top);
    }
}

/// <summary>The templates of a map.</summary>
public sealed class MapResources
{
    public MapUI mapUI = MapUI.Template();
    public MapPlayerController mapPlayer = MapPlayerPuppet.Walker();
    public MapUIInteractionDialogue mapUIInteractionDialogue = MapUIInteractionDialogue.Template();
}
