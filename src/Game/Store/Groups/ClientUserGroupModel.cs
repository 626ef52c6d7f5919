using System.Globalization;
using Engine;
using Game.Ads;
using Game.Config.PlayerGroups;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Game.Store.CommercialUserType;

namespace Game.Store;

/// <summary>
/// Places the player in two groups. Her country and the campaign decide the platform group, which chooses the rows that are
/// loaded; her purchases decide the commercial group, which chooses among those.
/// </summary>
public sealed partial class ClientUserGroupModel : Singletion<ClientUserGroupModel>, IGroupRows
{
    /// <summary>Hours after the installation.</summary>
    public const int PAY_TIME_RANGE_0 = 24;
    public const int PAY_TIME_RANGE_1 = 48;
    public const int PAY_TIME_RANGE_2 = 72;
    public const int PAY_TIME_RANGE_3 = 120;
    public const int PAY_TIME_LAST_RANGE = 120;

    private const int NoCountry = 200;
    private const int OtherCountry = 700;
    private const int CrossPromoted = 900;

    public int CurUserType => Saved.UserGroup;

    public DateTime InstallTime => Moment(Common.InstalledAt != 0 ? Common.InstalledAt : Hotel.LocalFirstRunTimeStamp);

    public TimeSpan TimeAfterInstall => Host.Clock() - InstallTime;

    private static StorageHotel Hotel => StorageManager.Instance.GetStorage<StorageHotel>();

    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    private static StorageClientUserGroupData Saved => Hotel.ClientUserGroupData;

    // The table has a group for each kind of phone; a computer takes the first.
    private int? CountryGroup => initPlatFormGroup.GetValueOrDefault(Common.Country)?.PlatformGroup_Android;

    public void LaunchInit()
    {
        EventDispatcher.Instance.RemoveEventListener(EventEnum.IAP_ITEM_GET_PAID, OnIAPItemPaid);
        EventDispatcher.Instance.AddEventListener(EventEnum.IAP_ITEM_GET_PAID, OnIAPItemPaid);
        var now = (ulong)Utils.GetTimeStamp();
        if (Hotel.LocalFirstRunTimeStamp == 0)
            Hotel.LocalFirstRunTimeStamp = now;
        if (Saved.LoginTime == 0)
            Saved.LoginTime = now;
        InitUserGroup();
        InitConfigs();
        ShopRows.Init();
        ClientUserGroupCardPassModel.Instance.InitUserGroupCardPass();
    }

    /// <summary>Called at every return home.</summary>
    public void Init()
    {
        CheckPlatformUserType();
        CheckUserGroupByTime();
    }

    public void InitUserGroup()
    {
        if (CurUserType < 1)
            SetUserGroup(JustEntered, byPurchase: false);
    }

    /// <summary>
    /// Whether she has bought something and got it. <see cref="StorageCommon.HasPaid"/> is true a little earlier, but only the goods
    /// settle her group.
    /// </summary>
    public bool IsPlayerPay() => Hotel.IAPRecord.PurchaseRecords.Count > 0;

    public void RecordPurchaseSuccess(string productId)
    {
        Hotel.IAPRecord.PurchaseRecords.Add(new() { ProductID = productId, Time = Utils.GetTimeStamp() });
        EventDispatcher.Queue(new IAPSuccessPayEvent(productId));
    }

    public void CheckUserGroupByTime()
    {
        if (TimeAfterInstall.TotalHours >= PAY_TIME_LAST_RANGE && !Common.HasPaid)
            SetUserGroup(NotPaidWithinRanges, byPurchase: false);
    }

    public bool IsInitedCountryDefaultPlatformGroup() => CountryGroup == Saved.PlatformGroup;

    public bool IsConfigedInitPlatformGroup() => CountryGroup is not null;

    public void CheckPlatformUserType()
    {
        if (Saved.PlatformGroup == 0)
        {
            ChoosePlatformGroup();
            ReloadData();
        }
        if (Common.Marketing.Network == "CrossPromotion" && IsInitedCountryDefaultPlatformGroup())
            SetPlatformGroup(CrossPromoted);
        CheckPlatformUserGroupForCampaign();
        FixOldUserToCorrectGroup();
    }

    public void Debug_SetPlatformGroup(int platGroup)
    {
        if (userGroupVersion?.VaildPlatGroup.Contains(platGroup) == true)
            SetPlatformGroup(platGroup);
        else
            Log.Warning($"There is no platform group {platGroup}");
    }

    public void Debug_SetUserType(int userGroup) => Store(userGroup, isForced: true);

    public void Debug_ClearAll()
    {
        Saved.UserGroup = 0;
        Saved.LoginTime = 0;
        Saved.PlatformGroup = 0;
        Saved.IsForceServerSubUserType = false;
        Host.Quit();
    }

    public string DebugGetUserGroup() =>
        $"UserGroup:{(CommercialUserType)CurUserType}\nPlatformGroup:{Saved.PlatformGroup}\nCountry:{Common.Country}";

    private static DateTime Moment(ulong milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    private static void Store(int userGroup, bool isForced)
    {
        Saved.UserGroup = userGroup;
        Saved.IsForceServerSubUserType = isForced;
        EventDispatcher.Queue(EventEnum.USER_GROUP_REFRESH);
    }

    // Only upwards. A group that the server has chosen is left only by a purchase.
    private void SetUserGroup(CommercialUserType group, bool byPurchase)
    {
        if (CurUserType < (int)group && (byPurchase || !Saved.IsForceServerSubUserType))
            Store((int)group, isForced: false);
    }

    // The server may move a player only to the neighbouring group, never between buyers and others.
    private void ServerForceSetUserGroup(int group)
    {
        var lower = (CommercialUserType)Math.Min(group, CurUserType);
        var upper = (CommercialUserType)Math.Max(group, CurUserType);
        var areNeighbours = IsPlayerPay()
            ? (lower, upper) is (FirstPayBetweenRange0_1, FirstPayWithinRange0) or (FirstPayBetweenRange2_3, FirstPayOverRanges)
            : (lower, upper) is (JustEntered, NotPaidWithinRanges);
        if (areNeighbours)
            Store(group, isForced: true);
    }

    private void OnIAPItemPaid(BaseEvent paid)
    {
        // Only the first purchase counts.
        if (Hotel.IAPRecord.PurchaseRecords.Count != 1)
            return;
        var group = TimeAfterInstall.TotalHours switch
        {
            <= PAY_TIME_RANGE_0 => FirstPayWithinRange0,
            <= PAY_TIME_RANGE_1 => FirstPayBetweenRange0_1,
            <= PAY_TIME_RANGE_2 => FirstPayBetweenRange1_2,
            <= PAY_TIME_RANGE_3 => FirstPayBetweenRange2_3,
            _ => FirstPayOverRanges,
        };
        SetUserGroup(group, byPurchase: true);
    }

    // By the country, and for good.
    private void ChoosePlatformGroup() =>
        Saved.PlatformGroup = Common.Country.Length == 0 ? NoCountry : CountryGroup ?? OtherCountry;

    /// <summary>False for a player who has paid: she keeps her group.</summary>
    private bool SetPlatformGroup(int group)
    {
        if (group == Saved.PlatformGroup)
            return true;
        if (IsPlayerPay())
            return false;
        Saved.PlatformGroup = group;
        ReloadData();
        return true;
    }

    private void CheckPlatformUserGroupForCampaign()
    {
        // Campaigns count only for players who came after the time in the table.
        if (
            Common.InstalledAt == 0
            || DeviceHelper.GetNetworkStatus() == NetworkStatus.NoNetwork
            || !DateTime.TryParse(userGroupVersion?.CampaignGroupTime, CultureInfo.InvariantCulture, out var since)
            || InstallTime < since
        )
            return;
        if (GetDestPlatformGroupForCampaign(Common.Marketing.Campaign) is not { } group)
            return;
        var isInGroup = SetPlatformGroup(group.PlatformGroup);
        if (!isInGroup)
            return;
        if (group.SubUserType != 0)
            ServerForceSetUserGroup(group.SubUserType);
        else
            Saved.IsForceServerSubUserType = false;
    }

    private ServerUserGroup? GetDestPlatformGroupForCampaign(string campaign) =>
        campaign.Length == 0
            ? null
            : campaignToUserGroup
                .Where(known => campaign.Contains(known.Key, StringComparison.Ordinal))
                .Select(known => GetPlatformMatchServerUserGroup(known.Value))
                .FirstOrDefault();

    // 100 and 101 are groups of earlier versions. Players who belong to no country's group share the rows of the cross-promoted.
    private void FixOldUserToCorrectGroup()
    {
        var group = Saved.PlatformGroup;
        var hasNoCountry = group is 100 or NoCountry;
        if (group == 101 || hasNoCountry && !IsConfigedInitPlatformGroup())
            SetPlatformGroup(CrossPromoted);
    }
}
