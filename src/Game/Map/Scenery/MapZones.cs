namespace Game;

/// <summary>A patch of the page that notices walkers and stops none.</summary>
public abstract class MapZone : AbstractSceneComponent
{
    public const int Layer = (int)Layers.Ignore_Raycast;

    protected virtual void OnWalkerEnters(MapPlayerController walker) { }

    protected override void WhenTriggerBegins(Collider other)
    {
        if (other.Get<MapPlayerController>() is { } walker)
            OnWalkerEnters(walker);
    }
}

/// <summary>Ground on which steps sound different.</summary>
public sealed class MapSpritePlaySound : MapZone
{
    public SoundToPlay getSound;

    /// <summary>A rainbow makes no sound at all.</summary>
    public enum SoundToPlay { Wood, Rainbow }

    public void PlaySoundLeft(bool isP1) => Step(isP1 ? "player_map_walk_wood_one_p1" : "player_map_walk_wood_one_p2");

    public void PlaySoundRight(bool isP1) => Step(isP1 ? "player_map_walk_wood_two_p1" : "player_map_walk_wood_two_p2");

    private void Step(string sound)
    {
        if (getSound == SoundToPlay.Wood)
            AudioManager.Play(sound);
    }
}

/// <summary>A way that few find. Somebody on the map wants to hear of it.</summary>
public sealed class MapSecretAchievementUnlocker : MapZone
{
    public bool updateDialogue = true;
    public int dialogueVariableID = 7;

    protected override void OnWalkerEnters(MapPlayerController walker)
    {
        OnlineManager.Instance.Interface.UnlockAchievement(walker.id, "FoundSecretPassage");

        // The variable goes on to say that the reward was paid, which a second walk must not take back.
        if (!updateDialogue || Dialogue.Get(dialogueVariableID) >= 1)
            return;
        Dialogue.Set(dialogueVariableID, 1);
        PlayerData.SaveCurrentFile();
    }
}

/// <summary>A view: the nearer all walkers are to its middle, the more the camera shows. One for a map, as it always has its say.</summary>
public sealed class MapZoomOut : MapZone
{
    public float _maxZoomOut = 4.5f;
    public float ZoomSharpness = 1;

    private float _startSize;
    private Rect area;

    protected override void WhenStarted() =>
        (_startSize, area) = (BrimbleMapCamera.Current!.camera.OrthographicSize, Get<BoxCollider>()!.Bounds);

    protected override void EachFrame()
    {
        // The camera is away then, perhaps at the edge of the page.
        if (Map.Current!.CurrentState == Map.State.Event)
            return;
        var ratio = 1f;
        foreach (var walker in Map.Current.players)
            if (walker is not null)
            {
                var distance = Vector3.Distance(transform.Position, walker.transform.Position);
                ratio = area.Contains(walker.Position) ? Math.Clamp(1 - distance / (area.Height / 2), 0, ratio) : 0;
            }

        var camera = BrimbleMapCamera.Current!.camera;
        var size = EaseUtils.Ease(EaseUtils.EaseType.easeInOutQuad, _startSize, _maxZoomOut, ratio);
        camera.OrthographicSize = float.Lerp(camera.OrthographicSize, size, MathF.Min(1, Clock.Delta * ZoomSharpness));
    }
}
