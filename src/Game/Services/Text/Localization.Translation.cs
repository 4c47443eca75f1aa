namespace Game;

public static partial class Localization
{
    /// <summary>A text in one language, or a picture in its place.</summary>
    public sealed class Translation
    {
        public string text = "";

        /// <summary>A drawing beside the code, or a piece of one: "Arena/Flow/Art/ready.svg#ready".</summary>
        public string picture = "";

        /// <summary>A face of its own, below the program's folder.</summary>
        public string fontFile = "";

        // Carried along for translators; texts keep their own sizes.
        public string fontSize = "";
        public string fontAssetSize = "";

        /// <summary>Made anew each time, so that it belongs to the scene that asks.</summary>
        public Sprite? image => picture.Split('#') switch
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
