using static Game.LevelPlayerMotor.VelocityManager;
using static Game.VizePalaceDominoLevelBouncyBall;

namespace Game;

/// <summary>The belt. Soon after the curtain has opened it carries whoever stands on it towards the saw.</summary>
public sealed class VizePalaceDominoLevelFloor : AbstractCollidableObject
{
    private const float StartDelay = 3, Push = -300;

    /// <summary>As fast as it pushes, so that feet don't slide on it.</summary>
    public float _floorSpeed = -Push;

    public VizePalaceDominoLevelScrollingFloor[] _floors = [];
    public ScrollingSprite _teethSprite = null!;

    /// <summary>Loose tiles, whose spikes go by colour. This room lays none.</summary>
    public List<VizePalaceDominoLevelFloorTile> tiles = [], preTiles = [];

    private readonly Force levelForce = new(Force.Type.Ground, Push);
    private Colour spikesColour = Colour.none;

    public static Colour ParseColour(char letter)
    {
        var index = "BGRY".IndexOf(letter, StringComparison.Ordinal);
        if (index < 0)
            Log.Info($"{letter} Is not a valid colour!");
        return (Colour)Math.Max(0, index);
    }

    /// <summary>Starts the belt, with whatever tiles lie on it.</summary>
    public void StartSpawningTiles() => StartRoutine(tileSpawn_cr());

    public void CheckTiles(Colour colour)
    {
        spikesColour = colour;
        foreach (var tile in tiles.Where(static tile => tile.isActivated))
            tile.TriggerSpikes(tile.colour == colour);
    }

    private IEnumerator<Wait> tileSpawn_cr()
    {
        yield return WaitFor(StartDelay);
        foreach (var segment in _floors)
            segment.speed = _floorSpeed;
        _teethSprite.speed = _floorSpeed;
        foreach (var tile in preTiles)
        {
            tile.TriggerSpikes(tile.colour == spikesColour);
            tile.InitTile();
        }

        // Again and again, for those who join or are revived later.
        while (true)
        {
            foreach (LevelPlayerController player in PlayerManager.OnStage)
                player.motor.AddForce(levelForce);
            yield return Wait.Frame;
        }
    }
}
