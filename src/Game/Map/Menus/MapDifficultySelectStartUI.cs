/*
 * Adds a choice of difficulty to the entry card. WhenCreated settles which modes the map offers
 * and sets out their words in a centred row; In dresses the playbill for one boss; EachFrame moves
 * the choice and lets the cursor glide after it. The choice itself lives in Level.CurrentMode,
 * which outlasts the card, and Choose is the one place here that writes it, always within easiest
 * and hardest.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A boss's playbill: its picture, its name, and how hard it is to play.</summary>
public sealed class MapDifficultySelectStartUI : AbstractMapSceneStartUI
{
    private const float RowHeight = -196, Between = 204, CursorSpeed = 25;
    private static readonly Vector2 CursorMargin = new(30, 20);

    private static readonly AnimatorScript Swagger = new("Boss")
    {
        { "Idle", Loop(2.4, Glide.Tilt(static time => 1.2f * MathF.Sin(time / 2.4f * MathF.Tau))) },
    };

    /// <summary>By difficulty.</summary>
    public Text[] difficulyTexts = [];
    public RectTransform cursor = null!;
    public Image bossImage = null!;

    /// <summary>The printer sets whichever ornaments come to hand: one under the name, and one between each two difficulties.</summary>
    public Image inAnimated = null!;
    public Image[] separatorsAnimated = [];
    public Sprite[] inSprites = [], separatorsSprites = [];

    public Color selectedColor = PaperWord.Cream;
    public Color unselectedColor = PaperWord.Ink;

    private Level.Mode easiest, hardest;

    public static MapDifficultySelectStartUI? Current { get => field.IsAlive ? field : null; private set; }

    internal static SceneObject Template()
    {
        // Words and separators are looked up by (int)mode, so the modes have to number from 0
        // without gaps.
        var labels = Array.ConvertAll(Enum.GetNames<Level.Mode>(), static mode => LocalizationHelper.Label($"Difficulty{mode}", size: 34));
        var menu = new MapDifficultySelectStartUI
        {
            difficulyTexts = [.. labels.Select(static label => label.Get<Text>()!)],
            cursor = new(0, RowHeight),
            bossImage = new(),
            inAnimated = new(), inSprites = Fleurons("emblem"),
            separatorsAnimated = [new() { Shadow = 0 }, new() { Shadow = 0 }], separatorsSprites = Fleurons("separator"),
        };
        return Build(menu, "playbill", new(0, -72, 560, 70), keysAt: -318,
        [
            new("Boss", y: -28) { menu.bossImage, new Animator(Swagger) },
            new("Ribbon") { new Puppet("Map/Menus/Art/playbill.svg", only: "ribbon") },
            new("Emblem", y: -142) { menu.inAnimated },
            .. menu.separatorsAnimated.Select(static separator => new SceneObject("Separator") { separator }),
            new("Cursor", menu.cursor) { new Image(new("Map/Menus/Art/purse.svg", "cursor"), 16) },
            .. labels,
        ]);

        static Sprite[] Fleurons(string id) =>
            [.. Enumerable.Range(1, 3).Select(i => new Sprite("Map/Menus/Art/fleurons.svg", $"{id}-{i}"))];
    }

    public override void In(MapPlayerController playerController)
    {
        base.In(playerController);
        bossImage.Sprite = Localization.Find($"{level}Selection")?.translation.image;
        // Without a picture the image is switched off, and a later boss who has one switches it on
        // again.
        bossImage.Enabled = bossImage.Sprite is not null;
        inAnimated.Sprite = inSprites[Chance.Whim(inSprites.Length)];
        foreach (var separator in separatorsAnimated)
            separator.Sprite = separatorsSprites[Chance.Whim(separatorsSprites.Length)];
        // CurrentMode may have changed since the last opening, so it is clamped and coloured
        // again. A share of 1 then sets the cursor on the word without a glide.
        Choose(Level.CurrentMode);
        PlaceCursor(1);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;

        // The palace plays for keeps
        easiest = Scene.Active == nameof(Scenes.scene_map_world_4) ? Level.Mode.Normal : Level.Mode.Easy;
        // Normal lies within both bounds, so easiest never passes hardest. Where they meet, one
        // word stands at x = 0 with no separator.
        hardest = PlayerData.Data.IsHardModeAvailable ? Level.Mode.Hard : Level.Mode.Normal;
        foreach (var mode in Enum.GetValues<Level.Mode>())
        {
            var label = difficulyTexts[(int)mode];
            label.SceneObject.Active = mode >= easiest && mode <= hardest;
            // Taking away the mean of the two bounds centres the row: Easy to Normal has the mean
            // 0.5 and gives -102 and 102; Easy to Hard has 1 and gives -204, 0 and 204.
            label.Transform.SetLocalPosition(Between * ((int)mode - ((int)easiest + (int)hardest) / 2f), RowHeight);
            // Each separator belongs to the word on its left, and Hard has none to its right.
            if (mode == Level.Mode.Hard)
                continue;
            var separator = separatorsAnimated[(int)mode];
            separator.SceneObject.Active = mode >= easiest && mode < hardest;
            separator.Transform.SetLocalPosition(label.Transform.LocalPosition.X + Between / 2, RowHeight);
        }

        Choose(Level.CurrentMode);
    }

    protected override void EachFrame()
    {
        if (CurrentState == State.Inactive)
            return;
        // Comparing afterwards keeps a press against either end silent, as Choose clamps it back.
        var before = Level.CurrentMode;
        if (GetButtonDown(BrimbleButton.MenuLeft))
            Choose(Level.CurrentMode - 1);
        if (GetButtonDown(BrimbleButton.MenuRight))
            Choose(Level.CurrentMode + 1);
        if (Level.CurrentMode != before)
            AudioManager.Play("world_map_level_difficulty_hover");
        // Runs during the fades too. The base comes last, so an Accept in the same frame already
        // meets the new mode.
        PlaceCursor(CursorSpeed * Clock.Delta);
        base.EachFrame();
    }

    private void Choose(Level.Mode mode)
    {
        Level.SetCurrentMode((Level.Mode)Math.Clamp((int)mode, (int)easiest, (int)hardest));
        for (var i = 0; i < difficulyTexts.Length; i++)
            difficulyTexts[i].Color = i == (int)Level.CurrentMode ? selectedColor : unselectedColor;
    }

    /// <param name="share">Of the way to the chosen word.</param>
    private void PlaceCursor(float share)
    {
        var label = difficulyTexts[(int)Level.CurrentMode];
        // Each call covers a share of what is left, so the cursor slows as it nears: at 60 frames
        // a second the share is 25 / 60, or about 0.42.
        cursor.SetLocalPosition(x: float.Lerp(cursor.LocalPosition.X, label.Transform.LocalPosition.X, share));
        cursor.SizeDelta = Vector2.Lerp(cursor.SizeDelta, new Vector2(label.PreferredWidth, label.PreferredHeight) + CursorMargin, share);
    }
}
