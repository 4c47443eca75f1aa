namespace Game;

/// <summary>Lurks below the view with only its feelers showing, then leaps to the left.</summary>
public sealed class HarbourPlatformingLevelKrill : AbstractPlatformingLevelEnemy
{
    private const float BelowView = 200;

    /// <summary>Gives it away before it leaps.</summary>
    public Effect ripple = null!;

    private static HarbourEnemies.KrillRow Row => HarbourEnemies.Krill;

    /// <param name="type">Two letters: its paper, and how it leaps. One that begins with "A" is pink.</param>
    public void SetType(string type)
    {
        SetParryable(type.StartsWith('A'));
        Get<PlatformingLevelEnemyAnimationHandler>()!.SelectAnimation(type);
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        StartRoutine(move_cr());
    }

    private IEnumerator<Wait> move_cr()
    {
        var leap = new Arc(new(-(float)Row.krillVelocityX, Row.krillVelocityY), Row.krillGravity);
        ripple.Create(transform.Position with { Y = HarbourScene.WaterLine });
        yield return WaitFor(Row.krillLaunchDelay);
        PlayHere("harbour_shrimp_jump");
        animator!.Play("Leap");
        while (leap.velocity.Y > 0 || transform.Position.Y > Lookout.View.MinY - BelowView)
        {
            transform.Position2D += leap.Step(BrimbleTime.Delta);

            // Head first
            transform.Angle = MathUtils.DirectionToAngle(leap.velocity) - 90;
            yield return Wait.Frame;
        }
        SceneObject.Destroy();
    }
}

public sealed class HarbourPlatformingLevelKrillSpawner : PlatformingLevelEnemySpawner
{
    public HarbourPlatformingLevelKrill krillTemplate = null!;

    /// <summary>To the right of the middle of the view.</summary>
    public string posString = "305,640,356";
    public string typeString = "", delayString = "";

    private PatternCursor places = null!, types = null!, delays = null!;

    protected override void StartSpawning() =>
        (places, types, delays) =
            (PatternCursor.AtRandom(posString), PatternCursor.AtRandom(typeString), PatternCursor.AtRandom(delayString));

    protected override void Spawn()
    {
        SpawnAgainIn(delays.Next().Number);
        var view = Lookout.View;
        krillTemplate.CopyAt(new(view.Center.X + places.Next().Int, view.MinY - Offstage)).SetType(types.Next().Text);
    }
}
