/*
 * Scripts the tuba player and the letters of his note. The tuba goes from idle through a wind-up
 * into a blowing loop, and returns to idle when isAttacking is cleared. OnDeath leads from each of
 * those three states to a death that has no way out. His valves move on a layer of their own, and
 * a letter is a separate script that loops until it bursts.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>A bandsman of gold foil who knows one note, and spells it out.</summary>
internal static class FunhouseTubaPuppet
{
    private const string Valves = "valve-1 valve-2 valve-3";

    /// <summary>
    /// Has to be declared above Script, whose initialiser uses it: static fields are set in the
    /// order in which they are written.
    /// </summary>
    private static readonly Gesture Blowing =
        Pose(Swap("eyes", "blink"), Swap("cheeks", "full"), Scale("bell", 1.1, 1.18), Lean("body", 5));

    /// <summary>
    /// "Tuba_Anti" does not look at isAttacking, so even a very short attack plays the full 0.7 and
    /// reaches "Tuba_Blow" before it can stop. On the valve layer nothing leads out of "Still", so
    /// "Attack_A" and "Attack_B" must be started by name from outside the script. Each returns to
    /// "Still" by itself.
    /// </summary>
    public static readonly AnimatorScript Script = new("Tuba", "OnDeath", bools: "isAttacking")
    {
        {
            "Tuba_Idle",
            Loop(1.2, Breathe("body", 0.035, times: 2), Sway("bell", 3), Sway("plume", 9), Blink("eyes")),
            On("OnDeath", "Tuba_Death"),
            On("isAttacking", "Tuba_Anti")
        },
        {
            "Tuba_Anti",
            Once(0.7,
                WindUp(0.5,
                    Squash("body", 0.16), Lean("body", -10), Swap("eyes", "wide"), Swap("cheeks", "full"), Scale("bell", 0.8),
                    Turn("plume", -30)),
                Hold(0.7),
                During(0.35, 0.7, Shiver("body", 2))),
            SoundAt(0, "funhouse_jackbox_anti"),
            On("OnDeath", "Tuba_Death"),
            On("end", "Tuba_Blow")
        },
        {
            "Tuba_Blow",
            Loop(0.17, Blowing, Breathe("bell", 0.06), Shiver("body", 1.5), Sway("plume", 16)).Briskly(),
            On("OnDeath", "Tuba_Death"),
            On("!isAttacking", "Tuba_Idle")
        },
        {
            "Tuba_Death",
            Once(3, Swap("eyes", "out"), Turn("bell", 38), Scale("bell", 1, 0.7), Turn("plume", 80), Dizzy("body", 4, 6)),
            SoundAt(0, "funhouse_jackbox_death")
        },
        new AnimatorLayer("Valves")
        {
            { "Still" },
            { "Attack_A", Once(1, Step(Valves, 0, 12, times: 4)), On("end", "Still") },
            { "Attack_B", Once(1, Bob(Valves, 12, times: 5)), On("end", "Still") },
        },
    };

    /// <summary>
    /// No transition joins one letter to another, so the state that is started decides what is
    /// shown. OnDeath is heard from any state, and the projectile is told that its death is over
    /// only after "Burst" has run.
    /// </summary>
    public static readonly AnimatorScript Letter = new("Letter", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        { "BW", Sounding("bw", 5) },
        { "A1", Sounding("a-1", 10) },
        { "A2", Sounding("a-2", -10) },
        { "A3", Sounding("a-3", 7) },
        { "EXCLAIM", Sounding("exclaim", -12) },
        { "Burst", Once(0.1, Hide("letter")), AtEnd<AbstractProjectile>(static shot => shot.OnDieAnimationComplete()) },
        { "any", On("OnDeath", "Burst") },
    };

    private static Clip Sounding(string letter, double degrees) => Loop(0.33, Swap("letter", letter), Sway("letter", degrees));
}
