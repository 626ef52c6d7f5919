using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>One of several facilities that share an upgrade, which opens them one by one. "Slot_2" is the second.</summary>
public abstract class BaseGroupComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public int NodeLevel { get; } =
        data.areaCfg.HungNode.Split('_') is [_, var text, ..] && int.TryParse(text, out var number) ? number : 1;

    protected override bool IsOpenAt(HotelUpgradeConfig row) => row.ToolCount >= NodeLevel;
}
