/*
 * Assembles the clam's level: its synthesised sounds, the shared airship deck under a night sky,
 * and the clam with the templates she copies from. Objects builds the clam through Clam and hands
 * everything to OnFoot. The keys of the sound table are the names that the clam, her barnacles and
 * her animation play, so a renamed sound must change in both places.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The airship by night.</summary>
public sealed class AirshipClamScene() : LevelScene(Levels.AirshipClam)
{
    /// <summary>
    /// Also used by the level, for the portrait in its taunt.
    /// </summary>
    internal const string Art = "Levels/Extra/AirshipClam/Art/";

    /// <summary>Barnacles are thrown at twice the size of their templates.</summary>
    private const float BarnacleSize = 0.5f, BarnacleRadius = 25 * BarnacleSize;

    // Shells, china and a contralto.
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "airship_clam_yawn", Noise.Mumble("hoh-ahhm", 230, .8f, .3f).Louder(2) },
        { "airship_clam_throw", Noise.Cork(340).With(Noise.Cork(430), .06f).With(Noise.SlideWhistle(600, 1100, .35f).Softer(9)).Softer(3) },
        { "airship_clam_land", Noise.Coconut(380).With(Noise.Ratchet(.5f, 600, .2f).Softer(8), .06f).Softer(6) },
        { "airship_clam_break", Noise.Crack(1700, .2f).Softer(8) },
        { "airship_clam_struck", Noise.Bell(440, .9f, 1).With(Noise.Mumble("oh!", 330, .35f, 1), .06f).Softer(2) },
        { "airship_clam_aim", Noise.SlideWhistle(700, 1500, .35f, .3f).Softer(9) },
        { "airship_clam_pearl", Noise.Pop(640, 1).With(Noise.Bell(2350, .3f).Softer(7)).Softer(2) },
        { "airship_clam_shut", Noise.Coconut(300, 1).With(Noise.Snap(1300).Softer(4)).Softer(2) },
        { "airship_clam_death", Noise.Mumble("ah-ah-aaah", 420, 1.2f, 1).With(Noise.Crack(2200, .7f, 1).Softer(4), .7f).Softer(2) },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        // Kept in a variable because the level's field and the scene must get the same clam; a
        // second call would make another one.
        var clam = Clam();
        var deck = AirshipDeck.Under(Art + "sky.svg", light: Color.Hex("#7884b0"), haze: Color.Hex("#56699a"));
        return OnFoot(new AirshipClamLevel { clam = clam }, Sounds, AirshipDeck.Tune, deck, clam);
    }

    internal static AirshipClamLevelClam Clam()
    {
        // What ends a shot differs by template. Pearls die on the ground, while plain barnacles
        // must survive it in order to roll, and die on players and walls instead. The pink one is
        // built as a figure and breaks itself through its own collision handlers.
        var clam = new AirshipClamLevelClam
        {
            spawnPoints = [Cast.Spot(-12, 0), Cast.Spot(12, 0)],
            pearlTemplate = Cast.Shot(
                new BasicProjectile(), Art + "pearl.svg", Shots.Bursting("Pearl", Loop(0.17, Breathe("tail", 0.2))), 19, DiesOn.Ground),
            barnacleTemplate = Cast.Shot(
                new AirshipClamLevelBarnacle(), Barnacle("barnacle.svg"), Shots.Bursting("Barnacle", Loop(0.65, Spin("shot")).Briskly()),
                BarnacleRadius, DiesOn.Player | DiesOn.Walls),
            barnacleParryableTemplate = Cast.Figure(
                new AirshipClamLevelBarnacleParryable { shards = Effects.Debris(0.9f) }, Barnacle("barnacle-pink.svg"),
                new("Pink barnacle") { { "Fly", Loop(1, Spin("shot")) } }, BarnacleRadius),
        };
        // The spawn points are added to the clam herself, so pearls and barnacles leave from
        // wherever she has swung to.
        return Cast.BossPart(clam, Art + "clam.svg", AirshipClamPuppet.Script, "upper lower inside")
            .With([.. clam.spawnPoints, AirshipDeck.Halo(0, 0, 360, new(0.3f, 0.26f, 0.16f))]).At(0, 164);

        // Half size here and a barnacleScale of 2 in the fight bring the picture back to full
        // size, and the radius from 12.5 to 25. Changing one calls for changing the other.
        static SceneObject Barnacle(string drawing) => Prop.On(SpriteLayer.Projectiles, Art + drawing, scale: BarnacleSize);
    }
}
