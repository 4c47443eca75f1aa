/*
 * Watches each frame whether progress reaches the disk and shows a note when that changes.
 * EachFrame picks the newest state, has a changed one put into words and decides whether the note
 * is visible; while saving fails it also lets TryAgain repeat the writes that are left. Template
 * builds the scene objects and hands note and words to the component, which needs both before its
 * first frame.
 */
namespace Game;

/// <summary>A note on the screen, whatever is played: nothing can be saved. And later, that all is well again.</summary>
public sealed class SaveNotice : Component
{
    private const string Fails = "SavingFails", Works = "SavingWorks", IsElsewhere = "SavedElsewhere", IsHere = "SavedHere";
    private const float ReadingTime = 9, BetweenTries = 5;

    public SceneObject note = null!;
    public LocalizationHelper words = null!;

    private string news = Works;
    private float unread, untilTry;

    internal static SceneObject Template()
    {
        var text = new Text { Size = 20, Color = PaperWord.Ink };
        var words = new LocalizationHelper { textComponent = text };
        var note = new SceneObject("Note", new RectTransform(0, -66, anchor: Anchor.Top, pivot: Anchor.Center), active: false)
        {
            new Image(new("Services/Saves/Art/note.svg")),
            new SceneObject("Text", new RectTransform(0, 0, 580, 70)) { text, words },
        };
        return new("Save notice", new RectTransform())
        {
            new SaveNotice { note = note, words = words }, new Canvas { SortingLayer = nameof(SpriteLayer.Top) }, note,
        };
    }

    protected override void EachFrame()
    {
        // A taken folder goes before a failed write, and nothing is retried while it lasts.
        var newest = DataFolder.IsTaken ? IsElsewhere : PlayerData.SavingFails || TextStore.IsBehind ? Fails : Works;
        if (newest != news)
        {
            // IsHere is just the wording for the way back from IsElsewhere; news itself becomes
            // Works.
            words.ApplyTranslation(Localization.Find(news == IsElsewhere && newest == Works ? IsHere : newest));
            (news, unread) = (newest, ReadingTime);
        }

        // Reading time runs down only while the note is visible, so a loading screen uses up none
        // of it.
        note.Active = (unread > 0 || IsUrgent()) && !SceneLoader.CurrentlyLoading;
        if (note.Active)
            unread -= Clock.Delta;
        if (news == Fails)
            TryAgain();
    }

    /// <summary>Whoever chooses a slot must know before the game begins, and whoever pauses before quitting.</summary>
    private bool IsUrgent() => news != Works
        && (Scene.Active == nameof(Scenes.scene_slot_select) || World.Find<LevelPauseGUI>() is { state: AbstractPauseGUI.State.Paused });

    private void TryAgain()
    {
        // Starts at 0, so the first failing frame tries at once and later ones wait for
        // BetweenTries.
        untilTry -= Clock.Delta;
        if (untilTry > 0)
            return;
        untilTry = BetweenTries;
        PlayerData.SaveWhatIsLeft();
        TextStore.Flush();
    }
}
