/*
 * Assembles the lamp room: the lamp with its two rings of rays, two boards to stand on, two moths
 * and the scenery. The lamp is built first, since the level needs it and the cast list takes the
 * rings and boards from its fields. Boards and moths are made at height 0 and get their real
 * heights from the level's properties, in Hang and in the moth's LevelInit.
 */
namespace Game;

/// <summary>The parlour after dark. A cribbage board below the lamp and one above it make a way round.</summary>
public sealed class VizePalaceLightScene() : LevelScene(Levels.VizePalaceLight)
{
    internal const string Art = "Levels/Palace/Light/Art/";

    /// <summary>
    /// A ray's box begins 100 from the centre and is 680 long, so it reaches from 100 to 780 and
    /// leaves the middle free.
    /// </summary>
    private const float Ground = -200, RayStart = 100, RayLength = 680, MothStart = 380;

    /// <summary>
    /// The keys must match the names used in the lamp's animation script and in its death handler.
    /// </summary>
    private static readonly Dictionary<string, Noise> Sounds = new()
    {
        { "vize_palace_light_intro", Noise.Snap(2200).Softer(3).With(Noise.Mumble("hoo-oo?", 260, .7f, .6f).Softer(3), .1f) },
        { "vize_palace_light_warning", Noise.Kazoo(150, 1.5f, 330).Softer(9).Then(Noise.Snap(2200).Softer(2), .15f).Louder(4) },
        { "vize_palace_light_rays_loop", Noise.Kazoo(330, .3f).With(Noise.Crackle(.3f).Softer(4)).Loop(.22f).Softer(13) },
        { "vize_palace_light_off", Noise.Snap(1500).Softer(4).With(Noise.Kazoo(330, .3f, 140).Softer(11)) },
        {
            "vize_palace_light_death",
            Noise.Pop(380, 1).With(Noise.Bell(2637).Softer(6)).With(Noise.Mumble("ooh-oh", 240, 1, 1), .15f).Softer(2)
        },
    };

    protected override IEnumerable<SceneObject> Objects()
    {
        // First angles of 30 and 90 put the rays at 30, 150, 270 and 90, 210, 330, which is one
        // every 60 degrees until the rings turn against each other.
        var lamp = new VizePalaceLightLevelLight
        {
            platform1 = Board("low-board.svg", 560),
            platform2 = Board("high-board.svg", 350),
            laserGroup1 = Lenses("ray-amber.svg", 30),
            laserGroup2 = Lenses("ray-blue.svg", 90),
        };
        return OnFoot(
            new VizePalaceLightLevel { lamp = lamp }, Sounds, PalaceSet.Blues,
            PalaceSet.Wall(new(0.19f, 0.2f, 0.35f)), Scenery.Layer(Art + "parlour.svg", 0, distance: 0.3f), PalaceSet.Table(Ground),
            Cast.BossPart(lamp, Art + "lamp.svg", VizePalaceLightPuppets.Lamp, 58).With(lamp.laserGroup1, lamp.laserGroup2),
            Scenery.Vignette(), lamp.platform1, lamp.platform2, Moth(-MothStart), Moth(MothStart));
    }

    private static Transform Board(string picture, float width) =>
        new SceneObject("Board") { Prop.Still(SpriteLayer.Default, Art + picture, 0), Cast.Platform(width, 0) }.Transform;

    /// <summary>
    /// The group keeps the rays' colliders, and switches them on and off to decide when they hurt.
    /// The same rays are then attached to the ring, so that turning it turns all three.
    /// </summary>
    private static VizePalaceLightLevelLaser Lenses(string drawing, float firstAngle)
    {
        var group = new VizePalaceLightLevelLaser { rays = [Ray(0), Ray(120), Ray(240)] };
        return new SceneObject("Lenses") { group, new Animator(VizePalaceLightPuppets.Lenses), new AnimationHelper() }
            .Get<VizePalaceLightLevelLaser>()!.With(group.rays).LetsShotsPass();

        Collider Ray(float angle) => Prop.On(SpriteLayer.Enemies, Art + drawing, angle: firstAngle + angle, order: -1).Get<Puppet>()!
            .With(
                new BasicDamageDealingObject(),
                new BoxCollider { Size = new(RayLength, 22), Offset = new(RayStart + RayLength / 2, 0), IsTrigger = true })
            .Get<Collider>()!;
    }

    /// <summary>
    /// The sign of x picks the side, and with it the edge that the moth flies to first.
    /// </summary>
    private static VizePalaceLightLevelObject Moth(float x) =>
        Cast.Hazard(new VizePalaceLightLevelObject { onLeft = x < 0 }, Art + "moth.svg", VizePalaceLightPuppets.Moth, 25).At(x, 0);
}
