/*
 * Watches a performance frame by frame and turns what happens into captioned pictures on a strip.
 * Events of the performance and the two Watch helpers put moments into a shared list, each with
 * the frame at which it is due; Watch takes out those whose frame has come and has Shoot make one
 * picture of them. Watch has to be called after each frame, Wrap once at the end to write the
 * pages, and Dispose after that.
 */
using Game;
using Game.Tests;
using static Game.Tests.Eyes;

namespace Tools;

/// <summary>Picks the moments of a performance: each phase, everything that an enemy does for the first time, and the end.</summary>
internal sealed class Crew : IDisposable
{
    // Moments that follow each other closer than this share a picture.
    private const int FramesApart = 6;
    /// <summary>
    /// How far the middle of the view has to move before the stage gets another picture.
    /// </summary>
    private const float StageStride = 900;

    private readonly Performance play;
    private readonly Order order;
    private readonly Strip strip;
    private readonly HashSet<string> shown = [];
    /// <summary>
    /// The frame at which a threat was first seen in view. It is not reset when the threat leaves
    /// and returns.
    /// </summary>
    private readonly Dictionary<Collider, int> inViewSince = [];
    private readonly List<(int Frame, string Caption)> due = [];
    private Vector2? lastView;
    private int lastFrame, timed;

    public Crew(Performance play, Order order)
    {
        (this.play, this.order, strip) = (play, order, new(order.Width));
        // A phase is filmed a second after it began, when there is something of it to see.
        if (PicksItsOwn)
            play.PhaseBegan += phase => due.Add((Clock.Frame + Clock.FramesPerSecond, $"PHASE {phase}"));
        if (order.ShowsHits)
            play.Troupe.PlayerWasHit += culprit => due.Add((Clock.Frame, $"HIT by {culprit}"));
    }

    /// <summary>
    /// True if neither a stride of seconds nor a list of them was asked for.
    /// </summary>
    private bool PicksItsOwn => order is { Every: null, At: [] };

    private static float Seconds => Level.Current?.LevelTime ?? Clock.Time;

    /// <summary>After every frame.</summary>
    public void Watch()
    {
        // Until the boss is down to the share at which filming begins, moments are thrown away,
        // and nothing is marked as shown.
        if (play.Health > order.Casting.From)
        {
            due.Clear();
            return;
        }
        if (!PicksItsOwn)
            WatchTheClock();
        else if (Level.Current is not { Started: false } || Seconds > 1.5f)
            WatchTheStage();

        var now = due.FindAll(static moment => moment.Frame <= Clock.Frame);
        // Moments that come too close to the last picture stay in the list and share the next one.
        // Pictures by the clock and those of hits do not wait.
        if (now.Count == 0 || (PicksItsOwn && !order.ShowsHits && Clock.Frame < lastFrame + FramesApart))
            return;
        due.RemoveAll(now.Contains);
        Shoot(string.Join(", ", now.Select(static moment => moment.Caption)));
    }

    /// <summary>Films the end and writes the pages.</summary>
    public void Wrap()
    {
        // Pictures at chosen seconds need no end, but a strip that is still empty gets one, so
        // that there is something to save.
        if (order.At is [] || strip.IsEmpty)
            Shoot(play.IsOver ? "the end" : "the last frame");
        if (PicksItsOwn && play.IsOver)
            foreach (var seconds in (float[])[0.8f, 2.2f])
            {
                play.Play(seconds);
                Shoot("after the end");
            }
        foreach (var page in strip.Save(order.Out!))
            Console.WriteLine(page);
    }

    public void Dispose() => strip.Dispose();

    private void WatchTheClock()
    {
        // With Every, timed counts strides: at 2 seconds each, a picture at 7.1 sets it to 7.1 / 2
        // + 1 = 4, so the next is due at 8 and missed ones are not made up for. With At it is an
        // index into the times, which therefore have to ascend.
        if (order.Every is { } every ? Seconds < timed * every : timed >= order.At.Length || Seconds < order.At[timed])
            return;
        timed = order.Every is { } step ? (int)(Seconds / step) + 1 : timed + 1;
        due.Add((Clock.Frame, ""));
    }

    private void WatchTheStage()
    {
        const int FramesToComeOut = 15;
        if (Camera.Main?.Bounds is not { } view)
            return;
        if (lastView is not { } last || Vector2.Distance(last, view.Center) > StageStride)
        {
            due.Add((Clock.Frame, lastView is null ? "the start" : $"at {view.Center.X:0}, {view.Center.Y:0}"));
            lastView = view.Center;
        }

        // In the middle of a clip a pose has come about; a long one need not be waited for.
        foreach (var actor in World.FindAll<AbstractLevelEntity>())
            if (actor.animator is { } animator
                && animator.GetState() is { NormalisedTime: >= 0.5f, Seconds: > 0.04f } or { Seconds: >= 0.6f }
                && view.Grown(100).Contains(actor.transform.Position.AsVector2()))
                Once($"{NameOf(actor)}: {animator.StateName()}", actor);

        // Threats that belong to no actor, such as shots. TryAdd succeeds on first sight and so
        // ends the check; the picture follows once FramesToComeOut frames have passed and the
        // threat is in view.
        foreach (var threat in play.Troupe.Eyes?.Threats ?? [])
            if (threat.Collider is { IsAlive: true } collider && collider.Get<AbstractLevelEntity>() is null
                && view.Contains(threat.Box.Center)
                && !inViewSince.TryAdd(collider, Clock.Frame) && Clock.Frame - inViewSince[collider] >= FramesToComeOut)
                Once(threat.Pink is null ? NameOf(collider) : $"pink {NameOf(collider)}", collider);

        // A super is filmed twice, 20 and 70 frames after it is first seen, and once per name.
        if (World.Find<AbstractPlayerSuper>() is { } super && shown.Add(NameOf(super)))
            due.AddRange([(Clock.Frame + 20, NameOf(super)), (Clock.Frame + 70, NameOf(super))]);
    }

    /// <summary>Two actors of one class are told apart by their drawings.</summary>
    private void Once(string caption, Component actor)
    {
        // Add is false for what was shown before. An actor without a Puppet is known by its
        // caption alone.
        if (shown.Add(caption + actor.GetInChildren<Puppet>()?.Cutout.Name))
            due.Add((Clock.Frame, caption));
    }

    private void Shoot(string caption)
    {
        lastFrame = Clock.Frame;
        strip.Add($"{Seconds:0.0}  {caption}", order.ShowsBoxes ? canvas => Boxes.Draw(canvas, play.Hints) : null);
    }
}
