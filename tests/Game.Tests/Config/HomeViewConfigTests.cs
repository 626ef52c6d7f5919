/*
 * Builds room views from small JSON files in a folder of the test's own, and checks how the base,
 * old-furniture and offset files are joined and what loading a single type leaves empty.
 */
using Game.Config.RoomViews;

namespace Game.Tests.Config;

public sealed class HomeViewConfigTests
{
    [Fact]
    public void TheProjectsBaseFileSaysWhatExistsAndTheOthersJoinByExactIds()
    {
        using var files = new ResourceFolder();
        files.Write("Room/Base.json", """{"nodes": [{"id": 9}]}""");
        files.Write(
            "Room/Base_ours.json",
            """{"nodes": [{"id": 1, "renderQueue": 5, "items": [{"id": "1_a"}, {"id": "1_b"}]}]}"""
        );
        files.Write(
            "Room/OldFur.json",
            """{"nodes": [{"id": 2}, {"id": 1, "items": [{"id": "1_A", "isOld": true}, {"id": "1_b", "isOld": true}]}]}"""
        );
        files.Write(
            "Room/Offset.json",
            """{"nodes": [{"id": 1, "items": [{"id": "1_a", "pos": [{"value": {"x": 3, "y": -4}}]}]}]}"""
        );

        // Base_ours.json is read in place of Base.json, so node 9 is absent. Node 2 stands only in
        // OldFur.json and adds no room node.
        var node = Assert.Single(new HomeViewConfig(HomeViewConfigType.All, "Room", "ours").roomNodes);
        Assert.Equal((1, 5), (node.id, node.baseNodeCfg.renderQueue));
        // 1_A does not match 1_a, so the first item is not old; 1_b has no offset, so its sum is
        // 0.
        Assert.Equal(
            [(false, -4), (true, 0)],
            node.ItemCfgs.Select(item => (item.oldFurItemCfg.isOld, (int)item.offsetItemCfg.pos.Sum(offset => offset.value.Y)))
        );
        var old = new HomeViewConfig(HomeViewConfigType.OldFur, "Room", "ours");
        Assert.Equal((0, 2), (old.roomNodes.Count, old.oldFurCfg.nodes.Count));
        Assert.Equal(["Room/OldFur"], old.mCfgsPath);
        Assert.Empty(files.Lines);
    }
}
