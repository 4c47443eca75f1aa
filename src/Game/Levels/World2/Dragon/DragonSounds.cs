/*
 * Builds the sounds of the dragon fight out of simple generated noises and keeps them in one table
 * under the names they are played by. A recipe starts from a Noise factory call and chains further
 * calls that mix, delay, repeat or change the loudness of what stands before them. The table is
 * filled once, when the class is set up, and from then on it is only a lookup. Gong supplies the
 * one mixture that two of the recipes share.
 */
namespace Game;

/// <summary>An old man's bluster, paper in the wind, a box of fireworks and the thunder sheet.</summary>
internal static class DragonSounds
{
    /// <summary>
    /// The keys are plain strings, so a key renamed here must be renamed wherever it is played. The
    /// initializer calls Add for each entry: a key entered twice throws while the class is being
    /// set up and takes the whole table with it, not one sound. A call's place in the chain decides
    /// what it changes. In the peashot fire recipe Softer(5) stands inside With and touches the
    /// whoosh alone, while Softer(2) lowers wood block and whoosh together. In the three-headed
    /// intro .25, .55, .85 and 1.15 set the three shouts and the gong 0.3 apart.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        {
            "level_dragon_left_dragon_intro",
            Noise.Mumble("hm?", 150, .25f).Softer(3).With(Noise.Mumble("ho ho hooo!", 125, .9f, .9f), .5f).With(Gong().Softer(5), .6f)
        },
        { "level_dragon_left_dragon_peashot_idle_loop", Noise.Rattle(.3f, 3, 1500, .2f).Loop(.5f).Softer(20) },
        {
            "level_dragon_left_dragon_peashot_in",
            Noise.Ratchet(.55f, 1500, .8f).With(Noise.SlideWhistle(400, 1100, .5f).Softer(6)).Louder(4)
        },
        { "level_dragon_left_dragon_peashot_fire", Noise.WoodBlock(1250).With(Noise.Whoosh(1800, .14f).Softer(5)).Softer(2).Variety(3) },
        { "level_dragon_left_dragon_peashot_out", Noise.Ratchet(.4f, 900, .2f).Softer(6) },

        { "level_dragon_left_dragon_meteor_start", Noise.Whoosh(500, .55f, .2f).With(Noise.Mumble("haaap", 140, .5f).Softer(3)).Louder(4) },
        { "level_dragon_left_dragon_meteor_anticipation_loop", Noise.Rattle(.2f, 2, 5200).Loop(.17f).Softer(11) },
        { "level_dragon_left_dragon_meteor_attack", Noise.Mumble("ah-poo!", 150, .4f, .9f).Softer(2) },
        { "level_dragon_left_dragon_meteor_spit", Noise.Cork(190, .9f).With(Noise.Whoosh(420, .4f).Softer(3)) },
        { "level_dragon_left_dragon_meteor_a_loop", Noise.Whoosh(760, .2f).Loop(.22f).Softer(13) },

        { "level_dragon_left_dragon_tail_appear", Noise.Rattle(.9f, 24, 1900, .8f).With(Noise.Bell(1568, .9f)).Louder(4) },
        { "level_dragon_left_dragon_tail_attack", Noise.SlideWhistle(350, 1700, .22f, .9f).With(Noise.Crack(1400), .16f) },
        { "level_dragon_dash", Noise.Whoosh(520, 1.3f).With(Noise.Mumble("wheee!", 230, 1).Softer(6), .2f) },

        { "level_dragon_left_dragon_tongue_intro", Noise.Kazoo(220, .75f, 392, .9f).With(Noise.Ratchet(.7f, 700).Softer(7)).Louder(4) },
        { "level_dragon_left_dragon_fire_start", Noise.Scratch(.3f).Then(Noise.Crackle(.4f, .9f).Softer(3)) },
        { "level_dragon_left_dragon_fire_loop", Noise.Whoosh(340, .9f, .8f).With(Noise.Crackle(1).Softer(5)).Softer(3) },
        { "level_dragon_left_dragon_fire_end", Noise.Pop(240).Softer(8) },
        { "level_dragon_left_dragon_smoke_start", Noise.Mumble("hmf", 130, .2f).Softer(9) },
        { "level_dragon_left_dragon_smoke_loop", Noise.Whoosh(1300, .16f, .2f).Echo(.2f, 3, 2).Softer(12) },
        { "level_dragon_left_dragon_smoke_end", Noise.Whoosh(800, .25f, .1f).Softer(13) },
        {
            "level_dragon_fire_marcher_b_couch_start",
            Noise.Mumble("hup hup", 620, .3f).With(Noise.Rattle(.7f, 7, 5600).Softer(5)).Softer(3)
        },
        { "level_dragon_fire_marcher_b_jump_start", Noise.Snap(1300).With(Noise.SlideWhistle(900, 2300, .45f).Softer(4)).Softer(2) },

        {
            "level_dragon_three_dragon_intro",
            Noise.Mumble("ho!", 196, .22f).Late(.25f).With(Noise.Mumble("ho!", 165, .22f), .55f).With(Noise.Mumble("ho!", 123, .25f), .85f)
                .With(Gong(), 1.15f)
        },
        { "level_dragon_three_dragon_head_attack", Noise.Whoosh(700, .35f).Softer(6).With(Noise.Cork(330, .8f), .5f).Softer(2) },
        { "level_dragon_potion_burst", Noise.Crack(1500).With(Noise.SlideWhistle(2200, 1200, .35f).Softer(6)) },
        { "level_dragon_torch_warning_1_start", Noise.Kazoo(147, .9f, 330).With(Noise.Crackle(1, .9f).Softer(3)).Louder(4) },
        {
            "level_dragon_three_dragon_head_b_torch_warning_2_start",
            Noise.Kazoo(165, 1.5f, 392).With(Noise.Crackle(1.6f, .9f).Softer(3)).Louder(4)
        },
        { "level_dragon_three_dragon_head_b_torch_continue_one", Noise.Mumble("haaa!", 125, .55f, .9f).Softer(3) },
        { "level_dragon_three_dragon_head_b_torch_attack_burst", Noise.Explosion(85, .5f).Softer(3) },
        { "level_dragon_three_dragon_head_b_torch_attack_loop", Noise.Whoosh(380, .25f, .9f).Loop(.14f).Softer(6) },
        { "level_dragon_three_dragon_head_b_torch_end", Noise.Mumble("ahem", 135, .3f).Softer(6) },
        { "level_dragon_amb_thunder", Noise.Explosion(45, 1.8f, .3f).With(Noise.Cymbal(1.4f, 130).Softer(8)).Softer(7).Variety(3) },
        {
            "level_dragon_three_dragon_death",
            Noise.Scratch(.5f, .9f).With(Noise.Mumble("oh nooo", 150, 1.1f), .2f)
                .With(Noise.SlideWhistle(1500, 260, 1.5f).Softer(6), .3f).Softer(2)
        },
    };

    /// <summary>
    /// A method rather than a static field, because static fields are set in the order they are
    /// written: a field down here would still be null while All is being built. The left dragon's
    /// intro softens it by 5 and mixes it in at .6, the three-headed intro takes it as it is at
    /// 1.15.
    /// </summary>
    private static Noise Gong() => Noise.Cymbal(1.3f, 170).With(Noise.Bell(165, 1.3f));
}
