/*
 * Passes on the token and app id that the service holds.
 */
namespace Sdk.Plugins;

public sealed partial class FacebookSDKPlugin
{
    public SocialToken? GetAccessToken() => service.Token;

    public string GetAppId() => service.AppId;
}
