using Game.Config;
using Game.Config.General;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// The rules of the timed offers, and the choice of rows for <see cref="UIStoreWindow"/>, which only the developer menu opens.
/// </summary>
public sealed partial class ShopConfigModel : Singletion<ShopConfigModel>
{
    public List<TableShop> ShopConfigList { get; private set; } = [];

    private static List<ShopExtension> Extensions => QZ7CfgGameConfigManager.Instance.ShopExtensionList;

    /// <summary>Reads the table; false when it is missing or empty.</summary>
    public bool InitConfigPre()
    {
        ShopConfigList = TableManager.RowsAt<TableShop>("Configs/CardPassConfig/shop");
        return ShopConfigList.Count > 0;
    }

    public List<ShopExtension> GetExtensionConfigByType(int productType) =>
        Extensions.FindAll(row => row.ProductType == productType);
}
