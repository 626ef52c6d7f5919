/*
 * Builds the developer menu's entries for the wallet, the harvest and the card levels;
 * CardsFeature registers All and Levels as two groups. Each entry turns its typed text into
 * numbers and passes them to a helper here or straight to the game. Amounts go through Set, which
 * writes to UserData first and then has ShowNew refresh what is on screen.
 */
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Cards;

/// <summary>Commands of the developer menu for the wallet and the card levels.</summary>
internal static class CardCommands
{
    private const int LastLevel = 5000;

    public static IEnumerable<DebugCfg> All() =>
        [
            new("Set coins\namount (100000)", static (amount, _) => Set(ResourceId.Gold, Number(amount, 100_000))),
            new("Set stars\namount", static (amount, _) => Set(ResourceId.Star, Number(amount))),
            new("Set item\namount, item id", static (amount, id) => Set(ItemId(id), Number(amount))),
            new("Set all boosters\namount (10)", static (amount, _) => SetBoosters(Number(amount, 10))),
            new("Set level\nnumber, from 1", static (level, _) => SetLevel(Number(level, least: 1, most: LastLevel))),
            new("Ripen the harvest", static (_, _) => HavrestMgr.Instance.SetDebugGrowUpTime()),
        ];

    public static IEnumerable<DebugCfg> Levels() =>
        [
            new("Start level\nnumber, from 1; she gets there", static (level, _) => OpenEntry(level)),
            Closes("Win the card level", static (_, _) => EventDispatcher.Tell(EventEnum.CardPass_GMSettleCardPass)),
        ];

    private static IEnumerable<int> ItemIds =>
        QZ7CfgGameConfigManager.Instance.HotelItemConfigList.Select(static item => item.Id);

    /// <summary>
    /// Throws for an id that the item table lacks. This runs while the arguments of Set are worked
    /// out, so a wrong id leaves the wallet as it was.
    /// </summary>
    private static int ItemId(string input)
    {
        var id = Number(input);
        return ItemIds.Contains(id) ? id : throw new FormatException($"There is no item {input}.");
    }

    // A text that is no number opens the first level and leaves her where she is.
    private static void OpenEntry(string input)
    {
        if (input.Length == 0)
            return;
        var place = 0;
        if (int.TryParse(input, out _))
        {
            // The stored place counts from 0, the typed number from 1: 1 becomes 0 and 5000
            // becomes 4999. It is stored before the window opens with the same place.
            place = Number(input, least: 1, most: LastLevel) - 1;
            StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = place;
        }
        UIManager.Instance.OpenWindow(PassEnterTipWindow.Path, UIWindowType.Normal, place, MapType.MapNormal);
    }

    /// <summary>
    /// Picks from the item table the aids used within a level and the boosters chosen before one;
    /// other items keep their amounts.
    /// </summary>
    private static void SetBoosters(int amount)
    {
        foreach (var id in ItemIds)
        {
            var type = CardPassItemModle.ItemIdToItemType(id);
            if (CardAids.Of(type) is not null || CardPassItemModle.IsPassBeforeBoostType(type))
                Set(id, amount);
        }
    }

    /// <summary>
    /// Replaces the amount and does not add to it.
    /// </summary>
    private static void Set(int id, int amount)
    {
        UserData.Instance.SetRes(id, amount);
        ShowNew(id);
    }

    /// <summary>
    /// Refreshes coins and stars whatever the id, so callers need not know which display an item
    /// belongs to.
    /// </summary>
    private static void ShowNew(int id)
    {
        CardPlayerModle.Instance.ShowCoins();
        EventDispatcher.Queue(EventEnum.STAR_CHANGED);
        EventDispatcher.Tell(EventEnum.CardPass_PlayerItemRefresh, CardPassItemModle.ItemIdToItemType(id));
    }

    /// <summary>
    /// Passes the number on as typed, counted from 1, unlike OpenEntry, which takes one off.
    /// </summary>
    private static void SetLevel(int level)
    {
        CardsPast.SetLevel(level);
        // Opens home anew: only then does it show the level and its buttons.
        if (SceneFsm.mInstance.IsAtHome)
            SceneFsm.mInstance.ChangeScene(SceneType.Home);
    }
}
