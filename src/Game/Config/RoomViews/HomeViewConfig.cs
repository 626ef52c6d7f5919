using System.Text.Json;
using Engine;
using Game.Common.Variants;

namespace Game.Config.RoomViews;

/// <summary>
/// The view files of one room, joined by the ids of places and designs. The first file alone says which of them exist.
/// </summary>
public sealed class HomeViewConfig
{
    /// <exception cref="JsonException">A file is damaged.</exception>
    public HomeViewConfig(HomeViewConfigType viewType, string path, string projectName)
    {
        roomNodes = LoadCfg<BaseCfg>(HomeViewConfigType.Base)
            .nodes.ConvertAll(static node => new RoomNodeCfg
            {
                id = node.id,
                baseNodeCfg = node,
                ItemCfgs = node.items.ConvertAll(static item => new RoomItemCfg { id = item.id, baseItemCfg = item }),
            });
        Join<OffsetNodeCfg, OffsetItemCfg>(
            LoadCfg<OffsetCfg>(HomeViewConfigType.Offset),
            static (node, part) => node.offsetNodeCfg = part,
            static (item, part) => item.offsetItemCfg = part
        );
        Join<OldFurNodeCfg, OldFurItemCfg>(
            LoadCfg<OldFurCfg>(HomeViewConfigType.OldFur),
            static (node, part) => node.oldFurNodeCfg = part,
            static (item, part) => item.oldFurItemCfg = part
        );
        Join<AnimNodeCfg, AnimItemCfg>(
            LoadCfg<AnimCfg>(HomeViewConfigType.Anim),
            static (node, part) => node.animNodeCfg = part,
            static (item, part) => item.animItemCfg = part
        );

        // The project's own file, else the common one, else nothing.
        T LoadCfg<T>(HomeViewConfigType type)
            where T : new() =>
            viewType.HasFlag(type)
            && Array.Find([$"{path}/{type}_{projectName}", $"{path}/{type}"], Resources.Has<string>) is { } file
                ? JsonSerializer.Deserialize<T>(Resources.Load<string>(file)!, VariantUtils.Json) ?? new T()
                : new T();
    }

    public List<RoomNodeCfg> roomNodes { get; }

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
