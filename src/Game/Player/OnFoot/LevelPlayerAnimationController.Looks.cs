namespace Game;

/// <summary>The player's picture itself: who lies in front, tints, and the blinking of those who can't be hurt.</summary>
public sealed partial class LevelPlayerAnimationController
{
    // Invulnerable
    private const float FlashDelay = 0.417f;
    private const float FaintTime = 0.05f, ClearTime = 0.2f;
    private const float Faint = 0.3f;

    public void SetSpriteProperties(SpriteLayer layer, int order) => (renderer.SortingLayer, renderer.Order) = (layer.ToString(), order);

    /// <summary>The first player in front of the second.</summary>
    public void ResetSpriteProperties() => SetSpriteProperties(SpriteLayer.Player, IsBrimble ? 1 : -1);

    /// <summary>Frozen with fear, and turned round if what it fears is behind.</summary>
    public void ScaredSprite(bool facingLeft)
    {
        Enabled = false;
        if (facingLeft)
            transform.SetScale(x: -transform.LocalScale.X);
        Play("Scared");
    }

    public void SetMaterial(Material material) => renderer.Material = material;

    public void SetOldMaterial() => renderer.Material = ownMaterial;

    public void SetColor(Color color) => renderer.Color = color.WithAlpha(renderer.Color.A);

    public void SetColorOverTime(Color color, float time)
    {
        colorRoutine?.Stop();
        colorRoutine = StartRoutine(setColor_cr(color, time));
    }

    public void SetAlpha(float alpha) => renderer.Color = renderer.Color.WithAlpha(alpha);

    private IEnumerator<Wait> setColor_cr(Color end, float time)
    {
        var start = renderer.Color;
        for (var t = 0f; t < time; t += BrimbleTime.Delta)
        {
            SetColor(Color.Lerp(start, end, t / time));
            yield return Wait.Frame;
        }
        SetColor(end);
    }

    private IEnumerator<Wait> flash_cr()
    {
        while (true)
        {
            while (!Flashing)
                yield return Wait.Frame;
            yield return BrimbleTime.WaitForSeconds(this, FlashDelay);
            while (Flashing)
            {
                SetAlpha(Faint);
                for (var t = 0f; Flashing && t < FaintTime; t += LocalDeltaTime)
                    yield return Wait.Frame;
                SetAlpha(1);
                for (var t = 0f; Flashing && t < ClearTime; t += LocalDeltaTime)
                    yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
    }
}
