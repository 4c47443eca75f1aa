namespace Game;

/// <summary>A boss's health and phases at one difficulty. It takes all damage and tells when a phase or the fight is over.</summary>
public abstract class AbstractLevelProperties(float hp, Level.GoalTimes goalTimes)
{
    public readonly float TotalHealth = hp;
    public readonly Level.GoalTimes goalTimes = goalTimes;

    public float CurrentHealth { get; private set; } = hp;

    /// <summary>From 1 to 0.</summary>
    public float HealthShare => CurrentHealth / TotalHealth;

    public bool IsDead { get; private set; }

    /// <summary>The names of the states, from the first to the current one.</summary>
    public abstract IEnumerable<Enum> PhasesSoFar { get; }

    public event Action<float>? OnBossDamaged;
    public event Action? OnBossDeath;
    public event Action? OnStateChange;

    public void DealDamage(float damage)
    {
        CurrentHealth -= damage;
        OnBossDamaged?.Invoke(damage);
        if (CurrentHealth <= 0)
            WinInstantly();
        else if (!IsDead && EnterStateForHealth())
            OnStateChange?.Invoke();
    }

    public void WinInstantly()
    {
        if (IsDead)
            return;
        IsDead = true;
        OnBossDeath?.Invoke();
    }

    public abstract Level.Timeline CreateTimeline();

    /// <returns>Whether that is another one.</returns>
    private protected abstract bool EnterStateForHealth();
}

/// <summary>The tuning of a fight of one phase.</summary>
public abstract class AbstractLevelProperties<TState>(float hp, Level.GoalTimes goalTimes, TState[] states)
    : AbstractLevelProperties<TState, OnePhase>(hp, goalTimes, states)
    where TState : AbstractLevelState;

/// <summary>The tuning of a fight in phases.</summary>
public abstract class AbstractLevelProperties<TState, TStates>(float hp, Level.GoalTimes goalTimes, TState[] states)
    : AbstractLevelProperties(hp, goalTimes)
    where TState : AbstractLevelState<TStates>
    where TStates : struct, Enum
{
    private readonly TState[] states = states;
    private int stateIndex;

    public TState CurrentState => states[stateIndex];

    public override IEnumerable<Enum> PhasesSoFar => states.Take(stateIndex + 1).Select(static state => (Enum)state.stateName);

    /// <summary>For phases that end by what happens in them, not by damage.</summary>
    public void DealDamageToNextNamedState()
    {
        var before = CurrentState.stateName.ToString();
        do
            DealDamage(1);
        while (!IsDead && CurrentState.stateName.ToString() is var name && (name == "Generic" || name == before));
    }

    public override Level.Timeline CreateTimeline()
    {
        var timeline = new Level.Timeline { health = TotalHealth };
        foreach (var state in states.Skip(1))
            timeline.AddEvent(new(state.stateName.ToString(), state.healthTrigger));
        return timeline;
    }

    // The last state whose trigger was passed: a hard hit may skip one.
    private protected override bool EnterStateForHealth()
    {
        var index = states.Length - 1;
        while (index > 0 && HealthShare >= states[index].healthTrigger)
            index--;
        var isAnother = index != stateIndex;
        stateIndex = index;
        return isAnother;
    }
}

/// <summary>The tuning of a fight whose phases say in which order the attacks come.</summary>
public abstract class AbstractLevelProperties<TState, TPattern, TStates>(float hp, Level.GoalTimes goalTimes, TState[] states)
    : AbstractLevelProperties<TState, TStates>(hp, goalTimes, states)
    where TState : AbstractLevelState<TPattern, TStates>
    where TPattern : struct, Enum
    where TStates : struct, Enum
{
    /// <summary>Orders of attacks, written with a letter for each.</summary>
    /// <param name="letters">In the order of the patterns.</param>
    protected static TPattern[][] Spell(string letters, params string[] rows) =>
        [.. rows.Select(row => row.Select(letter => Enum.GetValues<TPattern>()[letters.IndexOf(letter)]).ToArray())];
}

public enum OnePhase { Main }

/// <summary>The only phase of a fight.</summary>
public abstract record AbstractLevelState() : AbstractLevelState<OnePhase>(1, OnePhase.Main);

/// <summary>One phase of a fight.</summary>
/// <param name="healthTrigger">The fraction of health below which it begins.</param>
public abstract record AbstractLevelState<TStates>(float healthTrigger, TStates stateName)
{
    public float healthTrigger { get; } = Math.Clamp(healthTrigger, 0, 1);
}

/// <summary>A phase with the order of its attacks.</summary>
public abstract record AbstractLevelState<TPattern, TStates> : AbstractLevelState<TStates>
    where TPattern : struct, Enum
{
    private int patternIndex;

    /// <param name="patternOrders">Every fight draws one of them, and the place in it to go on from.</param>
    protected AbstractLevelState(float healthTrigger, TPattern[][] patternOrders, TStates stateName)
        : base(healthTrigger, stateName)
    {
        this.patternOrders = patternOrders;
        patterns = patternOrders.Length > 0 ? patternOrders.GetRandom() : [];
        patternIndex = Chance.Int(0, patterns.Length);
    }

    public TPattern[][] patternOrders { get; }
    public TPattern[] patterns { get; }

    /// <summary>An empty row gives the last of all patterns, which means none.</summary>
    public TPattern CurrentPattern => patterns.Length > 0 ? patterns[patternIndex] : Enum.GetValues<TPattern>()[^1];

    public TPattern NextPattern()
    {
        patternIndex = (patternIndex + 1) % Math.Max(1, patterns.Length);
        return CurrentPattern;
    }
}

/// <summary>The tuning of one attack.</summary>
public abstract record AbstractLevelPropertyGroup;
