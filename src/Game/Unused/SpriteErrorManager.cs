namespace Game;

/// <summary>Now and then shows the spoilt twin of a picture, like an old film. No scene has one yet.</summary>
public sealed class SpriteErrorManager : AbstractSceneComponent
{
    private const string ERROR_STRING = "_error";

    public Pair[] errors = [];

    private SpriteRenderer? spriteRenderer;
    private string lastFrame = "";

    protected override void WhenCreated()
    {
        base.WhenCreated();
        spriteRenderer = Get<SpriteRenderer>();
        foreach (var pair in errors)
            pair.name = pair.sprite.Name.Replace(ERROR_STRING, "");
    }

    protected override void WhenSeen()
    {
        foreach (var pair in errors)
        {
            if (spriteRenderer?.Sprite?.Name != pair.name)
            {
                lastFrame = "";
                continue;
            }
            if (lastFrame != pair.name && Chance.Int(1, 101) >= pair.chance)
                return;
            spriteRenderer.Sprite = pair.sprite;
            lastFrame = pair.name;
            Log.Info(pair.name);
            return;
        }
    }

    /// <summary>A spoilt picture, named like the sound one with "_error" behind it.</summary>
    public sealed class Pair
    {
        public required Sprite sprite;

        /// <summary>One more than the times in a hundred that it shows.</summary>
        public int chance = 10;

        public string name = "";
    }
}
