/*
 * Makes the little animated figure for one kind of loading icon. Make chooses between a puppet of
 * the hero, a paper word and an hourglass, and Playing gives each its looping clip. The object
 * must bear the name of its Icon, because SceneLoader.Show searches its children by that name
 * before it asks for a new one.
 */
using static Game.SceneLoader;
using static Stage.Clip;

namespace Game;

/// <summary>What keeps the players company in the corner of a dark screen. Each is named like its kind.</summary>
internal static class LoadingIcons
{
    private const string Hands = "hand-back hand-front", Feet = "foot-back foot-front";

    private static Clip Nod => Loop(1.2, Sway("head", 9), Bob("head", 5, times: 2), Sway("cap-tip", 12, late: 0.2), Blink("eyes"));

    private static Clip Run => Loop(
        1 / 3.0,
        Step(Feet, 52, 20), Bob("all", 9, times: 2, late: 0.25), Turn("body", -13), Swing(Hands, 28), Turn("cap-tip", 42),
        Sway("cap-tip", 9, times: 2));

    /// <summary>
    /// Settle ends at 0.75, the length of the loop, so the two must be changed together.
    /// </summary>
    private static Clip Jump => Loop(
        0.75,
        WindUp(0.15, Squash("all", 0.25), Swap("eyes", "blink")),
        Lunge(0.35, Move("all", 0, 55), Stretch("all", 0.14), Move(Hands, 0, 36), Turn(Feet, -30), Swap("mouth", "grin")),
        Pose(0.5, Move("all", 0, 50), Move(Hands, 0, 26), Turn("cap-tip", -20), Swap("mouth", "grin")),
        Settle(0.75));

    public static SceneObject Make(Icon icon) => icon switch
    {
        Icon.Brimble_Head => Hero(icon, Nod, only: "head", scale: 1.4f, y: -130),
        Icon.Brimble_Running => Hero(icon, Run),
        Icon.Brimble_Jumping => Hero(icon, Jump),
        Icon.Screen_OneMoment => OneMoment(),
        _ => Hourglass(),
    };

    private static Animator Playing(Clip clip) => new(new("Loading icon") { { "Wait", clip } });

    /// <summary>
    /// The puppet shows just the part named by only, which lets Nod use the head without the body.
    /// </summary>
    private static SceneObject Hero(Icon icon, Clip clip, string only = "all", float scale = 1, float y = -70) =>
        new(icon.ToString(), y: y, scale: scale) { new Puppet("Player/OnFoot/Art/brimble.svg", only), Playing(clip) };

    private static SceneObject OneMoment()
    {
        var word = new PaperWord(Localization.Translate("LoadingOneMoment").text);
        return new(nameof(Icon.Screen_OneMoment), -110, -40, scale: 0.35f)
        {
            new Puppet(word.Drawing), Playing(Loop(1.4, Bob("all", 14), Sway("all", 1.5, late: 0.25))),
        };
    }

    /// <summary>A small slime is the sand.</summary>
    private static SceneObject Hourglass()
    {
        // Four pictures of 0.25 seconds make a run of 1 second; with the turn the loop lasts 1.4.
        const float phase = 0.25f, run = 4 * phase, turn = 0.4f;
        Sprite[] jelly = [.. Enumerable.Range(1, 4).Select(static i => Piece($"jelly-{i}"))];
        // At 0.6 the index is 2, the third picture. During the turn it would pass 3, so Min holds
        // the last one. The clamp keeps the glass upright until the run is over, then tilts it to
        // 180 degrees. The clip finds its renderer by the name "Jelly", which the layer below must
        // keep.
        var clip = Loop(
            run + turn,
            Act.On<SpriteRenderer>("Jelly", (renderer, time) => Put(renderer, jelly[Math.Min(3, (int)(time / phase))])),
            Glide.Tilt(time => EaseUtils.EaseInOutBack(0, 180, Math.Clamp((time - run) / turn, 0, 1))));
        return new(nameof(Icon.Hourglass))
        {
            Playing(clip),
            Layer("Glass", Piece("glass")),
            Layer("Jelly", jelly[0]),
            Layer("Shine", Piece("shine")),
            Layer("Frame", Piece("frame")),
        };

        static Sprite Piece(string piece) => new("Services/Loading/Art/hourglass.svg", piece);

        static SceneObject Layer(string name, Sprite sprite)
        {
            var renderer = new SpriteRenderer();
            var layer = new SceneObject(name) { renderer };
            Put(renderer, sprite);
            return layer;
        }

        // Each piece has its own Origin, so the place is set again with every change of picture.
        static void Put(SpriteRenderer renderer, Sprite sprite)
        {
            renderer.Sprite = sprite;
            renderer.Transform.LocalPosition = new(sprite.Origin, 0);
        }
    }
}
