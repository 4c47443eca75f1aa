/*
 * Builds the crab's stage: the deck, the rack for his gems, his sounds, and the crab with his
 * projectiles and candle. Crab puts him together from parts that are placed relative to him, so
 * they rise with him when he opens. The level gets no reference to him, for he starts his own
 * routines when the level initialises him. The sound names must match those that the crab, the
 * gems and the clips play.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The airship at noon.</summary>
public sealed class AirshipCrabScene() : LevelScene(Levels.AirshipCrab)
{
    internal const string Art = "Levels/Extra/AirshipCrab/Art/";

    /// <summary>
    /// RackX is measured from the crab, so the rack stands at 490 - 290 = 200. The root for gems
    /// and barnacles uses the same offset, which keeps the gems on the rack.
    /// </summary>
    private const float CrabX = 490, RackX = -290;

    // Castanets, cut glass and a bosun's pipe.
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "airship_crab_ahoy", Noise.SlideWhistle(1700, 2400, .3f).Softer(8).With(Noise.Mumble("ahoy!", 115, .55f, 1), .2f).Louder(4) },
        { "airship_crab_gloat", Noise.Mumble("har har har", 110, .7f, .9f).Softer(2) },
        { "airship_crab_aim", Noise.Ratchet(.35f, 1100, .6f).Softer(10) },
        { "airship_crab_flick", Noise.Snap(1500, 1).With(Noise.Cork(380).Softer(3), .02f).Softer(3) },
        { "airship_crab_gem_out", Noise.Bell(1570, .4f).With(Noise.Bell(2090, .5f), .07f).Softer(6) },
        { "airship_crab_gem_bounce", Noise.Bell(2640, .18f, 1).Softer(13).Variety(3) },
        { "airship_crab_gem_home", Noise.Bell(2090, .3f).With(Noise.Bell(1570, .3f), .07f).With(Noise.Bell(1050, .6f), .14f).Softer(5) },
        { "airship_crab_open", Noise.SlideWhistle(300, 1000, .3f).With(Noise.Mumble("oy!", 150, .35f, 1), .1f).Louder(4) },
        { "airship_crab_bubble", Noise.Whoosh(1300, .15f, .1f).Softer(7).Then(Noise.Pop(420, .2f), -.05f).Softer(4) },
        { "airship_crab_totter", Noise.Coconut(760).With(Noise.Coconut(680), .15f).Softer(9) },
        { "airship_crab_close", Noise.Thud(80, .35f).With(Noise.Snare(200, .2f, .1f).Softer(5)) },
        { "airship_crab_death", Noise.Mumble("ah-ouuuh", 105, 1.1f, 1).With(Noise.Crack(800, .6f).Softer(5), .4f).Softer(2) },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var deck = AirshipDeck.Under(Art + "sky.svg", light: Color.White, haze: Color.Hex("#f4fafa"));
        var rack = new SceneObject("Rack", CrabX + RackX, AirshipDeck.Ground) { Prop.Still(SpriteLayer.Background, Art + "rack.svg", 20) };
        return OnFoot(new AirshipCrabLevel(), Sounds, AirshipDeck.Tune, deck, rack, Crab());
    }

    internal static AirshipCrabLevelCrab Crab()
    {
        // Heights here are for the closed crab; opening adds 120. The hit box then reaches from
        // the deck to 150 above it, and bubbles start at -74 + 120 = 46. The gems are hung while
        // he is closed, the lowest at 40.
        var crab = new AirshipCrabLevelCrab
        {
            barncileRoot = Cast.Spot(RackX, 40),

            // So low that a tap clears the highest bubble: a full jump would meet the barnacles.
            bubbleRoot = Cast.Spot(-150, -74),
            crabHitBox = new BoxCollider { Size = new(60, 150), Offset = new(-45, 75 - AirshipCrabPuppet.Lift), IsTrigger = true },
            barnicleProjectile = Cast.Shot(
                new BasicProjectile(), Art + "cracker.svg", Shots.Bursting("Barnacle", Loop(0.25, Breathe("spark", 0.25))), 18),
            bubbleProjectile = Cast.Shot(
                new AirshipCrabLevelBubbles(), Art + "bubble.svg", Shots.Bursting("Bubble", Loop(0.6, Breathe("shot", 0.08))), 25),
            gemProjectile = Cast.Figure(new AirshipCrabLevelGems(), Art + "gem.svg", AirshipCrabPuppet.Gem, 24, SpriteLayer.Projectiles)
                .With(new BasicDamageDealingObject()),
        };

        // His shell only stops shots: they count on the candle, which burns whoever would hide under him.
        Cast.Hazard(crab, Art + "crab.svg", AirshipCrabPuppet.Script, "shell");
        // Become switches this whole object on and off through its collider, so the flame neither
        // takes nor deals damage while he is closed, and the crab himself stays active. The
        // receiver must sit beside the collider, because LevelInit looks for it there. The flash
        // borrows the crab's renderer, so he must have his picture by now.
        var candle = new SceneObject("Candle")
        {
            crab.crabHitBox, new DamageReceiver(), new Body { Kinematic = true }, new BasicDamageDealingObject(),
            new HitFlash { otherRenderers = [crab.Get<Renderer>()!] },
        };
        // As children, the candle and both roots follow him up and down. The rack is not among
        // them and stays on the deck.
        return crab
            .With(new Body { Kinematic = true }, new LevelBossDeathExploder { offset = new(0, 40), radius = 120 })
            .With(candle, crab.barncileRoot, crab.bubbleRoot, AirshipDeck.Halo(0, 165, 270, new(0.16f, 0.1f, 0)))
            .At(CrabX, AirshipDeck.Ground);
    }
}
