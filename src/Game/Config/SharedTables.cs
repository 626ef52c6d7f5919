/*
 * Checks the rows of two configuration files and hands each value to the ConfigCheck it is given.
 * Check gets both managers through Instance and sees only the rows their lists hold at that
 * moment. Game covers tasks, skins and shops and looks up references in sets of ids it builds
 * first; Global covers sprite names and stakes.
 */
using Game.Config.General;
using Game.Config.Global;

namespace Game.Config;

/// <summary>
/// Checks the files that several features share for faults that can be seen without knowing a feature, such as a sprite that does
/// not exist. Each feature checks the rest of its sheets itself.
/// </summary>
public static class SharedTables
{
    public static void Check(ConfigCheck check)
    {
        Game(check, QZ7CfgGameConfigManager.Instance);
        Global(check, QZ7CfgGlobalConfigManager.Instance);
    }

    private static void Game(ConfigCheck check, QZ7CfgGameConfigManager file)
    {
        // Ids are collected from the whole sheet first, so a row may refer to a task that stands
        // further down.
        var tasks = file.TaskConfigList.Select(task => task.Id).ToHashSet();
        var shop = file.ShopList.Select(row => row.Id).ToHashSet();
        check.Each(file, "hotelitemconfig", file.HotelItemConfigList, row =>
        {
            check.Sprite(row.ItemIcon);
            check.Text(row.ItemName);
            check.Text(row.ItemDesc);
        });
        // The key of a skin's name is built from its Id, not read from a column: Id 7 looks for
        // UI_cardskin_name_7. With UnlockType 4 only the first parameter is looked up; an empty
        // list gives the type's default value instead.
        check.Each(file, "cardskin", file.CardSkinList, row =>
        {
            check.Sprite(row.BigIcon);
            check.Sprite(row.ResId);
            check.Text($"UI_cardskin_name_{row.Id}");
            check.Item(row.ItemId);
            // A skin that is bought for money names its row in the store.
            if (row.UnlockType == 4)
                check.Known("store row", shop, row.UnlockParameters.FirstOrDefault());
        });
        check.Each(file, "cardskinunlock", file.CardSkinUnlockList, row => row.UnlockType, row => check.Text(row.Text));
        check.Each(file, "flybubbleconfig", file.FlyBubbleConfigList, row => check.Entries(row.GiftItemList));
        check.Each(file, "cardcombinedata", file.CardCombineDataList, row => check.Above("CombineCount", row.CombineCount));
        check.Each(file, "cardpasscycle", file.CardPassCycleList, row => check.Above("CycleLeverInter", row.CycleLeverInter));
        check.Each(file, "itemshopconfig", file.ItemShopConfigList, row => check.Item(row.ItemId));
        check.Each(file, "taskconfig", file.TaskConfigList, row =>
        {
            check.Sprite(row.TaskIcon);
            check.Text(row.Desc);
            check.Entries(row.RewardItems);
            check.Above("TargetCount", row.TargetCount);
            // An empty NextTask makes no lookup; [12, 13] makes two, and both ids must be in this
            // same sheet.
            row.NextTask.ForEach(id => check.Known("task", tasks, id));
        });
        check.Each(file, "dailytaskconfig", file.DailyTaskConfigList, row => check.Known("task", tasks, row.TaskId));
        check.Each(file, "dailytaskchain", file.DailyTaskChainList, row =>
            row.TaskId.ForEach(id => check.Known("task", tasks, id))
        );
        check.Each(file, "dailytaskfinalreward", file.DailyTaskFinalRewardList, row => check.Entries(row.Rewards));
        check.Each(file, "dailysign", file.DailySignList, row => check.Entries(row.Rewards));
        check.Each(file, "shopextension", file.ShopExtensionList, row => check.Known("store row", shop, row.ShopItemId));
        check.Each(file, "wildshop", file.WildShopList, row =>
        {
            check.Known("store row", shop, row.ShopId);
            check.Sprite(row.Icon);
        });
        check.Each(file, "userportrait", file.UserPortraitList, row =>
        {
            check.Item(row.ItemId);
            check.Sprite(row.Image);
        });
        check.Each(file, "pushnotification", file.PushNotificationList, row => check.Text(row.Text));
        // A text is looked up only when its own flag is set, so a column that is switched off may
        // hold anything.
        check.Each(file, "guideconfig", file.GuideConfigList, row =>
        {
            if (row.IsAddText)
                check.Text(row.TextContent);
            if (row.IsAddTextBubble)
                check.Text(row.TextBubbleContent);
            if (row.IsUseNpc)
                check.Text(row.NpcTextContent);
        });
    }

    private static void Global(ConfigCheck check, QZ7CfgGlobalConfigManager file)
    {
        check.Each(file, "spriteatlasusename", file.SpriteAtlasUseNameList, row => check.Sprite(row.SpriteName));
        // This rule concerns the sheet as a whole, and a callback for each row would have nothing
        // to run on in an empty sheet, so the place is named by hand.
        check.At($"{file.ResourcePath}, sheet cardglobalconfig");
        // Fails for an empty list and for a first row without stakes, even if the second row has
        // some.
        if (file.CardGlobalConfigList is not [{ PassBetProArr.Count: > 0 }, ..])
            check.Fault("needs a first row with stakes in PassBetProArr");
    }
}
