/*
 * Plays seeded random mischief against the rules of life, contacts and routines, so a seed draws
 * the same numbers again. Each frame tops up the static Crowd through Make, runs, drops the dead
 * and calls Check on the Imps that are left. Meanwhile the callbacks compare each call with the
 * Imp's own record, update that record and call Act, which may upset any object in Crowd. Breaches
 * gather in Faults, which must stay empty.
 */
namespace Stage.Tests;

/// <summary>
/// Imps that hide, free, switch off and destroy each other in the middle of every callback: the rules of life and contact hold.
/// </summary>
public sealed class MischiefTests : WorldTest
{
    private const int Seeds = 1000, FramesEach = 40, MostObjects = 50;

    private static readonly List<SceneObject> Crowd = [];
    private static readonly List<string> Faults = [];
    private static Random random = new();

    [Fact]
    public void WhateverCallbacksDoTheRulesHold()
    {
        Faults.Clear();
        for (var seed = 0; seed < Seeds && Faults.Count == 0; seed++)
        {
            World.Reset();
            Crowd.Clear();
            random = new(seed);
            for (var frame = 0; frame < FramesEach; frame++)
            {
                while (Crowd.Count < 10)
                    Crowd.Add(World.Add(Make()));
                Frames(1);
                Crowd.RemoveAll(static member => !member.IsAlive);
                foreach (var imp in Crowd.SelectMany(static member => member.GetAll<Imp>()))
                    imp.Check();
            }
        }
        Assert.Empty(Faults);
        Assert.Equal(0, Log.ErrorCount);
    }

    private static SceneObject Make()
    {
        // Drawing x from 0 to 39 for boxes 6 wide makes overlaps frequent, and one object in five
        // starts hidden.
        var made = new SceneObject("Imp", random.Next(40), active: random.Next(5) > 0)
        {
            new Imp(),
            new BoxCollider { Size = new(6, 6), IsTrigger = true },
            new Body { Kinematic = true },
            new Imp(),
        };
        // A child joins Crowd only after its own Make returns, so the coin toss ends a deep
        // recursion, while MostObjects stops further children once Crowd holds 50.
        if (Crowd.Count < MostObjects && random.Next(2) == 0)
        {
            Crowd.Add(Make());
            made.Add(Crowd[^1]);
        }
        return made;
    }

    private static SceneObject Any() => Crowd[random.Next(Crowd.Count)];

    private sealed class Imp : Component
    {
        private static int depth;

        // Whoever was hidden for a moment hears nothing of what ended by that.
        private readonly HashSet<Collider> touching = [];
        /// <summary>
        /// Contacts that may have ended in silence: for these a further step, an end and a new
        /// beginning are all accepted.
        /// </summary>
        private readonly HashSet<Collider> doubtful = [];
        private int lastHidden;
        private bool isCreated, isOn, isStarted, isDead;

        /// <summary>The second on each object may be switched off, the first hears of all contacts.</summary>
        private bool IsFirst => Get<Imp>() == this;

        public void Check()
        {
            Expect(isOn == IsActiveAndEnabled && !isDead, "is on");
            Expect(SceneObject.ActiveInHierarchy == (SceneObject.Active && Transform.Parent?.SceneObject.ActiveInHierarchy != false), "is active");
            Expect(RoutineCount == 0 || SceneObject.ActiveInHierarchy, "has a routine");
        }

        protected internal override void WhenCreated()
        {
            Expect(!isCreated && SceneObject.ActiveInHierarchy, "created");
            // The record changes before Act, here as in the other callbacks, because Act may set
            // off further callbacks on this same Imp, and they must find the new state.
            isCreated = true;
            Act();
        }

        protected internal override void WhenEnabled()
        {
            Expect(isCreated && !isOn && !isDead, "enabled");
            isOn = true;
            Act();
        }

        protected internal override void WhenStarted()
        {
            Expect(isOn && !isStarted, "started");
            isStarted = true;
            Act();
        }

        protected internal override void EachStep() => Play("step");

        protected internal override void EachFrame() => Play("frame");

        protected internal override void EachFrameLate() => Play("late frame");

        protected internal override void WhenTriggerBegins(Collider other)
        {
            // Only an active object is asked for, not isOn, and only the first Imp is held to
            // hearing no beginning twice, since the second may be off when a contact ends.
            Expect(SceneObject.ActiveInHierarchy && !(IsFirst && touching.Contains(other)), "contact began");
            (lastHidden == Clock.Frame ? doubtful : touching).Add(other);
            Act();
        }

        protected internal override void EachTriggerStep(Collider other)
        {
            Expect(!IsFirst || touching.Contains(other) || doubtful.Contains(other), "contact lasted");
            Act();
        }

        protected internal override void WhenTriggerEnds(Collider other)
        {
            // The single | removes the collider from both sets; with || a hit in touching would
            // leave it behind in doubtful.
            Expect(touching.Remove(other) | doubtful.Remove(other) || !IsFirst, "contact ended");
            Act();
        }

        protected internal override void WhenDisabled()
        {
            Expect(isOn, "disabled");
            isOn = false;
            // Switching off the component alone leaves its contacts as they are; only hiding makes
            // them doubtful. The frame is noted because contacts that begin later in it are
            // doubtful too.
            if (!SceneObject.ActiveInHierarchy)
            {
                doubtful.UnionWith(touching);
                touching.Clear();
                lastHidden = Clock.Frame;
            }
            Act();
        }

        protected internal override void WhenDestroyed()
        {
            Expect(isCreated && !isOn && !isDead, "destroyed");
            isDead = true;
            Act();
        }

        private void Expect(bool isRight, string what)
        {
            // Faults are collected, not thrown, so a seed plays all its frames before the outer
            // loop stops.
            if (!isRight)
                Faults.Add($"{Id} {what} in frame {Clock.Frame}");
        }

        private void Play(string what)
        {
            Expect(isOn && isStarted && IsActiveAndEnabled, what);
            Act();
        }

        private IEnumerator<Wait> Prowl()
        {
            // The last wait spans 3 frames at 60 a second, time enough for others to hide or
            // destroy the owner, after which nothing behind the yield may run.
            foreach (var wait in new[] { Wait.Frame, Wait.Step, Wait.EndOfFrame, Wait.Seconds(0.05f) })
            {
                yield return wait;
                Expect(SceneObject.ActiveInHierarchy && !isDead, "routine");
                Act();
            }
        }

        private void Act()
        {
            // Acts nest at most four deep, and one call in six acts at all. Crowd can be empty
            // while the first object of a seed is being added, and Any would then have nothing to
            // pick.
            if (depth > 3 || Crowd.Count == 0 || random.Next(6) > 0)
                return;
            depth++;
            var victim = random.Next(3) == 0 ? SceneObject : Any();
            // Two of the ten numbers hide, three show and the other five do one thing each; where
            // a when clause fails, nothing happens.
            switch (random.Next(10))
            {
                case < 2: victim.Active = false; break;
                case < 5: victim.Active = true; break;
                case 5: victim.Transform.Parent = random.Next(2) == 0 ? null : Any().Transform; break;
                case 6: victim.Destroy(random.Next(2) * 0.05f); break;
                case 7: victim.Transform.Position = new(random.Next(40), 0, 0); break;
                case 8 when victim.GetAll<Imp>().LastOrDefault() is { IsFirst: false } second: second.Enabled = !second.Enabled; break;
                case 9 when victim.ActiveInHierarchy: victim.Get<Imp>()?.StartRoutine(victim.Get<Imp>()!.Prowl()); break;
            }
            depth--;
        }
    }
}
