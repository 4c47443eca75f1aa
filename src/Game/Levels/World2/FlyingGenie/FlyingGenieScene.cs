/*
 * Assembles the genie level: the boss in both forms, the templates for what they throw, and the
 * scrolling desert behind them. Objects builds the genie first, which builds the second form and
 * the templates on the way, then wires a FlyingGenieLevel to both forms and hands that level to
 * the backdrop. Each helper makes one template or figure and returns it for a field of its owner.
 * Parts named in strings, such as "blade" or "left right", refer to pieces of the drawings, so a
 * renamed piece in a picture has to be renamed here too.
 */
using System.Numerics;
using static Game.FlyingGeniePropPuppets;
using static Game.FlyingGenieLevelBomb;
using static Game.FlyingGenieLevelMummy;

namespace Game;

/// <summary>Dunes of sandpaper, with ruins from a pencil case, under a marbled sky.</summary>
public sealed class FlyingGenieScene() : LevelScene(Levels.FlyingGenie)
{
    internal const string Art = "Levels/World2/FlyingGenie/Art/";

    /// <summary>
    /// Used for the genie, for his second form and for the carpet layer drawn under it, so that the
    /// three line up when one form gives way to the other. Moving one alone would make the boss
    /// jump.
    /// </summary>
    private const float GenieX = 415, GenieY = -15;

    private static readonly Color Brass = Color.Hex("#f3c04b"), Turban = Color.Hex("#9ccbb8");

    protected override IEnumerable<SceneObject> Objects()
    {
        // Comes before the level, because the second form is created inside Genie() and is read
        // back from the result.
        var genie = Genie().Lamplit();
        var level = new FlyingGenieLevel { genie = genie, genieTransformed = genie.genieTransformed };
        var knife = Cast.Hazard(
            new FlyingGenieLevelDangerSword(), Prop.On(SpriteLayer.Projectiles, Art + "knife.svg", angle: -90, scale: 1.6f), DangerSword,
            "blade").At(578, 900);
        // Pieces that the genie only holds in fields are listed here to get a place in the scene:
        // mask, frieze, shelf, casket, goop, second form and carpet. Templates are left out, and
        // the spots and hands are missing because With attaches them to their owners instead.
        return InTheAir(
            level, FlyingGenieSounds.All, "Levels/World2/FlyingGenie/Music/genie.ogg",
            Desert(level), genie.sawMask, genie.hieroBG, genie.brickBG, genie.casket, genie.goop, genie, genie.genieTransformed,
            genie.genieTransformed.bottomLayer, knife);
    }

    private static FlyingGenieLevelGenie Genie()
    {
        // Made ahead of the genie because each is needed twice, once in a field and once inside
        // its strip. Both uses must be the same instance, or the genie would be steering a
        // scroller that moves nothing.
        var (hiero, brick) = (new ScrollingSprite { offset = 2 }, new ScrollingSprite { offset = 2 });
        // The watermark starts at alpha 0, so it is in the scene from the beginning but unseen.
        // The exclamation marks after Get only quiet the compiler; a missing component would pass
        // here as null and fail later, where the field is used.
        var genie = new FlyingGenieLevelGenie
        {
            treasureRoot = Cast.Spot(-170, -185),
            skullRoot = Cast.Spot(-215, -40),
            puffRoot = Cast.Spot(-20, -130),
            puffEffect = Cast.Figure(new FlyingGenieLevelPuff(), Art + "puff.svg", Puff, layer: SpriteLayer.Default),
            swordTemplate = Cast.Shot(new FlyingGenieLevelSword { outOfChestY = 110 }, Art + "knife.svg", Sword, "blade"),
            gemTemplate = Cast.Shot(new FlyingGenieLevelGem { outOfChestSpeed = 4 }, Art + "gems.svg", Gem(), 32),
            sphinxTemplate = Bookends(),
            skullTemplate = Cast.Shot(new BasicProjectile(), Art + "skull.svg", Skull, 36),

            hiero = hiero,
            brick = brick,
            hieroBG = new SceneObject("Frieze", y: 460) { new SceneObject("Ruler") { Look("ruler.svg", 11), hiero } }.Transform,
            brickBG = new SceneObject("Shelf", y: -460) { new SceneObject("Books") { Look("books.svg", 11), brick } }.Transform,
            sawMask = new SceneObject("Watermark", 60, 40, scale: 2) { Look("watermark.svg", 1, alpha: 0) }.Get<Renderer>()!,
            obeliskTemplate = Obelisk(),
            bouncerTemplate = Cast.Shot(new FlyingGenieLevelBouncer(), Art + "wheel.svg", Wheel, FlyingGenieLevelBouncer.Radius - 5),

            casket = Cast.Acting(Prop.On(SpriteLayer.Default, Art + "case.svg", 500, 760), Casket).Get<Animator>()!,
            goop = Paste(),
            mummyClassic = Mummy(MummyType.Classic, "mummy-scroll.svg", Classic),
            mummyChomper = Mummy(MummyType.Chomper, "mummy-clip.svg", Chomper),
            mummyChaser = Mummy(MummyType.Grabby, "mummy-fist.svg", Grabby),

            meditateEffect = Cast.Figure(new FlyingGenieLevelMeditateFX(), Art + "loops.svg", null, layer: SpriteLayer.Effects),
            genieTransformed = Transformed(),
        };
        // With makes the three spots children of the genie, so their offsets count from him: with
        // the genie at (415, -15), treasureRoot's (-170, -185) comes to (245, -200), and it
        // follows when he moves.
        return Cast.BossPart(genie, Art + "genie.svg", FlyingGeniePuppet.Script, "skull torso wisp glass box")
            .With(genie.treasureRoot, genie.skullRoot, genie.puffRoot).At(GenieX, GenieY);
    }

    private static FlyingGenieLevelSphinx Bookends()
    {
        // One kitten template serves both halves, so a change to it shows on either side.
        var cat = Cast.Shot(new FlyingGenieLevelMiniCat { faceMoveDirection = true }, Art + "kitten.svg", Cat, 17);
        var sphinx = new FlyingGenieLevelSphinx { outOfChestY = 110, outOfChestSpeed = 2, sphinxPieces = [Half("left"), Half("right")] };
        return Cast.Shot(sphinx, Art + "sphinx.svg", Sphinx, "left right");

        // Draws one side of the same picture as the whole sphinx and gives it a collider for that
        // side alone, so the halves can replace the whole without a change of look.
        FlyingGenieLevelSphinxPiece Half(string side) => Cast.Shot(
            new FlyingGenieLevelSphinxPiece { miniCat = cat },
            Prop.On(SpriteLayer.Projectiles, Art + "sphinx.svg", only: side), Bookend, side);
    }

    private static FlyingGenieLevelObelisk Obelisk()
    {
        // Drop() is called twice because Pink() marks the projectile it is given; sharing one
        // would turn the plain shot pink as well.
        var block = new FlyingGenieLevelObeliskBlock { projectile = Drop(), pinkProjectile = Drop().Pink() };
        var head = new FlyingGenieLevelGenieHead { headExplode = Effects.Debris(1.3f, Brass) };
        // Only the head is made shootable; the plain blocks are not.
        var pillar = new FlyingGenieLevelObelisk
        {
            obeliskBlock = Cast.Shot(block, Art + "block.svg", Block(), Row()),
            genieHead = Cast.Shot(head, Art + "block-head.svg", Head, Row()).Shootable(),
        };
        return Cast.Hazard(pillar, Art + "pillar.svg", Pillar, "base");

        // Takes 14 off the width and height of a row, 7 at each edge, so that boxes in
        // neighbouring rows leave a gap of 14 between them. A new collider is made on each call,
        // which gives block and head one each.
        static BoxCollider Row() =>
            new() { Size = new(2 * FlyingGenieLevelObelisk.HalfWidth - 14, FlyingGenieLevelObelisk.RowHeight - 14) };
    }

    private static FlyingGenieLevelGoop Paste()
    {
        var goop = new FlyingGenieLevelGoop
        {
            topRoot = Cast.Spot(-85, 80),
            bottomRoot = Cast.Spot(-85, 50),
            projectile = Cast.Shot(new FlyingGenieLevelHelixProjectile(), Art + "comma.svg", Helix, 17),
        };
        // Unlike the templates around it, this is placed at once and listed in Objects. The two
        // roots share an x and lie 30 apart in height, at 80 and 50.
        return Cast.Figure(goop, Art + "paste.svg", Goop, "lump").Shootable()
            .With(goop.topRoot, goop.bottomRoot).At(490, -70);
    }

    private static FlyingGenieLevelMummy Mummy(MummyType type, string drawing, AnimatorScript script)
    {
        // The same renderer goes into purpleSprite and into the child below, so the mummy can
        // reach the stain that is actually drawn. Each type gets its own.
        var stain = Prop.Still(SpriteLayer.Projectiles, Art + "stain.svg", 0);
        return Cast.Shot(new FlyingGenieLevelMummy { type = type, purpleSprite = stain }, Art + drawing, script, "mummy").Shootable()
            .With(new SceneObject("Stain") { stain });
    }

    private static FlyingGenieLevelGenieTransform Transformed()
    {
        // The bombs differ in type and in their beam angles: one level stroke, two at 45 and -45
        // for an X, or two at 0 and 90 for a plus.
        var genie = new FlyingGenieLevelGenieTransform
        {
            bottomLayer = Prop.On(SpriteLayer.Enemies, Art + "genie.svg", GenieX, GenieY, order: 1, only: "carpet", without: "chest")
                .Get<Renderer>()!,
            scanBullet = Cast.Shot(new FlyingGenieLevelProjectile(), Art + "comma.svg", ScanBullet, 17),
            scanBulletPink = Cast.Shot(new FlyingGenieLevelProjectile(), Art + "comma.svg", ScanBullet, 17).Pink(),
            regularBomb = Bomb(BombType.Regular, 0),
            diagonalBomb = Bomb(BombType.Diagonal, 45, -45),
            plusSizedBomb = Bomb(BombType.PlusSized, 0, 90),

            marionetteShootRoot = Cast.Spot(-195, 8),
            shotBullet = Cast.Shot(new BasicProjectile(), Art + "dart.svg", null, "nib"),
            pinkBullet = Cast.Shot(new BasicProjectile(), Art + "dart.svg", null, "nib").Pink(),
            shootBullet = Drop(),
            spawnerTemplate = BottleCap(),

            giantRoot = new(480, 0),
            pyramidPivotPoint = new(-190, 0),
            gemStone = Cast.Spot(-120, 205),
            hands = Cast.Acting(Prop.On(SpriteLayer.Enemies, Art + "hands.svg", order: 2), FlyingGenieTransformPuppet.Hands).Transform,
            ringTemplate = Cast.Shot(new FlyingGenieLevelRing(), Art + "ring.svg", Ring, 40),
            pinkRingTemplate = Cast.Shot(new FlyingGenieLevelRing(), Art + "ring.svg", Ring, 40).Pink(),
            pyramidTemplate = Cast.Hazard(new FlyingGenieLevelPyramid(), Art + "square.svg", Pyramid, "square line-x line-y"),
            deathPuffEffect = Effects.Debris(1.6f, Turban),
        };
        // The first form's figure, drawn from genie.svg, travels with the second form for the
        // clips in which the genie himself is still seen.
        var stuntDouble = Prop.On(SpriteLayer.Enemies, Art + "genie.svg", only: "genie");
        const string Solid = "noddle coat big-skull crown shoulders";
        // The result is dropped because the call fits out genie itself, which is returned below.
        Cast.BossPart(genie, Art + "forms.svg", FlyingGenieTransformPuppet.Script, Solid, new() { radius = 90 })
            .With(stuntDouble, genie.marionetteShootRoot, genie.gemStone, genie.hands);
        // Solid names pieces of forms.svg, so the double needs a hit box of its own. It is tied to
        // genie, so hits on either drawing count against the same boss.
        stuntDouble.Add(Cast.HitBox(genie, "skull torso"));
        return genie.Lamplit().At(GenieX, GenieY);
    }

    private static FlyingGenieLevelSpawner BottleCap()
    {
        var nib = new FlyingGenieLevelSpawnerPoint
        {
            root = Cast.Spot(0, -96),
            effect = Effects.Hit(0.4f),
            projectile = Cast.Shot(new BasicProjectile(), Art + "squirt.svg", Squirt, 11),
        };
        // Dresses nib in place, before it is handed on as pointTemplate.
        Cast.Figure(nib, Art + "hat-nib.svg", null).With(nib.root);
        return Cast.Shot(new FlyingGenieLevelSpawner { pointTemplate = nib }, Art + "hat.svg", Hat, "cap");
    }

    /// <summary>
    /// Adds one beam for each angle, each with its own hurt box, so the strokes do harm apart from
    /// the skull's collider. Order -1 keeps them behind the skull. With no angles the bomb would
    /// simply have no beams.
    /// </summary>
    private static FlyingGenieLevelBomb Bomb(BombType type, params float[] angles)
    {
        var beams = new SceneObject("Beams");
        foreach (var angle in angles)
        {
            var beam = Prop.On(SpriteLayer.Projectiles, Art + "stroke.svg", angle: angle, order: -1);
            beam.Add(Cast.HurtBox("all"));
            beams.Add(beam);
        }
        return Cast.Shot(new FlyingGenieLevelBomb { bombType = type, explosionBeams = beams.Transform }, Art + "skull.svg", Skull, 36)
            .With(beams);
    }

    /// <summary>
    /// Returns a new template each time, so callers can alter theirs freely. Pooled shots are
    /// reused, so state left on one can turn up in a later shot.
    /// </summary>
    private static BasicProjectile Drop() => Cast.Shot(new BasicProjectile { pooled = true }, Art + "drop.svg", null, 10);

    private static SceneObject Desert(FlyingGenieLevel level)
    {
        // Goes into the tree and into darkSprite as one instance, so that the script fades the
        // shade on screen. It starts clear, and order 9 puts it over the dunes but under the ruler
        // and books at 11.
        var shade = Look("shade.svg", 9, alpha: 0, paper: false);
        // Depth comes from order and speed rising together: far dunes 2 at 35, sights 3 at 70,
        // middle dunes 4 at 110, wayside 5 at 200, near dunes 6 at 330. A new layer should fit
        // both sequences.
        return new("Desert")
        {
            Scenery.Layer(Art + "sky.svg", 0),
            Scenery.Strip(Art + "dunes-far.svg", 2, speed: 35),
            Props("sights.svg", "colonnade steps columns", 3, y: -235, speed: 70, every: 560),
            Scenery.Strip(Art + "dunes-middle.svg", 4, speed: 110),
            Props("wayside.svg", "stubs gate eraser", 5, y: -315, speed: 200, every: 480),
            Scenery.Strip(Art + "dunes-near.svg", 6, speed: 330),
            new SceneObject("Shade", scale: 100) { shade, new FlyingGenieLevelBackgroundShade { level = level, darkSprite = shade } },
            Scenery.Vignette(),
        };

        static SceneObject Props(string picture, string pieces, int order, float y, float speed, float every) =>
            Scenery.Passing(Art + picture, pieces, order, y, speed, every, new() { minSpacing = 300 });
    }

    private static SpriteRenderer Look(string picture, int order, float alpha = 1, bool paper = true) =>
        Prop.Still(SpriteLayer.Background, Art + picture, order, paper: paper, alpha: alpha);
}
