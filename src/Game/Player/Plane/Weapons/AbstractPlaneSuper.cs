/*
 * Takes a super through Intro, Countdown and Ending. Create copies the template, sets the player
 * and calls StartSuper, which holds the game, pauses the player and changes the music. A subclass
 * calls StartCountdown when its opening is over, which undoes all that, and Fire when it goes off.
 * Until Fire, Withdraw removes the super if its player leaves or is replaced.
 */
using Phase = Game.PlanePlayerWeaponManager.States.Super;

namespace Game;

/// <summary>A super art of the air: it stops the whole game for its opening, then the player flies on until it goes off.</summary>
public abstract class AbstractPlaneSuper : AbstractCollidableObject
{
    private const float MusicReturnTime = 4;

    public SceneObject brimble = null!;
    public SceneObject tolvar = null!;

    private Routine? listening;

    public Phase State { get; private set; } = Phase.Intro;

    protected PlanePlayerController player { get; private set; } = null!;

    protected DamageDealer? damageDealer { get; set; }

    protected override bool allowCollisionPlayer => false;

    public AbstractPlaneSuper Create(PlanePlayerController player)
    {
        var super = InstantiateTemplate<AbstractPlaneSuper>()!;
        super.player = player;
        (player.id == PlayerId.PlayerOne ? super.tolvar : super.brimble).Active = false;
        // Needs player to be set already, as it subscribes to its events and takes its position.
        super.StartSuper();
        return super;
    }

    protected virtual void StartSuper()
    {
        // The opening must play on while the game is held: in PlaneSuperBomb its end is what leads
        // to StartCountdown.
        Get<AnimationHelper>()!.IgnoreGlobal = true;
        PauseManager.Hold(this);
        listening = StartRoutine(AbstractPlayerController.listen_cr());
        PlayerManager.OnPlayerLeaveEvent += OnPlayerLeave;
        player.OnReplacedEvent += Withdraw;
        player.PauseAll();
        AudioManager.HandleSnapshot("Super", 0.1f);
        AudioManager.ChangeBGMPitch(1.3f, 1.5f);
        AudioManager.Play("player_super_beam_start");
        transform.Position = player.transform.Position;
    }

    protected void StartCountdown()
    {
        AudioManager.SnapshotReset(SceneLoader.SceneName, MusicReturnTime);
        AudioManager.ChangeBGMPitch(1, MusicReturnTime);
        listening?.Stop();
        PauseManager.LetGo(this);
        ShowPlayer();
        Get<AnimationHelper>()!.IgnoreGlobal = false;
        State = Phase.Countdown;
    }

    protected void Fire() => State = Phase.Ending;

    protected void ShowPlayer()
    {
        if (player.IsAlive)
            player.UnpauseAll(forced: true);
    }

    /// <summary>Its player has left, or is somebody else now. What has gone off already burns out.</summary>
    protected virtual void Withdraw()
    {
        if (State == Phase.Ending)
            return;
        // During the opening the music is still changed and the player paused. WhenDestroyed only
        // lets go of the hold, so StartCountdown has to undo the rest first.
        if (State == Phase.Intro)
            StartCountdown();
        SceneObject.Active = false;
        SceneObject.Destroy();
    }

    protected override void EachFrame() => damageDealer?.Update();

    /// <summary>
    /// Without a damageDealer, which a subclass sets, a touch does nothing.
    /// </summary>
    protected override void OnCollisionEnemy(SceneObject hit, CollisionPhase phase) => damageDealer?.DealDamage(hit);

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        PlayerManager.OnPlayerLeaveEvent -= OnPlayerLeave;
        player?.OnReplacedEvent -= Withdraw;
        PauseManager.LetGo(this);
    }

    private void OnPlayerLeave(PlayerId id)
    {
        if (id == player.id)
            Withdraw();
    }
}
