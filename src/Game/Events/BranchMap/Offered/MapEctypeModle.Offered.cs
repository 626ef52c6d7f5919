using Game.Cards.Rules;

namespace Game.Events.BranchMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MapEctypeModle
{
    public static CardPassData? GetCardPassDataBySGameName(string sGameName) =>
        CardPassModle.Instance.GetCardPassDataBySGameResName(sGameName);

    /// <summary>Names another map as the current one; nothing is saved.</summary>
    public void SetCurPassMapId(int mapId) => unsaved.MapId = mapId;

    /// <summary>Names another level as the one to win next; nothing is saved.</summary>
    public void SetCurPassRunningId(int passId) => unsaved.PassId = passId;

    public int GetCurPassSelectId() => Storage.GetStorageCardSelectData()?.SelectCardPassId ?? 0;

    public int GetCurPassSelectMapId() => Storage.GetStorageCardSelectData()?.SelectMapId ?? 0;
}
