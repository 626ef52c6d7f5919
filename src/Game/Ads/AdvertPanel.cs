/*
 * Keeps one node per advert type under the effect root, made on first showing and later found by
 * its name.
 */
using Engine;
using Game.UI;
using Sdk.Plugins;

namespace Game.Ads;

/// <summary>The game's own banner and rectangle, over the windows. Only the developer menu shows them.</summary>
public static class AdvertPanel
{
    public static string PathOf(AD_Type type) => type == AD_Type.Banner ? "Ads/Banner" : "Ads/Rectangle";

    public static GameObject? Of(AD_Type type) => UIRoot.Instance.EffectRoot.TryFind($"{type}");

    public static void Place(AdPanel panel)
    {
        var node = Of(panel.Type);
        // Hiding a panel that was never shown loads no prefab.
        if (node is null && !panel.IsShown)
            return;
        node ??= GameObject.Instantiate(UIRoot.LoadPrefab(PathOf(panel.Type))!, UIRoot.Instance.EffectRoot);
        // Of searches by this name; without it, each call would add another node.
        node.Name = $"{panel.Type}";
        node.Active = panel.IsShown;
        // A null position or width keeps the node's own.
        node.Anchored = panel.At ?? node.Anchored;
        node.Size = new Vector2(panel.Width ?? node.Size.X, node.Size.Y);
    }
}
