using Engine;
using Engine.Data;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Social;

/// <summary>Called for an address that opened the game. Only invitations are used: they say who sent them.</summary>
public sealed class DeepLinkModel
{
    public static DeepLinkModel Instance { get; } = new();

    public void OnWorking(DeepLinkEvent link)
    {
        Log.Info($"Opened by a link to '{link.route}'");
        var saved = StorageManager.Instance.GetStorage<StorageCommon>();
        var inviter = link.rawData?[ShareModel.InviteCode];
        if (string.IsNullOrEmpty(saved.InviteCode) && !string.IsNullOrEmpty(inviter))
            saved.InviteCode = inviter;
        Preferences.DeleteKey(DeepLinkPlugin.QueryKey);
    }
}
