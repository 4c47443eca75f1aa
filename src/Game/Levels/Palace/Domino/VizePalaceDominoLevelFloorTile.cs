/*
 * Carries a tile to the left while it is activated, and raises or lowers its spike. SetColour
 * gives it a speed and a sprite, InitTile sets it moving, and the floor calls TriggerSpikes when
 * the colour changes.
 */
namespace Game;

/// <summary>A loose tile that travels by itself, and puts out a spike while its colour is called. The room lays none yet.</summary>
public sealed class VizePalaceDominoLevelFloorTile : BasicDamageDealingObject
{
    private const float GoneBeyond = 200;

    /// <summary>One for each colour.</summary>
    public Sprite[] colours = [];

    private float speed;
    private bool spikesActive;
    private Routine? lowering;

    public VizePalaceDominoLevelBouncyBall.Colour colour { get; private set; }

    public bool isActivated { get; private set; }

    public void SetColour(VizePalaceDominoLevelBouncyBall.Colour colour, LevelProperties.VizePalaceDomino properties)
    {
        (this.colour, speed) = (colour, properties.CurrentState.domino.floorSpeed);
        // The sprites must follow the order of the enum, from blue at 0 to yellow at 3.
        GetInChildren<SpriteRenderer>()!.Sprite = colours[(int)colour];
    }

    public void InitTile() => isActivated = true;

    public void DeactivateTile() => isActivated = false;

    public void TriggerSpikes(bool up)
    {
        // A lowering still under way would otherwise end by making a newly raised spike harmless.
        lowering?.StopNested();
        // Only a raised spike plays its way down, and it stays solid until that ends. One already
        // down goes straight to "Off".
        if (spikesActive && !up)
            lowering = StartRoutine(disableCollider_cr());
        else
        {
            animator!.Play(up ? "Spikes_Up" : "Off");
            IsSolid = up;
        }
        spikesActive = up;
    }

    protected override void EachFrame()
    {
        base.EachFrame();
        if (!isActivated)
            return;
        transform.Position2D -= new Vector2(speed * BrimbleTime.Delta, 0);
        if (transform.Position.X + GoneBeyond < Level.Current!.Left)
            DeactivateTile();
    }

    private IEnumerator<Wait> disableCollider_cr()
    {
        yield return PlayThrough("Spikes_Down");
        IsSolid = false;
    }
}
