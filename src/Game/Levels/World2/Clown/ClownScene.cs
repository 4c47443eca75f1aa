/*
 * Builds the fair level's scene in code. Small factory methods make the dodgem, the bottle, the
 * horse, the swing tower, the coaster and the signal lights, and Objects joins them under a
 * ClownLevel before handing them to OnFoot with the sounds, the music and the backdrop. The stages
 * refer to one another in a chain, so the links are set only once the figures exist. Ducks, dogs,
 * horseshoes and seats are held in fields of their owners rather than put on the stage. What
 * covers what depends on the order constants, which the factories share.
 */
namespace Game;

/// <summary>The fair at blue hour, seen from the roller coaster's lowest stretch.</summary>
public sealed class ClownScene() : LevelScene(Levels.Clown)
{
    internal const string Art = "Levels/World2/Clown/Art/";
    /// <summary>
    /// Heights grow upward, so Ground and OutOfSight are negative. The level's bounds take the
    /// floor as a positive distance, hence -Ground there, which gives 230.
    /// </summary>
    internal const int Edge = 640, Top = 360, Ground = -230, OutOfSight = -760;

    // Orders in the background: the rides come up between the far train and the near track.
    internal const int TrainOrder = 20, RideOrder = 40, TrackOrder = 60;

    private static readonly Color Gold = new(1, 0.86f, 0.45f), Gas = new(0.85f, 0.95f, 1);

    /// <summary>How he falls off whatever he rode.</summary>
    internal static Arc Tumble(float up) => new(new(-300, up), 6000);

    /// <summary>
    /// Order 40 puts a picture over the tents (25) and the bulbs (26), yet under the track (60) and
    /// the signals (61).
    /// </summary>
    internal static void PutBehindTrack(Renderer picture) => picture.PutOn(SpriteLayer.Background, RideOrder);

    protected override IEnumerable<SceneObject> Objects()
    {
        // Made first and kept in a variable, because the coaster handler and the scene must get
        // the same lights; a second call would make a pair that the handler doesn't know.
        var lights = Signals();
        var level = new ClownLevel
        {
            bounds = new(Edge, Edge, Top, -Ground),
            clown = Dodgem(), clownHelium = Bottle(), clownHorse = Horse(), clownSwing = Tower(), coasterHandler = Coaster(lights),
        };
        // Each stage gets the one that follows: dodgem, bottle, horse, tower, coaster handler. The
        // handler and the tower also point at each other, which object initialisers alone can't
        // express, so the links wait until the figures have been made.
        level.clown.clownHelium = level.clownHelium;
        level.clownHelium.clownHorse = level.clownHorse;
        level.clownHorse.clownSwing = level.coasterHandler.swing = level.clownSwing;
        level.clownSwing.coasterHandler = level.coasterHandler;
        // The balloon head is listed separately because Bottle keeps it only in a field and
        // doesn't attach it. The runaway horse is likewise only in a field, and it is left out of
        // this list.
        return OnFoot(
            level, ClownSounds.All, "Levels/World2/Clown/Music/clown.ogg", Fair(), lights,
            level.coasterHandler, level.clown, level.clownHelium, level.clownHelium.head, level.clownHorse, level.clownSwing);
    }

    /// <summary>Small ones, which leave his face to be seen.</summary>
    private static LevelBossDeathExploder Bursts(float y, float radius) =>
        new() { offset = new(0, y), radius = radius, ExplosionTemplateOverride = Effects.Explosion(0.8f) };

    private static ClownLevelClown Dodgem()
    {
        var bulb = new ClownLevelBomb
        {
            explosionTemplate = Effects.Explosion(0.7f), shards = Effects.Debris(1.2f, Gold),
            smokeTemplate = Cast.Acting(Prop.On(SpriteLayer.Default, Art + "soot.svg"), ClownPropPuppets.Soot).Get<Animator>()!,
        };
        Cast.Enemy(bulb, Art + "bulb.svg", ClownPropPuppets.Bulb, 22).At(0, -158);
        // Each call of Duck makes a new object, so Pink marks just the one it is called on. The
        // bulb is given twice for the bomb duck: as the reference its script uses, and through
        // With as a part that hangs below it.
        var clown = new ClownLevelClown
        {
            regularDuck = Duck(), pinkDuck = Duck().Pink(), bombDuck = Duck(bulb).With(bulb), sparks = Effects.Hit(1.1f, Gold),
        };
        return Cast.BossPart(clown, Art + "dodgem.svg", ClownPuppets.Dodgem, "shell torso skull", new() { offset = new(0, 120) })
            .Lamplit().At(390, Ground);

        static ClownLevelDucks Duck(ClownLevelBomb? bomb = null) => Cast.Shot(
                new ClownLevelDucks { bomb = bomb, sparkTemplate = Effects.Hit(1, Gold) }, Art + "duck.svg", ClownPropPuppets.Duck,
                new CircleCollider { Radius = 42, Offset = new(0, -76) })
            .Shootable();
    }

    private static ClownLevelClownHelium Bottle()
    {
        (float X, float Y)[] horns = [(-540, 130), (-390, 205), (-235, 250), (235, 250), (390, 205), (540, 130)];
        var look = Prop.On(SpriteLayer.Default, Art + "balloon-head.svg");
        // The horns are listed from left to right in mirrored pairs, so an index into
        // pipePositions also tells the side: 0 to 2 are left, 3 to 5 right. The same spots are
        // attached to the bottle through With; a horn added to the list reaches both.
        var bottle = new ClownLevelClownHelium
        {
            head = Cast.Figure(new ClownLevelHeliumHead(), look, ClownPuppets.BalloonHead, "skull")
                .Shootable().With(Bursts(y: 0, radius: 70)).At(0, 135),
            regularDog = Dog(), pinkDog = Dog().Pink(), puff = Effects.Smoke(0.55f, Gas),
            pipePositions = [.. horns.Select(static horn => Cast.Spot(horn.X, horn.Y))],
        };
        return Cast.Figure(bottle, Prop.On(SpriteLayer.Background, Art + "bottle.svg", order: RideOrder), ClownPuppets.Bottle)
            .With(bottle.pipePositions).At(0, -400);

        static ClownLevelDogBalloon Dog() => Cast.Shot(new ClownLevelDogBalloon(), Art + "dog.svg", ClownPropPuppets.Dog, 36).Shootable();
    }

    /// <summary>His place is high on the pole: the horse's mouth hangs so far below it that the waves reach the floor.</summary>
    private static ClownLevelClownHorse Horse()
    {
        // The same drawing serves twice: here without the part "jack", and below complete for the
        // boss. A part renamed in horse.svg has to be renamed here too.
        var runaway = Prop.On(SpriteLayer.Enemies, Art + "horse.svg", without: "jack");
        var horse = new ClownLevelClownHorse
        {
            regularHorseshoe = Shoe(), pinkHorseshoe = Shoe().Pink(), spitFx = Effects.Hit(0.7f, Gold),
            projectileRoot = Cast.Spot(-225, -228),
            clownHorseBody = Cast.Figure(new ClownLevelRunawayHorse(), runaway, ClownPuppets.RunawayHorse),
        };
        return Cast.BossPart(horse, Art + "horse.svg", ClownPuppets.Horse, "skull torso barrel muzzle", Bursts(y: -150, radius: 90))
            .Lamplit().With(horse.projectileRoot).At(0, ClownLevelClownHorse.AboveY);

        static ClownLevelHorseshoe Shoe() => Cast.Shot(
            new ClownLevelHorseshoe
            {
                greenSparkle = Effects.Hit(0.3f, new(0.6f, 1, 0.75f)), pinkSparkle = Effects.Hit(0.3f, Color.Hex("#f2a0bd")),
                yellowSparkle = Effects.Hit(0.3f, Gold), deathPoof = Effects.Dust(1.2f),
            },
            Art + "horseshoe.svg", ClownPropPuppets.Horseshoe, 29);
    }

    private static ClownLevelClownSwing Tower()
    {
        var clash = new ClownLevelPenguinBullet { bulletFX = Effects.Hit(0.6f, Gold) };
        var penguin = new ClownLevelEnemy
        {
            bullet = Cast.Shot(clash, Art + "clash.svg", null, 17, DiesOn.Player), root = Cast.Spot(-46, 70),
        };
        // The tower's drawing is split in two, the canopy alone at order 41 and the rest at 40, so
        // that the canopy lies in front and has a renderer of its own for the script. The "only"
        // and "without" filters must name the same part, or it would be drawn twice or not at all.
        var umbrella = Prop.On(SpriteLayer.Background, Art + "tower.svg", order: RideOrder + 1, only: "canopy");
        var tower = new ClownLevelClownSwing
        {
            enemy = Cast.Shot(penguin, Art + "penguin.svg", ClownPropPuppets.Penguin, "belly ball").Shootable().With(penguin.root),
            swingFrontTemplate = Seat(isBack: false), swingBackTemplate = Seat(isBack: true), umbrella = umbrella.Get<Renderer>()!,
        };
        var look = Prop.On(SpriteLayer.Background, Art + "tower.svg", order: RideOrder, without: "canopy");
        // It starts at -230 - 850 = -1080, well below OutOfSight at -760.
        return Cast.Figure(tower, look, ClownPuppets.Tower, "skull")
            .Shootable().Lamplit().With(umbrella, Bursts(y: 280, radius: 130)).At(0, Ground - 850);
    }

    private static ClownLevelSwings Seat(bool isBack)
    {
        // A far seat has its rod at order 35 and its seat at 36, behind the tower at 40. A near
        // one is in the default layer at 10 and 11.
        var (layer, order, size) = isBack ? (SpriteLayer.Background, RideOrder - 5, "far") : (SpriteLayer.Default, 10, "near");
        var rod = new SceneObject("Rod", y: isBack ? 95 : 120) { Prop.Still(layer, $"{Art}rod-{size}.svg", order) };
        // Far seats are scenery without a platform, so their platform field stays null, and
        // whoever reads it has to allow for that.
        var top = isBack ? null : Cast.Platform(ClownLevelSwings.Width, top: 0);
        var seat = new ClownLevelSwings { isBackSeat = isBack, rod = rod.Transform, platform = top?.Get<LevelPlatform>() }
            .With(Prop.Still(layer, $"{Art}seat-{size}.svg", order + 1), rod);
        return top is null ? seat : seat.With(top);
    }

    private static ClownLevelCoasterHandler Coaster(ClownLevelLights lights)
    {
        // The snout's box is derived from these two. Across, it runs from 40 to Length - 10; in
        // height, from -Height up to -10, so its top edge stays 10 under the zero line. Change
        // size and offset together, or that gap moves.
        const float Length = ClownLevelCoaster.NoseLength, Height = ClownLevelCoaster.NoseHeight;
        var knob = Cast.Switch(new ClownLevelCoasterKnob(), Art + "knob.svg", ClownPropPuppets.Knob, 34).At(22, 8);
        knob.Get<Renderer>()!.Order = TrainOrder - 1;

        // It ends just below the train's own height, or whoever it has tossed would be caught again.
        var snout = new BoxCollider { Size = new(Length - 50, Height - 10), Offset = new(Length / 2 + 15, -Height / 2 - 5) };
        var nose = Prop.On(SpriteLayer.Enemies, Art + "crocodile.svg", y: -Height, order: TrainOrder + 1);
        // The rider's order is 19, the cars' 20 and the crocodile's 21, so the rider sits behind
        // the side of the car and the nose covers both.
        var rider = Prop.On(SpriteLayer.Enemies, Art + "rider.svg", scale: 1.15f, order: TrainOrder - 1);
        return new()
        {
            warningLight = lights,
            coasterTemplate = Cast.Hazard(new ClownLevelCoaster(), nose, ClownPropPuppets.Crocodile, snout).With(knob),
            redCoaster = Car("car-red"), blueCoaster = Car("car-blue"), tailTemplate = Piece("tail"),
            ridersTemplate = Cast.Hazard(
                new ClownLevelRiders(), rider, ClownPropPuppets.Rider, new BoxCollider { Size = new(38, 62), Offset = new(0, 35) }),
        };

        static ClownLevelCoasterPiece Piece(string name) => Cast.Figure(
            new ClownLevelCoasterPiece(), Prop.On(SpriteLayer.Enemies, $"{Art}{name}.svg", order: TrainOrder), ClownPropPuppets.Car);

        static ClownLevelCoasterPiece Car(string name)
        {
            var top = Cast.Platform(ClownLevelCoaster.CarWidth, ClownLevelCoasterPiece.Height);
            // Turned off after the platform is made, so that nobody can drop through a car's roof.
            // The tail comes from Piece alone and has no platform.
            top.Get<LevelPlatform>()!.canFallThrough = false;
            return Piece(name).With(top);
        }
    }

    private static ClownLevelLights Signals()
    {
        var (red, green) = (Lamps("red"), Lamps("green"));
        return new ClownLevelLights { redLight = red.Get<Renderer>()!, greenLight = green.Get<Renderer>()! }.With(red, green);

        // The colour is both the object's name and part of the picture's file name, so it must
        // match a signal drawing.
        static SceneObject Lamps(string colour) =>
            new(colour) { Prop.Still(SpriteLayer.Background, $"{Art}signal-{colour}.svg", TrackOrder + 1, paper: false) };
    }

    private static SceneObject Fair()
    {
        var moon = Cast.Acting(Prop.On(SpriteLayer.Background, Art + "moon.svg", -470, 235, order: 1), ClownPropPuppets.Moon);
        var balloon = Prop.On(SpriteLayer.Background, Art + "lost-balloon.svg", 60, 230, order: 2);
        // The moon and the lost balloon appear twice: the manager gets references to move or
        // animate them, and the list puts them in the scene. Depth follows the order numbers, not
        // the place in this list: the bulbs stand before the tents here but are drawn over them,
        // at 26 against 25.
        return new("Fair")
        {
            new ClownLevelAnimationManager { headSprite = moon.Get<Animator>()!, balloonSprite = balloon.Transform },
            Scenery.Layer(Art + "sky.svg", 0, distance: 0.9f),
            moon,
            balloon,
            Scenery.Living(Art + "rides.svg", ClownPropPuppets.Rides, 3, distance: 0.6f),
            Scenery.Layer(Art + "trestle.svg", 4),
            Bulbs("bulbs-1", flicker: false),
            Bulbs("bulbs-2", flicker: true),
            Scenery.Layer(Art + "tents.svg", TrainOrder + 5),
            Scenery.Layer(Art + "track.svg", TrackOrder),
            Scenery.Living(Art + "crowd.svg", ClownPropPuppets.Crowd, 0, distance: -0.3f),
            Scenery.Vignette(),
        };

        static SceneObject Bulbs(string name, bool flicker) => new(name)
        {
            Prop.Still(SpriteLayer.Background, $"{Art}{name}.svg", TrainOrder + 6, paper: false),
            new ClownLevelBackgroundLights { occasionalFlicker = flicker },
        };
    }
}
