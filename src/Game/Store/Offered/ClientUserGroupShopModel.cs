using Game.Config.General;
using Game.Config.Hotel;
using Game.Config.PlayerGroups;
using Sdk.Core;

namespace Game.Store;

/// <summary>Lets the tables take over what the player's group can buy.</summary>
public static class ShopRefresh
{
    public static void RefreshShopConfig(this HotelConfigManager _) => ShopRows.Init();
}

/// <summary>The rows and bundles of the player's group. The game itself asks <see cref="ShopRows"/>.</summary>
public sealed class ClientUserGroupShopModel : Singletion<ClientUserGroupShopModel>
{
    /// <summary>True once the tables are sorted, also when nothing is sold to the player's group.</summary>
    public bool IsInit => ClientUserGroupModel.Instance.GetUserGroupShopConfig() is not null;

    public List<Shop> ShopList => ShopRows.OfGroup;

    public List<HotelBundleConfig> HotelBundleConfigList => HotelConfigManager.Instance.HotelBundleConfigs;

    public void InitUserGroupShop() => ShopRows.Init();

    /// <summary>The rows of every group and version, because the player may have bought any of them.</summary>
    public List<UserShop> GetRemoveAdsShopConfigList() =>
        ClientUserGroupConfigManager.Instance.UserShopList.FindAll(static row => row.Type == eStoreProductType.RemoveAds);
}
