namespace Game;

/// <summary>
/// A card that stands ajar before a hiding place. Whoever comes from the left sees it shut; only a look back from beyond finds it open.
/// </summary>
public sealed class StageFlap : AbstractSceneComponent
{
    /// <summary>From the hinge to the middle of the view, when the card is seen edge-on, and from then until it lies open.</summary>
    private const float EdgeOn = 160, Turn = 120;

    /// <param name="piece">Of the picture; otherwise all of it.</param>
    /// <param name="size">Its scale.</param>
    public static SceneObject Of(string picture, string? piece = null, float size = 1)
    {
        var card = new SpriteRenderer
        {
            Sprite = new(picture, piece, pivot: new(0, 0.5f)), SortingLayer = nameof(SpriteLayer.Effects), Order = -10,
        };
        return new("Flap") { new StageFlap(), new SceneObject("Card", scale: size) { card } };
    }

    protected override void EachFrameLate()
    {
        var beyond = Lookout.View.Center.X - transform.Position.X - EdgeOn;
        transform.SetScale(x: Math.Clamp(-beyond / Turn, -1, 1));
    }
}
