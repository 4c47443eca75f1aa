/*
 * Tries out places by playing the level once for each of them and counting the hits that the held
 * player takes. Run gets the castings from Tour and the places from the order or from Posts, which
 * sends a scout through the level to find them. Try then plays one place and keeps a Stay for each
 * phase: while it is undecided the boss is kept from losing health, and once it is told the boss
 * is struck down to the next phase. Run prints the stays that came out well, or all of them if
 * there was only one place.
 */
using Game;
using Game.Tests;

namespace Tools;

/// <summary>Holds a player at one place after another, a minute in each phase, and tells where hardly anything reaches him.</summary>
internal static class Hideouts
{
    /// <summary>
    /// Patience is how many seconds each phase may take beyond those that are counted.
    /// </summary>
    private const float Minute = 60, Patience = 40, BlowsPerSecond = 0.3f;
    /// <summary>
    /// So many hits settle that a place is bad, without waiting for the minute to pass.
    /// </summary>
    private const int HitsThatTell = 4;
    /// <summary>
    /// Stride is the widest gap between places on one floor; a place nearer than Apart to a known
    /// one is dropped.
    /// </summary>
    private const float Stride = 100, Apart = 60;

    /// <summary>What a player who is held somewhere sees of a phase.</summary>
    private sealed class Stay(string phase, float health)
    {
        private readonly Dictionary<string, int> hits = [];

        /// <summary>
        /// The boss's health when the stay began, to which Try brings it back.
        /// </summary>
        public float Health => health;
        public float Seconds { get; set; }

        /// <summary>That share of the boss's health his shots took, or would have: it gets them back until the minute is over.</summary>
        public float Dealt { get; set; }

        /// <summary>The phase ended by itself, or by what he did.</summary>
        public bool IsOver { get; set; }

        /// <summary>Less than a hit a minute, in a phase that is long enough to tell.</summary>
        public bool IsSafe => hits.Values.Sum() <= (Seconds < Minute ? 0 : 1) && Seconds > Minute / 4;

        /// <summary>
        /// From here on neither seconds nor hits are added, so a stay that ran its full minute
        /// passes as safe with one hit at most, and one cut short only with none.
        /// </summary>
        public bool IsTold => hits.Values.Sum() >= HitsThatTell || Seconds >= Minute;

        public void Hit(string culprit) => hits[culprit] = hits.GetValueOrDefault(culprit) + 1;

        public override string ToString() =>
            $"{phase}: {hits.Values.Sum()} hits in {Seconds:0} s{(IsOver ? ", then it was over" : "")}; the boss lost {Dealt:P0}"
            + string.Concat(hits.Select(static hit => $", {hit.Value} by {hit.Key}"));
    }

    /// <summary>The place that was asked for, or all that there are.</summary>
    public static void Run(Order order)
    {
        // One player is enough to test a place. Adding --players to the written options marks
        // their number as settled.
        foreach (var casting in Tour.Castings(order with { Casting = order.Casting with { Players = 1 }, Given = [.. order.Given, "--players"] }))
        {
            var posts = casting.Post is { } post ? [post] : Posts(casting).ToArray();
            foreach (var place in posts)
            {
                var held = casting with { Post = place };
                var stays = Try(held, order);
                foreach (var stay in stays)
                    if (posts.Length == 1 || stay.IsSafe)
                        Console.WriteLine($"{held.SceneName.Replace("scene_level_", "")} {held.Mode} at {place}, {stay}");
            }
            Console.WriteLine($"{casting.SceneName.Replace("scene_level_", "")} {casting.Mode}: {posts.Length} places");
        }
    }

    /// <summary>
    /// Plays one place through the phases and returns a stay for each that was reached, in order.
    /// </summary>
    private static List<Stay> Try(Casting casting, Order order)
    {
        using var play = new Performance(casting);
        using var crew = order.Out is null ? null : new Crew(play, order);
        var stays = new List<Stay>();
        // Hits after a stay is told, or before the first one begins, are counted nowhere.
        play.Troupe.PlayerWasHit += culprit => stays.Find(static stay => !stay.IsTold && !stay.IsOver)?.Hit(culprit);
        play.PhaseBegan += phase =>
        {
            // Phases that pass on the way to the asked share of health are not recorded. The first
            // stay is made in the loop below.
            if (stays.Count == 0)
                return;
            // If the phase changes before the stay is told, it ended early and not by the blows
            // that Try deals.
            stays[^1].IsOver = !stays[^1].IsTold;
            stays.Add(new(phase, Level.Current!.Tuning?.CurrentHealth ?? 0));
        };
        play.PlayUntil(() =>
        {
            crew?.Watch();
            if (Level.Current is not { Started: true } level || play.Health > casting.From)
                return false;
            if (stays.Count == 0)
                stays.Add(new(level.Tuning?.PhasesSoFar.Last().ToString() ?? "Phase 1", level.Tuning?.CurrentHealth ?? 0));
            var stay = stays[^1];
            if (play.IsOver)
            {
                stay.IsOver = !stay.IsTold;
                return true;
            }
            if (stay.IsTold)
                play.Strike(BlowsPerSecond * Clock.Delta);
            else if (level.Tuning is { } boss && stay.Health - boss.CurrentHealth is var lost and > 0)
            {
                // Of 1000 health, 30 lost since the last frame adds 3% to Dealt, and the negative
                // damage gives the 30 back, so the phase lasts long enough to be judged.
                stay.Dealt += lost / boss.TotalHealth;
                boss.DealDamage(-lost);
            }
            stay.Seconds += stay.IsTold ? 0 : Clock.Delta;
            // Gives up on a boss that does not move on: with two stays of 60 seconds each, after
            // 120 + 2 * 40 = 200 seconds of the level.
            return level.LevelTime > stays.Sum(static known => known.Seconds) + Patience * stays.Count;
        }, 1000);
        crew?.Wrap();
        return stays;
    }

    /// <summary>Every floor of every phase, or all over the sky.</summary>
    private static IEnumerable<Post> Posts(Casting casting)
    {
        var places = new List<Vector2>();
        using (var scout = new Performance(casting with { From = 0 }))
        {
            var known = new HashSet<Collider>();
            var due = 0f;
            scout.PlayUntil(() =>
            {
                // A level that has not started is waited for; one that has and is no battle ends
                // the search without places.
                if (scout.IsOver || Level.Current is not { Started: true, type: Level.Type.Battle } level)
                    return scout.IsOver || Level.Current is { Started: true };
                if (level.LevelTime < due)
                    return false;
                // Looks once per second of the level, which is enough to notice new floors.
                due = level.LevelTime + 1;
                if (level.playerMode == PlayerMode.Plane)
                {
                    var sky = BodyInPlane.Sky;
                    // Six columns by five rows from edge to edge. The sky needs one look only, so
                    // the scout stops after it.
                    for (var x = 0; x <= 5; x++)
                        for (var y = 0; y <= 4; y++)
                            Add(new(sky.MinX + sky.Width * x / 5, sky.MinY + sky.Height * y / 4));
                    return true;
                }
                // Each ground collider is walked once, where it was when first seen.
                foreach (var solid in scout.Troupe.Eyes?.Solids ?? [])
                    if ((Layers)solid.Collider!.SceneObject.Layer == Layers.Bounds_Ground && known.Add(solid.Collider))
                        Walk(solid.Box, level);
                return false;
            }, 100);
        }
        // Each place is tried twice, upright and ducking.
        return from place in places from ducks in new[] { false, true } select new Post(place, ducks);

        void Walk(Rect floor, Level level)
        {
            var (left, right) = (MathF.Max(floor.MinX, level.Left + 25), MathF.Min(floor.MaxX, level.Right - 25));
            // A floor 250 wide gets 3 steps and so 4 places, about 83 apart. One 40 wide gets a
            // single step, and Add drops its second place as too near.
            var steps = MathF.Max(1, MathF.Ceiling((right - left) / Stride));
            if (left < right && floor.MaxY < level.Ceiling)
                for (var step = 0; step <= steps; step++)
                    Add(new(left + (right - left) * step / steps, floor.MaxY + 5));
        }

        void Add(Vector2 place)
        {
            if (!places.Exists(known => Vector2.Distance(known, place) < Apart))
                places.Add(place);
        }
    }
}
