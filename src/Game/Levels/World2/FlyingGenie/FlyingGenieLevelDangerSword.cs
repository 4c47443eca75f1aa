namespace Game;

/// <summary>
/// The big paper knife that hangs high over the right edge. It falls, again and again, on whoever hides behind the genie, along a line that
/// is seen before the knife is.
/// </summary>
public sealed class FlyingGenieLevelDangerSword : AbstractPausableComponent
{
    private const float ForbiddenX = 540, EndY = -460, speed = 800;

    private static bool IsTriggered => PlayerManager.Living.Any(static player => player.transform.Position.X > ForbiddenX);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(fall_cr());
    }

    private IEnumerator<Wait> fall_cr()
    {
        var startPos = transform.Position2D;
        while (true)
        {
            yield return WaitUntil(static () => BrimbleTime.Delta > 0 && IsTriggered);
            animator!.Play("Attack");
            PlayHere("genie_sword_attack");
            yield return MoveTo(startPos.Set(y: EndY), speed);
            animator.Play("Off");
            transform.Position2D = startPos;
        }
    }
}
