/*
 * Plays the boss's first stage at the right: an intro, meteor and peashot attacks begun by a
 * caller, and an exit that brings on the left-side dragon. Each attack is a routine that sets
 * state when it starts and puts it back to Idle after its hesitate time. The Start methods don't
 * look at state, so a caller has to wait for Idle itself. Routines and animator work in step: the
 * code sets triggers and then waits for named animation states, so those names must match the
 * animator's. FireMeteor relies on two fields that meteor_cr fills beforehand.
 */
using static Game.EaseUtils;

namespace Game;

/// <summary>Old Kite as he first hangs in the wind, at the right.</summary>
public sealed class DragonLevelDragon : LevelProperties.Dragon.Entity
{
    private const float Retreat = 500, DashEnd = -1300;

    public Transform mouthRoot = null!, peashotRoot = null!, smokeRoot = null!;
    public DragonLevelMeteor meteorTemplate = null!;
    public DragonLevelPeashot peashotTemplate = null!;
    public DragonLevelPeashotFlash peashotFlash = null!;
    public Effect smokeTemplate = null!;

    /// <summary>Himself, far off, on his way to the other side.</summary>
    public DragonLevelDash dash = null!;

    public DragonLevelLeftSideDragon leftSideDragon = null!;

    private LevelProperties.Dragon.Meteor currentMeteorProperties = null!;
    private DragonLevelMeteor.State meteorState;

    public enum State { Init, Idle, Meteor, Peashot }

    public State state { get; private set; }

    public void StartMeteor() => StartRoutine(meteor_cr(tuning.meteor));

    public void StartPeashot() => StartRoutine(peashot_cr(tuning.peashot));

    public void Leave() => StartRoutine(leave_cr());

    /// <summary>
    /// Uses the tuning and direction that meteor_cr stored last, so it must come after a letter of
    /// the pattern has been read. Both becomes two meteors, one Up and one Down; any other state
    /// gives one.
    /// </summary>
    public void FireMeteor()
    {
        PlayHere("level_dragon_left_dragon_meteor_spit");
        DragonLevelMeteor.State[] ways =
            meteorState == DragonLevelMeteor.State.Both ? [DragonLevelMeteor.State.Up, DragonLevelMeteor.State.Down] : [meteorState];
        foreach (var way in ways)
            meteorTemplate.CopyAt(mouthRoot.Position2D).Init(currentMeteorProperties, way);
    }

    public void SpawnSmokeFX() => smokeTemplate.Create(smokeRoot.Position);

    protected override void OnLevelIntro() => StartRoutine(intro_cr());

    protected override void OnBossDeath()
    {
        animator!.Play("Death");
        Succumb();
    }

    private IEnumerator<Wait> intro_cr()
    {
        PlayLoopHere("level_dragon_left_dragon_peashot_idle_loop");
        PlayHere("level_dragon_left_dragon_intro");
        yield return PlayThrough("Intro");
        yield return WaitFor(0.6f);
        state = State.Idle;
    }

    private IEnumerator<Wait> meteor_cr(LevelProperties.Dragon.Meteor meteor)
    {
        (state, currentMeteorProperties) = (State.Meteor, meteor);
        // One string is drawn for the whole attack, and each of its letters is one spit. "BF"
        // gives a pair of swinging meteors and then a single one that flies straight.
        var spits = meteor.pattern.GetRandom();
        animator!.SetTrigger("OnMeteor");
        for (var i = 0; i < spits.Length; i++)
        {
            meteorState = spits[i] switch
            {
                'B' => DragonLevelMeteor.State.Both,
                'D' => DragonLevelMeteor.State.Down,
                'F' => DragonLevelMeteor.State.Forward,
                _ => DragonLevelMeteor.State.Up,
            };
            // Set before the trigger below, so that the animator already knows whether another
            // anticipation follows. It is true for each spit but the last, which leads on to
            // Meteor_Attack_End.
            animator.SetBool("Repeat", i < spits.Length - 1);
            yield return WaitForState("Meteor_Anticipation_Loop");
            yield return WaitFor(meteor.shotDelay);
            animator.SetTrigger("OnMeteor");
            yield return WaitForEndOf("Meteor_Attack");
        }
        yield return WaitForEndOf("Meteor_Attack_End");
        yield return WaitFor(meteor.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> peashot_cr(LevelProperties.Dragon.Peashot peashot)
    {
        state = State.Peashot;
        animator!.SetBool("Peashot", true);
        yield return WaitForEndOf("Peashot_In");
        foreach (var step in PatternCursor.AtFirst(peashot.patternString).Steps)
            yield return step.Letter == 'P' ? StartRoutine(burst_cr(peashot)) : WaitFor(step.Number);
        animator.SetBool("Peashot", false);
        yield return WaitForState("Peashot_Out");
        yield return WaitFor(peashot.hesitate);
        state = State.Idle;
    }

    private IEnumerator<Wait> burst_cr(LevelProperties.Dragon.Peashot peashot)
    {
        // Muzzle and angle are taken once, so the whole burst flies along one line even if the
        // player moves. Each character of colorString is one shot, with shotDelay after it, the
        // last included.
        var muzzle = peashotRoot.Position2D;
        var angle = muzzle.AngleTo(PlayerTarget.NextCenter());
        foreach (var color in peashot.colorString)
        {
            PlayHere("level_dragon_left_dragon_peashot_fire");
            peashotFlash.Flash();
            ((DragonLevelPeashot)peashotTemplate.Create(muzzle, angle, peashot.speed)).SetColor(color);
            yield return WaitFor(peashot.shotDelay);
        }
    }

    private IEnumerator<Wait> leave_cr()
    {
        // Lets a running intro or attack finish first. State stays Idle during the exit, so no
        // attack may be started once Leave has been called.
        yield return WaitUntil(() => state == State.Idle);
        animator!.Play("Leave");
        yield return TweenPositionX(transform.Position.X, transform.Position.X + Retreat, 1.5f, EaseType.easeInSine);
        yield return WaitFor(1);
        // Ends the idle loop that intro_cr started, before the distant dash is heard.
        StopLoops();
        AudioManager.Play("level_dragon_dash");
        yield return dash.TweenPositionX(dash.transform.Position.X, DashEnd, 1.3f, EaseType.linear);
        yield return WaitFor(0.75f);
        // The other dragon is started before anything is destroyed, and this object goes last
        // because the routine runs on it.
        leftSideDragon.StartIntro();
        dash.SceneObject.Destroy();
        SceneObject.Destroy();
    }
}

public sealed class DragonLevelDash : AbstractPausableComponent;
