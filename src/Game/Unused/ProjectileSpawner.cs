/*
 * Creates shots from a template while it is started, a level is current and there are players. The
 * level's start event calls OnStart; OnStop halts the firing but keeps the time already counted.
 */
namespace Game;

/// <summary>Fires at a steady pace from the start of the level on. No scene has one yet.</summary>
public sealed class ProjectileSpawner : AbstractPausableComponent
{
    public Type type;
    public float delay = 1;
    public float speed = 500;
    public bool parryable;
    public float stoneTime;
    public BasicProjectile? projectileTemplate;
    public float angle;

    private float timer;
    private bool started;

    public enum Type
    {
        Straight,
        Aimed,
    }

    public void OnStart() => started = true;

    public void OnStop() => started = false;

    protected override void WhenStarted() => Level.Current?.OnLevelStartEvent += OnStart;

    protected override void EachFrame()
    {
        if (!started || Level.Current is null || PlayerManager.Count == 0 || projectileTemplate is null)
            return;
        // The shot falls in the frame after the timer reaches the delay: with a delay of 1 and
        // frames of 0.25, every fifth frame fires. A delay of 0 fires each frame.
        if (timer < delay)
        {
            timer += BrimbleTime.Delta;
            return;
        }
        timer = 0;
        // With no player to aim at, the last angle stays.
        if (type == Type.Aimed && PlayerManager.GetNext() is { } player)
            angle = transform.Position2D.AngleTo(player.transform.Position2D);
        var shot = projectileTemplate.Create(transform.Position2D, angle, speed);
        if (parryable)
            shot.SetParryable(true);
        if (stoneTime > 0)
            shot.SetStoneTime(stoneTime);
    }
}
