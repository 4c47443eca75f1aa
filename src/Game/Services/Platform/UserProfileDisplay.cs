/*
 * Polls the platform in each frame and shows one player's name and picture, or nothing. Template
 * puts the component on the outer object and the visuals under an inactive root; EachFrame
 * switches only that root, so hiding it leaves the component's own object active. The name is
 * written anew each frame, the picture only when the user changes.
 */
namespace Game;

/// <summary>Name and picture of whoever is signed in, on platforms that know such a thing.</summary>
public sealed class UserProfileDisplay : AbstractSceneComponent
{
    private const float PictureSize = 48;

    public PlayerId player;
    public SceneObject root = null!;
    public Image gamerPic = null!;
    public Text gamerTag = null!;
    public bool showForMultipleUsersUnsupported;

    /// <summary>
    /// Compared by reference, and set only once a picture has come, so one that arrives late is
    /// still taken.
    /// </summary>
    private OnlineUser? currentPicUser;

    public static SceneObject Template(PlayerId player, float x, float y)
    {
        var (picture, name) = (new Image { Enabled = false }, new Text { Size = 24, Color = PaperWord.Cream, Align = Anchor.Left });
        var root = new SceneObject("Profile", new RectTransform(), active: false)
        {
            new SceneObject("Picture", new RectTransform(0, 0, PictureSize, PictureSize)) { picture },
            new SceneObject("Name", new RectTransform(0.75f * PictureSize, 0, 260, PictureSize, pivot: Anchor.Left)) { name },
        };
        return new("User", new RectTransform(x, y))
        {
            new UserProfileDisplay
            {
                player = player, root = root, gamerPic = picture, gamerTag = name,
                showForMultipleUsersUnsupported = player == PlayerId.PlayerOne,
            },
            root,
        };
    }

    protected override void EachFrame()
    {
        var platform = OnlineManager.Instance.Interface;
        // On a platform with sign-in but a single user, player one's display asks for a user and
        // player two's stays hidden.
        var knowsUsers = platform.SupportsMultipleUsers || (showForMultipleUsersUnsupported && platform.SupportsUserSignIn);
        var user = knowsUsers ? platform.GetUser(player) : null;
        root.Active = user is not null;
        if (user is null)
            return;
        gamerTag.Value = user.Name;
        var picture = platform.GetProfilePic(player);
        gamerPic.Enabled = picture is not null;
        if (picture is null || user == currentPicUser)
            return;
        Log.Info($"Setting gamerpic. size: {picture.Size.X}");
        (currentPicUser, gamerPic.Sprite) = (user, picture);
    }
}
