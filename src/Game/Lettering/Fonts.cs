namespace Game;

/// <summary>The game's own faces; menus are set in <see cref="Font.Standard"/>.</summary>
public static class Fonts
{
    // First of all, because the faces are made of them.
    private static readonly LetterLook[] Cuts = [new(' ', -1.5f), new(' ', 1.5f, 0.02f), new(' ', 0, -0.02f, 1.05f)];

    /// <summary>The signs that stand for the cuts of each letter in speech; the commonest letters have a third.</summary>
    public static readonly string[] LetterCuts =
        "aA* bB( cC) dD eE& fF gG hH- iI jJ kK lL% mM nN^ oO+ pP qQ rR@ sS# tT$ uU vV wW xX yY zZ".Split(' ');

    /// <summary>For numbers within speech: its own face draws other things in their place.</summary>
    public static readonly Font Numbers = new("Interface/Fonts/Fraunces-Black.ttf") { Name = "BrimbleNumbers-Bold SDF" };

    /// <summary>
    /// For speech bubbles: capitals in two or three cuts each, as if set by hand. Small and capital letters and some other signs are
    /// the cuts of one letter, and brackets are thin blanks; whoever shows a text mixes them.
    /// </summary>
    public static readonly Font Speech = new("Interface/Fonts/Fraunces-SemiBold.ttf") { Name = "Speech", Looks = CutLetters() };

    private static Dictionary<int, LetterLook> CutLetters()
    {
        var looks = new Dictionary<int, LetterLook>();
        foreach (var cuts in LetterCuts)
            Add(cuts[1], cuts);
        for (var letter = 'à'; letter <= 'ž'; letter++)
            if (char.ToUpperInvariant(letter) is var capital && capital != letter)
                Add(capital, $"{letter}{capital}");
        Add('-', ":;");
        Add('!', "!1");
        Add('~', "~`");
        Add('\'', "'\"");
        Add('.', ".>");
        Add(',', ",<");
        Add('?', "?/");
        looks['['] = new(' ', Scale: 0.15f);
        looks['{'] = new(' ', Scale: 0.3f);
        looks[']'] = new(' ', Scale: 0.9f);
        looks['}'] = new(' ', Scale: 1.15f);
        return looks;

        void Add(char shown, string signs)
        {
            for (var i = 0; i < signs.Length; i++)
                looks[signs[i]] = Cuts[i] with { Letter = shown };
        }
    }
}
