using static Game.Cues;
using static Game.VizePalaceCardLevelBlock;
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>
/// On the left the rack, with tacks beneath it; on the right the knave who deals, behind more tacks. He heads a column of his own game, has
/// had the time to build a house of cards on his head, and his lower half has gone to sleep.
/// </summary>
public sealed class VizePalaceCardScene() : LevelScene(Levels.VizePalaceCard)
{
    internal const string Art = "Levels/Palace/Card/Art/";

    private const float Ground = -200, Tile = 70;

    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "vize_palace_card_deal", Noise.Snap(2100).With(Noise.Whoosh(900, .5f).Softer(4)).Softer(4).Variety(3) },
        { "vize_palace_card_shuffle", Noise.Ratchet(.5f, 2400, .8f).Softer(9) },
    };

    private static readonly Gesture Drawing = Pose(Face("cross", "tight"), Move("hand-left", 270, -40), Turn("body", -4));

    private static readonly AnimatorScript Knave = new("Knave")
    {
        { "Idle", Loop(2.5, Sway("body", 1.5), Sway("head gable", 4, late: 0.1), Sway("hand-left", 12, times: 2), Blink("eyes")) },
        {
            // Flings a piece over his shoulder, admires it, and draws the next
            "Deal",
            Once(2.5,
                Lunge(0.12, Face("wide", "shout"), Move("hand-right", 50, 220), Turn("body", -7), Move("house", 0, 14)), Hold(0.4),
                Settle(0.9, Look("face", -9), Turn("head", 8), Turn("body", 3), Move("hand-left", -20, 50)), Hold(1.6),
                WindUp(2, Drawing), Hold(2.5), During(2, 2.5, Shiver("hand-left hand-right", 4)), Sway("house gable", 5, times: 3)),
            SoundAt(0, "vize_palace_card_deal"), SoundAt(1.95f, "vize_palace_card_shuffle"), On("end", "Idle")
        },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        var knave = Cast.Acting(Prop.On(SpriteLayer.Default, Art + "knave.svg", 370, Ground + 14, scale: 0.95f), Knave);
        var rack = new VizePalaceCardGameManager
        {
            hearts = Block(Suit.Hearts), spades = Block(Suit.Spades), clubs = Block(Suit.Clubs), diamonds = Block(Suit.Diamonds),
            dealer = knave.Get<Animator>()!,
        };
        return OnFoot(
            new VizePalaceCardLevel { gameManager = rack }, Sounds, PalaceSet.Rag,
            PalaceSet.Wall(new(0.24f, 0.38f, 0.34f)), Scenery.Layer(Art + "patience.svg", 0), PalaceSet.Table(Ground), Scenery.Vignette(),
            knave, Tacks(320, Ground, scale: 1.1f),
            new SceneObject("Rack") { rack, Prop.Still(SpriteLayer.Default, Art + "rack.svg", 0), Tacks(234, -48, angle: 180) });
    }

    private static VizePalaceCardLevelBlock Block(Suit suit) => new SceneObject($"{suit}")
    {
        new VizePalaceCardLevelBlock { suit = suit },
        new BoxCollider { Size = new(Tile, 20), Offset = new(0, Tile / 2 - 10), IsTrigger = true },
        Prop.Still(SpriteLayer.Default, Art + $"{suit}.svg".ToLowerInvariant(), 1),
    }.Get<VizePalaceCardLevelBlock>()!;

    private static SceneObject Tacks(float x, float y, float angle = 0, float scale = 1) => new("Tacks", x, y, angle: angle, scale: scale)
    {
        new BasicDamageDealingObject(),
        new BoxCollider { Size = new(590, 26), Offset = new(0, 13), IsTrigger = true },
        Prop.Still(SpriteLayer.Enemies, Art + "tacks.svg", 0),
    };
}
