using Game.Cards.Rules;

namespace Game.Tests.Cards;

/// <summary>Small levels for the tests of the card rules.</summary>
internal static class TestLevels
{
    public static readonly CardPassGlobalData Global = new(
        new()
        {
            CheatBasePro = 0.2f,
            CheatSurePro = 3,
            RecheatFailCount = 2,
            BuyItemPro = 0.5f,
            SpecialSceneCardCheatPro = 3000,
            SuplusSceneNotCheatDisableCount = 3,
        },
        [
            new()
            {
                RewardType = (int)CardPassCombineType.RewardGold,
                CombineCount = 4,
                RewardCount = 5000,
            },
            new()
            {
                RewardType = (int)CardPassCombineType.RewardAddCard,
                CombineCount = 5,
                RewardCount = 1,
            },
            new()
            {
                RewardType = (int)CardPassCombineType.RewardWildCard,
                CombineCount = 6,
                RewardCount = 1,
            },
        ]
    );

    /// <summary>A level of these cards (bottom to top) with a hand of plain cards, the last one opens.</summary>
    public static CardPassData Pass(IEnumerable<CardData> cards, int hand = 10) =>
        new()
        {
            Config =
            {
                Id = 20005,
                EnterGold = 1000,
                PassRewardBaseGold = 100,
                JackPotRewardGold = 250,
                FlyBubbleRewardGold = 70,
                AddCardCost = 100,
                CancelCost = 20,
                WildCardCost = 50,
            },
            Param =
            {
                CheatBaseCount = 2,
                Recheat = 1,
                SceneCardCheat = 1.5f,
                BuyAddCardCheatUse = true,
            },
            CombineTypeList =
            [
                CardPassCombineType.RewardGold,
                CardPassCombineType.RewardAddCard,
                CardPassCombineType.RewardWildCard,
            ],
            CardDataList = CardLayout.OpenUncovered(cards),
            HandCardList = CardLayout.Hand(hand),
        };

    /// <summary>A card with a fixed code, free beside the others unless told otherwise.</summary>
    public static CardData Card(
        float x,
        CardType type = CardType.Normal,
        int code = -1,
        int param = 0,
        PadLockType condition = default,
        float y = 0
    ) =>
        new()
        {
            CardType = type,
            CardIndex = Math.Max(code, 0),
            IsCardValueFix = code >= 0,
            LocalPos = new(x, y, 0),
            CardParam = param,
            PadLockType = condition,
        };

    public static int Code(int value, CardColor suit = CardColor.Spades) => CardUtil.GetCardIndex(value, suit);

    /// <summary>The codes of the card that opens, and of those that are turned after it.</summary>
    public static void SetHand(CardPassData pass, params int[] codes)
    {
        var hand = pass.HandCardList;
        foreach (var (turned, code) in codes.Index())
            hand[^(turned + 1)] = hand[^(turned + 1)] with { CardIndex = code, IsCardValueFix = true };
    }

    /// <summary>A level in play whose open card has the given code.</summary>
    public static CardLevel Start(CardPassData pass, int open, CardLevelSetup? setup = null, int seed = 1)
    {
        if (pass.HandCardList.Count > 0)
            SetHand(pass, open);
        var level = new CardLevel(pass, Global, setup);
        level.Start(seed);
        return level;
    }
}
