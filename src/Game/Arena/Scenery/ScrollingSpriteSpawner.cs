/*
 * Fills the stage with props, then keeps sending new ones in from the right. One routine, begun by
 * WhenCreated or StartLoop, picks a template by weight, copies it, places the copy and works out
 * the distance to the next. After that each copy moves and destroys itself through its own
 * OneTimeScrollingSprite.
 */
namespace Game;

/// <summary>Sends props across the stage from right to left, never the same twice running. It begins with the stage full.</summary>
public class ScrollingSpriteSpawner : AbstractPausableComponent
{
    private const float X_IN = 1280;

    /// <summary>Waits for <see cref="StartLoop"/>.</summary>
    public bool customStart;

    public float spawnY;
    /// <summary>
    /// Must be above zero, as the loop divides by it. A prop takes the value at its spawn, so a
    /// later change does not reach those under way.
    /// </summary>
    public float speed = 100;

    // Between one prop and the next.
    public float minSpacing = 50;
    public float averageSpacing = 100;

    public int sortingOrder;
    public ScrollingSpriteInfo[] spriteTemplates = [];

    protected bool pauseScrolling { get; private set; }

    private float Gap => MathUtils.ExpRandom(averageSpacing - minSpacing);

    public void StartLoop() => StartRoutine(loop_cr());

    /// <summary>Holds back new props; those on their way go on.</summary>
    public void HandlePausing(bool pause) => pauseScrolling = pause;

    protected virtual void OnSpawn(SceneObject obj) { }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!customStart)
            StartLoop();
    }

    private IEnumerator<Wait> loop_cr()
    {
        // As long as this lasts, props are put where they would have got to by now.
        var lead = (X_IN - OneTimeScrollingSprite.X_OUT) / speed;
        var spacing = Chance.Float(0, minSpacing) + Gap;
        ScrollingSpriteInfo? last = null;
        while (true)
        {
            // Looked at only between props: one whose wait has already begun still comes.
            while (pauseScrolling)
                yield return Wait.Frame;
            lead -= spacing / speed;
            if (lead <= 0)
            {
                yield return BrimbleTime.WaitForSeconds(this, -lead);
                lead = 0;
            }

            last = PickBut(last);
            var prop = last.sprite.SceneObject.Copy();
            var look = prop.Get<Renderer>()!;
            var width = look.Bounds.Width;
            look.Order = sortingOrder;
            prop.Transform.SetParent(transform, Keep.Local);
            prop.Transform.LocalPosition = new(X_IN - lead * speed + width / 2, spawnY, 0);
            prop.Add(new OneTimeScrollingSprite { speed = speed });
            // Counted from left edge to left edge, hence the width: 50 + 30 + 200 puts the next
            // prop 280 behind, with 80 free between them.
            spacing = minSpacing + Gap + width;
            OnSpawn(prop);
        }
    }

    private ScrollingSpriteInfo PickBut(ScrollingSpriteInfo? last)
    {
        // The walk skips the last one, so its weight is left out: with weights 1, 2, 1 and the
        // second just used, a lot up to 1 takes the first, up to 2 the third.
        var lot = Chance.Float(0, spriteTemplates.Sum(static info => info.weight) - (last?.weight ?? 0));
        foreach (var info in spriteTemplates)
            if (!ReferenceEquals(info, last) && (lot -= info.weight) <= 0)
                return info;
        // Reached when the only template was also the last, which then repeats.
        return spriteTemplates[^1];
    }

    public sealed record ScrollingSpriteInfo(Renderer sprite, float weight = 1)
    {
        public ScrollingSpriteInfo(Sprite picture, float weight = 1, SpriteLayer layer = SpriteLayer.Background)
            : this(Template(picture, layer), weight)
        {
        }

        private static Renderer Template(Sprite picture, SpriteLayer layer) =>
            new SceneObject(picture.Name) { new SpriteRenderer { Sprite = picture, SortingLayer = layer.ToString() } }.Get<Renderer>()!;
    }
}

/// <summary>Crosses the stage once, from right to left.</summary>
public sealed class OneTimeScrollingSprite : AbstractPausableComponent
{
    public const float X_OUT = -1280;

    public float speed;

    protected override void EachFrame()
    {
        if (transform.Position.X + Get<Renderer>()!.Bounds.Width / 2 <= X_OUT)
            SceneObject.Destroy();
        else
            transform.AddLocalPosition(x: -speed * BrimbleTime.Delta);
    }
}
