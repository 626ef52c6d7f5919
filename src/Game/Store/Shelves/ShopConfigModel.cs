using Game.Config;
using Game.Config.General;
using Sdk.Core;

namespace Game.Store;

/// <summary>The card game's own choice of rows, and the rules of the timed offers.</summary>
public sealed partial class ShopConfigModel : Singletion<ShopConfigModel>
{
    public List<TableShop> ShopConfigList { get; private set; } = [];

    public Dictionary<int, TableShop> ShopConfigDict { get; private set; } = [];

    private static List<ShopExtension> Extensions => QZ7CfgGameConfigManager.Instance.ShopExtensionList;

    /// <summary>Reads the table; false when it is missing or empty.</summary>
    public bool InitConfigPre()
    {
        ShopConfigList = TableManager.RowsAt<TableShop>("Configs/CardPassConfig/shop");
        ShopConfigDict = ShopConfigList.DistinctBy(static row => row.id).ToDictionary(static row => row.id);
        return ShopConfigList.Count > 0;
    }

    public TableShop? GetShopConfig(int id) => ShopConfigDict.GetValueOrDefault(id);

    public List<ShopExtension> GetExtensionConfigByType(int productType) =>
        Extensions.FindAll(row => row.ProductType == productType);
}
