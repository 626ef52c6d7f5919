using Engine;
using Game.Frame;

namespace Game.Homecoming;

public sealed partial class UiLoadingController
{
    private int shownWorld;

    public static string? CurrLoadingPrefab { get; private set; }

    /// <summary>Names a tree below UI that the next <see cref="ReloadFromData"/> shows in place of the world's.</summary>
    public static void SetLoadingPrefab(string path) => CurrLoadingPrefab = path;

    /// <summary>The world that the player is heading to.</summary>
    public static int GetWorldIndex() => Whereabouts.Instance.NextWorldId;

    /// <summary>Lays the picture of the world that the player is heading to over the hotel by the sea.</summary>
    public void ReloadFromData()
    {
        var world = GetWorldIndex();
        var named = string.IsNullOrEmpty(CurrLoadingPrefab) ? null : CurrLoadingPrefab;
        var isShown = named is null && world == shownWorld;
        if (isShown || !SceneFsm.mInstance.ClientInited)
            return;
        // A tree that was named belongs to no world, so the world's own comes again after it.
        shownWorld = named is null ? world : 0;
        CurrLoadingPrefab = null;
        var path = named ?? $"Common/World{world}Loading";
        foreach (var old in BgNode.Children.ToArray())
            old.Destroy();
        if (Resources.Load<GameObject>("UI/" + path) is { } art)
            GameObject.Instantiate(art, BgNode);
    }
}
