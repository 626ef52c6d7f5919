/*
 * Runs the shared config checks over the hotel's settings, gifts, reputation rows, worlds and
 * maps. Check takes the loaded HotelConfigManager and hands it with the ConfigCheck to one method
 * per group; these pass nothing to each other, so their order is free. Within a group, Each walks
 * a table and the lambda names the rules for one row. Columns that hold items with counts end in
 * Rewards, and ids that point to another table are looked up in sets of that table's keys.
 * Findings go to the ConfigCheck, as no method here returns a result.
 */
using Game.Config;
using Game.Config.Hotel;
using static Game.Config.Hotel.ConfigConst;

namespace Game.Hotel;

/// <summary>Checks the tables of the hotel's game and world files.</summary>
internal static class HotelTables
{
    /// <summary>
    /// Reads the singleton's tables as they are at the time of the call, so they must be loaded
    /// before it.
    /// </summary>
    public static void Check(ConfigCheck check)
    {
        var file = HotelConfigManager.Instance;
        Settings(check, file);
        Gifts(check, file);
        Reputation(check, file);
        Worlds(check, file);
    }

    private static void Settings(ConfigCheck check, HotelConfigManager file)
    {
        // The settings are a single object, not a table, so they are wrapped in a list of one to
        // go through the same Each as the rest.
        check.Each(file, C_HotelGlobalTableName, [file.HotelGlobalConfig], null, row =>
        {
            check.Above(nameof(row.MaxUserEnergy), row.MaxUserEnergy);
            check.Above(nameof(row.EnergyRefillTime), row.EnergyRefillTime);
            check.Above(nameof(row.EnergyRefillAmount), row.EnergyRefillAmount);
            check.Above(nameof(row.EnergyGemPrice), row.EnergyGemPrice);
            check.Above(nameof(row.DeliveryPrice), row.DeliveryPrice);
            check.Text(row.GroupDescription);
            row.HotelStarRatingDescription.ForEach(check.Text);
        });
        check.Each(file, C_TutorialTableName, file.HotelTutorialConfigs, row => check.Text(row.Tips));
        check.Each(file, C_NotificationTableName, file.NotificationConfigs.Values.ToList(), null, row => check.Text(row.Text));
        check.Each(file, C_UserPortrait, file.PortaitConfigList, row =>
        {
            check.Item(row.ItemId);
            check.Sprite(row.Image);
        });
    }

    private static void Gifts(ConfigCheck check, HotelConfigManager file)
    {
        check.Each(file, C_HotelDailyBonus, file.HotelDailyBonusConfigs, row =>
        {
            // RewardIds and RewardNums are parallel lists: the count at an index belongs to the id
            // at that index.
            Rewards(check, row.RewardIds, row.RewardNums);
            check.Sprite(row.Image);
            // The additional reward is optional and its count decides: with AddRewardNum 0 the id
            // is not looked at, with 1 it must be an item.
            if (row.AddRewardNum > 0)
                check.Item(row.AddRewardId);
        });
        check.Each(file, C_HotelDay30TableName, file.Day30Configs, row =>
        {
            // This table has one reward per row in plain columns, so each is wrapped in a list of
            // one to share the rules of Rewards.
            Rewards(check, [row.DailyReward], [row.RewardNum]);
            check.Sprite(row.RewardImage);
        });
        check.Each(file, C_HotelDay30SignBonusTableName, file.Day30SignBonusConfigs, row =>
            Rewards(check, row.Bonus, row.BonusNum)
        );
        check.Each(file, C_ShopDailyGiftConfig, file.ShopDailyGiftConfigs, row => Rewards(check, row.ItemID, row.ItemNum));
        check.Each(file, C_HotelNewVersionRewardTableName, file.NewVersionRewardConfigs, row =>
            Rewards(check, row.BundleItemList, row.BundleItemCountList)
        );
        check.Each(file, C_HotelSpecialOfferTableName, file.HotelSpecialOfferConfigs, row =>
            Rewards(check, row.RewardItemList, row.RewardItemCountList)
        );
    }

    private static void Reputation(ConfigCheck check, HotelConfigManager file)
    {
        // The keys are gathered once, before the walks, and the lambdas below look up each row's
        // references in them.
        HashSet<int> maps = [.. file.MapConfigDic.Keys];
        HashSet<int> comments = [.. file.HotelCommentConfigMap.Keys];
        check.Each(file, C_HotelComment, file.HotelCommentConfigMap.Values.ToList(), null, row =>
        {
            check.Text(row.CommentName);
            check.Text(row.CommentMain);
            check.Sprite(row.CommentImage);
        });
        // The rows are stored as one list per map. They are flattened for the walk, and each row
        // finds its own list again through its MapId.
        check.Each(file, C_HotelReputation, file.HotelReputationMap.Values.SelectMany(rows => rows).ToList(), row =>
        {
            check.Known("map", maps, row.MapId);
            // A level must equal the row's position in its map's list. Levels 0, 1, 2 pass; with
            // 0, 1, 3 the last row is at index 2 and is reported.
            if (file.HotelReputationMap[row.MapId].IndexOf(row) != row.Level)
                check.Fault("breaks its map's levels, which count up from 0");
            Rewards(check, row.RewardIds, row.RewardNums);
            row.CommentIdList.ForEach(id => check.Known("review", comments, id));
            check.Text(row.HotelDescription);
            Array.ForEach([row.HotelImage, row.HotelImageIcon, row.HotelBackImage, row.HotelUpgradeIcon], check.Sprite);
        });
        check.Each(file, C_ReputationParamTableName, file.ReputationMapParamMap.Values.ToList(), null, row =>
            check.Known("map", maps, row.MapId)
        );
    }

    private static void Worlds(ConfigCheck check, HotelConfigManager file)
    {
        // Maps refer to worlds, other maps and reviews, so the keys of all three are needed here.
        HashSet<int> worlds = [.. file.WorldConfigDic.Keys];
        HashSet<int> maps = [.. file.MapConfigDic.Keys];
        HashSet<int> comments = [.. file.HotelCommentConfigMap.Keys];
        // The tables of worlds and maps belong to file.World, not to file as in the other groups,
        // and each passes its own id column.
        check.Each(
            file.World,
            C_HotelWorldsTableName,
            file.HotelWorldConfigs,
            row => row.WorldId,
            row =>
            {
                check.Text(row.WorldName);
                check.Item(row.CoinId);
                check.Above(nameof(row.CurrencyRatio), row.CurrencyRatio);
                Array.ForEach(
                    [
                        row.gameCoin,
                        row.gameCoinDouble,
                        row.levelVectoryCoin,
                        row.levelVectoryCoinDouble,
                        row.checkoutCoin,
                        row.dailyBonusCoin,
                    ],
                    check.Sprite
                );
            }
        );
        check.Each(
            file.World,
            C_HotelWorldMapsTableName,
            file.HotelWorldMapConfigs,
            row => row.MapId,
            row =>
            {
                check.Known("world", worlds, row.WorldId);
                // MapId * MapGrade lifts the map id to the scale of level ids, and dividing by
                // WorldGrade brings that down to a world id, as CurWorldId does for a level. The
                // integer division drops the map's own part. If this did not match WorldId, a
                // level of the map would be counted to another world.
                if (row.MapId * HotelConst.MapGrade / HotelConst.WorldGrade != row.WorldId)
                    check.Fault("has an id that does not begin with its world's");
                // 0 stands for no map here, so it is not looked up among the known ones.
                if (row.OpenMap != 0)
                    check.Known("map", maps, row.OpenMap);
                check.Above(nameof(row.LevelCount), row.LevelCount);
                Array.ForEach([row.MapName, row.FinishDesc, row.NextDestination, row.NextSeat, row.UnlockMapDesc], check.Text);
                check.Sprite(row.MapImage);
                // Two separate rewards, the idle item and the map's reward, are checked in one
                // call. Neither is optional, unlike the additional reward of the daily bonus.
                Rewards(check, [row.idleItem, row.MapReward], [row.idleItemNum, row.MapRewardNum]);
                row.CommentIdList.ForEach(id => check.Known("review", comments, id));
            }
        );
    }

    /// <summary>
    /// Shared by every table here that gives items. Callers with single columns wrap them in lists.
    /// </summary>
    private static void Rewards(ConfigCheck check, List<int> ids, List<int> counts)
    {
        // Only the lengths are compared here. The two loops then walk their lists separately and
        // never use an index of one in the other, so 3 ids with 2 counts still get three item
        // checks and two count checks.
        check.Paired("its items", ids.Count, "their counts", counts.Count);
        ids.ForEach(check.Item);
        counts.ForEach(count => check.Above("its counts", count));
    }
}
