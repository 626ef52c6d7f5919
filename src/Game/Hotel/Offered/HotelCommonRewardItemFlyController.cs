using Engine;
using Game.Config.General;

namespace Game.Hotel;

/// <summary>Lets a cell remember the reward that it shows, which may fly to its counter when the cell goes.</summary>
public sealed class HotelCommonRewardItemFlyController : Component
{
    public int RewardId { get; private set; }

    public int RewardCount { get; private set; }

    public HotelItemConfig? Config { get; private set; }

    public bool IsDestroyFly { get; private set; }

    public Action? Callback { get; private set; }

    public void SetData(int itemID, int rewardCount, bool isDestroyFly, Action? callback = null)
    {
        RewardId = itemID;
        RewardCount = rewardCount;
        IsDestroyFly = isDestroyFly;
        Callback = callback;
        Config = HotelItemModel.Instance.GetItemConfigByID(itemID);
    }

    public void Fly() => UI.EffectManager.Instance.FlyRewards(RewardId, RewardCount, Node.CanvasPosition, Callback);

    protected override void OnDestroy()
    {
        if (IsDestroyFly && Config is { ItemIcon.Length: > 0 })
            Fly();
    }
}
