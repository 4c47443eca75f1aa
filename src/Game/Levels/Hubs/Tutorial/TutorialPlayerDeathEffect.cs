namespace Game;

/// <summary>A fallen partner to practise on: however often it is saved or missed, it rises again.</summary>
public sealed class TutorialPlayerDeathEffect : PlayerDeathEffect
{
    private const float Highest = 270;

    private Vector3 startPos;

    public override void OnReviveParryAnimComplete() => FloatAgain();

    protected override void WhenStarted()
    {
        startPos = transform.Position;
        FloatAgain();
    }

    protected override void EachFrame()
    {
        if (transform.LocalPosition.Y >= Highest && !exiting)
            FloatAgain();
    }

    private void FloatAgain() => FloatFrom(PlayerId.PlayerOne, startPos.AsVector2());
}
