namespace Game.Hotel;

/// <summary>The arguments for entering a world.</summary>
public sealed class EnterWorldParm
{
    public int WorldId = -1;
    public int AutoOpenLevelId = -1;
    public int LastLevelIdx = -1;
    public Dictionary<int, int> ShowRewards = [];
    public bool RecommendLevel;
    public bool Navigate;
}
