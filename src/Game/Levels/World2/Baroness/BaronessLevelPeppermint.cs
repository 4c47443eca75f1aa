namespace Game;

/// <summary>Rolls out between the castle's teeth. A parry is worth a quarter, and does not stop it.</summary>
public sealed class BaronessLevelPeppermint : ParrySwitch
{
    private const float LeftEnd = -860, FadeTime = 0.7f;

    public void Init(float speed)
    {
        PlayHere("level_baroness_candy_roll");
        StartRoutine(BaronessGate.step_out_cr(this, FadeTime));
        StartRoutine(move_cr(speed));
    }

    protected override bool PaysALittle => true;

    private IEnumerator<Wait> move_cr(float speed)
    {
        yield return MoveTo(new(LeftEnd, transform.Position.Y), speed);
        SceneObject.Destroy();
    }
}
