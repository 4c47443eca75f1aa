namespace Game;

/// <summary>A piece of the map that changes when levels are won. What the last win has changed waits to be shown to the players.</summary>
public abstract class AbstractMapLevelDependentEntity : AbstractSceneComponent
{
    public Levels[] _levels = [];

    /// <summary>Where the camera looks meanwhile, from where it stands.</summary>
    public Vector2 _cameraPosition;
    public bool panCamera;

    public enum State { Incomplete, Transitioning, Complete }

    /// <summary>Those who wait.</summary>
    public static List<AbstractMapLevelDependentEntity> RegisteredEntities { get; } = [];

    public State CurrentState { get; protected set; }

    public Vector2 CameraPosition => transform.Position2D + _cameraPosition;

    protected virtual bool ReactToGradeChange => false;

    protected virtual bool ReactToDifficultyChange => false;

    public void MapMeetCondition() => DoTransition();

    public abstract void OnConditionNotMet();

    /// <summary>As it looks before its transition.</summary>
    public abstract void OnConditionMet();

    public abstract void OnConditionAlreadyMet();

    /// <summary>Has to end with the state Complete.</summary>
    public abstract void DoTransition();

    protected virtual bool ValidateSucess() => PlayerData.Data.CheckLevelsCompleted(_levels);

    /// <summary>Whether the last run was of this level, and is news.</summary>
    protected virtual bool ValidateCondition(Levels level) => Level.Won && level == Level.PreviousLevel
        && (!Level.PreviouslyWon
            || (ReactToGradeChange && Level.PreviousGrade < Level.Grade)
            || (ReactToDifficultyChange && Level.PreviousDifficulty < Level.Difficulty));

    protected override void WhenStarted()
    {
        if (!ValidateSucess())
        {
            OnConditionNotMet();
        }
        else if (ValidateCondition(_levels[^1]))
        {
            OnConditionMet();
            RegisteredEntities.Add(this);
        }
        else
        {
            CurrentState = State.Complete;
            OnConditionAlreadyMet();
        }
    }

    protected override void WhenDestroyed() => RegisteredEntities.Remove(this);
}
