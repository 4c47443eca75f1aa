/*
 * Checks the text table: its CSV form, the choice of a text by key, language and number of
 * players, and how `LocalizationHelper` puts a text, font or image on a label. The table is static
 * and `ImportCsv` changes it for everyone, so the constructor exports the game's own table to
 * `own`, tests import small tables through `Use`, and `Dispose` imports `own` again. `file` is
 * scratch space for both directions.
 */
using static Game.Localization;

namespace Game.Tests;

public sealed class LocalizationTests : StageTest
{
    private readonly string own = Path.GetTempFileName();
    private readonly string file = Path.GetTempFileName();
    private readonly LogListener log = new();

    public LocalizationTests() => ExportCsv(own);

    public override void Dispose()
    {
        // Has to come before `own` is deleted, as the table is restored from it; language and
        // player count are static too and would leak into later tests.
        ImportCsv(own);
        (Localization.language, PlayerManager.Multiplayer) = (Languages.English, false);
        File.Delete(own);
        File.Delete(file);
        log.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The first row names the columns and thereby sets how many cells each later row needs.
    /// </summary>
    private void Use(params string[] rows)
    {
        File.WriteAllLines(file, rows);
        ImportCsv(file);
    }

    [Fact]
    public void TheGamesOwnTextsAreWhole()
    {
        // Keys are read from the exported file and not from the table, so a key that stands twice
        // is still seen twice. `Skip(1)` passes over the header.
        string[] keys = [.. File.ReadLines(own).Skip(1).Select(row => row.Split(';')[0])];
        Assert.Empty(log.Lines);
        Assert.Equal(keys.Distinct(), keys);
        Assert.Equal([], keys.Where(key => key == "" || Translate(key).IsEmpty || Find(key)!.category == Categories.NoCategory));
    }

    [Fact]
    public void EveryItemIsNamedAndDescribed()
    {
        Enum[] items = [.. Enum.GetValues<Weapon>(), .. Enum.GetValues<Super>(), .. Enum.GetValues<Charm>()];
        // The names are thrown away because a missing text shows itself by a line in the log,
        // which must stay empty.
        foreach (var item in items.Where(item => item is not (Weapon.None or Super.None or Charm.None)))
            _ = (WeaponProperties.GetDisplayName(item), WeaponProperties.GetSubtext(item), WeaponProperties.GetDescription(item));
        Assert.Empty(log.Lines);
        Assert.Equal("ERROR", WeaponProperties.GetDisplayName(Weapon.None));
    }

    /// <summary>
    /// German has no column here and falls back to English. The Brimble text is preferred when
    /// playing alone, but it exists only in English, so French keeps its plain text. " 2 " is
    /// trimmed and taken as a row number: it finds b, the second row, and not the row whose key is
    /// "2". An unknown key gives empty text.
    /// </summary>
    [Theory]
    [InlineData(Languages.English, false, "a", "tea")]
    [InlineData(Languages.French, false, "a", "thé")]
    [InlineData(Languages.German, false, "a", "tea")]
    [InlineData(Languages.English, false, "b", "Brimble's tea")]
    [InlineData(Languages.English, true, "b", "our tea")]
    [InlineData(Languages.French, false, "b", "notre thé")]
    [InlineData(Languages.English, false, " 2 ", "Brimble's tea")]
    [InlineData(Languages.English, false, "c", "")]
    public void ATextIsFoundForWhoPlaysAndReads(Languages language, bool together, string key, string text)
    {
        Use("key;English_text;English_brimble_text;French_text", "a;tea;;thé", "b;our tea;Brimble's tea;notre thé", "2;wrong;;");
        (Localization.language, PlayerManager.Multiplayer) = (language, together);
        Assert.Equal(text, Translate(key).text);
    }

    [Fact]
    public void TranslatorsGetTheTableAndGiveItBack()
    {
        Use("key;category;description;Russian_text;English_tolvar_image", "a;Glyphs;note;чай;Arena/Flow/Art/ready.svg#ready", "b;Nonsense;;;");
        ExportCsv(file);
        var exported = File.ReadAllBytes(file);
        // The UTF-8 byte order mark.
        Assert.Equal([0xEF, 0xBB, 0xBF], exported[..3]);
        // The export writes the full set of columns, although the imported table had only five.
        Assert.Equal(83 + 1, File.ReadLines(file).First().Split(';').Length);

        ImportCsv(file);
        // `file` is overwritten here, which is why the first export was read into memory before.
        // Equal bytes mean that nothing was lost or reordered on the way.
        ExportCsv(file);
        Assert.Equal(exported, File.ReadAllBytes(file));
        var element = Find(1)!;
        Assert.Equal(("a", Categories.Glyphs, "note"), (element.key, element.category, element.description));
        Assert.Equal("чай", element.translations[(int)Languages.Russian].text);
    }

    /// <summary>
    /// Outer quotes are taken off only where the cell holds a semicolon, and doubled quotes inside
    /// it then become single ones. "Tea" without a semicolon keeps its quotes, as does a lone inch
    /// sign.
    /// </summary>
    [Theory]
    [InlineData("\"tea; then cake\"", "tea; then cake")]
    [InlineData("\"\"\"Tea\"\"; he said\"", "\"Tea\"; he said")]
    [InlineData("\"Tea\"", "\"Tea\"")]
    [InlineData("a 5\" cake", "a 5\" cake")]
    public void SemicolonsAndQuotesSurviveTheWayToTheTranslators(string cell, string text)
    {
        Use("key;English_text;description", $"a;{cell};note");
        Assert.Equal(text, Translate("a").text);
        ExportCsv(file);
        ImportCsv(file);
        // The description sits in another column, so it would be wrong if a semicolon in the text
        // had shifted the cells.
        Assert.Equal((text, "note"), (Translate("a").text, Find("a")!.description));
    }

    [Fact]
    public void ATextIsSetInItsOwnFaceOrThatOfItsCategoryOrLanguage()
    {
        // The font is sought in the row itself, then in the `Font_` row of its category, then in
        // `Font_All`. For Russian, c has its own, b takes that of `OptionMenu`, and a, whose
        // category has none, takes the general one.
        Use(
            "key;category;English_text;Russian_text;Russian_font",
            "Font_All;;;;all.ttf", "Font_Menu;OptionMenu;;;menu.ttf",
            "a;Glyphs;tea;чай;", "b;OptionMenu;tea;чай;", "c;OptionMenu;tea;чай;own.ttf");
        var (text, helper) = (new Text { Font = Fonts.Speech }, new LocalizationHelper());
        World.Add(new SceneObject("Label") { text, helper });

        Localization.language = Languages.Russian;
        Assert.Equal(("all", "menu", "own"), (FaceOf("a"), FaceOf("b"), FaceOf("c")));
        Localization.language = Languages.English;
        // No English font is given anywhere, so the label must go back to the face it had before
        // the Russian one.
        Assert.Equal(Fonts.Speech.Name, FaceOf("c"));

        string FaceOf(string key)
        {
            helper.ApplyTranslation(Find(key));
            return text.Font!.Name;
        }
    }

    [Fact]
    public void AWrongLineIsReportedAndLeftOut()
    {
        Use("key;English_text", "a;one;two", "", "b;three");
        Assert.Equal("three", Translate("b").text);
        Assert.Null(Find("a"));
        Assert.EndsWith("has a line with 3 cells instead of 2: a;one;two", log.Lines[0]);
        // The second log line already belongs to the lookup of a, so the empty row was skipped
        // without a report.
        Assert.Equal("Warning: Localization Key not found : a", log.Lines[1]);
    }

    [Theory]
    [InlineData("{who} drinks {what}", "Tolvar drinks tea")]
    [InlineData("{dish}", "tea and cake")]
    [InlineData("{Accept} and {nobody}\\n{", "<sprite=0> and {nobody}\n{")]
    [InlineData("{loop}", "{loop}")]
    public void PlaceholdersAreFilled(string text, string shown)
    {
        Use("key;English_text", $"text;{text}", "Drink;tea", "Accept;<sprite=0>");
        var label = new Text();
        var helper = new LocalizationHelper();
        World.Add(new SceneObject("Label") { label, helper });
        Assert.Equal("", label.Value);

        // "Tolvar" is marked with true and shown as it is, whereas "Drink" is looked up as a key
        // and gives "tea". Values may hold placeholders themselves: {dish} becomes "{what} and
        // cake" and then "tea and cake". {Accept} is filled from the table, an unknown name stays
        // as written, and {loop}, which names itself, must not be followed forever.
        helper.ApplyTranslation(
            Find("text"), new("who", "Tolvar", true), new("what", "Drink"), new("dish", "{what} and cake"), new("loop", "{loop}"));
        Assert.Equal(shown, label.Value);
    }

    [Fact]
    public void WhatHasNothingToShowIsHidden()
    {
        Use("key;English_text;English_image", "word;tea;", "sign;;Arena/Flow/Art/ready.svg#ready");
        var (text, image) = (new Text(), new Image());
        var helper = new LocalizationHelper("word") { textComponent = text, imageComponent = image };
        World.Add(new SceneObject("Sign") { text, image, helper });
        Assert.Equal((true, false), (text.Enabled, image.Enabled));

        // The same helper switches from a word to a picture, so the text has to be turned off as
        // well as the image on.
        helper.ApplyTranslation(Find("sign"));
        Assert.Equal((false, true), (text.Enabled, image.Enabled));
    }
}
