namespace Game;

/// <summary>A fight: it hands the difficulty's tuning to the boss's parts, and is won when the boss's health is gone.</summary>
/// <param name="getMode">The tuning's <c>GetMode</c>.</param>
public abstract class BossLevel<TProperties>(Levels id, Func<Level.Mode, TProperties> getMode) : Level
    where TProperties : AbstractLevelProperties
{
    /// <summary>Before the first attack, and instead of one that nobody knows.</summary>
    private const float Breather = 1;

    private Routine? attacks;

    public TProperties properties { get; private set; } = null!;

    public override Levels CurrentLevel => id;

    public override Sprite? BossPortrait => CurrentTaunt?.Portrait;

    public override string BossQuote => CurrentTaunt?.Quote ?? "";

    /// <summary>Initialise it rather than compute it, so that the portraits come with the scene.</summary>
    protected virtual Taunt[] Taunts => [];

    /// <summary>For fights whose phases are not the states of their tuning: that of the taunt that is due.</summary>
    protected virtual Enum? TauntPhase => null;

    /// <summary>Who gets the tuning: all in the scene, hidden ones too. Copies made later get it from their maker.</summary>
    protected virtual IEnumerable<AbstractLevelEntity<TProperties>> Parts =>
        World.FindAll<AbstractLevelEntity<TProperties>>(inactiveToo: true);

    // A phase without a taunt of its own keeps that of the one before.
    private Taunt? CurrentTaunt => (TauntPhase is { } phase ? [phase] : properties.PhasesSoFar)
        .Select(reached => Array.Find(Taunts, taunt => taunt.Phase.Equals(reached)))
        .LastOrDefault(static taunt => taunt is not null) ?? Taunts.FirstOrDefault();

    protected override void PartialInit()
    {
        properties = getMode(mode);
        Follow(properties);
        base.PartialInit();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        foreach (var part in Parts)
            part.LevelInit(properties);
    }

    /// <summary>Attack after attack, in the order of whichever phase it is. It takes the place of the loop before.</summary>
    /// <param name="tuning">Its <see cref="properties"/>.</param>
    /// <param name="attack">Starts one and gives the routine to wait for; none for a pattern that it does not know.</param>
    protected void StartAttacks<TState, TPattern, TStates>(
        AbstractLevelProperties<TState, TPattern, TStates> tuning, Func<TPattern, Routine?> attack, float delay = Breather)
        where TState : AbstractLevelState<TPattern, TStates>
        where TPattern : struct, Enum
        where TStates : struct, Enum
    {
        StopAttacks();
        attacks = StartRoutine(attacks_cr());

        IEnumerator<Wait> attacks_cr()
        {
            yield return WaitFor(delay);
            while (true)
            {
                yield return WaitUntil(() => tuning.CurrentState.patterns.Length > 0);
                var pattern = tuning.CurrentState.NextPattern();
                var running = attack(pattern);
                if (running is null)
                    Log.Info($"No pattern programmed for {pattern}");
                yield return running ?? WaitFor(Breather);
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>Ends the loop and whatever it waits for on the level. What runs beside it ends by <c>StopAllRoutines</c>.</summary>
    protected void StopAttacks() => attacks?.StopNested();

    /// <summary>One taunt for several phases.</summary>
    protected static IEnumerable<Taunt> Taunting(string portrait, string quote, params Enum[] phases)
    {
        var face = new Sprite(portrait);
        return phases.Select(phase => new Taunt(phase, face, quote));
    }

    /// <summary>What the boss has to say to those who lost in a phase, and its face meanwhile.</summary>
    /// <param name="quote">A key of the level's texts.</param>
    protected sealed class Taunt(Enum phase, Sprite portrait, string quote)
    {
        public Taunt(Enum phase, string portrait, string quote)
            : this(phase, new Sprite(portrait), quote)
        {
        }

        /// <summary>For a fight of one phase.</summary>
        public Taunt(string portrait, string quote)
            : this(OnePhase.Main, portrait, quote)
        {
        }

        public Enum Phase { get; } = phase;

        public Sprite Portrait { get; } = portrait;

        public string Quote { get; } = quote;
    }
}
