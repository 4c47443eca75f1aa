/*
 * Walks the body back and forth and relays events among head, chest and hatch. IntroEnded hands
 * itself to each part, a part that breaks calls PrimaryDied, and once none is left in its primary
 * state the chest brings out the heart, whose loss is passed on by HeartDied. The end goes through
 * OnDeathDance, which leads on to a next phase only if TriggerPhaseTwo has stored a callback.
 */
namespace Game;

/// <summary>The walking boxes. They cannot be hurt; they carry the three parts that can, and act for all of them.</summary>
public sealed class RobotLevelRobot : LevelProperties.Robot.Entity
{
    private const string Laughter = "robot_vocals_laugh";
    private const float WalkDuration = 4;
    private const int LaughsInAHundred = 26;

    /// <summary>Where it stands, and where it backs to when somebody gets behind it.</summary>
    public Vector2[] walkingPositions = [];

    public RobotLevelRobotHead head = null!;
    public RobotLevelRobotChest chest = null!;
    public RobotLevelRobotHatch hatch = null!;

    private bool introEnded;
    private float walkTime;
    private Action? callback;

    public LevelProperties.Robot.State tuning => properties.CurrentState;

    private RobotLevelRobotBodyPart[] parts => [head, chest, hatch];

    public void IntroEnded()
    {
        PlayHere(Laughter);
        introEnded = true;
        foreach (var part in parts)
            part.InitBodyPart(this);
    }

    public void PrimaryDied()
    {
        PlayHere("robot_vocals_angry");
        animator!.Play("Pilot_Rage");
        foreach (var part in parts)
            part.OnPrimaryDeath();
        // A part changes its state before it calls PrimaryDied, so the third break already counts
        // itself here, and the heart starts just once.
        if (Array.TrueForAll(parts, static part => part.current != RobotLevelRobotBodyPart.State.primary))
            chest.OnSecondaryDeath();
    }

    public void HeartDied() => properties.DealDamageToNextNamedState();

    public void MaybeLaugh()
    {
        // The roll leaves out its upper bound, so 0 to 25 pass out of 0 to 99.
        if (Chance.Int(0, 100) >= LaughsInAHundred || AudioManager.CheckIfPlaying(Laughter))
            return;
        PlayHere(Laughter);
        animator!.Play("Pilot_Laugh");
    }

    /// <param name="callback">Called when the head is off.</param>
    public void TriggerPhaseTwo(Action callback)
    {
        this.callback = callback;
        animator!.Play("Phase2 Transition");
    }

    public void OnDeathDance()
    {
        animator!.Play("Death Dance");
        SetSolidWithChildren(false);
        foreach (var part in parts)
            part.Die();
        if (callback is null)
            return;
        Get<LevelBossDeathExploder>()!.StartExplosion();
        callback();
    }

    public void StopBursting() => Get<LevelBossDeathExploder>()!.StopExplosions();

    protected override void OnLevelIntro()
    {
        PlayHere("robot_intro");
        animator!.Play("Intro");
    }

    // On Easy the heart is the end of it.
    protected override void OnBossDeath()
    {
        // A stored callback means the next phase has been asked for, so this shorter ending is
        // left out.
        if (callback is not null)
            return;
        OnDeathDance();
        animator!.Play("Head_Beaten");
        Succumb();
    }

    protected override void EachFrame()
    {
        if (!introEnded)
            return;
        var isPassed = false;
        foreach (var player in PlayerManager.Living)
            isPassed |= player.center.X > transform.Position.X;
        // Counts up while any living player is to the right and down otherwise, so a change midway
        // turns it round where it is. One second up from zero gives 1 / 4 of the way.
        walkTime = Math.Clamp(walkTime + (isPassed ? 1 : -1) * LocalDeltaTime, 0, WalkDuration);
        transform.Position2D = Vector2.Lerp(walkingPositions[0], walkingPositions[1], walkTime / WalkDuration);
    }
}
