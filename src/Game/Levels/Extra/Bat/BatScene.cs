/*
 * Puts together the stage of the bat fight: the boss, the templates it spawns from, and the
 * scenery. Objects makes one bat, gives it to the level and hands both to OnFoot with the sounds,
 * the music and the roofs. Templates are built from the inside out: the pink core goes into the
 * orb, and the orb into the bat. The motion comes from BatPuppet and BatWeatherPuppets, and the
 * collider sizes are set here, beside the drawings.
 */
using static Game.BatWeatherPuppets;
using static Stage.Clip;

namespace Game;

/// <summary>The ridge of a wet roof under a huge moon, cut from blotting paper and washed with ink.</summary>
public sealed class BatScene() : LevelScene(Levels.Bat)
{
    internal const string Art = "Levels/Extra/Bat/Art/";

    /// <summary>
    /// Rainwater tints what breaks or splashes, the orb's shards and the goblin's splash; Soot
    /// tints the smoke of the bat and the cloud.
    /// </summary>
    private static readonly Color Rainwater = new(0.72f, 0.92f, 1), Soot = new(0.55f, 0.56f, 0.7f);

    protected override IEnumerable<SceneObject> Objects()
    {
        // Made once and used twice: the level has to steer the same bat that stands in the scene,
        // so do not call Bat() again below.
        var bat = Bat();
        var level = new BatLevel { bounds = new(640, 640, 360, 200), bat = bat };
        return OnFoot(level, BatSounds.All, "Levels/Extra/Bat/Music/nocturne.ogg", Roofs(), bat);
    }

    private static BatLevelBat Bat()
    {
        var bat = new BatLevelBat
        {
            bouncerRoot = Cast.Spot(-85, -62),
            coffinRoot = Cast.Spot(-20, -160),

            // Beyond the wall, so that no pentagram begins under somebody's feet.
            pentagramRoot = Cast.Spot(240, 0),
            bouncerTemplate = Bouncer(),
            goblinTemplate = Galosh(),
            lightningTemplate = Lightning(),
            minibatTemplate = Cast.Shot(new BatLevelMiniBat(), Art + "mini-bat.svg", MiniBat, 24, DiesOn.Ground).Shootable(),

            // It hangs below its place: whoever runs on over it gets away.
            pentagramTemplate = Cast.Hazard(
                new BatLevelPentagram(), Prop.On(SpriteLayer.Projectiles, Art + "pentagram.svg", y: -110), Pentagram,
                new CircleCollider { Radius = 76, Offset = new(0, -110) }),
            crossTemplate = Cast.Hazard(new BatLevelCross { spark = Effects.Hit() }, Thrown("cross.svg"), Cross, 32),
            wolfProjectile = Spat("fang.svg"),
            soulTemplate = Cast.Hazard(new BatLevelHomingSoul(), Thrown("soul.svg"), Soul, BatLevelHomingSoul.maxDist - 8),
            puff = Effects.Smoke(2.6f, Soot, temper: 1.6),
        };
        // With adds the three spots to the bat's own object. A new root needs both its field above
        // and a place in this list.
        return Cast.BossPart(bat, Art + "bat.svg", BatPuppet.Script, "dome cloth-left cloth-right box pelt snout ruff")
            .Lamplit().With(bat.bouncerRoot, bat.coffinRoot, bat.pentagramRoot).At(380, 0);
    }

    private static BatLevelBouncer Bouncer()
    {
        // The radius is the one that BatLevelPinkCore gives its billiard path, so the collider and
        // the bounce off the walls agree. The damage dealer added below makes the core hurt as
        // well as being open to a parry.
        var core = Cast.Switch(
            new BatLevelPinkCore { parrySpark = Effects.ParrySpark() }, Thrown("core.svg"), Core, BatLevelPinkCore.Radius);
        var orb = new BatLevelBouncer { pinkTemplate = core.With(new BasicDamageDealingObject()), shards = Effects.Debris(1, Rainwater) };
        return Cast.Hazard(orb, Thrown("hailstone.svg"), Hailstone, BatLevelBouncer.Radius);
    }

    /// <summary>Its place is at its mouth, and it reaches down to the roof.</summary>
    private static BatLevelGoblin Galosh() => Cast.Enemy(
        new BatLevelGoblin { projectile = Spat("spit.svg"), splash = Effects.Splash(1.5f, Rainwater, temper: 0.6) },
        Art + "goblin.svg", Goblin, "shaft foot");

    private static BatLevelLightning Lightning()
    {
        // The box is 340 high and centred 200 below the cloud, so it reaches from 30 to 370
        // beneath it. It starts inactive, and BatLevelLightning switches it on once the warning is
        // over.
        var bolt = Cast.HurtBox(new BoxCollider { Size = new(30, 340), Offset = new(0, -200) });
        (bolt.Get<BasicDamageDealingObject>()!.rate, bolt.Active) = (0, false);
        var cloud = new BatLevelLightning { lightning = bolt, puff = Effects.Smoke(1.2f, Soot) };
        return Cast.Figure(cloud, Prop.On(SpriteLayer.Enemies, Art + "cloud.svg", order: -1), Cloud).With(bolt);
    }

    /// <summary>The roof does not stop it: aimed at far feet, it would break before them.</summary>
    private static BasicProjectile Spat(string drawing) =>
        Cast.Shot(new BasicProjectile(), Art + drawing, Shots.Bursting(drawing, Loop(0.25, Breathe("shot", 0.1))), 14, DiesOn.Player);

    private static SceneObject Thrown(string drawing) => Prop.On(SpriteLayer.Projectiles, Art + drawing);

    /// <summary>
    /// The layers are numbered from the sky at 0 to the roof at 5, and distance shrinks from 0.9 to
    /// 0.3 on the way. The rain jumps in six steps of a twelfth of a second, which fill its loop of
    /// 0.5: the last cut stands at -40, -200, and the next jump would be a whole pattern, so
    /// starting over at 0 shows no seam.
    /// </summary>
    private static SceneObject Roofs() => new("Roofs")
    {
        Scenery.Layer(Art + "sky.svg", 0, distance: 0.9f),
        new SceneObject("Wisps", y: 190) { Prop.Still(SpriteLayer.Background, Art + "wisps.svg", 1), new ScrollingSprite { speed = 11 } },
        Scenery.Layer(Art + "far.svg", 2, distance: 0.6f),
        Scenery.Living(Art + "town.svg", new("Town")
        {
            { "Night", Loop(6, Sway("cock", 7, times: 2), Sway(Several("smoke", 3), 6), Sway(Several("wash", 4), 9, times: 3)) },
        }, 3, distance: 0.3f),
        Scenery.Living(Art + "rain.svg", new("Rain") { { "Fall", Loop(0.5, [.. Enumerable.Range(0, 6).Select(Shower)]) } }, 4),
        Scenery.Layer(Art + "roof.svg", 5),
        Scenery.Vignette(),
    };

    /// <summary>One sheet of rain, pulled down by a sixth of its pattern.</summary>
    private static Act Shower(int step) => Cut(step / 12.0, Move("rain", -8 * step, -40 * step));
}
