/*
 * Decides from an object's components whether it would hurt a player, be parried or feel a shot.
 * Hurts asks Deals about each component and, for a CollisionChild, about those who hear of its
 * collisions through HearOf. Deals looks by reflection for DamageDealer fields, which DealersIn
 * finds once per type and Dealers keeps.
 */
using System.Reflection;

namespace Game.Tests;

/// <summary>Knows what hurts players and what can be parried, whatever its tag.</summary>
internal static class Hazards
{
    /// <summary>
    /// Reflection on a derived type leaves out the private fields of its bases, so DealersIn climbs
    /// the bases itself; DeclaredOnly keeps inherited fields from turning up twice.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> Dealers = [];
    private static readonly FieldInfo[] Listeners =
        [.. new[] { nameof(CollisionChild.OnPlayerCollision), nameof(CollisionChild.OnAnyCollision) }
            .Select(static name => typeof(CollisionChild).GetField(name, Own)!)];

    public static bool Hurts(SceneObject thing)
    {
        foreach (var component in thing)
            if (Deals(component) || (component is CollisionChild child && HearOf(child).Any(Deals)))
                return true;
        return false;
    }

    /// <summary>What a parry would meet there.</summary>
    public static Component? Pink(SceneObject thing) => thing.FirstOrDefault(static component => component
        is AbstractProjectile { CanParry: true, dead: false }
        or ParrySwitch { Enabled: true }
        or AbstractLevelEntity { Enabled: true, canParry: true });

    /// <summary>Who would feel a shot there.</summary>
    public static DamageReceiver? Receiver(SceneObject thing) =>
        (thing.Get<DamageReceiver>() ?? (thing.Get<DamageReceiverChild>() is { Enabled: true } child ? child.Receiver : null))
            is { Enabled: true, type: not DamageReceiver.Type.Player } receiver ? receiver : null;

    /// <summary>
    /// A static listener has a null Target, which Deals turns down.
    /// </summary>
    private static IEnumerable<object?> HearOf(CollisionChild child) => Listeners
        .SelectMany(listeners => (listeners.GetValue(child) as Delegate)?.GetInvocationList() ?? [])
        .Select(static listener => listener.Target)
        .Concat(child.Parents);

    private static bool Deals(object? owner)
    {
        // These do no harm at the moment, even if they still hold a DamageDealer.
        if (owner is AbstractProjectile { dead: true } or BasicDamageDealingObject { hurts: false } or null)
            return false;
        // Only the fields are kept; their values are read at each call, since a dealer may be set
        // or changed later.
        if (!Dealers.TryGetValue(owner.GetType(), out var fields))
            Dealers[owner.GetType()] = fields = [.. DealersIn(owner.GetType())];
        foreach (var field in fields)
            if (field.GetValue(owner) is DamageDealer { HurtsPlayers: true })
                return true;
        return false;
    }

    /// <summary>
    /// Only fields declared as exactly DamageDealer count, not those of a derived type or a
    /// collection.
    /// </summary>
    private static IEnumerable<FieldInfo> DealersIn(Type? type) =>
        type is null ? []
        : type.GetFields(Own).Where(static field => field.FieldType == typeof(DamageDealer)).Concat(DealersIn(type.BaseType));
}
