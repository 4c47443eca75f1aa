/*
 * Runs the swing stage. StartSwing brings the tower up to ground height, opens the umbrella, hangs
 * the swings and then listens for the coaster handler: a train that leaves sets off enemies_cr,
 * which sends out penguins one by one to the places in the tuning. The swings and penguins are
 * handed this object, which offers them its tuning, its state and the common speed.
 */
using static Game.EaseUtils;
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>He stands as the tower of the swings, and after every train he lets tin penguins out of his door.</summary>
public sealed class ClownLevelClownSwing : Entity
{
    private const int NumOfSwings = 6;
    private const float GlideTime = 5;

    public ClownLevelCoasterHandler coasterHandler = null!;
    public ClownLevelEnemy enemy = null!;
    public ClownLevelSwings swingFrontTemplate = null!, swingBackTemplate = null!;
    public Renderer umbrella = null!;

    /// <summary>
    /// Picks the string of places for the next attack: a random one at first, then the one after
    /// it, and back to 0 past the end.
    /// </summary>
    private int eyeMainIndex;

    public enum State { Intro, Idle, Enemies, Death }

    public State state { get; private set; }

    /// <summary>Of all the swings. Without him the ride runs wild.</summary>
    public float MoveSpeed => Tuning.swingSpeed * (state == State.Death ? 2 : 1);

    public Swing Tuning => properties.CurrentState.swing;

    protected override bool ComesLater => true;

    public void StartSwing() => StartRoutine(swing_intro_cr());

    protected override void OnBossDeath()
    {
        if (!IsThere)
            return;
        state = State.Death;
        Succumb("OnDeath");
        PlayHere("clown_swing_death");
        IsSolid = false;
    }

    private IEnumerator<Wait> swing_intro_cr()
    {
        IsThere = true;
        eyeMainIndex = Chance.Int(0, Tuning.positionString.Length);
        PlayHere("clown_swing_face_intro");
        yield return TweenPositionY(transform.Position.Y, Level.Current!.Ground, GlideTime, EaseType.easeInOutSine);
        yield return PlayThrough("Dip");

        // The swings come down from under it.
        umbrella.PutOn(SpriteLayer.Default, 200);
        state = State.Idle;
        PlayHere("clown_swing_open");
        // Front and back copies share the number i, which makes twelve swings in six pairs.
        for (var i = 0; i < NumOfSwings; i++)
        {
            swingFrontTemplate.CopyAt(default).Init(this, i);
            swingBackTemplate.CopyAt(default).Init(this, i);
        }
        // Subscribed last, so a train that leaves before the swings hang brings no penguins.
        coasterHandler.OnCoasterLeave += () => StartRoutine(enemies_cr());
    }

    private IEnumerator<Wait> enemies_cr()
    {
        state = State.Enemies;
        animator!.SetBool("IsAttacking", true);
        PlayHere("clown_swing_face_attack_intro");
        yield return WaitForEndOf("Face_Attack_Intro");
        foreach (var spot in new PatternCursor(Tuning.positionString[eyeMainIndex]).Steps.SelectMany(static step => step.Group))
        {
            // The numbers measure from the left edge: one equal to ClownScene.Edge gives an x of
            // 0.
            enemy.CopyAt(transform.Position2D).Init(this, spot.Number - ClownScene.Edge);
            yield return WaitFor(Tuning.spawnDelay);
        }
        eyeMainIndex = (eyeMainIndex + 1) % Tuning.positionString.Length;
        animator.SetBool("IsAttacking", false);
        PlayHere("clown_swing_face_attack_outro");
    }
}
