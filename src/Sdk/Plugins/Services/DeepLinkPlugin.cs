using Engine;
using Engine.Data;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Plugins;

/// <summary>Tells the game the link by which it was opened.</summary>
public sealed class DeepLinkPlugin : Singletion<DeepLinkPlugin>
{
    public const string QueryKey = "DeepLinkRawQueryString";

    /// <summary>The link is passed on in the first frame, when all listeners are there.</summary>
    public void Init(string launchLink)
    {
        if (launchLink.Length > 0)
            MainThread.Post(() => OnLinkActivated(launchLink));
    }

    /// <summary>A link without a query is ignored.</summary>
    public void OnLinkActivated(string link)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri) || uri.Query is not ['?', _, ..])
            return;
        // Saved before the event, because its listener deletes it.
        Preferences.SetString(QueryKey, uri.Query[1..]);
        EventManager.Instance.Trigger<DeepLinkEvent>().Data(Utils.ParseQueryString(uri.Query)).Trigger();
        BIManager.Instance.SendCommonGameEvent(CommonGameEventType.DeepLink, link, uri.Query[1..]);
    }
}
