using Game.Config.Hotel;
using Game.UI;

namespace Game.Hotel;

/// <summary>Shows the reward of the next star.</summary>
public sealed class JournalRewardTip : JournalPart
{
    /// <summary>False for a level that brings nothing.</summary>
    public bool Show(HotelReputation config)
    {
        var gifts = config.RewardInfoMap?.ToList() ?? [];
        if (gifts.Count == 0)
            return false;
        CommonUtils.FillList(Node.Find("Middle")!, gifts.Count, (i, cell) =>
            cell.Get<UIReputationRewardCell>()!.UpdateDisplay(gifts[i].Key, gifts[i].Value)
        );
        Node.Active = true;
        return true;
    }
}
