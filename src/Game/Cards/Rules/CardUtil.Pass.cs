using System.Collections.Concurrent;
using Game.Config;
using Game.Config.General;

namespace Game.Cards.Rules;

/// <summary>How a level's record comes about.</summary>
public static partial class CardUtil
{
    // By their number of cards: two thousand rows share twenty hands.
    private static readonly ConcurrentDictionary<int, List<CardData>> Hands = new();

    /// <summary>Joins a table row with its layouts; the first play of a level can have one of its own.</summary>
    public static CardPassData GetCardPassDataByConfig(
        TableCardPassConfig row,
        CardPassEditData later,
        CardPassEditData? firstPlay = null
    ) =>
        new(row.Config, row.Param)
        {
            IsLongPass = later.IsLongPass,
            CardDataList = later.CardDataList,
            HandCardList = Hand(row.Param.HancCardCount, later),
            IsLongPass2 = firstPlay?.IsLongPass ?? 0,
            CardDataList2 = firstPlay?.CardDataList,
            HandCardList2 = firstPlay is null ? null : Hand(row.Param.HancCardCount, firstPlay),
        };

    /// <summary>
    /// The copy that is played: the first entry has its own layout (if any) and deal parameters.
    /// The offsets are those of the player's group.
    /// With <see cref="CardLevel.BoostersOnCards"/> a fixed first deal is shuffled like later ones, and turns of the hand earn help
    /// sooner, so that even the weakest of them raises the player's chance in each level.
    /// </summary>
    public static CardPassData DeepCopyUseCardPassDataByIsSecondEnter(
        CardPassData pass,
        bool isSecondEnter,
        float recheatOffset = 0,
        int cheatBaseCountOffset = 0,
        float sceneCardCheatOffset = 0,
        ReadOnlySpan<CardItemType> boosters = default
    )
    {
        var isBoosted = boosters.ContainsAny(CardLevel.BoostersOnCards);
        var copy = pass.Copy();
        if (!isSecondEnter)
        {
            copy.Param.Recheat = pass.Recheat2;
            copy.Param.CheatBaseCount = pass.CheatBaseCount2;
            copy.Param.SceneCardCheat = pass.SceneCardCheat2;
            if (copy.CardDataList2 is not null && !(isBoosted && pass.HasFixedDeal))
            {
                copy.IsLongPass = pass.IsLongPass2;
                copy.CardDataList = copy.CardDataList2;
                copy.HandCardList = copy.HandCardList2 ?? [];
            }
        }
        copy.Param.Recheat += recheatOffset;
        copy.Param.CheatBaseCount += cheatBaseCountOffset - (isBoosted ? 1 : 0);
        copy.Param.SceneCardCheat += sceneCardCheatOffset;
        copy.IsLongPass2 = 0;
        copy.CardDataList2 = null;
        copy.HandCardList2 = null;
        return copy;
    }

    private static List<CardData> Hand(int count, CardPassEditData file) =>
        count < 1 ? file.HandCardList : Hands.GetOrAdd(count, CardLayout.Hand);

    /// <summary>
    /// The place in a list of <paramref name="levels"/> levels that is played at a running index; behind the last
    /// designed level the later ones repeat for ever. A place that the list lacks stands for its first level.
    /// </summary>
    public static int GetPassRealIndex(int passIndex, int levels, CardPassCycle? cycle)
    {
        var final = Math.Max(cycle?.CycleFinalLevel ?? levels, 1);
        // Without a row for the cycle, the first 20 levels are not repeated.
        var initial = Math.Clamp(cycle?.CycleInitialLevel ?? 20, 0, final - 1);
        return passIndex < final ? Math.Max(passIndex, 0) : initial + (passIndex - final) % (final - initial);
    }

    /// <summary>The level itself up to the last designed one; behind it a copy with the cycle's prices and rewards.</summary>
    public static CardPassData ResolveCardPassData(CardPassData pass, int levelNumber, CardPassCycle? cycle)
    {
        if (cycle is null || levelNumber <= cycle.CycleFinalLevel)
            return pass;
        var copy = pass.Copy();
        var step = (levelNumber - cycle.CycleLevelBase) / Math.Max(cycle.CycleLeverInter, 1);
        copy.Config.EnterGold = Math.Min(cycle.CycleIntoBase + cycle.CycleIntoRise * step, cycle.MaxCostInto);
        copy.Config.PassRewardBaseGold = (int)(cycle.CycleRewardFactor * copy.EnterGold);
        copy.Config.JackPotRewardGold = (int)MathF.Floor(cycle.CycleJackPotRewardFactor * copy.EnterGold);
        copy.Config.FlyBubbleRewardGold = (int)MathF.Floor(cycle.CycleFlyBubbleRewardFactor * copy.EnterGold);
        var cost = Math.Min(cycle.CycleCoseBase + step * cycle.CycleCostRise, cycle.MaxCostBase);
        copy.Config.AddCardCost = (int)(cycle.CycleFiveCardFactor * cost);
        copy.Config.CancelCost = (int)(cycle.CycleBackFactor * cost);
        copy.Config.WildCardCost = (int)(cycle.CycleWildCardFactor * cost);
        copy.Config.AssistCardCost = cost;
        return copy;
    }
}
