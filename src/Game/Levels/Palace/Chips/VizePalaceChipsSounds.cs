/*
 * Builds the noises of the tiddlywinks fight, keyed by the names under which the clips of
 * VizePalaceChipsPuppet and the crossing routine ask for them.
 */
namespace Game;

/// <summary>Bone counters that click and spin, and a boy who always gets the last turn.</summary>
internal static class VizePalaceChipsSounds
{
    /// <summary>
    /// A key renamed here must be renamed where it is played: chips_shoot in cross_cr, the others
    /// in the script of the schoolboy. There chips_spin_loop is also stopped by name, when
    /// Spread_Close begins.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "vox_intro", Noise.Mumble("mai turn!", 330, .7f, .8f).Softer(2) },
        { "vox_idle", Noise.Mumble("hee-hee!", 340, .4f).Softer(6).Variety(4) },
        { "vox_die", Noise.Mumble("not faaair!", 350, 1.1f, 1).Softer(2) },

        { "chips_intro", Noise.Ratchet(.4f, 1900).Softer(4).With(Noise.Boing(200, .4f)).Softer(3) },
        { "chips_expand", Noise.SlideWhistle(350, 1300, .6f).Softer(3).With(Noise.Ratchet(.6f, 2100, 1)).Softer(4) },
        { "chips_spin_loop", Noise.WoodBlock(1700, .1f).Loop(.11f).Softer(17) },
        { "chips_shoot", Noise.Snap(1500, 1).With(Noise.Boing(260, .25f).Softer(5)).With(Noise.Whoosh(1100, .4f).Softer(4), .05f) },
        { "chips_retract", Noise.Ratchet(.25f, 1500, 1).Then(Noise.Coconut(380, 1)).Softer(3) },
        { "chips_bounce", Noise.Boing(150, .35f).With(Noise.WoodBlock(700)).Softer(5) },
        { "chips_death", Noise.Rattle(.3f, 3, 2000).With(Noise.WoodBlock(1300).Softer(4), .2f).Loop(.4f, 4).Softer(10) },
    };
}
