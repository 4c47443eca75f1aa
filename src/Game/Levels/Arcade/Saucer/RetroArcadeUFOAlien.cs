/*
 * Takes the hits for the saucer: as its child it moves along with it, jumps to the next x in
 * cyclePositionX when hit, and on dying calls OnAlienDie, which ends the wave.
 */
namespace Game;

/// <summary>The pilot, who bolts to another window at every hit.</summary>
public sealed class RetroArcadeUFOAlien : RetroArcadeEnemy
{
    private RetroArcadeUFO parent = null!;
    private float[] cyclePositionX = [];
    private int cyclePositionIndex;

    public RetroArcadeUFOAlien Init(RetroArcadeUFO parent, LevelProperties.RetroArcade.UFO p)
    {
        (this.parent, cyclePositionX, cyclePositionIndex) = (parent, p.cyclePositionX, Chance.Int(0, p.cyclePositionX.Length));
        Arm(p.hp, p.pointsGained, p.pointsBonus);
        transform.SetParent(parent.transform);
        return this;
    }

    public override void Die()
    {
        base.Die();
        parent.OnAlienDie();
    }

    protected override void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        base.OnDamageTaken(info);
        // The index keeps growing and the remainder wraps it: with three places, 2 is followed by
        // 3 % 3 = 0. The list must not be empty.
        transform.SetPosition(x: cyclePositionX[cyclePositionIndex++ % cyclePositionX.Length]);
        PlayHere("arcade_pilot_hop");
    }
}
