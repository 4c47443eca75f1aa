/*
 * Answers the events of the motor, the weapons, the damage receiver and the player controller, to
 * which WhenStarted subscribes these handlers. Each one plays a state or sound, spawns an effect
 * or sets an animator flag at once, while the steady state is fed by EachFrame. They share the
 * super and hitAnimation flags and the renderer's visibility, so whatever hides the player needs a
 * counterpart that shows it again.
 */
namespace Game;

/// <summary>What is seen and heard in the moment in which something happens to the player.</summary>
public partial class LevelPlayerAnimationController
{
    private const float HitShake = 20, HitShakeTime = 0.6f;
    private const int CracksFromHealth = 5;

    private void OnDamageTaken(DamageDealer.DamageInfo info)
    {
        if (player.stats.SuperInvincible)
            return;
        BrimbleLevelCamera.Current?.Shake(HitShake, HitShakeTime);
        AudioManager.Play("Player_Hit");
        ShowHit();
        // While this is set, ShowDirections does not report turning. It is cleared by the clip's
        // own end, or by EachFrame once no hit state is playing.
        hitAnimation = true;
    }

    protected virtual void ShowHit()
    {
        // The crack gets worse as health falls: 4 left plays level1 and 1 left plays level4. At 0,
        // or at 5 and more, there is none.
        if (player.stats.Health is > 0 and < CracksFromHealth and var health)
            AudioManager.Play($"player_damage_crack_level{CracksFromHealth - health}");

        // The motor has already thrown the player up.
        animator!.Play(animator.GetBool(nameof(Booleans.Grounded)) ? "Hit.Hit_Ground" : "Hit.Hit_Air");
        hitEffect?.Create(player.center, transform.LocalScale);
    }

    private void OnGrounded()
    {
        // Touching the floor before the level has started, or without a level, makes neither sound
        // nor dust.
        if (Level.Current is not { Started: true })
            return;
        AudioManager.Play("Player_Grounded");
        groundedEffect?.Create(transform.Position, transform.LocalScale);
    }

    private void OnDashStart()
    {
        if (charm != Charm.charm_smoke_dash)
            return;
        renderer.Enabled = false;
        smokeDashEffect?.Create(player.center);
    }

    private void OnDashEnd()
    {
        if (charm != Charm.charm_smoke_dash)
            return;
        renderer.Enabled = true;
        smokeDashEffect?.Create(player.center);
    }

    private void OnParryStart()
    {
        // During a super the player's own picture is hidden, so no parry is posed.
        if (super)
            return;
        if (charm == Charm.charm_parry_plus)
            Set(Booleans.HasParryCharm, true);
        // OnParrySuccess takes both charm flags back, so they are set anew at each parry. The
        // attack pose is left out once the attack parry is used up.
        if (charm == Charm.charm_parry_attack && !player.parryController.AttackParryUsed)
            Set(Booleans.HasParryAttack, true);
        animator!.SetTrigger(nameof(Triggers.OnParry));
    }

    private void OnEx()
    {
        // Only the signs count: (0, 1) is Up, (-1, 1) is Diagonal_Up, and a y of 0 is Forward
        // whatever x is. In the air, (1, -1) plays Ex.Diagonal_Down_Air.
        var direction = (player.motor.LookDirection.x.value, player.motor.LookDirection.y.value) switch
        {
            (0, > 0) => "Up",
            (not 0, > 0) => "Diagonal_Up",
            (not 0, < 0) => "Diagonal_Down",
            (0, < 0) => "Down",
            _ => "Forward",
        };
        if (IsExHeard(direction))
            AudioManager.Play("player_ex_forward_ground");
        animator!.Play($"Ex.{direction}_{(player.motor.Grounded ? "Ground" : "Air")}");
    }

    protected virtual bool IsExHeard(string direction) => true;

    private void OnSuper()
    {
        Log.Info($"Super: {player.stats.Loadout?.super}");
        super = true;
        // OnSuperEnd shows the picture again, and OnReplaced calls it too in case the super never
        // got that far.
        renderer.Enabled = false;
    }

    /// <summary>He may be hidden by a dash or a super art, be in gold, or show a charm that the next one lacks.</summary>
    private void OnReplaced()
    {
        OnSuperEnd();
        OnParrySuccess();
        SetOldMaterial();
    }

    private void OnSuperEnd()
    {
        super = false;
        renderer.Enabled = true;
        ResetSpriteProperties();
    }
}
