using System.Text.Json.Nodes;
using Engine;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;
using AdConfig = Sdk.Plugins.AdConfig;

namespace Game.Ads;

// The segment: how likely the player is to buy something (a PlayerPurchaseType). It has nothing to do with the store's groups.
public sealed partial class UserGroupModel
{
    public const string KEY_USER_GROUP = "usergroup";

    // Whether the end of the first request was told.
    private bool initRemote;

    /// <summary>
    /// Takes the server's word on whether the hotel's levels adapt to the player, and whether their guests hurry; null for none. The
    /// hotel sets it.
    /// </summary>
    public static Action<bool?, bool?> HotelRules { get; set; } = static (_, _) => { };

    public int GetAdsPredictUserGroup() => Account.AdsPredictUserGroup;

    /// <summary>Takes the balloon's rewards from the segment, in place of the group.</summary>
    public void InitBalloon()
    {
        if (GetCommonConfig() is { } common)
            balloons = [.. Tables.BalloonRewardList.Where(row => row.UserGroup == common.Id)];
    }

    /// <summary>Only logs a missing row: <see cref="GetConfigGame"/> reads the table itself.</summary>
    public void InitGameConfig() => GetConfigGame();

    public void Init(int predicted)
    {
        InitUserGroup(predicted);
        InitUserGroupModule();
    }

    /// <summary>
    /// 1 after a purchase. All others are 0 for their first days, and in the listed countries for good. Elsewhere they later move
    /// up, never down. One that was set by hand stays.
    /// </summary>
    public void InitUserGroup(int predicted)
    {
        Tables.InitConfig(Utils.ReadFromLocal(KEY_USER_GROUP, ""));
        if (Account.HasPaid)
        {
            Account.AdsPredictUserGroup = (int)PlayerPurchaseType.PAID;
            return;
        }
        if (Account.AdsUserGroupMarketingOverride)
            return;
        var firstDays = Tables.RegistrationTimeList.FirstOrDefault()?.RegistrationDay ?? 1;
        var isNew = Utils.GetTimeStamp() - (long)Account.InstalledAt <= firstDays * TimeSpan.MillisecondsPerDay;
        var waits = isNew || Tables.CountryList.Exists(static row => IsHerCountry(row.Code));
        if (Account.AdsPredictUserGroup != 0 || !waits)
            Account.AdsPredictUserGroup = Math.Max(Account.AdsPredictUserGroup, predicted);
    }

    /// <summary>Asks the server for the tables of the segments. The end of the first request is told even if it fails.</summary>
    public void GetRemoteConfig() =>
        APIManager.Instance.Send<CGetConfig, SGetConfig>(
            new(),
            reply => ApplyRemoteConfig(reply.Config?.Json ?? ""),
            (_, _, _) => TellInitFinished()
        );

    public void ApplyRemoteConfig(string json)
    {
        var sent = json.Length > 0 ? Parse<JsonObject>(json) : new JsonObject();
        if (sent is not null)
        {
            if (sent[KEY_USER_GROUP] is { } tables)
                Utils.SaveToLocal(KEY_USER_GROUP, tables.ToJsonString());
            if (sent[AdConfig.AdGlobalKey] is { } weights)
                AdConfig.Instance.UpdateAdConfig(AdConfig.Parse(weights.ToJsonString()));
            if (sent[AdConfig.InterstitialKey] is { } others)
                AdConfig.Instance.UpdateInterstitialConfig(AdConfig.Parse(others.ToJsonString()));
            HotelRules(Switch(sent["isDynamicDifficultyEnabled"]), Switch(sent["isLevelOrderAccelerate"]));
            Init((int)PlayerPropertiesManager.Instance.PlayerPurchaseType);
        }
        TellInitFinished();

        static bool? Switch(JsonNode? node) => bool.TryParse(node?.ToString(), out var isOn) ? isOn : null;
    }

    /// <summary>The next answer of the server counts as the first again.</summary>
    public void Dispose() => initRemote = false;

    public string DebugGetUserGroup() => $"UserGroup:{GetAdsPredictUserGroup()}\nCountry:{Account.Country}";

    public bool DebugSetUserGroup(int group)
    {
        if (!Enum.IsDefined((PlayerPurchaseType)group))
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = $"user group error:{group} (range:[0,4])" });
            return false;
        }
        Account.AdsPredictUserGroup = group;
        InitUserGroupModule();
        return true;
    }

    private static bool IsHerCountry(string code) => code.Equals(Account.Country, StringComparison.OrdinalIgnoreCase);

    private void TellInitFinished()
    {
        if (initRemote)
            return;
        initRemote = true;
        EventDispatcher.Queue(EventEnum.USER_GROUP_INIT_FINISHED);
    }
}
