using Sdk.Core;

namespace Game.UI;

/// <summary>Shows what the player has got. The goods are credited already; the windows only display them.</summary>
public sealed partial class CommonRewardCtrl : Singletion<CommonRewardCtrl>
{
    private const string Path = "CardCommonUI/Prefabs/RewardPanel";
    internal const string PicturePath = "CardCommonUI/Prefabs/NewRewardPanel";

    /// <summary>Opens the reward window for "id|count" entries. The callback runs once, when the player confirms.</summary>
    public void OpenReward(
        List<string> rewardList,
        string titleText = "UI_reward_congratulations",
        Action? sureCB = null,
        bool autoClose = false,
        float autoCloseTime = 3
    ) => Open(Path, rewardList, titleText, sureCB, autoClose ? autoCloseTime : null);

    /// <summary>The same for portraits and card skins, which are large pictures.</summary>
    public void OpenSignReward(List<string> rewardList, string titleText = "UI_reward_congratulations", Action? sureCB = null) =>
        Open(PicturePath, rewardList, titleText, sureCB, null);

    private static void Open(string path, List<string> rewardList, string titleText, Action? sureCB, float? confirmAfter) =>
        UIManager
            .Instance.OpenWindow<CommonRewardWindow>(path, UIWindowType.PopupTip)
            ?.SetRewardContent(rewardList, titleText, sureCB, confirmAfter);
}
