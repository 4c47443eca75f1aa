/*
 * Holds the numbers that tune the train fight, one record for each boss and one for the pumpkins,
 * bundled into a State. GetMode picks the set for a difficulty and Of wraps it into a Train with a
 * single state, so the fight's phases don't come from a change of state. Those who take part
 * derive from Entity and read their numbers through its tuning.
 */
namespace Game;

public static partial class LevelProperties
{
    /// <summary>Its own health is never touched: each of the four has its own.</summary>
    public sealed class Train(int hp, Level.GoalTimes goalTimes, Train.State[] states)
        : AbstractLevelProperties<Train.State>(hp, goalTimes, states)
    {
        public record PaleSpecter(
            int health,
            int attackLoops, // Two eyes in each.
            MinMax heightMax, MinMax timeX, MinMax timeY, float hesitate, float eyeHealth) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The delay's first number belongs to full health and its second to none, so on Easy it
        /// shrinks from 3.5 to 1.5 as he is hurt. It is a pair to blend between, and sorting it
        /// would turn the fight around.
        /// </summary>
        public record Skeleton(
            float health,
            MinMax attackDelay, // From full health to none.
            float appearDelay, float slapHoldTime) : AbstractLevelPropertyGroup;

        /// <summary>
        /// Health counts for each ghoul alone, so Easy's 180 means 360 for the pair.
        /// </summary>
        public record TwinGhouls(
            float health, // Of one.
            float initDelay, float mainDelay, float warningTime, float moveTime, float moveDistance,
            float cannonDelay, float ghostDelay, float ghostSpeed, float ghostAimSpeed, float ghostHealth, float skullSpeed)
            : AbstractLevelPropertyGroup;

        /// <summary>
        /// The door's time runs the other way from the skeleton's delay: its first number belongs
        /// to no health. On Easy it is 6 at full health and falls to 4.
        /// </summary>
        public record Engine(
            float health, float forwardTime, float backTime,
            MinMax doorTime, // From no health to full.
            float tailDelay, float maxDist, float minDist,
            float fireDelay, int fireGravity, MinMax fireVelocityX, MinMax fireVelocityY,
            float projectileDelay, float projectileUpSpeed, float projectileXSpeed, float projectileGravity) : AbstractLevelPropertyGroup;

        /// <summary>
        /// The phases are a list parted by commas, as in "1,2,4". Easy gives "0", which matches no
        /// phase because they count from 1, so no pumpkins fly there.
        /// </summary>
        public record Pumpkins(
            string bossPhaseOn, // The phases in which they fly, counted from 1.
            float health, float speed, float fallTime, float delay) : AbstractLevelPropertyGroup;

        public record State(
            PaleSpecter paleSpecter, Skeleton skeleton, TwinGhouls twinGhouls, Engine engine, Pumpkins pumpkins) : AbstractLevelState;

        /// <summary>Whoever takes part in this fight.</summary>
        public abstract class Entity : AbstractLevelEntity<Train>
        {
            /// <summary>
            /// Asks for the current state at each use and keeps no copy, so a reader gets whatever
            /// state is current at that moment.
            /// </summary>
            protected State tuning => properties.CurrentState;
        }

        /// <summary>
        /// Makes a new Train on each call. The bare new(...) arguments take their types from the
        /// parameters of Of, so their order matters: specter, skeleton, ghouls, engine, pumpkins.
        /// Numbers without a name go by position too, such as the specter's health first and her
        /// eyes' health last. A mode not listed gets no health and an empty list of states, so
        /// nothing can be tuned from it.
        /// </summary>
        public static Train GetMode(Level.Mode mode) => mode switch
        {
            Level.Mode.Easy => Of(
                new(400, attackLoops: 2, heightMax: new(150, 300), timeX: new(3.5f, 4.5f), timeY: new(0.7f, 0.9f), hesitate: 3, 3.5f),
                new(320, attackDelay: new(3.5f, 1.5f), appearDelay: 2, slapHoldTime: 2.3f),
                new(180, initDelay: 2, mainDelay: 1.5f, warningTime: 1, moveTime: 3.3f, moveDistance: 600,
                    cannonDelay: 5.5f, ghostDelay: 1, ghostSpeed: 250, ghostAimSpeed: 1.35f, ghostHealth: 5, skullSpeed: 800),
                new(230, forwardTime: 3.3f, backTime: 5, doorTime: new(4, 6), tailDelay: 1.8f, maxDist: 0, minDist: 0,
                    fireDelay: 0.25f, fireGravity: 1000, fireVelocityX: new(-300, 300), fireVelocityY: new(500, 800),
                    projectileDelay: 4.2f, projectileUpSpeed: 650, projectileXSpeed: 1000, projectileGravity: 1000),
                new("0", health: 4, speed: 200, fallTime: 1.5f, delay: 5)),
            Level.Mode.Normal => Of(
                new(425, attackLoops: 2, heightMax: new(60, 220), timeX: new(3.9f, 4.8f), timeY: new(0.5f, 0.7f), hesitate: 1.4f, 3.5f),
                new(325, attackDelay: new(2.5f, 0.5f), appearDelay: 2, slapHoldTime: 2),
                new(200, initDelay: 2, mainDelay: 1.25f, warningTime: 1, moveTime: 2.6f, moveDistance: 700,
                    cannonDelay: 3.4f, ghostDelay: 1, ghostSpeed: 250, ghostAimSpeed: 1.35f, ghostHealth: 5, skullSpeed: 900),
                new(200, forwardTime: 3.3f, backTime: 5, doorTime: new(4.5f, 6), tailDelay: 1, maxDist: 300, minDist: -425,
                    fireDelay: 0.45f, fireGravity: 800, fireVelocityX: new(-350, 350), fireVelocityY: new(350, 600),
                    projectileDelay: 4.2f, projectileUpSpeed: 650, projectileXSpeed: 750, projectileGravity: 1000),
                new("1,2", health: 4, speed: 200, fallTime: 1.5f, delay: 5)),
            Level.Mode.Hard => Of(
                new(425, attackLoops: 3, heightMax: new(100, 300), timeX: new(3.4f, 4.3f), timeY: new(0.5f, 0.7f), hesitate: 1.4f, 3.5f),
                new(325, attackDelay: new(2, 0.5f), appearDelay: 2, slapHoldTime: 1.5f),
                new(200, initDelay: 1.5f, mainDelay: 0.5f, warningTime: 1, moveTime: 1.8f, moveDistance: 600,
                    cannonDelay: 2.7f, ghostDelay: 1, ghostSpeed: 275, ghostAimSpeed: 1.35f, ghostHealth: 5, skullSpeed: 900),
                new(200, forwardTime: 2.9f, backTime: 3.6f, doorTime: new(4.5f, 6), tailDelay: 1, maxDist: -300, minDist: 425,
                    fireDelay: 0.35f, fireGravity: 800, fireVelocityX: new(-325, 325), fireVelocityY: new(400, 650),
                    projectileDelay: 3.8f, projectileUpSpeed: 650, projectileXSpeed: 850, projectileGravity: 1000),
                new("1,2,4", health: 4, speed: 250, fallTime: 1.5f, delay: 4.5f)),
            _ => new(0, default, []),
        };

        /// <summary>
        /// The 500 is the same for the three modes, since the bosses' own health is what the
        /// players wear down. The three goal times are 120 throughout.
        /// </summary>
        private static Train Of(PaleSpecter specter, Skeleton skeleton, TwinGhouls ghouls, Engine engine, Pumpkins pumpkins) =>
            new(500, new(120, 120, 120), [new(specter, skeleton, ghouls, engine, pumpkins)]);
    }
}
