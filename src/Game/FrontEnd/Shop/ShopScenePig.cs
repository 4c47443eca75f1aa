/*
 * Plays the shopkeeper's gestures, each with its sound, when ShopScene or a counter's purchase
 * calls for them, and sends her to look at the clock after enough idle loops.
 */
namespace Game;

/// <summary>The shopkeeper.</summary>
public sealed class ShopScenePig : AbstractSceneComponent
{
    private const int CLOCK_LOOPS_MIN = 20, CLOCK_LOOPS_MAX = 35;

    private int idleLoops, idleLoopsMax = CLOCK_LOOPS_MAX;

    public void OnStart()
    {
        animator!.Play("Welcome");
        AudioManager.Play("shop_pig_welcome");
    }

    public void OnPurchase()
    {
        animator!.Play("Nod");
        AudioManager.Play("shop_pig_nod");
    }

    public void OnExit()
    {
        animator!.Play("Bye");
        AudioManager.Play("shop_pig_bye");
    }

    public void OnIdleLoop()
    {
        // The first look comes after 35 loops; later counts are drawn at random.
        if (++idleLoops < idleLoopsMax)
            return;
        animator!.SetTrigger("OnClock");
        (idleLoops, idleLoopsMax) = (0, Chance.Int(CLOCK_LOOPS_MIN, CLOCK_LOOPS_MAX));
    }
}
