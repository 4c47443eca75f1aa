namespace Game;

/// <summary>The end of one of the queen's arms, which runs along the floor.</summary>
public sealed class RetroArcadeQShipTentacle : RetroArcadePasser
{
    private const float SPAWN_Y = -140, OFFSCREEN_Y = -250;

    public void Init(int direction, float speed)
    {
        Arm(1);
        Pass(direction, SPAWN_Y, speed);
        PlayHere("arcade_tentacle");
    }

    public override void Die()
    {
        Darken();
        Leave(OFFSCREEN_Y);
    }
}
