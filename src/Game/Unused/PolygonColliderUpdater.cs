/*
 * Keeps one trigger collider for each sprite name and has only the one for the shown sprite
 * enabled. A routine compares the sprite at the end of each frame, and Follow makes the switch
 * when it has changed.
 */
namespace Game;

/// <summary>Can be touched where its sprite shows something, whatever that is at the moment. No scene has one yet.</summary>
public sealed class PolygonColliderUpdater : AbstractSceneComponent
{
    private readonly Dictionary<string, PolygonCollider> colliders = [];
    private SpriteRenderer? renderer;
    private Sprite? sprite;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        renderer = Get<SpriteRenderer>();
        Get<Collider>()?.Destroy();
        StartRoutine(collider_cr());
    }

    private IEnumerator<Wait> collider_cr()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (renderer?.Sprite != sprite)
                Follow(renderer?.Sprite);
        }
    }

    private void Follow(Sprite? shown)
    {
        sprite = shown;
        // Without a sprite it stops after this, and nothing can be touched.
        foreach (var collider in GetAll<PolygonCollider>())
            collider.Enabled = false;
        if (shown is null)
            return;
        // The outline is worked out once per name, so sprites of the same name share it.
        if (!colliders.TryGetValue(shown.Name, out var own))
            SceneObject.Add(colliders[shown.Name] = own = new() { Points = shown.FindOutline(), IsTrigger = true });
        own.Enabled = true;
    }
}
