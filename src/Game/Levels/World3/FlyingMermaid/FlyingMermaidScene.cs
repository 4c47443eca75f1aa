/*
 * Assembles the mermaid level: the scrolling sea, the boss in her three forms, her creatures, and
 * the templates that they throw. Objects builds from the last phase back to the first, because the
 * head needs the sea, the gorgon needs the head, and the mermaid needs the gorgon. The later forms
 * exist from the start but wait far off the screen until the fight calls for them. The helpers
 * give each actor its drawing, animation script and collision shape, and attach the spots from
 * which it shoots. Draw orders are spread over several helpers and depend on one another, so check
 * the neighbours before changing one.
 */
using System.Numerics;
using static Game.FlyingMermaidCreaturePuppets;

namespace Game;

/// <summary>The open sea, on a chart of itself.</summary>
public sealed class FlyingMermaidScene() : LevelScene(Levels.FlyingMermaid)
{
    /// <summary>
    /// Folder of the drawings, put in front of a file name, so it must end with a slash.
    /// </summary>
    internal const string Art = "Levels/World3/FlyingMermaid/Art/";

    /// <summary>The wave that she stands in. It is behind the players, who must be seen however low they fly.</summary>
    private const int HerWave = 500;

    /// <summary>
    /// How far out the gorgon, her laser and the head wait on the x axis. The eels use it negated
    /// as their height, since they wait below the water.
    /// </summary>
    private const float Parked = 1500;

    private static readonly Color Foam = Color.Hex("#e4f6f0");

    /// <summary>
    /// Makes the actors and links them, then hands the level, sounds, music and starting objects to
    /// InTheAir.
    /// </summary>
    protected override IEnumerable<SceneObject> Objects()
    {
        // The same sea goes to the head and into the scene; a second call would give the head a
        // background that nobody sees.
        var sea = Sea();
        var head = Head(sea);
        var gorgon = Gorgon(head);
        var level = new FlyingMermaidLevel { mermaid = Mermaid(gorgon), gorgon = gorgon, gorgonHead = head };
        // The laser and the eels are listed by themselves because they are fields of the gorgon
        // and not attached to her, so nothing else here would put them into the scene.
        return InTheAir(
            level, FlyingMermaidSounds.All, "Levels/World3/FlyingMermaid/Music/mermaid.ogg",
            [sea, WaterLine(), level.mermaid, gorgon, gorgon.laser, head, .. gorgon.eels]);
    }

    /// <summary>
    /// Her body and what she shoots or summons. She holds the gorgon, since her Transform animation
    /// asks her to bring it on.
    /// </summary>
    private static FlyingMermaidLevelMermaid Mermaid(FlyingMermaidLevelGorgon gorgon)
    {
        // The fish templates come out as gurnard, sunfish, angler, the order in which her
        // animation script lists its looks. The pink puffer is built by a call of its own, so that
        // marking it leaves the two ordinary ones alone.
        var mermaid = new FlyingMermaidLevelMermaid
        {
            gorgon = gorgon,
            splashRoot = Cast.Spot(190, -410),
            splash = Splash(0.5f),

            projectileRoot = Cast.Spot(-100, -75),
            yellEffect = Effects.Smoke(1.1f, Foam),
            yellProjectileTemplate = Cast.Shot(new FlyingMermaidLevelYellProjectile(), Art + "wind.svg", Wind(), 30),

            seahorseTemplate = Seahorse(),
            turtleTemplate = Turtle(),
            pufferfishTemplates = [Pufferfish("puffer-a.svg"), Pufferfish("puffer-b.svg")],
            pinkPufferfishTemplate = Pufferfish("puffer-a.svg").Pink(),

            fishProjectileRoot = Cast.Spot(-320, -185),
            fishLaunchRoot = Cast.Spot(-200, -150),
            FishSpitEffectTemplate = Effects.Hit(1.2f, Foam),
            fishTemplates = [.. "gurnard sunfish angler".Split(' ')
                .Select(static kind => Cast.Shot(new FlyingMermaidLevelFish(), Art + "fish.svg", ThrownFish(kind), 50))],
            fishSpreadshotBulletTemplate = SpreadShot(),
            fishSpinnerBulletTemplate = Cast.Shot(new FlyingMermaidLevelFishSpinner(), Art + "wheel.svg", Spinner, "hub spoke-1 spoke-2")
                .With(new FlyingMermaidLevelNoSplashMarker()),
            fishHomerBulletTemplate = Cast.Shot(
                new FlyingMermaidLevelHomingProjectile { faceMoveDirection = true, spriteRotation = 180, DestroyDistance = 2000 },
                Art + "compass.svg", Homer, 28),
        };
        mermaid = Cast.BossPart(mermaid, Art + "mermaid.svg", FlyingMermaidPuppet.Script, "skull hair bust hips flukes", Bursts());
        // Lower than the seahorse's 10 and 11, the turtle's 12 and the 500 of HerWave, which must
        // cover her from the waist down.
        mermaid.Get<Renderer>()!.Order = 2;
        // The spots are offsets from her own centre, so they are attached to her and follow when
        // she moves.
        return mermaid.With(mermaid.projectileRoot, mermaid.fishProjectileRoot, mermaid.fishLaunchRoot, mermaid.splashRoot)
            .At(FlyingMermaidLevelMermaid.HomeX, FlyingMermaidLevelMermaid.regularY);

        // Needs a variable for the shot, because its smoke spot is both a field that the shot
        // reads and a child that must travel with it.
        static BasicProjectile SpreadShot()
        {
            var shot = new FlyingMermaidLevelFishSpreadProjectile
            {
                smokeEffectRoot = Cast.Spot(-40, 0), smokeEffectTemplate = Effects.Smoke(0.25f, Foam),
            };
            return Cast.Shot(shot, Art + "spit.svg", Spit(), 16).With(shot.smokeEffectRoot);
        }
    }

    /// <summary>
    /// Builds the seahorse with its water jet, the effect of that jet, and the movement that chases
    /// along the ground.
    /// </summary>
    private static FlyingMermaidLevelSeahorse Seahorse()
    {
        var horse = new FlyingMermaidLevelSeahorse
        {
            spray = new()
            {
                effectTemplate = Cast.Figure(
                    new Effect { randomMirrorX = true }, Prop.On(SpriteLayer.Enemies, Art + "spray.svg", order: 20),
                    FlyingMermaidCreaturePuppets.Spray()),
            },
            deathFxTemplate = Effects.Explosion(1.2f),
        };
        // Starts by itself when a copy is made, and removes the horse once it has left the screen;
        // the padding of 40 applies at either side.
        var mover = new GroundHomingMovement
        {
            startOnCreate = true, bounceEnabled = true, destroyOffScreen = true, leftPadding = 40, rightPadding = 40,
        };
        // The drawing is used twice, once without the jet at order 11 and once without the horse
        // at order 10, so the jet is a picture of its own just behind the animal.
        return Cast.Enemy(
                horse, Prop.On(SpriteLayer.Enemies, Art + "seahorse.svg", order: 11, without: "jet"), FlyingMermaidCreaturePuppets.Seahorse,
                "trunk pate")
            .With(horse.spray, mover, Prop.On(SpriteLayer.Enemies, Art + "seahorse.svg", order: 10, without: "horse"));
    }

    /// <summary>
    /// Templates nest here: the turtle fires the ball, and the ball carries the spiral shot that it
    /// scatters.
    /// </summary>
    private static FlyingMermaidLevelTurtle Turtle()
    {
        var ball = new FlyingMermaidLevelTurtleCannonBall
        {
            spreadshotTemplate = Cast.Shot(new FlyingMermaidLevelTurtleSpiralProjectile(), Art + "grape.svg", Grape, 15),
            explodeEffectTemplate = Effects.Explosion(0.5f),
        };
        var turtle = new FlyingMermaidLevelTurtle
        {
            cannonBallTemplate = Cast.Shot(ball, Art + "ball.svg", Ball, 24),
            cannonBallRoot = Cast.Spot(8, 70),
            shootEffectRoot = Cast.Spot(8, 130),
            shootEffectTemplate = Effects.Smoke(1),
        };
        // The result serves only to reach the renderer. Cast.Enemy dresses the turtle it is given,
        // and that same turtle is returned below.
        Cast.Enemy(turtle, Art + "turtle.svg", FlyingMermaidCreaturePuppets.Turtle, "shell head barrel").Get<Renderer>()!.Order = 12;
        return turtle.With(turtle.cannonBallRoot, turtle.shootEffectRoot);
    }

    /// <summary>
    /// Takes the drawing as a parameter, so the two sorts and the pink one differ in looks but
    /// share size, effects and script.
    /// </summary>
    private static FlyingMermaidLevelPufferfish Pufferfish(string drawing)
    {
        var puffer = new FlyingMermaidLevelPufferfish { deathFX = Effects.Smoke(0.8f, Foam), bubbles = Splash(0.22f) };
        // Splash makes its picture for the enemy layer at order 20. These bubbles go to the
        // foreground at 21 instead, one above the front wave, which would otherwise hide them.
        puffer.bubbles.GetInChildren<Renderer>()!.PutOn(SpriteLayer.Foreground, 21);
        return Cast.Shot(puffer, Art + drawing, Puffer, 32).Shootable();
    }

    /// <summary>
    /// The second form, with her gaze, her four eels and the stone pieces into which she breaks.
    /// </summary>
    private static FlyingMermaidLevelGorgon Gorgon(FlyingMermaidLevelGorgonHead head)
    {
        // The waits set the order of the collapse: the far arm goes at 0.4, the near arm at 0.8
        // and the body last at 1.3.
        var gorgon = new FlyingMermaidLevelGorgon
        {
            head = head,
            eyeRoot = Cast.Spot(-50, 15),
            splashRoot = Cast.Spot(-110, -410),
            splash = Splash(0.7f),
            laser = Cast.Figure(new FlyingMermaidLevelLaser(), Art + "gaze.svg", FlyingMermaidGorgonPuppet.Gaze, "sector").At(Parked, 0),

            // Those of the back row keep clear of her hand, which would hide their wind-up.
            eels = [Eel(-110, false), Eel(110, false), Eel(10, true), Eel(360, true)],
            pieceTemplates =
            [
                Stone("body", new(40, -300), wait: 1.3f, new(-90, -330), spin: -14),
                Stone("far-arm far-hand", new(-120, -200), wait: 0.4f, new(-170, -520), spin: 90),
                Stone("near-arm near-hand", new(150, -230), wait: 0.8f, new(60, -520), spin: -70),
            ],
        };
        gorgon.laser.Get<Renderer>()!.Order = 5;
        // Index 0 is the body, so it must stay first in the list above. It alone gets the floater
        // and bobs, while the arms only fall.
        gorgon.pieceTemplates[0].With(new FlyingMermaidLevelFloater { bobAmount = -7, rotateAmount = 2, bobSpeed = 1.2f });
        // Names of parts in gorgon.svg, which must match the drawing. The mermaid passes her
        // shorter list in the same place.
        const string Solid = "skull hair snake-2 snake-3 snake-4 snake-5 mane bust hips flukes";
        return Cast.BossPart(gorgon, Art + "gorgon.svg", FlyingMermaidGorgonPuppet.Gorgon, Solid, Bursts())
            .With(gorgon.eyeRoot, gorgon.splashRoot).At(Parked, 0);

        // Makes one falling piece out of the shared stone drawing, showing just the named parts.
        static FlyingMermaidLevelGorgonBodyPart Stone(string parts, Vector2 root, float wait, Vector2 velocity, float spin)
        {
            var piece = new FlyingMermaidLevelGorgonBodyPart { root = root, waitTime = wait, velocity = velocity, rotationSpeed = spin };
            // The picture is shifted back by the root so that the piece turns about its own
            // middle. The body, with its root at (40, -300), has its picture at (-40, 300); once
            // the piece stands at its root the two cancel, and the stone lies where it was drawn.
            var look = Prop.On(SpriteLayer.Background, Art + "stone.svg", -root.X, -root.Y, order: 95, only: parts);
            return Cast.Figure(piece, look, null);
        }
    }

    /// <summary>
    /// One eel, whose row decides both how high it rises and what it is hidden by.
    /// </summary>
    private static FlyingMermaidLevelEel Eel(float x, bool inFront)
    {
        var eel = new FlyingMermaidLevelEel
        {
            heights = inFront ? new(-210, -100) : new(-20, 70),
            ripple = Cast.Figure(new FlyingMermaidLevelRipple(), Art + "ripple.svg", Ripple),
            projectileRoot = Cast.Spot(-55, 0),
            projectileTemplate = Cast.Shot(new BasicProjectile(), Art + "spark.svg", Spark, 14),
            headSegmentTemplate = Piece("snout"),
            bodySegmentTemplates = [Piece("dark"), Piece("light")],
        };
        // The back row, at 78, sits between the second wave at 60 and the third at 80; the front
        // row, at 10, sits behind the foreground wave at 20. Either way there is water in front of
        // the eel to rise from, so move these numbers together with the waves.
        Cast.Enemy(eel, Art + "eel.svg", FlyingMermaidCreaturePuppets.Eel, "head band-1 band-2 band-3")
            .Get<Renderer>()!.PutOn(inFront ? SpriteLayer.Foreground : SpriteLayer.Background, inFront ? 10 : 78);
        // Only the x is its real place. The height merely keeps it out of sight until it rises.
        return eel.With(eel.projectileRoot).At(x, -Parked);

        // Snout, dark and light segments come from one drawing, each with the other parts left
        // out.
        static FlyingMermaidLevelEelSegment Piece(string piece) =>
            Cast.Figure(new FlyingMermaidLevelEelSegment(), Prop.On(SpriteLayer.Enemies, Art + "leagues.svg", only: piece), Segment);
    }

    /// <summary>
    /// The last form. It keeps the sea as its coral, which ties the head to the background's
    /// change.
    /// </summary>
    private static FlyingMermaidLevelGorgonHead Head(FlyingMermaidLevelBackgroundChange coral)
    {
        var head = new FlyingMermaidLevelGorgonHead
        {
            coral = coral,
            snakeRoot = Cast.Spot(-200, 70),
            eyebeamRoot = Cast.Spot(-110, 10),
            bubbleTemplate = Cast.Shot(
                new FlyingMermaidLevelSkullBubble { smallBubblesTemplate = Effects.Bubble(0.4f) }, Art + "skull.svg", Skull, 34),
            heatBlastTemplate = Cast.Shot(new BasicProjectile(), Art + "blast.svg", Blast, "front"),
            yellowDot = Cast.Shot(new BasicProjectile(), Art + "urchin.svg", Pillar(), 28),
        };
        // Cut from the gorgon's own drawing, so a change to that file shows in both forms. The
        // mane is left out.
        var look = Prop.On(SpriteLayer.Enemies, Art + "gorgon.svg", only: "head", without: "mane");
        // Bursts spread over 70 around its centre, instead of the 100 set lower down that suits
        // the two full figures.
        return Cast.BossPart(head, look, FlyingMermaidGorgonPuppet.Severed, "skull hair", new() { radius = 70 })
            .With(head.snakeRoot, head.eyebeamRoot).At(Parked, 0);
    }

    /// <summary>
    /// Gives a new exploder at each call, since the mermaid and the gorgon each need their own. The
    /// offset moves the bursts down from the centre onto the body.
    /// </summary>
    private static LevelBossDeathExploder Bursts() => new() { radius = 100, offset = new(0, -120) };

    /// <summary>Below the lowest shot of the players, which it would swallow.</summary>
    private static FlyingMermaidLevelSplashManager WaterLine() => new SceneObject("Water line", y: -375)
    {
        new FlyingMermaidLevelSplashManager
        {
            // The larger the splash, the deeper its picture is set, so that its foot still meets
            // the water. The number given to the script grows too: 0.45 + 1.5 * 0.25 = 0.825 for
            // the largest, and 0.5125 for the smallest.
            MegasplashLarge = Splash(1.5f, foot: -290), MegasplashMedium = Splash(1.1f, foot: -85),
            SplashMedium = Splash(0.42f, foot: -25), SplashSmall = Splash(0.25f),
        },
        new Body { Kinematic = true },
        new BoxCollider { Size = new(1400, 50), IsTrigger = true },
    }.Get<FlyingMermaidLevelSplashManager>()!;

    /// <param name="foot">How far above its place it meets the water.</param>
    private static FlyingMermaidLevelSplashEffect Splash(float size, float foot = 0) => Cast.Figure(
        new FlyingMermaidLevelSplashEffect { randomMirrorX = true },
        Prop.On(SpriteLayer.Enemies, Art + "splash.svg", y: foot, scale: size, order: 20),
        FlyingMermaidCreaturePuppets.Splash(0.45 + size * 0.25));

    /// <summary>
    /// Builds the background, including the storm and the coral that take over later.
    /// </summary>
    private static FlyingMermaidLevelBackgroundChange Sea()
    {
        const float Wings = FlyingMermaidLevelBackgroundChange.Wings, Stretch = FlyingMermaidLevelBackgroundChange.size;
        // Kept in a variable because the flotsam tracks this wave's renderer and the wave itself
        // is placed through the dimmed list; both must mean the same object.
        var swell = Wave("wave-2.svg", SpriteLayer.Background, 60, y: -170, speed: 120);
        // Order 59 puts it right behind the swell at 60, so the bottle and the cask sit in the
        // water.
        var flotsam = Drifting(
            "flotsam.svg", "bottle cask buoy", order: 59, y: -200, speed: 230, every: 520,
            new FlyingMermaidLevelDebrisSpawner { trackingWater = swell.Get<Renderer>()! });
        var islands = Drifting("islands.svg", "beacon palms serpent barque", order: 10, y: -135, speed: 35, every: 420);
        // Order 1 lies under the storm at 2, so the storm covers the clouds as it shows.
        var clouds = Drifting("clouds.svg", "long tall small", order: 1, y: 150, speed: 22, every: 300);
        var sea = new FlyingMermaidLevelBackgroundChange
        {
            storm = Prop.Still(SpriteLayer.Background, Art + "storm.svg", 2),
            waves =
            [
                Wave("wave-4.svg", SpriteLayer.Enemies, HerWave, y: -278, speed: 260),
                Wave("wave-5.svg", SpriteLayer.Foreground, 20, y: -340, speed: 360),
            ],
            scrollingSpritesToEnd = [flotsam, islands, clouds],
            farCoral = Drifting(
                "fans.svg", "broad high low", order: 30, y: -190, speed: 130, every: 30, new() { customStart = true, minSpacing = 0 }),

            // The head begins just past a mark, so that its first glide is a long one.
            copies = [Coral(-80), Coral(Stretch - 80), Coral(2 * Stretch - 80)],
        };
        // Starts fully transparent; it is in the scene from the beginning and only has to be faded
        // in.
        sea.storm.Color = Color.White.WithAlpha(0);
        // Filled after the initializer because it takes in sea.waves. The clouds are left out.
        sea.dimmed =
        [
            Wave("wave-1.svg", SpriteLayer.Background, 40, y: -125, speed: 60),
            swell,
            Wave("wave-3.svg", SpriteLayer.Background, 80, y: -220, speed: 185),
            .. sea.waves, flotsam.SceneObject, islands.SceneObject,
        ];
        // The spread of dimmed already brings in the waves, flotsam and islands, so naming them
        // again would add them twice. The clouds are not in it and need their own entry.
        return sea.With(
        [
            Scenery.Layer(Art + "sky.svg", 0),
            new SceneObject("Storm") { sea.storm },
            .. sea.dimmed, clouds, sea.farCoral.At(0, -Wings), .. sea.copies,
            Scenery.Vignette(),
        ]);

        // Speeds rise from 60 for the farthest wave to 360 for the nearest, which gives the sea
        // its depth; keep a new wave in that sequence.
        static SceneObject Wave(string picture, SpriteLayer layer, int order, float y, float speed) =>
            new(picture, y: y) { Prop.Still(layer, Art + picture, order), new ScrollingSprite { speed = speed, offset = 2 } };

        // Pass a spawner to have special behaviour, as the flotsam and the far coral do; null
        // leaves the choice to Scenery.Passing.
        static ScrollingSpriteSpawner Drifting(
            string picture, string pieces, int order, float y, float speed, float every, ScrollingSpriteSpawner? spawner = null) =>
            Scenery.Passing(Art + picture, pieces, order, y, speed, every, spawner).Get<ScrollingSpriteSpawner>()!;

        // One stretch of coral. Three of them stand a Stretch apart, so they follow on from each
        // other.
        static FlyingMermaidLevelCoralCluster Coral(float x)
        {
            // Roof and bed begin a full Wings above and below their place, out of the way until
            // the background brings them in.
            var coral = new FlyingMermaidLevelCoralCluster
            {
                roof = new SceneObject("Roof", y: Wings) { Prop.Still(SpriteLayer.Background, Art + "roof.svg", 90) }.Transform,
                bed = new SceneObject("Bed", y: -Wings) { Prop.Still(SpriteLayer.Background, Art + "bed.svg", 90) }.Transform,
                points = [Cast.Spot(-500, 100), Cast.Spot(0, -130), Cast.Spot(500, 10)],
            };
            return coral.With([coral.roof, coral.bed, .. coral.points]).At(x, 0);
        }
    }
}
