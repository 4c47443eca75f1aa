namespace Stage;

/// <summary>
/// The screen on which players choose their keys. What it shows is up to the components around it; they ask for a key with
/// <see cref="Listen"/>. No choice leaves an action without a key, or lets one press do two things.
/// </summary>
public sealed class ControlMapper : Component
{
    // A gamepad has no key to spare for "never mind".
    private const float Patience = 5;

    /// <summary>Actions whose keys nothing else may have, by id.</summary>
    public int[] reserved = [];

    public bool showsPlayers;
    public bool showsKeyboard = true;

    private (InputPlayer Player, Controller Controller, Binding Binding)? awaited;
    private (int Frame, float Time) asked;

    /// <summary>Not raised if nobody pressed a key, or Escape.</summary>
    public event Action<Choice>? Chosen;

    public enum Outcome
    {
        Given,

        /// <summary>The rival took the old key in exchange.</summary>
        Swapped,

        /// <summary>The rival makes do with its other key.</summary>
        TakenOver,

        /// <summary>The rival can't do without it.</summary>
        Refused,
    }

    public bool IsOpen { get; private set; }

    public bool IsListening => awaited is not null;

    public void Open() => IsOpen = true;

    public void Close()
    {
        Reset();
        IsOpen = false;
    }

    /// <summary>Nobody is asked for a key any more.</summary>
    public void Reset() => awaited = null;

    /// <summary>The next key pressed on the controller takes the binding's place; one without a key is added.</summary>
    public void Listen(InputPlayer player, Controller controller, Binding binding) =>
        (awaited, asked) = ((player, controller, binding), (Clock.Frame, Clock.Time));

    /// <summary>Late, so that the menus still find it listening in the frame of the press.</summary>
    protected internal override void EachFrameLate()
    {
        if (awaited is not var (player, controller, binding) || asked.Frame == Clock.Frame)
            return;
        if (Input.GetKeyDown(KeyCode.Escape) || Clock.Time - asked.Time > Patience || !player.Controllers.Contains(controller))
            Reset();
        else if (controller.PressedKey is not KeyCode.None and var key)
        {
            Reset();
            var choice = Judge(player, controller, binding, key);
            if (choice.Outcome != Outcome.Refused)
                player.Rebind(controller, binding, key);
            Chosen?.Invoke(choice);
        }
    }

    private Choice Judge(InputPlayer player, Controller controller, Binding old, KeyCode key)
    {
        foreach (var owner in Input.Players)
            foreach (var rival in owner.BindingsOn(controller))
                if (rival.Key == key && (owner == player ? reserved.Contains(rival.Action) : !rival.IsKnock))
                    return new(Outcome.Refused, owner, rival);

        var own = player.BindingsOn(controller).Where(static binding => binding.IsChoosable).ToList();
        var taken = own.Find(binding => binding.Key == key && !binding.DoesTheSameAs(old));
        var outcome = taken.Key == KeyCode.None ? Outcome.Given
            : old.Key != KeyCode.None ? Outcome.Swapped
            : own.Count(taken.DoesTheSameAs) > 1 ? Outcome.TakenOver
            : Outcome.Refused;
        return new(outcome, player, taken);
    }

    /// <param name="Rival">What the key did before, if anything, and <paramref name="Owner"/> for whom.</param>
    public readonly record struct Choice(Outcome Outcome, InputPlayer Owner, Binding Rival);
}
