/*
 * Pushes up a sign with the icon of a new weapon and takes it away again. Create copies the
 * template and sets the icon, while WhenCreated starts the rise and sends off the sign before it.
 * Left alone, a sign lasts 2.4 seconds: 0.2 up, 2 waiting, 0.2 down. Each destroys itself at the
 * end.
 */
namespace Game;

/// <summary>The weapon that a player has just taken, on a stick behind the ticket. The next one sends it away.</summary>
public sealed class LevelHUDWeapon : AbstractSceneComponent
{
    private const float TIME_IN = 0.2f, TIME_DELAY = 2, TIME_OUT = 0.2f, TIME_OUT_FAST = 0.05f;
    private const float StartY = -80, EndY = -10;

    private static LevelHUDWeapon? latest;

    public SpriteRenderer icon = null!;

    private bool ending;

    internal static LevelHUDWeapon Template()
    {
        // They come with the scene, so that changing weapons costs no picture.
        foreach (var weapon in Enum.GetValues<Weapon>())
            WeaponProperties.GetIcon(weapon);
        // Made first because both the component's field and the child object below need this same
        // renderer.
        var icon = new SpriteRenderer();
        return new SceneObject("Weapon")
        {
            new LevelHUDWeapon { icon = icon },
            new SceneObject("Sign", y: 74) { new Puppet("Arena/Flow/Art/sign.svg", only: "stick"), new SceneObject("Icon") { icon } },
        }.Get<LevelHUDWeapon>()!;
    }

    public void Create(Transform parent, Weapon weapon)
    {
        var sign = InstantiateTemplate<LevelHUDWeapon>()!;
        sign.transform.SetParent(parent, Keep.Local);
        sign.icon.Sprite = WeaponProperties.GetIcon(weapon);
    }

    protected override void WhenCreated()
    {
        transform.ResetLocalTransforms();
        transform.SetLocalPosition(y: StartY);
        StartRoutine(show_cr());
        // The old sign has to be sent off before latest is overwritten, or nothing would point to
        // it any more.
        if (latest.IsAlive)
            latest.Out();
        latest = this;
    }

    private void Out()
    {
        // One that is already on its way down may finish; starting again would lift it back to
        // EndY.
        if (ending)
            return;
        // Ends show_cr, whose wait would otherwise run out and start a second descent.
        StopAllRoutines();
        StartRoutine(leave_cr(TIME_OUT_FAST));
    }

    private IEnumerator<Wait> show_cr()
    {
        yield return TweenLocalPositionY(StartY, EndY, TIME_IN, EaseUtils.EaseType.easeOutBack);
        yield return BrimbleTime.WaitForSeconds(this, TIME_DELAY);
        yield return StartRoutine(leave_cr(TIME_OUT));
    }

    private IEnumerator<Wait> leave_cr(float time)
    {
        // Set before the first yield, so Out sees it from the very start of the descent.
        ending = true;
        yield return TweenLocalPositionY(EndY, StartY, time, EaseUtils.EaseType.easeInSine);
        SceneObject.Destroy();
    }
}
