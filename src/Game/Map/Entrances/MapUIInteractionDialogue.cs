/*
 * Keeps a button prompt over a walker and pushes it aside when another prompt would cover it.
 * Create copies the map's template and fills it; WhenCreated hangs it on the interface canvas and
 * enters it in Shown, the list that all prompts share, and WhenDestroyed takes it out. Each late
 * frame it follows its target, or destroys itself once the target is gone.
 */
namespace Game;

/// <summary>The button to press, over a walker's head.</summary>
public sealed class MapUIInteractionDialogue : AbstractUIInteractionDialogue
{
    private const float OFFSET_GLYPH = 10;

    // Two prompts make room for each other
    private const float Gap = 6, Height = 70, Haste = 25;

    private static readonly List<MapUIInteractionDialogue> Shown = [];

    private float aside;

    /// <summary>It stays above this height, so as not to cover a face.</summary>
    public float Lowest { get; set; } = float.NegativeInfinity;

    protected override float PreferredWidth => base.PreferredWidth + OFFSET_GLYPH;

    /// <summary>
    /// Leaves out the shift aside, so that two prompts measure from where they belong and do not
    /// chase each other's shifts.
    /// </summary>
    private Vector2 Place => Vector2.Max(target!.Position2D + dialogueOffset, new(float.NegativeInfinity, Lowest));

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

    protected override void WhenCreated()
    {
        transform.SetParent(MapUI.Current!.sceneCanvas.Transform, Keep.Local);
        Shown.Add(this);
    }

    protected override void WhenDestroyed() => Shown.Remove(this);

    protected override void EachFrameLate()
    {
        if (!target.IsAlive)
        {
            SceneObject.Destroy();
            return;
        }

        // Eases toward the wanted shift: at 60 frames a second by about 0.42 of the way each
        // frame. The cap stops it from overshooting when a frame lasts longer than 0.04 seconds.
        aside = float.Lerp(aside, RoomToMake(), MathF.Min(1, Haste * Clock.Delta));
        transform.Position = new(Place + new Vector2(aside, 0), 0);
    }

    private float RoomToMake()
    {
        foreach (var other in Shown)
        {
            if (other.target == target || !other.target.IsAlive || MathF.Abs(other.Place.Y - Place.Y) > Height * Map.Unit)
                continue;
            var apart = Place.X - other.Place.X;
            // Half of both widths plus the gap, less the distance. With widths of 100 and 120 that
            // is 116; at 80 apart, 36 overlap, and each prompt moves 18 its own way. Directly
            // above each other they have no side, so the difference of the player ids gives them
            // opposite signs.
            var overlap = ((back.SizeDelta.X + other.back.SizeDelta.X) / 2 + Gap) * Map.Unit - MathF.Abs(apart);
            if (overlap > 0)
                return (apart == 0 ? glyph.inputPlayerId - other.glyph.inputPlayerId : MathF.Sign(apart)) * overlap / 2;
        }

        return 0;
    }
}
