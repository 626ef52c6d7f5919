using System.Globalization;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Events.RewardSendCenter;

/// <summary>
/// Rewards that an event has promised for a later time, one for each run. Each return home pays one that is due.
/// </summary>
public sealed partial class Model : Singletion<Model>
{
    public Model()
    {
        EventDispatcher.Instance.AddEventListener(EventEnum.RESIGTER_SENDCENTER_REWARD, static message =>
        {
            if (message.Optional<StorageRewardSendCenter>(0) is { } reward)
                Pending[reward.EventId] = reward;
        });
        // Partners may name the run by a number, or none.
        EventDispatcher.Instance.AddEventListener(EventEnum.LOGOUT_SENDCENTER_REWARD, static message =>
            Pending.Remove($"{message.Optional<object>(0)}")
        );
    }

    private static StorageDictionary<string, StorageRewardSendCenter> Pending =>
        StorageManager.Instance.GetStorage<StorageHotel>().RewardSendCenter;

    /// <summary>
    /// For events: promises a reward, which replaces an earlier promise for the same run. This goes by a message, so that other
    /// listeners hear of it.
    /// </summary>
    public void Promise(StorageRewardSendCenter reward) => EventDispatcher.Tell(EventEnum.RESIGTER_SENDCENTER_REWARD, reward);

    /// <summary>For events: takes a promise back, in the same way.</summary>
    public void Withdraw(string run) => EventDispatcher.Tell(EventEnum.LOGOUT_SENDCENTER_REWARD, run);

    public bool IsWaiting(string run) => Pending.ContainsKey(run);

    /// <summary>The one that was promised first; the others wait behind it. It stays in the list until it is paid.</summary>
    public StorageRewardSendCenter? PopData() => Pending.Values.FirstOrDefault();

    /// <summary>The step at home.</summary>
    public bool Check() => IsDue(PopData()) && WorldCheckModel.Instance.OpenAfterWinnings(AutoPop);

    /// <summary>True when it paid a reward.</summary>
    public bool AutoPop()
    {
        if (PopData() is not { } record || !IsDue(record))
            return false;
        var why = new SolitaireBIManager.ItemChangeReasonArgs(
            record.BiReason.Length > 0 ? (ItemChangeReason)HotelBI.ParseItemChangeReason(record.BiReason) : default
        );
        foreach (var (key, value) in record.BiReasonKeys.Zip(record.BiReasonParams))
            why.extras[key] = value;
        List<string> rewards = [.. record.RewardIds.Zip(record.RewardCounts, static (id, count) => $"{id}|{count}")];
        StorageManager.Instance.InOneWrite(() =>
        {
            Pending.Remove(Pending.First(each => each.Value == record).Key);
            Gifts.Grant(rewards, why);
        });
        if (rewards.Count > 0)
            CommonRewardCtrl.Instance.OpenReward(rewards, "Reward");
        return rewards.Count > 0;
    }

    private static long DueTime(StorageRewardSendCenter record) =>
        long.TryParse(record.SendTime, CultureInfo.InvariantCulture, out var time) ? time : 0;

    private static bool IsDue(StorageRewardSendCenter? record) =>
        record is not null && DueTime(record) <= (long)Activity.Utils.GetServerTime();
}
