namespace Game;

/// <summary>A piece of what lies over a level. It plays on through a pause.</summary>
public abstract class AbstractLevelHUDComponent : AbstractSceneComponent
{
    /// <summary>The corner it belongs to, if it belongs to a player.</summary>
    protected LevelHUDPlayer hud { get; private set; } = null!;

    protected AbstractPlayerController player => hud.player;

    /// <summary>It hangs itself before the whole picture.</summary>
    protected virtual bool _parentToHudCanvas => false;

    public virtual void Init(LevelHUDPlayer hud) => this.hud = hud;

    protected override void WhenCreated()
    {
        (ignoreGlobalTime, timeLayer) = (true, BrimbleTime.Layer.UI);
        if (_parentToHudCanvas)
            transform.SetParent(LevelHUD.Current!.transform, Keep.Local);
    }
}
