/*
 * Runs a visit from the end of the fade to the return to the map. It ties both counters to the
 * shopkeeper through their events, and once no counter is in use it plays her goodbye and then
 * loads the last map.
 */
namespace Game;

/// <summary>A visit to the shop: it lasts while anybody's drawer is open.</summary>
public sealed class ShopScene : AbstractSceneComponent
{
    public ShopScenePlayer playerOne = null!;
    public ShopScenePlayer playerTwo = null!;
    public ShopScenePig pig = null!;

    public static ShopScene? Current { get => field.IsAlive ? field : null; private set; }

    protected override void WhenCreated()
    {
        Brimble.Init();
        Current = this;
        foreach (var counter in new[] { playerOne, playerTwo })
        {
            counter.OnPurchaseEvent += pig.OnPurchase;
            counter.OnExitEvent += OnExit;
        }
    }

    protected override void WhenStarted()
    {
        // Open takes itself off the event, so it runs once; WhenDestroyed does the same for a
        // scene that ends before the fade does.
        if (SceneLoader.CurrentlyLoading)
            SceneLoader.OnFadeOutEndEvent += Open;
        else
            Open();
    }

    protected override void WhenDestroyed() => SceneLoader.OnFadeOutEndEvent -= Open;

    private void Open()
    {
        SceneLoader.OnFadeOutEndEvent -= Open;
        pig.OnStart();
        playerOne.OnStart();
        playerTwo.OnStart();
        InterruptingPrompt.SetCanInterrupt(true);
    }

    private void OnExit()
    {
        // A counter leaves its open state before it raises the event, so the last one to go finds
        // neither in use.
        if (playerOne.IsInUse || playerTwo.IsInUse)
            return;
        playerOne.OnExit();
        playerTwo.OnExit();
        StartRoutine(exit_cr());
    }

    private IEnumerator<Wait> exit_cr()
    {
        pig.OnExit();
        yield return pig.animator!.WaitForAnimationToEnd(this, "Bye");
        SceneLoader.LoadLastMap();
    }
}
