namespace Game;

/// <summary>A pinwheel, flung from the one on his brow.</summary>
public sealed class DragonLevelPeashot : BasicProjectile
{
    private const int COLOR_LAYER = 1;

    /// <param name="color">B for blue, P for pink; any other is orange.</param>
    public void SetColor(char color)
    {
        animator!.Play(color == 'B' ? "Blue" : "Orange", COLOR_LAYER);
        SetParryable(color == 'P');
    }
}

/// <summary>The flash with which it leaves him.</summary>
public sealed class DragonLevelPeashotFlash : AbstractPausableComponent
{
    internal const int Looks = 4;

    public void Flash()
    {
        transform.SetScale(y: MathUtils.PlusOrMinus());
        animator!.Play($"Flash_{Chance.Int(0, Looks) + 1}");
    }
}
