/*
 * Duplicates a tree in two passes that share one table of originals and their counterparts. Mirror
 * builds the new objects, transforms and components and enters them; Fill then walks the same tree
 * and copies field values, and CopyValue asks the table whether a reference has a counterpart
 * already. What a class needs is worked out in a Plan that all threads share, while the table is
 * reused within one thread. Copy runs the passes in that order and places the new root last.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Stage;

/// <summary>
/// Copies a scene object with everything below it. References inside the tree point into the copy; assets, other objects and
/// templates stay shared; records and lists are copied deeply, or two players would share one quiver.
/// </summary>
internal sealed class Copying
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Plan> Plans = [];
    private static readonly ConcurrentDictionary<string, string> CloneNames = [];
    /// <summary>
    /// MemberwiseClone is protected, so it is looked up by reflection once and called through a
    /// delegate from then on.
    /// </summary>
    private static readonly Func<object, object> Clone =
        typeof(object).GetMethod(nameof(MemberwiseClone), OwnFields)!.CreateDelegate<Func<object, object>>();

    // Shots are copied all the time, and the table is larger than most of them.
    [ThreadStatic]
    private static Copying? idle;

    /// <summary>
    /// Compares by reference, since records may count as equal by value: two equal quivers must
    /// become two copies, not one.
    /// </summary>
    private readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public static SceneObject Copy(SceneObject original)
    {
        var copying = idle ?? new();
        // Taken out while in use, so a copy begun inside this one, say by a constructor, gets a
        // table of its own. If copying throws, the half-filled table isn't put back.
        idle = null;
        var copy = copying.Mirror(original);
        copy.Name = CloneNames.GetOrAdd(original.Name, static name => name + "(Clone)");
        copying.Fill(original);
        copying.copies.Clear();
        idle = copying;
        copy.Transform.Leave(original.Transform.Parent);
        // The new root hangs under no parent, so the original's world values become its local
        // ones. An original at 1 under an unturned, unscaled parent at 10 gives a copy at 11.
        // Children keep their local values from Mirror.
        copy.Transform.LocalPosition = original.Transform.Position;
        copy.Transform.LocalEulerAngles = original.Transform.EulerAngles;
        copy.Transform.LocalScale = original.Transform.WorldScale;
        return copy;
    }

    /// <summary>First the empty tree, so that every reference into it finds its counterpart.</summary>
    private SceneObject Mirror(SceneObject original)
    {
        // A Plan leaves out the fields that Transform itself declares, so place, angles and scale
        // are carried over by hand here.
        var transform = (Transform)Plan.For(original.Transform.GetType()).Create();
        transform.LocalPosition = original.Transform.LocalPosition;
        transform.LocalEulerAngles = original.Transform.LocalEulerAngles;
        transform.LocalScale = original.Transform.LocalScale;
        var copy = new SceneObject(original.Name, tag: original.Tag, layer: original.Layer, active: original.Active, transform: transform);
        copies.Add(original, copy);
        copies.Add(original.Transform, transform);
        foreach (var component in original.Components)
        {
            // Fill must skip the same components, or it would look for a twin that was never
            // entered.
            if (component.Gone)
                continue;
            var twin = (Component)Plan.For(component.GetType()).Create();
            copy.Add(twin);
            copies.Add(component, twin);
        }
        foreach (var child in original.Transform.ChildList)
            copy.Add(Mirror(child.SceneObject));
        return copy;
    }

    private void Fill(SceneObject original)
    {
        CopyFields(original.Transform, copies[original.Transform]);
        foreach (var component in original.Components)
        {
            if (component.Gone)
                continue;
            var twin = (Component)copies[component];
            // A Plan doesn't reach this private state of Component. The twin isn't created yet, so
            // the setter makes no callback.
            twin.Enabled = component.Enabled;
            CopyFields(component, twin);
        }
        foreach (var child in original.Transform.ChildList)
            Fill(child.SceneObject);
    }

    private void CopyFields(object from, object to)
    {
        var plan = Plan.For(from.GetType());
        plan.CopyPlainFields(from, to);
        foreach (var field in plan.DeepFields)
            field.SetValue(to, CopyValue(field.GetValue(from)));
    }

    private object? CopyValue(object? value)
    {
        if (value is null || Plan.IsShared(value.GetType()))
            return value;
        // Besides parts of the tree this finds records met before: two fields that hold one list
        // hold one copied list afterwards.
        if (copies.TryGetValue(value, out var known))
            return known;
        // A scene part without an entry lies outside the tree, so original and copy refer to the
        // same one.
        if (value is Mortal)
            return value;

        switch (value)
        {
            case Array array:
                var copiedArray = (Array)array.Clone();
                // Entered before its elements are copied, as lists, dictionaries and records are
                // too: one that leads back to itself then finds its copy instead of recursing
                // without end.
                copies.Add(array, copiedArray);
                if (!Plan.IsShared(array.GetType().GetElementType()!))
                    for (var i = 0; i < array.Length; i++)
                        copiedArray.SetValue(CopyValue(array.GetValue(i)), i);
                return copiedArray;
            case IDictionary dictionary:
                var copiedDictionary = (IDictionary)Plan.For(value.GetType()).Create();
                copies.Add(dictionary, copiedDictionary);
                foreach (DictionaryEntry entry in dictionary)
                    copiedDictionary.Add(CopyValue(entry.Key)!, CopyValue(entry.Value));
                return copiedDictionary;
            case IList list:
                var copiedList = (IList)Plan.For(value.GetType()).Create();
                copies.Add(list, copiedList);
                foreach (var item in list)
                    copiedList.Add(CopyValue(item));
                return copiedList;
            default:
                // A plain record: all of it counts, whatever it hides.
                var copy = Clone(value);
                // Each read of a struct field makes a new box, which a table that compares
                // references could never find again.
                if (!value.GetType().IsValueType)
                    copies.Add(value, copy);
                // The clone already has every field; only these still point to what the original
                // holds.
                foreach (var field in Plan.For(value.GetType()).DeepFields)
                    field.SetValue(copy, CopyValue(field.GetValue(value)));
                return copy;
        }
    }

    /// <summary>What copying a class takes, worked out once.</summary>
    private sealed class Plan
    {
        // Shots and sparks reach it soon, most others never.
        private const int Often = 20;

        private static readonly ConcurrentDictionary<Type, bool> Shared = [];

        private readonly Type type;
        private readonly List<FieldInfo> plainFields = [];
        private Action<object, object>? copyPlainFields;
        private int timesCopied;

        private Plan(Type type)
        {
            this.type = type;
            var isPart = typeof(Mortal).IsAssignableFrom(type);
            // Private fields of a base class don't show up in a derived one, so each level is read
            // by itself. Stopping at Component and Transform keeps their own state, such as being
            // created or started, out of copies.
            for (var level = type; level is not null && level != typeof(Component) && level != typeof(Transform); level = level.BaseType)
                foreach (var field in level.GetFields(OwnFields))
                    if (!isPart || IsAuthored(field))
                        (IsShared(field.FieldType) ? plainFields : DeepFields).Add(field);
        }

        /// <summary>Their values need copies of their own.</summary>
        public List<FieldInfo> DeepFields { get; } = [];

        /// <summary>
        /// Two threads may both build a plan for one type at first, but GetOrAdd hands the same one
        /// to both.
        /// </summary>
        public static Plan For(Type type) => Plans.GetOrAdd(type, static type => new(type));

        /// <summary>Values without references, and what everyone may hold together.</summary>
        public static bool IsShared(Type type) => Shared.GetOrAdd(type, FindIfShared);

        /// <summary>It needs a constructor without arguments.</summary>
        public object Create() => Activator.CreateInstance(type, nonPublic: true)!;

        /// <summary>One by one, each value leaves a box behind. Code that does without is worth making for what is copied often.</summary>
        public void CopyPlainFields(object from, object to)
        {
            // Exactly the twentieth call makes the code, so only one thread does, even if several
            // copy at once; the others go on by reflection until it is there. Only parts of the
            // tree come here, which are classes, as the casts in MakeCode need.
            if (copyPlainFields is null && Interlocked.Increment(ref timesCopied) == Often)
                copyPlainFields = MakeCode();
            if (copyPlainFields is not null)
                copyPlainFields(from, to);
            else
                foreach (var field in plainFields)
                    field.SetValue(to, field.GetValue(from));
        }

        private Action<object, object> MakeCode()
        {
            // Authored fields may be private, so the code is attached to the type and skips
            // visibility checks.
            var method = new DynamicMethod("Copy", null, [typeof(object), typeof(object)], type, skipVisibility: true);
            var code = method.GetILGenerator();
            foreach (var field in plainFields)
            {
                // The target has to lie on the stack beneath the value. For a field Ammo this
                // amounts to to.Ammo = from.Ammo, with both cast to the type.
                code.Emit(OpCodes.Ldarg_1);
                code.Emit(OpCodes.Castclass, type);
                code.Emit(OpCodes.Ldarg_0);
                code.Emit(OpCodes.Castclass, type);
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Stfld, field);
            }
            code.Emit(OpCodes.Ret);
            return method.CreateDelegate<Action<object, object>>();
        }

        /// <summary>
        /// A struct is judged by its fields, and theirs in turn: Color has four floats and is
        /// shared, a struct with a list in it isn't. A shared delegate keeps its target, also in
        /// the copy.
        /// </summary>
        private static bool FindIfShared(Type type) =>
            type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(decimal)
            || typeof(Asset).IsAssignableFrom(type) || typeof(Delegate).IsAssignableFrom(type) || typeof(Type).IsAssignableFrom(type)
            || (type.IsValueType && type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .All(static field => IsShared(field.FieldType)));

        /// <summary>
        /// Public fields count unless marked fresh, others only if marked authored. With both marks
        /// a field is copied.
        /// </summary>
        private static bool IsAuthored(FieldInfo field) =>
            field.IsDefined(typeof(AuthoredAttribute)) || (field.IsPublic && !field.IsDefined(typeof(FreshAttribute)));
    }
}
