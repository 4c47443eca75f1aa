namespace Game;

/// <summary>A piece with one look before and another after, and a puff of smoke between them.</summary>
public abstract class AbstractMapChangingEntity : AbstractMapLevelDependentEntity
{
    protected const float PoofTime = 0.25f;

    public SceneObject ToEnable = null!;
    public SceneObject ToDisable = null!;
    public Effect poofTemplate = null!;

    public override void OnConditionNotMet() => (ToEnable.Active, ToDisable.Active) = (false, true);

    public override void OnConditionMet() => OnConditionNotMet();

    public override void OnConditionAlreadyMet() => (ToEnable.Active, ToDisable.Active) = (true, false);

    public override void DoTransition()
    {
        CurrentState = State.Transitioning;
        poofTemplate.Create(new(CameraPosition, 0), new(Map.Unit, Map.Unit, 1));
        StartRoutine(transition_cr());
    }

    protected abstract IEnumerator<Wait> transition_cr();
}

/// <summary>A tab is pulled: what stood in the way folds flat, or a bridge rises.</summary>
public class MapLevelDependentObstacle : AbstractMapChangingEntity
{
    private const float FlashTime = 0.04f;
    private const int Flashes = 4;

    public Material flashMaterial = Material.Lit;

    /// <summary>Only the new look flashes, or only the old one. Otherwise both do.</summary>
    public bool seeEnableOnlyDuringTransition, seeDisabledOnlyDuringTransition;

    protected override IEnumerator<Wait> transition_cr()
    {
        AudioManager.Play("world_level_bridge_building_poof");
        animator!.Play("Pull");
        yield return BrimbleTime.WaitForSeconds(this, PoofTime);
        (ToEnable.Active, ToDisable.Active) = (!seeDisabledOnlyDuringTransition, !seeEnableOnlyDuringTransition);
        var renderers = GetAllInChildren<Renderer>(inactiveToo: true);
        for (var i = 0; i <= 2 * Flashes; i++)
        {
            foreach (var renderer in renderers)
                renderer.Material = i % 2 == 1 ? flashMaterial : Material.Normal;
            yield return BrimbleTime.WaitForSeconds(this, FlashTime);
        }

        OnConditionAlreadyMet();
        CurrentState = State.Complete;
    }
}

/// <summary>Opened by whichever of its levels is won first.</summary>
public sealed class SharedMapGate : MapLevelDependentObstacle
{
    protected override bool ValidateSucess() => PlayerData.Data.CountLevelsCompleted(_levels) > 0;

    protected override bool ValidateCondition(Levels level) =>
        PlayerData.Data.CountLevelsCompleted(_levels) == 1
        && base.ValidateCondition(Array.Find(_levels, PlayerData.Data.CheckLevelCompleted));
}

/// <summary>The property cupboard, whose lamp burns once its gift is won.</summary>
public sealed class MapLevelMausoleumEntity : AbstractMapChangingEntity
{
    private const float ShowTime = 0.36f;

    public Super superUnlock;

    protected override bool ValidateSucess() =>
        PlayerData.Data.IsUnlocked(PlayerId.PlayerOne, superUnlock) && PlayerData.Data.IsUnlocked(PlayerId.PlayerTwo, superUnlock);

    protected override bool ValidateCondition(Levels level) => Level.Won && level == Level.PreviousLevel;

    protected override IEnumerator<Wait> transition_cr()
    {
        yield return BrimbleTime.WaitForSeconds(this, PoofTime);
        OnConditionAlreadyMet();
        yield return BrimbleTime.WaitForSeconds(this, ShowTime);
        CurrentState = State.Complete;
    }
}

/// <summary>Nobody watches this one change, as the story tells of it.</summary>
public sealed class MapLevelDependentLook : Component
{
    public Levels level;
    public SceneObject before = null!, after = null!;

    protected override void WhenStarted() =>
        (after.Active, before.Active) = (PlayerData.Data.CheckLevelCompleted(level), !PlayerData.Data.CheckLevelCompleted(level));
}

/// <summary>Nobody wins a rehearsal, so this opens its bridge: the first time the players come back from their flying lesson.</summary>
public sealed class MapShmupTutorialBridgeActivator : Component
{
    /// <summary>It has to start before this does.</summary>
    public MapLevelDependentObstacle blueprintObstacle = null!;
    public float DoTransitionDelay = 1.5f;
    public int dialogueVariableID = 5;

    protected override void WhenStarted()
    {
        if (PlayerData.Data.IsFlyingTutorialCompleted)
        {
            blueprintObstacle.OnConditionAlreadyMet();
            return;
        }

        blueprintObstacle.OnConditionNotMet();
        if (Level.PreviousLevel != Levels.ShmupTutorial)
            return;
        PlayerData.Data.IsFlyingTutorialCompleted = true;
        Dialogue.Set(dialogueVariableID, 1);
        PlayerData.SaveCurrentFile();
        StartRoutine(transition_cr());
    }

    private IEnumerator<Wait> transition_cr()
    {
        yield return BrimbleTime.WaitForSeconds(this, DoTransitionDelay);
        blueprintObstacle.DoTransition();
    }
}
