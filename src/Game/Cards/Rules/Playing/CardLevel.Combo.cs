using Game.Config.General;

namespace Game.Cards.Rules;

/// <summary>Cards played in a row fill the combo; a full one pays the next reward of the level's list.</summary>
public sealed partial class CardLevel
{
    /// <summary>The reward the combo is filling; null in levels without combos.</summary>
    public CardCombineData? ComboGoal => ComboGoalAt(now.ComboIndex);

    /// <summary>The reward at a place of the level's list, which begins anew after its end.</summary>
    public CardCombineData? ComboGoalAt(int index) =>
        pass.CombineTypeList.Count == 0
            ? null
            : shared.GetCardCombineDataByCombineType(pass.CombineTypeList[index % pass.CombineTypeList.Count]);

    public int ComboIndex => now.ComboIndex;

    public int ComboCount => now.ComboCount;

    /// <summary>The suits of the cards in the running combo.</summary>
    public IReadOnlyList<CardColor> ComboSuits => suits;

    private void GrowCombo(Card card)
    {
        if (ComboGoal is not { } goal)
            return;
        suits.Add(SuitOf(card));
        now.ComboCount++;
        Tell(StepKind.Combo, card, amount: now.ComboCount);
        if (now.ComboCount < goal.CombineCount)
            return;

        var times = CardUtil.CheckDoubleRewardByCardColorList(suits) ? 2 : 1;
        if (times == 2)
            Tell(StepKind.OneColour, card);
        Tell(StepKind.ComboReward, card);
        PayCombo(card, goal, times);
        Counters.CombineRewardTotalCount++;
        AddScore(card, CardUtil.GetCombineScore(Counters.RecordSceneCardCount, Counters.CombineRewardTotalCount));
        if (setup.Cooking)
        {
            Counters.CookingCount = Doubled(Counters.CombineRewardTotalCount / 2);
            Tell(StepKind.Cooking, amount: Counters.CookingCount);
        }
        now.ComboIndex = (now.ComboIndex + 1) % pass.CombineTypeList.Count;
        now.ComboCount = 0;
        suits.Clear();
    }

    private void PayCombo(Card card, CardCombineData goal, int times)
    {
        switch ((CardPassCombineType)goal.RewardType)
        {
            case CardPassCombineType.RewardGold:
                var coins = CardUtil.GetCombineRewardGold(goal.RewardCount, pass.PassRewardBaseGold, setup.Bet);
                AddCoins(CoinSource.Combos, card, coins * times);
                break;
            case CardPassCombineType.RewardWildCard:
                GiveCards(CardType.WildCard);
                break;
            default:
                GiveCards(CardType.Normal);
                break;
        }

        void GiveCards(CardType type)
        {
            for (var i = 0; i < times; i++)
                AddToStock(type, MiddleOfStock, card);
        }
    }

    private int MiddleOfStock => stock.Count == 0 ? 0 : stock.Count / 2 + 1;

    /// <summary>The suit with which a card counts; a padlock counts with the colour it asks for.</summary>
    public static CardColor SuitOf(Card card) =>
        card is { Kind.Use: CardUse.Hangs, Condition: not PadLockType.Value }
            ? SuitOf(card.Condition)
            : CardUtil.GetCardColor(card.Code);

    /// <summary>The suit that stands for a colour.</summary>
    public static CardColor SuitOf(PadLockType condition) =>
        condition switch
        {
            PadLockType.Red or PadLockType.RedValue or PadLockType.Hearts => CardColor.Hearts,
            PadLockType.Square => CardColor.Square,
            PadLockType.Plum => CardColor.Plum,
            _ => CardColor.Spades,
        };
}
