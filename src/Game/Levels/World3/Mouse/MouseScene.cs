/*
 * Builds the objects of the fight and joins them up: the tin, the cart, the cat, the saws, the
 * shelf and the clock case around them. Objects makes the three bosses through Tin, Cart and Cat,
 * then ties them together, since can points to cart, cart to cat and cat back to cart. The
 * builders also make the shot templates that the bosses hold. Left and right pieces are often one
 * design under a parent scaled by 1 or -1, so positions inside them are written for one side.
 */
namespace Game;

/// <summary>The foot of a longcase clock, from within.</summary>
public sealed class MouseScene() : LevelScene(Levels.Mouse)
{
    internal const string Art = "Levels/World3/Mouse/Art/";
    /// <summary>
    /// Edge and Top are distances from the middle, but Ground is a height below it; hence the shelf
    /// is 2 * Edge = 1280 wide, and the level's bounds take -Ground, 250.
    /// </summary>
    internal const int Edge = 640, Top = 360, Ground = -250;

    /// <summary>Of the shelf above the floor, and so the way of the lift.</summary>
    internal const int ShelfHeight = 190;

    /// <summary>
    /// CatY serves both the peeking face and the cat himself, so the head is in the same place when
    /// one gives way to the other.
    /// </summary>
    private const int CatY = 130, NozzleX = 84, NozzleY = 88;

    // The cat's body and the catapult's mast come up from behind the floor.
    private const int WallOrder = 5, FloorOrder = 10;

    private static readonly Color Brass = new(1, 0.84f, 0.45f), Wood = new(0.85f, 0.66f, 0.44f);

    /// <summary>
    /// What is returned is what stands in the scene from the start, so an object that is neither
    /// listed nor hung on a listed one will be missing. Templates stay out of the list and are held
    /// by their owners.
    /// </summary>
    protected override IEnumerable<SceneObject> Objects()
    {
        // Its height is -250 + 190 = -60.
        var shelf = Cast.Platform(2 * Edge, Ground + ShelfHeight);
        shelf.Name = "Shelf";
        // Off at first, so nobody can stand there until something turns it on. The cat is given it
        // too, to be destroyed when the wall starts to break.
        shelf.Active = false;
        var wall = Cast.Acting(Prop.On(SpriteLayer.Background, Art + "backboard.svg", order: WallOrder), MousePropPuppets.Wall);
        wall.Add(shelf);

        // Order 1 puts the face in front of the hall, at 0, but behind the case, at 2, and the
        // backboard, at 5.
        var face = Prop.On(SpriteLayer.Background, Art + "cat.svg", order: 1, only: "head");
        var peeking = Cast.Figure(new MouseLevelCatPeeking(), face, MouseCatPuppets.Peeking).At(0, CatY);
        // One manager goes to both can and cart, so the two phases work the same blades.
        var saws = new MouseLevelSawBladeManager { leftSawBlades = SawWall(-1), rightSawBlades = SawWall(1) };
        var level = new MouseLevel
        {
            bounds = new(Edge, Edge, Top, -Ground),
            mouseCan = Tin(), mouseBrokenCan = Cart(), cat = Cat(), wallAnimator = wall.Get<Animator>()!,
        };
        // These links run in a ring, so they can be set only after all three exist.
        var (can, cart, cat) = (level.mouseCan, level.mouseBrokenCan, level.cat);
        (can.brokenCan, can.sawBlades, can.catPeeking) = (cart, saws, peeking);
        (cart.cat, cart.sawBlades, cart.catPeeking) = (cat, saws, peeking);
        (cat.mouse, cat.wallAnimator, cat.toDestroyOnWallBreakStart) = (cart, level.wallAnimator, [shelf]);
        can.Lamplit();
        cat.Lamplit();
        // The cart's platform is listed by itself, as it is no child of the cart. The paws come in
        // through their parents, which carry the mirroring; the flames come in with the cart's
        // nozzles.
        return OnFoot(level, MouseSounds.All, "Levels/World3/Mouse/Music/mouse.ogg",
        [
            Case(), wall, peeking, cat.foreground, cat.alternateForeground,
            can, .. can.springs, cart, cart.platform, saws, saws.leftSawBlades, saws.rightSawBlades,
            cat, cat.leftPaw.Transform.Parent!, cat.rightPaw.Transform.Parent!, .. cat.twoGhostMice, .. cat.fourGhostMice,
        ]);
    }

    /// <summary>Small ones, which leave the face to be seen.</summary>
    private static LevelBossDeathExploder Bursts(float y, float radius) =>
        new() { offset = new(0, y), radius = radius, ExplosionTemplateOverride = Effects.Explosion(0.8f) };

    /// <summary>
    /// The spot follows the named part of the drawing, which is how the nozzles go up with the
    /// lift.
    /// </summary>
    private static Transform Pinned(string part, float x, float y) => new SceneObject("Spot", x, y) { new Pin(part) }.Transform;

    /// <summary>
    /// Each wheel is set its own radius above the vehicle's foot, so that it just touches the
    /// ground. The name "Wheels" is looked up by the tin's Dash_End clip and must match it.
    /// </summary>
    private static T OnWheels<T>(T vehicle, params float[] axles)
        where T : MouseLevelVehicle
    {
        var wheels = new SceneObject("Wheels");
        foreach (var x in axles)
            wheels.Add(new SceneObject("Wheel", x, MouseLevelWheel.Radius)
            {
                new MouseLevelWheel { vehicle = vehicle.Transform }, Prop.Still(SpriteLayer.Enemies, Art + "wheel.svg", 1),
            });
        return vehicle.With(wheels);
    }

    private static BasicProjectile Spark(string drawing, float radius) =>
        Cast.Shot(new BasicProjectile(), Art + drawing, MousePropPuppets.Spark, radius);

    private static MouseLevelCanMouse Tin()
    {
        var bomb = new MouseLevelCherryBombProjectile { cloud = Effects.Smoke(2), childProjectile = Spark("spark.svg", 32) };
        var can = new MouseLevelCanMouse
        {
            cherryBombTemplate = Cast.Shot(bomb, Art + "watch.svg", MousePropPuppets.Bomb, 24),
            catapultProjectileTemplate =
                Cast.Shot(new MouseLevelCanCatapultProjectile(), Art + "odds.svg", MousePropPuppets.Odds, 18, DiesOn.Ground),
            romanCandleTemplate = Cast.Shot(
                new MouseLevelRomanCandleProjectile { faceMoveDirection = true }, Art + "candle.svg", null, 14,
                DiesOn.Bounds | DiesOn.Player),
            cherryBombRoot = Cast.Spot(-150, 275), romanCandleRoot = Cast.Spot(-150, 275), catapultRoot = Cast.Spot(-150, 410),
            catapult = Prop.On(SpriteLayer.Background, Art + "catapult.svg", order: FloorOrder - 1).Transform,
            springs = [Spring(), Spring()],
        };
        // Kept off until it is wanted; it stands at order 9, just behind the floor.
        can.catapult.SceneObject.Active = false;
        Cast.BossPart(can, Art + "tin.svg", MousePuppets.Tin, "hull skull", Bursts(y: 140, radius: 80))
            .With(can.cherryBombRoot, can.romanCandleRoot, can.catapultRoot, can.catapult).At(MouseLevelCanMouse.MOVE_START_X, Ground);
        return OnWheels(can, -98, 0, 98);

        static MouseLevelSpring Spring() => Cast.Switch(
            new MouseLevelSpring { smallExplosion = Effects.Debris(1, Brass) }, Art + "spring.svg", MousePropPuppets.Spring, 40).Hidden();
    }

    private static MouseLevelBrokenCanMouse Cart()
    {
        // The trigger is 44 high with its middle at 22, so it covers 0 to 44, while the platform's
        // top is at 50.
        const float Width = 220, Height = 50;

        // A little lower than the top, so that whoever stands there is left alone.
        var bumpers = new BoxCollider { Size = new(Width, Height - 6), Offset = new(0, Height / 2 - 3), IsTrigger = true };
        var platform = new SceneObject("Cart") { bumpers, new MouseLevelCartPlatformPusher(), Cast.Platform(Width, Height) };
        platform.GetInChildren<LevelPlatform>(inactiveToo: true)!.canFallThrough = false;
        platform.Active = false;

        // Raised lifts these by 190, from 88 to 278 above the cart's foot.
        var (left, right) = (Pinned("lift", -NozzleX, NozzleY), Pinned("lift", NozzleX, NozzleY));
        var cart = new MouseLevelBrokenCanMouse
        {
            leftBulletRoot = left, rightBulletRoot = right, platform = platform.Transform, bulletTemplate = Spark("half-bell.svg", 18),
        };
        Cast.BossPart(cart, Art + "cart.svg", MousePuppets.Cart, "scissors boiler torso skull", Bursts(y: 160, radius: 70))
            .With(left, right).At(0, Ground);
        (cart.leftFlame, cart.rightFlame) = (Flame(-1), Flame(1));
        // Hung on the nozzle, the flame rises with it. Its box reaches from 40 to 520 and its neck
        // from 0 to 40, so there is no gap between them.
        left.SceneObject.Add(cart.leftFlame.SceneObject);
        right.SceneObject.Add(cart.rightFlame.SceneObject);
        return OnWheels(cart, -76, 76);

        // Too thick to duck under. Its neck hurts too, or one could ride on the cart beside the nozzle for ever.
        MouseLevelFlame Flame(float side) => Cast.Hazard(
            new MouseLevelFlame { side = side }, Art + "flame.svg", MousePropPuppets.Flame,
            new BoxCollider { Size = new(480, 94), Offset = new(280, -3) })
            .With(new BoxCollider { Size = new(40, 28), Offset = new(20, 0), IsTrigger = true })
            .LetsShotsPass();
    }

    private static MouseLevelSawBladeSide SawWall(int side)
    {
        // Above the ground: three below the shelf at 190 and three over it, at 232, 300 and 368,
        // so that both storeys are covered.
        int[] heights = [30, 100, 165, ShelfHeight + 42, ShelfHeight + 110, ShelfHeight + 178];
        var wall = new MouseLevelSawBladeSide { sawBlades = [.. heights.Select(Saw)] };
        // The parent is mirrored, not the blades, so InitX holds for both walls.
        new SceneObject("Saws") { wall }.Transform.SetScale(x: side);
        return wall.With(wall.sawBlades);

        MouseLevelSawBlade Saw(int height, int place)
        {
            // The left wall takes saws 0 to 5 in order, the right one 2, 3, 4, 5, 0, 1, so facing
            // blades differ. The sticks count to eight: 0 to 5 on the left, 2 to 7 on the right.
            var blade = Prop.On(SpriteLayer.Enemies, Art + "saws.svg", order: 3, only: $"saw-{(place + side + 1) % 6}");
            var stick = Prop.On(SpriteLayer.Default, Art + "saws.svg", only: $"stick-{(place + side + 1) % 8} sparks");
            return Cast.Hazard(new MouseLevelSawBlade { blade = blade.Transform }, stick, MousePropPuppets.Saw, 27)
                .With(blade).At(MouseLevelSawBlade.InitX, Ground + height);
        }
    }

    private static MouseLevelCat Cat()
    {
        var head = Prop.On(SpriteLayer.Default, Art + "cat.svg", only: "head");
        // One blue and one pink bell serve all six ghosts. A half is made pink separately, as it
        // is a shot of its own.
        var (blue, pink) = (Bell(Spark("half-bell.svg", 18)), Bell(Spark("half-bell.svg", 18).Pink()).Pink());
        var splinter = new MouseLevelFallingObject { explosionSmall = Effects.Debris(1, Wood) };
        var cat = new MouseLevelCat
        {
            head = head.Transform, leftPaw = Paw(1), rightPaw = Paw(-1),
            foreground = Scenery.Layer(Art + "front.svg", 0, distance: -0.2f),
            alternateForeground = Scenery.Layer(Art + "front-broken.svg", 0, distance: -0.2f),
            fallingObjectTemplates =
                [Cast.Shot(splinter, Art + "debris.svg", MousePropPuppets.Debris, new CircleCollider { Radius = 27, Offset = new(0, 30) })],
            twoGhostMice = [Ghost(-450, 150), Ghost(450, 150)],
            fourGhostMice = [Ghost(-530, 70), Ghost(-360, 215), Ghost(360, 215), Ghost(530, 70)],
        };
        // The broken front waits unseen while the whole one is shown.
        cat.alternateForeground.Active = false;
        // The head is the figure that can be shot; the body is drawn apart at order 8, behind both
        // floor and catapult.
        return Cast.Figure(cat, head, MouseCatPuppets.Cat, "skull")
            .With(Prop.On(SpriteLayer.Background, Art + "cat.svg", order: FloorOrder - 2, without: "head"))
            .Shootable().With(Bursts(y: -40, radius: 130)).At(0, CatY);

        static MouseLevelGhostMouseBall Bell(BasicProjectile half) =>
            Cast.Shot(new MouseLevelGhostMouseBall { childProjectile = half }, Art + "bell.svg", null, 22, DiesOn.Player);

        static MouseLevelCatPaw Paw(int way)
        {
            var paw = Cast.Hazard(new MouseLevelCatPaw(), Art + "paw.svg", MouseCatPuppets.Paw, "mitten")
                .At(MouseLevelCatPaw.RestX, Ground);
            // With a way of -1 the shoulder turns the paw round and puts RestX on the other side.
            new SceneObject("Shoulder") { paw.SceneObject }.Transform.SetScale(x: way);
            return paw;
        }

        MouseLevelGhostMouse Ghost(float x, float y)
        {
            var ghost = new MouseLevelGhostMouse { blueBallTemplate = blue, pinkBallTemplate = pink, projectileRoot = Cast.Spot(-55, -25) };
            Cast.Figure(ghost, Art + "ghost.svg", MouseCatPuppets.Ghost, 50).Shootable().With(ghost.projectileRoot).At(x, y);
            // Turns the bell's root towards the middle: -450 + 55 = -395 on the left, 450 - 55 =
            // 395 on the right. An x of 0 would give a scale of 0 and flatten the ghost.
            ghost.Transform.SetScale(x: MathF.Sign(x));
            return ghost;
        }
    }

    private static SceneObject Case() => new("Case")
    {
        Scenery.Layer(Art + "hall.svg", 0),
        Scenery.Layer(Art + "case.svg", 2),
        Scenery.Living(Art + "works.svg", MousePropPuppets.Works, 3, distance: 0.15f),
        Scenery.Layer(Art + "floor.svg", FloorOrder),
        Hopper("reel", -470, 26), Hopper("screw", -365, 55), Hopper("oil", 330, 20), Hopper("cork", 440, 42),
        Scenery.Vignette(),
    };

    private static SceneObject Hopper(string thing, float x, float height)
    {
        var prop = Prop.On(SpriteLayer.Background, Art + "clutter.svg", x, Ground + 34, order: FloorOrder + 1, only: thing);
        // The second hop has a third of the height, so the cork goes up 42 and then 14.
        prop.Add(new MouseLevelBackgroundHopper { hops = [new(height, 0.25f), new(height / 3, 0.15f)] });
        return prop;
    }
}
