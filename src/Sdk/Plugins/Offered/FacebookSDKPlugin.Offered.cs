namespace Sdk.Plugins;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class FacebookSDKPlugin
{
    public SocialToken? GetAccessToken() => service.Token;

    public string GetAppId() => service.AppId;
}
