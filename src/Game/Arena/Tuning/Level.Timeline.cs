namespace Game;

public partial class Level
{
    /// <summary>Seconds within which a fight earns its full score for time.</summary>
    public readonly record struct GoalTimes(float easy, float normal, float hard);

    /// <summary>How far the players got: the bar on the death screen, measured in damage to the boss.</summary>
    public sealed class Timeline
    {
        /// <param name="percentage">The health still left at this mark: 1 at the start of the fight, 0 at its end.</param>
        public readonly record struct Event(string name, float percentage);

        private const float Alive = -1;

        public float health;

        public float damage { get; private set; }
        public float brimble { get; private set; } = Alive;
        public float tolvar { get; private set; } = Alive;
        public List<Event> events { get; } = [];

        /// <summary>For bosses who follow each other with health of their own: a mark stands where each but the first comes in.</summary>
        /// <param name="row">One without health is left out.</param>
        public static Timeline OfRow(params (string Name, int Health)[] row)
        {
            row = Array.FindAll(row, static boss => boss.Health > 0);
            var timeline = new Timeline { health = row.Sum(static boss => boss.Health) };
            for (var i = 1; i < row.Length; i++)
                timeline.AddEventAtHealth(row[i].Name, timeline.GetHealthOfLastEvent() + row[i - 1].Health);
            return timeline;
        }

        public void DealDamage(float damage) => this.damage += damage;

        public void AddEvent(Event mark) => events.Add(mark);

        /// <param name="targetHealth">The damage dealt by then.</param>
        public void AddEventAtHealth(string eventName, int targetHealth) => AddEvent(new(eventName, 1 - targetHealth / health));

        /// <summary>The damage dealt at the furthest mark, where the next part of a chain of fights begins.</summary>
        public int GetHealthOfLastEvent()
        {
            var left = 1f;
            foreach (var mark in events)
                left = MathF.Min(left, mark.percentage);
            return (int)((1 - left) * health);
        }

        public void OnPlayerDeath(PlayerId player) => SetPlayerDamage(player, damage);

        public void OnPlayerRevive(PlayerId player) => SetPlayerDamage(player, Alive);

        public void SetPlayerDamage(PlayerId player, float value)
        {
            if (player == PlayerId.PlayerTwo)
                tolvar = value;
            else
                brimble = value;
        }
    }
}
