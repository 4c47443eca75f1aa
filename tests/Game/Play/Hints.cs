namespace Game.Tests;

/// <summary>
/// What the test player must be told about one level, because no eyes can see it. It stands in the level's test folder in a file whose
/// name ends in Hints.cs, where the film tool finds it too. Every try gets a new one, so it may remember things.
/// </summary>
public class Hints(Scenes scene)
{
    public Scenes Scene => scene;

    public string Name => GetType().Name.Replace("Hints", "");

    private static IEnumerable<Hints> All => typeof(Hints).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Hints)) && type is { IsAbstract: false, IsNested: false })
        .Where(static type => type.GetConstructor([]) is not null)
        .Select(static type => (Hints)Activator.CreateInstance(type)!);

    // What the level is

    /// <summary>The difficulties that it has.</summary>
    public virtual Level.Mode[] Modes => Enum.GetValues<Level.Mode>();

    /// <summary>It is won, or left by its door. Without an end it is played for a minute.</summary>
    public virtual bool HasEnd => true;

    public virtual bool IdlePlayerLoses => true;

    /// <summary>No where something else than the players is at stake.</summary>
    public virtual bool LosingIsDying => true;

    /// <summary>The longest that it may take.</summary>
    public virtual float Seconds => 400;

    /// <summary>The scene after a victory; none if any will do.</summary>
    public virtual Scenes? SceneAfter => Level.Current is { GoesToWinScreen: true } ? Scenes.scene_win : null;

    /// <summary>For levels whose phases are no states of the tuning: what it is now. Each change begins a phase.</summary>
    public virtual string? Phase => null;

    /// <summary>The phases after the first that a victory passes, in their order; unless told, the marks on the death screen.</summary>
    public virtual IEnumerable<string> PhasesOf(Level.Mode mode) =>
        Level.Current is { type: Level.Type.Battle, timeline: { } timeline }
            ? timeline.events.Where(static mark => mark.percentage is > 0 and < 1).Select(static mark => mark.name)
            : [];

    /// <summary>Words of warnings that the level writes on purpose.</summary>
    public virtual string[] UsualWarnings => [];

    /// <summary>For what is meant to go on behind the pause menu.</summary>
    public virtual bool MovesInPause(SceneObject thing) => false;

    /// <summary>For a level that asks the slot where it is or how hard: before its scene is loaded.</summary>
    public virtual void Prepare(PlayerData slot, Level.Mode mode) { }

    // What to fear

    /// <summary>Where something is about to strike, as any player sees it coming.</summary>
    public virtual IEnumerable<Rect> Announced() => [];

    /// <summary>For what loops or weaves, as a player learns it: where it will be in so many seconds. The eyes foresee only arcs.</summary>
    public virtual Func<float, Vector2>? PathOf(Collider collider) => null;

    /// <summary>Unless told, whatever has a damage dealer for players, or passes its contacts to one.</summary>
    public virtual bool Hurts(Collider collider) => Hazards.Hurts(collider.SceneObject);

    /// <summary>Whether to parry this pink thing in passing. Switches are parried only on an errand.</summary>
    public virtual bool Tempts(Component pink) => pink is not ParrySwitch or PlayerDeathParrySwitch;

    // What to want

    /// <summary>The highest is shot at, the nearest of equals; 0 never. Unless told, parts of the boss 2 and other enemies 1.</summary>
    public virtual int Worth(DamageReceiver target) =>
        target.type != DamageReceiver.Type.Enemy ? 0
        : target.Get<AbstractLevelEntity>() is { } entity && IsBossPart(entity.GetType()) ? 2
        : 1;

    public virtual bool HoldsFire => false;

    /// <summary>Player two is no help, so what two have to do together is given up after a while.</summary>
    public bool IsLeftAlone { get; set; }

    /// <summary>Asked all the time; it goes before the route and the fight for as long as there is one.</summary>
    public virtual Errand? Now(AbstractPlayerController player) => null;

    /// <summary>Hands off the buttons, for a fall that is meant: it would always try to save itself.</summary>
    public virtual bool LetsGo(AbstractPlayerController player) => false;

    /// <summary>The way through a stage or a course, one errand after another. Each is asked for when the one before is done.</summary>
    public virtual IEnumerable<Errand> Route() => [];

    /// <summary>For players who are neither on foot nor in the aeroplane.</summary>
    public virtual UnderstudyBody? BodyOf(AbstractPlayerController player) =>
        player is LevelPlayerController walker ? new BodyOnFoot(walker)
        : player.mode == PlayerMode.Plane ? new BodyInPlane(player)
        : null;

    /// <summary>The scene's own, of several those with the shortest name, or plain ones; never a test's nested ones.</summary>
    public static Hints For(Scenes scene) => All
        .Where(hints => hints.Scene == scene)
        .MinBy(static hints => hints.GetType().Name.Length) ?? new Plain(scene);

    /// <summary>Others for a scene than its usual ones, by the name of their class up to "Hints".</summary>
    /// <exception cref="FormatException">It tells what there is.</exception>
    public static Hints Named(string name, Scenes scene)
    {
        Hints[] known = [.. All.Where(hints => hints.Scene == scene)];
        return Array.Find(known, hints => hints.Name == name)
            ?? throw new FormatException($"{scene} has only the hints {string.Join(", ", known.Select(static hints => hints.Name))}.");
    }

    /// <summary>Those on stage that are in one of these states.</summary>
    protected static IEnumerable<T> InState<T>(params string[] states)
        where T : AbstractSceneComponent => World.FindAll<T>().Where(actor => states.Any(state => actor.animator!.IsIn(state)));

    private static bool IsBossPart(Type? type) => type is not null
        && ((type.IsGenericType && type.GetGenericTypeDefinition() == typeof(AbstractLevelEntity<>)) || IsBossPart(type.BaseType));

    private sealed class Plain(Scenes scene) : Hints(scene)
    {
        public override bool HasEnd => Level.Current is { type: Level.Type.Battle, timeline: not null };
    }
}
