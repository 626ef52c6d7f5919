using Engine;
using Protocol;
using Sdk.Network;

namespace Sdk.Plugins;

/// <summary>
/// Replaces the friends service: friends are the guests that the game server lists, and shared links are copied to the clipboard.
/// </summary>
public sealed class StandInSocialNetwork : ISocialNetwork
{
    public bool IsAccessTokenActive => SDK.GetInstance().loginService?.CheckLoggedIn() == true;

    public bool IsDataAccessExpired { get; set; }

    public void ReauthorizeDataAccess(Action<bool> granted)
    {
        IsDataAccessExpired = false;
        MainThread.Post(() => granted(true));
    }

    /// <summary>"me/friends?…" is the server's configuration route "friends".</summary>
    public void Get(string path, Action<SocialAnswer> answered) =>
        APIManager.Instance.Send<CGetConfig, SGetConfig>(
            new() { Route = path.Split('?')[0].Split('/')[^1] },
            reply => answered(new(reply.Config?.Json is { Length: > 0 } json ? json : "{}")),
            (_, text, _) => answered(new("{}", text))
        );

    // An invitation always succeeds, because the regular guests are in the hotel already.
    public void Post(string path, Dictionary<string, string> form, Action<SocialAnswer> answered) =>
        MainThread.Post(() => answered(new("""{"success":true}""")));

    public void AppRequest(string message, Action<SocialAnswer> answered) =>
        Post("me/apprequests", new() { ["message"] = message }, answered);

    public void ShareLink(string link, string title, string description, string photo) =>
        Host.Device.Clipboard = string.Join('\n', new[] { title, description, link }.Where(static line => line.Length > 0));

    /// <summary>Always false, because there is no messenger: the caller then shares in another way.</summary>
    public bool ShareInMessage(
        string linkUrl,
        string imageUrl,
        string pageId,
        string title,
        string subTitle,
        string buttonText
    ) => false;
}
