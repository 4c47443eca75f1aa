/*
 * Builds the sound table of the memory room once, when the class is first used, as a map from cue
 * name to a synthesised noise. Entries are layered with With, chained with Then and balanced with
 * Softer or Louder, so a volume change at the end of a chain covers what was joined before it.
 * Runs of bells go through Tinkle. A name may be entered only once, because a second Add of the
 * same key throws while the table is being built.
 */
namespace Game;

/// <summary>A workbasket: pins in a tin, felt, a music box, a pack of cards, and an owl who knows better.</summary>
internal static class VizePalaceFlyingMemorySounds
{
    /// <summary>
    /// The mumbles share this and scale it: 1.3 gives 390 for the anger, 0.8 gives 240 for the
    /// death.
    /// </summary>
    private const float Owl = 300;

    public static readonly Dictionary<string, Noise> All = new()
    {
        { "vize_palace_memory_monkey_intro", Noise.Pop(480).Then(Noise.Mumble("hoo hoooo?", Owl, .8f), .3f) },
        { "vize_palace_memory_monkey_crane_movement", Noise.Whoosh(520, .18f, .2f).Loop(.26f).Softer(19) },
        { "vize_palace_memory_bounce", Noise.Thud(130, .14f, .2f).With(Noise.Boing(170, .25f, .3f).Softer(7)).Softer(8).Variety(3) },
        { "vize_palace_memory_monkey_shake", Noise.Rattle(.18f, 2, 4600, .8f).Loop(.2f).Softer(12) },
        { "shake_sound", Noise.Drone(120, .5f, 1).Softer(11) },
        { "vox_angry", Noise.Mumble("whoo-aah!", Owl * 1.3f, .7f, 1).With(Noise.SlideWhistle(1300, 2300, .6f, 1).Softer(11)).Softer(2) },
        { "vize_palace_memory_open", Noise.Snap(2400).With(Noise.Boing(220, .4f).Softer(4), .03f).With(Noise.Whoosh(600).Softer(5)) },
        { "vox_anticipation", Noise.Ratchet(.45f, 2100, 1).Softer(4).With(Noise.Mumble("hoooo?", Owl, .45f)).Louder(2) },
        { "vize_palace_memory_monkey_open_attack", Tinkle(.045f, 1175, 1480, 1760, 2349).With(Noise.Mumble("hoo!", Owl * 1.5f, .25f)) },
        { "vize_palace_memory_monkey_attack_end", Noise.Ratchet(.18f, 1500, 0).Softer(13) },
        { "vize_palace_memory_monkey_open_to_close", Noise.Whoosh(500, .18f).Then(Noise.Thud(150, .12f).With(Noise.Snap(2800))).Softer(2) },
        {
            "vize_palace_memory_monkey_death",
            Noise.Mumble("hoo-oo", Owl * .8f, .5f, 1).With(Tinkle(.16f, 1661, 1397, 1109)).Loop(.8f, 4).Softer(2)
        },

        // The cards
        { "vize_palace_memory_cards_slide", Noise.Whoosh(1500, 1.1f, .1f).Softer(11) },
        { "vize_palace_memory_cards_turn", Noise.Ratchet(.28f, 2600, .8f).Softer(9) },
        { "vize_palace_memory_card_flip", Noise.Snap(1500, .3f).With(Noise.Whoosh(2000, .16f).Softer(4)).Softer(4) },
        { "vize_palace_memory_cards_right", Tinkle(.11f, 1047, 1319, 2093).Late(.1f) },
        { "vize_palace_memory_cards_wrong", Noise.Kazoo(196, .14f).Then(Noise.Kazoo(147, .3f, 130), .03f).Softer(3).Late(.1f) },
    };

    /// <summary>
    /// Starts with the first pitch and lays each later bell over it at its index times the gap. For
    /// the right cards, 1047 sounds at 0, 1319 at 0.11 and 2093 at 0.22. At least one pitch is
    /// needed, or the first lookup throws.
    /// </summary>
    private static Noise Tinkle(float every, params float[] pitches) => pitches.Index().Skip(1)
        .Aggregate(Noise.Bell(pitches[0], .6f), (tune, next) => tune.With(Noise.Bell(next.Item, .6f), next.Index * every)).Softer(3);
}
