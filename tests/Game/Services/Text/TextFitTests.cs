/*
 * Puts the texts of the table into the labels that could show them and measures whether they fit.
 * Each test opens a scene or map, picks the labels and passes them with their candidate texts to
 * `Try`, which adds a sentence to `faults` for each text that is too big. `AssertNoFaults` comes
 * last in each test, so that one run lists all faults together instead of stopping at the first.
 * The texts are measured in the current language, while the check of the typefaces covers all
 * translations.
 */
using SkiaSharp;
using static Game.Localization.Categories;

namespace Game.Tests;

/// <summary>Every text is tried in its box, as nobody who plays through the game will meet them all.</summary>
[PlaysLong]
public sealed class TextFitTests : MapTest
{
    /// <summary>A text that has to shrink further can't be read from a sofa.</summary>
    private const float Smallest = 18;

    private static readonly TranslationElement[] Rows = [.. Localization.All];

    /// <summary>
    /// Sorted and without repeats, so a label met in several scenes is reported once and the list
    /// reads the same on each run.
    /// </summary>
    private readonly SortedSet<string> faults = [];

    [Fact]
    public void NoKeyStandsTwiceAndTheTypefaceHasEverySign()
    {
        faults.UnionWith(Rows.CountBy(static row => row.key).Where(static key => key.Value > 1).Select(static key => $"Two {key.Key}"));
        foreach (var file in Directory.GetFiles(AppContext.BaseDirectory, "*.ttf", SearchOption.AllDirectories))
        {
            using var face = SKTypeface.FromFile(file);
            using var font = new SKFont(face);
            // A row is reported once per typeface, however many of its translations hold a missing
            // sign.
            faults.UnionWith(Rows.Where(row => row.translations.Any(words => !font.ContainsGlyphs(words.text)))
                .Select(row => $"{Path.GetFileName(file)} lacks a sign of {row.key}"));
        }
        AssertNoFaults();
    }

    /// <summary>Also on the pages and in the menus that are still shut.</summary>
    [Fact]
    public void WhatASceneBringsAlongFitsAndIsNoKey()
    {
        foreach (var scene in Repertoire.Scenes)
        {
            // A second player is added so that the labels for two are tried too.
            using var play = new Performance(Casting.Of(scene) with { Players = 2 });
            play.Play(0.1f);
            foreach (var text in World.FindAll<Text>(inactiveToo: true))
            {
                // A helper without a target is given this label; otherwise applying the
                // translation might leave the label as it was.
                text.Get<LocalizationHelper>()?.textComponent ??= text;
                text.Get<LocalizationHelper>()?.ApplyTranslation();
                Try(text, [text.Value]);
                // A brace left over means an unfilled placeholder. A value equal to a key counts
                // only if that key's text differs from it, as some words may rightly read the same
                // as their key.
                if (text.Value.Contains('{') || Array.Exists(Rows, row => row.key == text.Value && row.translation.text != row.key))
                    faults.Add($"{scene} shows the key {text.Value}");
            }
        }
        AssertNoFaults();
    }

    [Fact]
    public void TauntsFitTheDeathCard()
    {
        using var play = new Performance(new(Scenes.scene_level_slime));
        play.Play(0.1f);
        Try(LevelGameOverGUI.Current!.bossQuoteLocalization.textComponent!, Of(DeathMenuQuote));
        AssertNoFaults();
    }

    [Fact]
    public void NamesAndAdviceFitTheCardsOfTheMap()
    {
        Visit();
        var (notice, trunk, pages) = (MapEventNotification.Current!, MapEquipUI.Current!.playerOne, MapEquipUIChecklist.Pages);
        // Leaves out the last page and the last `LastRows` rows of each other page; the checklist
        // below is tried with all rows.
        string[] bosses = [.. pages[..^1].SelectMany(static page => page[..^MapEquipUIChecklist.LastRows]).Select(Level.GetLevelName)];
        foreach (var card in World.FindAll<AbstractMapSceneStartUI>())
            Try(card.Title, [.. Of(LevelSelectionName), .. Of(WorldMapTitles)]);
        Try(trunk.checkList.checklistItems[0].descriptionText, pages.SelectMany(static page => page).Select(Level.GetLevelName));
        Try(notice.signature, bosses.Select(static name => name.ToUpperInvariant()));
        // The contract's name is put in by hand, so the sentence is measured at the length it has
        // with each boss.
        Try(notice.notificationLocalizationHelper.Get<Text>()!,
            bosses.Select(static name => Localization.Translate("UnlockContract").text.Replace("{CONTRACT}", name)));
        Try(notice.tooltipLocalizationHelper.textComponent!, Of(Notifications));
        Try(trunk.front.title, Of(EquipWeaponNames));
        TryWares(trunk.backSelect.titleText, trunk.backSelect.exText, trunk.backSelect.descriptionText);
        foreach (var page in World.FindAll<OptionsGUI.Page>(inactiveToo: true).Where(static page => page.advice is not null))
            Try(page.advice!.Get<Text>()!, Of(OptionMenu));
        // Each line is tried with each button name: 3 lines and 10 names would make 30 texts.
        Try(World.FindAll<ControlsPage>(inactiveToo: true)[0].notice.textComponent!,
            from line in Of(RemappingMenu) from move in Of(RemappingButton) select line.Replace("{ACTION}", move));
        AssertNoFaults();
    }

    [Fact]
    public void WaresFitTheSlateOfTheShop()
    {
        Visit(Scenes.scene_shop);
        var counter = ShopScene.Current!.playerOne;
        TryWares(counter.displayNameText, counter.subText, counter.descriptionText);
        AssertNoFaults();
    }

    /// <summary>Everybody is given everybody's lines.</summary>
    [Theory]
    [InlineData(Scenes.scene_map_world_1)]
    [InlineData(Scenes.scene_map_world_2)]
    [InlineData(Scenes.scene_map_world_3)]
    public void NoBubbleLeavesThePicture(Scenes map)
    {
        Visit(map);
        var (bubble, camera) = (SpeechBubble.Instance!, BrimbleMapCamera.Current!);
        foreach (var person in World.FindAll<MapDialogueInteraction>(inactiveToo: true))
        {
            // The part of the map in view while this person talks: the person's position plus the
            // camera's pan, kept within the page, at the size of the main camera's picture.
            var view = Rect.Around(camera.WithinPage(person.Position + person.panCameraToPosition), Camera.Main!.Bounds.Size);
            (bubble.basePosition, bubble.maxLines) = (person.Position + person.speechBubblePosition, person.maxLines);
            // Position, line limit and tail are taken from the person before the dialogue starts,
            // as the bubble is laid out from them.
            bubble.tailOnTheLeft = person.tailOnTheLeft;
            foreach (var row in Rows.Where(static row => row.category == SpeechBalloons))
            {
                Dialogue.Start(new Line(row.key));
                // The union is larger than the view as soon as any edge of the bubble lies outside
                // it.
                if (view.Union(bubble.back.Bounds) != view)
                    faults.Add($"{row.key} leaves the picture over {person.Name}");
            }
        }
        AssertNoFaults();
    }

    private static string[] Of(Localization.Categories category) =>
        [.. Rows.Where(row => row.category == category).Select(static row => row.translation.SanitizedText())];

    private void TryWares(Text name, Text subtext, Text description)
    {
        Try(name, Of(EquipWeaponNames).Select(static name => name.ToUpperInvariant()));
        Try(subtext, Of(EquipCategoryBackSubtitle));
        Try(description, Of(EquipCategoryBackDescription));
    }

    private void Try(Text text, IEnumerable<string> values)
    {
        // A category without rows, or a wrong one, would otherwise pass without trying anything.
        Assert.NotEmpty(values);
        // A label without a `RectTransform` gets a box of size zero, and a side of zero is not
        // checked below.
        var box = (text.Transform as RectTransform)?.Rect ?? default;
        // Lets the label shrink down to 18 but no further. One that is already smaller, say 14,
        // keeps 14 as its limit.
        text.SmallestSize = MathF.Min(text.Size, Smallest);
        foreach (var value in values)
        {
            text.Value = value;
            // One unit too much is allowed for rounding: in a box 200 wide, a text of 201 passes
            // and one of 202 is a fault.
            var over = text.TextBounds.Size - box.Size;
            if ((box.Width > 0 && over.X > 1) || (box.Height > 0 && over.Y > 1))
                faults.Add($"“{value}” takes {text.TextBounds.Size:0} of {box.Size:0} in {text.Name}");
        }
    }

    private void AssertNoFaults() => Assert.True(faults.Count == 0, string.Join('\n', faults));

    /// <summary>
    /// A dialogue of a single line, so that any row can be spoken by any person.
    /// </summary>
    private sealed class Line(string key) : DialogueTree
    {
        public override IEnumerable<DialogueLine> Lines() => [Say(key)];
    }
}
