using System.Globalization;
using Engine;
using Protocol;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>
/// Asks the server for configurations that differ by group of players, and notes the player's groups in the save.
/// </summary>
public sealed class UserGroupConfigManager : Manager<UserGroupConfigManager>
{
    /// <summary>Asks for the configurations of the groups that the server puts the player into.</summary>
    public void Request(
        IEnumerable<string>? configNames,
        Action<bool, SGetSegmentationConfig?>? callback,
        bool onlyGroupConfig = false
    ) => Send(new() { ConfigKey = { configNames ?? [] }, OnlyGroupConfig = onlyGroupConfig }, callback, keepsCampaign: true);

    /// <summary>
    /// Asks for the configurations of certain groups. Without any, nothing is sent and the callback is not called.
    /// </summary>
    public static void Request(
        IReadOnlyDictionary<string, uint>? configs,
        Action<bool, SGetSegmentationConfig?>? callback,
        bool onlyGroupConfig = false
    )
    {
        if (configs is not { Count: > 0 })
            return;
        var request = new CGetSegmentationConfig { ConfigKey = { configs.Keys }, OnlyGroupConfig = onlyGroupConfig };
        request.ConfigGroupId.AddAllKVPFrom(configs);
        Send(request, callback, keepsCampaign: false);
    }

    private static void Send(
        CGetSegmentationConfig request,
        Action<bool, SGetSegmentationConfig?>? callback,
        bool keepsCampaign
    ) =>
        APIManager.Instance.Send<CGetSegmentationConfig, SGetSegmentationConfig>(
            request,
            reply =>
            {
                callback?.Invoke(true, reply);
                var common = StorageManager.Instance.GetStorage<StorageCommon>();
                if (keepsCampaign)
                    common.CampaignTypeCode = reply.CampaignTypeCode;
                foreach (var (name, group) in reply.GroupIdData)
                {
                    common.RemoteGroupIdDatas[name] = group;
                    BIManager.Instance.SendCommonGameEvent(
                        CommonGameEventType.UserGroupConfigSuccess,
                        name,
                        group.ToString(CultureInfo.InvariantCulture)
                    );
                }
            },
            (_, text, _) =>
            {
                BIManager.Instance.SendCommonGameEvent(CommonGameEventType.UserGroupConfigFailure, text);
                Log.Info("### SGetSegmentationConfig response Error ###" + text);
                callback?.Invoke(false, null);
            }
        );
}
