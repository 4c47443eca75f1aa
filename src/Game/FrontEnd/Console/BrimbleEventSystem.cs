namespace Game;

/// <summary>Leads mouse and keys to the developers' buttons. The players' menus go by their actions.</summary>
public static class BrimbleEventSystem
{
    public static void Init()
    {
        if (!EventSystem.Current.IsAlive)
            World.Add(new SceneObject(nameof(BrimbleEventSystem)) { new EventSystem() }).KeepAcrossScenes();
    }
}
