/*
 * Shows the pictures of a cutscene and keeps the view gently shaking over them. Creation registers
 * the camera as Current. Whoever starts the scene sets the flags first and then calls Init, which
 * reads them to put up the bars and begin the shake. From then on the late step of each frame
 * calls Move.
 */
using static Game.BrimbleStatics;

namespace Game;

/// <summary>Looks at the pictures of a story as if held by hand. Black bars hide what lies beside them.</summary>
public sealed class BrimbleCutsceneCamera : AbstractBrimbleGameCamera
{
    private const float BORDER_THICKNESS = 1000;
    private const int InFrontOfAll = 10000;

    public bool noShake;
    public bool minimalShake;
    public bool noBars;

    public static BrimbleCutsceneCamera? Current { get => field.IsAlive ? field : null; private set; }

    protected override float OrthographicSize => TOP;

    /// <summary>Switched off in its scene, it begins here.</summary>
    public void Init()
    {
        Enabled = true;
        if (!noBars)
            World.Add(Border());
        // Checked after the bars are up, so noShake leaves them in place; it also wins over
        // minimalShake.
        if (noShake)
            return;
        if (minimalShake)
            StartSmoothShake(3, 1.5f, octaves: 6);
        else
            StartSmoothShake(4, 0.75f, octaves: 8);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        Current = this;
    }

    protected override void EachFrameLate()
    {
        base.EachFrameLate();
        Move();
    }

    /// <summary>It stays where it is while the view wanders.</summary>
    private static SceneObject Border()
    {
        // Two thicknesses more than the view, so that the bars overlap at the corners and leave no
        // gap.
        const float width = RIGHT - LEFT + 2 * BORDER_THICKNESS, height = TOP - BOTTOM + 2 * BORDER_THICKNESS;
        return new("Border", new RectTransform())
        {
            new Canvas { IsInWorld = true, SortingLayer = nameof(SpriteLayer.Foreground), Order = InFrontOfAll },
            Bar("Left", new(LEFT, 0, BORDER_THICKNESS, height, pivot: Anchor.Right)),
            Bar("Right", new(RIGHT, 0, BORDER_THICKNESS, height, pivot: Anchor.Left)),
            Bar("Top", new(0, TOP, width, BORDER_THICKNESS, pivot: Anchor.Bottom)),
            Bar("Bottom", new(0, BOTTOM, width, BORDER_THICKNESS, pivot: Anchor.Top)),
        };

        static SceneObject Bar(string name, RectTransform place) => new(name, place) { new Image { Color = Color.Black } };
    }
}
