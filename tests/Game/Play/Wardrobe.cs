/*
 * Walks the web of objects that hangs from a cast and returns the components it meets. Visit goes
 * from a component to its scene object, from there to the components below it, and through fields
 * and lists to whatever those hold. The shared set of known objects ends the circles that this
 * makes.
 */
using System.Collections;
using System.Reflection;

namespace Game.Tests;

/// <summary>All that can come on in a scene: who is there, and the templates that they hold in their fields.</summary>
public static class Wardrobe
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static List<Component> Of(IEnumerable<Component> cast)
    {
        // Compared by reference, so that two objects that count as equal are both visited.
        var known = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var component in cast)
            Visit(component, known);
        return [.. known.OfType<Component>()];
    }

    private static void Visit(object? value, HashSet<object> known)
    {
        switch (value)
        {
            case SceneObject sceneObject when known.Add(sceneObject):
                foreach (var component in sceneObject.GetAllInChildren<Component>(inactiveToo: true))
                    Visit(component, known);
                break;
            case Component component when known.Add(component):
                Visit(component.SceneObject, known);
                // DeclaredOnly shows just one type's own fields, so private ones of base classes
                // are found only by climbing, up to but without Component.
                for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
                    foreach (var field in type.GetFields(Own).Where(static field => !field.FieldType.IsPrimitive))
                        Visit(field.GetValue(component), known);
                break;
            // Strings and dictionaries are neither arrays nor IList, so their contents are passed
            // over.
            case IEnumerable items and (Array or IList):
                foreach (var item in items)
                    Visit(item, known);
                break;
        }
    }
}
