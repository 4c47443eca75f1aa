/*
 * Measures in each step how far the planes on stage are from the hoop's centre, and scores for the
 * lesson when one is near enough. The hoop then switches itself off and plays its last clip, which
 * also removes it.
 */
namespace Game;

/// <summary>A circus hoop to fly through. A small one takes only an aeroplane that has shrunk.</summary>
public sealed class ShmupTutorialHoop : AbstractPausableComponent
{
    private const string Drawing = "Levels/Hubs/ShmupTutorial/Art/hoop.svg";
    /// <summary>
    /// The reach is the same for both sizes; SmallSize scales only the drawing.
    /// </summary>
    private const float Reach = 75, SmallSize = 0.6f;

    /// <summary>
    /// Come leads to Hover by itself, and Hover loops until EachStep plays Flown.
    /// </summary>
    private static readonly AnimatorScript Acting = new("Hoop")
    {
        { "Come", Clip.Once(0.35, Clip.Pop("all")), StateNote.On("end", "Hover") },
        { "Hover", Clip.Loop(2.4, Clip.Sway("all", 4), Clip.Bob("all", 6)) },
        {
            "Flown",
            Clip.Once(0.45, Clip.Lunge(0.15, Clip.Scale("all", 1.35)), Clip.WindUp(0.45, Clip.Scale("all", 0.05))),
            Cues.SoundAt(0, "tutorial_hoop"),
            Cues.GoneAtEnd()
        },
    };

    public TutorialLesson lesson = null!;
    public bool isSmall;

    public static ShmupTutorialHoop For(TutorialLesson lesson, float x, float y, bool isSmall = false)
    {
        var size = isSmall ? SmallSize : 1;
        // The two halves lie on different layers, so that a plane can be drawn between them.
        var far = Prop.On(SpriteLayer.Default, Drawing, scale: size, only: "far");
        return Cast.Figure(new ShmupTutorialHoop { lesson = lesson, isSmall = isSmall }, far, Acting)
            .With(Prop.On(SpriteLayer.Effects, Drawing, scale: size, only: "near")).At(x, y);
    }

    protected override void EachStep()
    {
        foreach (PlanePlayerController plane in PlayerManager.OnStage)
            if ((plane.Shrunk || !isSmall) && (plane.center - transform.Position).AsVector2().Length() < Reach)
            {
                // Switched off before scoring, and the loop is left at once, so two planes in the
                // same step count as one.
                Enabled = false;
                animator!.Play("Flown");
                lesson.Score();
                return;
            }
    }
}
