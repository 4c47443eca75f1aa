using System.Collections.Immutable;

namespace Stage;

/// <summary>One of the two at the screen: the actions under their hands, whatever controllers they hold.</summary>
public sealed class InputPlayer
{
    internal const int MostActions = 64;

    private readonly Button[] actions = new Button[MostActions];
    private readonly List<(Controller Controller, ControlMap Map)> maps = [];
    private (Controller Controller, KeyCode Key) lastPressed = (Input.Keyboard, KeyCode.None);

    internal InputPlayer(int id) => Id = id;

    public int Id { get; }

    public ImmutableArray<Joystick> Joysticks { get; private set; } = [];

    /// <summary>The keyboard and the mouse, which all players share, and the player's own joysticks.</summary>
    public ImmutableArray<Controller> Controllers { get; private set; } = [Input.Keyboard, Input.Mouse];

    /// <summary>The keys that work now on one of the player's controllers.</summary>
    public IEnumerable<Binding> BindingsOn(Controller controller) =>
        from pair in maps where pair.Controller == controller && pair.Map.Enabled from binding in pair.Map select binding;

    public bool GetButton(int action) => Of(action).IsHeld;

    public bool GetButtonDown(int action) => Of(action).WentDown;

    public bool GetButtonUp(int action) => Of(action).WentUp;

    /// <summary>From -1 to 1, without any dead zone.</summary>
    public float GetAxis(string action) => Of(Input.IdOf(action)).Value;

    public bool GetAnyButtonDown() => !Input.IsMuted && lastPressed.Controller[lastPressed.Key].WentDown;

    /// <summary>Takes the joystick away from whoever had it. It comes with the keys that this player chose for its model.</summary>
    /// <param name="id">Of the joystick.</param>
    /// <param name="isInPlay">What was pressed on it in this frame is done in the next, and not only a greeting.</param>
    public void AddJoystick(int id, bool isInPlay = false)
    {
        if (Input.Joysticks.FirstOrDefault(candidate => candidate.Id == id) is not { } joystick || Joysticks.Contains(joystick))
            return;
        foreach (var player in Input.Players)
            player.RemoveJoystick(id);
        maps.Add((joystick, Own(joystick, Input.GamepadMap)));
        Hold(Joysticks.Add(joystick));
        foreach (var binding in BindingsOn(joystick))
            if (isInPlay && joystick[binding.Key].WentDown)
                actions[binding.Action].PressNext();
    }

    public void RemoveJoystick(int id)
    {
        if (Joysticks.Any(joystick => joystick.Id == id))
            Hold(Joysticks.RemoveAll(joystick => joystick.Id == id));
    }

    public void RemoveAllJoysticks() => Hold([]);

    /// <summary>What is printed on the first key for an action, or null if there is none.</summary>
    /// <param name="pull">For an axis, the end that is meant: -1 or 1.</param>
    public string? GetKeyName(int action, bool onJoysticksOnly = false, int pull = 0)
    {
        foreach (var (controller, map) in maps)
            if (map.Enabled && (controller is Joystick || !onJoysticksOnly))
                foreach (var binding in map.Bindings)
                    if (binding.Action == action && (pull == 0 || binding.Pull == pull) && !IsTakenKnock(controller, binding))
                        return controller.NameOf(binding.Key);
        return null;
    }

    public void EnableMap(string name, bool enabled)
    {
        foreach (var (_, map) in maps)
            if (map.Name == name && map.Enabled != enabled)
            {
                map.Enabled = enabled;
                Refresh();
            }
    }

    /// <summary>For scripts and tests: presses the first key for the action, so that all the rest goes as with real hands.</summary>
    public void Press(int action) => Pull(action, 1);

    public void Release(int action) => Pull(action, 0);

    /// <summary>Held for one frame.</summary>
    public void Tap(int action)
    {
        Pull(action, 1);
        Pull(action, 0, nextFrame: true);
    }

    public void SetAxis(string action, float value) => Pull(Input.IdOf(action), value);

    /// <summary>Takes a spare key away for good; an action's last one stays.</summary>
    public bool Unbind(Controller controller, Binding binding)
    {
        if (MapFor(controller, binding) is not { } map || map.Count(binding.DoesTheSameAs) < 2 || !map.Bindings.Remove(binding))
            return false;
        Keep(controller, map);
        return true;
    }

    /// <summary>Forgets what was chosen for the maps that work now on this controller.</summary>
    public void RestoreDefaults(Controller controller)
    {
        foreach (var (mapped, map) in maps)
            if (mapped == controller && map.Enabled)
            {
                map.Restore();
                TextStore.Remove(KeyOf(controller, map));
            }
        TextStore.Flush();
        Refresh();
    }

    /// <summary>
    /// Moves an action to another key for good, or gives it one more. A rival that has that key takes the old one in exchange,
    /// or one press would do two things.
    /// </summary>
    internal void Rebind(Controller controller, Binding old, KeyCode key)
    {
        if (MapFor(controller, old) is not { Bindings: var bindings } map)
            return;
        if (!bindings.Contains(old))
            bindings.Add(old);
        var (at, rival) = (bindings.IndexOf(old), bindings.FindIndex(binding => binding.Key == key && binding.IsChoosable));
        if (rival >= 0)
            bindings[rival] = bindings[rival] with { Key = old.Key };
        bindings[at] = old with { Key = key };
        bindings.RemoveAll(static binding => binding.Key == KeyCode.None);
        Keep(controller, map);
    }

    internal void UseKeyboard(ControlMap[] keyboardMaps)
    {
        maps.RemoveAll(static pair => pair.Controller == Input.Keyboard);
        for (var i = 0; i < keyboardMaps.Length; i++)
            maps.Insert(i, (Input.Keyboard, Own(Input.Keyboard, keyboardMaps[i])));
        Refresh();
    }

    internal void RecallControls()
    {
        foreach (var (controller, map) in maps)
            Recall(controller, map);
        Refresh();
    }

    /// <summary>Whether the key is this player's.</summary>
    internal bool Feel(Controller controller, KeyCode key, bool isTaken)
    {
        var isMine = controller is Joystick joystick && Joysticks.Contains(joystick);
        foreach (var (mapped, map) in maps)
            if (mapped == controller && map.Enabled)
                foreach (var binding in map.Bindings)
                    if (binding.Key == key)
                    {
                        isMine |= !(binding.IsKnock && isTaken);
                        if (!binding.IsKnock)
                            actions[binding.Action].Set(Sum(binding.Action));
                    }
        if (isMine)
            Notice(controller, key);
        else if (lastPressed == (controller, key))
            lastPressed = (Input.Keyboard, KeyCode.None);
        return isMine;
    }

    /// <summary>Sticks lean and tremble without anyone pressing a thing.</summary>
    internal void Notice(Controller controller, KeyCode key)
    {
        if (key < KeyCode.LeftStickLeft && controller[key].WentDown)
            lastPressed = (controller, key);
    }

    internal void Reset()
    {
        RemoveAllJoysticks();
        Array.Clear(actions);
    }

    private Button Of(int action) => (uint)action < actions.Length && !Input.IsMuted ? actions[action] : default;

    private float Sum(int action)
    {
        var sum = 0f;
        foreach (var (controller, map) in maps)
            if (map.Enabled)
                foreach (var binding in map.Bindings)
                    if (binding.Action == action)
                        sum += controller[binding.Key].Value * binding.Pull;
        return Math.Clamp(sum, -1, 1);
    }

    private void Pull(int action, float value, bool nextFrame = false)
    {
        foreach (var (controller, map) in maps)
        {
            var less = map.Bindings.Find(binding => binding.Action == action && binding.Pull < 0);
            var more = map.Bindings.Find(binding => binding.Action == action && binding.Pull > 0);
            if (!map.Enabled || more.Key == KeyCode.None)
                continue;
            Input.Feel(controller, more.Key, Math.Max(value, 0), nextFrame);
            if (less.Key != KeyCode.None)
                Input.Feel(controller, less.Key, Math.Max(-value, 0), nextFrame);
            return;
        }
        Log.Once(LogLevel.Warning, $"Player {Id} has no key for action {action}");
    }

    private void Hold(ImmutableArray<Joystick> joysticks)
    {
        Joysticks = joysticks;
        Controllers = [Input.Keyboard, Input.Mouse, .. joysticks];
        maps.RemoveAll(pair => pair.Controller is Joystick joystick && !joysticks.Contains(joystick));
        Refresh();
    }

    private void Refresh()
    {
        // The key may be the other player's from now on.
        lastPressed = (Input.Keyboard, KeyCode.None);
        for (var action = 0; action < actions.Length; action++)
            actions[action].Set(Sum(action), changesHands: true);
        Input.TellControlsChanged();
    }

    /// <summary>Another player has a use for the key, so it calls nobody.</summary>
    private bool IsTakenKnock(Controller controller, Binding knock) => knock.IsKnock
        && Input.Players.Any(other => other != this && other.BindingsOn(controller).Any(taken => taken.Key == knock.Key && !taken.IsKnock));

    private ControlMap? MapFor(Controller controller, Binding binding) =>
        maps.Find(pair => pair.Controller == controller && pair.Map.Enabled && pair.Map.Any(binding.DoesTheSameAs)).Map;

    private void Keep(Controller controller, ControlMap map)
    {
        TextStore.Set(KeyOf(controller, map), map.Write());
        TextStore.Flush();
        Refresh();
    }

    private ControlMap Own(Controller controller, ControlMap usual)
    {
        var map = usual.Copy();
        Recall(controller, map);
        return map;
    }

    private void Recall(Controller controller, ControlMap map)
    {
        var key = KeyOf(controller, map);
        map.Restore();
        if (TextStore.Has(key) && !map.Read(TextStore.Get(key), controller))
            Log.Warning($"The stored controls \"{key}\" make no sense: back to the usual ones");
    }

    private string KeyOf(Controller controller, ControlMap map) => $"controls/{Id}/{controller.Model}/{map.Name}";
}
