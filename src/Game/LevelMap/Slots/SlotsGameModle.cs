using Engine;
using Game.Cards.Rules;
using Game.Config;
using Sdk.Core;

namespace Game.LevelMap;

/// <summary>The prizes of a booth's machine, and the draw.</summary>
public sealed partial class SlotsGameModle : Singletion<SlotsGameModle>
{
    private const int AllWeights = 10_000;

    public List<TableSlotGameData> slotsGameConfigList { get; set; } = [];

    public static CardItemType ItemOf(SlotsGameItemType type) =>
        type switch
        {
            SlotsGameItemType.CancelOptionItem => CardItemType.CancelOption,
            SlotsGameItemType.WildCardItem => CardItemType.WildCard,
            SlotsGameItemType.Buy5CardItem => CardItemType.Buy5Card,
            SlotsGameItemType.FreeTicketItem => CardItemType.FreeTicket,
            _ => CardItemType.Gold,
        };

    /// <summary>Coins count in entries of the level.</summary>
    public static int GetRewardCount(TableSlotGameData row, CardPassData pass) =>
        (SlotsGameItemType)row.slotItemType switch
        {
            SlotsGameItemType.MinGold or SlotsGameItemType.MaxGold => pass.EnterGold * row.commonParam,
            var type => Enum.IsDefined(type) ? row.commonParam : 0,
        };

    /// <summary>False when there is no row to draw.</summary>
    public bool InitConfigPre()
    {
        slotsGameConfigList =
        [
            .. TableManager.RowsAt<TableSlotGameData>("Configs/CardPassConfig/slotgamedata").OrderBy(static row => row.id),
        ];
        if (slotsGameConfigList.Count == 0)
            Log.Warning("have not TableSlotGameData json data");
        return slotsGameConfigList.Count > 0;
    }

    public TableSlotGameData GetOnceWinSlotsGameData() => RowAt(Host.Random.Next(AllWeights) + 1);

    /// <summary>The row that a lot from 1 to 10,000 wins; what the weights leave over goes to the first.</summary>
    public TableSlotGameData RowAt(int lot)
    {
        foreach (var row in slotsGameConfigList)
        {
            lot -= row.proValue;
            if (lot <= 0)
                return row;
        }
        return slotsGameConfigList[0];
    }
}
