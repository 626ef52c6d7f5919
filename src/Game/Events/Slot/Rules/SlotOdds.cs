using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.Slot;
using Game.Frame;
using Row = Game.Config.Slot.Reward;

namespace Game.Events.Slot;

/// <summary>
/// Decides what the reels show. The row of the table is drawn first, and the symbols are then chosen to match it.
/// </summary>
public sealed class SlotOdds(SlotConfigManager tables)
{
    // Low enough that the score cannot overflow.
    private const int MostASpin = 1_000_000;

    /// <summary>The rows with three of a kind: one for each symbol, in the order of the reels.</summary>
    public List<Row> Symbols => tables.RewardList.FindAll(IsThreeOfAKind);

    public ItemData BaseCost => ItemData.Parse(tables.BaseList.FirstOrDefault()?.BaseCost, '|');

    /// <summary>The dollars that a card level carries; null when the tables have none.</summary>
    public SlotDeal? Deal =>
        tables.CardPassRewardDollarList.FirstOrDefault() is { } row
            ? new(row.DollarCardCountPro, row.DollarCountPro, tables.BaseList.FirstOrDefault()?.BubbleAssign ?? 0)
            : null;

    /// <summary>The prize of the lesson's spin: a free ticket.</summary>
    public Row? Guided => Symbols.Find(static row => PrizesOf(row) is [{ id: ResourceId.FreeTicket }]);

    /// <summary>Why these tables cannot be played; null when they can.</summary>
    public string? Fault
    {
        get
        {
            var bets = tables.BetList;
            var rows = tables.RewardList;
            if (BaseCost.count < 1 || CardPassItemModle.GetItemConfigByItemId(BaseCost.id) is null)
                return "a spin has no price";
            if (tables.BaseList[0] is { InitCurrency: < 0 } or { BubbleAssign: < 0 })
                return "a present of dollars is below 0";
            if (bets.Count == 0 || bets.Exists(static bet => bet.BetRatio < 1))
                return "there is no stake, or one below 1";
            if (Symbols.Count < SlotActivityModel.SLOT_WHEEL_COUNT)
                return "there are fewer symbols than reels";
            if (Symbols.Index().Any(each => each.Item.Id != each.Index + 1 || each.Item != rows[each.Index]))
                return "the symbols do not come first, numbered from 1";
            if (rows.Exists(static row => row.Weight < 0 || row.Score < 0))
                return "a weight or a score is below 0";
            var most = Math.Max(BaseCost.count, rows.Max(static row => row.Score));
            if ((long)most * bets.Max(static bet => bet.BetRatio) > MostASpin)
                return "a spin costs or scores too much";
            return Guided is null ? "no symbol pays a free ticket alone" : null;
        }
    }

    public static bool IsThreeOfAKind(Row row) => row.Type == (int)SlotActivityModel.RewardType.AllInOne;

    public static List<ItemData> PrizesOf(Row row, int ratio = 1) =>
        [
            .. ItemData
                .ParseList(row.Rewards, ',', '|')
                .Where(static item => item is { id: > 0, count: > 0 })
                .Select(item => new ItemData(item.id, item.count * ratio)),
        ];

    public static Row RandomOne(List<Row> pool) => pool[Sdk.Core.Utils.RandomByWeight(pool.ConvertAll(static row => row.Weight))];

    /// <param name="misses">Spins since the last three of a kind.</param>
    public Row Draw(int misses)
    {
        var isDue = misses == tables.BaseList[0].GuaranteedCount - 1;
        return RandomOne(isDue ? Symbols : tables.RewardList);
    }

    /// <summary>A symbol's index for each reel.</summary>
    public List<int> Show(Row row)
    {
        if (IsThreeOfAKind(row))
            return [row.Id - 1, row.Id - 1, row.Id - 1];
        var pool = Symbols;
        if (row.Type != (int)SlotActivityModel.RewardType.TwoAndOne)
            return [Take(), Take(), Take()];
        var odd = Host.Random.Next(SlotActivityModel.SLOT_WHEEL_COUNT);
        var single = Take();
        var pair = Take();
        return [.. Enumerable.Range(0, SlotActivityModel.SLOT_WHEEL_COUNT).Select(reel => reel == odd ? single : pair)];

        int Take()
        {
            var symbol = RandomOne(pool);
            pool.Remove(symbol);
            return symbol.Id - 1;
        }
    }
}
