namespace Game;

/// <summary>A sign that blinks as long as there is a reason for it.</summary>
public class FlashingPrompt : AbstractSceneComponent
{
    private const float FLASH_TIME = 0.75f;

    public SceneObject child = null!;

    private float flashTimer;

    protected virtual bool ShouldShow => true;

    protected override void EachFrame()
    {
        flashTimer = ShouldShow ? (flashTimer + BrimbleTime.Delta) % (2 * FLASH_TIME) : 0;
        child.Active = ShouldShow && flashTimer < FLASH_TIME;
    }
}
