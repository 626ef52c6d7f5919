using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using static Game.Frame.DebugCfg;

namespace Game.Cards;

/// <summary>What the developer menu can do to the wallet and the road of levels.</summary>
internal static class CardCommands
{
    public static IEnumerable<DebugCfg> All() =>
    [
        new("Set coins\namount (100000)", static (amount, _) => Set(ResourceId.Gold, Number(amount, 100_000))),
        new("Set stars\namount (100)", static (amount, _) => Set(ResourceId.Star, Number(amount, 100))),
        new("Set item\namount, item id", static (amount, id) => Set(ItemId(id), Number(amount))),
        new("Set all boosters\namount (10)", static (amount, _) => SetBoosters(Number(amount, 10))),
        new("Set level\nnumber, from 1", static (level, _) => SetLevel(Number(level, least: 1, most: 5000))),
        new("Ripen the harvest", static (_, _) => HavrestMgr.Instance.SetDebugGrowUpTime()),
    ];

    private static IEnumerable<int> ItemIds => QZ7CfgGameConfigManager.Instance.HotelItemConfigList.Select(static item => item.Id);

    private static int ItemId(string input) => Number(input) is var id && ItemIds.Contains(id) ? id : throw new FormatException($"There is no item {input}.");

    private static void SetBoosters(int amount)
    {
        foreach (var id in ItemIds)
            if (CardPassItemModle.ItemIdToItemType(id) is var type && (type is >= CardItemType.Buy5Card and <= CardItemType.WildCard || CardPassItemModle.IsPassBeforeBoostType(type)))
                Set(id, amount);
    }

    private static void Set(int id, int amount)
    {
        UserData.Instance.SetRes(id, amount);
        CommonEvent.DispatchEvent(EventEnum.CardPass_PlayerCoinRefresh);
        CommonEvent.DispatchEvent(EventEnum.STAR_CHANGED);
        EventDispatcher.Instance.DispatchEventImmediately(new BaseEvent(EventEnum.CardPass_PlayerItemRefresh, CardPassItemModle.ItemIdToItemType(id)));
    }

    private static void SetLevel(int level)
    {
        CardsPast.SetLevel(level);
        // Home shows the level, and the buttons that are open by then, when it is entered.
        if (SceneFsm.mInstance.GetCurrSceneType() == SceneType.Home) SceneFsm.mInstance.ChangeScene(SceneType.Home);
    }
}
