using Game.Cards.Map;
using Game.Cards.Rules;

namespace Game.Events.BranchMap;

public sealed partial class MapEctypeModle
{
    public static int GetCardPassIdByPassResBtnName(string name) => CardPassMapModle.GetCardPassIdByPassResBtnName(name);

    public static CardPassData? GetCardPassDataBySGameName(string sGameName) =>
        CardPassModle.Instance.GetCardPassDataBySGameResName(sGameName);

    /// <summary>Names another map as the current one; nothing is saved.</summary>
    public void SetCurPassMapId(int mapId) => unsaved.MapId = mapId;

    /// <summary>Names another level as the one to win next; nothing is saved.</summary>
    public void SetCurPassRunningId(int passId) => unsaved.PassId = passId;

    /// <summary>The saved map, whatever <see cref="SetCurPassMapId"/> has named.</summary>
    public int GetRunningCardMapId() => Record?.MapId ?? 0;

    /// <summary>The saved level to win next, whatever <see cref="SetCurPassRunningId"/> has named.</summary>
    public int GetRunningCardPassId() => Record?.CardPassId ?? 0;

    /// <summary>Also lowers them.</summary>
    public void SetCurStorageCardPassDataStarNum(int passId, int starNum) =>
        GetCurStorageCardPassDataByPassId(passId).StarNum = starNum;

    public void AddCurStorageCardPassDataEnterCount(int passId, int count) =>
        GetCurStorageCardPassDataByPassId(passId).EnterCount += count;

    public void AddCurStorageCardPassDataFailCount(int passId, int count) =>
        GetCurStorageCardPassDataByPassId(passId).FailCount += count;

    public int GetCurPassSelectId() => Storage.GetStorageCardSelectData()?.SelectCardPassId ?? 0;

    public int GetCurPassSelectMapId() => Storage.GetStorageCardSelectData()?.SelectMapId ?? 0;
}
