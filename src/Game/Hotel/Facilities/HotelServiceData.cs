using Engine.Drawing;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>The service of a facility, as a guest asks for it.</summary>
public sealed partial record HotelServiceData(ToolsAreaConfig? toolsAreaConfig, HotelUpgradeConfig? upgradeCfg)
{
    /// <summary>Another tool brings its row at the level that the player owns.</summary>
    public ToolsAreaConfig? toolsAreaConfig
    {
        get;
        set
        {
            field = value;
            upgradeCfg = ClientMgr.Instance.Floor?.GetService(Id)?.upgradeCfg;
        }
    } = toolsAreaConfig;

    public HotelUpgradeConfig? upgradeCfg { get; private set; } = upgradeCfg;

    public int Id => toolsAreaConfig?.Id ?? 0;

    public SpecialServiceType ServiceType =>
        HotelBaseComponent.Defined<SpecialServiceType>(toolsAreaConfig?.SpecialServiceType ?? 0);

    /// <summary>The facility to point at. It is the tool that lends the picture, and no area.</summary>
    public int RelateAreaId => toolsAreaConfig?.Image ?? 0;

    public Sprite? GetSprite() => HotelUtils.GetToolsAreaIconById(Id);

    public float GetTimeCost() => upgradeCfg?.TimeCost ?? 0;
}
