using Game.Config;
using Game.Config.General;
using Game.Config.Global;

namespace Game.Cards.Rules;

/// <summary>The settings that all card levels share: the row of the global table and the combo rewards.</summary>
public sealed record CardPassGlobalData(CardGlobalConfig Settings, IReadOnlyList<CardCombineData> CombineRewardList)
{
    /// <summary>The settings as the tables have them.</summary>
    public static CardPassGlobalData FromTables() => new(CardPassGlobalModle.Settings, QZ7Utils.GetCardCombineDataList());

    public CardCombineData? GetCardCombineDataByCombineType(CardPassCombineType combineType)
    {
        for (var i = 0; i < CombineRewardList.Count; i++)
            if (CombineRewardList[i].RewardType == (int)combineType)
                return CombineRewardList[i];
        return null;
    }
}
