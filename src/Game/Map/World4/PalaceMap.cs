/*
 * Lays out the map of world 4 as one list of scene objects, each with its place and the acts that
 * keep it moving. Walk supplies the list, and its entries follow the player's way from the ferry
 * through the gardens and over the dominoes to the last boss. Most motion comes from ready acts
 * such as Sway. The methods at the end write their own: each takes a stance by reference and
 * changes it according to the beat.
 */
using static Stage.Clip;

namespace Game;

/// <summary>The last spread: a palace of cards on green baize, and across a tear in the page the Devil's own house.</summary>
public sealed class PalaceMap() : MapScene(Scenes.scene_map_world_4)
{
    /// <summary>
    /// Shared by several plants and stands, so a new value here changes them all: Nod moves the
    /// four card suits, Totter the dice, the card houses and the spikes.
    /// </summary>
    private static readonly Act[] Nod = [Sway("crown", 2.5)], Totter = [Sway("top", 2.5, times: 2)];

    protected override SceneObject[] Walk() =>
    [
        // From the ferry, square by square through the gardens
        WayTo(Scenes.scene_map_world_3, "ferry", -1040, 480, Smoke, Sway("hull", 1.2), Spin("wheel")),
        Ripples((-1140, 335), (-945, 385)),
        Plant("heart", Nod, (-820, 450), (-610, 620), (-560, 20), (70, 520)),
        Plant("spade", Nod, (-720, 360), (50, 50), (-1130, 230), (370, 620)),
        Plant("club", Nod, (-800, 230), (320, 90), (-670, -250), (130, -400)),
        Plant("diamond", Nod, (-690, -40), (230, 235), (330, -220)),
        Stand("dice", -930, 170, Totter),
        Stand("wheel", -250, 380, Play("ball", Roll), Play("drop-1 drop-2 drop-3 drop-4 drop-5 drop-6", Spout)),

        // Up the carpet
        Plant("candles", [Flicker("flame-1 flame-2 flame-3")], (-350, 150), (-150, 150), (-480, 250), (-20, 250)),
        Plant("guard", [Sway("head", 9), Sway("body", 2)], (-440, 50), (-60, 50)),
        Palace("palace", -250, -150, Sway("guest", 4, times: 2), Sway("pennant-1 pennant-3", 8, times: 3), Bob("die", 8, times: 2),
            Play("bulbs-1 bulbs-2", Twinkle)),
        Zone(new MapZoomOut { _maxZoomOut = 5.6f }, -250, -110, 1000, 1000),
        Plant("card-house", Totter, (170, -130), (290, -420), (-640, -440)),

        // On top of the pack, one of the counters is gold
        Ladder("ladder", -880, -50, height: 112),
        Plant("counters", [], (-1090, -385), (-850, -410), (-1120, -210), (230, 490)),
        HiddenCoin(-1150, -440),

        // When the host is beaten, his dominoes fall
        Bridge("dominoes", 500, 330, openedBy: Levels.VizePalaceMain),
        Plant("fire", [Flicker("flame-1")], (500, -380), (495, -130), (505, 90), (500, 600), (730, -60), (1030, -60), (1130, 620)),
        Plant("trapdoor", [Play("imp", Peep)], (760, 180), (1090, 440), (780, 540)),
        Plant("spike", Totter, (1130, 130), (640, -300), (950, 560), (1140, -380)),
        Boss(Levels.Devil, "rival-house", 880, -170, Smoke, Sway("guest", 5, times: 2), Sway("fork", 12), Flicker("flame-1 flame-2")),

        Hang("star", -700, -600, Sway("all", 3)),
        Hang("star", 230, -570, Sway("all", 3)),
        Hang("sandbag", 560, -540, Sway("all", 2)),
    ];

    /// <summary>
    /// Height and lean follow waves of different counts, 7 and 5, so a flame does not simply repeat
    /// one motion. Passing the beat's Turn to both shifts the flames against each other.
    /// </summary>
    private static Act Flicker(string flames) => Play(flames, static (ref flame, beat) =>
    {
        flame.Scale.Y *= 1 + 0.12f * beat.Wave(7, beat.Turn);
        flame.Lean += 7 * beat.Wave(5, beat.Turn);
    });

    /// <summary>
    /// The quarter shift keeps the two waves out of step, which bends the path into a flat loop;
    /// without it the ball would slide to and fro on a slanted line.
    /// </summary>
    private static void Roll(ref Stance ball, Beat beat) => ball.Move += new Vector2(90 * beat.Wave(2), 42 * beat.Wave(2, 0.25f));

    /// <summary>To the left and to the right in turn.</summary>
    private static void Spout(ref Stance drop, Beat beat)
    {
        // Doubling Share gives two flights in each round, and Turn spreads the drops along the
        // path. Where Turn is 0, 1/6 and 2/6, the cosine below is 1, -1 and 1, which sends
        // neighbours to opposite sides.
        var share = (2 * beat.Share + beat.Turn) % 1;
        var side = MathF.Cos(6 * MathF.PI * beat.Turn);
        // The height is a parabola: it reaches about 39 near a share of 0.34 and comes down to
        // -110 at the end.
        drop.Move += new Vector2(84 * side * share, 230 * share - 340 * share * share);
        // The size is 0 at both ends and full between 1/6 and 5/6 of the flight, which hides the
        // jump back to the start.
        drop.Scale *= MathF.Min(1, 6 * MathF.Min(share, 1 - share));
    }

    /// <summary>
    /// The factor is either 1 or 0, so the bulbs switch hard instead of fading.
    /// </summary>
    private static void Twinkle(ref Stance bulbs, Beat beat) => bulbs.Scale *= beat.Wave(4, beat.Turn) > 0 ? 1 : 0;

    /// <summary>
    /// Clamping holds the imp at full height while the wave is above 0.2 and flat while it is below
    /// -0.3, so it rests at both ends and moves quickly between.
    /// </summary>
    private static void Peep(ref Stance imp, Beat beat) => imp.Scale.Y *= Math.Clamp(0.6f + 2 * beat.Wave(1), 0, 1);
}
