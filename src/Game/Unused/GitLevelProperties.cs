namespace Game;

/// <summary>The shape of the list of levels that tools outside the game keep. The game neither reads nor writes it.</summary>
public sealed class GitLevelProperties
{
    public const string PROJECT_PATH = "/_BRIMBLE/_Generated/git_data.xml";
    public const string GIT_TOOLS_PATH = "Assets" + PROJECT_PATH;

    public List<GitLevel> levels { get; } = [];

    public sealed record GitLevel(string name, string levelClassPath, string levelObjectPath);
}
