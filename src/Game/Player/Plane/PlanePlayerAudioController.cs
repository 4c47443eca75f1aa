/*
 * Plays the engine that both aeroplanes share as a single loop and bends its pitch after a hit.
 * Events hooked up on awake drive it: a revive starts the loop again, damage runs the sag, a death
 * lets the pitch recover. The loop goes by name, so either player may find it running already, and
 * neither may stop it while the other lives.
 */
namespace Game;

/// <summary>The engine, which both aeroplanes share. It sags after a hit, the lower the fewer hearts are left.</summary>
public sealed class PlanePlayerAudioController : AbstractPlanePlayerComponent
{
    private const string Engine = "player_plane_engine";
    private const float SagTime = 0.4f, LowTime = 1, RecoveryTime = 1;

    private Routine? sag;

    protected override void OnAwake()
    {
        base.OnAwake();
        player.damageReceiver.OnDamageTaken += OnDamageTaken;
        player.stats.OnPlayerDeathEvent += OnDeath;
        player.OnReviveEvent += _ => StartEngine();
    }

    protected override void WhenStarted() => StartEngine();

    private static void StartEngine()
    {
        if (!AudioManager.CheckIfPlaying(Engine))
            AudioManager.PlayLoop(Engine);
    }

    private void OnDeath(PlayerId id)
    {
        AudioManager.ChangeSFXPitch(Engine, 1, RecoveryTime);
        // A partner who isn't there counts as a dead one.
        if (PlayerManager.GetPartner(id) is not { IsDead: false })
            AudioManager.Stop(Engine);
    }

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (info.damage <= 0)
            return;
        AudioManager.Play(Sfx.Player_Plane_Hit);
        // A sag still under way would raise the pitch in the midst of the new one.
        sag?.Stop();
        if (player.stats.Health > 0)
            sag = StartRoutine(sag_cr());
    }

    private IEnumerator<Wait> sag_cr()
    {
        // With two hearts left the pitch sinks to 0.35 within 0.4 seconds. The wait of one second
        // counts from the start of that fall, and the climb back to 1 takes another.
        var (crack, pitch) = player.stats.Health switch
        {
            1 => ("player_damage_crack_level4", 0.3f),
            2 => ("player_damage_crack_level3", 0.35f),
            3 => ("player_damage_crack_level2", 0.4f),
            _ => ("player_damage_crack_level1", 0.5f),
        };
        PlayHere(crack);
        AudioManager.ChangeSFXPitch(Engine, pitch, SagTime);
        yield return WaitFor(LowTime);
        AudioManager.ChangeSFXPitch(Engine, 1, RecoveryTime);
    }
}
