namespace Game;

/// <summary>Makes its object something that can be hurt: hits become events for whoever keeps the health.</summary>
public class DamageReceiver : AbstractPausableComponent
{
    public static bool DEBUG_DO_MEGA_DAMAGE { get; private set; }

    // A super art's hit holds the victim's picture for a moment and shakes the view.
    private const float ENEMY_HIT_PAUSE_TIME = 0.15f;
    private const float ShakeAmount = 10, ShakeTime = 0.6f;

    public Type type;

    /// <summary>Further animations that a super art's hit holds.</summary>
    public AnimationHelper[] animatorsEffectedByPause = [];

    private AnimationHelper? animHelper;

    public enum Type
    {
        Enemy,
        Player,
        Other,
    }

    public delegate void OnDamageTakenHandler(DamageDealer.DamageInfo info);

    public event OnDamageTakenHandler? OnDamageTaken;

    /// <summary>Bosses that move by code stand still as long.</summary>
    public bool IsHitPaused { get; private set; }

    public static void Debug_ToggleMegaDamage()
    {
        DEBUG_DO_MEGA_DAMAGE = !DEBUG_DO_MEGA_DAMAGE;
        Log.Info($"DEBUG CONSOLE: player.megaDamage <color=\"{(DEBUG_DO_MEGA_DAMAGE ? "green" : "red")}\">{DEBUG_DO_MEGA_DAMAGE}</color>");
    }

    public virtual void TakeDamage(DamageDealer.DamageInfo info)
    {
        if (!Enabled || OnDamageTaken is null)
            return;
        if (DEBUG_DO_MEGA_DAMAGE && type != Type.Player)
            info.damage *= 10;
        OnDamageTaken(info);
        if (type != Type.Player && info.damageSource == DamageDealer.DamageSource.Super && SceneObject.ActiveInHierarchy)
            StartRoutine(pauseAnim_cr());
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        animHelper = animator?.Get<AnimationHelper>();
        if (type != Type.Other)
            SceneObject.Tag = type.ToString();
    }

    // Hiding ends the routine that would let go: it would come back frozen.
    protected override void WhenDisabled()
    {
        if (IsHitPaused && !SceneObject.ActiveInHierarchy)
            Hold(false);
    }

    private IEnumerator<Wait> pauseAnim_cr()
    {
        Hold(true);
        BrimbleLevelCamera.Current?.Shake(ShakeAmount, ShakeTime);
        yield return BrimbleTime.WaitForSeconds(this, ENEMY_HIT_PAUSE_TIME);
        Hold(false);
    }

    private void Hold(bool held)
    {
        IsHitPaused = held;
        animator?.Enabled = !held;
        animHelper?.Speed = held ? 0 : 1;
        foreach (var helper in animatorsEffectedByPause)
        {
            helper.animator?.Enabled = !held;
            helper.Speed = held ? 0 : 1;
        }
    }
}

/// <summary>A collider that stands for a receiver elsewhere in the object's tree.</summary>
public sealed class DamageReceiverChild : AbstractSceneComponent
{
    public DamageReceiver? receiver;

    public DamageReceiver? Receiver => receiver.IsAlive ? receiver : null;

    protected override void WhenStarted()
    {
        if (receiver.IsAlive)
            SceneObject.Tag = receiver.SceneObject.Tag;
    }
}
