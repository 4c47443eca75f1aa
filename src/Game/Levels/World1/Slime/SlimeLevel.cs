using States = Game.LevelProperties.Slime.States;

namespace Game;

/// <summary>
/// The slime in the forest clearing. Small, it jumps about and punches; hurt, it swells and does the same with more weight. On Normal and
/// Hard it dies of that, and its own tombstone drops on it and carries on.
/// </summary>
public sealed partial class SlimeLevel : Level
{
    public SlimeLevelSlime smallSlime = null!;
    public SlimeLevelSlime bigSlime = null!;
    public SlimeLevelTombstone tombStone = null!;

    private LevelProperties.Slime properties = null!;
    private bool reachedBigSlimeState;

    public override Levels CurrentLevel => Levels.Slime;

    public override Scenes CurrentScene => Scenes.scene_level_slime;

    public override Sprite BossPortrait => Portraits[Phase];

    public override string BossQuote => Quotes[Phase];

    /// <summary>What the players lost to: the small slime, the big one or the tombstone.</summary>
    private int Phase => properties.CurrentState.stateName switch
    {
        States.BigSlime => 1,
        States.Tombstone => 2,
        _ => 0,
    };

    protected override void PartialInit()
    {
        properties = LevelProperties.Slime.GetMode(mode);
        Follow(properties);
        base.PartialInit();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        smallSlime.LevelInit(properties);
        bigSlime.LevelInit(properties);
        tombStone.LevelInit(properties);
    }

    protected override void OnLevelStart() => smallSlime.StartJump();

    protected override void OnStateChanged()
    {
        var state = properties.CurrentState;
        Log.Info($"STATE: {state.stateName}");

        // A hard blow may skip the big slime's phase: then it dies as soon as it has swollen.
        if (state.stateName is States.BigSlime or States.Tombstone)
        {
            reachedBigSlimeState = true;
            if (smallSlime.IsAlive)
                smallSlime.wantsToTransform = true;
        }
        if (state.stateName == States.Tombstone)
            bigSlime.DeathTransform();

        // Until it swells, the small slime keeps its own pace.
        if (!reachedBigSlimeState)
            smallSlime.CurrentPropertyState = state;
        bigSlime.CurrentPropertyState = state;
    }
}
