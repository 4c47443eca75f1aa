/*
 * Builds the banner that ends a fight: a pale flash, three splashes and the word "Knockout!", all
 * moved by one animator. It waits hidden until either of two triggers starts the same state, which
 * ends by telling the LevelKOAnimation on the same object. The script finds its parts by name, so
 * a name changed in Template or in the drawing has to change in the script too.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

/// <summary>What the burst does that ends a fight.</summary>
internal static class KnockoutPuppet
{
    private const double Length = 1.75;

    private static readonly PaperWord knockout = Word("Knockout!");

    /// <summary>
    /// The flash begins at an opacity of 0.9 and loses 6 per unit of time, so it is gone after
    /// 0.15.
    /// </summary>
    private static readonly AnimatorScript Script = new("Knockout", triggers: "Start StartMaus")
    {
        { "Wait", Loop(1, Hide("all")), On("Start", "Start"), On("StartMaus", "Start") },
        {
            "Start",
            Once(Length,
                Act.On<Image>("Flash", (flash, time) => flash.Color = flash.Color with { A = MathF.Max(0, 0.9f - time * 6) }),
                Burst("splash-back", 0, 1.1f), Burst("splash-mid", 0.04, 1.2f), Burst("splash-front", 0.08, 1.3f),
                During(0, 0.45, Shiver("all", 8)),
                knockout.InTurn(0.1, 0.03, 0.16, static letter => Play(letter, Slam)),
                During(Length - 0.2, Length, Play("all", Collapse))).Briskly(),
            AtEnd<LevelKOAnimation>(banner => banner.OnAnimComplete())
        },
    };

    /// <summary>For a challenge without a boss.</summary>
    public static Drawing Victory { get; } = Word("Victory!").Drawing;

    public static LevelKOAnimation Template()
    {
        // The same puppet is shown below and handed to LevelKOAnimation, which can thus reach the
        // word without searching for it.
        var word = new Puppet(knockout.Drawing);
        return new SceneObject("Knockout", y: 172, scale: 0.7f)
        {
            new LevelKOAnimation { word = word },
            new Animator(Script),
            new SceneObject("Flash", new RectTransform(0, 0, 4000, 4000)) { new Image { Color = Color.Hex("#fff8e6") with { A = 0 } } },
            new SceneObject("Burst") { new Puppet("Arena/Flow/Art/knockout.svg") },
            new SceneObject("Word", scale: 0.84f) { word },
        }.Get<LevelKOAnimation>()!;
    }

    private static PaperWord Word(string text) => new(text, onCards: false, color: "#d5523f");

    /// <summary>Out of nothing within three drawings, too large; then it presses on slowly.</summary>
    private static Act Burst(string splash, double at, float width) => During(at, Length, Play(splash, (ref part, beat) =>
    {
        // Reaches 1 after a fourteenth of the time. The sine swells the splash on the way, to
        // about 1.04 when this is 0.85, and vanishes at 1; from then on only the 0.06 term grows.
        var share = MathF.Min(1, beat.Share * 14);
        part.Scale *= new Vector2(width, 1) * (share * (1 + 0.5f * MathF.Sin(MathF.PI * share)) + 0.06f * beat.Share);
    }));

    private static void Slam(ref Stance letter, Beat beat)
    {
        var left = 1 - beat.Share;
        // Invisible at the very start, then from nearly 2.6 times its size down to 1, with 1.4 at
        // half time.
        letter.Scale *= left == 1 ? 0 : 1 + 1.6f * left * left;
    }

    private static void Collapse(ref Stance all, Beat beat) => all.Scale *= EaseUtils.EaseInBack(1, 0, beat.Share);
}
