using Pattern = Game.LevelProperties.Flower.Pattern;
using States = Game.LevelProperties.Flower.States;

namespace Game;

/// <summary>
/// Lady Foxglove in her glasshouse. Her bells sing over and under the hanging pots, she throws her fan and her pips, and sows what bites.
/// On Normal and Hard she loses her temper at last: brambles close the floor, her hands come up through it, and she spits pollen.
/// </summary>
public sealed class FlowerLevel() : BossLevel<LevelProperties.Flower>(Levels.Flower, LevelProperties.Flower.GetMode)
{
    public FlowerLevelFlower flower = null!;

    protected override Taunt[] Taunts { get; } =
    [
        new(States.Main, FlowerScene.Art + "portrait.svg", "FlowerQuoteMain"),
        new(States.PhaseTwo, FlowerScene.Art + "portrait-wild.svg", "FlowerQuotePhaseTwo"),
    ];

    private LevelProperties.Flower.State tuning => properties.CurrentState;

    protected override void OnLevelStart() => StartAttacks(properties, pattern => pattern switch
    {
        Pattern.Laser => StartRoutine(attack_cr(tuning.laser.hesitateAfterAttack, flower.StartLaser)),
        Pattern.PodHands => StartRoutine(attack_cr(tuning.podHands.hesitateAfterAttack, flower.StartPotHands)),
        Pattern.GattlingGun => StartRoutine(attack_cr(tuning.gattlingGun.hesitateAfterAttack, flower.StartGattlingGun)),
        _ => null,
    });

    protected override void OnStateChanged()
    {
        Log.Info($"State Changed: {tuning.stateName} ({tuning.healthTrigger})");
        if (tuning.stateName != States.PhaseTwo)
            return;
        StopAttacks();
        flower.PhaseTwoTrigger();
    }

    private IEnumerator<Wait> attack_cr(float hesitation, Action start)
    {
        yield return WaitFor(hesitation);
        yield return WhenIdle(() => !flower.attacking && !properties.IsDead, start);
    }
}
