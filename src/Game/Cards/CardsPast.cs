using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Sdk.Storage;

namespace Game.Cards;

/// <summary>The card game's share of a ready-made player: levels won, and a purse that suits them.</summary>
internal static class CardsPast
{
    // The number of level entries that the average player can pay in the evening.
    private const int EntriesInThePurse = 9;

    private static readonly int[] Aids =
    [
        .. CardAids.All.Select(static aid => CardPassItemModle.ItemTypeToItemId(aid.Item)),
        CardPassItemModle.ItemTypeToItemId(CardItemType.CollectNormalCard),
    ];

    public static void Make(ReadyPlayer player)
    {
        SetLevel(player.Level);
        UserData.Instance.SetRes(ResourceId.Gold, EntriesInThePurse * (CardPassModle.Instance.NextLevel?.EnterGold ?? 0));
        // All other stars were spent on the hotel.
        UserData.Instance.SetRes(ResourceId.Star, 3 + player.Level / 100);
        foreach (var aid in Aids)
            UserData.Instance.SetRes(aid, 1 + player.Level / 150);
        HavrestMgr.Instance.SetNextGrowUpTime();
    }

    /// <summary>Makes this the level to win next, counted from 1. Those before it are won, with two or three stars.</summary>
    public static void SetLevel(int level)
    {
        var won = level - 1;
        for (var index = 0; index < won && CardPassModle.Instance.GetCardPassDataByMapType(index) is { } pass; index++)
        {
            var record = MapDifferenceUtil.Instance.GetCurStorageCardPassDataByPassId(MapType.MapNormal, pass.Id);
            if (record.StarNum == 0)
                record.StarNum = index % 5 == 0 ? 3 : 2;
        }
        StorageManager.Instance.GetStorage<StorageSolitaire>().CurrentSolitaireLevel = won;
    }
}
