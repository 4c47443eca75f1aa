/*
 * Puts the translation found under the button's name on a label, when enabled or when ApplySymbol
 * is called.
 */
namespace Game;

/// <summary>Shows the glyph of a button.</summary>
public sealed class SymbolPicker : Component
{
    public LocalizationHelper? localizationHelper;
    public BrimbleButton button;

    public void ApplySymbol() => localizationHelper?.ApplyTranslation(Localization.Find(button.ToString()));

    protected override void WhenEnabled() => ApplySymbol();
}
