/*
 * Tries the friends service from start to picture. Start activates the service, InitCallback asks
 * for the test account's picture, OnGetProfilePicture takes the address from the reply, and
 * Fetched turns the downloaded bytes into a sprite.
 */
using Engine;
using Engine.Drawing;
using Game.Frame;
using Sdk.Network;
using Sdk.Plugins;

namespace Game.Debug;

/// <summary>Tries the friends service: starts it and fetches the picture of a test account.</summary>
public sealed class TestFB : Component
{
    public ISocialSignIn Service { get; set; } = new StandInSocialSignIn();

    public string TestAccount { get; set; } = "me";

    public Sprite? profilePic { get; private set; }

    public string? ImageUrl { get; private set; }

    /// <summary>
    /// Stops game time while the service covers the game and restores normal speed afterwards.
    /// </summary>
    public static void OnHideZephra(bool isGameShown) => Time.Scale = isGameShown ? 1 : 0;

    public void InitCallback()
    {
        if (Service.IsInitialized)
            GetProfilePicture(TestAccount);
        else
            Log.Info("The friends service did not start.");
    }

    public void GetProfilePicture(string userId) => Service.Get($"/{userId}/picture?width=128&height=128", OnGetProfilePicture);

    public void OnGetProfilePicture(SocialResult result)
    {
        // A cancelled request, an error or a reply without data all lead to the log line below.
        var data = result is { Cancelled: false, Error: "" } ? result.Values?.GetValueOrDefault("data") : null;
        if ((data as Dictionary<string, object?>)?.GetValueOrDefault("url") is not string url)
        {
            Log.Info($"The friends service has no picture. {result.Error}");
            return;
        }
        ImageUrl = url;
        // The reply may arrive after OnDestroy, when nothing would withdraw a new download's
        // callback.
        if (!IsDestroyed)
            fetchProfilePic();
    }

    public void fetchProfilePic() => NetworkFileIOManager.Instance.GetFileBytesWithUrl(ImageUrl, Fetched);

    protected override void Start()
    {
        // Read before Activate, which may change it.
        var isFirst = !Service.IsInitialized;
        Service.Activate(static isHidden => OnHideZephra(!isHidden));
        if (isFirst)
            InitCallback();
    }

    /// <summary>
    /// Withdraws the callback, so a late download does not reach a destroyed component.
    /// </summary>
    protected override void OnDestroy() => NetworkFileIOManager.Instance.RemoveGetFileBytesResponse(ImageUrl, Fetched);

    private void Fetched(bool success, byte[] bytes, int statusCode)
    {
        if (success)
            profilePic = Texture2DFactory.Instance.CreateTexture(TestAccount, bytes);
    }
}
