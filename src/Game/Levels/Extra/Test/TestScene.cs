/*
 * Assembles the test level: Objects sets up the level and hands OnFoot the scenery and four
 * figures, each built by its own method. The figures work without knowing one another; positions
 * that must agree, such as perch and stand, come from shared constants.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>The bare stage under a work light, with the backs of the scenery leaning on its wall.</summary>
public sealed class TestScene() : LevelScene(Levels.Test)
{
    internal const string Art = "Levels/Extra/Test/Art/";

    private const float Ground = -200, PerchX = 130;

    // The wire that the bird hangs on creaks.
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "test_sound", Noise.Whoosh(520, .2f, .3f).With(Noise.Scrape(1300, .1f, .1f).Softer(10), .2f).Loop(.5f, 4).Softer(15) },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        // From the usual height the second player would drop onto the plank and be carried off.
        var level = new TestLevel();
        // That is -100, below the plank, whose collider reaches from -50 to -30.
        level.spawns.playerTwo.Y = Ground / 2;
        return OnFoot(
            level, Sounds, "Levels/Extra/Music/rehearsal.ogg", BareStage(), FlyingPibbet(), StationaryPibbet(), Plank(), Meter());
    }

    internal static SceneObject BareStage() => new("Bare stage")
    {
        Scenery.Layer(Art + "wall.svg", 0, distance: 0.3f),
        Scenery.Layer(Art + "boards.svg", 1),
        Prop.On(SpriteLayer.Background, Art + "stand.svg", PerchX, Ground, order: 2),
        new SceneObject("Work light", y: 380)
        {
            new Puppet(Art + "work-light.svg") { SortingLayer = nameof(SpriteLayer.Background), Order = 3 },
            new Animator(new("Work light") { { "Swing", Loop(5, Sway("lamp", 1.2)) } }),
            new AnimationHelper(),
        },
        Scenery.Vignette(),
    };

    internal static TestLevelFlyingPibbet FlyingPibbet()
    {
        // The picture is a separate object so that it can be mirrored for the direction of flight
        // while the swelling sets the scale of the bird itself. On one object, each would
        // overwrite the other's x scale.
        var look = Prop.On(SpriteLayer.Enemies, Art + "pibbet.svg");
        return Cast.Figure(new TestLevelFlyingPibbet { childSprite = look }, look, TestLevelPibbetPuppet.Flying, 50).Shootable()
            .With(new AudioWarble { warbles = [new(0.97f, 1.03f, 0.004f, 0.3f)] }, new LevelBossDeathExploder()).At(400, 190);
    }

    /// <summary>
    /// Shares PerchX with the stand in BareStage, so the two have to be moved together.
    /// </summary>
    private static TestLevelStationaryPibbet StationaryPibbet() =>
        Cast.Figure(new TestLevelStationaryPibbet(), Art + "pibbet.svg", TestLevelPibbetPuppet.Perched, 46).Pink().Shootable()
            .At(PerchX, Ground + 212);

    /// <summary>
    /// Starts at -X because the first slide begins there; from any other place it would jump.
    /// </summary>
    private static TestLevelPlatform Plank() => Cast.Figure(
        new TestLevelPlatform(), Art + "plank.svg", null, new BoxCollider { Size = new(236, 20), Offset = new(0, -10) },
        SpriteLayer.Default).At(-TestLevelPlatform.X, -30);

    private static TestLevelShootableTimer Meter()
    {
        // The way into "Hit" hangs on "any" and not on "Idle", so a shot that lands during the
        // recoil counts for the animation too.
        var script = new AnimatorScript("Meter", "OnHit")
        {
            { "Idle", Loop(2, Sway("needle", 4)) },
            { "Hit", Once(0.5, Recoil("needle", 0, -300), Recoil("dial", 6, -8), Land("meter", 0.04)), On("end", "Idle") },
            { "any", On("OnHit", "Hit") },
        };
        // One receiver in two roles: it sits on the dial to take shots, and the timer listens to
        // it as its child.
        var dial = new DamageReceiver();
        var post = new BoxCollider { Size = new(48, 160), Offset = new(0, 80) };
        // At 204 with a radius of 42 the dial begins at 162, just above the post, which ends at
        // 160. The two targets therefore don't overlap.
        var head = new SceneObject("Dial", y: 204)
        {
            dial, new Body { Kinematic = true }, new CircleCollider { Radius = 42, IsTrigger = true },
        };
        return Cast.Figure(new TestLevelShootableTimer { child = dial }, Art + "meter.svg", script, post).Shootable().With(head)
            .At(540, Ground);
    }
}
