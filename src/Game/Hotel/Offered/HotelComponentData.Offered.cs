/*
 * Builds a facility's data for the floor in use by passing that floor to the fuller constructor,
 * and throws before anything is set when there is none.
 */
using Game.Config.Hotel;

namespace Game.Hotel;

public sealed partial class HotelComponentData
{
    /// <summary>For a facility of the map in use.</summary>
    public HotelComponentData(ResponseAreaConfig areaCfg, ToolsAreaConfig toolCfg, HotelUpgradeConfig upgradeCfg, bool unlock)
        : this(
            ClientMgr.Instance.Floor ?? throw new InvalidOperationException("No hotel map is in use."),
            areaCfg,
            toolCfg,
            upgradeCfg
        )
    {
        isUnlock = unlock;
        UpdateItemNeed();
        UpdateOutput();
    }
}
