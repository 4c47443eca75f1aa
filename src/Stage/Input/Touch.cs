using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Stage;

/// <summary>Fingers on the screen itself; a laptop's pad is a mouse.</summary>
public static class Touch
{
    private static readonly Dictionary<ulong, Vector2> Fingers = [];

    /// <summary>Known from its first touch on: many have such a screen and never use it.</summary>
    public static bool HasScreen { get; private set; }

    public static bool IsTouched => Fingers.Count > 0;

    /// <summary>Where a finger lies on a piece of the interface, in that piece's own units.</summary>
    public static Vector2? On(RectTransform piece)
    {
        foreach (var finger in Fingers.Values)
            if (piece.IsAt(finger))
                return piece.FromWindow(finger);
        return null;
    }

    /// <summary>Also for scripts and tests.</summary>
    /// <param name="place">In the window's pixels, from its top left corner.</param>
    public static void Put(ulong finger, Vector2 place) => (Fingers[finger], HasScreen) = (place, true);

    public static void Lift(ulong finger) => Fingers.Remove(finger);

    internal static void Handle(in SDL_TouchFingerEvent e, bool isDown)
    {
        if (!isDown)
            Lift((ulong)e.fingerID);
        else if (SDL_GetTouchDeviceType(e.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
            Put((ulong)e.fingerID, Window.ToPicture(new Vector2(e.x, e.y) * Window.Glass));
    }

    internal static void Reset()
    {
        Fingers.Clear();
        HasScreen = false;
    }
}
