using Engine;
using Game.Config.General;

namespace Game.Hotel;

/// <summary>Lets a cell remember the reward that it shows, and whether that is to fly when the cell goes.</summary>
public sealed class HotelCommonRewardItemFlyController : Component
{
    public int RewardId { get; set; }

    public int RewardCount { get; set; }

    /// <summary>For callers: the cell itself does not use it.</summary>
    public Vector3 Position { get; set; }

    public HotelItemConfig? Config { get; set; }

    public bool IsDestroyFly { get; set; }

    public Action? Callback { get; set; }

    public void SetData(int itemID, int rewardCount, bool isDestroyFly, Action? callback = null)
    {
        RewardId = itemID;
        RewardCount = rewardCount;
        IsDestroyFly = isDestroyFly;
        Callback = callback;
        Config = HotelItemModel.Instance.GetItemConfigByID(itemID);
    }

    /// <summary>Shows nothing by itself: the windows fly their rewards before they close.</summary>
    public void Fly() { }

    protected override void OnDestroy()
    {
        if (IsDestroyFly && Config is { ItemIcon.Length: > 0 })
            Fly();
    }
}
