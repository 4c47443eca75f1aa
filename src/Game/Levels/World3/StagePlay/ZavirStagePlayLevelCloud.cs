namespace Game;

/// <summary>A cloud on a wire, drawn across the storm again and again. Its shadow falls away from the middle of the stage.</summary>
public sealed class ZavirStagePlayLevelCloud : AbstractPausableComponent
{
    private const float Speed = 30, EndX = 1140, ShadowSpeed = 1.3f, ShadowReach = 5;

    public Transform shadow = null!;

    protected override void EachFrame()
    {
        var x = transform.Position.X - Speed * LocalDeltaTime;
        transform.SetPosition(x: x > -EndX ? x : EndX);
        var outwards = MathF.Sign(x) * ShadowReach;
        shadow.SetLocalPosition(x: MathUtils.MoveTowards(shadow.LocalPosition.X, outwards, ShadowSpeed * LocalDeltaTime));
    }
}
