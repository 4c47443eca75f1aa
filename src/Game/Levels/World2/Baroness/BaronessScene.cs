/*
 * Builds the Baroness fight in code: the castle, the lady in its turret, the five servants and the
 * scrolling shop window. Objects makes the castle first and hands that one instance to the level,
 * the window and the scene. Castle calls the other factory methods and keeps the servants, beans
 * and peppermint as templates, while the gate, the second hit box and the turret with the lady
 * become its children. Servant gives the five mini-bosses their common set-up. Heights count
 * upwards, and a child's position counts from its parent.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A confectioner's window, with a lace cloth for a floor.</summary>
public sealed class BaronessScene() : LevelScene(Levels.Baroness)
{
    internal const string Art = "Levels/World2/Baroness/Art/";

    /// <summary>
    /// Ground is negative because y points up. The level's bounds take the bottom as a distance
    /// below zero, hence -Ground, or 240.
    /// </summary>
    private const int Ground = -240, CastleX = 500;

    /// <summary>The players' way ends before the gate: gumballs reach that far, and what comes out is seen first. Shots go on.</summary>
    private const int Right = 390;

    /// <summary>Of the point in the gate where all come out. Those who walk are drawn so far below their origins that they stand.</summary>
    private const float GateHeight = 55;

    /// <summary>Down to where the butler's twist reaches a rider who doesn't hop.</summary>
    private const float WaferSag = 60;

    /// <summary>
    /// Higher orders are drawn in front: the lady, at CastleOrder - 1 = 99, sits behind the walls
    /// at 100, and the servants at 150 pass before them.
    /// </summary>
    private const int CastleOrder = 100, ServantOrder = 150;

    private static readonly Color Sugar = new(1, 0.97f, 0.88f), Crumbs = new(1, 0.8f, 0.4f);

    protected override IEnumerable<SceneObject> Objects()
    {
        // One castle serves all. The level, the strips and the sweets hold a reference to it, so a
        // second call of Castle here would leave them tied to one that isn't in the scene.
        var castle = Castle();
        var level = new BaronessLevel
        {
            castle = castle,
            bounds = { right = Right, rightEnabled = false, bottom = -Ground },
            spawns = { playerOne = new(-400, Ground), playerTwo = new(-540, Ground), playerOneSingle = new(-440, Ground) },
        };
        // The platform goes in beside the castle, not under it, so its (-100, -15) is a place in
        // the scene and not one counted from the castle.
        return OnFoot(level, BaronessSounds.All, "Levels/World2/Baroness/Music/baroness.ogg", ShopWindow(castle), castle.platform, castle);
    }

    internal static BaronessLevelCastle Castle()
    {
        // Counted from the castle at (500, -240), the gate lies at (545, -185) in the scene, 155
        // beyond Right.
        var (lady, gate) = (Lady(), Cast.Spot(45, GateHeight));
        var castle = new BaronessLevelCastle
        {
            baronessPhase1 = lady, emergePoint = gate,
            platform = Cast.Figure(
                new BaronessLevelPlatform { sagAmount = WaferSag }, Art + "wafer.svg", BaronessPropPuppets.Platform,
                new BoxCollider { Size = new(170, 20), Offset = new(0, -10) }, SpriteLayer.Default).At(-100, -15),
            gumballTemplate = Gumball(), waffleTemplate = Waffle(), candyCornTemplate = CandyCorn(), cupcakeTemplate = Cupcake(),
            jawBreakerTemplate = Jawbreaker(), greenJellyTemplate = Bean(), pinkJellyTemplate = Bean().Pink(),
            peppermintTemplate = Cast.Switch(new BaronessLevelPeppermint(), Art + "peppermint.svg", BaronessPropPuppets.Peppermint, 48)
                .With(new BasicDamageDealingObject()),
        };
        Cast.BossPart(
            castle, Prop.On(SpriteLayer.Background, Art + "castle.svg", order: CastleOrder), BaronessCastlePuppet.Script, "walls",
            new() { offset = new(-20, 230), radius = 90 });
        // Counted from the castle's foot, this box spans x -120 to 10 and y 295 to 545, round the
        // turret. The lady's own box covers y 370 to 540 there.
        castle.baronessPhase2 = Cast.HitBox(castle, new BoxCollider { Size = new(130, 250), Offset = new(-55, 420) });
        // The lady hangs under the turret and the turret under the castle, so her first place is
        // the sum of both: (500 - 55, -240 + 375) = (445, 135).
        var turret = new SceneObject("Turret", -55, 375) { new Pin("turret"), lady.SceneObject };
        return castle.With(gate, castle.baronessPhase2, turret).At(CastleX, Ground);
    }

    internal static BaronessLevelBaroness Lady()
    {
        // Both spots are set as fields and also added as children below, so they are measured from
        // her origin and go where she goes.
        var (tongs, toss) = (Cast.Spot(-120, 70), Cast.Spot(-110, 70));
        // Each call of Lump makes a separate object, since the three hang in the bunch at
        // different places and only the last is pink.
        var bunch = new BaronessLevelBaronessProjectileBunch().With(Lump().At(14, 34), Lump().At(26, -26), Lump().Pink().At(-34, -4));
        var lady = new BaronessLevelBaroness
        {
            baronessProjectileShootPoint = tongs, baronessTossPoint = toss, baronessProjectileBunch = bunch,
            baronessFollowProjectile = Cast.Shot(
                new BaronessLevelFollowingProjectile(), Prop.On(SpriteLayer.Projectiles, Art + "head.svg", y: 45), BaronessPuppet.Head,
                new CircleCollider { Radius = 38, Offset = new(0, 45) }),
        };
        var look = Prop.On(SpriteLayer.Background, Art + "baroness.svg", order: CastleOrder - 1);
        return Cast.Figure(lady, look, BaronessPuppet.Script, new BoxCollider { Size = new(140, 170), Offset = new(0, 80) })
            .Shootable().With(tongs, toss);

        static BaronessLevelBaronessProjectile Lump() =>
            Cast.Shot(new BaronessLevelBaronessProjectile(), Art + "lump.svg", BaronessPropPuppets.Lump, 20).Shootable();
    }

    /// <summary>
    /// His drawing lies at -55 - 100 = -155 from his origin. With the origin at the gate, 55 above
    /// the ground line, that puts it 100 below the line. The three balls share one trail effect.
    /// </summary>
    internal static BaronessLevelGumball Gumball()
    {
        var (neck, trail) = (Cast.Spot(0, 25), Effects.Smoke(0.2f, Sugar));
        var butler = new BaronessLevelGumball { projectileRoot = neck, projectileTemplates = [Ball("red"), Ball("yellow"), Ball("blue")] };
        return Servant(butler, "gumball.svg", BaronessServantPuppets.Gumball, "bag coat twist", -GateHeight - 100).With(neck);

        BaronessLevelGumballProjectile Ball(string colour) =>
            Cast.Shot(new BaronessLevelGumballProjectile { trail = trail }, Art + "gum.svg", BaronessPropPuppets.Gum(colour), 14);
    }

    internal static BaronessLevelWaffle Waffle()
    {
        const float Square = 48;

        // So far to the left, her rounds sweep the corner too.
        var maid = new BaronessLevelWaffle
        {
            pivotPoint = new(-200, 50), explosion = Effects.Debris(1, Crumbs), explosionReverse = Effects.Smoke(0.8f, Sugar),
        };
        // This comes before the pieces, since each Piece looks up the maid's DamageReceiver while
        // it is being built. The result can be dropped because maid already names the same object.
        Servant(maid, "waffle.svg", BaronessServantPuppets.Waffle, "batter");
        // Both rings run anticlockwise, the straight one from the right and the diagonal one from
        // the upper right.
        maid.straightPieces = [Piece(1, 0), Piece(0, 1), Piece(-1, 0), Piece(0, -1)];
        maid.diagonalPieces = [Piece(1, 1), Piece(-1, 1), Piece(-1, -1), Piece(1, -1)];
        return maid;

        // x and y are -1, 0 or 1 and name a cell around her. Piece(1, -1) is drawn at (48, -48)
        // with its circle moved as far, but its direction is normalised to about (0.71, -0.71), so
        // diagonal pieces have no longer a direction than straight ones.
        BaronessLevelWaffle.WafflePiece Piece(float x, float y)
        {
            var piece = Cast.Hazard(
                new BaronessLevelWaffle.WafflePiece { direction = new Vector2(x, y).Normalized() },
                Prop.On(SpriteLayer.Enemies, Art + "square.svg", x * Square, y * Square), BaronessPropPuppets.Square,
                new CircleCollider { Radius = 23, Offset = new Vector2(x, y) * Square });
            // A piece refers hits to the maid's own receiver, so she and her squares don't keep
            // separate counts. It starts inactive and has to be switched on before it can be seen
            // or touched.
            piece.With(new DamageReceiverChild { receiver = maid.Get<DamageReceiver>() }).SceneObject.Active = false;
            maid.With(piece);
            return piece;
        }
    }

    internal static BaronessLevelCandyCorn CandyCorn()
    {
        var mini = Cast.Shot(new BaronessLevelCandyCornMini(), Art + "kernel.svg", BaronessPropPuppets.Kernel, 17).Shootable();
        return Servant(new BaronessLevelCandyCorn { miniCandyTemplate = mini }, "corn.svg", BaronessServantPuppets.CandyCorn, "cone");
    }

    internal static BaronessLevelCupcake Cupcake()
    {
        var launch = Cast.Spot(-40, 0);
        // The cupcake holds its splash by the animator, so the component is taken from the
        // finished hazard here.
        var splash = Cast.Hazard(new BasicDamageDealingObject(), Art + "cream.svg", BaronessPropPuppets.Splash, "spurt").animator!;
        var cook = new BaronessLevelCupcake { launchOffset = launch, splashTemplate = splash };
        return Servant(cook, "cupcake.svg", BaronessServantPuppets.Cupcake, "cake", -BaronessLevelCupcake.Height).With(launch);
    }

    internal static BaronessLevelJawbreaker Jawbreaker()
    {
        var captain = new BaronessLevelJawbreaker
        {
            miniBlueTemplate = Cadet("blue"), miniRedTemplate = Cadet("red"),
            ghostTemplate = Cast.Figure(new BaronessLevelJawbreakerGhost(), Art + "wrapper.svg", BaronessPropPuppets.Ghost),
        };
        return Servant(captain, "jawbreaker.svg", BaronessServantPuppets.Jawbreaker, "ball");

        // Both cadets use the same drawing; the colour only chooses the script.
        static BaronessLevelJawbreakerMini Cadet(string colour) =>
            Cast.Hazard(new BaronessLevelJawbreakerMini(), Art + "cadet.svg", BaronessPropPuppets.Cadet(colour), 30);
    }

    /// <summary>
    /// The drawing lies 20 - 55 = -35 from the origin. Castle calls this twice, so the green and
    /// the pink templates are separate objects.
    /// </summary>
    internal static BaronessLevelJellybeans Bean() => Cast.Shot(
        new BaronessLevelJellybeans(), Prop.On(SpriteLayer.Enemies, Art + "bean.svg", y: 20 - GateHeight), BaronessPropPuppets.Bean,
        "sweet").Shootable();

    /// <summary>
    /// Returns the servant's own type, so callers can go on setting it up. feet is the drawing's
    /// height from the origin, and the offset goes a third of the way there: about -52 for the
    /// gumball's -155, and 0 for those who leave feet out.
    /// </summary>
    private static T Servant<T>(T servant, string drawing, AnimatorScript script, string parts, float feet = 0)
        where T : BaronessLevelMiniBossBase => Cast.BossPart(
            servant, Prop.On(SpriteLayer.Background, Art + drawing, y: feet, order: ServantOrder), script, parts,
            new() { offset = new(0, feet / 3), radius = 45, ExplosionTemplateOverride = Effects.Explosion(0.7f) });

    /// <summary>
    /// From back to front the orders run window 0, doilies 1, cakes 2, jars 3, swan 4, cloth 5,
    /// awning 6. Depth comes from speed: cakes move at 0.25 of Cloth, jars at 0.6, the cloth itself
    /// at 1 and the sweets in front at 1.4.
    /// </summary>
    private static SceneObject ShopWindow(BaronessLevelCastle castle)
    {
        const float Cloth = BaronessLevelCastle.ScrollSpeed, Edge = -375;
        var sweets = new BaronessLevelForegroundChange
        {
            baroness = castle, spriteTemplates = [Sweet("toffees"), Sweet("scoop"), Sweet("truffles")],
            spawnY = Edge, speed = Cloth * 1.4f, minSpacing = 450, averageSpacing = 700,
        };
        var swan = new OneTimeScrollingSprite().With(Prop.Still(SpriteLayer.Background, Art + "sugar-swan.svg", 4)).At(-850, -166);
        var jars = Strip("jars.svg", 3, -170, Cloth * 0.6f);
        // Strip returns the scene object, so its component is fetched back here. The swan given to
        // it must be the very one listed in the window below.
        jars.Get<BaronessLevelBackgroundChange>()!.sprite = swan;
        return new("Shop window")
        {
            Scenery.Layer(Art + "window.svg", 0, distance: 0.9f),
            Strip("doilies.svg", 1, 150, 14, isClouds: true),
            Strip("cakes.svg", 2, -150, Cloth * 0.25f),
            jars,
            swan.SceneObject,
            Strip("cloth.svg", 5, -250, Cloth),
            Scenery.Living(Art + "awning.svg", new("Awning") { { "Draught", Loop(4.5, Sway(Several("drop", 7), 5)) } }, 6),
            new SceneObject("Sweets") { sweets, Sweet("scoop").At(-60, Edge).SceneObject, Sweet("truffles").At(480, Edge).SceneObject },
            Scenery.Vignette(),
        };

        // Not static, because each strip captures the castle.
        SceneObject Strip(string picture, int order, float y, float speed, bool isClouds = false) => new(picture, y: y)
        {
            Prop.Still(SpriteLayer.Background, Art + picture, order),
            new BaronessLevelBackgroundChange
            {
                baroness = castle, speed = speed, negativeDirection = true, isClouds = isClouds, offset = 2, count = 2,
            },
        };

        // Makes a new sweet at each call: three serve as templates, and two more stand in the
        // window from the start, 540 apart and so clear of the minimum spacing of 450.
        static SpriteRenderer Sweet(string id) => new SceneObject(id)
        {
            new SpriteRenderer { Sprite = new(Art + "sweets.svg", id, pivot: new(0.5f, 0)), SortingLayer = nameof(SpriteLayer.Foreground) },
        }.Get<SpriteRenderer>()!;
    }
}
