/*
 * Lets any player choose an answer once DevilCutscene calls Show. Show starts two routines side by
 * side: one fades the hand in, the other moves it with Steer each frame until Accept, then calls
 * RefuseDevil or JoinDevil and hides the hand. An answer can therefore be given before the fade is
 * over.
 */
namespace Game;

/// <summary>A hand that points at one of the answers to the Devil. The first refuses him.</summary>
public sealed class DevilCutsceneOptionSelector : AbstractSceneComponent
{
    private const float FadeTime = 0.75f;

    public Transform[] options = [];
    public Transform cursor = null!;
    public Renderer cursorImage = null!;
    public DevilCutscene cutscene = null!;

    private BrimbleInput.AnyPlayerInput input = null!;

    public int currentOption { get; private set; }

    public void Show()
    {
        StartRoutine(main_cr());
        StartRoutine(fadeIn_cr());
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        input = new();
        cursor.SceneObject.Active = false;
    }

    private IEnumerator<Wait> fadeIn_cr()
    {
        for (var t = 0f; t < FadeTime; t += BrimbleTime.Delta)
        {
            cursorImage.Color = Color.White with { A = t / FadeTime };
            yield return Wait.Frame;
        }
        // The loop ends before t / FadeTime is drawn as 1, so full opacity is set here.
        cursorImage.Color = Color.White;
    }

    private IEnumerator<Wait> main_cr()
    {
        cursor.SceneObject.Active = true;
        // Steer runs before each look at Accept, so a move and an Accept in the same frame choose
        // the new option.
        for (Steer(); !input.GetButtonDown(BrimbleButton.Accept); Steer())
            yield return Wait.Frame;
        if (currentOption == 0)
            cutscene.RefuseDevil();
        else
            cutscene.JoinDevil();
        cursor.SceneObject.Active = false;
    }

    private void Steer()
    {
        var before = currentOption;
        if (input.GetButtonDown(BrimbleButton.MenuLeft))
            currentOption = Math.Max(0, currentOption - 1);
        if (input.GetButtonDown(BrimbleButton.MenuRight))
            currentOption = Math.Min(options.Length - 1, currentOption + 1);
        cursor.Position = options[currentOption].Position;
        // At either end the clamp leaves the option as it was, and there is neither sound nor
        // swing.
        if (currentOption == before)
            return;
        AudioManager.Play("ui_toggle");
        animator!.SetTrigger(currentOption > before ? "MoveRight" : "MoveLeft");
    }
}
