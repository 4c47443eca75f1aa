/*
 * Sets out the clips and state tables for the boss, his runners, their two kinds of jockey, his
 * presents and the horseshoes. The boss goes from Doze through Intro to Idle, and from there into
 * Attack and back at each OnAttack. The level's classes steer these tables by trigger, by number
 * and by state name, and the Attack clip calls back to throw the present, so names and timings
 * here are tied to the code there.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>How the hobby horse acts, his presents and his field.</summary>
internal static class VizePalaceFlyingHorsePuppet
{
    /// <summary>
    /// Names the five tufts in one string, so they can be swayed together or joined to other part
    /// names, as in Death. Static fields are filled in written order: this and the poses must stay
    /// above Script, which reads them as it is built.
    /// </summary>
    private static readonly string Mane = Several("tuft", 5);
    private static readonly Gesture Laughing = Pose(Swap("eyes", "blink"), Turn("head", -20), Turn("jaw", 26), Turn("ears", -14));
    private static readonly Gesture Loaded =
        Pose(Swap("eyes", "cross"), Show("parcel"), Move("hand", 190, 60), Turn("horse", -7), Turn("head", -9), Turn("ears", -25));
    private static readonly Gesture Beaten = Pose(
        Swap("eyes", "out"), Turn("head", 24), Turn("jaw", 30), Show("tongue stuffing"), Move("hat", 30, 25), Turn("hat", -50),
        Turn("ears", -60), Move("hand", 30, -70), Turn("wing", -45));

    /// <summary>
    /// OnAttack has its row in Idle alone. SpawnPresent sits at 0.54, between the end of the
    /// wind-up at 0.45 and that of the lunge at 0.58, so the present appears as the hand comes
    /// forward. The horse's routine waits for the state named Attack to end; without the cue inside
    /// it he would go through the motions and throw nothing.
    /// </summary>
    public static readonly AnimatorScript Script = new("Hobby horse", "Continue OnAttack OnDeath")
    {
        {
            "Doze", Loop(1.6, Swap("eyes", "blink"), Turn("head", 14), Turn("ears", -30), Breathe("head", 0.02), Sway("wing", 8)),
            On("Continue", "Intro")
        },
        {
            "Intro",
            Once(1.5,
                Lunge(0.12, Swap("eyes", "wide"), Turn("head", -6), Move("hat", 0, 36)),
                Hold(0.3),
                Pose(0.55, Laughing, Turn("horse", -10), Move("hand", -40, 50)),
                Hold(1.15),
                Settle(1.5),
                During(0.55, 1.15, Sway("jaw", 9, times: 4), Sway(Mane, 14, times: 3), Sway("hand", 25, times: 3))),
            SoundAt(0, "vize_palace_flying_horse_intro"), On("end", "Idle")
        },
        {
            "Idle",
            Loop(1, Bob("horse", 14, times: 2), Sway("horse", 2), Sway("head hat", 3, times: 2), Blink("eyes"), Sway(Mane, 9, times: 2),
                Sway("wing", 20, times: 2), Sway("ears hand rosette", 8), Spin("wheel", -1)),
            SoundAt(0.02f, "vize_horse_trot"), On("OnAttack", "Attack")
        },
        {
            "Attack",
            Once(1,
                Pose(0.15, Move("hand", 110, -60), Turn("head", 6), Swap("eyes", "cross")),
                WindUp(0.45, Loaded),
                Lunge(0.58, Swap("eyes", "wide"), Move("hand", -80, 30), Turn("horse", 5), Turn("jaw", 22), Turn("hat", 12)),
                Pose(0.78, Laughing),
                Settle(1),
                Spin("wheel", -1), Sway("wing", 20, times: 2), Sway(Mane, 12, times: 2)),
            SoundAt(0, "vize_palace_flying_horse_attack"), SoundAt(0.6f, "vize_palace_horse_vox"),
            At<VizePalaceFlyingHorseLevelHorse>(0.54f, static horse => horse.SpawnPresent()), On("end", "Idle")
        },
        { "Death", Loop(0.8, Beaten, Dizzy("head", 6, 1), Sway("horse", 3), Sway($"tongue wheel {Mane}", 16, times: 2)) },
        { "any", On("OnDeath", "Death") },
    };

    public static readonly AnimatorScript Horseshoe = Shots.Flight("Horseshoe", Loop(0.9, Spin("all")).Briskly());

    /// <summary>
    /// Fold lasts 0.2 seconds, the same as the runner's FoldTime, so the runner goes just as the
    /// tween has flattened it. Change the two together.
    /// </summary>
    public static readonly AnimatorScript Runner = new("Runner", "OnDeath", "Parry", "Variant MaxVariants Horse")
    {
        { "Grey", Gallop("grey"), On("Horse = 2", "Bay") },
        { "Bay", Gallop("bay") },
        { "Fold", Once(0.2), GoneAtEnd() },
        { "any", On("OnDeath", "Fold") },
    };

    /// <summary>
    /// Caddy 2 and 3 change the silks, and other numbers keep the checks.
    /// </summary>
    public static readonly AnimatorScript Jockey = new("Jockey", ints: "Caddy")
    {
        { "Checks", Riding("checks"), On("Caddy = 2", "Spots"), On("Caddy = 3", "Sash") },
        { "Spots", Riding("spots") },
        { "Sash", Riding("sash") },
    };

    /// <summary>
    /// The jockey's leap sets Attack and then waits for CloakedAttack_End by name, so he leaves the
    /// horse after the crouch and not before. The last state loops because the length of the flight
    /// depends on his speed.
    /// </summary>
    public static readonly AnimatorScript Cloaked = new("Cloaked jockey", "Attack", ints: "Caddy")
    {
        { "Cloaked", Loop(0.4, Bob("rider", 12), Sway("hem tip", 12), Shiver("mask", 1.5)).Briskly(), On("Attack", "CloakedAttack") },
        {
            "CloakedAttack", Once(0.2, WindUp(0.12, Squash("rider", 0.5), Show("glint")), Hold(0.2)).Briskly(),
            SoundAt(0, "vize_palace_flying_horse_spring"), On("end", "CloakedAttack_End")
        },
        { "CloakedAttack_End", Loop(0.25, Stretch("rider", 0.2), Show("glint streaks"), Sway("hem tip", 16)).Briskly() },
    };

    /// <summary>
    /// Adds Swell to the common bursting script. The row added here has no trigger leading to it:
    /// the present plays it by name on arrival. Its one second matches Normal's explosionTime, so a
    /// change to that needs a look here.
    /// </summary>
    public static AnimatorScript Present()
    {
        var script = Shots.Bursting("Present", Loop(0.7, Sway("shot", 16), Sway("bow", 12)).Briskly());
        script.Add("Swell",
            Once(1, WindUp(1, Scale("shot", 1.25), Move("lid", 0, 9)), Show("rays"), Shiver("box lid", 2.5), Breathe("rays", 0.1, times: 5))
                .Briskly(),
            SoundAt(0, "vize_palace_flying_horse_present"));
        return script;
    }

    /// <summary>
    /// Fore and hind legs sway by opposite amounts, so they close and spread in turn.
    /// </summary>
    private static Clip Gallop(string coat) =>
        Loop(0.4, Swap("coat", coat), Sway("runner", 5), Sway("fore", 32), Sway("hind", -32), Sway("tail", 16)).Briskly();

    private static Clip Riding(string silks) =>
        Loop(0.4, Swap("silks", silks), Bob("rider", 6), Sway("rider", 6), Sway("whip", 24), Sway("scarf", 14, times: 2));
}
