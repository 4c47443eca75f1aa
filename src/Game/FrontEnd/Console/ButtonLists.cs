/*
 * Fills scroll views with columns of buttons for the developers' menu. The base list stacks the
 * buttons and scrolls along when the arrows move the selection. Two derived lists fill it once in
 * WhenStarted: one with scenes, whose clicks go to DebugConsoleProperties.Load, the other with the
 * values of one enum, whose clicks write into the loadouts or set the difficulty.
 */
namespace Game;

/// <summary>The content of a scroll view: buttons below each other.</summary>
public abstract class ButtonList : AbstractSceneComponent
{
    public const float Width = 196, RowHeight = 30;

    internal static SceneObject Button(string label, RectTransform place) => new(label, place)
    {
        new PushButton { NormalColor = Color.Hex("#1d2c33"), SelectedColor = Color.Hex("#4a3210"), ColorMultiplier = 2 },
        new Image(),
        new SceneObject("Label", RectTransform.Fill(2)) { new Text(label, 17) { ShrinksToFit = true } },
    };

    /// <param name="leftOut">Of the label, in this order.</param>
    protected void Add(string name, string[] leftOut, Action<PushButton> click)
    {
        // Counted before the new entry goes in, so it is the index of its row: the third button
        // hangs at Y -60 and the content grows to 90.
        var count = transform.Children.Count;
        // Only the label is shortened: "scene_menu" reads "menu", while the object keeps the full
        // name.
        var label = leftOut.Aggregate(name, static (label, word) => label.Replace(word, ""));
        var entry = Button(label, new(0, -RowHeight * count, Width, RowHeight - 2, Anchor.Top));
        var button = entry.Get<PushButton>()!;
        entry.Name = name;
        button.Clicked += () => click(button);
        SceneObject.Add(entry);
        rectTransform!.SizeDelta = new(Width, RowHeight * (count + 1));
    }

    /// <summary>The arrows may lead to a button that is out of sight.</summary>
    protected override void EachFrame()
    {
        // Several lists share the one selection, so only the parent of the chosen button scrolls.
        if (EventSystem.Current?.Selected is not { IsAlive: true } chosen || chosen.Transform.Parent != transform
            || !(Input.GetKey(KeyCode.Up) || Input.GetKey(KeyCode.Down)))
            return;
        // Position 1 is the top. With ten rows the last lies 270 deep of 270, which gives 0; the
        // Max spares a single row the division by zero.
        var depth = -((RectTransform)chosen.Transform).AnchoredPosition.Y;
        transform.Parent!.SceneObject.Get<ScrollView>()!.Position = 1 - depth / MathF.Max(1, rectTransform!.SizeDelta.Y - RowHeight);
    }
}

/// <summary>Every scene that there is.</summary>
public sealed class LevelSelectList : ButtonList
{
    protected override void WhenStarted()
    {
        // A scene must be in the enum and in Scene.Names to be offered, and the one that is
        // running is left out.
        foreach (var scene in Enum.GetNames<Scenes>().Intersect(Scene.Names).Except([Scene.Active]))
            Add(scene, ["scene_", "level_", "vize_palace_", "platforming_"],
                _ => DebugConsoleProperties.Load(scene, SceneLoader.Transition.Iris));
    }
}

/// <summary>One thing for both players to carry, or the difficulty. Nothing is saved.</summary>
public sealed class LoadoutSelectList : ButtonList
{
    /// <summary>
    /// Has to be set before WhenStarted, which reads it once to choose the enum.
    /// </summary>
    public Mode mode;

    private PushButton? selectedButton;

    public enum Mode { Primary, Secondary, Super, Charm, Difficulty }

    protected override void WhenStarted()
    {
        if (mode == Mode.Primary)
            List<Weapon>(static (loadout, weapon) => loadout.primaryWeapon = weapon);
        else if (mode == Mode.Secondary)
            List<Weapon>(static (loadout, weapon) => loadout.secondaryWeapon = weapon);
        else if (mode == Mode.Super)
            List<Super>(static (loadout, super) => loadout.super = super);
        else if (mode == Mode.Charm)
            List<Charm>(static (loadout, charm) => loadout.charm = charm);
        else
            List<Level.Mode>(static (_, difficulty) => Level.SetCurrentMode(difficulty));
    }

    private void List<T>(Action<PlayerData.PlayerLoadouts.PlayerLoadout, T> give)
        where T : struct, Enum
    {
        foreach (var value in Enum.GetValues<T>())
            Add($"{value}", ["level_", "weapon_", "super_", "charm_"], button =>
            {
                foreach (var loadout in PlayerData.Data.Loadouts.Of(PlayerId.Any))
                    give(loadout, value);
                // The old button goes back to the 2 it was made with before the new one gets 4, so
                // a second click on the same button leaves it lit.
                selectedButton?.ColorMultiplier = 2;
                (selectedButton = button).ColorMultiplier = 4;
            });
    }
}
