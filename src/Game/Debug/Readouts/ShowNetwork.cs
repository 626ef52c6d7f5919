using Engine.UI;
using Game.Frame;
using Game.Unlocks;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Debug;

/// <summary>
/// The player's id, how much of her save the server has, and what store and videos report through <see cref="Sockets.Readout"/>.
/// </summary>
public sealed class ShowNetwork() : Readout(TextAlign.TopRight)
{
    // Their lines stand first, and also while nothing reports them.
    private static readonly string[] AlwaysShown =
    [
        "Owned products",
        "Ad exposures",
        "Rewarded video",
        "Interstitial",
        "Interstitial CD",
    ];

    protected override string Read()
    {
        var saves = StorageManager.Instance;
        var api = APIManager.Instance;
        var segment = RFMModel.Instance.GetClientTypeByRFM();
        var plugged = Sockets.Instance.Readouts;
        return string.Join(
            '\n',
            [
                $"PLAYERID: {saves.GetStorage<StorageCommon>().PlayerId}",
                $"NETWORK: {api.HasNetwork}",
                $"LOGIN: {api.loginStatus}",
                $"LOCAL_VER: {saves.LocalVersion} REMOTE_ACK: {saves.RemoteVersionACK} REMOTE_LOCAL: {saves.RemoteVersionSYN}",
                "",
                .. AlwaysShown
                    .Union(plugged.Keys)
                    .Select(name => $"{name}: {plugged.GetValueOrDefault(name)?.Invoke().TrimEnd() ?? "null"}"),
                $"versionName:{KorvelNativeBridge.GetVersionName()}",
                $"versionCode:{KorvelNativeBridge.GetVersionCode()}",
                $"Player segment:{(ClientType)segment},TypeID:{segment}",
            ]
        );
    }
}
