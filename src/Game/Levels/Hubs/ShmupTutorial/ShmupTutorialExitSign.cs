namespace Game;

/// <summary>The way back to the map, open at any time. Nobody rolls before it: it is the same button.</summary>
public sealed class ShmupTutorialExitSign : LevelDoor
{
    protected override void OnTaken() => PlayerData.SaveCurrentFile();

    protected override void Show(PlayerId playerId)
    {
        Parry(playerId)?.State = PlanePlayerParryController.ParryState.Disabled;
        base.Show(playerId);
    }

    protected override void Hide(PlayerId playerId)
    {
        Parry(playerId)?.State = PlanePlayerParryController.ParryState.Ready;
        base.Hide(playerId);
    }

    private static PlanePlayerParryController? Parry(PlayerId id) =>
        (PlayerManager.GetPlayer(id) as PlanePlayerController)?.parryController;
}
