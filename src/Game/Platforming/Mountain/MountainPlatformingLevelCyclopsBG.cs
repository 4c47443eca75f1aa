/*
 * Gives the background giant its moves: turning, blinking, dropping rocks, diving and coming up.
 * MountainPlatformingLevelCyclopsRocks decides when it acts, walks it while isWalking is set, and
 * marks it dead. A dive ends either with the Continue trigger or, when dead, with the object
 * switched off, which the other class waits for.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>The giant behind the path, up to its belt in cloud. It dives for rocks, and comes up where a player is.</summary>
public sealed class MountainPlatformingLevelCyclopsBG : AbstractPausableComponent
{
    /// <summary>Its drawing stands half of this beside its object.</summary>
    public const float TurnShift = 47;

    private const float RocksAboveView = 200;

    public MountainPlatformingLevelRock projectile = null!;
    public float rockDelay, rockSpeed;
    public int rockCount;

    /// <summary>How deep it dives.</summary>
    public float sizeY;

    /// <summary>
    /// Height to come back up to, taken at the start; dives are measured from it, so they do not
    /// add up.
    /// </summary>
    private float startY;
    private int untilBlink;

    public bool isDead { get; set; }
    public bool isWalking { get; private set; }

    public void StartWalking() => isWalking = true;

    public void StopWalking() => isWalking = false;

    public void OnTurn()
    {
        transform.SetScale(x: -transform.LocalScale.X);
        // The sign is read after the flip: from scale 1 to -1 it moves +47, and back again -47, so
        // two turns cancel out.
        transform.AddPosition(x: transform.LocalScale.X > 0 ? -TurnShift : TurnShift);
    }

    public void BlinkMaybe()
    {
        // Counts calls, not time: a draw of 3 lets three calls pass and blinks on the fourth.
        if (untilBlink-- > 0)
            return;
        untilBlink = Chance.Int(3, 6);
        animator!.Play("Blink");
    }

    public void DropRocks()
    {
        var view = Lookout.View;
        for (var i = 0; i < rockCount; i++)
        {
            // Columns are laid from the left edge of the view, each rock centred in its own: the
            // first at half a width, the third at 2.5 widths. Delays grow by rockDelay, and the
            // first has none.
            var fallPos = new Vector2(view.MinX + MountainPlatformingLevelRock.Width * (i + 0.5f), view.MaxY + RocksAboveView);
            projectile.Create(transform.Position2D, fallPos, rockSpeed, rockDelay * i);
        }
    }

    public void SlideUp()
    {
        // A dead giant must stay down, or slide_down_cr would switch it off in plain view.
        if (isDead)
            return;
        transform.SetPosition(x: PlayerTarget.NextCenter().X);
        TweenPositionY(transform.Position.Y, startY, 0.4f, EaseType.linear);
    }

    public void SlideDown() => StartRoutine(slide_down_cr());

    protected override void WhenStarted() => (startY, untilBlink) = (transform.Position.Y, Chance.Int(3, 6));

    private IEnumerator<Wait> slide_down_cr()
    {
        yield return TweenPositionY(transform.Position.Y, startY - sizeY, 0.8f, EaseType.linear);
        if (isDead)
            SceneObject.Active = false;
        else
            DoAfter(0.8f, () => animator!.SetTrigger("Continue"));
    }
}
