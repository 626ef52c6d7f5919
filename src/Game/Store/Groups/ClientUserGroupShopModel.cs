using Engine;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Config.PlayerGroups;
using Game.Frame;
using Sdk.Core;

namespace Game.Store;

/// <summary>
/// Gathers the shop's rows and bundles of the player's group. The game then reads the rows in <see cref="ShopRows.OfGroup"/>, and a
/// row's bundle by <see cref="ShopRows.BundleOf"/>. The lists stay the same objects when the group changes.
/// </summary>
public sealed class ClientUserGroupShopModel : Singletion<ClientUserGroupShopModel>
{
    public bool IsInit { get; private set; }

    /// <summary>Without the rows that could not be granted.</summary>
    public List<Shop> ShopList { get; } = [];

    public List<HotelBundleConfig> HotelBundleConfigList { get; } = [];

    public void InitUserGroupShop()
    {
        RefreshUserGroupShopConfig(null);
        if (!IsInit)
            EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_REFRESH, RefreshUserGroupShopConfig);
        IsInit = true;
    }

    /// <summary>The rows of every group and version, because the player may have bought any of them.</summary>
    public List<UserShop> GetRemoveAdsShopConfigList() =>
        ClientUserGroupConfigManager.Instance.UserShopList.FindAll(static row => row.Type == eStoreProductType.RemoveAds);

    private void RefreshUserGroupShopConfig(BaseEvent? refresh)
    {
        var groups = ClientUserGroupModel.Instance;
        HotelBundleConfigList.Clear();
        HotelBundleConfigList.AddRange(groups.GetUserGroupHotelBundleConfigs()?.Values ?? []);
        ShopList.Clear();
        foreach (var row in groups.GetUserGroupShopConfig()?.Values ?? [])
        {
            if (ShopRows.FaultOf(row, HotelBundleConfigList.Find(bundle => bundle.ShopItemId == row.Id)) is { } fault)
                Log.Error($"Row {row.Id} of the shop {fault}, so it is not sold");
            else
                ShopList.Add(row);
        }
        HotelConfigManager.Instance.RefreshShopConfig(ShopList, HotelBundleConfigList);
        ShopBundleConfigModel.Instance.InitConfigPre();
    }
}
