/*
 * Builds the notice: a shade, a card that holds the content for every kind of event, and the
 * script that animates it. Template makes everything once and hands it to the fields of
 * MapEventNotification, whose Present later switches pieces on and off by kind. The script has an
 * opening state for each look, which lets the card drop in and then passes on to a loop that lasts
 * until the notice is sent away.
 */
using static Stage.Clip;
using static Stage.StateNote;

namespace Game;

public sealed partial class MapEventNotification
{
    private const string Sparkles = "sparkle-1 sparkle-2 sparkle-3 sparkle-4";

    // Above the picture, where cards wait
    private const float Flies = 720;
    /// <summary>
    /// StampTime must stay below the 1.1 seconds at which "show" ends, or the seal would have no
    /// time to land. HoistTime is used by show_cr, for a contract sent off with Accept.
    /// </summary>
    private const float DropTime = 0.5f, HoistTime = 0.6f, StampTime = 0.9f;

    /// <summary>
    /// Moves y from 360 to 0 and a little beyond on the way. The clamp keeps the card at rest once
    /// it is down, as "show" lasts 1.1 seconds and the drop only 0.5. It finds its target by the
    /// name "Card", given in Template.
    /// </summary>
    private static readonly Act Drop = Act.On<Transform>("Card", static (card, time) =>
        card.SetLocalPosition(y: EaseUtils.EaseOutBack(Flies / 2, 0, MathF.Min(1, time / DropTime))));

    /// <summary>
    /// Shared by the three prize loops. The 12.0 matters: 1 / 12 in whole numbers would be 0.
    /// </summary>
    private static readonly Act[] Shine = [Show("rays"), Spin("rays", 1 / 12.0), Show(Sparkles), Play(Sparkles, Twinkle)];

    /// <summary>
    /// Present starts the opening states by these names, so rename them in both places.
    /// SparkleStart is called at 1.1 seconds, and show_cr holds a contract back until then.
    /// </summary>
    private static readonly AnimatorScript Script = new("Notice")
    {
        {
            "show",
            Once(1.1, Drop, Show("rays contract"), During(0, 0.7, Hide("seal")), During(StampTime, 1.1, Land("contract", 0.04)),
                Cut(0.7, Scale("seal", 3), Turn("seal", 25)), Lunge(StampTime)),
            At<MapEventNotification>(1.1f, static notice => notice.SparkleStart()),
            On("end", "contract")
        },
        { "contract", Loop(1.6, [Show("contract"), .. Shine]) },
        { "show_super", Once(DropTime, Drop, Show("rays rosette")), On("end", "super") },
        { "super", Loop(1.6, [Show("rosette"), Sway("tails", 3), .. Shine]) },
        { "show_coin", Once(DropTime, Drop, Show("rays coin"), Pop("coin")), On("end", "coin") },
        { "coin", Loop(1.6, [Show("coin"), Sway("coin", 5), Bob("coin", 8), .. Shine]) },
        { "show_tooltip", Once(DropTime, Drop, Show("note"), Hide("banner")), On("end", "tooltip") },
        { "tooltip", Loop(1, Show("note"), Hide("banner")) },
    };

    internal static SceneObject Template()
    {
        // The portrait and the words are made ahead because each is used twice: by the helper that
        // fills it and by the object that places it on the card.
        var portrait = new Image { Enabled = false };
        var words = new Text { Size = 29, Color = PaperWord.Ink, Wraps = true, Align = Anchor.Left };
        var coin = new Sprite("Map/Menus/Art/purse.svg", "big-coin");
        // The order follows the worlds: Present shows entry i on the map that lies i after
        // scene_map_world_1.
        Super[] gifts = [Super.level_super_beam, Super.level_super_invincible, Super.level_super_ghost];
        var notice = new MapEventNotification
        {
            signature = new()
            {
                Size = 34, Color = PaperWord.Ink, Wraps = true, LineSpacing = 0.85f, ShrinksToFit = true, Align = Anchor.Bottom,
            },
            notificationLocalizationHelper = new(),
            tooltipLocalizationHelper = new() { imageComponent = portrait, textComponent = words },
            supers = [.. gifts.Select(static gift => Picture(WeaponProperties.GetIcon(gift)!, 0, 80, scale: 1.6f))],
            moreCoins = new("More coins") { Picture(coin, -175, 10), Picture(coin, 175, 10) },
            glyphCanvasGroup = new(),
            confirmGlyph = BrimbleGlyph.HintForAll(BrimbleButton.Accept, "MapNoticeGoOn"),
            tooltipEquipGlyph = BrimbleGlyph.HintForAll(BrimbleButton.EquipMenu, "MapNoticeEquip"),
        };
        // Built after the notice, since it takes in objects that the initializer above has just
        // made.
        notice.card = new("Card", new RectTransform())
        {
            new Puppet("Map/Menus/Art/notice.svg"),
            notice.supers,
            notice.moreCoins,
            new SceneObject("Signature", new RectTransform(0, 70, 250, 72, angle: 2)) { notice.signature },
            new SceneObject("Line", new RectTransform(0, -182, 640, 60))
            {
                new Text { Size = 34, Color = PaperWord.Cream, ShrinksToFit = true }, notice.notificationLocalizationHelper,
            },
            new SceneObject("Tooltip", new RectTransform())
            {
                notice.tooltipLocalizationHelper,
                new SceneObject("Portrait", new RectTransform(-250, 0)) { portrait },
                new SceneObject("Words", new RectTransform(125, 0, 470, 220)) { words },
            },
            new SceneObject("Keys", new RectTransform(0, -265)) { notice.glyphCanvasGroup, notice.confirmGlyph, notice.tooltipEquipGlyph },
        };
        // The shade lies beside the card and not in it, so it fades with the root's CanvasGroup
        // but stays put while the card moves. That group starts at 0, and show_cr fades it in.
        return new("Notice", RectTransform.Fill())
        {
            notice, new CanvasGroup { Alpha = 0 }, new Animator(Script), MapUI.Shade(), notice.card,
        };

        static SceneObject Picture(Sprite sprite, float x, float y, float scale = 1) =>
            new(sprite.Name, new RectTransform(x, y, scale: scale)) { new Image(sprite) };
    }

    /// <summary>
    /// Max keeps the scale from going negative, which would mirror the sparkle; while the wave is
    /// below zero it is simply gone.
    /// </summary>
    private static void Twinkle(ref Stance sparkle, Beat beat) => sparkle.Scale *= MathF.Max(0, beat.Wave(2, beat.Turn));
}
