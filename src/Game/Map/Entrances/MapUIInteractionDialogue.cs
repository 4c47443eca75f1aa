namespace Game;

/// <summary>The button to press, over a walker's head.</summary>
public sealed class MapUIInteractionDialogue : AbstractUIInteractionDialogue
{
    private const float OFFSET_GLYPH = 10;

    protected override float PreferredWidth => base.PreferredWidth + OFFSET_GLYPH;

    internal static MapUIInteractionDialogue Template()
    {
        const string art = "Arena/Props/Art/prompt.svg";
        var (text, back, key) = (new Text(), new RectTransform(), BrimbleGlyph.Template(BrimbleButton.Accept));
        return new SceneObject("Prompt", new RectTransform())
        {
            new MapUIInteractionDialogue { tmpText = text, glyph = key.Get<BrimbleGlyph>()!, back = back },
            new SceneObject("Tail", new RectTransform()) { new Puppet(art, only: "tail-bottom") },
            new SceneObject("Back", back) { new Image(new(art, "back"), 14) },
            new SceneObject("Text", new RectTransform()) { text },
            key,
        }.Get<MapUIInteractionDialogue>()!;
    }

    public static MapUIInteractionDialogue Create(Properties properties, PlayerInput input, Vector2 offset)
    {
        var prompt = Map.Current!.MapResources.mapUIInteractionDialogue.InstantiateTemplate<MapUIInteractionDialogue>()!;
        prompt.Init(new(button: properties.button), input, offset);
        return prompt;
    }

    protected override void WhenCreated() => transform.SetParent(MapUI.Current!.sceneCanvas.Transform, Keep.Local);

    protected override void EachFrameLate()
    {
        if (target.IsAlive)
            transform.Position = new(target.Position2D + dialogueOffset, 0);
        else
            SceneObject.Destroy();
    }
}
