/*
 * Scrolls the scenery at several paces, each derived from the level's Speed. LevelInit deals the
 * storeys into a stack, after which they sink and come round by themselves. Meanwhile middle_cr
 * lets one middle piece at a time pass through the picture, and EachFrame passes the pace on to
 * the far wall.
 */
namespace Game;

/// <summary>The shop without a top floor: a few storeys that go round and round, bunting behind them, and the far wall.</summary>
public sealed class BeeLevelBackground : LevelProperties.Bee.Entity
{
    /// <summary>
    /// The distance between storeys, used both to stack them and to lift them back to the top; the
    /// two must agree or the stack would gape.
    /// </summary>
    internal const float GROUP_OFFSET = 455;

    private const float MiddlePace = 0.75f, BackPace = 0.35f;

    public BeeLevelPlatforms platformGroup = null!;
    public BeeLevelBackgroundGroup[] groups = [];
    public Transform[] middleGroups = [];
    public ScrollingSprite back = null!;

    private static BeeLevel level => (BeeLevel)Level.Current!;

    public override void LevelInit(LevelProperties.Bee properties)
    {
        base.LevelInit(properties);
        List<BeeLevelBackgroundGroup> left = [.. groups];
        for (var i = 0; i < groups.Length; i++)
        {
            var group = left[Chance.Int(0, left.Count)];
            left.Remove(group);
            group.Init(platformGroup, groups.Length);
            // With three storeys the places are 0, -455 and -910. The last is already below the
            // storey's limit of -800, so it is lifted by 3 * 455 to 455, on top of the others.
            group.SetY(i * -GROUP_OFFSET);
        }
        StartRoutine(middle_cr());
    }

    protected override void EachFrame() => back.speed = -level.Speed * BackPace;

    // The shop goes on.
    protected override void OnBossDeath() { }

    private IEnumerator<Wait> middle_cr()
    {
        var mirror = MathUtils.PlusOrMinus();
        foreach (var piece in middleGroups)
            piece.SceneObject.Active = false;
        while (true)
        {
            var piece = middleGroups.GetRandom();
            // Half the piece's height plus 360, counted from its middle. A piece 1000 high starts
            // at 860, with its lower edge at 360, and is put away past -860, when its upper edge
            // has sunk below -360.
            var top = ((int)piece.SceneObject.Get<SpriteRenderer>()!.Sprite!.Bounds.Height + 720) * 0.5f;
            piece.SceneObject.Active = true;
            piece.Position2D = new(0, top);
            piece.SetScale(mirror, 1);
            while (piece.Position.Y >= -top)
            {
                piece.AddPosition(y: level.Speed * MiddlePace * BrimbleTime.Delta);
                yield return Wait.Frame;
            }
            piece.SceneObject.Active = false;
            yield return Wait.Frame;
        }
    }
}
