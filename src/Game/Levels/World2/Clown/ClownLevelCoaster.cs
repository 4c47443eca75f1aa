/*
 * Builds and drives one train. Cars and tail are first hung on the nose with Attach, then Run
 * takes the train through its two passes: small, tinted and harmless to the right in the
 * background, then full size to the left along the floor, with the warning lights on for most of
 * the way. The train destroys itself at the end, which is how its sender knows that it has gone.
 */
using static Game.LevelProperties.Clown;

namespace Game;

/// <summary>
/// The train, a crocodile: first it climbs through the background, then it comes along the floor. Its place is the tip of its nose, at the
/// height of its brow, from where it tosses whoever it meets.
/// </summary>
public sealed class ClownLevelCoaster : BasicDamageDealingObject
{
    public const float NoseLength = 190, NoseHeight = 96, CarWidth = 190;

    private const float BackScale = 0.44f, BackAngle = 17.57f, KnockUpScale = 0.85f;
    /// <summary>
    /// The nose is still 38 outside the right edge when the warning lights start.
    /// </summary>
    private const float LightsX = ClownScene.Edge + 0.2f * CarWidth;

    private static readonly Vector2 BackTrackStart = new(-720, -160), FrontTrackStart = new(1000, ClownScene.Ground + NoseHeight);
    private static readonly Color Haze = Color.Hex("#8f9fc8");

    /// <summary>
    /// From the nose to the end of the last piece: 190 alone, 760 with two cars and a tail.
    /// </summary>
    private float length = NoseLength;

    public bool IsInFront { get; private set; }

    public ClownLevelCoasterPiece Attach(ClownLevelCoasterPiece template)
    {
        // Must be done before Run: the offset is for a level train at full scale, and run_cr
        // measures by length. The first piece has its middle 285 behind the nose.
        var piece = template.CopyAt(transform.Position2D + new Vector2(length + CarWidth / 2, -NoseHeight));
        piece.transform.SetParent(transform);
        length += CarWidth;
        return piece;
    }

    public void Run(Coaster coaster, ClownLevelLights warningLights) => StartRoutine(run_cr(coaster, warningLights));

    internal void ChompSound()
    {
        if (IsInFront && transform.Position.X > -ClownScene.Edge)
            PlayHere("clown_coaster_main");
    }

    protected override void OnCollisionPlayer(SceneObject hit, CollisionPhase phase)
    {
        base.OnCollisionPlayer(hit, phase);
        if (phase != CollisionPhase.Exit)
            hit.Get<LevelPlayerController>()?.OnPitKnockUp(transform.Position.Y, KnockUpScale);
    }

    private IEnumerator<Wait> run_cr(Coaster coaster, ClownLevelLights warningLights)
    {
        PutOnTrack(front: false);
        PlayLoopHere("sfx_clown_coaster_distant_by");
        // The pass ends when the pieces behind the nose have had room to follow, at the small
        // scale: with a length of 760 that is 570 * 0.44 = 250.8 past the edge.
        yield return FlyOn(
            MathUtils.AngleToDirection(BackAngle) * coaster.coasterSpeed,
            until: () => transform.Position.X >= ClownScene.Edge + (length - NoseLength) * BackScale);
        StopLoop("sfx_clown_coaster_distant_by");

        PutOnTrack(front: true);
        PlayLoopHere("sfx_clown_coaster_ratchet_loop");
        yield return WaitFor(coaster.coasterBackToFrontDelay);
        yield return RollTo(LightsX);
        warningLights.StartWarningLights();
        yield return RollTo(-ClownScene.Edge - length + CarWidth / 4);
        warningLights.StopWarningLights();
        // Comes before the destroy, which takes the roofs along with the train.
        GetAllInChildren<LevelPlatform>().ForEach(static roof => roof.LetRidersGo());
        SceneObject.Destroy();

        Routine RollTo(float x) => FlyOn(new(-coaster.coasterSpeed, 0), until: () => transform.Position.X <= x);
    }

    /// <summary>
    /// Reaches the children too, so the cars must hang on the train already. The negative x scale
    /// mirrors it, as in the background it runs the other way.
    /// </summary>
    private void PutOnTrack(bool front)
    {
        IsInFront = front;
        transform.Position2D = front ? FrontTrackStart : BackTrackStart;
        transform.Angle = front ? 0 : BackAngle;
        transform.SetScale(front ? 1 : -BackScale, front ? 1 : BackScale);
        SetSolidWithChildren(front);
        foreach (var picture in GetAllInChildren<Renderer>())
            (picture.SortingLayer, picture.Color) =
                front ? (nameof(SpriteLayer.Enemies), Color.White) : (nameof(SpriteLayer.Background), Haze);
    }
}

/// <summary>A car, whose top is a platform, or the tail.</summary>
public sealed class ClownLevelCoasterPiece : AbstractPausableComponent
{
    public const float Height = 72;

    private const float SeatX = 26;

    public void Seat(ClownLevelRiders template)
    {
        // On the floor the train runs to the left, so the seat at -26 is the front one.
        foreach (var inFront in (ReadOnlySpan<bool>)[true, false])
        {
            var rider = template.CopyAt(transform.Position2D + new Vector2(inFront ? -SeatX : SeatX, Height));
            rider.transform.SetParent(transform);
            rider.animator!.SetBool("InFront", inFront);
        }
    }
}

/// <summary>A clothes-peg doll who has paid for the seat.</summary>
public sealed class ClownLevelRiders : BasicDamageDealingObject;

/// <summary>The bell on the crocodile's nose, good for one parry.</summary>
public sealed class ClownLevelCoasterKnob : ParrySwitch
{
    protected override bool PaysALittle => true;

    public override void OnParryPostPause(AbstractPlayerController player)
    {
        base.OnParryPostPause(player);
        // Cleared together, so the bell vanishes as soon as it stops being offered.
        IsOffered = Get<Renderer>()!.Enabled = false;
    }
}
