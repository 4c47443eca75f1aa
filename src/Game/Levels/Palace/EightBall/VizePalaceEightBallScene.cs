/*
 * Builds the level in code: the level object with its two spawn points, the sounds, the music, the
 * room and the boss. EightBall makes the boss and hands him his templates for chalk, smoke and
 * pool balls, which PoolBall and Chalk help to make. The boss's root and the pool ball's shadow
 * are both set in a field and attached with With: the field lets the code find the part, and the
 * attaching makes it travel with its owner.
 */
using static Stage.Clip;

namespace Game;

/// <summary>A billiard room after hours: cue racks, a slate with the score, green lamps.</summary>
public sealed class VizePalaceEightBallScene() : LevelScene(Levels.VizePalaceEightBall)
{
    internal const string Art = "Levels/Palace/EightBall/Art/";

    /// <summary>
    /// Part names inside pool-ball.svg. Their order is the order of colorVariations, so moving one
    /// changes which colour an index picks.
    /// </summary>
    private static readonly string[] Colours = ["one", "two", "three", "four", "five"];

    protected override IEnumerable<SceneObject> Objects() => OnFoot(
        new VizePalaceEightBallLevel { spawns = new() { playerOne = new(-380, 0), playerTwo = new(-500, 0) } },
        VizePalaceEightBallSounds.All, PalaceSet.Blues, Room(), EightBall());

    /// <summary>His origin is his mouth: he aims from the one and spits from the other.</summary>
    internal static VizePalaceEightBallLevelEightBall EightBall()
    {
        // With the origin at his mouth, the middle of the body lies 36 higher. Collider and death
        // blasts share this offset: with him placed at y 98, the circle is centred on 134 and
        // reaches down to -14.
        Vector2 middle = new(0, 36);
        var ball = new VizePalaceEightBallLevelEightBall
        {
            attackEffect = Effects.Smoke(1.2f, new(0.7f, 0.92f, 1)),
            projectileEffect = Cast.Figure(
                new Effect(), Art + "chalk-dust.svg", VizePalaceEightBallPuppet.Dust, layer: SpriteLayer.Projectiles),
            root = Cast.Spot(0, 0),
            projectile = Chalk(),
            pinkProjectile = Chalk().Pink(),
            ball = PoolBall(),
        };
        // He starts at RestX because the script's first roll goes left and sets x to 410 as it
        // begins; from another starting place he would jump.
        return Cast.Figure(
                ball, Art + "eight-ball.svg", VizePalaceEightBallPuppet.Script, new CircleCollider { Radius = 148, Offset = middle },
                SpriteLayer.Default)
            .Shootable().Lamplit().With(new LevelBossDeathExploder { offset = middle, radius = 120 }, ball.root)
            .At(VizePalaceEightBallPuppet.RestX, 98);
    }

    internal static VizePalaceEightBallLevelPoolBall PoolBall()
    {
        // One drawing holds the five colours, and each look leaves out the other four: for two,
        // the list to leave out is "one three four five".
        var looks = Array.ConvertAll(Colours, static own => Prop.On(
            SpriteLayer.Enemies, Art + "pool-ball.svg", without: string.Join(' ', Colours.Except([own]))));
        var ball = new VizePalaceEightBallLevelPoolBall
        {
            shadow = Prop.Shadow(1.5f).Transform,
            dustTemplate = Effects.Dust(1.6f, new(0.8f, 0.95f, 0.85f)),
            warningTemplate = Cast.Figure(
                new Effect(), Prop.On(SpriteLayer.Effects, Art + "arrow.svg", y: 130), VizePalaceEightBallPoolBallPuppet.Warning),
            colorVariations = Array.ConvertAll(looks, static look => look.Transform),
        };
        // The first look goes in as the shot's own figure, so With takes the rest from index 1 on;
        // given them all, it would be handed the first a second time.
        return Cast.Shot(ball, looks[0], VizePalaceEightBallPoolBallPuppet.Script, 48).With([.. looks[1..], ball.shadow]);
    }

    private static BasicProjectile Chalk() => Cast.Shot(
        new BasicProjectile(), Art + "chalk.svg", Shots.Bursting("Chalk", Loop(0.6, Spin("shot")).Briskly()), 24, DiesOn.Ground);

    /// <summary>
    /// The lamps swing over 4.2 and 5 seconds, so they fall out of step and line up again after
    /// 105.
    /// </summary>
    private static SceneObject Room() => new("Room")
    {
        Scenery.Layer(Art + "room.svg", 0),
        Lamp(-270, 4.2),
        Lamp(270, 5),
        Pocket(-615),
        Pocket(615),
        PalaceSet.Table(),
        Scenery.Vignette(),
    };

    private static SceneObject Lamp(float x, double seconds) => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "lamp.svg", x, 345, order: 5), new("Lamp") { { "Hang", Loop(seconds, Sway("lamp", 2)) } });

    /// <summary>The balls drop out of these.</summary>
    private static SceneObject Pocket(float x) => new("Pocket", x, 345) { Prop.Still(SpriteLayer.Background, Art + "pocket.svg", 6) };
}
