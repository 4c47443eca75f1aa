/*
 * Makes the level's sound effects from synthesized noises and keeps them by name in one table,
 * which TrainScene hands over with the level. An entry layers simple noises with With, sets them
 * one after another with Then, and balances them with Softer and Louder. Bones, Squeeze and
 * Whistle build the motifs that several entries share, so a change to one of them is heard in all
 * of those.
 */
namespace Game;

/// <summary>Sandpaper blocks for the steam, wood blocks for the bones, a comb and paper for the current.</summary>
internal static class TrainSounds
{
    /// <summary>
    /// The keys are matched letter for letter with the names used elsewhere: TrainPropPuppets asks
    /// for "train_cannon_charge" and TrainSkeletonPuppet for "train_skeleton_hand_land". Spelling
    /// differs between entries, as in "palespecter" and "palespector", so copy a key and don't
    /// retype it. A key entered twice would throw while the table is being built, and then no sound
    /// of this level could be had.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "train_hand_car_valves_spin", Noise.Ratchet(.9f, 1100, .8f).With(Noise.Whoosh(2600, .5f).Softer(6)).Softer(5) },
        { "level_train_top_explode", Noise.Explosion(70, .9f).With(Noise.Crack(800, .4f).Softer(3)) },
        { "train_passenger_car_explode", Noise.Bell(1760, .1f, .9f).Echo(.06f, 9, 1).Softer(7) },
        { "train_pumpkin_drop", Noise.Mumble("hee hee", 640, .25f).With(Noise.SlideWhistle(1700, 600, 1.1f).Softer(5), .15f).Softer(6) },
        { "train_pumpkin_die", Noise.Pop(300).With(Noise.Splat(380, .25f).Softer(3)).Softer(2) },

        {
            "level_train_palespecter_intro",
            Noise.SlideWhistle(400, 900, .7f, .2f).Softer(6).With(Noise.Mumble("ooh! who?", 400, .8f), .9f)
        },
        { "train_palespector_pluck", Noise.Rattle(.25f, 3, 4200).With(Noise.Mumble("hmf!", 390, .22f), .15f).Softer(5) },
        { "train_palespector_attack", Noise.Whoosh(1500, .16f).With(Noise.Cork(620).Softer(2)).Softer(3).Variety(3) },
        { "train_palespector_eye_bounce", Noise.WoodBlock(1500, .3f).With(Noise.Boing(260, .16f).Softer(6)).Softer(11).Variety(3) },
        {
            "train_palespector_death",
            Noise.Mumble("ooh nooo", 430, 1.4f, .9f).With(Noise.SlideWhistle(600, 2200, .6f).Softer(5), 1.4f).Softer(2)
        },

        { "level_train_skeleton_up", Bones(600, 760, 900, 1130, 1350).With(Noise.Mumble("haaw", 110, .6f).Softer(3), .25f).Louder(4) },
        { "train_skeleton_hand_slap", Noise.Ratchet(.45f, 800, .9f).With(Noise.Mumble("hush!", 125, .45f, .9f), .1f) },
        { "train_skeleton_hand_land", Noise.Thud(75, .35f, .9f).With(Bones(900, 700, 800).Softer(4)) },
        { "train_skeleton_hand_out", Bones(1350, 1130, 900, 760, 600).Softer(5) },
        {
            "train_skeleton_hand_death",
            Bones(1200, 700, 1000, 620, 900, 540).Echo(.4f, 3, 3).With(Noise.Mumble("ow ow ooh", 120, 1.2f)).Softer(2)
        },

        { "train_twin_ghoul_intro", Squeeze(220, .35f).Then(Squeeze(294, .35f)).With(Noise.Mumble("hee hee", 300, .4f), .75f) },
        { "train_twin_ghoul_attack_start", Noise.Ratchet(1, 1400, .9f).Softer(4).With(Noise.Kazoo(130, 1, 520)).Louder(3) },
        { "train_twin_ghoul_attack_loop", Noise.Drone(110, 1, .9f).Softer(11) },
        { "train_twin_ghoul_attack_end", Squeeze(196, .3f).With(Noise.Snap(2200)).Softer(4) },
        { "train_twin_ghoul_die", Noise.Crack(1600).With(Noise.Kazoo(392, 1.5f, 98).With(Noise.Kazoo(466, 1.5f, 110)), .2f).Softer(2) },
        { "train_cannon_charge", Noise.SlideWhistle(300, 520, .5f, .2f).Softer(10) },
        { "train_cannon_shoot", Noise.Cork(210, .9f).With(Noise.Whoosh(1100, .35f).Softer(5)).Softer(2) },
        { "train_cannon_ghost_wail", Noise.Mumble("yoo hoo", 520, .55f, .2f).Softer(8) },
        { "train_twin_cannon_ghost_death", Noise.Scrape(1900, .16f).With(Noise.Pop(700)).Softer(4) },

        { "train_engine_car_rage_loop", Whistle(.5f).Then(Whistle(1.4f), .1f) },
        { "train_engine_boss_run_start", Whistle(.9f).With(Noise.Whoosh(1500, .16f).Echo(.2f, 14, 1).Softer(5)) },
        { "train_engine_boss_run_loop", Noise.Whoosh(1700, .12f).Loop(.145f).Softer(17) },
        { "train_engine_boss_fire_idle", Noise.Crackle(2, .8f).Softer(16) },
        { "train_engine_step", Noise.Coconut(260, .7f).Softer(11).Variety(3) },
        { "train_engine_boss_door", Noise.Scrape(700, .2f).With(Noise.Bell(392, .6f, .9f)).Softer(2) },
        { "train_engine_boss_door_shut", Noise.Thud(120).With(Noise.Bell(262, .3f, .9f)).Softer(2) },
        { "train_engine_boss_coal", Noise.Pop(330).With(Noise.Whoosh(600, .18f).Softer(4)).Softer(8).Variety(3) },
        { "train_engine_boss_attack", Noise.SlideWhistle(300, 800, .55f).Softer(4).With(Noise.Cork(170, .9f), .6f) },
        { "train_engine_boss_dropper_slide", Noise.Snap(1500).With(Noise.Whoosh(1900, .45f, .9f)).Softer(2) },
        {
            "train_engine_boss_die",
            Noise.Explosion(55, 1.2f).With(Noise.SlideWhistle(1245, 240, 1.8f).Softer(3), .2f)
                .With(Noise.Cymbal(1.5f, 260).Softer(6)).Softer(2)
        },
    };

    /// <summary>
    /// A run of wood blocks, each 0.06 seconds after the one before. Bones(600, 760, 900) strikes
    /// 600 at once, 760 at 0.06 and 900 at 0.12. The first pitch starts the run and the rest are
    /// added to it, so at least one must be given; an empty call would throw. The order of the
    /// pitches makes the tune: the skeleton comes up on rising ones, and the hand goes out on the
    /// same five reversed.
    /// </summary>
    private static Noise Bones(params float[] pitches) =>
        pitches.Skip(1).Index().Aggregate(
            Noise.WoodBlock(pitches[0]), static (run, bone) => run.With(Noise.WoodBlock(bone.Item), .06f * (bone.Index + 1)));

    /// <summary>
    /// Two kazoos at once, the second 1.19 times as high, which is close to a minor third: 220 is
    /// joined by about 262. Giving one pitch moves the whole chord.
    /// </summary>
    private static Noise Squeeze(float pitch, float length) => Noise.Kazoo(pitch, length).With(Noise.Kazoo(pitch * 1.19f, length));

    /// <summary>
    /// Three whistles sounding together, each starting 1.2 times above the last, at 500, 600 and
    /// 720, and each sliding up by 20 to 23. The slide takes the whole length, so a longer whistle
    /// bends more slowly.
    /// </summary>
    private static Noise Whistle(float length) =>
        Noise.SlideWhistle(500, 523, length).With(Noise.SlideWhistle(600, 622, length)).With(Noise.SlideWhistle(720, 740, length));
}
