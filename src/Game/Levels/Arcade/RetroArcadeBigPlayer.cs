/*
 * Copies one player's state and presses to the animator of the big figure at the machine. Init
 * ties it to a player, LevelStart lets the presses through, and from then on each step mirrors
 * them. A figure without a player is switched off.
 */
namespace Game;

/// <summary>A hero at the machine, who works stick and buttons just as the player does.</summary>
public sealed class RetroArcadeBigPlayer : AbstractPausableComponent
{
    /// <summary>
    /// These follow the order of the layers in the figure's script, where "Boil" is 0.
    /// </summary>
    private const int BUTTON_LAYER = 1, STICK_LAYER = 2, MAIN_LAYER = 3;

    private static readonly (BrimbleButton Button, string Trigger)[] Buttons =
        [(BrimbleButton.Shoot, "A"), (BrimbleButton.Jump, "B"), (BrimbleButton.Dash, "C")];

    public bool isBrimble;

    private ArcadePlayerController? player;
    private bool trackingInputs;

    public void Init(ArcadePlayerController? player)
    {
        this.player = player;
        SceneObject.Active = player is not null;
        if (player is null)
            return;
        // Each call with a player adds another handler, so one player should be given only once.
        player.motor.OnHitEvent += () => animator!.SetTrigger("Hit");
        animator!.SetBool("IsBrimble", isBrimble);
    }

    public void LevelStart() => trackingInputs = true;

    public void OnVictory()
    {
        if (player.IsAlive && !player.IsDead)
            animator!.SetTrigger("Victory");
    }

    protected override void EachStep()
    {
        // Who leaves the game leaves the machine.
        if (!player.IsAlive)
            Init(null);
        else if (trackingInputs)
            Mirror(player);
    }

    private void Mirror(ArcadePlayerController hero)
    {
        animator!.SetBool("Dead", hero.IsDead);
        // Lets the animator act on Dead at once, so that the test below sees this step's state and
        // not the last one's.
        animator.Update(0);
        // While the figure is hit, cheering or dead, its hands go back to rest and presses are
        // dropped, not saved for later.
        if (!animator.IsIn("Idle", MAIN_LAYER))
        {
            animator.Play("Idle", STICK_LAYER);
            animator.Play("Idle", BUTTON_LAYER);
            animator.SetInt("MoveX", 0);
            return;
        }
        foreach (var (button, trigger) in Buttons)
            if (hero.input.actions.GetButtonDown(button))
                animator.SetTrigger(trigger);
        animator.SetInt("MoveX", hero.input.GetAxisInt(PlayerInput.Axis.X));
    }
}
