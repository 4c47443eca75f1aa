/*
 * Keeps a pool of clouds and sends them in by rows of heights taken from the tuning. Init fills
 * the pool, sets the wind and starts spawn_platforms, which calls Place for each cloud. A cloud
 * moves itself and comes back through DestroyObjectPool once it is out of sight. UpdateProperties
 * may change the wind at any time after that.
 */
namespace Game;

/// <summary>Sends in clouds at one edge of the picture, and takes them back at the other.</summary>
public sealed class DragonLevelPlatformManager : AbstractPausableComponent
{
    private const int maxPlatforms = 20;
    private const float Top = 360;

    public DragonLevelCloudPlatform platformTemplate = null!;

    /// <summary>
    /// Holds the resting clouds, which are also still listed in platforms.
    /// </summary>
    private readonly Queue<DragonLevelCloudPlatform> free = new();
    private LevelProperties.Dragon.Clouds properties = null!;
    private bool toggleDelay;

    /// <summary>All that it has, in the picture or not.</summary>
    public List<DragonLevelCloudPlatform> platforms { get; } = [];

    public void Init(LevelProperties.Dragon.Clouds clouds)
    {
        for (var i = 0; i < maxPlatforms; i++)
            DestroyObjectPool(NewCloud());
        UpdateProperties(clouds);
        StartRoutine(spawn_platforms());
    }

    public void UpdateProperties(LevelProperties.Dragon.Clouds clouds)
    {
        (properties, toggleDelay) = (clouds, true);
        // Resting clouds are told as well, but firstTime is false, so none of them sets off.
        foreach (var cloud in platforms)
            cloud.GetProperties(clouds, firstTime: false);
        // New rows wait while the wind turns: a cloudSpeed of 300 holds them for 1.5 seconds.
        DoAfter(clouds.cloudSpeed / 200, () => toggleDelay = false);
    }

    public void DestroyObjectPool(DragonLevelCloudPlatform cloud)
    {
        free.Enqueue(cloud);
        cloud.SceneObject.Active = false;
    }

    private DragonLevelCloudPlatform NewCloud()
    {
        var cloud = platformTemplate.CopyAt(new(DragonLevelCloudPlatform.OutOfSight, 0));
        cloud.manager = this;
        platforms.Add(cloud);
        return cloud;
    }

    private void Place(float depth)
    {
        var cloud = free.Count > 0 ? free.Dequeue() : NewCloud();
        // Clouds enter at the edge they move away from, and heights count down from 360, so a
        // depth of 100 lies at 260. The place is set before the cloud is made active, so it
        // doesn't show up where it last rested.
        cloud.transform.Position2D = new(DragonLevelCloudPlatform.OutOfSight * (properties.movingRight ? -1 : 1), Top - depth);
        cloud.SceneObject.Active = true;
        cloud.PickLook();
        cloud.GetProperties(properties, firstTime: true);
    }

    // No row comes again before all others have been.
    private IEnumerator<Wait> spawn_platforms()
    {
        List<string> rows = [.. properties.cloudPositions];
        var row = rows.RandomChoice();
        var cursor = PatternCursor.AtRandom(row);
        while (true)
        {
            do
            {
                while (toggleDelay)
                    yield return Wait.Frame;
                var step = cursor.Next();
                // A D step is just a pause of its own length. Any other places its whole group at
                // once and then waits cloudDelay.
                if (step.Letter != 'D')
                    Array.ForEach(step.Group, height => Place(height.Number));
                yield return WaitFor(step.Letter == 'D' ? step.Number : properties.cloudDelay);
            }
            while (cursor.Index > 0);

            rows.Remove(row);
            // When the last row has been used, the first one of the current tuning is taken and
            // the list is filled again. After a change of wind, the old rows still left are
            // therefore played out first.
            row = rows.Count > 0 ? rows.RandomChoice() : properties.cloudPositions[0];
            if (rows.Count == 0)
                rows.AddRange(properties.cloudPositions);
            cursor = new(row);
        }
    }
}
