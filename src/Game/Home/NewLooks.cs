using Game.UI;

namespace Game.Home;

/// <summary>Shows portraits and card skins that the player has just got, as a step at home.</summary>
public static class NewLooks
{
    /// <summary>False when there are none.</summary>
    public static bool Show(List<int> itemIds, string title) => itemIds.Count > 0 && WorldCheckModel.Instance.OpenAfterWinnings(() =>
    {
        CommonRewardCtrl.Instance.OpenSignReward(itemIds.ConvertAll(static id => $"{id}|1"), title, static () => WorldCheckModel.Instance.ContinueCheck());
        return true;
    });
}
