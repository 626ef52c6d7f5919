/*
 * Builds the block of player and device facts that TakeBatch puts on events as they leave the
 * queue, so it tells the state at sending, not when the event was queued. getCommon reads the
 * saved record, the managers and the device anew at each call, and the filler can then add extras.
 * TakeBatch gives each event its own clone of the block and numbers the clones from sequence.
 */
using System.Globalization;
using Engine;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Storage;

namespace Sdk.Network;

/// <summary>Adds entries to the extras of the block that every event carries.</summary>
public delegate void ProtoMapFieldFillerFunc(IDictionary<string, string> extras);

// The block about player and device that every event has.
public sealed partial class BIManager
{
    /// <summary>
    /// The number for the next event that gets a block: a batch of three that starts at 0 carries
    /// 0, 1 and 2. A retry keeps the numbers, because it sends the same events again.
    /// </summary>
    private ulong sequence;
    private IDictionary<string, string>? userGroupDic;
    /// <summary>
    /// Runs once per batch, before the block is cloned, so its entries reach each event of that
    /// batch.
    /// </summary>
    private ProtoMapFieldFillerFunc? extraCommonFiller;

    /// <summary>
    /// Null while there is no common save; TakeBatch then leaves the events without a block and the
    /// sequence as it was.
    /// </summary>
    private BiEvent.Types.Common? getCommon()
    {
        var storage = StorageManager.Instance;
        var account = AccountManager.Instance;
        var api = APIManager.Instance;
        if (storage.TryGetStorage<StorageCommon>() is not { } saved)
            return null;
        // Protobuf string fields throw on null, hence the empty strings. The invariant culture
        // keeps a zone of five and a half hours as "5.5" in each locale, and the base offset
        // leaves out summer time.
        var common = new BiEvent.Types.Common
        {
            PlayerId = saved.PlayerId,
            PlayerType =
                account.HasBindFacebook() ? PlayerType.Facebook
                : account.HasBindEmail() ? PlayerType.Email
                : PlayerType.Guest,
            PlayerName = saved.Name ?? "",
            PlayerEmail = saved.Email ?? "",
            FacebookId = saved.FacebookId ?? "",
            FacebookEmail = saved.FacebookEmail ?? "",
            FacebookName = saved.FacebookName ?? "",
            Platform = DeviceHelper.GetPlatform(),
            RevenueUsdCents = saved.RevenueUSDCents,
            Environment = "prod",
            ClientVersion = DeviceHelper.GetVersionCode().ToString(CultureInfo.InvariantCulture),
            ClientVersionName = DeviceHelper.GetAppVersion(),
            ResourceVersion = saved.ResVersion ?? "",
            InstalledAt = saved.InstalledAt,
            CreatedAt = api.GetServerTime(),
            AdjustId = saved.AdjustId ?? "",
            Adid = saved.Adid ?? "",
            Idfa = saved.Idfa ?? "",
            DeviceId = DeviceHelper.GetDeviceId(),
            DeviceOsName = DeviceHelper.GetOSName(),
            DeviceOsVersion = DeviceHelper.GetOSVersion(),
            DeviceScreenResolution = DeviceHelper.GetResolution(),
            DeviceLanguage = DeviceHelper.GetLanguage(),
            DeviceCountry = saved.Country ?? "",
            DeviceMemory = DeviceHelper.GetTotalMemory().ToString(CultureInfo.InvariantCulture),
            DeviceModel = DeviceHelper.GetDeviceModel(),
            DeviceType = DeviceHelper.GetDeviceType(),
            DeviceTimezone = Host.Zone.BaseUtcOffset.TotalHours.ToString(CultureInfo.InvariantCulture),
            NetworkType = DeviceHelper.GetNetworkStatus().ToString(),
            Ip = DeviceHelper.GetLocalIp(),
            LocalVersion = storage.LocalVersion,
            RemoteVersionAck = storage.RemoteVersionACK,
            RemoteVersionLocal = storage.RemoteVersionSYN,
            HasLogin = account.HasLogin,
            HasNetwork = api.HasNetwork,
            Abtests = ChangeableConfig.Instance.IsTargetPlayer() ? ChangeableConfig.Instance.GetGroups() : "",
            UserGroupAd = (ulong)saved.AdsPredictUserGroup,
            UserGroups = { userGroupDic ?? ConfigHubManager.Instance.GetStatusInfo() },
            CampaignTypeCode = saved.CampaignTypeCode,
        };
        extraCommonFiller?.Invoke(common.CommonExtras);
        return common;
    }
}
