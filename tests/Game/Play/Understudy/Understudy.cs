/*
 * Turns what the eyes see into held and tapped buttons, one frame at a time. Act first sorts out
 * the frames in which the player can't be steered. When the eyes have looked afresh, the goal
 * thinks and then the body, which reads that goal; on other frames the last plan goes on. The
 * body's grip is written out in full by Press and Hold, so a button that is no longer wanted is
 * also let go, and Spend and RunErrand add their taps afterwards.
 */
namespace Game.Tests;

/// <summary>
/// A player of middling skill for any level: eyes, a goal and a body. It sees what is on stage and plays with the buttons that people use.
/// </summary>
internal sealed class Understudy
{
    private const int FramesPerWeapon = 10 * Clock.FramesPerSecond;
    private const int FramesBetweenTaps = 20;

    private readonly AbstractPlayerController me;
    private readonly UnderstudyBody body;
    private readonly Eyes eyes;
    private readonly Hints hints;
    private readonly Goal goal;
    private Errand? pressed;
    private int frames;

    public Understudy(AbstractPlayerController me, UnderstudyBody body, Eyes eyes, Hints hints, Route route)
    {
        (this.me, this.body, this.eyes, this.hints) = (me, body, eyes, hints);
        goal = new(me, eyes, hints, route);
        body.Weapon = me.mode == PlayerMode.Level ? me.stats.Loadout!.primaryWeapon : Weapon.None;
        // The body reads its firing range and its trigger rhythm from this weapon, so it has to
        // follow each switch that Spend brings about.
        me.stats.OnWeaponChangedEvent += weapon => body.Weapon = weapon;
    }

    public DamageReceiver? Target => goal.Target?.Receiver;

    private InputPlayer Hands => me.input.actions;

    /// <summary>Once before each frame.</summary>
    public void Act(bool isGameRunning)
    {
        if (!isGameRunning)
        {
            if (!PauseManager.IsHeld)
                goal.NoticeFreeze();

            // Its keys would work the pause menu.
            if (World.Find<LevelPauseGUI>() is { state: not AbstractPauseGUI.State.Unpaused })
                Rest();
            return;
        }
        if (me is not { IsAlive: true, IsDead: false, levelStarted: true, SceneObject.Active: true })
        {
            Rest();
            return;
        }
        frames++;
        if (eyes.AreFresh)
        {
            goal.Think(body.IsStanding);
            body.Think(eyes, goal);
        }
        var grip = body.Move(eyes, goal);
        var isStone = me.stats.StoneTime > 0;
        // As stone it only hammers Jump, two frames down and two up: held at frames 4 and 5,
        // released at 6 and 7. The rest of the grip stays at zero.
        Press(isStone ? new() { Jump = frames % 4 < 2 } : grip);
        // An errand to shoot overrules hints that hold fire, but stone and the body's own trigger
        // rhythm still let go of the button.
        Hold(BrimbleButton.Shoot, !isStone && (goal.Errand?.Deed == Errand.Deeds.Shoot || !hints.HoldsFire) && body.PullsTrigger(frames));
        Spend(grip);
        RunErrand();
    }

    public void Rest()
    {
        if (!me.IsAlive)
            return;
        Press(default);
        Hold(BrimbleButton.Shoot, false);
    }

    public override string ToString() =>
        $"{me.id} is at ({me.transform.Position.X:0}, {me.transform.Position.Y:0}), aims at {goal.Target?.Collider!.Name ?? "nothing"}"
        + (goal.Errand is { } errand ? $" and wants to: {errand}" : "");

    /// <summary>It saves up for a super art if it has one, and takes turns with its weapons.</summary>
    private void Spend(Grip grip)
    {
        var (stats, loadout) = (me.stats, me.stats.Loadout!);
        // Without a super art, enough meter for an EX shot will do. With one, nothing is spent
        // before the meter is full.
        var isRich = loadout.super == Super.None ? stats.CanUseEx : stats.SuperMeter >= stats.SuperMeterMax;
        if (grip.HasLeisure && isRich && frames % FramesBetweenTaps == 0)
            Hands.Tap(BrimbleButton.Super);
        if (loadout.secondaryWeapon != Weapon.None && frames % FramesPerWeapon == 0)
            Hands.Tap(BrimbleButton.SwitchWeapon);
    }

    private void RunErrand()
    {
        // A new errand is tapped at once. The same one is repeated only on frames that divide by
        // 20, so the button gets time between taps.
        if (goal.Errand is not { Deed: Errand.Deeds.Press } errand || (errand == pressed && frames % FramesBetweenTaps != 0))
            return;
        pressed = errand;
        Hands.Tap(errand.Button);
    }

    private void Press(Grip grip)
    {
        Hands.SetAxis(nameof(BrimbleButton.MoveHorizontal), grip.X);
        Hands.SetAxis(nameof(BrimbleButton.MoveVertical), grip.Y);
        Hold(BrimbleButton.Jump, grip.Jump);
        Hold(BrimbleButton.Dash, grip.Dash);
        Hold(BrimbleButton.Lock, grip.Lock);
    }

    private void Hold(BrimbleButton button, bool held)
    {
        if (held)
            Hands.Press(button);
        else
            Hands.Release(button);
    }
}
