/*
 * Runs the house where a new game begins: it works out how far the slot has come, stores that as
 * HouseLines.Stage, and sets the rehearsal door and its curtain to match. On a first visit it
 * starts the host's dialogue by itself, and the FirstWeapon message sent from that dialogue opens
 * the way. HouseScene fills in the fields before the level starts, and the stage must be stored
 * before the door is set or a dialogue begins, since both read it. The door class below makes the
 * players vanish as they leave.
 */
namespace Game;

/// <summary>Where a new game begins, and where Zeduv Ovavev has a word for every step of the way.</summary>
public sealed class HouseLevel() : PeacefulLevel(Levels.House, LevelProperties.House.GetMode)
{
    public HouseZeduvOvavev hostDialoguePoint = null!;
    public SceneObject tutorialObject = null!;

    /// <summary>Hangs before the way to the rehearsal until there is something to rehearse.</summary>
    public Animator curtain = null!;

    /// <summary>
    /// The first arm that fits wins, so they run from the farthest stage back: a slot with the
    /// rehearsal done and two first-world bosses beaten is TwoBosses, not Rehearsed. The last arm
    /// reads the stage stored earlier, so New stays New until the first dialogue has changed it,
    /// and any other value becomes Met.
    /// </summary>
    private static HouseStage Progress => PlayerData.Data switch
    {
        var slot when slot.CheckLevelsHaveMinDifficulty([Levels.Devil], Mode.Hard) => HouseStage.DevilOnHard,
        var slot when slot.CountLevelsHaveMinDifficulty([.. companyLevels, .. world4BossLevels], Mode.Hard) > 0 => HouseStage.HardWin,
        { IsHardModeAvailable: true } => HouseStage.HardOpen,
        var slot when slot.CheckLevelsCompleted(world2BossLevels) => HouseStage.SecondWorld,
        var slot when slot.CheckLevelsCompleted(world1BossLevels) => HouseStage.FirstWorld,
        var slot when slot.CountLevelsCompleted(world1BossLevels) >= 2 => HouseStage.TwoBosses,
        { IsTutorialCompleted: true } => HouseStage.Rehearsed,
        _ => HouseLines.Stage == HouseStage.New ? HouseStage.New : HouseStage.Met,
    };

    protected override void WhenStarted()
    {
        base.WhenStarted();
        HouseLines.Stage = Progress;
        tutorialObject.Active = HouseLines.Stage != HouseStage.New;
        curtain.Play(tutorialObject.Active ? "Open" : "Shut");
        Dialogue.OnMessageEvent += OnDialogueMessageEvent;
    }

    protected override void OnTransitionInComplete()
    {
        // The scene turns autoplay off, so the music waits for this choice.
        if (PlayerData.Data.pianoAudioEnabled)
            AudioManager.PlayBGMPlaylistManually(false);
        else
            AudioManager.PlayBGM();
    }

    protected override void OnLevelStart()
    {
        // Later visits leave it to the players to walk up and talk.
        if (HouseLines.Stage == HouseStage.New)
            DoAfter(0.5f, hostDialoguePoint.BeginDialogue);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Pairs with WhenStarted; without it the event would go on calling a level that is gone.
        Dialogue.OnMessageEvent -= OnDialogueMessageEvent;
    }

    private void OnDialogueMessageEvent(string message, string metadata)
    {
        if (message != HouseLines.FirstWeapon)
            return;
        // The door must be there before the curtain parts. The delay of 0.15 matches the moment in
        // Bottle_Pop when the host sprays, since the same message sets off that clip.
        tutorialObject.Active = true;
        curtain.Play("Opening");
        DoAfter(0.15f, static () =>
        {
            AudioManager.Play("sfx_potion_poof");
            DialogueInteractionPoint.PowerUp();
        });
    }
}

/// <summary>The heroes are gone in a puff, and come out on the other side.</summary>
public sealed class HouseLevelTutorial : LevelDoor
{
    public Effect puff = null!;

    protected override float Delay => 0.2f;

    protected override void OnTaken()
    {
        AudioManager.Play("player_despawn");
        foreach (var player in World.FindAll<LevelPlayerController>())
        {
            // The puff needs the player's position, so it is made before the player is switched
            // off.
            puff.Create(player.center);
            player.SceneObject.Active = false;
        }
    }
}
