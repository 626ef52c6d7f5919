using Game.Config;
using Game.Config.General;

namespace Game.Store;

public sealed partial class ShopConfigModel
{
    public ShopExtension? GetExtensionConfigByShopItemId(int shopId) => Extensions.Find(row => row.ShopItemId == shopId);

    public Dictionary<int, TableShop> ShopConfigDict =>
        ShopConfigList.DistinctBy(static row => row.id).ToDictionary(static row => row.id);

    public TableShop? GetShopConfig(int id) => ShopConfigDict.GetValueOrDefault(id);

    /// <summary>Does nothing: there is nothing more to prepare.</summary>
    public void Init() { }

    /// <summary>Does nothing: it holds nothing that must be let go.</summary>
    public void Destory() { }
}
