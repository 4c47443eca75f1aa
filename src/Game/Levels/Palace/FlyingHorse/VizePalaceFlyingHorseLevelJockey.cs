namespace Game;

/// <summary>A pawn in racing silks, who takes the shots meant for the horse. The one in the cloak sits on a spring.</summary>
public sealed class VizePalaceFlyingHorseLevelJockey : AbstractCollidableObject
{
    private const float Top = 360;

    public void Init(float hp, int caddy)
    {
        GiveHealth(hp, KillJockey, survivesZero: true);
        animator!.SetInt("Caddy", caddy);
    }

    /// <summary>The leap is his own: his horse may be gone before it ends.</summary>
    public void Leap(float speed) => StartRoutine(leap_cr(speed));

    private void KillJockey() => SceneObject.Destroy();

    private IEnumerator<Wait> leap_cr(float speed)
    {
        animator!.SetTrigger("Attack");
        yield return WaitForState("CloakedAttack_End");
        if (!HurtsOnTouch)
            yield break;
        transform.SetParent(null);
        yield return MoveTo(new(transform.Position.X, Top), speed);
        KillJockey();
    }
}
