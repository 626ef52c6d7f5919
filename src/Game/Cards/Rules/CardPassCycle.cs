namespace Game.Cards.Rules;

/// <summary>How levels go on behind the last designed one: which are repeated, and what they then cost and pay.</summary>
public sealed class CardPassCycle
{
    public int CycleFinalLevel { get; set; }
    public int CycleInitialLevel { get; set; }
    public int MaxCostInto { get; set; }
    public int MaxCostBase { get; set; }
    public int CycleIntoBase { get; set; }
    public int CycleLevelBase { get; set; }
    public int CycleLeverInter { get; set; }
    public int CycleIntoRise { get; set; }
    public float CycleRewardFactor { get; set; }
    public float CycleJackPotRewardFactor { get; set; }
    public float CycleFlyBubbleRewardFactor { get; set; }
    public int CycleCoseBase { get; set; }
    public int CycleCostRise { get; set; }
    public float CycleFiveCardFactor { get; set; }
    public float CycleBackFactor { get; set; }
    public float CycleWildCardFactor { get; set; }

    /// <summary>The place in a list of <paramref name="levels"/> levels that is played at a running index; the last ones repeat for ever.</summary>
    public static int GetPassRealIndex(int passIndex, int levels, CardPassCycle? cycle)
    {
        if (levels <= 0)
            return 0;
        int final = cycle == null ? levels : Math.Clamp(cycle.CycleFinalLevel, 1, levels);
        int initial = Math.Clamp(cycle?.CycleInitialLevel ?? 20, 0, final - 1);
        return passIndex < final ? Math.Max(passIndex, 0) : initial + (passIndex - final) % (final - initial);
    }

    /// <summary>The level itself up to the last designed one; behind it a copy with the cycle's prices and rewards.</summary>
    public static CardPassData ResolveCardPassData(CardPassData pass, int levelNumber, CardPassCycle? cycle)
    {
        if (cycle == null || levelNumber <= cycle.CycleFinalLevel)
            return pass;
        var copy = pass.Copy();
        int step = (levelNumber - cycle.CycleLevelBase) / Math.Max(cycle.CycleLeverInter, 1);
        copy.EnterGold = Math.Min(cycle.CycleIntoBase + cycle.CycleIntoRise * step, cycle.MaxCostInto);
        copy.PassRewardBaseGold = (int)(cycle.CycleRewardFactor * copy.EnterGold);
        copy.JackPotRewardGold = (int)MathF.Floor(cycle.CycleJackPotRewardFactor * copy.EnterGold);
        copy.FlyBubbleRewardGold = (int)MathF.Floor(cycle.CycleFlyBubbleRewardFactor * copy.EnterGold);
        int cost = Math.Min(cycle.CycleCoseBase + step * cycle.CycleCostRise, cycle.MaxCostBase);
        copy.AddCardCost = (int)(cycle.CycleFiveCardFactor * cost);
        copy.CancelCost = (int)(cycle.CycleBackFactor * cost);
        copy.WildCardCost = (int)(cycle.CycleWildCardFactor * cost);
        copy.AssistCardCost = cost;
        return copy;
    }
}
