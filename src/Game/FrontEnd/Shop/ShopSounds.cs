/*
 * Makes the shop's sounds from layered noises, stored under the names that ShopScenePig,
 * ShopScenePlayer and ShopSceneItem play. ShellShop hands the table to the audio component, so a
 * renamed key must be renamed in those calls too.
 */
namespace Game;

/// <summary>A slow, damp voice, two drawers that stick, and a till.</summary>
internal static class ShopSounds
{
    /// <summary>
    /// The four door sounds differ only in pitch and knock. Slide's knocks at 0.36, 0.73 and 0.91
    /// match the touches of a bounce easing at 1/2.75, 2/2.75 and 2.5/2.75 of
    /// ShopScenePlayer.DOOR_TIME, which is 1; with another time or easing there, the delays have to
    /// follow.
    /// </summary>
    public static readonly Dictionary<string, Noise> All = new()
    {
        { "shop_pig_welcome", Noise.Cork(300, .3f).Softer(5).With(Noise.Mumble("hel-looo dee-ah!", 290, 1.15f, .4f), .3f).Softer(3) },
        { "shop_pig_nod", Noise.Mumble("mm-hmm!", 300, .5f, .3f).Late(.2f).Softer(5) },
        {
            "shop_pig_bye",
            Noise.Mumble("too-dle-ooo", 310, .9f, .4f).With(Noise.SlideWhistle(900, 330, .35f).Softer(7), 1.1f).Softer(3)
        },
        { "shop_slide_open_brimble", Slide(430, 150) },
        { "shop_slide_open_tolvar", Slide(370, 130) },
        { "shop_slide_close_brimble", Slide(340, 110) },
        { "shop_slide_close_tolvar", Slide(290, 95) },
        { "shop_selection_change", Noise.Coconut(760, .3f).Softer(9) },
        {
            "shop_purchase",
            Noise.Ratchet(.12f, 1500, 1).Softer(5).With(Noise.Bell(2093, .9f, .8f), .11f).With(Noise.Rattle(.3f, 3, 4600).Softer(7), .16f)
                .Softer(3)
        },
        { "shop_cantpurchase", Noise.Kazoo(220, .13f).Then(Noise.Kazoo(175, .24f, 150), .04f).Softer(7) },
        { "item_drop", Noise.Thud(160, .12f, .6f).With(Noise.Pop(520, .3f).Softer(6), .2f).Softer(5) },
    };

    /// <summary>It knocks whenever the door bounces off its stop.</summary>
    private static Noise Slide(float pitch, float knock) => Noise.Scrape(pitch, .36f, .3f).Softer(6)
        .With(Noise.Thud(knock, .15f, .7f), .36f)
        .With(Noise.Thud(knock, .1f).Softer(6), .73f)
        .With(Noise.Thud(knock, .08f).Softer(12), .91f)
        .Softer(6);
}
