namespace Game;

/// <summary>Somebody in a level who can be spoken to. Nobody jumps there: it is the same button.</summary>
public abstract class SpeechInteractionPoint : AbstractLevelInteractiveEntity
{
    private readonly HashSet<PlayerId> grounded = [];

    /// <summary>No prompt is shown meanwhile.</summary>
    protected abstract bool IsBusy { get; }

    protected override void Check()
    {
        if (IsBusy)
            Rest();
        else
            base.Check();
        foreach (var id in PlayerManager.ids)
            AllowJump(id, !PlayerWithinDistance(id));
    }

    /// <summary>Who has gone away leaves nothing behind; the pause switches it off too, but only for a while.</summary>
    protected override void WhenDisabled()
    {
        if (PauseManager.state == PauseManager.State.Paused)
            return;
        if (Level.Current is not null)
            Rest();
        foreach (var id in PlayerManager.ids)
            AllowJump(id, true);
    }

    private void AllowJump(PlayerId id, bool allowed)
    {
        if (PlayerManager.GetPlayer(id) is not LevelPlayerController player)
            return;
        if (!allowed)
        {
            grounded.Add(id);
            player.motor.DisableJump();
        }
        else if (grounded.Remove(id))
            player.motor.EnableJump();
    }
}
