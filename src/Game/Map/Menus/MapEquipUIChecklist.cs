/*
 * Lists the levels of one world at a time, with a tab for each page. Init works out from the saved
 * progress how many tabs can be opened, and ChangeSelection keeps the index among those.
 * SetCursorPosition colours the tabs and calls UpdateList, which hides the rows and fills as many
 * as the page needs. A row then reads its level's record and derives its name, marks, grade and
 * time from it.
 */
using static Game.Levels;

namespace Game;

/// <summary>A page for each world that has been reached, with how its levels went.</summary>
public sealed class MapEquipUIChecklist : AbstractMapEquipUICardSide
{
    /// <summary>Each world's list ends with its stages, and the finale's with the two fights that are graded.</summary>
    public const int LastRows = 2;

    public static readonly string[] worldPaths =
        ["equip_checklist_world_1", "equip_checklist_world_2", "equip_checklist_world_3", "equip_checklist_finale"];

    /// <summary>
    /// The position on a page picks the row, so the order counts. On the first page, with seven
    /// entries, rows 0 to 4 get a checkbox and rows 5 and 6, the two platforming levels, get none.
    /// </summary>
    public static readonly Levels[][] Pages =
    [
        [Veggies, Slime, FlyingBlimp, Flower, Frogs, Platforming_Level_1_1, Platforming_Level_1_2],
        [Baroness, Clown, FlyingGenie, Dragon, FlyingBird, Platforming_Level_2_1, Platforming_Level_2_2],
        [Bee, Pirate, ZavirStagePlay, Mouse, Robot, FlyingMermaid, Train, Platforming_Level_3_1, Platforming_Level_3_2],
        [
            VizePalaceBooze, VizePalaceChips, VizePalaceCigar, VizePalaceDomino, VizePalaceEightBall, VizePalaceFlyingHorse,
            VizePalaceFlyingMemory, VizePalaceRabbit, VizePalaceRoulette, VizePalaceMain, Devil,
        ],
    ];

    public static readonly Color darkText = new(0.2f, 0.188f, 0.188f), lightText = new(0.827f, 0.765f, 0.702f);
    public static readonly Color disabledText = new(0.537f, 0.498f, 0.463f);

    public MapEquipUICursor cursor = null!;
    public MapEquipUICardChecklistIcon[] worldSelectionIcons = [];
    public Sprite darkTab = null!, lightTab = null!;
    public SceneObject finaleImages = null!;
    public MapEquipUIChecklistItem[] checklistItems = [], finaleItems = [];

    private int index, selectableLength;

    public override void Init(PlayerId playerID)
    {
        base.Init(playerID);
        Levels[][] bosses = [Level.world1BossLevels, Level.world2BossLevels, Level.world3BossLevels];
        // TakeWhile stops at the first unfinished world, even if a later one is done. With only
        // world 1 finished this gives 1 + 1 = 2 tabs; with all three it gives 4, the number of
        // pages. The count is taken here alone, so later progress needs another Init.
        selectableLength = 1 + bosses.TakeWhile(PlayerData.Data.CheckLevelsCompleted).Count();
    }

    /// <summary>
    /// Init must have run: with selectableLength still 0 the upper bound would be -1, and
    /// Math.Clamp throws when it lies below the lower one.
    /// </summary>
    public void ChangeSelection(int direction) => SetCursorPosition(Math.Clamp(index + direction, 0, selectableLength - 1));

    public void SetCursorPosition(int tab)
    {
        // Choosing the same tab again is silent but still redraws everything below.
        if (tab != index)
            AudioManager.Play("menu_equipment_move");
        index = tab;
        foreach (var (i, icon) in worldSelectionIcons.Index())
        {
            icon.SetIcon(i == tab ? lightTab : darkTab);
            icon.SetTextColor(i == tab ? lightText : i < selectableLength ? darkText : disabledText);
        }

        cursor.SetPosition(worldSelectionIcons[tab]);
        UpdateList();
    }

    private void UpdateList()
    {
        var selectedFinale = finaleImages.Active = index == Pages.Length - 1;
        // Pages differ in length. Going from the nine levels of world 3 to the seven of world 2
        // would otherwise leave two old rows standing.
        foreach (var row in checklistItems.Concat(finaleItems))
            row.SceneObject.Active = false;
        foreach (var (i, level) in Pages[index].Index())
        {
            var row = (selectedFinale ? finaleItems : checklistItems)[i];
            row.SceneObject.Active = true;
            // Has to come before SetDescription, which shows a mark only where the checkbox is
            // enabled.
            row.EnableCheckbox(selectedFinale ? !row.isVizePalaceMiniBoss : i < Pages[index].Length - LastRows);
            row.SetDescription(level);
        }
    }
}

public sealed class MapEquipUICardChecklistIcon : AbstractMapCardIcon
{
    public Text iconText = null!;

    public void SetTextColor(Color color) => iconText.Color = color;
}

/// <summary>A level's line: name, dots, grade, time, and a mark for how hard it was won.</summary>
public sealed class MapEquipUIChecklistItem : AbstractSceneComponent
{
    public const float lineWidth = 316;

    private const string Unknown = "?????", dots = ". . . . . . . . . . . . . . . . . . . . . . .";
    private const float dotsPadding = 5;

    public Text descriptionText = null!, leaderDotText = null!, gradeText = null!, timeText = null!;
    public Image checkBox = null!, checkMark = null!, checkMarkHard = null!;

    /// <summary>It has a name only.</summary>
    public bool isVizePalaceMiniBoss;

    /// <summary>
    /// Fractions are cut and not rounded: 125.9 becomes 2:05. float.MaxValue is caught first, as it
    /// has no meaningful value as an int.
    /// </summary>
    public static string SecondsToMinutes(float seconds) =>
        seconds == float.MaxValue ? "6:66" : $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    public void EnableCheckbox(bool enabled) => checkBox.Enabled = enabled;

    public void SetDescription(Levels level)
    {
        var record = PlayerData.Data.GetLevelData(level);
        var isWon = record is { played: true, completed: true };
        // A name may hold a real line break or a backslash followed by n; both become spaces,
        // since the row is one line.
        descriptionText.Value = record.played ? Level.GetLevelName(level).Replace("\\n", " ").Replace('\n', ' ') : Unknown;
        // A win at a difficulty other than Normal or Hard gets neither mark.
        checkMark.Enabled = isWon && checkBox.Enabled && record.difficultyBeaten == Level.Mode.Normal;
        checkMarkHard.Enabled = isWon && checkBox.Enabled && record.difficultyBeaten == Level.Mode.Hard;
        // The grade, time and dots of such a row are left untouched.
        if (isVizePalaceMiniBoss)
            return;
        gradeText.Value = isWon ? WinScreenGradeDisplay.grades[(int)record.grade] : "?";
        timeText.Value = isWon ? SecondsToMinutes(record.bestTime) : "?";
        SetLeaderDots();
    }

    private void SetLeaderDots()
    {
        // The name must be set by now, as its width decides the room: a name 200 wide leaves 316 -
        // 200 - 5 = 111.
        var room = lineWidth - descriptionText.PreferredWidth - dotsPadding;
        leaderDotText.Value = dots;
        // Drops one character at a time until the dots fit. The test for an empty text ends the
        // loop when a long name leaves no room at all, where cutting once more would throw.
        while (leaderDotText.Value != "" && leaderDotText.PreferredWidth > room)
            leaderDotText.Value = leaderDotText.Value[..^1];
    }
}
