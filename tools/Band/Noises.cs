/*
 * Gathers the game's noises by reflection, from the static fields of exactly the type
 * Dictionary<string, Noise>, the first time All is used.
 */
using System.Reflection;
using Stage;

namespace Band;

/// <summary>All noises of the game, by their keys.</summary>
internal static class Noises
{
    /// <summary>
    /// Keys are put in lower case; where several then agree, the first one found stays.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = Assembly.Load("BrimbleAndTolvar").GetTypes()
        .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static))
        .Where(field => field.FieldType == typeof(Dictionary<string, Noise>))
        .SelectMany(field => (Dictionary<string, Noise>)field.GetValue(null)!)
        .GroupBy(noise => noise.Key.ToLowerInvariant())
        .ToDictionary(noises => noises.Key, noises => noises.First().Value);
}
