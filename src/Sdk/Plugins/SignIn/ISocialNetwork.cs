namespace Sdk.Plugins;

/// <summary>What a call to the friends service brought: its JSON, and a sentence when it failed.</summary>
public sealed record SocialAnswer(string RawResult, string? Error = null);

/// <summary>The friends service beyond its sign-in. It answers on the main thread.</summary>
public interface ISocialNetwork
{
    bool IsAccessTokenActive { get; }

    /// <summary>The player's leave to read her list of friends has run out.</summary>
    bool IsDataAccessExpired { get; }

    void ReauthorizeDataAccess(Action<bool> granted);

    void Get(string path, Action<SocialAnswer> answered);

    void Post(string path, Dictionary<string, string> form, Action<SocialAnswer> answered);

    void AppRequest(string message, Action<SocialAnswer> answered);

    void ShareLink(string link, string title, string description, string photo);

    bool ShareInMessage(string linkUrl, string imageUrl, string pageId, string title, string subTitle, string buttonText);
}
