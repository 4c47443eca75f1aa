namespace Game;

/// <summary>A wad of cotton to ride on, until the wind has taken it out of the picture.</summary>
public sealed class DragonLevelCloudPlatform : LevelPlatform
{
    internal const float Width = 176, OutOfSight = 640 + Width / 2 + 12;
    internal const int Looks = 3;

    private const int LOOK_LAYER = 1;

    /// <summary>The fluff in front of a rider's feet.</summary>
    public Renderer top = null!;

    /// <summary>None for those that are there from the start.</summary>
    public DragonLevelPlatformManager? manager;

    private float velocity;

    /// <param name="firstTime">It sets off; otherwise it only learns of another wind.</param>
    public void GetProperties(LevelProperties.Dragon.Clouds clouds, bool firstTime)
    {
        velocity = clouds.movingRight ? clouds.cloudSpeed : -clouds.cloudSpeed;
        if (firstTime)
            StartRoutine(move_cr());
    }

    public void PickLook() => animator!.Play($"Cloud_{Chance.Int(0, Looks) + 1}", LOOK_LAYER);

    public void Tint(Color color) => Get<Renderer>()!.Color = top.Color = color;

    public override void AddChild(Transform player)
    {
        base.AddChild(player);
        animator!.SetBool("HasPlayer", true);
    }

    public override void OnPlayerExit(Transform player)
    {
        base.OnPlayerExit(player);
        animator!.SetBool("HasPlayer", players.Count > 0);
    }

    protected override void WhenStarted() => PickLook();

    private IEnumerator<Wait> move_cr()
    {
        do
        {
            transform.AddPosition(x: DragonLevel.SPEED * velocity * BrimbleTime.Delta);
            yield return Wait.Frame;
        }
        while (transform.Position.X * MathF.Sign(velocity) < OutOfSight);
        LetRidersGo();
        if (manager is null)
            SceneObject.Destroy();
        else
            manager.DestroyObjectPool(this);
    }
}
