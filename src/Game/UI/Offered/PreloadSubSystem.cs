using Engine;
using Engine.Data;
using Game.Frame;
using Sdk.Assets;

namespace Game.UI;

/// <summary>
/// Holds the store's cards, loaded ahead. The store itself does without: only a command of the developer menu loads them.
/// </summary>
public sealed class PreloadSubSystem : GlobalSystem<PreloadSubSystem>, IInitable
{
    private const string PlayerPrefs_TimeLimit_ExceptTag = "PlayerPrefs_TimeLimit_ExceptTag";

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

    /// <summary>A mark in the preferences, which coming home clears.</summary>
    public int ExceptTag
    {
        get => Preferences.GetInt(PlayerPrefs_TimeLimit_ExceptTag);
        set => Preferences.SetInt(PlayerPrefs_TimeLimit_ExceptTag, value);
    }

    public GameObject? GetPrefab(PrefabName resName) => PreloadPrefabs.GetValueOrDefault(resName);

    public void Init() => PreloadPrefabs.Clear();

    public void Release() => PreloadPrefabs.Clear();

    public void PreloadAsset()
    {
        foreach (var name in Enum.GetValues<PrefabName>())
            PreloadPrefabs[name] = ResourcesManager.Instance.LoadResource<GameObject>($"UI/Home/{name}");
    }
}
