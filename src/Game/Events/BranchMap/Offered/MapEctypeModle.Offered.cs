using Game.Cards.Rules;

namespace Game.Events.BranchMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MapEctypeModle
{
    public static CardPassData? GetCardPassDataBySGameName(string sGameName) =>
        CardPassModle.Instance.GetCardPassDataBySGameResName(sGameName);

    public int GetCurPassSelectId() => Storage.GetStorageCardSelectData()?.SelectCardPassId ?? 0;

    public int GetCurPassSelectMapId() => Storage.GetStorageCardSelectData()?.SelectMapId ?? 0;
}
