/*
 * Runs a boss who throws bouncing eyeballs in volleys. loop_cr starts the attack animation and
 * waits on shots, which FireEyeball counts up, so a volley ends by count and not by time. Each
 * eyeball runs two routines side by side: x_cr carries it to the left edge and destroys it there,
 * y_cr bounces it, and OnCollisionGround tells y_cr through carY where the hand car is. Death has
 * two steps: Die stops the fight and starts the animation, OnDeathAnimComplete reports it.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>A dress pattern of tracing paper that nobody ever cut out. Her beads are eyes, and she bounces them along the line.</summary>
public sealed class TrainLevelPaleSpecter : AbstractTrainLevelBoss
{
    private const float FirstDelay = 2;

    public Transform eyeRoot = null!;
    public TrainLevelPaleSpecterEyeProjectile eyeTemplate = null!;

    private int shots;

    public override void LevelInit(LevelProperties.Train properties)
    {
        base.LevelInit(properties);
        Live(tuning.paleSpecter.health, Die);
    }

    public void FireEyeball()
    {
        PlayHere("train_palespector_attack");

        // The higher it bounces, the longer that takes.
        var (specter, r) = (tuning.paleSpecter, Chance.Value);
        // timeX is drawn apart from r: how long the crossing takes has no tie to the height.
        Vector2 time = new(specter.timeX.RandomFloat(), specter.timeY.GetFloatAt(r));
        // shots starts at 0 in each volley, so the first eyeball is unflipped, the second flipped,
        // and so on in turn.
        eyeTemplate.Create(eyeRoot.Position2D, time, specter.heightMax.GetFloatAt(r), flipped: shots % 2 == 1, specter.eyeHealth);
        shots++;
    }

    public void OnDeathAnimComplete()
    {
        ReportDeath();
        SceneObject.Destroy();
    }

    protected override void OnLevelIntro() => StartRoutine(loop_cr());

    private IEnumerator<Wait> loop_cr()
    {
        yield return PlayThrough("Intro");
        yield return WaitFor(FirstDelay);
        while (true)
        {
            shots = 0;
            animator!.Play("Attack_Start");
            // attackLoops counts pairs: a value of 3 waits for 6 eyeballs. Without calls to
            // FireEyeball this would wait for ever.
            yield return WaitUntil(() => shots >= 2 * tuning.paleSpecter.attackLoops);
            animator.SetTrigger("Continue");
            yield return WaitForEndOf("Attack_End");
            yield return WaitFor(tuning.paleSpecter.hesitate);
        }
    }

    private void Die()
    {
        Get<LevelBossDeathExploder>()!.StartExplosion();
        TakesHits = false;
        // Ends loop_cr, which would otherwise start another attack over the death animation.
        StopAllRoutines();
        animator!.Play("Death");
        PlayHere("train_palespector_death");
    }
}

public sealed class TrainLevelPaleSpecterEyeProjectile : AbstractProjectile
{
    private const float FRAME_TIME = 1 / 24f, EndX = -740, AboveCar = 20;

    public Effect effectTemplate = null!;
    public Transform sprite = null!;

    private Vector2 time;
    private float end;
    private float? carY;

    /// <param name="time">For its whole way to the left, and for one rise or fall.</param>
    public TrainLevelPaleSpecterEyeProjectile Create(Vector2 position, Vector2 time, float top, bool flipped, float health)
    {
        var eye = this.CopyAt(position);
        (eye.time, eye.end) = (time, top);
        eye.GiveHealth(health, eye.Die);
        eye.sprite.SetScale(flipped ? -1 : 1, 1);
        return eye;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(x_cr());
        StartRoutine(y_cr());
    }

    protected override void OnCollisionGround(SceneObject hit, CollisionPhase phase)
    {
        // A touch on the way up is recorded too, and y_cr clears it at the top. The extra 20 puts
        // the eyeball above the car's own position.
        if (phase == CollisionPhase.Enter && hit.Get<TrainLevelPlatform>() is not null)
            carY = hit.Transform.Position.Y + AboveCar;
    }

    private IEnumerator<Wait> x_cr()
    {
        yield return TweenPositionX(transform.Position.X, EndX, time.X, EaseType.linear);
        SceneObject.Destroy();
    }

    private IEnumerator<Wait> y_cr()
    {
        var startPos = transform.Position.Y;
        // start is the height of the last bounce, startPos that of the first. The fall is aimed at
        // startPos even after a bounce on the car, so an eyeball that leaves the car comes down to
        // its old level.
        for (var start = startPos; ;)
        {
            PlayHere("train_palespector_eye_bounce");
            for (var t = 0f; t < time.Y; t += BrimbleTime.FixedDelta)
            {
                transform.SetPosition(y: Ease(EaseType.easeOutSine, start, end, t / time.Y));
                yield return Wait.Step;
            }

            // Only one that comes down lands on the car: on the way up it just passes.
            carY = null;
            for (var t = 0f; t < time.Y && carY is null; t += BrimbleTime.FixedDelta)
            {
                transform.SetPosition(y: Ease(EaseType.easeInSine, end, startPos, t / time.Y));
                yield return Wait.Step;
            }
            // Sets the exact height, which the loop stops just short of. With the car at -250,
            // carY is -230, and the next rise starts from there.
            transform.SetPosition(y: start = carY ?? startPos);
            effectTemplate.Create(transform.Position);
            // The height rests during these two waits, while x_cr carries on sideways.
            yield return WaitFor(FRAME_TIME);
            transform.SetScale(y: 0.5f);
            yield return WaitFor(FRAME_TIME);
            transform.SetScale(y: 1);
        }
    }
}
