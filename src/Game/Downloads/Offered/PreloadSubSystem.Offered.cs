using Engine;

namespace Game.Downloads;

/// <summary>
/// Holds the store's cards, loaded ahead. The store itself does without: only a command of the developer menu loads them.
/// </summary>
public sealed partial class PreloadSubSystem
{
    // In the order of PrefabName.
    private static readonly string[] Cards =
    [
        "ShopItemBig",
        "ShopItemSmall",
        "ShopItemExpand",
        "BigCard",
        "ShopItemLimitPurchase",
        "ShopItemGift",
    ];

    private readonly Dictionary<PrefabName, GameObject?> PreloadPrefabs = [];

    public enum PrefabName
    {
        UIShopBaseBundleItem,
        UIShopBaseCommodityItem,
        UIShopBaseCommodityAbbreviationItem,
        UIShopBaseBundleCommodityItem1,
        UIShopTimeLimitedActivityBundleItem1,
        UIShopTimeLimitedActivityBundleItem2,
    }

    public GameObject? GetPrefab(PrefabName resName) => PreloadPrefabs.GetValueOrDefault(resName);

    public void Init() => PreloadPrefabs.Clear();

    public void Release() => PreloadPrefabs.Clear();

    public void PreloadAsset()
    {
        foreach (var name in Enum.GetValues<PrefabName>())
            PreloadPrefabs[name] = Resources.Load<GameObject>("UI/Osk3UI/Shop/" + Cards[(int)name]);
    }
}
