/*
 * Builds the frogs' stage. Objects makes both frogs, the machine and the imp, links them to one
 * another and to the level, and sends them with the pond to OnFoot. The makers of the frogs and
 * the machine fill an entity with templates for its shots and effects and with the points they
 * start from, then join it to its picture, its animation script and a hit circle. Those points are
 * measured from the entity, and At gives its place in the world. The machine's four trays all come
 * from Tray.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A raft of lily pads at night, under a garland of lanterns.</summary>
public sealed class FrogsScene() : LevelScene(Levels.Frogs)
{
    internal const string Art = "Levels/World1/Frogs/Art/";

    /// <summary>Low enough to walk under the trays that float.</summary>
    private const int Ground = -240;

    private static readonly Color Glow = new(1, 0.86f, 0.45f), Spray = new(0.7f, 0.9f, 0.92f);

    protected override IEnumerable<SceneObject> Objects()
    {
        var (tall, small, machine, imp) = (Reed(), Puddock(), Machine(), Imp());
        // Reed() leaves this empty, so whoever builds him alone has to set it before his morph
        // ends, when he enables the machine through it.
        tall.morphed = machine;
        var level = new FrogsLevel { bounds = new(620, 620, 360, -Ground), tall = tall, small = small, demonTrigger = imp };
        return OnFoot(level, FrogsSounds.All, "Levels/World1/Frogs/Music/frogs.ogg", Pond(), tall, small, machine, imp);
    }

    /// <summary>His place is measured from the corner of the picture, where the machine will stand.</summary>
    internal static FrogsLevelTall Reed()
    {
        // The roots and the hit circle take the same shift as the picture, so they stay on the
        // drawing if it is moved. At his starting place the circle's middle comes to 612 - 121 =
        // 491 across and -314 + 74 + 250 = 10 up.
        const float X = -121, Y = 74;
        var reed = new FrogsLevelTall
        {
            fireflyTemplate = Cast.Shot(
                new FrogsLevelTallFirefly { DestroyDistance = 0, DamageRate = 0.3f },
                Art + "firefly.svg", FrogsPropPuppets.Firefly, 25, DiesOn.Player | DiesOn.Ground | DiesOn.Ceiling).Shootable(),
            fireflyRoots = [new(-400, 190), new(-200, 210), new(-30, 130), new(110, 200)],
            gustTemplate = Effects.Make(
                new Effect(), Art + "gust.svg", "gust", "gust-1 gust-2 gust-3", 0.7, motions: Drift("gust", -620, 0)),
            spitRoot = Cast.Spot(X - 115, Y + 380),
            shortMorphRoot = Cast.Spot(X - 100, Y),
        };
        return Cast.BossPart(
                reed, Prop.On(SpriteLayer.Enemies, Art + "reed.svg", X, Y), FrogsTallPuppet.Script, "legs trunk skull sheet",
                new() { offset = new(X, Y + 250), radius = 70 })
            .With(reed.spitRoot, reed.shortMorphRoot).At(612, Ground - Y);
    }

    /// <summary>His place is measured from his back, which is to the wall after he has rolled across.</summary>
    internal static FrogsLevelShort Puddock()
    {
        const float X = -110;
        // There is one rage root for each entry of FlickHeights, so the fireballs leave at the
        // puppet's own heights, and a height added there needs no change here.
        var puddock = new FrogsLevelShort
        {
            introDust = Effects.Splash(2, Spray),
            rageFireballSpark = Effects.Hit(0.7f, Glow),
            clapEffect = Effects.Hit(1.4f, Glow),
            rageFireball = Cast.Shot(new FrogsLevelShortRageBullet(), Art + "match-flame.svg", FrogsPropPuppets.Flame, 23, DiesOn.Player),
            clapBullet = Cast.Shot(
                new FrogsLevelShortClapBullet { bounceEffect = Effects.Splash(1, Spray) },
                Art + "lantern.svg", FrogsPropPuppets.Lantern, 28),
            rageRoots = [.. FrogsShortPuppet.FlickHeights.Select(static height => Cast.Spot(X - 175, height))],
            clapRoot = Cast.Spot(X - 165, 148),
        };
        return Cast.BossPart(
                puddock, Prop.On(SpriteLayer.Enemies, Art + "puddock.svg", X, order: 5), FrogsShortPuppet.Script, "trunk skull ball",
                new() { offset = new(X, 120), radius = 70 })
            .With([.. puddock.rageRoots, puddock.clapRoot]).At(465, Ground);
    }

    internal static FrogsLevelMorphed Machine()
    {
        // Window is the height of the reels above the machine's foot. The slot bullets start 20
        // below it, at 252, and so follow if it is changed.
        const float X = 510, Window = 272;
        var machine = new FrogsLevelMorphed
        {
            coin = Cast.Shot(new BasicProjectile(), Art + "penny.svg", FrogsPropPuppets.Penny, 20),
            snakeBullet = Tray(new FrogsLevelSnakeBullet(), "snake"),
            tigerBullet = Tiger(),
            bisonBullet = Bison(),
            oniBullet = Oni(),
            coinRoot = Cast.Spot(-70, 85),
            slotBulletRoot = Cast.Spot(-20, Window - 20),
            slots = new() { reels = [Reel(-66), Reel(0), Reel(66)] },
            dustEffect = Effects.Splash(2.2f, Spray),

            // The machine draws the knob.
            handle = new SceneObject("Frogs_Morphed_Handle", -247, 225)
            {
                new CircleCollider { Radius = 50, IsTrigger = true },
                new ParrySwitch(),
            }.Get<ParrySwitch>()!.LetsShotsPass(),
        };
        // The reels begin inactive and have to be switched on before they show. The shutter, at
        // order 4, lies over their drums at 1 and signs at 3.
        var reels = new SceneObject("Reels", y: Window, active: false) { machine.slots, machine.slots.reels.Select(Cast.ObjectOf) };
        return Cast.BossPart(machine, Art + "machine.svg", FrogsMorphedPuppet.Script, "case base skull", new() { offset = new(0, 230) })
            .With(reels, machine.coinRoot, machine.slotBulletRoot, Prop.On(SpriteLayer.Enemies, Art + "shutter.svg", order: 4))
            .With(machine.handle).At(X, Ground);
    }

    private static FrogsLevelMorphedSlot Reel(float x)
    {
        // The signs follow the order of the names in Slots.Mode, and reel.svg needs a piece named
        // after each mode in lower case; a mode added to the enum needs its drawing as well.
        var reel = new FrogsLevelMorphedSlot
        {
            normal = Flicker("drum"), flashing = Flicker("flash"),
            signs = [.. Enum.GetNames<Slots.Mode>().Select(static mode => Piece(mode.ToLowerInvariant(), 3).Transform)],
        };
        Piece("drum-1", 1).Add(reel);
        return reel.With(reel.signs).At(x, 0);

        static Sprite[] Flicker(string id) => [.. Enumerable.Range(1, 3).Select(i => new Sprite(Art + "reel.svg", $"{id}-{i}"))];

        static SceneObject Piece(string id, int order) => new(id)
        {
            new SpriteRenderer
            {
                Sprite = new(Art + "reel.svg", id), SortingLayer = nameof(SpriteLayer.Enemies), Order = order, Shadow = 0,
            },
        };
    }

    /// <summary>
    /// The box reaches 20 above the middle and the platform's top is at 26, so someone standing on
    /// the tray is 6 clear of the box that hurts.
    /// </summary>
    private static T Tray<T>(T tray, string paper)
        where T : AbstractFrogsLevelSlotBullet =>
        Cast.Figure(tray, Prop.On(SpriteLayer.Enemies, $"{Art}tray-{paper}.svg", order: 10), FrogsPropPuppets.Tray)
            .With(Cast.HurtBox(new BoxCollider { Size = new(240, 40) }), Cast.Platform(width: 240, top: 26));

    private static FrogsLevelTigerBullet Tiger()
    {
        // The lantern is a hazard of its own, not part of the tray's picture, so the bullet can
        // move it through its Transform. Order 11 draws it in front of the tray, which is at 10.
        var ball = Cast.Hazard(new BasicDamageDealingObject(), Art + "lantern.svg", FrogsPropPuppets.Spinning, 21).At(0, 55);
        (ball.SceneObject.Name, ball.Get<Renderer>()!.Order) = ("Bouncing lantern", 11);
        return Tray(new FrogsLevelTigerBullet { bullet = ball.Transform }, "tiger").With(ball);
    }

    private static FrogsLevelBisonBullet Bison()
    {
        // The picture's origin ends up at 57.5 - 37 = 20.5, about the top of the tray's box, and
        // order 9 puts it behind the tray. The collider is tied to the part named flame, the same
        // part that the script swaps for other sizes.
        var look = Prop.On(SpriteLayer.Enemies, Art + "marsh-light.svg", y: -37, order: 9);
        var heart = new PartCollider("flame") { Share = 0.7f };
        var flame = Cast.Hazard(new BasicDamageDealingObject(), look, FrogsPropPuppets.MarshLight, heart).At(0, 57.5f);
        flame.SceneObject.Name = "Marsh light";
        return Tray(new FrogsLevelBisonBullet { flame = flame.Get<Animator>()! }, "bison").With(flame);
    }

    // Its two boxes stand on the tray, and the tuning stretches them upwards.
    private static FrogsLevelOniBullet Oni()
    {
        // Each offset is half the height, 14 of 28 and 10 of 20, so the lower edge lies at the
        // box's own zero and stays there under scaling: at twice the size the hurt box runs from 0
        // to 56.
        var hurtBox = Cast.HurtBox(new BoxCollider { Size = new(36, 28), Offset = new(0, 14) });
        var parryBox = new SceneObject("Parry box", y: 20)
        {
            new BoxCollider { Size = new(130, 20), Offset = new(0, 10), IsTrigger = true },
            new FrogsLevelParryableFlame(),
        };
        var flame = Prop.On(SpriteLayer.Enemies, Art + "pink-flame.svg", y: 20, order: 9);
        return Tray(new FrogsLevelOniBullet { parryBox = parryBox.Transform, hurtBox = hurtBox.Transform }, "oni")
            .With(parryBox, hurtBox, Cast.Acting(flame, FrogsPropPuppets.PinkFlame));
    }

    /// <summary>In the corner behind Reed, where shots meant for him or his fireflies seldom stray.</summary>
    private static FrogsLevelDemonTrigger Imp() => Cast.Figure(
            new FrogsLevelDemonTrigger { burst = Effects.Smoke() }, Art + "imp.svg", FrogsPropPuppets.Hanging, 18, SpriteLayer.Default)
        .With(new DamageReceiver { type = DamageReceiver.Type.Other }, new Body { Kinematic = true }).At(604, 322);

    /// <summary>
    /// The waiter's x also sets the length of his walk: he goes from 760 to -760 in 8 seconds and
    /// later back, facing by the sign of x, so it must not be 0. The distance falls from 0.9 at the
    /// sky to -0.4 at the front.
    /// </summary>
    internal static SceneObject Pond() => new("Pond")
    {
        Scenery.Layer(Art + "sky.svg", 0, distance: 0.9f),
        Scenery.Layer(Art + "far.svg", 1, distance: 0.6f),
        Scenery.Living(Art + "rushes.svg", FrogsPropPuppets.Rushes, 2, distance: 0.4f),
        Cast.Figure(new FrogsLevelWaiter(), Prop.On(SpriteLayer.Background, Art + "waiter.svg", order: 3), FrogsPropPuppets.Waiter)
            .At(760, -165).SceneObject,
        Scenery.Living(Art + "garland.svg", FrogsPropPuppets.Garland, 4, distance: 0.15f),
        Scenery.Layer(Art + "raft.svg", 5),
        Scenery.Layer(Art + "front.svg", 0, distance: -0.4f),
        Scenery.Vignette(),
    };
}
