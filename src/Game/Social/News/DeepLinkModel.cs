using Engine;
using Engine.Data;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Social;

/// <summary>Hears of an address that opened the game. No route leads anywhere: it is noted and forgotten.</summary>
public sealed class DeepLinkModel
{
    public static DeepLinkModel Instance { get; } = new();

    public void OnWorking(DeepLinkEvent link)
    {
        Log.Info($"Opened by a link to '{link.Route}'");
        Preferences.DeleteKey(DeepLinkPlugin.QueryKey);
    }
}
