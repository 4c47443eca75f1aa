namespace Game;

/// <summary>Who plays: one or two from the start, or a second who joins and leaves in the middle of the fight.</summary>
public partial class Level
{
    /// <summary>Frames in which a dying player may still be joined by a second one.</summary>
    private const int PLAYER_DEATH_DELAY = 5;

    protected AbstractPlayerController?[] players { get; } = new AbstractPlayerController?[2];

    /// <summary>Everyone who plays is dead. A level that takes one player only can be lost by that one.</summary>
    private bool IsEveryoneDead => players.All(static player => !player.IsAlive || player.IsDead);

    protected virtual void CreatePlayers()
    {
        PlayersCreated = true;
        if (playerMode == PlayerMode.Custom)
        {
            Log.Info("[Level] PlayerMode is Custom, make sure to override CreatePlayers method to set up custom players.\n"
                + "Make sure to set PlayersCreated to true");
            return;
        }
        var isPlane = playerMode == PlayerMode.Plane;
        if (PlayerManager.Multiplayer && allowMultiplayer)
        {
            CreatePlayer(PlayerId.PlayerOne, isPlane ? player1PlaneSpawnPos.AsVector2() : spawns.playerOne);
            CreatePlayer(PlayerId.PlayerTwo, isPlane ? player2PlaneSpawnPos.AsVector2() : spawns.playerTwo);
        }
        else
            CreatePlayer(PlayerId.PlayerOne, isPlane ? player1PlaneSpawnPos.AsVector2() : spawns.playerOneSingle);
    }

    protected virtual void CreatePlayerTwoOnJoin()
    {
        if (!PlayerManager.Multiplayer || !allowMultiplayer || players[0] is not { } first)
            return;
        var center = first.center;
        CreatePlayer(PlayerId.PlayerTwo, center.AsVector2()).LevelJoin(center);
    }

    private AbstractPlayerController CreatePlayer(PlayerId id, Vector2 position)
    {
        var player = AbstractPlayerController.Create(id, position, playerMode);
        players[id == PlayerId.PlayerTwo ? 1 : 0] = player;
        player.stats.OnPlayerDeathEvent += OnPlayerDeath;
        player.stats.OnPlayerReviveEvent += OnPlayerRevive;
        return player;
    }

    private void OnPlayerJoined(PlayerId playerId)
    {
        LevelNewPlayerGUI.Current?.Init();
        CreatePlayerTwoOnJoin();
        SetRichPresence();
    }

    /// <summary>
    /// He goes on where he stood, with all that he had. Had he fallen, or not even arrived, player one's own place is the better one.
    /// </summary>
    private void OnPlayerMovesUp()
    {
        if (players is [{ } one, { IsDead: false } two] && (one.IsDead || two.SceneObject.Active))
            one.StepInFor(two);
    }

    private void OnPlayerLeave(PlayerId playerId)
    {
        if (playerId != PlayerId.PlayerTwo)
            return;
        PlayerManager.GetPlayer(PlayerId.PlayerTwo)?.OnLeave(PlayerId.PlayerTwo);
        players[1] = null;
        if (players[0] is { IsDead: true })
            _OnLose();
    }

    private void OnPlayerDeath(PlayerId playerId)
    {
        if (type != Type.Platforming)
            timeline?.OnPlayerDeath(playerId);

        // Not on the level's own routines, which a change of phase may stop.
        SceneObjectHelper.Run("Loss", _ => loseIfEveryoneIsDead_cr());
    }

    private void OnPlayerRevive(PlayerId playerId) => timeline?.OnPlayerRevive(playerId);

    private IEnumerator<Wait> loseIfEveryoneIsDead_cr()
    {
        for (var i = 0; i < PLAYER_DEATH_DELAY; i++)
            yield return Wait.Frame;
        if (IsEveryoneDead)
            _OnLose();
    }
}
