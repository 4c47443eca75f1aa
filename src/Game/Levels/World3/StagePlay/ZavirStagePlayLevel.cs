using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>
/// Madame Zavir's melodrama in four acts: she is a bride, the lady of a house, a goddess of the storm and, on Normal and Hard, herself at
/// the curtain call. The level calls the attacks of the first two; the goddess needs no prompter.
/// </summary>
public sealed class ZavirStagePlayLevel() : BossLevel<LevelProperties.ZavirStagePlay>(Levels.ZavirStagePlay, GetMode)
{
    private const float CurtainDelay = 2.2f;

    public ZavirStagePlayLevelBackgroundHandler backgroundHandler = null!;
    public ZavirStagePlayLevelAngel angel = null!;
    public ZavirStagePlayLevelZavir zavir = null!;

    public event Action? OnPhase2, OnPhase3, OnPhase4;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, ZavirStagePlayScene.Art + "portrait-bride.svg", "ZavirStagePlayQuoteMain"),
        new(States.House, ZavirStagePlayScene.Art + "portrait-wife.svg", "ZavirStagePlayQuoteHouse"),
        new(States.Angel, ZavirStagePlayScene.Art + "portrait-storm.svg", "ZavirStagePlayQuoteAngel"),
        new(States.Final, ZavirStagePlayScene.Art + "portrait-star.svg", "ZavirStagePlayQuoteFinal"),
    ];

    private bool IsZavirIdle => zavir.state == ZavirStagePlayLevelZavir.State.Idle;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        OnPhase2 += zavir.OnPhase2;
        backgroundHandler.GetProperties(properties, this);
        DoAfter(CurtainDelay, () => backgroundHandler.OpenCurtain(ZavirStagePlayLevelBackgroundHandler.Backgrounds.Church));
    }

    protected override void OnLevelStart() => CallAttacks();

    protected override void OnStateChanged()
    {
        var act = properties.CurrentState.stateName;
        Log.Info($"State: {act}");
        if (act == States.House)
        {
            StartRoutine(residence_cr());
            return;
        }
        StopAllRoutines();

        // Even a blow that skips the third act must take her off the boards.
        if (zavir.IsAlive && !zavir.IsDying)
        {
            OnPhase3?.Invoke();
            zavir.OnPhase3(ZavirStagePlayLevelBackgroundHandler.HUSBAND_GONE);
        }
        if (act == States.Final)
            StartRoutine(final_cr());
    }

    private void CallAttacks() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Jump => WhenIdle(() => IsZavirIdle, zavir.OnJumpAttack),
        Pattern.Umbrella => WhenIdle(() => IsZavirIdle, zavir.OnUmbrellaAttack),
        Pattern.Kiss => WhenIdle(() => IsZavirIdle, zavir.OnKissAttack),
        Pattern.Teleport => WhenIdle(() => IsZavirIdle, zavir.OnTeleportAttack),
        _ => null,
    });

    private IEnumerator<Wait> residence_cr()
    {
        backgroundHandler.RollUpCupids();
        zavir.PrePhase2();
        if (!IsZavirIdle)
            yield return WaitUntil(() => IsZavirIdle);
        OnPhase2?.Invoke();
        CallAttacks();
    }

    private IEnumerator<Wait> final_cr()
    {
        OnPhase4?.Invoke();
        angel.OnPhase4();
        yield return Wait.Frame;
        PlayLoopHere("zavir_audience_applause_ph4_loop");
    }
}
