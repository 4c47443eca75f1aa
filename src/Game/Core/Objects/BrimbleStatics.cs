namespace Game;

/// <summary>The visible world, centred on the origin.</summary>
public static class BrimbleStatics
{
    public const int WIDTH = 1280;
    public const int HEIGHT = 720;
    public const int LEFT = -640;
    public const int RIGHT = 640;
    public const int TOP = 360;
    public const int BOTTOM = -360;
    public const int FPS = 60;
}
