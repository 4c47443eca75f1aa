/*
 * Moves and scales its own object to fit the main camera. EachFrame and EachFrameLate both call
 * Center, so a camera that moves between them is still met in the same frame. The setters and
 * ResetSprites work on spriteRenderers and leave the placing alone.
 */
namespace Game;

/// <summary>
/// Keeps pictures of 1280 by 720 over the whole view, wherever the camera goes and however it zooms. No scene has one yet.
/// </summary>
public sealed class PlayerScreenEffectController : AbstractSceneComponent
{
    private const int BehindThePlayers = -2010;

    public bool dontCenter;
    public SpriteRenderer[] spriteRenderers = [];

    public void SetSpriteLayer(int index, SpriteLayer layer) => spriteRenderers[index].SortingLayer = layer.ToString();

    public void SetSpriteOrder(int index, int order) => spriteRenderers[index].Order = order;

    public void ResetSprites()
    {
        for (var i = 0; i < spriteRenderers.Length; i++)
        {
            SetSpriteLayer(i, SpriteLayer.Player);
            // The first gets -2010, the second -2011, and so on, so no two share an order.
            SetSpriteOrder(i, BehindThePlayers - i);
            spriteRenderers[i].Sprite = null;
        }
    }

    protected override void EachFrame() => Center();

    protected override void EachFrameLate() => Center();

    private void Center()
    {
        if (dontCenter || Camera.Main is not { } camera)
            return;
        // An OrthographicSize equal to TOP gives scale 1, twice that gives 2.
        var size = camera.OrthographicSize / BrimbleStatics.TOP;
        transform.SetPosition(camera.Transform.Position.X, camera.Transform.Position.Y);
        transform.SetScale(size, size);
    }
}
