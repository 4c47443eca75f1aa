using System.Reflection;

namespace Stage;

/// <summary>A second component of this class on the same object would fight with the first.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OnePerObjectAttribute : Attribute
{
    internal static bool Forbids(Component component, List<Component> present)
    {
        foreach (var other in present)
            if (other.GetType() == component.GetType() && !other.Gone)
                return component.GetType().GetCustomAttribute<OnePerObjectAttribute>() is not null;
        return false;
    }
}
