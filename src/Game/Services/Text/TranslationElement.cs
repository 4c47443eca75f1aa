/*
 * Holds a text's translations in three arrays, each indexed by the number of the language. The
 * choice goes by language first and variant second, so a shared French text wins over an English
 * Brimble one. If neither the present language nor English has anything, the result is the empty
 * shared English entry, not null.
 */
namespace Game;

/// <summary>One text of the game in all its languages, with variants for who plays alone.</summary>
public sealed class TranslationElement : Asset
{
    public int id;
    public string key = "";
    public Localization.Categories category;

    /// <summary>A note for translators.</summary>
    public string description = "";

    public Localization.Translation[] translations = InEachLanguage();
    public Localization.Translation[] translationsBrimble = InEachLanguage();
    public Localization.Translation[] translationsTolvar = InEachLanguage();

    /// <summary>What to show now.</summary>
    public Localization.Translation translation =>
        In(Localization.language) ?? In(Localization.Languages.English) ?? translations[(int)Localization.Languages.English];

    /// <summary>
    /// A new object for each language, so that writing one leaves the others alone.
    /// </summary>
    private static Localization.Translation[] InEachLanguage() =>
        [.. Enum.GetValues<Localization.Languages>().Select(_ => new Localization.Translation())];

    /// <summary>
    /// For one player a Brimble text goes before a Tolvar text, and both before the shared one;
    /// null if all are empty.
    /// </summary>
    private Localization.Translation? In(Localization.Languages language)
    {
        Localization.Translation[][] variants =
            PlayerManager.Multiplayer ? [translations] : [translationsBrimble, translationsTolvar, translations];
        return variants.Select(variant => variant[(int)language]).FirstOrDefault(translation => !translation.IsEmpty);
    }
}
