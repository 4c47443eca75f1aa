namespace Game;

/// <summary>A clockwork dodgem, folded from ride tickets, that dodges nothing, on the floor or on the ceiling. It cannot be hurt.</summary>
public sealed class FunhousePlatformingLevelCar : AbstractCollidableObject
{
    private const float Offstage = 50;

    private float speed;

    public float Width => Get<BoxCollider>()!.Size.X;

    /// <summary>The warning rides on the right edge of the view.</summary>
    public static void Honk(Effect sign, float y, bool isTop)
    {
        AudioManager.Play("funhouse_car_honk_sweet");
        sign.Create(new(Lookout.View.MaxX, y, 0), new(1, isTop ? -1 : 1, 1)).transform.SetParent(BrimbleLevelCamera.Current!.transform);
    }

    /// <param name="variant">Any count: the paints come round again.</param>
    public FunhousePlatformingLevelCar Init(bool isTop, float speed, int variant)
    {
        this.speed = speed;
        transform.SetScale(y: isTop ? -1 : 1);
        animator!.Play(FunhouseToyPuppets.Paints[variant % FunhouseToyPuppets.Paints.Length]);
        PlayLoopHere("funhouse_car_idle");
        return this;
    }

    protected override void EachStep()
    {
        transform.AddPosition(x: -speed * BrimbleTime.FixedDelta);
        if (transform.Position.X <= Lookout.View.MinX - Width - Offstage)
            SceneObject.Destroy();
    }
}
