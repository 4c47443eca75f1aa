using static Game.LevelProperties.VizePalacePachinko;

namespace Game;

/// <summary>Bumper Bagatelle patrols the foot of his own board, while balls come down it. Each keeps its own time.</summary>
public sealed class VizePalacePachinkoLevel()
    : AbstractVizePalaceLevel<LevelProperties.VizePalacePachinko>(VizePalaceLevels.VizePalacePachinko, GetMode)
{
    private static readonly MinMax Twinkle = new(0.1f, 0.3f);

    public Renderer[] starDiscs = [];

    protected override Taunt[] Taunts { get; } = [new(VizePalacePachinkoScene.Art + "portrait.svg", "VizePalacePachinkoQuote")];

    protected override void WhenStarted()
    {
        base.WhenStarted();
        foreach (var disc in starDiscs)
            StartRoutine(star_disc_cr(disc));
    }

    private IEnumerator<Wait> star_disc_cr(Renderer disc)
    {
        for (var fadingOut = Rand.Bool(); ; fadingOut = !fadingOut)
        {
            yield return WaitFor(Twinkle);
            yield return FadeTo(fadingOut ? 0 : 1, Twinkle, disc);
        }
    }
}
