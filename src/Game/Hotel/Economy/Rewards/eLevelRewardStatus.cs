namespace Game.Hotel;

/// <summary>A level's reward: still ahead, taken, or waiting to be.</summary>
public enum eLevelRewardStatus
{
    Cant,
    Got,
    Can,
}
