using Engine.Drawing;
using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>Goods at the level at which they are made: on a shelf, in a hand or in an order.</summary>
public sealed record HotelItemData(ItemsConfig itemCfg, HotelUpgradeConfig? upgradeCfg, string? CombinedImage = null)
{
    public ItemsConfig itemCfg { get; set; } = itemCfg;

    /// <summary>Another row brings its own picture.</summary>
    public HotelUpgradeConfig? upgradeCfg
    {
        get;
        set
        {
            field = value;
            CombinedImage = null;
        }
    } = upgradeCfg;

    public string? CombinedImage { get; private set; } = CombinedImage;

    public int Id => itemCfg.Id;

    public string GetImage(bool isForUI)
    {
        if (CombinedImage is not null)
            return CombinedImage;
        if (upgradeCfg is { IsCombine: true })
            return ClientMgr.Instance.UpgradeModel?.Goods.GetCombineImage(upgradeCfg.ItemId) ?? "";
        if (isForUI && upgradeCfg is { ImageUI: not "" })
            return upgradeCfg.ImageUI;
        return upgradeCfg?.Image ?? "";
    }

    public Sprite? GetSprite(bool isForUI)
    {
        var name = GetImage(isForUI);
        return name == "" ? null : HotelUtils.GetMapSprite(name);
    }
}
