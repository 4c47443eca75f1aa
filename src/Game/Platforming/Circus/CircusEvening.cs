/*
 * Tints the sky, the tents and the bulbs by how far the camera has come towards the end. The
 * colours follow from the camera's position alone, without any clock, so walking back brings the
 * daylight back. The renderers are gathered once, in the first late frame, and dyed anew in each
 * one.
 */
namespace Game;

/// <summary>Evening falls on the fairground as the walk goes on, and its strings of bulbs come on.</summary>
public sealed class CircusEvening : AbstractPausableComponent
{
    private static readonly Hour[] Hours =
    [
        new(Sky: Color.White, Tents: Color.White, Bulbs: 0),
        new(Sky: new(1, 0.88f, 0.72f), Tents: new(1, 0.94f, 0.84f), Bulbs: 0),
        new(Sky: new(0.84f, 0.62f, 0.68f), Tents: new(0.84f, 0.72f, 0.78f), Bulbs: 0.8f),
        new(Sky: new(0.42f, 0.42f, 0.64f), Tents: new(0.56f, 0.54f, 0.74f), Bulbs: 1),
    ];

    public SceneObject[] sky = [], tents = [], bulbs = [];

    /// <summary>Where the last hour has come.</summary>
    public float end;

    private Renderer[] skyLooks = [], tentLooks = [], bulbLooks = [];

    protected override void EachFrameLate()
    {
        // Clouds lay their copies when they start.
        if (skyLooks.Length == 0)
            (skyLooks, tentLooks, bulbLooks) = (Looks(sky), Looks(tents), Looks(bulbs));
        // Halfway to the end gives 0.5 × 3 = 1.5, a blend in equal parts of the second and third
        // hour.
        var hour = Math.Clamp(Lookout.View.Center.X / end, 0, 1) * (Hours.Length - 1);
        // At the very end hour is 3; held at 2, it leaves a share of 1 and no step past the last
        // hour.
        var last = Math.Min((int)hour, Hours.Length - 2);
        var (from, to, share) = (Hours[last], Hours[last + 1], hour - last);
        Dye(skyLooks, Color.Lerp(from.Sky, to.Sky, share));
        Dye(tentLooks, Color.Lerp(from.Tents, to.Tents, share));
        Dye(bulbLooks, Color.White.WithAlpha(float.Lerp(from.Bulbs, to.Bulbs, share)));
    }

    private static Renderer[] Looks(SceneObject[] layers) =>
        [.. layers.SelectMany(static layer => layer.GetAllInChildren<Renderer>(inactiveToo: true))];

    /// <summary>
    /// Replaces the colour, so a tint or fade given to these pieces elsewhere is lost.
    /// </summary>
    private static void Dye(Renderer[] layer, Color dye)
    {
        foreach (var piece in layer)
            piece.Color = dye;
    }

    private readonly record struct Hour(Color Sky, Color Tents, float Bulbs);
}
