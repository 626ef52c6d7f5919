using System.Text.Json;
using Engine;
using Game.Common.Variants;

namespace Game.Config.RoomViews;

/// <summary>
/// The view files of one room, joined by the ids of places and designs. Only places and designs of the first file are used.
/// </summary>
public sealed partial class HomeViewConfig
{
    /// <exception cref="JsonException">A file is damaged.</exception>
    public HomeViewConfig(HomeViewConfigType viewType, string path, string projectName)
    {
        this.viewType = viewType;
        baseCfg = LoadCfg<BaseCfg>(HomeViewConfigType.Base);
        offsetCfg = LoadCfg<OffsetCfg>(HomeViewConfigType.Offset);
        oldFurCfg = LoadCfg<OldFurCfg>(HomeViewConfigType.OldFur);
        animCfg = LoadCfg<AnimCfg>(HomeViewConfigType.Anim);

        roomNodes = baseCfg.nodes.ConvertAll(static node => new RoomNodeCfg
        {
            id = node.id,
            baseNodeCfg = node,
            ItemCfgs = node.items.ConvertAll(static item => new RoomItemCfg { id = item.id, baseItemCfg = item }),
        });
        Join<OffsetNodeCfg, OffsetItemCfg>(
            offsetCfg,
            static (node, part) => node.offsetNodeCfg = part,
            static (item, part) => item.offsetItemCfg = part
        );
        Join<OldFurNodeCfg, OldFurItemCfg>(
            oldFurCfg,
            static (node, part) => node.oldFurNodeCfg = part,
            static (item, part) => item.oldFurItemCfg = part
        );
        Join<AnimNodeCfg, AnimItemCfg>(
            animCfg,
            static (node, part) => node.animNodeCfg = part,
            static (item, part) => item.animItemCfg = part
        );

        // The file of this project, or else the common one; without either, an empty one.
        T LoadCfg<T>(HomeViewConfigType type)
            where T : new()
        {
            var file = Array.Find([$"{path}/{type}_{projectName}", $"{path}/{type}"], Resources.Has<string>);
            if (!viewType.HasFlag(type) || file is null)
                return new T();
            mCfgsPath.Add(file);
            return JsonSerializer.Deserialize<T>(Resources.Load<string>(file)!, VariantUtils.Json) ?? new T();
        }
    }

    public HomeViewConfigType viewType { get; }

    public List<RoomNodeCfg> roomNodes { get; }

    /// <summary>The files as they were read. The joined places use the same records.</summary>
    public BaseCfg baseCfg { get; }

    public OffsetCfg offsetCfg { get; }

    public OldFurCfg oldFurCfg { get; }

    public AnimCfg animCfg { get; }

    /// <summary>The files that were found.</summary>
    public List<string> mCfgsPath { get; } = [];

    private void Join<TNode, TItem>(ViewCfg<TNode> file, Action<RoomNodeCfg, TNode> toNode, Action<RoomItemCfg, TItem> toItem)
        where TNode : ViewNodeCfg<TItem>
        where TItem : ViewItemCfg
    {
        foreach (var part in file.nodes)
        {
            if (roomNodes.Find(node => node.id == part.id) is not { } node)
                continue;
            toNode(node, part);
            foreach (var item in node.ItemCfgs)
                if (part.items.Find(each => each.id == item.id) is { } found)
                    toItem(item, found);
        }
    }
}
