/*
 * Keeps one progress item per tag, all under a shared node made at first use. AddTask loads the
 * item's tree, places it and hands it the downloads; RemoveTask forgets the tag and destroys the
 * item.
 */
using Engine;
using Game.UI;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>A small pile of running downloads in the corner of the screen, each under its tag.</summary>
public sealed class MapDownloadMgr : Singletion<MapDownloadMgr>
{
    private const float ItemScale = 0.35f;
    private const float TabletDrop = 50;

    private static readonly Vector2 Corner = new(-160, -130);
    private static readonly Vector2 Step = new(-5, -10);

    private readonly Dictionary<string, MapDownloadItem> items = [];
    private GameObject? pile;

    public IReadOnlyDictionary<string, MapDownloadItem> DownloadTask => items;

    /// <summary>What the items lie in.</summary>
    public GameObject ContentTr
    {
        get
        {
            // Also true once the node was destroyed, so the pile is then built anew.
            if (!pile)
                pile = new GameObject("Tasks", UIRoot.Instance.EffectRoot)
                {
                    AnchorMin = Vector2.One,
                    AnchorMax = Vector2.One,
                    Anchored = Corner,
                };
            return pile;
        }
    }

    public void AddTask(string tag, IReadOnlyList<DownloadInfo> tasks, Action<float>? onProgress)
    {
        // A live item stays as it is, and the new tasks and callback are dropped. A destroyed one
        // counts as missing and is replaced.
        if (items.GetValueOrDefault(tag))
            return;
        var tree = Resources.Load<GameObject>("UI/Common/DownloadProgress")!;
        var item = GameObject.Instantiate(tree, ContentTr).Add<MapDownloadItem>();
        item.Node.Scale = new Vector2(ItemScale);
        // With two items present, the third lies at (-10, -20), or at (-10, -70) where the drop
        // applies.
        item.Node.Position = Step * items.Count - new Vector2(0, CommonUtils.IsWideScreenDevice ? TabletDrop : 0);
        item.AttachTask(tag, tasks, onProgress);
        items[tag] = item;
    }

    public void RemoveTask(string tag)
    {
        if (items.Remove(tag, out var item))
            item.Node.Destroy();
    }
}
