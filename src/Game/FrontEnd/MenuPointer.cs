namespace Game;

/// <summary>
/// A gloved hand beside a column of texts. What it points at is red and a little larger; it gets there at once, too fast, and swings back.
/// </summary>
public sealed class MenuPointer : AbstractSceneComponent
{
    private const float Distance = 38;
    private const float Stiffness = 900, Damping = 30, Poke = 700;
    private const float ChosenScale = 1.12f, GrowingSpeed = 25;

    private static readonly Color chosenColor = Color.Hex("#b9413f"), otherColor = PaperWord.Ink;

    private IReadOnlyList<Text> items = [];
    private int selection;
    private Vector2 speed;

    /// <summary>Beside the text, which has its own width in every language.</summary>
    private Vector2 Target
    {
        get
        {
            var (item, bounds) = (items[selection].Transform, items[selection].TextBounds);
            return new(item.LocalPosition.X + bounds.MinX * ChosenScale - Distance, item.LocalPosition.Y + bounds.Center.Y);
        }
    }

    internal static SceneObject Template() => new("Pointer") { new MenuPointer(), new Puppet("FrontEnd/Art/pointer.svg") };

    /// <param name="atOnce">The menu has just opened.</param>
    public void PointAt(IReadOnlyList<Text> items, int selection, bool atOnce = false)
    {
        (this.items, this.selection) = (items, selection);
        for (var i = 0; i < items.Count; i++)
            items[i].Color = i == selection ? chosenColor : otherColor;
        if (atOnce)
            (transform.LocalPosition, speed) = (new(Target, 0), default);
    }

    /// <summary>One on or back, over what is not offered and round at the ends.</summary>
    public static int Next(IReadOnlyList<Component> items, int selection, int step)
    {
        do
            selection = (selection + step + items.Count) % items.Count;
        while (!items[selection].SceneObject.Active);
        return selection;
    }

    /// <summary>Taps what is chosen.</summary>
    public void Tap() => speed.X += Poke;

    protected override void EachFrame()
    {
        if (items.Count == 0)
            return;
        var place = transform.LocalPosition.AsVector2();
        speed += ((Target - place) * Stiffness - speed * Damping) * Clock.Delta;
        transform.LocalPosition = new(place + speed * Clock.Delta, 0);
        for (var i = 0; i < items.Count; i++)
        {
            var scale = float.Lerp(items[i].Transform.LocalScale.X, i == selection ? ChosenScale : 1, GrowingSpeed * Clock.Delta);
            items[i].Transform.SetScale(scale, scale);
        }
    }
}
