using static Game.LevelProperties.ZavirStagePlay;

namespace Game;

/// <summary>Is let down on a rope and stands in the way, until the wave takes it or shots open it on the star inside.</summary>
public sealed class ZavirStagePlayLevelMeteor : AbstractProjectile
{
    private const float RestHeight = 100, FliesY = 460, RockRise = 700;

    public Transform meteor = null!;
    public ParrySwitch star = null!;

    private Meteor tuning = null!;

    public enum State { Meteor, Hook, Leaving }

    public State state { get; private set; }

    /// <summary>From the left edge.</summary>
    public float spawnPosition { get; private set; }

    public override float ParryMeterMultiplier => 0.25f;

    protected override float DestroyLifetime => 0;

    public void Init(float place, Meteor properties)
    {
        (spawnPosition, tuning) = (place, properties);
        star.OnActivate += ParryStar;
        star.IsOffered = false;
        GiveHealth(tuning.meteorHP, OnMeteorDie);
        PlayHere("zavir_meteor_ascend_decend");
        EveryStep(seconds => Lift(transform, -seconds), () => transform.Position.Y <= Level.Current!.Ground + RestHeight);
    }

    protected override void WhenDead() => (state, spawnPosition) = (State.Leaving, 0);

    // Every step of the contact adds a climb, so the wave flings it.
    protected override void OnCollisionOther(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionOther(hit, phase);
        if (state == State.Meteor && hit.Get<ZavirStagePlayLevelWave>() is not null)
            StartRoutine(leave_cr(transform));
    }

    private void Lift(Transform piece, float seconds) => piece.AddPosition(0, tuning.meteorSpeed * seconds);

    private void OnMeteorDie()
    {
        if (state != State.Meteor)
            return;
        state = State.Hook;
        HurtsOnTouch = IsSolid = false;
        star.IsOffered = true;
        animator!.SetTrigger("OpenMeteor");
        PlayHere("zavir_meteor_open");
        PlayHere("zavir_meteor_ascend_decend");
        TweenValue(0, RockRise, 1, EaseUtils.EaseType.easeInSine, y => meteor.SetLocalPosition(y: y));

        // Opened on the way down, the star still ends at its height.
        var hookY = ZavirStagePlayScene.Top - tuning.hookMaxHeight;
        EveryStep(seconds => Lift(star.transform, star.transform.Position.Y < hookY ? seconds : 0), () => state != State.Hook);
    }

    private void ParryStar()
    {
        if (state != State.Hook)
            return;
        state = State.Leaving;
        star.animator!.SetTrigger("SpinStar");
        StartRoutine(leave_cr(star.transform));
    }

    private IEnumerator<Wait> leave_cr(Transform piece)
    {
        yield return EveryStep(seconds => Lift(piece, seconds), () => piece.Position.Y >= FliesY);
        Die();
    }
}
