/*
 * Runs the martini glass, which keeps a fixed pool of olives and launches them one at a time.
 * LevelInit copies and sets up the whole pool, switched off; attack_cr then waits its turn, points
 * oliveIndex at a resting olive and triggers the attack clip. That clip, in
 * VizePalaceBoozePuppets, calls ShootOlive, which launches the chosen olive. An olive is free
 * again once its death clip has switched it off.
 */
namespace Game;

/// <summary>She keeps a few olives in the air, and fishes out again whichever was shot down.</summary>
public sealed class VizePalaceBoozeLevelMartini : VizePalaceBoozeLevelBossBase
{
    public VizePalaceBoozeLevelOlive olive = null!;
    public Transform spawnPoint = null!;

    private readonly List<VizePalaceBoozeLevelOlive> olives = [];
    private PatternCursor pinkShots = new();
    private int oliveIndex;

    private LevelProperties.VizePalaceBooze.Martini tuning => properties.CurrentState.martini;

    public override void LevelInit(LevelProperties.VizePalaceBooze properties)
    {
        base.LevelInit(properties);
        Fill(tuning.martiniHP);
        PlayHere("booze_martini_intro");

        var count = tuning.olivePositionStringX.Length;
        var (xRow, yRow) = (Chance.Int(0, count), Chance.Int(0, count));
        pinkShots = PatternCursor.AtRandom(tuning.pinkString);
        for (var i = 0; i < count; i++)
        {
            var made = olive.CopyAt(spawnPoint.Position2D);
            // Both row numbers wrap at the length of the X array, so the Y array needs at least as
            // many rows. With 2 rows, xRow 1 and yRow 0, the first olive gets offsets 1 and
            // heights 0, the second offsets 0 and heights 1.
            made.InitOlive(tuning, tuning.olivePositionStringY[(yRow + i) % count], tuning.olivePositionStringX[(xRow + i) % count]);
            made.Deactivate();
            olives.Add(made);
        }
    }

    public void ShootOlive()
    {
        var next = olives[oliveIndex];
        next.transform.Position2D = spawnPoint.Position2D;
        next.SceneObject.Active = true;
        next.ResetOlive(pinkShots.Next().Int);
        oliveIndex = (oliveIndex + 1) % olives.Count;
    }

    protected override IEnumerator<Wait> attack_cr()
    {
        while (true)
        {
            yield return WaitForTurn(tuning.oliveSpawnDelay);
            // The search below ends only if some olive is resting. An empty pool passes this test
            // as well, and so never gets there.
            if (olives.TrueForAll(static one => one.SceneObject.Active))
                continue;
            while (olives[oliveIndex].SceneObject.Active)
                oliveIndex = (oliveIndex + 1) % olives.Count;

            animator!.SetTrigger("OnAttack");
            yield return WaitForState("Attack");
            PlayHere("booze_martini_attack");
            yield return WaitForEndOf("Attack");
            yield return Wait.Frame;
        }
    }
}
