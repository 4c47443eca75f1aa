/*
 * Builds the animator scripts for a falling seed and for the three plants that can come of it. A
 * seed drops in the look its Type picks, digs in when Landed is raised, and calls OnSpawnPlant
 * from the cue of its last state, just before it is gone itself. The plants grow, go over to their
 * living state at the end of that, and share one way to die. No row leads to their Death state, so
 * it has to be played by name.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How her seeds act, and what grows from them.</summary>
internal static class FlowerPlantPuppets
{
    public static readonly AnimatorScript Seed = WriteSeed();

    public static readonly AnimatorScript Chomper = new("Chomper")
    {
        { "Grow", Once(0.2, Pop("all")), On("end", "Chomp") },
        {
            "Chomp",
            Loop(0.7,
                WindUp(0.35, Turn("lid", -44), Move("trap", 0, -5), Turn("trap", -6)),
                Lunge(0.48, Move("trap", 0, 6), Turn("trap", 7))),
            SoundAt(0.45f, "flower_plants_chomper")
        },
        { "Death", Plucked(), Petals(), SoundAt(0, "flower_minion_simple_deathpop_low"), GoneAtEnd() },
    };

    /// <summary>
    /// The states are found by name: FlowerLevelVenusSpawn.move_cr waits for "Fly" before it moves
    /// anything, so a new name here would leave the plant hanging where it grew.
    /// </summary>
    public static readonly AnimatorScript Venus = new("Venus")
    {
        { "Grow", Once(0.4, Pop("all"), Sway("wing far-wing", 20)), SoundAt(0, "flower_venus_a_chomp"), On("end", "Fly") },
        {
            "Fly",
            Loop(0.5,
                WindUp(0.25, Turn("jaw", -30), Turn("lid", 22)),
                Lunge(0.36, Move("snout", 5)),
                Sway("wing far-wing", 30, times: 3), Sway("tail", 16))
        },
        { "Death", Plucked(), Petals(), SoundAt(0, "flower_minion_simple_deathpop"), GoneAtEnd() },
    };

    public static readonly AnimatorScript MiniFlower = WriteMiniFlower();

    /// <summary>
    /// The plant is swapped for its scraps at once, and these drift for the whole 0.3 s but fade
    /// only in the second half. The states that use it add GoneAtEnd themselves.
    /// </summary>
    private static Clip Plucked() =>
        Once(0.3, Cut(0, Show("scraps"), Hide("plant")), Drift("scraps", 0, 6, 0.9), During(0.15, 0.3, Vanish("scraps")));

    private static Cue Petals() => At<FlowerLevelPlant>(0.08f, plant => plant.SpawnPetals());

    private static AnimatorScript WriteSeed()
    {
        var script = new AnimatorScript("Seed", "OnDeath Landed", bools: "Parry", ints: "Type Variant MaxVariants=3")
        {
            { "Dropped", Loop(1), On("Type = 0", "Packet"), On("Type = 1", "Key"), On("Type = 2", "Bud") },
            { "Burst", Once(0.2, Hide("seed"), Show("scraps"), Vanish("scraps")), GoneAtEnd() },
            { "any", On("OnDeath", "Burst") },
        };
        // A Type outside 0 to 2 matches no row and leaves the seed in Dropped. Only the packet
        // lands as a chomper; the other two looks both go on to a vine.
        Fall("Packet", "packet", "Chomper_Landing");
        Fall("Key", "key", "Ground_Burst_Start");
        Fall("Bud", "bud", "Ground_Burst_Start");

        Act[] digging = [Hide("seed"), Show("mound"), During(0, 0.2, Pop("mound")), Shiver("mound", 2)];
        // The chomper comes straight out of the mound, so the plant is called for when the digging
        // ends and not partway up a stalk.
        script.Add("Chomper_Landing",
            Once(0.6, digging),
            SoundAt(0, "flower_ground_pop"), AtEnd<FlowerLevelEnemySeed>(seed => seed.OnSpawnPlant()), GoneAtEnd());
        // The bare "end" has to stay last: it takes each Variant that the two rows above it have
        // not, so 2 gives the large vine, and so would 7.
        script.Add("Ground_Burst_Start",
            Once(0.45, digging),
            SoundAt(0, "flower_vine_groundburst_start"),
            On("end, Variant = 0", "Vine_Small"), On("end, Variant = 1", "Vine_Medium"), On("end", "Vine_Large"));
        Grow("Vine_Small", 0.55, "flower_venus_vine_grow_small");
        Grow("Vine_Medium", 0.78, "flower_venus_vine_grow_medium");
        Grow("Vine_Large", 1, "flower_venus_vine_grow_large");
        return script;

        void Fall(string state, string look, string landing) =>
            script.Add(state, Loop(0.5, Swap("seed", look), Sway("seed", 16)), On("Landed", landing));

        // The pod is stretched along with the stalk, so its own height is divided by the stalk's.
        // For the small vine 1.2 / 0.55 is about 2.18, and 2.18 times 0.55 is 1.2 again, the same
        // pod as on the large one. The plant is called for at 0.8 and the pod hidden at 0.85,
        // which leaves no moment with neither in sight.
        void Grow(string state, double height, string sound) => script.Add(state,
            Once(1.5,
                Hide("seed"), Show("mound stalk"),
                Cut(0, Scale("stalk", 0.4, 0.05)),
                Settle(0.5, Scale("stalk", 0.9, height), Scale("pod", 0.8, 0.8 / height)),
                WindUp(0.8, Scale("stalk", 1, height), Scale("pod", 1.3, 1.2 / height)),
                Cut(0.85, Scale("stalk", 1, height), Hide("pod")),
                Pose(1.5, Scale("stalk", 0.3, 0.02), Hide("pod"), Scale("mound", 0.3)),
                Sway("stalk", 3, times: 3)),
            SoundAt(0, sound), At<FlowerLevelEnemySeed>(0.8f, seed => seed.OnSpawnPlant()), GoneAtEnd());
    }

    private static AnimatorScript WriteMiniFlower()
    {
        var open = Swap("cup", "open");
        // Two drawings at full width and two at 0.45 pass for a turning rotor. It multiplies, so
        // that a scale set by another act survives, and it stands in Fly and in Attack to keep the
        // rotor going through both.
        var whirl = Play("rotor", (ref rotor, beat) => rotor.Scale.X *= beat.Drawing % 4 < 2 ? 1 : 0.45f);
        // The shot leaves at 0.9, inside the lunge that follows the wind-up. Each key of Attack
        // names the open cup again, and the bare Cut at 1.65 is what shuts it before Fly returns.
        return new("Mini flower", "OnAttack")
        {
            { "Grow", Once(0.4, Pop("all")), On("end", "Fly") },
            { "Fly", Loop(0.5, whirl, Sway("cup", 5)), On("OnAttack", "Attack") },
            {
                "Attack",
                Once(1.7,
                    Lunge(0.2, open),
                    WindUp(0.85, open, Squash("cup", 0.25)),
                    Lunge(0.95, open, Stretch("cup", 0.2), Move("plant", 0, 10)),
                    Settle(1.55, open),
                    Cut(1.65),
                    whirl),
                SoundAt(0, "flower_mini_flower_open"), SoundAt(0.9f, "flower_mini_flower_shoot"),
                At<FlowerLevelMiniFlowerSpawn>(0.9f, flower => flower.StartedShooting()),
                AtEnd<FlowerLevelMiniFlowerSpawn>(flower => flower.EndedShooting()),
                On("end", "Fly")
            },
            { "Death", Plucked(), Petals(), SoundAt(0, "flower_minion_simple_deathpop_low"), GoneAtEnd() },
        };
    }
}
