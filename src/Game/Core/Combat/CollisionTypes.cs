namespace Game;

public enum CollisionPhase
{
    Enter,
    Stay,
    Exit,
}

/// <summary>What scene objects are tagged with, by name.</summary>
public enum Tags
{
    Untagged,
    Respawn,
    Finish,
    EditorOnly,
    MainCamera,
    Player,
    GameController,
    Wall,
    Ceiling,
    Ground,
    Enemy,
    PlayerProjectile,
    EnemyProjectile,
    Parry,
    ParrySwitch,
    Player_Map,
}

/// <summary>The layers that decide who can touch whom. The bounds are the tags Wall, Ceiling and Ground plus 11.</summary>
public enum Layers
{
    Default = 0,
    TransparentFX = 1,
    Ignore_Raycast = 2,
    Water = 4,
    UI = 5,
    Player = 8,
    PlayerHurt = 9,
    Loader = 10,
    PlayerTrigger = 11,
    Projectile = 12,
    ProjectileNoClip = 13,
    Unshootable = 14,
    HUD = 15,
    Bounds_Walls = 18,
    Bounds_Ceiling = 19,
    Bounds_Ground = 20,
    Editor_Locked = 30,
    Renderer = 31,
}
