using Game.UI;

namespace Game.Hotel;

public sealed partial class HotelLevelRewardModel
{
    public void PopUI() => UIManager.Instance.OpenWindow(HotelClaimRewardController.Path, UIWindowType.PopupTip);

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Dispose() { }

    /// <summary>For the map and level where the player is. The boxes fill so many slots from the right.</summary>
    public NextLevelRewardData GetNextRewardData(int maxRewardCnt)
    {
        var current = ClientMgr.Instance.CurLevelId;
        var passed = HotelUtils.IsPassLevel(current) ? current : current - 1;
        List<int> ids =
        [
            .. Gifts(ClientMgr.Instance.LevelRewardModel?.levels ?? []).Select(static level => level.LevelId).Order(),
        ];
        var next = ids.FindIndex(id => id > passed);
        return next < 0 ? new(-1, -1) : new(next + Math.Max(0, maxRewardCnt - ids.Count), ids[next] - passed);
    }
}
