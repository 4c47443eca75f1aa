namespace Game;

/// <summary>A pair of scissors that flies over the block like a stork.</summary>
public sealed class RetroArcadeBonusAlien : RetroArcadePasser
{
    private const float SPAWN_Y = 270;

    public void Init(int direction, LevelProperties.RetroArcade.Aliens p)
    {
        Arm(1);
        Pass(direction, SPAWN_Y, p.bonusMoveSpeed);
        PlayHere("arcade_bonus_enter");
    }
}
