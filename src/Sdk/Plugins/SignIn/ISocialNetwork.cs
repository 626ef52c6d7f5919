namespace Sdk.Plugins;

/// <summary>The answer of the friends service: its JSON, and a message when the call failed.</summary>
public sealed record SocialAnswer(string RawResult, string? Error = null);

/// <summary>The functions of the friends service besides its sign-in. It calls back on the main thread.</summary>
public interface ISocialNetwork
{
    bool IsAccessTokenActive { get; }

    /// <summary>Whether the permission to read the player's list of friends has run out.</summary>
    bool IsDataAccessExpired { get; }

    void ReauthorizeDataAccess(Action<bool> granted);

    void Get(string path, Action<SocialAnswer> answered);

    void Post(string path, Dictionary<string, string> form, Action<SocialAnswer> answered);

    void AppRequest(string message, Action<SocialAnswer> answered);

    void ShareLink(string link, string title, string description, string photo);

    bool ShareInMessage(string linkUrl, string imageUrl, string pageId, string title, string subTitle, string buttonText);
}
