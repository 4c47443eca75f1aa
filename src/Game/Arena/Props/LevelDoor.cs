namespace Game;

/// <summary>A way out of a level without a fight. It is taken once: everybody stands still for a moment, and the iris closes.</summary>
public class LevelDoor : AbstractLevelInteractiveEntity
{
    public Scenes destination;

    /// <summary>The key of the text on its prompt, which stays at <c>dialogueOffset</c> in the level.</summary>
    public string label = "";
    public LevelUIInteractionDialogue.TailPosition tail = LevelUIInteractionDialogue.TailPosition.Bottom;

    private bool activated;

    public LevelDoor() => hasTarget = false;

    protected virtual float Delay => 1;

    // Two players at two doors can't go two ways.
    private static bool IsAnyTaken => BrimbleTime.GetLayerSpeed(BrimbleTime.Layer.Player) == 0;

    /// <summary>At the press: the moment to save.</summary>
    protected virtual void OnTaken() { }

    protected virtual void Load() =>
        SceneLoader.LoadScene(destination, SceneLoader.Transition.Iris, SceneLoader.Transition.Iris, SceneLoader.Icon.Hourglass);

    protected override void Show(PlayerId playerId)
    {
        dialogueProperties.text = Localization.Translate(label).text;
        OpenPrompt(playerId, tail);
    }

    protected override void Check()
    {
        // The loader refuses while the iris is still opening.
        if (IsAnyTaken || SpeechBubble.IsUp || SceneLoader.CurrentlyLoading)
            Rest();
        else
            base.Check();
    }

    protected override void Activate()
    {
        if (!activated)
            StartRoutine(go_cr());
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (activated)
            BrimbleTime.SetLayerSpeed(BrimbleTime.Layer.Player, 1);
    }

    private IEnumerator<Wait> go_cr()
    {
        activated = true;
        OnTaken();
        BrimbleTime.SetLayerSpeed(BrimbleTime.Layer.Player, 0);
        foreach (var player in World.FindAll<LevelPlayerController>())
        {
            player.DisableInput();
            player.PauseAll();
        }
        yield return BrimbleTime.WaitForSeconds(this, Delay);
        Load();
    }
}
