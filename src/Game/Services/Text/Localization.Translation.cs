namespace Game;

public static partial class Localization
{
    /// <summary>A text in one language, or a picture in its place.</summary>
    public sealed class Translation
    {
        public string text = "";

        /// <summary>A drawing beside the code, or a piece of one: "Arena/Flow/Art/ready.svg#ready".</summary>
        public string picture = "";

        public Sprite? image => field ??= picture.Split('#') switch
        {
            [""] => null,
            [var path, var piece] => new(path, piece),
            _ => new(picture),
        };

        public bool IsEmpty => text == "" && picture == "";

        /// <summary>With real line breaks.</summary>
        public string SanitizedText() => text.Replace("\\n", "\n");
    }
}
