namespace Game;

/// <summary>A small card in the world: press this button here. It swells out of nothing, and back when it is closed.</summary>
public abstract class AbstractUIInteractionDialogue : AbstractSceneComponent
{
    private const float PADDINGH = 10, BackHeight = 51, Margin = 9;
    private const float Gone = 0.001f;

    public Text tmpText = null!;
    public BrimbleGlyph glyph = null!;
    public RectTransform back = null!;

    /// <summary>Whom it follows; without anyone the offset is a place in the world.</summary>
    protected Transform? target { get; set; }

    protected Vector2 dialogueOffset { get; private set; }

    protected virtual float OpenTime => 0.3f;

    protected virtual float CloseTime => 0.3f;

    protected virtual float PreferredWidth => tmpText.PreferredWidth + glyph.preferredWidth;

    public virtual void Init(Properties properties, PlayerInput player, Vector2 offset)
    {
        (target, dialogueOffset) = (player.transform, offset);
        var text = int.TryParse(properties.text, out _) ? Localization.Translate(properties.text).text : properties.text;
        tmpText.Value = text.ToUpperInvariant();
        (glyph.inputPlayerId, glyph.button) = ((int)player.playerId, properties.button);
        glyph.Init();
        transform.SetScale(0, 0);
        TweenValue(0, 1, OpenTime, EaseUtils.EaseType.easeOutBack, Open);
    }

    public void Close()
    {
        StopAllRoutines();
        TweenValue(transform.LocalScale.X, 0, CloseTime, EaseUtils.EaseType.easeInBack, Shrink);
    }

    /// <summary>The button may get another name meanwhile.</summary>
    private void Open(float scale)
    {
        var width = PreferredWidth + PADDINGH;
        back.SizeDelta = new(width, BackHeight);
        glyph.Transform.SetLocalPosition(x: tmpText.Value == "" ? 0 : (width - glyph.preferredWidth) / 2 - Margin);
        tmpText.Transform.SetLocalPosition(x: (tmpText.PreferredWidth - width) / 2 + Margin);
        transform.SetScale(scale, scale);
    }

    private void Shrink(float scale)
    {
        transform.SetScale(scale, scale);
        if (scale < Gone)
            SceneObject.Destroy();
    }

    /// <param name="text">What the button does here; a number is the id of a text.</param>
    public sealed class Properties(string text = "", BrimbleButton button = BrimbleButton.Accept)
    {
        public string text = text;
        public BrimbleButton button = button;
    }
}
