/*
 * Tests that the profile display follows the signed-in user from frame to frame. A fake
 * OnlineInterface takes the place of the current one while the display is already in the world,
 * and its User and Picture are changed between frames. The display has to show the name, then the
 * picture, and hide again when the user is gone.
 */
namespace Game.Tests;

public sealed class UserProfileDisplayTests : StageTest
{
    /// <summary>
    /// Taken before the test swaps the interface. OnlineManager.Instance is shared, so Dispose has
    /// to put it back for later tests.
    /// </summary>
    private readonly OnlineInterface before = OnlineManager.Instance.Interface;

    public override void Dispose()
    {
        OnlineManager.Instance.Interface = before;
        base.Dispose();
    }

    [Fact]
    public void AProfileIsSeenWhileSomebodyIsSignedIn()
    {
        var display = World.Add(UserProfileDisplay.Template(PlayerId.PlayerOne, 0, 0)).Get<UserProfileDisplay>()!;
        Frames(1);
        Assert.False(display.root.Active);

        var platform = new Platform();
        OnlineManager.Instance.Interface = platform;
        platform.User = new User("Ada");
        Frames(1);
        // A user without a picture shows the name, with the image switched off.
        Assert.Equal((true, "Ada", false), (display.root.Active, display.gamerTag.Value, display.gamerPic.Enabled));

        platform.Picture = new("Face", 1, 1, [Color.White]);
        Frames(1);
        Assert.Equal((true, platform.Picture), (display.gamerPic.Enabled, display.gamerPic.Sprite));

        platform.User = null;
        Frames(1);
        Assert.False(display.root.Active);
    }

    private sealed record User(string Name, bool IsSignedIn = true) : OnlineUser;

    private sealed class Platform : OnlineInterface
    {
        /// <summary>
        /// Handlers are dropped and the events never raised, so the display can learn of a change
        /// only by asking GetUser.
        /// </summary>
        public event Action<OnlineUser?>? OnUserSignedIn { add { } remove { } }
        public event Action<PlayerId, string>? OnUserSignedOut { add { } remove { } }

        public OnlineUser? User { get; set; }
        public Sprite? Picture { get; set; }
        public bool SupportsUserSignIn => true;

        public OnlineUser? GetUser(PlayerId player) => User;
        public Sprite? GetProfilePic(PlayerId player) => Picture;
        public void SignInUser(bool silent, PlayerId player, ulong controllerId) { }
        /// <summary>
        /// Cloud calls answer at once with failure, so a caller isn't left waiting for its handler.
        /// </summary>
        public void SaveCloudData(Dictionary<string, string> data, Action<bool> handler) => handler(false);
        public void LoadCloudData(string[] keys, Action<string[], CloudLoadResult> handler) => handler([], CloudLoadResult.Failed);
        public bool HoldsCloudData(string key) => false;

        public void KeepCloudData(string key) { }
    }
}
