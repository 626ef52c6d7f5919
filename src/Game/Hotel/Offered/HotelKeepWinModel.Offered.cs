/*
 * Finds the rows of a group and tells whether a level opens or closes its group, going by the
 * order of Rows.
 */
using Game.Config.Hotel;

namespace Game.Hotel;

public sealed partial class HotelKeepWinModel
{
    public List<KeepWinConfig> GetKeepWinConfigListByGroup(int group) => Rows.FindAll(row => row.GroupId == group);

    public bool IsKeepWinBeginLevel(int levelId) => RunOf(levelId) is [var first, ..] && first.LevelId == levelId;

    public bool IsKeepWinEndLevel(int levelId) => RunOf(levelId) is [.., var last] && last.LevelId == levelId;

    /// <summary>
    /// Empty for a level without a row, so it is neither beginning nor end.
    /// </summary>
    private List<KeepWinConfig> RunOf(int levelId) =>
        GetKeepWinConfigByLevelId(levelId) is { } row ? GetKeepWinConfigListByGroup(row.GroupId) : [];

    public string TimeStr => "";
}
