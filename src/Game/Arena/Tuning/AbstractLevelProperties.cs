namespace Game;

/// <summary>A boss's health and phases at one difficulty. It takes all damage and tells when a phase or the fight is over.</summary>
public abstract class AbstractLevelProperties<TState, TPattern, TStates>(float hp, Level.GoalTimes goalTimes, TState[] states)
    where TState : AbstractLevelState<TPattern, TStates>
    where TPattern : struct, Enum
    where TStates : struct, Enum
{
    public readonly float TotalHealth = hp;
    public readonly Level.GoalTimes goalTimes = goalTimes;

    private readonly TState[] states = states;
    private int stateIndex;

    public float CurrentHealth { get; private set; } = hp;

    public bool IsDead { get; private set; }

    public TState CurrentState => states[stateIndex];

    public event Action<float>? OnBossDamaged;
    public event Action? OnBossDeath;
    public event Action? OnStateChange;

    public void DealDamage(float damage)
    {
        CurrentHealth -= damage;
        OnBossDamaged?.Invoke(damage);
        if (CurrentHealth <= 0)
            WinInstantly();
        else if (!IsDead)
            EnterState(StateForHealth());
    }

    public void WinInstantly()
    {
        if (IsDead)
            return;
        IsDead = true;
        OnBossDeath?.Invoke();
    }

    /// <summary>For phases that end by what happens in them, not by damage.</summary>
    public void DealDamageToNextNamedState()
    {
        var before = CurrentState.stateName.ToString();
        do
            DealDamage(1);
        while (!IsDead && CurrentState.stateName.ToString() is var name && (name == "Generic" || name == before));
    }

    public Level.Timeline CreateTimeline()
    {
        var timeline = new Level.Timeline { health = TotalHealth };
        foreach (var state in states.Skip(1))
            timeline.AddEvent(new(state.stateName.ToString(), state.healthTrigger));
        return timeline;
    }

    /// <summary>Finds a pattern by its letter, for tools. The letters stand in the order of the patterns.</summary>
    protected static TPattern PatternByLetter(string letters, string id)
    {
        var patterns = Enum.GetValues<TPattern>();
        var index = id.Length == 1 ? letters.IndexOf(id, StringComparison.OrdinalIgnoreCase) : -1;
        if (index >= 0)
            return patterns[index];
        Log.Error($"Pattern {typeof(TPattern).DeclaringType!.Name}.Pattern for  {id} not found.");
        return patterns[^1];
    }

    // The last state whose trigger was passed: a hard hit may skip one.
    private int StateForHealth()
    {
        var index = states.Length - 1;
        while (index > 0 && CurrentHealth / TotalHealth >= states[index].healthTrigger)
            index--;
        return index;
    }

    private void EnterState(int index)
    {
        if (index == stateIndex)
            return;
        stateIndex = index;
        OnStateChange?.Invoke();
    }
}

/// <summary>One phase of a fight: the health at which it begins and the order of its attacks.</summary>
public abstract record AbstractLevelState<TPattern, TStates>
{
    private int patternIndex;

    /// <param name="healthTrigger">The fraction of health below which the phase begins.</param>
    /// <param name="patternOrders">Every fight draws one of them, and the place in it to go on from.</param>
    protected AbstractLevelState(float healthTrigger, TPattern[][] patternOrders, TStates stateName)
    {
        this.healthTrigger = Math.Clamp(healthTrigger, 0, 1);
        this.patternOrders = patternOrders;
        this.stateName = stateName;
        patterns = patternOrders.GetRandom();
        patternIndex = Chance.Int(0, patterns.Length);
    }

    public float healthTrigger { get; }
    public TPattern[][] patternOrders { get; }
    public TStates stateName { get; }
    public TPattern[] patterns { get; }

    public TPattern CurrentPattern => patterns[patternIndex];

    public TPattern NextPattern()
    {
        patternIndex = (patternIndex + 1) % patterns.Length;
        return CurrentPattern;
    }
}

/// <summary>The tuning of one attack.</summary>
public abstract record AbstractLevelPropertyGroup;
