namespace Game.Hotel;

/// <summary>The slot of the next reward box and the levels until it; both -1 when none lies ahead.</summary>
public readonly record struct NextLevelRewardData(int NextRewardIndex, int LevelCntToNextReward);
