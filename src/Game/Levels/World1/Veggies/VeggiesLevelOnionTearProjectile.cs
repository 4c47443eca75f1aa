/*
 * Create puts a copy at startY above the given x, and fall_cr moves it down in fixed steps until
 * it dies on the ground.
 */
namespace Game;

/// <summary>Falls from above the picture, ever faster, and splashes exactly on the ground.</summary>
public sealed class VeggiesLevelOnionTearProjectile : AbstractProjectile
{
    private const float startY = 420;

    public void Create(float time, float x)
    {
        var tear = this.CopyAt(new(x, startY));
        tear.StartRoutine(tear.fall_cr(time));
    }

    protected override void WhenDead() => transform.SetScale(x: Rand.PosOrNeg());

    private IEnumerator<Wait> fall_cr(float time)
    {
        var ground = Level.Current!.Ground;
        for (var t = 0f; t < time; t += BrimbleTime.FixedDelta)
        {
            // Halfway through its time the tear has covered only a quarter of the height.
            transform.SetPosition(y: EaseUtils.Ease(EaseUtils.EaseType.easeInQuad, startY, ground, t / time));
            yield return Wait.Step;
        }
        // The loop ends before t reaches time, so the last stretch is set here.
        transform.SetPosition(y: ground);
        PlayHere("level_veggies_onion_teardrop");
        Die();
    }
}
