/*
 * Builds the room and wires its parts together. Objects creates the machine, the pipes with their
 * ball template and the level, and then hands all that stands in the room to OnFoot. The small
 * factory methods below each turn one position from the tables into a peg, seesaw, pipe or light.
 * Positions are in room coordinates, save those of the machine's own parts, which count from his
 * feet.
 */
using System.Numerics;

namespace Game;

/// <summary>The inside of a bagatelle board: under each of three pipes a peg or two, and a seesaw that Bagatelle passes under.</summary>
public sealed class VizePalacePachinkoScene() : LevelScene(Levels.VizePalacePachinko)
{
    internal const string Art = "Levels/Palace/Pachinko/Art/";

    /// <summary>
    /// The seesaws are 20 thick, so their undersides lie at -30. The machine's arch reaches 200
    /// above the ground, to -50, which leaves 20 between them; moving any of these numbers changes
    /// that gap.
    /// </summary>
    private const float Ground = -250, Funnel = 236, SeesawTop = -10, PipeMouth = 305;

    // They play near the front of the table, so that its gilt apron shows.
    private const float TableBehind = 45;

    /// <summary>
    /// Pipes and seesaws both take their x from here, so a ball falls towards the seesaw of its own
    /// column.
    /// </summary>
    private static readonly float[] Columns = [-400, 0, 400];
    /// <summary>
    /// The outer columns have a second peg, 30 further out and 80 lower, which can catch a ball
    /// that rolls off the first one outwards. The middle column has only one.
    /// </summary>
    private static readonly Vector2[] Pegs = [new(-400, 225), new(-430, 145), new(0, 200), new(400, 225), new(430, 145)];
    /// <summary>
    /// Counted from the machine's feet, as the lights are his children: a socket at 128 lies at
    /// -122 in the room.
    /// </summary>
    private static readonly Vector2[] Sockets = [new(-80, 128), new(-68, 174), new(-38, 202), new(38, 202), new(68, 174), new(80, 128)];

    private static readonly Vector2[] Discs =
        [new(-590, 60), new(-545, 215), new(-200, 190), new(200, 190), new(545, 215), new(590, 60), new(-200, -90), new(200, -90)];

    protected override IEnumerable<SceneObject> Objects()
    {
        var machine = Machine();
        // The ball template is only copied from, so it is not among the objects listed below. The
        // spawn points are: the pipes hold references to them, but they still have to be placed in
        // the room.
        var pipes = new VizePalacePachinkoLevelPipes
        {
            spawnPoints = [.. Columns.Select(Pipe)],

            // It needs a body to feel pegs and seesaws, which have none so that shots pass them.
            ballTemplate = Cast.Shot(new VizePalacePachinkoLevelPipeBall(), Art + "ball.svg", VizePalacePachinkoPuppets.Ball, 20)
                .With(new Body { Kinematic = true }),
        };
        // The lower bound is a positive distance down from the centre, hence the changed sign:
        // ground at -250 gives 250.
        var level = new VizePalacePachinkoLevel
        {
            starDiscs = [.. Discs.Select(static at => Still("star.svg", SpriteLayer.Background, 1, at).Get<Renderer>()!)],
            bounds = { bottom = (int)-Ground },
            spawns = { playerOne = new(-460, Ground), playerTwo = new(-580, Ground), playerOneSingle = new(-520, Ground) },
        };
        return OnFoot(level, VizePalacePachinkoSounds.All, PalaceSet.Rag,
        [
            Scenery.Layer(Art + "board.svg", 0), PalaceSet.Table(Ground + TableBehind), Scenery.Vignette(),
            .. level.starDiscs, .. Pegs.Select(Peg), .. Columns.Select(Seesaw), .. pipes.spawnPoints, pipes, machine,
        ]);
    }

    /// <summary>
    /// Fire, lights and beam are children of the machine and travel with him. The beam's box is 500
    /// high and centred 270 above the funnel, so it begins 20 above the funnel's mouth.
    /// </summary>
    private static VizePalacePachinkoLevelPachinko Machine()
    {
        var fire = Cast.Acting(Prop.On(SpriteLayer.Enemies, Art + "fire.svg", order: 2), VizePalacePachinkoPuppets.Fire);
        var machine = new VizePalacePachinkoLevelPachinko
        {
            fire = fire.Get<AnimationHelper>()!,
            lights = [.. Sockets.Select(Light)],
            beam = Cast.Hazard(
                new BasicDamageDealingObject(), Prop.On(SpriteLayer.Enemies, Art + "beam.svg", order: -1), VizePalacePachinkoPuppets.Beam,
                new BoxCollider { Size = new(54, 500), Offset = new(0, 270) }).LetsShotsPass().At(0, Funnel).animator!,
        };

        // Round-shouldered, so that a jump clears him.
        var arch = new PolygonCollider { Points = [new(-80, 0), new(80, 0), new(80, 140), new(36, 200), new(-36, 200), new(-80, 140)] };
        // The fire hangs in a parent pinned to the body, and each light has a pin of its own, so
        // they follow the body's squashing and swaying.
        return Cast.BossPart(machine, Art + "machine.svg", VizePalacePachinkoPuppets.Machine, arch, new() { offset = new(0, 120) })
            .Lamplit().With([new SceneObject("Hearth", y: 38) { new Pin("body"), fire }, .. machine.lights, machine.beam]).At(0, Ground);
    }

    private static Renderer Light(Vector2 at) => Still("light.svg", SpriteLayer.Enemies, 1, at).Get<Renderer>()!.With(new Pin("body"));

    private static Animator Pipe(float x) => Cast.Acting(
        Prop.On(SpriteLayer.Effects, Art + "pipe.svg", x, PipeMouth), VizePalacePachinkoPuppets.Pipe).Get<Animator>()!;

    /// <summary>
    /// The collider is a trigger: it reports the ball's touch without stopping it, and the ball
    /// itself decides to land.
    /// </summary>
    private static Renderer Peg(Vector2 at) => Still("peg.svg", SpriteLayer.Default, 0, at).Get<Renderer>()!
        .With(new VizePalacePachinkoLevelPeg(), new CircleCollider { Radius = 12, IsTrigger = true });

    /// <summary>
    /// The box is moved down by half its height, so that its upper face lies exactly at SeesawTop.
    /// </summary>
    private static LevelPlatform Seesaw(float x) => Cast.Figure(
        new LevelPlatform(), Prop.On(SpriteLayer.Default, Art + "seesaw.svg"), VizePalacePachinkoPuppets.Seesaw,
        new BoxCollider { Size = new(226, 20), Offset = new(0, -10) }).At(x, SeesawTop);

    private static SceneObject Still(string picture, SpriteLayer layer, int order, Vector2 at) =>
        new(picture, at.X, at.Y) { Prop.Still(layer, Art + picture, order) };
}
