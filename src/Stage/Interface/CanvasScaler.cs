using System.Numerics;

namespace Stage;

/// <summary>Beside a canvas on the whole window: how many units that has. The height decides; the width is as wide as the window.</summary>
[OnePerObject]
public sealed class CanvasScaler : Component
{
    public Vector2 ReferenceResolution = new(Window.DesignWidth, Window.DesignHeight);
}
