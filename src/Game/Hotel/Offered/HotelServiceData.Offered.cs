using Game.Config.Hotel;

namespace Game.Hotel;

public sealed partial record HotelServiceData
{
    /// <summary>At the level that the player owns on the map in use.</summary>
    public HotelServiceData(ToolsAreaConfig? toolsAreaConfig)
        : this(toolsAreaConfig, ClientMgr.Instance.Floor?.GetService(toolsAreaConfig?.Id ?? 0)?.upgradeCfg) { }

    public string GetImage() => toolsAreaConfig?.ServiceIcon ?? "";
}
