/*
 * Shows a button glyph with optional text, either following a player or fixed in the level. Create
 * makes an instance from the level's resources, switches on one of three tails, initialises it and
 * places it at once; after that EachFrame keeps it in place. The choice between following and
 * standing still rests on target: null means fixed. AbstractLevelInteractiveEntity opens these
 * prompts and closes them when they are no longer wanted.
 */
namespace Game;

/// <summary>The prompt over doors, signs and whoever wants to talk in a level.</summary>
public sealed class LevelUIInteractionDialogue : AbstractUIInteractionDialogue
{
    private const float TextSize = 24;
    private const float OFFSET_GLYPH = 27, OFFSET_GLYPH_ONLY = 7.3f;

    public SceneObject bottomTail = null!;
    public SceneObject leftTail = null!;
    public SceneObject rightTail = null!;

    /// <summary>
    /// Set in Create before Init, so the width is complete from then on.
    /// </summary>
    private float glyphOffsetAddition;

    public enum TailPosition
    {
        Right,
        Left,
        Bottom,
    }

    /// <summary>
    /// A prompt without text needs less room beside the key: 7.3 is added to the base width instead
    /// of 27.
    /// </summary>
    protected override float PreferredWidth =>
        base.PreferredWidth + (tmpText.Value == "" ? OFFSET_GLYPH_ONLY : OFFSET_GLYPH) + glyphOffsetAddition;

    internal static LevelUIInteractionDialogue Template()
    {
        const string art = "Arena/Props/Art/prompt.svg";
        var text = new Text { Size = TextSize, Color = PaperWord.Ink };
        var (back, key) = (new RectTransform(), BrimbleGlyph.Template(BrimbleButton.Accept));
        // The left and right tails become children of the back, anchored to its edges, so they
        // move out as it widens; the bottom one hangs on the prompt itself. They start hidden, and
        // Create shows the one it needs.
        var (bottom, left, right) =
            (Tail("tail-bottom", Anchor.Center), Tail("tail-left", Anchor.Left), Tail("tail-right", Anchor.Right));
        return new SceneObject("Prompt", new RectTransform())
        {
            new LevelUIInteractionDialogue
            {
                tmpText = text, glyph = key.Get<BrimbleGlyph>()!, back = back, bottomTail = bottom, leftTail = left, rightTail = right,
            },
            bottom,
            new SceneObject("Back", back) { new Image(new(art, "back"), 14), left, right },
            new SceneObject("Text", new RectTransform()) { text },
            key,
        }.Get<LevelUIInteractionDialogue>()!;

        static SceneObject Tail(string part, Vector2 anchor) =>
            new(part, new RectTransform(0, anchor: anchor), active: false) { new Puppet(art, only: part) };
    }

    /// <param name="offset">From the player, or from the middle of the world.</param>
    /// <param name="glyphOffsetAddition">More width.</param>
    public static LevelUIInteractionDialogue Create(
        Properties properties, PlayerInput player, Vector2 offset, float glyphOffsetAddition, TailPosition tailPosition, bool playerTarget)
    {
        var prompt = Level.Current!.LevelResources.levelUIInteractionDialogue.InstantiateTemplate<LevelUIInteractionDialogue>()!;
        prompt.glyphOffsetAddition = glyphOffsetAddition;
        var tail = tailPosition switch
        {
            TailPosition.Right => prompt.rightTail,
            TailPosition.Left => prompt.leftTail,
            _ => prompt.bottomTail,
        };
        tail.Active = true;
        prompt.Init(properties, player, offset);
        // Must come after Init, which is given the player; a null target makes Place read the
        // offset as a position in the world.
        if (!playerTarget)
            prompt.target = null;
        // Placed here too, so that it doesn't wait for its first frame to reach its spot.
        prompt.Place();
        return prompt;
    }

    protected override void WhenCreated() => transform.SetParent(LevelHUD.Current!.transform, Keep.Local);

    protected override void EachFrame() => Place();

    /// <summary>Where its player was last, if that one has left.</summary>
    private void Place()
    {
        // With a living target at (200, 50) and an offset of (0, 68) the prompt stands at (200,
        // 118). A target that is set but no longer alive matches neither branch, which leaves the
        // last position standing.
        if (target is null)
            transform.Position = new(dialogueOffset, 0);
        else if (target.IsAlive)
            transform.Position = new(target.Position.X + dialogueOffset.X, target.Position.Y + dialogueOffset.Y, 0);
    }
}
