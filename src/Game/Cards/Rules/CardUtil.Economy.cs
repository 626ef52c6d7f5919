using Game.Config.Global;

namespace Game.Cards.Rules;

/// <summary>Prices, coins, score and stars. Products are single precision and run from left to right.</summary>
public static partial class CardUtil
{
    public static int GetPassEnterCost(int baseCost, int betPro) => baseCost * betPro;

    /// <summary>The price of an aid: it rises with the first five purchases in a level.</summary>
    public static int GetBuyGoldCost(int passBaseCost, int useCount, int betPro, float buyItemPro) =>
        (int)MathF.Ceiling((1 + buyItemPro * Math.Min(useCount, 5)) * passBaseCost * betPro);

    public static int GetCombineScore(int sceneCardCount, int combineCount) =>
        (int)MathF.Floor((0.2f + combineCount * 0.1f) * sceneCardCount);

    /// <summary>The score of the i-th card (from 0) that is left in the stock at a win.</summary>
    public static int GetSurplusHandScore(int sceneCardCount, int index) =>
        (int)MathF.Floor((0.3f + 0.1f * index) * sceneCardCount);

    public static int GetSolitaireCardGold(int passBaseGold, int onceCombineCount, int betPro) =>
        (int)MathF.Ceiling(passBaseGold / 1000f * onceCombineCount * betPro);

    public static int GetSurplusHandGoldByCardType(int passBaseGold, CardType cardType, int betPro) =>
        (int)MathF.Ceiling(passBaseGold / (100f / CardKind.Of(cardType).Worth) * betPro);

    public static int GetCombineRewardGold(int rewardPro, int passRewardBaseGold, int selectBetPro) =>
        (int)MathF.Floor(rewardPro / CardPassDefine.RatioPro * passRewardBaseGold * selectBetPro);

    public static int GetAddGoldCardGold(float goldPro, int passRewardBaseGold) =>
        (int)MathF.Ceiling(goldPro * passRewardBaseGold);

    public static int GetJackPotCoinCount(int rewardBase, int betPro) => rewardBase * betPro;

    public static int GetHarvestRewardGold(int enterGold, CardGlobalConfig global) =>
        (int)MathF.Floor((global.HarvestRewardBase + global.HarvestRewardPro * enterGold) / 100) * 100;

    /// <summary>
    /// What a video adds to a harvest. <paramref name="playCount"/> is the column PlayCount, which here means coins on top. The
    /// store's video pays by the same formula, computed in decimals (<see cref="Config.QZ7Utils.GetCurRVReward"/>).
    /// </summary>
    public static int GetHarvestAdRewardGold(int rewardGold, int playCount, float rewardPro) =>
        (int)MathF.Floor((playCount + rewardPro * rewardGold) / 100) * 100;

    public static int GetPassFrontItemPrice(int baseCost, float pricePro) =>
        (int)MathF.Round(baseCost * pricePro, MidpointRounding.ToEven);

    public static int GetPassStarCount(int sceneCardCount, int passTotalScore) =>
        passTotalScore >= 3 * sceneCardCount ? 3
        : passTotalScore >= 2 * sceneCardCount ? 2
        : passTotalScore >= sceneCardCount ? 1
        : 0;

    /// <summary>How full the star bar is: 1 means three stars.</summary>
    public static float GetPassStarSilderValue(int sceneCardCount, int passTotalScore) =>
        sceneCardCount <= 0 ? 0 : passTotalScore / (sceneCardCount * 3f);

    /// <summary>Whether a combo pays double: all its cards have one colour.</summary>
    public static bool CheckDoubleRewardByCardColorList(IReadOnlyList<CardColor> cardColorList)
    {
        var red = false;
        var black = false;
        foreach (var color in cardColorList)
        {
            red |= IsRed(color);
            black |= IsBlack(color);
        }
        var isMixed = red && black;
        return cardColorList.Count > 0 && !isMixed;
    }
}
