/*
 * Shows prizes and advice on a hanging card, one after another. ShowEvent and ShowTooltipEvent
 * only put an action in EventQueue; MapUI takes it out when showing is false and runs it. Present
 * then switches on what the kind needs, starts the animation and hands over to show_cr, which
 * waits for a button, lifts the card and clears showing so that the next can come. For a contract
 * the animation and the routine meet in sparkling, which the script sets and the routine waits
 * for.
 */
namespace Game;

/// <summary>Who has a word of advice.</summary>
public enum TooltipEvent { Turtle, Canteen, ShopKeep, Professional, ZozoDire, Mausoleum }

/// <summary>A prize or a word of advice, let down on two strings. One hangs at a time, and the map waits until it is sent away.</summary>
public sealed partial class MapEventNotification : AbstractSceneComponent
{
    private const float FadeTime = 0.2f, ReadingTime = 1, LeaveTime = 1.5f, LeaveTimeForEquip = 0.5f, ShimmerTime = 5;
    private const float GlyphDelay = 0.5f;
    private const string ContractLoop = "world_map_soul_contract_stamp_shimmer_loop", SuperLoop = "world_map_super_loop";

    public SceneObject card = null!;

    /// <summary>The name on a contract.</summary>
    public Text signature = null!;
    public LocalizationHelper notificationLocalizationHelper = null!;

    /// <summary>Words and portrait.</summary>
    public LocalizationHelper tooltipLocalizationHelper = null!;
    public SceneObject[] supers = [];
    public SceneObject moreCoins = null!;
    public CanvasGroup glyphCanvasGroup = null!;
    public SceneObject confirmGlyph = null!;
    public SceneObject tooltipEquipGlyph = null!;

    private BrimbleInput.AnyPlayerInput input = null!;
    /// <summary>
    /// Present clears it each time, so that an earlier contract can't release the next one too
    /// soon.
    /// </summary>
    private bool sparkling;

    /// <summary>
    /// TooltipEquip differs from Tooltip in its key hint and in that the equip button alone sends
    /// it away.
    /// </summary>
    public enum Type { SoulContract, Super, Coin, ThreeCoins, Tooltip, TooltipEquip }

    public static MapEventNotification? Current { get => field.IsAlive ? field : null; private set; }

    /// <summary>
    /// True from Present until the card is gone. Running a queued action while it is true would
    /// start a second show_cr on the same card.
    /// </summary>
    public bool showing { get; private set; }

    public Queue<Action> EventQueue { get; } = [];

    /// <summary>
    /// Present runs later, so the contract's name and the super's picture follow the previous level
    /// and the current map at that moment, not at this call.
    /// </summary>
    public void ShowEvent(Type type) => EventQueue.Enqueue(() => Present(type));

    public void ShowTooltipEvent(TooltipEvent tooltip)
    {
        InterruptingPrompt.SetCanInterrupt(true);
        // ShopKeep has no case of its own and takes the last one, as would a value added to the
        // enum.
        var (key, type) = tooltip switch
        {
            TooltipEvent.Turtle => ("Pacifist_Tooltip_NewAudioVisMode", Type.Tooltip),
            TooltipEvent.Canteen => ("Canteen_Tooltip_ShmupWeapons", Type.Tooltip),
            TooltipEvent.Professional => ("Professional_Tooltip_SuperEquip", Type.Tooltip),
            TooltipEvent.ZozoDire => ("ZozoDire_Tooltip_RegularSoulContracts", Type.Tooltip),
            TooltipEvent.Mausoleum => ("Queen_Tooltip_NewSuperEquip", Type.TooltipEquip),
            _ => ("Shopkeeper_Tooltip_NewPurchase", Type.TooltipEquip),
        };
        // The text is applied when the action runs and not now, because all tooltips share one
        // helper: the last one queued would otherwise overwrite those still waiting.
        EventQueue.Enqueue(() =>
        {
            tooltipLocalizationHelper.ApplyTranslation(Localization.Find(key));
            Present(type);
        });
    }

    /// <summary>The seal is on the contract.</summary>
    public void SparkleStart() => sparkling = true;

    protected override void WhenCreated()
    {
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        Current = this;
        input = new();
        SceneObject.Active = false;
    }

    private void Present(Type type)
    {
        var isTooltip = type is Type.Tooltip or Type.TooltipEquip;
        (SceneObject.Active, showing, sparkling) = (true, true, false);
        InterruptingPrompt.SetCanInterrupt(true);
        signature.SceneObject.Active = type == Type.SoulContract;
        notificationLocalizationHelper.SceneObject.Active = !isTooltip;
        tooltipLocalizationHelper.SceneObject.Active = isTooltip;
        moreCoins.Active = type == Type.ThreeCoins;
        (confirmGlyph.Active, tooltipEquipGlyph.Active) = (type != Type.TooltipEquip, type == Type.TooltipEquip);
        // On the second world's map only entry 1 is shown. If no entry matches the map, none is.
        for (var i = 0; i < supers.Length; i++)
            supers[i].Active = type == Type.Super && PlayerData.Data.CurrentMap == Scenes.scene_map_world_1 + i;

        switch (type)
        {
            case Type.SoulContract:
                AudioManager.Play("world_map_soul_contract_open");
                AudioManager.PlayLoop(ContractLoop);
                signature.Value = Level.GetLevelName(Level.PreviousLevel).ToUpperInvariant();
                // The line gets the level's enum name, while the signature shows its display name
                // in capitals.
                Announce("show", "UnlockContract", new LocalizationHelper.LocalizationSubtext("CONTRACT", $"{Level.PreviousLevel}"));
                break;
            case Type.Super:
                AudioManager.Stop("world_level_bridge_building_poof");
                AudioManager.Play("world_map_super_open");
                AudioManager.PlayLoop(SuperLoop);
                Announce("show_super", "UnlockSuper");
                break;
            case Type.Coin or Type.ThreeCoins:
                AudioManager.Play("world_map_coin_open");
                Announce("show_coin", type == Type.Coin ? "GotACoin" : "GotThreeCoins");
                break;
            default:
                AudioManager.Play("menu_cardup");
                // No Announce here: the queued action has already applied the text, and to the
                // other helper.
                animator!.Play("show_tooltip");
                break;
        }

        StartRoutine(show_cr(type));
    }

    private void Announce(string state, string line, params LocalizationHelper.LocalizationSubtext[] names)
    {
        animator!.Play(state);
        notificationLocalizationHelper.ApplyTranslation(Localization.Find(line), names);
    }

    /// <summary>
    /// Returns the routine, so a caller can yield on it or let it run alongside.
    /// </summary>
    private Routine Fade(CanvasGroup group, float from, float to) =>
        TweenValue(from, to, FadeTime, EaseUtils.EaseType.linear, alpha => group.Alpha = alpha);

    private IEnumerator<Wait> show_cr(Type type)
    {
        glyphCanvasGroup.Alpha = 0;
        Fade(Get<CanvasGroup>()!, 0, 1);
        // Buttons are not read during this second, so a press meant for the map doesn't send the
        // card away unread. A contract waits for its seal instead.
        if (type != Type.SoulContract)
            yield return Wait.Seconds(ReadingTime);
        while (type == Type.SoulContract && !sparkling)
            yield return Wait.Frame;
        // Started on its own and not awaited, so that a press during the delay of the key hints
        // already counts.
        StartRoutine(showGlyphs_cr(type == Type.SoulContract ? GlyphDelay : 0));
        while (!(type == Type.TooltipEquip ? input.GetButtonDown(BrimbleButton.EquipMenu) : input.GetAnyButtonDown()))
            yield return Wait.Frame;

        // The button is read again in the frame that ended the loop, so no yield may come between.
        // A contract sent off with Accept rises in 0.6 seconds, with another button in 1.5.
        var leaveTime = type == Type.TooltipEquip ? LeaveTimeForEquip
            : type == Type.SoulContract && input.GetButtonDown(BrimbleButton.Accept) ? HoistTime
            : LeaveTime;
        // The five seconds of fading outlast the card's leaving, as nothing here waits for them.
        if (type is Type.SoulContract or Type.Super)
            AudioManager.FadeSFXVolume(type == Type.Super ? SuperLoop : ContractLoop, 0, ShimmerTime);
        AudioManager.Play("level_menu_card_down");
        // This works because the looping states leave the card's height alone; the opening states
        // would set it back through Drop.
        yield return TweenValue(0, Flies, leaveTime, EaseUtils.EaseType.easeInQuad, height => card.Transform.SetLocalPosition(y: height));
        yield return Fade(Get<CanvasGroup>()!, 1, 0);
        // Holds showing true while a prompt interrupts, which keeps the next notice in the queue.
        while (InterruptingPrompt.IsInterrupting())
            yield return Wait.Frame;
        (showing, SceneObject.Active) = (false, false);
    }

    private IEnumerator<Wait> showGlyphs_cr(float delay)
    {
        yield return Wait.Seconds(delay);
        Fade(glyphCanvasGroup, 0, 1);
    }
}
