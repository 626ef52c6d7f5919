using System.Globalization;
using Game.Config.ClientUserGroup;
using Game.Config.QZ7CfgCardPass;
using Game.Config.QZ7CfgGame;
using Game.Config.QZ7CfgGlobal;
using Game.Config.QZ7CfgHome;

namespace Game.Config;

/// <summary>
/// Reads the loaded tables as a proof-reader: unknown items, sprites, texts and rows, lists that do not pair up. Each
/// fault is one sentence with file, sheet and row. The caller says which sprites and texts exist.
/// </summary>
public sealed class ConfigCheck
{
    private readonly Predicate<string> isSprite;
    private readonly Predicate<string> isText;
    private readonly List<string> faults = [];
    private readonly HashSet<int> items;
    private string place = "";

    private ConfigCheck(Predicate<string> isSprite, Predicate<string> isText)
    {
        this.isSprite = isSprite;
        this.isText = isText;
        items = [.. QZ7CfgGameConfigManager.Instance.HotelItemConfigList.Select(item => item.Id)];
    }

    public static IReadOnlyList<string> Run(Predicate<string> isSprite, Predicate<string> isText)
    {
        var check = new ConfigCheck(isSprite, isText);
        check.Game(QZ7CfgGameConfigManager.Instance);
        check.Levels(QZ7CfgCardPassConfigManager.Instance);
        check.Global(QZ7CfgGlobalConfigManager.Instance);
        check.Home(QZ7CfgHomeConfigManager.Instance);
        check.Home(QZ7CfgHomeConfigManager.V2);
        check.Groups(ClientUserGroupConfigManager.Instance);
        return check.faults;
    }

    private void Game(QZ7CfgGameConfigManager file)
    {
        var tasks = file.TaskConfigList.Select(task => task.Id).ToHashSet();
        var shop = file.ShopList.Select(row => row.Id).ToHashSet();
        Each(file, "hotelitemconfig", file.HotelItemConfigList, row => row.Id, row =>
        {
            Sprite(row.ItemIcon);
            Text(row.ItemName);
            Text(row.ItemDesc);
        });
        Each(file, "cardskin", file.CardSkinList, row => row.Id, row =>
        {
            Sprite(row.BigIcon);
            Item(row.ItemId);
            if (row.UnlockType == 4)
                Known("store row", shop, row.UnlockParameters.FirstOrDefault());
        });
        Each(file, "cardskinunlock", file.CardSkinUnlockList, row => row.UnlockType, row => Text(row.Text));
        Each(file, "flybubbleconfig", file.FlyBubbleConfigList, row => row.Id, row => Entries(row.GiftItemList));
        Each(file, "cardcombinedata", file.CardCombineDataList, row => row.Id, row => Above("CombineCount", row.CombineCount));
        Each(file, "cardpasscycle", file.CardPassCycleList, row => row.Id, row => Above("CycleLeverInter", row.CycleLeverInter));
        Each(file, "itemshopconfig", file.ItemShopConfigList, row => row.Id, row => Item(row.ItemId));
        Each(file, "taskconfig", file.TaskConfigList, row => row.Id, row =>
        {
            Sprite(row.TaskIcon);
            Text(row.Desc);
            Entries(row.RewardItems);
            Above("TargetCount", row.TargetCount);
            row.NextTask.ForEach(id => Known("task", tasks, id));
        });
        Each(file, "dailytaskconfig", file.DailyTaskConfigList, row => row.Id, row => Known("task", tasks, row.TaskId));
        Each(file, "dailytaskchain", file.DailyTaskChainList, row => row.Id, row => row.TaskId.ForEach(id => Known("task", tasks, id)));
        Each(file, "dailytaskfinalreward", file.DailyTaskFinalRewardList, row => row.Id, row => Entries(row.Rewards));
        Each(file, "dailysign", file.DailySignList, row => row.Id, row => Entries(row.Rewards));
        Each(file, "shop", file.ShopList, row => row.Id, row =>
        {
            Text(row.Name);
            Sprite(row.Icon);
        });
        Each(file, "shopextension", file.ShopExtensionList, row => row.Id, row => Known("store row", shop, row.ShopItemId));
        Each(file, "wildshop", file.WildShopList, row => row.Id, row =>
        {
            Known("store row", shop, row.ShopId);
            Sprite(row.Icon);
        });
        Each(file, "userportrait", file.UserPortraitList, row => row.Id, row =>
        {
            Item(row.ItemId);
            Sprite(row.Image);
        });
        Each(file, "pushnotification", file.PushNotificationList, row => row.Id, row => Text(row.Text));
        Each(file, "guideconfig", file.GuideConfigList, row => row.Id, row =>
        {
            if (row.IsAddText)
                Text(row.TextContent);
            if (row.IsAddTextBubble)
                Text(row.TextBubbleContent);
            if (row.IsUseNpc)
                Text(row.NpcTextContent);
        });
    }

    private void Levels(QZ7CfgCardPassConfigManager file)
    {
        Levels(file, "", file.CardPassConfigList, file.CardPassParamList);
        Levels(file, "_b", file.CardPassConfigBList, file.CardPassParamBList);
    }

    private void Levels(QZ7CfgCardPassConfigManager file, string set, List<CardPassConfig> levels, List<CardPassParam> parameters)
    {
        var dealt = parameters.Select(row => row.Id).ToHashSet();
        var combos = QZ7CfgGameConfigManager.Instance.CardCombineDataList.Select(row => row.RewardType).ToHashSet();
        Each(file, "cardpassconfig" + set, levels, row => row.Id, row =>
        {
            Sprite(row.BgName);
            Sprite(row.CardBgName);
            Known("deal parameters", dealt, row.Id);
            row.CombineTypeList.ForEach(type => Known("combo reward", combos, type));
            row.PassFrontItemList.ForEach(Item);
            Paired("PassOpenGrowUpPrefabs", row.PassOpenGrowUpPrefabs.Count, "PassOpenSounds", row.PassOpenSounds.Count);
        });
    }

    private void Global(QZ7CfgGlobalConfigManager file)
    {
        Each(file, "spriteatlasusename", file.SpriteAtlasUseNameList, row => row.Id, row => Sprite(row.SpriteName));
        place = $"{file.ResourcePath}, sheet cardglobalconfig";
        if (file.CardGlobalConfigList is not [{ PassBetProArr.Count: > 0 }, ..])
            Fault("needs a first row with stakes in PassBetProArr");
    }

    private void Home(QZ7CfgHomeConfigManager file)
    {
        var rooms = file.TableRoomList.Select(row => row.Id).ToHashSet();
        var nodes = file.TableRoomNodeList.Select(row => row.Id).ToHashSet();
        var kinds = file.TableRoomItemTypeList.Select(row => row.Id).ToHashSet();
        Each(file, "tableroom", file.TableRoomList, row => row.Id, row =>
        {
            Text(row.Room_Name);
            Text(row.RoomTips);
            Entries(row.CompleteRewards);
            Price(row.UnlockCost);
            if (row.Start_Node > 0)
                Known("node", nodes, row.Start_Node);
        });
        Each(file, "tableroom_node", file.TableRoomNodeList, row => row.Id, row =>
        {
            Known("room", rooms, row.Nod_Room_ID);
            Known("kind of node", kinds, row.Nod_Type_ItemType);
            row.Node_Next.ForEach(id => Known("node", nodes, id));
            Price(row.Unlock_Cost);
        });
        Each(file, "tableroom_item", file.TableRoomItemList, row => row.Id, row =>
        {
            Sprite(row.Beijzhu6);
            Price(row.Item_Price);
            Known("node", nodes, int.TryParse(row.ItemId.Split('_')[0], out var node) ? node : 0);
        });
    }

    private void Groups(ClientUserGroupConfigManager file)
    {
        var products = QZ7CfgGameConfigManager.Instance.ShopList.Select(row => row.Product_id).ToHashSet();
        var shop = file.UserShopList.Select(row => row.Id).ToHashSet();
        Each(file, "usershop", file.UserShopList, null, row =>
        {
            if (!products.Contains(row.Product_id))
                Fault($"sells \"{row.Product_id}\", which the sheet shop of the game file does not register");
        });
        Each(file, "userhotelbundleconfig", file.UserHotelBundleConfigList, null, row =>
        {
            Known("store row", shop, row.ShopItemId);
            row.BundleItemList.ForEach(Item);
            Paired("BundleItemList", row.BundleItemList.Count, "BundleItemCountList", row.BundleItemCountList.Count);
        });
        Each(file, "usergroupballoonreward", file.UserGroupBalloonRewardList, null, row => Sprite(row.Icon));
    }

    /// <summary>Visits the rows and, when they have an id, reports the second row of the same.</summary>
    private void Each<T>(ConfigManager file, string sheet, List<T> rows, Func<T, int>? id, Action<T> check)
    {
        var ids = new HashSet<int>();
        for (var i = 0; i < rows.Count; i++)
        {
            place = $"{file.ResourcePath}, sheet {sheet}, row {i + 1}";
            if (id != null && !ids.Add(id(rows[i])))
                Fault($"repeats the id {id(rows[i])}");
            check(rows[i]);
        }
    }

    private void Fault(string what) => faults.Add($"{place} {what}.");

    private void Sprite(string name)
    {
        if (!isSprite(name))
            Fault($"names the sprite \"{name}\", which does not exist");
    }

    private void Text(string key)
    {
        if (!isText(key))
            Fault($"names the text \"{key}\", which does not exist");
    }

    private void Item(int id) => Known("item", items, id);

    private void Known(string what, HashSet<int> ids, int id)
    {
        if (!ids.Contains(id))
            Fault($"names the {what} {id}, which does not exist");
    }

    private void Above(string column, int value)
    {
        if (value <= 0)
            Fault($"needs a number above 0 in {column}");
    }

    private void Paired(string first, int count, string second, int other)
    {
        if (count != other)
            Fault($"has {count} values in {first}, but {other} in {second}");
    }

    private void Entries(List<string> entries) => entries.ForEach(entry => Entry(entry, '|'));

    private void Price(string items)
    {
        foreach (var entry in items.Split(';', StringSplitOptions.RemoveEmptyEntries))
            Entry(entry, ',');
    }

    private void Entry(string entry, char separator)
    {
        var parts = entry.Split(separator);
        if (parts.Length == 2 && int.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            && int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out _))
            Item(id);
        else
            Fault($"has \"{entry}\" where an item id and a count belong, parted by \"{separator}\"");
    }
}
