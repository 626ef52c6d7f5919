using Engine;
using Engine.Data;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Plugins;

/// <summary>Tells the game of the address by which it was opened.</summary>
public sealed class DeepLinkPlugin : Singletion<DeepLinkPlugin>
{
    public const string QueryKey = "DeepLinkRawQueryString";

    /// <summary>In the first frame, when everybody listens.</summary>
    public void Init(string launchLink)
    {
        if (launchLink.Length > 0)
            MainThread.Post(() => OnLinkActivated(launchLink));
    }

    /// <summary>An address without a query says nothing.</summary>
    public void OnLinkActivated(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri) || uri.Query is not ['?', _, ..])
            return;
        // Noted first: whoever takes the link forgets it.
        Preferences.SetString(QueryKey, uri.Query[1..]);
        EventManager.Instance.Trigger(new DeepLinkEvent(Utils.ParseQueryString(uri.Query)));
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.DeepLink, link, uri.Query[1..]);
    }
}
