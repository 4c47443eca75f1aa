/*
 * Assembles the funhouse attractions in code, giving each its art, animator script, colliders and
 * settings. Enemies carry an EnemyID, under which FunhouseEnemies keeps their health and other
 * numbers. Where a part is needed both by the logic and in the scene, it is stored in a field and
 * also handed to With, which attaches it; setting the field alone does not. Knave and Queen
 * prepare what is special to each wall and leave the common build to Wall, while Passage is made
 * afterwards from a finished wall.
 */
using static Game.FunhouseScene;
using static Game.StageCast;
using static Stage.Clip;
using StartCondition = Game.AbstractPlatformingLevelEnemy.StartCondition;

namespace Game;

/// <summary>The attractions, each ready to be put on the course. All are drawn for the floor; the ceiling mirrors them.</summary>
internal static class FunhouseCast
{
    public const float BeltLength = 560;

    // A wall, from its middle
    private const float Lips = -200, Back = 260, Brow = 120;

    /// <summary>
    /// Shared by the star cannon and the jacks as their death sound.
    /// </summary>
    private const string Popped = "funhouse_toy_death";

    /// <summary>
    /// The cooldown is cut to 0.5 seconds, equal to the default spinTimer, so the hourglass can be
    /// parried again about when its spin ends.
    /// </summary>
    public static PlatformingLevelReverseGravitySwitch Hourglass() => Cast.Switch(
        new PlatformingLevelReverseGravitySwitch { coolDown = 0.5f },
        Prop.On(SpriteLayer.Default, Art + "hourglass.svg"), FunhouseToyPuppets.Hourglass, 46);

    /// <summary>The body box of a player begins above the feet, so it reaches up for it.</summary>
    public static FunhousePlatformingLevelMovingFloor Belt(bool runsRight)
    {
        var belt = Cast.Figure(
            new FunhousePlatformingLevelMovingFloor { velocity = FunhouseToyPuppets.BeltSpeed },
            Prop.On(SpriteLayer.Background, Art + "belt.svg", order: 60), FunhouseToyPuppets.Belt, Standing(BeltLength - 50, 30));
        // The velocity is the same for both directions; only the sign of the x scale marks a belt
        // that runs right.
        belt.Transform.SetScale(x: runsRight ? -1 : 1);
        return belt;
    }

    /// <summary>Its points pass below the head of one who stands, and above one who ducks.</summary>
    public static PlatformingLevelRotator Whirligig() =>
        Cast.Hazard(new PlatformingLevelRotator { speed = 80 }, Art + "whirligig.svg", null, new BoxCollider { Size = new(390, 26) });

    public static FunhousePlatformingLevelDuckCarSpawner Traffic()
    {
        // One wave is a big duck with three ducklings, as duckCount includes the big one, and four
        // cars. The cars stand 175 apart, so the first leads the last by 525 and, at speed 500, by
        // 1.05 seconds. They set out 1.2 seconds after the honk, so carDelay is the player's time
        // to react.
        var traffic = new FunhousePlatformingLevelDuckCarSpawner
        {
            initalSpawnDelay = new(0.1f, 0.1f), spawnDelay = new(0.2f, 0.5f),
            topSpawnRoot = Cast.Spot(0, Height), bottomSpawnRoot = Cast.Spot(0, 0),
            carTemplateNormal = Car(), honkEffect = Honk(), carSpeed = 500, carDelay = 1.2f, carSpacing = 175, carCount = 4,
            smallDuckTemplate = Duckling(), smallDuckPinkTemplate = Duckling().Pink(), duckPinkString = "P,R,P,P,R",
            duckCount = 4, duckSpacing = 75,
            bigDuckTemplate = Cast.Enemy(
                new FunhousePlatformingLevelDuck { _id = EnemyID.duck, isBigDuck = true, explosionTemplates = Bursts(1.2f) },
                Art + "duck.svg", FunhouseToyPuppets.Duck, Standing(116, 112)),
        };
        // The two roots go along as children, so the lanes for floor and ceiling follow wherever
        // the spawner is put.
        return Cast.ObjectOf(traffic).Get<FunhousePlatformingLevelDuckCarSpawner>()!.With(traffic.topSpawnRoot, traffic.bottomSpawnRoot);
    }

    public static FunhousePlatformingLevelWall Knave()
    {
        var toot = Shots.Flight("Toot", Loop(0.25, Breathe("toot", 0.12)).Briskly(), Once(0.15, Vanish("toot")));
        var wall = new FunhousePlatformingLevelWall
        {
            _id = EnemyID.funhousewall, carTemplate = Car(), honkEffect = Honk(),
            shootProjectile = Cast.Shot(new BasicProjectile(), Art + "toot.svg", toot, 20, DiesOn.Player),
        };
        return Wall(wall, Art + "knave.svg", FunhouseWallPuppet.Knave, throat: 165);
    }

    public static FunhousePlatformingLevelWall Queen()
    {
        var tongue = Cast.Hazard(new BasicDamageDealingObject(), Art + "tongue.svg", FunhouseWallPuppet.Tongue, "tube coil");
        // The same order as the cars get; Wall draws the cheeks at 5, so that the tongue comes out
        // from behind them.
        tongue.Get<Renderer>()!.Order = 2;
        var wall = new FunhousePlatformingLevelWall
        {
            _id = EnemyID.funwall2, isTongue = true, tongue = tongue.Transform,
            shootProjectile = Cast.Shot(new FunhousePlatformingLevelLips(), Art + "lips.svg", FunhouseWallPuppet.Kiss, 22, DiesOn.Player)
                .Pink(),
        };
        // The tongue is attached here and not in Wall, because only this wall has one; the wall's
        // field refers to the same object.
        return Wall(wall, Art + "queen.svg", FunhouseWallPuppet.Queen, throat: 40).With(tongue);
    }

    /// <summary>No child of its wall, whose body would make it stop shots.</summary>
    public static SceneObject Passage(FunhousePlatformingLevelWall wall)
    {
        // A still, for a puppet that is seen through is first drawn aside, and finding room for that costs a frame.
        var cheeks = Prop.Still(SpriteLayer.Foreground, Art + (wall.isTongue ? "queen.svg" : "knave.svg"), 0, "cheeks");
        // Set at the sprite's own origin, so that the cut-out cheeks lie where they are in the
        // whole picture.
        var cover = new SceneObject("Cover", cheeks.Sprite!.Origin.X, cheeks.Sprite.Origin.Y) { cheeks };
        (cover.Active, cheeks.Color) = (false, Color.White.WithAlpha(0.7f));
        // The trigger reaches from its own position 260 to the right, over the full height of the
        // corridor. Not being attached to the wall, the passage has to be placed at the wall's
        // middle itself. The cover starts hidden, at 0.7 opacity, and the trigger holds both cover
        // and wall.
        return new("Passage")
        {
            new FunhousePlatformingLevelWallTrigger { wall = wall, cover = cover },
            new BoxCollider { Size = new(Back, Height), Offset = new(Back / 2, 0), IsTrigger = true },
            cover,
        };
    }

    public static FunhousePlatformingLevelJackinBox JackinBox()
    {
        // Half the side of the box: the lids sit 60 from its middle, and the collider, at 2 * 60 -
        // 6 = 114, stays 3 inside the edge on each side.
        const float Half = 60;
        var hand = Cast.Spot(-150, 0);
        var jack = Cast.Enemy(new BasicDamageDealingObject(), Art + "jester.svg", null, "head").With(hand);
        // The lids are listed as top, left, bottom, right, the same order as
        // FunhouseBoxPuppet.HatStarts. Keep the two alike, or lids and hats would disagree about
        // the side.
        var box = new FunhousePlatformingLevelJackinBox
        {
            _id = EnemyID.jackinbox, _startCondition = StartCondition.Custom, jack = jack.SceneObject, jackRoot = hand,
            projectile = Cast.Shot(
                new FunhousePlatformingLevelJackinBoxProjectile(), Art + "hat.svg", FunhouseBoxPuppet.Hat, 19, DiesOn.Player),
            lids = [Lid(0, Half, 90), Lid(-Half, 0, 180), Lid(0, -Half, 270), Lid(Half, 0, 0)],
        };
        return Cast.Hazard(box, Art + "box.svg", FunhouseBoxPuppet.Script, new BoxCollider { Size = new(2 * Half - 6) })
            .With([new Body { Kinematic = true }, jack, Prop.On(SpriteLayer.Background, Art + "ribbon.svg", order: 40), .. box.lids]);

        static Transform Lid(float x, float y, float angle) =>
            Prop.On(SpriteLayer.Enemies, Art + "lid.svg", x, y, angle, order: -1).Transform;
    }

    public static FunhousePlatformingLevelStarCannon StarCannon(VectorPath path, bool isArmoured = false)
    {
        var spark = new FunhousePlatformingLevelCannonProjectile { deathFx = Effects.Hit(0.7f) };
        var cannon = new FunhousePlatformingLevelStarCannon
        {
            _id = EnemyID.starcannon, _startCondition = StartCondition.Custom, DeathSound = Popped, explosionTemplates = Bursts(1.4f),
            path = path, _easeType = EaseUtils.EaseType.easeInOutSine, loopRepeatDelay = 0.1f, isArmoured = isArmoured,
            projectile = Cast.Shot(
                spark, Art + "spark.svg", Shots.Flight("Spark", Loop(0.6, Spin("spark")).Briskly(), Once(0.1)), 15, DiesOn.Player),
            straightFX = Flash(), diagFX = Flash(),
        };
        // Both flashes use the same picture; this one is turned for diagonal shots. Flash builds a
        // new effect on each call, so the straight one keeps its angle.
        cannon.diagFX.GetInChildren<Puppet>()!.Transform.Angle = 45;
        return Cast.Enemy(cannon, Art + "star.svg", FunhouseStarPuppet.Script, 52);

        static Effect Flash() => Effects.Make(new Effect(), Art + "flash.svg", "flash", "flash-1 flash-2", 0.17);
    }

    public static FunhousePlatformingLevelRocketSpawner Rockets(string surfaces, string sides, MinMax every)
    {
        // The firework is a template held by the rocket, and it brings its own smoke, firecracker
        // and a scatter of small explosions within a radius of 90.
        var rocket = new FunhousePlatformingLevelRocket
        {
            _id = EnemyID.rocket, distToLaunch = 300, launchSpeed = 600, sprite = Cast.Spot(0, 80),
            explosion = Cast.Figure(
                    new FunhousePlatformingLevelExplosionFX
                    {
                        randomRotation = true, smoke = Effects.Smoke(0.8f), firecracker = Effects.Hit(1.5f),
                    },
                    Art + "firework.svg", FunhouseToyPuppets.Firework, layer: SpriteLayer.Effects)
                .With(new EffectRadius { effect = Effects.Explosion(0.3f), radius = 90 }),
        };
        // With chooseSideRandomly off, the sides come from the string given by the caller, as do
        // the surfaces, so a course can lay down its own sequence.
        return new()
        {
            enemyTemplate = Cast.Enemy(rocket, Art + "rocket.svg", FunhouseToyPuppets.Rocket, Standing(44, 118)).With(rocket.sprite),
            topBottomString = surfaces, chooseSideRandomly = false, patternString = sides, spawnDelay = every,
        };
    }

    public static FunhousePlatformingLevelJackSpawner Jacks(bool isBottom) => new()
    {
        isBottom = isBottom, xRange = 50, initialSpawnTime = new(0.2f, 0.4f), spawnTime = new(2, 2.8f),
        jackTemplate = Cast.Figure(
            new FunhousePlatformingLevelJack { _id = EnemyID.jack, DeathSound = Popped, explosionTemplates = Bursts(0.7f) },
            Art + "jack.svg", FunhouseToyPuppets.Jack, 28).Shootable(),
    };

    /// <summary>Behind the floor, into which it sinks at last.</summary>
    public static FunhousePlatformingLevelTuba Tuba()
    {
        // The root is where the letters come from: 100 to the left and 118 above the tuba's
        // position. It is attached below, so it rises and sinks with the tuba.
        var tuba = new FunhousePlatformingLevelTuba
        {
            _id = EnemyID.tuba, _startCondition = StartCondition.Custom, explosionTemplates = Bursts(1.5f),

            // It draws breath in the wings, so that its first rise is seen from afar.
            offset = 300, rise = 150, root = Cast.Spot(-100, 118),
            projectile = Cast.Shot(new FunhousePlatformingLevelTubaProjectile(), Art + "letters.svg", FunhouseTubaPuppet.Letter, "letter"),
        };
        return Cast.Enemy(tuba, Prop.On(SpriteLayer.Background, Art + "tuba.svg", order: 45), FunhouseTubaPuppet.Script, Standing(130, 165))
            .With(tuba.root);
    }

    /// <param name="throat">Where its cars or its tongue come from.</param>
    private static FunhousePlatformingLevelWall Wall(FunhousePlatformingLevelWall wall, string art, AnimatorScript script, float throat)
    {
        // Floor is half the corridor's height, as the wall is measured from its middle: +Floor is
        // the ceiling and -Floor the ground. The cars' or the tongue's starting points sit exactly
        // on these two lines.
        const float Floor = Height / 2, Teeth = 70;
        (wall._startCondition, wall.hornEffect, wall.explosion) = (StartCondition.Custom, Effects.Smoke(0.45f), new() { radius = 130 });
        (wall.topProjectileRoot, wall.bottomProjectileRoot) = (Cast.Spot(-310, 92), Cast.Spot(-310, -92));
        (wall.topTransform, wall.bottomTransform) = (Cast.Spot(throat, Floor), Cast.Spot(throat, -Floor));
        wall.passDistance = Cast.Spot(-40, 0);
        // Two narrow blocks, 70 wide, close the mouths. The upper one reaches down to 120 - 40 =
        // 80 and the lower one up to -80, so each overlaps the middle block, which spans -120 to
        // 120, by 40 and leaves no slit. Both also run 120 past ceiling and ground.
        wall.mouthBlockageTop = Blockage(Lips, Lips + Teeth, Floor + Brow, Brow - 40);
        wall.mouthBlockageBottom = Blockage(Lips, Lips + Teeth, 40 - Brow, -Floor - Brow);
        wall.middleBlockage = Blockage(Lips, Back, Brow, -Brow);
        wall.deadBlockage = Blockage(Lips, Back, Brow, -Brow);
        // It covers the same rectangle as middleBlockage and starts switched off, so only one of
        // the two is active at first.
        wall.deadBlockage.Active = false;

        var eye = new CircleCollider { Radius = 66, Offset = new(Lips + 8, 0) };
        // The picture is drawn twice, once without its cheeks and once with only them at order 5.
        // Cars, at order 2 on the same layer, thus pass behind the cheeks as they leave the mouth.
        return Cast.Hazard(wall, Prop.On(SpriteLayer.Enemies, art, without: "cheeks"), script, eye)
            .With(Prop.On(SpriteLayer.Enemies, art, order: 5, only: "cheeks"))
            .Shootable()
            .With(
                wall.explosion, wall.topProjectileRoot, wall.bottomProjectileRoot, wall.topTransform, wall.bottomTransform,
                wall.passDistance, wall.mouthBlockageTop, wall.mouthBlockageBottom, wall.middleBlockage, wall.deadBlockage);
    }

    private static SceneObject Blockage(float left, float right, float top, float bottom)
    {
        var block = PlatformingLevelEditorPlatform.Solid(right - left, top - bottom);
        // Solid is placed by the middle of its top edge, hence top and not the average of top and
        // bottom. The middle block, from -200 to 260 and 120 to -120, is 460 by 240 and sits at
        // (30, 120).
        block.Transform.SetLocalPosition((left + right) / 2, top);
        return block;
    }

    /// <summary>
    /// Used by both the traffic and the knave; each call builds a separate template.
    /// </summary>
    private static FunhousePlatformingLevelCar Car() => Cast.Hazard(
        new FunhousePlatformingLevelCar(), Prop.On(SpriteLayer.Enemies, Art + "car.svg", order: 2), FunhouseToyPuppets.Car,
        Standing(130, 72));

    private static FunhousePlatformingLevelDuck Duckling() => Cast.Enemy(
        new FunhousePlatformingLevelDuck { _id = EnemyID.miniduck, explosionTemplates = Bursts(0.7f) },
        Art + "duckling.svg", FunhouseToyPuppets.Duckling, Standing(58, 66));

    private static Effect Honk() => Cast.Figure(new Effect(), Art + "honk.svg", FunhouseToyPuppets.Honk, layer: SpriteLayer.Effects);
}
