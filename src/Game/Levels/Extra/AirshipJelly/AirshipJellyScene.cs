/*
 * Builds the jelly's stage: the deck in morning light, her sounds and the jelly with her knob,
 * flame and legs. She is made first, because the level needs a reference to her to set her going
 * when the fight starts. The sound names must match those that her code and her clips play.
 */
namespace Game;

/// <summary>The airship at sunrise.</summary>
public sealed class AirshipJellyScene() : LevelScene(Levels.AirshipJelly)
{
    /// <summary>
    /// Also used by the level for her portrait.
    /// </summary>
    internal const string Art = "Levels/Extra/AirshipJelly/Art/";

    // Slippers, crumpled paper and a voice that has only just got up.
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { nameof(Sfx.Levels_Airship_Jelly_Walk), Noise.Coconut(640, .2f).With(Noise.Rattle(.08f, 1).Softer(10)).Softer(11).Variety(4) },
        { nameof(Sfx.Levels_Airship_Jelly_Hit), Noise.Cork(300, 1).With(Noise.Bell(990, .7f).Softer(4)).With(Noise.Snare(240, .2f, .2f)) },
        { nameof(Sfx.Levels_Airship_Jelly_Hurt), Noise.Mumble("oo-wah-oo!", 380, .7f, 1).With(Noise.Boing(130, .8f, 1).Softer(5)) },
        { "airship_jelly_wake", Noise.Bell(1760, .2f, 1).Echo(.06f, 4, 2).Softer(5).With(Noise.Mumble("oh! tah-tah", 340, .6f), .25f) },
        { "airship_jelly_turn", Noise.Scrape(900, .14f, .3f).With(Noise.Whoosh(700, .18f)).Softer(7) },
        { "airship_jelly_knob", Noise.Pop(820).With(Noise.Bell(1980, .4f).Softer(6), .04f).Softer(5) },
        { "airship_jelly_death", Noise.Mumble("oh deeuh", 360, .9f, 1).With(Noise.SlideWhistle(1100, 220, .9f).Softer(5), .3f).Softer(2) },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var jelly = Jelly();
        var deck = AirshipDeck.Under(Art + "sky.svg", light: Color.Hex("#f8e8d8"), haze: Color.Hex("#fdeed6"));
        return OnFoot(new AirshipJellyLevel { jelly = jelly }, Sounds, AirshipDeck.Tune, deck, jelly);
    }

    internal static AirshipJellyLevelJelly Jelly()
    {
        // The flame is drawn from the same picture as the rest of her, but as a separate part in
        // front, so that a hit can tint it alone. The body below leaves it out, or an untinted
        // flame would show as well.
        var jelly = new AirshipJellyLevelJelly
        {
            knobSwitch = AirshipDeck.Rosette(0, 215),
            smashEffect = Effects.Hit(2),
            flame = Prop.On(SpriteLayer.Enemies, Art + "jelly.svg", order: 1, only: "flame").Get<Renderer>()!,
        };

        // Her legs reach whoever ducks at the rail.
        var legs = new BoxCollider { Size = new(150, 70), Offset = new(0, 35), IsTrigger = true };
        var look = Prop.On(SpriteLayer.Enemies, Art + "jelly.svg", without: "flame");
        Cast.BossPart(jelly, look, AirshipJellyPuppet.Script, "bell", new() { offset = new(0, 90), radius = 70 })
            .Get<BasicDamageDealingObject>()!.rate = 0.3f;
        // Knob, legs and flame are her children and move with her; knob and legs are centred on
        // her, so mirroring does not shift them. From 420 she first goes left to -540, which takes
        // 960 / 400 = 2.4 s at full health.
        return jelly.With(legs, jelly.knobSwitch, jelly.flame).At(420, AirshipDeck.Ground);
    }
}
