/*
 * Turns the warning animations of the mermaid, her sea creatures and the gorgon's laser into areas
 * to leave.
 */
namespace Game.Tests;

public sealed class FlyingMermaidHints() : Hints(Scenes.scene_level_flying_mermaid)
{
    /// <summary>
    /// The look is approximated by eleven boxes that grow with the distance: the one ending 500 to
    /// the left of the eye reaches from 235 below it to 80 above.
    /// </summary>
    public override IEnumerable<Rect> Announced()
    {
        foreach (var diver in InState<FlyingMermaidLevelMermaid>("Tuckdown_Loop", "Fish_Idle"))
            yield return new(diver.transform.Position.X - 360, -360, 640, 360);
        foreach (var sign in (Component[])
            [.. InState<FlyingMermaidLevelRipple>("A"), .. InState<FlyingMermaidLevelEel>("Spawn", "Straighten")])
            yield return new(sign.Transform.Position.X - 70, -360, sign.Transform.Position.X + 50, 20);

        // Her look, in slices
        foreach (var eye in InState<FlyingMermaidLevelLaser>("Aim", "Lightning_Start").Select(static gaze => gaze.transform.Position2D))
            for (var far = 100; far <= 1100; far += 100)
                yield return new(eye.X - far, eye.Y - 0.47f * far, eye.X - far + 100, eye.Y + 0.16f * far);
    }
}
