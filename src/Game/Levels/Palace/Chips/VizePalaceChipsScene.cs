/*
 * Builds the room of the tiddlywinks fight: the cupboard behind, the mat that the level tilts, and
 * the stack with its crown. Stack makes the head and seven winks as separate hazards and hands
 * them to VizePalaceChipsLevelChips, which moves them from then on. The closed heights are set
 * here by position, the open ones by the pitch given to each piece.
 */
using static Game.VizePalaceChipsLevelChips;
using static Stage.Clip;

namespace Game;

/// <summary>Inside the games cupboard, before the mat with its scoring rings.</summary>
public sealed class VizePalaceChipsScene() : LevelScene(Levels.VizePalaceChips)
{
    internal const string Art = "Levels/Palace/Chips/Art/";

    /// <summary>
    /// Winks must agree with the count in VizePalaceChipsPuppet and with the patterns, which name
    /// chips 1 to 8, the head included.
    /// </summary>
    private const int Ground = -270, Winks = 7;

    /// <summary>They play so far before the table's middle, which brings its gilt apron into the picture.</summary>
    private const int TableBehind = 56;

    /// <summary>
    /// Closed, the lowest wink lies at -246 and the top one six pitches higher, at -42, with the
    /// head at 75.
    /// </summary>
    private const float StackX = 500, Lowest = Ground + 24, ClosedPitch = 34, HeadY = Ground + 345;

    // Open, the second wink passes over whoever ducks, the third over whoever stands, and the head over the highest jump.
    private const float OpenPitch = 55, HeadPitch = 69;

    protected override IEnumerable<SceneObject> Objects()
    {
        var level = new VizePalaceChipsLevel
        {
            bounds = { bottom = -Ground },
            spawns = { playerOne = new(-220, Ground), playerTwo = new(-340, Ground), playerOneSingle = new(-260, Ground) },
            background = new SceneObject("Mat", y: 30) { Prop.Still(SpriteLayer.Background, Art + "mat.svg", 0) }.Transform,
            chips = Stack(),
        };
        return OnFoot(level, VizePalaceChipsSounds.All, PalaceSet.Rag, Cupboard(), level.background, level.chips, level.chips.hat);
    }

    private static SceneObject Cupboard() => new("Cupboard")
    {
        PalaceSet.Wall(new(0.17f, 0.22f, 0.38f)),
        Scenery.Layer(Art + "cupboard.svg", 5, distance: 0.3f),
        Mobile(-410), Mobile(420),
        PalaceSet.Table(Ground + TableBehind),
        Scenery.Vignette(),
    };

    /// <summary>
    /// The period depends on the place, about 3.5 seconds on the left and 4.5 on the right, so the
    /// two mobiles don't swing in step.
    /// </summary>
    private static SceneObject Mobile(float x) => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "mobile.svg", x, 380, order: 8),
        new("Mobile") { { "Dangle", Loop(4 + x / 900, Sway("mobile", 3), Sway(Several("counter", 3), 6)) } });

    private static VizePalaceChipsLevelChips Stack()
    {
        var face = Prop.On(SpriteLayer.Enemies, Art + "schoolboy.svg", order: Winks + 1);
        var head = Chip(HeadY, face, new() { Size = new(124, 120), Offset = new(0, -28) });
        head.Add(new LevelBossDeathExploder { radius = 60 });
        // The order matters: the fight takes the first piece for the head and the last for the
        // bottom of the column. Upper winks are drawn over lower ones.
        SceneObject[] pieces =
        [
            head,
            .. Enumerable.Range(1, Winks).Select(static i => Chip(
                Lowest + (Winks - i) * ClosedPitch, Prop.On(SpriteLayer.Enemies, Art + "winks.svg", order: Winks - i, only: $"wink-{i}"),
                new() { Size = new(136, 30) })),
        ];
        var hat = Cast.Acting(Prop.On(SpriteLayer.Enemies, Art + "crown.svg", order: Winks + 2), VizePalaceChipsPuppet.Hat);
        // Out of play until SpawnHat switches it on.
        hat.Active = false;
        var stack = new VizePalaceChipsLevelChips
        {
            chips = [.. pieces.Select(piece => new ChipPieces(piece.Transform, piece == head ? HeadPitch : OpenPitch))],
            mainLayer = face.Transform,
            hat = hat.Get<Animator>()!,
        };
        Cast.Acting(new("Stack") { stack }, VizePalaceChipsPuppet.Script);
        stack.With(pieces).Shootable().Lamplit();
        // Each piece passes its hits to the one receiver of the stack, so head and winks wear down
        // the same boss.
        foreach (var piece in pieces)
            piece.Add(new DamageReceiverChild { receiver = stack.Get<DamageReceiver>() });
        return stack;
    }

    private static SceneObject Chip(float y, SceneObject look, BoxCollider box) =>
        Cast.Hazard(new BasicDamageDealingObject(), look, null, box).At(StackX, y).SceneObject;
}
