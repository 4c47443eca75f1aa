namespace Game;

/// <summary>The kind of players that a level creates.</summary>
public enum PlayerMode
{
    Level,
    Plane,
    Arcade,
    Custom = 10000000,
}
