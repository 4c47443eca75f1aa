/*
 * Builds a pillar of heads and blocks, moves it left and clears it away at EndX. ActivateObelisk
 * fills load through Carry and starts move_cr and, if asked, shoot_cr. move_cr ends both and
 * empties load, so the same pillar can be activated again.
 */
using System.Numerics;
using static Game.LevelProperties.FlyingGenie;

namespace Game;

/// <summary>A pillar of five printer's blocks, as high as the sky. The way through it is where the genie's head is.</summary>
public sealed class FlyingGenieLevelObelisk : AbstractPausableComponent
{
    public const float HalfWidth = 66, RowHeight = 135;

    private const int Rows = 5;
    private const float FirstRow = 90, EndX = -840;

    public FlyingGenieLevelGenieHead genieHead = null!;
    public FlyingGenieLevelObeliskBlock obeliskBlock = null!;

    private readonly List<AbstractProjectile> load = [];

    public bool isOn { get; private set; }

    /// <summary>
    /// A pillar that is off counts as past every x.
    /// </summary>
    public bool IsPast(float x) => !isOn || transform.Position.X <= x;

    /// <param name="genieHeadNums">Rows, from 1 at the top.</param>
    public void ActivateObelisk(Vector2 start, Obelisk properties, FlyingGenieLevelGenie parent, int[] genieHeadNums)
    {
        (isOn, transform.Position2D) = (true, start);
        animator!.Play(Rand.Bool() ? "Base_A" : "Base_B");
        var clockwise = Rand.Bool();
        // The rows turn in alternate directions, except when the one head is in row 2: then all
        // turn alike.
        for (var row = 0; row < Rows; row++, clockwise ^= genieHeadNums is not [2])
        {
            // The centres lie 90, 225, 360, 495 and 630 below start. With a single head in row 2,
            // PickBlock gives the other rows blocks 1, 3, 4 and 5 from the top.
            var place = start - new Vector2(0, FirstRow + row * RowHeight);
            AbstractProjectile piece = genieHeadNums.Contains(row + 1)
                ? genieHead.CopyAt(place).Init(properties.obeliskGenieHP, parent)
                : obeliskBlock.CopyAt(place).Init(PickBlock(row, genieHeadNums));
            piece.animator!.SetBool("GoClockwise", clockwise);
            // From 100 at the top down to 92, so each row is drawn over the one below it.
            piece.Get<Renderer>()!.Order = 100 - 2 * row;
            Carry(piece);
        }
        StartRoutine(move_cr(properties.obeliskMovementSpeed));
        if (properties.normalShotOn)
            StartRoutine(shoot_cr(properties));
    }

    /// <summary>It goes with the pillar, and ends with it.</summary>
    public void Carry(AbstractProjectile piece)
    {
        piece.transform.SetParent(transform);
        load.Add(piece);
    }

    // Block 1 points down and block 3 up, at a head.
    private static int PickBlock(int row, int[] heads) => heads switch
    {
        [var head] => (row - head + 2 + Rows) % Rows + 1,
        [2, 5, ..] => row == 2 ? 5 : 1,
        [1, 4, ..] => row == 2 ? 1 : 5,
        [1, 5, ..] => (row + 2) % Rows + 1,
        _ => 0,
    };

    private IEnumerator<Wait> move_cr(float speed)
    {
        yield return FlyOn(new(-speed, 0), until: () => IsPast(EndX));
        isOn = false;
        foreach (var piece in load.Where(static piece => piece.IsAlive))
            piece.SceneObject.Destroy();
        load.Clear();
        // Needed to stop shoot_cr, which has no end of its own.
        StopAllRoutines();
    }

    private IEnumerator<Wait> shoot_cr(Obelisk properties)
    {
        var angles = PatternCursor.AtRandom(properties.obeliskShotDirection);
        var pinks = PatternCursor.AtRandom(properties.obeliskPinkString);
        while (true)
        {
            yield return WaitFor(properties.obeliskShootDelay);
            // Read once a volley, so all living blocks fire alike. Heads and other carried pieces
            // do not fire.
            var (angle, isPink) = (angles.Next().Number, pinks.Next().Letter == 'P');
            foreach (var block in load.OfType<FlyingGenieLevelObeliskBlock>().Where(static block => block.IsAlive))
                block.Shoot(angle, properties.obeliskShootSpeed, isPink);
        }
    }
}
