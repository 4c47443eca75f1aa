namespace Game;

/// <summary>Shows the glyph of a button. No screen has one yet.</summary>
public sealed class SymbolPicker : Component
{
    public LocalizationHelper? localizationHelper;
    public BrimbleButton button;

    public void ApplySymbol() => localizationHelper?.ApplyTranslation(Localization.Find(button.ToString()));

    protected override void WhenEnabled() => ApplySymbol();
}
