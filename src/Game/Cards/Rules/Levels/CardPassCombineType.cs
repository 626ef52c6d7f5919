namespace Game.Cards.Rules;

/// <summary>What a full combo gives.</summary>
public enum CardPassCombineType
{
    RewardGold = 0,
    RewardAddCard = 1,
    RewardWildCard = 2,
}
