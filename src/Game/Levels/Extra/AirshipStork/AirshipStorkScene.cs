/*
 * Puts the level together: deck, cradle, the stork with the templates she copies during the fight,
 * and the synthesised sounds. Objects builds the pieces and links the cradle to the stork; Stork,
 * Pinwheel and Baby each make one piece with its art, clips and colliders. The keys of Sounds are
 * the names that clips and entities play, so they must match to the letter.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The airship at sundown.</summary>
public sealed class AirshipStorkScene() : LevelScene(Levels.AirshipStork)
{
    internal const string Art = "Levels/Extra/AirshipStork/Art/";

    // A clattering bill, and a nursery's toys.
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "airship_stork_clatter", Noise.Ratchet(.8f, 900, .8f).Softer(4).With(Noise.Mumble("tut tut tut", 330, .75f)).Louder(4) },
        { "airship_stork_shot", Noise.Whoosh(600, .3f).With(Noise.Ratchet(.6f, 2300, 1).Softer(6), .1f).Softer(2) },
        { "airship_stork_hurt", Noise.Bell(880, .6f, 1).Softer(3).With(Noise.Kazoo(620, .5f, 340, 1), .03f).Softer(2) },
        { "airship_stork_death", Noise.Kazoo(700, 1.1f, 180, 1).With(Noise.Ratchet(1, 800, .1f).Softer(6), .2f).Softer(2) },
        { "airship_stork_cradle", Noise.Rattle(.8f, 5).Softer(5).With(Noise.Mumble("weh-weh!", 640, .6f, .8f)).Softer(3) },
        { "airship_stork_baby_hop", Noise.Boing(260, .3f, .7f).With(Noise.SlideWhistle(900, 1900, .22f).Softer(7)).Softer(6) },
        { "airship_stork_baby_pop", Noise.Pop(700, 1).With(Noise.Snare(320, .12f, .1f).Softer(4)).Softer(3) },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var cradle = Cast.Acting(
            Prop.On(SpriteLayer.Enemies, Art + "cradle.svg", 598, AirshipDeck.Ground, order: 10), AirshipStorkPuppet.Cradle);
        var stork = Stork();
        // babies_cr plays Rock on this Animator. Stork leaves the field unset, so it has to be
        // filled in before her babies start.
        stork.cradle = cradle.Get<Animator>()!;
        var deck = AirshipDeck.Under(Art + "sky.svg", light: Color.Hex("#c4998a"), haze: Color.Hex("#c98f6e"));
        return OnFoot(new AirshipStorkLevel(), Sounds, AirshipDeck.Tune, deck, cradle, stork);
    }

    /// <summary>
    /// The root and the knob are placed relative to her, since they hang on her and travel along.
    /// Her height of 0 is only provisional: LevelInit replaces it with headHeight.
    /// </summary>
    internal static AirshipStorkLevelStork Stork()
    {
        var stork = new AirshipStorkLevelStork
        {
            projectileRoot = Cast.Spot(-14, -10),
            knobSwitch = AirshipDeck.Rosette(-265, 40),
            projectile = Pinwheel(),
            projectilePink = Pinwheel().Pink(),
            babyTemplate = Baby(),
        };

        // Her bill is harmless: whoever parries the rosette under it is thrown that way.
        return Cast.BossPart(stork, Art + "stork.svg", AirshipStorkPuppet.Script, "belly throat skull")
            .With(stork.projectileRoot, stork.knobSwitch, AirshipDeck.Halo(0, 0, 260, new(0.3f, 0.22f, 0.08f)))
            .At(AirshipStorkLevelStork.PostX, 0);
    }

    /// <summary>
    /// It is called once for each kind, so the regular and the pink template are separate objects.
    /// </summary>
    private static AirshipStorkLevelProjectile Pinwheel() => Cast.Shot(
        new AirshipStorkLevelProjectile(), Art + "pinwheel.svg", Shots.Bursting("Pinwheel", Loop(0.7, Spin("shot")).Briskly()), 25);

    /// <summary>
    /// The baby's origin is at its feet, because Init takes the starting height as the height to
    /// land on. Both colliders are therefore shifted upwards: the body covers 4 to 80 above the
    /// ground, the wings 21 to 43.
    /// </summary>
    private static AirshipStorkLevelBaby Baby()
    {
        var baby = new AirshipStorkLevelBaby { shadow = Prop.Shadow(2).Transform, scraps = Effects.Debris(1.4f, new(1, 0.85f, 0.4f)) };

        // They all land on the same few spots, 250 apart: only their wings reach whoever stands between.
        var wings = new BoxCollider { Size = new(200, 22), Offset = new(0, 32), IsTrigger = true };
        // The spacing comes from the hops, 583 and 334 long, which differ by 249. Wings 200 wide
        // leave about 50 free between two neighbouring spots; the bodies alone would leave 174.
        return Cast.Enemy(baby, Art + "baby.svg", AirshipStorkPuppet.Baby, new CircleCollider { Radius = 38, Offset = new(0, 42) })
            .With(wings, baby.shadow);
    }
}
