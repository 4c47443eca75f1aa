/*
 * Runs one attack from start to end in move_cr: rise, fly to endPos, turn there, whirl, then fly
 * off at a player. The animator is only told when to whirl and when to streak; the path and the
 * angles are set here.
 */
using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A paper knife. It takes its place, turns, whirls, and flies at a player.</summary>
public sealed class FlyingGenieLevelSword : FlyingGenieLevelTreasure
{
    private const float spinRotationOffset = 35, swordRotationSpeed = 200, fastSpinTime = 0.55f;

    public void Init(Vector2 endPos, Swords properties, PlayerTarget player)
    {
        PlayHere("genie_chest_sword_spawn");
        StartRoutine(move_cr(endPos, properties, player));
    }

    private IEnumerator<Wait> move_cr(Vector2 endPos, Swords properties, PlayerTarget player)
    {
        transform.Angle = 90;
        yield return StartRoutine(rise_cr());
        transform.Angle = transform.Position2D.AngleTo(endPos);
        yield return MoveTo(endPos, properties.swordSpeed);

        var turning = EveryStep(seconds => transform.Angle += swordRotationSpeed * seconds);
        yield return WaitFor(properties.attackDelay);
        // Stopped first, or it would go on adding to the angles set below.
        turning.StopNested();

        PlayHere("genie_chest_sword_attack");
        transform.Angle = spinRotationOffset;
        animator!.SetTrigger("Spin");
        // Two and a half rounds of the 0.22 s Spin clip.
        yield return WaitFor(fastSpinTime);
        animator.SetTrigger("Attack");
        // Aimed once; the flight does not follow the player.
        transform.Angle = transform.Position2D.AngleTo(player.Position);
        FlyAhead(properties.swordSpeed);
    }
}
