/*
 * Finds constant texts in compiled methods and the parameters they can end up in. The constructor
 * runs Read over the methods of the given types; it simulates the evaluation stack and notes in
 * sources what is written to each argument, variable or hoisted field. HandedTo then walks that
 * graph backwards from a parameter to the literals. Because the stack carries slots and not their
 * contents, the order in which methods are read doesn't matter. Return values are not followed.
 */
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Game.Tests;

/// <summary>
/// Reads compiled code for the texts that stand in it, and follows each through arguments, variables and routines to the parameter where
/// it ends. So a name is known for a state's or a sound's even if it passes through a verb that is written tomorrow. The names of an enum
/// count as texts where they are handed on directly.
/// </summary>
internal sealed class Literals
{
    private const BindingFlags All =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// The keys are signed, so two-byte codes, which begin with 0xfe, have negative ones; Read
    /// casts to short in the same way.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Codes =
        typeof(OpCodes).GetFields().Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    /// <summary>
    /// For each slot, the literals and other slots that may flow into it, so an edge leads from the
    /// receiver back to its source.
    /// </summary>
    private readonly Dictionary<Slot, HashSet<object>> sources = [];

    public Literals(IEnumerable<Type> types)
    {
        foreach (var method in types.SelectMany(static type => type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All))))
            Read(method);
    }

    /// <param name="Owner">The outermost class in which it stands.</param>
    public sealed record Literal(string Text, Type Owner);

    /// <summary>An argument, a field, or below 0 a variable.</summary>
    private sealed record Slot(Module Module, int Member, int Index);

    /// <summary>The texts that reach the first text or enum parameter of a class's methods of these names.</summary>
    public IEnumerable<Literal> HandedTo(Type type, params string[] methods)
    {
        // Holds both the result and the places already visited, so circles, such as a method that
        // hands its argument to itself, come to an end. Literals are equal by value, hence each
        // text comes once per class.
        var seen = new HashSet<object>();
        // Argument 0 of an instance method is the object itself, which shifts its parameters by
        // one.
        foreach (var method in type.GetMethods(All).Where(method => methods.Contains(method.Name)))
            if (Array.Find(method.GetParameters(), IsName) is { } name)
                Follow(SlotOf(method, name.Position + (method.IsStatic ? 0 : 1)));
        return seen.OfType<Literal>();

        static bool IsName(ParameterInfo parameter) => parameter.ParameterType.IsEnum || parameter.ParameterType == typeof(string);

        void Follow(object source)
        {
            if (seen.Add(source) && source is Slot slot)
                foreach (var earlier in sources.GetValueOrDefault(slot) ?? [])
                    Follow(earlier);
        }
    }

    /// <summary>
    /// Variables get -1 and below, so that variable 0 does not collide with argument 0; variable 2,
    /// for instance, has index -3.
    /// </summary>
    private static Slot SlotOf(MemberInfo member, int index = 0) => new(member.Module, member.MetadataToken, index);

    private static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>
    /// Counts by the parts of the enum's name: Popref_popi_popi has two underscores and so takes
    /// three values, Push1 has none and gives one.
    /// </summary>
    private static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 or StackBehaviour.Varpop ? 0 : $"{behaviour}".Count('_') + 1;

    private static int SizeOf(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
        _ => 4,
    };

    private void Read(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var (ofType, ofMethod) = (method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : []);
        // Each entry of the stack is the set of sources its value may have. An empty one is a
        // value of no interest that keeps the depth right.
        var stack = new List<object[]>();
        var jumps = new Dictionary<int, List<object[]>>();
        for (var at = 0; at < code.Length;)
        {
            // Where branches meet, the sources of both sides are joined, so an argument chosen by
            // a condition keeps both of its texts.
            if (jumps.Remove(at, out var arriving))
                stack = Merge(stack, arriving);
            var op = Codes[code[at] == 0xfe ? (short)(0xfe00 | code[at + 1]) : code[at]];
            var size = SizeOf(op.OperandType, code, at += op.Size);
            // Short forms carry their number as the last character of their name: ldloc.2 gives
            // '2' - '0', which is 2.
            var operand = size switch { 1 => code[at], 4 => BitConverter.ToInt32(code, at), _ => op.Name![^1] - '0' };
            at += size;

            switch (op.Name!.Split('.')[0])
            {
                case "ldstr":
                    stack.Add([new Literal(method.Module.ResolveString(operand), Outermost(method.DeclaringType))]);
                    break;
                case "ldc" when op.Name.StartsWith("ldc.i4", StringComparison.Ordinal):
                    stack.Add([operand]);
                    break;
                case "ldarg":
                    stack.Add([SlotOf(method, operand)]);
                    break;
                case "ldloc":
                    stack.Add([SlotOf(method, -1 - operand)]);
                    break;
                case "stloc":
                    PopInto(SlotOf(method, -1 - operand));
                    break;
                case "ldfld":
                    PopInto(null);
                    stack.Add(Hoisted(operand) is { } read ? [read] : []);
                    break;
                case "stfld":
                    PopInto(Hoisted(operand));
                    PopInto(null);
                    break;
                case "call" or "callvirt" or "newobj":
                    var called = method.Module.ResolveMethod(operand, ofType, ofMethod)!;
                    var own = called.IsStatic ? 0 : 1;
                    var parameters = called.GetParameters();
                    // Arguments come off from last to first. A constructor's object is not on the
                    // stack before newobj, so the loop stops at 1 there.
                    for (var i = parameters.Length + own - 1; i >= (op == OpCodes.Newobj ? 1 : 0); i--)
                    {
                        // A number means a name only once the enum is known, so it becomes a
                        // literal here; PopInto drops bare numbers.
                        if (i >= own && parameters[i - own].ParameterType is { IsEnum: true } names && stack.Count > 0)
                            stack[^1] = [.. stack[^1].OfType<int>().Select(number => Enum.ToObject(names, number))
                                .Select(name => new Literal($"{name}", Outermost(method.DeclaringType)))];
                        PopInto(SlotOf(called, i));
                    }
                    if (op == OpCodes.Newobj || (called is MethodInfo { ReturnType: var result } && result != typeof(void)))
                        stack.Add([]);
                    break;
                case "dup" when stack.Count > 0:
                    stack.Add(stack[^1]);
                    break;
                default:
                    for (var i = Count(op.StackBehaviourPop); i > 0; i--)
                        PopInto(null);
                    stack.AddRange(Enumerable.Repeat<object[]>([], Count(op.StackBehaviourPush)));
                    break;
            }
            // Jumps count from the next instruction, which at already points to. Only forward
            // targets are met again, as the loop never goes back.
            if (op.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget
                && at + (size == 1 ? (sbyte)operand : operand) is var target)
                jumps[target] = Merge(jumps.GetValueOrDefault(target) ?? [], stack);
            // The next instruction can't be reached from this one, so the stack starts empty, and
            // Merge then takes over whatever arrives by a jump.
            if (op.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
                stack = [];
        }

        void PopInto(Slot? slot)
        {
            if (stack.Count == 0)
                return;
            if (slot is not null && stack[^1].Length > 0)
                (sources[slot] = sources.GetValueOrDefault(slot) ?? []).UnionWith(stack[^1].Where(static source => source is not int));
            stack.RemoveAt(stack.Count - 1);
        }

        // Where the compiler keeps the variables of a routine or a lambda.
        Slot? Hoisted(int token) => method.Module.ResolveField(token, ofType, ofMethod) is { } field
            && field.FieldType == typeof(string) && field.DeclaringType!.IsDefined(typeof(CompilerGeneratedAttribute))
            ? SlotOf(field) : null;

        static List<object[]> Merge(List<object[]> one, List<object[]> other) =>
            one.Count == other.Count ? [.. one.Zip(other, static (a, b) => a.Union(b).ToArray())] : [.. other];
    }
}
