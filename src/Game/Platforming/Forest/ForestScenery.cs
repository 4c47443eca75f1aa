/*
 * Builds the painted surroundings of the forest stage. Herbarium gathers its layers under one
 * object, and gives trees and herbs a spring range and an autumn range while pages, banks, hung
 * lines and drifting down run the whole span. ForestScene calls it only after Course.Exit, since
 * the span ends where the ground laid so far ends. Line is handed over as a function that makes
 * one object for an x, and Bookmark goes to the exit as its sign.
 */
using static Game.ForestScene;
using static Stage.Clip;

namespace Game;

/// <summary>The pages of the herbarium, and a wood of single leaves before them.</summary>
internal static class ForestScenery
{
    private const string Trees = Art + "trees.svg", Herbs = Art + "herbs.svg";

    /// <summary>
    /// One script serves every line that is hung; the bunch names must match parts of line.svg.
    /// </summary>
    private static readonly AnimatorScript Drying = new("Line")
    {
        { "Breeze", Loop(4.5, Sway("bunch-1 bunch-2 bunch-3 bunch-4", 4)) },
    };

    /// <param name="autumn">Where the leaves have turned.</param>
    public static SceneObject Herbarium((float Left, float Right) span, float autumn)
    {
        // Far layers show more than their stretch; these meet without growing through each other.
        var (spring, fall) = ((span.Left, autumn - 900), (autumn + 900, span.Right));
        // ForestScene turns the season at 10420, so spring trees and herbs stop at 9520 and autumn
        // ones start at 11320.
        return new("Herbarium")
        {
            Scenery.Tiles([.. Enumerable.Range(1, 5).Select(static page => $"{Art}page-{page}.svg")], 0, span, distance: 0.75f),
            Scenery.Scatter(Trees, "beech fern ginkgo ash", 2, spring, 300, (-220, -190), distance: 0.5f, smallest: 0.65f),
            Scenery.Scatter(Trees, "oak maple gold-ash gold-ginkgo", 2, fall, 300, (-220, -190), distance: 0.5f, smallest: 0.65f),
            Scenery.Tiles([Art + "bank-1.svg", Art + "bank-2.svg"], 3, span, y: -230, distance: 0.4f),
            Scenery.Scatter(Herbs, "clover umbel grass bells", 4, spring, 260, (-440, -400), distance: 0.25f),
            Scenery.Scatter(Herbs, "teasel honesty oats bracken", 4, fall, 260, (-440, -400), distance: 0.25f),
            StageScenery.Along(span, 1100, distance: 0.35f, Line),
            StageScenery.Adrift(Herbs, "down", 6, count: 10, (-60, 320), wind: 14, tilt: 25),
            Scenery.Scatter(Herbs, "front-1 front-2 front-3", 0, span, 900, (-450, -420), distance: -0.3f),
            Scenery.Vignette(),
        };
    }

    /// <summary>Marks the exit.</summary>
    public static SceneObject Bookmark() => Cast.Acting(
        Prop.On(SpriteLayer.Background, Art + "bookmark.svg", order: 40),
        new("Bookmark") { { "Flutter", Loop(1.6, Sway("ribbon", 6), Sway("tassel", 14, late: 0.2)) } });

    /// <summary>Herbs hung up to dry.</summary>
    private static SceneObject Line(float x) => Cast.Acting(Prop.On(SpriteLayer.Background, Art + "line.svg", x, 400, order: 5), Drying);
}
