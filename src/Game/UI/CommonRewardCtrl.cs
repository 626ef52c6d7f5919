using Sdk.Core;

namespace Game.UI;

/// <summary>Shows what the player has got. The goods are credited already; the window only displays them.</summary>
public sealed class CommonRewardCtrl : Singletion<CommonRewardCtrl>
{
    private const string Path = "CardCommonUI/Prefabs/RewardPanel";

    /// <summary>Opens the reward window for "id|count" entries. The callback runs once, when the player confirms.</summary>
    public void OpenReward(List<string> rewardList, string titleText = "UI_reward_congratulations", Action? sureCB = null,
        bool autoClose = false, float autoCloseTime = 3) =>
        UIManager.Instance.OpenWindow<CommonRewardWindow>(Path, UIWindowType.PopupTip)
            ?.SetRewardContent(rewardList, titleText, sureCB, autoClose ? autoCloseTime : 0);

    public void CloseReward() => UIManager.Instance.CloseWindow(Path);
}
