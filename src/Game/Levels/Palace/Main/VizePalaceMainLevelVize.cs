using System.Numerics;

namespace Game;

/// <summary>The die. It turns from face to face, and a parry stops it on the one that it shows.</summary>
public sealed class VizePalaceMainLevelVize : ParrySwitch
{
    private const float DriftRadius = 20;

    public enum Roll { One, Two, Three }

    public Roll roll { get; private set; }

    public bool waitingToRoll { get; set; } = true;

    public override bool IsOffered
    {
        set
        {
            base.IsOffered = value;
            ParryPaint.Show(SceneObject, value);
        }
    }

    public void Init(LevelProperties.VizePalaceMain.Vize properties, Transform pivotPoint)
    {
        IsOffered = false;
        StartRoutine(move_cr(properties.movementSpeed, pivotPoint));
    }

    public void StartRoll()
    {
        animator!.SetTrigger("StartRoll");
        animator.SetBool("Reverse", Chance.Int(0, 2) == 0);
        IsOffered = waitingToRoll = true;
    }

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        base.OnParryPostPause(player);
        animator!.SetTrigger("Hit");
        IsOffered = false;
    }

    /// <summary>It has come to rest.</summary>
    public void PostRoll(Roll face)
    {
        (roll, waitingToRoll) = (face, false);
        VizePalaceMainLevelGameInfo.TURN_COUNTER++;
    }

    /// <summary>A figure of eight: round the pivot, then the other way round a point to its left.</summary>
    private IEnumerator<Wait> move_cr(float speed, Transform pivotPoint)
    {
        for (var angle = 0f; ; angle = (angle + speed * BrimbleTime.Delta) % (2 * MathF.Tau))
        {
            var (sin, cos) = MathF.SinCos(angle);
            transform.Position2D = pivotPoint.Position2D + DriftRadius * new Vector2(angle > MathF.Tau ? cos - 2 : -cos, sin);
            yield return Wait.Frame;
        }
    }
}
