/*
 * Holds the animation scripts for the shark and its fin, the dog fish, the periscope, the squid
 * and its ink. Clips mostly pose named parts, but two are driven by functions: Rush places the
 * shark along the level from the clip's time, and Leap carries the dog fish from the waves to its
 * landing. Cues at set times or at a clip's end call the creature's component, which then goes on
 * with its own movement or attack.
 */
using static Game.Cues;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>All that comes when the captain whistles.</summary>
internal static class PirateCreaturePuppets
{
    /// <summary>
    /// Seconds into the shark's Attack. The pose, the Rush cue, the camera shake and the movement
    /// all read these, so they stay in step. They must keep this order, and RushStart must stay
    /// below BiteTime because Rush divides by the difference.
    /// </summary>
    private const float PeekTime = 0.3f, RushStart = 0.75f, BiteTime = 1.25f;

    private static readonly string Arms = Several("arm", 4);

    /// <summary>
    /// Under is where the squid starts and where both Exit and Death leave it, out of sight.
    /// Uncorked is repeated in the states after Enter, since the cork flies off there and would
    /// otherwise be back in the bottle.
    /// </summary>
    private static readonly Gesture Open = Pose(Turn("snout", 30), Turn("jaw", -8), Show("maw"), Scale("tail", 1, 1.3)),
        Under = Move("body", 0, -330),
        Uncorked = Hide("cork");

    /// <summary>
    /// Attack moves the shark's inner part only; the root stays where PirateLevel put it. Flinch
    /// lies on its own layer at weight 0 and shows nothing until that weight is raised.
    /// </summary>
    public static readonly AnimatorScript Shark = new("Shark")
    {
        { "Swim", Loop(1, Hide("body")) },
        {
            "Attack",
            Once(1.7,
                Cut(0, Open), Pose(0.4), Pose(0.6, Open, Swap("eyes", "wide")), Hold(BiteTime - 0.1),
                Lunge(BiteTime, Scale("body", 0.97, 1.06), Swap("eyes", "wince")), Settle(1.7, Swap("eyes", "smug")),
                Act.On<PirateLevelShark>(static (shark, time) => shark.shark.SetLocalPosition(x: Rush(shark.transform.Position.X, time)))),
            At<PirateLevelShark>(0.1f, static shark => shark.Splash()),
            At<PirateLevelShark>(RushStart, static shark => shark.Rush()),
            ShakeAt(BiteTime, 12, 0.5f),
            AtEnd<PirateLevelShark>(static shark => shark.OnBiteAnimComplete())
        },
        { "Exit", Loop(0.5, Swap("eyes", "smug"), Sway("flipper", 22), Sway("tail", 8), Bob("body", 6), Sway("snout", 3)) },
        new AnimatorLayer("Flinch", weight: 0) { { "Flinch", Loop(0.25, Swap("eyes", "wince"), Turn("snout", 8), Shiver("snout", 3)) } },
    };

    public static readonly AnimatorScript Fin = new("Fin") { { "Cut", Loop(0.4, Sway("fin", 4), Breathe("foam", 0.12, times: 2)) } };

    /// <summary>
    /// The hit boxes come on at 0.55 of the 0.7 second jump, when the fish is nearly down, and the
    /// end of the jump starts the slide. Tin must stay the second layer, because PirateLevelDogFish
    /// raises it by index 1.
    /// </summary>
    public static readonly AnimatorScript DogFish = new("Dog fish", "OnDeath", bools: "Parry", ints: "Variant MaxVariants")
    {
        {
            "Jump",
            Once(0.7, Swap("eyes", "wide"), Turn("jaw", 30), Sway("tail ear", 20, times: 3), Play("body", Leap)).Briskly(),
            At<PirateLevelDogFish>(0.55f, static fish => fish.OnEnableCollider()),
            AtEnd<PirateLevelDogFish>(static fish => fish.OnJumpAnimationComplete()),
            On("end", "Slide")
        },
        { "Slide", Loop(0.25, Turn("jaw ear", 14), Sway("jaw ear tail", 16), Bob("head", 3)) },
        { "Death", Loop(0.25, Swap("eyes", "dizzy"), Turn("body", -70), Turn("jaw", 25), Sway("ear tail", 40)) },
        { "any", On("OnDeath", "Death") },
        new AnimatorLayer("Tin", weight: 0) { { "Tinned", Loop(1, Show("tin")) } },
    };

    /// <summary>
    /// The scope's In method plays the state by name, and after two seconds the script puts itself
    /// away. It rises, turns its head at 0.55, glares from 0.9 and sinks again.
    /// </summary>
    public static readonly AnimatorScript Periscope = new("Periscope")
    {
        { "Away", Loop(1, Hide("tube")) },
        {
            "In",
            Once(2,
                Cut(0, Move("tube", 0, -170)), Lunge(0.25), Hold(0.5), Cut(0.55, Scale("head", -1, 1)), Hold(0.85),
                Cut(0.9, Swap("eyes", "angry")), Hold(1.6), WindUp(1.75, Move("tube", 0, 12), Swap("eyes", "blink")),
                Lunge(2, Move("tube", 0, -180)),
                Sway("ear", 18, times: 6)),
            SoundAt(0, "level_pirate_periscope_warning"),
            On("end", "Away")
        },
    };

    /// <summary>
    /// The pop at 0.92 falls within the lunge from 0.9 to 1 that drives the cork out. Attacking
    /// waits for the end of Enter, when the squid is told so.
    /// </summary>
    public static readonly AnimatorScript Squid = new("Squid", "OnExit OnDeath")
    {
        {
            "Enter",
            Once(1.2,
                Cut(0, Under), Lunge(0.3, Stretch("bottle", 0.1)), Settle(0.55),
                WindUp(0.9, Squash("bottle", 0.2), Swap("eyes", "wince")),
                Lunge(1, Stretch("bottle", 0.12), Swap("eyes", "wide"), Move("cork", 10, 130), Turn("cork", 60)),
                Settle(1.2, Swap("eyes", "wide"), Move("cork", 40, 420), Turn("cork", 200), Scale("cork", 0.3)),
                Sway(Arms, 12, times: 2)),
            SoundAt(0.92f, "level_pirate_squid_attack_pop"),
            AtEnd<PirateLevelSquid>(static squid => squid.OnEnterAnimationComplete()),
            On("end", "Attack")
        },
        { "Attack", Loop(0.75, Uncorked, Breathe("bottle", 0.06, times: 3), Sway("bottle", 4), Sway(Arms, 14), Blink("eyes")) },
        { "Exit", Once(0.7, Uncorked, WindUp(0.25, Move("body", 0, 24), Swap("eyes", "blink")), Lunge(0.7, Under)), GoneAtEnd() },
        {
            "Death",
            Once(1.2,
                Uncorked, Swap("eyes", "dizzy"), Sway(Arms, 25, times: 4),
                Lunge(0.1, Stretch("bottle", 0.18)), Settle(0.5, Turn("bottle", -24)), Pose(1.2, Under, Turn("bottle", -40))),
            GoneAtEnd()
        },
        { "any", On("OnDeath", "Death"), On("OnExit", "Exit") },
    };

    public static readonly AnimatorScript Ink = new("Ink", "OnDeath")
    {
        { "Fly", Loop(0.33, Breathe("shot", 0.12)), On("OnDeath", "Burst") },
        { "Burst", Once(0.2, Hide("shot"), Show("burst"), Drift("burst", 0, 0, 0.6)).Briskly(), GoneAtEnd() },
    };

    /// <summary>The shark looks in at the picture's edge first, wherever the bite is to end.</summary>
    private static float Rush(float rootX, float time)
    {
        // A place in the level, whereas START_X and BiteX are offsets from the root. Taking off
        // rootX turns it into such an offset: with the root at -100, peek is -530 and the shark
        // still looks in at -630.
        const float PeekX = -630;
        var peek = PeekX - rootX;
        // It reaches the peek at 0.3 seconds, waits there until 0.75, is halfway through its rush
        // at 1 and stays at BiteX from 1.25 on. Both halves give peek at 0.75, so nothing jumps.
        return time < RushStart
            ? EaseUtils.EaseOutQuad(PirateLevelShark.START_X, peek, MathF.Min(1, time / PeekTime))
            : EaseUtils.EaseInOutSine(peek, PirateLevelShark.BiteX, MathF.Min(1, (time - RushStart) / (BiteTime - RushStart)));
    }

    /// <summary>Out of the waves behind the pier, and larger as it comes nearer.</summary>
    private static void Leap(ref Stance body, Beat beat)
    {
        // The share of the leap still to come. Each offset below shrinks to nothing with it, so
        // the fish ends exactly on its own root.
        var left = 1 - beat.Share;
        // The second term is the arc: nothing at either end and 140 at the middle, 560 times a
        // half times a half.
        body.Move += PirateScene.FishSplash * left + new Vector2(0, 560 * left * beat.Share);
        // Turns from -60 through 0 at the middle to 36 at four fifths; the last factor then brings
        // it level by the landing.
        body.Turn += 60 * (beat.Share - left) * MathF.Min(1, left * 5);
        // Grows from 0.4 at the start through 0.85 at the middle to full size.
        body.Scale *= 1 - 0.6f * left * left;
    }
}
