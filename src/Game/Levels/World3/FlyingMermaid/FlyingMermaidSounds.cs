/*
 * Maps the level's sound names to noises that are put together in code from simple parts. The
 * scene hands the table to InTheAir, and the animation scripts ask for entries by name, so a
 * renamed key must be renamed where it is played as well. Small helpers below make the pipe notes,
 * washes, hisses and bubbles that several entries share.
 */
namespace Game;

/// <summary>A tub of water, a ship's bell, a speaking trumpet, and a contralto who is used to being heard in a gale.</summary>
internal static class FlyingMermaidSounds
{
    /// <summary>
    /// Base pitches of the two voices. Entries scale them, so the attack yell is at 300 * 1.25 =
    /// 375 and the whole cast shifts when these change.
    /// </summary>
    private const float Lady = 300, Gorgon = 185;

    /// <summary>
    /// Softer or Louder inside With changes that one part, while at the end of a chain it changes
    /// the whole mix. The number after a part in With is its delay: the launch whoosh comes at .34,
    /// and as the animation starts the sound at 0.1 it is heard at 0.44, just before the fish flies
    /// at 0.46. The summoning tune loops at .96 because it is four pipes of .24. A key entered
    /// twice throws when the table is built.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "level_mermaid_intro", Noise.Mumble("a-hooi!", Lady, .7f, .9f).With(Noise.Bell(880, .9f).Softer(8), .55f) },
        { "level_mermaid_splash", Wash(1).With(Noise.Thud(80, .3f)).Softer(2) },
        { "level_mermaid_yell_start", Noise.Whoosh(520, .6f, .2f).With(Noise.SlideWhistle(260, 620, .6f).Softer(8)).Louder(2) },
        { "level_mermaid_yell_attack", Noise.Mumble("hooo!", Lady * 1.25f, .45f, 1).With(Noise.Whoosh(800, .5f, 1).Softer(4)).Variety(3) },
        { "level_mermaid_tuckdown_laugh", Noise.Mumble("ho ho ho", Lady * 1.1f, .55f, .7f).Then(Noise.Pop(330), .1f).Softer(2) },
        { "level_mermaid_fish_attack", Noise.Cork(260, 1).With(Noise.Splat(520, .25f).Softer(3), .03f).Variety(3) },
        { "level_mermaid_fish_launch", Noise.Mumble("hup!", Lady, .25f, .8f).With(Noise.Whoosh(600, .45f, 1), .34f) },
        {
            "level_mermaid_transform",
            Noise.Mumble("oh no", Lady, .6f).With(Noise.Scrape(900, 1.2f, .3f).Softer(5), .5f).With(Noise.Explosion(48, 1.6f, .3f), 1.25f)
        },
        {
            "level_mermaid_death",
            Noise.Mumble("a-waaai", Gorgon * 1.4f, 1.1f, 1).With(Bubbles(520, 440, 380, 300, 240).Softer(4), .9f).Softer(2)
        },

        // Her creatures
        { "level_mermaid_summon_loop_start", Noise.Kazoo(147, .28f, 220, .2f).Softer(4) },
        { "level_mermaid_summon_loop", Pipe(880).Then(Pipe(988)).Then(Pipe(1319)).Then(Pipe(1175)).Loop(.96f, 3).Softer(2) },
        { "level_mermaid_summon_loop_end", Noise.Kazoo(220, .35f, 294, .2f).Softer(5) },
        { "level_mermaid_gorgon_puffer_fish_bubble_up", Bubbles(300, 360, 330, 450, 520, 640).Softer(4) },
        { "level_mermaid_gorgon_puffer_fish_hit", Noise.Pop(820, .3f).Softer(11).Variety(4) },
        { "level_mermaid_seahorse_intro", Noise.Mumble("ihihihi", 620, .55f, 1).Softer(3) },
        { "level_mermaid_seahorse_spit", Noise.Cork(340).With(Noise.Whoosh(2400, 1.6f, .3f)).Softer(4) },
        { "level_mermaid_seahorse_death", Noise.Kazoo(640, .6f, 170, 1).With(Wash(.5f).Softer(6), .2f).Softer(2) },
        { "level_mermaid_turtle_enter", Noise.SlideWhistle(1700, 2300, .2f).Then(Noise.SlideWhistle(2300, 1500, .4f)).Softer(9) },
        { "level_mermaid_turtle_shell_pop", Noise.Ratchet(.35f, 800).Softer(6) },
        { "level_mermaid_turtle_cannon", Noise.Cork(170, 1).With(Noise.Thud(70, .35f, 1)) },
        { "level_mermaid_turtle_post_cannon", Noise.Coconut(400).With(Noise.Coconut(330), .09f).Softer(10) },
        { "level_mermaid_turtle_burst", Noise.Crack(900, .3f).With(Noise.Explosion(110, .4f)).Softer(5) },
        { "level_mermaid_turtle_flag", Noise.Boing(240, .4f).With(Noise.Kazoo(260, .5f, 150).Softer(4), .25f).Louder(2) },

        // The gorgon
        { "level_mermaid_gorgon_cackle", Noise.Mumble("ha ha ha haaa", Gorgon, 1.1f, 1).With(Hiss(.8f).Softer(6), .4f).Softer(2) },
        { "level_mermaid_gorgon_zap_loop_start", Hiss(1.2f).With(Noise.SlideWhistle(220, 1100, 1.25f, 1).Softer(3)).Louder(2) },
        { "level_mermaid_gorgon_zap_loop", Noise.Drone(98, .7f, 1).Softer(3) },
        { "level_mermaid_gorgon_zap_loop_end", Noise.Scrape(240, .35f).Softer(7) },
        { "level_mermaid_gorgon_fallapart_turnstone", Noise.Scrape(150, .9f, 1).With(Noise.Mumble("oh?", Gorgon, .4f), .5f) },
        { "level_mermaid_gorgon_fallapart_break", Noise.Crack(520, .5f, 1).With(Wash(.9f).Softer(3), .8f).Softer(3) },
        { "level_mermaid_phase3_snakeshoot", Hiss(.45f).Softer(4).With(Noise.Pop(300, 1), .52f).Softer(2) },
        {
            "level_mermaid_phase3_ghostshoot",
            Noise.SlideWhistle(300, 900, .65f, 1).Softer(6).With(Noise.Boing(150, .7f, 1).With(Noise.Bell(620, .6f).Softer(6)), .72f)
        },

        // Her eels
        { "level_mermaid_eel_intro", Bubbles(380, 470, 600).Softer(9).Variety(3) },
        { "level_mermaid_eel_attack_start", Noise.Kazoo(120, .55f, 330, 1).Softer(4).With(Noise.Snap(2400, 1), .63f).Softer(5) },
        { "level_mermaid_eel_attack_end", Noise.WoodBlock(1300, .3f).Softer(13) },
        { "level_mermaid_eel_attack_leave", Noise.SlideWhistle(700, 300, .45f).Softer(14) },
        { "level_mermaid_eel_burst", Noise.Crack(1400, .25f).With(Bubbles(700, 560, 640)).Softer(5) },
    };

    /// <summary>
    /// One note that slides up from 3 percent below its pitch, as from 853.6 to 880. Its length of
    /// .24 is counted on by the loop of the summoning tune.
    /// </summary>
    private static Noise Pipe(float pitch) => Noise.SlideWhistle(pitch * .97f, pitch, .24f, .2f);

    /// <summary>
    /// A splat for half the length under a whoosh for the whole of it. The whoosh starts .05 late,
    /// so a wash of 1 ends at about 1.05.
    /// </summary>
    private static Noise Wash(float length) => Noise.Splat(240, length / 2, 1).With(Noise.Whoosh(1500, length, .2f).Softer(3), .05f);

    /// <summary>
    /// Fourteen rattles to the second, cut down to a whole number: .45 gives 6 and 1.2 gives 16. A
    /// length under a fourteenth of a second would give none.
    /// </summary>
    private static Noise Hiss(float length) => Noise.Rattle(length, (int)(length * 14), 5200, .3f);

    /// <summary>
    /// Pops that follow each other by .085 seconds. Numbering comes before the skip, so the second
    /// pop has index 1 and starts at .085, and the sixth at .425. A single pitch gives one pop;
    /// with no pitch at all the first lookup throws.
    /// </summary>
    private static Noise Bubbles(params float[] pitches) =>
        pitches.Index().Skip(1).Aggregate(Noise.Pop(pitches[0]), static (all, next) => all.With(Noise.Pop(next.Item), next.Index * .085f));
}
