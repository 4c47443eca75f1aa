namespace Game;

/// <summary>The player's picture itself: who lies in front, tints, and the blinking of those who can't be hurt.</summary>
public partial class LevelPlayerAnimationController
{
    // Invulnerable
    protected virtual float FlashDelay => 0.417f;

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

    /// <summary>It outlasts the pink of a parry.</summary>
    public void SetMaterial(Material material)
    {
        wornMaterial = material;
        if (renderer.Material != Material.Pink)
            renderer.Material = material;
    }

    public void SetOldMaterial() => SetMaterial(Material.Normal);

    public void SetColor(Color color) => renderer.SetTint(color);

    public void SetColorOverTime(Color color, float time)
    {
        colorRoutine?.Stop();
        colorRoutine = StartRoutine(renderer.tint_cr(color, time));
    }

    public void SetAlpha(float alpha) => renderer.SetOpacity(alpha);

    private IEnumerator<Wait> flash_cr()
    {
        while (true)
        {
            while (!Flashing)
                yield return Wait.Frame;
            yield return BrimbleTime.WaitForSeconds(this, FlashDelay);
            for (var flicker = PlayerLooks.flicker_cr(renderer, () => Flashing); flicker.MoveNext();)
                yield return flicker.Current;
            yield return Wait.Frame;
        }
    }
}
