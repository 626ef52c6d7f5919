using Game.Config.Global;

namespace Game.Cards.Rules;

/// <summary>Decides when the deal helps the player and when it hinders her.</summary>
public static partial class CardUtil
{
    // All 13 values, as a bit mask.
    private const int ValueRing = (1 << 13) - 1;

    // After cards were bought, the chance of help for each stock card turned in a row.
    private const float HelpAfterPurchase = 0.3f;

    /// <summary>All codes one value above or below any code of the set.</summary>
    public static ulong Neighbours(ulong codes)
    {
        // Sets are bit masks: 52 codes, or 13 values. "x & (x - 1)" takes the lowest one out.
        var values = 0;
        for (; codes != 0; codes &= codes - 1)
            values |= 1 << (BitOperations.TrailingZeroCount(codes) / 4);
        // The highest and the lowest value are neighbours too.
        var above = (values << 1) | (values >> 12);
        var below = (values >> 1) | (values << 12);
        var result = 0UL;
        for (var near = (above | below) & ValueRing; near != 0; near &= near - 1)
            result |= CodesOf(BitOperations.TrailingZeroCount(near) + 3);
        return result;
    }

    /// <summary>The four codes of a value, as <see cref="GetCardValue"/> gives it.</summary>
    internal static ulong CodesOf(int value) => 0b1111UL << (4 * (value - 3));

    /// <summary>Help with this turn of a stock card?</summary>
    /// <param name="continueTurnHandCount">Stock cards turned in a row without a match.</param>
    /// <param name="cheatBaseCount">So many of them are not helped yet.</param>
    /// <param name="curCardCheatPro">The pressure: cards left in the layout for each card of the stock, the open one included.</param>
    /// <param name="useAddCardCount">How often cards were bought in this level.</param>
    /// <param name="buyAddCardCheatUse">Whether this level helps after a purchase.</param>
    /// <param name="global">The chances that all levels share.</param>
    /// <param name="random">Draws the chance.</param>
    public static bool IsForwardCheat(
        int continueTurnHandCount,
        int cheatBaseCount,
        float curCardCheatPro,
        int useAddCardCount,
        bool buyAddCardCheatUse,
        CardGlobalConfig global,
        CardRandom random
    )
    {
        if (curCardCheatPro >= global.CheatSurePro)
            return true;
        var chance =
            useAddCardCount > 0 && buyAddCardCheatUse
                ? HelpAfterPurchase * continueTurnHandCount
                : global.CheatBasePro * (continueTurnHandCount - cheatBaseCount);
        return random.Unit() <= Math.Clamp(chance, 0, 1);
    }

    /// <summary>Hinder this turn of a stock card? Never after cards were bought.</summary>
    public static bool IsReverseCheat(
        float recheat,
        float curCardCheatPro,
        int useAddCardCount,
        int curHandCardCount,
        CardGlobalConfig global
    ) => useAddCardCount < 1 && global.RecheatFailCount < curHandCardCount && curCardCheatPro < recheat;

    /// <summary>Help with this card of the layout?</summary>
    /// <param name="pass">The level.</param>
    /// <param name="curCardCheatPro">The pressure, as above.</param>
    /// <param name="useAddCardCount">How often cards were bought in this level.</param>
    /// <param name="suplusBackCount">Cards of the layout that still lie face down.</param>
    /// <param name="isSuplusSceneCountNotCheat">Whether help may stop when few of those are left.</param>
    public static bool IsSceneCardForwardCheat(
        CardPassData pass,
        float curCardCheatPro,
        int useAddCardCount,
        int suplusBackCount,
        bool isSuplusSceneCountNotCheat
    )
    {
        if (useAddCardCount > 0 && pass.BuyAddCardCheatUse)
            return true;
        if (isSuplusSceneCountNotCheat && pass.SuplusSceneCountNotCheat >= suplusBackCount)
            return false;
        return Math.Max(pass.SceneCardCheat, 0) < curCardCheatPro;
    }

    /// <summary>Cards that change or threaten are helped only with this chance (in ten-thousandths).</summary>
    public static bool IsSpecialCardSceneCheat(CardType type, int cheatValue, CardRandom random) =>
        CardKind.Of(type).EachMove == CardMotion.Rests || cheatValue >= random.Range(0, (int)CardPassDefine.RatioPro);
}
