namespace Game;

/// <summary>A clockwork bee that crosses over the robots.</summary>
public sealed class RetroArcadeBonusRobot : RetroArcadePasser
{
    private const float SPAWN_Y = 250;

    public void Init(int direction, LevelProperties.RetroArcade.Robots p)
    {
        Arm(p.bonusHp, p.pointsGained, p.pointsBonus);
        Pass(direction, SPAWN_Y, p.bonusMoveSpeed);
        PlayHere("arcade_bonus_enter");
    }
}
