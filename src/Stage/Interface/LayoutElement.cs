namespace Stage;

/// <summary>Tells a layout group how much room its object wants, in place of what is on it.</summary>
public sealed class LayoutElement : Component
{
    public float? PreferredWidth;
    public float? PreferredHeight;
}
