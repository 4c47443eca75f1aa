using static Stage.Clip;

namespace Game;

/// <summary>The stage on which everything happens that is no fight.</summary>
internal static class Theatre
{
    /// <summary>What is in front of the stage.</summary>
    public const string Drapery = $"{Curtains} valance";

    private const string Curtains = "curtain-left curtain-right";

    // A little too large, for cameras that drift.
    private const float Size = 1.04f;

    private static readonly AnimatorScript Draught = new("Theatre")
    {
        { "Idle", Loop(7, Breathe(Curtains, 0.012), Sway(Curtains, 0.5), Breathe("valance", 0.01, times: 2)) },
    };

    /// <summary>The seat from which it is seen. No level places it.</summary>
    public static SceneObject View()
    {
        var view = BrimbleLevelCamera.Template();
        view.Get<BrimbleLevelCamera>()!.Enabled = true;
        return view;
    }

    public static SceneObject Template(string only = "all", string without = "", int order = 0) => new("Theatre", scale: Size)
    {
        new Puppet("FrontEnd/Art/stage.svg", only, without) { SortingLayer = nameof(SpriteLayer.Background), Order = order },
        new Animator(Draught),
    };
}
