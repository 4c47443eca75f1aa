/*
 * Builds the room and everything in it. Objects makes the level and the boss and hands them to
 * OnFoot with the sounds, the palette and the backdrop from Parlour. Cigar makes the ring and
 * ghost templates first, since the boss carries them to copy from.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The smoking room: old playbills, a low fire, two brass trays and a grate in the floor between them.</summary>
public sealed class VizePalaceCigarScene() : LevelScene(Levels.VizePalaceCigar)
{
    internal const string Art = "Levels/Palace/Cigar/Art/";

    /// <summary>
    /// Trays, ash heaps and the boss's stand share Tray, as plus or minus, so they stay in line.
    /// </summary>
    private const float Ground = -200, Tray = 350;

    /// <summary>From here a ring's loop comes down far enough to find whoever ducks.</summary>
    private const float MouthHeight = 200;

    private static readonly Color Fume = new(0.72f, 0.66f, 0.68f);

    protected override IEnumerable<SceneObject> Objects()
    {
        var level = new VizePalaceCigarLevel
        {
            spawns = { playerOne = new(-250, Ground), playerTwo = new(-370, Ground), playerOneSingle = new(-250, Ground) },
        };
        // Kept in a local because the ash heaps and the ghosts' spawn point are made along with
        // him but join the scene as objects of their own, beside him.
        var bill = Cigar();
        return OnFoot(level, VizePalaceCigarSounds.All, PalaceSet.Blues, Parlour(), bill, bill.leftAsh, bill.rightAsh, bill.ghostSpawnPoint);
    }

    private static SceneObject Parlour() => new("Parlour")
    {
        PalaceSet.Wall(new(0.38f, 0.24f, 0.22f)),
        Scenery.Layer(Art + "parlour.svg", 0),
        Cast.Acting(
            Prop.On(SpriteLayer.Background, Art + "fire.svg", y: -150, order: 2),
            new("Fire") { { "Burn", Loop(2.4, Sway(Several("flame", 3), 5, 3), Breathe(Several("flame", 3), 0.1, 4)) } }),
        PalaceSet.Table(),
        OnTable("grate", 0, 21), OnTable("tray", -Tray, 21), OnTable("tray", Tray, 21),
        Scenery.Vignette(),
    };

    /// <summary>
    /// Ash goes in at order 22 and a tray at 21, so the ash is drawn on top.
    /// </summary>
    private static SceneObject OnTable(string name, float x, int order) =>
        new(name, x, Ground + 4) { Prop.Still(SpriteLayer.Background, $"{Art}{name}.svg", order) };

    private static VizePalaceCigarLevelCigar Cigar()
    {
        var ring = new VizePalaceCigarLevelCigarSpit { bulletFX = Effects.Smoke(0.35f, Fume) };
        // The root is both the ghost's field and, through With below, attached to it, so the puffs
        // follow it up.
        var ghost = new VizePalaceCigarLevelCigaretteGhost { root = Cast.Spot(0, -100), fx = Effects.Smoke(0.25f, Fume) };
        // The mouth is 200 above a Ground of -200, so at height 0. A loop centred there with
        // Normal's radius of 160 dips to -160, and with Hard's 205 to -205, just under the floor.
        var bill = new VizePalaceCigarLevelCigar
        {
            stand = Tray,
            leftAsh = OnTable("ash", -Tray, 22),
            rightAsh = OnTable("ash", Tray, 22),
            smokeA = Effects.Smoke(2, Fume),
            smokeB = Effects.Smoke(1.2f, temper: 0.7),
            smokeSpawnPoint = Cast.Spot(0, 110),
            mouth = Cast.Spot(-70, MouthHeight),
            spitTemplate = Cast.Shot(ring, Art + "ring.svg", Shots.Bursting("Ring", Loop(0.6, Spin("shot"))), 26),
            ghostTemplate = Cast.Shot(ghost, Art + "ghost.svg", VizePalaceCigarPuppet.Ghost, new BoxCollider { Size = new(42, 96) })
                .With(ghost.root),
            ghostSpawnPoint = Cast.Spot(0, -440),
            ghostOffset = 150,
        };
        Cast.BossPart(bill, Art + "cigar.svg", VizePalaceCigarPuppet.Script, "skin stub", new() { offset = new(0, 220), radius = 70 });
        return bill.Lamplit().With(bill.smokeSpawnPoint, bill.mouth).At(Tray, Ground);
    }
}
