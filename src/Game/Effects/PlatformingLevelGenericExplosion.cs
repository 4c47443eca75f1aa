/*
 * Builds and spawns a burst that may bring lightning or stars along. Template makes the burst and
 * both extras once, and Create then draws a single number to decide which extras to spawn beside
 * the burst. Template has to fill both extras before Create is called, since Create uses them
 * without a null check.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The end of a small enemy or a crate: a burst, now and then with lightning, stars or both.</summary>
public sealed class PlatformingLevelGenericExplosion : Effect
{
    public Effect lightningTemplate = null!;
    public Effect starsTemplate = null!;
    public float lightningOnlyChance = 0.2f;
    public float starOnlyChance = 0.3f;
    public float starsPlusLightningChance = 0.1f;

    /// <param name="size">1 hides something as tall as a player.</param>
    public static PlatformingLevelGenericExplosion Template(float size = 1, Color? tint = null)
    {
        var scale = 0.75f * size;
        return Effects.Make(
            new PlatformingLevelGenericExplosion
            {
                randomRotation = true, lightningTemplate = Extra("lightning", 0.25), starsTemplate = Extra("stars", 0.4),
            },
            "Effects/Art/explosion.svg", "explosion", Effects.Bursting, 0.35, scale, tint,
            motions: Drift("explosion", 0, 0, 0.2));

        // Shares the burst's scale but not its tint, so the extras stay white.
        Effect Extra(string part, double seconds)
        {
            var drawings = $"{part}-1 {part}-2 {part}-3";
            var extra = Effects.Make(new Effect { randomRotation = true }, $"Effects/Art/{part}.svg", part, drawings, seconds, scale);
            extra.GetInChildren<Puppet>()!.Order = 1;
            return extra;
        }
    }

    public override Effect Create(Vector3 position, Vector3 scale)
    {
        var lot = Chance.Value;
        var single = lightningOnlyChance + starOnlyChance;
        // One draw is cut into adjoining bands. By default, below 0.2 gives lightning, from there
        // to 0.5 stars, from there to 0.6 both, and above that the burst alone. So 0.55 passes
        // both inner tests, and 0.3 only the second.
        if (lot < single + starsPlusLightningChance)
        {
            if (lot < lightningOnlyChance || lot > single)
                lightningTemplate.Create(position, scale);
            if (lot > lightningOnlyChance)
                starsTemplate.Create(position, scale);
        }
        return base.Create(position, scale);
    }
}
