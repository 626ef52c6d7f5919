namespace Game.Cards.Rules;

/// <summary>The rewards of a full combo.</summary>
public enum CardPassCombineType
{
    RewardGold = 0,
    RewardAddCard = 1,
    RewardWildCard = 2,
}
