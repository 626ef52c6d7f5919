using Game.Homecoming;
using Game.UI;
using Sdk.Core;

namespace Game.Home;

/// <summary>
/// Shows portraits and card skins that the player has just got, as a step at home. If she hurries off into a level, they wait for
/// her return.
/// </summary>
public sealed class NewLooks : Singletion<NewLooks>
{
    private readonly Dictionary<string, List<int>> unseenByTitle = [];

    /// <summary>False when there are none.</summary>
    public static bool Show(List<int> itemIds, string title)
    {
        var waiting = Instance.unseenByTitle;
        var unseen = waiting[title] = [.. waiting.GetValueOrDefault(title, []), .. itemIds];
        return unseen.Count > 0
            && WorldCheckModel.Instance.OpenAfterWinnings(() =>
            {
                waiting.Remove(title);
                CommonRewardCtrl.Instance.OpenSignReward(unseen.ConvertAll(static id => $"{id}|1"), title, static () =>
                    WorldCheckModel.Instance.ContinueCheck()
                );
                return true;
            });
    }
}
