/*
 * Runs the gorgon, the look that turns planes to stone, and the stone pieces she breaks into.
 * StartIntro puts her in place and starts the eels; StartZap then runs one look at a time, with
 * zap_cr opening and closing the laser, which finds its victims by itself. In Easy mode she dies
 * here, and otherwise StartTransform passes her place and copies of her pieces to the head, which
 * waits for them to sink. Both ways go through LookAway first, so that the look and the eels end
 * with her.
 */
using System.Numerics;
using static Game.EaseUtils;

namespace Game;

/// <summary>What was under the paint. Her look turns aeroplanes to stone, and her eels do the rest.</summary>
public sealed class FlyingMermaidLevelGorgon : LevelProperties.FlyingMermaid.Entity
{
    // Her drift is over before her first look.
    private const float introMoveTime = 0.95f, transformMoveX = 90, IntroTime = 1;

    public FlyingMermaidLevelLaser laser = null!;
    public FlyingMermaidLevelEel[] eels = [];
    public FlyingMermaidLevelGorgonHead head = null!;
    public FlyingMermaidLevelGorgonBodyPart[] pieceTemplates = [];
    public Transform eyeRoot = null!, splashRoot = null!;
    public Effect splash = null!;

    public enum State { Intro, Idle, Zap }

    public State state { get; private set; }

    protected override bool ComesLater => true;

    public void StartIntro(Vector2 position)
    {
        AudioManager.Play("level_mermaid_gorgon_cackle");
        (transform.Position2D, IsThere) = (position, true);
        animator!.SetTrigger("Continue");
        foreach (var eel in eels)
            eel.StartPattern(properties.CurrentState.eel);
        DoAfter(IntroTime, () => state = State.Idle);
        TweenPositionX(position.X, position.X + transformMoveX, introMoveTime, EaseType.linear);
    }

    public void StartZap()
    {
        // Set at once and held until the rest after the attack is over, so that Idle means she is
        // ready for the next one.
        state = State.Zap;
        StartRoutine(zap_cr());
    }

    /// <summary>She has caught her own eye in the water: all but her head is stone, and falls apart.</summary>
    public void StartTransform()
    {
        LookAway();
        AudioManager.Play("level_mermaid_gorgon_fallapart_turnstone");
        ShakeCamera(20, 0.7f);
        // The pieces are laid out around the same point that the head is given, so that together
        // they cover the place where she stood.
        head.StartIntro(transform.Position2D, [.. pieceTemplates.Select(piece => piece.CopyAt(transform.Position2D + piece.root))]);
        SceneObject.Destroy();
    }

    public void Splash() => splash.Create(splashRoot.Position);

    protected override void OnBossDeath()
    {
        // Until StartIntro has run, a death of the boss is not hers to play.
        if (!IsThere)
            return;
        if (Level.CurrentMode != Level.Mode.Easy)
        {
            // The head is shown even when the boss is already dead: its StartIntro sees that and
            // plays the death there.
            StartTransform();
            return;
        }
        LookAway();
        Succumb("Die");
    }

    private void LookAway()
    {
        StopAllRoutines();
        // Stopping the routines has cut zap_cr short, so the sound loop and the laser must be
        // ended from here.
        if (state == State.Zap)
            EndGaze();
        foreach (var eel in eels)
            eel.Die(explode: true, permanent: true);
    }

    private void EndGaze()
    {
        StopLoop("level_mermaid_gorgon_zap_loop");
        AudioManager.Play("level_mermaid_gorgon_zap_loop_end");
        laser.StopLaser();
    }

    private IEnumerator<Wait> zap_cr()
    {
        AudioManager.Play("level_mermaid_gorgon_zap_loop_start");
        animator!.SetTrigger("Zap");
        laser.Aim(eyeRoot.Position2D);
        yield return WaitForEndOf("Zap_Start");

        PlayLoopHere("level_mermaid_gorgon_zap_loop");
        laser.StartLaser(properties.CurrentState.zap.stoneTime);
        // The look lasts as long as the laser's clip. The stoneTime given above goes to the planes
        // it catches and has no say in this.
        yield return laser.animator!.WaitForAnimationToEnd(this, "Lightning_Start");

        EndGaze();
        animator.SetTrigger("Continue");
        yield return WaitForEndOf("Zap_End");
        yield return WaitFor(properties.CurrentState.zap.hesitateAfterAttack);
        state = State.Idle;
    }
}

/// <summary>Her look, drawn as a lighthouse's sector is on a chart. If it catches one player, all are turned to stone.</summary>
public sealed class FlyingMermaidLevelLaser : AbstractCollidableObject
{
    private const float RIGHT_EDGE = 500;

    private float stoneTime;
    /// <summary>
    /// The second is true while the laser may catch somebody, the first once it has.
    /// </summary>
    private bool on, checkCollider;

    public void Aim(Vector2 from)
    {
        transform.Position2D = from;
        animator!.Play("Aim");
    }

    public void StartLaser(float stoneTime)
    {
        (this.stoneTime, checkCollider) = (stoneTime, true);
        animator!.Play("Lightning_Start");
    }

    public void StopLaser()
    {
        on = checkCollider = false;
        animator!.Play("Off");
    }

    /// <summary>
    /// A touch while she is only aiming doesn't count. Once on, it stays on until StopLaser, even
    /// if the player flies out again.
    /// </summary>
    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase) => on |= checkCollider && phase != CollisionPhase.Exit;

    protected override void EachFrame()
    {
        if (!on)
            return;
        // One touch is enough for all living planes whose right side is less than 500 beyond the
        // laser's origin: with that at -200, those short of 300. The loop casts each player to a
        // plane, so it suits only levels that are flown.
        foreach (PlanePlayerController plane in PlayerManager.Living)
            if (plane.SceneObject.Active && plane.right < transform.Position.X + RIGHT_EDGE)
                plane.GetStoned(stoneTime);
    }
}

/// <summary>A piece of her, in stone: it floats for a moment, and then thinks better of it.</summary>
public sealed class FlyingMermaidLevelGorgonBodyPart : AbstractPausableComponent
{
    private static readonly Rect Waters = new(-1140, -860, 1140, 1220);

    /// <summary>Where it was on her.</summary>
    public Vector2 root;
    public Vector2 velocity;
    public float waitTime, rotationSpeed;

    public bool IsSinking { get; private set; }

    protected override void WhenStarted()
    {
        AudioManager.Play("level_mermaid_gorgon_fallapart_break");
        DoAfter(waitTime, () =>
        {
            // The head waits for this on every piece before it moves on. It stays true after the
            // piece has left the waters.
            IsSinking = true;
            // Otherwise the floating would go on moving the piece while it sinks. A piece without
            // a floater is fine too.
            Get<FlyingMermaidLevelFloater>()?.StopAllRoutines();
        });
    }

    protected override void EachFrame()
    {
        if (!IsSinking)
            return;
        transform.Position2D += velocity * BrimbleTime.Delta;
        transform.Angle += rotationSpeed * BrimbleTime.Delta;
        if (!Waters.Contains(transform.Position2D))
            SceneObject.Destroy();
    }
}
