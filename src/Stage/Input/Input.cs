using SDL;

namespace Stage;

/// <summary>What the players do with their hands: keyboard, mouse and gamepads.</summary>
public static class Input
{
    /// <summary>The window hands over every event it polls; input takes what concerns it.</summary>
    internal static void Handle(in SDL_Event e)
    {
    }
}
