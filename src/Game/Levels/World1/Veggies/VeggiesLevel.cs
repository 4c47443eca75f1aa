/*
 * Runs the fight as one routine that raises a vegetable, gives it its tuning and waits for its
 * Complete state before the next. The potato is raised ahead of that routine, when the level is
 * set up, and is only set going once the fight begins. Raise connects each vegetable to the shared
 * timeline, so damage to any of them counts towards the whole fight. The currentBoss value follows
 * along and picks the taunt to show.
 */
using Vegetable = Game.LevelProperties.Veggies.Entity;

namespace Game;

/// <summary>Three prize vegetables come out of their bed one after another: the potato, the onion (not on Easy) and the carrot.</summary>
public sealed class VeggiesLevel() : BossLevel<LevelProperties.Veggies>(Levels.Veggies, LevelProperties.Veggies.GetMode)
{
    private const float Breath = 1, UnderstudyDelay = 2;

    public Templates templates = null!;

    private VeggiesLevelPotato? potato;

    public enum CurrentBoss { Potato, Onion, Beet, Peas, Carrot }

    public CurrentBoss currentBoss { get; private set; }

    protected override Taunt[] Taunts { get; } =
    [
        new(CurrentBoss.Potato, VeggiesScene.Art + "portrait-potato.svg", "VeggiesQuotePotato"),
        new(CurrentBoss.Onion, VeggiesScene.Art + "portrait-onion.svg", "VeggiesQuoteOnion"),
        new(CurrentBoss.Carrot, VeggiesScene.Art + "portrait-carrot.svg", "VeggiesQuoteCarrot"),
    ];

    protected override Enum TauntPhase => currentBoss;

    private LevelProperties.Veggies.State tuning => properties.CurrentState;

    // The beet and the peas know their parts, but are not on the bill, so the scene does not build them.
    internal IEnumerator<Wait> beet_cr(VeggiesLevelBeet template)
    {
        // Set before the delay, so a taunt during the wait already belongs to the newcomer. The
        // template comes from the caller because Templates has no beet or peas.
        currentBoss = CurrentBoss.Beet;
        yield return WaitFor(UnderstudyDelay);
        var beet = Raise(template);
        beet.LevelInitWithGroup(tuning.beet);
        yield return WaitUntil(() => beet.state == VeggiesLevelBeet.State.Complete);
    }

    internal IEnumerator<Wait> peas_cr(VeggiesLevelPeas template)
    {
        currentBoss = CurrentBoss.Peas;
        yield return WaitFor(UnderstudyDelay);
        var peas = Raise(template);
        peas.LevelInitWithGroup(tuning.peas);
        yield return WaitUntil(() => peas.state == VeggiesLevelPeas.State.Complete);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // Has to be set before any vegetable is raised, because Raise binds its damage event to
        // this very timeline object.
        timeline = Timeline.OfRow(("Potato", tuning.potato.hp), ("Onion", tuning.onion.hp), ("Carrot", tuning.carrot.hp));
        DoAfter(Breath, () => potato = Raise(templates.potato));
    }

    protected override void OnLevelStart() => StartRoutine(veggiesPattern_cr());

    private IEnumerator<Wait> veggiesPattern_cr()
    {
        yield return WaitFor(Breath);
        // Relies on the delayed call in WhenStarted having raised the potato by now. Shortening
        // this wait, or lengthening that one, could leave the field null here.
        potato!.LevelInitWithGroup(tuning.potato);
        yield return WaitUntil(() => potato.state == VeggiesLevelPotato.State.Complete);

        if (mode != Mode.Easy)
        {
            currentBoss = CurrentBoss.Onion;
            yield return WaitFor(Breath);
            var onion = Raise(templates.onion);
            onion.LevelInitWithGroup(tuning.onion);
            yield return WaitUntil(() => onion.state == VeggiesLevelOnion.State.Complete);
        }

        // His death wins the fight.
        currentBoss = CurrentBoss.Carrot;
        // He gets the whole property set instead of one group, and nothing waits for a Complete
        // state, so the routine ends here.
        Raise(templates.carrot).LevelInit(properties);
    }

    private T Raise<T>(T template)
        where T : Vegetable
    {
        var vegetable = template.InstantiateTemplate<T>()!;
        vegetable.OnDamageTakenEvent += timeline!.DealDamage;
        return vegetable;
    }

    public sealed record Templates(VeggiesLevelPotato potato, VeggiesLevelOnion onion, VeggiesLevelCarrot carrot);
}
