namespace Game.Cards.Rules;

/// <summary>What a combo reward takes and gives; for coins <see cref="RewardCount"/> is in ten-thousandths of the base reward.</summary>
public sealed record CardCombineData(CardPassCombineType RewardType, int CombineCount, int RewardCount);
